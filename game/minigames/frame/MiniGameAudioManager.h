#pragma once
#include "hub/AudioManagerBase.h"

namespace casmora {

// The sounds of the mini-games; they play without the hub too.
class MiniGameAudioManager : public AudioManagerBase {
 public:
  // clang-format off
  enum class UISoundType {
    FULL_RUSH, GAME_OVER, TIMER_DOWN, LEVEL_UP, LID_OPEN, CARD_HOVER, WRONG_GUESS, PAINT_FLOW, WOOD_LANDING, SLIDE,
    JIGSAW_ROTATE, JIGSAW_SOLVED, CIRCUIT_ROTATE, CIRCUIT_FLOW, CIRCUIT_SOLVED, CICRUIT_FLOW_ALT,
  };
  // clang-format on

  static void Play(UISoundType sound);  // nothing outside of these games

 protected:
  void OnCreate() override;

 private:
  std::vector<SoundPtr> UISounds;
};

}  // namespace casmora
