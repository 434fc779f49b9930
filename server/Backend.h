#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/Settings.h"

namespace server {

class DataFolder;
class Realtime;

struct IgnoreCase {
  using is_transparent = void;
  bool operator()(std::string_view a, std::string_view b) const;
};
using Headers = std::map<std::string, std::string, IgnoreCase>;

// In bytes. The largest house needs half of it.
constexpr size_t kLargestBody = 64 << 10;

struct Request {
  std::string path;  // below the address: "cloudscript/purchaser/buyHouse"
  Headers headers;
  std::string body;
  std::string network = {};  // from which it comes; empty for this machine
};

struct Answer {
  int http = 200;
  std::string contentType = "text/plain";
  std::string body;
  std::filesystem::path file = {};  // its content is the body
};

// A change of the realtime tree; a null value deletes the node.
struct Change {
  std::string path;
  engine::JSONValue value;
};

struct Result {
  Answer answer;
  std::vector<Change> changes;  // for Tree().Publish, once the caller has his answer; see TellChanges
};

// Everything that the game asks of its server: accounts, rewards, what changes by day, and players' view of
// each other. It runs in the game's own process or behind casmora-server.
class Backend {
 public:
  // Throws FolderInUse or CantStore for the folder of the accounts, and other errors when the data files
  // don't hold together.
  explicit Backend(Settings settings);
  ~Backend();

  // One operation. It is on the disk before this returns. Any thread may call it.
  Result Handle(const Request& request);
  bool AsksOthers(const Request& request) const;  // somebody else's server, which may take its time

  // With several callers at once the changes go this way, in the order in which they were stored. Results
  // come without any then.
  void TellChanges(std::function<void(std::vector<Change>)> tell);
  // What the player's company does by itself, for Tree().Publish. Only at home.
  std::vector<Change> KeepCompany();

  DataFolder& Folder();

  // The realtime tree, and a client's way into it: his id there, or nothing when another device has logged
  // in.
  Realtime& Tree();
  std::string GoOnline(const std::string& playerId, const std::string& udid, std::function<void()> wake = {});

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

}  // namespace server
