{ "use": "UI/Kit/Popup", "name": "RavurerNativeCheckout", "panelSize": [1320, 880],
  "components": [ { "type": "RavurerNativeCheckoutMenuUIScript", "headerText": "Panel/Header/Title", "closeButton": "Panel/CloseButton", "details": "Panel/Content/stepPanel1",
      "shippingForm": "Panel/Content/stepPanel2", "paymentForm": "Panel/Content/stepPanel3", "signUpText": "Panel/Content/signUpPanel/Link", "signUpCaption": "Panel/Content/signUpPanel/Caption" } ],
  "change": {
    "Panel/CloseButton": { "onClick": "RavurerNativeCheckoutMenuUIScript.OnCloseButtonTapped" },
    "Panel/Header": { "children": [ { "use": "UI/Kit/Image", "name": "partnerLogo", "anchor": "left", "at": [88, 18], "size": [104, 104] } ] } },
  "content": [
    { "name": "pictureBox", "rect": { "anchor": "topLeft", "pivot": [0.5, 0.5], "at": [186, -186], "size": [372, 372] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "propIcon", "anchor": "stretch", "margins": [28, 28, 28, 28] },
        { "use": "UI/Kit/Image", "name": "productImage", "active": false, "anchor": "stretch", "margins": [14, 14, 14, 14] } ] },
    { "use": "UI/Kit/Field", "name": "trialNotice", "active": false, "anchor": "topLeft", "pivot": [0, 1], "at": [0, -384], "size": [372, 156],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -10], "size": [-40, 40], "fontSize": 30, "text": "TRIAL SHOP", "key": "trialShop_header" },
        { "use": "UI/Kit/Label", "name": "Body", "anchor": "stretch", "margins": [20, 12, 20, 50], "fontSize": 28, "text": "Nothing is charged and nothing is sent. You can use the card 4111 1111 1111 1111.", "key": "ravurer_checkout_trial_body" } ] },
    { "name": "signUpPanel", "active": false, "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [0, -548], "size": [372, 72] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [20, 0], "size": [208, 0], "fontSize": 28, "align": "MiddleLeft" },
        { "use": "UI/Partner/TextLink", "name": "Link", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-20, 0], "size": [124, 0], "align": "MiddleRight", "action": "RavurerNativeCheckoutMenuUIScript.OnSignUpButtonTapped" } ] },

    { "name": "stepPanel0", "active": false, "rect": { "anchor": "stretch", "margins": [404, 124, 8, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "propTitleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 72], "fontSize": 50, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "propDescriptionText", "anchor": "stretch", "margins": [0, 330, 0, 84], "fontSize": 36, "align": "UpperLeft" },
        { "use": "UI/Kit/Field", "name": "realOne", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 84], "size": [0, 224],
          "children": [
            { "name": "Photo", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [16, 0], "size": [192, 192] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Image", "name": "realImage", "anchor": "stretch", "margins": [8, 8, 8, 8] } ] },
            { "use": "UI/Kit/Label", "name": "realTitleText", "anchor": "stretch", "margins": [236, 96, 24, 24], "fontSize": 36, "align": "MiddleLeft" },
            { "use": "UI/Kit/Label", "name": "realPriceText", "anchor": "bottomLeft", "pivot": [0, 0], "at": [236, 24], "size": [400, 64], "fontSize": 46, "align": "MiddleLeft" } ] },
        { "use": "UI/Partner/TextLink", "name": "Restrictions", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, 0], "size": [760, 72], "align": "MiddleLeft", "text": "What you should know before you buy", "key": "ravurer_checkout_restrictions", "action": "RavurerNativeCheckoutMenuUIScript.ToggleNotice(true)" } ] },

    { "name": "stepPanel1", "active": false, "rect": { "anchor": "stretch", "margins": [404, 124, 8, 0] },
      "components": [ { "type": "CheckoutProduct", "descriptionList": "Description", "subtotalText": "Subtotal/Amount", "shippingText": "Shipping/Amount" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 60], "fontSize": 42, "align": "MiddleLeft" },
        { "name": "starsPanel", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [0, -66], "size": [220, 40] }, "components": [ { "type": "HorizontalLayout", "alignment": "Left", "spacing": 4 } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Star0", "size": [40, 40], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage0", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star1", "size": [40, 40], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage1", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star2", "size": [40, 40], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage2", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star3", "size": [40, 40], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage3", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star4", "size": [40, 40], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage4", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] } ] },
        { "use": "UI/Kit/Label", "name": "reviewsText", "anchor": "topLeft", "pivot": [0, 1], "at": [236, -66], "size": [300, 40], "fontSize": 28, "style": "LightBrownText", "align": "MiddleLeft" },
        { "use": "UI/Kit/ScrollList", "name": "Description", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -114], "size": [0, 232], "padding": [0, 16, 4, 4],
          "content": [ { "use": "UI/Kit/Label", "name": "descriptionText", "size": [820, 200], "fontSize": 30, "align": "UpperLeft", "bold": false, "components": [ { "type": "SizeFitter", "vertical": "Preferred" } ] } ] },
        { "use": "UI/Kit/Label", "name": "priceText", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -358], "size": [220, 72], "fontSize": 50, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "fullPriceText", "anchor": "topLeft", "pivot": [0, 1], "at": [226, -358], "size": [150, 72], "fontSize": 32, "style": "GreyText", "align": "MiddleLeft",
          "children": [ { "name": "Line", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [-4, 0], "size": [128, 4] }, "components": [ { "type": "Image", "color": "#918A80", "raycastTarget": false } ] } ] },
        { "use": "UI/Kit/RoundButton", "name": "minusButton", "anchor": "topRight", "pivot": [1, 1], "at": [-200, -352], "size": [88, 88], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_minus", "iconSize": [44, 44], "onClick": "RavurerNativeCheckoutMenuUIScript.OnQuantityButtonTapped(false)" },
        { "use": "UI/Kit/Label", "name": "quantityText", "anchor": "topRight", "pivot": [1, 1], "at": [-92, -360], "size": [104, 72], "fontSize": 46 },
        { "use": "UI/Kit/RoundButton", "name": "plusButton", "anchor": "topRight", "pivot": [1, 1], "at": [0, -352], "size": [88, 88], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_plus", "iconSize": [44, 44], "onClick": "RavurerNativeCheckoutMenuUIScript.OnQuantityButtonTapped(true)" },
        { "use": "UI/Partner/SumLine", "name": "Subtotal", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -456], "size": [0, 48], "caption": "SUBTOTAL", "captionKey": "ravurer_checkout_label_sum" },
        { "use": "UI/Partner/SumLine", "name": "Shipping", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -506], "size": [0, 48], "caption": "SHIPPING", "captionKey": "ravurer_checkout_label_shipping" },
        { "name": "Colors", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [-404, -392], "size": [372, 80] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 16 } ],
          "children": [
            { "name": "colorToggle", "rect": { "size": [72, 72] }, "components": [ { "type": "ProductColorToggle", "button": "." }, "Button", { "type": "Image", "sprite": "UI/Sprites/UI/round_cream" } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "color", "anchor": "stretch", "margins": [10, 10, 10, 10], "sprite": "UI/Sprites/UI/disc" },
                { "use": "UI/Kit/Image", "name": "mark", "anchor": "stretch", "margins": [16, 16, 16, 16], "sprite": "UI/Sprites/UI/sign_check" } ] } ] } ] },

    { "use": "UI/Partner/ShippingForm", "name": "stepPanel2", "active": false, "anchor": "stretch", "margins": [404, 124, 8, 0] },

    { "use": "UI/Partner/PaymentForm", "name": "stepPanel3", "active": false, "anchor": "stretch", "margins": [404, 124, 8, 0],
      "children": [
        { "use": "UI/Kit/Image", "name": "Lock", "anchor": "topLeft", "pivot": [0, 1], "at": [4, -452], "size": [64, 64], "sprite": "UI/Sprites/Things/lock" },
        { "use": "UI/Kit/Label", "name": "Safety", "anchor": "topLeft", "pivot": [0, 1], "at": [88, -444], "size": [748, 84], "fontSize": 28, "align": "MiddleLeft", "text": "Your card number is encrypted on this device. Only Ravurer can read it. It is never saved.", "key": "ravurer_checkout_safety" } ] },

    { "name": "stepPanel4", "active": false, "rect": { "anchor": "stretch", "margins": [404, 124, 8, 0] },
      "children": [
        { "use": "UI/Partner/OrderSummary", "name": "review" },
        { "use": "UI/Kit/Label", "name": "lostNotice", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 84], "fontSize": 28, "style": "RedText", "align": "MiddleLeft", "text": "We don't know yet whether your order has arrived. Confirm it again to find out: you pay only once.", "key": "ravurer_checkout_lost" },
        { "name": "links", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 60] },
          "children": [
            { "use": "UI/Partner/TextLink", "name": "PrivacyNotice", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, -6], "size": [400, 60], "fontSize": 28, "align": "MiddleLeft", "text": "Ravurer's privacy notice", "key": "ravurer_checkout_privacy", "action": "RavurerNativeCheckoutMenuUIScript.OpenPrivacyNotice" },
            { "use": "UI/Partner/TextLink", "name": "CollectionNotice", "anchor": "bottomRight", "pivot": [1, 0], "at": [0, -6], "size": [420, 60], "fontSize": 28, "align": "MiddleRight", "text": "California privacy rights", "key": "ravurer_checkout_california", "action": "RavurerNativeCheckoutMenuUIScript.OpenCollectionNotice" } ] } ] },

    { "name": "stepPanel5", "active": false, "rect": { "anchor": "stretch", "margins": [404, 124, 8, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "orderNumberText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 56], "fontSize": 40, "style": "GreenText", "align": "MiddleLeft" },
        { "use": "UI/Partner/OrderSummary", "name": "confirmation", "anchor": "stretch", "margins": [0, 0, 0, 60] } ] },

    { "use": "UI/Kit/Field", "name": "noticePanel", "active": false, "anchor": "stretch", "margins": [0, 124, 0, 0],
      "children": [
        { "use": "UI/Kit/Label", "name": "lastOrderText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 32], "size": [-96, 56], "fontSize": 40, "style": "GreenText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [48, 104, 48, 32], "fontSize": 34, "align": "UpperLeft", "bold": false, "key": "ravurer_checkout_notice_body",
        "text": "Ravurer sells and delivers the real product, not Casmora. Orders go to addresses in the United States and can be paid with Visa, Mastercard, American Express and Discover. You must be 18 or older, or have your parents' permission. Pictures of the game may differ from the product. For returns and questions please turn to Ravurer, and have your order number ready." } ] },

    { "name": "claimPanel", "active": false, "rect": { "anchor": "stretch", "margins": [0, 124, 0, 0] }, "components": [ { "type": "PropClaimPanel", "whereText": "Steps/Where/Text", "whereIcon": "Steps/Where/Icon", "nextText": "Steps/next/Text", "nextIcon": "Steps/next/Icon" } ],
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -130], "size": [360, 360] },
        { "use": "UI/Kit/Image", "name": "propIcon", "anchor": "top", "at": [0, -130], "size": [240, 240] },
        { "use": "UI/Kit/Label", "name": "descriptionText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -268], "size": [-120, 100], "fontSize": 38 },
        { "name": "Steps", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 8], "size": [0, 200] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 24 } ],
          "children": [
            { "use": "UI/Partner/ClaimStep", "name": "Where" },
            { "use": "UI/Partner/ClaimStep", "name": "next" } ] },
        { "use": "VFX/UI_Confetti", "name": "confetti", "at": [0, 260], "active": false } ] },

    { "name": "loadingPanel", "active": false, "rect": { "anchor": "stretch", "margins": [0, 124, 0, 0] },
      "children": [
        { "use": "UI/Kit/Spinner", "name": "Spinner", "anchor": "center", "at": [0, 60], "size": [128, 128] },
        { "use": "UI/Kit/Label", "name": "loadingText", "anchor": "center", "at": [0, -64], "size": [1000, 84], "fontSize": 38 } ] },

    { "name": "Buttons", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 108] },
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 32, "controlsWidth": true } ],
      "children": [
        { "use": "UI/Kit/RoundButton", "name": "explainButton", "active": false, "size": [104, 104], "icon": "UI/Sprites/HUD/info", "iconSize": [72, 72], "onClick": "RavurerNativeCheckoutMenuUIScript.OnExplainTapped", "components": [ { "type": "LayoutElement", "preferredWidth": 104, "minWidth": 104 } ] },
        { "use": "UI/Kit/ButtonPlain", "name": "plainButton", "size": [440, 104], "components": [ { "type": "LayoutElement", "preferredWidth": 372, "minWidth": 372 } ] },
        { "use": "UI/Kit/ButtonCoral", "name": "coralButton", "active": false, "size": [440, 104], "components": [ { "type": "LayoutElement", "preferredWidth": 440, "minWidth": 372 } ] },
        { "use": "UI/Kit/PriceButton", "name": "goldButton", "active": false, "size": [360, 104], "icon": "UI/Sprites/Things/heart", "components": [ { "type": "LayoutElement", "preferredWidth": 360, "minWidth": 360 } ] },
        { "use": "UI/Kit/Button", "name": "continueButton", "size": [560, 104], "components": [ { "type": "LayoutElement", "preferredWidth": 836, "minWidth": 480 } ] } ] } ] }
