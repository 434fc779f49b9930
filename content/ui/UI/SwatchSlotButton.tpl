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
        { "use": "UI/Kit/Image", "name": "plusParent", "active": false, "anchor": "center", "size": [56, 56], "sprite": "UI/Sprites/UI/sign_plus", "color": "#1FB0A2" },
        { "name": "unlockParent", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Heart", "anchor": "center", "at": [0, 20], "size": [54, 54], "sprite": "UI/Sprites/Store Icons/icon_heart" },
            { "use": "UI/Kit/Label", "name": "priceText", "anchor": "stretchMiddle", "at": [0, -24], "size": [-12, 38], "fontSize": 36 } ] },
        { "name": "newText", "active": false, "rect": { "anchor": "topRight", "at": [-8, -8], "size": [28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] } ] }
