{ "name": "LandmarkPicker", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [144, 28], "size": [88, 88] },
  "components": [ { "type": "LandmarkPickerScript", "sidebarAnimUIObject": "Row", "backgroundTap": "Behind", "notification": "Toggle/Badge", "landmarks": [ "Row/Base/Landmark0", "Row/Base/Landmark1", "Row/Base/Landmark2", "Row/Base/Landmark3" ] }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" } ],
  "children": [
    { "name": "Behind", "rect": { "size": [8000, 8000] }, "components": [ { "type": "Image", "color": "#00000000" }, { "type": "Button", "onClick": "LandmarkPickerScript.OnToggleButtonTapped" } ] },
    { "name": "Row", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [112, 0], "size": [520, 112] },
      "components": [ "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" }, { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
      "children": [ { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Left" } ],
        "children": [
          { "use": "UI/World/LandmarkButton", "name": "Landmark0" }, { "use": "UI/World/LandmarkButton", "name": "Landmark1" },
          { "use": "UI/World/LandmarkButton", "name": "Landmark2" }, { "use": "UI/World/LandmarkButton", "name": "Landmark3" } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "Toggle", "anchor": "center", "at": [0, 0], "size": [88, 88], "iconSize": [60, 60], "icon": "UI/Sprites/Rail/landmarks", "onClick": "LandmarkPickerScript.OnToggleButtonTapped",
      "children": [ { "use": "UI/HUD/HudBadge", "name": "Badge" } ] } ] }
