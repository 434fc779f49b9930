{ "name": "FreeGift", "rect": { "size": [304, 456] },
  "components": [ { "type": "FreeGiftRow", "button": "Collect", "buttonText": "Collect/Base/Label", "locked": "Locked" } ],
  "children": [
    { "name": "Tile", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ] },
    { "name": "Room", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-16, 196] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 52] }, "components": [ { "type": "Image", "color": "#DDA66C", "raycastTarget": false } ] },
        { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 52], "size": [0, 10] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] } ] },
    { "name": "glow", "active": false, "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] },
      "children": [ { "name": "Frame", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "Light", "anchor": "top", "at": [0, -104], "size": [300, 220], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFA0", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -172], "size": [200, 36], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -96], "size": [184, 184] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -208], "size": [-40, 48], "fontSize": 36, "font": "Quicksand Heavy" },
    { "use": "UI/Kit/Label", "name": "Detail", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -254], "size": [-36, 104], "fontSize": 28, "style": "GreyText" },
    { "use": "UI/Kit/ButtonGold", "name": "Collect", "anchor": "bottom", "at": [0, 56], "size": [264, 80], "fontSize": 34, "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_cream" } } ], "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } },
    { "use": "UI/Kit/Image", "name": "Locked", "anchor": "bottom", "at": [0, 56], "size": [64, 64], "sprite": "UI/Sprites/HUD/lock" } ],
  "exposes": { "tile": "Room:Image.color", "icon": "Icon:Image.sprite", "title": "Title:text", "titleKey": "Title:key", "detail": "Detail:text", "detailKey": "Detail:key", "onTap": "Collect:Button.onClick" } }
