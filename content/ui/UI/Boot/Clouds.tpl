{
 "name": "Clouds",
 "components": [
  "CanvasGroup",
  {
   "type": "Animator",
   "controller": "UI/Boot/Clouds"
  },
  "AnimEvents"
 ],
 "rect": {
  "anchor": "stretch"
 },
 "children": [
  {
   "name": "Sky",
   "rect": {
    "anchor": "stretch"
   },
   "components": [
    "CanvasGroup",
    {
     "type": "Image",
     "color": "#BFE3F2"
    }
   ]
  },
  {
   "name": "Left",
   "rect": {
    "anchor": "stretch"
   },
   "children": [
    {
     "name": "Cloud0",
     "rect": {
      "anchor": "center",
      "at": [
       -980,
       420
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud1",
     "rect": {
      "anchor": "center",
      "at": [
       -700,
       470
      ],
      "size": [
       620,
       372
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud2",
     "rect": {
      "anchor": "center",
      "at": [
       -420,
       450
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud3",
     "rect": {
      "anchor": "center",
      "at": [
       -150,
       480
      ],
      "size": [
       520,
       312
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud4",
     "rect": {
      "anchor": "center",
      "at": [
       -1020,
       180
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud5",
     "rect": {
      "anchor": "center",
      "at": [
       -760,
       230
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud6",
     "rect": {
      "anchor": "center",
      "at": [
       -520,
       210
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud7",
     "rect": {
      "anchor": "center",
      "at": [
       -980,
       -60
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud8",
     "rect": {
      "anchor": "center",
      "at": [
       -700,
       -30
      ],
      "size": [
       620,
       372
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud9",
     "rect": {
      "anchor": "center",
      "at": [
       -1000,
       -300
      ],
      "size": [
       800,
       480
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud10",
     "rect": {
      "anchor": "center",
      "at": [
       -720,
       -280
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud11",
     "rect": {
      "anchor": "center",
      "at": [
       -440,
       -330
      ],
      "size": [
       600,
       360
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud12",
     "rect": {
      "anchor": "center",
      "at": [
       -180,
       -420
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud13",
     "rect": {
      "anchor": "center",
      "at": [
       -940,
       -500
      ],
      "size": [
       800,
       480
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud14",
     "rect": {
      "anchor": "center",
      "at": [
       -620,
       -520
      ],
      "size": [
       720,
       432
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud15",
     "rect": {
      "anchor": "center",
      "at": [
       -320,
       -540
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    }
   ]
  },
  {
   "name": "Right",
   "rect": {
    "anchor": "stretch"
   },
   "children": [
    {
     "name": "Cloud0",
     "rect": {
      "anchor": "center",
      "at": [
       980.6,
       445
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud1",
     "rect": {
      "anchor": "center",
      "at": [
       709.0,
       495
      ],
      "size": [
       620,
       372
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud2",
     "rect": {
      "anchor": "center",
      "at": [
       437.4,
       475
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud3",
     "rect": {
      "anchor": "center",
      "at": [
       175.5,
       505
      ],
      "size": [
       520,
       312
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud4",
     "rect": {
      "anchor": "center",
      "at": [
       1019.4,
       205
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud5",
     "rect": {
      "anchor": "center",
      "at": [
       767.1999999999999,
       255
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud6",
     "rect": {
      "anchor": "center",
      "at": [
       534.4,
       235
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud7",
     "rect": {
      "anchor": "center",
      "at": [
       980.6,
       -35
      ],
      "size": [
       760,
       456
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud8",
     "rect": {
      "anchor": "center",
      "at": [
       709.0,
       -5
      ],
      "size": [
       620,
       372
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud9",
     "rect": {
      "anchor": "center",
      "at": [
       1000.0,
       -275
      ],
      "size": [
       800,
       480
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud10",
     "rect": {
      "anchor": "center",
      "at": [
       728.4,
       -255
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud11",
     "rect": {
      "anchor": "center",
      "at": [
       456.8,
       -305
      ],
      "size": [
       600,
       360
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud12",
     "rect": {
      "anchor": "center",
      "at": [
       204.6,
       -395
      ],
      "size": [
       560,
       336
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud13",
     "rect": {
      "anchor": "center",
      "at": [
       941.8,
       -475
      ],
      "size": [
       800,
       480
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud14",
     "rect": {
      "anchor": "center",
      "at": [
       631.4,
       -495
      ],
      "size": [
       720,
       432
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Cloud15",
     "rect": {
      "anchor": "center",
      "at": [
       340.4,
       -515
      ],
      "size": [
       640,
       384
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/cloud",
       "raycastTarget": false
      }
     ]
    }
   ]
  },
  {
   "name": "Progress",
   "rect": {
    "anchor": "center",
    "at": [
     0,
     -20
    ],
    "size": [
     900,
     300
    ]
   },
   "components": [
    "CanvasGroup"
   ],
   "children": [
    {
     "name": "Logo",
     "rect": {
      "at": [
       0,
       170
      ],
      "size": [
       486,
       270
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/logo",
       "raycastTarget": false
      }
     ]
    },
    {
     "name": "Bar",
     "rect": {
      "at": [
       0,
       -20
      ],
      "size": [
       620,
       44
      ]
     },
     "components": [
      {
       "type": "Image",
       "sprite": "UI/Sprites/UI/bar_back",
       "raycastTarget": false
      }
     ],
     "children": [
      {
       "name": "inGameLoadingScreenProgressBar",
       "rect": {
        "anchor": "stretch",
        "margins": [
         5,
         5,
         5,
         5
        ]
       },
       "components": [
        {
         "type": "Image",
         "sprite": "UI/Sprites/UI/bar_teal",
         "fill": "Horizontal",
         "fillAmount": 0,
         "raycastTarget": false
        }
       ]
      }
     ]
    },
    {
     "name": "inGameLoadingScreenProgressText",
     "rect": {
      "anchor": "center",
      "at": [
       0,
       -80
      ],
      "size": [
       400,
       60
      ]
     },
     "components": [
      {
       "type": "Text",
       "text": "0%",
       "fontSize": 40,
       "bold": true,
       "alignment": "MiddleCenter",
       "color": "#4A3728",
       "raycastTarget": false
      },
      {
       "type": "CMTextUIHelper",
       "customTextSize": "40",
       "currentColorType": "DarkBrownText"
      }
     ]
    }
   ]
  }
 ]
}