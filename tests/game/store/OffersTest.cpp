/*
 * Checks which limited-time offers StoreOfferManager accepts, replaces, drops and announces, and
 * when AdvertisementManager pays out for an advert. The fixture creates the hub with its managers,
 * fixes the server time at 1000 and makes one package known, so that offers can be written with
 * small end times. Adverts run through the services of Outside, which single tests replace.
 */
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/platform/Outside.h"
#include "hub/PlayerRecords.h"
#include "hub/ShopTables.h"
#include "start/ManagerScript.h"
#include "store/AdvertisementManager.h"
#include "store/StoreOfferManager.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

class OffersTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    // Puts the platform's services back before the managers are created; TearDown does so again,
    // so that what a test has provided does not reach the next one.
    Outside::Reset();
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    The<ServerTime>().currentTime = 1000;
    // An offer is taken only if its package is known here; Offer names this one by default.
    The<ShopTables>().heartsPackages["Crate"] = 50;
  }
  void TearDown() override {
    Outside::Reset();
    Session::TearDown();
  }
  static JSONObject Offer(const char* id, uint64_t endTime, const char* type = "Seasonal") {
    return {{"offerId", id}, {"packageId", "Crate"}, {"endTime", endTime}, {"offerType", type}};
  }
  std::string Ids() const {
    std::string ids;
    // The ids are joined in list order, so with one letter each the text shows the order as well.
    for (const LimitedTimeOffer& offer : The<StoreOfferManager>().limitedTimeOffers) ids += offer.offerId;
    return ids;
  }

  ManagerScript* hub_ = nullptr;
};

TEST_F(OffersTest, LimitedTimeOffersComeAndGo) {
  StoreOfferManager& store = The<StoreOfferManager>();
  JSONObject unknown = Offer("x", 5000);
  unknown.Set("packageId", "Barrel");
  JSONObject twice = Offer("d", 9000);
  twice.Set("purchaseLimit", 2);
  JSONObject odd = Offer("o", 5000);
  odd.Set("endTime", -1);
  // At time 1000, a is still good on its last moment, b ended at 999, o has a negative end and x
  // an unknown package. C and e are both CityUnlock offers, so e takes the place of c, ahead of d.
  store.AddLimitedTimeOffers({Offer("a", 1000), odd, Offer("b", 999), unknown, Offer("c", 5000, "CityUnlock"),
                              twice, Offer("e", 5000, "CityUnlock")});
  EXPECT_EQ(Ids(), "aed") << "another city's offer takes the place of the last one";
  EXPECT_EQ(store.ExpiringLimitedTimeOffer()->offerId, "a");

  The<ServerTime>().currentTime = 1001;
  store.CheckLimitedTimeOfferExpiry();
  EXPECT_EQ(Ids(), "ed");
  // D may be bought twice and stays after the first purchase. E has no limit of its own and goes
  // at once.
  store.AddPurchasedLimitedTimeOffer("d");
  store.AddPurchasedLimitedTimeOffer("e");
  EXPECT_EQ(Ids(), "d");
  store.AddPurchasedLimitedTimeOffer("d");
  EXPECT_EQ(store.ExpiringLimitedTimeOffer(), nullptr);
}

TEST_F(OffersTest, ComeUpByThemselvesOneAtATime) {
  struct Listener {
    std::string shown;
    void OnOffer(const EventParam& param) { shown += param.param1; }
  } listener;
  auto& bus = GlobalEventSystem::Instance()->EventSystemWithParam;
  bus.StartListening(Events::NewLimitedTimeOfferAdded, &listener, &Listener::OnOffer);
  StoreOfferManager& store = The<StoreOfferManager>();
  // Two offers arrive together, but only the first is announced.
  store.AddLimitedTimeOffers({Offer("a", 9000), Offer("b", 9000)});
  EXPECT_EQ(listener.shown, "a");
  // After an hour the next batch announces c, although it ends at this very moment; b, passed over
  // before, is not brought up.
  The<ServerTime>().currentTime += GameConstants::HourMS;
  store.AddLimitedTimeOffers({Offer("c", GameClock::Now())});
  EXPECT_EQ(listener.shown, "ac");
  // The listener lives in this function while the event system outlives it, so it has to be taken
  // off before the test returns.
  bus.StopListening(Events::NewLimitedTimeOfferAdded, &listener, &Listener::OnOffer);
}

TEST_F(OffersTest, AdvertRewardsOnceWhenItIsWatchedToItsEnd) {
  using AdEvent = AdvertisementManager::AdEvent;
  DialogScreen dialogs;
  AdvertisementManager& adverts = The<AdvertisementManager>();
  struct Listener {
    int rewards = 0;
    void OnReward(const EventParam& param) { rewards += param.param2; }
  } listener;
  adverts.AdEventSystem.StartListening(AdEvent::AdRewarded, &listener, &Listener::OnReward);
  adverts.Init();
  // Index comes back as the second parameter of the reward event and is added up here, so 3 means
  // one reward and 6 would mean two.
  adverts.Index = 3;
  adverts.WatchAd(GameConstants::RewardType::RENOVATION);
  EXPECT_TRUE(adverts.IsWatchingAd);
  ASSERT_TRUE(Until([&] { return !adverts.IsWatchingAd; }));
  EXPECT_EQ(listener.rewards, 3);
  EXPECT_EQ(PlayerProfile().numTotalAdsWatched, 1);

  // This advert reports that it was closed and nothing else. Watching must end all the same,
  // without another reward.
  Outside::Provide(Service::ShowAdvert, [](const JSONObject&) {
    Outside::Report(News::AdvertClosed);
    return JSONObject();
  });
  adverts.WatchAd(GameConstants::RewardType::OFFER);
  ASSERT_TRUE(Until([&] { return !adverts.IsWatchingAd; }));
  EXPECT_EQ(listener.rewards, 3) << "left early";

  // With no advert ready, WatchAd answers false and shows an error.
  Outside::Provide(Service::IsAdvertReady, [](const JSONObject&) { return JSONObject{{"ready", false}}; });
  EXPECT_FALSE(adverts.WatchAd(GameConstants::RewardType::OFFER));
  EXPECT_EQ(dialogs.Shown(), DialogType::Error);
}

}  // namespace
}  // namespace casmora
