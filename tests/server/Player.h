// A player at his game: signs what he sends and opens what comes back.
#pragma once
#include <functional>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/crypto/WebToken.h"
#include "engine/json/JSONObject.h"
#include "server/Backend.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

using Transport = std::function<Answer(const Request&)>;

// Somebody who would pay any price.
inline std::vector<JSONObject> SomeBuyers() {
  // Two thousand million is near the top of what a signed 32-bit number holds (2,147,483,647), so
  // the offer fits there too.
  return {{{"offerValue", 2'000'000'000}, {"offerStartTime", 0}, {"offerEndTime", 0}}};
}

// Call wraps Send: it signs the members, passes them through `transport` and opens the reply.
// Login keeps `id` and `token`, and Send adds the id to later requests. The order of the fields
// matters, since tests build a Player by position: transport, udid, id, token.
struct Player {
  Transport transport;
  std::string udid = "dev-1";
  std::string id = {}, token = {};
  JSONObject login = {};  // the last login reply

  Answer Send(const std::string& path, JSONObject members) const {
    // Members that the caller gives win over the player's own. Before the first login `id` is
    // empty, and no playerId is sent.
    if (!id.empty() && !members.Has("playerId")) members.Set("playerId", id);
    if (!members.Has("udid")) members.Set("udid", udid);
    // The keys are those of default Settings, so the server must run with the same ones. Home
    // leaves them as they are.
    Settings settings;
    Headers headers{{"apptoken", settings.signingKey}, {"CloudToken", settings.initToken}};
    std::string signedText = engine::WebToken::Sign(members.ToText(), settings.signingKey);
    // The signed text goes between the quotes unescaped, which holds as long as it has no quote or
    // backslash in it.
    return transport({path, headers, R"({"token":")" + signedText + "\"}"});
  }

  JSONObject Call(const std::string& path, JSONObject members = {}) const {
    Answer answer = Send(path, std::move(members));
    // Only the HTTP status throws. A refusal with status 200 comes back as an ordinary object, and
    // the caller has to look at its "status".
    if (answer.http != 200) throw std::runtime_error(path + " answered " + std::to_string(answer.http));
    return JSONObject::Parse(engine::WebToken::Open(answer.body, Settings().signingKey, 0));
  }

  // Lists the first city's house and takes the best offer.
  JSONObject Sell(int64_t profit) const {
    // The reply to the listing is dropped, so a refusal there shows only in what acceptOffer
    // answers.
    Call("offer/listHouse", {{"houseIndex", "0"}, {"offers", SomeBuyers()}});
    return Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", profit}});
  }

  JSONObject Login() {
    // The first login sends an empty accountToken. Later ones send the token of the last success,
    // and Send adds the playerId.
    login = Call("api/login",
                 {{"accountToken", token}, {"platform", "android"}, {"lastAppVersion", "4.3.0.119745"}});
    // After a failure `id` and `token` keep their old values, while `login` already holds the
    // failed reply.
    if (login.Text("status") != "_SUCCESS") return login;
    id = login.Object("player").Text("playerId");
    token = login.Text("accountToken");
    return login;
  }

  int64_t Balance(const std::string& currency) const {
    // The request says "ht" for whatever currency is wanted. The reply carries the balances by
    // name, and `currency` picks one of them.
    return Call("api/virtualcurrency", {{"type", "ht"}}).Object("userVirtualCurrency").Get<int64_t>(currency);
  }
};

inline Transport In(Backend& backend) {
  // The backend is held by reference, so it must outlive each Player that uses this transport.
  return [&backend](const Request& request) { return backend.Handle(request).answer; };
}

// In milliseconds since 1970: 1,700,049,600 seconds are 19,676.5 days, and the half makes it noon
// in UTC.
constexpr int64_t kNoon = 1'700'049'600'000;  // of a Wednesday

// A backend in memory, at noon; `now` moves its clock.
struct Home {
  explicit Home(bool debug = false, std::filesystem::path data = {}, std::filesystem::path content = {},
                bool hasTrialShop = true) {
    settings.data = std::move(data);
    // An empty `content` keeps the default folder of Settings, while `data` replaces its default
    // even when empty.
    if (!content.empty()) settings.content = std::move(content);
    settings.debug = debug;
    settings.hasTrialShop = hasTrialShop;
    settings.seed = 7;
    // The lambda holds `this`, so a Home must stay where it was built. Tests that need to replace
    // one keep it behind a unique_ptr.
    settings.clock = [this] { return now; };
    // Comes last, because the backend is built from the finished settings.
    backend = std::make_unique<Backend>(settings);
  }

  // Give each player of a test his own udid, as in "dev-1" and "dev-2". The result of the login
  // isn't checked here.
  Player NewPlayer(const std::string& udid = "dev-1") {
    Player player{In(*backend), udid};
    player.Login();
    return player;
  }

  // Who has opened every feature already. Needs `debug`.
  Player OldPlayer(const std::string& udid = "dev-1") {
    Player player = NewPlayer(udid);
    player.Call("debug/unlockFeatures", {{"token", settings.debugToken}});
    return player;
  }

  // Declared before `backend`, so the time the clock reads is set before the backend is built and
  // is still there while it is destroyed.
  int64_t now = kNoon;
  Settings settings;
  std::unique_ptr<Backend> backend;
};

// Of a purchase for real money.
inline JSONObject Receipt(const std::string& product) {
  // The transaction is "t1" each time, so two receipts of one test share their id.
  return {{"TransactionID", "t1"}, {"productId", product}};
}

// Three neighborhoods share a houseIndex: 1 to 3 give 0, and 4 gives (4 - 1) / 3 = 1. SomeJob and
// SomeResult fit the house with the default arguments, so change them together.
inline JSONObject SomeHouse(int neighborhood = 1, int64_t price = 54'000) {
  return {{"housePrice", std::to_string(price)},
          {"houseIndex", std::to_string((neighborhood - 1) / 3)},
          {"template", "House01"},
          {"style", "craftsman"},
          {"houseOwned", JSONObject{{"x", neighborhood}, {"y", 13}}},
          {"originalSeed", "4711"},
          {"isSharedHouse", "False"},
          {"problemAreas", std::vector<JSONObject>{{{"x", 1}, {"y", 0}, {"z", 2}, {"w", 1}}}},
          {"needImprovements", std::vector<JSONValue>()},
          {"renovations", std::vector<JSONObject>{{{"r", 1}, {"t", 2}, {"s", 0}, {"c", "d0|0"}}}},
          {"styles", std::vector<std::string>{"craftsman"}}};
}

// The job is in neighborhood 1, house 13, which are x and y of SomeHouse. Its room 1, type 2 and
// set 0 are r, t and s of the renovation there. Both deadlines start out equal.
inline JSONObject SomeJob(int64_t deadline, int64_t cost, int slot = 0) {
  std::string ends = std::to_string(deadline);
  return {{"renovation", JSONObject{{"neighborhood", "1"},
                                    {"house", "13"},
                                    {"room", "1"},
                                    {"type", "2"},
                                    {"set", "0"},
                                    {"multiplier", "1"},
                                    {"collection", "101"},
                                    {"deadLines", ends},
                                    {"originalDeadline", ends},
                                    {"renovationTime", "30000"},
                                    {"hadEvents", "27002"},
                                    {"exp", "360"}}},
          {"houseIndex", "0"},
          {"renovationIndex", std::to_string(slot)},
          {"capitalCost", std::to_string(cost)},
          {"elbowGreaseCost", "100"},
          {"skillId", "PAM02001"},
          {"houseUniqueId", ""},
          {"isSharedHouse", "False"}};
}

// The same renovation as in SomeHouse after the job: "c" goes from "d0|0" to "101|0", where 101 is
// the collection of SomeJob.
inline JSONObject SomeResult(int slot = 0) {
  return {{"houseIndex", "0"},
          {"renovationIndex", std::to_string(slot)},
          {"renovations", std::vector<JSONObject>{{{"r", 1}, {"t", 2}, {"s", 0}, {"c", "101|0"}}}},
          {"predictedGain", "7000"},
          {"investment", "55500"},
          {"jobs", "1"},
          {"updateSkill", JSONObject{{"key", ""}}},
          {"unlockedSkillNames", std::vector<std::string>()},
          {"isSharedHouse", "False"}};
}

}  // namespace server
