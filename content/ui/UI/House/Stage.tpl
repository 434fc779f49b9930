{ "name": "Stage",
  "children": [
    { "name": "Game",
      "components": [
        { "type": "GameManagerScript", "houseCamera": "Main Camera", "flights": "Main Camera",
          "visibility": ".", "looks": ".", "highlight": ".", "interiorLights": "interiorLights", "exteriorLights": "exteriorLights",
          "backgroundOwned": "#BFE3F2", "backgroundNotOwned": "#CBE6EA", "backgroundList": "#F6E3B8" },
        "HouseVisibility", "RenovationLooks", "HouseHighlight" ] },

    { "name": "Main Camera", "at": [40, 25, 40], "turn": [25, 225, 0],
      "components": [ { "type": "Camera", "isMain": true, "fieldOfView": 20, "nearPlane": 1, "farPlane": 1000, "background": "#BFE3F2", "fillsSides": true }, "Body", "CameraManagerScript",
        { "type": "HouseCamera" }, { "type": "HouseFlights", "houseCamera": "." } ] },

    { "name": "exteriorLights", "children": [
      { "name": "Sun", "turn": [38, 212, 0],
        "components": [ { "type": "DirectionalLight", "color": "#FFD89E", "intensity": 2.4, "shadow": 1 }, { "type": "Ambience", "sky": "#90A8DA", "ground": "#CCA08A", "fogColor": "#D5DFF0", "fogStart": 75, "fogEnd": 360, "clearing": -100, "low": 0.15, "cloud": 0.5, "spot": [7, 0, 8], "spotlight": 1, "isOnFilm": true, "dusk": "#3A58A028" } ] } ] },
    { "name": "Surroundings", "components": [ "Surroundings" ] },
    { "name": "interiorLights", "active": false, "children": [
      { "name": "Lamp", "turn": [48, 205, 0],
        "components": [ { "type": "DirectionalLight", "color": "#FFE6C2", "intensity": 1.3, "shadow": 0.8 }, { "type": "Ambience", "sky": "#F0E3DA", "ground": "#E0BEA6", "front": 0.29, "low": 0.05, "isOnFilm": true } ] },
      { "name": "Noon", "active": false, "turn": [62, 205, 0],
        "components": [ { "type": "DirectionalLight", "color": "#FFF1DC", "intensity": 0.8, "shadow": 0.5 }, { "type": "Ambience", "sky": "#CDC9CB", "ground": "#C4B09C", "front": 0.1, "isOnFilm": true } ] } ] },

    { "name": "Touch", "components": [ "GestureListener", "HouseGestures" ] } ] }
