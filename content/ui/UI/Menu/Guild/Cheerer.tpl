{ "name": "Cheerer", "rect": { "size": [408, 470], "pivot": [0.5, 0] },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face", "pose": "bust_" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Face", "anchor": "bottom", "at": [0, 272], "size": [202, 202] },
    { "use": "UI/Kit/Image", "name": "Glad", "active": false, "anchor": "bottom", "at": [0, 272], "size": [202, 202] },
    { "use": "UI/Kit/Image", "name": "Calm", "anchor": "bottom", "at": [0, 221], "size": [408, 306], "components": [ "LargePicture" ] },
    { "use": "UI/Kit/Image", "name": "Cheers", "active": false, "anchor": "bottom", "at": [0, 221], "size": [408, 306], "components": [ "LargePicture" ] } ],
  "exposes": { "calm": "Calm:LargePicture.picture", "cheers": "Cheers:LargePicture.picture" } }
