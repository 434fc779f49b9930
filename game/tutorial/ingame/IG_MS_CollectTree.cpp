/*
 * Has the player tap the money tree, collects from it by code and lets the hosts comment on it.
 * The script uses Tree() without a check, so it relies on the start condition having found one.
 */
#include "engine/storage/Preferences.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"
#include "world/QuillonTreeCollectScript.h"

namespace casmora {

// The first money tree, once the player has heard of them.
class IG_MS_CollectTree : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_CollectTree) {}

namespace {

auto* Tree() {
  return World::FindFirst<QuillonTreeCollectScript>();
}

}  // namespace

bool IG_MS_CollectTree::CheckMilestoneStart() {
  // The milestone's own preference serves as a stage here: with 0 or 1 the lesson can't start yet.
  constexpr int kHasHeard = 2;
  // The preference is compared first, so the scene isn't searched for a tree in vain.
  return IsIn("House") && Preferences::GetInt(MilestoneKeyString()) == kHasHeard && Tree() &&
         MoneyTree::IsReady() && places::IsHouseFree();
}

TutorialMilestone::Script IG_MS_CollectTree::Steps() {
  return {
      /* 0 */ {Hint("tapQuillonTooltip"), PointAt(Tree)},
      /* 1 */ {[] { Tree()->Collect(); }, ReportUnlock("open_house_trees_3d_tap"), Freeze(1)},
      /* 2 */ {Say(Lisendra, EXCITED, "tutorial_open_house_trees_3")},
      /* 3 */ {Say(Corvane, SERIOUS, "tutorial_open_house_trees_4")},
      /* 4 */ {ReportUnlock("open_house_trees_complete")},
  };
}

}  // namespace casmora
