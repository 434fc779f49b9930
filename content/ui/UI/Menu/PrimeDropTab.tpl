{ "name": "PrimeDropTab", "rect": { "size": [360, 528] },
  "components": [ { "type": "PrimeDropTabScript", "background": ".", "claimLook": "claimButton/Base", "claimLabel": "claimButton/Base/Label",
      "look": "UI/Sprites/UI/button_teal", "memberLook": "UI/Sprites/UI/button_gold" }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, "ImageColorHelper" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "headerText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-32, 56], "fontSize": 36 },
    { "use": "UI/Kit/Image", "name": "propImage", "anchor": "top", "at": [0, -212], "size": [256, 256] },
    { "use": "UI/Kit/Label", "name": "dateText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 132], "size": [-32, 44], "fontSize": 30, "style": "GreyText" },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-48, 100], "label": "CLAIM", "key": "claim_button" },
    { "use": "UI/Kit/Label", "name": "noClaimText", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 28], "size": [-48, 92], "fontSize": 38 },
    { "use": "UI/Kit/Tooltip", "name": "noClaimTooltip", "active": false, "anchor": "bottom", "at": [0, 104], "size": [336, 120], "text": "Look in again soon!", "key": "amazon_unavailable_tooltip" },
    { "use": "UI/Kit/RoundButton", "name": "infoButton", "anchor": "topRight", "at": [-44, -112], "size": [76, 76], "iconSize": [52, 52], "icon": "UI/Sprites/HUD/info" } ] }
