{ "use": "UI/Kit/Popup", "name": "PropDetails", "panelSize": [1040, 668], "closesByTapOutside": true,
  "components": [ { "type": "PropDetailsUIScript", "headerText": "Panel/Header/Title", "priceText": "Panel/Content/Buttons/buyButton/Base/Label" } ],
  "content": [
    { "name": "Picture", "rect": { "anchor": "left", "at": [196, 66], "size": [360, 360] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "propImage", "anchor": "stretch", "margins": [14, 14, 14, 14] },
        { "use": "UI/Kit/Image", "name": "amazonsChoiceImage", "active": false, "anchor": "topLeft", "at": [20, -20], "size": [84, 84], "sprite": "UI/Sprites/Things/done" } ] },
    { "name": "Words", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-12, 0], "size": [544, 372] },
      "components": [ { "type": "VerticalLayout", "spacing": 20, "alignment": "Left", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "titleText", "fontSize": 46, "align": "MiddleLeft" },
        { "name": "starsPanel", "active": false, "rect": { "size": [264, 48] },
          "components": [ { "type": "HorizontalLayout", "alignment": "Left", "spacing": 6 } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Star0", "size": [48, 48], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage0", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star1", "size": [48, 48], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage1", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star2", "size": [48, 48], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage2", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star3", "size": [48, 48], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage3", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] },
            { "use": "UI/Kit/Image", "name": "Star4", "size": [48, 48], "sprite": "UI/Sprites/UI/star_empty", "children": [ { "use": "UI/Kit/Image", "name": "starImage4", "anchor": "stretch", "sprite": "UI/Sprites/UI/star", "components": [ { "type": "Image", "fill": "Horizontal" } ] } ] } ] },
        { "use": "UI/Kit/Label", "name": "ratingsText", "active": false, "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "descriptionText", "fontSize": 38, "align": "MiddleLeft" } ] },
    { "name": "Buttons", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 108] },
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 24 } ],
      "children": [
        { "use": "UI/Kit/ButtonCoral", "name": "removeButton", "size": [360, 104], "label": "TAKE BACK", "key": "prop_remove_button", "onClick": "PropDetailsUIScript.OnRemoveButtonTapped" },
        { "use": "UI/Kit/Button", "name": "swapButton", "size": [360, 104], "label": "SWAP", "key": "prop_swap_button", "onClick": "PropDetailsUIScript.OnSwapButtonTapped" },
        { "use": "UI/Kit/PriceButton", "name": "buyButton", "size": [300, 104], "icon": "UI/Sprites/Things/heart", "onClick": "PropDetailsUIScript.OnBuyButtonTapped" },
        { "use": "UI/Kit/Button", "name": "amazonButton", "active": false, "size": [440, 104], "label": "BUY ON AMAZON", "key": "prop_buy_on_amazon_button", "onClick": "PropDetailsUIScript.OnViewButtonTapped" },
        { "use": "UI/Kit/Button", "name": "ravurerButton", "active": false, "size": [440, 104], "label": "BUY ON RAVURER", "key": "prop_buy_on_ravurer_button", "onClick": "PropDetailsUIScript.OnViewButtonTapped" } ] } ] }
