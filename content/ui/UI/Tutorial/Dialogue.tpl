{ "name": "Dialogue", "rect": { "anchor": "stretch" }, "components": [ { "type": "TutorialDialogueSystem", "stage": "mainPanel/Stage", "leftExpressionImage": "mainPanel/Stage/leftHost/Picture", "rightExpressionImage": "mainPanel/Stage/rightHost/Picture" } ],
  "children": [
    { "name": "afterwards", "active": false, "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] },
    { "name": "mainPanel", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "name": "tapRect", "rect": { "size": [5000, 5000] },
          "components": [ { "type": "Image", "color": "#2E211800" }, { "type": "Veil", "blurs": false }, { "type": "Button", "looks": { "pressed": "#FFFFFF" } } ] },
        { "name": "Stage", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "size": [1600, 480] },
          "children": [
            { "name": "dusk", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [4000, 560] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/fade_bottom", "color": "#FFFFFF48", "raycastTarget": false } ] },
            { "use": "UI/FirstRun/Host", "name": "leftHost", "anchor": "bottomLeft", "at": [146, 0], "size": [416, 434] },
            { "use": "UI/FirstRun/Host", "name": "rightHost", "anchor": "bottomRight", "at": [-146, 0], "size": [416, 434] },
            { "name": "Paper", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 30], "size": [-536, 304] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false },
                { "type": "VerticalLayout", "padding": [60, 58, 60, 54], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true }, { "type": "SizeFitter", "vertical": "Preferred" } ],
              "children": [
                { "use": "UI/Kit/Label", "name": "dialogueText", "align": "MiddleLeft", "fontSize": 40, "components": [ { "type": "LayoutElement", "minHeight": 104 } ] },
                { "use": "UI/Kit/Image", "name": "More", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "bottomRight", "at": [-52, 42], "size": [48, 48], "sprite": "UI/Sprites/UI/sign_next", "color": "#2BA59A" },
                { "use": "UI/Kit/Image", "name": "leftNamePlate", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "topLeft", "at": [188, 4], "size": [264, 68], "sprite": "UI/Sprites/UI/pill_teal", "keepsAspect": false,
                  "children": [
                      { "use": "UI/Kit/Image", "name": "Tail", "anchor": "left", "at": [-60, -96], "size": [64, 84], "sprite": "UI/Sprites/UI/tail" },
                      { "use": "UI/Kit/Label", "name": "leftNamePlateText", "anchor": "stretch", "margins": [24, 8, 24, 8], "fontSize": 36, "style": "WhiteText_Outline" } ] },
                { "use": "UI/Kit/Image", "name": "rightNamePlate", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "topRight", "at": [-188, 4], "size": [264, 68], "sprite": "UI/Sprites/UI/pill_teal", "keepsAspect": false,
                  "children": [
                      { "use": "UI/Kit/Image", "name": "Tail", "anchor": "right", "at": [60, -96], "size": [64, 84], "sprite": "UI/Sprites/UI/tail", "scale": [-1, 1, 1] },
                      { "use": "UI/Kit/Label", "name": "rightNamePlateText", "anchor": "stretch", "margins": [24, 8, 24, 8], "fontSize": 36, "style": "WhiteText_Outline" } ] } ] } ] },
        { "name": "skipPanel", "rect": { "size": [5000, 5000] },
          "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "TutorialDialogueSystem.SkipDialogue" } ] } ] } ] }
