/*
 * Takes a player who had reached the last city onward once a further one opens. UpdateFinished
 * records on the device whether he is waiting, IsMilestoneReady compares his level with the
 * highest city, and the steps lead over the road of the present city to the new one on the map.
 * The last step clears the flag, which ends the waiting.
 */
#include "tutorial/ingame/IG_MS_LastCityLegacy.h"

#include "core/Cities.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "tutorial/ingame/Places.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(IG_MS_LastCityLegacy) {}

namespace {

// Three states matter: no key means not yet judged, true means waiting, false means done or not
// concerned.
constexpr auto kWaits = LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY;

// Nobody has built or sold anything there yet.
bool IsNewestCityUntouched() {
  const auto& houses = PlayerHouses().Houses();
  // The level serves as an index into the houses, so it is checked against their number before the
  // slot is read.
  const auto newest = static_cast<size_t>(PlayerProgress::HouseLvl());
  return SoldHouses().empty() && newest < houses.size() && houses[newest]->IsEmptySlot();
}

// To those who made the game, with the name of the city.
auto Tell(const char* event) {
  return [event] {
    const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(Place::CityID()));
    Analytics::SendFactsEvent("last_city_legacy_tutorial", city + event);
  };
}

}  // namespace

bool IG_MS_LastCityLegacy::IsMilestoneReady() {
  return LocalPrefsUtil::GetBool(kWaits) && PlayerProgress::HouseLvl() == Cities::HIGHEST_AVAILABLE_CITY_ID;
}

bool IG_MS_LastCityLegacy::CheckMilestoneStart() {
  // The city shown must be the one before the level: at level 7 the player has to stand in city 6.
  return IsIn("Neighborhood") && IsMilestoneReady() && !MenuUIScript::OpenMenuExists() &&
         Place::CityID() == PlayerProgress::HouseLvl() - 1;
}

// Once for each device; from then on the way to the next city tells.
void IG_MS_LastCityLegacy::UpdateFinished() {
  // A stored false counts as a key too, so the false set by the last step is not judged again.
  if (LocalPrefsUtil::HasKey(kWaits)) return;
  const int level = PlayerProgress::HouseLvl(), last = Cities::HIGHEST_AVAILABLE_CITY_ID;
  // If the last city is 7, level 8 waits, level 7 waits only while that city is untouched, and
  // level 6 doesn't wait.
  LocalPrefsUtil::SetBool(kWaits, level > last || (level == last && IsNewestCityUntouched()));
}

void IG_MS_LastCityLegacy::Init() {
  Hud::Cancel();  // the map, with which such a player begins
  RoadLesson::Init();
}

TutorialMilestone::Script IG_MS_LastCityLegacy::Steps() {
  using namespace places;
  return {
      /* 0 */ {Tell("_start"), SayTogether(Perrix, EXCITED, "tutorial_last_city_legacy_1")},
      /* 1 */ FindRoad(),
      /* 2 */
      {[] {
         Hud::Open(HudMenu::ProgressionRoad, CityRoad{Place::CityID(), true});
       },
       Freeze(1)},
      /* 3 */ {Tell("_collect"), FindReward().front()},
      /* 4 */
      {[] { LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 1); },
       [] { LocalPrefsUtil::SetBool(kWaits, false); }, [] { Hud::ShowNewCityOnMap(true); },
       Tell("_end_fanfare")},
  };
}

}  // namespace casmora
