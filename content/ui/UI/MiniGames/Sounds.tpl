{ "name": "Sounds", "components": [ "MiniGameAudioManager" ],
  "children": [ { "name": "SFX", "components": [ "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource", "AudioSource" ] } ] }
