{ "use": "UI/Kit/HudMenu", "name": "InventoryMenu", "title": "BOOSTERS", "key": "boosters_tab", "size": [1320, 888],
  "components": [ "InventoryMenuUIScript" ],
  "content": [
    { "name": "Kinds", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [0, 196] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Top" } ],
      "children": [
        { "use": "UI/Kit/Button", "name": "kind", "size": [192, 192], "look": "UI/Sprites/UI/panel_white",
          "components": [ { "type": "PowerUpInfoUI", "button": "." } ],
          "change": {
            "Base/Label": { "active": false },
            "Base": { "children": [
              { "name": "selected", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFE7AE", "raycastTarget": false } ] },
              { "use": "UI/Kit/Image", "name": "works", "active": false, "at": [0, 24], "size": [168, 168], "sprite": "UI/Sprites/UI/glow_gold" },
              { "use": "UI/Kit/Image", "name": "icon", "at": [0, 26], "size": [112, 112] },
              { "use": "UI/Kit/Label", "name": "timeLeftText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 14], "size": [-28, 44], "fontSize": 30 } ] } } } ] },

    { "use": "UI/Kit/Label", "name": "powerUpTitleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -212], "size": [-560, 56], "fontSize": 42, "capitals": true },
    { "use": "UI/Kit/ButtonGold", "name": "getMore", "anchor": "topRight", "at": [-132, -238], "size": [256, 76], "fontSize": 30, "label": "GET MORE", "key": "boosterGetMore_button", "onClick": "InventoryMenuUIScript.OnLootboxButtonTapped" },

    { "name": "currentBenefitsParent", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 272] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Button", "name": "benefit", "size": [1200, 84], "look": "UI/Sprites/UI/inset_white",
          "components": [ { "type": "PowerUpCategoryUI", "button": "." } ],
          "change": {
            "Base/Label": { "active": false },
            "Base": { "children": [
              { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [60, 0], "size": [68, 68] },
              { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [116, 0], "size": [420, -16], "fontSize": 34, "align": "MiddleLeft" },
              { "use": "UI/Kit/Label", "name": "sourceText", "anchor": "stretch", "margins": [552, 8, 216, 8], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
              { "use": "UI/Kit/Label", "name": "totalValueText", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-32, 0], "size": [176, -16], "fontSize": 38, "align": "MiddleRight" } ] } } } ] },

    { "name": "rarityOptionsParent", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 272] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Top" } ],
      "children": [
        { "use": "UI/Kit/Button", "name": "rarity", "size": [292, 440], "look": "UI/Sprites/UI/panel_white",
          "components": [ { "type": "PowerUpButtonUI", "button": "." }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/inset_white" } } ],
          "change": {
            "Base/Label": { "active": false },
            "Base": { "children": [
              { "use": "UI/Kit/Label", "name": "powerUpRarityLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -18], "size": [-32, 48], "fontSize": 34 },
              { "use": "UI/Kit/Image", "name": "powerUpIcon", "anchor": "top", "at": [0, -156], "size": [168, 168] },
              { "use": "UI/Kit/Image", "name": "powerUpRarityIcon", "anchor": "top", "at": [84, -216], "size": [72, 72] },
              { "use": "UI/Kit/Label", "name": "powerUpLabel", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 112], "size": [-32, 64], "fontSize": 52 },
              { "use": "UI/Kit/Label", "name": "powerUpQuantity", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 60], "size": [-32, 48], "fontSize": 34, "style": "GreyText" },
              { "use": "UI/Kit/Label", "name": "inUseLabel", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-32, 44], "fontSize": 32, "style": "GreenText", "text": "IN USE", "key": "boosterInUse_label" } ] } } } ] } ] }
