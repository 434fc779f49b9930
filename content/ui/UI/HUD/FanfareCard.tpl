{ "name": "FanfareCard", "rect": { "anchor": "stretch" },
  "components": [ { "type": "FanfareUIScript", "fanfare": "Card" } ],
  "children": [
    { "name": "Card", "active": false, "rect": { "anchor": "stretch" },
      "components": [
        "CanvasGroup",
        { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
        { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
      "children": [
        { "use": "UI/Kit/Backdrop" },
        { "name": "Rays", "rect": { "at": [0, 90], "size": [1400, 1400] },
          "components": [ { "type": "Animator", "controller": "UI/Kit/Rays", "unscaled": true } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Wheel", "anchor": "stretch", "sprite": "UI/Sprites/UI/rays", "color": "#FFF2C8A0" } ] },
        { "name": "Panel", "rect": { "size": [940, 700] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
          "children": [
            { "name": "Show", "rect": { "anchor": "top", "at": [0, -246], "size": [0, 0] } },
            { "use": "UI/Kit/Header", "name": "Roof", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "TitleText", "style": "DarkBrownText", "fontSize": 62 } } },
            { "use": "UI/Kit/Label", "name": "BodyText", "anchor": "stretchBottom", "at": [0, 236], "size": [-140, 104], "fontSize": 42 },
            { "name": "Buttons", "rect": { "anchor": "bottom", "at": [0, 104], "size": [800, 108] },
              "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center", "reversed": true } ],
              "children": [ { "use": "UI/Kit/ButtonGold", "name": "ContinueButton", "size": [360, 108], "label": "CONTINUE", "key": "continue",
                "onClick": [ "FanfareUIScript.CallContinueCallback", "FanfareUIScript.HideFanfare" ] } ] } ] } ] } ] }
