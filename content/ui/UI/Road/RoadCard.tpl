{ "name": "RoadCard", "rect": { "anchor": "center", "pivot": [0.5, 0], "at": [0, 76], "size": [300, 300] },
  "components": [ { "type": "ProgressionRoadItem", "button": "." }, "AudioComponent", { "type": "Button", "targetGraphic": "background", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Click" ] } ],
  "children": [
    { "name": "Posts", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 1], "at": [0, 14], "size": [-176, 72] },
      "children": [
        { "name": "Left", "rect": { "anchor": "stretchLeft", "size": [18, 0] }, "components": [ { "type": "Image", "color": "#A46B3A", "raycastTarget": false } ] },
        { "name": "Right", "rect": { "anchor": "stretchRight", "size": [18, 0] }, "components": [ { "type": "Image", "color": "#8A5730", "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "glow", "anchor": "stretch", "margins": [-64, -64, -64, -64], "sprite": "UI/Sprites/UI/glow_gold", "active": false, "components": [ { "type": "Image", "keepsAspect": false } ] },
    { "name": "background", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, "ImageColorHelper" ] },
    { "name": "Paper", "rect": { "anchor": "stretch", "margins": [16, 22, 16, 18] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ] },
    { "name": "reward", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [16, 22, 16, 18] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "cityPicture", "anchor": "stretch", "margins": [-14, -14, -14, -14], "components": [ { "type": "Image", "keepsAspect": false } ] },
            { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
        { "use": "UI/Kit/Image", "name": "rewardIcon", "anchor": "stretch", "margins": [28, 96, 28, 40] },
        { "use": "UI/Kit/Image", "name": "rarityIcon", "anchor": "stretch", "margins": [28, 96, 28, 40] },
        { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-36, 72], "fontSize": 30 },
        { "name": "Extras", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-16, 80], "size": [200, 68] },
          "components": [ { "type": "HorizontalLayout", "spacing": 4, "alignment": "Right" } ],
          "children": [
            { "name": "extra", "rect": { "size": [68, 68] }, "components": [ "ExtraReward" ],
              "children": [
                { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch" },
                { "use": "UI/Kit/Label", "name": "amount", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -8], "size": [16, 36], "fontSize": 28, "style": "WhiteText_Outline" } ] } ] } ] },
    { "use": "UI/Kit/Image", "name": "checkMark", "anchor": "topLeft", "at": [26, -26], "size": [84, 84], "sprite": "UI/Sprites/UI/round_teal", "active": false,
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "anchor": "center", "size": [50, 50], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "use": "UI/Kit/Card", "name": "nextTag", "anchor": "top", "at": [0, 4], "size": [212, 60], "look": "UI/Sprites/UI/pill_teal", "active": false,
      "content": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [18, 6, 18, 6], "fontSize": 30, "style": "WhiteText", "key": "nextGoal_header", "text": "NEXT GOAL" } ] },
    { "use": "UI/Kit/Card", "name": "collectTag", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 26], "size": [-52, 84], "look": "UI/Sprites/UI/button_gold", "active": false,
      "content": [
        { "use": "UI/Kit/Sheen", "name": "Sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [16, 12, 16, 10], "fontSize": 40, "font": "Quicksand Heavy", "style": "DarkBrownText", "key": "collect", "text": "COLLECT" } ] } ] }
