{ "use": "UI/Kit/Card", "name": "ChecklistCard", "size": [248, 234],
  "components": [ { "type": "ChecklistCardScript", "canvasGroup": ".", "cardBackground": "Base" }, { "type": "Button", "targetGraphic": "Base", "looks": { "pressed": "#DDDDDD" }, "onClick": "ChecklistCardScript.OnCardTapped" } ],
  "change": { "Base": {
    "components": [ { "type": "ImageColorHelper", "imageColor": "COLOR_FFFFFF" } ],
    "children": [
      { "name": "Ground", "rect": { "anchor": "stretch", "margins": [8, 16, 8, 80] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
      { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -44], "size": [-32, 32], "fontSize": 26, "style": "GreyText" },
      { "use": "UI/Kit/Image", "name": "completeVFX", "active": false, "at": [0, -32], "size": [190, 190], "sprite": "UI/Sprites/UI/glow" },
      { "use": "UI/Kit/Image", "name": "Shade", "at": [0, -88], "size": [150, 28], "sprite": "UI/Sprites/UI/glow", "color": "#4A372866", "keepsAspect": false },
      { "use": "UI/Kit/Image", "name": "icon", "at": [0, -32], "size": [128, 128] },
      { "use": "UI/Kit/Image", "name": "incompleteIcon", "anchor": "bottomRight", "at": [-36, 44], "size": [36, 36], "sprite": "UI/Sprites/UI/ring" },
      { "use": "UI/Kit/Image", "name": "completeIcon", "active": false, "anchor": "bottomRight", "at": [-44, 52], "size": [64, 64], "sprite": "UI/Sprites/Misc/icon_checkmark" },
      { "use": "UI/Kit/Label", "name": "jobText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -6], "size": [-32, 42], "fontSize": 32, "font": "Quicksand Heavy" },
      { "name": "statusPanel", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-24, 46] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "padding": [14, 2, 14, 2], "controlsWidth": true } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "statusText", "size": [110, 48], "fontSize": 30, "style": "WhiteText" },
          { "name": "rushIcon", "rect": { "size": [84, 48] },
            "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 4, "controlsWidth": true }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Heart", "size": [38, 38], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 38 } ] },
              { "use": "UI/Kit/Label", "name": "rushAmount", "size": [36, 48], "fontSize": 30, "style": "WhiteText" } ] } ] } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification" } ] }
