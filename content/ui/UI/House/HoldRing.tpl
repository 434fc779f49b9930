{ "name": "HoldRing", "active": false, "rect": { "anchor": "bottomLeft", "size": [230, 230] },
  "components": [ "LongTapIndicatorUIScript" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/ring", "color": "#4A372880" },
    { "use": "UI/Kit/Image", "name": "indicator", "anchor": "stretch", "sprite": "UI/Sprites/UI/ring", "fill": "Radial" } ] }
