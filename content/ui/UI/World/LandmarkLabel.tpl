{ "name": "LandmarkLabel", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkLabel", "IconImage": "Icon/Sign/Picture", "SubText": "Icon/Sign/Sub" } ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.22, 0], "size": [216, 116] },
      "children": [
        { "name": "Sign", "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/tag" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [82, 62, 20, 14], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
            { "use": "UI/Kit/Label", "name": "Sub", "anchor": "stretch", "margins": [82, 28, 20, 48], "fontSize": 32, "font": "Quicksand Heavy", "align": "MiddleLeft" },
            { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [46, 9], "size": [60, 60] } ] } ] } ],
  "exposes": { "title": "Icon/Sign/Title:text", "key": "Icon/Sign/Title:key", "icon": "Icon/Sign/Picture:Image.sprite" } }
