{ "name": "LandmarkNavigation", "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkNavigationUI", "left": "Left", "right": "Right" } ],
  "children": [
    { "use": "UI/World/LandmarkButton", "name": "Left", "anchor": "left", "at": [212, -40] },
    { "use": "UI/World/LandmarkButton", "name": "Right", "anchor": "right", "at": [-212, -40] } ] }
