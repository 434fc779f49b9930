{ "name": "OrderSummary", "rect": { "anchor": "stretch" },
  "components": [ { "type": "CheckoutSummary", "subtotalCaption": "Sums/Subtotal/Caption", "subtotalText": "Sums/Subtotal/Amount", "shippingText": "Sums/Shipping/Amount",
      "taxText": "Sums/Tax/Amount", "coloradoTaxText": "Sums/ColoradoTax/Amount", "coloradoTaxRow": "Sums/ColoradoTax", "totalText": "Sums/Total/Amount" } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 60], "fontSize": 40, "align": "MiddleLeft" },
    { "use": "UI/Kit/Field", "name": "To", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -72], "size": [0, 164],
      "children": [
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -14], "size": [-56, 44], "fontSize": 32, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "addressText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -58], "size": [-56, 44], "fontSize": 30, "align": "MiddleLeft" },
        { "use": "UI/Kit/Image", "name": "Card", "anchor": "topLeft", "at": [52, -126], "size": [52, 52], "sprite": "UI/Sprites/Things/creditcard" },
        { "use": "UI/Kit/Label", "name": "cardText", "anchor": "stretch", "margins": [88, 18, 28, 102], "fontSize": 30, "align": "MiddleLeft" } ] },
    { "name": "Sums", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -248], "size": [-56, 320] },
      "components": [ { "type": "VerticalLayout", "spacing": 2, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Partner/SumLine", "name": "Subtotal" },
        { "use": "UI/Partner/SumLine", "name": "Shipping", "caption": "SHIPPING", "captionKey": "ravurer_checkout_label_shipping" },
        { "use": "UI/Partner/SumLine", "name": "Tax", "caption": "TAX", "captionKey": "ravurer_checkout_label_tax" },
        { "use": "UI/Partner/SumLine", "name": "ColoradoTax", "caption": "COLORADO DELIVERY FEE", "captionKey": "ravurer_checkout_label_colorado" },
        { "name": "Line", "rect": { "size": [820, 4] }, "components": [ { "type": "Image", "color": "#E0CDB0", "raycastTarget": false } ] },
        { "use": "UI/Partner/SumLine", "name": "Total", "size": [820, 68], "fontSize": 42, "caption": "TOTAL", "captionKey": "ravurer_checkout_label_total" } ] } ] }
