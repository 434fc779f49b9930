#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// May the game remind the player of what he waits for? The device then asks for its permission.
class IG_MS_PushNotifications : public InGameTutorialMilestone {
 public:
  enum class DialogueType { None, Renovation, Offer, ElbowGrease };

  // As soon as the screen is free. Each cause counts once in a city, until the player has decided.
  static void Ask(DialogueType type, const std::string& cause);

  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;

 private:
  static inline DialogueType dialogueType = DialogueType::None;
};

}  // namespace casmora
