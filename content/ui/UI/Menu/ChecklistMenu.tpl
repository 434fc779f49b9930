{ "use": "UI/Kit/HudMenu", "name": "ChecklistMenu", "size": [1728, 920],
  "components": [ { "type": "ChecklistCardsMenuUIScript", "checklistTitle": "Panel/Header/Title", "checklistScrollRect": "Panel/Content/List", "sellButton": "Panel/Content/Top/previewListingButton/Base", "sellText": "Panel/Content/Top/previewListingButton/Base/Label", "filledStars": [ "Panel/Content/Top/Stars/Star0/Full", "Panel/Content/Top/Stars/Star1/Full", "Panel/Content/Top/Stars/Star2/Full" ], "nextStars": [ "Panel/Content/Top/Stars/Star0/Next", "Panel/Content/Top/Stars/Star1/Next", "Panel/Content/Top/Stars/Star2/Next" ] } ],
  "content": [
    { "name": "Top", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [624, 0] },
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 296, 0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "House", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true }, "HousePhoto" ] },
            { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
        { "use": "UI/Kit/Label", "name": "GainTitle", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [-132, 156], "size": [-280, 48], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "text": "POTENTIAL VALUE ADDED", "key": "checklistValueAdded_subHeader" },
        { "name": "GainBack", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-8, 154], "size": [240, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_trough", "raycastTarget": false } ],
          "children": [
            { "name": "Inside", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] },
              "children": [ { "name": "checklistPredictedGainRect", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "raycastTarget": false } ] } ] },
            { "use": "UI/Kit/Label", "name": "checklistPredictedGainText", "anchor": "stretch", "margins": [12, 4, 12, 4], "fontSize": 34, "font": "Quicksand Heavy" } ] },
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "bottom", "at": [0, 300], "size": [232, 80], "scale": 1.9,
          "change": {
            "Star0": { "children": [ { "use": "UI/Kit/Image", "name": "Next", "active": false, "size": [128, 128], "sprite": "UI/Sprites/UI/glow_gold" } ] },
            "Star1": { "children": [ { "use": "UI/Kit/Image", "name": "Next", "active": false, "size": [128, 128], "sprite": "UI/Sprites/UI/glow_gold" } ] },
            "Star2": { "children": [ { "use": "UI/Kit/Image", "name": "Next", "active": false, "size": [128, 128], "sprite": "UI/Sprites/UI/glow_gold" } ] } } },
        { "use": "UI/Kit/IconButton", "name": "previewListingButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 116], "look": "UI/Sprites/UI/button_gold", "style": "DarkBrownText", "icon": "UI/Sprites/HUD/sell", "label": "SELL HOUSE", "key": "sellHouse_button", "onClick": "ManagerUIScript.ToggleListHouseUI",
          "components": [ { "type": "HudScreenButton", "screen": "UI/ListHouse" }, { "type": "BlitzPersistent", "Content": "Base/SellSheen" } ],
          "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "SellSheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } } ] },
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [636, -20, -16, -8], "spacing": 12, "padding": [0, 4, 0, 0], "controlsHeight": true,
      "content": [
        { "use": "UI/Checklist/Category", "name": "problemAreasCategory", "title": "Problem Areas", "key": "checklist_problemAreas", "onTap": "ChecklistCardsMenuUIScript.CollapseUncollapse(0)" },
        { "use": "UI/Checklist/Category", "name": "needsImprovementCategory", "title": "Needs Improvement", "key": "checklist_needsImprovement", "onTap": "ChecklistCardsMenuUIScript.CollapseUncollapse(1)" },
        { "use": "UI/Checklist/Category", "name": "stagingCategory", "title": "Staging", "key": "checklist_staging", "onTap": "ChecklistCardsMenuUIScript.CollapseUncollapse(2)" },
        { "use": "UI/Checklist/Category", "name": "extraJobsCategory", "title": "Extra Jobs", "key": "checklist_extraJobs", "hasStar": false, "onTap": "ChecklistCardsMenuUIScript.CollapseUncollapse(3)" } ] },
    { "name": "animationBlocker", "active": false, "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "ChecklistCardsMenuUIScript.OnAnimationBlockerTapped" } ] } ] }
