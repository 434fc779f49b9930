{ "name": "SwatchColorButton", "rect": { "size": [84, 84] },
  "components": [ "SwatchColorButtonScript" ],
  "children": [
    { "name": "button", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Button", "targetGraphic": "background", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [
        { "name": "background", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/swatch" } ] },
        { "name": "Shine", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/swatch_shine", "raycastTarget": false } ] },
        { "name": "selection", "active": false, "rect": { "anchor": "stretch", "margins": [-11, -11, -11, -11] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_teal", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "lockImage", "size": [40, 40], "sprite": "UI/Sprites/UI/sign_lock", "color": "#8A6B4F" },
        { "use": "UI/Kit/Image", "name": "SeasonIcon", "active": false, "anchor": "bottomRight", "at": [-14, 14], "size": [40, 40] },
        { "name": "newText", "active": false, "rect": { "anchor": "topRight", "at": [-8, -8], "size": [28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] } ] }
