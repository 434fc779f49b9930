{ "use": "UI/Skills/Skill", "name": "Hero", "size": [412, 616],
  "change": {
    "Base/ground": { "margins": [8, 16, 8, 8], "children": [
      { "use": "UI/Kit/Sunburst", "color": "#147A80", "change": { "Light": { "anchor": "top", "at": [12, -240] }, "Light/Rays": { "color": "#FFE9A880" }, "Light/Glow": { "color": "#FFF0C4D0" } } } ] },
    "Base/icon": { "at": [22, -250], "size": [316, 316] },
    "Base/skillName": { "at": [0, 112], "size": [-56, 76], "fontSize": 54, "style": "WhiteText_Outline" },
    "Base/tooltipText": { "at": [0, 40], "size": [-72, 80], "fontSize": 32, "style": "WhiteText" },
    "progressBar/medal": { "at": [66, -62], "size": [140, 140] },
    "progressBar/medal/ProgressBarImage": { "margins": [6, 9, 6, 3] },
    "progressBar/medal/Coin": { "at": [0, 3], "size": [104, 104] },
    "progressBar/medal/level": { "at": [0, 4], "size": [80, 84], "fontSize": 66 },
    "progressBar/ProgressBarText": { "at": [0, 64], "size": [-56, 48], "fontSize": 36, "style": "WhiteText" } } }
