{ "use": "UI/Kit/HudMenu", "name": "ProgressionRoadMenu", "size": [1784, 800],
  "components": [ { "type": "ProgressionRoadMenuUIScript", "cityName": "Panel/Header/Title" } ],
  "content": [
    { "name": "Land", "rect": { "anchor": "stretch", "margins": [-26, -22, -26, -18] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/land", "keepsAspect": false },
        { "name": "Haze", "rect": { "anchor": [0, 0.4, 1, 1] }, "scale": [1, -1, 1], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/fade_light", "color": "#FFE4A830", "raycastTarget": false } ] } ] },
    { "name": "roadGroup", "rect": { "anchor": "stretch", "margins": [-22, -16, -22, -16] }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "winding", "rect": { "anchor": "stretch", "margins": [-4, -6, -4, -2] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Ahead", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/winding_road", "keepsAspect": false },
            { "name": "driven", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Scenes/winding_road_done", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
        { "use": "UI/Kit/ScrollRow", "name": "scroll", "anchor": "stretch", "spacing": 0, "change": { "Viewport/Content": { "components": [ { "type": "HorizontalLayout", "padding": [0, 8, 0, 8] } ] } }, "content": [
          { "name": "Home", "rect": { "size": [440, 706] },
            "children": [
              { "name": "start", "rect": { "anchor": "stretchMiddle", "size": [0, 80] },
                "children": [
                  { "use": "UI/Kit/Image", "name": "homeRoad", "anchor": "left", "pivot": [0, 0.5], "at": [-56, -14], "size": [326, 176], "sprite": "UI/Sprites/Scenes/road_done", "keepsAspect": false },
                  { "use": "UI/Kit/Image", "name": "cityPicture", "at": [0, 322], "size": [540, 375] },
                  { "name": "board", "rect": { "at": [0, 118], "size": [400, 134] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
                    "children": [ { "use": "UI/Kit/Label", "name": "descriptionText", "anchor": "stretch", "margins": [22, 20, 22, 16], "fontSize": 33, "font": "Quicksand Heavy" } ] } ] } ] },
          { "use": "UI/Road/RoadStop", "name": "stop" } ] },
        { "name": "hintSign", "rect": { "anchor": "top", "at": [-230, -52], "size": [880, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "hint", "anchor": "stretch", "margins": [28, 8, 28, 8], "fontSize": 38, "font": "Quicksand Heavy" } ] },
        { "use": "UI/Kit/BackButton", "name": "leftArrow", "active": false, "anchor": "left", "at": [58, -262], "onClick": [ "AudioComponent.PlaySound_Click", "ProgressionRoadMenuUIScript.OnLeftArrowTapped" ] },
        { "use": "UI/Kit/BackButton", "name": "rightArrow", "active": false, "anchor": "right", "at": [-58, -262], "icon": "UI/Sprites/UI/sign_next", "onClick": [ "AudioComponent.PlaySound_Click", "ProgressionRoadMenuUIScript.OnRightArrowTapped" ] } ] },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "margins": [-26, -22, -26, -18], "sprite": "UI/Sprites/UI/rim", "keepsAspect": false },
    { "name": "seasonTimer", "active": false, "rect": { "anchor": "topRight", "at": [-170, -40], "size": [340, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [48, 0], "size": [60, 60], "sprite": "UI/Sprites/HUD/clock" },
        { "use": "UI/Kit/Label", "name": "seasonTimerText", "anchor": "stretch", "margins": [84, 8, 4, 8], "fontSize": 28, "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/RoundButton", "name": "helpButton", "active": false, "anchor": "topLeft", "at": [40, -40], "size": [80, 80], "iconSize": [60, 60], "icon": "UI/Sprites/HUD/question", "onClick": "ProgressionRoadMenuUIScript.OnHelpTapped" },
    { "name": "blocker", "active": false, "rect": { "anchor": "stretch", "margins": [-36, -36, -36, -36] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } ] }
