#pragma once
#include <string>

#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// A room in two styles: the player chooses one piece for himself.
class IG_MS_StagingMixAndMatch : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;

 private:
  void ChoosePiece();
  Words About(const char* key);  // the style of the room, the piece, and the other style

  std::string piece_, other_;  // what stands there, and what the lesson puts in its place
};

}  // namespace casmora
