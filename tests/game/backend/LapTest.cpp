/*
 * Plays one house through its whole life against the local backend and compares the balances and
 * the saved account with what the steps should have cost and earned. The local house and
 * renovation are changed by hand beside the calls, because later calls send them to the server
 * again. The calls build on one another and have to keep their order. A second login at the end
 * reads back what was stored.
 */
#include "backend/LoginManager.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "hub/PlayerRecords.h"
#include "liveops/RenovationAnalytics.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

using namespace CloudStorageDataManager;

class LapTest : public Session {
 protected:
  // The hub, without its own start.
  void SignInWithHub() {
    // Removes the login and hub of an earlier call, so that a second call works as a restart. The
    // backend stays, and with it the account.
    World::Clear();
    SignIn();
    hub = Object::Create("Hub")->Add<ManagerScript>();
    hub->SetEnabled(false);
  }
  // A refusal gives an empty object here, and its reason stays in `refusal`.
  JSONObject Balances() { return Ask(GetUserVirtualCurrency).value_or(JSONObject()); }

  ManagerScript* hub = nullptr;
};

// Buy, renovate, list, sell, collect the road's reward, and find it all again after a restart.
TEST_F(LapTest, EarnsAndLasts) {
  SignInWithHub();
  const int price = 54'000, cost = 1500, profit = 2000;
  // Read before anything is bought, as the later checks are differences from these two.
  int64_t capital = Balances().Get<int64_t>("ch"), hearts = Balances().Get<int64_t>("ht");

  HousePtr house = HouseDataInstance::New();
  house->houseTemplate = "House01";
  house->style = "craftsman";
  house->houseOwned = {1, 13};
  house->originalSeed = 4711;
  house->problemAreas = {{1, 0, 2, 1}};
  auto wall = std::make_shared<Renovation>();
  wall->room = 1;
  wall->type = 2;
  house->renovations = {wall};
  auto bought = Ask(CM_BuyHouse, price, 0, PlayerProfile(), *house);
  ASSERT_TRUE(bought) << refusal.value_or("");
  // The server assigns the id. The local copy needs it before the house is sent again.
  house->houseUniqueId = bought->Text("houseUniqueId");
  house->investment = price;
  // The only house in the list, hence the index 0 in the calls that follow.
  PlayerHouses().SetHouses({house});

  RenovationInProgress work;
  work.neighborhood = 1;
  work.house = 13;
  work.room = 1;
  work.type = 2;
  work.collection = 101;
  work.deadline = work.originalDeadline = GameClock::Now() + 30'000;
  RenovationAnalytics choice;
  choice.skillId = "PAM02001";
  const Job job;
  EXPECT_TRUE(Ask(CM_InitiateRenovation, work, job, 1, cost, 100, choice));
  // Now lies in the past, while `originalDeadline` keeps the time first agreed.
  work.deadline = 1;
  work.hadEvent = 2;
  EXPECT_TRUE(Ask(CM_RushRenovation, work, job, 1, "PAM02", 3));
  wall->renovated = true;
  wall->collection = 101;
  // The investment is now 54,000 + 1,500 = 55,500, the sum on which the offer is built.
  house->investment += cost;
  house->problemAreas.clear();
  EXPECT_TRUE(Ask(CM_CollectRenovation, job, 0, "", std::vector<std::string>(), false));
  EXPECT_EQ(Balances().Get<int64_t>("ch"), capital - price - cost);
  EXPECT_EQ(Balances().Get<int64_t>("ht"), hearts - 3);

  house->isSelling = true;
  house->listExpiration = GameClock::Now() + GameConstants::DayMS;
  EXPECT_TRUE(Ask(CM_ListHouse, 0, *house));
  auto offer = std::make_shared<Offer>();
  // 55,500 + 2,000 = 57,500.
  offer->offerValue = house->investment + profit;
  offer->offerStartTime = GameClock::Now();
  offer->offerEndTime = GameClock::Now() + 120'000;
  house->offers = {offer};
  // `Ask` passes its values on as const. The wrapper lets the operation have the house as one it
  // may change.
  EXPECT_TRUE(Ask(CM_UpdateOfferAndLegacyOffers, 0, std::ref(*house)));
  auto sale = Ask(CM_AcceptOffer, 0, profit, true, 3);
  ASSERT_TRUE(sale) << refusal.value_or("");
  // 55,500 were spent and 57,500 come in, which leaves 2,000 more than at the start.
  EXPECT_EQ(sale->Get<int64_t>("newCapital"), capital + profit);

  EXPECT_TRUE(Ask(RefreshOpenHouse));
  auto card = Ask(CM_CollectProgressionRoadReward, "waco", ProgressionRoadType::CityUnlockProgression, false);
  ASSERT_TRUE(card) << refusal.value_or("");
  EXPECT_FALSE(card->Object("returnReward").Text("rewardType").empty());

  SignInWithHub();
  EXPECT_EQ(Balances().Get<int64_t>("ch"), capital + profit);
  const JSONObject& saved = LoginManager::S()->accountInfo.userData;
  EXPECT_EQ(saved.Object("profile").Get<int>("numHousesFlipped"), 1);
  // The sold house leaves its slot behind, so index 0 still exists but is empty.
  EXPECT_TRUE(HouseData::Parse(saved.Object("houseData").ToText())->Houses().at(0)->IsEmptySlot());
}

}  // namespace
}  // namespace casmora
