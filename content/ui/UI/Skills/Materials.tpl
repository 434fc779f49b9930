{ "use": "UI/Kit/Popup", "name": "Materials", "panelSize": [1560, 888], "closesByTapOutside": true,
  "components": [ { "type": "TechTreeSwatchMenuUIScript", "titleText": "Panel/Header/Title" } ],
  "content": [
    { "use": "UI/Kit/ScrollRow", "name": "levelList", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -8], "size": [32, 248], "spacing": 46, "content": [ { "use": "UI/Skills/Level", "name": "level" } ] },
    { "use": "UI/Skills/MaterialCard", "name": "card", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 464] },
    { "name": "freeResetInfoParent", "active": false, "rect": { "anchor": "bottom", "at": [0, 8], "size": [560, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [40, 0], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_swatch_freeReset" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [76, 4, 180, 4], "fontSize": 30, "style": "WhiteText", "align": "MiddleLeft", "text": "Change colors for free", "key": "swatch_freeReset_label" },
        { "use": "UI/Kit/Label", "name": "freeResetTimerText", "anchor": "right", "at": [-96, 0], "size": [160, 48], "fontSize": 30, "style": "WhiteText", "align": "MiddleRight" } ] } ] }
