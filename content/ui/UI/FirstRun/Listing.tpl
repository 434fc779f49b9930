{ "use": "UI/FirstRun/Menu", "name": "Listing", "panelSize": [1440, 696], "title": "SELL YOUR HOUSE", "key": "listHouse_header",
  "content": [
    { "name": "Garden", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#B9DDA0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "at": [-276, 0], "size": [1920, 744], "components": [ { "type": "Image", "overflows": true }, "HouseGardenView" ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "name": "Board", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-16, 0], "size": [536, -32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "topRight", "at": [-284, -88], "scale": 1.6 },
    { "name": "Target", "rect": { "anchor": "topRight", "at": [-284, -256], "size": [480, 208] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 48], "fontSize": 38, "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Image", "name": "Coin", "anchor": "left", "at": [76, -16], "size": [144, 144], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "price", "anchor": "right", "pivot": [1, 0.5], "at": [0, -16], "size": [320, 120], "align": "MiddleLeft", "fontSize": 92, "font": "Quicksand Heavy" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "listButton", "anchor": "bottomRight", "at": [-284, 112], "size": [480, 136], "fontSize": 52, "key": "listHouse_button", "label": "LIST HOUSE" } ] }
