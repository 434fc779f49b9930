/*
 * Fills a list with one button for each supported language and keeps the player's pick in
 * currentLanguage, in lower case. Both OnShow and a tap go through Choose, which refills every row
 * so that the highlight moves to the new pick. The game's own language stays untouched here.
 */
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
  Field("languageButton", &LanguageSelectionUI::languageButtons);
  Field("list", &LanguageSelectionUI::list);
}

namespace {

// Works byte by byte. The cast to unsigned char is needed because std::toupper is undefined for
// negative values, which the bytes of accented letters can be.
std::string TitleCase(std::string text) {
  bool isFirst = true;
  for (char& letter : text) {
    if (isFirst) letter = static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
    isFirst = letter == ' ';
  }
  return text;
}

}  // namespace

void LanguageButtonScript::Init(const std::string& language, bool isSelected) {
  text->SetText(LanguageSelectionUI::DisplayName(language));
  image->SetColor(isSelected ? selectedColor : unselectedColor);
}

std::string LanguageSelectionUI::DisplayName(const std::string& language) {
  for (const auto& [name, ownName] : GameTextManager::Instance()->supportedLanguages) {
    // A language without a name of its own falls through to its key, so "brazilian_portuguese"
    // would show as "Brazilian Portuguese".
    if (ToLower(name) == ToLower(language) && !ownName.empty()) return TitleCase(ownName);
  }
  std::string name = language;
  std::ranges::replace(name, '_', ' ');
  return TitleCase(name);
}

void LanguageSelectionUI::OnShow() {
  // Choose comes first, because the loop below needs the rows to exist and currentLanguage to be
  // set in lower case.
  Choose(GameTextManager::Instance()->language);
  const auto& languages = GameTextManager::Instance()->supportedLanguages;
  for (size_t i = 0; i < languages.size(); ++i) {
    if (ToLower(languages[i].first) == currentLanguage)
      list->ScrollTo(*RectTransform::Of(*languageButtons[i]));
  }
}

void LanguageSelectionUI::Choose(const std::string& language) {
  currentLanguage = ToLower(language);
  languageButtons.Fill(GameTextManager::Instance()->supportedLanguages,
                       [this](LanguageButtonScript& button, const auto& offered) {
                         const std::string& name = offered.first;
                         button.Init(name, ToLower(name) == currentLanguage);
                         // The name is captured as a copy, so the tap doesn't depend on the list
                         // entry it came from.
                         SetTap(*button.languageButton, [this, name] { Choose(name); });
                       });
}

}  // namespace casmora
