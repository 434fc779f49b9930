{ "name": "OptionsMenu", "active": false, "rect": { "anchor": "center", "at": [0, -56], "size": [1240, 884] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "OptionMenuUIScript", "languageButtonText": "Panel/Columns/Links/LanguageGroup/Base/Label" }, "SignInButtons" ],
  "children": [
    { "use": "UI/Kit/DialogPanel", "name": "Panel", "size": [1240, 884],
      "components": [ { "type": "VerticalLayout", "padding": [48, 28, 48, 124], "spacing": 18 } ], "children": [

    { "name": "Player", "rect": { "size": [1144, 272] },
      "components": [ { "type": "LayoutElement", "preferredHeight": 272 } ],
      "children": [
        { "use": "UI/Kit/Window", "name": "Home", "anchor": "stretch", "picture": "player_home" },
        { "use": "UI/Kit/Avatar", "name": "PlayerAvatar", "anchor": "left", "at": [172, 0], "size": [256, 256],
          "change": { "SelectedBorder": { "active": true } },
          "components": [ { "type": "Button", "targetGraphic": "Face", "onClick": "OptionMenuUIScript.OnAvatarTapped" }, { "type": "Image", "color": "#FFFFFF00" } ],
          "children": [ { "name": "Change", "rect": { "anchor": "bottomRight", "at": [-30, 36], "size": [72, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
                          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [15, 17, 15, 13], "sprite": "UI/Sprites/HUD/pencil" } ] } ] },
        { "name": "Sign", "rect": { "anchor": "right", "at": [-272, 0], "size": [480, 176] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "PlayerNameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-48, 76], "fontSize": 56, "font": "Quicksand Heavy" },
            { "use": "UI/Kit/Label", "name": "PlayerIdText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-48, 56], "fontSize": 28, "style": "GreyText", "raycastTarget": true,
              "components": [ { "type": "Button", "onClick": "OptionMenuUIScript.OnPlayerIdTapped" } ] } ] } ] },

    { "name": "Columns", "rect": { "size": [1144, 300] },
      "components": [ { "type": "HorizontalLayout", "spacing": 32, "alignment": "Top", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Stack", "name": "Settings", "spacing": 12, "children": [
          { "use": "UI/Menu/OptionRow", "name": "Music", "icon": "UI/Sprites/HUD/music", "text": "Music", "key": "music_label",
            "children": [ { "use": "UI/Kit/Toggle", "name": "MusicToggle", "anchor": "right", "at": [-90, 0], "components": [ "MusicToggleScript" ] } ] },
          { "use": "UI/Menu/OptionRow", "name": "Sounds", "icon": "UI/Sprites/HUD/sound", "text": "Sounds", "key": "sounds_label",
            "children": [ { "use": "UI/Kit/Toggle", "name": "SfxToggle", "anchor": "right", "at": [-90, 0], "components": [ "SFXToggleScript" ] } ] },
          { "use": "UI/Menu/OptionRow", "name": "QualityGroup", "icon": "UI/Sprites/Things/clapper", "text": "Smooth motion", "key": "smoothMotion_label",
            "children": [ { "use": "UI/Kit/Toggle", "name": "QualityToggle", "anchor": "right", "at": [-90, 0], "onChange": "OptionMenuUIScript.ToggleQuality" } ] } ] },
        { "use": "UI/Kit/Stack", "name": "Links", "spacing": 12, "children": [
          { "use": "UI/Menu/OptionButton", "name": "LanguageGroup", "look": "UI/Sprites/UI/button_cream", "style": "StandardText", "icon": "UI/Sprites/HUD/language", "onClick": "OptionMenuUIScript.ShowLanguageOptions" },
          { "use": "UI/Menu/OptionButton", "name": "FacebookButton", "look": "UI/Sprites/UI/button_cream", "style": "StandardText", "label": "CONNECT WITH FRIENDS", "key": "connectFriends_button", "fontSize": 30, "icon": "UI/Sprites/HUD/squads", "onClick": "SignInButtons.FacebookLoginButtonPressed" },
          { "use": "UI/Menu/OptionButton", "name": "GooglePlayGamesButton", "look": "UI/Sprites/UI/button_cream", "style": "StandardText", "label": "SAVE MY PROGRESS ONLINE", "key": "saveOnline_button", "icon": "UI/Sprites/HUD/minigame", "onClick": "SignInButtons.GoogleLoginButtonPressed" },
          { "use": "UI/Kit/ButtonPlain", "name": "LogoutButton", "active": false, "size": [556, 92], "components": [ { "type": "LayoutElement", "preferredHeight": 92 } ], "label": "LOG OUT", "key": "logOut_button", "fontSize": 34, "onClick": "SignInButtons.LogOutButtonPressed",
            "change": { "Base/Label": { "margins": [92, 18, 20, 10] } },
            "children": [
              { "use": "UI/Kit/Image", "name": "LogoutFacebookIcon", "anchor": "left", "at": [58, 4], "size": [52, 52], "sprite": "UI/Sprites/HUD/squads" },
              { "use": "UI/Kit/Image", "name": "LogoutAppleIcon", "anchor": "left", "at": [58, 4], "size": [52, 52], "sprite": "UI/Sprites/HUD/unlock" } ] },
          { "use": "UI/Menu/OptionButton", "name": "NotificationButton", "look": "UI/Sprites/UI/button_cream", "style": "StandardText", "label": "REMIND ME", "key": "remindMe_button", "icon": "UI/Sprites/HUD/bell", "onClick": "OptionMenuUIScript.ToggleNotifications" },
          { "use": "UI/Menu/OptionButton", "name": "NotificationSettingsButton", "look": "UI/Sprites/UI/button_cream", "style": "StandardText", "label": "REMINDERS", "key": "notificationSettings_button", "icon": "UI/Sprites/HUD/bell", "onClick": "OptionMenuUIScript.ShowNotificationSettings" } ] } ] },

    { "name": "SmallPrint", "rect": { "size": [1144, 80] },
      "components": [ { "type": "LayoutElement", "preferredHeight": 80 }, { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/ButtonPlain", "name": "Help", "size": [216, 80], "label": "Help", "key": "help_button", "fontSize": 30, "style": "GreyText", "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.OnHelpButtonTapped" },
        { "use": "UI/Kit/ButtonPlain", "name": "CommunityButton", "active": false, "size": [216, 80], "label": "Community", "key": "community_button", "fontSize": 30, "style": "GreyText", "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.GotoHelp" },
        { "use": "UI/Kit/ButtonPlain", "name": "Terms", "size": [216, 80], "label": "Terms", "key": "terms_button", "fontSize": 30, "style": "GreyText", "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.GotoTermsOfService" },
        { "use": "UI/Kit/ButtonPlain", "name": "Privacy", "size": [216, 80], "label": "Privacy", "key": "privacy_button", "fontSize": 30, "style": "GreyText", "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.GotoPrivacyPolicy" },
        { "use": "UI/Kit/ButtonPlain", "name": "Credits", "size": [216, 80], "label": "Credits", "key": "credits_button", "fontSize": 30, "style": "GreyText", "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.ToggleCredits" },
        { "use": "UI/Kit/ButtonPlain", "name": "DeleteAccount", "size": [300, 80], "label": "Delete account", "key": "deleteAccount_button", "style": "RedText", "fontSize": 30, "components": [ { "type": "LayoutElement", "preferredWidth": 110 } ], "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } }, "onClick": "OptionMenuUIScript.ShowAccountDeletionUI" } ] },
    { "use": "UI/Kit/Header", "ignoresLayout": true, "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 36], "size": [48, 148], "components": [ "LayoutElement" ], "title": "OPTIONS", "key": "options_header" },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "ignoresLayout": true, "anchor": "topRight", "at": [-40, -36], "size": [88, 88], "components": [ "LayoutElement" ], "onClick": "MenuUIScript.ShowHide(false)" } ] },
    { "use": "UI/Menu/LanguageSelection", "name": "LanguageSelectionUI", "panelSize": [1296, 860] },
    { "use": "UI/Menu/NotificationSettings", "name": "NotificationSettings", "panelSize": [1296, 860] },
    { "use": "UI/Menu/Credits", "name": "CreditsPanel", "panelSize": [1296, 860] },
    { "use": "UI/Menu/AccountDeletion", "name": "AccountDeletionUI", "panelSize": [1296, 860] } ] }
