{ "name": "Window", "rect": { "anchor": "stretch" }, "components": [ "Canvas",
    { "type": "ToolWindow", "nameTitle": "panels/Name/title", "choiceTitle": "panels/Choice/title", "questionText": "question/Box/title" } ],
  "children": [
    { "name": "Content", "rect": { "anchor": "stretch" } },
    { "name": "status", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 72], "size": [-684, 44] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F4EFE6D0", "raycastTarget": false } ],
      "children": [
        { "name": "message", "rect": { "anchor": "stretch", "margins": [16, 2, 16, 2] },
          "components": [ { "type": "Text", "bestFit": true, "minSize": 14, "maxSize": 22, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "markup": false, "raycastTarget": false } ] } ] },
    { "name": "panels", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#00000030" } ],
      "children": [
        { "use": "UI/Tools/FileDialog", "active": false },
        { "use": "UI/Tools/Panel", "name": "Name", "active": false, "size": [560, 240],
          "children": [
            { "use": "UI/Tools/Cell", "name": "newName", "anchor": "stretchMiddle", "at": [0, 8], "size": [-48, 52], "hint": "Name" },
            { "use": "UI/Tools/Actions",
              "children": [
                { "use": "UI/Tools/Button", "name": "acceptName", "label": "OK" },
                { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] },
        { "use": "UI/Tools/Panel", "name": "Choice", "active": false, "size": [520, 600],
          "children": [
            { "use": "UI/Tools/PickList", "name": "choices", "anchor": "stretch", "margins": [24, 100, 24, 76] },
            { "use": "UI/Tools/Actions", "children": [ { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] } ] },
    { "name": "question", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#00000030" } ],
      "children": [ { "use": "UI/Tools/Panel", "name": "Box", "size": [600, 260],
      "change": { "title": { "rect": { "at": [0, -28], "size": [-48, 110] }, "components": [ { "type": "Text", "alignment": "MiddleCenter" } ] } },
      "children": [
        { "use": "UI/Tools/Actions",
          "children": [
            { "use": "UI/Tools/Button", "name": "yes", "label": "Yes" },
            { "use": "UI/Tools/Button", "name": "no", "label": "No" } ] } ] } ] } ],
  "exposes": { "content": "Content:children", "panel": "panels:children" } }
