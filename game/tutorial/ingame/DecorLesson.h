#pragma once
#include <string>

#include "tutorial/ingame/AccountLesson.h"

namespace casmora {

// Decor that stands on furniture. The room is full, so something has to go first.
class DecorLesson : public AccountLesson {
 public:
  DecorLesson();

 protected:
  // What goes, and what comes on which piece. Only decor like this one, if there is a name.
  bool ChoosePieces(std::string_view likeDecor = {});
  // From the full room to the end. `chosen` names what the player puts there; otherwise it is the first row.
  Script AddDecor(Script before, Act isFull, Act hasRoom, Act praise, const std::string& chosen = {});
  virtual void Finish();

  std::string single_, set_, decor_;
};

}  // namespace casmora
