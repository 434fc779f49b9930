#pragma once
#include <optional>
#include <string_view>

#include "server/core/Call.h"

namespace server {

enum class Currency { Capital, ElbowGrease, Hearts };

std::string_view RewardName(Currency currency);  // "capital", as rewards call it
std::optional<Currency> FindCurrency(std::string_view rewardName);

int64_t Balance(const Account& account, Currency currency);
void SetBalance(const Account& account, Currency currency, int64_t balance);
void Give(const Account& account, Currency currency, int64_t amount);
void GiveUpToStorage(const Call& call, int64_t elbowGrease);          // what doesn't fit is lost
bool Take(const Account& account, Currency currency, int64_t price);  // all or nothing
// For what the game has done already: it can't be refused, and no balance falls below 0. Returns what was
// paid.
int64_t TakeWhatIsThere(const Account& account, Currency currency, int64_t price);

// Capital that the player has spent before we could take it: what is missing is paid when he has some again.
void Owe(const Account& account, int64_t capital);
void PayDebt(const Account& account);

JSONValue Balances(const Account& account);  // {"ch", "sw", "ht"}

}  // namespace server
