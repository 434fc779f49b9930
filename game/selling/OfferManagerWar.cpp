// What the player learns of his houses on the market: that their time is over, or that buyers fight over one,
// and then he gets there in time.
#include "backend/operations/Offer.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/NotificationManager.h"
#include "selling/OfferManager.h"
#include "squads/Squad.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

std::vector<HousePtr> ListedHouses() {
  std::vector<HousePtr> houses = PlayerHouses().Houses();
  // The squad's house isn't among the player's own, so it is added here, if there is one. The list
  // is a local copy, and the filter below leaves the player's slots untouched.
  if (HousePtr shared = PlayerSquad().GetSquadHouseDataInstance()) houses.push_back(shared);
  std::erase_if(houses, [](const HousePtr& house) { return house->IsEmptySlot() || !house->isSelling; });
  return houses;
}

std::string CityOf(const HouseDataInstance& house) {
  // A negative id becomes the first city. Cast as it is, it would turn into a huge index, and at
  // would throw.
  auto city = static_cast<size_t>(std::max(Place::GetCityId(house), 0));
  return GameText(Cities::cityNameIds.at(city));
}

}  // namespace

// After a night there may be several, and one panel names them all.
void OfferManager::TellOfEndedListing(const HouseDataInstance& house) {
  // Has to come before the insertion: a name stored without a queued panel would make the set look
  // queued, and later endings would stay silent.
  if (!Hud::Exists()) return;
  // A name already in the set means that a panel is waiting and will show this one too. Two houses
  // in one city give one name, and so the singular text.
  const bool isQueued = !citiesOfEnded_.empty();
  citiesOfEnded_.insert(CityOf(house));
  if (isQueued) return;
  Hud::EnqueuePriorityAction([self = Ref(this)] {
    if (self) self->ShowEndedListings();
  });
}

void OfferManager::ShowEndedListings() {
  // Empties the set as it takes the names, so that the next listing to end queues a new panel.
  const std::set<std::string> cities = std::exchange(citiesOfEnded_, {});
  const std::string body =
      cities.size() == 1 ? GameText("listingEnded_body", *cities.begin())
                         : GameText("listingEnded_body_plural", Join({cities.begin(), cities.end()}, ", "));
  Dialogs::CreateGenericDialog(GameText("listingEnded_header"), body, "", {},
                               Assets::FindSprite("UI/Sprites/HUD/sell"));
}

// It is stored as it begins: after an interruption it begins anew, and ends alike.
void OfferManager::EnterBiddingWar(HouseDataInstance& house) {
  // The war begins first, so that the save that follows contains it.
  war.EnterBiddingWar(house);
  SaveHouseOfferData(-1, house);
  // The request carries the raised number, but the profile is raised in the callback.
  const int views = PlayerProfile().numOfBiddingWarViews;
  CloudStorageDataManager::CM_UpdateBiddingWarViews(
      views + 1, Place::CityName(), WhileAlive(this, [] { ++PlayerProfile().numOfBiddingWarViews; }));
}

// ---- The announcement

HousePtr OfferManager::FindListed(const std::string& houseUniqueId) {
  // Queued actions and open dialogs keep the id and search again here, since the house may have
  // been sold or taken off the market meanwhile. They must be ready for null.
  for (const HousePtr& house : ListedHouses()) {
    if (house->houseUniqueId == houseUniqueId) return house;
  }
  return nullptr;
}

void OfferManager::QueueUpHouseInstanceWithBiddingWar(const HouseDataInstance& house) {
  if (!Hud::Exists()) return;
  // UpdateOffers comes here again and again while the war is about to start. The map remembers the
  // time of the last war announced for the house, so the same time returns at once, and a later
  // war with another time is announced. Without a HUD nothing is noted, and the announcement can
  // still come later.
  uint64_t& announced = announcedWars_[house.houseUniqueId];
  if (std::exchange(announced, house.biddingWarTime) == house.biddingWarTime) return;
  Hud::EnqueuePriorityAction([self = Ref(this), id = house.houseUniqueId] {
    if (self) self->ShowBiddingWarAnnouncement(id);
  });
}

// By now he may have found it himself.
void OfferManager::ShowBiddingWarAnnouncement(const std::string& houseUniqueId) {
  HousePtr house = FindListed(houseUniqueId);
  // The state is checked again, because time passes between the queueing and this call. No dialog
  // opens in this case, so the HUD is told here that no action is going on.
  if (!house || house->biddingWarCurrentStatus != BiddingWar::Status::WillEnterWar ||
      Hud::IsShowing<HouseOnSale>()) {
    Hud::SetDoingAction(false);
    return;
  }
  // His partner may watch it to its end, and sell the house.
  auto isOver = [houseUniqueId] {
    // Searched anew at each call, so a sale or an ended listing is noticed while the dialog is
    // open.
    HousePtr listed = FindListed(houseUniqueId);
    return !listed || !BiddingWar::IsUndecided(*listed);
  };
  Dialogs::ShowDialog(
      DialogType::BiddingWar, CityOf(*house), GuidePanelAdditionalAction::none, 0,
      [houseUniqueId] { GotoOfferPanelWithBiddingWar(houseUniqueId); }, war.GetBiddingWarExpireTime(*house),
      isOver);
}

// Whoever enters a house with offers finds them open.
void OfferManager::GotoOfferPanelWithBiddingWar(const std::string& houseUniqueId) {
  HousePtr house = FindListed(houseUniqueId);
  if (!house) return;
  SceneScreen* scene = SceneScreen::S();
  // In the house already, he just needs the panel. Otherwise he travels: to a shared house by its
  // data, to one of his own by neighbourhood, house and city.
  if (SceneLoader::ActiveScene() == "House" && scene && Place::PresentHouse() == house)
    return scene->ShowOffers();
  if (house->isSharedHouse) return Hud::GoToHouseData(house, true);
  Hud::QuickGoto(static_cast<int>(house->houseOwned.x), static_cast<int>(house->houseOwned.y),
                 Place::GetCityId(*house));
}

// ---- The game goes to the background

void OfferManager::OnApplicationFocus(bool focused) {
  // Set before the check of the game's state, so that UpdateOffers can rely on it in each state.
  // While it is set, UpdateOffers doesn't ask the war about its time limit.
  isInBackground_ = !focused;
  if (The<GamePhase>().gameState != GamePhase::GameState::game) return;
  if (!focused) return ScheduleNotificationOnApplicationWillEnterBackground();
  if (auto* notifications = NotificationManager::Instance()) {
    // He is back, so the reminders planned on leaving are no longer needed.
    notifications->Cancel(NotificationID::BiddingWarReminder);
    notifications->Cancel(NotificationID::BiddingWarFinalReminder);
  }
}

void OfferManager::ScheduleNotificationOnApplicationWillEnterBackground() {
  auto* notifications = NotificationManager::Instance();
  for (const HousePtr& house : ListedHouses()) {
    const bool isCalm = house->biddingWarCurrentStatus == BiddingWar::Status::PreWar;
    // A house whose war is already on its way gets no reminder, and neither does any while wars
    // aren't allowed.
    auto wait =
        isCalm && war.AllowBiddingWar() ? war.ConsiderForcingBiddingWarInFutureTime(*house) : std::nullopt;
    if (wait && notifications) {
      notifications->ScheduleLocalNotification(NotificationID::BiddingWarReminder, *wait, {CityOf(*house)});
      notifications->ScheduleLocalNotification(NotificationID::BiddingWarFinalReminder,
                                               *wait + war.FinalNoticeAfter(), {CityOf(*house)});
    }
    // The system may close a game in the background, so changes not yet stored go out now. This
    // doesn't depend on the notifications, which may be absent.
    if (house->needSaveOffersRealTime) SaveHouseOfferData(-1, *house);
  }
}

}  // namespace casmora
