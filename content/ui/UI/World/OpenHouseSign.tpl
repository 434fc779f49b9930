{ "name": "OpenHouseSign", "rect": { "anchor": "stretch" },
  "components": [ "IconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.13, 0], "size": [260, 124] },
      "children": [
        { "name": "Image", "rect": { "anchor": "stretch" },
          "components": [
            { "type": "Image", "sprite": "UI/Sprites/UI/bubble" },
            { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "ForSale", "anchor": "stretchTop", "at": [0, -34], "size": [0, 30], "margins": [24, 0, 24, 0],
              "key": "forSale_label", "text": "FOR SALE", "fontSize": 22, "style": "OrangeOfferPrice" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "at": [0, -66], "size": [0, 42], "margins": [24, 0, 24, 0], "fontSize": 34 },
            { "use": "UI/Kit/Image", "name": "Tree", "anchor": "topRight", "at": [-6, -6], "size": [60, 60], "sprite": "UI/Sprites/World/moneytree" } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
