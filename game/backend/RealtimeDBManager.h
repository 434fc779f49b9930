#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// The way on which changes come. A backend in the game's own process has a shorter one.
struct RealtimeLink {
  struct Event {
    std::string listener, key;
    JSONValue value;
  };
  std::function<std::string(const std::string& playerId, const std::string& udid)>
      goOnline;  // gives the client's id
  std::function<void(const std::string& client)> goOffline;
  std::function<std::vector<Event>(const std::string& client)> take;
  std::function<void()> publishAnswered;  // what calls have changed whose answers have been taken
};

// What players see of each other: a tree of values that tells of its changes. Listeners hear {key: value}:
// the last part of the node's path, and the node. They come to know the present state first, and after a
// break only what has changed meanwhile.
class RealtimeDBManager {
 public:
  using Handler = std::function<void(const JSONObject&)>;
  enum class Kind { Value, Added, Changed, Removed };

  static void AddValueChangedHandler(const std::string& path, Handler handler) {
    Add(Kind::Value, path, handler);
  }
  static void AddChildAddedHandler(const std::string& path, Handler handler) {
    Add(Kind::Added, path, handler);
  }
  static void AddChildChangedHandler(const std::string& path, Handler handler) {
    Add(Kind::Changed, path, handler);
  }
  static void AddChildRemovedHandler(const std::string& path, Handler handler) {
    Add(Kind::Removed, path, handler);
  }
  static void RemoveAllValueChangedHandlers(const std::string& path) { RemoveAll(Kind::Value, path); }
  static void RemoveAllChildAddedHandlers(const std::string& path) { RemoveAll(Kind::Added, path); }
  static void RemoveAllChildChangedHandlers(const std::string& path) { RemoveAll(Kind::Changed, path); }
  static void RemoveAllChildRemovedHandlers(const std::string& path) { RemoveAll(Kind::Removed, path); }
  static void RemoveAllHandlers(const std::string& path);
  static void GetValueAsync(const std::string& path, Handler handler);
  // Whoever listens to this value has heard how it is since the last break.
  static bool IsUpToDate(const std::string& path);

  static void GoOnline();  // others see the player
  static void GoOffline();
  static void Forget();  // all who listen: their game is over
  static void CheckAndUpdateOnlineStatus();  // online as long as somebody listens

  static void Use(std::shared_ptr<RealtimeLink> link);  // null: over the network
  // Whoever changed something must have his answer before he hears of the change as if it were another's.
  static void PublishAnswered();

 private:
  static void Add(Kind kind, const std::string& path, const Handler& handler);
  static void RemoveAll(Kind kind, const std::string& path);
};

}  // namespace casmora
