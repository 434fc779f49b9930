{ "use": "UI/Menu/Guild/Screen", "name": "Pictures",
  "content": [
    { "name": "Chosen", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [424, 0], "margins": [0, 0, 0, 8] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "chosenImage", "anchor": "top", "at": [0, -236], "size": [376, 376] },
        { "use": "UI/Kit/Button", "name": "confirmButton", "anchor": "bottom", "at": [0, 92], "size": [368, 120], "label": "CONFIRM", "key": "confirm", "onClick": "GuildPictures.OnConfirmButtonTapped" } ] },
    { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [440, 0, 0, 8], "cellSize": [156, 156], "spacing": [16, 16],
      "content": [ { "use": "UI/Menu/Guild/Picture", "name": "picture" } ] } ] }
