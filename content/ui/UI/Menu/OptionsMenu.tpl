{ "name": "OptionsMenu", "active": false, "rect": { "anchor": "center", "at": [0, -36], "size": [1240, 780] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "OptionMenuUIScript", "languageButtonText": "Panel/Columns/Links/LanguageGroup/Base/Label" }, "SignInButtons" ],
  "children": [
    { "use": "UI/Kit/DialogPanel", "name": "Panel", "size": [1240, 780],
      "components": [ { "type": "VerticalLayout", "padding": [48, 44, 48, 124], "spacing": 24 } ], "children": [

    { "name": "Player", "rect": { "size": [1144, 168] },
      "components": [ { "type": "LayoutElement", "preferredHeight": 168 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "PlayerAvatar", "anchor": "left", "at": [100, 0], "size": [164, 164],
          "change": { "SelectedBorder": { "active": true } }, "components": [ { "type": "Button", "targetGraphic": "Face", "onClick": "OptionMenuUIScript.OnAvatarTapped" }, { "type": "Image", "color": "#FFFFFF00" } ],
          "children": [ { "name": "Change", "rect": { "anchor": "bottomRight", "at": [-20, 24], "size": [56, 56] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
                          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [11, 13, 11, 9], "sprite": "UI/Sprites/HUD/pencil" } ] } ] },
        { "use": "UI/Kit/Label", "name": "PlayerNameText", "anchor": "left", "pivot": [0, 0.5], "at": [208, 0], "size": [496, 80], "fontSize": 50, "align": "MiddleLeft" },
        { "use": "UI/Kit/Field", "name": "PlayerId", "anchor": "right", "at": [-222, 0], "size": [388, 72],
          "children": [
            { "use": "UI/Kit/Label", "name": "PlayerIdText", "anchor": "stretch", "margins": [20, 4, 20, 4], "fontSize": 28, "style": "GreyText", "raycastTarget": true,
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
