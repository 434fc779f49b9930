/*
 * Lets elbow grease grow and moves it to the player's balance. Two counts run side by side:
 * currentCollection rises in steps through Grow, while Rate and Waiting work out from
 * lastCollection what a collection gives. CollectSoftCurrency books the amount locally at once and
 * then asks the server, whose total TakeCollected settles as a difference.
 */
#include "hub/ElbowGreaseMarket.h"

#include <algorithm>

#include "backend/operations/Account.h"
#include "backend/operations/Reward.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "liveops/Boosters.h"
#include "showcase/EventManager.h"

namespace casmora {

DESCRIBE(ElbowGreaseMarket) {}

void ElbowGreaseMarket::Grow() {
  const uint64_t now = GameClock::Now();
  if (now < refreshCollection) return;
  currentCollection = std::min(currentCollection + collectionRate, static_cast<float>(collectionCap));
  refreshCollection = now + kGrowthStep;
  collectionChanged.Raise();
}

// Times are lowered here, never raised. With lastCollection in the future Rate would count no
// seconds, and with a late refreshCollection Grow would stand still until then.
void ElbowGreaseMarket::CorrectTo(uint64_t time) {
  lastCollection = std::min(lastCollection, time);
  refreshCollection = std::min(refreshCollection, time + kGrowthStep);
}

float ElbowGreaseMarket::Rate() const {
  const uint64_t now = GameClock::Now();
  // The comparison keeps the unsigned difference from wrapping around. Milliseconds become whole
  // seconds: at a rate of 0.5, 5,400 ms count as 5 s and give 2.5, which rounds half to even, so
  // 2, before the surplus is added.
  uint64_t seconds = now > lastCollection ? (now - lastCollection) / 1000 : 0;
  double grown = static_cast<double>(collectionRate) * static_cast<double>(seconds);
  return static_cast<float>(RoundHalfEven(std::max(grown, 0.0))) + static_cast<float>(lastCollectionSurplus);
}

float ElbowGreaseMarket::Multiplier() {
  return BoosterMultiplier("elbowGreasePowerUps") * The<EventManager>().GreaseFactor();
}

// The cap applies before the multiplier: 250 grown with a cap of 100 and a multiplier of 2 gives
// 200.
int64_t ElbowGreaseMarket::Waiting() const {
  return static_cast<int64_t>(
      RoundHalfEven(std::min(Rate(), static_cast<float>(currencySoftCap)) * Multiplier()));
}

void ElbowGreaseMarket::CollectSoftCurrency() {
  float collectionBefore = currentCollection;
  const int64_t amount = Waiting(), before = Balances::Sweat();
  int64_t total = std::min(before + amount, Balances::MaxSweat());
  // What doesn't fit is kept for the next time, without the multiplier, since Waiting applies that
  // again. With 90 in a storage of 100, 30 collected and a multiplier of 2, 20 are left over and
  // 10 are kept.
  lastCollectionSurplus =
      static_cast<uint64_t>(RoundHalfEven(static_cast<float>(before + amount - total) / Multiplier()));
  // Zero means that nothing was collected yet, so this must be asked before lastCollection is set
  // below.
  if (lastCollection == 0) total = Balances::MaxSweat();  // the first one fills the storage
  Balances::Set(Currency::Sweat, total, Balances::Counter::Later);
  The<Account>().AddLifeTimeSoft(total - before);  // the rest counts when there is room for it
  currentCollection = 0;
  lastCollection = GameClock::Now();
  refreshCollection = lastCollection + kGrowthStep;
  log::Info("Collecting {} sweat from quillon market for a total of {}", amount, total);
  collectionChanged.Raise();
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_CollectCurrency(
      [self = Ref(this), expected = total](int64_t total) {
        // The market may be gone when the answer comes, and a negative total is ignored.
        if (self && total >= 0) self->TakeCollected(total, expected);
      },
      [self = Ref(this), collectionBefore](const std::string&) {
        if (!self) return;
        log::Error("Collection Failed");
        self->currentCollection = collectionBefore;
        self->refreshCollection = 0;  // grows again at once
        self->collectionChanged.Raise();
      });
}

// The server has counted for itself. What the player has spent in the meantime stays spent.
void ElbowGreaseMarket::TakeCollected(int64_t total, int64_t expected) {
  // If 100 were expected, the server says 90 and the player has spent 30 of them, the balance goes
  // from 70 to 60.
  const int64_t difference = total - expected;
  if (difference != 0) The<Account>().AddLifeTimeSoft(difference);
  Balances::Set(Currency::Sweat, std::max<int64_t>(0, Balances::Sweat() + difference),
                Balances::Counter::Later);
  lastCollection = GameClock::Now();  // which the server may have set
  log::Info("Actual amount of sweat collected from quillon market from server is {}", total);
  Raise(Events::SweatCollected);
}

}  // namespace casmora
