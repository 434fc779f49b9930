/*
 * Puts players' houses up for a vote, hands out pairs of houses to judge and works out the
 * results. Submit stores a showcase under its house id plus an index entry that sorts by end time;
 * PlayersHouses draws from that index, and Vote adds likes or dislikes to what was drawn. The
 * result itself is not stored: TallyOf computes it at each reading from the time passed, the
 * stored appeal and the players' votes. Once the time is over, the two End functions turn it into
 * a Verdict and let go of the showcase. Copies of a JSONObject share their members, so setting one
 * needs no writing back.
 */
#include "server/account/Showcases.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <set>

#include "engine/base/Strings.h"
#include "server/account/Appraisal.h"
#include "server/account/EventCalendar.h"
#include "server/account/Houses.h"
#include "server/account/Ladders.h"
#include "server/account/Squads.h"
#include "server/account/Wallet.h"

namespace server {
namespace {

// Both kinds are kept by house id. A sample's document holds just the votes that players added;
// its base comes from the content.
constexpr std::string_view kShowcase = "showcase", kSampleVotes = "sampleVotes";
// By the end of their time: many results are never fetched, and nobody shall search among those.
constexpr std::string_view kOpen = "openShowcase";
constexpr std::string_view kAwaited = "sharedShowcase";  // by player code: the house whose result he awaits
constexpr size_t kMostRead = 60;  // showcases for one set; most were seen by nobody yet
// Vote keeps the keys of this many judged pairs and drops the oldest beyond it.
constexpr size_t kRemembered = 150;
// A limit, since with few houses there may be no order without a pair seen before.
constexpr int kShuffles = 20;
constexpr int64_t kEarly = 60'000;  // the game's clock may be ahead of ours

// Houses get these votes whoever is awake, spread over the whole time.
constexpr int kCertainVotes = 40;

// What others may know of a house.
constexpr std::string_view kPublic[] = {"houseUniqueId", "template",     "style",        "renovated",
                                        "houseOwned",    "renovations",  "problemAreas", "needImprovements",
                                        "anchoredProps", "votingCamera", "isSharedHouse"};

JSONObject Rules(const Call& call) {
  return call.content.title.Object("VoteData");
}

// Holds "pairs" (the ids of the current set), "done" (how many of them are voted on) and "seen"
// (keys of earlier pairs).
JSONObject Remembered(const Account& account) {
  return account.Private().Object("votes");
}

// ---- How a house does

// The more was done, the more people like it; the rest is a matter of taste. Nobody likes one as it was
// bought.
double Appeal(const Call& call, const JSONObject& house) {
  std::vector<JSONObject> renovations = house.Objects("renovations");
  // As the game tells; but a job changes a room and at most one that always looks like it.
  const JSONObject jobs = house.Object("work").Object("worth");
  // Each job accounts for at most two renovated rooms, so one job and three renovations count as
  // two done. With unknown work that limit can't be computed, and the number of renovations stands
  // in for it.
  const size_t known = HasUnknownWork(house) ? renovations.size() : 2 * jobs.Count(),
               told = static_cast<size_t>(std::ranges::count_if(renovations, std::not_fn(IsRunDown))),
               done = std::min(told, known);
  // At least as many places as renovations, whatever the price book says, so that the share can't
  // exceed 1.
  const auto places =
      std::max<size_t>(renovations.size(), call.content.priceBook.CountPlaces(house.Text("template")));
  auto problems = house.Get<std::vector<engine::Vector4>>("problemAreas");
  const auto open = std::ranges::count_if(problems, [](const auto& problem) { return problem.z > 0; });
  const double share = places == 0 ? 0 : static_cast<double>(done) / static_cast<double>(places);
  // Two rooms done of eight give 0.6 + 0.4 * 0.25 = 0.7. With a random share of 0.5 the taste is
  // 0.775, which makes 0.5425, and one open problem lowers that to 0.4925. With nothing done the
  // product is 0, and the clamp below lifts it to 0.1.
  const double worked = done == 0 ? 0 : 0.6 + 0.4 * share, taste = 0.5 + 0.55 * call.random.Share();
  return std::clamp(worked * taste - 0.05 * static_cast<double>(open), 0.1, 0.95);
}

struct Tally {
  int likes = 0, dislikes = 0;
};

// Votes by time are computed and not drawn, so two readings at the same moment agree and the
// counts don't fall as time goes on. Halfway through with an appeal of 0.6, 20 votes are in: 12
// likes and 8 dislikes, on top of the initial count that each side gets and the players' own
// votes.
Tally TallyOf(const Call& call, const JSONObject& showcase) {
  const auto from = showcase.Get<double>("timestamp"), to = showcase.Get<double>("votingEndTime");
  // Without a proper span all votes count as given, which also avoids dividing by zero.
  const double way =
      to > from ? std::clamp((static_cast<double>(call.now) - from) / (to - from), 0.0, 1.0) : 1;
  const int votes = static_cast<int>(kCertainVotes * way),
            likes = static_cast<int>(std::lround(votes * showcase.Get<double>("appeal"))),
            first = Rules(call).Get<int>("initialVoteCount");
  return {first + likes + showcase.Get<int>("likes"), first + votes - likes + showcase.Get<int>("dislikes")};
}

// "liked" is a percentage: 70 makes 28 likes and 12 dislikes out of 40. Samples have no running
// time, so these are there from the start. Reading already creates the document for the players'
// votes.
Tally TallyOfSample(const Call& call, const JSONObject& sample) {
  JSONObject votes = call.documents.FindOrAdd(kSampleVotes, sample.Object("house").Text("houseUniqueId"));
  const int likes = static_cast<int>(std::lround(kCertainVotes * sample.Get<double>("liked") / 100));
  return {likes + votes.Get<int>("likes"), kCertainVotes - likes + votes.Get<int>("dislikes")};
}

// The pointer leads into the content's own list and is null for a player's house, which is how
// callers tell the two kinds apart.
const JSONObject* FindSample(const Call& call, const std::string& house) {
  const auto& samples = call.content.showcases;
  auto found = std::ranges::find_if(samples, [&house](const JSONObject& sample) {
    return sample.Object("house").Text("houseUniqueId") == house;
  });
  return found == samples.end() ? nullptr : &*found;
}

// ---- Cameras

double Within(const JSONObject& object, const char* name, double lowest, double highest) {
  // A clamp alone would let NaN through, since NaN compares false with both limits.
  const auto value = object.Get<double>(name);
  return std::isfinite(value) ? std::clamp(value, lowest, highest) : lowest;
}

// Builds a new object from the three axes, so whatever else the game sent is left behind.
JSONValue Point(const JSONObject& point, double limit) {
  JSONObject kept;
  for (const char* axis : {"x", "y", "z"}) kept.Set(axis, Within(point, axis, -limit, limit));
  return kept;
}

// The three poses, with numbers that no game stumbles over and no texts.
JSONObject CheckedViews(const JSONObject& views) {
  constexpr double kFarthest = 500;
  JSONObject checked;
  for (const char* name : {"exterior", "floorplan", "room"}) {
    Require(views.IsObject(name), "a picture is missing");
    JSONObject view = views.Object(name);
    // Numbers are clamped before they are cast, because converting a double that doesn't fit into
    // an int is undefined. The cast cuts off: a floor level of 2.9 becomes 2.
    checked.Set(name, JSONObject{{"position", Point(view.Object("position"), kFarthest)},
                                 {"rotation", Point(view.Object("rotation"), 360)},
                                 {"fieldOfView", Within(view, "fieldOfView", 0, 120)},
                                 {"floorLevel", static_cast<int>(Within(view, "floorLevel", 0, 20))},
                                 {"roomIndex", static_cast<int>(Within(view, "roomIndex", 0, 200))}});
  }
  return checked;
}

// Results come sooner while a ladder runs or is announced.
int64_t VotingTime(const Call& call) {
  return Rules(call).Get<int64_t>(NextEvent(call, EventKind::Ladder) ? "cloutEventVotingDuration"
                                                                     : "normalVotingDuration");
}

std::string PlaceOf(const JSONObject& showcase) {
  // Thirteen digits with leading zeros make the order of the texts the order of the times: 5000
  // becomes 0000000005000. The id follows the first slash, where PlayersHouses cuts it off again.
  return fmt::format("{:013}/{}", showcase.Get<int64_t>("votingEndTime"),
                     showcase.Object("houseData").Text("houseUniqueId"));
}

// The end time must be set before PlaceOf reads it. The caller's object gets both times too, which
// Submit needs as it stores the showcase afterwards.
void OpenVote(const Call& call, JSONObject showcase) {
  showcase.Set("timestamp", call.now);
  showcase.Set("votingEndTime", call.now + VotingTime(call));
  call.documents.Put(kOpen, PlaceOf(showcase), JSONObject());
}

// ---- Sets of pairs

// Without its votes: nobody shall know them before he gives his own.
JSONObject Entry(const JSONObject& house, const std::string& frame, const std::string& name,
                 const std::string& avatar) {
  return {{"houseData", house},
          {"currentFrame", frame},
          {"accountInfo", JSONObject{{"userName", name}, {"avatarName", avatar}}}};
}

std::string IdOf(const JSONObject& entry) {
  return entry.Object("houseData").Text("houseUniqueId");
}

// Those of other players on which he hasn't voted yet, in random order.
std::vector<JSONObject> PlayersHouses(const Call& call, size_t wanted) {
  // The same thirteen digits as in PlaceOf, so the bound compares properly with the keys; a vote
  // that ends right now is left out.
  std::vector<std::string> open = call.documents.Ids(kOpen, fmt::format("{:013}", call.now + 1));
  std::vector<JSONObject> houses;
  // The limit counts documents read, not houses found, so a player who has voted on nearly
  // everything doesn't cause a long search.
  for (size_t read = 0; read < kMostRead && !open.empty() && houses.size() < wanted; ++read) {
    const auto at = static_cast<size_t>(call.random.Between(0, static_cast<int64_t>(open.size()) - 1));
    // Moving the drawn place to the end and popping it draws without repetition and without
    // shifting the rest.
    std::swap(open[at], open.back());
    const std::string place = std::move(open.back());
    open.pop_back();
    auto showcase = call.documents.Find(kShowcase, place.substr(place.find('/') + 1));
    // An index entry can outlive its showcase, or name an end time that a later OpenVote has
    // replaced; comparing the places drops those, so one house isn't drawn twice. His own houses,
    // those he has voted on and those he shares are passed over as well.
    if (!showcase || PlaceOf(*showcase) != place || showcase->Text("playerId") == call.account.Id() ||
        Contains(*showcase, "voters", call.account.Id()) ||
        Contains(*showcase, "partners", call.account.Code()))
      continue;
    JSONObject entry = Entry(showcase->Object("houseData"), showcase->Text("frame"),
                             showcase->Text("userName"), showcase->Text("avatarName"));
    // AddPartners sets this member, so houses of a single player come without it.
    if (showcase->Has("ownersInfo")) entry.Set("ownersInfo", showcase->Object("ownersInfo"));
    houses.push_back(entry);
  }
  return houses;
}

template <typename T>
void Shuffle(const Call& call, std::vector<T>& list) {
  // Each turn fixes the last open position with a random one of those left, itself included. Lists
  // of none or one stay as they are.
  for (size_t left = list.size(); left > 1; --left)
    std::swap(list[left - 1],
              list[static_cast<size_t>(call.random.Between(0, static_cast<int64_t>(left) - 1))]);
}

void AddSamples(const Call& call, size_t wanted, std::vector<JSONObject>& houses) {
  // Shuffles a copy of the list, as the content serves other calls too.
  std::vector<JSONObject> samples = call.content.showcases;
  Shuffle(call, samples);
  for (const JSONObject& sample : samples) {
    // Samples merely fill up what the players' houses left open. If they run out as well, the set
    // is smaller than wanted.
    if (houses.size() >= wanted) return;
    houses.push_back(
        Entry(sample.Object("house"), sample.Text("frame"), sample.Text("owner"), sample.Text("avatar")));
  }
}

// Sorted first, so that a pair has one key whichever house stands left: h7 with h2 and h2 with h7
// both give h2|h7.
std::string PairKey(std::string a, std::string b) {
  if (b < a) std::swap(a, b);
  return a + "|" + b;
}

size_t PairsSeen(const std::vector<JSONObject>& houses, const std::vector<std::string>& seen) {
  size_t count = 0;
  // Written as i + 1 < size because size - 1 would wrap around for an empty list. An odd house at
  // the end belongs to no pair.
  for (size_t i = 0; i + 1 < houses.size(); i += 2)
    count += std::ranges::count(seen, PairKey(IdOf(houses[i]), IdOf(houses[i + 1]))) > 0;
  return count;
}

// For a player's house the voter is noted first, and a second vote by the same account changes
// nothing. Samples keep no list of voters.
void CountVote(const Call& call, const std::string& house, bool isLiked) {
  const char* vote = isLiked ? "likes" : "dislikes";
  if (FindSample(call, house)) return Increase(call.documents.FindOrAdd(kSampleVotes, house), vote);
  auto showcase = call.documents.Find(kShowcase, house);
  if (!showcase || !AddOnce(*showcase, "voters", call.account.Id())) return;  // its time was over
  Increase(*showcase, vote);
}

// A house whose showcase was removed in the meantime gives 0, so the voter still gets an answer.
int LikesOf(const Call& call, const std::string& house) {
  if (const JSONObject* sample = FindSample(call, house)) return TallyOfSample(call, *sample).likes;
  const auto showcase = call.documents.Find(kShowcase, house);
  return showcase ? TallyOf(call, *showcase).likes : 0;
}

// What was shown while the clock was ahead begins now.
std::optional<JSONObject> FindShown(const Call& call, const std::string& house) {
  auto showcase = call.documents.Find(kShowcase, house);
  // The new end time gives it a new place in the index. The old entry stays, but PlayersHouses no
  // longer accepts it.
  if (showcase && showcase->Get<int64_t>("timestamp") > call.now + kEarly) OpenVote(call, *showcase);
  return showcase;
}

// Nothing both when the city has no showcase noted and when the noted one no longer exists.
std::optional<JSONObject> Find(const Call& call, int city) {
  const std::string house = call.account.Private().Object("showcases").Text(std::to_string(city));
  return house.empty() ? std::nullopt : FindShown(call, house);
}

// ---- Partners

std::optional<JSONObject> FindShared(const Call& call) {
  const auto awaited = call.documents.Find(kAwaited, call.account.Code());
  return awaited ? FindShown(call, awaited->Text("house")) : std::nullopt;
}

// After the last partner it is gone.
void StopAwaiting(const Call& call, const std::string& code) {
  const auto awaited = call.documents.Find(kAwaited, code);
  if (!awaited) return;
  const std::string house = awaited->Text("house");
  call.documents.Remove(kAwaited, code);
  const auto showcase = call.documents.Find(kShowcase, house);
  if (!showcase) return;
  Delete(*showcase, "partners", code);
  if (showcase->Get<std::vector<JSONValue>>("partners").empty()) call.documents.Remove(kShowcase, house);
}

// Needs a caller who is in a squad and in one of its groups. The owners are keyed by their
// position, "0", "1" and so on, as Count grows with each Set.
void AddPartners(Call& call, JSONObject showcase) {
  const Squad squad = SquadOfCall(call);
  const auto partners =
      squad.GroupOf(call.account.Code()).value().Get<std::vector<std::string>>("groupMembers");
  JSONObject owners;
  for (const std::string& partner : partners) {
    const JSONObject member = squad.Member(partner).value();
    owners.Set(std::to_string(owners.Count()),
               JSONObject{{"username", member.Text("username")}, {"avatarName", member.Text("avatarName")}});
    // Must come before the Put below, or it would remove the new entry instead of the old one.
    StopAwaiting(call, partner);  // an earlier one that he has never come for
    call.documents.Put(kAwaited, partner, {{"house", showcase.Object("houseData").Text("houseUniqueId")}});
  }
  showcase.Set("guildId", squad.Id());
  showcase.Set("partners", partners);
  showcase.Set("ownersInfo", owners);
}

// ---- Results

// As the game reads it.
JSONObject Shown(const Call& call, const JSONObject& showcase) {
  // One tally serves all the numbers below, so that likes, dislikes and total agree.
  const Tally tally = TallyOf(call, showcase);
  const int total = tally.likes + tally.dislikes;
  JSONObject house = showcase.Object("houseData");
  return {{"houseData", house},
          {"likes", tally.likes},
          {"dislikes", tally.dislikes},
          {"total", total},
          {"avgScore", static_cast<double>(tally.likes) / std::max(1, total)},
          {"houseUniqueId", house.Text("houseUniqueId")},
          {"playerId", call.account.Id()},
          {"timeValid", showcase.Get<int64_t>("votingEndTime")},
          {"timestamp", showcase.Get<int64_t>("timestamp")},
          {"votingEndTime", showcase.Get<int64_t>("votingEndTime")},
          {"anteValue", showcase.Get<int64_t>("anteValue")},
          {"isGuildEventHouse", showcase.Has("guildId")}};
}

std::optional<Verdict> VerdictOn(const Call& call, const std::optional<JSONObject>& showcase) {
  // The result is given up to a minute before the end by our clock: with an end at 1,000,000 from
  // 940,000 on.
  if (!showcase || call.now + kEarly < showcase->Get<int64_t>("votingEndTime")) return {};
  const Tally tally = TallyOf(call, *showcase);
  const int given = Rules(call).Get<int>("initialVoteCount");  // of each kind, by nobody
  const auto wager = showcase->Get<int64_t>("anteValue");
  // The initial votes are taken out again. With 5 given to each side, 31 likes and 22 dislikes
  // become 26 likes of 43. The total is at least 1, so that it can be divided by.
  return Verdict{tally.likes - given, std::max(1, tally.likes + tally.dislikes - 2 * given), wager,
                 showcase->Get<bool>("isPaid") ? wager : 0};
}

}  // namespace

// ---- The player's own

void Submit(Call& call, const Submission& submission) {
  // Only the members in kPublic go on show. They are cloned, so that later changes to the house
  // don't reach the voters.
  JSONObject shown, stored = submission.house;
  for (std::string_view member : kPublic) {
    if (stored.Has(member)) shown.Set(member, stored.Get<JSONValue>(member).Clone());
  }
  // Checked before the player's house is touched, so a missing picture leaves it unchanged.
  const JSONObject views = CheckedViews(submission.views);
  shown.Set("votingCamera", views);
  stored.Set("votingCamera", views.Clone());
  stored.Set("isSubmitted", true);

  const std::string house = stored.Text("houseUniqueId");
  // The appeal is drawn once and stored; drawn at each reading, the tally would jump. It is judged
  // by the full house, as the public part lacks the "work" member. The wager is taken only if the
  // game pays before, and "isPaid" stays false if Take fails.
  JSONObject showcase = {
      {"houseData", shown},
      {"playerId", call.account.Id()},
      {"userName", call.account.document.Text("username")},
      {"avatarName", call.account.document.Object("accountInfo").Text("avatarName")},
      {"frame", submission.frame},
      {"appeal", Appeal(call, stored)},
      {"anteValue", submission.wager},
      {"isPaid", submission.paysBefore && Take(call.account, Currency::Capital, submission.wager)}};
  // A shared showcase is found by the partners' codes, any other by its city in the account.
  if (call.sharedHouse)
    AddPartners(call, showcase);
  else
    call.account.Private().Object("showcases").Set(std::to_string(submission.city), house);
  // Sets the times, so it has to come before the showcase is stored.
  OpenVote(call, showcase);
  call.documents.Put(kShowcase, house, showcase);
}

std::optional<JSONObject> ShowcaseIn(const Call& call, int city) {
  const auto showcase = Find(call, city);
  return showcase ? std::optional(Shown(call, *showcase)) : std::nullopt;
}

std::optional<Verdict> EndShowcase(const Call& call, int city) {
  const auto showcase = Find(call, city);
  // Worked out while the showcase still exists. Without a verdict nothing is removed, and the
  // owner can ask again later.
  const auto verdict = VerdictOn(call, showcase);
  if (!verdict) return {};
  call.documents.Remove(kShowcase, showcase->Object("houseData").Text("houseUniqueId"));
  call.account.Private().Object("showcases").Remove(std::to_string(city));
  return verdict;
}

std::optional<JSONObject> SharedShowcase(const Call& call) {
  const auto showcase = FindShared(call);
  return showcase ? std::optional(Shown(call, *showcase)) : std::nullopt;
}

std::optional<Verdict> EndSharedShowcase(Call& call) {
  auto showcase = FindShared(call);
  auto verdict = VerdictOn(call, showcase);
  if (!verdict) return {};
  const auto squad = Squad::OfCaller(call);
  const bool isMember = squad && squad->Id() == showcase->Text("guildId");
  // With a wager of 100, the first member of the squad to come gets a verdict on 100 and the other
  // one on 0. Someone who has left the squad sees the votes with a wager of 0 and doesn't mark it
  // settled, so the remaining partner still can.
  if (isMember && !showcase->Get<bool>("isSettled"))
    showcase->Set("isSettled", true);
  else
    verdict->wager = verdict->paid = 0;
  // Comes last, since it removes the showcase if no other partner is waiting.
  StopAwaiting(call, call.account.Code());
  return verdict;
}

// ---- Voting

std::vector<JSONValue> NewVoteSet(const Call& call) {
  // A negative number would become a huge one in the cast, hence the max. Five pairs need ten
  // houses.
  const auto wanted = 2 * static_cast<size_t>(std::max(0, Rules(call).Get<int>("pairsCountInVoteSet")));
  JSONObject votes = Remembered(call.account);
  const auto seen = votes.Get<std::vector<std::string>>("seen");
  std::vector<JSONObject> houses = PlayersHouses(call, wanted);
  AddSamples(call, wanted, houses);
  // Players' houses stand before the samples until here; mixing them hides which is which.
  Shuffle(call, houses);
  // Tries up to 20 other orders to avoid pairs he has judged before, then takes what there is.
  for (int i = 0; i < kShuffles && PairsSeen(houses, seen) > 0; ++i) Shuffle(call, houses);

  std::vector<JSONValue> pairs, ids;
  for (size_t i = 0; i + 1 < houses.size(); i += 2) {
    pairs.emplace_back(std::vector<JSONValue>{houses[i], houses[i + 1]});
    ids.emplace_back(std::vector<JSONValue>{IdOf(houses[i]), IdOf(houses[i + 1])});
  }
  // Vote accepts just these pairs, so a new set makes the unvoted rest of the last one void.
  votes.Set("pairs", ids);
  votes.Set("done", 0);
  return pairs;
}

std::vector<int> Vote(const Call& call, const std::string& liked, const std::vector<std::string>& pair) {
  JSONObject votes = Remembered(call.account);
  auto pairs = votes.Get<std::vector<JSONValue>>("pairs");
  // The pairs before "done" are voted on, those from there on still wait. The min keeps the
  // iterator within the list.
  const auto next = pairs.begin() + std::min(votes.Get<std::ptrdiff_t>("done"), std::ssize(pairs));
  const auto meant = std::find_if(next, pairs.end(), [&pair](const JSONValue& one) {
    return one.As<std::vector<std::string>>() == pair;
  });  // a game leaves out what it can't show
  Require(meant != pairs.end(), "the pair doesn't wait for his vote");
  // Exactly one also refuses a pair that names the same house twice.
  Require(std::ranges::count(pair, liked) == 1, "the house is not in the pair");
  std::vector<int> likes;
  // All likes are read before a vote is counted, so the answer doesn't contain his own.
  for (const std::string& house : pair) likes.push_back(LikesOf(call, house));
  for (const std::string& house : pair) CountVote(call, house, house == liked);
  // Brings the pair to the front of those waiting, so a skipped one isn't lost. With one of three
  // done, a vote on the third turns P0 P1 P2 into P0 P2 P1, and P1 can still follow.
  std::iter_swap(next, meant);
  votes.Set("pairs", pairs);
  Increase(votes, "done");

  auto seen = votes.Get<std::vector<std::string>>("seen");
  seen.push_back(PairKey(pair[0], pair[1]));
  if (seen.size() > kRemembered) seen.erase(seen.begin());
  votes.Set("seen", seen);
  return likes;
}

bool IsVoteSetOver(const Account& account) {
  JSONObject votes = Remembered(account);
  // Also true when there is no set, as 0 >= 0. Pairs that the game skipped keep a set from being
  // over.
  return votes.Get<size_t>("done") >= votes.Get<std::vector<JSONValue>>("pairs").size();
}

// ---- What it earns

bool PayVoteDay(const Call& call) {
  JSONObject votes = call.account.Section("voteData");
  const bool isEarned = votes.Get<int>("dailyVoteSetsCount") >= Rules(call).Get<int>("maxDailyVoteSets");
  if (!isEarned || votes.Get<bool>("dailyVoteSetsRewardCollected")) return false;
  // Marked before anything is given, so that a second call pays nothing.
  votes.Set("dailyVoteSetsRewardCollected", true);
  const JSONObject amounts = call.content.rewards.Object("dailyVoteSets");
  GiveUpToStorage(call, amounts.Get<int64_t>("elbowgrease"));
  GiveClout(call, amounts.Get<double>("clout"));
  return true;
}

int64_t GiveClout(const Call& call, double amount) {
  JSONObject votes = call.account.Section("voteData");
  Increase(votes, "totalReputationPoints", std::llround(amount));
  CountClout(call, std::llround(amount));
  const auto clout = votes.Get<int64_t>("totalReputationPoints");
  // The list is built anew from the total each time. With 120 points and ranks Bronze 0, Bronze
  // 50, Silver 100 and Gold 200 it is bronze and silver. A rank at 0 still takes one point.
  std::vector<std::string> frames;
  for (const JSONObject& rank : call.content.title.Objects("TasteMakerRank")) {
    const std::string frame = engine::ToLower(rank.Text("tierName"));
    if (clout >= std::max<int64_t>(1, rank.Get<int64_t>("reputationPoints")) &&
        std::ranges::count(frames, frame) == 0)
      frames.push_back(frame);
  }
  JSONObject won = Frames(call.account);
  won.Set("acquiredFrames", frames);
  // The last rank reached becomes the current frame, which relies on the content listing ranks
  // from low to high.
  won.Set("currentFrame", frames.empty() ? "" : frames.back());
  return clout;
}

JSONObject Frames(const Account& account) {
  return account.Section("tastemakerFrame");
}

}  // namespace server
