#pragma once
#include <cstdint>
#include <functional>
#include <optional>

#include "engine/base/Math.h"
#include "engine/json/JSONObject.h"

namespace casmora {

enum class Currency { Capital, Sweat, Hearts, Tickets };  // sweat is elbow grease

// What the player can spend. It changes here alone; the counters at the top of the screen follow.
namespace Balances {

int64_t Of(Currency currency);
inline int64_t Capital() {  // in a shared squad house the squad's
  return Of(Currency::Capital);
}
int64_t OwnCapital();
inline int64_t Sweat() {
  return Of(Currency::Sweat);
}
int64_t MaxSweat();
inline int64_t Hearts() {
  return Of(Currency::Hearts);
}
inline int64_t Tickets() {  // for mini-games
  return Of(Currency::Tickets);
}
bool PaysFromSquad();

// With Later the counter waits until somebody calls Show, as its coins are still flying.
enum class Counter { Now, Later };
void Set(Currency currency, int64_t balance, Counter counter = Counter::Now);
void Add(Currency currency, int64_t amount, Counter counter = Counter::Now);
inline void Spend(Currency currency, int64_t amount) {
  Add(currency, -amount);
}
void SetMaxSweat(int64_t amount);
void Show(Currency currency, bool animate = true);
void HoldCounters(bool hold);  // all of them, until the coins fly that have been paid already
void Fly(Currency currency, engine::Vector2 from);  // from a point of the screen to the counter

// The server's new balances: "ch", "sw" and "ht". What has grown flies from the point.
void Take(const engine::JSONObject& balances, std::optional<engine::Vector2> from = {}, bool animate = true);
void Refresh(std::function<void()> done = {}, std::function<void()> failed = {}, bool animate = true);

// Changes on the server, where no feature has an operation of its own. Whatever it answers holds.
void ChangeOnServer(Currency currency, int64_t amount);  // elbow grease and hearts never below 0
inline void SetOnServer(Currency currency, int64_t target) {
  ChangeOnServer(currency, target - Of(currency));
}

}  // namespace Balances
}  // namespace casmora
