{ "name": "Reward", "rect": { "size": [860, 104] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, "EventRewardTabScript" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "rankImage", "anchor": "left", "at": [64, 0], "size": [84, 84], "sprite": "UI/Sprites/UI/disc",
      "children": [ { "use": "UI/Kit/Label", "name": "rankText", "anchor": "stretch", "margins": [8, 8, 8, 8], "fontSize": 34 } ] },
    { "use": "UI/Events/Gift", "anchor": "left", "at": [160, 0], "size": [88, 88] },
    { "use": "UI/Kit/Label", "name": "boostersTitle", "anchor": "left", "pivot": [0, 0.5], "at": [220, 0], "size": [160, 56], "fontSize": 28, "align": "MiddleLeft", "style": "GreyText" },
    { "name": "Items", "rect": { "anchor": "stretch", "margins": [360, 0, 24, 0] }, "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Right" } ],
      "children": [
        { "name": "item", "rect": { "size": [224, 88] }, "components": [ "EventRewardItem" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [32, 0], "size": [66, 66] },
            { "use": "UI/Kit/Label", "name": "label", "anchor": "stretch", "margins": [70, 8, 14, 8], "fontSize": 30, "align": "MiddleLeft" } ] } ] } ] }
