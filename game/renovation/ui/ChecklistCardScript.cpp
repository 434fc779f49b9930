/*
 * Draws one card of the checklist and keeps its countdown up to date. Setup copies the card's
 * data, paints the room behind it and then runs OnUpdate once, so that the first frame already
 * shows the right time. The job itself is not kept: FindJob looks it up in the present house for
 * each use, because it can end or change while the card is on show. A tap uses the same lookup to
 * choose between rushing, collecting and starting work.
 */
#include "renovation/ui/ChecklistCardScript.h"

#include <array>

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
  Field("wall", &ChecklistCardScript::wall);
  Field("floor", &ChecklistCardScript::floor);
  Field("piece", &ChecklistCardScript::piece);
  Field("skirting", &ChecklistCardScript::skirting);
  Field("cardBackground", &ChecklistCardScript::cardBackground);
  Field("statusPanel", &ChecklistCardScript::statusPanel);
  Field("rushIcon", &ChecklistCardScript::rushIcon);
  Field("completeIcon", &ChecklistCardScript::completeIcon);
  Field("completeVFX", &ChecklistCardScript::completeVFX);
  Field("notification", &ChecklistCardScript::notification);
  Action("OnCardTapped", &ChecklistCardScript::OnCardTapped);
}

namespace {

// The trade's name hangs on the first five characters of the id: "abcde012" looks up "abcde000".
// An unknown one gives an empty text.
std::string NameOfJob(const ChecklistCard& card) {
  if (card.isStaging) return GameText("staging_tab");
  const Ability* skill = FindAbility(card.skillId.substr(0, 5) + "000");
  return skill ? skill->AbilityName() : "";
}

SpritePtr PieceOf(const std::string& roomKind) {
  SpritePtr piece = Pictures::GetTechTreeIcons("staging_" + ToLower(roomKind));
  return piece ? piece : Assets::Resources().FindSprite("UI/Sprites/Misc/icon_staging");
}

// What waits for work is shown as it is now, broken.
SpritePtr PictureOf(const ChecklistCard& card) {
  if (card.isStaging) return PieceOf(card.roomKind);
  const bool isOld = card.priority == ChecklistCard::Priority::Incomplete;
  // Not every trade needs an old picture: without one, the icon of the skill itself is used.
  SpritePtr old = isOld ? Pictures::GetTechTreeIcons("old_" + ToLower(card.skillId.substr(0, 5))) : nullptr;
  return old ? old : Pictures::GetTechTreeIcons(card.skillId);
}

struct RoomPaint {
  const char *wall, *floor;
};
constexpr RoomPaint kOutside{"#5FB8EC", "#8CC653"};
constexpr std::array<RoomPaint, 6> kInside{{{"#F2937A", "#D9A066"},
                                            {"#5FC2AC", "#C98B55"},
                                            {"#A688E6", "#F4E6D0"},
                                            {"#F08CA0", "#F7D9A8"},
                                            {"#FFC04D", "#CF9058"},
                                            {"#68AFE8", "#E0AC74"}}};

}  // namespace

void ChecklistCardScript::Setup(const ChecklistCard& card) {
  card_ = card;
  // A card that was finished has been faded to 0 by the menu, and its row may be filled again.
  canvasGroup->alpha = 1;
  roomText->SetText(card.roomName);
  icon->SetSprite(PictureOf(card));
  PaintRoom();
  const bool hasJob = card.slot >= 0;
  jobText->SetText(NameOfJob(card));
  jobText->SetActive(!hasJob);
  statusPanel->SetActive(hasJob);
  completeIcon->SetActive(!hasJob && card.complete);
  // OnUpdate changes the look only when the ready state differs from what is shown, so a row
  // starts from a known state.
  ShowReady(false);
  SetupAvatar();
  OnUpdate();
}

// Each room has a colour of its own.
void ChecklistCardScript::PaintRoom() {
  const bool isOutside = card_.room < 1;
  // Room 1 takes the first pair and room 7 takes it again. Rooms below 1 must not reach the index,
  // as the cast would turn a negative number into a huge one.
  const RoomPaint& paint =
      isOutside ? kOutside : kInside[static_cast<size_t>(card_.room - 1) % kInside.size()];
  wall->SetColor(*Color::Parse(paint.wall));
  floor->SetColor(*Color::Parse(paint.floor));
  skirting->SetActive(!isOutside);
  constexpr float kBesideThePiece = 24;
  // A staging card has the room's piece as its icon already, so it gets no second one and the icon
  // stays in the middle.
  const bool hasPiece = !isOutside && !card_.isStaging;
  piece->SetActive(hasPiece);
  if (hasPiece) piece->SetSprite(PieceOf(card_.roomKind));
  RectTransform& broken = *RectTransform::Of(*icon);
  // Both cases set x, since the row may have shown another kind of card before; y stays as it was
  // laid out.
  broken.SetAnchoredPosition({hasPiece ? kBesideThePiece : 0, broken.AnchoredPosition().y});
}

// The slot may be free by now or hold a job elsewhere, so the job must also be at this card's
// place. Null when there is no house, no such slot or no matching job.
JobPtr ChecklistCardScript::FindJob() const {
  HousePtr house = Place::PresentHouse();
  bool isThere = house && card_.slot >= 0 && card_.slot < static_cast<int>(house->workers.size());
  JobPtr job = isThere ? house->workers[static_cast<size_t>(card_.slot)] : nullptr;
  return job && job->IsAt(card_) ? job : nullptr;
}

void ChecklistCardScript::SetupAvatar() {
  notification->ToggleNotificationIcon(false);
  JobPtr job = FindJob();
  // A job was found, so there is a present house to ask. In a shared house the avatar tells whose
  // job it is when it isn't the player's own.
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
  // Whether the effect is active serves as the memory of the last state, which keeps this from
  // running each frame.
  if (isReady != completeVFX->IsActiveSelf()) ShowReady(isReady);
  std::string text = GameText("collect");
  if (!isReady) {
    // The times are unsigned, so the difference may be taken only before the deadline. With 600
    // left and a multiplier of 0.5 the card shows 300.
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

// A running job leads to the rush view. Otherwise the camera goes to the room, and the choice of
// renovation opens if there is neither a job nor finished work.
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
  // Work still to do names its set; a card that is ready to collect or complete passes -1 instead.
  Hud::QuickGotoRoom(static_cast<int>(house->houseOwned.x), static_cast<int>(house->houseOwned.y), card_.room,
                     isToDo ? card_.set : -1);
  if (isToDo) scene->ShowRenovationChoice(card_.type, card_.isStaging);
}

}  // namespace casmora
