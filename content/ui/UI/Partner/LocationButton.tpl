{ "use": "UI/Kit/RoundButton", "name": "LocationButton", "size": [136, 136], "iconSize": [104, 104], "onClick": "RavurerLandmarkInteriorLocationButton.OnTap",
  "components": [ { "type": "RavurerLandmarkInteriorLocationButton", "plate": "Base", "looks": [ "UI/Sprites/UI/round_grey", "UI/Sprites/UI/round_cream", "UI/Sprites/UI/round_teal" ] } ],
  "children": [
    { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, -18], "size": [228, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretch", "margins": [12, 2, 12, 2], "fontSize": 30, "style": "WhiteText" } ] } ],
  "exposes": { "caption": "Plate/Caption:text", "captionKey": "Plate/Caption:key" } }
