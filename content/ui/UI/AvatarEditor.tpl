{ "use": "UI/Kit/Popup", "name": "AvatarEditor", "title": "YOUR OWN FACE", "key": "avatarEditor_header", "panelSize": [1620, 896],
  "components": [ "PlayerAvatarCustomizeUIScript" ],
  "content": [
    { "name": "Player", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [12, 0], "size": [440, 0], "margins": [0, 12, 0, 12] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Window", "rect": { "anchor": "top", "at": [0, -228], "size": [412, 428] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#A9DBF0" }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Rays", "size": [760, 760], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF70" },
            { "use": "UI/AvatarLook", "name": "SelectedImage", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -4], "size": [456, 456] } ] },
        { "name": "Rim", "rect": { "anchor": "top", "at": [0, -228], "size": [418, 434] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/rim", "raycastTarget": false } ] },
        { "use": "UI/Kit/ButtonPlain", "name": "Any", "anchor": "bottom", "at": [0, 216], "size": [344, 96], "fontSize": 34, "label": "SURPRISE ME", "key": "surpriseMe_button", "onClick": "PlayerAvatarCustomizeUIScript.OnAnyTapped" },
        { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 92], "size": [344, 108], "label": "CONFIRM", "key": "confirm", "onClick": "PlayerAvatarCustomizeUIScript.OnSubmitTapped" } ] },
    { "name": "Rows", "rect": { "anchor": "stretch", "margins": [484, 12, 12, 12] },
      "components": [ { "type": "VerticalLayout", "spacing": 12, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "name": "playerAvatarPartUIPanel", "active": false, "rect": { "size": [992, 108] },
          "components": [ "PlayerAvatarPartUIScript", { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "use": "UI/AvatarLook", "name": "sign", "anchor": "left", "at": [62, 0], "size": [84, 84] },
            { "use": "UI/Kit/RoundButton", "name": "PreviousButton", "anchor": "left", "at": [164, 0], "size": [84, 84], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_back", "iconSize": [44, 44], "onClick": "PlayerAvatarPartUIScript.OnPreviousTapped" },
            { "use": "UI/Kit/RoundButton", "name": "NextButton", "anchor": "right", "at": [-54, 0], "size": [84, 84], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_next", "iconSize": [44, 44], "onClick": "PlayerAvatarPartUIScript.OnNextTapped" },
            { "use": "UI/Kit/ScrollRow", "name": "scrollRect", "anchor": "stretch", "margins": [216, 6, 108, 6], "spacing": 12,
              "content": [
                { "name": "PlayerAvatarPartImagePanel", "active": false, "rect": { "size": [88, 88] },
                  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
                  "children": [
                    { "name": "Window", "rect": { "anchor": "stretch", "margins": [1, 1, 1, 1] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#D9EEF6", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "use": "UI/AvatarLook", "name": "Face", "anchor": "stretch", "size": [0, 0] },
                        { "use": "UI/Kit/Image", "name": "Nothing", "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_close", "color": "#F2786B" } ] },
                    { "name": "Rim", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/rim", "raycastTarget": false } ] },
                    { "name": "Selected", "active": false, "rect": { "anchor": "stretch", "margins": [-6, -6, -6, -6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] } ] } ] } ] } ] }
