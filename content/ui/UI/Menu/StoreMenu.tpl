{ "name": "StoreMenu", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "StoreUIScript_NoneDev", "fullStore": "FullStore", "storeScrollRect": "FullStore/Shelves", "limitedTimeOffer": "FullStore/Shelves/Viewport/Content/Offers/limitedTimeOffer" } ],
  "children": [
    { "name": "FullStore", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "color": "#83C4B6" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Wall", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/store", "components": [ { "type": "Image", "overflows": true } ] },
        { "use": "UI/Kit/ScrollRow", "name": "Shelves", "anchor": "stretch", "margins": [0, 20, 0, 168], "spacing": 44,
          "content": [
            { "name": "Offers", "rect": { "size": [440, 880] },
              "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
              "children": [ { "use": "UI/Store/Offer", "name": "limitedTimeOffer", "size": [440, 880] } ] },
            { "use": "UI/Store/Shelf", "name": "heartsShelf", "size": [1236, 880], "title": "Hearts", "key": "hearts", "cellSize": [297, 384], "change": { "Goods": { "components": [ { "type": "GridLayout", "alignment": "Bottom" } ] } },
              "children": [ { "use": "UI/Store/Plank", "name": "Middle", "at": [36, -453], "size": [132, 56] } ],
              "goods": [
                { "use": "UI/Store/BestCard", "name": "Truckload", "ignoresLayout": true, "anchor": "topLeft", "pivot": [0, 1], "item": "Truckload_of_Hearts", "components": [ "LayoutElement" ] },
                { "use": "UI/Store/ItemCard", "name": "Crate", "ignoresLayout": true, "anchor": "topRight", "pivot": [1, 1], "size": [297, 384], "item": "Crate_of_Hearts", "tint": "#FFC2B4", "iconSize": [264, 196], "components": [ "LayoutElement" ] },
                { "use": "UI/Store/ItemCard", "name": "Pinch", "item": "Pinch_of_Hearts", "tint": "#FFF0EC", "iconSize": [136, 136] },
                { "use": "UI/Store/ItemCard", "name": "Handful", "item": "Handful_of_Hearts", "tint": "#FFE6DF", "iconSize": [190, 190] },
                { "use": "UI/Store/ItemCard", "name": "Bottle", "item": "Bottle_of_Hearts", "tint": "#FFDBD1", "iconSize": [240, 178] },
                { "use": "UI/Store/ItemCard", "name": "Basket", "item": "Basket_of_Hearts", "tint": "#FFCFC3", "iconSize": [256, 188] } ] },
            { "name": "elbowGreaseShelf", "rect": { "size": [560, 880] },
              "components": [ { "type": "HorizontalLayout", "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
              "children": [
                { "name": "elbowGreaseGoods", "rect": { "size": [560, 800] }, "components": [ { "type": "GridLayout", "cellSize": [560, 256], "spacing": [16, 16], "alignment": "Top" } ],
                  "children": [
                    { "use": "UI/Store/ItemRow", "name": "Tenth", "item": "Sweat_Tenth" },
                    { "use": "UI/Store/ItemRow", "name": "Half", "item": "Sweat_Half" },
                    { "use": "UI/Store/ItemRow", "name": "Full", "item": "Sweat_Full" },
                    { "use": "UI/Store/Plank", "name": "Upper", "at": [0, -238], "ignoresLayout": true, "components": [ "LayoutElement" ] },
                    { "use": "UI/Store/Plank", "name": "Lower", "at": [0, -510], "ignoresLayout": true, "components": [ "LayoutElement" ] } ] },
                { "use": "UI/Store/FullStorage", "name": "fullStorage", "active": false },
                { "use": "UI/Store/Sign", "name": "Sign", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "stretchTop", "at": [0, -32], "size": [-16, 64], "title": "Elbow Grease", "key": "elbowGrease" } ] },
            { "use": "UI/Store/Shelf", "name": "workerShelf", "size": [560, 880], "title": "Contractors", "key": "contractors_label", "cellSize": [560, 800],
              "goods": [
                { "use": "UI/Store/ItemPoster", "name": "Worker", "item": "Worker" } ] },
            { "use": "UI/Store/Shelf", "name": "crateShelf", "size": [904, 880], "title": "Crates", "key": "crates_label", "cellSize": [440, 800],
              "goods": [
                { "use": "UI/Store/ItemPoster", "name": "mysteryCrate", "item": "allLootbox" },
                { "use": "UI/Store/ItemPoster", "name": "swatchCrate", "item": "colorLootbox" } ] },
            { "use": "UI/Store/Shelf", "name": "ticketShelf", "size": [560, 880], "title": "Quick Fix Tickets", "key": "quickFixTickets_label", "cellSize": [560, 256],
              "children": [ { "use": "UI/Store/Plank", "name": "Upper", "at": [0, -318] }, { "use": "UI/Store/Plank", "name": "Lower", "at": [0, -590] } ],
              "goods": [
                { "use": "UI/Store/TicketRow", "name": "Few", "item": "Tickets_0" },
                { "use": "UI/Store/TicketRow", "name": "More", "item": "Tickets_1" },
                { "use": "UI/Store/TicketRow", "name": "Many", "item": "Tickets_2" } ] },
            { "use": "UI/Store/StagingShelf", "name": "stagingShelf", "category": "staging", "key": "storeCategory_staging_intro_header" },
            { "use": "UI/Store/StagingShelf", "name": "constructionShelf", "category": "construction", "key": "storeCategory_construction_intro_header" },
            { "use": "UI/Store/StagingShelf", "name": "roomShelf", "category": "stagingRoom", "key": "storeCategory_stagingRoom_intro_header" },
            { "use": "UI/Store/DecorShelf", "name": "decorShelf" } ] },
        { "use": "UI/Store/Plank", "name": "Counter", "anchor": "stretchMiddle", "pivot": [0.5, 0.5], "at": [0, -528] },
        { "use": "UI/Kit/Image", "name": "Awning", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 168], "sprite": "UI/Sprites/UI/awning", "components": [ { "type": "Image", "keepsAspect": false } ] },
        { "name": "Sign", "rect": { "anchor": "topLeft", "pivot": [0, 0.5], "at": [32, -64], "size": [320, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [32, 12, 32, 6], "key": "store_button", "text": "STORE", "fontSize": 52, "style": "WhiteText_Outline" } ] },
        { "use": "UI/Kit/Label", "name": "Privacy", "anchor": "bottomRight", "pivot": [1, 0], "at": [-24, 0], "size": [320, 40], "key": "privacy_button", "text": "Privacy", "fontSize": 28, "align": "MiddleRight", "style": "WhiteText",
          "components": [ { "type": "Text", "raycastTarget": true }, { "type": "Button", "onClick": "StoreUIScript_NoneDev.OpenUrlPrivacyPolicy" } ] } ] },

    { "use": "UI/Kit/Panel", "name": "storeEndcap", "anchor": "center", "at": [0, -52], "size": [1480, 872],
      "components": [ { "type": "StoreEndcapUIScript", "limitedTimeOffer": "Panel/Content/Highlight/Offer", "highlightedItem": "Panel/Content/Highlight/Item",
        "buyBloodButton": [ "Panel/Content/Goods/Hearts/Hearts0", "Panel/Content/Goods/Hearts/Hearts1", "Panel/Content/Goods/Hearts/Hearts2" ],
        "buySoftCurrencyButton": [ "Panel/Content/Goods/ElbowGrease/Grease0", "Panel/Content/Goods/ElbowGrease/Grease1", "Panel/Content/Goods/ElbowGrease/Grease2" ],
        "smallStoreItem": [ "Panel/Content/Goods/Small/Small0", "Panel/Content/Goods/Small/Small1", "Panel/Content/Goods/Small/Small2" ] } ],
      "change": { "Panel": { "children": [
        { "use": "UI/Kit/Header", "name": "Header", "key": "store_button", "title": "STORE" },
        { "name": "Content", "rect": { "anchor": "stretch", "margins": [36, 36, 36, 116] }, "children": [
          { "name": "Highlight", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [404, 0] }, "children": [
            { "use": "UI/Store/Offer", "name": "Offer", "active": false, "anchor": "stretch" },
            { "use": "UI/Store/ItemPoster", "name": "Item", "anchor": "stretch" } ] },
          { "name": "Goods", "rect": { "anchor": "topRight", "pivot": [1, 1], "size": [984, 616] }, "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsHeight": true } ], "children": [
          { "name": "Hearts", "rect": { "size": [984, 356] }, "components": [ { "type": "LayoutElement", "preferredHeight": 356, "flexibleHeight": 2 }, { "type": "HorizontalLayout", "spacing": 16, "controlsHeight": true, "expandsHeight": true } ], "children": [
            { "use": "UI/Store/SmallCard", "name": "Hearts0", "tint": "#FFD9CF", "iconSize": [176, 168] }, { "use": "UI/Store/SmallCard", "name": "Hearts1", "tint": "#FFBFB1", "iconSize": [224, 200] }, { "use": "UI/Store/SmallCard", "name": "Hearts2", "tint": "#FFD767", "iconSize": [252, 226] } ] },
          { "name": "ElbowGrease", "rect": { "size": [984, 64] }, "components": [ { "type": "LayoutElement", "preferredHeight": 64 }, { "type": "HorizontalLayout", "spacing": 16 } ], "children": [
            { "use": "UI/Store/Strip", "name": "Grease0" }, { "use": "UI/Store/Strip", "name": "Grease1" }, { "use": "UI/Store/Strip", "name": "Grease2" } ] },
          { "name": "Small", "rect": { "size": [984, 180] }, "components": [ { "type": "LayoutElement", "preferredHeight": 180, "flexibleHeight": 1 }, { "type": "HorizontalLayout", "spacing": 16, "controlsHeight": true, "expandsHeight": true } ], "children": [
            { "use": "UI/Store/Chip", "name": "Small0" }, { "use": "UI/Store/Chip", "name": "Small1" }, { "use": "UI/Store/Chip", "name": "Small2" } ] } ] },
          { "use": "UI/Kit/Button", "name": "ViewMore", "anchor": "bottomRight", "pivot": [1, 0], "size": [984, 92], "key": "viewMore_button", "label": "SEE THE WHOLE STORE", "onClick": "StoreUIScript_NoneDev.ViewMore" } ] } ] } } },

    { "use": "UI/Store/Bill", "name": "popout" } ] }
