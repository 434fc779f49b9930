{ "name": "Category", "rect": { "size": [1100, 348] },
  "components": [ { "type": "ChecklistCategoryUIScript", "layoutElement": ".", "scrollRect": "Fold/Cards" }, { "type": "LayoutElement", "preferredHeight": 348 } ],
  "children": [
    { "name": "Fold", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
      "children": [
        { "use": "UI/Kit/ScrollRow", "name": "Cards", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -64], "size": [0, 284],
          "content": [ { "use": "UI/ChecklistCard", "name": "card" } ] } ] },
    { "name": "Head", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 64] },
      "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD" } } ],
      "children": [
        { "name": "Star", "rect": { "anchor": "left", "at": [48, 2], "size": [72, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "color": "#FFE3B8", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "starFilledImage", "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [100, 4, 336, 4], "fontSize": 44, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "right", "at": [-196, 0], "size": [240, 48] },
        { "name": "collapseImageToggle", "rect": { "anchor": "right", "at": [-40, 0], "size": [44, 44] }, "components": [ "ImageToggle" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Closed", "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_down", "color": "#8A6B4F" },
            { "use": "UI/Kit/Image", "name": "Open", "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_up", "color": "#8A6B4F" },
            { "use": "UI/Kit/Image", "name": "Check", "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_check", "color": "#1FB0A2", "components": [ { "type": "Image", "enabled": false } ] } ] } ] } ],
  "exposes": { "title": "Head/Title:text", "key": "Head/Title:key", "onTap": "Head:Button.onClick", "hasStar": [ "Head/Star:active", "Head/progressBar:active" ] } }
