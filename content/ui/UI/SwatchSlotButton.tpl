{ "name": "SwatchSlotButton", "rect": { "size": [84, 84] },
  "components": [ { "type": "SwatchSlotButtonScript", "button": "contentParent" }, "LayoutElement" ],
  "children": [
    { "name": "contentParent", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Button", "targetGraphic": "background", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "SwatchSlotButtonScript.OnTapped" } ],
      "children": [
        { "name": "selection", "active": false, "rect": { "anchor": "stretch", "margins": [-9, -9, -9, -9] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#1FB0A2", "raycastTarget": false } ] },
        { "name": "background", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc" } ] },
        { "name": "Shine", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/paintdrop", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "plusParent", "active": false, "size": [40, 40], "sprite": "UI/Sprites/UI/sign_plus", "color": "#1FB0A2" },
        { "name": "unlockParent", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Heart", "at": [0, 12], "size": [44, 44], "sprite": "UI/Sprites/Store Icons/icon_heart" },
            { "use": "UI/Kit/Label", "name": "priceText", "at": [0, -22], "size": [76, 32], "fontSize": 28 } ] },
        { "name": "newText", "active": false, "rect": { "anchor": "topRight", "at": [-8, -8], "size": [28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] } ] }
