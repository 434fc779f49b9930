{ "name": "TechTree", "active": false, "rect": { "anchor": "stretch", "margins": [0, 116, 0, 0] },
  "components": [ "TechTreeToolUIScript", { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#E8E2D6" } ],
  "children": [
    { "name": "techTreeWindow", "rect": { "anchor": "stretch", "margins": [0, 0, 400, 68] },
      "components": [ { "type": "ScrollView", "content": "Viewport/techTreePanel", "viewport": "Viewport", "horizontal": true, "movement": "Clamped" }, { "type": "Image", "color": "#FFFFFF00" } ],
      "children": [
        { "name": "Viewport", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
          "children": [
            { "name": "techTreePanel", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [0, 0], "size": [100, 100] },
              "children": [
                { "name": "Lines", "rect": { "anchor": "stretch", "margins": [80, 0, -80, 0] },
                  "children": [ { "name": "line", "rect": { "anchor": "topLeft", "pivot": [0, 0.5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ] } ] },
                { "name": "Nodes", "rect": { "anchor": "stretch", "margins": [80, 0, -80, 0] },
                  "children": [
                    { "name": "node", "rect": { "anchor": "topLeft", "size": [130, 54] }, "components": [ "TechTreeButtonScript", { "type": "Image", "sprite": "UI/Sprites/UI/plain" } ],
                      "children": [ { "use": "UI/Tools/Note", "name": "text", "anchor": "stretch", "margins": [4, 2, 4, 2], "align": "MiddleCenter", "maxSize": 17 } ] } ] } ] } ] } ] },
    { "use": "UI/Tools/Bar", "name": "Tree", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0],
      "children": [
        { "use": "UI/Tools/SmallButton", "name": "newCategory", "label": "New category", "size": [160, 48], "onClick": "TechTreeToolUIScript.New" },
        { "use": "UI/Tools/SmallButton", "name": "newChild", "label": "New ability", "size": [150, 48], "onClick": "TechTreeToolUIScript.NewChild" },
        { "use": "UI/Tools/SmallButton", "name": "deleteAbility", "label": "Delete", "onClick": "TechTreeToolUIScript.Delete" },
        { "use": "UI/Tools/SmallButton", "name": "rebuildTree", "label": "Sort", "onClick": "TechTreeToolUIScript.Rebuild" },
        { "use": "UI/Tools/SmallButton", "name": "acceptTree", "label": "Save", "onClick": "TechTreeToolUIScript.Accept" },
        { "use": "UI/Tools/SmallButton", "name": "back", "label": "Back", "onClick": "TechTreeToolUIScript.Back" } ] },
    { "name": "abilityPanel", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [0, -34], "size": [400, -68] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F4EFE6" } ],
      "children": [
        { "use": "UI/Tools/Note", "name": "parent", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -4], "size": [-24, 40] },
        { "name": "Fields", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -48], "size": [-24, 250] },
          "components": [ { "type": "VerticalLayout", "spacing": 4, "controlsWidth": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Tools/ShortFormLine", "label": "Name", "content": [ { "use": "UI/Tools/Cell", "name": "abilityName" } ] },
            { "use": "UI/Tools/ShortFormLine", "label": "Id", "content": [ { "use": "UI/Tools/Cell", "name": "abilityID" } ] },
            { "use": "UI/Tools/ShortFormLine", "label": "Tier", "content": [ { "use": "UI/Tools/Cell", "name": "tier" } ] },
            { "use": "UI/Tools/ShortFormLine", "label": "Needs tier", "content": [ { "use": "UI/Tools/Cell", "name": "prereqTier" } ] },
            { "use": "UI/Tools/ShortFormLine", "label": "Optional", "content": [ { "use": "UI/Tools/Cell", "name": "optional" } ] } ] },
        { "use": "UI/Tools/Note", "name": "NeedsTitle", "text": "Needs:", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -306], "size": [-24, 32] },
        { "use": "UI/Tools/PickList", "name": "prereqs", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -340], "size": [-16, 250] },
        { "use": "UI/Tools/Note", "name": "UnlocksTitle", "text": "Unlocks:", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -594], "size": [-24, 32] },
        { "use": "UI/Tools/PickList", "name": "unlocks", "anchor": "stretch", "margins": [8, 8, 8, 628] } ] } ] }
