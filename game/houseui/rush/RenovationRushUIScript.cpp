/*
 * Runs the panel that shows one contractor's job and the ways to end it sooner. The JobTimers'
 * events drive it: rushOpened leads to Setup, and Close asks the timers to hide the panel, which
 * comes back as rushClosed and HideRushUI. While index_ holds a slot, OnUpdate rewrites the
 * remaining time each frame and the prices and buttons about once a second. The job is looked up
 * by its slot each time instead of being kept, since it can end while the panel is open. A video's
 * reward arrives separately, as an advert event that carries its own slot.
 */
#include "houseui/rush/RenovationRushUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "hub/Abilities.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "minigames/MiniGamesManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "selling/Prices.h"
#include "store/AdvertisementManager.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"

namespace casmora {

// A quoted name and its member needn't match: bloodButton fills heartsButton, and bloodCostText
// fills heartsCostText.
DESCRIBE(RenovationRushUIScript) {
  Field("rushAnimUIObject", &RenovationRushUIScript::rushAnimUIObject);
  Field("jobPicture", &RenovationRushUIScript::jobPicture);
  Field("jobText", &RenovationRushUIScript::jobText);
  Field("timeText", &RenovationRushUIScript::timeText);
  Field("bloodButton", &RenovationRushUIScript::heartsButton);
  Field("videoButton", &RenovationRushUIScript::videoButton);
  Field("miniGameButton", &RenovationRushUIScript::miniGameButton);
  Field("ravurerButton", &RenovationRushUIScript::ravurerButton);
  Field("bloodCostText", &RenovationRushUIScript::heartsCostText);
  Field("videoTimeReduction", &RenovationRushUIScript::videoTimeReduction);
  Field("videosRemainingText", &RenovationRushUIScript::videosRemainingText);
  Field("miniGameCostText", &RenovationRushUIScript::miniGameCostText);
  Field("ravurerText", &RenovationRushUIScript::ravurerText);
  Action("OnHeartsButtonTapped", &RenovationRushUIScript::OnHeartsButtonTapped);
  Action("OnVideoButtonTapped", &RenovationRushUIScript::OnVideoButtonTapped);
  Action("OnMiniGameButtonTapped", &RenovationRushUIScript::OnMiniGameButtonTapped);
  Action("OnRavurerButtonTapped", &RenovationRushUIScript::OnRavurerButtonTapped);
  Action("Close", &RenovationRushUIScript::Close);
}

namespace {

using AdEvent = AdvertisementManager::AdEvent;
using Sound = UISoundType;

constexpr const char* kBackKey = "RenovationRushUIScript";

RenovationManager& Jobs() {
  return The<RenovationManager>();
}
AdvertisementManager& Adverts() {
  return The<AdvertisementManager>();
}
JobTimers& Timers() {
  return *HouseScene::S()->timers;
}

// Of one that still runs.
uint64_t TimeLeft(const RenovationInProgress& job) {
  // The multiplier scales what is left until the deadline: 600 at a multiplier of 0.5 gives 300.
  // Callers rule out a finished job first, so the difference is not below zero.
  return static_cast<uint64_t>(static_cast<float>(job.deadline - GameClock::Now()) * job.Multiplier());
}

std::string SkillOf(const RenovationInProgress& job) {
  auto info = GameUtility::RetrieveCollectionInfo(job, *HouseScene::S()->currentTemplate);
  // Empty when the house's template has no entry for the job.
  return info ? GameUtility::SkillOf(info->abilityID) : "";
}

void InviteToPartner(std::function<void()> goThere) {
  Analytics::SendFactsEvent("ravurer_rush_cooldown_modal");
  Dialogs::CreateGenericDialog(GameText("ravurer_interior_deals_reduceCooldown_header"),
                               GameText("ravurer_interior_deals_reduceCooldown_details"),
                               GameText("ravurer_interior_deals_reduceCooldown_button"), std::move(goThere),
                               Assets::FindSprite("UI/Sprites/Things/gift"));
}

std::string NameOf(const std::string& skill) {
  const auto& abilities = Abilities();
  // Goes from the job's skill to the skill that it trains, and from there to that one's ability at
  // level 0, whose name is shown. An unknown ability gives an empty text.
  auto root = abilities.find(GameUtility::AbilityOf(GameUtility::SkillTrainedBy(skill), 0));
  return root == abilities.end() ? "" : root->second.AbilityName();
}

}  // namespace

void RenovationRushUIScript::OnStart() {
  if (!HouseScene::S()) return;  // designers look at the screen alone
  Timers().rushOpened.Add([this](int slot) { Setup(slot); }, this);
  Timers().rushClosed.Add([this] { HideRushUI(); }, this);
  BackKey::Add(
      kBackKey, [this] { Close(); }, this);
  Adverts().AdEventSystem.StartListening(AdEvent::AdRewarded, this, &RenovationRushUIScript::OnAdRewarded);
}

void RenovationRushUIScript::OnDestroy() {
  // The same managers may not exist when the screen is looked at alone, where OnStart has
  // registered nothing either.
  if (!GameRuns()) return;
  Adverts().AdEventSystem.StopListening(AdEvent::AdRewarded, this, &RenovationRushUIScript::OnAdRewarded);
}

// ---- Showing

void RenovationRushUIScript::Setup(int slot) {
  const JobPtr job = RenovationManager::FindJob(slot);
  if (!job || Jobs().IsFinished(slot)) return Close();
  // The old value tells whether the panel was already open. Moving from slot 0 to slot 1 then only
  // changes the contents, without a second entry for the back key or another appearing animation.
  const bool isOpen = std::exchange(index_, slot) >= 0;
  skill_ = SkillOf(*job);
  jobPicture->SetSprite(Pictures::GetTechTreeIcons(GameUtility::SkillTrainedBy(skill_)));
  jobText->SetText(NameOf(skill_));
  // The button's parent is switched, not the button, because FitWays counts these parents.
  miniGameButton->Owner()->Parent()->SetActive(
      PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts) &&
      MiniGamesManager::HasGameFor(skill_));
  // Has to run before FitWays, since it decides whether the partner's way is shown and so how many
  // there are to count.
  Refresh();
  FitWays();
  if (!isOpen) ShowRushUI();
}

// The panel is as wide as there are ways to end the job.
void RenovationRushUIScript::FitWays() {
  constexpr float kWay = 304, kEdges = 48;
  constexpr int64_t kLeast = 3;
  // Two levels above the button is the row that holds all the ways. Each child's own switch is
  // counted, which works even while the panel around it is still hidden. Two ways still get the
  // room of three, 48 + 3 × 304 = 960; four get 1264.
  const std::vector<Object*> ways = heartsButton->Owner()->Parent()->Parent()->Children();
  const auto count = std::ranges::count_if(ways, &Object::IsActiveSelf);
  RectTransform::Of(*rushAnimUIObject)->SetWidth(kEdges + kWay * static_cast<float>(std::max(count, kLeast)));
}

void RenovationRushUIScript::ShowRushUI() {
  PlayUISound(Sound::CLICK_EXTRA_02);
  BackKey::Queue(kBackKey);
  rushAnimUIObject->SetActive(true);
  rushAnimUIObject->PlayObjectAppearAnim();
}

void RenovationRushUIScript::HideRushUI() {
  // The slot is given up at once, before the animation ends, so updates stop and a second call
  // does nothing.
  if (std::exchange(index_, -1) < 0) return;
  BackKey::Dequeue(kBackKey);
  rushAnimUIObject->PlayObjectDisappearAnim(WhileAlive(this, [this] {
    if (index_ < 0) rushAnimUIObject->SetActive(false);  // it may have been opened again
  }));
}

// The other timers come back with it.
void RenovationRushUIScript::Close() {
  Timers().HideRenovationRushUI();
}

void RenovationRushUIScript::OnUpdate() {
  constexpr float kRefresh = 1;
  if (index_ < 0) return;
  timer_ += Clock::Delta();
  // A finished job doesn't wait for the next second: Refresh notices it and closes the panel.
  // ShowTime looks the job up again, because the panel may have been closed just before.
  if (timer_ >= kRefresh || Jobs().IsFinished(index_)) Refresh();
  ShowTime();
}

void RenovationRushUIScript::ShowTime() {
  const JobPtr job = RenovationManager::FindJob(index_);
  if (!job || Jobs().IsFinished(index_)) return;
  const std::string text = GameUtility::FormatTime(TimeLeft(*job));
  // Called each frame, though the text changes far less often, so an equal text isn't set again.
  if (timeText->GetText() != text) timeText->SetText(text);
}

// Prices fall with the time.
void RenovationRushUIScript::Refresh() {
  timer_ = 0;
  const JobPtr job = RenovationManager::FindJob(index_);
  if (!job || Jobs().IsFinished(index_)) return Close();
  heartsCostText->SetText(std::to_string(HeartsToFinish(*job)));
  miniGameCostText->SetText(
      The<MiniGamesManager>().HasInfiniteTickets() ? "∞" : fmt::format("1 / {}", Balances::Tickets()));
  // Means that no advert is running, not that something costs nothing. All four ways are blocked
  // while one plays.
  const bool isFree = !Adverts().IsWatchingAd;
  heartsButton->SetInteractable(isFree);
  videoButton->SetInteractable(isFree && !Adverts().AdCapReached(index_));
  miniGameButton->SetInteractable(isFree && !job->isRushed);
  RefreshVideo();
  UpdateRavurerButton();
}

// The partner helps for nothing, once a day. The next time has to be fetched in his shop, which can also
// shorten the wait once.
void RenovationRushUIScript::UpdateRavurerButton() {
  const Profile& profile = PlayerProfile();
  // Three states follow from these two. Available: the tap helps at once. Cooling: the text counts
  // down, and the button works only until the wait has been shortened. Neither: the text says that
  // the help can be collected, and the tap leads to the shop.
  const bool isAvailable = profile.ravurerRushAvailable,
             isCooling = GameClock::Now() < profile.ravurerRushDeadline;
  ravurerButton->Owner()->Parent()->SetActive(isAvailable || Hud::PartnerShopExists());
  ravurerButton->SetInteractable(!Adverts().IsWatchingAd &&
                                 (isAvailable || !isCooling || !profile.ravurerRushAccelerated));
  ravurerText->SetText(isAvailable ? GameText("rushPartnerFree_label")
                       : isCooling ? GameUtility::FormatTime(profile.ravurerRushDeadline - GameClock::Now())
                                   : GameText("collect"));
}

void RenovationRushUIScript::RefreshVideo() {
  const int houseLvl = PlayerProgress::HouseLvl(), videos = Adverts().GetNumAdsLeftToWatch(index_);
  const bool isInstant = The<TitleTables>().instantAds && houseLvl == 0;
  videosRemainingText->SetText(isInstant ? GameText("rushVideo_label")
                                         : GameText("rushVideosLeft_label", videos));
  const uint64_t saved = Jobs().TimeSavedByAdvert(houseLvl);
  // The order matters: while videos are left but none is ready, loading hides the saving.
  // Otherwise a video that saves 1800 is shown as instant with 1500 left, and as minus 1800 with
  // 2000 left. The job is used without a test here, as Refresh has just made one.
  if (videos > 0 && !Adverts().IsRewardedAdReady()) {
    videoTimeReduction->SetText(GameText("loading"));
  } else if (isInstant || saved >= TimeLeft(*RenovationManager::FindJob(index_))) {
    videoTimeReduction->SetText(GameText("instant"));
  } else {
    videoTimeReduction->SetText("-" + GameUtility::FormatTime(saved));
  }
}

// ---- Ending the job

// Without enough hearts the player is told so, and the panel waits.
void RenovationRushUIScript::OnHeartsButtonTapped() {
  if (!Jobs().RushRenovation(index_)) return;
  PlayUISound(Sound::FANFARE_GENERIC_02);
  Close();
}

void RenovationRushUIScript::WatchVideo(int slot) {
  // The conditions of the button are tested again, because this can also be called without the
  // panel and for a slot that it doesn't show.
  if (!RenovationManager::FindJob(slot) || Adverts().IsWatchingAd || Adverts().AdCapReached(slot)) return;
  // The screen is cleared only when a video can really start; WatchAd is called in both cases.
  if (Adverts().IsRewardedAdReady()) SceneScreen::ReturnToIdle();
  Adverts().Index = slot;
  Adverts().WatchAd(GameConstants::RewardType::RENOVATION);
}

void RenovationRushUIScript::OnAdRewarded(const EventParam& advert) {
  // The event is shared by every kind of rewarded advert, and only those started for a renovation
  // count here.
  if (Adverts().RewardType != GameConstants::RewardType::RENOVATION) return;
  // Taken from the event and not from index_, which is -1 if the video was started without the
  // panel or the panel has closed meanwhile.
  const int slot = advert.param2;
  if (const JobPtr job = RenovationManager::FindJob(slot)) ++job->numRenoAdsWatched;
  Jobs().AdRushRenovation(slot, PlayerProgress::HouseLvl());
  Close();
}

void RenovationRushUIScript::OnRavurerButtonTapped() {
  const Profile& profile = PlayerProfile();
  if (!profile.ravurerRushAvailable) {
    auto goThere = [] { Hud::GoToRavurerInterior(RavurerInteriorLocation::LOBBY); };
    // During the wait a dialog explains first how to shorten it, and its button leads to the shop.
    // Once the wait is over the player goes there directly.
    return GameClock::Now() < profile.ravurerRushDeadline ? InviteToPartner(goThere) : goThere();
  }
  PlayUISound(Sound::FANFARE_GENERIC_02);
  // Comes before Close, since hiding the panel sets index_ to -1 and the slot would be lost.
  Jobs().RavurerRushRenovation(index_);
  Close();
}

void RenovationRushUIScript::OnMiniGameButtonTapped() {
  // If the game doesn't start, the panel stays open with the other ways.
  if (The<MiniGamesManager>().Play(Place::PresentHouse(), index_, skill_)) Close();
}

}  // namespace casmora
