/*
 * Runs the screen on which a player follows a city's road and collects its rewards. Setup picks
 * the city, ChooseRoad decides between its two roads, ShowRoad fills the stops, and the scroll
 * position is set once they are laid out. A tap marks the card at once and asks the server, whose
 * answer replaces the player's progress and leads back to ChooseRoad. A timer watches the season
 * and fetches the next one when it ends. The shown road points into the account and title tables,
 * so it is chosen anew after they change.
 */
#include "progression/ProgressionRoadMenuUIScript.h"

#include "backend/LoginManager.h"
#include "backend/StoreFileLocally.h"
#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "data/Profile.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "progression/RewardDescription.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/AnimationUtils.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/menus/ThreeStepTutorialUI.h"
#include "world/NeighborhoodUIScript.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

// The one field whose name differs is "stop", which fills the rows of stops.
DESCRIBE(ProgressionRoadMenuUIScript) {
  Field("cityName", &ProgressionRoadMenuUIScript::cityName);
  Field("descriptionText", &ProgressionRoadMenuUIScript::descriptionText);
  Field("seasonTimerText", &ProgressionRoadMenuUIScript::seasonTimerText);
  Field("cityPicture", &ProgressionRoadMenuUIScript::cityPicture);
  Field("hint", &ProgressionRoadMenuUIScript::hint);
  Field("hintSign", &ProgressionRoadMenuUIScript::hintSign);
  Field("Home", &ProgressionRoadMenuUIScript::Home);
  Field("start", &ProgressionRoadMenuUIScript::start);
  Field("board", &ProgressionRoadMenuUIScript::board);
  Field("homeRoad", &ProgressionRoadMenuUIScript::homeRoad);
  Field("winding", &ProgressionRoadMenuUIScript::winding);
  Field("driven", &ProgressionRoadMenuUIScript::driven);
  Field("seasonTimer", &ProgressionRoadMenuUIScript::seasonTimer);
  Field("helpButton", &ProgressionRoadMenuUIScript::helpButton);
  Field("leftArrow", &ProgressionRoadMenuUIScript::leftArrow);
  Field("rightArrow", &ProgressionRoadMenuUIScript::rightArrow);
  Field("blocker", &ProgressionRoadMenuUIScript::blocker);
  Field("roadGroup", &ProgressionRoadMenuUIScript::roadGroup);
  Field("scroll", &ProgressionRoadMenuUIScript::scroll);
  Field("stop", &ProgressionRoadMenuUIScript::stops);
  Action("OnLeftArrowTapped", &ProgressionRoadMenuUIScript::OnLeftArrowTapped);
  Action("OnRightArrowTapped", &ProgressionRoadMenuUIScript::OnRightArrowTapped);
  Action("OnHelpTapped", &ProgressionRoadMenuUIScript::OnHelpTapped);
}

namespace {

using Sound = UISoundType;
using RewardEvent = RewardManager::RewardEvent;
using CloudStorageDataManager::ProgressionRoadType;
using State = ProgressionRoadItem::ProgressionRoadItemState;

constexpr const char* kNoSeason = "noComingSeason";
constexpr uint64_t kSeasonIsNear = 31 * GameConstants::DayMS;
constexpr float kScrollTime = 0.65f;

const std::string& CityNameId(int city) {
  return Cities::cityNameIds.at(static_cast<size_t>(city));
}

// Either screen may be absent, so each is asked for and tested.
void ShowProgressElsewhere() {
  if (auto* neighborhood = NeighborhoodUIScript::S()) neighborhood->UpdateProgressionBar();
  if (auto* map = OverworldManagerScript::S()) map->SetupAllProgressBars();
}

// What neither flies to a counter nor comes out of a box.
void Congratulate(const ProgressionRoadReward& reward) {
  const bool isQuiet = reward.type == GameConstants::FEATURE || reward.type == GameConstants::SKILL ||
                       reward.type == GameConstants::WORKER || reward.type == GameConstants::TICKET;
  if (!isQuiet) return;
  const RewardText text = GetRewardText(reward);
  // A reward without an amount is named by its type alone, with no multiplication sign.
  const std::string name =
      text.amountLabel.empty() ? text.typeLabel : fmt::format("{} × {}", text.amountLabel, text.typeLabel);
  Hud::ShowFanfare(
      GetRewardIcon(reward),
      GameTexts::GetTextStatic(fmt::format("feature_{}_body", reward.subType).c_str(), name.c_str()),
      GameText("congratulationsExclamation"));
}

}  // namespace

// ---- What it shows

void ProgressionRoadMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  scroll->onChange.Add([this](Vector2) { ShowArrows(); }, this);
  // Runs while the screen is hidden too, and UpdateSeasonTimer relies on that to notice the end of
  // a season.
  Hud::EachSecond([this] { UpdateSeasonTimer(); }, this);
  AddHideListener([] {
    // The store needs the currencies in front as well, so they stay there while it is open.
    if (!Hud::StoreUIOpen()) Hud::PutCurrencyToFront(false, false);
  });
}

void ProgressionRoadMenuUIScript::OnShow() {
  Hud::PutCurrencyToFront(true, true);
  Setup({Place::CityID()});
}

void ProgressionRoadMenuUIScript::OnEnable() {
  RewardManager::RewardEventSystem().StartListening(RewardEvent::RewardCollected, this,
                                                    &ProgressionRoadMenuUIScript::OnCollectReward);
}

void ProgressionRoadMenuUIScript::OnDisable() {
  RewardManager::RewardEventSystem().StopListening(RewardEvent::RewardCollected, this,
                                                   &ProgressionRoadMenuUIScript::OnCollectReward);
  // Disabling can interrupt the change of roads. Without this the blocker and the disabled back
  // key would outlast it.
  KeepStill(false);
}

void ProgressionRoadMenuUIScript::Setup(const CityRoad& road) {
  city_ = std::clamp(road.cityIndex, 0, Cities::HIGHEST_AVAILABLE_CITY_ID);
  ChooseRoad(road.forceCityProgression);
  // After ChooseRoad, because the position is measured on the stops it has laid out.
  scroll->SetHorizontalPosition(PositionOfCurrent());
}

// The road of the houses takes over before the player's eyes, once in each city.
void ProgressionRoadMenuUIScript::ChooseRoad(bool forceCityProgression) {
  // A change still under way is stopped and undone first. Cut off in the middle of a fade, it
  // would leave the road half transparent and the input blocked.
  StopTask(change_);
  KeepStill(false);
  roadGroup->alpha = 1;
  ProgressionRoad cityRoad = ProgressionRoad::ToNextCity(city_), houses = ProgressionRoad::OfHouses(city_);
  if (!cityRoad.Exists()) return;
  // The checks run left to right and the city road is known to exist by now, so IsDone can read
  // its pointers.
  const bool isOver = cityRoad.IsDone() && !forceCityProgression && houses.Exists();
  const bool isKnown = ProgressionRoad::IsHouseRoadKnown(city_);
  // Until the player has seen the change, a finished city road is shown first and the animation
  // replaces it. While the screen is inactive the change doesn't start, and a later call finds it
  // still unseen.
  ShowRoad(isOver && isKnown ? houses : cityRoad);
  if (isOver && !isKnown && IsActiveAndEnabled()) change_ = StartTask(ChangeToHouseRoad());
  ShowProgressElsewhere();
  if (auto* lessons = InGameTutorialMainManager::S()) lessons->RunInGameTutorialMilestone();
}

void ProgressionRoadMenuUIScript::ShowRoad(const ProgressionRoad& road) {
  constexpr float kHeight = 800, kBelowTheMiddle = -252;
  constexpr float kHeightWithSecondCards = 892, kBetweenTheCards = -122;
  constexpr float kHomeWidth = 440, kFarTown = 0.66f;
  // Kept because taps, scrolling and the season timer ask for the road long after this call.
  road_ = road;
  cityName->SetText(GameText(CityNameId(city_).c_str()));
  // Without a picture for this city the previous one stays.
  if (SpritePtr picture = Pictures::GetLargeImages("city_sight_" + CityNameId(city_)))
    cityPicture->SetSprite(picture);
  // The city road of the highest city has no city to lead to, so it uses the text of the house
  // road.
  const bool leadsToCity = road.isCityRoad && city_ < Cities::HIGHEST_AVAILABLE_CITY_ID;
  for (const auto& label : {descriptionText, hint})
    label->SetText(leadsToCity ? GameText("cityProgressionRoad_subHeader")
                               : GameText("houseProgressionRoad_subHeader"));
  helpButton->SetActive(!road.isCityRoad);
  // One premium reward anywhere is enough to make the whole screen taller and move the line up, so
  // that all stops stay level.
  const bool hasSecondCards =
      !road.isCityRoad && std::ranges::any_of(*road.rewards, [](const ProgressionRoadReward& reward) {
        return reward.premiumReward != nullptr;
      });
  const float line = hasSecondCards ? kBetweenTheCards : kBelowTheMiddle;
  start->SetAnchoredPosition({0, line});
  const bool winds = road.Winds();
  winding->SetActive(winds);
  homeRoad->SetActive(!winds);
  board->SetActive(!winds);
  hintSign->SetActive(winds);
  Home->SetWidth(winds ? ProgressionRoadStop::kHomeTown : kHomeWidth);
  cityPicture->GetTransform()->SetLocalScale(Vector3::One() * (winds ? kFarTown : 1));
  if (winds) driven->SetFillAmount(ProgressionRoadStop::DrivenShare(road));
  RectTransform::Of(*this)->SetHeight(hasSecondCards ? kHeightWithSecondCards : kHeight);
  stops.Fill(road.rewards->size(), [this, line](ProgressionRoadStop& stop, size_t i) {
    stop.Owner()->name = "stop" + std::to_string(i);
    // Set before the stop's Setup, since a winding road then replaces this height with that of its
    // curve.
    stop.line->SetAnchoredPosition({0, line});
    stop.Setup(road_, static_cast<int>(i));
    // Taps are bound anew on each fill. Both cards share a handler, and the flag tells the server
    // which of the two is collected.
    SetTap(*stop.card->button, [this, &stop] { OnCardTapped(*stop.card, false); });
    SetTap(*stop.premiumCard->button, [this, &stop] { OnCardTapped(*stop.premiumCard, true); });
  });
  ShowArrows();
  UpdateSeasonTimer();
}

void ProgressionRoadMenuUIScript::OnHelpTapped() {
  ThreeStepTutorialUI::Open(ThreeStepTutorialUI::TutorialType::houseProgressionRoad);
}

// ---- Collecting

void ProgressionRoadMenuUIScript::OnCardTapped(ProgressionRoadItem& card, bool isPremium) {
  // One request at a time: the flag is cleared by the answer or by the failure.
  if (isCollecting_) return;
  // Cards that aren't ready can still be tapped when they hold a prop, and then show its details.
  if (card.State() != State::UNLOCKED_NEXT) {
    const PropProperties* prop = AnchoredPropSystem::FindProp(card.Reward().PropId());
    if (prop) Hud::ShowPropDetails(*prop, "hpr");
    return;
  }
  isCollecting_ = true;
  // Done before the server answers, so the tap is felt at once. If the request fails, ChooseRoad
  // redraws the card from progress that hasn't changed.
  card.SetProgressionRoadItemState(State::COLLECTED);
  // City, position and reward are copied now, because by the time of the answer the screen may
  // show another city and the card another reward.
  auto take = [this, city = city_, from = card.button->GetTransform()->Position().XY(),
               reward = card.Reward()](const JSONObject& answer) { TakeCard(city, from, reward, answer); };
  auto fail = [this] {
    isCollecting_ = false;
    ChooseRoad(false);
  };
  CloudStorageDataManager::CM_CollectProgressionRoadReward(
      CityNameId(city_),
      road_.isCityRoad ? ProgressionRoadType::CityUnlockProgression
                       : ProgressionRoadType::HouseProgressionRoad,
      isPremium, WhileAlive(this, take), WhileAlive(this, fail));
}

void ProgressionRoadMenuUIScript::TakeCard(int city, Vector2 from, const ProgressionRoadReward& card,
                                           const JSONObject& answer) {
  isCollecting_ = false;
  const JSONObject progress = answer.Object("updatedUserProgressionData"),
                   reward = answer.Object("returnReward");
  // Only the road to the next city tells whether the other one is open.
  if (progress.Object("basicInfo").Has("unlockHouseProgressionRoad")) {
    The<Account>().cityUnlockProgressionUserData[CityNameId(city)] =
        ReadRecord<CityUnlockProgressionUserTierInfo>(progress);
  } else {
    The<Account>().houseProgressionRoadUserData[CityNameId(city)] =
        ReadRecord<HouseProgressionRoadUserTierInfo>(progress);
  }
  // The callback leads back to the city of the card, which need not be the one shown by then.
  const std::string type = RewardManager::CollectReward(
      reward, from, [city] { Hud::Open(HudMenu::ProgressionRoad, CityRoad{city}); });
  PlayUISound(Sound::FANFARE_SELL_HOUSE);
  // Goes by the type that was really paid out, not by the card. Where a new city follows, the road
  // isn't redrawn; otherwise ChooseRoad shows the new progress and may start the change to the
  // house road.
  const bool leadsAway =
      type == GameConstants::CITY && PlayerProgress::HouseLvl() < Cities::HIGHEST_AVAILABLE_CITY_ID;
  if (!leadsAway) ChooseRoad(false);
  // Store news is taken before the early return below, so it isn't lost when no reward came.
  if (answer.Has("store")) The<StoreOfferManager>().SetupStoreData(answer.Object("store"));
  if (answer.Has("newAddedTimeOffers"))
    The<StoreOfferManager>().SetNewAddedTimeOffers(
        ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers")));
  // The first answer was lost on its way. What it brought is there after a new start.
  if (type.empty()) return Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E63);
  if (!InGameTutorialMainManager::IsInLesson()) Congratulate(card);  // the hosts do it themselves
  if (!card.PropId().empty()) AnchoredPropSystem::ShowPropClaimedPopup(card.PropId());
}

// Its box opens when the screen is free, and leads back.
void ProgressionRoadMenuUIScript::OnCollectReward(const RewardManager::ReturnReward& reward) {
  if (RewardManager::ComesInBox(reward.type)) ShowHide(false);
}

// ---- From one road to the other

Task ProgressionRoadMenuUIScript::ChangeToHouseRoad() {
  constexpr float kFade = 0.5f;
  // Input stays blocked until the end of the task. If it is stopped earlier, ChooseRoad or
  // OnDisable lifts the block.
  KeepStill(true);
  co_await AnimationUtils::WaitOneSecond();
  PlayUISound(Sound::FANFARE_BUY_HOUSE);
  // Marked as seen before the fade begins, both here and on the server. An interrupted change then
  // isn't repeated, and the next ChooseRoad goes straight to the house road.
  PlayerProfile().houseRoadAnimationUnlocks[CityNameId(city_)] = true;
  CloudStorageDataManager::CM_UpdateHouseProgressionAnimation(CityNameId(city_));
  co_await AnimationUtils::LerpAlpha(roadGroup, 1, 0, kFade);
  // Swapped while the group is fully transparent, so the new stops and the jump of the scroll
  // position aren't seen.
  ShowRoad(ProgressionRoad::OfHouses(city_));
  scroll->SetHorizontalPosition(PositionOfCurrent());
  ShowProgressElsewhere();
  PlayUISound(Sound::DIALOGUE_POPUP);
  co_await AnimationUtils::LerpAlpha(roadGroup, 0, 1, kFade);
  KeepStill(false);
}

void ProgressionRoadMenuUIScript::KeepStill(bool still) {
  // Repeated calls do nothing. ChooseRoad and OnDisable can therefore release the block at any
  // time without touching the back key or the HUD when nothing was held.
  if (still == isStill_) return;
  isStill_ = still;
  blocker->SetActive(still);
  BackKey::Enable(!still);
  Hud::SetDoingAction(still);
}

// ---- Scrolling

// Behind the last card collected. Cards fill the view then, and none is cut off.
float ProgressionRoadMenuUIScript::PositionOfCurrent() const {
  constexpr float kBeforeTheFirst = 40;
  // Comes before the use of road_, whose user pointer is null until a road has been shown.
  if (stops.empty()) return 0;
  const auto collected = static_cast<size_t>(std::max(0, road_.user->milestonesCollected));
  if (collected == 0) return 0;
  // With 3 of 5 collected this is index 2, the last card collected. The minimum guards against a
  // count beyond the stops.
  const size_t first = std::min(collected, stops.size()) - 1;
  const float hidden = scroll->content->Width() - scroll->viewport->Width();
  // Nothing to scroll when the content fits, and the division below needs a positive width.
  if (hidden <= 0) return 0;
  const Rect content = scroll->content->GetRect();
  // The left edge is taken relative to the content's own, which need not be at 0. With 800 hidden
  // and the card at 600, the result is (600 - 40) / 800 = 0.7.
  const float left = RectTransform::Of(*stops[first])->RectIn(*scroll->content).x - content.x;
  return std::clamp((left - kBeforeTheFirst) / hidden, 0.0f, 1.0f);
}

// First to the card that is next, from there to the end.
void ProgressionRoadMenuUIScript::OnArrowTapped(int direction) {
  constexpr float kNear = 0.1f;
  const float now = scroll->HorizontalPosition(), current = PositionOfCurrent();
  // With the view at 0.2 and the current card at 0.6, the right arrow goes to 0.6, and tapped
  // again to 1. From 1, the left arrow stops at 0.6 before it goes to 0. Multiplying by the
  // direction lets one test serve both.
  const bool leadsToCurrent = (current - now) * static_cast<float>(direction) > kNear;
  // A second tap takes over from wherever the first scroll has got to, so the two never pull
  // against each other.
  StopTask(scrolling_);
  scrolling_ = StartTask(AnimationUtils::LerpScrollNormalized(
      scroll, now, leadsToCurrent ? current : static_cast<float>(direction > 0), kScrollTime, true));
}

void ProgressionRoadMenuUIScript::ShowArrows() {
  // An arrow disappears within a tenth of its end, and both do when everything fits.
  constexpr float kEdge = 0.1f;
  const bool scrolls = scroll->content->Width() > scroll->viewport->Width();
  leftArrow->SetActive(scrolls && scroll->HorizontalPosition() > kEdge);
  rightArrow->SetActive(scrolls && scroll->HorizontalPosition() < 1 - kEdge);
}

// ---- Seasons

// Also when the season has ended behind another screen, or while the game slept: nothing of the next one is
// shown before the news of it.
void ProgressionRoadMenuUIScript::UpdateSeasonTimer() {
  const auto& season = The<Account>().houseProgressionRoadUserGeneralInfo;
  const uint64_t now = GameClock::Now();
  const bool hasBegun = now >= season.startTime, isKnown = season.seasonId != kNoSeason;
  // Before the test for an active screen, so that a season also changes while this one is hidden.
  if (isKnown && hasBegun && now >= season.endTime) return ChangeSeason();
  if (!IsActiveAndEnabled()) return;
  const bool isShown = !road_.isCityRoad && isKnown;
  // The times are unsigned. An ended season has returned above, so the end is still ahead when it
  // has begun, and otherwise the start is; the difference can't wrap.
  const uint64_t left = isShown ? (hasBegun ? season.endTime : season.startTime) - now : 0;
  const bool isAlwaysShown = hasBegun && GetProfileCurrency::showSeasonTimer;
  // A far-off end or start is hidden until 31 days remain. The flag overrides that for a season
  // that has begun, not for one still to come.
  seasonTimer->SetActive(isShown && (left < kSeasonIsNear || isAlwaysShown));
  if (isShown)
    seasonTimerText->SetText(
        fmt::format("{} {}", hasBegun ? GameText("seasonEndsIn_detail") : GameText("seasonStartsIn_detail"),
                    GameUtility::FormatTime(left)));
}

void ProgressionRoadMenuUIScript::ChangeSeason() {
  Account& account = The<Account>();
  // Clearing the id makes the season unknown, so the check of the next second doesn't send a
  // second request. The old id is kept to compare with the answer.
  const std::string ended = std::exchange(account.houseProgressionRoadUserGeneralInfo.seasonId, kNoSeason);
  auto take = [this, ended](const JSONObject& answer) {
    auto next =
        ReadRecord<HouseProgressionRoadUserGeneralInfo>(answer.Object("houseProgressionRoadUserGeneralInfo"));
    The<Account>().houseProgressionRoadUserGeneralInfo = next;
    // The old id has just been put back with the answer, so the timer finds the season ended once
    // more and repeats the request.
    if (next.seasonId == ended) return;  // the game's clock is a little ahead: it asks again
    // Progress is reset but the cities keep their entries. Without an entry, Find would report
    // that the city has no house road.
    for (auto& [city, progress] : The<Account>().houseProgressionRoadUserData) progress = {};
    if (answer.IsObject("latestHouseProgressionRoad")) {
      StoreFileLocally::WriteInfoToLocalAndStoreInVariable(answer.Object("latestHouseProgressionRoad"),
                                                           StoreFileLocally::InfoType::HouseProgressionRoad,
                                                           next.versionNumber);
      // Copied after the call that stores the new table, so the order of these two must stay.
      The<TitleTables>().houseProgressionRoadGeneralInfo = LoginManager::S()->houseProgressionRoadGeneralInfo;
    }
    // Players at house level 0 aren't told that a season has ended.
    if (answer.Get<bool>("isSeasonEnded") && PlayerProgress::HouseLvl() > 0)
      Hud::EnqueuePriorityAction([] { Hud::Show(Announcement::Type::progressionRoadSeasonEnd); }, true);
    Balances::Refresh();  // rewards that waited are paid
    // On an active screen Setup also renews road_, whose pointers lead into the tables just
    // changed. Otherwise the progress bars elsewhere are enough, as OnShow sets the screen up
    // again.
    IsActiveAndEnabled() ? Setup({city_}) : ShowProgressElsewhere();
  };
  CloudStorageDataManager::UpdateHouseProgressionRoadSeason(WhileAlive(this, take));
}

}  // namespace casmora
