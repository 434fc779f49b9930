#pragma once
#include <map>
#include <vector>

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"
#include "hub/UISoundType.h"

namespace casmora {

// The sources of music and sounds with the player's two settings. Its object has the children "Music",
// "loopSFX" and "SFX", whose sources all play short sounds.
class AudioManagerBase : public Component {
 public:
  static void SetMusicEnabled(bool enabled);
  static void SetSFXEnabled(bool enabled);
  static bool IsMusicEnabled();
  static bool IsSFXEnabled();

  void ToggleMusic();
  void ToggleSFX();
  bool MusicMuted() const;
  bool SFXMuted() const;
  void PauseSounds(bool pause);              // around adverts
  void PlayAudioClip(const SoundPtr& clip);  // once in a frame; dropped when all sources are busy

 protected:
  void OnCreate() override;
  void OnStart() override;

  Ref<AudioSource> music, loopSFX;
  std::vector<Ref<AudioSource>> sfx;

 private:
  std::map<const Sound*, int64_t> lastAsked_;  // in which frame
};

// The usual clicks, to be bound to buttons in scene data.
class AudioComponent : public Component {
 public:
  void PlaySound_Select() { PlayUISound(UISoundType::SELECT_ALT); }
  void PlaySound_Click() { PlayUISound(UISoundType::CLICK_EXTRA_02); }
  void PlaySound_Click_Locked() { PlayUISound(UISoundType::CLICK_LOCKED); }
  void PlaySound_Toggle() { PlayUISound(UISoundType::OPTIONS_TOGGLE); }
  void PlaySound_Close() { PlayUISound(UISoundType::CLOSE_BACK); }
};

}  // namespace casmora
