{ "use": "UI/World/Buyer", "name": "BuyerWish", "size": [284, 96],
  "change": {
    "Title": { "margins": [104, 0, 12, 0], "fontSize": 30, "components": [ { "type": "Text", "alignment": "MiddleLeft" } ] },
    "Picture": { "anchor": "left", "at": [54, 0], "size": [80, 80] },
    "Word": { "margins": [104, 0, 12, 0], "fontSize": 38, "font": "Quicksand Heavy", "components": [ { "type": "Text", "alignment": "MiddleLeft" } ] } } }
