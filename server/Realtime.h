#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/Backend.h"

namespace server {

// The tree of what players see of each other: who is online, squads, chats, shared houses. A client goes
// online, listens to nodes and collects what happened. Any thread may call.
class Realtime {
 public:
  // Keeps what a client writes, and publishes it.
  using Store =
      std::function<void(const std::string& playerCode, const std::string& path, engine::JSONValue value)>;
  Realtime(engine::JSONObject tree, std::function<int64_t()> clock, Store store);

  // What listeners hear, as {key: value}: the last segment of the node's path and the whole node.
  struct Event {
    std::string listener;
    std::string key;
    engine::JSONValue value;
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

  // Value hears the node at once, Added its existing children (the last ones); both in the next Take.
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

 private:
  struct Listener {
    std::string id, path;
    Kind kind;
  };
  struct Client {
    std::string playerCode;
    std::function<void()> wake;
    uint64_t number = 0;  // in the order in which they came
    std::vector<Listener> listeners;
    std::vector<std::pair<std::string, std::optional<engine::JSONValue>>> onDisconnect;
    std::vector<Event> events;
    size_t waiting = 0;  // bytes of text in them

    void Add(const std::string& listener, const std::string& key, const engine::JSONValue& value);
    bool IsLost() const;
  };
  // What a listener is about to hear: a child of its node, or the node itself. One operation tells each once.
  struct News {
    Client* client;
    const Listener* listener;
    std::string key;
    engine::JSONValue last;  // of a removed child
  };

  engine::JSONValue At(std::string_view path) const;
  void Put(std::string_view path, engine::JSONValue value);
  bool MayRead(std::string_view playerCode, std::string_view path) const;
  bool IsPartner(std::string_view playerCode, std::string_view channel) const;
  void Apply(const Change& change, std::vector<News>& news);
  void Deliver(const News& news);

  std::optional<std::string> SupernumeraryOf(const std::string& playerCode);

  std::mutex mutex_;
  engine::JSONObject tree_;
  std::map<std::string, Client, std::less<>> clients_;
  uint64_t lastNumber_ = 0;
  std::function<int64_t()> clock_;
  Store store_;
};

}  // namespace server
