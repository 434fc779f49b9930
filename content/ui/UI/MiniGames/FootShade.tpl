{ "use": "UI/Kit/Image", "name": "Shade", "size": [160, 44], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A2010A0" }
