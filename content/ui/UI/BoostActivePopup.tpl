{ "name": "BoostActivePopup", "rect": { "size": [360, 360] },
  "components": [
    { "type": "BoostActiveAnimationUIScript", "BoostAnimator": "." }, "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAnimator": "." },
    { "type": "Animator", "controller": "UI/Kit/BoostActive", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "anchor": "stretch", "margins": [-80, -80, -80, -80], "sprite": "UI/Sprites/UI/rays", "color": "#FFE08ACC" },
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "margins": [-40, -40, -40, -40], "sprite": "UI/Sprites/UI/glow_gold" },
        { "use": "UI/Kit/Image", "name": "BoostImage", "anchor": "stretch", "margins": [32, 32, 32, 32], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "GuildInsignia", "active": false, "rect": { "anchor": "bottomRight", "at": [-36, 36], "size": [112, 112] }, "sprite": "UI/Sprites/HUD/squads" } ] } ] }
