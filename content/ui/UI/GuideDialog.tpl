{ "name": "GuideDialog", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "DialogUIScript", "guidePanelTitle": "Panel/Header/Title" } ],
  "children": [
    { "use": "UI/Kit/Backdrop" },
    { "use": "UI/Kit/DialogPanel", "name": "Panel", "children": [
    { "use": "UI/Kit/Scene", "ignoresLayout": true, "components": [ "LayoutElement" ] },
    { "use": "UI/Kit/Header", "name": "Header", "ignoresLayout": true, "components": [ "LayoutElement" ] },
    { "use": "UI/Kit/Image", "name": "guidePanelIcon", "active": false, "sprite": "UI/Sprites/Misc/icon_report", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
    { "use": "UI/Kit/Label", "name": "guidePanelText", "fontSize": 42, "active": false },
    { "use": "UI/Kit/Label", "name": "guidePanelHint", "fontSize": 34, "active": false, "style": "GreyText" },
    { "use": "UI/Kit/Stack", "name": "guideWarningPanel", "active": false, "children": [
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/ButtonGold", "name": "guidePanelWarningStoreButton", "size": [392, 104], "label": "STORE", "key": "store_button" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideLostConnectionPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "sprite": "UI/Sprites/Misc/icon_report", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "guidePanelLostConnectionHintText", "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "guidePanelPlayerId", "fontSize": 30, "style": "GreyText", "raycastTarget": true,
        "components": [ { "type": "Button", "onClick": "DialogUIScript.OnPlayerIdTapped" } ] },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "Restart", "size": [392, 104], "label": "TRY AGAIN", "key": "tryAgainButton", "onClick": "DialogUIScript.RestartGame" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideMaintenancePanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "sprite": "UI/Sprites/HUD/skills", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "guidePanelMaintenanceMessage", "fontSize": 38 },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelMaintenanceTryAgainButton", "size": [392, 104], "label": "TRY AGAIN", "key": "tryAgainButton" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideErrorPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "guidePanelErrorIcon", "sprite": "UI/Sprites/Misc/icon_report", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Image", "name": "guidePanelNoAdsIcon", "active": false, "sprite": "UI/Sprites/HUD/video", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Image", "name": "guidePanelUpdateAppIcon", "active": false, "sprite": "UI/Sprites/HUD/update", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "guidePanelErrorMessage", "fontSize": 38 },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelErrorTryAgainButton", "size": [392, 104], "label": "TRY AGAIN" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideLoginFacebookPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "sprite": "UI/Sprites/HUD/squads", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "House", "at": [-256, -6], "size": [216, 216], "sprite": "UI/Sprites/Things/house" },
            { "use": "UI/Kit/Image", "name": "Neighbour", "at": [256, -6], "size": [216, 216], "sprite": "UI/Sprites/Things/house_2" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "fontSize": 38, "text": "Connect your account to play with your friends and to keep your houses safe.", "key": "connectAccount_detail", "components": [ { "type": "LayoutElement", "preferredHeight": 184 } ] },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelFacebookLoginButton", "size": [392, 104], "label": "CONNECT", "key": "connect_button" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideOutOfContractorsPanel", "active": false, "children": [
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/ButtonPlain", "name": "guidePanelContractorWaitButton", "size": [392, 104], "label": "WAIT", "key": "wait_button" },
          { "use": "UI/Kit/Button", "name": "guidePanelContractorGuildButton", "size": [392, 104], "label": "SQUAD", "key": "squad_button" },
          { "use": "UI/Kit/ButtonGold", "name": "guidePanelContractorStoreButton", "size": [392, 104], "label": "HIRE", "key": "hire_button" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideOutOfContractorPanelWithFinishedJob", "active": false, "children": [
        { "use": "UI/Kit/Label", "name": "Text", "fontSize": 38, "text": "A Contractor has finished a job. Collect it first!", "key": "contractorReady_detail" },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelContractorCollectJobDoneButton", "size": [392, 104], "label": "COLLECT", "key": "collect" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideJoinGuildPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "sprite": "UI/Sprites/HUD/squads", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "guidePanelJoinGuildHintText", "fontSize": 38 },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelJoinGuildButton", "size": [392, 104], "label": "SQUADS", "key": "squads_button" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guidePanelWatchAdPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "guidePanelWatchAdIcon", "sprite": "UI/Sprites/HUD/video", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "guidePanelWatchAdHintText", "fontSize": 38 },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/ButtonPlain", "name": "guidePanelWatchAdDeclineButton", "size": [392, 104] },
          { "use": "UI/Kit/Button", "name": "guidePanelWatchAdAcceptButton", "size": [392, 104] } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guideBiddingWarStartedPanel", "active": false, "children": [
        { "use": "UI/Kit/Label", "name": "guidePanelBiddingWarText", "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "guidePanelBiddingWarTimerText", "fontSize": 56, "style": "OrangeOfferPrice" },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelGoToBiddingWarButton", "size": [392, 104], "label": "GO!", "key": "go_button" } ] } ] },
    { "use": "UI/Kit/Stack", "name": "guidePartnerRenovationPanel", "active": false, "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "sprite": "UI/Sprites/HUD/bell", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "use": "UI/Kit/Label", "name": "Text", "fontSize": 38, "text": "Your partner has a renovation to collect in your shared house.", "key": "guildEventPartnerRenoCollect_detail" },
        { "use": "UI/Kit/ButtonRow", "name": "Buttons", "children": [
          { "use": "UI/Kit/Button", "name": "guidePanelNotifyPartnerButton", "size": [392, 104], "label": "REMIND", "key": "remind_button" },
          { "use": "UI/Kit/ButtonCoral", "name": "guidePanelCancelRenovationButton", "size": [392, 104], "label": "CANCEL IT", "key": "cancelIt_button" } ] } ] },
    { "use": "UI/Kit/CloseButton", "name": "guidePanelCloseButton", "ignoresLayout": true, "anchor": "topRight", "at": [-24, -24], "components": [ "LayoutElement" ] } ] } ] }
