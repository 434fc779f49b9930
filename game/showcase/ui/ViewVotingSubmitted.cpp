/*
 * Shows the player's showcases in the polling place, a row for each city and one for the house he
 * shares with his squad, beside his reputation and his daily votes. ShowCities gives the rows
 * their state from the player's houses and the voting manager's submissions, and a tap on a city
 * acts on the state that its row has by then. A tick each second moves the timers, rebuilds the
 * rows when a vote has ended or the shared house has come or gone, and refreshes the rest.
 */
#include "showcase/ui/ViewVotingSubmitted.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ReputationManager.h"
#include "showcase/EventManager.h"
#include "showcase/ShowcasePhoto.h"
#include "showcase/VotingManager.h"
#include "showcase/events/EventMenuUIScript.h"
#include "showcase/ui/SubmissionRewardFanfare.h"
#include "squads/Squad.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"
#include "world/LandmarkPickerScript.h"

namespace casmora {

DESCRIBE(ViewVotingSubmittedButton) {
  Field("Button", &ViewVotingSubmittedButton::Button);
  Field("ButtonText", &ViewVotingSubmittedButton::ButtonText);
  Field("lockSign", &ViewVotingSubmittedButton::lockSign);
  Field("CityNameText", &ViewVotingSubmittedButton::CityNameText);
  Field("HouseType", &ViewVotingSubmittedButton::HouseType);
  Field("AnteAmountText", &ViewVotingSubmittedButton::AnteAmountText);
  Field("TimerText", &ViewVotingSubmittedButton::TimerText);
  Field("ViewReceivedText", &ViewVotingSubmittedButton::ViewReceivedText);
  Field("HouseIcon", &ViewVotingSubmittedButton::HouseIcon);
  Field("AnteAmount", &ViewVotingSubmittedButton::AnteAmount);
  Field("AnteAmountIcon", &ViewVotingSubmittedButton::AnteAmountIcon);
  Field("capitalSprite", &ViewVotingSubmittedButton::capitalSprite);
  Field("guildCapitalSprite", &ViewVotingSubmittedButton::guildCapitalSprite);
  Field("TimerParent", &ViewVotingSubmittedButton::TimerParent);
  Field("ViewReceivedObject", &ViewVotingSubmittedButton::ViewReceivedObject);
  Field("readyGlow", &ViewVotingSubmittedButton::readyGlow);
}

DESCRIBE(ViewVotingSubmitted) {
  Field("city", &ViewVotingSubmitted::cities);
  Field("squadEvent", &ViewVotingSubmitted::squadEvent);
  Field("ReputationIconImage", &ViewVotingSubmitted::ReputationIconImage);
  Field("ReputationRankText", &ViewVotingSubmitted::ReputationRankText);
  Field("SubmissionKeyText", &ViewVotingSubmitted::SubmissionKeyText);
  Field("ReputationProgressBar", &ViewVotingSubmitted::ReputationProgressBar);
  Field("DailySetsProgressBar", &ViewVotingSubmitted::DailySetsProgressBar);
  Field("VoteNowButton", &ViewVotingSubmitted::VoteNowButton);
  Field("CollectButton", &ViewVotingSubmitted::CollectButton);
  Field("VotingLockObject", &ViewVotingSubmitted::VotingLockObject);
  Field("ShowcaseLockObject", &ViewVotingSubmitted::ShowcaseLockObject);
  Field("ownPhoto", &ViewVotingSubmitted::ownPhoto);
  Field("ownPicture", &ViewVotingSubmitted::ownPicture);
  Action("OnVoteButtonTapped", &ViewVotingSubmitted::OnVoteButtonTapped);
  Action("OnCollectButtonTapped", &ViewVotingSubmitted::OnCollectButtonTapped);
  Action("OnReputationTapped", &ViewVotingSubmitted::OnReputationTapped);
}

namespace {

using State = ViewVotingSubmittedButton::State;

constexpr int kWorthTelling = 9;      // views
constexpr int kBetweenQuestions = 5;  // seconds, while there is nothing to vote on
constexpr float kPaleIcon = 0.8f;
constexpr float kAlone = 12, kOverStyle = 60;  // margin below a city's name

struct Look {
  const char* text;
  bool isBright;
};
// One entry for each State, in the order of the enum, because ShowState uses the state as the
// index. The fourth, InProgress, has no text since the timer takes the button's place. A new state
// needs its entry at the same position.
constexpr Look kLooks[] = {{"locked", false}, {"buyNowMapLabel", false}, {"showcaseCTA_detail", true},
                           {"", false},       {"collect", true},         {"showcaseCTA_detail", false}};

VotingManager& Votes() {
  return The<VotingManager>();
}

std::string NameOf(int city) {
  return GameText(Cities::cityNameIds.at(static_cast<size_t>(city)));
}

// Null if nothing is submitted there. The pointer leads into the voting manager's own map, so it
// is looked up anew for each use and must not be kept past a change of that map.
const SubmittedHouse* SubmittedIn(int city) {
  const auto& houses = Votes().submittedHouseData;
  const auto submitted = houses.find(city);
  return submitted == houses.end() ? nullptr : &submitted->second;
}

// The list of houses is indexed by city. A city beyond its end and an empty slot both give null,
// so callers need only one test for "no house here".
HousePtr OwnHouseIn(int city) {
  const auto& houses = PlayerHouses().Houses();
  const auto index = static_cast<size_t>(city);
  return index < houses.size() && !houses[index]->IsEmptySlot() ? houses[index] : nullptr;
}

SpritePtr IconOf(const std::string& style) {
  const SpritePtr icon = Pictures::GetTechTreeIcons("house_" + style);
  return icon ? icon : Pictures::GetTechTreeIcons("house_default");
}

}  // namespace

// ---- A city

void ViewVotingSubmittedButton::Initialize(int cityId, const SubmittedHouse* submitted) {
  const HousePtr own = OwnHouseIn(cityId);
  CityNameText->SetText(NameOf(cityId));
  votingEndTime_ = 0;
  const bool isOpen = PlayerProgress::HouseLvl() >= cityId && PlayerProgress::IsShowcaseFeatureUnlocked();
  // The first condition that holds decides: a closed city is Locked whatever stands there. At
  // house level 2, cities 0 to 2 can be open and city 3 is Locked. This is only the state without
  // a submission; ShowSubmission replaces it if there is one.
  state_ = !isOpen            ? State::Locked
           : !own             ? State::BuyHouse
           : own->isSubmitted ? State::WasShown
                              : State::ShowcaseHouse;
  if (submitted) {
    ShowSubmission(*submitted);
  } else {
    HouseIcon->SetSprite(IconOf(own ? own->style : "default"));
    HouseType->SetText(own ? GameText(ToLower(own->style)) : "");
  }
  ShowState(submitted != nullptr);
}

void ViewVotingSubmittedButton::InitializeShared(const SubmittedHouse& submitted) {
  CityNameText->SetText(GameText("guildEvent_header"));
  ShowSubmission(submitted);
  ShowState(true);
}

// Turns the state into what is visible. The state, the style text and the details of a submission
// must be set before, because the margin, the button and the timer are derived from them.
void ViewVotingSubmittedButton::ShowState(bool isSubmitted) {
  AnteAmount->SetActive(isSubmitted);
  RectTransform& name = *RectTransform::Of(*CityNameText);
  // A city's name moves down when no style is written below it, so HouseType must already hold its
  // final text.
  name.SetOffsetMin(Vector2(name.OffsetMin().x, HouseType->GetText().empty() ? kAlone : kOverStyle));
  const bool isWaiting = state_ == State::InProgress, isReady = state_ == State::ReadyToCollect;
  const Look& look = kLooks[static_cast<size_t>(state_)];
  TimerParent->SetActive(isWaiting);
  Button->SetActive(!isWaiting);
  Button->SetInteractable(state_ != State::Locked && state_ != State::WasShown);
  lockSign->SetActive(state_ == State::Locked);
  readyGlow->SetActive(isReady);
  if (!isWaiting) ButtonText->SetText(GameText(look.text));
  HouseIcon->SetAlpha(look.isBright || isWaiting ? 1 : kPaleIcon);
  // Only ever hides the views. When there is a submission, ShowSubmission has already decided
  // whether they are worth showing, and that choice must stand.
  if (!isSubmitted) ViewReceivedObject->SetActive(false);
  ShowTime();
}

void ViewVotingSubmittedButton::ShowSubmission(const SubmittedHouse& submitted) {
  const HouseDataInstance& house = *submitted.votingHouse.houseData;
  votingEndTime_ = submitted.votingEndTime;
  // The second in which the vote ends already counts as ready: with an end at 1000, 999 is still
  // in progress and 1000 can be collected.
  state_ = GameClock::Now() < votingEndTime_ ? State::InProgress : State::ReadyToCollect;
  HouseIcon->SetSprite(IconOf(house.style));
  HouseType->SetText(GameTexts::GetTextStatic(ToLower(house.style), ToTitle(house.style)));
  AnteAmountText->SetText(FormatNumber(submitted.anteValue, "N0"));
  AnteAmountIcon->SetSprite(submitted.isGuildEventHouse ? guildCapitalSprite : capitalSprite);
  // Twice the initial vote count is taken off the total before it is shown. With an initial count
  // of 5, a total of 19 leaves 9 views, which stay hidden, and 20 leaves 10, which are shown.
  const int views = submitted.votingHouse.total - 2 * Votes().initialVoteCount;
  ViewReceivedObject->SetActive(views > kWorthTelling);
  ViewReceivedText->SetText(GameText("showcaseViews_detail", views));
}

// Both times are unsigned, so the difference is taken only while the end lies ahead; otherwise it
// would wrap to a huge number. The state does not change here: OnSecond notices the end and has
// the rows rebuilt.
void ViewVotingSubmittedButton::ShowTime() {
  const uint64_t now = GameClock::Now();
  if (state_ == State::InProgress)
    TimerText->SetText(GameUtility::FormatTimeWithSeconds(votingEndTime_ > now ? votingEndTime_ - now : 0));
}

// ---- The menu

void ViewVotingSubmitted::OnCreate() {
  HudMenuScript::OnCreate();
  if (!GameRuns()) return;
  Votes().voteDataChanged.Add([this] { ShowInformation(); }, this);
  Hud::EachSecond([this] { OnSecond(); }, this);
  SetTap(*squadEvent->Button, [this] {
    PlaySound_Select();
    // The shared house is looked up at the time of the tap, and nothing happens if there is none.
    // Collect finds the squad's row by the submission's own flag, so the 0 does not select the
    // first city's row.
    if (const auto& shared = Votes().submittedGuildEventHouseData) Collect(0, *shared);
  });
}

void ViewVotingSubmitted::ShowHide(bool show, Callback animAction) {
  HudMenuScript::ShowHide(show, std::move(animAction));
  show ? LandmarkNavigationUI::Setup(LandmarkType::votingLandmark, *this) : LandmarkNavigationUI::Hide();
}

void ViewVotingSubmitted::OnShow() {
  if (!GameRuns()) return;
  ShowCities();
  ShowInformation();
  // His partner may have shown their house meanwhile.
  const bool isNewsPossible =
      PlayerSquad().GetSquadHouseDataInstance() && !Votes().submittedGuildEventHouseData;
  if (isNewsPossible) Votes().GetSubmittedHouses();
}

// Those that the player has reached, and the next one.
void ViewVotingSubmitted::ShowCities() {
  // At house level 2 this gives 3, thus four rows for cities 0 to 3, the last of them still
  // locked. The highest available city is the limit, so a player at the top gets no row beyond it.
  const int last = std::min(PlayerProgress::HouseLvl() + 1, Cities::HIGHEST_AVAILABLE_CITY_ID);
  // A row's index is its city's number. OnSecond, OnCityTapped and Collect rely on that, so rows
  // can't be sorted or left out without changing them too.
  cities.Fill(static_cast<size_t>(last) + 1, [this](ViewVotingSubmittedButton& row, size_t index) {
    const int city = static_cast<int>(index);
    row.Owner()->name = Cities::cityNameIds[index];
    row.Initialize(city, SubmittedIn(city));
    SetTap(*row.Button, [this, city] { OnCityTapped(city); });
  });
  const auto& shared = Votes().submittedGuildEventHouseData;
  squadEvent->SetActive(shared.has_value());
  if (shared) squadEvent->InitializeShared(*shared);
  ShowcaseLockObject->SetActive(!shared && !PlayerProgress::IsShowcaseFeatureUnlocked());
  ShowOwnPhoto();
}

// Of the house that people vote on now.
void ViewVotingSubmitted::ShowOwnPhoto() {
  TexturePtr photo;
  for (const auto& [city, submitted] : Votes().submittedHouseData) {
    // The first submission with a photo wins, in the order of the map. If none has one, the photo
    // stays null and its frame is hidden.
    if (!photo) photo = ShowcasePhoto::Find(submitted.votingHouse.houseData->houseUniqueId);
  }
  ownPhoto->SetActive(photo != nullptr);
  ownPicture->SetTexture(photo);
}

void ViewVotingSubmitted::ShowInformation() {
  // Changes of the vote data and answers to requests can arrive while the menu is closed. Nothing
  // is lost by leaving here, as OnShow calls this again.
  if (!IsActiveAndEnabled()) return;
  const ReputationManager& reputation = The<ReputationManager>();
  const int level = std::max(reputation.GetCurrentLevel(), 1),
            ranks = static_cast<int>(ReputationManager::RankTextIDs.size());
  // Levels count from 1 and the texts from 0. A level above the number of texts keeps the last
  // one: level 12 with 10 texts gives index 9.
  const auto rank = static_cast<size_t>(std::min(level, ranks) - 1);
  ReputationIconImage->SetSprite(Hud::RankIcon(static_cast<int>(rank)));
  ReputationRankText->SetText(GameText(ReputationManager::RankTextIDs[rank]));
  const auto clout = static_cast<float>(reputation.CurrentReputation());
  // At the highest level there is no next target, so the clout is measured against itself and the
  // bar is full. The lower limit of 1 below keeps the goal above zero for a player without clout.
  const float wanted =
      reputation.IsMaxLevel() ? clout : static_cast<float>(reputation.GetLowestUnreachedTargetPoint());
  ReputationProgressBar->SetProgress(clout, std::max(wanted, 1.0f));
  SubmissionKeyText->SetText(fmt::format("{}/{}", Votes().currentKeyCount, Votes().maxKeyCount));

  const int most = Votes().maxDailyVoteSets, sets = std::clamp(Votes().dailyVoteSetsCount, 0, most);
  DailySetsProgressBar->SetProgress(static_cast<float>(sets), static_cast<float>(std::max(most, 1)));
  // The two buttons take turns: once the day's sets are complete and the reward is still open,
  // Collect replaces Vote. After it is collected, Vote comes back.
  const bool pays = sets >= most && !Votes().dailyVoteSetRewardCollected;
  CollectButton->SetActive(pays);
  VoteNowButton->SetActive(!pays);
  const bool isOpen = PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::pollingPlace);
  VotingLockObject->SetActive(!isOpen);
  VoteNowButton->SetInteractable(isOpen && Votes().doneGettingVotingData && Votes().GetCurrentHousesToVote());
}

void ViewVotingSubmitted::OnSecond() {
  if (!IsActiveAndEnabled()) return;
  bool isOver = false;
  // A row needs rebuilding if it still says InProgress while its submission is gone or its time is
  // up. The rebuild takes a finished city row out of InProgress, so it doesn't ask again on the
  // next tick.
  auto check = [&isOver](ViewVotingSubmittedButton& row, const SubmittedHouse* submitted) {
    row.ShowTime();
    isOver |=
        row.GetState() == State::InProgress && (!submitted || submitted->votingEndTime <= GameClock::Now());
  };
  for (size_t i = 0; i < cities.size(); ++i) check(*cities[i], SubmittedIn(static_cast<int>(i)));
  const auto& shared = Votes().submittedGuildEventHouseData;
  check(*squadEvent, shared ? &*shared : nullptr);
  isOver |= shared.has_value() != squadEvent->IsActiveAndEnabled();  // his partner has shown the house
  // Done once after all rows are checked, not inside the loop, because ShowCities fills the very
  // rows that the loop walks through.
  if (isOver) ShowCities();
  ShowInformation();
  const bool isWaiting = Votes().doneGettingVotingData && !Votes().GetCurrentHousesToVote();
  // Counts unbroken seconds with loaded data but no pair to vote on; loading or a new pair sets it
  // back to 0. The test for equality below asks once in such a stretch: at the fifth second, not
  // again at the sixth.
  secondsWithoutPairs_ = isWaiting ? secondsWithoutPairs_ + 1 : 0;
  if (secondsWithoutPairs_ == kBetweenQuestions) Votes().GetVotingHouses();
}

// ---- What the buttons do

void ViewVotingSubmitted::OnVoteButtonTapped() {
  Hud::GoToVoteHouse();
}

void ViewVotingSubmitted::OnCollectButtonTapped() {
  // Locked before the request goes out, so that a second tap can't ask for the same reward. The
  // answer unlocks it, and ShowInformation then decides which of the two buttons is seen.
  CollectButton->SetInteractable(false);
  Votes().CollectDailyVoteSetReward(CollectButton->GetTransform()->Position().XY(), WhileAlive(this, [this] {
                                      CollectButton->SetInteractable(true);
                                      ShowInformation();
                                    }));
}

void ViewVotingSubmitted::OnReputationTapped() {
  PlaySound_Select();
  ShowHide(false, [] {
    Hud::Toggle(HudMenu::Event, true);
    Hud::Get(HudMenu::Event)->Get<EventMenuUIScript>()->SwitchTab(EventMenuUIScript::kAllPlayers);
  });
}

void ViewVotingSubmitted::OnCityTapped(int city) {
  PlaySound_Select();
  // The state is read now and not when the tap was bound, since a vote may have ended in between.
  // Locked, InProgress and WasShown fall to the default and do nothing.
  switch (cities[static_cast<size_t>(city)]->GetState()) {
    case State::ReadyToCollect:
      if (const auto* submitted = SubmittedIn(city)) return Collect(city, *submitted);
      // The row promised a reward but its submission is gone, so the rows are built again from the
      // present data.
      return ShowCities();
    case State::ShowcaseHouse:
      return ShowHide(false, [city] { GoToHouse(city); });
    case State::BuyHouse:
      return ShowHide(false, [city] { GoToMarket(city); });
    default:
      return;
  }
}

void ViewVotingSubmitted::Collect(int city, const SubmittedHouse& submitted) {
  // Both values are copied before the request, because the submission is a reference into the
  // voting manager's data and may no longer exist when the answer comes. The callback must not
  // capture it.
  const bool isShared = submitted.isGuildEventHouse;
  const int wager = submitted.anteValue;
  (isShared ? squadEvent : cities[static_cast<size_t>(city)])->Button->SetInteractable(false);
  Votes().GetSubmissionReward(
      city, isShared, WhileAlive(this, [this, wager, isShared](const JSONObject& answer) {
        // The answer holds the new total, while TakeClout is also given the gain: 1200 after 1150
        // makes 50. The difference has to be taken before the reputation is updated.
        const auto clout = answer.Get<int64_t>("newReputationPoints");
        The<EventManager>().TakeClout(answer, clout - The<ReputationManager>().CurrentReputation(), true);
        auto* fanfare = Hud::GetPopup<SubmissionRewardFanfare>("UI/SubmissionRewardFanfare");
        if (fanfare) {
          fanfare->Setup(wager, answer, isShared);
          fanfare->ShowHide(true);
        }
        // Rebuilds the rows without the collected submission and sets their buttons anew. If the
        // menu was closed meanwhile, its next OnShow does the same.
        if (IsActiveAndEnabled()) OnShow();
      }));
}

void ViewVotingSubmitted::GoToHouse(int city) {
  const HousePtr house = OwnHouseIn(city);
  if (!house) return;
  // A player who already stands in this house gets its checklist instead of a trip to where he is.
  if (SceneLoader::ActiveScene() == "House" && Place::VisitedHouse() == house)
    return Hud::ToggleChecklist(true);
  Hud::GotoOwnedHouseInCity(city);
}

void ViewVotingSubmitted::GoToMarket(int city) {
  // Both the scene and the city must match; a neighborhood of another city still needs the trip.
  const bool isThere = SceneLoader::ActiveScene() == "Neighborhood" && Place::CityID() == city;
  if (isThere) return SceneScreen::S()->FlyToNextOpenHouse();
  Hud::GotoNeighborhood(city, true);
}

}  // namespace casmora
