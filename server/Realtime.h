#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/Backend.h"

namespace server {

// What two partners share, their chat and their house, is named after their group: so it tells who they are.
inline std::string SharedName(std::string_view guildId, std::string_view groupId) {
  return std::string(guildId) + "-" + std::string(groupId);
}

// The tree of what players see of each other: who is online, squads, chats, shared houses. A client goes
// online, listens to nodes and collects what happened. Any thread may call.
class Realtime {
 public:
  // Keeps what a client writes, and publishes it.
  using Store =
      std::function<void(const std::string& playerCode, const std::string& path, engine::JSONValue value)>;
  Realtime(engine::JSONObject tree, std::function<int64_t()> clock, Store store);

  // What listeners hear, as {key: value}: the last segment of the node's path and the whole node. All who
  // hear the same share one value, so nobody may change it.
  struct Event {
    std::string listener;
    std::string key;
    engine::JSONValue value;
    std::shared_ptr<const std::string> text;  // the value as it is sent
  };
  enum class Kind { Value, Added, Changed, Removed };

  // Clients come through Backend::GoOnline. `wake` is called when there is something to take, and when the
  // client is offline; it must not call back. Of a player's connections only the latest stay.
  std::string Connect(std::string playerCode,
                      std::function<void()> wake = {});  // the client's id from here on
  void GoOffline(const std::string& client);             // does its on-disconnect writes, ends its listeners
  void Close();                                          // everybody goes offline
  bool IsOnline(const std::string& client);              // not when too much waits for it: it may come back
  bool Belongs(const std::string& client, std::string_view playerCode);

  // Value hears the node at once, Added its existing children (the last ones); both in the next Take. Whoever
  // has no right to the node yet hears them as soon as he gets it.
  // False for a client that is not online, or has too many listeners.
  bool Listen(const std::string& client, const std::string& listener, std::string path, Kind kind,
              size_t last = 100);
  void Unlisten(const std::string& client, const std::string& listener);
  engine::JSONValue Read(std::string_view playerCode, std::string_view path);

  // A client writes only its own online status; anything else is refused with false.
  static bool MayWrite(std::string_view playerCode, std::string_view path);
  bool Write(const std::string& client, const std::string& path, engine::JSONValue value);
  // Without a value the time of the disconnect is written.
  bool OnDisconnect(const std::string& client, std::string path, std::optional<engine::JSONValue> value);

  void Publish(const std::vector<Change>& changes);  // of one operation, in their order
  std::vector<Event> Take(const std::string& client);

  // For the backend itself, which has a right to everything: calls `look` for each child of a node. It must
  // be quick, and neither keep nor change what it sees.
  void ForEach(std::string_view path,
               const std::function<void(const std::string& name, const engine::JSONObject& child)>& look);

 private:
  struct Client {
    std::string playerCode;
    std::function<void()> wake;
    uint64_t number = 0;                           // in the order in which they came
    std::map<std::string, std::string> listeners;  // their paths, by id
    std::vector<std::pair<std::string, std::optional<engine::JSONValue>>> onDisconnect;
    std::vector<Event> events;
    size_t waiting = 0;  // bytes of text in them

    void Add(Event event);
    bool IsLost() const;
    void Lose();
  };
  struct Listener {
    Client* client;
    std::string id;
    Kind kind;
    size_t last;
  };
  // Everybody who listens to the same node.
  struct Audience {
    std::string path;
    std::vector<Listener> listeners;
  };
  // What an audience is about to hear: a child of its node, or the node itself.
  struct News {
    Audience* audience;
    Kind kind;
    std::string key;
    engine::JSONValue last = {};           // of a removed child
    std::set<const Client*> mayHear = {};  // of its removal: who had the right when it was there
  };
  class Telling;  // one operation tells each of them once

  engine::JSONValue At(std::string_view path) const;
  void Put(std::string_view path, engine::JSONValue value);
  bool MayRead(std::string_view playerCode, std::string_view path) const;
  bool IsPartner(std::string_view playerCode, std::string_view sharedName) const;
  std::vector<Audience*> Concerned(std::string_view path);
  std::vector<Audience*> Below(std::string_view path);
  void Apply(const Change& change, Telling& telling);
  void Deliver(const News& news);
  void LoseListeners(const std::vector<Change>& changes);
  void Introduce(const Audience& audience, const Listener& listener);
  void Remove(const std::string& path, const Client& client, const std::string* listener);
  std::optional<std::string> SupernumeraryOf(const std::string& playerCode);

  std::mutex mutex_;
  engine::JSONObject tree_;
  std::map<std::string, Audience, std::less<>> audiences_;  // by path
  std::map<std::string, Client, std::less<>> clients_;
  std::unordered_map<std::string, std::map<uint64_t, std::string>> clientsOf_;  // by player, the oldest first
  uint64_t lastNumber_ = 0;
  std::function<int64_t()> clock_;
  Store store_;
};

}  // namespace server
