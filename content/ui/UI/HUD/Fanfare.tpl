{ "use": "UI/HUD/FanfareCard", "name": "Fanfare",
  "change": {
    "Card": { "children": [
      { "name": "TavikAndOslen", "rect": { "anchor": "stretch" }, "children": [
        { "use": "UI/Kit/Image", "name": "Tavik", "anchor": "bottom", "pivot": [0.5, 0], "at": [-710, -8], "scale": [-1, 1, 1], "size": [480, 480], "sprite": "UI/Sprites/Tutorial/Expressions/Tavik/Default/happy" },
        { "use": "UI/Kit/Image", "name": "Oslen", "anchor": "bottom", "pivot": [0.5, 0], "at": [710, -8], "size": [480, 480], "sprite": "UI/Sprites/Tutorial/Expressions/Oslen/Default/happy" } ] } ] },
    "Card/Panel/Show": { "children": [
      { "use": "UI/Kit/RewardGlow", "name": "Glow", "size": [440, 440] },
      { "use": "UI/Kit/Image", "name": "Icon", "size": [264, 264] } ] },
    "Card/Panel": { "children": [
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-44, -36], "onClick": [ "FanfareUIScript.ClearContinue", "FanfareUIScript.HideFanfare" ] } ] },
    "Card/Panel/Buttons": { "children": [
      { "use": "UI/Kit/Button", "name": "GuildsButton", "size": [360, 108], "label": "SQUADS", "key": "squads_button", "onClick": [ "FanfareUIScript.HideFanfare", "FanfareUIScript.OnGuildsButtonTapped" ] } ] } } }
