#pragma once
#include <functional>
#include <string>

#include "data/HouseData.h"
#include "engine/render/Camera.h"
#include "partnershop/RavurerInteriorLocation.h"

namespace casmora {

// Every trip of the player: to a city, into a house, to one of its rooms, and onto the map of cities. It
// tells the hub where he is and then changes the scene. While a scene loads nobody can leave for another one.
class HudTrips : public Component {
 public:
  void GotoNeighborhood(int cityIndex, bool clearUI);
  void GotoOwnedHouseInCity(int cityIndex);  // to the neighbourhood when he owns none there

  // Without a city it is the neighbourhood's.
  void QuickGoto(int neighborhoodId, int houseId, int cityIndex = -1);
  void QuickGotoRoom(int neighborhoodId, int houseId, int room,
                     int set);  // within the house only the camera moves
  void GoToHouseData(const HousePtr& house, bool owned, int room = 0);
  void GoToGuildEventHouse(const std::string& houseTemplate, int neighborhoodId, int houseId);
  void HouseRushToRoom(int slot);  // where that contractor works, to end his job early
  void RushByVideo(int slot);      // and there with an advert, at once
  void GoToVoteHouse(bool checkMaxSweat = true);
  void GoToRavurerInterior(RavurerInteriorLocation location);
  bool LeavePartnerShop();  // for the city; false when he isn't in it
  void SetHouseState(const HousePtr& house, bool owned,
                     bool updateCurrentCity);  // without a change of the scene

  // The map of cities lies over the scene.
  void CitySelect();
  void ToggleOverworld(bool show);
  bool IsMapOpen() const { return overworld_ && overworld_->IsActiveSelf(); }
  void ToggleMainCamera(bool active);

  void MultiFunctionButtonClicked();  // to what the player should do next
  void ProcessDynamicLinks();         // a link that opened the game leads to a menu

  Ref<Object> mapRoot;  // where the map is made
  Ref<Object> landmarkPicker;

 private:
  static bool CanLeave();
  void ChangeScene(const std::string& scene);
  static bool EnterHouse(int neighborhoodId, int houseId);  // true for the player's own
  static void CountVisit(Vector2 house);
  bool EnterForRoom(int neighborhoodId, int houseId);
  void GoToJob(int slot, std::function<void()> whenThere);
  // Each as soon as the camera rests.
  void WhenInHouse(std::vector<std::function<void()>> actions);
  Task DoWhenInHouse(std::vector<std::function<void()>> actions);
  static void OpenWhatTheHouseNeeds();
  bool IsSecondTap();

  Ref<Object> overworld_;
  Ref<Camera> mainCamera_;
  TaskHandle arrival_;  // belongs to the last trip
  double readyForTap_ = 0;
};

}  // namespace casmora
