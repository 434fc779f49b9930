{ "name": "Level", "rect": { "size": [260, 232] },
  "components": [ { "type": "SkillLevelButton", "button": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" } } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "way", "anchor": "left", "at": [-25, 0], "size": [60, 60], "sprite": "UI/Sprites/UI/sign_next" },
    { "name": "selection", "active": false, "rect": { "anchor": "stretch", "margins": [-6, 0, -6, -6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#1FB0A2", "raycastTarget": false } ] },
    { "name": "Picture", "rect": { "anchor": "stretch", "margins": [8, 14, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "RowTint" }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch" },
        { "name": "locked", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#F4E6CE30", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Lock", "anchor": "bottomRight", "at": [-42, 44], "size": [88, 88], "sprite": "UI/Sprites/Things/lock" } ] } ] },
    { "use": "UI/Kit/Bar", "name": "experience", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 22], "size": [-28, 60], "change": { "ProgressBarText": { "fontSize": 40 } },
      "children": [ { "name": "Next", "rect": { "anchor": "stretch", "margins": [-24, -32, -24, -160] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "owned", "anchor": "bottomRight", "at": [-36, 44], "size": [84, 84], "sprite": "UI/Sprites/Things/done" } ] }
