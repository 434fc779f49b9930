#pragma once
#include <array>
#include <cstdint>
#include <memory>

#include "engine/audio/Sound.h"

struct _Mix_Music;

namespace engine {

// The loudspeaker. It opens with a window; without one, everything is silent. Only one song plays at a time:
// a second one takes the place of the first.
class AudioOutput {
 public:
  // A sound that was started. Once it has ended, its place may belong to another one.
  struct Voice {
    int place = -1;
    uint32_t number = 0;
  };

  static AudioOutput& Get();
  AudioOutput(const AudioOutput&) = delete;
  ~AudioOutput();

  Voice Play(const SoundPtr& sound, float volume, bool loop);
  void SetVolume(const Voice& voice, float volume);
  void Stop(const Voice& voice);
  void Mute(bool muted);  // everything plays on, unheard

 private:
  static constexpr int kEffects = 32, kSong = kEffects;
  struct Place {
    uint32_t number = 0;
    SoundPtr sound;  // alive as long as the mixer may read it
  };

  AudioOutput();
  int PlayEffect(const Sound& sound, bool loop);
  int PlaySong(const Sound& sound, bool loop);
  bool IsCurrent(const Voice& voice) const;

  bool open_ = false;
  uint32_t lastNumber_ = 0;
  std::array<Place, kEffects + 1> places_;
  _Mix_Music* song_ = nullptr;
};

}  // namespace engine
