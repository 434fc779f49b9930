#pragma once
#include <optional>
#include <string>

#include "core/Engine.h"
#include "data/HousePtr.h"

namespace casmora {

struct Neighborhood;

// Where the player is: the city, one of its neighbourhoods, and the house that he visits there.
class Place : public Component {
 public:
  int CityID() const { return cityID_; }  // -1 before the first journey
  int NeighborhoodID() const { return neighborhoodID_; }
  int HouseID() const { return houseID_; }  // its lot; -1 outside
  const std::string& CityName() const { return cityName_; }
  const std::string& NeighborhoodName() const { return neighborhoodName_; }  // empty before the first arrival
  const std::string& TemplateName() const { return templateName_; }          // of the house that is shown
  const HousePtr& VisitedHouse() const { return visitedHouse_; }  // in the house and its mini-games
  bool IsInSharedHouse() const;                                   // of a squad, in the house's scene

  void TravelTo(int cityID, const Neighborhood& neighborhood);
  void ArriveIn(const Neighborhood& neighborhood);  // the city's scene is there
  void SetNeighborhoodID(int id) { neighborhoodID_ = id; }
  void SetTemplateName(const std::string& name) { templateName_ = name; }

  // A house stands where its record says; a prepared one may be shown on another lot of the neighbourhood.
  void EnterHouse(const HousePtr& house, std::optional<int> lot = {});
  void LeaveHouse();
  void ForgetHouse() { visitedHouse_ = nullptr; }

 protected:
  void OnCreate() override;

 private:
  void KeepVisiting(const std::vector<HousePtr>& houses);

  int cityID_ = -1, neighborhoodID_ = -1, houseID_ = -1;
  std::string cityName_, neighborhoodName_, templateName_;
  HousePtr visitedHouse_;
};

}  // namespace casmora
