#pragma once
#include <string_view>

#include "server/core/Call.h"

namespace server {

// Gives what a designer's table describes, as {"type", "subType", "details"}, with its "extraRewards".
// Returns the reward object: balances and lists in it are the new ones. An unknown type gives nothing and
// returns {}.
JSONObject Grant(const Call& call, const JSONObject& description);

// Opens a feature of the game; the second tier of skills brings those that the player has already earned.
JSONObject GrantFeature(const Call& call, const std::string& feature);
JSONObject GrantCurrency(const Call& call, std::string_view currency, int64_t amount);
JSONObject GrantSkill(const Call& call, const std::string& skill);
// One of the player's staging styles then furnishes this kind of room too.
JSONObject GrantRoom(const Call& call, const std::string& style, const std::string& room);
JSONObject GrantProp(const Call& call, const std::string& prop);

// Capital and elbow grease of gifts grow with the player's cities; hearts don't.
int64_t ScaledGift(const Call& call, std::string_view currency, int64_t amount);
// Capital among these rewards then buys as much of a house in the city as in the first one.
void ScaleCapital(const Content& content, int city, const std::vector<JSONObject>& rewards);

}  // namespace server
