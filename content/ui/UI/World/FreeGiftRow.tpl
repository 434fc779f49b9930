{ "name": "FreeGift", "rect": { "size": [1040, 116] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "FreeGiftRow", "button": "Collect", "buttonText": "Collect/Base/Label", "locked": "Locked" } ],
  "children": [
    { "name": "glow", "active": false, "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] }, 
      "children": [ { "name": "Frame", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
    { "name": "Tile", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [4, 1], "size": [140, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [74, 0], "size": [112, 112] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [160, 52, 350, 10], "fontSize": 38, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Detail", "anchor": "stretch", "margins": [160, 12, 350, 60], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/ButtonGold", "name": "Collect", "anchor": "right", "at": [-176, 0], "size": [300, 92], "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } },
    { "use": "UI/Kit/Image", "name": "Locked", "anchor": "right", "at": [-176, 0], "size": [64, 64], "sprite": "UI/Sprites/HUD/lock" } ],
  "exposes": { "tile": "Tile:Image.color", "icon": "Icon:Image.sprite", "title": "Title:text", "titleKey": "Title:key", "detail": "Detail:text", "detailKey": "Detail:key", "onTap": "Collect:Button.onClick" } }
