/*
 * Switches a tab between its two looks: image, sorting and text colour change together.
 */
#include "ui/widgets/UIHeaderTab.h"

namespace casmora {

DESCRIBE(UIHeaderTab) {
  Field("Button", &UIHeaderTab::Button);
  Field("Text", &UIHeaderTab::Text);
  Field("SelectedImage", &UIHeaderTab::SelectedImage);
  Field("Canvas", &UIHeaderTab::Canvas).Optional();
}

void UIHeaderTab::SetSelected(bool selected) {
  SelectedImage->SetActive(selected);
  // A tab without a Canvas just keeps its place in the drawing order.
  if (Canvas) Canvas->overrideSorting = selected;
  Text->SetTextColor(selected ? CMTextUIHelper::ColorType::StandardText
                              : CMTextUIHelper::ColorType::WhiteText);
}

}  // namespace casmora
