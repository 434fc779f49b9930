{ "use": "UI/Store/ItemRow", "name": "TicketRow",
  "off": "#F1E8DA", "sign": "UI/Sprites/Things/lock", "signColor": "#FFFFFF",
  "exposes": { "item": "StoreItemButton.item" } }
