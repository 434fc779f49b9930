{ "name": "NeighborhoodStats", "rect": { "size": [320, 104] },
  "components": [ "NeighborhoodStatsUIScript" ],
  "children": [
    { "name": "popupBase", "active": false, "rect": { "anchor": "top", "pivot": [0.5, 0], "at": [60, 12], "size": [440, 168] },
      "components": [ "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" }, { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
      "children": [
        { "name": "Base", "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "NeighborhoodStatsUIScript.TogglePopupPanel" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "popupText", "anchor": "stretch", "margins": [28, 20, 28, 20], "fontSize": 30 } ] } ] },
    { "name": "buttonBase", "rect": { "anchor": "stretch" },
      "components": [ "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" }, { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
      "children": [
        { "name": "Base", "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "pressed": "#DDDDDD" }, "onClick": "NeighborhoodStatsUIScript.OnButtonTapped" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "buttonImage", "anchor": "left", "at": [56, 2], "size": [80, 80] },
            { "use": "UI/Kit/Label", "name": "captionText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [44, -12], "size": [-124, 36], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
            { "use": "UI/Kit/Label", "name": "buttonText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [44, 12], "size": [-124, 44], "fontSize": 32, "align": "MiddleLeft" } ] } ] } ] }
