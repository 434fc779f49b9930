#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"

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
  void PlayAudioClip(const SoundPtr& clip);  // dropped when all sources are busy

 protected:
  void OnCreate() override;
  void OnStart() override;

  Ref<AudioSource> music, loopSFX;
  std::vector<Ref<AudioSource>> sfx;
};

class AudioManager : public AudioManagerBase {
 public:
  enum class SongType { MAIN, RENOVATING, FOR_SALE, HOUSERUSH };

  // Animations call sounds by their numbers.
  // clang-format off
  enum class UISoundType {
    DIALOGUE_NEXT, DIALOGUE_POPUP, FANFARE_BUY_HOUSE, FANFARE_GENERIC_01, FANFARE_SELL_HOUSE, CLICK_EXTRA_02,
    CLICK_LOCKED, CLOSE_BACK, QUILLON_OPEN, OPTIONS_OPEN, OPTIONS_TOGGLE, SELECT_ALT, SIDEBAR_SWAP_CATEGORY,
    SIDEBAR_CHOOSE, SIDEBAR_OFFER_ADDED, SIDEBAR_OFFERS_LIST, SIDEBAR_RENOVATE, SIDEBAR_RENOVATION_LIST,
    SIDEBAR_SWAP_TECHNOLOGY, SWEAT_FILL, SWEAT_FILL_SMALL, SWEAT_TOUCH, TASK_COMPLETE, TASK_EXPAND,
    FANFARE_GENERIC_02, TASK_FINISHED, TASK_MINIMIZE, WINDOW_POPUP_SMALL, WINDOW_POPUP_MEDIUM,
    WINDOW_POPUP_FULLSCREEN, OFFER_ADDED, OFFER_DECLINED, TASK_CANCEL, TASK_CONFIRM_ALT, SELECT_CITY_BUTTON,
    CAMERA_SHUTTER_BUTTON, TASK_FINISH_NOW_COMPLETE, CAR_HONK, BIDDING_WAR_END, BIDDING_WAR_START,
    EMOJI_MALE_1_LAUGH_02, EMOJI_MALE_2_LAUGH_07, EMOJI_MALE_1_SIGH_05, EMOJI_MALE_1_SIGH_01, EMOJI_MALE_1_SIGH_02,
    EMOJI_MALE_1_SIGH_04, EMOJI_MALE_1_ANGRY_05, EMOJI_MALE_1_ANGRY_06, EMOJI_MALE_1_THINKING_01,
    EMOJI_MALE_1_THINKING_02, EMOJI_MALE_1_THINKING_03, EMOJI_FEMALE_1_LAUGH_01, EMOJI_FEMALE_1_LAUGH_02,
    EMOJI_FEMALE_1_LAUGH_03, EMOJI_FEMALE_2_ANGRY_02, EMOJI_FEMALE_1_ANGRY_03, EMOJI_FEMALE_1_ANGRY_04,
    EMOJI_FEMALE_1_THINKING_01, EMOJI_FEMALE_1_THINKING_02, EMOJI_FEMALE_1_THINKING_03, EMOJI_FEMALE_1_THINKING_04,
    EMOJI_FEMALE_1_THINKING_05, EMOJI_FEMALE_1_SIGH_01, EMOJI_FEMALE_1_SIGH_05, EMOJI_FEMALE_2_SIGH_01,
    EMOJI_FEMALE_2_SIGH_03, EMOJI_FEMALE_2_SIGH_05, EMOJI_MALE_1_SCREAM_01, EMOJI_MALE_2_SCREAM_01,
    EMOJI_MALE_2_SIGH_02, EMOJI_MALE_1_LAUGH_09, EMOJI_FEMALE_1_SCREAM_02, EMOJI_FEMALE_2_SCREAM_02,
    EMOJI_FEMALE_1_LAUGH_05,
  };
  // clang-format on

  AudioManager();
  ~AudioManager() override;

  static AudioManager* S();
  static void Play(UISoundType sound);  // also when there is no audio manager yet

  void PlayUISound(UISoundType sound);
  void PlaySong(SongType song);  // fades over; does nothing while it plays already
  void StopSong();

  // The clips of a sound bundle, and their file names in lower case.
  void LoadAudio(const std::vector<std::pair<std::string, SoundPtr>>& clips);

 protected:
  void OnCreate() override;

 private:
  Task ChangeSong(SoundPtr next);
  void ChangeTo(SoundPtr song);

  struct Running;
  std::unique_ptr<Running> running_;
};

// The usual clicks, to be bound to buttons in scene data.
class AudioComponent : public Component {
 public:
  void PlaySound_Select() { AudioManager::Play(AudioManager::UISoundType::SELECT_ALT); }
  void PlaySound_Click() { AudioManager::Play(AudioManager::UISoundType::CLICK_EXTRA_02); }
  void PlaySound_Click_Locked() { AudioManager::Play(AudioManager::UISoundType::CLICK_LOCKED); }
  void PlaySound_Toggle() { AudioManager::Play(AudioManager::UISoundType::OPTIONS_TOGGLE); }
  void PlaySound_Close() { AudioManager::Play(AudioManager::UISoundType::CLOSE_BACK); }
};

}  // namespace casmora
