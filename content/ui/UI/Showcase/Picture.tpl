{ "name": "Picture", "rect": { "size": [400, 470] },
  "components": [ "PreviewSnapshot" ],
  "children": [
    { "name": "SnapshotButton", "rect": { "anchor": "stretch", "margins": [0, 70, 0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" }, { "type": "Button", "looks": { "pressed": "#E6E6E6" } } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Missing", "size": [160, 160], "sprite": "UI/Sprites/Voting/icon_camera", "color": "#FFFFFF60" },
        { "name": "SnapshotImage", "rect": { "anchor": "stretch", "margins": [20, 20, 20, 20] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] },
        { "name": "PhotoFrame", "rect": { "anchor": "stretch", "margins": [-16, -16, -16, -16] }, "components": [ { "type": "Image", "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "bottomLeft", "at": [112, 34], "size": [216, 52], "align": "MiddleLeft", "fontSize": 32 },
    { "use": "UI/Kit/ButtonPlain", "name": "RetakeButton", "anchor": "bottomRight", "at": [-88, 34], "size": [176, 76], "fontSize": 30, "key": "retake_button", "label": "RETAKE" } ] }
