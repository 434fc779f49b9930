/*
 * Starts a decor lesson when the profile, the place and the room allow it, and supplies the
 * dialogue from which AddDecor builds the script.
 */
#include "tutorial/ingame/IG_MS_StagingMixAndMatchLevelUp.h"

#include "core/The.h"
#include "data/Profile.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "tutorial/ingame/Furnishing.h"

namespace casmora {

DESCRIBE(IG_MS_StagingMixAndMatchLevelUp) {}

bool IG_MS_StagingMixAndMatchLevelUp::CheckMilestoneStart() {
  const Profile& profile = PlayerProfile();
  // The profile value must lie strictly between 0 and numHousesFlipped: with a value of 2, a
  // player with 2 flipped houses is refused and one with 3 gets the lesson. ChoosePieces stands
  // last, so it runs only when the other conditions hold.
  return PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         profile.stagingMixMatchTutorial > 0 && profile.stagingMixMatchTutorial < profile.numHousesFlipped &&
         !IsKnown() && IsIn("House") && OwnsHouseHere() && PlayerProgress::GetAvailableWorkersCount() > 0 &&
         furnishing::IsUntouched() && ChoosePieces();
}

TutorialMilestone::Script IG_MS_StagingMixAndMatchLevelUp::Steps() {
  // Reads decor_ when it is called, not when the script is built, so the text names the piece held
  // at that moment.
  const auto praise = [this] {
    constexpr const char* kKey = "tutorial_stagingMM_decor_legacy_5";
    return GameTexts::GetTextStatic(kKey, kKey, GameTexts::GameTextType::dialogue,
                                    StagingPieces::NameOf(decor_));
  };
  return AddDecor({{Say(Lisendra, HAPPY, "tutorial_stagingMM_decor_legacy_1")},
                   {Say(Lisendra, EXCITED, "tutorial_stagingMM_decor_legacy_2")}},
                  Say(Corvane, WORRIED, "tutorial_stagingMM_decor_legacy_3"),
                  Say(Lisendra, EXCITED, "tutorial_stagingMM_decor_legacy_4"),
                  SayTogether(Lisendra, HAPPY, praise));
}

}  // namespace casmora
