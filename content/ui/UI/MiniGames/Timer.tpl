{ "name": "MiniGameTimer", "rect": { "size": [288, 620] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false }, "MiniGameTimerUIScript" ],
  "children": [
    { "use": "UI/Kit/Header", "name": "Header", "change": { "Title": { "name": "LevelText", "rect": { "margins": [24, 44, 24, 8] } } } },
    { "name": "TimerExpandedGroup", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Image", "name": "TimerBurningVFX", "at": [0, 56], "size": [380, 380], "sprite": "UI/Sprites/UI/glow_gold" },
      { "name": "Ring", "rect": { "at": [0, 56], "size": [224, 224] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#E4D5BD", "raycastTarget": false } ] },
      { "name": "RingProgressBar", "rect": { "at": [0, 56], "size": [224, 224] }, "components": [ "UIProgressBar" ],
        "children": [
          { "name": "ProgressBarImage", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#2BA59A", "fill": "Radial", "raycastTarget": false } ] },
          { "use": "UI/Kit/Label", "name": "ProgressBarText", "active": false } ] },
      { "name": "ClockAnimator", "rect": { "at": [0, 56], "size": [148, 148] },
        "components": [ { "type": "Animator", "controller": "UI/MiniGames/Clock" } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Things/stopwatch" } ] },
      { "use": "UI/Kit/Label", "name": "TimerText", "at": [0, -92], "size": [248, 56], "fontSize": 38 } ] },
    { "name": "HighScoreLayout", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [0, 30], "size": [360, 360] },
      { "use": "UI/Kit/Image", "name": "Trophy", "at": [0, 30], "size": [216, 216], "sprite": "UI/Sprites/Things/trophy" } ] },
    { "use": "UI/Kit/Label", "name": "HighScoreLevelText", "at": [0, -144], "size": [248, 44], "fontSize": 30, "style": "LightBrownText" },
    { "name": "TicketAnimator", "components": [ { "type": "Animator", "controller": "UI/MiniGames/Ticket" } ], "children": [
      { "name": "Ticket", "children": [
        { "use": "UI/Kit/Image", "name": "Glow", "size": [520, 520], "sprite": "UI/Sprites/UI/glow_gold" },
        { "use": "UI/Kit/Image", "name": "Picture", "size": [300, 300], "sprite": "UI/Sprites/Things/ticket" } ] } ] },
    { "use": "UI/Kit/ButtonPlain", "name": "ExitButton", "anchor": "bottom", "at": [0, 76], "size": [232, 92], "label": "EXIT", "key": "miniGame_exit", "fontSize": 34 } ] }
