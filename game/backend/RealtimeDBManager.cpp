#include "backend/RealtimeDBManager.h"

#include <map>

#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "engine/net/Http.h"
#include "engine/platform/Device.h"
#include "engine/scene/Frame.h"

namespace casmora {
namespace {

using Kind = RealtimeDBManager::Kind;

struct Subscription {
  Kind kind;
  std::string path;
  RealtimeDBManager::Handler handler;
};

std::map<std::string, Subscription> subscriptions;  // by the id that the server knows
int lastId = 0;
std::string client;  // the server's name for this connection; empty: offline
std::shared_ptr<RealtimeLink> link;

// Events over the network come in a stream that stays open: "event: change\ndata: {...}\n\n".
HttpCall stream;
std::string unread;

void Call(const std::string& name, const JSONObject& request,
          std::function<void(const JSONObject&)> answered = {}) {
  CMServerClient* server = CMServerClient::Instance();
  if (!server) return;
  server->MakeServerCallNow(
      {CMServerCallType::Realtime, name, request, std::move(answered),
       [name](const std::string& why) { log::Warning("realtime/{} failed: {}", name, why); }});
}

void Listen(const std::string& id, const Subscription& subscription) {
  Call("listen", {{"client", client},
                  {"id", id},
                  {"path", subscription.path},
                  {"kind", ToLower(EnumName(subscription.kind))}});
}

std::string PresencePath() {
  return "players/" + LoginManager::S()->PlayerCode() + "/onlineStatus";
}

// The server notes by itself when the connection ends.
void BeOnline(const std::string& id) {
  client = id;
  if (client.empty()) return log::Warning("The realtime tree can't be reached");
  std::string path = PresencePath();
  Call("write", {{"path", path + "/isActive"}, {"value", true}});
  Call("onDisconnect", {{"client", client}, {"path", path + "/isActive"}, {"value", false}});
  Call("onDisconnect", {{"client", client}, {"path", path + "/lastOnline"}, {"serverTime", true}});
  for (const auto& [listener, subscription] : subscriptions) Listen(listener, subscription);
}

void Deliver(const std::string& listener, const std::string& key, const JSONValue& value) {
  auto found = subscriptions.find(listener);
  if (found == subscriptions.end()) return;
  auto handler = found->second.handler;
  JSONObject payload;
  payload.Set(key, value);
  Guarded("realtime " + found->second.path, [&] { handler(payload); });
}

void TakeMessage(const std::string& message) {
  size_t data = message.find("data: ");
  if (data == std::string::npos) return;  // a sign of life
  auto content = JSONObject::TryParse(message.substr(data + 6));
  if (!content) return log::Warning("A realtime message can't be read");
  if (message.starts_with("event: ready")) return BeOnline(content->Text("client"));
  Deliver(content->Text("id"), content->Text("key"), content->Get<JSONValue>("value"));
}

void ReadStream() {
  unread += stream.TakeReceived();
  for (size_t end = unread.find("\n\n"); end != std::string::npos; end = unread.find("\n\n")) {
    std::string message = unread.substr(0, end);
    unread.erase(0, end + 2);
    TakeMessage(message);
  }
}

const FrameHook kTakeEvents(
    FrameStep::Network,
    [] {
      if (link && !client.empty()) {
        for (const RealtimeLink::Event& event : link->take(client))
          Deliver(event.listener, event.key, event.value);
      } else if (!link) {
        ReadStream();
      }
    },
    1);

}  // namespace

void RealtimeDBManager::Use(std::shared_ptr<RealtimeLink> newLink) {
  link = std::move(newLink);
}

void RealtimeDBManager::Add(Kind kind, const std::string& path, const Handler& handler) {
  std::string id = std::to_string(++lastId);
  const Subscription& added = subscriptions[id] = {kind, path, handler};
  if (!client.empty()) Listen(id, added);
}

void RealtimeDBManager::RemoveAll(Kind kind, const std::string& path) {
  std::erase_if(subscriptions, [&](const auto& entry) {
    bool isMeant = entry.second.kind == kind && entry.second.path == path;
    if (isMeant && !client.empty()) Call("unlisten", {{"client", client}, {"id", entry.first}});
    return isMeant;
  });
}

void RealtimeDBManager::GetValueAsync(const std::string& path, Handler handler) {
  Call("read", {{"path", path}}, [handler](const JSONObject& answer) {
    JSONObject payload;
    payload.Set(answer.Text("key"), answer.Get<JSONValue>("value"));
    handler(payload);
  });
}

void RealtimeDBManager::GoOnline() {
  const LoginManager* login = LoginManager::S();
  if (!client.empty() || !login || login->PlayerID().empty()) return;
  if (link) return BeOnline(link->goOnline(login->PlayerID(), Device::Id()));
  stream = Http::Get(fmt::format("{}realtime/stream?playerId={}&udid={}", CMServerClient::GetBaseUrl(),
                                 login->PlayerID(), Device::Id()));
}

void RealtimeDBManager::GoOffline() {
  if (link && !client.empty()) link->goOffline(client);
  if (!link) stream.Cancel();
  client.clear();
  unread.clear();
}

void RealtimeDBManager::CheckAndUpdateOnlineStatus() {
  subscriptions.empty() ? GoOffline() : GoOnline();
}

}  // namespace casmora
