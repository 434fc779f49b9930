{ "name": "OptionsMenu", "active": false, "rect": { "anchor": "center", "at": [0, -56], "size": [1504, 884] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "OptionMenuUIScript", "languageButtonText": "Panel/Settings/Links/LanguageGroup/Base/Label" }, "SignInButtons" ],
  "children": [
    { "name": "Panel", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_honey" } ], "children": [

    { "name": "Player", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [36, -40], "size": [512, -152] },
      "children": [
        { "use": "UI/AtWindow", "name": "PlayerAvatar",
          "components": [ { "type": "Button", "targetGraphic": "Sill/On/Bust", "onClick": "OptionMenuUIScript.OnAvatarTapped" } ],
          "change": { "Sill/On/Bust": { "anchor": [0.5, 0.258, 0.5, 0.9], "size": [500, 0] }, "Sill/On/Plant": { "active": false } },
          "children": [
            { "name": "Face", "rect": { "anchor": [0, 0.25, 1, 1] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] },
            { "name": "Change", "rect": { "anchor": [1, 0.25, 1, 0.25], "at": [-72, 56], "size": [96, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [18, 20, 18, 16], "sprite": "UI/Sprites/HUD/pencil" } ] } ] },
        { "use": "UI/Kit/Label", "name": "PlayerNameText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 84], "size": [-48, 80], "fontSize": 60, "font": "Quicksand Heavy" },
        { "use": "UI/Kit/Label", "name": "PlayerIdText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-48, 56], "fontSize": 30, "raycastTarget": true,
          "components": [ { "type": "Button", "onClick": "OptionMenuUIScript.OnPlayerIdTapped" } ] } ] },

    { "name": "Settings", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-36, -40], "size": [888, -152] },
      "children": [
        { "name": "Tiles", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 372] },
          "components": [ { "type": "HorizontalLayout", "spacing": 16, "controlsWidth": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Menu/OptionTile", "name": "Music", "tile": "#DCCBF8", "icon": "UI/Sprites/HUD/music", "text": "Music", "key": "music_label",
              "children": [ { "use": "UI/Kit/Toggle", "name": "MusicToggle", "anchor": "bottom", "at": [0, 64], "scale": 1.1, "components": [ "MusicToggleScript" ] } ] },
            { "use": "UI/Menu/OptionTile", "name": "Sounds", "tile": "#B9E6DC", "icon": "UI/Sprites/HUD/sound", "text": "Sounds", "key": "sounds_label",
              "children": [ { "use": "UI/Kit/Toggle", "name": "SfxToggle", "anchor": "bottom", "at": [0, 64], "scale": 1.1, "components": [ "SFXToggleScript" ] } ] },
            { "use": "UI/Menu/OptionTile", "name": "QualityGroup", "tile": "#FFE3A0", "icon": "UI/Sprites/Things/clapper", "text": "Smooth motion", "key": "smoothMotion_label",
              "children": [ { "use": "UI/Kit/Toggle", "name": "QualityToggle", "anchor": "bottom", "at": [0, 64], "scale": 1.1, "onChange": "OptionMenuUIScript.ToggleQuality" } ] } ] },
        { "name": "Links", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -396], "size": [0, 216] },
          "components": [ { "type": "HorizontalLayout", "spacing": 16, "controlsWidth": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Menu/OptionLink", "name": "LanguageGroup", "icon": "UI/Sprites/HUD/language", "onClick": "OptionMenuUIScript.ShowLanguageOptions" },
            { "use": "UI/Menu/OptionLink", "name": "FacebookButton", "label": "CONNECT WITH FRIENDS", "key": "connectFriends_button", "icon": "UI/Sprites/HUD/squads", "onClick": "SignInButtons.FacebookLoginButtonPressed" },
            { "use": "UI/Menu/OptionLink", "name": "GooglePlayGamesButton", "label": "SAVE MY PROGRESS ONLINE", "key": "saveOnline_button", "icon": "UI/Sprites/HUD/minigame", "onClick": "SignInButtons.GoogleLoginButtonPressed" },
            { "use": "UI/Menu/OptionLink", "name": "LogoutButton", "active": false, "label": "LOG OUT", "key": "logOut_button", "onClick": "SignInButtons.LogOutButtonPressed",
              "change": { "Base/Icon": { "active": false } },
              "children": [
                { "use": "UI/Kit/Image", "name": "LogoutFacebookIcon", "anchor": "top", "at": [0, -68], "size": [112, 112], "sprite": "UI/Sprites/HUD/squads" },
                { "use": "UI/Kit/Image", "name": "LogoutAppleIcon", "anchor": "top", "at": [0, -68], "size": [112, 112], "sprite": "UI/Sprites/HUD/unlock" } ] },
            { "use": "UI/Menu/OptionLink", "name": "NotificationButton", "label": "REMIND ME", "key": "remindMe_button", "icon": "UI/Sprites/HUD/bell", "onClick": "OptionMenuUIScript.ToggleNotifications" },
            { "use": "UI/Menu/OptionLink", "name": "NotificationSettingsButton", "label": "REMINDERS", "key": "notificationSettings_button", "icon": "UI/Sprites/HUD/bell", "onClick": "OptionMenuUIScript.ShowNotificationSettings" } ] },
        { "name": "SmallPrint", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [0, 88] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "HorizontalLayout", "spacing": 0, "padding": [12, 2, 12, 6], "alignment": "Center", "controlsWidth": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Kit/ButtonPlain", "name": "Help", "size": [144, 80], "label": "Help", "key": "help_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 84 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.OnHelpButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "CommunityButton", "active": false, "size": [144, 80], "label": "Community", "key": "community_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 150 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.GotoHelp" },
            { "use": "UI/Kit/ButtonPlain", "name": "Terms", "size": [144, 80], "label": "Terms", "key": "terms_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 166 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.GotoTermsOfService" },
            { "use": "UI/Kit/ButtonPlain", "name": "Privacy", "size": [144, 80], "label": "Privacy", "key": "privacy_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 156 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.GotoPrivacyPolicy" },
            { "use": "UI/Kit/ButtonPlain", "name": "Credits", "size": [144, 80], "label": "Credits", "key": "credits_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 164 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.ToggleCredits" },
            { "use": "UI/Kit/ButtonPlain", "name": "DeleteAccount", "size": [144, 80], "label": "Delete account", "key": "deleteAccount_button", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredWidth": 196 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] }, "Base/Label": { "margins": [8, 18, 8, 10] } }, "onClick": "OptionMenuUIScript.ShowAccountDeletionUI" } ] } ] },

    { "use": "UI/Kit/Header", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 36], "size": [48, 148], "title": "OPTIONS", "key": "options_header" },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "size": [88, 88], "onClick": "MenuUIScript.ShowHide(false)" } ] },
    { "use": "UI/Menu/LanguageSelection", "name": "LanguageSelectionUI", "margins": [0, 0, 0, 0], "panelSize": [1504, 884] },
    { "use": "UI/Menu/NotificationSettings", "name": "NotificationSettings", "margins": [0, 0, 0, 0], "panelSize": [1504, 884] },
    { "use": "UI/Menu/Credits", "name": "CreditsPanel", "margins": [0, 0, 0, 0], "panelSize": [1504, 884] },
    { "use": "UI/Menu/AccountDeletion", "name": "AccountDeletionUI", "margins": [0, 0, 0, 0], "panelSize": [1504, 884] } ] }
