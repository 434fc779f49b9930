#pragma once
#include <memory>
#include <string>

#include "core/Singleton.h"
#include "data/HouseData.h"
#include "house/HouseScene.h"

namespace casmora {

// Builds the house that the player walks through from its template, and dresses it by the record of what was
// done to it.
class GameManagerScript : public Singleton<GameManagerScript>, public HouseScene {
 public:
  using Singleton::S;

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

  Ref<Object> interiorLights, exteriorLights;  // one of them is on
  Color backgroundOwned, backgroundNotOwned, backgroundList;

 protected:
  void OnStart() override;

 private:
  Task Build(std::string filename);
  Task Dress(HousePtr record);
  void OnSharedHouseUpdated(const std::string& houseUniqueId);
  Task LeaveWithoutHouse();
  Task CatchUpWithPartner();

  bool isLoadingForVoting_ = false;
};

}  // namespace casmora
