#pragma once
#include <vector>

#include "server/core/Call.h"

namespace server {

// {"startTime", "endTime"} of the present season, the same for all squads.
JSONObject Season(const Call& call);
// When a season is over, however long ago: the best squads of each division rise, the last ones fall, and
// houses that nobody has sold are given up.
void SettleLeague(Call& call);

// A new squad begins in the lowest division.
JSONObject FirstSeason(const Call& call);
// {"divisionId", "guildBasedOfferPowerUp", ...}: what each division gives to its squads.
std::vector<JSONObject> Divisions(const Content& content);
JSONObject DivisionOf(const Content& content, const JSONObject& guildData);
// One of these for the caller; 0 without a squad.
double SquadBonus(const Call& call, std::string_view name);
// {"template", "neighborhood"}: what partners renovate in this season.
JSONObject EventHouse(const Call& call);

// What boards show of the first hundred squads: their settings.
enum class BoardOrder { Clout, Capital };
std::vector<JSONObject> Board(const Call& call, BoardOrder order, const std::string& division = {});

}  // namespace server
