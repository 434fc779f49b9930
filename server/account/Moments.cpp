/*
 * Walks the two tables of paths through the account, its houses and the shared house, and lowers
 * the timestamps that lie too far ahead. BringBackBelow follows a path down to its last step,
 * where BringBack compares and writes. Account and houses are changed in place, while the shared
 * house also has to be entered in call.changes, and only when something in it moved.
 */
#include "server/account/Moments.h"

#include <span>

#include "engine/base/Numbers.h"
#include "server/account/SharedHouses.h"
#include "server/core/Days.h"

namespace server {
namespace {

constexpr int64_t kWeek = 7 * kDay;
constexpr int64_t kSeason = 5 * kWeek;  // none is longer

// A number found under ownPeriod, in the same record as the timestamp, takes precedence over
// period, which then serves as the fallback.
struct Moment {
  std::string_view path;            // in the account or house; through lists it means every entry
  int64_t period = 0;               // 0: it tells of the past
  std::string_view ownPeriod = {};  // what the record beside it says
};

constexpr Moment kMoments[] = {
    {"server/gifts/next", kDay},
    {"server/guildInvestmentTime"},
    {"server/guildWorkerTime"},
    {"server/swatchSeason/endTime", kSeason},
    {"userData/houseProgressionRoad/generalInfo/startTime"},
    {"userData/houseProgressionRoad/generalInfo/endTime", kSeason},
    {"userData/missionProgress/weeklyMissions/deadline", kWeek},
    {"userData/profile/lastCollectionTime"},
    {"userData/profile/loginBonus/newPlayer/lastUnlockLogin"},
    {"userData/profile/loginBonus/weekly/lastUnlockLogin"},
    {"userData/profile/houseRush/nextPlayTime", kDay},
    {"userData/profile/ravurerRushDeadline", kDay},
    {"userData/items/activePowerUps/endTime", kDay, "durationInMs"},
};

constexpr Moment kMomentsOfHouse[] = {
    {"workers/deadLines", kDay, "renovationTime"},
    {"listExpiration", kDay},
    {"biddingWarTime", kDay},
    {"offerSchedule/offerReleaseTime", kHour / 2},
    {"lastUpdateOfferTimestamp"},
    {"nextPartnerNotificationTime", kDay / 2},
};

// Nothing for the word that some hold instead.
std::optional<int64_t> FindNumber(const JSONObject& record, std::string_view name) {
  JSONValue value = record.Get<JSONValue>(name);
  if (value.GetKind() == JSONValue::Kind::Integer) return value.As<int64_t>();
  if (value.GetKind() != JSONValue::Kind::Text) return std::nullopt;
  return engine::ParseNumber<int64_t>(value.As<std::string>());
}

// With now at 1000 and a period of 500 the limit is 1500: a stored 1600 becomes 1500, while 1500
// or anything earlier stays. A field that is missing or holds no number is left alone too.
void BringBack(JSONObject record, std::string_view name, const Moment& moment, int64_t now) {
  int64_t latest = now + FindNumber(record, moment.ownPeriod).value_or(moment.period);
  std::optional<int64_t> stored = FindNumber(record, name);
  if (!stored || *stored <= latest) return;
  // A timestamp kept as text is written back as text, so the field keeps its kind.
  bool isText = record.Get<JSONValue>(name).GetKind() == JSONValue::Kind::Text;
  record.Set(name, isText ? JSONValue(std::to_string(latest)) : JSONValue(latest));
}

// For "workers/deadLines" the first call splits off "workers" and goes on with "deadLines" in that
// object, or in each entry if it is a list. Without a slash the name is the field itself.
void BringBackBelow(const JSONObject& record, std::string_view path, const Moment& moment, int64_t now) {
  size_t slash = path.find('/');
  std::string_view name = path.substr(0, slash);
  if (slash == std::string_view::npos) return BringBack(record, name, moment, now);
  path.remove_prefix(slash + 1);
  if (record.IsObject(name)) return BringBackBelow(record.Object(name), path, moment, now);
  for (const JSONObject& entry : record.Objects(name)) BringBackBelow(entry, path, moment, now);
}

void BringBackAll(const JSONObject& record, std::span<const Moment> moments, int64_t now) {
  for (const Moment& moment : moments) BringBackBelow(record, moment.path, moment, now);
}

}  // namespace

void BringBackMoments(Call& call) {
  BringBackAll(call.account.document, kMoments, call.now);
  for (const JSONObject& house : call.account.Section("houseData").Objects("houses"))
    BringBackAll(house, kMomentsOfHouse, call.now);

  const std::optional<JSONObject> shared = SharedHouseOfCaller(call);
  if (!shared) return;
  // BringBackAll writes into the shared house itself, so the comparison below needs a clone taken
  // beforehand.
  const JSONObject before = shared->Clone();
  BringBackAll(*shared, kMomentsOfHouse, call.now);
  if (*shared != before)
    call.changes.push_back({"sharedHouses/" + shared->Text("houseUniqueId"), shared->Clone()});
}

}  // namespace server
