// Small pieces around labels.
#pragma once
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A bubble with a text, shown as soon as there is something to say.
class SetUIText : public Component {
 public:
  void SetText(const std::string& text);

  Ref<CMTextUIHelper> Text;
};

class SetRichText : public Component {
 public:
  Ref<Text> richTextElement;
};

// Tells how many more houses must be sold to open a feature.
class UnlockFlipHousesLocalizedText : public Component {
 public:
  static std::string GetFlipRequirementText(int flipRequirement);

  int FlipRequirement = 0;

 protected:
  void OnEnable() override;
};

}  // namespace casmora
