// The sale of a house, and what follows from it.
#include "backend/operations/Offer.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/base/Clock.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "liveops/NotificationManager.h"
#include "progression/AchievementManager.h"
#include "progression/MissionSteps.h"
#include "renovation/RenovationChecklist.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "world/HouseMarket.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/QuillonTreeManager.h"

namespace casmora {
namespace {

constexpr double kLongestWait = 1;      // seconds, for the contractors' slots
constexpr float kTargetReached = 1.1f;  // of what the house has cost
constexpr uint64_t kReminderToBuy = GameConstants::DayMS;

// The player may have travelled on before the server answered.
int CityOf(const SoldHouse& sale) {
  return Place::GetCityId(*sale.house);
}

void TakeRoadProgress(const SoldHouse& sale, const JSONObject& progress) {
  // The record is filed under the city of the house, and the type decides which of the two tables
  // gets it. Another type changes nothing.
  const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(CityOf(sale)));
  JSONObject details = progress.Object("tierDetails");
  if (progress.Text("type") == "houseProgressionRoad")
    The<Account>().houseProgressionRoadUserData[city] = ReadRecord<HouseProgressionRoadUserTierInfo>(details);
  if (progress.Text("type") == "cityUnlockProgress")
    The<Account>().cityUnlockProgressionUserData[city] =
        ReadRecord<CityUnlockProgressionUserTierInfo>(details);
}

void CountSale(const SoldHouse& sale) {
  Profile& profile = PlayerProfile();
  profile.highestHouseValue = std::max(profile.highestHouseValue, sale.price);
  The<Account>().SetNumHousesFlipped(profile.numHousesFlipped + 1);
  The<AchievementManager>().CheckAchievements("HSPC0");
  // A loss doesn't reduce the lifetime earnings.
  if (sale.profit > 0) The<Account>().AddLifeTimeEarnings(sale.profit);
  if (PlayerProgress::HouseLvl() == CityOf(sale) && !sale.house->isSharedHouse)
    SoldHouses().push_back(sale.house->houseOwned);
  // The open houses are refreshed just when this one was really among them.
  if (std::erase(profile.availableHouses, sale.house->houseOwned) > 0) RefreshOpenHouses();
}

// The lot is somebody else's now.
void HandOver(HouseDataInstance& house) {
  auto houses = PlayerHouses().Houses();
  for (HousePtr& one : houses) {
    // The slot gets a fresh house instead of being erased, so the others keep their positions. The
    // change is made in a local list and written back as a whole.
    if (one->houseUniqueId == house.houseUniqueId) one = HouseDataInstance::New();
  }
  PlayerHouses().SetHouses(std::move(houses));
  SetInOwnHouse(false);
  house.isSelling = false;  // he still stands in it
  // With the offers gone as well, UpdateOffers returns for this house without marking it to be
  // saved. The buyer isn't lost, as the sale holds its own pointer to the offer.
  house.offers.clear();
  Checklist().ClearChecklistCardsData();
}

// For partners who have sold their squad's house. The season's own colour has words of its own.
void OfferSeasonalColors(const JSONObject& answer) {
  constexpr int kSeasonsOwn = 7;
  for (const JSONObject& color : answer.Objects("seasonalColors")) {
    // The action may run long after this loop, so it takes its own copy of the color.
    Hud::EnqueueAction(
        [color] { Hud::ShowSeasonalColorPopup(color, color.Get<int>("colorIndex") == kSeasonsOwn); });
  }
}

void ScheduleReminders() {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  // This is the city where the player is now, which may differ from that of the house sold.
  auto city = static_cast<size_t>(Place::CityID());
  notifications->ScheduleLocalNotification(NotificationID::UserDoesNotBuyHouse, kReminderToBuy,
                                           {GameText(Cities::cityNameIds.at(city))});
  notifications->Cancel(NotificationID::ListingPeriodEnding);
  notifications->Cancel(NotificationID::HighestOfferMade);
}

}  // namespace

void OfferManager::AcceptOffer() {
  if (isSelling_) return;
  // Set before the task starts, so a second call does nothing and UpdateOffers leaves the offers
  // as they are. Each way out has to clear it: the check in SellWhenReady, the failure callback
  // and CompleteSale.
  isSelling_ = true;
  StartTask(SellWhenReady());
}

Task OfferManager::SellWhenReady() {
  const double latest = Clock::UnscaledSeconds() + kLongestWait;
  // Waits for the server's data to be current, but goes on after one second in either case.
  co_await Until([&] { return !The<GamePhase>().ServerOutOfDate() || Clock::UnscaledSeconds() >= latest; });
  // Looked up after the wait, because the player may have left, the listing may have run out or a
  // war may have broken out in the meantime.
  HousePtr house = Place::PresentHouse();
  bool isListed = house && house->isSelling && !IsListingOver(*house);
  if (!isListed || house->offers.empty() || BiddingWar::IsUndecided(*house)) {
    isSelling_ = false;
    saleFailed.Raise();
    co_return;
  }
  if (house->needSaveOffersRealTime || house->isSharedHouse)
    The<OfferManager>().SaveHouseOfferData(-1, *house);  // the server must know the buyer
  // AddOffers keeps the highest offer in front.
  const OfferPtr& best = house->offers.front();
  SoldHouse sale{house, best, Checklist().Stars(), best->offerValue};
  sale.profit = sale.price - house->investment;
  // This uses a fixed share and no cut to tens, unlike GetTargetPrice. For an investment of 12344
  // the limit is 13578.
  bool isTargetReached = sale.price >= RoundHalfEven(kTargetReached * static_cast<float>(house->investment));
  // The callbacks keep the sale by value, and with it the house and the offer, so both outlast
  // this task. The manager itself may be gone by then, hence the checks of self.
  CloudStorageDataManager::CM_AcceptOffer(
      Place::CityID(), sale.profit, isTargetReached, sale.stars,
      [self = Ref(this), sale](const JSONObject& answer) {
        if (self) self->CompleteSale(sale, answer);
      },
      [self = Ref(this)](const std::string& why) {
        log::Warning("Offer Accept cloud script failed: {}", why);
        if (!self) return;
        self->isSelling_ = false;
        self->saleFailed.Raise();
      });
}

void OfferManager::CompleteSale(SoldHouse sale, const JSONObject& answer) {
  // Cleared before anything else, so it holds for the early return below and for the listeners of
  // houseSold too.
  isSelling_ = false;
  const bool isShared = sale.house->isSharedHouse;
  // The server's profit overrides the one worked out from the offer, and the price follows from
  // it: with 10000 invested, an offer of 9500 and a returned profit of -200, the sale counts as
  // 9800. Without that field, a house of the player's own keeps its numbers, while a shared one
  // counts as not sold by him.
  if (answer.Has("profit")) {  // more than the offer where a squad would lose much
    sale.profit = answer.Get<int>("profit");
    sale.price = sale.house->investment + sale.profit;
  } else if (isShared) {  // his partner was quicker, and has sold it for both or ended the listing
    return saleFailed.Raise();
  }
  --The<QuillonTreeManager>().Tracker;
  if (answer.Has("newCapital"))
    Balances::Set(Currency::Capital, answer.Get<int64_t>("newCapital"), Balances::Counter::Later);
  // The records below use the corrected price and profit, so this has to come after the answer has
  // been read.
  CountSale(sale);
  HandOver(*sale.house);
  if (isShared) {
    OfferSeasonalColors(answer);
  } else {
    NeighborhoodManagerScript::QueuePostSaleUpdate(answer.Get<bool>("capitalRestored"));
  }
  TakeRoadProgress(sale, answer.Object("progressionReturnInfo"));
  The<EventManager>().TakeSale(answer, sale.profit, !isShared);
  CheckMissionProgress(MissionTrigger::sellHouse);
  ScheduleReminders();
  Analytics::LogProductAnalyticsEvent("CM_SellHouse", "city", std::to_string(Place::CityID()));
  // Raised at the end, when the balance, the records and the slots already show the sale, so that
  // listeners read the new state.
  houseSold.Raise(sale);
  CMEventSystem::Raise(CMEventSystem::Events::HouseSold);
}

}  // namespace casmora
