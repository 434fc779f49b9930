{ "use": "UI/Kit/Popup", "name": "AnchorMenu", "title": "EXTERIOR DECOR", "key": "prop_inventory_header", "panelSize": [1160, 500], "closesByTapOutside": true,
  "components": [ "AnchorMenu" ],
  "content": [
    { "use": "UI/Kit/ScrollRow", "name": "List", "anchor": "stretch",
      "content": [ { "use": "UI/PropButton", "name": "propButton" } ] } ] }
