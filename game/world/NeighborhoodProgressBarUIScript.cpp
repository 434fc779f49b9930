/*
 * Counts the sold houses that lie in the current city and fills the row with one cell for each
 * sale needed, once at the start. It turns itself off when this isn't the player's newest city or
 * no next one is listed.
 */
#include "world/NeighborhoodProgressBarUIScript.h"

#include <algorithm>

#include "core/Engine.h"
#include "core/The.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"

namespace casmora {

DESCRIBE(NeighborhoodProgressBarUIScript) {
  Field("houseCell", &NeighborhoodProgressBarUIScript::houseCells);
  Field("fadedColor", &NeighborhoodProgressBarUIScript::fadedColor);
}

namespace {

using Houses = std::map<int, int>;

}  // namespace

void NeighborhoodProgressBarUIScript::OnStart() {
  bool isNewest = GameRuns() && PlayerProgress::HouseLvl() == Place::CityID();
  auto needed =
      isNewest ? The<TitleTables>().reqCMforNeighborhood.find(Place::CityID() + 1) : Houses::const_iterator();
  // isNewest is tested first because needed is an empty iterator otherwise and mustn't be
  // compared.
  if (!isNewest || needed == The<TitleTables>().reqCMforNeighborhood.end()) return SetActive(false);
  constexpr int kNeighborhoods = 3;  // of a city; their ids begin with 1
  // City 2 begins at 3 * 2 + 1 = 7, so houses with x from 7 to 9 count.
  int first = kNeighborhoods * Place::CityID() + 1;
  auto isHere = [first](const Vector2& house) {
    return house.x >= first && house.x < first + kNeighborhoods;
  };
  auto sold = std::ranges::count_if(SoldHouses(), isHere);
  houseCells.Fill(static_cast<size_t>(needed->second), [&](UIImage& cell, size_t i) {
    // With 5 needed and 2 sold, cells 2, 3 and 4 fade; with more sold than needed, none does.
    if (static_cast<int>(i) >= sold) cell.SetColor(fadedColor);
  });
}

}  // namespace casmora
