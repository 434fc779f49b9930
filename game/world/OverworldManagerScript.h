#pragma once
#include <map>

#include "core/Singleton.h"
#include "engine/ui/RectTransform.h"
#include "world/HouseCardUIScript.h"
#include "world/WorldMapCityUIScript.h"

namespace casmora {

// The map of cities over the scene: where the player has been, what his houses there need, and the way to
// each. A newly reached city is unlocked here before his eyes.
class OverworldManagerScript : public Singleton<OverworldManagerScript> {
 public:
  enum class WorldMapType { None, WorldMap, EuropeMap, AsiaMap };  // None: the next one, or the one before

  void Setup(WorldMapType worldMapType, bool reverseDirection);
  void Setup();                                                      // the present map anew
  void SwitchMap(WorldMapType worldMapType, bool reverseDirection);  // by the map's page buttons
  void SetupAllProgressBars();

  void TapCity(int cityId);
  void GoToNeighborhood(int cityId);
  void GoToHouse(int neighborhoodId, int houseId, int cityId);
  void GoBack();
  void ShowPostcards();  // all cities in a row

  void PanCamera_Overworld(Vector2 movement);  // units; the map never leaves the screen
  bool UnlockingCity() const { return unlockingCity_; }

  Ref<RectTransform> UI;  // holds the map
  Ref<Object> blocker;    // takes all taps while a city is unlocked
  Ref<Object> previousMap, nextMap;
  Ref<Transform> overworldAdBlimp;  // over the city where the player is

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void SetupMap(WorldMapType type);
  void SetupCity(WorldMapCityUIScript& city);
  void Open(WorldMapCityUIScript& city);
  void SetupHouseCard(WorldMapCityUIScript& city);
  WorldMapCityUIScript* FindCity(int cityId) const;
  void Show(const WorldMapCityUIScript& city);  // near the middle
  std::vector<Rect> ControlsOverMap() const;
  void MoveMap(Vector2 movement);
  void HideCoveredLocks() const;
  void SetupAdBlimp(const WorldMapCityUIScript* city);
  Vector2 MoveTo(const WorldMapCityUIScript& city) const;

  Task DoSwitchMap(WorldMapType worldMapType, bool reverseDirection);
  Task DoMoveStartingMap();
  Task DoUnlockCity();
  Task MoveMapTo(Ref<WorldMapCityUIScript> city, float seconds, float nearness);
  void FinishUnlock();

  Ref<RectTransform> worldMap_;
  std::vector<Rect> controls_;  // over the map, when it was opened
  WorldMapType currentWorldMapType_ = WorldMapType::None;
  std::map<int, Ref<WorldMapCityUIScript>> cities_;
  std::map<int, Ref<HouseCardUIScript>> houseCards_;
  bool unlockingCity_ = false, switching_ = false;
  float timer_ = 0;
};

// A page button of the map.
class WorldMapButtonScript : public Component {
 public:
  OverworldManagerScript::WorldMapType WorldMapType = OverworldManagerScript::WorldMapType::None;
  bool reverseDirection = false;
  Ref<Button> button;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
