{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "Profile", "title": "PROFILE", "key": "profile_header", "panelSize": [1240, 860],
  "components": [ "ProfileMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/Tab", "name": "profileTab", "anchor": "top", "at": [-168, -44], "size": [320, 84], "label": "YOU", "key": "profile_tab", "onClick": "ProfileMenuUIScript.SwitchTab(0)" },
    { "use": "UI/Kit/Tab", "name": "inventoryTab", "anchor": "top", "at": [168, -44], "size": [320, 84], "label": "BOOSTERS", "key": "boosters_tab", "onClick": "ProfileMenuUIScript.SwitchTab(1)" },
    { "use": "UI/Kit/TabLine" },
    { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 104] }, "children": [
      { "name": "profile", "rect": { "anchor": "stretch" }, "children": [
        { "name": "Picture", "rect": { "anchor": [0, 0, 0.5, 1], "margins": [0, 0, 16, 0] }, "children": [
          { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 132, 0, 0] }, "children": [
            { "use": "UI/AtWindow", "name": "playerAvatar" },
            { "use": "UI/Kit/Label", "name": "username", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 12], "size": [-64, 76], "fontSize": 56, "font": "Quicksand Heavy" } ] },
          { "use": "UI/Kit/Button", "name": "ChangePicture", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [0, 112], "fontSize": 40, "label": "CHANGE PICTURE", "key": "changePicture_button", "onClick": "ProfileMenuUIScript.OnPictureTapped" } ] },
        { "name": "OwnFace", "rect": { "anchor": [0.5, 0, 1, 1], "margins": [16, 0, 0, 0] }, "children": [
          { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 132, 0, 0] }, "children": [
            { "use": "UI/Kit/WindowSill", "name": "Sill",
              "content": [
                { "use": "UI/Kit/Image", "name": "Wall", "anchor": [0, 0.247, 1, 1], "size": [64, 0], "sprite": "UI/Sprites/UI/plain", "color": "#8ED1C6", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Light", "anchor": [0.5, 0.6, 0.5, 0.6], "size": [640, 560], "sprite": "UI/Sprites/UI/glow", "color": "#FFF3D2", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Below", "anchor": [0.5, 0.25, 0.5, 0.25], "at": [0, -34], "size": [260, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Easel", "anchor": [0.5, 0.25, 0.5, 0.25], "pivot": [0.5, 0], "at": [0, -52], "size": [384, 384], "sprite": "UI/Sprites/Things/look_easel" },
                { "name": "Canvas", "rect": { "anchor": [0.5, 0.25, 0.5, 0.25], "at": [0, 171], "size": [288, 262] },
                  "components": [ "Mask" ],
                  "children": [
                    { "use": "UI/AvatarLook", "name": "look", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -16], "size": [276, 276] },
                    { "use": "UI/Kit/Image", "name": "noLook", "size": [170, 170], "sprite": "UI/Sprites/HUD/question" } ] },
                { "use": "UI/Kit/Image", "name": "HatShade", "anchor": [0, 0.25, 0, 0.25], "at": [110, -58], "size": [190, 30], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Hat", "anchor": [0, 0.25, 0, 0.25], "at": [104, -22], "size": [176, 176], "sprite": "UI/Sprites/Things/look_hat" },
                { "use": "UI/Kit/Image", "name": "GlassesShade", "anchor": [0.5, 0.25, 0.5, 0.25], "at": [0, -88], "size": [150, 24], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Glasses", "anchor": [0.5, 0.25, 0.5, 0.25], "at": [0, -60], "size": [136, 136], "sprite": "UI/Sprites/Things/look_glasses" },
                { "use": "UI/Kit/Image", "name": "Shade", "anchor": [1, 0.25, 1, 0.25], "at": [-90, -84], "size": [160, 34], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Palette", "anchor": [1, 0.25, 1, 0.25], "at": [-100, -32], "size": [164, 164], "sprite": "UI/Sprites/Things/palette" } ] } ] },
          { "use": "UI/Kit/ButtonPlain", "name": "Design", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [0, 112], "fontSize": 40, "label": "DESIGN YOUR OWN", "key": "designFace_button", "onClick": "ProfileMenuUIScript.OnLookTapped" } ] } ] },
      { "name": "inventory", "active": false, "rect": { "anchor": "stretch" }, "children": [
        { "use": "UI/Kit/Label", "name": "noBoosters", "anchor": "stretch", "margins": [120, 80, 120, 80], "fontSize": 36, "style": "GreyText", "text": "No boosters yet. You find them in presents and rewards.", "key": "noBoosters_label" },
        { "use": "UI/Kit/ScrollList", "name": "boosters", "anchor": "stretch", "margins": [24, 16, 24, 16],
          "content": [
            { "use": "UI/Kit/Row", "name": "booster", "active": false, "size": [960, 120],
              "content": [
                { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [76, 2], "size": [88, 88] },
                { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretch", "margins": [148, 16, 400, 16], "fontSize": 38, "align": "MiddleLeft" },
                { "use": "UI/Kit/Label", "name": "Rarity", "anchor": "right", "at": [-290, 0], "size": [196, 64], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
                { "use": "UI/Kit/Label", "name": "Count", "anchor": "right", "at": [-108, 0], "size": [152, 64], "fontSize": 42, "align": "MiddleRight" } ] } ] } ] } ] } ] }
