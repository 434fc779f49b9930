#include "ui/menus/LanguageSelectionUI.h"

#include "core/GameTextManager.h"
#include "engine/base/Strings.h"

namespace casmora {

DESCRIBE(LanguageButtonScript) {
  Field("languageButton", &LanguageButtonScript::languageButton);
  Field("image", &LanguageButtonScript::image);
  Field("text", &LanguageButtonScript::text);
  Field("selectedColor", &LanguageButtonScript::selectedColor);
  Field("unselectedColor", &LanguageButtonScript::unselectedColor);
}

DESCRIBE(LanguageSelectionUI) {
  Field("languageButton", &LanguageSelectionUI::languageButton);
  Field("list", &LanguageSelectionUI::list);
}

namespace {

std::string TitleCase(std::string text) {
  bool isFirst = true;
  for (char& letter : text) {
    if (isFirst) letter = static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
    isFirst = letter == ' ';
  }
  return text;
}

}  // namespace

void LanguageButtonScript::Init(const std::string& newLanguage, bool isSelected) {
  language = newLanguage;
  text->SetText(LanguageSelectionUI::DisplayName(language));
  SetSelected(isSelected);
}

void LanguageButtonScript::SetSelected(bool isSelected) {
  image->SetColor(isSelected ? selectedColor : unselectedColor);
}

std::string LanguageSelectionUI::DisplayName(const std::string& language) {
  for (const auto& [name, ownName] : GameTextManager::Instance()->supportedLanguages) {
    if (ToLower(name) == ToLower(language) && !ownName.empty()) return TitleCase(ownName);
  }
  std::string name = language;
  std::ranges::replace(name, '_', ' ');
  return TitleCase(name);
}

void LanguageSelectionUI::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, std::move(animAction));
  if (!show) return;
  if (languageButtons_.empty()) Build();
  Choose(GameTextManager::Instance()->language);
  for (const auto& button : languageButtons_) {
    if (button->language == currentLanguage) list->ScrollTo(*RectTransform::Of(*button));
  }
}

void LanguageSelectionUI::Build() {
  for (const auto& [name, ownName] : GameTextManager::Instance()->supportedLanguages) {
    auto* button = Instantiate(*languageButton->Owner(), list->content->Owner())->Get<LanguageButtonScript>();
    button->SetActive(true);
    button->Init(ToLower(name), false);
    button->languageButton->onClick.Add([this, language = button->language] { Choose(language); });
    languageButtons_.push_back(button);
  }
}

void LanguageSelectionUI::Choose(const std::string& language) {
  currentLanguage = ToLower(language);
  for (const auto& button : languageButtons_) button->SetSelected(button->language == currentLanguage);
}

}  // namespace casmora
