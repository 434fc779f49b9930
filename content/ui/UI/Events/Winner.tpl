{ "use": "UI/Kit/Image", "name": "Winner", "pivot": [0.5, 0], "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": ".", "isBust": true } ] }
