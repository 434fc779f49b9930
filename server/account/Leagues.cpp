/*
 * Keeps the season that all squads share, ranks them when it ends and tells what their divisions
 * give. The dates lie in one document, and each squad carries a copy together with its division.
 * SettleLeague compares that document with the clock and leaves it alone, corrects wrong dates, or
 * ends the season, which settles houses and moves squads up or down. Boards, bonuses and the
 * season's house are worked out on request from what is stored.
 */
#include "server/account/Leagues.h"

#include <algorithm>
#include <map>

#include "engine/base/Numbers.h"
#include "server/Realtime.h"
#include "server/account/Squads.h"
#include "server/core/Days.h"

namespace server {
namespace {

constexpr size_t kLongestBoard = 100;

int64_t SeasonLength(const Content& content) {
  return content.squads.Get<int64_t>("seasonDays") * kDay;
}

// A clock that has lost the time begins in 1970. The game knows no moment before that, and 0 is never.
JSONObject SeasonFrom(int64_t begin, int64_t length) {
  // Just the beginning is raised; the end stays where the length puts it. Seven days that begin
  // three days before 1970 run from 1 to the end of the fourth day.
  return {{"startTime", std::max<int64_t>(1, begin)}, {"endTime", begin + length}};
}

std::vector<std::string> DivisionIds(const Content& content) {
  // The order is from the lowest to the highest: Move and Divisions take the position as the rank.
  return content.squads.Get<std::vector<std::string>>("divisions");
}

int64_t Clout(const JSONObject& settings) {
  return settings.Get<int64_t>("totalReputationPoints");
}

// Houses that are still for sale belong to nobody when the season ends; what ended before is forgotten.
void SettleHouses(Call& call, Squad& squad) {
  for (const std::string& id : squad.Document().Object("eventGroups").Names()) {
    JSONObject group = squad.Group(id).value();
    const std::string status = group.Text("eventStatus");
    if (status == "_COMPLETED" || status == "_TERMINATED") squad.EndGroup(id);
    // Groups in other states stay as they are.
    if (status != "_ACTIVE") continue;
    for (const std::string& partner : group.Get<std::vector<std::string>>("groupMembers")) {
      // Each partner gets a note of the house under his own id before the squad lets go of it.
      call.documents.Put("unsoldHouse", partner, {{"houseUniqueId", group.Text("houseUniqueId")}});
    }
    squad.GiveUpHouse(id);
  }
}

// The best third rises, the last third falls.
void Move(Squad& squad, const std::vector<std::string>& divisions, size_t division, size_t place,
          size_t count, const JSONObject& season) {
  // Rounded down: of 10 squads, places 0 to 2 rise and 7 to 9 fall, while among fewer than 3
  // nobody moves. Nobody leaves the list at either end.
  const size_t third = count / 3;
  size_t next = division;
  if (place < third && next + 1 < divisions.size()) ++next;
  if (place >= count - third && next > 0) --next;
  // The same season is passed for all squads, so each needs a copy of its own to put a division
  // in.
  JSONObject current = season.Clone();
  current.Set("divisionId", divisions[next]);
  squad.SetSeason({{"currentSeason", current},
                   {"previousSeason", JSONObject{{"divisionId", divisions[division]},
                                                 {"totalReputationPoints", Clout(squad.Settings())}}}});
}

void EndSeason(Call& call, const JSONObject& next) {
  std::vector<std::string> divisions = DivisionIds(call.content);
  // All squads are gathered before the first one moves; otherwise one that rose could be ranked
  // again among its new rivals.
  std::map<size_t, std::vector<Squad>> squads;  // by division
  for (const std::string& id : call.documents.Ids("squad")) {
    std::optional<Squad> squad = Squad::Find(call, id);
    if (!squad) continue;
    SettleHouses(call, *squad);
    auto division = std::ranges::find(
        divisions, squad->Document().Object("seasonInfo").Object("currentSeason").Text("divisionId"));
    // A squad whose division isn't in the list is ranked in the lowest one.
    squads[division == divisions.end() ? 0 : static_cast<size_t>(division - divisions.begin())].push_back(
        *squad);
  }
  for (auto& [division, rivals] : squads) {
    std::ranges::stable_sort(rivals, std::greater(),
                             [](const Squad& squad) { return Clout(squad.Settings()); });
    for (size_t place = 0; place < rivals.size(); ++place)
      Move(rivals[place], divisions, division, place, rivals.size(), next);
  }
}

// Only its dates were wrong: it goes on, with all that belongs to it.
void Redate(Call& call, const JSONObject& right) {
  for (const std::string& id : call.documents.Ids("squad")) {
    std::optional<Squad> squad = Squad::Find(call, id);
    if (!squad) continue;
    const JSONObject info = squad->Document().Object("seasonInfo").Clone();
    // Replaces the two dates and leaves the divisionId beside them.
    Merge(info.Object("currentSeason"), right);
    squad->SetSeason(info);
  }
  for (const std::string& id : call.documents.Ids("sharedHouse")) {
    std::optional<JSONObject> house = call.documents.Find("sharedHouse", id);
    if (!house) continue;
    // Shared houses expire with the season, so their date moves along with it.
    house->Set("sharedHouseExpiration", right.Get<int64_t>("endTime"));
    call.changes.push_back({"sharedHouses/" + id, house->Clone()});
  }
}

}  // namespace

JSONObject Season(const Call& call) {
  JSONObject season = call.documents.FindOrAdd("meta", "league");
  // An end of 0 means that no season is stored yet. The first one begins on the latest Monday.
  if (season.Get<int64_t>("endTime") == 0)
    Merge(season, SeasonFrom(NextMonday(call.now) - 7 * kDay, SeasonLength(call.content)));
  // Callers get a copy: FirstSeason adds a division to it, which mustn't reach the stored season.
  return season.Clone();
}

// Seasons in which nobody came by are left out. One that lies days ahead, or in 1970, has its time from a
// clock that was wrong.
void SettleLeague(Call& call) {
  constexpr int64_t kYear = 365 * kDay;
  JSONObject season = Season(call);
  const auto start = season.Get<int64_t>("startTime"), end = season.Get<int64_t>("endTime");
  // A start that is at most one day ahead is accepted.
  const bool isAhead = call.now + kDay < start;
  if (call.now < end && !isAhead) return;
  // Whole seasons are skipped until one contains the present. With seven days and an end on day
  // 100, day 117 gives 2 and a start on day 114. For a season that lies ahead the number is
  // negative: on day 80, -20 / 7 is rounded down to -3, and the start is day 79. Rounding towards
  // zero would give day 86, which is still to come.
  const int64_t length = SeasonLength(call.content),
                begin = end + engine::FloorDivide(call.now - end, length) * length;
  const JSONObject next = SeasonFrom(begin, length);
  call.documents.Put("meta", "league", next);
  // Squads rise and fall only after a season with believable dates, so a wrong clock costs nobody
  // a division.
  isAhead || start < kYear ? Redate(call, next) : EndSeason(call, next);
}

JSONObject FirstSeason(const Call& call) {
  const std::string lowest = DivisionIds(call.content).front();
  JSONObject current = Season(call);
  current.Set("divisionId", lowest);
  return {{"currentSeason", current},
          {"previousSeason", JSONObject{{"divisionId", lowest}, {"totalReputationPoints", 0}}}};
}

std::vector<JSONObject> Divisions(const Content& content) {
  std::vector<JSONObject> all;
  for (const std::string& id : DivisionIds(content)) {
    // Counted from 1, so the third division gives three days, 0.06 and 0.03.
    const auto rank = static_cast<int64_t>(all.size()) + 1;
    all.push_back({{"divisionId", id},
                   {"bucketSize", 50},
                   {"numberOfBuckets", 1},
                   {"promotionThreshold", 10},
                   {"relegationThreshold", 40},
                   {"guildBasedWorkerDuration", rank * kDay},
                   {"guildBasedCloutPowerUp", 0.02 * static_cast<double>(rank)},
                   {"guildBasedOfferPowerUp", 0.01 * static_cast<double>(rank)}});
  }
  return all;
}

double SquadBonus(const Call& call, std::string_view name) {
  const std::string id = call.account.Private().Text("guildId");
  std::optional<JSONObject> squad = id.empty() ? std::nullopt : call.documents.Find("squad", id);
  // The id in the account may outlive the squad or the membership, so both are checked.
  bool isMember = squad && squad->Object("members").Has(call.account.Code());
  return isMember ? DivisionOf(call.content, *squad).Get<double>(name) : 0;
}

JSONObject DivisionOf(const Content& content, const JSONObject& guildData) {
  const std::string id = guildData.Object("seasonInfo").Object("currentSeason").Text("divisionId");
  std::vector<JSONObject> all = Divisions(content);
  auto own = std::ranges::find(all, id, [](const JSONObject& one) { return one.Text("divisionId"); });
  // An unknown division is treated as the lowest, as in EndSeason. The list mustn't be empty.
  return own == all.end() ? all.front() : *own;
}

JSONObject EventHouse(const Call& call) {
  std::vector<JSONObject> houses = call.content.squads.Objects("eventHouses");
  // Numbers the seasons since 1970 and takes the houses in turn: with 5 of them, season 12 brings
  // index 2. At least one is needed, as their number is the divisor.
  auto season = Season(call).Get<int64_t>("startTime") / SeasonLength(call.content);
  return houses.at(static_cast<size_t>(season) % houses.size());
}

std::vector<JSONObject> Board(const Call& call, BoardOrder order, const std::string& division) {
  std::vector<JSONObject> squads;
  call.tree.ForEach("guilds", [&](const std::string&, const JSONObject& node) {
    if (!node.IsObject("guildData")) return;
    const JSONObject guild = node.Object("guildData"), season = guild.Object("seasonInfo");
    if (!division.empty() && season.Object("currentSeason").Text("divisionId") != division) return;
    // A copy, so that blanking the code leaves the squad's own settings as they are.
    squads.push_back(guild.Object("settings").Clone());
    squads.back().Set("guildCode", "");
  });
  const char* figure = order == BoardOrder::Clout ? "totalReputationPoints" : "capital";
  std::ranges::stable_sort(squads, std::greater(),
                           [figure](const JSONObject& squad) { return squad.Get<int64_t>(figure); });
  // Cut after sorting, so that the highest remain.
  if (squads.size() > kLongestBoard) squads.resize(kLongestBoard);
  return squads;
}

}  // namespace server
