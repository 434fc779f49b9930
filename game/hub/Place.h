#pragma once
#include <optional>
#include <string>

#include "core/Cities.h"
#include "data/HousePtr.h"

namespace casmora {

struct Neighborhood;

// Where the player is: the city, one of its neighbourhoods, and the house that he visits there.
namespace Place {

int CityID();    // -1 before the first journey
int OpenCity();  // this one, or his newest while he helps a partner in one that he hasn't reached
int NeighborhoodID();
int HouseID();  // its lot; -1 outside
const std::string& CityName();
const std::string& NeighborhoodName();  // empty before the first arrival
const std::string& TemplateName();      // of the house that is shown
const HousePtr& VisitedHouse();         // in the house and its mini-games
bool IsInSharedHouse();                 // of a squad, in the house's scene

void TravelTo(int cityID, const Neighborhood& neighborhood);
void ArriveIn(const Neighborhood& neighborhood);  // the city's scene is there
void SetNeighborhoodID(int id);
void SetTemplateName(const std::string& name);

// A house stands where its record says; a prepared one may be shown on another lot of the neighbourhood.
void EnterHouse(const HousePtr& house, std::optional<int> lot = {});
void LeaveHouse();
void ForgetHouse();

HousePtr CurrentCityHouse();                    // his house in this city; an empty record when he has none
HousePtr PresentHouse();                        // the one he visits, or else that
int GetCityId(const HouseDataInstance& house);  // -1 for one that stands nowhere
bool CurrentCityReaches(int city);
inline bool CurrentlyInEurope() {
  return CurrentCityReaches(Cities::EUROPE_FIRST_CITY_ID);
}
inline bool CurrentlyInAsia() {
  return CurrentCityReaches(Cities::ASIA_FIRST_CITY_ID);
}

}  // namespace Place
}  // namespace casmora
