#pragma once
#include "tutorial/ingame/DecorLesson.h"

namespace casmora {

// A room in two styles: the player chooses one piece for himself. Newcomers also find a place for their
// present.
class IG_MS_StagingMixAndMatch : public DecorLesson {
 public:
  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;
  void Finish() override;

 private:
  static bool IsFTUE();  // a newcomer with his present
  void ChoosePiece();
  Words About(const char* key);  // the style of the room, the piece, and the other style

  std::string piece_, other_;  // what stands there, and what the lesson puts in its place
};

}  // namespace casmora
