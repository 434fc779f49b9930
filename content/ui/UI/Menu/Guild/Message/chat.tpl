{ "name": "chat", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 120] },
  "components": [ { "type": "HorizontalLayout", "spacing": 28, "alignment": "TopLeft" },
    { "type": "GuildChatMessageTabScript_Chat", "layoutGroup": ".", "avatar": "avatarBackground/avatar", "headerBackground": "bubble/headerBackground" } ],
  "children": [
    { "name": "avatarBackground", "rect": { "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Avatar", "name": "avatar", "anchor": "stretch", "margins": [2, 2, 2, 2] } ] },
    { "name": "bubble", "rect": { "size": [600, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
      "children": [
        { "name": "leftArrow", "rect": { "anchor": "topLeft", "at": [8, -58], "size": [36, 36] }, "turn": 45, "components": [ { "type": "Image", "color": "#FFFFFF", "raycastTarget": false } ] },
        { "name": "rightArrow", "rect": { "anchor": "topRight", "at": [-8, -58], "size": [36, 36] }, "turn": 45, "components": [ { "type": "Image", "color": "#A9EBDA", "raycastTarget": false } ] },
        { "use": "UI/Kit/RichLabel", "name": "usernameText", "anchor": "stretchTop", "pivot": [0, 1], "at": [32, -12], "size": [-408, 48], "fontSize": 38 },
        { "name": "headerBackground", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-172, -20], "size": [148, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
          "children": [ { "use": "UI/Kit/Label", "name": "roleText", "anchor": "stretch", "margins": [10, 2, 10, 2], "fontSize": 28, "style": "WhiteText" } ] },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "topRight", "pivot": [1, 1], "at": [-32, -16], "size": [128, 40], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RichLabel", "name": "messageText", "anchor": "stretch", "margins": [32, 20, 20, 62], "align": "UpperLeft", "components": [ { "type": "Text", "bestFit": false, "fontSize": 38, "bold": false } ] } ] } ] }
