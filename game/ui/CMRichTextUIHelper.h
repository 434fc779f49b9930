#pragma once
#include <string>

#include "core/GameText.h"
#include "engine/ui/Text.h"

namespace casmora {

// A label for what players write, in any script: without tags, and with fonts that have all of its
// characters.
class CMRichTextUIHelper : public Component {
 public:
  using GameTextType = GameTexts::GameTextType;

  const std::string& GetText() const { return originalText; }
  void SetText(const std::string& text);

  void UpdateTextFromTable();
  void Format();
  Text* GetCurrentTextComponent();

  std::string textID;
  GameTextType gameTextType = GameTextType::game;
  std::string originalText;

 protected:
  void OnCreate() override;

 private:
  Ref<Text> currentTextComponent_;
};

}  // namespace casmora
