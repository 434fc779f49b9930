{ "use": "UI/Kit/Popup", "name": "AnnouncementPanel", "panelSize": [1000, 888], "margins": [0, -68, 0, 68],
  "components": [ { "type": "AnnouncementPanel", "buttonText": "Panel/Content/button/Base/Label" } ],
  "change": { "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/Image", "name": "picture", "anchor": "top", "at": [0, -244], "size": [784, 490] },
    { "use": "UI/Kit/Label", "name": "body", "anchor": "stretch", "margins": [40, 128, 40, 496], "fontSize": 38 },
    { "use": "UI/Kit/ButtonGold", "name": "button", "anchor": "bottom", "at": [0, 60], "size": [460, 112], "label": "CONTINUE", "onClick": "AnnouncementPanel.OnButtonTapped" } ] }
