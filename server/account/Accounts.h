#pragma once
#include <optional>
#include <string>

#include "server/core/Call.h"

namespace server {

std::optional<Account> FindAccount(Documents& documents, const std::string& playerId);

// Adds what follows from the tables to the start values: skills and roads.
void PrepareStartValues(Content& content);
// Players who began with earlier start values get what is new in them, and keep all that they have.
void BringUpToDate(const Call& call);

// The caller becomes a new player, under this id or one of his own.
void CreateAccount(Call& call, std::string playerId = {});
// The start values again; the identity stays.
void ResetAccount(const Call& call);
void LayOver(const Account& account, const JSONObject& values);  // start values of another kind

// Does all that has fallen due since the last call: a new day, ended seasons, new offers in the shop.
void Settle(Call& call);

JSONObject LoginReply(Call& call, bool isNewPlayer = false);

// One more day of the login programmes, once a day.
void AdvanceLoginBonus(const Call& call);
// The programmes' rewards, with their times as of now.
JSONObject LoginBonusTable(const Call& call);

}  // namespace server
