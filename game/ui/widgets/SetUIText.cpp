#include "ui/widgets/SetUIText.h"

#include "core/The.h"
#include "hub/Account.h"
#include "hub/ManagerScript.h"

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
  auto first = progress.find(ManagerScript::cityNameIds[0]);
  int sold = first == progress.end() ? 0 : first->second.soldHouseCount;
  int missing = std::max(flipRequirement - sold, 0);
  return GameTextManager::GetTextStatic(
      missing == 1 ? "flip_houses_to_unlock_singular" : "flip_houses_to_unlock_plural",
      "Flip {0} more house to unlock", GameTextManager::GameTextType::game, missing);
}

}  // namespace casmora
