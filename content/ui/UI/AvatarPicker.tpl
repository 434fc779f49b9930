{ "use": "UI/Kit/Popup", "name": "AvatarPicker", "title": "CHOOSE YOUR LOOK", "key": "avatarPicker_header", "panelSize": [1440, 860],
  "components": [ "PlayerAvatarUIScript" ],
  "content": [
    { "name": "Player", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [12, 0], "size": [500, 0], "margins": [0, 12, 0, 12] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "SelectedImage", "anchor": "top", "at": [0, -222], "size": [400, 400] },
        { "use": "UI/Kit/Label", "name": "UserName", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -434], "size": [-48, 72], "fontSize": 54 },
        { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 84], "size": [360, 108], "label": "CONFIRM", "key": "confirm", "onClick": "PlayerAvatarUIScript.OnSubmitTapped" } ] },
    { "use": "UI/Kit/Grid", "name": "AvatarListScrollRect", "anchor": "stretch", "margins": [544, 4, 4, 4], "columns": 4, "cellSize": [184, 184], "spacing": [18, 18],
      "content": [
        { "use": "UI/Kit/Avatar", "name": "AvatarButton", "active": false, "components": [ { "type": "Image", "color": "#FFFFFF00" }, "Button" ] } ] } ] }
