{ "name": "Screen", "rect": { "anchor": "stretch" },
  "components": [
    { "type": "Canvas", "sortingOrder": -9 },
    { "type": "GameUIScript", "controls": "Buttons", "viewport": ".", "sale": ".", "fader": "Buttons", "fanfares": "Fanfare",
      "gameSelectionUIScript": "SelectionMenu", "waitingChoice": "." },
    "ViewportShift", "HouseSale", "SharedHouseUIScript", "WaitingChoice" ],
  "children": [
    { "name": "Dissolve", "rect": { "anchor": "stretch" }, "components": [ { "type": "RawImage", "enabled": false, "raycastTarget": false }, "ViewDissolve" ] },
    { "name": "Roller", "rect": { "size": [210, 210] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/roller", "enabled": false, "raycastTarget": false }, "PaintRoller" ] },
    { "name": "Broom", "rect": { "size": [250, 250] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/broom", "enabled": false, "raycastTarget": false }, { "type": "PaintRoller", "sweeps": true } ] },
    { "use": "UI/House/HoldRing" },
    { "name": "Buttons", "rect": { "anchor": "stretch" },
      "components": [ "CanvasGroup", { "type": "HouseViewControls", "viewButton": "ViewButton/Base/ViewButton", "viewNeighborhoodButton": "ViewButton/Base/ViewButton/Base/ExteriorToNeighborhood" } ],
      "children": [
        { "name": "ViewButton", "rect": { "anchor": "bottomLeft", "at": [240, 96], "size": [144, 144] }, "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" }, "BehindVeil" ],
          "children": [ { "name": "Base", "rect": { "anchor": "stretch" }, "children": [
            { "use": "UI/Kit/RoundButton", "name": "ViewButton", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/round_teal" } } ], "anchor": "stretch", "look": "UI/Sprites/UI/round_teal", "onClick": "HouseViewControls.ToggleViewPanel",
              "change": { "Base/Icon": { "active": false }, "Base": { "children": [
                { "use": "UI/Kit/Image", "name": "viewInteriorButton", "at": [0, 4], "size": [104, 104], "sprite": "UI/Sprites/HUD/floors" },
                { "use": "UI/Kit/Image", "name": "viewExteriorButton", "at": [0, 4], "size": [104, 104], "sprite": "UI/Sprites/HUD/home" },
                { "use": "UI/Kit/Image", "name": "ExteriorToNeighborhood", "at": [0, 4], "size": [84, 84], "sprite": "UI/Sprites/UI/sign_back" } ] } } } ] } ] },

        { "name": "Right", "rect": { "anchor": "stretch" }, "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" }, "BehindVeil" ],
          "children": [
            { "use": "UI/Kit/RoundButton", "name": "insideButton", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/round_cream" } } ], "anchor": "bottomRight", "at": [-140, 364], "size": [120, 120], "iconSize": [86, 86], "icon": "UI/Sprites/Voting/icon_key",
              "onClick": "HouseViewControls.CameraStateVerticalTransfer" },
            { "use": "UI/Kit/RoundButton", "name": "viewChangeButton", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/round_cream" } } ], "anchor": "bottomRight", "at": [-140, 496], "size": [120, 120], "iconSize": [86, 86], "icon": "UI/Sprites/HUD/view",
              "onClick": "HouseViewControls.CameraStateHorizontalTransfer" },
            { "name": "moveFloorFrame", "rect": { "anchor": "bottomRight", "at": [-140, 692], "size": [128, 248] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" } ],
              "children": [
                { "use": "UI/Kit/RoundButton", "name": "moveUpFloor", "anchor": "top", "at": [0, -66], "size": [104, 104], "iconSize": [56, 56], "icon": "UI/Sprites/UI/sign_up", "look": "UI/Sprites/UI/round_teal", "onClick": "HouseViewControls.MoveToFloor(1)" },
                { "use": "UI/Kit/RoundButton", "name": "moveDownFloor", "anchor": "bottom", "at": [0, 66], "size": [104, 104], "iconSize": [56, 56], "icon": "UI/Sprites/UI/sign_down", "look": "UI/Sprites/UI/round_teal", "onClick": "HouseViewControls.MoveToFloor(-1)" } ] },
            { "use": "UI/Kit/RoundButton", "name": "detailsButton", "anchor": "topRight", "at": [-84, -188], "size": [96, 96], "iconSize": [64, 64], "icon": "UI/Sprites/HUD/info", "onClick": "HouseDetailsUIScript.ToggleShowHide" } ] },

        { "name": "Work", "rect": { "anchor": "bottom", "at": [0, 96], "size": [900, 112] },
          "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" }, "BehindVeil" ],
          "children": [
            { "use": "UI/Kit/IconButton", "name": "setRenovationButton", "size": [400, 112], "icon": "UI/Sprites/Misc/icon_construction", "key": "renovate_button", "label": "RENOVATE", "onClick": "GameUIScript.ShowRoomTech(1)",
              "children": [ { "use": "UI/Kit/Badge", "name": "renovationNotification" } ] },
            { "use": "UI/Kit/IconButton", "name": "setStagingButton", "size": [400, 112], "icon": "UI/Sprites/Misc/icon_staging", "key": "furnish_button", "label": "FURNISH", "onClick": "GameUIScript.ShowRoomTech(2)",
              "children": [ { "use": "UI/Kit/Badge", "name": "stagingNotification" } ] },
            { "use": "UI/Kit/IconButton", "name": "setPropButton", "size": [400, 112], "icon": "UI/Sprites/Misc/icon_props", "key": "decorate_button", "label": "DECORATE", "onClick": "GameUIScript.ShowRoomTech(3)",
              "children": [ { "use": "UI/Kit/Badge", "name": "propNotification" } ] },
            { "use": "UI/Kit/ButtonGold", "name": "previewButton", "size": [480, 112], "key": "buyThisHouse_button", "label": "BUY THIS HOUSE", "onClick": "HouseSale.ToggleBuyHouseUI" } ] },

        { "name": "sharedHouseTimer", "rect": { "anchor": "top", "at": [0, -176], "size": [300, 72] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, "BehindVeil" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [44, 0], "size": [56, 56], "sprite": "UI/Sprites/HUD/clock" },
            { "use": "UI/Kit/Label", "name": "timeText", "anchor": "stretch", "margins": [80, 8, 24, 4], "fontSize": 34, "style": "WhiteText" } ] },
        { "name": "ReminderStrip", "rect": { "anchor": [0.64, 1, 0.64, 1], "at": [0, -142], "size": [760, 72] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, "BehindVeil" ],
          "children": [ { "use": "UI/Kit/Label", "name": "reminder", "anchor": "stretch", "margins": [32, 8, 32, 4], "fontSize": 32, "style": "WhiteText" } ] } ] },
    { "use": "UI/House/RushPanel", "name": "renoRushUI" },
    { "use": "UI/House/Details" },
    { "use": "UI/House/SelectionMenu", "active": false },
    { "use": "UI/House/StagingDetails", "name": "stagingDetails" },
    { "use": "UI/BlitzMode" },
    { "use": "UI/House/BuyHouse", "name": "buyHouseUIScript" },
    { "use": "UI/House/Fanfare", "active": false } ] }
