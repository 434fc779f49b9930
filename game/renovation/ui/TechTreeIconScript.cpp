/*
 * Draws one skill of the tree from the player's profile, either with its level and progress or
 * with what opens it. Setup fills the widgets, and it runs again when the profile reports a change
 * to the same skill while the icon is enabled. The skill's id is kept between these calls, and
 * both the store check and the count of free swatch slots read it.
 */
#include "renovation/ui/TechTreeIconScript.h"

#include "core/Engine.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "hub/Abilities.h"
#include "hub/Pictures.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SwatchSlots.h"
#include "store/StorePrices.h"

namespace casmora {

DESCRIBE(TechTreeIconScript) {
  Field("icon", &TechTreeIconScript::icon);
  Field("ground", &TechTreeIconScript::ground);
  Field("skillName", &TechTreeIconScript::skillName);
  Field("tooltipText", &TechTreeIconScript::tooltipText);
  Field("level", &TechTreeIconScript::level);
  Field("progressBar", &TechTreeIconScript::progressBar);
  Field("locked", &TechTreeIconScript::locked);
  Field("Store", &TechTreeIconScript::Store);
  Field("news", &TechTreeIconScript::news);
  Field("button", &TechTreeIconScript::button);
  Field("notification", &TechTreeIconScript::notification);
}

namespace {

using ProfileEvent = ProfileManager::ProfileEvent;

constexpr float kLocked = 0.8f, kLockedGround = 0.35f;  // how much is seen of its picture

}  // namespace

void TechTreeIconScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  The<ProfileManager>().SkillTreeEventSystem.StartListening(ProfileEvent::SkillUpdated, this,
                                                            &TechTreeIconScript::OnSkillUpdated);
}

void TechTreeIconScript::OnDisable() {
  if (!GameRuns()) return;
  The<ProfileManager>().SkillTreeEventSystem.StopListening(ProfileEvent::SkillUpdated, this,
                                                           &TechTreeIconScript::OnSkillUpdated);
}

// An enabled icon hears of updates to other skills too, hence the comparison. Running the whole of
// Setup again also covers a skill that has just become owned.
void TechTreeIconScript::OnSkillUpdated(const std::string& skill) {
  if (skill == skillID_) Setup(skill);
}

void TechTreeIconScript::Setup(const std::string& skill) {
  // The id must be stored first, because IsForSale and UpdateSwatchSlotsNotification look it up
  // here and take no argument.
  skillID_ = skill;
  icon->SetSprite(Pictures::GetTechTreeIcons(skill));
  auto root = Abilities().find(skill + "000");
  skillName->SetText(root == Abilities().end() ? "" : root->second.AbilityName());
  const bool isOwned = The<ProfileManager>().skillTree.contains(skill);
  locked->SetActive(!isOwned);
  Store->SetActive(!isOwned && IsForSale());
  tooltipText->SetActive(!isOwned);
  icon->SetAlpha(isOwned ? 1 : kLocked);
  ground->alpha = isOwned ? 1 : kLockedGround;
  // A skill that isn't owned takes taps only if the store sells it.
  button->SetInteractable(isOwned || IsForSale());
  // All styles train the one staging skill.
  const bool hasLevels = isOwned && (!GameUtility::IsStaging(skill) || skill == "STG00");
  progressBar->SetActive(hasLevels);
  if (hasLevels) ShowProgress(SkillProgress::Of(skill));
  if (!isOwned) tooltipText->SetText(GameUtility::HowToUnlock(skill));
  UpdateSwatchSlotsNotification();
}

bool TechTreeIconScript::IsForSale() const {
  return StorePrices().contains(skillID_);
}

void TechTreeIconScript::ShowProgress(const SkillProgress& progress) {
  level->SetText(std::to_string(progress.level));
  progressBar->SetText(progress.Label());
  progressBar->SetFillPercentage(progress.Fill());
}

// Slots that wait for a colour that the player owns.
void TechTreeIconScript::UpdateSwatchSlotsNotification() {
  const auto& skills = The<ProfileManager>().skillTree;
  // A skill that the player doesn't own has no row, so the count stays 0 and both signs go off.
  // Two levels with 1 and 2 free slots show the number 3.
  auto row = skills.find(skillID_);
  int free = 0;
  if (row != skills.end()) {
    for (const SkillTreeLevelInfoItem& level : row->second.skillTreeLevelInfo)
      free += SwatchSlots::FreeSlots(level);
  }
  news->SetActive(free > 0);
  notification->SetText(std::to_string(free));
  notification->ToggleNotificationIcon(free > 0, UINotification::IconType::Text);
}

}  // namespace casmora
