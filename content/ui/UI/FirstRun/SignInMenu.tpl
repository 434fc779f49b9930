{ "use": "UI/Kit/Popup", "name": "SignInMenu", "panelSize": [920, 640], "title": "WELCOME BACK", "key": "firstHouse_signIn", "closesByTapOutside": true,
  "components": [ "MenuUIScript", "SignInButtons" ],
  "content": [
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -16], "size": [-48, 128], "fontSize": 36, "key": "firstHouse_playedBefore", "text": "Have you played before? Sign in and go on with your own houses." },
    { "use": "UI/Kit/Stack", "name": "Buttons", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 16], "size": [640, 316], "spacing": 12, "components": [ { "type": "VerticalLayout", "alignment": "Center" } ],
      "children": [
        { "use": "UI/Menu/OptionButton", "name": "facebookButton", "label": "CONNECT WITH FRIENDS", "key": "connectFriends_button", "icon": "UI/Sprites/HUD/squads", "onClick": "SignInButtons.FacebookLoginButtonPressed" },
        { "use": "UI/Menu/OptionButton", "name": "googlePlayGamesButton", "label": "SAVE MY PROGRESS ONLINE", "key": "saveOnline_button", "icon": "UI/Sprites/HUD/minigame", "onClick": "SignInButtons.GoogleLoginButtonPressed" },
        { "use": "UI/Menu/OptionButton", "name": "logoutButton", "label": "LOG OUT", "key": "logOut_button", "onClick": "SignInButtons.LogOutButtonPressed",
          "children": [
            { "use": "UI/Kit/Image", "name": "logoutFacebookIcon", "anchor": "left", "at": [58, 3], "size": [52, 52], "sprite": "UI/Sprites/HUD/squads" },
            { "use": "UI/Kit/Image", "name": "logoutAppleIcon", "anchor": "left", "at": [58, 3], "size": [52, 52], "sprite": "UI/Sprites/HUD/unlock" } ] } ] } ] }
