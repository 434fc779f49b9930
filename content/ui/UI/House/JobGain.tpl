{ "name": "JobGain", "rect": { "anchor": "bottomLeft", "size": [480, 240] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.4 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Burst", "rect": { "size": [8, 8] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "size": [600, 600], "sprite": "UI/Sprites/UI/rays", "color": "#FFC23A78" },
        { "use": "UI/Kit/Image", "name": "Glow", "size": [460, 460], "sprite": "UI/Sprites/UI/glow", "color": "#F08A1C58" } ] },
    { "name": "Amount", "rect": { "size": [480, 200] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Plate", "anchor": "left", "at": [92, 0], "size": [160, 160], "sprite": "UI/Sprites/UI/round_white", "children": [ { "use": "UI/Kit/Image", "name": "Skill", "anchor": "stretch", "margins": [20, 22, 20, 18] } ] },
        { "use": "UI/Kit/Label", "name": "Depth", "anchor": "stretch", "margins": [172, -10, 0, 10], "fontSize": 130, "font": "Quicksand Heavy", "style": "GuildLeagueFanfare", "components": [ { "type": "Text", "color": "#BC6011" }, { "type": "CMTextUIHelper", "ColorOverride": true } ] },
        { "use": "UI/Kit/Label", "name": "Front", "anchor": "stretch", "margins": [172, 0, 0, 0], "fontSize": 130, "font": "Quicksand Heavy", "style": "GuildLeagueFanfare" } ] } ] }
