{ "name": "HUD", "rect": { "anchor": "stretch" },
  "components": [
    "Canvas", "CanvasGroup", "IdleStateManager",
    { "type": "ManagerUIScript", "menus": ".", "store": ".", "badges": ".", "trips": ".", "checklist": "Checklist", "currencyUIScript": "TopBar" },
    "HudMenus", "HudStore", "HudTrips",
    { "type": "HudBadges", "missionsNotification": "LeftButtons/Missions/Badge", "eventsNotification": "LeftButtons/Events/Badge",
      "inventoryNotification": "LeftButtons/Inventory/Badge", "newCityNotification": "LeftButtons/Map/Badge", "storeNotification": "TopBar/Balances/StoreButton/Badge",
      "amazonNotification": "LeftButtons/Prime/Badge", "squadsNotification": "LeftButtons/Squads/Badge", "amazonButton": "LeftButtons/Prime", "eventsIcon": "LeftButtons/Events/Base/Icon",
      "eventIcons": [ "UI/Sprites/Misc/icon_profit", "UI/Sprites/Voting/icon_clout", "UI/Sprites/Store Icons/icon_tears02", "UI/Sprites/HUD/events" ] } ],
  "children": [
    { "name": "MapRoot", "rect": { "anchor": "stretch" } },

    { "name": "LeftButtons", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [24, 0], "size": [112, 0], "margins": [0, 190, 0, 24] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "alignment": "Top" }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" }, "BehindVeil", "Cascade" ],
      "children": [
        { "use": "UI/Kit/RoundButton", "name": "Options", "size": [100, 100], "iconSize": [76, 76], "icon": "UI/Sprites/HUD/options", "onClick": "ManagerUIScript.ToggleOptionsMenu(true)" },
        { "use": "UI/HUD/ScreenButton", "name": "Missions", "icon": "UI/Sprites/HUD/missions", "screen": "UI/Menu/MissionMenu", "onClick": "ManagerUIScript.ToggleMissionList" },
        { "use": "UI/HUD/ScreenButton", "name": "Events", "icon": "UI/Sprites/HUD/events", "screen": "UI/Menu/EventMenu", "onClick": "ManagerUIScript.ToggleEventMenu(true)" },
        { "use": "UI/HUD/ScreenButton", "name": "Squads", "icon": "UI/Sprites/HUD/squads", "screen": "UI/Menu/GuildMenu", "onClick": "ManagerUIScript.OnGuildButtonTapped" },
        { "use": "UI/HUD/ScreenButton", "name": "Skills", "icon": "UI/Sprites/HUD/skills", "screen": "UI/Menu/TechTreeMenu", "onClick": "ManagerUIScript.ToggleTechTree" },
        { "use": "UI/HUD/ScreenButton", "name": "Inventory", "icon": "UI/Sprites/HUD/inventory", "screen": "UI/Menu/InventoryMenu", "onClick": "ManagerUIScript.ToggleInventoryMenu(true)",
          "components": [ "InventoryOpenButton" ],
          "children": [ { "name": "TimerPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 8], "size": [128, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
            "children": [ { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [12, 4, 12, 2], "fontSize": 28, "style": "WhiteText" } ] } ] },
        { "use": "UI/HUD/ScreenButton", "name": "Prime", "icon": "UI/Sprites/HUD/gift", "screen": "UI/Menu/PrimeRewardsMenu", "onClick": "ManagerUIScript.TogglePrimeRewardsMenu(true)" },
        { "use": "UI/HUD/ScreenButton", "name": "News", "icon": "UI/Sprites/HUD/news", "screen": "UI/Menu/NewsMenu", "onClick": "ManagerUIScript.ToggleNewsMenu(true)" },
        { "use": "UI/Kit/RoundButton", "name": "Hints", "size": [100, 100], "iconSize": [76, 76], "icon": "UI/Sprites/HUD/hints", "onClick": "HintUIManager.OnHintsButtonClicked",
          "components": [ "HintUIManager" ], "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] },
        { "use": "UI/HUD/ScreenButton", "name": "Map", "ignoresLayout": true, "anchor": "bottomLeft", "at": [80, -86], "size": [144, 144], "iconSize": [112, 112], "icon": "UI/Sprites/HUD/map",
          "screen": "UI/Overworld", "onClick": "HudTrips.CitySelect", "components": [ "LayoutElement" ] } ] },

    { "use": "UI/HUD/ChecklistButton", "name": "Checklist", "anchor": "bottomRight", "at": [-140, 136], "components": [ { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" }, "BehindVeil" ] },

    { "use": "UI/Kit/Backdrop", "name": "Menu", "active": false,
      "components": [ "CanvasGroup", "SharedShade", { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Close", "ManagerUIScript.OnBackdropTapped" ] }, "AudioComponent" ] },
    { "name": "MenuRoot", "rect": { "anchor": "stretch" } },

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
