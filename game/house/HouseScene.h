#pragma once
#include <memory>

#include "core/Engine.h"
#include "data/Template.h"
#include "house/BuiltHouse.h"

namespace casmora {

class HouseCamera;
class HouseFlights;
class HouseHighlight;
class HouseTaps;
class HouseVisibility;
class JobTimers;
class ProblemAreas;
class RenovationLooks;

// The house that the player walks through. Its parts do the work, each for one side.
struct HouseScene {
  static HouseScene* S();  // null outside of the scene "House"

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

 protected:
  bool doneLoading_ = false;
};

}  // namespace casmora
