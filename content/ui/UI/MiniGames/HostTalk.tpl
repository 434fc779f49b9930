{ "name": "talk", "rect": { "anchor": "stretch" }, "components": [ "HostTalk" ],
  "children": [
    { "name": "stage", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "name": "next", "rect": { "size": [5000, 3000] },
          "components": [ { "type": "Image", "color": "#2E211840" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ] },
        { "name": "Bottom", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 0], "size": [1360, 420] },
          "children": [
            { "name": "Paper", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [130, 40], "size": [-260, 256] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Label", "name": "speech", "anchor": "stretch", "margins": [120, 36, 96, 32], "align": "MiddleLeft", "fontSize": 38 },
                { "use": "UI/Kit/Image", "name": "More", "anchor": "bottomRight", "at": [-56, 56], "size": [60, 60], "sprite": "UI/Sprites/UI/sign_next", "color": "#2BA59A" } ] },
            { "use": "UI/Kit/Image", "name": "portrait", "anchor": "bottomLeft", "pivot": [0.5, 0], "at": [190, 0], "size": [394, 420] } ] } ] } ] }
