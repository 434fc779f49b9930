/*
 * Runs the event menu: the ladder that is on or awaited, the two lifetime boards, and the rewards
 * and rules that can cover the event. Showing the menu sets up everything, while later news from
 * the event manager goes through SetupEventMenu alone. That method picks the one part that fits
 * the event's state and keeps it in part_. Rewards and rules never change part_, so closing them
 * brings back whatever fits by then. A tick each second renews the countdowns only.
 */
#include "showcase/events/EventMenuUIScript.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "renovation/ReputationManager.h"
#include "showcase/VotingManager.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(EventRewardItem) {
  Field("icon", &EventRewardItem::icon);
  Field("label", &EventRewardItem::label);
}

DESCRIBE(EventRewardTabScript) {
  Field("rankImage", &EventRewardTabScript::rankImage);
  Field("giftBase", &EventRewardTabScript::giftBase);
  Field("giftLid", &EventRewardTabScript::giftLid);
  Field("rankText", &EventRewardTabScript::rankText);
  Field("boostersTitle", &EventRewardTabScript::boostersTitle);
  Field("item", &EventRewardTabScript::items);
}

DESCRIBE(EventMenuUIScript) {
  Field("tabWindows", &EventMenuUIScript::tabWindows);
  Field("headerTabs", &EventMenuUIScript::headerTabs);
  Field("profitIcon", &EventMenuUIScript::profitIcon);
  Field("cloutIcon", &EventMenuUIScript::cloutIcon);
  Field("ladderPart", &EventMenuUIScript::ladderPart);
  Field("joinPart", &EventMenuUIScript::joinPart);
  Field("waitingPart", &EventMenuUIScript::waitingPart);
  Field("lockedPart", &EventMenuUIScript::lockedPart);
  Field("miniEvent", &EventMenuUIScript::miniEvent);
  Field("rulesPart", &EventMenuUIScript::rulesPart);
  Field("rewardsPart", &EventMenuUIScript::rewardsPart);
  Field("rewardsButton", &EventMenuUIScript::rewardsButton);
  Field("rulesButton", &EventMenuUIScript::rulesButton);
  Field("infoTitle", &EventMenuUIScript::infoTitle);
  Field("timer", &EventMenuUIScript::timer);
  Field("miniEventTimer", &EventMenuUIScript::miniEventTimer);
  Field("rewardsTitle", &EventMenuUIScript::rewardsTitle);
  Field("rewardsCity", &EventMenuUIScript::rewardsCity);
  Field("joinTexts", &EventMenuUIScript::joinTexts);
  Field("winners", &EventMenuUIScript::winners);
  Field("rulesTexts", &EventMenuUIScript::rulesTexts);
  Field("joinButton", &EventMenuUIScript::joinButton);
  Field("ladder", &EventMenuUIScript::ladder);
  Field("reward", &EventMenuUIScript::eventRewardTabs);
  Field("profile", &EventMenuUIScript::profile);
  Field("playerAvatar", &EventMenuUIScript::playerAvatar);
  Field("playerName", &EventMenuUIScript::playerName);
  Field("lifetimeProfit", &EventMenuUIScript::lifetimeProfit);
  Field("clout", &EventMenuUIScript::clout);
  Field("globalLeaderboard", &EventMenuUIScript::globalLeaderboard);
  Field("friendLeaderboard", &EventMenuUIScript::friendLeaderboard);
  Action("SwitchTab", &EventMenuUIScript::SwitchTab);
  Action("ToggleEventRewards", &EventMenuUIScript::ToggleEventRewards);
  Action("ToggleEventRules", &EventMenuUIScript::ToggleEventRules);
  Action("OnJoinEventButtonTapped", &EventMenuUIScript::OnJoinEventButtonTapped);
}

namespace {

// The rewards list has a row for each rank from 1 to this one.
constexpr int kRanks = 10;

EventManager& Ladders() {
  return The<EventManager>();
}

std::string Text(const std::string& key) {
  return GameText(key);
}

template <typename Value>
std::string Text(const char* key, const Value& value) {
  return GameText(key, value);
}

// The times are unsigned, so an end that has passed must not be subtracted: with end 5000 and now
// 7000 this formats 0 instead of a huge number.
std::string TimeUntil(uint64_t end) {
  const uint64_t now = GameClock::Now();
  return GameUtility::FormatTime(end > now ? end - now : 0);
}

// Counts down to the start while the event is awaited, and to the end in every other state.
std::string Countdown(const EventInstance& event) {
  return event.eventStatus == EventManager::WAITING_FOR_EVENT
             ? Text("startsIn_detail", TimeUntil(event.eventStartTime))
             : Text("endsIn") + " " + TimeUntil(event.eventEndTime);
}

bool IsExpected(const EventInstance& event) {
  return event.eventStatus == EventManager::WAITING_FOR_EVENT ||
         event.eventStatus == EventManager::ACTIVE_EVENT;
}

}  // namespace

// ---- What a rank wins

void EventRewardTabScript::Setup(int ranking, const std::vector<std::string>& rarities, int hearts) {
  // Taken once, before ShowRank first touches the image. The rows are set up again each time the
  // rewards open, and a later reading could mistake a rank's own picture for the default.
  if (!defaultRankSprite_) defaultRankSprite_ = rankImage->GetSprite();
  ShowRank(ranking, *rankImage, defaultRankSprite_);
  rankText->SetText(std::to_string(ranking));
  ShowGift(ranking, *giftBase, *giftLid);
  boostersTitle->SetActive(!rarities.empty());
  boostersTitle->SetText(GameText("boosters_header"));
  // One item more than there are rarities, as the last one holds the hearts. With two rarities,
  // items 0 and 1 are boosters and item 2 the hearts; with none, the hearts are item 0.
  items.Fill(rarities.size() + 1, [&](EventRewardItem& item, size_t index) {
    if (index == rarities.size()) {
      item.icon->SetSprite(Assets::FindSprite("UI/Sprites/Store Icons/icon_heart"));
      return item.label->SetText(std::to_string(hearts));
    }
    const std::string& rarity = rarities[index];
    item.icon->SetSprite(Pictures::GetLargeImages("booster_" + rarity));
    // The space before the plus doesn't break, so the sign can't slip to a line of its own.
    item.label->SetText(ToUpper(GameTexts::GetTextStatic(rarity, rarity, GameTexts::GameTextType::items)) +
                        "\u00A0+");
  });
}

// ---- The menu

void EventMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  // Goes through GoBack rather than closing directly, so that rewards or rules are left first.
  AddBackButton([this] { GoBack(); }, true);
  if (!GameRuns()) return;
  Ladders().eventsChanged.Add([this] { SetupEventMenu(); }, this);
  Hud::EachSecond([this] { UpdateEventTimer(); }, this);
}

void EventMenuUIScript::OnShow() {
  if (!GameRuns()) return;
  Setup();
  Ladders().ShowWaitingNews();
  Ladders().CheckEvents(false);  // others have climbed meanwhile
}

void EventMenuUIScript::Setup() {
  SetupProfile();
  SwitchTab(kEvent);
  // SetupEventMenu lays out the parts only when the fitting one differs from part_. Forgetting it
  // here forces that, so rewards or rules left open the last time don't greet the player again.
  part_ = nullptr;
  SetupEventMenu();
  // Both boards open on profit while a profit ladder runs, and on clout otherwise, even when
  // nothing runs.
  const bool hasLadder = Ladders().IsRunning(EventType::profitLadderEvent);
  const EventType board = hasLadder ? EventType::profitLadderEvent : EventType::cloutLadderEvent;
  globalLeaderboard->Setup(board);
  friendLeaderboard->Setup(board);
}

// Windows and header tabs go by the same index, so there must be a header for each window. The
// profile belongs to the boards and is hidden on the event's tab.
void EventMenuUIScript::SwitchTab(int tabNumber) {
  for (size_t i = 0; i < tabWindows.size(); ++i) {
    const bool isSelected = static_cast<int>(i) == tabNumber;
    tabWindows[i]->SetActive(isSelected);
    headerTabs[i]->SetSelected(isSelected);
  }
  profile->SetActive(tabNumber != kEvent);
  if (tabNumber == kAllPlayers) Analytics::SendFactsEvent("leaderboard_tab");
  if (tabNumber == kFriends) Analytics::SendFactsEvent("friends_tab");
}

void EventMenuUIScript::SetupProfile() {
  const PlayerFacts& player = ThisPlayer();
  playerAvatar->SetAvatar(player.avatarName);
  playerName->SetText(CMTextUIHelper::PlainText(player.userName));
  lifetimeProfit->SetText(FormatNumber(PlayerProfile().overallProfit, "N0"));
  clout->SetText(FormatNumber(The<ReputationManager>().CurrentReputation(), "N0"));
}

// ---- The event

void EventMenuUIScript::ShowPart(const Object* part) {
  // Shows one of the six and hides the rest. That is how rewards and rules cover the event: they
  // take its place until part_ is shown again.
  for (const Ref<Object>& one : {ladderPart, joinPart, waitingPart, lockedPart, rulesPart, rewardsPart})
    one->SetActive(one == part);
}

void EventMenuUIScript::SetupEventMenu() {
  // News that comes while the menu is hidden can be dropped, because OnShow sets everything up
  // anew.
  if (!IsActiveAndEnabled()) return;
  const bool isOpen = PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::specialEvents);
  // Without an event, default details are used. Their state must not count as active, since the
  // ladder below is then read from activeEvent itself.
  const LadderEventInstance::Details event =
      Ladders().activeEvent ? Ladders().activeEvent->eventDetails : LadderEventInstance::Details();
  const bool isActive = isOpen && event.eventStatus == EventManager::ACTIVE_EVENT,
             isExpected = isOpen && IsExpected(event),
             isClout = event.eventType == EventType::cloutLadderEvent;
  // The profit icon also serves when no event is expected; the clout icon needs an expected clout
  // ladder.
  profitIcon->SetActive(!isExpected || !isClout);
  cloutIcon->SetActive(isExpected && isClout);
  rewardsButton->SetActive(isExpected);
  rulesButton->SetActive(isExpected);
  joinButton->SetInteractable(isActive);
  const std::string ladderName = isClout ? "cloutLadder" : "profitLadder";
  infoTitle->SetText(isActive     ? Text(ladderName + "SpecialEvent_header")
                     : isExpected ? Text(ladderName + "_header")
                                  : Text("noEvent_header"));
  const Ref<Object> before = part_;
  // The order decides: a locked feature hides any event, an event that isn't active leaves only
  // the waiting part, and NO_PROFIT asks the player to join before he sees the ladder.
  part_ = !isOpen                                              ? lockedPart
          : !isActive                                          ? waitingPart
          : event.leaderboardStatus == EventManager::NO_PROFIT ? joinPart
                                                               : ladderPart;
  if (isExpected) SetupTexts(isClout);
  // The small event fills the gap between ladders, so it is hidden as soon as a ladder is active.
  const auto& mini = Ladders().activeMiniEvent;
  miniEvent->SetActive(isOpen && !isActive && mini && IsExpected(*mini));
  // News may arrive while the player reads the rewards or rules. Laying out the parts only on a
  // change keeps those open when the event's part is still the same.
  if (part_ != before) ShowPart(part_.Get());
  // Renewed on each call, even under the rewards or rules, so the ladder is current when they
  // close.
  if (isActive)
    ladder->Show(Ladders().activeEvent->playerLeaderboard, event.eventType,
                 Ladders().activeEvent->playerIndex);
  UpdateEventTimer();
}

void EventMenuUIScript::SetupTexts(bool isClout) {
  const std::string trophy = isClout ? "trophy_clout" : "trophy_profit";
  for (size_t i = 0; i < winners.size(); ++i) {
    // The first place has no suffix and the others count from 2: trophy_profit, trophy_profit_2,
    // trophy_profit_3.
    const std::string place = i == 0 ? "" : fmt::format("_{}", i + 1);
    winners[i]->SetSprite(Assets::FindSprite("UI/Sprites/Things/" + trophy + place));
  }
  // The keys count from 1, so the first text of a profit ladder is profitLadderSpecialEvent_body1.
  for (size_t i = 0; i < joinTexts.size(); ++i)
    joinTexts[i]->SetText(
        Text(fmt::format("{}LadderSpecialEvent_body{}", isClout ? "clout" : "profit", i + 1)));
  for (size_t i = 0; i < rulesTexts.size(); ++i) {
    const std::string key = fmt::format("{}_body{}", isClout ? "cloutLadderEventRules" : "eventRules", i + 1);
    // Each rule gets the voting time in hours, whichever of them mentions it, so the texts can be
    // reworded without a change here.
    rulesTexts[i]->SetText(
        Text(key.c_str(), The<VotingManager>().cloutEventVotingDuration / GameConstants::HourMS));
  }
}

void EventMenuUIScript::UpdateEventTimer() {
  if (!IsActiveAndEnabled()) return;
  const auto& event = Ladders().activeEvent;
  const auto& mini = Ladders().activeMiniEvent;
  // The visible rewards button tells that an event is expected. SetupEventMenu sets it, and
  // therefore updates the timer only at its end; without an expected event the text is emptied.
  timer->SetText(event && rewardsButton->IsActiveSelf() ? Countdown(event->eventDetails) : "");
  if (mini && miniEvent->IsActiveSelf()) miniEventTimer->SetText(Countdown(*mini));
}

// ---- Rewards and rules lie over the event

void EventMenuUIScript::ToggleEventRewards(bool show) {
  show ? PlaySound_Select() : PlaySound_Close();
  // Filled at each opening, so the list fits the event that is on now. The rules need no such
  // step, as SetupTexts has already written them for an expected event.
  if (show) SetupRewards();
  ShowPart(show ? rewardsPart.Get() : part_.Get());
}

void EventMenuUIScript::ToggleEventRules(bool show) {
  show ? PlaySound_Select() : PlaySound_Close();
  ShowPart(show ? rulesPart.Get() : part_.Get());
}

void EventMenuUIScript::GoBack() {
  // The first step back only uncovers the event; with neither rewards nor rules open, it closes
  // the menu.
  if (!rulesPart->IsActiveSelf() && !rewardsPart->IsActiveSelf()) return ShowHide(false);
  ShowPart(part_.Get());
}

void EventMenuUIScript::SetupRewards() {
  // Needs an event to be there. The button for the rewards is shown only while one is expected.
  const LadderEventInstance::Details& event = Ladders().activeEvent->eventDetails;
  // Keeps the level within the known cities: -1 becomes 0, and one above the highest becomes the
  // highest. The same city then gives the name in the title and the hearts of each rank.
  const int city = std::clamp(event.houseLvl, 0, Cities::HIGHEST_AVAILABLE_CITY_ID);
  const bool isClout = event.eventType == EventType::cloutLadderEvent;
  rewardsTitle->SetText(Text("rewards_label", Text(isClout ? "cloutLadder_header" : "profitLadder_header")));
  rewardsCity->SetText("- " + Text(Cities::cityNameIds.at(static_cast<size_t>(city))) + " -");
  eventRewardTabs.Fill(kRanks, [city](EventRewardTabScript& row, size_t index) {
    const int rank = static_cast<int>(index) + 1;
    row.Setup(rank, Ladders().GetPowerUpRarities(rank), Ladders().GetHeartsRewards(city, rank));
  });
}

void EventMenuUIScript::OnJoinEventButtonTapped() {
  PlaySound_Select();
  // Locked before the request goes out, so a second tap can't join twice. Both callbacks unlock it
  // again; without the second one the button would stay locked after a failed try.
  joinButton->SetInteractable(false);
  Ladders().JoinEvent(WhileAlive(this, [this] { joinButton->SetInteractable(true); }),
                      WhileAlive(this, [this] { joinButton->SetInteractable(true); }));
}

}  // namespace casmora
