/*
 * Works out what the player must do for an ability that he can't use, and shows it. A skill that
 * he lacks and that is for sale opens the store. Otherwise a dialog names the skill and level to
 * work on, or gives the general hint when FindStep finds none.
 */
#include "houseui/menu/LockedSkills.h"

#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "renovation/RenovationInfo.h"
#include "store/StorePrices.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

constexpr int kStoreShelfOfSkills = 4;

// The ability that opens this one; null when no work does.
const Ability* FindStep(const std::string& abilityId) {
  const std::string skill = GameUtility::SkillOf(abilityId);
  // He has the skill and lacks only the level, so the ability itself is the step.
  if (PlayerSkills().contains(skill)) return FindAbility(abilityId);
  const Ability* root = FindAbility(GameUtility::AbilityOf(skill, 0));
  const Ability* before = root ? FindAbility(root->parentID) : nullptr;
  // A skill that he lacks is opened by the parent of its level 0 ability, which counts only above
  // level 0.
  return before && before->level > 0 ? before : nullptr;
}

std::string Advice(const Ability& step) {
  const Ability* root = FindAbility(GameUtility::AbilityOf(GameUtility::SkillOf(step.id), 0));
  return GameText("skillGrows_body", root ? root->AbilityName() : step.AbilityName(), step.level);
}

}  // namespace

void ShowWayTo(const std::string& abilityId, const std::string& name) {
  const std::string skill = GameUtility::SkillOf(abilityId);
  if (!PlayerSkills().contains(skill) && StorePrices().contains(skill))
    return Hud::ToggleStore(kStoreShelfOfSkills, skill);
  const Ability* step = FindStep(abilityId);
  Dialogs::CreateGenericDialog(name, step ? Advice(*step) : GameUtility::HowToUnlock(skill), "", {},
                               Pictures::GetTechTreeIcons(step ? GameUtility::SkillOf(step->id) : skill));
}

}  // namespace casmora
