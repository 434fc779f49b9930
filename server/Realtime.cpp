#include "server/Realtime.h"

#include <algorithm>
#include <set>
#include <utility>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

namespace {

constexpr size_t kMostConnections = 4;   // of one player: an old one may end late
constexpr size_t kMostListeners = 1000;  // a squad, its members and all its chats need a fifth
constexpr size_t kLongestName = 400;     // of a listener and its path
constexpr size_t kMostWaiting = 8 << 20;

std::string LastSegment(std::string_view path) {
  return std::string(path.substr(path.rfind('/') + 1));
}

bool IsBelow(std::string_view path, std::string_view node) {
  return path.size() > node.size() && path.starts_with(node) && path[node.size()] == '/';
}

std::string Trimmed(std::string path) {
  while (path.ends_with('/')) path.pop_back();
  path.erase(0, path.find_first_not_of('/'));
  return path;
}

JSONValue Child(const JSONValue& node, const std::string& name) {
  if (node.GetKind() != JSONValue::Kind::Object) return {};
  return node.As<JSONObject>().Get<JSONValue>(name);
}

std::vector<std::string> Children(const JSONValue& node) {
  if (node.GetKind() != JSONValue::Kind::Object) return {};
  return node.As<JSONObject>().Names();
}

bool IsThere(const JSONValue& value) {
  return value.GetKind() != JSONValue::Kind::Null;
}

}  // namespace

Realtime::Realtime(JSONObject tree, std::function<int64_t()> clock, Store store)
    : tree_(std::move(tree)), clock_(std::move(clock)), store_(std::move(store)) {}

// What isn't taken piles up. When it is too much nothing more is added, and the client counts as gone.
void Realtime::Client::Add(const std::string& listener, const std::string& key, const JSONValue& value) {
  if (IsLost()) return;
  events.push_back({listener, key, value.Clone()});
  waiting += listener.size() + key.size() + value.ToText().size();
  bool isFirst = events.size() == 1;
  if (IsLost()) events.clear();
  if (wake && (isFirst || IsLost())) wake();
}

bool Realtime::Client::IsLost() const {
  return waiting > kMostWaiting;
}

std::string Realtime::Connect(std::string playerCode, std::function<void()> wake) {
  std::string id = engine::ToHex(engine::RandomBytes(8));
  std::unique_lock lock(mutex_);
  Client& client = clients_[id];
  client.playerCode = playerCode;
  client.wake = std::move(wake);
  client.number = ++lastNumber_;
  std::optional<std::string> oldest = SupernumeraryOf(playerCode);
  lock.unlock();
  if (oldest) GoOffline(*oldest);
  return id;
}

std::optional<std::string> Realtime::SupernumeraryOf(const std::string& playerCode) {
  size_t count = 0;
  const std::pair<const std::string, Client>* oldest = nullptr;
  for (const auto& client : clients_) {
    if (client.second.playerCode != playerCode) continue;
    ++count;
    if (!oldest || client.second.number < oldest->second.number) oldest = &client;
  }
  return count > kMostConnections ? std::optional(oldest->first) : std::nullopt;
}

void Realtime::GoOffline(const std::string& client) {
  std::unique_lock lock(mutex_);
  auto node = clients_.extract(client);
  // A player who is back already on a new connection stays online when the old one ends late.
  bool isBack = !node.empty() && std::ranges::any_of(clients_, [&node](const auto& other) {
    return other.second.playerCode == node.mapped().playerCode && !other.second.onDisconnect.empty();
  });
  lock.unlock();
  if (!node.empty() && node.mapped().wake) node.mapped().wake();
  if (node.empty() || isBack) return;
  for (auto& [path, value] : node.mapped().onDisconnect) {
    store_(node.mapped().playerCode, path, value ? *value : JSONValue(clock_()));
  }
}

void Realtime::Close() {
  std::unique_lock lock(mutex_);
  while (!clients_.empty()) {
    std::string client = clients_.begin()->first;
    lock.unlock();
    GoOffline(client);
    lock.lock();
  }
}

bool Realtime::IsOnline(const std::string& client) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  return found != clients_.end() && !found->second.IsLost();
}

bool Realtime::Belongs(const std::string& client, std::string_view playerCode) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  return found != clients_.end() && found->second.playerCode == playerCode;
}

bool Realtime::Listen(const std::string& client, const std::string& listener, std::string path, Kind kind,
                      size_t last) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || listener.size() + path.size() > kLongestName) return false;
  path = Trimmed(std::move(path));
  Client& who = found->second;
  std::erase_if(who.listeners, [&listener](const Listener& other) { return other.id == listener; });
  if (who.listeners.size() >= kMostListeners) return false;
  who.listeners.push_back({listener, path, kind});

  JSONValue node = MayRead(who.playerCode, path) ? At(path) : JSONValue();
  if (kind == Kind::Value) who.Add(listener, LastSegment(path), node);
  if (kind == Kind::Added) {
    std::vector<std::string> children = Children(node);
    for (size_t i = children.size() - std::min(children.size(), last); i < children.size(); ++i) {
      who.Add(listener, children[i], Child(node, children[i]));
    }
  }
  return true;
}

void Realtime::Unlisten(const std::string& client, const std::string& listener) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end()) return;
  std::erase_if(found->second.listeners, [&listener](const Listener& other) { return other.id == listener; });
  std::erase_if(found->second.events, [&listener](const Event& event) { return event.listener == listener; });
}

JSONValue Realtime::Read(std::string_view playerCode, std::string_view path) {
  std::lock_guard lock(mutex_);
  std::string node = Trimmed(std::string(path));
  return MayRead(playerCode, node) ? At(node).Clone() : JSONValue();
}

bool Realtime::MayWrite(std::string_view playerCode, std::string_view path) {
  std::string own = fmt::format("players/{}/onlineStatus", playerCode);
  return path == own || path == own + "/isActive" || path == own + "/lastOnline";
}

bool Realtime::Write(const std::string& client, const std::string& path, JSONValue value) {
  std::unique_lock lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || !MayWrite(found->second.playerCode, path)) return false;
  std::string playerCode = found->second.playerCode;
  lock.unlock();
  store_(playerCode, path, std::move(value));
  return true;
}

bool Realtime::OnDisconnect(const std::string& client, std::string path, std::optional<JSONValue> value) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || !MayWrite(found->second.playerCode, path)) return false;
  auto& writes = found->second.onDisconnect;
  std::erase_if(writes, [&path](const auto& write) { return write.first == path; });
  writes.emplace_back(std::move(path), std::move(value));
  return true;
}

void Realtime::Publish(const std::vector<Change>& changes) {
  if (changes.empty()) return;
  std::lock_guard lock(mutex_);
  std::vector<News> news;
  for (const Change& change : changes) Apply(change, news);
  for (const News& one : news) Deliver(one);
}

std::vector<Realtime::Event> Realtime::Take(const std::string& client) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || found->second.IsLost()) return {};
  found->second.waiting = 0;
  return std::exchange(found->second.events, {});
}

JSONValue Realtime::At(std::string_view path) const {
  JSONValue node = tree_;
  for (const std::string& name : engine::Split(path, "/")) node = Child(node, name);
  return node;
}

void Realtime::Put(std::string_view path, JSONValue value) {
  std::vector<JSONObject> nodes{tree_};
  std::vector<std::string> names = engine::Split(path, "/");
  for (size_t i = 0; i + 1 < names.size(); ++i) {
    if (!nodes.back().IsObject(names[i])) nodes.back().Remove(names[i]);
    nodes.push_back(nodes.back().Object(names[i]));
  }
  if (IsThere(value)) return nodes.back().Set(names.back(), std::move(value));
  nodes.back().Remove(names.back());
  // A node without children is gone too.
  for (size_t i = nodes.size() - 1; i > 0 && nodes[i].Count() == 0; --i) nodes[i - 1].Remove(names[i - 1]);
}

// A list of all is nobody's. Others see of a player whether he is online, and of a squad what is not its
// chat; a channel is for its two partners.
bool Realtime::MayRead(std::string_view playerCode, std::string_view path) const {
  std::vector<std::string> names = engine::Split(path, "/");
  if (names.size() < 2) return false;
  if (names[0] == "players")
    return names[1] == playerCode || (names.size() > 2 && names[2] == "onlineStatus");
  if (names[0] == "directMessages") return IsPartner(playerCode, names[1]);
  if (names[0] != "guilds") return true;
  if (names.size() > 2 && names[2] != "messages") return true;
  return IsThere(At(fmt::format("guilds/{}/guildData/members/{}", names[1], playerCode)));
}

bool Realtime::IsPartner(std::string_view playerCode, std::string_view channel) const {
  JSONValue squads = At("guilds");
  for (const std::string& squad : Children(squads)) {
    JSONValue groups = At(fmt::format("guilds/{}/guildData/eventGroups", squad));
    for (const std::string& id : Children(groups)) {
      JSONValue group = Child(groups, id);
      if (Child(group, "channelId").As<std::string>() != channel) continue;
      return std::ranges::count(Child(group, "groupMembers").Items(), JSONValue(playerCode)) > 0;
    }
  }
  return false;
}

void Realtime::Apply(const Change& change, std::vector<News>& news) {
  struct Concerned {
    Client* client;
    const Listener* listener;
    JSONValue before;
  };
  auto children = [&change](const Listener& listener, const JSONValue& before, const JSONValue& after) {
    std::set<std::string> names;
    if (IsBelow(change.path, listener.path)) {
      std::string_view rest = std::string_view(change.path).substr(listener.path.size() + 1);
      return std::set{std::string(rest.substr(0, rest.find('/')))};
    }
    for (const JSONValue& node : {before, after})
      std::ranges::copy(Children(node), std::inserter(names, names.end()));
    return names;
  };

  std::vector<Concerned> concerned;
  for (auto& [id, client] : clients_) {
    for (const Listener& listener : client.listeners) {
      bool isRelated = change.path == listener.path || IsBelow(change.path, listener.path) ||
                       IsBelow(listener.path, change.path);
      if (!isRelated) continue;
      // Only which children there were matters here: the copy is as flat as can be.
      JSONValue node = At(listener.path);
      JSONObject before;
      for (const std::string& name : children(listener, node, node)) {
        if (IsThere(Child(node, name))) before.Set(name, Child(node, name));
      }
      concerned.push_back({&client, &listener, before});
    }
  }

  Put(change.path, change.value.Clone());
  auto tell = [&news](const Concerned& who, const std::string& key, const JSONValue& last = {}) {
    bool isKnown =
        std::ranges::any_of(news, [&](const News& n) { return n.listener == who.listener && n.key == key; });
    if (!isKnown) news.push_back({who.client, who.listener, key, last});
  };
  for (const Concerned& who : concerned) {
    if (who.listener->kind == Kind::Value) {
      tell(who, LastSegment(who.listener->path));
      continue;
    }
    JSONValue node = At(who.listener->path);
    for (const std::string& name : children(*who.listener, who.before, node)) {
      JSONValue before = Child(who.before, name), after = Child(node, name);
      Kind kind = !IsThere(before) ? Kind::Added : IsThere(after) ? Kind::Changed : Kind::Removed;
      bool isSame = !IsBelow(change.path, who.listener->path) && before == after;
      if (kind == who.listener->kind && !isSame) tell(who, name, before);
    }
  }
}

void Realtime::Deliver(const News& news) {
  const Listener& listener = *news.listener;
  JSONValue value;
  if (MayRead(news.client->playerCode, listener.path)) {
    if (listener.kind == Kind::Removed) {
      value = news.last;
    } else {
      value = listener.kind == Kind::Value ? At(listener.path) : Child(At(listener.path), news.key);
    }
  } else if (listener.kind != Kind::Value) {
    return;
  }
  news.client->Add(listener.id, news.key, value);
}

}  // namespace server
