/*
 * Shows a text as it was written, without size or colour tags, after joining Arabic letters and
 * asking for missing fonts. The words come from SetText or the text table, and Format passes them
 * to the text element.
 */
#include "ui/CMRichTextUIHelper.h"

#include "engine/text/ArabicForms.h"
#include "ui/CMTextUIHelper.h"
#include "ui/FallbackFontManager.h"

namespace casmora {

DESCRIBE(CMRichTextUIHelper) {
  Field("textID", &CMRichTextUIHelper::textID);
  Field("gameTextType", &CMRichTextUIHelper::gameTextType);
  Field("originalText", &CMRichTextUIHelper::originalText);
  Action("SetText", &CMRichTextUIHelper::SetText);
}

void CMRichTextUIHelper::OnCreate() {
  UpdateTextFromTable();
  // With no words of its own, the label leaves the text element as it is.
  if (!originalText.empty()) Format();
}

void CMRichTextUIHelper::SetText(const std::string& text) {
  originalText = text;
  Format();
}

void CMRichTextUIHelper::UpdateTextFromTable() {
  std::string text = TextOfLabel(textID, gameTextType);
  if (!text.empty()) originalText = text;
}

void CMRichTextUIHelper::Format() {
  if (HasArabic(originalText)) originalText = JoinedForms(originalText);
  // Fonts come before the text, so its characters are available when it is set.
  if (auto* fonts = FallbackFontManager::S()) fonts->SetupAdditionalFontAssets(originalText);
  GetCurrentTextComponent()->SetText(originalText);
}

Text* CMRichTextUIHelper::GetCurrentTextComponent() {
  if (!currentTextComponent_) currentTextComponent_ = Get<Text>() ? Get<Text>() : Owner()->Add<Text>();
  return currentTextComponent_.Get();
}

}  // namespace casmora
