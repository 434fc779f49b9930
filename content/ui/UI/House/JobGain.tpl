{ "name": "JobGain", "rect": { "size": [640, 320] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.4 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Burst", "rect": { "size": [8, 8] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "size": [760, 760], "sprite": "UI/Sprites/UI/rays", "color": "#FFC23A78" },
        { "use": "UI/Kit/Image", "name": "Glow", "size": [560, 560], "sprite": "UI/Sprites/UI/glow", "color": "#F08A1C58" } ] },
    { "name": "Amount", "rect": { "size": [640, 240] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Depth", "anchor": "stretch", "margins": [0, -14, 0, 14], "fontSize": 190, "font": "Quicksand Heavy", "style": "GuildLeagueFanfare", "components": [ { "type": "Text", "color": "#BC6011" }, { "type": "CMTextUIHelper", "ColorOverride": true } ] },
        { "use": "UI/Kit/Label", "name": "Front", "anchor": "stretch", "fontSize": 190, "font": "Quicksand Heavy", "style": "GuildLeagueFanfare" } ] } ] }
