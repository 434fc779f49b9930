/*
 * Refreshes the progress bar over a neighborhood and the row of houses that stands for the sales
 * needed. Both are drawn anew at each update.
 */
#include "world/NeighborhoodUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "progression/ProgressionRoad.h"

namespace casmora {

DESCRIBE(NeighborhoodUIScript) {
  Field("HUDProgressBar", &NeighborhoodUIScript::HUDProgressBar);
  Field("houses", &NeighborhoodUIScript::houses);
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

// In the newest city, as many houses as the next one asks for.
void NeighborhoodUIScript::ShowHouses() {
  const ProgressionRoad road = ProgressionRoad::ToNextCity(Place::CityID());
  // A city already left behind shows no row, even though a road leads on from it.
  const bool leadsOn = road.Exists() && Place::CityID() == PlayerProgress::HouseLvl();
  houses->SetActive(leadsOn);
  // The last reward of the road carries the full number of sales: with 5 needed and 2 sold, houses
  // 0 and 1 are white and 2 to 4 faded.
  const int needed = leadsOn ? road.rewards->back().amountToUnlock : 0;
  house.Fill(static_cast<size_t>(needed), [&](UIImage& one, size_t i) {
    one.SetColor(static_cast<int>(i) < road.user->soldHouseCount ? Color::White() : faded);
  });
}

}  // namespace casmora
