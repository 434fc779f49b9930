{ "name": "Host", "rect": { "pivot": [0.5, 0], "size": [460, 480] },
  "components": [ { "type": "Animator", "controller": "UI/FirstRun/Host" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "pivot": [0.5, 0], "margins": [0, -10, 0, 10], "sprite": "UI/Sprites/Tutorial/Expressions/Corvane/Default/happy",
      "children": [ { "use": "UI/Kit/Image", "name": "Face", "active": false, "anchor": [0.2, 0.35, 0.7, 0.8], "size": [0, 0] } ] } ] }
