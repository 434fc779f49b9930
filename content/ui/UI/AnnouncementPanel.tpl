{ "use": "UI/Kit/Popup", "name": "AnnouncementPanel", "panelSize": [960, 840],
  "components": [ { "type": "AnnouncementPanel", "buttonText": "Panel/Content/button/Base/Label" } ],
  "change": { "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/Image", "name": "picture", "anchor": "top", "at": [0, -196], "size": [680, 376] },
    { "use": "UI/Kit/Label", "name": "body", "anchor": "stretch", "margins": [40, 140, 40, 400], "fontSize": 38 },
    { "use": "UI/Kit/ButtonGold", "name": "button", "anchor": "bottom", "at": [0, 68], "size": [460, 112], "label": "CONTINUE", "onClick": "AnnouncementPanel.OnButtonTapped" } ] }
