{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "LanguageSelection", "title": "LANGUAGE", "key": "language_header", "panelSize": [760, 820],
  "components": [ "LanguageSelectionUI" ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [12, 132, 12, 4],
      "content": [
        { "name": "LanguageButton", "active": false, "rect": { "size": [640, 92] },
          "components": [
            { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" },
            { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent",
            { "type": "LanguageButtonScript", "languageButton": ".", "image": ".", "selectedColor": "#8FE0D6", "unselectedColor": "#FFFFFF" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [24, 6, 24, 6], "fontSize": 38 } ] } ] },
    { "use": "UI/Kit/ButtonGold", "name": "Confirm", "anchor": "bottom", "at": [0, 56], "size": [360, 104], "label": "CONFIRM", "key": "confirm", "onClick": "OptionMenuUIScript.HideLanguageOptions(true)" } ] }
