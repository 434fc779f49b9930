{ "name": "ConfirmRow", "rect": { "size": [512, 112] },
  "components": [ { "type": "ConfirmRow", "capitalText": "confirmRenoPanel/Base/Price/Label", "rushCostText": "confirmRushPanel/Base/Price/Label" } ],
  "children": [
    { "use": "UI/House/ConfirmButton", "name": "confirmRenoPanel", "anchor": "stretch", "label": "START", "key": "startRenovation_button", "icon": "UI/Sprites/Misc/icon_capital", "onClick": "ConfirmStyleUIScript.Accept" },
    { "use": "UI/House/ConfirmButton", "name": "confirmRushPanel", "anchor": "stretch", "label": "FINISH NOW", "key": "rushRenovation_button", "icon": "UI/Sprites/Things/heart", "onClick": "ConfirmRow.Rush" },
    { "use": "UI/Kit/ButtonGold", "name": "confirmCollectPanel", "anchor": "stretch", "label": "COLLECT", "key": "collect", "onClick": "ConfirmRow.Collect" } ] }
