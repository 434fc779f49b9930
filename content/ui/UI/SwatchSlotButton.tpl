{ "name": "SwatchSlotButton", "rect": { "size": [84, 84] },
  "components": [ { "type": "SwatchSlotButtonScript", "button": "contentParent" }, "LayoutElement" ],
  "children": [
    { "name": "contentParent", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Button", "targetGraphic": "Place", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "SwatchSlotButtonScript.OnTapped" } ],
      "children": [
        { "name": "Place", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/swatch_place" } ] },
        { "name": "sample", "rect": { "anchor": "stretch", "margins": [4, 4, 4, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "background", "anchor": "stretch", "sprite": "UI/Sprites/UI/paintsample", "keepsAspect": false } ] },
        { "name": "selection", "active": false, "rect": { "anchor": "stretch", "margins": [-11, -11, -11, -11] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_teal", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "plusParent", "active": false, "anchor": [0.25, 0.25, 0.75, 0.75], "size": [0, 0], "sprite": "UI/Sprites/UI/sign_plus", "color": "#1FB0A2" },
        { "name": "unlockParent", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Heart", "anchor": [0.16, 0.42, 0.84, 0.94], "size": [0, 0], "sprite": "UI/Sprites/Store Icons/icon_heart" },
            { "use": "UI/Kit/Label", "name": "priceText", "anchor": [0, 0.08, 1, 0.42], "size": [-12, 0], "fontSize": 44 } ] },
        { "name": "newText", "active": false, "rect": { "anchor": "topRight", "at": [-8, -8], "size": [28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] } ] }
