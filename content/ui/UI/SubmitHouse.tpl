{ "name": "SubmitHouse", "active": false, "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup",
    { "type": "SubmissionUIScript", "criteria": [ "leftGroupArea/Exterior", "leftGroupArea/FloorPlan", "leftGroupArea/Room" ], "UpDownSlider": "Desk/Rows/Controls/Sliders/CloseUp/Height/Slider", "TiltSlider": "Desk/Rows/Controls/Sliders/CloseUp/Tilt/Slider",
      "FOVSlider": "Desk/Rows/Controls/Sliders/Zoom/Slider", "closeUpControls": "Desk/Rows/Controls/Sliders/CloseUp", "desk": "Desk", "captureFlash": "captureArea/captureFlash", "SubmitPreview": "SubmitPreview", "AnteMenuPopup": "AnteMenuPopup" } ],
  "children": [
    { "name": "captureArea", "rect": { "anchor": "top", "pivot": [0.5, 1], "at": [0, 0], "size": [880, 880] },
      "children": [
        { "name": "Corners", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/viewfinder", "raycastTarget": false } ] },
        { "name": "Fingers", "active": false, "rect": { "size": [0, 0] }, "components": [ { "type": "Animator", "controller": "UI/Tutorial/Fingers" } ],
          "children": [
            { "name": "Left", "rect": { "pivot": [0.3, 0.95], "size": [176, 176] }, "scale": [-1, 1, 1], "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/hand", "raycastTarget": false } ] },
            { "name": "Right", "rect": { "pivot": [0.3, 0.95], "size": [176, 176] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/hand", "raycastTarget": false } ] } ] },
        { "name": "captureFlash", "active": false, "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup", { "type": "Image", "color": "#FFFFFF", "raycastTarget": false } ] } ] },
    { "name": "leftGroupArea", "rect": { "anchor": [0, 0, 0.5, 1], "margins": [0, 196, 440, 0] }, "components": [ { "type": "Image", "color": "#2E211866", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Showcase/Slot", "name": "Exterior", "anchor": "center", "at": [0, 240], "icon": "UI/Sprites/Voting/view_exterior" },
        { "use": "UI/Showcase/Slot", "name": "FloorPlan", "anchor": "center", "at": [0, 0], "icon": "UI/Sprites/Voting/view_floorplan" },
        { "use": "UI/Showcase/Slot", "name": "Room", "anchor": "center", "at": [0, -240], "icon": "UI/Sprites/Voting/view_room" } ] },
    { "name": "rightGroupArea", "rect": { "anchor": [0.5, 0, 1, 1], "margins": [440, 196, 0, 0] }, "components": [ { "type": "Image", "color": "#2E211866", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/RoundButton", "name": "PreviewButton", "anchor": "center", "at": [0, 224], "size": [136, 136], "iconSize": [104, 104], "icon": "UI/Sprites/Voting/icon_pictures", "onClick": "SubmissionUIScript.OnPreviewButtonTapped" },
        { "use": "UI/Kit/RoundButton", "name": "CaptureButton", "anchor": "center", "at": [0, 0], "size": [216, 216], "iconSize": [164, 164], "look": "UI/Sprites/UI/round_gold", "icon": "UI/Sprites/Voting/icon_camera", "onClick": "SubmissionUIScript.OnCaptureButtonTapped" },
        { "use": "UI/Kit/Button", "name": "submitButton", "anchor": "center", "at": [0, -232], "size": [256, 128], "fontSize": 34, "key": "submissionSetAnte_button", "label": "SET WAGER", "onClick": "SubmissionUIScript.OnSubmitButtonTapped" } ] },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topLeft", "at": [84, -76], "onClick": "SubmissionUIScript.OnCloseButtonTapped" },
    { "name": "Desk", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 256] },
      "components": [ { "type": "Image", "color": "#FFF4E2" } ],
      "children": [
        { "name": "Edge", "rect": { "anchor": "stretchTop", "at": [0, -4], "size": [0, 8] }, "components": [ { "type": "Image", "color": "#DDBE92", "raycastTarget": false } ] },
        { "name": "Rows", "rect": { "anchor": "stretch" }, "components": [ { "type": "VerticalLayout", "spacing": 8, "alignment": "Center" } ],
          "children": [
            { "name": "stepper", "active": false, "rect": { "size": [560, 84] },
              "children": [
                { "name": "Bar", "rect": { "anchor": "stretch", "margins": [42, 10, 42, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
                { "use": "UI/Kit/RoundButton", "name": "Back", "anchor": "left", "at": [42, 0], "size": [84, 84], "iconSize": [46, 46], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_back", "onClick": "SubmissionUIScript.Step(-1)" },
                { "use": "UI/Kit/Label", "name": "stepperText", "anchor": "stretch", "margins": [104, 8, 104, 4], "fontSize": 36, "style": "WhiteText" },
                { "use": "UI/Kit/RoundButton", "name": "Next", "anchor": "right", "at": [-42, 0], "size": [84, 84], "iconSize": [46, 46], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_next", "onClick": "SubmissionUIScript.Step(1)" } ] },
            { "name": "Controls", "rect": { "size": [1420, 136] },
              "children": [
                { "use": "UI/Kit/RoundButton", "name": "PanLeft", "at": [-652, 7], "size": [112, 112], "iconSize": [72, 72], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_move_left", "components": [ { "type": "HoldButton", "pan": -0.4 } ] },
                { "use": "UI/Kit/RoundButton", "name": "TurnLeft", "at": [-528, 7], "size": [112, 112], "iconSize": [84, 84], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_orbit_left", "components": [ { "type": "HoldButton", "turn": 40 } ] },
                { "name": "Sliders", "rect": { "size": [880, 136] }, "components": [ { "type": "HorizontalLayout", "spacing": 20, "alignment": "Center" } ],
                  "children": [
                    { "name": "CloseUp", "rect": { "size": [580, 136] },
                      "children": [
                        { "use": "UI/Showcase/FramingSlider", "name": "Height", "anchor": "left", "pivot": [0, 0.5], "key": "photoHeight_label", "label": "Height" },
                        { "use": "UI/Showcase/FramingSlider", "name": "Tilt", "anchor": "right", "pivot": [1, 0.5], "change": { "Slider": { "components": [ { "type": "Slider", "min": -0.5, "max": 0.5 } ] } }, "key": "photoTilt_label", "label": "Tilt" } ] },
                    { "use": "UI/Showcase/FramingSlider", "name": "Zoom", "key": "photoZoom_label", "label": "Zoom" } ] },
                { "use": "UI/Kit/RoundButton", "name": "TurnRight", "at": [528, 7], "size": [112, 112], "iconSize": [84, 84], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_orbit_right", "components": [ { "type": "HoldButton", "turn": -40 } ] },
                { "use": "UI/Kit/RoundButton", "name": "PanRight", "at": [652, 7], "size": [112, 112], "iconSize": [72, 72], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_move_right", "components": [ { "type": "HoldButton", "pan": 0.4 } ] } ] } ] } ] },
    { "name": "blocker", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 160] }, "components": [ { "type": "Image", "color": "#00000000" } ] },

    { "use": "UI/Kit/Popup", "name": "SubmitPreview", "panelSize": [1360, 760], "title": "YOUR PICTURES", "key": "photoPreview_header", "closesByTapOutside": true,
      "components": [ "PreviewUI" ],
      "content": [
        { "name": "Row", "rect": { "anchor": "stretch" }, "components": [ { "type": "HorizontalLayout", "spacing": 28, "alignment": "Center" } ],
          "children": [ { "use": "UI/Showcase/Picture", "name": "snapshot" } ] } ] },

    { "use": "UI/Kit/Popup", "name": "AnteMenuPopup", "panelSize": [960, 840], "title": "YOUR WAGER", "key": "wager_header",
      "components": [ { "type": "SubmitAnte", "capitalSprite": "UI/Sprites/Misc/icon_capital", "guildCapitalSprite": "UI/Sprites/HUD/squads" } ],
      "content": [
        { "use": "UI/Kit/Label", "name": "Explanation", "anchor": "stretchTop", "at": [0, -52], "size": [-32, 96], "fontSize": 32, "key": "wager_body", "text": "How sure are you that people will like your house? You find out when the votes are counted." },
        { "use": "UI/Kit/RoundButton", "name": "DecrementButton", "anchor": "top", "at": [-300, -184], "size": [120, 120], "iconSize": [64, 64], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_minus", "onClick": "SubmitAnte.Change(-1)" },
        { "use": "UI/Kit/Image", "name": "AnteAmountCapitalImage", "anchor": "top", "at": [-152, -184], "size": [104, 104] },
        { "use": "UI/Kit/Label", "name": "AnteAmountText", "anchor": "top", "at": [48, -184], "size": [288, 96], "fontSize": 72, "font": "Quicksand Heavy" },
        { "use": "UI/Kit/RoundButton", "name": "IncrementButton", "anchor": "top", "at": [300, -184], "size": [120, 120], "iconSize": [64, 64], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_plus", "onClick": "SubmitAnte.Change(1)" },
        { "name": "Best", "rect": { "anchor": "stretchTop", "at": [0, -372], "size": [0, 208] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE3A0", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "BestLabel", "anchor": "stretchTop", "at": [0, -36], "size": [-48, 48], "fontSize": 30, "key": "wagerBest_label", "text": "If most people love it, you get" },
            { "use": "UI/Kit/Image", "name": "AntePreviewCapitalImage", "anchor": "top", "at": [-276, -120], "size": [88, 88] },
            { "use": "UI/Kit/Label", "name": "AntePreviewText", "anchor": "top", "at": [-116, -120], "size": [216, 72], "align": "MiddleLeft", "fontSize": 44 },
            { "use": "UI/Kit/Label", "name": "AnteMultiplierText", "anchor": "top", "at": [52, -120], "size": [96, 64], "fontSize": 44, "style": "DarkOrangeOfferPrice" },
            { "use": "UI/Kit/Image", "name": "Clout", "anchor": "top", "at": [188, -120], "size": [88, 88], "sprite": "UI/Sprites/Voting/icon_clout" },
            { "use": "UI/Kit/Label", "name": "CloutText", "anchor": "top", "at": [332, -120], "size": [176, 72], "align": "MiddleLeft", "fontSize": 44 } ] },
        { "use": "UI/Kit/Label", "name": "ButtonTooltipText", "anchor": "stretchBottom", "at": [0, 176], "size": [-48, 96], "fontSize": 30, "style": "RedText" },
        { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 68], "size": [480, 120], "key": "submitHouse_button", "label": "SHOW MY HOUSE", "onClick": "SubmissionUIScript.SubmitHouse" } ] } ] }
