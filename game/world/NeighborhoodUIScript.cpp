#include "world/NeighborhoodUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "progression/ProgressionRoad.h"

namespace casmora {

DESCRIBE(NeighborhoodUIScript) {
  Field("HUDProgressBar", &NeighborhoodUIScript::HUDProgressBar);
  Field("house", &NeighborhoodUIScript::house);
  Field("faded", &NeighborhoodUIScript::faded);
}

void NeighborhoodUIScript::OnStart() {
  if (GameRuns()) UpdateProgressionBar();
}

void NeighborhoodUIScript::UpdateProgressionBar() {
  HUDProgressBar->SetupOverworldBar();
  ShowHouses();
}

// In the newest city each house that the next one asks for stands there, rather than their number.
void NeighborhoodUIScript::ShowHouses() {
  const ProgressionRoad road = ProgressionRoad::Present(Place::CityID());
  const bool counts = road.Exists() && road.isCityRoad && !road.user->IsMilestoneCollectable() &&
                      Place::CityID() == PlayerProgress::HouseLvl();
  HUDProgressBar->ProgressText->SetActive(!counts);
  HUDProgressBar->ProgressBarFillAmount->Owner()->Parent()->SetActive(!counts);
  const int needed = counts ? road.rewards->back().amountToUnlock : 0;
  house.Fill(static_cast<size_t>(needed), [&](UIImage& one, size_t i) {
    one.SetColor(static_cast<int>(i) < road.user->soldHouseCount ? Color::White() : faded);
  });
}

}  // namespace casmora
