{ "use": "UI/Kit/Popup", "name": "Checklist", "panelSize": [1240, 968], "title": "CHECKLIST", "key": "checklist_header",
  "components": [ { "type": "TutorialChecklist", "panel": "Panel", "roof": "Panel/Header", "title": "Panel/Header/Title", "filledStars": [ "Panel/Content/Top/Stars/Star0/Full", "Panel/Content/Top/Stars/Star1/Full", "Panel/Content/Top/Stars/Star2/Full" ] } ],
  "change": { "Panel/CloseButton": { "active": false } },
  "content": [
    { "name": "BelowRoof", "rect": { "anchor": "stretch", "margins": [-26, -28, -26, -14] }, "components": [ "Mask" ],
      "children": [ { "use": "UI/Kit/RewardGlow", "name": "starGlow", "active": false, "anchor": "topLeft", "at": [176, -66], "size": [440, 440] } ] },
    { "name": "Top", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 104] },
      "children": [
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [152, 0], "size": [232, 80], "scale": 1.3 },
        { "use": "UI/Kit/Label", "name": "GainTitle", "anchor": "left", "at": [544, 32], "size": [400, 40], "fontSize": 30, "style": "GreyText", "text": "POTENTIAL VALUE ADDED", "key": "checklistValueAdded_subHeader" },
        { "name": "GainBack", "rect": { "anchor": "left", "at": [544, -20], "size": [400, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "name": "Inside", "rect": { "anchor": "stretch", "margins": [16, 8, 16, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6", "raycastTarget": false } ],
              "children": [ { "name": "predictedGainRect", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "raycastTarget": false } ] } ] },
            { "use": "UI/Kit/Label", "name": "predictedGainText", "anchor": "stretch", "margins": [12, 20, 12, 2], "fontSize": 32 } ] },
        { "use": "UI/Kit/IconButton", "name": "listButton", "anchor": "right", "at": [-200, -4], "size": [384, 96], "look": "UI/Sprites/UI/button_gold", "style": "DarkBrownText", "icon": "UI/Sprites/HUD/sell", "label": "SELL HOUSE", "key": "sellHouse_button",
          "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "SellSheen", "active": false, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } } ] },
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, -8, 0, 112], "spacing": 12, "padding": [0, 4, 0, 0], "controlsHeight": true,
      "content": [
        { "use": "UI/Checklist/Category", "name": "categories0", "title": "Problem Areas", "key": "checklist_problemAreas" },
        { "use": "UI/Checklist/Category", "name": "categories1", "title": "Needs Improvement", "key": "checklist_needsImprovement" },
        { "use": "UI/Checklist/Category", "name": "categories2", "title": "Staging", "key": "checklist_staging" } ] } ] }
