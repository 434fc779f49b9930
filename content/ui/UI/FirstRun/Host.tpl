{ "name": "Host", "rect": { "pivot": [0.5, 0], "size": [480, 500] },
  "components": [ { "type": "Animator", "controller": "UI/FirstRun/Host" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "pivot": [0.5, 0], "margins": [0, -10, 0, 10], "sprite": "UI/Sprites/Tutorial/Expressions/Corvane/Default/happy",
      "children": [ { "use": "UI/Kit/Image", "name": "Face", "active": false, "anchor": [0.225, 0.42, 0.675, 0.82], "size": [0, 0] } ] } ] }
