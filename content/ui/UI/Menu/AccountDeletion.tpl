{ "use": "UI/Kit/Popup", "name": "AccountDeletion", "panelSize": [1296, 860],
  "components": [ "AccountDeletionUI" ],
  "change": {
    "Panel/Header": { "look": "UI/Sprites/UI/header_coral" },
    "Panel/Header/Title": { "name": "HeaderText" },
    "Panel": { "children": [
      { "name": "DeleteRequestModal", "rect": { "anchor": "stretch", "margins": [72, 40, 72, 120] }, "children": [
        { "use": "UI/Kit/Image", "name": "Bin", "anchor": "top", "at": [0, -116], "size": [200, 200], "sprite": "UI/Sprites/HUD/bin" },
        { "use": "UI/Kit/Label", "name": "Question", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -228], "size": [0, 130], "fontSize": 36, "text": "Your houses, hearts and skills will be gone for good. Type DELETE if you are sure.", "key": "deleteAccount_body" },
        { "use": "UI/Kit/InputField", "name": "ManageIDCapchaInputTextBox", "at": [0, -76], "size": [560, 92], "hint": "DELETE", "onChange": "AccountDeletionUI.ManageIDCapchaBoxUpdate" },
        { "use": "UI/Kit/ButtonCoral", "name": "ManageIDModalDeleteButton", "anchor": "bottom", "at": [0, 60], "size": [400, 104], "label": "DELETE", "key": "delete_button", "onClick": "AccountDeletionUI.TriggerAccountDeleteRequest" },
        { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottom", "at": [280, 60], "size": [80, 80] } ] },
      { "name": "DeleteRequestConfirmModal", "active": false, "rect": { "anchor": "stretch", "margins": [72, 40, 72, 120] }, "children": [
        { "use": "UI/Kit/Image", "name": "Letter", "anchor": "top", "at": [0, -150], "size": [220, 220], "sprite": "UI/Sprites/HUD/mail" },
        { "use": "UI/Kit/Label", "name": "RequestConfirmStatusText", "anchor": "stretch", "margins": [0, 160, 0, 270], "fontSize": 36 },
        { "use": "UI/Kit/Button", "name": "Done", "anchor": "bottom", "at": [0, 60], "size": [320, 104], "label": "GOT IT!", "key": "gotItButton", "onClick": "MenuUIScript.ShowHide(false)" } ] } ] } } }
