{ "use": "UI/Kit/HudMenu", "name": "NewsMenu", "title": "NEWS", "key": "news_header", "size": [1560, 888],
  "components": [ "NewsMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "Summaries", "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [544, 0], "margins": [0, 0, 0, -4], "spacing": 16, "padding": [8, 16, 8, 16],
      "content": [ { "use": "UI/Menu/NewsRow", "name": "Summary", "active": false } ] },
    { "name": "LoadMoreIcon", "active": false, "rect": { "anchor": "bottomLeft", "at": [272, 48], "size": [88, 88] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_cream", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Spinner", "at": [0, 3], "size": [56, 56] } ] },
    { "use": "UI/Kit/RoundButton", "name": "ToTopButton", "active": false, "anchor": "bottomLeft", "at": [500, 48], "size": [84, 84], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_up", "iconSize": [44, 44], "onClick": "NewsMenuUIScript.ScrollToTop" },
    { "name": "DisplayedFeed", "active": false, "rect": { "anchor": "stretch", "margins": [572, 8, 12, 12] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false },
        { "type": "NewsFeedPost", "linkText": "LinkButton/Open/Base/Label" },
        { "type": "VerticalLayout", "padding": [12, 12, 12, 12], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/ScrollList", "name": "WholePost", "components": [ { "type": "LayoutElement", "flexibleHeight": 1 } ], "spacing": 12, "padding": [16, 12, 16, 24],
          "change": { "Viewport/Content": {
            "components": [ { "type": "VerticalLayout", "controlsHeight": true } ],
            "children": [
              { "name": "Top", "rect": { "size": [848, 500] }, "components": [ { "type": "LayoutElement", "preferredHeight": 500 } ],
                "children": [
                  { "name": "Window", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 416] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#E8EEF0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                    "children": [
                      { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "components": [ { "type": "Image", "keepsAspect": false, "overflows": true } ] },
                      { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false },
                      { "use": "UI/Kit/Spinner", "name": "LoadingIcon" } ] },
                  { "name": "LabelBackground", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [20, -20], "size": [220, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "raycastTarget": false } ],
                    "children": [ { "use": "UI/Kit/Label", "name": "LabelText", "anchor": "stretch", "margins": [12, 4, 12, 4], "fontSize": 30, "style": "WhiteText_Outline" } ] },
                  { "use": "UI/Kit/Label", "name": "HeaderText", "anchor": "stretchBottom", "pivot": [0, 0], "at": [8, 0], "size": [-192, 72], "fontSize": 48, "align": "MiddleLeft" },
                  { "use": "UI/Kit/Label", "name": "DateText", "anchor": "bottomRight", "pivot": [1, 0], "at": [-8, 8], "size": [168, 48], "fontSize": 30, "align": "MiddleRight", "style": "GreyText" } ] },
              { "use": "UI/Kit/Label", "name": "BodyText", "fontSize": 34, "align": "UpperLeft", "bold": false, "components": [ { "type": "Text", "bestFit": false } ] } ] } } },
        { "name": "LinkButton", "components": [ { "type": "LayoutElement", "preferredHeight": 132 } ],
          "children": [ { "use": "UI/Kit/Button", "name": "Open", "at": [0, 4], "size": [440, 108], "onClick": "NewsFeedPost.OnLinkClicked" } ] } ] },
    { "use": "UI/Kit/Label", "name": "noNews", "active": false, "at": [0, 0], "size": [900, 160], "fontSize": 40, "style": "GreyText", "text": "There is no news right now. Look in again later!", "key": "noNews_label" },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "at": [0, 0], "size": [120, 120] } ] }
