#pragma once
#include <vector>

#include "engine/audio/AudioOutput.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays its clip, and any number of other sounds over it. Time counts as if all could be heard, also when
// muted or on a machine without sound.
class AudioSource : public Component {
 public:
  SoundPtr clip;
  float volume = 1;  // of all that it plays, also of what is playing now
  bool mute = false;
  bool loop = false;
  bool playOnEnable = false;

  void Play();  // from the start; nothing while it is disabled or has no clip
  void PlayOnce(const SoundPtr& sound, float loudness = 1);
  void Stop();
  bool IsPlaying() const;
  Task Fade(float toVolume, float seconds);

 private:
  struct Playing {
    AudioOutput::Voice voice;
    float loudness;
    double end;  // seconds of the unscaled clock
    bool isClip;
  };

  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override { Stop(); }

  void Start(const SoundPtr& sound, float loudness, bool isClip);
  float Loudness(float loudness) const { return mute ? 0 : volume * loudness; }

  std::vector<Playing> playing_;
};

}  // namespace engine
