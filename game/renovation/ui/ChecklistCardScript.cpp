#include "renovation/ui/ChecklistCardScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/assets/Assets.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "selling/AppraiseManager.h"
#include "squads/GuildManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudTrips.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(ChecklistCardScript) {
  Field("canvasGroup", &ChecklistCardScript::canvasGroup);
  Field("roomText", &ChecklistCardScript::roomText);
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

void ChecklistCardScript::Setup(const ChecklistCard& card) {
  card_ = card;
  canvasGroup->alpha = 1;
  roomText->SetText(card.roomName);
  icon->SetSprite(card.isStaging ? Assets::Resources().FindSprite("UI/Sprites/Misc/icon_staging")
                                 : The<AssetManager>().GetTechTreeIcons(card.skillId));
  const bool hasJob = card.slot >= 0;
  statusPanel->SetActive(hasJob);
  incompleteIcon->SetActive(!hasJob && !card.complete);
  completeIcon->SetActive(!hasJob && card.complete);
  ShowReady(false);
  SetupAvatar();
  OnUpdate();
}

JobPtr ChecklistCardScript::FindJob() const {
  HousePtr house = The<Place>().PresentHouse();
  bool isThere = house && card_.slot >= 0 && card_.slot < static_cast<int>(house->workers.size());
  JobPtr job = isThere ? house->workers[static_cast<size_t>(card_.slot)] : nullptr;
  return job && job->IsAt(card_) ? job : nullptr;
}

void ChecklistCardScript::SetupAvatar() {
  notification->ToggleNotificationIcon(false);
  JobPtr job = FindJob();
  if (!job || !The<Place>().PresentHouse()->isSharedHouse || job->IsOwnedByPlayer()) return;
  const GuildMemberData* partner = The<GuildManager>().TryGetMemberData(job->playerCode);
  if (!partner) return;
  notification->SetAvatar(partner->avatarName, true);
  notification->ToggleNotificationIcon(true, UINotification::IconType::Avatar);
}

void ChecklistCardScript::OnUpdate() {
  if (!GameRuns()) return;  // drawn by itself
  JobPtr job = FindJob();
  if (!job) return;
  const uint64_t now = The<GameClock>().currentTime;
  const bool isReady = job->deadline <= now;
  if (isReady != completeVFX->IsActiveSelf()) ShowReady(isReady);
  std::string text = GameText("collect");
  if (!isReady) {
    auto left = static_cast<float>(job->deadline - now) * job->Multiplier();
    text = GameUtility::FormatTime(static_cast<uint64_t>(left));
    rushAmount->SetText(
        std::to_string(The<AppraiseManager>().GetRenoHearts(job->deadline, job->Multiplier())));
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
  auto* hud = ManagerUIScript::S();
  auto* scene = SceneScreen::S();
  PlayUISound(UISoundType::SELECT_ALT);
  HousePtr house = The<Place>().PresentHouse();
  if (!house || !scene || !scene->IsReady()) return;  // the camera is on its way
  hud->ToggleOverworld(false);
  hud->ToggleChecklist(false);
  JobPtr job = FindJob();
  if (job && job->deadline > The<GameClock>().currentTime) return hud->trips->HouseRushToRoom(card_.slot);
  const bool isToDo = !job && !card_.complete;
  hud->QuickGotoRoom(static_cast<int>(house->houseOwned.x), static_cast<int>(house->houseOwned.y), card_.room,
                     isToDo ? card_.set : -1);
  if (isToDo) scene->ShowRenovationChoice(card_.type, card_.isStaging);
}

}  // namespace casmora
