{ "name": "Overlay", "rect": { "anchor": "stretch" }, "components": [ { "type": "TutorialUIScript", "tutorialMainPanel": "Lesson" } ],
  "children": [
    { "name": "Lesson", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "name": "blockPanel", "active": false, "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] },
        { "name": "darkness", "active": false, "rect": { "size": [200, 100] },
          "children": [
            { "name": "Above", "rect": { "anchor": "top", "pivot": [0.5, 0], "size": [9000, 5000] }, "components": [ { "type": "Image", "color": "#4A24186B", "raycastTarget": false } ] },
            { "name": "Below", "rect": { "anchor": "bottom", "pivot": [0.5, 1], "size": [9000, 5000] }, "components": [ { "type": "Image", "color": "#4A24186B", "raycastTarget": false } ] },
            { "name": "Left", "rect": { "anchor": "stretchLeft", "pivot": [1, 0.5], "size": [4400, 0] }, "components": [ { "type": "Image", "color": "#4A24186B", "raycastTarget": false } ] },
            { "name": "Right", "rect": { "anchor": "stretchRight", "pivot": [0, 0.5], "size": [4400, 0] }, "components": [ { "type": "Image", "color": "#4A24186B", "raycastTarget": false } ] } ] },
        { "name": "frame", "active": false, "rect": { "size": [200, 100] }, "components": [ { "type": "Animator", "controller": "UI/Tutorial/Frame" } ],
          "children": [ { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
        { "name": "hiddenButton", "active": false, "rect": { "size": [160, 160] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, "Button" ] },
        { "name": "ring", "active": false, "rect": { "size": [160, 160] }, "components": [ { "type": "Animator", "controller": "UI/Tutorial/Frame" } ],
          "children": [ { "name": "Base", "turn": 124, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring_thin", "color": "#FFCB3D", "fill": "Radial", "raycastTarget": false } ] } ] },
        { "name": "hand", "active": false, "rect": { "size": [0, 0] }, "components": [ { "type": "Animator", "controller": "UI/Tutorial/Hand" } ],
          "children": [
            { "name": "Wave", "rect": { "size": [128, 128] }, "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ring", "color": "#FFE9A8", "raycastTarget": false } ] },
            { "name": "Base", "rect": { "pivot": [0.27, 0.95], "size": [204, 204] }, "children": [
              { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "stretch", "margins": [-20, -34, -30, 20], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#2E211855" },
              { "use": "UI/Kit/Image", "name": "Shade", "anchor": "stretch", "margins": [5, -8, -5, 8], "sprite": "UI/Sprites/Things/hand", "color": "#2E211838" },
              { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Things/hand" } ] } ] },
        { "name": "hint", "active": false, "rect": { "anchor": "top", "at": [0, -146], "size": [600, 72] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, { "type": "HorizontalLayout", "alignment": "Center", "padding": [44, 8, 44, 8], "controlsWidth": true }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "hintText", "size": [512, 68], "fontSize": 34, "style": "WhiteText" } ] } ] },
    { "use": "VFX/UI_Confetti", "name": "confetti", "at": [0, 40], "components": [ { "type": "ParticleSystem", "playsAtOnce": false } ],
      "children": [ { "use": "VFX/UI_Streamers", "components": [ { "type": "ParticleSystem", "playsAtOnce": false } ] } ] },
    { "use": "UI/Tutorial/Dialogue" } ] }
