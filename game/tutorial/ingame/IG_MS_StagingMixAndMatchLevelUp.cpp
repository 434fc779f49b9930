#include "tutorial/ingame/IG_MS_StagingMixAndMatchLevelUp.h"

#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "tutorial/ingame/Furnishing.h"

namespace casmora {

DESCRIBE(IG_MS_StagingMixAndMatchLevelUp) {}

namespace {

using namespace furnishing;

}  // namespace

IG_MS_StagingMixAndMatchLevelUp::IG_MS_StagingMixAndMatchLevelUp()
    : AccountLesson(&Profile::stagingMixMatchLevelUpTutorial, "stagingMixMatchLevelUpTutorial") {}

// Somebody who has sold a house since he learned to choose single pieces
bool IG_MS_StagingMixAndMatchLevelUp::CheckMilestoneStart() {
  const auto& progress = The<PlayerProgress>();
  const Profile& profile = PlayerProfile();
  return progress.IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         profile.stagingMixMatchTutorial > 0 && profile.stagingMixMatchTutorial < profile.numHousesFlipped &&
         !IsKnown() && IsIn("House") && OwnsHouseHere() && progress.GetAvailableWorkersCount() > 0 &&
         IsUntouched() && ChoosePieces();
}

bool IG_MS_StagingMixAndMatchLevelUp::ChoosePieces() {
  const RoomFurniture furniture(*Place(), false);
  if (!furniture.Root() || !furniture.IsFull()) return false;
  single_.clear();
  set_.clear();
  for (const StagingItem& item : furniture.Root()->stagingItems) {
    if (!item.baseItem || !item.baseItem->IsActiveSelf()) continue;
    if (item.decorItems.empty() && single_.empty()) single_ = item.originalBaseItemInfo.itemName;
    for (size_t i = 0; i < item.decorItems.size() && set_.empty(); ++i) {
      if (!item.decorItems[i] || item.decorItems[i]->IsActiveSelf()) continue;
      set_ = item.originalBaseItemInfo.itemName;
      decor_ = item.originalDecorItemInfos[i].itemName;
    }
  }
  return !single_.empty() && !set_.empty();
}

TutorialMilestone::Script IG_MS_StagingMixAndMatchLevelUp::Steps() {
  const auto count = [] { return Page().neighborhoodInfo->buttonBase; };
  const auto single = [this] { return Row(single_); };
  const auto remove = [] { return Page().alternatives->removeItemButton; };
  const auto set = [this] { return Row(set_); };
  const auto decor = [this] { return Row(decor_); };
  const auto first = [] { return Page().alternatives->alternativeButtons[0]->Owner()->name; };
  const auto look = [first] { return Row(first()); };
  const auto place = [first] { return PlaceButton(first()); };
  const auto praise = [this] {
    constexpr const char* kKey = "tutorial_stagingMM_decor_legacy_5";
    return GameTextManager::GetTextStatic(kKey, kKey, GameTextManager::GameTextType::dialogue,
                                          StagingPieces::NameOf(decor_));
  };
  return {
      /* 0 */ {Say(Lisendra, HAPPY, "tutorial_stagingMM_decor_legacy_1")},
      /* 1 */ {Say(Lisendra, EXCITED, "tutorial_stagingMM_decor_legacy_2")},
      /* 2 */ {Frame(count)},
      /* 3 */
      {[this] { ScrollTo(single_); }, Say(Corvane, WORRIED, "tutorial_stagingMM_decor_legacy_3")},
      /* 4 */ {PointAt(single)},
      /* 5 */ {Press(single), Freeze(0.5f)},
      /* 6 */ {PointAt(remove)},
      /* 7 */ {Press(remove), Freeze(0.5f)},
      /* 8 */
      {[this] { ScrollTo(set_); }, Say(Lisendra, EXCITED, "tutorial_stagingMM_decor_legacy_4")},
      /* 9 */ {PointAt(set)},
      /* 10 */ {Press(set), Freeze(0.5f)},
      /* 11 */ {[this] { ScrollTo(decor_); }, PointAt(decor)},
      /* 12 */ {Press(decor), Freeze(0.5f)},
      /* 13 */ {PointAt(look)},
      /* 14 */ {Press(look), Freeze(0.5f)},
      /* 15 */ {PointAt(place)},
      /* 16 */ {Press(place), Freeze(0.5f)},
      /* 17 */ {SayTogether(Lisendra, HAPPY, praise)},
      /* 18 */ {Remember()},
  };
}

}  // namespace casmora
