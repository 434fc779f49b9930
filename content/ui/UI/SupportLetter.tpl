{ "use": "UI/Kit/Popup", "name": "SupportLetter", "panelSize": [1040, 760], "title": "WRITE TO US", "key": "supportLetter_header",
  "components": [ "SupportLetterUIScript" ],
  "content": [
    { "name": "letter", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Label", "name": "Explanation", "anchor": "stretchTop", "at": [0, -52], "size": [-32, 96], "fontSize": 32, "key": "supportLetter_body", "text": "What went wrong, or what would you like to know? We see who you are and what you own." },
      { "use": "UI/Menu/Guild/Description", "name": "messageField", "anchor": "stretch", "margins": [24, 104, 24, 172], "hint": "Tell us what happened", "hintKey": "supportLetter_hint", "onChange": "SupportLetterUIScript.OnEdit",
        "components": [ { "type": "InputField", "characterLimit": 500 } ] },
      { "use": "UI/Kit/Button", "name": "sendButton", "anchor": "bottom", "at": [0, 62], "size": [400, 112], "label": "SEND", "key": "supportLetter_button", "onClick": "SupportLetterUIScript.Send" } ] },
    { "name": "thanks", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Image", "name": "Envelope", "at": [0, 120], "size": [176, 176], "sprite": "UI/Sprites/HUD/mail" },
      { "use": "UI/Kit/Label", "name": "Thanks", "at": [0, -56], "size": [840, 140], "fontSize": 38, "key": "supportLetter_thanks", "text": "Thank you! Our answer will wait for you here in the game." },
      { "use": "UI/Kit/Button", "name": "Done", "anchor": "bottom", "at": [0, 68], "size": [320, 112], "label": "GOT IT!", "key": "gotItButton", "onClick": "MenuUIScript.ShowHide(false)" } ] } ] }
