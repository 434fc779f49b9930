{ "name": "Overworld", "rect": { "anchor": "stretch" },
  "components": [
    { "type": "Canvas", "sortingOrder": -5 },
    { "type": "OverworldManagerScript", "UI": "World", "blocker": "Blocker", "previousMap": "Previous", "nextMap": "Next" },
    "GestureListener", "OverworldInterfaceScript" ],
  "children": [
    { "name": "Sea", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#2687C4" } ] },
    { "name": "World", "rect": { "anchor": "stretch" } },
    { "use": "UI/Kit/RoundButton", "name": "Previous", "look": "UI/Sprites/UI/round_teal", "anchor": "left", "at": [210, 0], "icon": "UI/Sprites/UI/sign_back", "components": [ "BehindVeil", { "type": "WorldMapButtonScript", "WorldMapType": "None", "reverseDirection": true, "button": "." }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" } ] },
    { "use": "UI/Kit/RoundButton", "name": "Next", "look": "UI/Sprites/UI/round_teal", "anchor": "right", "at": [-90, 0], "icon": "UI/Sprites/UI/sign_next", "components": [ "BehindVeil", { "type": "WorldMapButtonScript", "WorldMapType": "None", "button": "." }, { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" } ] },
    { "use": "UI/Kit/CloseButton", "name": "Close", "anchor": "topRight", "at": [-90, -190], "onClick": "OverworldManagerScript.GoBack", "components": [ "BehindVeil", { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" } ] },
    { "use": "UI/Kit/RoundButton", "name": "Postcards", "anchor": "topRight", "at": [-90, -312], "icon": "UI/Sprites/HUD/mail", "onClick": "OverworldManagerScript.ShowPostcards", "components": [ "BehindVeil", { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" } ] },
    { "name": "overworldAdBlimp", "active": false, "rect": { "size": [10, 10] }, "components": [ { "type": "Animator", "controller": "UI/World/Blimp" }, "BehindVeil" ],
      "children": [ { "use": "UI/Kit/Image", "name": "Blimp", "size": [236, 168], "sprite": "UI/Sprites/UI/blimp" } ] },
    { "name": "Blocker", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#00000000" } ] } ] }
