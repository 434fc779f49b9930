{ "use": "UI/HUD/FanfareCard", "name": "Fanfare",
  "change": { "Card/Panel": { "children": [
    { "name": "TavikAndOslen", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Image", "name": "Tavik", "anchor": "bottomLeft", "pivot": [1, 0], "at": [40, 0], "size": [360, 540], "sprite": "UI/Sprites/Tutorial/Expressions/Tavik/Default/happy" },
      { "use": "UI/Kit/Image", "name": "Oslen", "anchor": "bottomRight", "pivot": [0, 0], "at": [-40, 0], "size": [360, 540], "sprite": "UI/Sprites/Tutorial/Expressions/Oslen/Default/happy" } ] },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -230], "size": [250, 250] },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-20, -60], "onClick": [ "FanfareUIScript.ClearContinue", "FanfareUIScript.HideFanfare" ] },
    { "use": "UI/Kit/Button", "name": "GuildsButton", "anchor": "bottom", "at": [-230, 104], "size": [340, 108], "label": "SQUADS", "onClick": [ "FanfareUIScript.HideFanfare", "FanfareUIScript.OnGuildsButtonTapped" ] } ] } } }
