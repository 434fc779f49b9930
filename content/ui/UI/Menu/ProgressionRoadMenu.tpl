{ "use": "UI/Kit/HudMenu", "name": "ProgressionRoadMenu", "size": [1784, 800],
  "components": [ { "type": "ProgressionRoadMenuUIScript", "cityName": "Panel/Header/Title" } ],
  "content": [
    { "name": "Land", "rect": { "anchor": "stretch", "margins": [-26, -22, -26, -18] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/land", "keepsAspect": false },
        { "name": "Haze", "rect": { "anchor": [0, 0.4, 1, 1] }, "scale": [1, -1, 1], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/fade_light", "color": "#F2FBFFB0", "raycastTarget": false } ] } ] },
    { "name": "roadGroup", "rect": { "anchor": "stretch", "margins": [412, 0, -36, 0] }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/ScrollRow", "name": "scroll", "anchor": "stretch", "margins": [-140, 0, 14, 0], "spacing": 0, "change": { "Viewport/Content": { "components": [ { "type": "HorizontalLayout", "padding": [108, 8, 8, 8] } ] } }, "content": [ { "use": "UI/Road/RoadStop", "name": "stop" } ] },
        { "use": "UI/Kit/BackButton", "name": "leftArrow", "active": false, "anchor": "left", "at": [6, -262], "onClick": [ "AudioComponent.PlaySound_Click", "ProgressionRoadMenuUIScript.OnLeftArrowTapped" ] },
        { "use": "UI/Kit/BackButton", "name": "rightArrow", "active": false, "anchor": "right", "at": [0, -262], "icon": "UI/Sprites/UI/sign_next", "onClick": [ "AudioComponent.PlaySound_Click", "ProgressionRoadMenuUIScript.OnRightArrowTapped" ] } ] },

    { "name": "Start", "rect": { "anchor": "stretch", "margins": [-26, -22, -26, -18] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image", "showsImage": false } ],
      "children": [
        { "name": "hill", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "size": [480, 640] },
          "children": [
            { "use": "UI/Kit/Image", "name": "cityPicture", "anchor": "bottomLeft", "at": [202, 462], "size": [470, 326] },
            { "use": "UI/Kit/Image", "name": "Slope", "anchor": "bottomLeft", "pivot": [0, 0], "at": [-16, -26], "size": [480, 442], "sprite": "UI/Sprites/Scenes/land_first" } ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "name": "Board", "rect": { "anchor": "bottomLeft", "at": [184, 82], "size": [376, 134] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "descriptionText", "anchor": "stretch", "margins": [22, 20, 22, 16], "fontSize": 33, "font": "Quicksand Heavy" } ] },
    { "name": "seasonTimer", "active": false, "rect": { "anchor": "left", "at": [192, -142], "size": [340, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [48, 0], "size": [60, 60], "sprite": "UI/Sprites/HUD/clock" },
        { "use": "UI/Kit/Label", "name": "seasonTimerText", "anchor": "stretch", "margins": [84, 8, 4, 8], "fontSize": 28, "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/RoundButton", "name": "helpButton", "active": false, "anchor": "topLeft", "at": [36, -72], "size": [80, 80], "iconSize": [60, 60], "icon": "UI/Sprites/HUD/question", "onClick": "ProgressionRoadMenuUIScript.OnHelpTapped" },
    { "name": "blocker", "active": false, "rect": { "anchor": "stretch", "margins": [-36, -36, -36, -36] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } ] }
