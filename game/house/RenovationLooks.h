#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "data/HouseData.h"
#include "house/Growth.h"
#include "house/HouseDresser.h"

namespace casmora {

// The looks of the house's renovations: those that count, those that the player only tries, and the glow with
// which a finished job appears. What it has brought grows piece after piece.
class RenovationLooks : public Component {
 public:
  // ---- While the player chooses. A preview changes only what is seen. With a transition the place glows up
  // and changes at the peak.
  void LoadCollections(const IRenovation& renovation, bool preview, bool transition);
  void ResetCollection(int room, int type, int set);  // back from the preview

  // ---- From the house's record
  void LoadRenovation(const Renovation& renovation, const HouseDataInstance& record);

  // Furniture hops as the house opens.
  void Greet(int floor);

  std::optional<Vector3> brush;        // where new paint comes onto a wall just now
  std::optional<Vector3> broom;        // and where old things are swept out
  std::optional<Growth::Pride> pride;  // the largest thing that the last job has brought

  Event<Object*, Object*> pieceReplaced;  // of a staging set: old, new

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  bool Show(const IRenovation& place, const Look& look, bool withLinkedRooms);
  void Apply(IRenovation place, const Look& look, bool withLinkedRooms);
  Task SweepOut(std::vector<Ref<Object>> things);
  Task Transition(RenovationInProgress renovation);

  std::unique_ptr<HouseDresser> dresser_;
  Growth growth_;
  double growsFrom_ = 0;  // while a floor is laid, nothing comes to stand on it
};

}  // namespace casmora
