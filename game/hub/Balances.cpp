/*
 * Reads and changes what the player can spend, and brings the counters on the screen up to date.
 * Own balances lie in the Wallet, but in a shared house capital means that of the squad. Local
 * changes and changes on the server are separate: Set and Add tell the server nothing, and
 * ChangeOnServer alters no balance here until the answer arrives and goes through Take. Showing is
 * a step of its own, so counters can lag behind balances that are already stored.
 */
#include "hub/Balances.h"

#include <array>

#include "backend/operations/Account.h"
#include "core/GameEvents.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/Wallet.h"
#include "squads/Squad.h"
#include "ui/ManagerUIScript.h"
#include "ui/UIParticleManager.h"
#include "ui/hud/CurrencyUIScript.h"

namespace casmora {

DESCRIBE(Wallet) {}

namespace {

using Particle = UIParticleManager::PARTICLE_TYPE;

struct ServerCurrency {
  Currency currency;
  const char *member, *code;
  Particle particle;
};
// The rows must stand in the order of Currency, as OnServer uses the enumerator as index. Tickets
// have no row, so OnServer and Fly must not be asked for them.
constexpr ServerCurrency kOnServer[] = {
    {Currency::Capital, "ch", "CH", Particle::CAPITAL},
    {Currency::Sweat, "sw", "SW", Particle::SWEAT},
    {Currency::Hearts, "ht", "HT", Particle::HEARTS},
};

const ServerCurrency& OnServer(Currency currency) {
  return kOnServer[static_cast<size_t>(currency)];
}

void RaiseLargestCapital() {
  uint64_t& largest = PlayerProfile().largestCapital;
  // The record can only grow. A negative capital counts as 0 before the cast, since -5 as an
  // unsigned number would be an enormous record that no later balance could beat.
  largest = std::max(largest, static_cast<uint64_t>(std::max<int64_t>(Balances::OwnCapital(), 0)));
}

}  // namespace

int64_t Balances::Of(Currency currency) {
  bool isSquads = currency == Currency::Capital && PaysFromSquad();
  return isSquads ? PlayerSquad().currentGuild.capital : The<Wallet>().Own(currency);
}

int64_t Balances::OwnCapital() {
  return The<Wallet>().Own(Currency::Capital);
}

int64_t Balances::MaxSweat() {
  return The<Wallet>().maxSweat;
}

bool Balances::PaysFromSquad() {
  return PlayerSquad().isInGuild && Place::IsInSharedHouse();
}

void Balances::Set(Currency currency, int64_t balance, Counter counter) {
  // The same choice as in Of, so Add writes to the balance it has read.
  bool isSquads = currency == Currency::Capital && PaysFromSquad();
  (isSquads ? PlayerSquad().currentGuild.capital : The<Wallet>().Own(currency)) = balance;
  // Looks at the player's own capital, so squad money does not raise the record.
  if (currency == Currency::Capital) RaiseLargestCapital();
  if (counter == Counter::Now) Show(currency);
}

void Balances::Add(Currency currency, int64_t amount, Counter counter) {
  Set(currency, Of(currency) + amount, counter);
}

void Balances::SetMaxSweat(int64_t amount) {
  The<Wallet>().maxSweat = amount;
  if (auto* hud = ManagerUIScript::S()) hud->currencyUIScript->SetSoftMax(static_cast<int>(amount));
}

void Balances::Show(Currency currency, bool animate) {
  auto* hud = ManagerUIScript::S();
  // Nothing is lost by leaving here, as the balance is stored already. The events below are not
  // raised either, so their listeners hear of a held change when HoldCounters lets go.
  if (!hud || The<Wallet>().areCountersHeld) return;
  switch (currency) {
    case Currency::Capital:
      hud->currencyUIScript->SetCapital(Capital(), animate);
      return hud->currencyUIScript->UpdateCapitalProgression(animate);
    case Currency::Sweat:
      hud->currencyUIScript->SetSweat(Sweat(), animate);
      return Raise(Events::SweatChanged);
    case Currency::Hearts:
      hud->currencyUIScript->SetHearts(Hearts(), animate);
      return Raise(Events::HeartsChanged);
    case Currency::Tickets:
      return;  // the games show them
  }
}

void Balances::HoldCounters(bool hold) {
  // Goes on only when a hold really ends. Holds are not counted: one release ends them, however
  // often true was passed.
  if (std::exchange(The<Wallet>().areCountersHeld, hold) == hold || hold) return;
  for (const ServerCurrency& one : kOnServer) Show(one.currency);
}

void Balances::Fly(Currency currency, Vector2 from) {
  auto* particles = UIParticleManager::S();
  if (particles)
    particles->SpawnParticle(OnServer(currency).particle, from / UIParticleManager::ScaleFactor());
}

// ---- The server

void Balances::Take(const JSONObject& balances, std::optional<Vector2> from, bool animate) {
  for (const auto& [currency, member, code, particle] : kOnServer) {
    // A currency the answer does not mention keeps its balance.
    if (!balances.Has(member)) continue;
    // Writes to the wallet directly rather than through Set, which in a shared house would put the
    // player's capital into the squad's.
    int64_t& balance = The<Wallet>().Own(currency);
    int64_t before = std::exchange(balance, balances.Get<int64_t>(member));
    if (currency == Currency::Capital) RaiseLargestCapital();
    Show(currency, animate);
    // Growing from 100 to 150 lets particles fly; falling from 150 to 100 just changes the
    // counter.
    if (from && balance > before) Fly(currency, *from);
  }
}

// What the player has spent while he waited the server learns only after this answer: so he asks again.
void Balances::Refresh(std::function<void()> done, std::function<void()> failed, bool animate) {
  // Without a login neither callback is called, so a caller must not wait for one.
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::GetUserVirtualCurrency(
      [wallet = Ref(&The<Wallet>()), done = std::move(done), failed, animate,
       asked = The<Wallet>().own](const JSONObject& balances) {
        if (!wallet) return;
        // Compares with the copy made when asking. If 10 of 50 were spent meanwhile, an answer of
        // 50 would give them back, so it is thrown away and a new one requested.
        if (wallet->own != asked) return Refresh(done, failed, animate);
        Take(balances, std::nullopt, animate);
        if (done) done();
      },
      [failed = std::move(failed)](const std::string&) {
        if (failed) failed();
      });
}

void Balances::ChangeOnServer(Currency currency, int64_t amount) {
  // Judged by the balance as it stands now, so call this before subtracting locally: with 50 less
  // 40 already taken, 10 are left and a change of -40 would be refused. Capital is let through
  // even if it falls below 0.
  bool isTooMuch = currency != Currency::Capital && Of(currency) + amount < 0;
  if (!CloudStorageDataManager::serverLoggedIn || amount == 0 || isTooMuch) return;
  // The answer comes later, when the wallet may be gone.
  auto take = [wallet = Ref(&The<Wallet>())](const JSONObject& balances) {
    if (wallet) Take(balances);
  };
  auto fail = [](const std::string& error) { log::Error("Balance change failed: {}", error); };
  const char* code = OnServer(currency).code;
  if (amount > 0) {
    CloudStorageDataManager::AddUserVirtualCurrency(code, amount, take, fail);
  } else {
    // The amount is negative here, and the operation itself says that it is taken away.
    CloudStorageDataManager::SubtractUserVirtualCurrency(code, -amount, take, fail);
  }
}

}  // namespace casmora
