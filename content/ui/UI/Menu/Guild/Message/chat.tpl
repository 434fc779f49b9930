{ "name": "chat", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 120] },
  "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "TopLeft" },
    { "type": "GuildChatMessageTabScript_Chat", "layoutGroup": ".", "avatar": "avatarBackground/avatar", "headerBackground": "bubble/headerBackground" } ],
  "children": [
    { "name": "avatarBackground", "rect": { "size": [92, 92] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Avatar", "name": "avatar", "anchor": "stretch", "margins": [5, 5, 5, 5] } ] },
    { "name": "bubble", "rect": { "size": [600, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ],
      "children": [
        { "name": "leftArrow", "rect": { "anchor": "topLeft", "at": [0, -44], "size": [28, 28] }, "turn": 45, "components": [ { "type": "Image", "color": "#FFFFFF", "raycastTarget": false } ] },
        { "name": "rightArrow", "rect": { "anchor": "topRight", "at": [0, -44], "size": [28, 28] }, "turn": 45, "components": [ { "type": "Image", "color": "#D3F0E6", "raycastTarget": false } ] },
        { "use": "UI/Kit/RichLabel", "name": "usernameText", "anchor": "stretchTop", "pivot": [0, 1], "at": [28, -8], "size": [-404, 44], "fontSize": 34 },
        { "name": "headerBackground", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-168, -14], "size": [148, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
          "children": [ { "use": "UI/Kit/Label", "name": "roleText", "anchor": "stretch", "margins": [10, 2, 10, 2], "fontSize": 28, "style": "WhiteText" } ] },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "topRight", "pivot": [1, 1], "at": [-28, -10], "size": [128, 40], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RichLabel", "name": "messageText", "anchor": "stretch", "margins": [28, 16, 20, 52], "align": "UpperLeft", "components": [ { "type": "Text", "bestFit": false, "fontSize": 34, "bold": false } ] } ] } ] }
