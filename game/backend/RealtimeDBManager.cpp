/*
 * Keeps a copy of the places in a shared tree to which the game listens, and tells handlers what
 * changes there. Handlers wait in nodes by path; with the frame, TakeEvents sends queued listeners
 * to the server, gives new handlers the present state and then takes events, from a link in the
 * process or from an open HTTP stream. Both ways end in Hear, which compares an event with the
 * copy before it calls anybody. An empty client means offline. The copy outlives a break, so
 * BeOnline can register all again and only differences are told.
 */
#include "backend/RealtimeDBManager.h"

#include <map>
#include <optional>

#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "engine/net/Http.h"
#include "engine/platform/Device.h"
#include "engine/scene/Frame.h"

namespace casmora {
namespace {

using Kind = RealtimeDBManager::Kind;
using Handler = RealtimeDBManager::Handler;

constexpr double kPauseBeforeReturn = 5;  // seconds after a broken connection

struct Listener {
  Kind kind;
  Handler handler;
  bool isNew = true;  // has not heard of the present state yet
};

// A place of the tree to which somebody listens, as it was when last heard of.
struct Node {
  std::vector<Listener> listeners;
  std::optional<JSONValue> value;
  std::string heardBy;  // the connection that has told the value last
  std::map<std::string, JSONValue> children;

  bool IsHeardBy(const std::vector<Kind>& kinds) const {
    return std::ranges::any_of(listeners, [&](const Listener& listener) {
      return std::ranges::find(kinds, listener.kind) != kinds.end();
    });
  }
};

// Whoever hears of one kind of change needs to know the others to tell what is new.
const std::vector<Kind> kOfNode = {Kind::Value}, kOfChildren = {Kind::Added, Kind::Changed, Kind::Removed};

const std::vector<Kind>& GroupOf(Kind kind) {
  return kind == Kind::Value ? kOfNode : kOfChildren;
}

std::map<std::string, Node> nodes;  // by path
std::shared_ptr<RealtimeLink> link;
std::string client;  // the server's name for this connection; empty: offline
bool wantsOnline = false;

// Events over the network come in a stream that stays open: "event: change\ndata: {...}\n\n".
HttpCall stream;
std::string unread;
double nextAttempt = 0;

bool IsInProcess() {
  return link && CMServerClient::GetBaseUrl().starts_with("local:");
}

void Call(const std::string& name, const JSONObject& request,
          std::function<void(const JSONObject&)> answered = {}) {
  CMServerClient* server = CMServerClient::Instance();
  if (!server) return;
  auto failed = [name](const std::string& why) {
    log::Warning("realtime/{} failed: {}", name, why);
    if (name != "read") stream.Cancel();  // the next one asks for all again
  };
  server->MakeServerCallNow({CMServerCallType::Realtime, name, request, std::move(answered), failed});
}

// ---- What the server hears and tells: a listener there is named by its kind and path.

std::string ListenerId(Kind kind, const std::string& path) {
  // Events come back under this text and TakeEvent takes it apart again, so the two must change
  // together.
  return fmt::format("{} {}", EnumName(kind), path);
}

// They go together with the next frame: a squad brings dozens at once.
std::vector<JSONObject> newListeners;

void Listen(const std::vector<Kind>& kinds, const std::string& path) {
  for (Kind kind : kinds) {
    newListeners.push_back(
        {{"id", ListenerId(kind, path)}, {"path", path}, {"kind", ToLower(EnumName(kind))}});
  }
}

void SendNewListeners() {
  std::vector<JSONObject> listeners = std::exchange(newListeners, {});
  if (!listeners.empty() && !client.empty()) Call("listen", {{"client", client}, {"listeners", listeners}});
}

void Unlisten(const std::vector<Kind>& kinds, const std::string& path) {
  SendNewListeners();  // this may be one of them
  for (Kind kind : kinds) Call("unlisten", {{"client", client}, {"id", ListenerId(kind, path)}});
}

void Tell(const std::string& path, const Handler& handler, const std::string& key, const JSONValue& value) {
  JSONObject payload;
  payload.Set(key, value);
  Guarded("realtime " + path, [&] { handler(payload); });
}

// Brings the copy up to date and calls the handlers of that kind. An Added for a known child turns
// into Changed, or ends here if the value is the same: with a=1 and b=2 known, Added a=1 and Added
// b=3 give a single Changed for b.
void Hear(Kind kind, const std::string& path, const std::string& key, const JSONValue& value) {
  auto found = nodes.find(path);
  if (found == nodes.end()) return;
  Node& node = found->second;
  if (kind == Kind::Value) {
    // Noted before the comparison, since an unchanged value also makes the node up to date for
    // this connection.
    node.heardBy = client;
    if (node.value == value) return;
    node.value = value.Clone();
  } else if (kind == Kind::Removed) {
    node.children.erase(key);
  } else {
    auto [child, isNew] = node.children.try_emplace(key);
    if (!isNew && child->second == value) return;
    if (!isNew) kind = Kind::Changed;
    child->second = value.Clone();
  }
  // Goes through a copy, since a handler may add or remove listeners and so even erase the node.
  // New listeners are passed over: IntroduceNewListeners will give them this state, and they would
  // hear it twice.
  for (const Listener& listener : std::vector(node.listeners)) {
    if (listener.kind == kind && !listener.isNew) Tell(path, listener.handler, key, value);
  }
}

// Collects the calls first and makes them after the loops, because handlers may change nodes.
// Changed and Removed listeners only lose their mark, as a present state is neither.
void IntroduceNewListeners() {
  std::vector<std::function<void()>> due;
  for (auto& [path, node] : nodes) {
    for (Listener& listener : node.listeners) {
      if (!std::exchange(listener.isNew, false)) continue;
      auto tell = [&, path = path](const std::string& key, const JSONValue& value) {
        due.push_back([=, handler = listener.handler] { Tell(path, handler, key, value); });
      };
      if (listener.kind == Kind::Value && node.value) tell(path.substr(path.rfind('/') + 1), *node.value);
      if (listener.kind != Kind::Added) continue;
      for (const auto& [key, child] : node.children) tell(key, child);
    }
  }
  for (const auto& call : due) call();
}

// ---- The connection

void ForgetWhatHasGone(const std::string& path) {
  RealtimeDBManager::GetValueAsync(path, [path](const JSONObject& present) {
    auto found = nodes.find(path);
    if (found == nodes.end()) return;
    std::string name = path.substr(path.rfind('/') + 1);
    JSONObject now = present.IsObject(name) ? present.Object(name) : JSONObject();
    // Hear erases from these children, so the loop needs a copy.
    for (const auto& [key, child] : std::map(found->second.children)) {
      if (!now.Has(key)) Hear(Kind::Removed, path, key, child);
    }
  });
}

std::string OnlineStatus() {
  return "players/" + LoginManager::S()->PlayerCode() + "/onlineStatus";
}

// The server notes by itself when the connection ends.
void BeOnline(const std::string& id) {
  client = id;
  if (client.empty()) return log::Warning("The realtime tree can't be reached");
  // The loop below queues every group that is listened to, so older entries would be sent twice.
  newListeners.clear();
  std::string status = OnlineStatus();
  Call("write", {{"path", status + "/isActive"}, {"value", true}});
  Call("onDisconnect", {{"client", client}, {"path", status + "/isActive"}, {"value", false}});
  Call("onDisconnect", {{"client", client}, {"path", status + "/lastOnline"}, {"serverTime", true}});
  for (const auto& [path, node] : nodes) {
    for (const auto& group : {kOfNode, kOfChildren}) {
      if (node.IsHeardBy(group)) Listen(group, path);
    }
    if (node.IsHeardBy({Kind::Removed}) && !node.children.empty()) ForgetWhatHasGone(path);
  }
}

void Connect() {
  const LoginManager* login = LoginManager::S();
  if (!login || login->PlayerID().empty()) return;
  if (IsInProcess()) return BeOnline(link->goOnline(login->PlayerID(), Device::Id()));
  // Counts from the start of the attempt: one begun at 100 that fails at 101 is repeated at 105,
  // but a stream that breaks at 300 is opened again at once.
  nextAttempt = Clock::UnscaledSeconds() + kPauseBeforeReturn;
  stream = Http::Send({.address = fmt::format("{}realtime/stream?playerId={}", CMServerClient::GetBaseUrl(),
                                              login->PlayerID()),
                       .headers = {{"udid", Device::Id()}}});
}

// In "Value players/AB" the space is at 5, so the path begins at 6. An unknown kind or a text
// without a space is dropped.
void TakeEvent(const std::string& listener, const std::string& key, const JSONValue& value) {
  size_t space = listener.find(' ');
  auto kind = ParseEnum<Kind>(listener.substr(0, space));
  if (kind && space != std::string::npos) Hear(*kind, listener.substr(space + 1), key, value);
}

void TakeMessage(const std::string& message) {
  size_t data = message.find("data: ");
  if (data == std::string::npos) return;  // a sign of life
  auto content = JSONObject::TryParse(message.substr(data + 6));
  if (!content) return log::Warning("A realtime message can't be read");
  if (message.starts_with("event: ready")) return BeOnline(content->Text("client"));
  TakeEvent(content->Text("id"), content->Text("key"), content->Get<JSONValue>("value"));
}

void ReadStream() {
  // What has come with this frame waits for the next one: an answer that came before it is taken first.
  for (size_t end = unread.find("\n\n"); end != std::string::npos; end = unread.find("\n\n")) {
    std::string message = unread.substr(0, end);
    // Cut out before it is handled, because a handler may call GoOffline, which clears unread.
    unread.erase(0, end + 2);
    TakeMessage(message);
  }
  unread += stream.TakeReceived();
  if (!stream.IsDone()) return;
  client.clear();
  unread.clear();
  if (Clock::UnscaledSeconds() >= nextAttempt) Connect();
}

void TakeEvents() {
  if (!wantsOnline) return;
  SendNewListeners();
  IntroduceNewListeners();
  if (!IsInProcess()) return ReadStream();
  // Nothing tries again by itself here: after a Connect without a player, GoOnline has to be
  // called once more.
  if (client.empty()) return;
  for (const auto& event : link->take(client)) TakeEvent(event.listener, event.key, event.value);
}

const FrameHook kTakeEvents(FrameStep::Network, TakeEvents, 1);

}  // namespace

void RealtimeDBManager::Use(std::shared_ptr<RealtimeLink> newLink) {
  link = std::move(newLink);
}

void RealtimeDBManager::PublishAnswered() {
  if (link) link->publishAnswered();
}

// The first listener of a group asks the server for the whole group: after an Added handler, a
// Changed one on the same path needs no further request. Offline nothing is queued, as BeOnline
// goes through nodes itself.
void RealtimeDBManager::Add(Kind kind, const std::string& path, const Handler& handler) {
  Node& node = nodes[path];
  bool isFirst = !node.IsHeardBy(GroupOf(kind));
  node.listeners.push_back({kind, handler});
  if (isFirst && !client.empty()) Listen(GroupOf(kind), path);
}

void RealtimeDBManager::RemoveAll(Kind kind, const std::string& path) {
  auto found = nodes.find(path);
  if (found == nodes.end()) return;
  Node& node = found->second;
  size_t removed = std::erase_if(node.listeners, [kind](const auto& one) { return one.kind == kind; });
  if (removed == 0 || node.IsHeardBy(GroupOf(kind))) return;
  // Nobody renews this part of the copy from here on, so a later listener must not be introduced
  // with it.
  kind == Kind::Value ? node.value.reset() : node.children.clear();
  if (node.listeners.empty()) nodes.erase(found);
  // For the last node no request goes out. CheckAndUpdateOnlineStatus ends the connection, and
  // this method does not call it.
  bool isLast = nodes.empty();  // then the connection ends, and the listeners there with it
  if (!client.empty() && !isLast) Unlisten(GroupOf(kind), path);
}

void RealtimeDBManager::RemoveAllHandlers(const std::string& path) {
  for (Kind kind : {Kind::Value, Kind::Added, Kind::Changed, Kind::Removed}) RemoveAll(kind, path);
}

// Reads once, past nodes and their listeners. If the call fails there is only a line in the log,
// and handler is not called.
void RealtimeDBManager::GetValueAsync(const std::string& path, Handler handler) {
  Call("read", {{"path", path}}, [handler = std::move(handler)](const JSONObject& answer) {
    JSONObject payload;
    payload.Set(answer.Text("key"), answer.Get<JSONValue>("value"));
    handler(payload);
  });
}

// Value events alone set heardBy, so hearing of children does not count. A node not heard yet has
// it empty, which would equal the client while offline; hence the check for that.
bool RealtimeDBManager::IsUpToDate(const std::string& path) {
  auto found = nodes.find(path);
  return found != nodes.end() && !client.empty() && found->second.heardBy == client;
}

void RealtimeDBManager::GoOnline() {
  bool isOnItsWay = !client.empty() || !stream.IsDone();
  wantsOnline = true;
  if (!isOnItsWay) Connect();
}

// Leaves nodes as they are, so that after the next GoOnline handlers hear only what differs. The
// goodbye needs the client's id, which is therefore cleared after it.
void RealtimeDBManager::GoOffline() {
  wantsOnline = false;
  if (!client.empty() && IsInProcess()) {
    link->goOffline(client);
  } else if (!client.empty() && LoginManager::S()) {
    // The server may take some seconds to miss this connection.
    Call("write", {{"path", OnlineStatus() + "/isActive"}, {"value", false}});
  }
  stream.Cancel();
  client.clear();
  unread.clear();
}

void RealtimeDBManager::Forget() {
  GoOffline();
  nodes.clear();
  newListeners.clear();
}

void RealtimeDBManager::CheckAndUpdateOnlineStatus() {
  nodes.empty() ? GoOffline() : GoOnline();
}

}  // namespace casmora
