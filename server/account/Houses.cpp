/*
 * Builds, finds and checks the records of houses and of the contractors' jobs in them. A purchase
 * goes through BoughtHouse, which fills a record with NewHouse and has it appraised; later
 * requests get their house from FindHouse and their job from JobOf, and store the job with
 * SetJobOf. House, slot and skill are all chosen by fields of the request in the call. What
 * doesn't fit is refused by an exception, except for a house that isn't there, which FindHouse
 * reports as empty.
 */
#include "server/account/Houses.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Math.h"
#include "engine/base/Numbers.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/account/Appraisal.h"
#include "server/account/PowerUps.h"
#include "server/account/Prices.h"

namespace server {
namespace {

// Jobs fills the list up to the requested slot, so this also limits how long a request can make
// it.
constexpr int kMostSlots = 64;

size_t SlotOf(const Call& call) {
  auto slot = call.request.Get<int>("renovationIndex");
  if (slot < 0 || slot >= kMostSlots) throw Refused("there is no such contractor");
  return static_cast<size_t>(slot);
}

// Long enough for the requested slot and for all contractors: slot 3 with two contractors gives
// four jobs. A negative number of contractors becomes 0 before the cast, which would make it huge.
// The house itself isn't changed.
std::vector<JSONObject> Jobs(const Call& call, const JSONObject& house) {
  std::vector<JSONObject> jobs = house.Objects("workers");
  size_t slots = std::max(SlotOf(call) + 1, static_cast<size_t>(std::max(0, call.account.Contractors())));
  while (jobs.size() < slots) jobs.push_back(EmptyJob());
  return jobs;
}

template <typename T>
void Read(const JSONObject& record, std::initializer_list<std::string_view> members) {
  // The values are dropped; what matters is only whether they can be read as T.
  for (std::string_view name : members) record.Get<T>(name);
}

// Slot 2 in the house of city 0 gives "0/2", and in a shared house "shared/2".
std::string SkillKey(const Call& call) {
  std::string house = call.sharedHouse ? "shared" : call.request.Text("houseIndex");
  return fmt::format("{}/{}", house, call.request.Get<int>("renovationIndex"));
}

}  // namespace

// The price is both the original price and the first investment. The id is 16 random hex digits,
// by which FindHouse tells this house from a later one on the same lot. Renovations that can't be
// read refuse the whole house.
JSONObject NewHouse(const JSONObject& request, int64_t price) {
  return {{"houseUniqueId", "h-" + engine::ToHex(engine::RandomBytes(8))},
          {"houseName", ""},
          {"template", request.Text("template")},
          {"style", request.Text("style")},
          {"renovated", false},
          {"houseOwned", request.Get<engine::Vector2>("houseOwned")},
          {"originalSeed", request.Get<int64_t>("originalSeed")},
          {"originalPrice", price},
          {"investedSoft", 0},
          {"maxSoft", 0},
          {"problemAreas", request.Get<std::vector<engine::Vector4>>("problemAreas")},
          {"needImprovements", request.Get<std::vector<engine::Vector4>>("needImprovements")},
          {"investment", price},
          {"budget", 0},
          {"staging", ""},
          {"family", 0},
          {"predictedGain", 0},
          {"renovations", Renovations(request)},
          {"workers", std::vector<JSONValue>()},
          {"offers", std::vector<JSONValue>()},
          {"isSelling", false},
          {"listExpiration", 0},
          {"sharedHouseExpiration", 0},
          {"lastOfferGenerateTimeString", "0"},
          {"jobs", 0},
          {"blood", 0},
          {"listedTimes", 0},
          {"numOfferAdsWatched", 0},
          {"nextPartnerNotificationTime", 0},
          {"offerSchedule", NeutralSchedule()},
          {"votingCamera", JSONObject()},
          {"anchoredProps", JSONObject()},
          {"isSubmitted", false},
          {"isSharedHouse", false},
          {"biddingWarStatus", 0},
          {"biddingWarBidCount", 0},
          {"biddingWarTime", 0},
          {"lastUpdateOfferTimestamp", 0}};
}

JSONObject BoughtHouse(const Call& call, int64_t price) {
  JSONObject house = NewHouse(call.request, price);
  // A house on sale is still run-down, so a renovation without that mark can't belong to a new
  // purchase.
  Require(std::ranges::all_of(house.Objects("renovations"), IsRunDown), "somebody has worked on the house");
  const PriceBook& plans = call.content.priceBook;
  // A style that the price book doesn't know is replaced by the one of the template. This has to
  // come before the appraisal, which gets the house with its final style.
  if (!plans.IsEmpty() && !plans.HasStyle(house.Text("style")))
    house.Set("style", plans.StyleOf(house.Text("template")));
  house.Object("work").Set("begun", call.now);
  AppraisePurchase(call, house);
  return house;
}

// The position -1 is what makes IsOwned say no.
JSONObject EmptyLot() {
  return {{"houseOwned", engine::Vector2{-1, -1}}};
}

bool IsOwned(const JSONObject& house) {
  return house.Object("houseOwned").Get<int>("x") > 0;
}

// A city outside the list gives an empty lot, so callers need no check of the range, only IsOwned.
JSONObject HouseIn(const Account& account, int city) {
  std::vector<JSONObject> houses = account.Section("houseData").Objects("houses");
  return city >= 0 && city < static_cast<int>(houses.size()) ? houses[static_cast<size_t>(city)] : EmptyLot();
}

void SetHouseIn(const Account& account, int city, const JSONObject& house) {
  JSONObject section = account.Section("houseData");
  // The list is filled with empty lots up to the city, so a first house in city 2 leaves 0 and 1
  // unowned. The city must not be negative. The list is then stored again as a whole.
  std::vector<JSONObject> houses = section.Objects("houses");
  while (static_cast<int>(houses.size()) <= city) houses.push_back(EmptyLot());
  houses[static_cast<size_t>(city)] = house;
  section.Set("houses", houses);
}

std::optional<JSONObject> FindHouse(const Call& call) {
  if (call.sharedHouse) return call.sharedHouse;
  // A request that speaks of a shared house when the call has none must not fall back to the
  // player's own house; it ends in the warning below.
  if (!call.request.Get<bool>("isSharedHouse")) {
    JSONObject house = HouseIn(call.account, call.request.Get<int>("houseIndex"));
    // What comes late for a house that has been sold must not change the next one.
    std::string id = call.request.Text("houseUniqueId");
    // A request without an id is taken to mean whichever house is there.
    if (IsOwned(house) && (id.empty() || id == house.Text("houseUniqueId"))) return house;
  }
  engine::log::Warning("{}: {} has no such house", call.path, call.account.Id());
  return std::nullopt;
}

// A leading "d" in the collection text is the mark; the rest of the text stays the same kind of
// value.
bool IsRunDown(const JSONObject& renovation) {
  return renovation.Text("c").starts_with('d');
}

// After the mark, one or two whole numbers parted by "|": "d12|-3" is readable, "1|2|3" and "1.5"
// are not, nor is an empty text.
bool IsReadable(const JSONObject& renovation) {
  std::string text = renovation.Text("c");
  if (IsRunDown(renovation)) text.erase(0, 1);
  const std::vector<std::string> collections = engine::Split(text, "|");
  return collections.size() <= 2 && std::ranges::all_of(collections, [](const std::string& one) {
           // Parsing checks that the number fits an int; the second test lets nothing but digits
           // and the minus sign through.
           return engine::ParseNumber<int>(one) && one.find_first_not_of("-0123456789") == one.npos;
         });
}

std::vector<JSONObject> Renovations(const JSONObject& request) {
  std::vector<JSONObject> renovations = request.Objects("renovations");
  Require(std::ranges::all_of(renovations, IsReadable), "a renovation names no collection");
  return renovations;
}

// One offer without a start or an end refuses the whole list.
std::vector<JSONObject> Offers(const JSONObject& request) {
  std::vector<JSONObject> offers = request.Objects("offers");
  for (const JSONObject& offer : offers) {
    const bool hasTimes = !offer.Text("offerStartTime").empty() && !offer.Text("offerEndTime").empty();
    Require(hasTimes, "an offer has no time");
  }
  return offers;
}

// Reads each listed member as the type it must have and stores nothing. Call it before a house is
// kept, as it refuses by failing on a value that doesn't fit.
void RequireReadable(const JSONObject& house) {
  Read<int32_t>(house, {"originalSeed", "investedSoft", "maxSoft", "predictedGain", "jobs", "family",
                        "biddingWarStatus"});
  Read<uint64_t>(house, {"biddingWarTime", "lastUpdateOfferTimestamp"});
  Read<float>(house, {"budget"});
  Read<int32_t>(house.Object("offerSchedule"), {"neighborhoodId", "houseId"});
  Read<uint64_t>(house.Object("offerSchedule"), {"offerReleaseTime"});
  for (const JSONObject& renovation : house.Objects("renovations")) {
    Read<int32_t>(renovation, {"r", "t", "s"});
    // This member may be missing, but if it is there it must be an object.
    if (renovation.Has("o")) Read<JSONObject>(renovation, {"o"});
  }
  for (const JSONObject& job : house.Objects("workers")) {
    Read<int32_t>(job, {"neighborhood", "house", "room", "type", "set", "numRenoAdsWatched", "exp"});
    Read<uint64_t>(job, {"originalDeadline", "renovationTime", "hadEvents"});
    Read<float>(job, {"multiplier"});
    Read<bool>(job, {"isRushed"});
    Read<JSONObject>(job, {"overwrites"});
  }
  for (const JSONObject& offer : house.Objects("offers")) {
    Read<int32_t>(offer,
                  {"offerValue", "familyID", "familySizeCharacteristics", "jobCharacteristics",
                   "lifestyle1Characteristics", "lifestyle2Characteristics", "aestheticsCharacteristics",
                   "offerBonus", "currentOfferState", "biddingWarStatus", "preBiddingWarIncCount"});
    Read<uint64_t>(offer, {"offerStartTime", "offerEndTime"});
    Read<std::vector<float>>(offer, {"score"});
    Read<bool>(offer, {"isReviewed"});
  }
}

JSONObject NeutralSchedule() {
  return {{"neighborhoodId", -1}, {"houseId", -1}, {"offerReleaseTime", 0}};
}

// Numbers and truth values are kept as text in a job, so they have to be read with Get and a type.
// The deadline of "0" is what marks the slot as free for IsRunning.
JSONObject EmptyJob() {
  return {{"neighborhood", "-1"}, {"house", "0"},
          {"room", "0"},          {"type", "0"},
          {"set", "-1"},          {"multiplier", "1"},
          {"collection", "0"},    {"overwrites", JSONObject()},
          {"roomType", ""},       {"numRenoAdsWatched", "0"},
          {"deadLines", "0"},     {"originalDeadline", "0"},
          {"isRushed", "False"},  {"renovationTime", "0"},
          {"hadEvents", "0"},     {"exp", "0"},
          {"playerCode", ""}};
}

// Jobs makes the list longer than the slot, so the index exists even if the house has no such job
// yet.
JSONObject JobOf(const Call& call, const JSONObject& house) {
  return Jobs(call, house)[SlotOf(call)];
}

// Stores the list with the empty jobs that were filled in before the slot, so the positions of the
// others stay the same.
void SetJobOf(const Call& call, JSONObject house, const JSONObject& job) {
  std::vector<JSONObject> jobs = Jobs(call, house);
  jobs[SlotOf(call)] = job;
  house.Set("workers", jobs);
}

// Says nothing about the time: a job whose deadline has passed still counts until its deadline is
// set back to 0.
bool IsRunning(const JSONObject& job) {
  return job.Get<int64_t>("deadLines") > 0;
}

// The deadline is part of the name, so the same work done again in the same room gets another
// name.
std::string NameOfJob(const JSONObject& job, const std::string& player) {
  return fmt::format("{}/{}/{}/{}/{}", player, job.Text("room"), job.Text("type"), job.Text("set"),
                     job.Text("originalDeadline"));
}

// A squad may have lent one more. Who is done is free: the game may have collected that job before we knew it
// to be over. But no new job takes the place of one that goes on. In a shared house those of the partner work
// too.
bool HasFreeContractor(const Call& call, const JSONObject& house) {
  const int contractors = call.account.Contractors() + (IsActive(call, "workerPowerUps") ? 1 : 0);
  // A job that ends within kAhead from now counts as done already. In a shared house the jobs of
  // the partner don't use up this player's contractors.
  auto isBusy = [&call](const JSONObject& job) {
    return job.Get<int64_t>("deadLines") > call.now + kAhead &&
           (!call.sharedHouse || job.Text("playerCode") == call.account.Code());
  };
  // In a house of his own the slot must exist and be free as well: two contractors and a lent one
  // allow slots 0 to 2. In a shared house only the number of busy ones decides.
  const bool hasPlace =
      call.sharedHouse || (static_cast<int>(SlotOf(call)) < contractors && !isBusy(JobOf(call, house)));
  return hasPlace && std::ranges::count_if(house.Objects("workers"), isBusy) < contractors;
}

// The skill is kept in the private part of the account and not in the job, under the house and
// slot of the request.
std::string SkillOfJob(const Call& call) {
  return call.account.Private().Object("jobSkills").Text(SkillKey(call));
}

void SetSkillOfJob(const Call& call, const std::string& skill) {
  JSONObject skills = call.account.Private().Object("jobSkills");
  // An empty skill removes the entry, so finished jobs leave nothing behind.
  if (skill.empty()) {
    skills.Remove(SkillKey(call));
  } else {
    skills.Set(SkillKey(call), skill);
  }
}

}  // namespace server
