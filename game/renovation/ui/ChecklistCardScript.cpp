#include "renovation/ui/ChecklistCardScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/assets/Assets.h"
#include "hub/Abilities.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "selling/Prices.h"
#include "squads/Squad.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(ChecklistCardScript) {
  Field("canvasGroup", &ChecklistCardScript::canvasGroup);
  Field("roomText", &ChecklistCardScript::roomText);
  Field("jobText", &ChecklistCardScript::jobText);
  Field("statusText", &ChecklistCardScript::statusText);
  Field("rushAmount", &ChecklistCardScript::rushAmount);
  Field("icon", &ChecklistCardScript::icon);
  Field("cardBackground", &ChecklistCardScript::cardBackground);
  Field("statusPanel", &ChecklistCardScript::statusPanel);
  Field("rushIcon", &ChecklistCardScript::rushIcon);
  Field("incompleteIcon", &ChecklistCardScript::incompleteIcon);
  Field("completeIcon", &ChecklistCardScript::completeIcon);
  Field("completeVFX", &ChecklistCardScript::completeVFX);
  Field("notification", &ChecklistCardScript::notification);
  Action("OnCardTapped", &ChecklistCardScript::OnCardTapped);
}

namespace {

std::string NameOfJob(const ChecklistCard& card) {
  if (card.isStaging) return GameText("staging_tab");
  const Ability* skill = FindAbility(card.skillId.substr(0, 5) + "000");
  return skill ? skill->AbilityName() : "";
}

}  // namespace

void ChecklistCardScript::Setup(const ChecklistCard& card) {
  card_ = card;
  canvasGroup->alpha = 1;
  roomText->SetText(card.roomName);
  icon->SetSprite(card.isStaging ? Assets::Resources().FindSprite("UI/Sprites/Misc/icon_staging")
                                 : Pictures::GetTechTreeIcons(card.skillId));
  const bool hasJob = card.slot >= 0;
  jobText->SetText(NameOfJob(card));
  jobText->SetActive(!hasJob);
  statusPanel->SetActive(hasJob);
  incompleteIcon->SetActive(!hasJob && !card.complete);
  completeIcon->SetActive(!hasJob && card.complete);
  ShowReady(false);
  SetupAvatar();
  OnUpdate();
}

JobPtr ChecklistCardScript::FindJob() const {
  HousePtr house = Place::PresentHouse();
  bool isThere = house && card_.slot >= 0 && card_.slot < static_cast<int>(house->workers.size());
  JobPtr job = isThere ? house->workers[static_cast<size_t>(card_.slot)] : nullptr;
  return job && job->IsAt(card_) ? job : nullptr;
}

void ChecklistCardScript::SetupAvatar() {
  notification->ToggleNotificationIcon(false);
  JobPtr job = FindJob();
  if (!job || !Place::PresentHouse()->isSharedHouse || job->IsOwnedByPlayer()) return;
  const GuildMemberData* partner = PlayerSquad().TryGetMemberData(job->playerCode);
  if (!partner) return;
  notification->SetAvatar(partner->avatarName, true);
  notification->ToggleNotificationIcon(true, UINotification::IconType::Avatar);
}

void ChecklistCardScript::OnUpdate() {
  if (!GameRuns()) return;  // drawn by itself
  JobPtr job = FindJob();
  if (!job) return;
  const uint64_t now = GameClock::Now();
  const bool isReady = job->deadline <= now;
  if (isReady != completeVFX->IsActiveSelf()) ShowReady(isReady);
  std::string text = GameText("collect");
  if (!isReady) {
    auto left = static_cast<float>(job->deadline - now) * job->Multiplier();
    text = GameUtility::FormatTime(static_cast<uint64_t>(left));
    rushAmount->SetText(std::to_string(HeartsToFinish(*job)));
  }
  if (statusText->GetText() != text) statusText->SetText(text);
}

void ChecklistCardScript::ShowReady(bool ready) {
  using enum ImageColorHelper::ImageColor;
  completeVFX->SetActive(ready);
  rushIcon->SetActive(!ready);
  cardBackground->SetImageColor(ready ? COLOR_GOLD : COLOR_FFFFFF);
}

void ChecklistCardScript::OnCardTapped() {
  auto* scene = SceneScreen::S();
  PlayUISound(UISoundType::SELECT_ALT);
  HousePtr house = Place::PresentHouse();
  if (!house || !scene || !scene->IsReady()) return;  // the camera is on its way
  Hud::ToggleOverworld(false);
  Hud::ToggleChecklist(false);
  JobPtr job = FindJob();
  if (job && job->deadline > GameClock::Now()) return Hud::HouseRushToRoom(card_.slot);
  const bool isToDo = !job && !card_.complete;
  Hud::QuickGotoRoom(static_cast<int>(house->houseOwned.x), static_cast<int>(house->houseOwned.y), card_.room,
                     isToDo ? card_.set : -1);
  if (isToDo) scene->ShowRenovationChoice(card_.type, card_.isStaging);
}

}  // namespace casmora
