{ "name": "MiniGameTimer", "rect": { "anchor": "stretch" }, "components": [ "MiniGameTimerUIScript" ],
  "children": [
    { "use": "UI/Kit/BackButton", "name": "ExitButton", "anchor": "topLeft", "at": [76, -72], "size": [104, 104], "iconSize": [60, 60] },
    { "name": "Sign", "rect": { "anchor": "topRight", "at": [-142, -208], "size": [244, 328] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Header", "size": [36, 120], "at": [0, 28], "change": { "Title": { "name": "LevelText", "fontSize": 48, "rect": { "margins": [38, 34, 38, 6] } } } },
        { "name": "TimerExpandedGroup", "rect": { "anchor": "stretch" }, "children": [
          { "use": "UI/Kit/Image", "name": "TimerBurningVFX", "at": [0, 2], "size": [260, 260], "sprite": "UI/Sprites/UI/glow_gold" },
          { "name": "Ring", "rect": { "at": [0, 2], "size": [136, 136] },
            "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#E4D5BD", "raycastTarget": false } ] },
          { "name": "RingProgressBar", "rect": { "at": [0, 2], "size": [136, 136] }, "components": [ "UIProgressBar" ],
            "children": [
              { "name": "ProgressBarImage", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#2BA59A", "fill": "Radial", "raycastTarget": false } ] },
              { "use": "UI/Kit/Label", "name": "ProgressBarText", "active": false } ] },
          { "name": "ClockAnimator", "rect": { "at": [0, 2], "size": [92, 92] },
            "components": [ { "type": "Animator", "controller": "UI/MiniGames/Clock" } ],
            "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Things/stopwatch" } ] },
          { "use": "UI/Kit/Label", "name": "TimerText", "at": [0, -88], "size": [216, 44], "fontSize": 34 } ] },
        { "name": "HighScoreLayout", "active": false, "rect": { "anchor": "stretch" }, "children": [
          { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [0, -8], "size": [250, 250] },
          { "use": "UI/Kit/Image", "name": "Trophy", "at": [0, -8], "size": [140, 140], "sprite": "UI/Sprites/Things/trophy" } ] },
        { "use": "UI/Kit/Label", "name": "HighScoreLevelText", "at": [0, -124], "size": [216, 34], "fontSize": 28, "style": "LightBrownText" },
        { "name": "TicketAnimator", "components": [ { "type": "Animator", "controller": "UI/MiniGames/Ticket" } ], "children": [
          { "name": "Ticket", "children": [
            { "use": "UI/Kit/Image", "name": "Glow", "size": [520, 520], "sprite": "UI/Sprites/UI/glow_gold" },
            { "use": "UI/Kit/Image", "name": "Picture", "size": [300, 300], "sprite": "UI/Sprites/Things/ticket" } ] } ] } ] } ] }
