{ "name": "Screen", "rect": { "anchor": "stretch" },
  "components": [
    { "type": "Canvas", "sortingOrder": -9 },
    { "type": "GameUIScript", "controls": "Buttons", "viewport": ".", "sale": ".", "fader": "Buttons", "fanfares": "Fanfare",
      "gameSelectionUIScript": "SelectionMenu", "waitingChoice": "." },
    "ViewportShift", "HouseSale", "SharedHouseUIScript", "WaitingChoice" ],
  "children": [
    { "name": "Dissolve", "rect": { "anchor": "stretch" }, "components": [ { "type": "RawImage", "enabled": false, "raycastTarget": false }, "ViewDissolve" ] },
    { "name": "Roller", "rect": { "size": [210, 210] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/roller", "enabled": false, "raycastTarget": false }, "PaintRoller" ] },
    { "name": "Broom", "rect": { "pivot": [0.3, 0.2], "size": [430, 430] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/broom", "enabled": false, "raycastTarget": false }, { "type": "PaintRoller", "sweeps": true } ] },
    { "use": "UI/House/HoldRing" },
    { "name": "Buttons", "rect": { "anchor": "stretch" },
      "components": [ "CanvasGroup", { "type": "HouseViewControls", "viewButton": "Left/Views/ViewButton", "viewNeighborhoodButton": "Left/Views/ViewButton/Base/ExteriorToNeighborhood" } ],
      "children": [
        { "name": "Left", "rect": { "anchor": "stretch" }, "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" }, "BehindVeil" ],
          "children": [ { "name": "Views", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [16, 16], "size": [88, 0] },
            "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip" }, { "type": "VerticalLayout", "padding": [4, 8, 4, 8], "alignment": "Top" }, { "type": "SizeFitter", "vertical": "Preferred" }, { "type": "FoldsAway", "need": "House" } ],
            "children": [
              { "use": "UI/HUD/RailButton", "name": "detailsButton", "icon": "UI/Sprites/HUD/info", "onClick": "HouseDetailsUIScript.ToggleShowHide" },
              { "name": "moveFloorFrame", "rect": { "size": [80, 160] },
                "children": [
                  { "use": "UI/HUD/RailButton", "name": "moveUpFloor", "anchor": "top", "at": [0, -40], "icon": "UI/Sprites/UI/sign_up", "onClick": "HouseViewControls.MoveToFloor(1)",
                  "components": [ { "type": "Button", "targetGraphic": "Base/Icon", "looks": { "disabled": "#FFFFFF4D", "disabledSprite": "UI/Sprites/UI/sign_up" } } ], "change": { "Base/Icon": { "color": "#2BA59A" } } },
                  { "use": "UI/HUD/RailButton", "name": "moveDownFloor", "anchor": "bottom", "at": [0, 40], "icon": "UI/Sprites/UI/sign_down", "onClick": "HouseViewControls.MoveToFloor(-1)",
                  "components": [ { "type": "Button", "targetGraphic": "Base/Icon", "looks": { "disabled": "#FFFFFF4D", "disabledSprite": "UI/Sprites/UI/sign_down" } } ], "change": { "Base/Icon": { "color": "#2BA59A" } } } ] },
              { "use": "UI/HUD/RailButton", "name": "viewChangeButton", "icon": "UI/Sprites/HUD/view", "onClick": "HouseViewControls.CameraStateHorizontalTransfer" },
              { "use": "UI/HUD/RailButton", "name": "insideButton", "icon": "UI/Sprites/Voting/icon_key", "onClick": "HouseViewControls.CameraStateVerticalTransfer" },
              { "use": "UI/HUD/RailButton", "name": "ViewButton", "onClick": "HouseViewControls.ToggleViewPanel",
                "change": { "Base/Icon": { "active": false }, "Base": { "children": [
                  { "use": "UI/Kit/Image", "name": "viewInteriorButton", "at": [0, 3], "size": [60, 60], "sprite": "UI/Sprites/HUD/floors" },
                  { "use": "UI/Kit/Image", "name": "viewExteriorButton", "at": [0, 3], "size": [60, 60], "sprite": "UI/Sprites/HUD/home" },
                  { "use": "UI/Kit/Image", "name": "ExteriorToNeighborhood", "at": [0, 3], "size": [56, 56], "sprite": "UI/Sprites/UI/sign_back", "color": "#2BA59A" } ] } } } ] } ] },

        { "name": "Work", "rect": { "anchor": "bottom", "at": [0, 72], "size": [900, 96] },
          "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" }, "BehindVeil" ],
          "children": [
            { "use": "UI/Kit/IconButton", "name": "setRenovationButton", "size": [368, 96], "fontSize": 40, "icon": "UI/Sprites/Misc/icon_construction", "key": "renovate_button", "label": "RENOVATE", "onClick": "GameUIScript.ShowRoomTech(1)",
              "children": [ { "use": "UI/Kit/Badge", "name": "renovationNotification" } ] },
            { "use": "UI/Kit/IconButton", "name": "setStagingButton", "size": [368, 96], "fontSize": 40, "icon": "UI/Sprites/Misc/icon_staging", "key": "furnish_button", "label": "FURNISH", "onClick": "GameUIScript.ShowRoomTech(2)",
              "children": [ { "use": "UI/Kit/Badge", "name": "stagingNotification" } ] },
            { "use": "UI/Kit/IconButton", "name": "setPropButton", "size": [368, 96], "fontSize": 40, "icon": "UI/Sprites/Misc/icon_props", "key": "decorate_button", "label": "DECORATE", "onClick": "GameUIScript.ShowRoomTech(3)",
              "children": [ { "use": "UI/Kit/Badge", "name": "propNotification" } ] },
            { "use": "UI/Kit/ButtonGold", "name": "previewButton", "size": [432, 96], "fontSize": 40, "key": "buyThisHouse_button", "label": "BUY THIS HOUSE", "onClick": "HouseSale.ToggleBuyHouseUI" } ] },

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
