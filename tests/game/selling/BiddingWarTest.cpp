/*
 * Plays out bidding wars between buyers, from the offers that set one off to the sale to its
 * winner. Most tests put offers made by Buyers into a house and either step through the turns
 * themselves or let the running game change the status. On the way a house goes from PreWar
 * through WillEnterWar and AtWar to WarEnd; ForceEnterWar stands for a war arranged for later. One
 * test renovates the whole house first, so that its offers come from the game itself.
 */
#include "selling/BiddingWar.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "hub/Balances.h"
#include "renovation/RenovationManager.h"
#include "selling/OfferManager.h"
#include "tests/game/selling/Selling.h"

namespace casmora {
namespace {

class BiddingWarTest : public SellingTest {
 protected:
  using Status = BiddingWar::Status;
  const BiddingWar& Rules() { return Offers().war; }

  // Buyers who have had a look at the house, by what they give in percent of the target price.
  std::vector<OfferPtr> Buyers(const std::vector<int>& percents) {
    std::vector<OfferPtr> buyers;
    for (int percent : percents) {
      auto buyer = std::make_shared<Offer>();
      buyer->familyID = static_cast<int>(buyers.size());
      // The start lies a minute back, so these buyers are done looking and their offers count at
      // once.
      buyer->offerStartTime = GameClock::Now() - GameConstants::MinuteMS;
      buyer->offerEndTime = GameClock::Now() + GameConstants::HourMS;
      // Whole-number division rounds down to tens: a target of 123'456 at 105 percent gives
      // 129'620.
      buyer->offerValue = Offers().GetTargetPrice(*House()) * percent / 1000 * 10;
      buyers.push_back(buyer);
    }
    return buyers;
  }
  void RenovateAll() {
    Ask(CloudStorageDataManager::CallDebugFunction, "setBalances",
        JSONObject{{"ch", 900'000}, {"sw", 1'000'000}});
    // The balances were set on the server, so the world is dropped and loaded again to take them
    // over before the checklist is filled.
    World::Clear();
    Arrive();
    Listen();
    Enter();
    for (auto section : {RenovationChecklist::ProblemAreas, RenovationChecklist::NeedsImprovement,
                         RenovationChecklist::Staging}) {
      while (!Jobs().checklist.sections[section].IsComplete()) {
        ASSERT_TRUE(Begin(FirstTask(section), 0));
        // Both clocks have to move. If only the game's did, the server would still wait for the
        // job and the collection would be undone.
        MoveServerClock(GameConstants::HourMS);
        Pass(GameConstants::HourMS);
        ASSERT_TRUE(Jobs().CollectRenovation(0));
      }
    }
  }
  int FightToTheEnd(HouseDataInstance& house) {
    // Each call plays one turn and the result is empty once the war is over, so the loop needs no
    // body. The winner is then the only offer left, at index 0.
    while (Rules().BiddingWarProcess(house)) {
    }
    return house.offers.at(0)->offerValue;
  }
  int AboveTarget() { return Rules().GetNumOfOffersAboveTarget(*House()); }
};

TEST_F(BiddingWarTest, TheLastOneStandingGivesMost) {
  std::set<int> results;
  for (uint64_t time = 0; time < 300; ++time) {
    SCOPED_TRACE(time);
    HouseDataInstance house = *House();
    house.offers = Buyers({108, 105, 104, 101, 96});
    int highest = house.offers[0]->offerValue, bids = 0;
    // This time is what makes one war differ from the next; the set of results checks that it
    // does.
    house.biddingWarTime = time;
    Rules().EnterBiddingWar(house);
    while (auto turn = Rules().BiddingWarProcess(house)) {
      EXPECT_GE(turn->from, 1) << "who leads has no reason to act";
      if (!turn->isBid) continue;
      ++bids;
      EXPECT_EQ(turn->to, 0);
      // The exchange stores the new bid and hands back the old highest, so each bid is compared
      // with the one before it and must be strictly above.
      EXPECT_GT(turn->offer->offerValue, std::exchange(highest, turn->offer->offerValue));
    }
    ASSERT_EQ(house.offers.size(), 1u);
    EXPECT_EQ(house.biddingWarCurrentStatus, Status::WarEnd);
    EXPECT_EQ(house.offers[0]->offerValue, highest);
    EXPECT_GE(bids, 3);
    EXPECT_LE(bids, 10);
    EXPECT_LE(highest, Rules().GetMaxOffer(house));
    results.insert(highest);
  }
  EXPECT_GT(results.size(), 10u) << "no two wars are alike";
}

// A war in the first house that the player has renovated, interrupted by a power cut.
TEST_F(BiddingWarTest, PaysTheSameWhateverHappens) {
  RenovateAll();
  List();
  ASSERT_TRUE(Until([this] { return House()->offers.size() >= 2; }));
  for (int more = 0; House()->biddingWarCurrentStatus == Status::PreWar; ++more) {
    ASSERT_LT(more, 40) << "good work draws no war: best " << Best() << ", target "
                        << Offers().GetTargetPrice(*House());
    Stay(OfferManager::GetOfferBaseTime(0));
    // Buyers who have just come do not count until they have seen the house, so each round adds a
    // short wait for them.
    Stay(GameConstants::MinuteMS / 6);  // the new buyers look around
  }
  EXPECT_EQ(House()->biddingWarCurrentStatus, Status::WillEnterWar);
  EXPECT_EQ(Accept(), std::nullopt) << "the buyers are busy";

  Offers().EnterBiddingWar(*House());
  HouseDataInstance watched = *House();
  // Copying the house copies only shared pointers. Without offers of its own, the trial fight
  // would raise the bids in the real house too.
  for (OfferPtr& offer : watched.offers) offer = std::make_shared<Offer>(*offer);
  const int price = FightToTheEnd(watched);
  for (int turn = 0; turn < 3; ++turn) Rules().BiddingWarProcess(*House());
  // Leaving and coming back in the middle of the war must keep its state: the remaining turns have
  // to reach the price that the uninterrupted copy reached.
  Away(0);
  ASSERT_EQ(House()->biddingWarCurrentStatus, Status::AtWar);
  EXPECT_EQ(FightToTheEnd(*House()), price);
  Away(GameConstants::DayMS);
  EXPECT_EQ(House()->biddingWarCurrentStatus, Status::WarEnd)
      << "its winner waits, whatever the listing says";
  ASSERT_EQ(House()->offers.size(), 1u) << "nobody comes after a war";
  int64_t capital = Balances::Capital();
  // Accept returns the profit, that is the price less the investment, while the capital grows by
  // the full price.
  EXPECT_EQ(Accept(), price - House()->investment);
  EXPECT_EQ(Balances::Capital(), capital + price);
}

TEST_F(BiddingWarTest, WaitsForThePlayerButNotForEver) {
  List();
  House()->offers = Buyers({110, 108, 104, 102, 90});
  House()->offers[0]->offerStartTime += GameConstants::DayMS;  // the clock was ahead
  ASSERT_TRUE(Until([this] { return House()->biddingWarCurrentStatus == Status::WillEnterWar; }));
  Pass(14 * GameConstants::MinuteMS);
  // The condition never holds, so this merely gives the game time to act; the result is of no
  // interest.
  Until([] { return false; }, 2);
  EXPECT_EQ(House()->biddingWarCurrentStatus, Status::WillEnterWar);
  // The war is still on offer after 14 minutes and gone after 16, so the limit lies between them.
  Pass(2 * GameConstants::MinuteMS);
  ASSERT_TRUE(Until([this] { return House()->biddingWarCurrentStatus == Status::PreWar; }));
  // Enough offers must have gone as well, or the same buyers would set off the next war at once.
  EXPECT_LT(AboveTarget(), Rules().GetOfferAboveTargetPriceCondition(0));
}

// The game goes to the background when a war is near; a reminder calls the player back to it.
TEST_F(BiddingWarTest, IsArrangedForALaterTime) {
  List();
  // Starts afresh with two of three offers above the target and returns the wait until the
  // arranged war, or 0 if there is none. It is called before each return because coming back uses
  // the arrangement up.
  auto arrange = [this] {
    House()->ResetBiddingWarStatus();
    House()->offers = Buyers({104, 101, 80});
    auto wait = Rules().ConsiderForcingBiddingWarInFutureTime(*House());
    EXPECT_EQ(House()->biddingWarCurrentStatus, wait ? Status::ForceEnterWar : Status::PreWar);
    return wait.value_or(0);
  };
  uint64_t wait = arrange();
  ASSERT_GE(wait, 10 * GameConstants::MinuteMS) << "two of three buyers are enough for one at any luck";
  Until([] { return false; }, 2);
  EXPECT_EQ(House()->biddingWarCurrentStatus, Status::PreWar) << "he is back too early";

  // A minute after the arranged time is still soon enough for the war to begin; an hour after it,
  // as below, the arrangement has lapsed.
  Pass(arrange() + GameConstants::MinuteMS);
  ASSERT_TRUE(Until([this] { return House()->biddingWarCurrentStatus == Status::WillEnterWar; }));

  Pass(arrange() + GameConstants::HourMS);
  Until([] { return false; }, 2);
  EXPECT_NE(House()->biddingWarCurrentStatus, Status::ForceEnterWar) << "he is back too late";
}

}  // namespace
}  // namespace casmora
