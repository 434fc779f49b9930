#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "hub/AudioManagerBase.h"
#include "hub/UISoundType.h"

namespace casmora {

class AudioManager : public AudioManagerBase {
 public:
  enum class SongType { MAIN, RENOVATING, FOR_SALE, HOUSERUSH };

  AudioManager();
  ~AudioManager() override;

  static AudioManager* S();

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

}  // namespace casmora
