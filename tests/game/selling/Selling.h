// The player's house on the market.
#pragma once
#include "backend/operations/UserData.h"
#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/Place.h"
#include "selling/OfferManager.h"
#include "tests/game/renovation/OwnHouse.h"
#include "world/HouseManager.h"

namespace casmora {

class SellingTest : public OwnHouseTest {
 protected:
  void SetUp() override {
    Random::SeedAll(5);  // the same houses for sale each time
    OwnHouseTest::SetUp();
    Listen();
  }
  void Listen() {
    Offers().houseSold.Add([this](const SoldHouse& sale) { profits_.push_back(sale.profit); });
    Offers().saleFailed.Add([this] { failed_ = true; });
  }
  OfferManager& Offers() { return The<OfferManager>(); }
  void List() {
    Place::EnterHouse(Place::CurrentCityHouse());
    ASSERT_TRUE(Market().ListHouse(Place::HouseID(), Place::NeighborhoodID()));
    ASSERT_TRUE(House()->isSelling);
  }
  void MoveServerClock(uint64_t milliseconds) {
    bool isMoved = false;
    CloudStorageDataManager::CallDebugFunction("moveClock", {{"ms", milliseconds}}, [&] { isMoved = true; });
    ASSERT_TRUE(Until([&] { return isMoved; }));
  }
  void Stay(uint64_t milliseconds) {
    MoveServerClock(milliseconds);
    Pass(milliseconds);
    Until([] { return false; }, 2);
  }
  // The game is closed for so long and then started again.
  void Away(uint64_t milliseconds) {
    Until([] { return false; }, 2);  // everything is saved
    MoveServerClock(milliseconds);
    World::Clear();
    Arrive();
    Listen();
    Until([] { return false; }, 2);
    Place::EnterHouse(Place::CurrentCityHouse());
  }
  int Best() { return House()->offers.at(0)->offerValue; }
  // What the sale brought, or nothing when there was none.
  std::optional<int64_t> Accept() {
    profits_.clear();
    failed_ = false;
    Offers().AcceptOffer();
    Offers().AcceptOffer();  // an impatient tap
    EXPECT_TRUE(Until([&] { return !profits_.empty() || failed_; }));
    Until([] { return false; }, 1);
    EXPECT_LE(profits_.size(), 1u);
    return profits_.empty() ? std::nullopt : std::optional(profits_[0]);
  }

 private:
  std::vector<int64_t> profits_;
  bool failed_ = false;
};

}  // namespace casmora
