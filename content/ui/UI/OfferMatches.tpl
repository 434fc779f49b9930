{ "name": "Matches", "rect": { "size": [816, 724] },
  "children": [
    { "use": "UI/Kit/Label", "name": "Wanted", "anchor": "topLeft", "at": [216, -40], "size": [416, 48], "fontSize": 34, "align": "MiddleLeft", "style": "GreyText", "key": "buyersWant_label", "text": "Buyers want" },
    { "use": "UI/Kit/Label", "name": "Has", "anchor": "topLeft", "at": [612, -40], "size": [360, 48], "fontSize": 34, "align": "MiddleRight", "style": "GreyText", "key": "houseHas_label", "text": "Your house" },
    { "use": "UI/OfferMatch", "name": "budgetMatch", "anchor": "top", "at": [0, -178], "silhouette": "UI/Sprites/Budget Icons/icon_budget_1", "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/OfferMatch", "name": "sizeMatch", "anchor": "top", "at": [0, -394], "silhouette": "UI/Sprites/Family Icons/icon_postSale_buyerCouple", "titleKey": "family_label", "title": "Family" },
    { "use": "UI/OfferMatch", "name": "styleMatch", "anchor": "top", "at": [0, -610], "silhouette": "UI/Sprites/Things/sofa", "titleKey": "style_label", "title": "Style" } ] }
