/*
 * Builds the city's map at the start of the scene, then queues what the player is to see on
 * arrival and keeps landmarks, canvases and veil up to date frame by frame. SetupNeighborhood has
 * to succeed before the rest of the arrival runs, and isSetupComplete_ holds back the work done
 * each second until then. Requests for earnings are static, so they outlive the scene in which
 * they were made and are shown in the next one. Delayed actions go through the HUD's queues and
 * look up the scene and the offers again when their turn comes.
 */
#include "world/NeighborhoodManagerScript.h"

#include "backend/CMServerClient.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/LocalPrefsUtil.h"
#include "core/OnScreen.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/Canvas.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "hub/AudioManager.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/ContentTables.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/QualityManager.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "progression/GiftManager.h"
#include "progression/MissionManager.h"
#include "progression/ProgressionRoad.h"
#include "selling/OfferManager.h"
#include "showcase/VotingManager.h"
#include "squads/Squad.h"
#include "store/AnchoredPropSystem.h"
#include "store/SponsorshipUIScript.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"
#include "ui/effects/Cascade.h"
#include "ui/effects/Veil.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/CityFanfare.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "ui/menus/AnnouncementPanel.h"
#include "ui/menus/AppRatingUIScript.h"
#include "world/CameraManagerScript.h"
#include "world/CityWelcome.h"
#include "world/FreeGifts.h"
#include "world/HolidayPropSpawner.h"
#include "world/HouseManager.h"
#include "world/HouseMarket.h"
#include "world/Lamplighter.h"

namespace casmora {

DESCRIBE(NeighborhoodManagerScript) {
  Field("orbitCamera", &NeighborhoodManagerScript::orbitCamera);
  Field("touch", &NeighborhoodManagerScript::touch);
  Field("neighborhoodUICanvas", &NeighborhoodManagerScript::neighborhoodUICanvas);
  Field("signsCanvas", &NeighborhoodManagerScript::signsCanvas);
  Field("veil", &NeighborhoodManagerScript::veil);
  Field("openHouseUI", &NeighborhoodManagerScript::openHouseUI);
  Field("openHouseMenu", &NeighborhoodManagerScript::openHouseMenu);
  Field("ownedHouseUI", &NeighborhoodManagerScript::ownedHouseUI);
  Field("ownedHousePhoto", &NeighborhoodManagerScript::ownedHousePhoto);
  Field("ownedHouseStars", &NeighborhoodManagerScript::ownedHouseStars);
  Field("landmarkUI", &NeighborhoodManagerScript::landmarkUI);
  Field("capitalRestoredUI", &NeighborhoodManagerScript::capitalRestoredUI);
  Field("welcome", &NeighborhoodManagerScript::welcome);
  Field("collectionIcon", &NeighborhoodManagerScript::collectionIcon);
  Field("ownedHouseIcon", &NeighborhoodManagerScript::ownedHouseIcon);
  Field("votingTimerIcon", &NeighborhoodManagerScript::votingTimerIcon);
  Field("openHouseSigns", &NeighborhoodManagerScript::openHouseSigns);
  Action("Cancel", &NeighborhoodManagerScript::Cancel);
  Action("DoGoto", &NeighborhoodManagerScript::DoGoto);
  Action("GotoOwned", &NeighborhoodManagerScript::GotoOwned);
  Action("ListSelectedHouse", &NeighborhoodManagerScript::ListSelectedHouse);
  Action("HideHouseUI", &NeighborhoodManagerScript::HideHouseUI);
  Action("OnSignTapped", &NeighborhoodManagerScript::OnSignTapped);
  Action("OnOwnedIconTapped", &NeighborhoodManagerScript::OnOwnedIconTapped);
  Action("GetSweat", &NeighborhoodManagerScript::GetSweat);
  Action("HideLandmarkUI", &NeighborhoodManagerScript::HideLandmarkUI);
}

namespace {

using Feature = GameConstants::Feature;

// Their names on the map, in the order of their types.
constexpr const char* kLandmarks[] = {"Renovation_Station", "Hearts_Building", "Velmar_Realty_Office",
                                      "Guild_House"};
constexpr uint64_t kSeasonEndsSoon = 2 * GameConstants::DayMS,
                   kTestSeasonEndsSoon = 5 * GameConstants::MinuteMS;
constexpr float kVignette = 0.25f;
// The part of the screen that is clear of balances and buttons.
constexpr Rect kRoomForSigns{0.18f, 0.35f, 0.61f, 0.38f};

bool SeasonEndsSoon() {
  uint64_t end = PlayerSquad().currentGuild.currentSeasonEndTime, now = GameClock::Now();
  bool isTest = GameConstants::IsDebugBuild() && CMServerClient::IsDevelopmentServer();
  // The times are unsigned, so the end must be known to lie ahead before the subtraction, which
  // would wrap round otherwise. A season with 30 hours left counts as ending soon, one with 50
  // hours left doesn't.
  return now < end && end - now < (isTest ? kTestSeasonEndsSoon : kSeasonEndsSoon);
}

// Decor that the player may claim now.
const GiftPropOffer* FindGiftProp() {
  const uint64_t now = GameClock::Now();
  const auto& offers = The<AnchoredPropSystem>().giftPropOffers;
  // The first match wins, and an offer is over at the very moment of its endTime. The pointer
  // returned leads into the system's own list, so use it at once instead of keeping it.
  auto offer = std::ranges::find_if(offers, [now](const GiftPropOffer& gift) {
    return gift.enabled && gift.startTime <= now && now < gift.endTime &&
           !PlayerProgress::IsPropOwned(gift.propId);
  });
  return offer == offers.end() ? nullptr : &*offer;
}

// A card that is already on its way out is left alone, so closing twice doesn't start its exit
// again.
void Close(MenuUIScript& card) {
  if (!card.IsLeaving()) card.ShowHide(false);
}

}  // namespace

void NeighborhoodManagerScript::QueuePostSaleUpdate(bool capitalRestored) {
  postSaleUpdateRequired_ = true;
  capitalRestored_ = capitalRestored;
}

// ---- Life

void NeighborhoodManagerScript::OnCreate() {
  if (auto* flights = CameraManagerScript::S()) flights->ResetCamera();
  if (auto* audio = AudioManager::S()) audio->PlaySong(AudioManager::SongType::MAIN);
  // The vignette is left out at the lowest quality level and once memory has run low.
  bool hasPower = QualityManager::qualityLevel > 0 && !QualityManager::wasLowMemoryTriggered;
  if (Camera* camera = Camera::Main()) camera->vignette = hasPower ? kVignette : 0;
  const Object* beam = Assets::Resources().FindTemplate("VFX/FX_OpenHouse_BeamGlow_1");
  // Each sign gets its own glow, hidden at first, and both lists share the index. If the template
  // is missing, openHouseVFX_ stays empty.
  for (size_t i = 0; beam && i < openHouseSigns.size(); ++i) {
    openHouseVFX_.push_back(Instantiate(*beam));
    openHouseVFX_.back()->SetActive(false);
  }
  if (!GameRuns()) return;
  The<ElbowGreaseMarket>().collectionChanged.Add([this] { RefreshSoftCurrencyCollectors(); }, this);
  The<ServerTime>().rolledOver.Add([this] { UpdateHouses(); }, this);
  // He may have left the house before the server answered.
  The<HouseManager>().purchaseEnded.Add([this](const HousePurchase&) { UpdateHouses(); }, this);
  // A sale before setup is complete updates the houses but queues nothing here; QueueArrival looks
  // at postSaleUpdateRequired_ later in the start.
  The<OfferManager>().houseSold.Add(
      [this](const SoldHouse&) {
        UpdateHouses();
        if (isSetupComplete_) QueueEarnings();
      },
      this);
}

void NeighborhoodManagerScript::OnEnable() {
  // Registered under a fixed key, by which Cancel and HideHouseUI take it off again.
  BackKey::Add(
      kCancel, [this] { Cancel(); }, this);
}

void NeighborhoodManagerScript::OnStart() {
  if (!GameRuns()) return;
  auto* hud = ManagerUIScript::S();
  if (hud) {
    Hud::HideCheckListButton(false, false);
    hud->checklist->checklistButton->SetInteractable(true);
  }
  // Must be read before SetupNeighborhood, which arrives in the new place. The two requests are
  // static and would otherwise survive into a newly begun game.
  const bool isFirstArrival = Place::NeighborhoodName().empty();
  if (isFirstArrival) postMiniGameUpdateRequired_ = postSaleUpdateRequired_ = false;  // of the game before
  // A copy taken before setup, so that the comparison further down still knows the city the player
  // came from.
  const std::string last = Place::NeighborhoodName();
  bool isThere = SetupNeighborhood();
  const Object* market = Building(LandmarkType::renovationStation);
  if (isThere) {
    orbitCamera->InitCamera(market ? market->GetTransform() : nullptr);
    std::vector<Vector3> heroes;
    constexpr float kBelowTip = 0.8f;        // which needs no room for a sign
    constexpr Vector3 kAboveGate{0, 8, 10};  // where a button may cover nothing
    for (const char* anchor : {"Landmarks/Renovation_Station/Market_Anchor", "Landmarks/Sight_Anchor"})
      if (const Object* hero = map_->Child(anchor))
        heroes.push_back(hero->GetTransform()->Position() * Vector3{1, kBelowTip, 1});
    // Only with both anchors found is a third spot put in front of them: the sight's place on the
    // ground, moved by kAboveGate. A sight at (40, 30, 5) is listed as (40, 24, 5) and also gives
    // (40, 0, 5) + (0, 8, 10) = (40, 8, 15).
    if (heroes.size() == 2) heroes.insert(heroes.begin(), heroes[1] * Vector3{1, 0, 1} + kAboveGate);
    orbitCamera->ShowWithOneOf(heroes, PlacesForSale(), kRoomForSigns);
  }
  Loading::HideInGameLoadingScreen(true);
  // Who comes back to the game chooses where to go on. The map puts the camera to sleep, and a new city on it
  // hides the HUD.
  if (hud && isThere && isFirstArrival && PlayerProgress::HouseLvl() > 0) Hud::ToggleOverworld(true);
  if (!isThere) return;  // a dialog says so
  Place::LeaveHouse();
  UpdateNewCityBadge();
  // The exchange stands first so that the flag is used up on this arrival, whichever of the two
  // conditions leads to the welcome.
  if (std::exchange(CityFanfare::leadsToNewCity, false) ||
      (!isFirstArrival && Place::NeighborhoodName() != last))
    Welcome();
  // QueueArrival uses the HUD without checking for it, so it may run only when there is one.
  if (hud) QueueArrival();
}

void NeighborhoodManagerScript::OnUpdate() {
  if (auto* flights = CameraManagerScript::S()) flights->UpdateCamera();
  orbitCamera->UpdateAndCheckCameraPositionAndOrigin();
  UpdateVeil();
  CallToNextHouse();
  // The timer restarts from zero instead of keeping the rest, so one frame of three seconds leads
  // to a single OnSecond, not three.
  timer_ += Clock::Delta();
  if (timer_ < 1 || !isSetupComplete_) return;
  timer_ = 0;
  OnSecond();
}

void NeighborhoodManagerScript::OnSecond() {
  const VotingManager& voting = The<VotingManager>();
  bool isOpen = PlayerProgress::IsFeatureUnlocked(Feature::pollingPlace);
  // The landmark glows while vote sets are left for the day, or once the time of the earliest
  // submitted house has passed. The timer icon below follows the latest one instead, so both can
  // show together.
  ShowLandmarkVFX(LandmarkType::votingLandmark,
                  isOpen && (voting.dailyVoteSetsCount < voting.maxDailyVoteSets ||
                             GameClock::Now() > voting.earliestSubmittedHouseTime));
  votingTimerIcon->SetActive(isOpen && GameClock::Now() < voting.latestSubmittedHouseTime);

  FreeGifts gifts = FreeGifts::Now();
  bool giftsWait = The<GiftManager>().gotDailyGifts && gifts.Any();
  ShowLandmarkVFX(LandmarkType::heartsLandmark, giftsWait);
  auto* hud = ManagerUIScript::S();
  if (!hud) return;
  hud->badges->ToggleLandmarkNotification(
      LandmarkType::heartsLandmark, giftsWait,
      gifts.BringsHearts() ? UINotification::IconType::Heart : UINotification::IconType::Notification);
  // A full market is announced only while the player has room for more; someone already at
  // MaxSweat gets no badge.
  bool isMarketFull =
      Balances::Sweat() < Balances::MaxSweat() &&
      The<ElbowGreaseMarket>().Rate() >= static_cast<float>(The<ElbowGreaseMarket>().currencySoftCap);
  hud->badges->ToggleLandmarkNotification(LandmarkType::renovationStation, isMarketFull);
}

// ---- The city

bool NeighborhoodManagerScript::SetupNeighborhood() {
  // The way leads from the neighborhood's id to its city's name, and from the city to its map. A
  // gap at any step leaves map null, and the method gives up with the dialog before it has changed
  // any member.
  auto neighborhood = Atlas::Neighborhoods().find(Place::NeighborhoodID());
  auto city = neighborhood == Atlas::Neighborhoods().end()
                  ? Atlas::Cities().end()
                  : Atlas::Cities().find(neighborhood->second.neighborhoodCityName);
  const Object* map =
      city == Atlas::Cities().end() ? nullptr : The<AssetManager>().GetMaps(city->second.mapID);
  if (!map) {
    Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E5);
    return false;
  }
  currentCity_ = city->second;
  log::Info("Setup current city: {}", currentCity_.cityName);
  Place::ArriveIn(neighborhood->second);

  map_ = Instantiate(*map);
  FindLandmarks();
  SetInOwnHouse(false);
  // Names without an entry in the table are skipped, so neighborhoodIDs_ can be shorter than the
  // city's list and its positions needn't match.
  for (const std::string& name : currentCity_.neighborhoods) {
    auto id = The<ContentTables>().neighborhoodNames.find(name);
    if (id != The<ContentTables>().neighborhoodNames.end()) neighborhoodIDs_.push_back(id->second);
  }
  if (RefreshAvailableHouses()) RefreshOpenHouses();
  VotingManager& voting = The<VotingManager>();
  if (voting.doneGettingVotingData && voting.currentVotingHouseIndex != 0) {
    log::Info("Current voting index: {}, Refreshing voting houses...", voting.currentVotingHouseIndex);
    voting.GetVotingHouses();
  }
  // A negative id is raised to 0 first; cast to size_t, -1 would become a huge index and at()
  // would throw. The spawner gets the key without its underscores.
  std::string cityKey = Cities::cityNameIds.at(static_cast<size_t>(std::max(Place::CityID(), 0)));
  HolidayPropSpawner::CheckAndSpawnHolidayProps(Replace(cityKey, "_", ""), *map_);
  // Set last, because OnSecond and the handler for sold houses take it as the sign that map and
  // landmarks are there.
  isSetupComplete_ = true;
  if (auto* hud = ManagerUIScript::S()) hud->isCityLoaded = true;
  return true;
}

void NeighborhoodManagerScript::FindLandmarks() {
  const Object* buildings = map_->Child("Landmarks");
  // The position in kLandmarks is the value of the LandmarkType, so both must keep the same order.
  // On a map without the Landmarks object the array stays null, and callers get null from
  // Building.
  for (size_t i = 0; buildings && i < landmarks_.size(); ++i) landmarks_[i] = buildings->Child(kLandmarks[i]);
  if (!Building(LandmarkType::renovationStation)) log::Error("Couldn't find quillon market!");
  votingTimerIcon->SetObj(Building(LandmarkType::votingLandmark));
  // This building isn't part of landmarks_; it is visible only while an active mission names it.
  Object* sponsor = buildings ? buildings->Child("HEB") : nullptr;
  if (sponsor) sponsor->SetActive(The<MissionManager>().activeMissionLandmarks.contains(sponsor->name));
}

Object* NeighborhoodManagerScript::Building(LandmarkType landmark) const {
  // A value outside the array, such as Count, gives null instead of reading past the end.
  auto place = static_cast<size_t>(landmark);
  return place < landmarks_.size() ? landmarks_[place].Get() : nullptr;
}

void NeighborhoodManagerScript::ShowLandmarkVFX(LandmarkType landmark, bool show) {
  Object* building = Building(landmark);
  if (Object* glow = building ? building->Child("VFX_0") : nullptr) glow->SetActive(show);
}

// ---- Arriving

void NeighborhoodManagerScript::UpdateNewCityBadge() {
  int level = PlayerProgress::HouseLvl();
  // At level 0 the stored mark is deleted and no badge appears. From level 1 on the badge shows
  // and the mark stays, as nothing here resets it.
  bool isNew = LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY) == 1 &&
               level <= Cities::HIGHEST_AVAILABLE_CITY_ID;
  if (isNew && level == 0) LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 0);
  Hud::MarkButton(Hud::Button::Cities, isNew && level >= 1);
}

// Out of the clouds to the landmark, which the player knows from the postcard, and there lamps are lit.
void NeighborhoodManagerScript::Welcome() {
  constexpr float kReadsName = 2.1f, kIsNear = 0.1f;
  // A map without this anchor loses the flight and the lamps, but the city's name is still shown
  // and the signs still come.
  if (const Object* sight = map_->Child("Landmarks/Sight_Anchor")) {
    orbitCamera->ComeFrom(sight->GetTransform()->Position());
    map_->Add<Lamplighter>()->Begin(sight->GetTransform()->Position(), kIsNear);
  }
  if (!postSaleUpdateRequired_) Stage::Clear(kReadsName);  // else his capital is counted
  welcome->ended.Add([this] { BringSigns(); }, this);
  welcome->Show(GameText(Cities::cityNameIds.at(static_cast<size_t>(Place::CityID()))));
}

// In one wave, the signs of the houses for sale last.
void NeighborhoodManagerScript::BringSigns() {
  const Object* buttons = Hud::Root() ? Hud::Root()->Child("Left/LeftButtons") : nullptr;
  if (buttons) buttons->Get<Cascade>()->PopUp();
  signsCanvas->Get<Cascade>()->PopUp();
}

void NeighborhoodManagerScript::QueueArrival() {
  auto* hud = ManagerUIScript::S();
  if (postMiniGameUpdateRequired_) {
    // The camera has to face the building before the queued action runs, since ShowEarnings spawns
    // particles only for a point in front of it.
    if (const Object* hearts = Building(LandmarkType::heartsLandmark))
      orbitCamera->TeleportToHouse(hearts->GetTransform()->Position());
    // The action asks for S() instead of capturing this, because the scene may be gone when its
    // turn comes.
    Hud::EnqueueInstantAction([] {
      if (S()) S()->UpdateHUDPostMiniGame();
    });
  }
  if (postSaleUpdateRequired_) QueueEarnings();
  // Earnings are queued already at this point; news, links, the arrived event and the pop-ups are
  // skipped for this one arrival.
  if (std::exchange(hud->JustExitFromRavurerInterior, false)) return;
  HudNews::OnArrival();
  if (PlayerProfile().doneTutorial) {
    hud->ProcessDynamicLinks();
    arrived.Raise();
  }
  // A player who has done the tutorial but still counts as new gets the arrived event above
  // without gift or announcement. The season dialog below depends on neither.
  if (PlayerProfile().doneTutorial && !InGameTutorialMainManager::IsPlayerNew()) {
    QueueGiftProp();
    AnnouncementPanel::QueueNext();
  }
  QueueSeasonEndDialog();
}

void NeighborhoodManagerScript::QueueEarnings() {
  auto update = [] {
    if (S()) S()->UpdateHUDPostSale();
  };
  // Has to be reset before anything is queued, or CountEarnings would take this sale for one
  // already shown.
  earningsCounted_ = false;
  capitalRestored_ ? Hud::EnqueueAction(update, false) : Hud::EnqueueInstantAction(update);
  constexpr float kCloudsPart = 1.2f;
  // The timer and the queued update both end in CountEarnings, and whichever comes first shows the
  // money. If the queue is held up for 5 seconds, the counter still moves after 1.2; the later
  // call then does nothing.
  if (!capitalRestored_) CallLater(kCloudsPart, [this] { CountEarnings(); });  // good news may come first
}

void NeighborhoodManagerScript::QueueGiftProp() {
  // The flag is static, so the pop-up is queued at most once while the game runs, even across
  // cities. It is set only when a gift is found, which leaves a later arrival its chance.
  if (giftPropPopupShown_ || !FindGiftProp()) return;
  giftPropPopupShown_ = true;
  HudNews::Enqueue([] {
    // Looked up anew, as the offer may have ended or been claimed while it waited. If nothing is
    // left, the action has to report itself done, or the queue would go on waiting for it.
    const GiftPropOffer* gift = FindGiftProp();
    gift ? void(Hud::ShowGiftPropPopup(*gift)) : Hud::SetDoingAction(false);
  });
}

void NeighborhoodManagerScript::QueueSeasonEndDialog() {
  if (seasonEndPopupShown_ || !SeasonEndsSoon()) return;
  seasonEndPopupShown_ = true;
  HudNews::Enqueue([] {
    // The season may have ended in the queue; then the turn is given back without a dialog.
    if (!SeasonEndsSoon()) return Hud::SetDoingAction(false);
    SpritePtr icon;
    const std::string& eventHouse = PlayerSquad().eventHouseTemplate;
    // Without an event house, or when its layout can't be loaded, icon stays empty and the dialog
    // comes without a picture.
    auto layout = eventHouse.empty() ? nullptr : Catalogue::Load(eventHouse);
    if (layout) icon = HouseIcon(layout->sytleName);
    Dialogs::CreateGenericDialog(
        GameText("guildEventEndingSoon_header"), GameText("guildEventEndingSoon_body"),
        GameText("guildEventEndingSoon_button"), [] { Hud::Toggle(HudMenu::Guild, true); }, icon);
  });
}

void NeighborhoodManagerScript::ShowEarnings(LandmarkType from, ParticleType type) {
  const Object* building = Building(from);
  auto* particles = UIParticleManager::S();
  const Camera* camera = Camera::Main();
  if (particles && camera && building) {
    Seen seen = camera->WorldToScreen(building->GetTransform()->Position());
    // Pixels are turned into the canvas's units: 600 at a scale factor of 2 becomes 300. The
    // fanfare below plays even when no particles can be shown.
    if (seen.IsInFront()) particles->SpawnParticle(type, seen.point / UIParticleManager::ScaleFactor());
  }
  PlayUISound(UISoundType::FANFARE_SELL_HOUSE);
}

void NeighborhoodManagerScript::UpdateHUDPostMiniGame() {
  postMiniGameUpdateRequired_ = false;
  Balances::Show(Currency::Sweat);
  ShowEarnings(LandmarkType::heartsLandmark, ParticleType::SWEAT);
}

void NeighborhoodManagerScript::CountEarnings() {
  if (std::exchange(earningsCounted_, true)) return;
  Balances::Show(Currency::Capital);
  ShowEarnings(LandmarkType::renovationStation, ParticleType::CAPITAL);
}

void NeighborhoodManagerScript::UpdateHUDPostSale() {
  // Cleared only now, not when it was queued: if the player leaves the city first, the static flag
  // makes the next arrival queue the earnings again.
  postSaleUpdateRequired_ = false;
  CountEarnings();
  // The exchange uses the flag up, so the panel comes once for each restored capital.
  if (std::exchange(capitalRestored_, false)) capitalRestoredUI->ShowHide(true);
  ShowNextCity();
  AskForRating();
}

// Who has sold enough houses sees what waits at the end of the road.
void NeighborhoodManagerScript::ShowNextCity() {
  const int city = Place::CityID();
  const ProgressionRoad road = ProgressionRoad::ToNextCity(city);
  // Exists comes first because road.user is read after it. With 5 milestones on the road, 4
  // unlocked show nothing and 5 open the road, unless it is done already.
  if (!road.Exists() || road.IsDone() || road.user->milestonesUnlocked < road.Count()) return;
  Hud::EnqueueAction([city] {
    Hud::Open(HudMenu::ProgressionRoad, CityRoad{city});
    Hud::SetDoingAction(false);  // the lesson about it comes now
  });
}

// The third sale pleases a beginner; later it is the first one in the newest city.
void NeighborhoodManagerScript::AskForRating() {
  size_t sold = SoldHouses().size();
  int level = PlayerProgress::HouseLvl();
  // Both counts are exact, so a fourth sale at level 0 doesn't ask again. At level 2 the moment is
  // the first sale in a city whose level is 3.
  bool isGoodMoment = level == 0 ? sold == 3 : sold == 1 && currentCity_.level == level + 1;
  if (!isGoodMoment) return;
  StartTask(AppRatingUIScript::AndroidReview());
  InterfaceAnalytics::ShowRateUs();
}

// ---- The scene on the screen

void NeighborhoodManagerScript::HideUI(bool hide) {
  // Hidden and covered are kept apart and joined in UpdateCanvases, so taking the map away doesn't
  // bring back signs that were hidden for another reason.
  isHidden_ = hide;
  UpdateCanvases();
}

void NeighborhoodManagerScript::CoverWithMap(bool covered) {
  // Gestures stop as well, or a drag on the map would also move the city beneath it.
  touch->SetEnabled(!covered);
  isCovered_ = covered;
  UpdateCanvases();
}

void NeighborhoodManagerScript::UpdateCanvases() {
  neighborhoodUICanvas->SetEnabled(!isHidden_);
  signsCanvas->SetEnabled(!isHidden_ && !isCovered_);
  // The icon has a canvas of its own and has to follow the signs by hand.
  collectionIcon->Get<Canvas>()->SetEnabled(signsCanvas->IsEnabled());
}

void NeighborhoodManagerScript::UpdateVeil() {
  const bool isCovered = HasOpenMenu() || capitalRestoredUI->IsActiveAndEnabled();
  // Acts only on a change; without this the veil's arrival would start anew in each frame.
  if (isCovered == veil->IsActiveSelf()) return;
  veil->SetActive(isCovered);
  if (isCovered) Arrival::Of(*veil).Come();  // a second quick tap doesn't close what the first one has opened
}

bool NeighborhoodManagerScript::HasOpenMenu() const {
  // A card counts as closed as soon as it begins to leave, so the veil goes with it and not after
  // it.
  return !openHouseMenu->IsLeaving() || !ownedHouseUI->IsLeaving() || !landmarkUI->IsLeaving();
}

void NeighborhoodManagerScript::MakeRoom() {
  if (HasOpenMenu()) Cancel();
}

void NeighborhoodManagerScript::Cancel() {
  BackKey::Dequeue(kCancel);
  currentClickedObj_ = nullptr;
  Close(*openHouseMenu);
  Close(*ownedHouseUI);
  if (capitalRestoredUI->IsActiveAndEnabled()) capitalRestoredUI->ShowHide(false);
  if (landmarkUI->IsActiveAndEnabled()) HideLandmarkUI(true);
  // MayMove reads this flag, so the camera can't be dragged again until it is cleared.
  The<OnScreen>().inMenu = false;
}

// Narrower than Cancel: of the cards it closes only that of a house for sale, and leaves the own
// house's card, the landmark's panel and the capital's panel as they are.
void NeighborhoodManagerScript::HideHouseUI() {
  BackKey::Dequeue(kCancel);
  currentClickedObj_ = nullptr;
  Close(*openHouseMenu);
  The<OnScreen>().inMenu = false;
}

void NeighborhoodManagerScript::GotoOwned() {
  Hud::MultiFunctionButtonClicked();
}

}  // namespace casmora
