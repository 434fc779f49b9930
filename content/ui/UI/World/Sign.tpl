{ "name": "Sign", "rect": { "anchor": "bottomLeft", "pivot": [0.15, 0], "size": [260, 138] },
  "children": [
    { "name": "Wall", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/signwall" } ] },
    { "name": "Roof", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [12, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/signroof_teal" } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [28, 16, 28, 3], "fontSize": 30, "font": "Quicksand Heavy", "style": "WhiteText_Outline", "capitals": true } ] } ],
  "exposes": { "roof": "Roof:Image.sprite", "title": "Roof/Title:text", "key": "Roof/Title:key" } }
