{ "use": "UI/Kit/Popup", "name": "NotificationsRequest", "title": "STAY IN TOUCH", "key": "notificationsRequest_header", "panelSize": [960, 680],
  "components": [ "NotificationsRequestUIScript" ],
  "content": [
    { "use": "UI/Kit/Image", "name": "Bell", "anchor": "top", "at": [0, -100], "size": [160, 160], "sprite": "UI/Sprites/HUD/bell" },
    { "use": "UI/Kit/Label", "name": "Question", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 156], "size": [-72, 170], "fontSize": 36, "text": "Shall we tell you when a job is done or a buyer is waiting?", "key": "notificationsRequest_body" },
    { "use": "UI/Kit/ButtonPlain", "name": "NotNow", "anchor": "bottom", "at": [-196, 68], "size": [360, 108], "label": "NOT NOW", "key": "notNow_button", "onClick": "NotificationsRequestUIScript.OnNotNowButtonTapped" },
    { "use": "UI/Kit/Button", "name": "Allow", "anchor": "bottom", "at": [196, 68], "size": [360, 108], "label": "YES, PLEASE", "key": "allow_button", "onClick": "NotificationsRequestUIScript.OnAllowButtonTapped" } ] }
