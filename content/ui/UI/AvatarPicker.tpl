{ "use": "UI/Kit/Popup", "name": "AvatarPicker", "title": "CHOOSE YOUR LOOK", "key": "avatarPicker_header", "panelSize": [1520, 888],
  "components": [ "PlayerAvatarUIScript" ],
  "content": [
    { "name": "Player", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [560, 0] },
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 152, 0, 0] }, "children": [ { "use": "UI/AtWindow", "name": "SelectedImage" } ] },
        { "use": "UI/Kit/Label", "name": "UserName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 168], "size": [-64, 84], "fontSize": 60, "font": "Quicksand Heavy" },
        { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 66], "size": [440, 116], "fontSize": 52, "label": "CONFIRM", "key": "confirm", "onClick": "PlayerAvatarUIScript.OnSubmitTapped" } ] },
    { "use": "UI/Kit/Grid", "name": "AvatarListScrollRect", "anchor": "stretch", "margins": [592, 0, 0, 0], "columns": 3, "cellSize": [266, 250], "spacing": [16, 18],
      "content": [
        { "use": "UI/FaceCard", "name": "AvatarButton", "active": false, "components": [ { "type": "Image", "color": "#FFFFFF00" }, "Button" ] } ] } ] }
