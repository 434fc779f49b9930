{ "name": "OwnedHouseIcon", "rect": { "anchor": "stretch" },
  "components": [ "IconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.17, 0], "size": [300, 160] }, "components": [ { "type": "Animator", "controller": "UI/World/Calls" } ],
      "children": [
        { "use": "UI/World/Sign", "name": "Image", "anchor": "stretch", "roof": "UI/Sprites/UI/signroof_gold", "key": "yourHouse_label", "title": "YOUR HOUSE",
          "components": [ { "type": "Button", "targetGraphic": "Wall", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "change": { "Roof/Title": { "style": "DarkBrownText", "fontSize": 36 } },
          "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [80, 30, 80, 58], "sprite": "UI/Sprites/Things/key" } ] } ] } ],
  "exposes": { "onTap": "Icon/Image:Button.onClick" } }
