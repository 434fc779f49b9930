#pragma once
#include <deque>
#include <string>
#include <vector>

#include "engine/text/FontStack.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Two characters talk: a script is typed out letter by letter. Each of its lines begins with the speaker's
// name ("_" for a blank) and maybe the faces at the left and the right, emojis or those of hosts:
// "Mister_Oak:emoji_smirk:Oslen/default/happy So you came!"
class DialogueSystem : public Component {
 public:
  static DialogueSystem* S() { return instance_.Get(); }

  void Setup(std::string dialogue);
  void Next();  // shows the rest of the line, or begins the next one

  float dialogueSpeed = 0.1f;  // seconds a letter

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnFixedUpdate() override;

 private:
  void StartLine();
  void ShowPortrait(const Ref<UIImage>& portrait, const std::string& name);
  void TakeNextWord();
  void FinishLine();
  float WidthOf(std::string_view word) const;

  static inline Ref<DialogueSystem> instance_;
  std::deque<std::string> fullDialogue_;  // lines to come
  std::deque<std::string> dialogue_;      // words to type; the first one is being typed
  std::string currentDialogue_;           // the whole line
  std::u32string currentWord_;
  size_t currentWordIndex_ = 0;
  float dialogueTimer_ = 0;
  float currentLineSize_ = 0;
  bool ready_ = false;

  Ref<CMTextUIHelper> dialogueText_, nameTag_;
  Ref<UIImage> leftChar_, rightChar_;
  Ref<Object> moreDialogue_;
  int sortOrder_ = 0, siblingIndex_ = 0;
};

}  // namespace casmora
