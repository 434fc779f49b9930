{ "name": "FreeGift", "rect": { "size": [1040, 116] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "FreeGiftRow", "button": "Collect", "buttonText": "Collect/Base/Label", "locked": "Locked" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [84, 0], "size": [92, 92] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [160, 52, 350, 10], "fontSize": 38, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Detail", "anchor": "stretch", "margins": [160, 12, 350, 60], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/ButtonGold", "name": "Collect", "anchor": "right", "at": [-176, 0], "size": [300, 92], "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } },
    { "use": "UI/Kit/Image", "name": "Locked", "anchor": "right", "at": [-176, 0], "size": [64, 64], "sprite": "UI/Sprites/HUD/lock" } ],
  "exposes": { "icon": "Icon:Image.sprite", "title": "Title:text", "titleKey": "Title:key", "detail": "Detail:text", "detailKey": "Detail:key", "onTap": "Collect:Button.onClick" } }
