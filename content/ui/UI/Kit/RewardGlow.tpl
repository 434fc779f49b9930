{ "name": "RewardGlow", "rect": { "size": [460, 460] },
  "components": [ { "type": "Animator", "controller": "UI/Kit/Rays", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Wheel", "anchor": "stretch", "margins": [-40, -40, -40, -40], "sprite": "UI/Sprites/UI/rays", "color": "#FFC93C90" },
    { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "sprite": "UI/Sprites/UI/glow_gold" } ] }
