{ "use": "UI/Kit/Popup", "name": "AppRating", "title": "CASMORA", "panelSize": [920, 640],
  "components": [ "AppRatingUIScript" ],
  "change": { "Panel/CloseButton": { "onClick": null, "components": [ { "type": "Button", "onClick": "AppRatingUIScript.DeclineWithReminder" } ] },
    "Panel": { "children": [
      { "name": "PromptPanel", "rect": { "anchor": "stretch", "margins": [64, 44, 64, 120] }, "children": [
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "top", "at": [0, -100], "scale": 1.7 },
        { "use": "UI/Kit/Label", "name": "Question", "anchor": "stretch", "margins": [0, 136, 0, 180], "fontSize": 42, "text": "Do you enjoy renovating your houses?", "key": "appRating_question" },
        { "use": "UI/Kit/ButtonPlain", "name": "No", "anchor": "bottomLeft", "at": [185, 62], "size": [370, 108], "label": "NOT REALLY", "key": "appRating_no_button", "onClick": "AppRatingUIScript.ShowFeedbackPanel(false)" },
        { "use": "UI/Kit/Button", "name": "Yes", "anchor": "bottomRight", "at": [-185, 62], "size": [370, 108], "label": "YES, I DO!", "key": "appRating_yes_button", "onClick": "AppRatingUIScript.ShowFeedbackPanel(true)" } ] },
      { "name": "PositivePanel", "active": false, "rect": { "anchor": "stretch", "margins": [64, 44, 64, 120] }, "children": [
        { "use": "UI/Kit/Image", "name": "Heart", "anchor": "top", "at": [0, -96], "size": [172, 172], "sprite": "UI/Sprites/Store Icons/icon_heart" },
        { "use": "UI/Kit/Label", "name": "Thanks", "anchor": "stretch", "margins": [0, 136, 0, 184], "fontSize": 42, "text": "That makes us happy! Would you tell others, too?", "key": "appRating_thanks" },
        { "use": "UI/Kit/ButtonPlain", "name": "Later", "anchor": "bottomLeft", "at": [185, 62], "size": [370, 108], "label": "LATER", "key": "later_button", "onClick": "AppRatingUIScript.DeclineWithReminder" },
        { "use": "UI/Kit/ButtonGold", "name": "Rate", "anchor": "bottomRight", "at": [-185, 62], "size": [370, 108], "label": "RATE NOW", "key": "appRating_rate_button", "onClick": "AppRatingUIScript.RateNow" } ] },
      { "name": "NegativePanel", "active": false, "rect": { "anchor": "stretch", "margins": [64, 44, 64, 120] }, "children": [
        { "use": "UI/Kit/Image", "name": "Tools", "anchor": "top", "at": [0, -96], "size": [172, 172], "sprite": "UI/Sprites/HUD/skills" },
        { "use": "UI/Kit/Label", "name": "Sorry", "anchor": "stretch", "margins": [0, 136, 0, 184], "fontSize": 42, "text": "Thank you for telling us. We keep working on it.", "key": "appRating_sorry" },
        { "use": "UI/Kit/ButtonPlain", "name": "Help", "anchor": "bottomLeft", "at": [185, 62], "size": [370, 108], "label": "GET HELP", "key": "getHelp_button", "onClick": "AppRatingUIScript.Help" },
        { "use": "UI/Kit/Button", "name": "Done", "anchor": "bottomRight", "at": [-185, 62], "size": [370, 108], "label": "GOT IT!", "key": "gotItButton", "onClick": "AppRatingUIScript.DeclineNoReminder" } ] } ] } } }
