{ "name": "PrivacyPolicy", "rect": { "anchor": "stretch" },
  "components": [ "GDPRManager" ],
  "children": [
    { "use": "UI/Kit/Backdrop", "name": "Vignette", "active": false },
    { "use": "UI/Kit/Panel", "name": "GdprAnimUIObject", "active": false, "size": [940, 836],
      "change": { "Panel": { "children": [
        { "use": "UI/Kit/Scene", "size": [-20, 236], "children": [
          { "use": "UI/Kit/Image", "name": "House", "at": [-36, 4], "size": [200, 200], "sprite": "UI/Sprites/Things/house" },
          { "use": "UI/Kit/Image", "name": "Lock", "at": [88, -40], "size": [112, 112], "sprite": "UI/Sprites/Things/lock" } ] },
        { "use": "UI/Kit/Header", "name": "Header", "change": { "Title": { "name": "HeaderText" } } },
        { "use": "UI/Kit/ScrollList", "name": "WebViewObj", "anchor": "stretch", "margins": [40, 212, 40, 344],
          "change": { "Viewport/Content": {
            "components": [ { "type": "VerticalLayout", "controlsHeight": true } ],
            "children": [
              { "use": "UI/Kit/Label", "name": "PageText", "fontSize": 28, "align": "UpperLeft", "bold": false,
                "components": [ { "type": "Text", "bestFit": false } ] } ] } } },
        { "use": "UI/Kit/Button", "name": "TryAgainButton", "active": false, "anchor": "bottom", "at": [0, 296], "size": [380, 96], "label": "TRY AGAIN", "key": "tryAgainButton", "onClick": "GDPRManager.LoadAgain" },
        { "use": "UI/Kit/BackButton", "name": "BackToPolicy", "active": false, "anchor": "topLeft", "at": [40, -36], "onClick": "GDPRManager.ShowPolicy" },
        { "use": "UI/Kit/CheckBox", "name": "TermsOfServiceToggle", "anchor": "bottomLeft", "at": [88, 168] },
        { "name": "TermsOfServiceToggleText", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 72], "at": [0, 134], "margins": [144, 0, 32, 0] },
          "components": [ "EventTrigger",
            { "type": "Text", "text": "I have read and accept the <link=terms><color=#2BA59A>Terms of Service</color></link>", "fontSize": 34, "bold": true, "alignment": "MiddleLeft", "color": "#43352B" },
            { "type": "CMRichTextUIHelper", "textID": "acceptTerms_label" } ] },
        { "use": "UI/Kit/ButtonPlain", "name": "NoButton", "anchor": "bottom", "at": [-210, 70], "size": [380, 96], "label": "REJECT", "key": "reject_button", "onClick": "GDPRManager.Reject" },
        { "use": "UI/Kit/Button", "name": "YesButton", "anchor": "bottom", "at": [210, 70], "size": [380, 96], "label": "ACCEPT", "key": "accept_button", "onClick": "GDPRManager.Accept" } ] } } },
    { "name": "ReturnPanel", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/Backdrop", "name": "Shade" },
        { "use": "UI/Kit/Panel", "name": "ReturnAnimUIObject", "size": [960, 740],
          "change": { "Panel": { "children": [
            { "use": "UI/Kit/Scene", "size": [-20, 260], "children": [
              { "use": "UI/Kit/Image", "name": "House", "at": [0, 4], "size": [220, 220], "sprite": "UI/Sprites/Things/house" } ] },
            { "use": "UI/Kit/Header", "name": "Roof", "title": "PRIVACY POLICY", "key": "privacyPolicyHeader" },
            { "use": "UI/Kit/Label", "name": "ReturnText", "anchor": "top", "at": [0, -450], "size": [800, 160], "fontSize": 38,
              "text": "Casmora can only keep your houses safe when you accept the privacy policy.", "key": "policyNeeded_detail" },
            { "use": "UI/Kit/Button", "name": "Return", "anchor": "bottom", "at": [0, 110], "size": [420, 108], "label": "READ IT AGAIN", "key": "readAgain_button", "onClick": "GDPRManager.Return" } ] } } } ] } ] }
