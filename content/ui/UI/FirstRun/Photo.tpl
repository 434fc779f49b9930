{ "name": "Photo", "rect": { "size": [480, 326] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [12, 12, 12, 12], "components": [ "HousePhoto" ] } ] }
