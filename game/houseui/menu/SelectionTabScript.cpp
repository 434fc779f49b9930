/*
 * Fills one tab of the renovation menu from a RoomAbility: its name and picture, the icons for
 * locked, running and done, its level, the mark for new colours and the face of a partner. Setup()
 * is the way in and calls the other methods, which each set their own widgets. Besides the ability
 * they read shared state: the player's skill progress, the new colours, and the house and room on
 * screen. That has to be in place before Setup() is called.
 */
#include "houseui/menu/SelectionTabScript.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/SkillColor.h"
#include "houseui/HouseScreen.h"
#include "houseui/ShownHouse.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "renovation/SkillProgress.h"
#include "squads/Squad.h"

namespace casmora {

DESCRIBE(SelectionTabScript) {
  Field("button", &SelectionTabScript::button);
  Field("icon", &SelectionTabScript::icon);
  Field("expAmount", &SelectionTabScript::expAmount);
  Field("styleLevel", &SelectionTabScript::styleLevel);
  Field("techName", &SelectionTabScript::techName);
  Field("lockedIcon", &SelectionTabScript::lockedIcon);
  Field("inProgressIcon", &SelectionTabScript::inProgressIcon);
  Field("completedIcon", &SelectionTabScript::completedIcon);
  Field("newColorNotification", &SelectionTabScript::newColorNotification);
  Field("avatarNotification", &SelectionTabScript::avatarNotification);
}

namespace {

constexpr float kLocked = 0.8f;  // how much is seen of its picture
// A category's id is cut to this many letters to ask for its skills.
constexpr size_t kCategoryLetters = 3;

}  // namespace

void SelectionTabScript::Setup(const RoomAbility& ability) {
  using State = RoomAbility::State;
  techName->SetText(ability.ability->AbilityName());
  icon->SetSprite(Pictures::GetTechTreeIcons(GameUtility::SkillOf(ability.ability->id)));
  icon->SetAlpha(ability.isOwned ? 1 : kLocked);
  lockedIcon->SetActive(!ability.isOwned);
  inProgressIcon->SetActive(ability.state == State::Running);
  // The tick needs the skill as well, so a place that is done but whose skill the player lacks
  // shows just the lock. A running job is shown either way.
  completedIcon->SetActive(ability.isOwned && ability.state == State::Done);
  ShowLevel(ability);
  SetupNewColorUI(ability);
  SetupAvatar(ability.slot);
}

// A style's level makes room for the way to its furniture.
void SelectionTabScript::ShowLevel(const RoomAbility& ability) {
  // Three cases. An owned staging style shows its level in styleLevel, and expAmount becomes a
  // label with an empty bar. Another owned skill shows its level in expAmount. A category shows a
  // label in expAmount, also with an empty bar.
  const bool isStyle = ability.isOwned && GameUtility::IsStaging(ability.ability->id);
  const bool hasLevel = ability.isOwned && !ability.IsCategory();
  // For a category or a skill that isn't owned this stays a default progress, and the bar below
  // stays empty.
  const SkillProgress progress = hasLevel ? SkillProgress::Of(ability.ability->id) : SkillProgress();
  styleLevel->SetActive(isStyle);
  const auto& level = isStyle ? styleLevel : expAmount;
  if (isStyle) expAmount->SetFillPercentage(0);
  if (isStyle) expAmount->SetText(GameText("staging_viewItems_label"));
  level->SetText(ability.IsCategory() ? GameText("viewSkills_label") : progress.Label());
  level->SetFillPercentage(hasLevel ? progress.Fill() : 0);
}

// Colours that the player hasn't looked at yet. Those of a furniture style belong to one kind of room.
void SelectionTabScript::SetupNewColorUI(const RoomAbility& ability) {
  if (GameUtility::IsStaging(ability.ability->id)) {
    const std::string kind = ShownRoomKind();
    return newColorNotification->ToggleNotificationIcon(
        std::ranges::any_of(NewSkillColors().NewSkillColors(), [&](const SkillColorPtr& color) {
          return color->skillName == GameUtility::SkillOf(ability.ability->id) &&
                 (!color->IsRoom() || color->room == kind);
        }));
  }
  const NewSkillColorData& news = NewSkillColors();
  std::vector<std::string> skills{GameUtility::SkillOf(ability.ability->id)};
  // A category has no colours of its own to ask for, so its id is replaced by the skills of that
  // category for the current room. One of them with news is enough for the mark.
  if (ability.IsCategory())
    skills = HouseScreen::S()->GetCurrentRoomConstructionSkills(skills[0].substr(0, kCategoryLetters));
  newColorNotification->ToggleNotificationIcon(std::ranges::any_of(
      skills, [&](const std::string& skill) { return news.ContainsPartialSkillString(skill); }));
}

// In a shared house the partner's jobs show his face.
void SelectionTabScript::SetupAvatar(int slot) {
  // Switched off first, since the returns below leave it as it is; otherwise a tab that is filled
  // again would keep an old face.
  avatarNotification->ToggleNotificationIcon(false);
  const HousePtr house = HouseScreen::S()->currentSaveState;
  // The slot is tested before it is used as an index; −1 means that nobody works there.
  if (slot < 0 || !house->isSharedHouse) return;
  const RenovationInProgress& job = *house->workers[static_cast<size_t>(slot)];
  // Null for the player's own job, and also when the squad doesn't know the job's player. No face
  // is shown in either case.
  const GuildMemberData* partner =
      job.IsOwnedByPlayer() ? nullptr : PlayerSquad().TryGetMemberData(job.playerCode);
  if (!partner) return;
  avatarNotification->SetAvatar(partner->avatarName, true);
  avatarNotification->ToggleNotificationIcon(true, UINotification::IconType::Avatar);
}

}  // namespace casmora
