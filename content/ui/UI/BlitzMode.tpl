{ "use": "UI/Kit/Popup", "name": "BlitzMode", "title": "THREE STARS!", "key": "blitzMode_header", "panelSize": [1000, 760], "closesByTapOutside": true,
  "components": [ { "type": "BlitzActivationUI", "ElbowGreaseCostModifierText": "Panel/Content/Savings/Group1/Value", "TimeCostModifierText": "Panel/Content/Savings/Group2/Value", "HeartsCostText": "Panel/Content/Savings/Group3/Value" } ],
  "content": [
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "top", "at": [0, -40], "size": [300, 88] },
    { "use": "UI/Kit/Label", "name": "Body", "anchor": "top", "at": [0, -132], "size": [860, 96], "fontSize": 34, "text": "Your contractors love this house. More jobs here are quick and cheap!", "key": "blitzMode_body" },
    { "name": "Savings", "rect": { "anchor": "stretch", "margins": [60, 130, 60, 196] }, "components": [ { "type": "VerticalLayout", "spacing": 16, "controlsWidth": true, "expandsWidth": true, "alignment": "Top" } ],
      "children": [
        { "use": "UI/Checklist/BlitzRow", "name": "Group1", "icon": "UI/Sprites/Store Icons/icon_tears02", "title": "Elbow grease for a job", "key": "blitzElbowGrease_label" },
        { "use": "UI/Checklist/BlitzRow", "name": "Group2", "icon": "UI/Sprites/HUD/clock", "title": "Time for a job", "key": "blitzTime_label" },
        { "use": "UI/Checklist/BlitzRow", "name": "Group3", "icon": "UI/Sprites/Store Icons/icon_heart", "title": "Hearts to finish it now", "key": "blitzHearts_label" } ] },
    { "use": "UI/Kit/Button", "name": "Confirm", "anchor": "bottom", "at": [0, 56], "size": [360, 104], "label": "GREAT!", "key": "great_button", "onClick": "MenuUIScript.ShowHide(false)" } ] }
