{ "use": "UI/Kit/Card", "name": "ChecklistCard", "size": [236, 270],
  "components": [ { "type": "ChecklistCardScript", "canvasGroup": ".", "cardBackground": "Base", "wall": "Base/Room", "floor": "Base/Room/Floor", "skirting": "Base/Room/Skirting" }, { "type": "Button", "targetGraphic": "Base", "looks": { "pressed": "#DDDDDD" }, "onClick": "ChecklistCardScript.OnCardTapped" } ],
  "change": { "Base": {
    "components": [ { "type": "ImageColorHelper", "imageColor": "COLOR_FFFFFF" } ],
    "children": [
      { "name": "Room", "rect": { "anchor": "stretch", "margins": [7, 94, 7, 7] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFC3A6", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Light", "at": [0, 30], "size": [300, 260], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFB0", "keepsAspect": false },
          { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 50] }, "components": [ { "type": "Image", "color": "#D99F62", "raycastTarget": false } ] },
          { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 50], "size": [0, 10] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] },
          { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 26], "size": [210, 44], "sprite": "UI/Sprites/UI/glow", "color": "#4A372890", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "completeVFX", "active": false, "at": [0, 44], "size": [216, 216], "sprite": "UI/Sprites/UI/glow" },
      { "use": "UI/Kit/Image", "name": "icon", "at": [0, 44], "size": [160, 160] },
      { "use": "UI/Kit/Image", "name": "piece", "anchor": "bottomLeft", "pivot": [0.5, 0], "at": [58, 96], "size": [92, 92] },
      { "use": "UI/Kit/Image", "name": "completeIcon", "active": false, "anchor": "topRight", "at": [-40, -40], "size": [64, 64], "sprite": "UI/Sprites/Misc/icon_checkmark" },
      { "use": "UI/Kit/Label", "name": "jobText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 50], "size": [-44, 42], "fontSize": 32, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 19], "size": [-44, 34], "fontSize": 28, "style": "GreyText" },
      { "name": "statusPanel", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 50], "size": [-24, 44] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "padding": [14, 2, 14, 2], "controlsWidth": true } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "statusText", "size": [110, 48], "fontSize": 30, "style": "WhiteText" },
          { "name": "rushIcon", "rect": { "size": [84, 48] },
            "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 4, "controlsWidth": true }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Heart", "size": [38, 38], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 38 } ] },
              { "use": "UI/Kit/Label", "name": "rushAmount", "size": [36, 48], "fontSize": 30, "style": "WhiteText" } ] } ] } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification" } ] }
