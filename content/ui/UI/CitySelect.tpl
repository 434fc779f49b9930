{ "name": "CitySelect", "active": false, "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "CitySelectUIScript", "swipe": "Panel/cityScrollContainer" } ],
  "children": [
    { "name": "Shade", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#173A44D0" }, "Veil" ] },
    { "name": "Panel", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/ScrollRow", "name": "cityScrollContainer", "anchor": "stretchMiddle", "at": [0, -40], "size": [0, 660],
        "components": [ { "type": "ScrollView", "inertia": false }, "ButtonSwipeControlsScript" ],
        "change": { "Viewport/Content": {
          "components": [ { "type": "HorizontalLayout", "spacing": 48, "alignment": "Left" } ],
          "children": [
            { "name": "postcard", "active": false, "rect": { "size": [896, 560] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "disabled": "#E2DCD4" } } ],
              "children": [
                { "name": "Lock", "active": false, "rect": { "anchor": "bottomRight", "at": [-116, 116], "size": [144, 144] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_grey", "raycastTarget": false } ],
                  "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 4], "size": [80, 80], "sprite": "UI/Sprites/HUD/lock" } ] },
                { "name": "House", "active": false, "rect": { "anchor": "topRight", "at": [-72, -72], "size": [112, 112] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
                  "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 4], "size": [72, 72], "sprite": "UI/Sprites/HUD/home" } ] } ] } ] } } },
      { "use": "UI/Kit/RoundButton", "name": "previous", "anchor": "bottom", "at": [-88, 112], "size": [128, 128], "icon": "UI/Sprites/UI/sign_back", "look": "UI/Sprites/UI/round_teal", "onClick": "CitySelectUIScript.Turn(-1)" },
      { "use": "UI/Kit/RoundButton", "name": "next", "anchor": "bottom", "at": [88, 112], "size": [128, 128], "icon": "UI/Sprites/UI/sign_next", "look": "UI/Sprites/UI/round_teal", "onClick": "CitySelectUIScript.Turn(1)" },
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-90, -190], "onClick": "MenuUIScript.ShowHide(false)" } ] } ] }
