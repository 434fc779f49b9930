{ "name": "HouseVisit", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Dialogue_Slide", "currentDisappearType": "Dialogue_Slide" },
    { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true },
    "HouseVisitScript" ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/BackButton", "name": "backButton", "anchor": "bottom", "at": [-664, 130], "size": [112, 112], "onClick": "HouseVisitScript.OnBackTapped" },
      { "use": "UI/Kit/RoundButton", "name": "treeButton", "anchor": "bottom", "at": [-664, 262], "size": [112, 112], "look": "UI/Sprites/UI/round_gold", "icon": "UI/Sprites/World/moneytree", "onClick": "HouseVisitScript.OnTreeTapped" },
      { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, 130], "size": [1140, 196] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "left", "at": [116, 0], "size": [160, 140] },
          { "use": "UI/Kit/Label", "name": "typeText", "anchor": "left", "at": [420, 34], "size": [400, 60], "align": "MiddleLeft", "fontSize": 44 },
          { "use": "UI/Kit/Label", "name": "detailText", "anchor": "left", "at": [420, -32], "size": [400, 48], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText" },
          { "use": "UI/Kit/Image", "name": "Coin", "anchor": "right", "at": [-520, 0], "size": [64, 64], "sprite": "UI/Sprites/Misc/icon_capital" },
          { "use": "UI/Kit/Label", "name": "priceText", "anchor": "right", "at": [-390, 0], "size": [190, 64], "align": "MiddleLeft", "fontSize": 44 },
          { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "right", "at": [-164, 0], "size": [248, 112], "key": "buyHouse_button", "label": "BUY", "onClick": "HouseVisitScript.OnBuyTapped" } ] } ] } ] }
