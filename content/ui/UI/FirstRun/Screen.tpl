{ "name": "FirstHouse", "rect": { "anchor": "stretch" }, "components": [ { "type": "Canvas", "sortingOrder": 5 } ],
  "children": [
    { "use": "UI/JobBubble", "name": "Bubble", "active": false, "anchor": "center", "at": [0, 250],
      "components": [ { "type": "TutorialTimeHover", "checklist": "ChecklistButton" } ],
      "children": [ { "use": "UI/Kit/PriceButton", "name": "rushButton", "active": false, "anchor": "bottom", "at": [0, -72], "size": [240, 104], "icon": "UI/Sprites/Things/heart", "price": "0" } ] },

    { "use": "UI/Kit/RoundButton", "name": "ChecklistButton", "active": false, "anchor": "bottomRight", "at": [-140, 136], "size": [200, 200], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/HUD/checklist", "iconSize": [116, 116],
      "children": [
        { "use": "UI/HUD/StarsPlate" },
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "top", "at": [0, 38], "scale": 0.8 } ] },
    { "use": "UI/Kit/RoundButton", "name": "ViewChangeButton", "active": false, "anchor": "bottomRight", "at": [-140, 364], "size": [120, 120], "iconSize": [86, 86], "icon": "UI/Sprites/HUD/view" },
    { "use": "UI/Kit/RoundButton", "name": "BackButton", "active": false, "anchor": "bottomLeft", "at": [140, 120], "size": [144, 144], "iconSize": [104, 104], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/HUD/floors" },
    { "use": "UI/Kit/IconButton", "name": "RenovationButton", "active": false, "anchor": "bottom", "at": [0, 172], "size": [400, 112], "icon": "UI/Sprites/Misc/icon_construction", "key": "renovate_button", "label": "RENOVATE" },
    { "use": "UI/Kit/RoundButton", "name": "MissionsButton", "active": false, "anchor": "bottomLeft", "at": [140, 120], "size": [144, 144], "iconSize": [104, 104], "icon": "UI/Sprites/HUD/missions" },
    { "use": "UI/FirstRun/RenovationPanel" },

    { "use": "UI/FirstRun/BuyMenu" },
    { "use": "UI/FirstRun/Checklist" },
    { "use": "UI/FirstRun/Listing" },
    { "use": "UI/FirstRun/Offers" },
    { "use": "UI/FirstRun/Achievement" },
    { "use": "UI/FirstRun/Missions" },
    { "use": "UI/FirstRun/Store" },
    { "use": "UI/FirstRun/BuyPopup" },

    { "name": "Balances", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-16, -8], "size": [10, 80] },
      "components": [ "CanvasGroup",
        { "type": "TutorialHUDManager", "fanfare": "FirstHouse/Fanfare", "contractors": "Contractors/Base/Amount", "flyingStar": "FirstHouse/FlyingStar", "bars": [ "Capital", "ElbowGrease", "Hearts", "Contractors" ],
          "stars": [ "FirstHouse/ChecklistButton/Stars/Star0/Full", "FirstHouse/ChecklistButton/Stars/Star1/Full", "FirstHouse/ChecklistButton/Stars/Star2/Full" ] },
        { "type": "HorizontalLayout", "spacing": 4, "padding": [8, 0, 16, 0], "alignment": "Right" }, { "type": "SizeFitter", "horizontal": "Preferred" }, { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Strip", "ignoresLayout": true, "anchor": "stretch", "margins": [0, 8, 0, 8], "components": [ "LayoutElement", { "type": "Image", "sprite": "UI/Sprites/UI/strip", "keepsAspect": false } ] },
        { "use": "UI/HUD/Balance", "name": "Capital", "size": [204, 80], "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [66, 12, 4, 12] } }, "icon": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/HUD/Balance", "name": "ElbowGrease", "size": [160, 80], "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [66, 12, 4, 12] } }, "icon": "UI/Sprites/Store Icons/icon_tears02" },
        { "use": "UI/HUD/Balance", "name": "Hearts", "size": [160, 80], "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [66, 12, 4, 12] } }, "icon": "UI/Sprites/Store Icons/icon_heart" },
        { "use": "UI/HUD/Balance", "name": "Contractors", "size": [136, 80], "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [66, 12, 4, 12] } }, "icon": "UI/Sprites/Store Icons/icon_worker_thumb_up" },
        { "use": "UI/Kit/RoundButton", "name": "StoreButton", "active": false, "size": [80, 80], "look": "UI/Sprites/UI/round_gold", "icon": "UI/Sprites/HUD/store", "iconSize": [52, 52] } ] },

    { "name": "FlyingStar", "active": false, "rect": { "size": [232, 232] },
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Shine", "size": [400, 400] },
        { "use": "UI/Kit/Image", "name": "Star", "anchor": "stretch", "sprite": "UI/Sprites/Things/star" } ] },

    { "use": "UI/House/Fanfare", "active": false },

    { "name": "SignIn", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Canvas", "overrideSorting": true, "sortingOrder": 44 } ],
      "children": [
        { "use": "UI/Kit/RoundButton", "name": "signInButton", "anchor": "topLeft", "at": [88, -80], "size": [104, 104], "iconSize": [72, 72], "icon": "UI/Sprites/HUD/unlock", "onClick": "SignInMenu:MenuUIScript.ShowHide(true)",
          "children": [
            { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, -22], "size": [152, 42] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretch", "margins": [10, 2, 10, 2], "fontSize": 28, "key": "firstHouse_signIn_button", "text": "Sign in", "style": "WhiteText" } ] } ] },
        { "use": "UI/FirstRun/SignInMenu" } ] },

    { "name": "Developers", "rect": { "anchor": "stretch" }, "components": [ { "type": "Canvas", "overrideSorting": true, "sortingOrder": 46 } ],
      "children": [
        { "name": "Panel", "rect": { "anchor": "topLeft", "at": [650, -64], "size": [980, 96] }, "components": [ { "type": "TutorialDebugUIScript", "go": "Go/Base/Label" }, { "type": "HorizontalLayout", "spacing": 12, "alignment": "Left" } ],
          "children": [
            { "use": "UI/Kit/DropDown", "name": "milestoneDropdown", "size": [360, 80] },
            { "use": "UI/Kit/InputField", "name": "milestoneStepInputField", "size": [120, 80], "text": "0" },
            { "use": "UI/Kit/Label", "name": "milestoneStepsText", "size": [104, 80], "fontSize": 32, "align": "MiddleLeft", "style": "WhiteText_Outline" },
            { "use": "UI/Kit/ButtonPlain", "name": "Go", "size": [140, 80], "label": "Go", "onClick": "TutorialDebugUIScript.OnMilestoneStepGoButtonPressed" },
            { "use": "UI/Kit/ButtonPlain", "name": "Skip", "size": [200, 80], "label": "To the city", "onClick": "TutorialDebugUIScript.OnSkipTutorialButtonPressed" } ] } ] } ] }
