{ "name": "OwnedHouseIcon", "rect": { "anchor": "stretch" },
  "components": [ "IconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.17, 0], "size": [260, 138] },
      "children": [
        { "use": "UI/World/Sign", "name": "Image", "anchor": "stretch", "roof": "UI/Sprites/UI/signroof_gold", "key": "yourHouse_label", "title": "YOUR HOUSE",
          "components": [ { "type": "Button", "targetGraphic": "Wall", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "change": { "Roof/Title": { "style": "DarkBrownText" } },
          "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [80, 26, 80, 56], "sprite": "UI/Sprites/Things/key" } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
