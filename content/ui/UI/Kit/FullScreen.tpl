{ "use": "UI/Kit/Panel", "name": "FullScreen", "rect": { "anchor": "stretch" },
  "change": { "Panel": { "margins": [48, 32, 48, 120],
    "children": [
      { "use": "UI/Kit/Header", "name": "Header" },
      { "name": "Content", "rect": { "anchor": "stretch", "margins": [32, 32, 32, 120] } },
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "MenuUIScript.ShowHide(false)" } ] } },
  "exposes": { "title": "Panel/Header:title", "key": "Panel/Header:key" } }
