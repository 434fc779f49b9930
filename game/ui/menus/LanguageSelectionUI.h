#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

class LanguageButtonScript : public Component {
 public:
  void Init(const std::string& newLanguage, bool isSelected);
  void SetSelected(bool isSelected);

  Ref<Button> languageButton;
  Ref<UIImage> image;
  Ref<CMTextUIHelper> text;
  Color selectedColor, unselectedColor;
  std::string language;
};

// Every language that the server offers. The choice counts once the options menu confirms it.
class LanguageSelectionUI : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  static std::string DisplayName(const std::string& language);  // in that language

  Ref<LanguageButtonScript> languageButton;  // copied for each
  Ref<ScrollView> list;
  std::string currentLanguage;

 private:
  void Build();
  void Choose(const std::string& language);

  std::vector<Ref<LanguageButtonScript>> languageButtons_;
};

}  // namespace casmora
