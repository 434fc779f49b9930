{ "name": "DecorMenu", "rect": { "anchor": "stretch" },
  "components": [ { "type": "PropSelection", "content": "list" } ],
  "children": [
    { "use": "UI/Kit/Grid", "name": "list", "anchor": "stretch", "margins": [12, 148, 12, 120], "cellSize": [240, 332], "spacing": [12, 12], "row": 344, "components": [ "CanvasGroup" ],
      "content": [ { "use": "UI/PropButton", "name": "propButton", "change": { "Base/icon": { "at": [0, -116], "size": [212, 208] } } } ] },
    { "use": "UI/Kit/Button", "name": "confirmPropButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 28], "size": [-56, 104], "label": "PLACE IT HERE", "key": "prop_place_button", "onClick": "PropSelection.ConfirmPropSelection" },
    { "use": "UI/Kit/Label", "name": "noPropsParent", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 28], "size": [-56, 104], "fontSize": 32, "text": "Your garden is waiting for its first piece. Pick one!", "key": "prop_inventory_empty_body" },
    { "name": "dilapidatedParent", "rect": { "anchor": "stretchMiddle", "at": [0, 0], "size": [-56, 420] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -112], "size": [152, 152], "sprite": "UI/Sprites/Misc/icon_construction" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [32, 28, 32, 204], "fontSize": 34, "text": "This yard is too wild for decor. Renovate its landscaping first!", "key": "prop_inventory_dilapidated_body" } ] } ] }
