{ "name": "LandmarkLabel", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkLabel", "IconImage": "Icon/Sign/Picture", "SubText": "Icon/Sign/Sub" } ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.22, 0], "size": [192, 88] },
      "children": [
        { "name": "Sign", "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/tag" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "Sub", "anchor": "stretch", "margins": [74, 30, 22, 10], "fontSize": 30, "font": "Quicksand Heavy" },
            { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [44, 9], "size": [56, 56] } ] } ] } ],
  "exposes": { "icon": "Icon/Sign/Picture:Image.sprite" } }
