/*
 * Shows one tab for each day of the active login bonus and turns taps into a collect request, a
 * look at a locked day or a jump to the missions. The counts live in the manager and are read
 * afresh at each refresh, while the menu itself keeps just the type it last drew. ShowDays runs on
 * enabling and on DataUpdated, picks that type, fills the tabs and then lets RefreshCollectState
 * derive their states. A collect request comes back to ShowTaken or straight to
 * RefreshCollectState, and both unlock the buttons that the tap had locked.
 */
#include "progression/LoginBonusMenuUIScript.h"

#include <algorithm>
#include <ranges>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/Profile.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "partnershop/RavurerManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/RewardManager.h"
#include "progression/ui/MissionMenuUIScript.h"
#include "store/AnchoredPropSystem.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_LoginBonusLegacy.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(LoginBonusMenuUIScript) {
  Field("days", &LoginBonusMenuUIScript::days);
  Field("descriptionText", &LoginBonusMenuUIScript::descriptionText);
  Field("endTime", &LoginBonusMenuUIScript::endTime);
  Field("endTimeText", &LoginBonusMenuUIScript::endTimeText);
  Field("confettiVfx", &LoginBonusMenuUIScript::confettiVfx);
  Field("collectButton", &LoginBonusMenuUIScript::collectButton);
  Field("collectLabel", &LoginBonusMenuUIScript::collectLabel);
  Field("doneForToday", &LoginBonusMenuUIScript::doneForToday);
}

namespace {

using LoginBonusType = LoginBonusManager::LoginBonusType;
using LoginBonusEvent = LoginBonusManager::LoginBonusEvent;
using ItemState = LoginBonusRewardTabScript::ItemState;
using Sound = UISoundType;

LoginBonusManager& Bonus() {
  return The<LoginBonusManager>();
}

}  // namespace

void LoginBonusMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  confettiVfx->SetAsFirstSibling();  // it falls behind the panel
  // The place in this list is the day counted from 0, so the tabs must stand under days in the
  // order of the days.
  loginBonusRewardTabs_ = days->GetAllInChildren<LoginBonusRewardTabScript>(true);
  for (size_t i = 0; i < loginBonusRewardTabs_.size(); ++i) {
    loginBonusRewardTabs_[i]->button->onClick.Add([this, i] { OnCollectButtonTapped(static_cast<int>(i)); },
                                                  this);
  }
  collectButton->onClick.Add([this] { OnCollectButtonTapped(); }, this);
  Hud::EachSecond([this] { UpdateTimers(); }, this);
  AddHideListener([] { OnClosed(); });
}

void LoginBonusMenuUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  Bonus().LoginBonusEventSystem.StartListening(LoginBonusEvent::DataUpdated, this,
                                               &LoginBonusMenuUIScript::ShowDays);
  // The menu listens just while it is enabled, so whatever changed before is picked up by drawing
  // once here.
  ShowDays();
}

void LoginBonusMenuUIScript::OnDisable() {
  // In this class Setup alone turns the confetti on, so it stays off from here until a view asks
  // for it again.
  confettiVfx->SetActive(false);
  if (!GameRuns()) return;
  Bonus().LoginBonusEventSystem.StopListening(LoginBonusEvent::DataUpdated, this,
                                              &LoginBonusMenuUIScript::ShowDays);
}

void LoginBonusMenuUIScript::ShowDays() {
  // This comes first, because the collect state and the timers below are worked out for this type.
  currentLoginBonusType_ = Bonus().activeLoginBonusType;
  const auto& rewards = Bonus().GetLoginBonusData(currentLoginBonusType_).rewards;
  for (size_t i = 0; i < loginBonusRewardTabs_.size(); ++i) {
    bool isThere = i < rewards.size();
    loginBonusRewardTabs_[i]->SetActive(isThere);
    if (isThere) loginBonusRewardTabs_[i]->Setup(rewards[i], static_cast<int>(i));
  }
  // It has to follow Setup: a tab that leads to the missions replaces the icon and texts that
  // Setup has just written.
  RefreshCollectState();
  UpdateTimers();
  // A lastCollectedLogin of 0, its default, is read as no weekly day collected yet, and so the
  // lesson is still due.
  const bool isFirst = Bonus().GetLoginBonusData(LoginBonusType::weekly).lastCollectedLogin == 0;
  auto* lessons = InGameTutorialMainManager::S();
  if (lessons && isFirst && currentLoginBonusType_ == LoginBonusType::weekly)
    lessons->RunInGameTutorialMilestone<IG_MS_LoginBonusLegacy>(true);
}

// With 2 days collected and 4 unlocked, tabs 0 and 1 are COLLECTED, 2 and 3 UNLOCKED and the later
// ones LOCKED. With 4 of both, tab 4 becomes LOCKED_NEXT, unless the bonus ends within a day.
void LoginBonusMenuUIScript::RefreshCollectState() {
  int unlocked = Bonus().GetUnlockedCount(currentLoginBonusType_),
      collected = Bonus().GetCollectedCount(currentLoginBonusType_);
  uint64_t left = TimeLeft();
  // With less than a day left no further day is promised. A TimeLeft of 0 means no end or one
  // already past, and doesn't count as soon.
  bool endsSoon = left > 0 && left < GameConstants::DayMS;
  for (int i = 0; i < static_cast<int>(loginBonusRewardTabs_.size()); ++i) {
    ItemState state = ItemState::LOCKED;
    if (i < collected) {
      state = ItemState::COLLECTED;
    } else if (i < unlocked) {
      state = ItemState::UNLOCKED;
    } else if (i == collected && !endsSoon) {
      state = ItemState::LOCKED_NEXT;
    }
    // This overrides COLLECTED on the last collected day: with 3 collected, tab 2 turns into the
    // way to the missions.
    if (i + 1 == collected && LeadsToMissions()) state = ItemState::DAILY_MISSION;
    loginBonusRewardTabs_[static_cast<size_t>(i)]->UpdateCollectState(state);
  }
  const bool hasMore = Bonus().NewUnlockedRewardExists(currentLoginBonusType_);
  collectButton->SetInteractable(hasMore);
  doneForToday->SetActive(!hasMore);
  collectLabel->SetText(hasMore ? GameText("collect") : GameText("seeYouTomorrow_label"));
  std::string text = GameText("loginBonus_subHeader");
  if (currentLoginBonusType_ == LoginBonusType::newPlayer) text = GameText("loginBonus_newPlayer_subHeader");
  // The last match wins. It can't displace the text for new players, since LeadsToMissions holds
  // for the weekly bonus alone.
  if (LeadsToMissions()) text = GameText("loginBonus_visit_daily_mission");
  descriptionText->SetText(text);
}

// When the week has nothing more for today, the missions of the day still have.
bool LoginBonusMenuUIScript::LeadsToMissions() const {
  // 3 collected of 3 unlocked leads on, 2 of 3 doesn't, and neither does 0 of 0, where there would
  // be no collected tab to turn into the link.
  const int collected = Bonus().GetCollectedCount(currentLoginBonusType_);
  return currentLoginBonusType_ == LoginBonusType::weekly && collected > 0 &&
         collected == Bonus().GetUnlockedCount(currentLoginBonusType_) && Hud::Exists(HudMenu::Mission) &&
         !AreAllDailyMissionsClaimed();
}

// A mission counts as claimed when it is completed and its reward no longer waits. Empty lists
// also give true, so without missions the menu doesn't send the player to them.
bool LoginBonusMenuUIScript::AreAllDailyMissionsClaimed() {
  auto isClaimed = [](const auto& mission) { return mission.completed && !mission.unclaimed; };
  return std::ranges::all_of(
             The<PersistentDailyMissionManager>().persistentDailyMissions | std::views::values, isClaimed) &&
         std::ranges::all_of(The<MissionManager>().missionProgress.dailyMission.dailyMissionProgress,
                             isClaimed);
}

void LoginBonusMenuUIScript::GoToMissions() {
  Analytics::SendFactsEvent("mission_menu_open", "login_bonus");
  ShowHide(false, [] { Hud::Open(HudMenu::Mission, MissionView{.showsDailies = true}); });
}

// It is static and has no menu to ask, so it takes the type from the manager. During the tutorial
// the closing is reported whatever was collected, afterwards just when an unlocked day was left
// behind.
void LoginBonusMenuUIScript::OnClosed() {
  auto type = Bonus().activeLoginBonusType;
  if (!PlayerProfile().doneTutorial) {
    Analytics::SendFactsEvent("tutorial_login_bonus_close");
  } else if (Bonus().GetCollectedCount(type) < Bonus().GetUnlockedCount(type)) {
    Analytics::SendFactsEvent("closed_login_bonus_no_claim");
  }
}

uint64_t LoginBonusMenuUIScript::TimeLeft() const {
  // Both times are unsigned milliseconds. Comparing first keeps an end of 0, or one already past,
  // from wrapping round to a huge remainder.
  uint64_t end = Bonus().GetLoginBonusData(currentLoginBonusType_).endTime, now = GameClock::Now();
  return end > now ? end - now : 0;
}

void LoginBonusMenuUIScript::UpdateTimers() {
  // The tick set up in OnCreate isn't stopped in OnDisable, so it can also arrive while the menu
  // is hidden.
  if (!IsActiveAndEnabled()) return;
  endTime->SetActive(TimeLeft() > 0);
  endTimeText->SetText(GameUtility::FormatTime(TimeLeft()));
}

void LoginBonusMenuUIScript::OnCollectButtonTapped() {
  // The button stands for the first day not yet collected: with 2 collected that is index 2, the
  // third day.
  OnCollectButtonTapped(Bonus().GetCollectedCount(currentLoginBonusType_));
}

void LoginBonusMenuUIScript::OnCollectButtonTapped(int collectRewardIndex) {
  auto day = static_cast<size_t>(collectRewardIndex);
  // This is asked before the counts, because the mission tab is a day already collected. Its index
  // lies below the unlocked count and would otherwise start a collect request.
  if (day < loginBonusRewardTabs_.size() &&
      loginBonusRewardTabs_[day]->CurrentItemState() == ItemState::DAILY_MISSION)
    return GoToMissions();
  if (collectRewardIndex >= Bonus().GetUnlockedCount(currentLoginBonusType_))
    return ShowLockedDay(collectRewardIndex);
  // The server gives them in their order, whichever of several was tapped.
  auto next = static_cast<size_t>(Bonus().GetCollectedCount(currentLoginBonusType_));
  Vector2 place = loginBonusRewardTabs_[next]->GetTransform()->Position().XY();
  // The button and the tabs stay locked until the answer, so that a second tap can't send another
  // request. Success and failure both pass through RefreshCollectState, which sets them anew.
  collectButton->SetInteractable(false);
  for (LoginBonusRewardTabScript* tab : loginBonusRewardTabs_) tab->button->SetInteractable(false);
  Bonus().CollectLoginBonusReward(currentLoginBonusType_, place,
                                  WhileAlive(this, [this](const JSONObject& reward) { ShowTaken(reward); }),
                                  WhileAlive(this, [this] { RefreshCollectState(); }));
}

void LoginBonusMenuUIScript::ShowTaken(const JSONObject& reward) {
  RefreshCollectState();
  PlayUISound(Sound::OFFER_ADDED);
  // The id is a local string and goes into the callback by value, so the callback can outlive this
  // call. A reward that is neither a prop nor boxed leaves the menu open.
  const std::string type = reward.Text("rewardType"), prop = reward.Text("propId");
  if (type == GameConstants::PROP)
    ShowHide(false, [prop] { AnchoredPropSystem::ShowPropClaimedPopup(prop); });
  if (RewardManager::ComesInBox(type)) ShowHide(false);  // it opens when the screen is free
}

// A locked day with a prop that can be bought opens the details of that prop. In the other cases
// the first locked tab jiggles, whichever was tapped: with 3 unlocked, a tap on tab 5 moves tab 3.
// When the unlocked count reaches the number of tabs, nothing moves.
void LoginBonusMenuUIScript::ShowLockedDay(int day) {
  const auto& rewards = Bonus().GetLoginBonusData(currentLoginBonusType_).rewards;
  const std::string prop =
      static_cast<size_t>(day) < rewards.size() ? rewards[static_cast<size_t>(day)].PropId() : "";
  const bool isForSale = !prop.empty() && The<RavurerManager>().isNativeCheckoutEnabled;
  // Not for sale and not found both end as null here, and so fall through to the jiggle.
  if (const PropProperties* shown = isForSale ? AnchoredPropSystem::FindProp(prop) : nullptr)
    return Hud::ShowPropDetails(*shown, "weekly-rewards");
  auto next = static_cast<size_t>(Bonus().GetUnlockedCount(currentLoginBonusType_));
  if (next < loginBonusRewardTabs_.size()) loginBonusRewardTabs_[next]->Jiggle();
}

}  // namespace casmora
