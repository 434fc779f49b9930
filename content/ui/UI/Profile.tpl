{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "Profile", "title": "PROFILE", "key": "profile_header", "panelSize": [1160, 800],
  "components": [ "ProfileMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/Tab", "name": "profileTab", "anchor": "topLeft", "at": [160, -56], "size": [280, 80], "label": "YOU", "key": "profile_tab", "onClick": "ProfileMenuUIScript.SwitchTab(0)" },
    { "use": "UI/Kit/Tab", "name": "inventoryTab", "anchor": "topLeft", "at": [452, -56], "size": [280, 80], "label": "BOOSTERS", "key": "boosters_tab", "onClick": "ProfileMenuUIScript.SwitchTab(1)" },
    { "name": "Window", "rect": { "anchor": "stretch", "margins": [12, 8, 12, 92] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ], "children": [
      { "name": "profile", "rect": { "anchor": "stretch" }, "children": [
        { "use": "UI/Kit/Label", "name": "username", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -16], "size": [-96, 68], "fontSize": 52 },
        { "name": "Picture", "rect": { "at": [-250, -38], "size": [440, 400] }, "children": [
          { "name": "InUse", "rect": { "anchor": "stretch", "margins": [-16, -20, -16, -4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/row_gold", "raycastTarget": false } ] },
          { "use": "UI/Kit/Avatar", "name": "playerAvatar", "at": [0, 50], "size": [284, 284],
            "change": { "SelectedBackground": { "active": true }, "SelectedBorder": { "active": true } } },
          { "use": "UI/Kit/Image", "name": "Tick", "at": [112, -42], "size": [84, 84], "sprite": "UI/Sprites/UI/round_teal",
            "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 3], "size": [50, 50], "sprite": "UI/Sprites/UI/sign_check" } ] },
          { "use": "UI/Kit/Button", "name": "ChangePicture", "at": [0, -150], "size": [424, 104], "fontSize": 36, "label": "CHANGE PICTURE", "key": "changePicture_button", "onClick": "ProfileMenuUIScript.OnPictureTapped" } ] },
        { "name": "OwnFace", "rect": { "at": [250, -38], "size": [440, 400] }, "children": [
          { "name": "Card", "rect": { "anchor": "stretch", "margins": [-16, -20, -16, -4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ] },
          { "name": "Window", "rect": { "at": [0, 50], "size": [258, 258] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#FBE3C0" }, { "type": "Mask", "shape": "Image" } ],
            "children": [
              { "use": "UI/AvatarLook", "name": "look", "at": [0, -2], "size": [262, 262] },
              { "use": "UI/Kit/Image", "name": "noLook", "size": [140, 140], "sprite": "UI/Sprites/HUD/question" } ] },
          { "name": "Ring", "rect": { "at": [0, 50], "size": [284, 284] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring_thin", "color": "#E4D5BB", "raycastTarget": false } ] },
          { "use": "UI/Kit/ButtonGold", "name": "Design", "at": [0, -150], "size": [424, 104], "fontSize": 36, "label": "DESIGN YOUR OWN", "key": "designFace_button", "onClick": "ProfileMenuUIScript.OnLookTapped" } ] } ] },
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
