{ "name": "Winner", "rect": { "pivot": [0.5, 0], "size": [160, 260] }, "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Head", "pose": "bust_" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Head", "anchor": "bottom", "at": [0, 172], "size": [127, 127] },
    { "use": "UI/Kit/Image", "name": "Body", "anchor": "bottom", "pivot": [0.5, 0], "size": [160, 160] } ],
  "exposes": { "body": "Body:Image.sprite" } }
