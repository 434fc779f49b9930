{ "use": "UI/Tools/Panel", "name": "Icons", "title": "Icons of staging pieces", "size": [960, 660], "active": false, "components": [ "StagingIconToolUIScript" ],
  "children": [
    { "use": "UI/Tools/ShortList", "name": "IconListDropDown", "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [24, 12], "size": [400, -176] },
    { "name": "Ground", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-24, -76], "size": [484, 484] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#D5E6EC" } ],
      "children": [ { "name": "PreviewImage", "rect": { "anchor": "stretch", "margins": [8, 8, 8, 8] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] } ] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "saveOne", "label": "Save this", "onClick": "StagingIconToolUIScript.SaveCurrentTexture" },
        { "use": "UI/Tools/Button", "name": "saveAll", "label": "Save all", "onClick": "StagingIconToolUIScript.SaveAll" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Close", "onClick": "ToolWindow.Cancel" } ] } ] }
