{ "use": "UI/Kit/Popup", "name": "VotingSetRewardFanfare", "panelSize": [920, 760], "title": "VOTES COMPLETE", "key": "voteSet_header",
  "components": [ { "type": "VotingSetRewardFanfare", "stars": [ "Panel/Content/Star0/Full", "Panel/Content/Star1/Full", "Panel/Content/Star2/Full", "Panel/Content/Star3/Full", "Panel/Content/Star4/Full" ] } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } }, "Panel/CloseButton": { "active": false } },
  "content": [
        { "name": "Star0", "rect": { "anchor": "top", "at": [-296, -74], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "raycastTarget": false } ], "children": [ { "use": "UI/Kit/Image", "name": "Full", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "name": "Star1", "rect": { "anchor": "top", "at": [-148, -74], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "raycastTarget": false } ], "children": [ { "use": "UI/Kit/Image", "name": "Full", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "name": "Star2", "rect": { "anchor": "top", "at": [0, -74], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "raycastTarget": false } ], "children": [ { "use": "UI/Kit/Image", "name": "Full", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "name": "Star3", "rect": { "anchor": "top", "at": [148, -74], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "raycastTarget": false } ], "children": [ { "use": "UI/Kit/Image", "name": "Full", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "name": "Star4", "rect": { "anchor": "top", "at": [296, -74], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "raycastTarget": false } ], "children": [ { "use": "UI/Kit/Image", "name": "Full", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
        { "use": "UI/Kit/Label", "name": "StarsText", "anchor": "stretchTop", "at": [0, -184], "size": [-32, 72], "fontSize": 46 },
        { "name": "Rewards", "rect": { "anchor": "stretchTop", "at": [0, -352], "size": [0, 240] }, "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" } ],
          "children": [
          { "name": "ElbowGreaseCurrencyParent", "rect": { "size": [232, 232] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -84], "size": [136, 136], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
              { "use": "UI/Kit/Label", "name": "ElbowGreaseText", "anchor": "bottom", "at": [0, 40], "size": [208, 64], "fontSize": 44 } ] },
          { "name": "ReputationCurrencyParent", "rect": { "size": [232, 232] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -84], "size": [136, 136], "sprite": "UI/Sprites/Voting/icon_clout" },
              { "use": "UI/Kit/Label", "name": "ReputationText", "anchor": "bottom", "at": [0, 40], "size": [112, 64], "fontSize": 44 } ] },
          { "name": "KeyCurrencyParent", "rect": { "size": [232, 232] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -84], "size": [136, 136], "sprite": "UI/Sprites/Voting/icon_key" },
              { "use": "UI/Kit/Label", "name": "KeyText", "anchor": "bottom", "at": [0, 40], "size": [208, 64], "fontSize": 44 } ] } ] },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "anchor": "bottom", "at": [0, 64], "size": [400, 120], "key": "collect", "label": "COLLECT", "onClick": "VotingSetRewardFanfare.OnCollectButtonTapped" } ] }
