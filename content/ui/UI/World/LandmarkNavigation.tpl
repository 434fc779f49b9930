{ "name": "LandmarkNavigation", "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkNavigationUI", "left": "Left", "right": "Right" } ],
  "children": [
    { "use": "UI/World/LandmarkButton", "name": "Left", "at": [-784, -52] },
    { "use": "UI/World/LandmarkButton", "name": "Right", "at": [784, -52] } ] }
