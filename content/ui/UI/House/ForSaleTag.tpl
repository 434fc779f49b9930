{ "name": "ForSaleTag", "rect": { "size": [0, 0] },
  "components": [ { "type": "Animator", "controller": "UI/House/ForSaleTag" } ],
  "children": [
    { "name": "Swing", "rect": { "size": [0, 0] },
      "children": [ { "use": "UI/Kit/Image", "name": "Tag", "at": [0, -78], "size": [190, 190], "sprite": "UI/Sprites/Things/tag" } ] } ] }
