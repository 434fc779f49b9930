{ "name": "Tab", "rect": { "size": [240, 80] },
  "components": [
    { "type": "Button", "targetGraphic": "Base", "onClick": [ "AudioComponent.PlaySound_Select" ] },
    "AudioComponent", "CanvasGroup",
    { "type": "UIHeaderTab", "Button": ".", "Text": "Base/Label", "SelectedImage": "Base/Selected", "Canvas": null },
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Tab_Slide", "currentDisappearType": "Tab_Slide" },
    { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/tab_teal" } ],
      "children": [
        { "name": "Selected", "active": false, "rect": { "anchor": "stretch", "margins": [0, -2, 0, -8] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/tab_gold", "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [20, 4, 20, 8], "fontSize": 36, "font": "Quicksand Heavy", "style": "WhiteText" } ] } ],
  "exposes": { "label": "Base/Label:text", "key": "Base/Label:key" } }
