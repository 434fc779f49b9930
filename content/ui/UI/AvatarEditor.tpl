{ "use": "UI/Kit/Popup", "name": "AvatarEditor", "title": "YOUR OWN FACE", "key": "avatarEditor_header", "panelSize": [1620, 896],
  "components": [ { "type": "PlayerAvatarCustomizeUIScript", "choicesScroll": "Panel/Content/Choices" } ],
  "content": [
    { "name": "Player", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [12, 0], "size": [540, 0], "margins": [0, 12, 0, 12] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Window", "rect": { "anchor": "top", "at": [0, -258], "size": [512, 488] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#A9DBF0" }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 60], "size": [980, 980], "sprite": "UI/Sprites/UI/rays", "color": "#FFF3C890" },
            { "use": "UI/Kit/Image", "name": "Sun", "at": [120, 90], "size": [760, 760], "sprite": "UI/Sprites/UI/glow_gold", "color": "#FFE9A8E0" },
            { "name": "Hill", "rect": { "anchor": "bottom", "at": [-60, -60], "size": [900, 420] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#9CC56B", "raycastTarget": false } ] },
            { "use": "UI/Kit/Image", "name": "House", "anchor": "bottomLeft", "at": [64, 190], "size": [230, 230], "sprite": "UI/Sprites/Things/home_cottage" },
            { "use": "UI/Kit/Image", "name": "Tree", "anchor": "bottomRight", "at": [-40, 196], "size": [190, 190], "sprite": "UI/Sprites/Things/tree" },
            { "use": "UI/Kit/Image", "name": "Air", "size": [1200, 1000], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#EAF6E870" },
            { "use": "UI/AvatarLook", "name": "SelectedImage", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -4], "size": [494, 494] } ] },
        { "name": "Rim", "rect": { "anchor": "top", "at": [0, -258], "size": [518, 494] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/rim", "raycastTarget": false } ] },
        { "use": "UI/Kit/ButtonPlain", "name": "Any", "anchor": "bottom", "at": [0, 172], "size": [420, 84], "fontSize": 34, "label": "SURPRISE ME", "key": "surpriseMe_button", "onClick": "PlayerAvatarCustomizeUIScript.OnAnyTapped" },
        { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 72], "size": [420, 104], "label": "CONFIRM", "key": "confirm", "onClick": "PlayerAvatarCustomizeUIScript.OnSubmitTapped" } ] },
    { "name": "Tabs", "rect": { "anchor": "stretchTop", "pivot": [1, 1], "at": [-12, -12], "size": [-588, 144] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "HorizontalLayout", "spacing": 34, "alignment": "Center" } ],
      "children": [
        { "name": "AvatarPartTab", "active": false, "rect": { "size": [116, 116] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [12, 12, 12, 12] },
            { "name": "Rim", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/rim", "raycastTarget": false } ] },
            { "name": "Selected", "active": false, "rect": { "anchor": "stretch", "margins": [-6, -6, -6, -6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] } ] },
    { "use": "UI/Kit/Grid", "name": "Choices", "anchor": "stretch", "margins": [576, 12, 12, 164], "columns": 5, "cellSize": [176, 176], "spacing": [20, 20],
      "content": [
        { "name": "AvatarChoice", "active": false, "rect": { "size": [176, 176] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
          "children": [
            { "name": "Window", "rect": { "anchor": "stretch", "margins": [1, 1, 1, 1] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#D9EEF6", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [
                { "use": "UI/AvatarLook", "name": "Face", "anchor": "stretch", "size": [0, 0] },
                { "use": "UI/Kit/Image", "name": "Nothing", "size": [110, 110], "sprite": "UI/Sprites/UI/sign_close", "color": "#F2786B" } ] },
            { "name": "Rim", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/rim", "raycastTarget": false } ] },
            { "name": "Selected", "active": false, "rect": { "anchor": "stretch", "margins": [-6, -6, -6, -6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] } ] } ] }
