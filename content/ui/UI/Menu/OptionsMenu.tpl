{ "name": "OptionsMenu", "use": "UI/Kit/Panel", "active": false, "rect": { "anchor": "center", "at": [0, -36], "size": [1240, 872] },
  "components": [ { "type": "OptionMenuUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "title": "OPTIONS" },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "MenuUIScript.ShowHide(false)" },

    { "name": "Player", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -124], "size": [-96, 168] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "PlayerAvatar", "anchor": "left", "at": [96, 2], "size": [136, 136],
          "components": [ { "type": "Button", "targetGraphic": "Face", "onClick": "OptionMenuUIScript.OnAvatarTapped" }, { "type": "Image", "color": "#FFFFFF00" } ],
          "children": [ { "name": "Change", "rect": { "anchor": "bottomRight", "at": [-6, 6], "size": [56, 56] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
                          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [11, 13, 11, 9], "sprite": "UI/Sprites/HUD/pencil" } ] } ] },
        { "use": "UI/Kit/Label", "name": "PlayerNameText", "anchor": "stretchTop", "pivot": [0, 1], "at": [196, -26], "size": [-556, 64], "fontSize": 46, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "PlayerIdText", "anchor": "stretchTop", "pivot": [0, 1], "at": [196, -94], "size": [-556, 44], "fontSize": 28, "align": "MiddleLeft", "style": "GreyText", "raycastTarget": true,
          "components": [ { "type": "Button", "onClick": "OptionMenuUIScript.OnPlayerIdTapped" } ] },
        { "use": "UI/Kit/ButtonPlain", "name": "LogoutButton", "active": false, "anchor": "right", "at": [-188, 2], "size": [320, 96], "label": "LOG OUT", "onClick": "OptionMenuUIScript.LogOutButtonPressed",
          "children": [
            { "use": "UI/Kit/Image", "name": "LogoutFacebookIcon", "anchor": "left", "at": [52, 3], "size": [52, 52], "sprite": "UI/Sprites/HUD/squads" },
            { "use": "UI/Kit/Image", "name": "LogoutAppleIcon", "anchor": "left", "at": [52, 3], "size": [52, 52], "sprite": "UI/Sprites/HUD/unlock" } ] } ] },

    { "name": "Settings", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [48, -316], "size": [556, 400] },
      "components": [ { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Menu/OptionRow", "name": "Music", "icon": "UI/Sprites/HUD/music", "text": "Music",
          "children": [ { "use": "UI/Kit/Toggle", "name": "MusicToggle", "anchor": "right", "at": [-90, 0], "onChange": "OptionMenuUIScript.ToggleMusic" } ] },
        { "use": "UI/Menu/OptionRow", "name": "Sounds", "icon": "UI/Sprites/HUD/sound", "text": "Sounds",
          "children": [ { "use": "UI/Kit/Toggle", "name": "SfxToggle", "anchor": "right", "at": [-90, 0], "onChange": "OptionMenuUIScript.ToggleSFX" } ] },
        { "use": "UI/Menu/OptionRow", "name": "QualityGroup", "icon": "UI/Sprites/HUD/video", "text": "Smooth motion",
          "children": [ { "use": "UI/Kit/Toggle", "name": "QualityToggle", "anchor": "right", "at": [-90, 0], "onChange": "OptionMenuUIScript.ToggleQuality" } ] },
        { "use": "UI/Menu/OptionRow", "name": "LanguageGroup", "icon": "UI/Sprites/HUD/language", "text": "",
          "children": [ { "use": "UI/Kit/ButtonPlain", "name": "Language", "anchor": "stretch", "margins": [96, 6, 16, 2], "onClick": "OptionMenuUIScript.ShowLanguageOptions",
                          "change": { "Base/Label": { "name": "LanguageButtonText" } } } ] } ] },

    { "name": "Links", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-48, -316], "size": [556, 500] },
      "components": [ { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/IconButton", "name": "FacebookButton", "size": [556, 92], "label": "CONNECT WITH FRIENDS", "fontSize": 34, "icon": "UI/Sprites/HUD/squads", "onClick": "OptionMenuUIScript.FacebookLoginButtonPressed" },
        { "use": "UI/Kit/IconButton", "name": "GooglePlayGamesButton", "size": [556, 92], "label": "SAVE MY PROGRESS ONLINE", "fontSize": 34, "icon": "UI/Sprites/HUD/minigame", "onClick": "OptionMenuUIScript.GoogleLoginButtonPressed" },
        { "use": "UI/Kit/IconButton", "name": "NotificationButton", "size": [556, 92], "label": "REMIND ME", "fontSize": 34, "icon": "UI/Sprites/HUD/bell", "onClick": "OptionMenuUIScript.ToggleNotifications" } ] },

    { "name": "SmallPrint", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 36], "size": [-96, 76] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Kit/ButtonPlain", "name": "Terms", "size": [264, 76], "label": "Terms", "fontSize": 30, "onClick": "OptionMenuUIScript.GotoTermsOfService" },
        { "use": "UI/Kit/ButtonPlain", "name": "Privacy", "size": [264, 76], "label": "Privacy", "fontSize": 30, "onClick": "OptionMenuUIScript.GotoPrivacyPolicy" },
        { "use": "UI/Kit/ButtonPlain", "name": "Credits", "size": [264, 76], "label": "Credits", "fontSize": 30, "onClick": "OptionMenuUIScript.ToggleCredits" },
        { "use": "UI/Kit/ButtonPlain", "name": "DeleteAccount", "size": [264, 76], "label": "Delete account", "fontSize": 30, "onClick": "OptionMenuUIScript.ShowAccountDeletionUI" } ] } ] } },
  "children": [
    { "use": "UI/Menu/LanguageSelection", "name": "LanguageSelectionUI" },
    { "use": "UI/Menu/Credits", "name": "CreditsPanel" },
    { "use": "UI/Menu/AccountDeletion", "name": "AccountDeletionUI" } ] }
