{ "name": "AvatarLook", "rect": { "size": [256, 256] }, "components": [ "AvatarLook" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Head", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "Body", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "Hair", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "Eyes", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "Accessory", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "Glasses", "anchor": "stretch" } ] }
