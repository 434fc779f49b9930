/*
 * Reads and changes the player's balances, and keeps what he owes in his private record. Changes
 * to the wallet end in SetBalance, which holds them between 0 and kLargestAmount.
 */
#include "server/account/Wallet.h"

#include <algorithm>
#include <array>

#include "engine/base/Log.h"

namespace server {
namespace {

struct Names {
  std::string_view reward, wallet;
};
// The order must be that of Currency: Of uses its value as an index, and FindCurrency turns a
// position back into a value.
constexpr std::array<Names, 3> kNames{{{"capital", "ch"}, {"elbowgrease", "sw"}, {"hearts", "ht"}}};

const Names& Of(Currency currency) {
  return kNames[static_cast<size_t>(currency)];
}

}  // namespace

std::string_view RewardName(Currency currency) {
  return Of(currency).reward;
}

std::optional<Currency> FindCurrency(std::string_view rewardName) {
  auto found = std::ranges::find(kNames, rewardName, &Names::reward);
  if (found == kNames.end()) return std::nullopt;
  return static_cast<Currency>(found - kNames.begin());
}

int64_t Balance(const Account& account, Currency currency) {
  return account.document.Object("wallet").Get<int64_t>(Of(currency).wallet);
}

void SetBalance(const Account& account, Currency currency, int64_t balance) {
  balance = std::clamp<int64_t>(balance, 0, kLargestAmount);
  account.document.Object("wallet").Set(Of(currency).wallet, balance);
  JSONObject profile = account.Profile();
  // Only a new peak is noted, so spending leaves largestCapital as it is.
  if (currency == Currency::Capital && balance > profile.Get<int64_t>("largestCapital")) {
    profile.Set("largestCapital", balance);
  }
}

void Give(const Account& account, Currency currency, int64_t amount) {
  SetBalance(account, currency, Balance(account, currency) + amount);
}

void GiveUpToStorage(const Call& call, int64_t elbowGrease) {
  int64_t old = Balance(call.account, Currency::ElbowGrease);
  auto room = call.content.Progression(call.account.HouseLevel()).Get<int64_t>("maxCap");
  // With room for 100, 80 and a gift of 50 become 100. Somebody who already has 120 keeps them,
  // which the outer max ensures.
  SetBalance(call.account, Currency::ElbowGrease, std::max(old, std::min(old + elbowGrease, room)));
}

bool Take(const Account& account, Currency currency, int64_t price) {
  int64_t balance = Balance(account, currency);
  if (price > balance) return false;
  SetBalance(account, currency, balance - price);
  return true;
}

int64_t TakeWhatIsThere(const Account& account, Currency currency, int64_t price) {
  int64_t balance = Balance(account, currency);
  if (price > balance) {
    engine::log::Warning("{} pays {} {} and has only {}", account.Id(), price, RewardName(currency), balance);
  }
  // May go below zero here, which SetBalance lifts to 0. A price of 50 with 30 in the wallet takes
  // and returns 30.
  SetBalance(account, currency, balance - price);
  return std::min(price, balance);
}

void Owe(const Account& account, int64_t capital) {
  Increase(account.Private(), "debt", capital);
  PayDebt(account);
}

void PayDebt(const Account& account) {
  JSONObject remembered = account.Private();
  const auto debt = remembered.Get<int64_t>("debt");
  // Only what was really paid comes off: a debt of 100 with 30 in the wallet leaves 70 for a later
  // call.
  if (debt > 0) remembered.Set("debt", debt - TakeWhatIsThere(account, Currency::Capital, debt));
}

JSONValue Balances(const Account& account) {
  return account.document.Object("wallet");
}

}  // namespace server
