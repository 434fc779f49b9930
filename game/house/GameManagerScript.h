#pragma once
#include <memory>
#include <string>

#include "core/Singleton.h"
#include "data/HouseData.h"
#include "house/BuiltHouse.h"
#include "house/HouseHighlight.h"
#include "house/HouseTaps.h"
#include "house/HouseVisibility.h"
#include "house/JobTimers.h"
#include "house/ProblemAreas.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

// The house that the player walks through; there is none outside of the scene "House". It is built from its
// template and dressed by the record of what was done to it. Its parts do the work, each for one side.
class GameManagerScript : public Singleton<GameManagerScript> {
 public:
  // Builds it at once and shows it from outside. False when it can't be built.
  bool LoadTemplate(const std::string& filename);
  // Another record for the house that stands there: somebody else has worked on it too.
  void UpdateHouseData(const HousePtr& record, bool isFirstOpen);
  // Owned, on the market, or somebody else's: the sky tells.
  void UpdateBackground();

  // ---- Houses of other players, one after the other in the same scene. The one to show is the hub's
  // visitingSaveState.
  Task LoadTemplateForVoting(std::string filename, bool quick);
  Task LoadRenovationsForVoting(HousePtr record, bool quick);  // for the same template
  bool IsLoadingTemplateForVoting() const { return isLoadingForVoting_; }
  bool isQuickLoad = true;  // else it builds an object a frame; may change on the way

  bool IsDoneLoading() const { return doneLoading_; }
  std::shared_ptr<const Template> currentTemplate;
  BuiltHouse house;

  Ref<HouseVisibility> visibility;
  Ref<RenovationLooks> looks;
  Ref<HouseHighlight> highlight;
  Ref<ProblemAreas> problemAreas;  // this and the next two are not in the first lessons
  Ref<HouseTaps> taps;
  Ref<JobTimers> timers;
  Ref<HouseCamera> houseCamera;
  Ref<HouseFlights> flights;

  Ref<Object> interiorLights, exteriorLights;  // one of them is on
  Color backgroundOwned, backgroundNotOwned, backgroundList;

 protected:
  void OnStart() override;

 private:
  Task Build(std::string filename);
  Task Dress(HousePtr record);
  void OnSharedHouseUpdated(const std::string& houseUniqueId);
  Task LeaveWithoutHouse();

  bool doneLoading_ = false, isLoadingForVoting_ = false;
};

}  // namespace casmora
