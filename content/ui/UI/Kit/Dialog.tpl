{ "name": "Dialog", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "UIDialog", "TitleText": "Panel/Header/Title", "ButtonText": "Panel/Buttons/ButtonOneParent/Button/Base/Label", "ButtonTwoText": "Panel/Buttons/ButtonTwoParent/ButtonTwo/Base/Label" } ],
  "children": [
    { "use": "UI/Kit/Backdrop", "name": "TapOutsideCloseButton",
      "components": [ { "type": "Button", "enabled": false, "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "UIDialog.ShowHide(false)" } ] },
    { "use": "UI/Kit/DialogPanel", "name": "Panel",
      "children": [
        { "use": "UI/Kit/Scene", "ignoresLayout": true, "components": [ "LayoutElement" ] },
        { "use": "UI/Kit/Header", "name": "Header", "ignoresLayout": true, "components": [ "LayoutElement" ] },
        { "use": "UI/Kit/Image", "name": "IconImage", "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ] },
        { "name": "Photo", "active": false, "rect": { "size": [216, 216] }, "components": [ { "type": "LayoutElement", "preferredHeight": 212 } ],
          "children": [ { "name": "RawIconImage", "rect": { "size": [216, 216] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] } ] },
        { "use": "UI/Kit/Label", "name": "MainText", "fontSize": 38 },
        { "name": "Buttons", "rect": { "size": [816, 112] },
          "components": [ { "type": "HorizontalLayout", "alignment": "Bottom" }, { "type": "LayoutElement", "preferredHeight": 120 } ],
          "children": [
            { "name": "ButtonOneParent", "rect": { "size": [400, 112] }, "children": [ { "use": "UI/Kit/Button", "name": "Button", "anchor": "stretch", "margins": [12, 4, 12, 4] } ] },
            { "name": "ButtonTwoParent", "rect": { "size": [400, 112] }, "children": [ { "use": "UI/Kit/ButtonPlain", "name": "ButtonTwo", "anchor": "stretch", "margins": [12, 4, 12, 4] } ] } ] },
        { "use": "UI/Kit/CloseButton", "name": "CancelButton", "ignoresLayout": true, "anchor": "topRight", "at": [-24, -24], "components": [ "LayoutElement" ] } ] } ],
  "exposes": {
    "title": "Panel/Header:title", "text": "Panel/MainText:text", "icon": "Panel/IconImage:Image.sprite",
    "button": "Panel/Buttons/ButtonOneParent/Button:label", "buttonTwo": "Panel/Buttons/ButtonTwoParent/ButtonTwo:label" } }
