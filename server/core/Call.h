#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/Backend.h"
#include "server/core/Content.h"
#include "server/core/Documents.h"
#include "server/core/Newcomers.h"
#include "server/core/Random.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

// No balance, price or profit comes near it; sums of a few stay far from the end of the numbers.
constexpr int64_t kLargestAmount = 1'000'000'000'000'000;

// An account as it is stored.
struct Account {
  JSONObject document;

  std::string Id() const { return document.Text("playerId"); }
  std::string Code() const { return document.Text("playerCode"); }
  JSONObject Section(std::string_view name) const { return document.Object("userData").Object(name); }
  JSONObject Profile() const { return Section("profile"); }
  JSONObject Private() const { return document.Object("server"); }  // what the game never sees
  bool HasFeature(std::string_view name) const {                    // the roads open them
    return Profile().Object("featureUnlocks").Get<bool>(name);
  }
  int HouseLevel() const { return Profile().Get<int>("houseLvl"); }
  int Contractors() const { return Section("houseData").Get<int>("numberOfWorkers"); }
};

// One operation under way: all that its function works with. What it changes in the account, or in any other
// document, is stored when it returns; a refusal leaves everything as it was.
struct Call {
  const Settings& settings;
  const Content& content;
  Documents& documents;
  Random& random;
  Realtime& tree;
  int64_t now;  // ms since 1970
  std::string path;
  const Headers& headers;
  const std::string& network;  // from which the call comes; empty for this machine
  Newcomers& newcomers;
  bool mayStore;  // else the disk is full, and all that the call changes is forgotten
  JSONObject request;
  JSONObject failures;          // by path: refusals that a test has planned
  Account account;              // the caller's
  std::vector<Change> changes;  // of the realtime tree, in the order in which others shall see them
  std::optional<JSONObject> sharedHouse =
      {};  // the one that the call is about, when partners own it together

  // An amount that the caller pays or reports. Negative and absurd ones are refused.
  int64_t Amount(std::string_view name) const;
  // A record that may arrive as an object or as its JSON text.
  JSONObject Record(std::string_view name) const;
};

class Refused : public std::runtime_error {
 public:
  explicit Refused(const std::string& why, std::string status = "_FAILED", std::string errorType = {},
                   int http = 200)
      : std::runtime_error(why), status(std::move(status)), errorType(std::move(errorType)), http(http) {}

  std::string status, errorType;
  int http;
};

inline void Require(bool condition, const char* otherwise) {
  if (!condition) throw Refused(otherwise);
}

// An answer with these members.
JSONObject Success(std::initializer_list<std::pair<std::string, JSONValue>> members = {});

// Adds an entry unless the list has it; false when it had.
bool AddOnce(JSONObject object, std::string_view list, const JSONValue& entry);
bool Contains(const JSONObject& object, std::string_view list, const JSONValue& entry);
void Append(JSONObject object, std::string_view list, JSONValue entry);
void Delete(JSONObject object, std::string_view list, const JSONValue& entry);
void Increase(JSONObject object, std::string_view number, int64_t by = 1);

// What somebody sends. Nothing when it can't be read, or is nested so deeply that it was made to do harm.
std::optional<JSONObject> ParseFromOutside(std::string_view text);

// Every member of `patch` replaces the one of the same name, objects member by member; null removes it.
void Merge(JSONObject target, const JSONObject& patch);
// Adds what `target` lacks, objects member by member.
void Complete(JSONObject target, const JSONObject& values);

}  // namespace server
