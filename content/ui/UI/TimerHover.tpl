{ "use": "UI/JobBubble", "name": "TimerHover",
  "components": [ { "type": "TimeHoverUIScript", "techTreeIconBG": "anim/Icon/collectButton/Base" } ],
  "change": { "anim/Icon/collectButton": { "onClick": "TimeHoverUIScript.OnTapped" } } }
