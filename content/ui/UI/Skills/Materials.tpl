{ "use": "UI/Kit/Popup", "name": "Materials", "panelSize": [1240, 888], "closesByTapOutside": true,
  "components": [ { "type": "TechTreeSwatchMenuUIScript", "titleText": "Panel/Header/Title", "renoSelectionScrollPanel": "Panel/Content/List" } ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "spacing": 16, "controlsHeight": true, "content": [ { "use": "UI/Skills/MaterialCard", "name": "card" } ] },
    { "name": "freeResetInfoParent", "active": false, "rect": { "anchor": "bottom", "at": [0, 8], "size": [560, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [40, 0], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_swatch_freeReset" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [76, 4, 180, 4], "fontSize": 30, "style": "WhiteText", "align": "MiddleLeft", "text": "Change colors for free", "key": "swatch_freeReset_label" },
        { "use": "UI/Kit/Label", "name": "freeResetTimerText", "anchor": "right", "at": [-96, 0], "size": [160, 48], "fontSize": 30, "style": "WhiteText", "align": "MiddleRight" } ] } ] }
