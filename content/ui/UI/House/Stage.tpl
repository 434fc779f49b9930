{ "name": "Stage",
  "children": [
    { "name": "Game",
      "components": [
        { "type": "GameManagerScript", "houseCamera": "Main Camera", "flights": "Main Camera",
          "visibility": ".", "looks": ".", "highlight": ".", "interiorLights": "interiorLights", "exteriorLights": "exteriorLights",
          "backgroundOwned": "#A9DDF6", "backgroundNotOwned": "#A9DDF6", "backgroundList": "#F6E3B8" },
        "HouseVisibility", "RenovationLooks", "HouseHighlight" ] },

    { "name": "Main Camera", "at": [40, 25, 40], "turn": [25, 225, 0],
      "components": [ { "type": "Camera", "isMain": true, "fieldOfView": 20, "nearPlane": 1, "farPlane": 1000, "background": "#A9DDF6", "fillsSides": true }, "Body", "CameraManagerScript",
        { "type": "HouseCamera" }, { "type": "HouseFlights", "houseCamera": "." } ] },

    { "name": "exteriorLights", "children": [
      { "name": "Sun",
        "components": [ { "type": "DirectionalLight", "shadow": 1 }, "Ambience" ] } ] },
    { "name": "Surroundings", "components": [ "Surroundings", "Weather", "Disrepair" ] },
    { "name": "interiorLights", "active": false, "children": [
      { "name": "Lamp", "turn": [48, 205, 0],
        "components": [ { "type": "DirectionalLight", "color": "#FFD08C", "intensity": 1.42, "shadow": 0.86 }, { "type": "Ambience", "sky": "#BFC2E4", "ground": "#CDA79A", "front": 0.24, "cloud": 0.1 } ] },
      { "name": "Noon", "active": false, "turn": [62, 205, 0],
        "components": [ { "type": "DirectionalLight", "color": "#FFF1DC", "intensity": 0.52, "shadow": 0.5 }, { "type": "Ambience", "sky": "#CDC9CB", "ground": "#C4B09C", "front": 0.1, "cloud": 0.1 } ] } ] },

    { "name": "Touch", "components": [ "GestureListener", "HouseGestures" ] } ] }
