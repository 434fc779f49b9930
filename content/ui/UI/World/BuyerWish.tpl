{ "use": "UI/World/Buyer", "name": "BuyerWish", "size": [284, 96],
  "change": {
    "Title": { "margins": [96, 0, 12, 0], "components": [ { "type": "Text", "alignment": "MiddleLeft" } ] },
    "Picture": { "anchor": "left", "at": [52, 0], "size": [76, 76] },
    "Word": { "margins": [96, 0, 12, 0], "components": [ { "type": "Text", "alignment": "MiddleLeft" } ] } } }
