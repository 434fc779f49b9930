{ "name": "system", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 64] },
  "components": [ { "type": "GuildChatMessageTabScript_System", "messageText": "Note/messageText", "timestampText": "Note/timestampText" } ],
  "children": [
    { "name": "Note", "rect": { "size": [640, 64] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF0BF", "raycastTarget": false },
        { "type": "HorizontalLayout", "spacing": 16, "padding": [20, 0, 28, 6], "alignment": "Center", "controlsWidth": true }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Squad", "size": [48, 48], "sprite": "UI/Sprites/Things/squad", "components": [ { "type": "LayoutElement", "preferredWidth": 48 } ] },
        { "use": "UI/Kit/RichLabel", "name": "messageText", "size": [400, 48], "fontSize": 32, "align": "MiddleCenter", "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Label", "name": "timestampText", "size": [100, 40], "fontSize": 28, "style": "GreyText", "align": "MiddleRight", "components": [ { "type": "Text", "wraps": false } ] } ] } ] }
