{ "name": "Audio", "components": [ "AudioManager" ],
  "children": [
    { "name": "Music", "components": [ { "type": "AudioSource", "loop": true, "volume": 0.5 } ] },
    { "name": "loopSFX", "components": [ { "type": "AudioSource", "loop": true } ] },
    { "name": "SFX", "components": [ "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource" ] } ] }
