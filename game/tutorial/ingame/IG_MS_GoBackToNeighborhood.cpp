#include "core/Engine.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "houseui/HouseScreen.h"
#include "houseui/HouseViewControls.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "renovation/Jobs.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"

namespace casmora {

// Back to the city for more elbow grease, once the first job has used some.
class IG_MS_GoBackToNeighborhood : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_GoBackToNeighborhood) {}

bool IG_MS_GoBackToNeighborhood::CheckMilestoneStart() {
  return IsIn("House") && Balances::Sweat() < Balances::MaxSweat() && places::IsHouseFree() &&
         FirstFinishedJob() < 0;
}

// Whoever has sold a house knows it, perhaps from another device.
void IG_MS_GoBackToNeighborhood::UpdateFinished() {
  if (PlayerProfile().numHousesFlipped > 0) Preferences::SetInt(MilestoneKeyString(), 1);
}

TutorialMilestone::Script IG_MS_GoBackToNeighborhood::Steps() {
  return {
      /* 0 */ {[] { HouseScreen::S()->Cancel(); }, Say(Lisendra, HAPPY, "backToCity")},
      /* 1 */ {PointAt("Views/ViewButton")},
      /* 2 */ {[] { HouseScreen::S()->controls->Back(); }, Freeze(2)},
      /* 3 */ {Report("back_to_neighborhood")},
  };
}

}  // namespace casmora
