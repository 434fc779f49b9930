#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>

#include "core/Engine.h"

namespace casmora {

enum class Currency { Capital, Sweat, Hearts, Tickets };  // sweat is elbow grease

// What the player can spend. It changes here alone; the counters at the top of the screen follow.
class Balances : public Component {
 public:
  Balances();
  ~Balances() override;

  int64_t Capital() const { return Of(Currency::Capital); }  // in a shared squad house the squad's
  int64_t OwnCapital() const;
  int64_t Sweat() const { return Of(Currency::Sweat); }
  int64_t MaxSweat() const;
  int64_t Hearts() const { return Of(Currency::Hearts); }
  int64_t Tickets() const { return Of(Currency::Tickets); }  // for mini-games
  int64_t Of(Currency currency) const;
  bool PaysFromSquad() const;

  // With Later the counter waits until somebody calls Show, as its coins are still flying.
  enum class Counter { Now, Later };
  void Set(Currency currency, int64_t balance, Counter counter = Counter::Now);
  void Add(Currency currency, int64_t amount, Counter counter = Counter::Now);
  void Spend(Currency currency, int64_t amount) { Add(currency, -amount); }
  void SetMaxSweat(int64_t amount);
  void Show(Currency currency, bool animate = true) const;
  static void Fly(Currency currency, Vector2 from);  // from a point of the screen to the counter

  // The server's new balances: "ch", "sw" and "ht". What has grown flies from the point.
  void Take(const JSONObject& balances, std::optional<Vector2> from = {}, bool animate = true);
  void Refresh(std::function<void()> done = {}, std::function<void()> failed = {}, bool animate = true);

  // Changes on the server, where no feature has an operation of its own. Whatever it answers holds.
  void SetOnServer(Currency currency, int64_t target) { ChangeOnServer(currency, target - Of(currency)); }
  void ChangeOnServer(Currency currency, int64_t amount);  // elbow grease and hearts never below 0

 private:
  void RaiseLargestCapital() const;

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
