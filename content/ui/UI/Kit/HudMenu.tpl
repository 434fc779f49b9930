{ "use": "UI/Kit/Panel", "name": "HudMenu", "active": false, "rect": { "anchor": "center", "at": [0, -52], "size": [1240, 872] },
  "change": { "Panel": {
    "children": [
      { "use": "UI/Kit/Header", "name": "Header" },
      { "name": "Content", "rect": { "anchor": "stretch", "margins": [36, 36, 36, 116] } },
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "MenuUIScript.ShowHide(false)" } ] } },
  "exposes": { "title": "Panel/Header:title", "key": "Panel/Header:key", "content": "Panel/Content:children" } }
