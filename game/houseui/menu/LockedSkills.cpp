#include "houseui/menu/LockedSkills.h"

#include "core/GameTextManager.h"
#include "core/SkillIds.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "hub/PlayerRecords.h"
#include "store/StoreOfferManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

constexpr int kStoreShelfOfSkills = 4;

// The ability that opens this one; null when it has to be bought.
const Ability* FindStep(const std::string& abilityId) {
  const std::string skill = GameUtility::SkillOf(abilityId);
  if (PlayerSkills().contains(skill))  // styles are bought for each kind of room
    return GameUtility::LevelOf(abilityId) > 0 ? FindAbility(abilityId) : nullptr;
  const Ability* root = FindAbility(GameUtility::AbilityOf(skill, 0));
  const Ability* before = root ? FindAbility(root->parentID) : nullptr;
  const bool isForSale = ManagerScript::S()->storeOfferManager->storePrices.contains(skill);
  return isForSale || !before || before->level == 0 ? nullptr : before;
}

}  // namespace

void ShowWayTo(const std::string& abilityId, const std::string& name) {
  const Ability* step = FindStep(abilityId);
  if (!step) return ManagerUIScript::S()->ToggleStore(kStoreShelfOfSkills, GameUtility::SkillOf(abilityId));
  const std::string skill = GameUtility::SkillOf(step->id);
  const Ability* root = FindAbility(GameUtility::AbilityOf(skill, 0));
  DialogManager::S()->CreateGenericDialog(
      name,
      GameTextManager::GetTextStatic(
          "skillGrows_body", "Opens with {0}, level {1}. Every job with that skill brings you closer!",
          GameTextManager::GameTextType::game, root ? root->AbilityName() : step->AbilityName(), step->level),
      "", {}, ManagerScript::S()->assetManager->GetTechTreeIcons(skill));
}

}  // namespace casmora
