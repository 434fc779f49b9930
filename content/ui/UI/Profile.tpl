{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "Profile", "title": "PROFILE", "key": "profile_header", "panelSize": [1240, 860],
  "components": [ "ProfileMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/Tab", "name": "profileTab", "anchor": "top", "at": [-168, -44], "size": [320, 84], "label": "YOU", "key": "profile_tab", "onClick": "ProfileMenuUIScript.SwitchTab(0)" },
    { "use": "UI/Kit/Tab", "name": "inventoryTab", "anchor": "top", "at": [168, -44], "size": [320, 84], "label": "BOOSTERS", "key": "boosters_tab", "onClick": "ProfileMenuUIScript.SwitchTab(1)" },
    { "use": "UI/Kit/TabLine" },
    { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 104] }, "children": [
      { "name": "profile", "rect": { "anchor": "stretch" }, "children": [
        { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [560, 0] }, "children": [
          { "use": "UI/AtWindow", "name": "playerAvatar" },
          { "use": "UI/Kit/Label", "name": "username", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-64, 84], "fontSize": 60, "font": "Quicksand Heavy" } ] },
        { "name": "Beside", "rect": { "anchor": "stretch", "margins": [592, 0, 0, 0] }, "children": [
          { "use": "UI/Kit/Button", "name": "ChangePicture", "anchor": "top", "at": [0, -84], "size": [496, 120], "fontSize": 40, "label": "CHANGE PICTURE", "key": "changePicture_button", "onClick": "ProfileMenuUIScript.OnPictureTapped" },
          { "name": "OwnFace", "rect": { "anchor": "bottom", "at": [0, 264], "size": [264, 264] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
            "children": [
              { "use": "UI/AvatarLook", "name": "look", "anchor": "stretch", "size": [0, 0] },
              { "use": "UI/Kit/Image", "name": "noLook", "size": [144, 144], "sprite": "UI/Sprites/HUD/question" } ] },
          { "use": "UI/Kit/ButtonPlain", "name": "Design", "anchor": "bottom", "at": [0, 60], "size": [496, 104], "fontSize": 36, "label": "DESIGN YOUR OWN", "key": "designFace_button", "onClick": "ProfileMenuUIScript.OnLookTapped" } ] } ] },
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
