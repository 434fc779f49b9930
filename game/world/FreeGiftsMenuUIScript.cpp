/*
 * Draws the rows of free gifts and carries out the taps on them. A tick each second, the HUD's
 * giftsChanged and the login bonus event all end in UpdateButtonTimers, which takes a new
 * FreeGifts snapshot and hands each row its part. Setup does that too, and also renews the mini
 * game reminder and the ticket count, so it runs on opening and after a change rather than on each
 * tick.
 */
#include "world/FreeGiftsMenuUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "liveops/NotificationManager.h"
#include "minigames/MiniGamesManager.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/RewardDescription.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/LandmarkPickerScript.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

DESCRIBE(FreeGiftRow) {
  Field("button", &FreeGiftRow::button);
  Field("buttonText", &FreeGiftRow::buttonText);
  Field("locked", &FreeGiftRow::locked);
  Field("sheen", &FreeGiftRow::sheen);
  Field("glow", &FreeGiftRow::glow);
}

DESCRIBE(FreeGiftsMenuUIScript) {
  Field("loginBonus", &FreeGiftsMenuUIScript::loginBonus);
  Field("dailyGift", &FreeGiftsMenuUIScript::dailyGift);
  Field("miniGame", &FreeGiftsMenuUIScript::miniGame);
  Field("trees", &FreeGiftsMenuUIScript::trees);
  Field("tickets", &FreeGiftsMenuUIScript::tickets);
  Field("availableTicketsText", &FreeGiftsMenuUIScript::availableTicketsText);
  Field("loginBonusDescriptionText", &FreeGiftsMenuUIScript::loginBonusDescriptionText);
  Field("loginBonusRewardTitleText", &FreeGiftsMenuUIScript::loginBonusRewardTitleText);
  Field("loginBonusRewardLayoutGroup", &FreeGiftsMenuUIScript::loginBonusRewardLayoutGroup);
  Field("loginBonusFinished", &FreeGiftsMenuUIScript::loginBonusFinished);
  Field("loginBonusRewardIcon", &FreeGiftsMenuUIScript::loginBonusRewardIcon);
  Field("loginBonusRewardText", &FreeGiftsMenuUIScript::loginBonusRewardText);
  Action("OpenMiniGame", &FreeGiftsMenuUIScript::OpenMiniGame);
  Action("GoToUncollectedTree", &FreeGiftsMenuUIScript::GoToUncollectedTree);
  Action("ClaimTickets", &FreeGiftsMenuUIScript::ClaimTickets);
  Action("CollectDailyGift", &FreeGiftsMenuUIScript::CollectDailyGift);
  Action("ShowLoginBonusMenu", &FreeGiftsMenuUIScript::ShowLoginBonusMenu);
}

namespace {

using Sound = UISoundType;
using LoginBonusEvent = LoginBonusManager::LoginBonusEvent;

}  // namespace

void FreeGiftRow::OnCreate() {
  // The template's color has to be kept before the first Show, which may turn the text grey and
  // later needs the color back.
  readyColor_ = buttonText->currentColorType;
}

void FreeGiftRow::Show(const FreeGifts::Gift& gift) {
  locked->SetActive(!gift.isUnlocked);
  button->SetActive(gift.isUnlocked);
  button->SetInteractable(gift.isReady);
  for (const auto& shine : {sheen, glow}) shine->SetActive(gift.isReady);
  using enum CMTextUIHelper::ColorType;
  // The menu calls this every second, so the label is touched only when its text differs. The
  // color is set together with the text.
  if (buttonText->GetText() != gift.text)
    buttonText->SetTextAndColor(gift.text, gift.isReady ? readyColor_ : GreyText);
}

void FreeGiftsMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  // Without the HUD manager neither the tick nor giftsChanged is hooked up.
  if (auto* hud = ManagerUIScript::S()) {
    Hud::EachSecond([this] { UpdateButtonTimers(); }, this);
    hud->giftsChanged.Add([this] { Setup(); }, this);
  }
}

void FreeGiftsMenuUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  The<LoginBonusManager>().LoginBonusEventSystem.StartListening(LoginBonusEvent::DataUpdated, this,
                                                                &FreeGiftsMenuUIScript::UpdateLoginBonus);
}

void FreeGiftsMenuUIScript::OnDisable() {
  // The same condition as in OnEnable, so that listening ends where it was begun.
  if (GameRuns())
    The<LoginBonusManager>().LoginBonusEventSystem.StopListening(LoginBonusEvent::DataUpdated, this,
                                                                 &FreeGiftsMenuUIScript::UpdateLoginBonus);
}

void FreeGiftsMenuUIScript::ShowHide(bool show, Callback animAction) {
  // The base class goes first, because UpdateButtonTimers, which Setup calls, does nothing while
  // the menu is inactive.
  HudMenuScript::ShowHide(show, std::move(animAction));
  show ? LandmarkNavigationUI::Setup(LandmarkType::heartsLandmark, *this) : LandmarkNavigationUI::Hide();
  if (show) Setup();
}

void FreeGiftsMenuUIScript::Setup() {
  UpdateButtonTimers();
  uint64_t nextGame = PlayerProfile().houseRushNextPlayTime, now = GameClock::Now();
  auto* notifications = NotificationManager::Instance();
  // Checking nextGame > now also keeps the unsigned difference below from wrapping. With no wait
  // left, no reminder is scheduled.
  if (notifications && The<GiftManager>().gotDailyGifts && nextGame > now)
    notifications->ScheduleLocalNotification(NotificationID::MiniGame, nextGame - now);
  const MiniGamesManager& games = The<MiniGamesManager>();
  int owned = static_cast<int>(Balances::Tickets()), daily = games.MaxDailyTicketCount();
  // With a daily maximum of 3, two tickets read "2 / 3" and five read just "5". Until the feature
  // is unlocked there is no count at all.
  std::string count = !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts) ? "∞"
                      : owned > daily ? std::to_string(owned)  // he has bought some
                                      : fmt::format("{} / {}", owned, daily);
  availableTicketsText->SetText(GameText("remaining_label", count));
}

void FreeGiftsMenuUIScript::UpdateLoginBonus() {
  UpdateButtonTimers();
}

void FreeGiftsMenuUIScript::UpdateButtonTimers() {
  // Until gotDailyGifts is set, or while the menu is off, the rows keep what they showed last.
  if (!IsActiveAndEnabled() || !The<GiftManager>().gotDailyGifts) return;
  FreeGifts gifts = FreeGifts::Now();
  ShowLoginBonus(gifts);
  dailyGift->Show(gifts.dailyGift);
  miniGame->Show(gifts.miniGame);
  trees->Show(gifts.trees);
  tickets->Show(gifts.tickets);
}

void FreeGiftsMenuUIScript::ShowLoginBonus(const FreeGifts& gifts) {
  const FreeGifts::Gift& bonus = gifts.loginBonus;
  // Must come before SetInteractable(true), because Show switches the button off while the gift is
  // not ready.
  loginBonus->Show(bonus);
  loginBonus->button->SetInteractable(true);  // the days can always be looked at
  loginBonus->button->TargetGraphic()->Get<UIImage>()->SetSprite(
      Assets::FindSprite(bonus.isReady ? "UI/Sprites/UI/button_gold" : "UI/Sprites/UI/button_cream"));
  loginBonusRewardTitleText->SetActive(bonus.isUnlocked);
  loginBonusRewardTitleText->SetText(bonus.isReady ? GameText("rewardAvailable_label")
                                                   : GameText("nextRewardIn_label"));
  loginBonusRewardLayoutGroup->SetActive(gifts.nextLoginBonus.has_value());
  loginBonusFinished->SetActive(!gifts.nextLoginBonus);
  // Three cases: a reward is still to come, the programme is active but has none left, or there is
  // no programme.
  if (gifts.nextLoginBonus) {
    ShowIcon(*loginBonusRewardIcon, GetRewardIcon(*gifts.nextLoginBonus));
    loginBonusRewardText->SetText(GetRewardText(*gifts.nextLoginBonus).text);
    loginBonusDescriptionText->SetText(GameText("loginBonus_description"));
  } else if (bonus.isUnlocked) {
    loginBonusDescriptionText->SetText(GameText("loginBonus_finished_description"));
  } else {
    loginBonusDescriptionText->SetText(GameText("comingSoon"));
  }
}

void FreeGiftsMenuUIScript::OpenMiniGame() {
  auto play = [] {
    BackKey::Clear();
    Loading::ChangeScene("HouseRush");
  };
  // Below the maximum of sweat the game starts at once. At the maximum the dialog receives the
  // same function and the scene is not changed here.
  if (Balances::Sweat() < Balances::MaxSweat()) return play();
  Dialogs::ShowDialog(DialogType::MiniGameMaxSweat, "", GuidePanelAdditionalAction::none, 0, play);
}

void FreeGiftsMenuUIScript::GoToUncollectedTree() {
  // Asks anew instead of using what the row last showed, as a tree may have been collected since
  // then.
  FreeGifts gifts = FreeGifts::Now();
  ShowHide(false);
  // An unseen city has no seeds to aim at, so the trip goes to the city itself. Otherwise the
  // first seed is the goal: x 4 and y 2 lead to QuickGoto(4, 2).
  if (!gifts.isTreeCityKnown) return Hud::GotoNeighborhood(FreeGifts::HighestCity(), false);
  if (gifts.uncollectedTrees.empty()) return;
  const Vector4& tree = gifts.uncollectedTrees[0];
  Hud::QuickGoto(static_cast<int>(tree.x), static_cast<int>(tree.y));
}

void FreeGiftsMenuUIScript::ClaimTickets() {
  // The callback uses this menu, which is why it is wrapped in WhileAlive.
  The<GiftManager>().CollectDailyTickets(WhileAlive(this, [this] {
    Setup();
    PlayUISound(Sound::OFFER_ADDED);
  }));
}

void FreeGiftsMenuUIScript::CollectDailyGift() {
  const Vector2 from = dailyGift->button->GetTransform()->Position().XY();
  // A true result means that the collecting has begun. The button goes off so that a second tap
  // can't begin another, and the next redraw sets it again from a new snapshot.
  if (The<GiftManager>().CollectGift(from, WhileAlive(this, [this] { Setup(); })))
    dailyGift->button->SetInteractable(false);
}

void FreeGiftsMenuUIScript::ShowLoginBonusMenu() {
  InterfaceAnalytics::RegisterLoginBonusMenuOpen("hearts_landmark");
  // The other menu is opened by the callback of ShowHide, not right beside the call that hides
  // this one.
  ShowHide(false, [] { Hud::Toggle(HudMenu::LoginBonus, true); });
}

}  // namespace casmora
