/*
 * Puts texts on labels, among them how many houses are still to be sold before something unlocks.
 * That number is worked out on enabling, so later sales show the next time.
 */
#include "ui/widgets/SetUIText.h"

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/The.h"
#include "hub/Account.h"

namespace casmora {

DESCRIBE(SetUIText) {
  Field("Text", &SetUIText::Text);
}
DESCRIBE(SetRichText) {
  Field("richTextElement", &SetRichText::richTextElement);
}
DESCRIBE(UnlockFlipHousesLocalizedText) {
  Field("FlipRequirement", &UnlockFlipHousesLocalizedText::FlipRequirement);
}

void SetUIText::SetText(const std::string& text) {
  Text->SetActive(true);
  Text->SetText(text);
}

void UnlockFlipHousesLocalizedText::OnEnable() {
  if (auto* label = Get<CMTextUIHelper>()) label->SetText(GetFlipRequirementText(FlipRequirement));
}

std::string UnlockFlipHousesLocalizedText::GetFlipRequirementText(int flipRequirement) {
  const auto& progress = The<Account>().cityUnlockProgressionUserData;
  auto first = progress.find(Cities::cityNameIds[0]);
  // A player without progress in the first city counts as having sold none.
  int sold = first == progress.end() ? 0 : first->second.soldHouseCount;
  // With 5 required and 4 sold, 1 is missing and takes the singular. With 7 sold the result stops
  // at 0, which takes the plural.
  int missing = std::max(flipRequirement - sold, 0);
  return GameText(missing == 1 ? "flip_houses_to_unlock_singular" : "flip_houses_to_unlock_plural", missing);
}

}  // namespace casmora
