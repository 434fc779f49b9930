{ "use": "UI/Kit/Image", "name": "ChecklistStar", "size": [52, 52], "sprite": "UI/Sprites/UI/star",
  "children": [
    { "use": "UI/Kit/Image", "name": "Checklist_Star_VFX", "active": false, "anchor": "stretch", "margins": [-16, -16, -16, -16], "sprite": "UI/Sprites/UI/glow_gold", "color": "#FFFFFF59" } ] }
