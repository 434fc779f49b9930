{ "name": "Check", "active": false, "rect": { "size": [84, 84] },
  "components": [ "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" }, { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 3], "size": [48, 48], "sprite": "UI/Sprites/UI/sign_check" } ] } ] }
