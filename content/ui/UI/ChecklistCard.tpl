{ "use": "UI/Kit/Card", "name": "ChecklistCard", "size": [272, 284],
  "components": [ { "type": "ChecklistCardScript", "canvasGroup": ".", "cardBackground": "Base" }, { "type": "Button", "targetGraphic": "Base", "looks": { "pressed": "#DDDDDD" }, "onClick": "ChecklistCardScript.OnCardTapped" } ],
  "change": { "Base": {
    "components": [ { "type": "ImageColorHelper", "imageColor": "COLOR_FFFFFF" } ],
    "children": [
      { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -14], "size": [-32, 48], "fontSize": 30 },
      { "use": "UI/Kit/Image", "name": "completeVFX", "active": false, "at": [0, 14], "size": [216, 216], "sprite": "UI/Sprites/UI/glow" },
      { "use": "UI/Kit/Image", "name": "icon", "at": [0, 12], "size": [144, 144] },
      { "use": "UI/Kit/Image", "name": "incompleteIcon", "anchor": "bottomLeft", "at": [42, 46], "size": [40, 40], "sprite": "UI/Sprites/UI/ring", "color": "#CDBB9C" },
      { "use": "UI/Kit/Image", "name": "completeIcon", "active": false, "anchor": "bottomLeft", "at": [42, 46], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_checkmark" },
      { "use": "UI/Kit/Label", "name": "jobText", "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 52], "at": [0, 20], "margins": [70, 0, 22, 0], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" },
      { "name": "statusPanel", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-24, 56] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "padding": [14, 2, 14, 2], "controlsWidth": true } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "statusText", "size": [110, 48], "fontSize": 30, "style": "WhiteText" },
          { "name": "rushIcon", "rect": { "size": [84, 48] },
            "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 4, "controlsWidth": true }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Heart", "size": [38, 38], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 38 } ] },
              { "use": "UI/Kit/Label", "name": "rushAmount", "size": [36, 48], "fontSize": 30, "style": "WhiteText" } ] } ] } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification" } ] }
