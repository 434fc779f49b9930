/*
 * Follows a purchase of hearts from the tap to the server's grant and the confirmation to the
 * platform, and checks that each purchase is granted exactly once, whether the game is restarted
 * or the server fails in between. StartGame builds the hub anew and must have loaded the prices
 * before Buy. Confirmed counts the confirmations sent, which mark a purchase as finished.
 */
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "hub/Balances.h"
#include "hub/ShopTables.h"
#include "hub/TitleTables.h"
#include "start/ManagerScript.h"
#include "store/TransactionManager.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

using enum TransactionManager::PurchaseSource;

class PurchaseTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    SignIn();
    StartGame();
  }

  // As after a kill: the game knows nothing but what the server and the platform tell.
  void StartGame() {
    if (hub_) {
      Destroy(hub_->Owner());
      // One frame passes, so that the old hub is gone before the new one is created.
      RunFrame(0.1f);
    }
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    The<ShopTables>().heartsPackages["Pinch_of_Hearts"] = 80;
    // The price is in cents: 199 is shown as "$1.99". The price table spells the product in small
    // letters, unlike the package table.
    The<TitleTables>().titleData["ProductPrices"] = R"({"Pinch_of_Hearts": 199})";
    The<TransactionManager>().GetStoreItems();
    ASSERT_TRUE(Until([this] { return The<ShopTables>().productPriceTable.contains("pinch_of_hearts"); }));
  }

  void Buy() { The<TransactionManager>().PurchaseProduct("Pinch_of_Hearts", "", MARKET); }

  int64_t HeartsOnServer() {
    std::optional<int64_t> hearts;
    CloudStorageDataManager::GetUserVirtualCurrency(
        [&](const JSONObject& balances) { hearts = balances.Get<int64_t>("ht"); });
    Until([&] { return hearts.has_value(); });
    // Without an answer this gives -1, which can't be mistaken for a balance.
    return hearts.value_or(-1);
  }

  static size_t Confirmed() { return Outside::RequestsOf(Service::ConfirmPurchase).size(); }

  Ref<ManagerScript> hub_;
};

TEST_F(PurchaseTest, IsPaidAndGrantedOnce) {
  const int64_t before = HeartsOnServer();
  EXPECT_EQ(The<ShopTables>().productPriceTable["pinch_of_hearts"], "$1.99");
  Buy();
  Buy();  // a second tap
  ASSERT_TRUE(Until([] { return Confirmed() > 0; }));
  EXPECT_EQ(HeartsOnServer(), before + 80);
  EXPECT_EQ(Balances::Hearts(), before + 80);
  // A restart must not take up the finished purchase again, so the count stays at 1 after a while.
  StartGame();
  Until([] { return false; }, 1);
  EXPECT_EQ(Confirmed(), 1u);
}

TEST_F(PurchaseTest, ComesAgainAfterAKill) {
  const int64_t before = HeartsOnServer();
  Buy();
  StartGame();  // before the server has heard of it
  ASSERT_TRUE(Until([] { return Confirmed() > 0; }));
  EXPECT_EQ(HeartsOnServer(), before + 80);

  // Granted by the server, but the game is gone before it hears so.
  Buy();
  Until([] { return false; }, 0.04f);
  StartGame();
  // The second purchase is confirmed after the restart. Two packages of 80 make 160: none is lost
  // and none is granted twice.
  ASSERT_TRUE(Until([] { return Confirmed() > 1; }));
  EXPECT_EQ(HeartsOnServer(), before + 160);
}

TEST_F(PurchaseTest, StaysOpenWhileTheServerCantCheckIt) {
  const int64_t before = HeartsOnServer();
  // The next check of a purchase fails on the server. Until it has succeeded the purchase must not
  // be confirmed, or the platform would count it as done.
  CloudStorageDataManager::CallDebugFunction("failNext", {{"path", "api/verifyiapaward"}});
  Buy();
  EXPECT_FALSE(Until([] { return Confirmed() > 0; }, 5));
  EXPECT_TRUE(Until([] { return Confirmed() > 0; }, 40)) << "it asks again by itself";
  EXPECT_EQ(HeartsOnServer(), before + 80);
}

}  // namespace
}  // namespace casmora
