{ "name": "PaymentForm", "rect": { "size": [836, 604] }, "components": [ "CheckoutForm" ],
  "children": [
    { "use": "UI/Partner/FormField", "name": "FirstName", "anchor": "topLeft", "pivot": [0, 1], "at": [0, 0], "size": [408, 136], "inputName": "firstName", "caption": "FIRST NAME", "captionKey": "ravurer_checkout_input_firstName", "limit": 40 },
    { "use": "UI/Partner/FormField", "name": "LastName", "anchor": "topLeft", "pivot": [0, 1], "at": [428, 0], "size": [408, 136], "inputName": "lastName", "caption": "LAST NAME", "captionKey": "ravurer_checkout_input_lastName", "limit": 40 },
    { "use": "UI/Partner/FormField", "name": "Card", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -146], "size": [836, 136], "inputName": "pan", "caption": "CARD NUMBER", "captionKey": "ravurer_checkout_input_card", "limit": 23 },
    { "use": "UI/Partner/FormField", "name": "Expiry", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -292], "size": [408, 136], "inputName": "expiration", "caption": "EXPIRY DATE", "captionKey": "ravurer_checkout_input_expiry", "hint": "MM/YY", "hintKey": "ravurer_checkout_input_expiryHint", "limit": 5 },
    { "use": "UI/Partner/FormField", "name": "Code", "anchor": "topLeft", "pivot": [0, 1], "at": [428, -292], "size": [408, 136], "inputName": "cvv", "caption": "SECURITY CODE", "captionKey": "ravurer_checkout_input_cvv", "limit": 4 } ] }
