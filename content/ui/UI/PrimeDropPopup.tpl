{ "use": "UI/Kit/Popup", "name": "PrimeDropPopup", "title": "DECOR DROP", "key": "amazon_interstitial_header", "panelSize": [900, 880],
  "components": [ "PrimeDropPopup" ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -200], "size": [380, 380] },
    { "use": "UI/Kit/Image", "name": "PropImage", "anchor": "top", "at": [0, -200], "size": [320, 320] },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 216], "size": [-24, 100], "fontSize": 36 },
    { "use": "UI/Kit/Label", "name": "EndTimeText", "anchor": "bottom", "at": [-200, 172], "size": [400, 48], "fontSize": 30, "style": "GreyText" },
    { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "bottom", "at": [200, 172], "size": [400, 48], "fontSize": 30 },
    { "use": "UI/Kit/Button", "name": "LoginButton", "anchor": "bottom", "at": [0, 64], "size": [520, 112], "label": "CONNECT ACCOUNT", "key": "amazon_connect_button", "onClick": "PrimeDropPopup.OnLoginButtonTapped" },
    { "use": "UI/Kit/ButtonGold", "name": "ClaimButton", "anchor": "bottom", "at": [0, 64], "size": [400, 112], "label": "CLAIM NOW", "key": "claim_now_button", "onClick": "PrimeDropPopup.OnClaimButtonTapped" } ] }
