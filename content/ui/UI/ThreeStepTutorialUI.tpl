{ "use": "UI/Kit/Popup", "name": "ThreeStepTutorialUI", "panelSize": [1560, 800], "closesByTapOutside": true,
  "components": [ { "type": "ThreeStepTutorialUI",
    "tutorialStepParents": [ "Panel/Steps/Step0", "Panel/Steps/Step1", "Panel/Steps/Step2" ],
    "tutorialImages": [ "Panel/Steps/Step0/Picture", "Panel/Steps/Step1/Picture", "Panel/Steps/Step2/Picture" ],
    "tutorialTexts": [ "Panel/Steps/Step0/Text", "Panel/Steps/Step1/Text", "Panel/Steps/Step2/Text" ] } ],
  "change": {
    "Panel/CloseButton": { "active": false },
    "Panel/Header/Title": { "name": "TutorialTitleText" },
    "Panel": { "components": [ { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "ThreeStepTutorialUI.OnContinueTapped" } ], "children": [
      { "name": "Steps", "rect": { "anchor": "stretch", "margins": [56, 176, 56, 132] },
        "components": [ { "type": "HorizontalLayout", "spacing": 32, "alignment": "Center" } ],
        "children": [
          { "use": "UI/Menu/TutorialStep", "name": "Step0", "number": "1" },
          { "use": "UI/Menu/TutorialStep", "name": "Step1", "number": "2" },
          { "use": "UI/Menu/TutorialStep", "name": "Step2", "number": "3" } ] },
      { "use": "UI/Kit/Button", "name": "Continue", "anchor": "bottom", "at": [0, 80], "size": [360, 108], "label": "CONTINUE", "key": "continue", "onClick": "ThreeStepTutorialUI.OnContinueTapped" } ] } } }
