#pragma once
#include <memory>
#include <optional>
#include <string>

#include "core/Cities.h"
#include "core/Engine.h"
#include "data/HousePtr.h"

namespace casmora {

struct Neighborhood;

// Where the player is: the city, one of its neighbourhoods, and the house that he visits there.
class Place : public Component {
 public:
  Place();
  ~Place() override;

  int CityID() const;  // -1 before the first journey
  int NeighborhoodID() const;
  int HouseID() const;  // its lot; -1 outside
  const std::string& CityName() const;
  const std::string& NeighborhoodName() const;  // empty before the first arrival
  const std::string& TemplateName() const;      // of the house that is shown
  const HousePtr& VisitedHouse() const;         // in the house and its mini-games
  bool IsInSharedHouse() const;                 // of a squad, in the house's scene

  void TravelTo(int cityID, const Neighborhood& neighborhood);
  void ArriveIn(const Neighborhood& neighborhood);  // the city's scene is there
  void SetNeighborhoodID(int id);
  void SetTemplateName(const std::string& name);

  // A house stands where its record says; a prepared one may be shown on another lot of the neighbourhood.
  void EnterHouse(const HousePtr& house, std::optional<int> lot = {});
  void LeaveHouse();
  void ForgetHouse();

  HousePtr CurrentCityHouse();  // his house in this city; an empty record when he has none
  HousePtr PresentHouse();      // the one he visits, or else that
  int GetCityId(const HouseDataInstance& house) const;  // -1 for one that stands nowhere
  bool CurrentlyInEurope() const { return CurrentCityReaches(Cities::EUROPE_FIRST_CITY_ID); }
  bool CurrentlyInAsia() const { return CurrentCityReaches(Cities::ASIA_FIRST_CITY_ID); }

 protected:
  void OnCreate() override;

 private:
  bool CurrentCityReaches(int city) const;
  void KeepVisiting(const std::vector<HousePtr>& houses);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
