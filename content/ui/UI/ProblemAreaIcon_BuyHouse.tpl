{ "name": "ProblemAreaIcon", "rect": { "size": [240, 184] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "Button", "onClick": "AudioComponent.PlaySound_Click" },
    "AudioComponent", "ProblemAreasIconScript_BuyHouse" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [20, 60, 20, 18] },
    { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-32, 40], "fontSize": 30 },
    { "use": "UI/Kit/Image", "name": "warningIcon", "anchor": "topRight", "at": [-28, -28], "size": [44, 44], "sprite": "UI/Sprites/Misc/icon_report" } ] }
