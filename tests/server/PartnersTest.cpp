// Partners who share houses, at random: each has his own and sometimes old picture of theirs, while answers
// get lost, calls come late or twice, and the server goes down. Nobody's money or work may be lost by it. One
// player alone with houses of his own must fare as well.
#include <gtest/gtest.h>

#include <deque>
#include <random>
#include <set>

#include "engine/base/Math.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"
#include "tests/server/Meeting.h"
#include "tests/server/Program.h"

namespace server {
namespace {

// Values of biddingWarStatus. From 3 on, Sell does nothing but Fight, and Fight sets 4 once fewer
// than two buyers are left. Hear relies on the status growing during a sale: a lower one from the
// server counts as older news.
constexpr int kAtWar = 3, kWarOver = 4;

// The key of a job, made of what stays the same while it runs. deadLines is left out on purpose:
// hastening changes it, and the job must still be found under its old name afterwards.
std::string NameOfJob(const JSONObject& job) {
  return fmt::format("{}/{}/{}/{}/{}", job.Text("playerCode"), job.Text("room"), job.Text("type"),
                     job.Text("set"), job.Text("originalDeadline"));
}
// Gives "2/3" for type 3 in room 2. CheckHouse builds the same text from "r" and "t" of a place,
// so both must keep this form.
std::string PlaceOf(const JSONObject& job) {
  return job.Text("room") + "/" + job.Text("type");
}
std::string NameOfBuyer(const JSONObject& buyer) {
  return buyer.Text("familyID") + "/" + buyer.Text("offerStartTime");
}
// Sets, so that two lists are equal whatever their order, and a name that occurs twice counts
// once.
std::set<std::string> Names(const std::vector<JSONObject>& list, std::string (*name)(const JSONObject&)) {
  std::set<std::string> names;
  for (const JSONObject& one : list) names.insert(name(one));
  return names;
}

// A call together with everything needed to send it again unchanged and to count its effect once.
struct Sent {
  std::string path;
  JSONObject request;
  std::string paidBuyer;           // who comes with it
  std::vector<std::string> goers;  // buyers whom his game has let go
  // Empty until the server has answered for the first time. Hand compares a repeated answer with
  // it.
  std::optional<JSONObject> answer = {};
};

// A game changes its own picture of the house at once and tells the server, one call after the other.
struct Game {
  Member player;
  JSONObject house = {};  // as he sees it; without members when there is none
  // In the order in which they were made. The front one is dropped only when its answer has been
  // heard.
  std::deque<Sent> calls = {};
  // Let go since the last call. Send moves them into the next one, so the server is expected to
  // drop them only when that call arrives.
  std::vector<std::string> goers = {};
  // The call answered before the current one, which Deliver may hand to the server once more.
  Sent last = {};
  int64_t hearts = 0, elbowGrease = 0, capital = 0, tickets = 0;  // by what the answers have said
  // Starts at 0, so the very first Hand sees another day and reads the purse. That is where the
  // first balances come from.
  int64_t day = 0;
  // Numbers the calls, and also keeps the deadlines made by Begin apart.
  int calledTimes = 0;

  bool HasHouse() const { return house.Has("houseUniqueId"); }
  bool IsSending(std::string_view path) const { return std::ranges::count(calls, path, &Sent::path) > 0; }
  bool IsSelling() const { return house.Get<bool>("isSelling"); }
  int War() const { return house.Get<int>("biddingWarStatus"); }
};

// A house as the answers tell of it.
struct Deed {
  // The price plus the capital put into each renovation that was begun. It must equal the house's
  // investment at each Check.
  int64_t cost = 0;
  // The listExpiration of the sale under way, or empty when the house is not for sale.
  std::string listing = {};
  std::map<std::string, std::string> looks = {};  // of all places whose work has been collected
  std::map<std::string, JSONObject> jobs = {};    // begun, and not collected
  std::set<std::string> hastened = {};            // those for whose end somebody has paid
  std::set<std::string> paidBuyers = {};
};

// Plays random steps and keeps a second set of books beside the server's. Act changes a game's
// picture and queues calls by Send; Deliver hands the front one over; Hand lets Count enter a new
// answer in the books and Check compare them with the server's data; Take then corrects the
// picture. A broken rule throws out of Play, and Diary tells the last events.
class Story : public Meeting {
 public:
  // Alone a player renovates houses of his own.
  Story(uint64_t seed, int players, const std::filesystem::path& data)
      : Meeting(data), luck_(seed), areShared_(players > 1) {
    settings.packed = "nowhere";  // prices and times are as the players say
    Restart();
    for (const char* name : {"Ann", "Bob", "Eve"})
      if (std::ssize(games_) < players) games_.push_back({Come(name)});
    // The pointers are taken only now that all games are in the vector, for a further push_back
    // could move them.
    std::vector<Member*> members;
    for (Game& game : games_) members.push_back(&game.player);
    squad_ = Found(members);
    const JSONObject open{{"tier2Skills", true}, {"dailyGifts", true}},
        patch{{"userData", JSONObject{{"profile", JSONObject{{"featureUnlocks", open}}},
                                      {"miniGameData", JSONObject{{"tickets", kRich}}}}},
              {"server", JSONObject{{"quietEvents", true}}}};
    for (Game& game : games_) {
      Debug(game.player, "patchAccount", {{"patch", patch}});
      Debug(game.player, "setBalances", {{"ht", kRich}, {"sw", kRich}, {"ch", kRich}});
      game.tickets = kRich;
    }
    Debug(games_[0].player, "giveGuildCapital", {{"amount", kRich}});
    // Read from the server's data this once. From here on only answers, and houses that are gone,
    // change capital_, so that Check compares two independent figures.
    capital_ = Capital();
  }

  void Play(int steps) {
    for (int i = 0; i < steps; ++i) Step();
    // What is still under way is brought to its end. An answer can get lost here too; the call
    // then stays in front and the loop hands it over again.
    for (Game& game : games_) {
      while (!game.calls.empty()) Deliver(game);
      // Without a picture of his own, Hear has nothing to prefer and takes the server's.
      game.house = {};
      Hear(game);
    }
  }
  const std::deque<std::string>& Diary() const { return diary_; }

 private:
  // Far more than renovations can use up: one costs at most 5000 and a step begins at most one, so
  // 400 steps come to 2,000,000 at the utmost.
  static constexpr int64_t kRich = 100'000'000;

  // Both ends are included: Pick(1, 100) is the remainder by 100, plus 1. The range must not be
  // empty, as Pick(0, -1) would divide by zero. The standard fixes what mt19937_64 yields, and the
  // plain remainder keeps a seed's story the same with each library, unlike
  // uniform_int_distribution.
  int64_t Pick(int64_t first, int64_t last) {
    return first + static_cast<int64_t>(luck_() % static_cast<uint64_t>(last - first + 1));
  }
  // Each call draws a number. A Chance added, removed or moved within a condition therefore
  // changes the rest of the story for a given seed.
  bool Chance(int percent) { return Pick(1, 100) <= percent; }
  void Must(bool holds, const std::string& rule) const {
    if (!holds) throw std::logic_error(rule);
  }
  // The time is in seconds, cut to its last five digits. The udid needs at least ten characters,
  // or substr throws.
  void Note(const Game& game, const std::string& what) {
    diary_.push_back(fmt::format("{} {} {}", now / 1000 % 100'000, game.player.udid.substr(10), what));
    if (diary_.size() > 25) diary_.pop_front();
  }

  // ---- What is true

  JSONObject Tree(const std::string& path) {
    const JSONValue value = backend->Tree().Read(games_[0].player.code, path);
    return value.GetKind() == JSONValue::Kind::Object ? value.As<JSONObject>() : JSONObject();
  }
  int64_t Capital() { return Tree("guilds/" + squad_ + "/guildData/settings").Get<int64_t>("capital"); }
  JSONObject Groups() { return Tree("guilds/" + squad_ + "/guildData/eventGroups"); }
  // The last group in the order of names that has him as a member and is neither completed nor
  // terminated. Without one the object is empty, and so is the houseUniqueId read from it.
  JSONObject GroupOf(const Game& game) {
    JSONObject present;
    const JSONObject groups = Groups();
    for (const std::string& id : groups.Names()) {
      const JSONObject group = groups.Object(id);
      const std::string status = group.Text("eventStatus");
      if (Contains(group, "groupMembers", game.player.code) && status != "_COMPLETED" &&
          status != "_TERMINATED")
        present = group;
    }
    return present;
  }
  JSONObject House(const std::string& id) {
    JSONObject found;
    backend->Tree().ForEach("sharedHouses", [&](const std::string& name, const JSONObject& house) {
      if (name == id) found = house.Clone();
    });
    return found;
  }
  JSONObject HouseOf(Game& game) {
    // Partners' houses are kept under sharedHouses; a player alone has his in his account, at
    // index 0, which is also the houseIndex that Send names. An entry without an id becomes an
    // empty object, so "no house" looks the same in both cases.
    if (areShared_) return House(GroupOf(game).Text("houseUniqueId"));
    const JSONObject all = game.player.Login().Object("player").Object("userData").Object("houseData");
    const JSONObject house = all.Objects("houses").at(0);
    return house.Has("houseUniqueId") ? house : JSONObject();
  }
  // Of the squad, or the player's own.
  int64_t& CapitalFor(Game& game) { return areShared_ ? capital_ : game.capital; }

  // ---- What may happen

  void Step() {
    const bool isQuiet = std::ranges::all_of(games_, [](const Game& one) { return one.calls.empty(); });
    // Mostly 2 to 20 seconds pass. A leap may take 300 minutes, longer than any job (40) or
    // listing (240), but only 15 while some game still has calls waiting.
    now += Chance(5) ? Pick(1, isQuiet ? 300 : 15) * 60'000 : Pick(2, 20) * 1000;
    Game& game = games_[static_cast<size_t>(Pick(0, std::ssize(games_) - 1))];
    if (Chance(1)) {
      const JSONObject before = HouseOf(game);
      Restart();
      Must(HouseOf(game) == before, "a restart changes nothing");
    }
    // Calls not yet handed over are forgotten, though the server may have heard the front one
    // already. His last answered call is kept and can still arrive again.
    if (Chance(2)) {  // he starts his game anew
      game.calls.clear();
      game.house = {};
      Note(game, "comes back");
    }
    // News are heard only with no call waiting, for the server's house would lack what he has done
    // but not yet told.
    if (game.calls.empty() && (areShared_ ? Chance(50) : !game.HasHouse())) Hear(game);
    if (!game.calls.empty() && Chance(60)) return Deliver(game);
    // An act may send two calls, so up to five can wait.
    if (game.calls.size() < 4) Act(game);
  }

  // While he looks at the offers, his game takes only news that are newer than its own list.
  void Hear(Game& game) {
    const JSONObject house = HouseOf(game);
    constexpr const char* kTime = "lastUpdateOfferTimestamp";
    const bool isSame = game.house.Text("houseUniqueId") == house.Text("houseUniqueId");
    if (isSame && game.IsSelling() && house.Get<bool>("isSelling") &&
        (game.house.Get<int64_t>(kTime) >= house.Get<int64_t>(kTime) ||
         house.Get<int>("biddingWarStatus") < game.War())) {
      // Before the war each change of the offers is sent, so with no call waiting both lists must
      // name the same buyers. During the war Fight lets buyers go without a call, and the lists
      // may differ.
      if (game.War() < kAtWar && house.Get<int>("biddingWarStatus") < kAtWar)
        Must(Names(game.house.Objects("offers"), NameOfBuyer) == Names(house.Objects("offers"), NameOfBuyer),
             "whoever looks at the offers sees the true ones");
      return;
    }
    game.house = house;
    // These left the picture that has just been replaced. Sent later, they would release paid
    // buyers whom he now sees again.
    game.goers.clear();
  }

  void Send(Game& game, const std::string& path, JSONObject request, const std::string& paidBuyer = {}) {
    request.Set("isSharedHouse", areShared_ ? "True" : "False");
    request.Set("houseIndex", "0");
    // Set once here and kept when the call is repeated, so a repeat carries the same callId while
    // a new call of this game gets another.
    request.Set("callId", std::to_string(++game.calledTimes));
    // House and listing as he saw them when he acted. Count goes by these, so a call that comes
    // late is not taken for one about a newer house or sale.
    if (game.HasHouse()) {
      request.Set("houseUniqueId", game.house.Text("houseUniqueId"));
      request.Set("listExpiration", game.house.Get<int64_t>("listExpiration"));
    }
    game.calls.push_back({path, request.Clone(), paidBuyer, std::exchange(game.goers, {})});
    Note(game, "-> " + path + " " + request.Text("job") + paidBuyer);
  }

  // The server may hear it and the answer get lost: then it comes again. An old one may also arrive twice.
  void Deliver(Game& game) {
    // When the answer is lost, the call stays in front with that answer stored in it: the server
    // has acted and Count has entered it, but the game does not know.
    Sent& sent = game.calls.front();
    Hand(game, sent);
    if (Chance(15)) return Note(game, "loses the answer");
    // A copy, since pop_front destroys what the reference points to. The call must be off the
    // queue before Take, which may send new ones.
    const Sent heard = sent;
    game.calls.pop_front();
    Take(game, heard);
    // This is the call before the one just heard, so it arrives out of order, after a newer one.
    if (Chance(10) && !game.last.path.empty()) Hand(game, game.last);
    game.last = heard;
  }

  void Hand(Game& game, Sent& sent) {
    // Reading the purse anew takes in money that no answer has told of; otherwise Check would find
    // a difference.
    if (std::exchange(game.day, now / kDay) != now / kDay) ReadPurse(game);  // missions of yesterday are paid
    const JSONObject answer = game.player.Call(sent.path, sent.request.Clone());
    const bool isRefused = answer.Text("status") != "_SUCCESS";
    Note(game, "   " + sent.path + " " + answer.ToText().substr(0, 110));
    Must(!isRefused || FindOperation(sent.path)->panel != Panel::Disconnect,
         sent.path + " makes the game begin anew: " + answer.Text("message"));
    // A repeat that brings the same answer is not counted again. If the server has charged twice
    // for it, the balances no longer agree and Check throws.
    if (!isRefused && (!sent.answer || !(answer == *sent.answer))) Count(game, sent, answer);
    sent.answer = answer;
    Check(game);
  }

  // ---- What players do

  void Act(Game& game) {
    if (!game.HasHouse()) return FindHouse(game);
    if (game.IsSelling()) return Sell(game);
    if (areShared_ && Chance(1)) return Send(game, "guild/leaveGuildEventGroup", {});
    if (areShared_ && Chance(5)) return Show(game);
    // A house is listed only when this game sees no job of either partner, finished ones included.
    // Otherwise he goes on renovating.
    if (Chance(25) && Jobs(game, [](const JSONObject&) { return true; }).empty()) return List(game);
    Renovate(game);
  }

  void FindHouse(Game& game) {
    // The purchase or the joining may be under way, and a second one must not follow it.
    if (!game.calls.empty()) return;
    const JSONObject group = GroupOf(game);
    if (areShared_ && !group.Has("groupId"))
      return Send(game, "guild/joinGuildEventGroup", {{"groupId", ""}});
    if (areShared_ && group.Get<std::vector<JSONValue>>("groupMembers").size() < 2) return;
    const JSONObject event = game.player.Call("guild/checkAndUpdateGuildSeasonInfo").Object("eventInfo");
    const int neighborhood = areShared_ ? event.Get<int>("neighborhood") : 1;
    JSONObject house = SomeHouse(neighborhood, 54'000 + 6000 * (neighborhood - 1));
    if (areShared_) house.Set("template", event.Text("template"));
    // Eight places: rooms 1 to 4 with types 2 and 3, just those that Begin picks from. They start
    // as d100, which no job yields, so finished work can be told from untouched.
    std::vector<JSONObject> places;
    for (int room = 1; room <= 4; ++room) {
      for (int type : {2, 3}) places.push_back({{"r", room}, {"t", type}, {"s", 0}, {"c", "d100|100"}});
    }
    house.Set("renovations", places);
    Send(game, "purchaser/buyHouse", house);
  }

  // isSubmitted is not set here but comes with the next Hear. Until then he may submit again, and
  // so may his partner; Submit counts the wager of a house only once.
  void Show(Game& game) {
    if (game.house.Get<bool>("isSubmitted"))
      return Send(game, "voting/getSubmissionReward", {{"houseLvl", 0}});
    JSONObject views;
    for (const char* view : {"exterior", "floorplan", "room"})
      views.Set(view, JSONObject{{"fieldOfView", 40}});
    const JSONObject house{{"houseUniqueId", game.house.Text("houseUniqueId")}, {"votingCamera", views}};
    Send(game, "voting/submitHouse", {{"houseData", house}, {"houseLvl", 0}, {"anteValue", 1000}});
  }

  // A worker whose deadLines is 0 is a free slot and is left out. Positions in the result are
  // therefore not slots; SlotOf looks those up in the full list.
  std::vector<JSONObject> Jobs(const Game& game, const std::function<bool(const JSONObject&)>& which) {
    std::vector<JSONObject> jobs = game.house.Objects("workers");
    std::erase_if(jobs,
                  [&](const JSONObject& job) { return job.Get<int64_t>("deadLines") == 0 || !which(job); });
    return jobs;
  }

  void Renovate(Game& game) {
    auto isOver = [this](const JSONObject& job) { return job.Get<int64_t>("deadLines") <= now; };
    auto isHis = [&](const JSONObject& job) { return job.Text("playerCode") == game.player.code; };
    const auto done = Jobs(game, [&](const JSONObject& job) { return isHis(job) && isOver(job); });
    const auto running = Jobs(game, [&](const JSONObject& job) { return !isOver(job); });
    if (!done.empty() && Chance(60)) return Collect(game, done[0]);
    // Anybody's running job may be hastened, the partner's too, while only his own are collected.
    if (!running.empty() && Chance(50))
      return Hasten(game, running[static_cast<size_t>(Pick(0, std::ssize(running) - 1))]);
    constexpr size_t kContractors = 2;
    // His finished jobs count as well until they are collected.
    if (Jobs(game, isHis).size() < kContractors) Begin(game);
  }

  std::string SlotOf(const Game& game, const JSONObject& job) {
    // The position in his own picture, which may be out of date when the call arrives. The
    // requests carry the job's name beside it.
    const std::vector<JSONObject> jobs = game.house.Objects("workers");
    return std::to_string(std::ranges::find(jobs, NameOfJob(job), NameOfJob) - jobs.begin());
  }

  void Begin(Game& game) {
    // calledTimes keeps names distinct. A job of 10 minutes begun at 0 and one of 5 begun five
    // minutes later would both end at 600,000; after 7 and 9 calls they end at 600,007 and
    // 600,009.
    const std::string end = std::to_string(now + Pick(1, 40) * 60'000 + game.calledTimes);
    const JSONObject job{{"room", std::to_string(Pick(1, 4))},
                         {"type", std::to_string(Pick(2, 3))},
                         {"set", "0"},
                         {"collection", std::to_string(Pick(101, 103))},
                         {"deadLines", end},
                         {"originalDeadline", end},
                         {"playerCode", game.player.code}};
    if (!Jobs(game, [&](const JSONObject& one) { return PlaceOf(one) == PlaceOf(job); }).empty()) return;
    std::vector<JSONObject> jobs = game.house.Objects("workers");
    auto free =
        std::ranges::find(jobs, 0, [](const JSONObject& one) { return one.Get<int64_t>("deadLines"); });
    // insert makes older iterators invalid, so its result is used, from which the slot is reckoned
    // below.
    if (free == jobs.end()) free = jobs.insert(free, JSONObject());
    *free = job;
    const std::string slot = std::to_string(free - jobs.begin());
    game.house.Set("workers", jobs);
    const int64_t cost = Pick(1, 50) * 100;
    // Added before the server has agreed. Take subtracts it again if the answer has "begun".
    Increase(game.house, "investment", cost);
    Send(game, "purchaser/initiateRenovation",
         {{"renovation", job},
          {"renovationIndex", slot},
          {"capitalCost", cost},
          {"elbowGreaseCost", Pick(10, 100)}});
  }

  void Hasten(Game& game, JSONObject job) {
    const auto deadline = job.Get<int64_t>("deadLines");
    JSONObject request{{"renovationIndex", SlotOf(game, job)}, {"job", NameOfJob(job)}};
    if (Chance(60)) {
      // Ten minutes left are 600,000 / 182,000 = 3 in whole numbers, so 5 hearts.
      request.Set("heartsCost", 2 + (deadline - now) / 182'000);
      // "1" lies in the past and marks a job ended for hearts. CheckHouse expects the same from
      // the server.
      job.Set("deadLines", "1");
      return Send(game, "purchaser/rushRenovation", request);
    }
    const bool isGame = Chance(50);
    // A tenth of what is left is taken off: with ten minutes to go, nine remain.
    job.Set("deadLines", std::to_string(deadline - (deadline - now) / 10));
    request.Set("deadLines", job.Text("deadLines"));
    request.Set("miniGameType", "carpentry");
    request.Set("useTicket", isGame ? "True" : "False");
    Send(game, isGame ? "purchaser/rushRenovationWithMiniGame" : "purchaser/rushRenovationWithAd", request);
  }

  void Collect(Game& game, JSONObject job) {
    JSONObject request{{"renovationIndex", SlotOf(game, job)}, {"job", NameOfJob(job)}, {"gain", 1}};
    std::vector<JSONObject> places = game.house.Objects("renovations");
    // The request carries all places, the others as he sees them, perhaps without work his partner
    // has collected since. CheckHouse makes sure that such an old view does not undo it.
    for (JSONObject& place : places) {
      if (place.Text("r") == job.Text("room") && place.Text("t") == job.Text("type"))
        place.Set("c", job.Text("collection") + "|100");
    }
    request.Set("renovations", places);
    Send(game, "reward/newCollectRenovation", request);
    // Last, because the slot, the name and the new look are all read from the job.
    job.Clear();
  }

  // ---- ... with a house on the market

  void List(Game& game) {
    // The sale is entered in the picture before Send, which copies listExpiration from there. That
    // value tells this listing from earlier ones.
    game.house.Set("isSelling", true);
    game.house.Set("biddingWarStatus", 0);
    game.house.Set("listExpiration", now + 4 * kHour);
    game.house.Set("offers", std::vector<JSONValue>());
    for (int i = 0; i < 3; ++i) AddBuyer(game);
    Send(game, "offer/listHouse", {{"offers", game.house.Objects("offers")}});
    TellOffers(game);
  }

  std::string AddBuyer(Game& game) {
    constexpr size_t kMost = 7;
    std::vector<JSONObject> offers = game.house.Objects("offers");
    // The list is sorted, so the lowest offer makes room. The new buyer comes in even if he offers
    // less.
    if (offers.size() >= kMost) {
      game.goers.push_back(NameOfBuyer(offers.back()));
      offers.pop_back();
    }
    const JSONObject buyer{{"familyID", Pick(1, 100'000)},
                           {"offerValue", game.house.Get<int64_t>("investment") * Pick(90, 150) / 100},
                           {"offerStartTime", now},
                           {"offerEndTime", now + kHour}};
    offers.push_back(buyer);
    SetOffers(game, offers);
    return NameOfBuyer(buyer);
  }
  void SetOffers(Game& game, std::vector<JSONObject> offers) {
    // Highest first, and equal offers keep their order. Accept relies on this when it takes the
    // first; AddBuyer, Reject and Fight when they drop the last.
    std::ranges::stable_sort(offers, std::greater(),
                             [](const JSONObject& one) { return one.Get<int64_t>("offerValue"); });
    game.house.Set("offers", offers);
  }

  void TellOffers(Game& game, const std::string& paidBuyer = {}) {
    // The picture and the request get the same time, by which Hear later decides whether the
    // server's list is newer.
    game.house.Set("lastUpdateOfferTimestamp", now);
    Send(game, "offer/updateOfferAndLegacyOffers",
         {{"offers", game.house.Objects("offers")},
          {"biddingWarStatus", game.War()},
          {"lastUpdateOfferTimestamp", now}},
         paidBuyer);
  }

  void Sell(Game& game) {
    if (game.IsSending("offer/rushOfferWithHearts") || game.IsSending("offer/acceptOffer"))
      return;  // nobody comes or leaves before that is settled
    if (game.War() >= kAtWar) return Fight(game);
    const bool isOver = game.house.Get<int64_t>("listExpiration") < now;
    if (isOver || Chance(3)) {
      game.house.Set("isSelling", false);
      game.house.Set("offers", std::vector<JSONValue>());
      return Send(game, "offer/stopListingHouse", {});
    }
    if (Chance(5)) {
      game.house.Set("biddingWarStatus", kAtWar);
      return TellOffers(game);
    }
    if (Chance(6)) return Accept(game);
    if (Chance(30)) {
      AddBuyer(game);
      return TellOffers(game);
    }
    if (Chance(10)) return Reject(game);
    // The buyer got for hearts is added by Take, once the answer shows that the payment went
    // through. The one for an advertisement comes at once and is named in the call as paid for.
    const JSONObject offers{{"offers", game.house.Objects("offers")}, {"price", 100}};
    if (Chance(70)) return Send(game, "offer/rushOfferWithHearts", offers);
    const std::string buyer = AddBuyer(game);
    Send(game, "offer/rushOfferWithAds", {{"offers", game.house.Objects("offers")}}, buyer);
    TellOffers(game);
  }

  void Reject(Game& game) {
    std::vector<JSONObject> offers = game.house.Objects("offers");
    // The only buyer is never sent away.
    if (offers.size() < 2) return;
    const JSONObject buyer = offers.back();
    offers.pop_back();
    game.house.Set("offers", offers);
    game.goers.push_back(NameOfBuyer(buyer));
    Send(game, "offer/rejectOffer",
         {{"offerTimeStamp", buyer.Text("offerStartTime")}, {"offerValue", buyer.Text("offerValue")}});
  }

  // They bid against each other, and one after the other gives up.
  void Fight(Game& game) {
    std::vector<JSONObject> offers = game.house.Objects("offers");
    if (offers.size() < 2) {
      game.house.Set("biddingWarStatus", kWarOver);
      return Accept(game);
    }
    // One buyer goes per step, and nothing is sent. They gather in goers until TellOffers in
    // Accept passes them on.
    game.goers.push_back(NameOfBuyer(offers.back()));
    offers.pop_back();
    game.house.Set("offers", offers);
  }

  void Accept(Game& game) {
    const std::vector<JSONObject> offers = game.house.Objects("offers");
    if (offers.empty()) return;
    // Goes ahead of the acceptance, so that the server hears the final offers first.
    TellOffers(game);
    Send(game, "offer/acceptOffer",
         {{"profit", offers[0].Get<int64_t>("offerValue") - game.house.Get<int64_t>("investment")}});
  }

  // ---- What an answer means to the game

  void Take(Game& game, const Sent& sent) {
    const JSONObject &answer = *sent.answer, &request = sent.request;
    std::vector<JSONObject> jobs = game.house.Objects("workers");
    auto job = std::ranges::find(
        jobs, request.Has("renovation") ? NameOfJob(request.Object("renovation")) : request.Text("job"),
        NameOfJob);
    if (answer.Has("begun") && job != jobs.end()) {
      // The renovation did not come about, so what Begin had entered in advance is undone and the
      // slot is free again.
      Increase(game.house, "investment", -request.Get<int64_t>("capitalCost"));
      job->Clear();
    }
    // The server's deadline replaces his own reckoning, except where he has meanwhile paid to end
    // the job: an answer to an earlier call must not make it run again.
    if (answer.Has("deadLines") && job != jobs.end() && job->Text("deadLines") != "1")
      job->Set("deadLines", answer.Text("deadLines"));
    if (answer.Has("profit") || answer.Has("player")) game.house = {};  // sold, or another than he thought
    // AddBuyer runs before the body of TellOffers, as its argument, so the list that is sent
    // includes the new buyer.
    if (sent.path == "offer/rushOfferWithHearts" && !answer.Has("userVirtualCurrency") && game.IsSelling())
      TellOffers(game, AddBuyer(game));
  }

  // ---- What it means to everybody

  void Count(Game& game, const Sent& sent, const JSONObject& answer) {
    const JSONObject& request = sent.request;
    const std::string &path = sent.path, job = request.Text("job");
    // An answer that brings balances instead means the thing was not done, and nothing is charged.
    const bool isDone = !answer.Has("userVirtualCurrency");
    if (path == "purchaser/buyHouse") {
      deeds_[answer.Text("houseUniqueId")] = {.cost = request.Get<int64_t>("housePrice")};
      CapitalFor(game) -= request.Get<int64_t>("housePrice");
    }
    // Takes the entries for a house that is no longer in the books. They are lost with it, while
    // balances are still counted.
    Deed gone;
    const auto found = deeds_.find(request.Text("houseUniqueId"));
    Deed& deed = found == deeds_.end() ? gone : found->second;
    if (path == "purchaser/initiateRenovation" && isDone) {
      const JSONObject begun = request.Object("renovation");
      deed.jobs.emplace(NameOfJob(begun), begun);
      deed.cost += request.Get<int64_t>("capitalCost");
      CapitalFor(game) -= request.Get<int64_t>("capitalCost");
      game.elbowGrease -= request.Get<int64_t>("elbowGreaseCost");
    } else if (path == "purchaser/rushRenovation" && isDone) {
      game.hearts -= request.Get<int64_t>("heartsCost");
      // The job must be one begun and not collected, and insert fails if hearts were already paid
      // for it.
      Must(deed.jobs.contains(job) && deed.hastened.insert(job).second, "nobody pays for a job that is over");
    } else if (path == "purchaser/rushRenovationWithMiniGame") {
      const int64_t before = std::exchange(game.tickets, answer.Get<int64_t>("tickets"));
      // Either nothing was taken, or exactly one ticket for a job that nobody had ended by paying.
      Must(game.tickets == before || (game.tickets == before - 1 && !deed.hastened.contains(job)),
           "a ticket is for a job under way");
    } else if (path == "reward/newCollectRenovation" && !answer.Has("collected") && deed.jobs.contains(job)) {
      // The look comes from the job as it was begun, not from the places in the request.
      deed.looks[PlaceOf(deed.jobs[job])] = deed.jobs[job].Text("collection");
      deed.jobs.erase(job);
    } else if (path == "offer/rushOfferWithHearts" && isDone) {
      game.hearts -= request.Get<int64_t>("price");
    } else if (path == "voting/submitHouse") {
      Submit(game, request.Text("houseUniqueId"), answer.Object("houseData"));
    } else if (path == "voting/getSubmissionReward") {
      Showcase& showcase = showcases_[awaited_[game.player.code]];
      if (now + 60'000 < showcase.end) return;  // his clock may be ahead by that much
      // The wager is set to 0 as it is paid out, so the second partner's call adds nothing. A
      // wager of 1000 with a multiplier of 2 brings 2000. A player without a showcase gets an
      // empty one here, which adds 0 as well.
      capital_ += std::exchange(showcase.wager, 0) * answer.Get<int64_t>("anteValueMultiplier");
    } else if (answer.Has("profit") && !areShared_) {
      game.capital += deed.cost + answer.Get<int64_t>("profit");
      deeds_.erase(found);
    } else if (path.starts_with("offer/") && request.Text("listExpiration") == deed.listing) {
      // Only for the listing under way: a late call from an earlier sale neither brings a paid
      // buyer nor releases one.
      if (!sent.paidBuyer.empty()) deed.paidBuyers.insert(sent.paidBuyer);
      for (const std::string& buyer : sent.goers) deed.paidBuyers.erase(buyer);
    }
  }

  // For both partners, by whoever was quicker.
  void Submit(const Game& game, const std::string& house, const JSONObject& shown) {
    // The partner's submission of the same house is answered too, but the wager leaves the squad's
    // capital only once.
    if (showcases_.contains(house)) return;
    showcases_[house] = {shown.Get<int64_t>("anteValue"), shown.Get<int64_t>("votingEndTime")};
    capital_ -= showcases_[house].wager;
    for (const auto& partner : GroupOf(game).Get<Texts>("groupMembers")) awaited_[partner] = house;
  }

  // A house that is gone has brought what the partners hear.
  void CountEndOf(const std::string& id, const Deed& deed) {
    const JSONObject groups = Groups();
    for (const std::string& name : groups.Names()) {
      if (groups.Object(name).Text("houseUniqueId") != id) continue;
      // Cost and profit come back together. Open jobs are allowed only if the event ended in some
      // other way than by completion.
      capital_ += deed.cost + groups.Object(name).Get<int64_t>("profit");
      Must(deed.jobs.empty() || groups.Object(name).Text("eventStatus") != "_COMPLETED",
           "no house is sold while somebody works on it");
    }
  }

  // ---- What must always hold

  void Check(Game& caller) {
    if (!areShared_ && !deeds_.empty()) CheckHouse(HouseOf(caller), deeds_.begin()->second);
    for (auto deed = deeds_.begin(); areShared_ && deed != deeds_.end();) {
      const JSONObject house = House(deed->first);
      if (!house.Has("houseUniqueId")) {
        CountEndOf(deed->first, deed->second);
        deed = deeds_.erase(deed);
      } else {
        CheckHouse(house, deed->second);
        ++deed;
      }
    }
    // Must be taken before ReadPurse, which overwrites the game's own figures with the server's.
    // After it both texts come from the same fields.
    const std::string told = Balances(caller, capital_);
    ReadPurse(caller);
    const std::string truth = Balances(caller, Capital());
    Must(truth == told, fmt::format("balances are what the answers have said: {}, but {}", told, truth));
  }

  static void ReadPurse(Game& game) {
    const JSONObject purse =
        game.player.Call("api/virtualcurrency", {{"type", "ht"}}).Object("userVirtualCurrency");
    game.hearts = purse.Get<int64_t>("ht");
    game.elbowGrease = purse.Get<int64_t>("sw");
    game.capital = purse.Get<int64_t>("ch");
  }
  static std::string Balances(const Game& game, int64_t squads) {
    return fmt::format("{} hearts, {} elbow grease, {} capital, {} of the squad's", game.hearts,
                       game.elbowGrease, game.capital, squads);
  }

  void CheckHouse(const JSONObject& house, Deed& deed) {
    Must(house.Get<int64_t>("investment") == deed.cost, "the house has cost what was paid");
    for (const JSONObject& place : house.Objects("renovations")) {
      // A place that nobody has finished yet may look like anything. The bar after the look makes
      // the whole name count, so "10" does not pass for "101"; what follows the bar is free.
      auto look = deed.looks.find(place.Text("r") + "/" + place.Text("t"));
      Must(look == deed.looks.end() || place.Text("c").starts_with(look->second + "|"),
           "work that was collected stays done: " + place.ToText());
    }
    for (const JSONObject& job : house.Objects("workers"))
      Must(!deed.hastened.contains(NameOfJob(job)) || job.Text("deadLines") == "1",
           "a job is over as soon as somebody has paid for that: " + NameOfJob(job));
    const std::set<std::string> jobs = Names(house.Objects("workers"), NameOfJob),
                                buyers = Names(house.Objects("offers"), NameOfBuyer);
    // One way only: the house may show jobs that the books do not have, but each job in the books
    // must be there.
    for (const auto& [name, job] : deed.jobs) Must(jobs.contains(name), "no job gets lost: " + name);
    const std::string listing = house.Get<bool>("isSelling") ? house.Text("listExpiration") : "";
    // A new listing, or the end of one, releases the paid buyers of the old.
    if (std::exchange(deed.listing, listing) != listing) deed.paidBuyers.clear();
    for (const std::string& buyer : deed.paidBuyers)
      Must(buyers.contains(buyer), "whoever was paid for stays: " + buyer);
  }

  std::mt19937_64 luck_;
  bool areShared_;
  std::vector<Game> games_;
  std::string squad_;
  int64_t capital_ = 0;  // of the squad, by what the answers have said
  std::map<std::string, Deed> deeds_;
  struct Showcase {
    int64_t wager = 0, end = 0;
  };
  std::map<std::string, Showcase> showcases_;   // by house
  std::map<std::string, std::string> awaited_;  // the house whose showcase a player took part in
  std::deque<std::string> diary_;
};

TEST(PartnersTest, LoseNothing) {
  const char* wanted = std::getenv("CASMORA_SEEDS");  // "1000" or "417-417"
  const std::string seeds = wanted ? wanted : "9";
  // Without a dash, npos + 1 wraps to 0 and the whole text is the last seed: "1000" runs 1 to
  // 1000. In "417-417" stoull stops at the dash, so first and last are both 417. Text that is no
  // number throws before any story begins.
  const size_t dash = seeds.find('-');
  const uint64_t last = std::stoull(seeds.substr(dash + 1)),
                 first = dash == seeds.npos ? 1 : std::stoull(seeds);
  for (uint64_t seed = first; seed <= last; ++seed) {
    // A fresh folder for each seed, declared before the story so that it is destroyed after it.
    Folder folder;
    // Seed 3 gives one player alone, seed 1 two partners and seed 2 three.
    Story story(seed, 1 + static_cast<int>(seed % 3), folder.path);
    try {
      story.Play(400);
    } catch (const std::exception& broken) {
      std::string diary;
      for (const std::string& line : story.Diary()) diary += line + "\n";
      // The failure is recorded and the next seed still runs. The seed in the message is enough to
      // play the same story alone.
      ADD_FAILURE() << "seed " << seed << ": " << broken.what() << "\n" << diary;
    }
  }
}

}  // namespace
}  // namespace server
