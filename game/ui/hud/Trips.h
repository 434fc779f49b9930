#pragma once
#include <string>

#include "data/HousePtr.h"
#include "partnershop/RavurerInteriorLocation.h"

// Takes the player to a city, into a house, to one of its rooms, and onto the map of cities. While a scene
// loads nobody can leave for another one.
namespace casmora::Hud {

void GotoNeighborhood(int cityIndex, bool clearUI);
void GotoOwnedHouseInCity(int cityIndex);  // to the neighbourhood when he owns none there
void QuickGoto(int neighborhoodId, int houseId, int cityIndex = -1);  // without a city the neighbourhood's
void QuickGotoRoom(int neighborhoodId, int houseId, int room, int set);
void GoToHouseData(const HousePtr& house, bool owned, int room = 0);
void GoToGuildEventHouse(const std::string& houseTemplate, int neighborhoodId, int houseId);
void HouseRushToRoom(int slot);  // where that contractor works, to end his job early
void RushByVideo(int slot);      // and there with an advert, at once
void GoToVoteHouse(bool checkMaxSweat = true);
void MultiFunctionButtonClicked();                                              // to what he should do next
void SetHouseState(const HousePtr& house, bool owned, bool updateCurrentCity);  // the scene stays

bool MapExists();
void ToggleOverworld(bool show);
bool IsMapOpen();
void ShowNewCityOnMap(bool openMap);

bool PartnerShopExists();
void GoToRavurerInterior(RavurerInteriorLocation location);
bool LeavePartnerShop();  // for the city; false when he isn't in it

}  // namespace casmora::Hud
