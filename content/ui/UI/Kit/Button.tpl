{ "name": "Button", "rect": { "size": [320, 104] },
  "components": [
    { "type": "Button", "targetGraphic": "Base", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_grey" },
      "onClick": [ "AudioComponent.PlaySound_Click", "CMAnimUIObjectScript.PlayTappedAnimation" ] },
    "ButtonPress", "AudioComponent", "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_teal" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [24, 18, 24, 10], "fontSize": 44, "font": "Quicksand Heavy", "style": "WhiteText_Outline" } ] } ],
  "exposes": {
    "label": "Base/Label:text", "key": "Base/Label:key", "style": "Base/Label:style", "fontSize": "Base/Label:fontSize",
    "look": "Base:Image.sprite" } }
