{ "use": "UI/Kit/HudMenu", "name": "PrimeRewardsMenu", "title": "DECOR DROPS", "key": "amazon_landing_page_header", "size": [1320, 860],
  "components": [ "PrimeRewardsMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/ScrollRow", "name": "primeDropsScrollRect", "anchor": "stretch", "margins": [0, 136, 0, 0], "spacing": 24,
      "content": [ { "use": "UI/Menu/PrimeDropTab", "name": "primeDropTab" } ] },
    { "use": "UI/Kit/Label", "name": "primeConnectedText", "anchor": "bottomLeft", "at": [500, 60], "size": [660, 72], "fontSize": 34, "align": "MiddleLeft", "text": "Your membership is connected.", "key": "amazon_connected_label" },
    { "use": "UI/Kit/Button", "name": "loginWithAmazonButton", "anchor": "bottom", "at": [0, 60], "size": [560, 112], "label": "CONNECT ACCOUNT", "key": "amazon_connect_button", "onClick": "PrimeRewardsMenuUIScript.OnLoginButtonTapped" },
    { "use": "UI/Kit/ButtonPlain", "name": "logoutAmazonButton", "anchor": "bottomRight", "at": [-180, 60], "size": [340, 104], "label": "DISCONNECT", "key": "amazon_disconnect_button", "onClick": "PrimeRewardsMenuUIScript.OnLogoutButtonTapped" },
    { "use": "UI/Kit/RoundButton", "name": "RoadButton", "anchor": "bottomLeft", "at": [72, 60], "size": [112, 112], "icon": "UI/Sprites/Things/road", "onClick": "PrimeRewardsMenuUIScript.OnProgressionRoadButtonTapped" },
    { "use": "UI/Kit/Tooltip", "name": "progressionRoadTooltip", "active": false, "anchor": "bottomLeft", "pivot": [0.15, 0], "at": [72, 124], "size": [560, 120], "text": "More rewards wait on the road to other cities. Move on to the next one to see it!", "key": "decorRoad_tooltip" } ] }
