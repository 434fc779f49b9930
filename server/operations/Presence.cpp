// The realtime tree for clients that come over HTTP; those in the process call it directly.
#include "server/operations/Presence.h"

#include <array>

#include "engine/base/Strings.h"
#include "server/Realtime.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// The client comes from the request, so it must belong to the caller's code; otherwise one player
// could add or remove listeners for another.
std::string ClientOf(const Call& call) {
  std::string client = call.request.Text("client");
  Require(call.tree.Belongs(client, call.account.Code()), "this client is not online");
  return client;
}

// A player who hasn't been here since the backend began is not in the tree until somebody looks.
void BringIn(const Call& call, std::string_view path) {
  std::vector<std::string> names = engine::Split(path, "/");
  // "players/ABC/onlineStatus" leads to the node "players/ABC"; a path outside players, or without
  // a code, needs nothing from the documents.
  if (names.size() < 2 || names[0] != "players") return;
  std::string node = fmt::format("players/{}", names[1]);
  // A node that is already there stays, since the tree may be ahead of the stored document. The
  // tree is read under that player's code, not the caller's.
  if (call.tree.Read(names[1], node).GetKind() != JSONValue::Kind::Null) return;
  // Without a stored document the player stays absent. The tree gets a clone, so that it doesn't
  // share the document's object.
  if (std::optional<JSONObject> known = call.documents.Find("presence", names[1]))
    call.tree.Publish({{node, known->Clone()}});
}

void Add(const Call& call, const std::string& client, const JSONObject& listener) {
  constexpr std::array<std::string_view, 4> kKinds{"value", "added", "changed", "removed"};
  // The position found here is cast to Realtime::Kind below, so the names must keep the order of
  // that enum: "changed" is at 2 and becomes the kind with the value 2.
  auto kind = std::ranges::find(kKinds, listener.Text("kind"));
  Require(kind != kKinds.end(), "there is no such event");
  // Comes before Listen, so that the node is in the tree when the listener is added.
  BringIn(call, listener.Text("path"));
  size_t last = listener.Has("last") ? listener.Get<uint32_t>("last") : 100;
  Require(call.tree.Listen(client, listener.Text("id"), listener.Text("path"),
                           static_cast<Realtime::Kind>(kind - kKinds.begin()), last),
          "too many listeners");
}

// One listener, or all those of somebody who comes back.
JSONObject Listen(Call& call) {
  const std::string client = ClientOf(call);
  std::vector<JSONObject> listeners = call.request.Objects("listeners");
  // A request without a list is itself the one listener, with its id, path and kind at the top
  // level.
  if (listeners.empty()) listeners = {call.request};
  for (const JSONObject& listener : listeners) Add(call, client, listener);
  return Success();
}

JSONObject Unlisten(Call& call) {
  call.tree.Unlisten(ClientOf(call), call.request.Text("id"));
  return Success();
}

JSONObject Read(Call& call) {
  std::string path = call.request.Text("path");
  BringIn(call, path);
  // The key is the last part of the path: "players/ABC" gives "ABC". Without a slash rfind returns
  // npos, and npos + 1 wraps to 0, so the whole path is the key.
  return Success(
      {{"key", path.substr(path.rfind('/') + 1)}, {"value", call.tree.Read(call.account.Code(), path)}});
}

JSONObject Write(Call& call) {
  std::string path = call.request.Text("path");
  auto value = call.request.Get<JSONValue>("value");
  Require(Realtime::MayWrite(call.account.Code(), path), "this node is not the player's own");
  // The document changes at once, but the change for the tree is only queued with the call and not
  // published here.
  call.changes.push_back(StorePresence(call.documents, call.account.Code(), path, value));
  return Success();
}

JSONObject OnDisconnect(Call& call) {
  std::optional<JSONValue> value;
  // An optional left empty stands for the server's time and differs from a value that is a JSON
  // null.
  if (!call.request.Get<bool>("serverTime")) value = call.request.Get<JSONValue>("value");
  Require(call.tree.OnDisconnect(ClientOf(call), call.request.Text("path"), value),
          "this node is not the player's own");
  return Success();
}

constexpr Operation kRows[] = {
    {"realtime/listen", Panel::None, Listen},
    {"realtime/unlisten", Panel::None, Unlisten},
    {"realtime/read", Panel::None, Read},
    {"realtime/write", Panel::None, Write},
    {"realtime/onDisconnect", Panel::None, OnDisconnect},
};

}  // namespace

// The caller has to check the path beforehand, as Write does with MayWrite. Here just its ending
// is looked at, and whatever ends in neither of the two names is taken as a whole status.
Change StorePresence(Documents& documents, const std::string& playerCode, std::string_view path,
                     const JSONValue& value) {
  JSONObject status = documents.FindOrAdd("presence", playerCode).Object("onlineStatus");
  if (path.ends_with("/isActive")) {
    status.Set("isActive", value.As<bool>());
  } else if (path.ends_with("/lastOnline")) {
    status.Set("lastOnline", value.As<int64_t>());
  } else {
    auto whole = value.As<JSONObject>();
    status.Set("isActive", whole.Get<bool>("isActive"));
    status.Set("lastOnline", whole.Get<int64_t>("lastOnline"));
  }
  // Even when one member was written, the change carries the whole status. The clone keeps later
  // writes to the document out of a change that is still waiting.
  return {fmt::format("players/{}/onlineStatus", playerCode), status.Clone()};
}

const Area kRealtime(kRows);

}  // namespace server
