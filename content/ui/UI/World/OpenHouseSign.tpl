{ "name": "OpenHouseSign", "rect": { "anchor": "stretch" },
  "components": [ "IconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.17, 0], "size": [260, 138] }, "scale": 0.85,
      "children": [
        { "use": "UI/World/Sign", "name": "Image", "anchor": "stretch", "key": "forSale_label", "title": "FOR SALE",
          "components": [ { "type": "Button", "targetGraphic": "Wall", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [18, 30, 18, 58], "fontSize": 34, "font": "Quicksand Heavy" },
            { "use": "UI/Kit/Image", "name": "Tree", "anchor": "topRight", "at": [-6, -6], "size": [68, 68], "sprite": "UI/Sprites/World/moneytree" } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
