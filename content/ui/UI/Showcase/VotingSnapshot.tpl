{ "name": "VotingSnapshot", "rect": { "size": [284, 284] },
  "components": [ { "type": "VotingSnapshot", "button": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "pressed": "#EEEEEE", "disabled": "#FFFFFF" } } ],
  "children": [
    { "name": "SnapshotImage", "rect": { "anchor": "stretch", "margins": [16, 17, 16, 16] }, "components": [ { "type": "RawImage", "color": "#33291F", "raycastTarget": false } ] },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "size": [88, 88] },
    { "name": "PhotoFrame", "active": false, "rect": { "anchor": "stretch", "margins": [-152, -152, -152, -152] }, "scale": 0.5, "components": [ { "type": "Image", "raycastTarget": false } ] },
    { "name": "Name", "rect": { "anchor": "bottom", "at": [0, 34], "size": [188, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "ViewText", "anchor": "stretch", "margins": [16, 4, 16, 2], "fontSize": 28, "style": "WhiteText" } ] } ] }
