{ "name": "Picture", "active": false, "rect": { "size": [148, 148] },
  "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#E6E6E6" } }, { "type": "Image", "sprite": "UI/Sprites/UI/inset" },
    { "type": "AvatarSelectButtonUIScript", "avatar": "Avatar" } ],
  "children": [
    { "name": "SelectedBackground", "active": false, "rect": { "anchor": "stretch", "margins": [-4, -4, -4, -4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Avatar", "anchor": "stretch", "margins": [3, 3, 3, 3] } ] }
