{ "name": "Advert", "active": false, "rect": { "anchor": "stretch" },
  "components": [ "AdvertScreen", "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
  "children": [
    { "name": "Panel", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#1FB0A2" } ], "children": [
      { "use": "UI/Kit/Image", "name": "Rays", "anchor": "center", "size": [2400, 2400], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF28" },
      { "name": "Frame", "rect": { "anchor": "center", "at": [0, 96], "size": [1056, 800] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [24, 28, 24, 24], "sprite": "UI/Sprites/UI/logo" } ] },
      { "use": "UI/Kit/Image", "name": "Logo", "anchor": "bottomLeft", "at": [250, 150], "size": [400, 240], "sprite": "UI/Sprites/UI/logo" },
      { "use": "UI/Kit/Label", "name": "Text", "anchor": "bottom", "at": [120, 124], "size": [900, 140], "fontSize": 44, "style": "WhiteText_Outline", "text": "Paint first, then stage." },
      { "use": "UI/Kit/Label", "name": "Word", "anchor": "topLeft", "pivot": [0, 1], "at": [40, -32], "size": [300, 56], "fontSize": 32, "align": "MiddleLeft", "style": "WhiteText", "key": "advert_label", "text": "ADVERT" },
      { "name": "Time", "rect": { "anchor": "topRight", "at": [-200, -76], "size": [96, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#0C595299", "raycastTarget": false } ], "children": [
        { "name": "Ring", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "fill": "Radial", "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Countdown", "anchor": "stretch", "text": "3", "fontSize": 48, "style": "WhiteText" } ] },
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-76, -76], "onClick": "MenuUIScript.ShowHide(false)" } ] } ] }
