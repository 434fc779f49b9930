{ "name": "SoftCurrencyCollectionIcon", "rect": {},
  "components": [ { "type": "Canvas", "sortingOrder": -9 }, { "type": "SoftCurrencyCollectIconScript", "iconBase": "IconBase" }, "BehindVeil" ],
  "children": [
    { "name": "IconBase", "rect": { "anchor": "bottomLeft", "pivot": [-1.3, 0.7], "size": [112, 112] },
      "components": [ { "type": "Animator", "controller": "UI/HUD/Bob" } ],
      "children": [
        { "name": "Icon", "rect": { "anchor": "stretch" }, "children": [
          { "use": "UI/Kit/Image", "name": "IconVFX", "active": false, "anchor": "stretch", "margins": [-36, -36, -36, -36], "sprite": "UI/Sprites/UI/glow_gold" },
          { "name": "ElbowGreaseIcon", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_cream" }, "Button" ],
            "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [22, 24, 22, 20], "sprite": "UI/Sprites/Store Icons/icon_tears02" } ] },
          { "name": "LockedIcon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_grey", "raycastTarget": false } ],
            "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [26, 28, 26, 24], "sprite": "UI/Sprites/HUD/lock" } ] } ] } ] } ],
  "exposes": { "onTap": "IconBase/Icon/ElbowGreaseIcon:Button.onClick" } }
