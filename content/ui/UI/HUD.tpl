{ "name": "HUD", "rect": { "anchor": "stretch" },
  "components": [
    "Canvas", "CanvasGroup", "IdleStateManager",
    { "type": "ManagerUIScript", "menus": ".", "store": ".", "badges": ".", "trips": ".", "checklist": "Checklist", "leftButtons": "Left", "currencyUIScript": "TopBar" },
    "HudMenus", "HudStore", "HudTrips",
    { "type": "HudFold", "rail": "Left/LeftButtons", "elsewhere": "Left/Elsewhere", "mark": "Left/Unfold/Mark" },
    { "type": "HudBadges", "missionsNotification": "Left/LeftButtons/Missions/Badge", "eventsNotification": "Left/LeftButtons/Events/Badge",
      "inventoryNotification": "Left/LeftButtons/Inventory/Badge", "newCityNotification": "Left/Map/Badge", "storeNotification": "TopBar/Balances/StoreButton/Badge",
      "amazonNotification": "Left/LeftButtons/Prime/Badge", "squadsNotification": "Left/LeftButtons/Squads/Badge", "amazonButton": "Left/LeftButtons/Prime", "eventsIcon": "Left/LeftButtons/Events/Base/Icon",
      "eventIcons": [ "UI/Sprites/Misc/icon_profit", "UI/Sprites/Voting/icon_clout", "UI/Sprites/Store Icons/icon_tears02", "UI/Sprites/Rail/events" ] } ],
  "children": [
    { "name": "MapRoot", "rect": { "anchor": "stretch" } },

    { "name": "Left", "rect": { "anchor": "stretch" }, "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" }, "BehindVeil" ],
      "children": [
        { "name": "Elsewhere", "active": false, "rect": { "anchor": "stretch", "margins": [-200, 0, -200, 0] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "HudFold.Fold" } ] },
        { "name": "LeftButtons", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [16, -16], "size": [88, 0] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip" }, { "type": "VerticalLayout", "padding": [4, 8, 4, 8], "alignment": "Top" }, { "type": "SizeFitter", "vertical": "Preferred" }, "Cascade", "FoldsAway" ],
          "children": [
            { "use": "UI/HUD/RailButton", "name": "Options", "icon": "UI/Sprites/Rail/options", "onClick": "ManagerUIScript.ToggleOptionsMenu(true)" },
            { "use": "UI/HUD/ScreenButton", "name": "Missions", "icon": "UI/Sprites/Rail/missions", "screen": "UI/Menu/MissionMenu", "onClick": "ManagerUIScript.ToggleMissionList" },
            { "use": "UI/HUD/ScreenButton", "name": "Events", "icon": "UI/Sprites/Rail/events", "screen": "UI/Menu/EventMenu", "onClick": "ManagerUIScript.ToggleEventMenu(true)" },
            { "use": "UI/HUD/ScreenButton", "name": "Squads", "icon": "UI/Sprites/Rail/squads", "screen": "UI/Menu/GuildMenu", "onClick": "ManagerUIScript.OnGuildButtonTapped" },
            { "use": "UI/HUD/ScreenButton", "name": "Skills", "icon": "UI/Sprites/Rail/skills", "screen": "UI/Menu/TechTreeMenu", "onClick": "ManagerUIScript.ToggleTechTree" },
            { "use": "UI/HUD/ScreenButton", "name": "Inventory", "icon": "UI/Sprites/Rail/inventory", "screen": "UI/Menu/InventoryMenu", "onClick": "ManagerUIScript.ToggleInventoryMenu(true)",
              "components": [ "InventoryOpenButton" ],
              "children": [ { "name": "TimerPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 8], "size": [128, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
                "children": [ { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [12, 4, 12, 2], "fontSize": 28, "style": "WhiteText" } ] } ] },
            { "use": "UI/HUD/ScreenButton", "name": "Prime", "icon": "UI/Sprites/Rail/prime", "screen": "UI/Menu/PrimeRewardsMenu", "onClick": "ManagerUIScript.TogglePrimeRewardsMenu(true)" },
            { "use": "UI/HUD/ScreenButton", "name": "News", "icon": "UI/Sprites/Rail/news", "screen": "UI/Menu/NewsMenu", "onClick": "ManagerUIScript.ToggleNewsMenu(true)" },
            { "use": "UI/HUD/RailButton", "name": "Hints", "icon": "UI/Sprites/Rail/hints", "onClick": "HintUIManager.OnHintsButtonClicked",
              "components": [ "HintUIManager" ], "children": [ { "use": "UI/HUD/HudBadge", "name": "Badge" } ] } ] },
        { "use": "UI/Kit/RoundButton", "name": "Map", "anchor": "bottomLeft", "at": [72, 72], "size": [112, 112], "iconSize": [80, 80], "icon": "UI/Sprites/Rail/map", "onClick": "HudTrips.CitySelect",
          "components": [ { "type": "HudScreenButton", "screen": "UI/Overworld" }, "FoldsAway" ], "children": [ { "use": "UI/HUD/HudBadge", "name": "Badge" } ] },
        { "use": "UI/Kit/RoundButton", "name": "Unfold", "anchor": "topLeft", "at": [68, -68], "size": [104, 104], "iconSize": [72, 72], "icon": "UI/Sprites/UI/sign_menu", "onClick": "HudFold.Unfold",
          "components": [ { "type": "FoldsAway", "need": "House" } ], "change": { "Base/Icon": { "components": [ { "type": "Image", "color": "#2BA59A" } ] } },
          "children": [ { "use": "UI/Kit/Image", "name": "Mark", "anchor": "topRight", "at": [-19, -19], "size": [30, 30], "sprite": "UI/Sprites/UI/round_coral" } ] } ] },

    { "use": "UI/HUD/ChecklistButton", "name": "Checklist", "anchor": "bottomRight", "at": [-140, 136], "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" }, "BehindVeil" ] },

    { "use": "UI/Kit/Backdrop", "name": "Menu", "active": false,
      "components": [ "CanvasGroup", "SharedShade", { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Close", "ManagerUIScript.OnBackdropTapped" ] }, "AudioComponent" ] },
    { "name": "MenuRoot", "rect": { "anchor": "stretch" } },

    { "name": "PopupShade", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#08587F98", "raycastTarget": false }, { "type": "CanvasGroup", "alpha": 0, "blocksInput": false }, "ShadeBelowBalances" ] },
    { "use": "UI/HUD/TopBar", "name": "TopBar" },
    { "name": "DisconnectIcon", "active": false, "rect": { "anchor": "top", "at": [0, -124], "size": [420, 48] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/IconText", "name": "Text", "anchor": "stretch", "icon": "UI/Sprites/Misc/icon_report", "text": "No connection", "key": "noConnection_label", "style": "WhiteText", "fontSize": 30 } ] },
    { "name": "PopupRoot", "rect": { "anchor": "stretch" } },

    { "use": "UI/HUD/Fanfare", "name": "Fanfare" },
    { "use": "UI/HUD/RankFanfare", "name": "CapitalFanfare" },

    { "name": "DownloadingAssetBundles", "active": false, "rect": { "anchor": "bottom", "at": [0, 60], "size": [460, 64] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Spinner", "anchor": "left", "at": [40, 0], "size": [44, 44] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [72, 4, 24, 4], "text": "Getting more houses ready", "key": "gettingContent_label", "fontSize": 30, "style": "WhiteText" } ] },
    { "name": "Blocker", "active": false, "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/vignette" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" } } ],
      "children": [ { "name": "Loading", "rect": { "size": [176, 176] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_cream", "raycastTarget": false } ],
        "children": [ { "use": "UI/Kit/Spinner", "at": [0, 4], "size": [112, 112] } ] } ] } ] }
