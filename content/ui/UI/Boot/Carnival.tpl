{
 "name": "Carnival",
 "layer": "Carnival",
 "rect": { "anchor": "stretch" },
 "components": [
  { "type": "Canvas", "sortingOrder": 51 },
  { "type": "Animator", "controller": "UI/Boot/Carnival" },
  "AnimEvents"
 ],
 "children": [
  { "name": "Left",
    "rect": { "anchor": [0, 0, 0.5, 1], "margins": [-60, -10, -6, -10] },
    "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/curtain" } ] },
  { "name": "Right",
    "rect": { "anchor": [0.5, 0, 1, 1], "margins": [-6, -10, -60, -10] },
    "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/curtain" } ] },
  { "name": "Logo",
    "rect": { "anchor": "center", "at": [0, -40], "size": [648, 360] },
    "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/logo", "raycastTarget": false } ] },
  { "name": "Awning",
    "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [-30, 0, -30, 0], "size": [0, 250] },
    "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/awning", "raycastTarget": false } ] }
 ]
}
