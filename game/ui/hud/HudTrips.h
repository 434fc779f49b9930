#pragma once
#include <functional>
#include <string>

#include "data/HouseData.h"
#include "engine/render/Camera.h"

namespace casmora {

// Every trip of the player: to a city, into a house, to one of its rooms, and onto the map of cities. It
// tells the hub where he is and then changes the scene. While a scene loads nobody can leave for another one.
class HudTrips : public Component {
 public:
  void GotoNeighborhood(int cityIndex, bool clearUI);
  void GotoOwnedHouseInCity(int cityIndex);  // to the neighbourhood when he owns none there

  void QuickGoto(int neighborhoodId, int houseId, int cityIndex = -1);
  void QuickGotoRoom(int neighborhoodId, int houseId, int room, int set);  // only moves within the house
  void GoToHouseData(HousePtr house, bool owned, int room = 0);
  void GoToGuildEventHouse(const std::string& houseTemplate, int neighborhoodId, int houseId);
  void SetHouseState(HousePtr house, bool owned, bool updateCurrentCity);  // without a change of the scene
  void GoToRoom(int room, int set);                                        // as soon as the house is there

  // The map of cities lies over the scene.
  void CitySelect();
  void ToggleOverworld(bool show);
  bool IsMapOpen() const { return overworld && overworld->IsActiveSelf(); }
  void ToggleMainCamera(bool active);

  void MultiFunctionButtonClicked();
  void ProcessDynamicLinks();  // a link that opened the game leads to a menu

  Ref<Object> overworld;  // made from its template
  Ref<Object> landmarkPicker;
  Ref<Object> menuRoot;

 private:
  bool CanLeave() const;
  void ChangeScene(const std::string& scene);
  void EnterHouse(int neighborhoodId, int houseId, bool isVisit);
  void CountVisit(int neighborhoodId, int houseId);
  void WhenInHouse(std::function<void()> action);
  void FollowLink(int link);
  void OpenWhatTheHouseNeeds();
  Task DoWhenInHouse(std::function<void()> action);
  Task UpdateChecklist(HousePtr house);

  Ref<Camera> mainCamera_;
  TaskHandle arrival_;  // ends with the next trip
  float nextTap_ = 0;
  std::string shownHouse_;  // that the checklist was set up for
};

}  // namespace casmora
