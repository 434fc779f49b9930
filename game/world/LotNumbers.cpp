/*
 * Shows or hides the number of each lot when the conditions for it change, and does nothing in
 * other frames. The labels are made once, on the first showing, and after that only switched on
 * and off.
 */
#include "world/LotNumbers.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GetProfileCurrency.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "ui/CMTextUIHelper.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(LotNumbers) {
  Field("label", &LotNumbers::label);
}

void LotNumbers::OnUpdate() {
  bool show = GameConstants::IsDebugBuild() && GetProfileCurrency::showHouseLotNumbers && GameRuns() &&
              !The<OnScreen>().inMenu;
  if (show == shown_) return;
  shown_ = show;
  // Where no lots were found the list is still empty, and the next change tries again.
  if (labels_.empty()) Make();
  for (const auto& number : labels_) number->SetActive(show);
}

void LotNumbers::Make() {
  const Object* map = NeighborhoodManagerScript::S()->MapRoot();
  const Object* lots = map ? map->Child("Lots") : nullptr;
  for (int lot = 0; lots && lot < lots->ChildCount(); ++lot) {
    labels_.push_back(Instantiate(*label->Owner(), Owner())->Get<IconUIScript>());
    labels_.back()->SetActive(true);
    labels_.back()->SetObj(lots->Child(lot)->Child("PriceTag_center"));
    labels_.back()->GetInChildren<CMTextUIHelper>(true)->SetText(std::to_string(lot));
  }
}

}  // namespace casmora
