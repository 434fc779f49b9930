{ "name": "OpenHouseSign", "rect": { "anchor": "stretch" },
  "components": [ { "type": "ForSaleSign", "typeText": "Icon/Image/Large/Type", "tree": "Icon/Image/Tree", "look": "Icon/Image" } ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.2, 0], "size": [208, 88] },
      "children": [
        { "name": "Image", "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent", { "type": "Animator", "controller": "UI/World/ForSale" } ],
          "children": [
            { "name": "Small", "rect": { "anchor": "bottomLeft", "pivot": [0.2, 0], "at": [42, 0], "size": [208, 88] }, "components": [ { "type": "CanvasGroup", "blocksInput": false }, { "type": "Image", "sprite": "UI/Sprites/UI/tag", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [26, 30, 26, 10], "fontSize": 30, "font": "Quicksand Heavy", "key": "forSale_label", "text": "FOR SALE", "capitals": true } ] },
            { "use": "UI/World/Sign", "name": "Large", "anchor": "stretch", "pivot": [0.17, 0], "roof": "UI/Sprites/UI/signroof_gold", "key": "forSale_label", "title": "FOR SALE", "components": [ { "type": "CanvasGroup", "blocksInput": false } ],
              "change": { "Roof/Title": { "style": "DarkBrownText", "fontSize": 36 } },
              "children": [ { "use": "UI/Kit/Label", "name": "Type", "anchor": "stretch", "margins": [18, 30, 18, 60], "fontSize": 38, "font": "Quicksand Heavy" } ] },
            { "use": "UI/Kit/Image", "name": "Tree", "anchor": "topRight", "at": [-6, -6], "size": [56, 56], "sprite": "UI/Sprites/World/moneytree" } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
