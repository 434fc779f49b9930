{ "name": "OwnedHouseIcon", "rect": { "anchor": "stretch" },
  "components": [ "IconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.15, 0], "size": [220, 112] },
      "children": [
        { "name": "Image", "rect": { "anchor": "stretch" },
          "components": [
            { "type": "Image", "sprite": "UI/Sprites/UI/bubble", "color": "#FFE3A3" },
            { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "at": [0, -48], "size": [0, 44], "margins": [20, 0, 20, 0],
              "key": "yourHouse_label", "text": "YOUR HOUSE", "fontSize": 30 } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
