{ "use": "UI/Kit/Button", "name": "Slot", "size": [216, 216], "look": "UI/Sprites/UI/button_cream",
  "components": [ { "type": "SubmissionCriteria", "button": "." } ],
  "change": {
    "Base/Label": { "anchor": "stretchBottom", "at": [0, 36], "size": [-24, 44], "margins": [12, 0, 12, 0], "fontSize": 30, "style": "StandardText" },
    "Base": { "children": [
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "center", "at": [0, 22], "size": [124, 124] },
      { "name": "photo", "active": false, "rect": { "anchor": "stretch", "margins": [16, 56, 16, 14] }, "components": [ { "type": "RawImage", "part": [0, 0.12, 1, 0.76], "raycastTarget": false } ] },
      { "name": "selectedFrame", "active": false, "rect": { "anchor": "stretch", "margins": [-10, -8, -10, -10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
      { "name": "CompleteIcon", "active": false, "rect": { "anchor": "topRight", "at": [-20, -18], "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Check", "anchor": "stretch", "margins": [12, 14, 12, 10], "sprite": "UI/Sprites/UI/sign_check" } ] } ] } },
  "exposes": { "icon": "Base/icon:Image.sprite" } }
