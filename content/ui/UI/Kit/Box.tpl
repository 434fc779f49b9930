{ "name": "Box", "rect": { "size": [360, 360] },
  "components": [
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" },
    { "type": "Animator", "controller": "UI/Kit/Box", "unscaled": true } ],
  "children": [
    { "name": "Body", "rect": { "anchor": "stretch", "pivot": [0.5, 0.1] }, "children": [
      { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [34, 78], "size": [620, 190], "sprite": "UI/Sprites/UI/glow", "color": "#0E0703", "components": [ { "type": "Image", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "Foot", "anchor": "bottom", "at": [14, 66], "size": [430, 132], "sprite": "UI/Sprites/UI/glow", "color": "#0E0703", "components": [ { "type": "Image", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "margins": [-60, 40, -60, -160], "sprite": "UI/Sprites/UI/glow_gold", "color": "#FFFFFF00" },
      { "use": "UI/Kit/Image", "name": "Base", "anchor": "stretch", "sprite": "UI/Sprites/Things/crate_common_base" },
      { "name": "Content", "rect": { "at": [0, 60], "size": [240, 240] } },
      { "use": "UI/Kit/Image", "name": "Lid", "anchor": "stretch", "sprite": "UI/Sprites/Things/crate_common_lid" } ] } ],
  "exposes": { "base": "Body/Base:Image.sprite", "lid": "Body/Lid:Image.sprite" } }
