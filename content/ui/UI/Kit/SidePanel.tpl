{ "use": "UI/Kit/Panel", "name": "SidePanel", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "size": [720, 0] },
  "components": [ { "type": "CMAnimUIObjectScript", "currentAppearType": "Side_Slide", "currentDisappearType": "Side_Slide" } ],
  "change": { "Panel": { "margins": [0, 24, 16, 120],
    "children": [
      { "use": "UI/Kit/Header", "name": "Header" },
      { "name": "Content", "rect": { "anchor": "stretch", "margins": [28, 32, 28, 116] } },
      { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-44, -40], "onClick": "MenuUIScript.ShowHide(false)" } ] } },
  "exposes": { "title": "Panel/Header:title", "key": "Panel/Header:key", "content": "Panel/Content:children" } }
