{ "name": "ProblemAreaIcon", "rect": { "size": [246, 116] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "Button", "onClick": "AudioComponent.PlaySound_Click" },
    "AudioComponent", "ProblemAreasIconScript_BuyHouse" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [56, 2], "size": [80, 80] },
    { "use": "UI/Kit/Label", "name": "roomText", "anchor": "stretch", "margins": [100, 14, 12, 10], "fontSize": 26 },
    { "use": "UI/Kit/Image", "name": "warningIcon", "anchor": "topRight", "at": [-16, -16], "size": [44, 44], "sprite": "UI/Sprites/Misc/icon_report" } ] }
