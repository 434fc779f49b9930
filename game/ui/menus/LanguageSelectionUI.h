#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

class LanguageButtonScript : public Component {
 public:
  void Init(const std::string& language, bool isSelected);

  Ref<Button> languageButton;
  Ref<UIImage> image;
  Ref<CMTextUIHelper> text;
  Color selectedColor, unselectedColor;
};

// Every language that the server offers. The choice counts once the options menu confirms it.
class LanguageSelectionUI : public MenuUIScript {
 public:
  static std::string DisplayName(const std::string& language);  // in that language

  Rows<LanguageButtonScript> languageButtons;
  Ref<ScrollView> list;
  std::string currentLanguage;

 protected:
  void OnShow() override;

 private:
  void Choose(const std::string& language);
};

}  // namespace casmora
