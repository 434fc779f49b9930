{ "name": "RoadCard", "rect": { "anchor": "center", "pivot": [0.5, 0], "at": [0, 76], "size": [300, 300] },
  "components": [ { "type": "ProgressionRoadItem", "button": "." }, "AudioComponent", { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "targetGraphic": "reward/rewardIcon", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Click" ] } ],
  "children": [
    { "use": "UI/Kit/RewardGlow", "name": "glow", "anchor": "center", "at": [0, 40], "size": [490, 490], "active": false, "change": { "Wheel": { "color": "#FFD23F" }, "Glow": { "sprite": "UI/Sprites/UI/glow", "color": "#FFF0A0" } } },
    { "name": "reward", "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/Image", "name": "halo", "at": [0, 40], "size": [400, 400], "sprite": "UI/Sprites/UI/glow", "color": "#FFF6D0C0" },
        { "use": "UI/Kit/Image", "name": "cityPicture", "anchor": "stretch", "margins": [-50, 24, -50, -80] },
        { "name": "cityRibbon", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -14], "size": [-40, 104] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_teal", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "stand", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -10], "size": [0, 150], "sprite": "UI/Sprites/Things/stand" },
        { "use": "UI/Kit/Image", "name": "rewardIcon", "anchor": "stretch", "margins": [-8, 100, -8, 10] },
        { "use": "UI/Kit/Image", "name": "rarityIcon", "anchor": "stretch", "margins": [-8, 100, -8, 10] },
        { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 10], "size": [-44, 60], "fontSize": 32, "font": "Quicksand Heavy", "style": "WhiteText" },
        { "name": "Extras", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-4, 96], "size": [200, 68] },
          "components": [ { "type": "HorizontalLayout", "spacing": 4, "alignment": "Right" } ],
          "children": [
            { "name": "extra", "rect": { "size": [68, 68] }, "components": [ "ExtraReward" ],
              "children": [
                { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch" },
                { "use": "UI/Kit/Label", "name": "amount", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -8], "size": [16, 36], "fontSize": 28, "style": "WhiteText_Outline" } ] } ] } ] },
    { "use": "UI/Kit/Image", "name": "checkMark", "anchor": "right", "at": [-52, 6], "size": [88, 88], "sprite": "UI/Sprites/UI/round_teal", "active": false,
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "anchor": "center", "size": [50, 50], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "use": "UI/Kit/Card", "name": "nextTag", "anchor": "top", "at": [0, 26], "size": [212, 60], "look": "UI/Sprites/UI/pill_teal", "active": false,
      "content": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [18, 6, 18, 6], "fontSize": 30, "style": "WhiteText", "key": "nextGoal_header", "text": "NEXT GOAL" } ] },
    { "name": "readySign", "active": false, "rect": { "anchor": "top", "at": [0, -26], "size": [336, 76] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "readyText", "anchor": "stretch", "margins": [22, 12, 22, 8], "fontSize": 36, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] },
    { "use": "UI/Kit/Card", "name": "collectTag", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-44, 84], "look": "UI/Sprites/UI/button_gold", "active": false,
      "content": [
        { "use": "UI/Kit/Sheen", "name": "Sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [16, 12, 16, 10], "fontSize": 40, "font": "Quicksand Heavy", "style": "DarkBrownText", "key": "collect", "text": "COLLECT" } ] } ] }
