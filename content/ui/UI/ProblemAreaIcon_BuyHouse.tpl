{ "name": "ProblemAreaIcon", "rect": { "size": [152, 152] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "Button", "onClick": "AudioComponent.PlaySound_Click" },
    "AudioComponent", "ProblemAreasIconScript_BuyHouse" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -62], "size": [84, 84] },
    { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretchBottom", "at": [0, 32], "size": [-28, 36], "fontSize": 24 },
    { "use": "UI/Kit/Image", "name": "warningIcon", "anchor": "topRight", "at": [-22, -22], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_report" } ] }
