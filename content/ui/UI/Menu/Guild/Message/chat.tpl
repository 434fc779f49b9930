{ "name": "chat", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 120] },
  "components": [ { "type": "HorizontalLayout", "spacing": 28, "alignment": "TopLeft" },
    { "type": "GuildChatMessageTabScript_Chat", "layoutGroup": ".", "avatar": "avatarBackground/avatar" } ],
  "children": [
    { "name": "avatarBackground", "rect": { "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Avatar", "name": "avatar", "anchor": "stretch", "margins": [-5, -5, -5, -5] } ] },
    { "name": "bubble", "rect": { "size": [600, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
      "children": [
        { "name": "leftArrow", "rect": { "anchor": "topLeft", "at": [8, -66], "size": [36, 36] }, "turn": 45, "components": [ { "type": "Image", "color": "#FFFFFF", "raycastTarget": false } ] },
        { "name": "rightArrow", "rect": { "anchor": "topRight", "at": [-8, -66], "size": [36, 36] }, "turn": 45, "components": [ { "type": "Image", "color": "#FFE38F", "raycastTarget": false } ] },
        { "use": "UI/Kit/RichLabel", "name": "usernameText", "anchor": "stretchTop", "pivot": [0, 1], "at": [32, -14], "size": [-348, 40], "fontSize": 32, "components": [ { "type": "Text", "color": "#8A6B4F" } ] },
        { "use": "UI/Kit/Label", "name": "roleText", "anchor": "topRight", "pivot": [1, 1], "at": [-152, -16], "size": [160, 36], "fontSize": 26, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "topRight", "pivot": [1, 1], "at": [-32, -16], "size": [112, 36], "fontSize": 26, "style": "GreyText", "bold": false, "align": "MiddleRight" },
        { "use": "UI/Kit/RichLabel", "name": "messageText", "anchor": "stretch", "margins": [32, 20, 30, 58], "align": "UpperLeft", "components": [ { "type": "Text", "bestFit": false, "fontSize": 40, "bold": false } ] } ] } ] }
