{ "name": "DialogueBox", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 420] },
  "components": [ "DialogueSystem", { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "DialogueSystem.Next" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "LeftChar", "active": false, "rect": { "anchor": "bottomLeft", "at": [216, 216], "size": [405, 432] } },
    { "use": "UI/Kit/Image", "name": "RightChar", "active": false, "rect": { "anchor": "bottomRight", "at": [-216, 216], "size": [405, 432] } },
    { "name": "Dialogue", "rect": { "anchor": "stretch", "margins": [400, 32, 400, 72] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [56, 48, 56, 64], "align": "UpperLeft", "fontSize": 40,
          "components": [ { "type": "Text", "fontSize": 40 }, { "type": "CMTextUIHelper", "BestFitOverRide": true } ] },
        { "name": "More", "rect": { "anchor": "bottomRight", "at": [-64, 56], "size": [64, 64] },
          "children": [ { "name": "Signs", "rect": { "anchor": "stretch" }, "children": [
            { "name": "Left", "rect": { "anchor": "left" } }, { "name": "Right", "rect": { "anchor": "right" } },
            { "use": "UI/Kit/Image", "name": "Next", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_down", "color": "#2BA59A" } ] } ] } ] },
    { "name": "Header", "rect": { "anchor": "stretchTop", "at": [0, -72], "size": [-960, 72] },
      "children": [
        { "name": "Text", "rect": { "anchor": "left", "pivot": [0, 0.5], "size": [360, 72] },
          "children": [
            { "name": "Plate", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_teal", "raycastTarget": false } ] },
            { "name": "Front", "rect": { "anchor": "stretch" }, "children": [
              { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretch", "margins": [24, 12, 24, 6], "fontSize": 36, "style": "WhiteText_Outline" } ] } ] } ] } ] }
