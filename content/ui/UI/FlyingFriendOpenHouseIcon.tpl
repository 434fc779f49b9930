{ "name": "FlyingFriendOpenHouseIcon", "rect": { "anchor": "stretch" },
  "components": [ "FlyingIconUIScript" ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "size": [120, 120] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [22, 22, 22, 22], "sprite": "UI/Sprites/HUD/home" } ] } ] }
