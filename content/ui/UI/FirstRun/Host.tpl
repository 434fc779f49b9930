{ "name": "Host", "rect": { "pivot": [0.5, 0], "size": [420, 448] },
  "components": [ { "type": "Animator", "controller": "UI/FirstRun/Host" } ],
  "children": [
    { "name": "Hand", "rect": { "anchor": "bottom", "at": [122, 24], "size": [0, 0] }, "scale": 0.92, "children": [
      { "use": "UI/Kit/Image", "name": "Picture", "at": [0, 190], "size": [190, 380], "sprite": "UI/Sprites/Things/wave_corvane" } ] },
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [0, -10, 0, 10], "sprite": "UI/Sprites/Tutorial/Expressions/Corvane/Default/happy" } ] }
