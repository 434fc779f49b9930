#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// One of the hosts stands before the game and explains it.
class HostTalk : public Component {
 public:
  using Host = TutorialDialogueSystem::Character;
  using Mood = TutorialDialogueSystem::Expression;

  Task Say(Host host, Mood mood, std::string words);  // until the player taps
  bool IsTalking() const { return isTalking_; }

  Ref<Object> stage;
  Ref<UIImage> portrait;
  Ref<CMTextUIHelper> speech;
  Ref<Button> next;

 private:
  bool isTalking_ = false;
};

}  // namespace casmora
