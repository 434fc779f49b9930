{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "WebPage", "panelSize": [1296, 860],
  "components": [ "WebPageUIScript" ],
  "change": { "Panel/Header/Title": { "name": "TitleText" }, "Panel": { "children": [
    { "use": "UI/Kit/Scene", "size": [-20, 200], "children": [
      { "use": "UI/Kit/Image", "name": "Town", "at": [0, 8], "size": [176, 176], "sprite": "UI/Sprites/Things/house" } ] },
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [56, 40, 56, 312],
      "change": { "Viewport/Content": {
        "components": [ { "type": "VerticalLayout", "controlsHeight": true, "spacing": 20 } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "Paragraph", "active": false, "fontSize": 32, "align": "UpperLeft", "bold": false, "raycastTarget": true,
            "components": [ { "type": "Text", "bestFit": false }, "Button" ] },
          { "name": "contact", "active": false, "rect": { "size": [1100, 132] }, "components": [ { "type": "LayoutElement", "preferredHeight": 132 } ],
            "children": [ { "use": "UI/Kit/Button", "name": "Write", "at": [0, 4], "size": [480, 108], "label": "WRITE TO US", "key": "supportLetter_header", "onClick": "WebPageUIScript.WriteToSupport" } ] } ] } } },
    { "use": "UI/Kit/Button", "name": "linkButton", "active": false, "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 56], "size": [440, 104] },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "size": [120, 120] } ] } } }
