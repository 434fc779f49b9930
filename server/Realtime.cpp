/*
 * Holds a JSON tree in memory and queues events for clients that listen to its nodes. Publish
 * applies the changes of one operation, notes for each audience near them what came, changed or
 * went, and then delivers that into the clients' queues, which Take empties. A client's own write
 * goes to the store first and reaches the tree through Publish. One mutex guards tree, audiences
 * and clients. It isn't recursive, so it is let go before the store is called, and the private
 * methods count on their caller to hold it.
 */
#include "server/Realtime.h"

#include <algorithm>
#include <utility>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

namespace {

constexpr size_t kMostConnections = 4;    // of one player: an old one may end late
constexpr size_t kMostListeners = 1000;   // a squad, its members and all its chats need a fifth
constexpr ptrdiff_t kMostAtOneNode = 10;  // the game has one of each kind
constexpr size_t kLongestName = 400;      // of a listener and its path
constexpr size_t kMostWaiting = 8 << 20;

std::string_view LastSegment(std::string_view path) {
  return path.substr(path.rfind('/') + 1);
}

// A node isn't below itself, and the slash keeps `guilds/12` from counting as below `guilds/1`.
bool IsBelow(std::string_view path, std::string_view node) {
  return path.size() > node.size() && path.starts_with(node) && path[node.size()] == '/';
}

std::string Trimmed(std::string path) {
  while (path.ends_with('/')) path.pop_back();
  path.erase(0, path.find_first_not_of('/'));
  return path;
}

// The first `count` segments.
std::string_view Head(std::string_view path, int count) {
  // Two segments of `guilds/7/chat`: the first search ends at 6, the second starts at 7 and ends
  // at 8, which leaves `guilds/7`. A path with fewer segments comes back whole.
  size_t end = 0;
  while (count-- > 0 && end != std::string_view::npos) end = path.find('/', end == 0 ? 0 : end + 1);
  return path.substr(0, end);
}

JSONValue Child(const JSONValue& node, std::string_view name) {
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

// The listener stays empty for the caller to fill in. The value is a copy, so an event that waits
// keeps the state of its moment; the text is made once and shared.
Realtime::Event EventOf(std::string_view key, const JSONValue& value) {
  return {"", std::string(key), value.Clone(), std::make_shared<const std::string>(value.ToText())};
}

// The squad to which somebody may have come with this change; empty when nobody did.
std::string_view SquadThatMayGrow(std::string_view path) {
  if (!path.starts_with("guilds/")) return {};
  std::string_view squad = Head(path, 2), inside = path.substr(squad.size());
  // True for `guilds/7`, `guilds/7/guildData` and `guilds/7/guildData/members/AB`, but not for
  // `guilds/7/chat`, which leaves the member list as it is.
  bool isAboutMembers = inside.empty() || inside == "/guildData" || inside.starts_with("/guildData/members");
  return isAboutMembers ? squad : std::string_view();
}

}  // namespace

// Keeps the news in the order in which they were found. A second one of the same audience, kind
// and key is dropped, so of two removals the first stays, with the value and the rights of that
// time.
class Realtime::Telling {
 public:
  void Add(News one) {
    if (known_.emplace(one.audience, one.kind, one.key).second) news.push_back(std::move(one));
  }
  std::vector<News> news;

 private:
  std::set<std::tuple<Audience*, Kind, std::string>> known_;
};

Realtime::Realtime(JSONObject tree, std::function<int64_t()> clock, Store store)
    : tree_(std::move(tree)), clock_(std::move(clock)), store_(std::move(store)) {}

// ---- Clients

// What isn't taken piles up. When it is too much nothing more is added, and the client counts as gone.
void Realtime::Client::Add(Event event) {
  if (IsLost()) return;
  waiting += event.listener.size() + event.key.size() + event.text->size();
  events.push_back(std::move(event));
  if (IsLost()) return Lose();
  // One wake for the first event is enough, as Take hands out the whole queue. It runs while the
  // mutex is held, so a wake that called this class would wait for itself.
  if (wake && events.size() == 1) wake();
}

// A count above the limit is itself the mark of a lost client. Nothing sets it back, not even
// Take: the client stays lost until GoOffline removes it.
void Realtime::Client::Lose() {
  waiting = kMostWaiting + 1;
  events.clear();
  if (wake) wake();
}

bool Realtime::Client::IsLost() const {
  return waiting > kMostWaiting;
}

std::string Realtime::Connect(std::string playerCode, std::function<void()> wake) {
  std::string id = engine::ToHex(engine::RandomBytes(8));
  std::map<std::string, Client, std::less<>> made;
  Client& client = made[id];
  client.playerCode = playerCode;
  client.wake = std::move(wake);
  std::unique_lock lock(mutex_);
  client.number = ++lastNumber_;
  clientsOf_[playerCode].emplace(client.number, id);
  clients_.merge(made);
  // GoOffline takes the mutex itself, so the oldest is found here but ended after the unlock. With
  // a limit of four, the fifth connection ends the first.
  std::optional<std::string> oldest = SupernumeraryOf(playerCode);
  lock.unlock();
  if (oldest) GoOffline(*oldest);
  return id;
}

std::optional<std::string> Realtime::SupernumeraryOf(const std::string& playerCode) {
  const auto& clients = clientsOf_[playerCode];
  return clients.size() > kMostConnections ? std::optional(clients.begin()->second) : std::nullopt;
}

void Realtime::GoOffline(const std::string& client) {
  std::unique_lock lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end()) return;
  // Audiences point to this client, so its listeners have to leave them before its entry is taken
  // out and moved.
  for (const auto& [listener, path] : found->second.listeners) Remove(path, found->second, nullptr);
  Client gone = std::move(clients_.extract(found).mapped());
  // A player who is back already on a new connection stays online when the old one ends late.
  auto others = clientsOf_.find(gone.playerCode);
  // The ended connection has to leave this list first, as its id is no longer in clients_ and the
  // lookup below doesn't check. Another connection counts when it has on-disconnect writes of its
  // own.
  others->second.erase(gone.number);
  bool isBack = std::ranges::any_of(others->second, [this](const auto& other) {
    return !clients_.find(other.second)->second.onDisconnect.empty();
  });
  if (others->second.empty()) clientsOf_.erase(others);
  // The store publishes what it keeps, and Publish takes the mutex.
  lock.unlock();
  if (gone.wake) gone.wake();
  if (isBack) return;
  for (auto& [path, value] : gone.onDisconnect) {
    store_(gone.playerCode, path, value ? *value : JSONValue(clock_()));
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

std::vector<Realtime::Event> Realtime::Take(const std::string& client) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || found->second.IsLost()) return {};
  found->second.waiting = 0;
  return std::exchange(found->second.events, {});
}

// ---- Listeners

bool Realtime::Listen(const std::string& client, const std::string& listener, std::string path, Kind kind,
                      size_t last) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || listener.size() + path.size() > kLongestName) return false;
  path = Trimmed(std::move(path));
  Client& who = found->second;
  if (auto known = who.listeners.find(listener); known != who.listeners.end()) {
    // The old listener of this id leaves before the limits are checked, so one can be replaced
    // even when the client has as many as it may.
    Remove(known->second, who, &listener);
    who.listeners.erase(known);
  }
  const auto here = std::ranges::count(who.listeners, path, [](const auto& one) { return one.second; });
  if (who.listeners.size() >= kMostListeners || here >= kMostAtOneNode) return false;
  who.listeners.emplace(listener, path);
  Audience& audience = audiences_[path];
  audience.path = path;
  audience.listeners.push_back({&who, listener, kind, last});
  // Still under the same lock: no change can fall between what the listener hears now and what
  // Publish tells it later.
  Introduce(audience, audience.listeners.back());
  return true;
}

void Realtime::Introduce(const Audience& audience, const Listener& listener) {
  if (listener.client->IsLost()) return;
  // Without the right to the node a Value listener hears null, and an Added listener hears
  // nothing.
  JSONValue node = MayRead(listener.client->playerCode, audience.path) ? At(audience.path) : JSONValue();
  auto tell = [&listener](std::string_view key, const JSONValue& value) {
    Event event = EventOf(key, value);
    event.listener = listener.id;
    listener.client->Add(std::move(event));
  };
  if (listener.kind == Kind::Value) tell(LastSegment(audience.path), node);
  if (listener.kind != Kind::Added) return;
  std::vector<std::string> children = Children(node);
  // Of 250 children with a `last` of 100 it starts at 150, of 30 at 0. The smaller number is
  // subtracted because the sizes are unsigned and would wrap below zero.
  for (size_t i = children.size() - std::min(children.size(), listener.last); i < children.size(); ++i)
    tell(children[i], Child(node, children[i]));
}

void Realtime::Unlisten(const std::string& client, const std::string& listener) {
  std::lock_guard lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end()) return;
  auto known = found->second.listeners.find(listener);
  if (known == found->second.listeners.end()) return;
  Remove(known->second, found->second, &listener);
  found->second.listeners.erase(known);
  // What still waits for this listener goes with it, so the next Take brings nothing under its id.
  std::erase_if(found->second.events, [&listener](const Event& event) { return event.listener == listener; });
}

// One of the client's listeners at a node, or all.
void Realtime::Remove(const std::string& path, const Client& client, const std::string* listener) {
  auto audience = audiences_.find(path);
  if (audience == audiences_.end()) return;
  std::erase_if(audience->second.listeners, [&](const Listener& one) {
    return one.client == &client && (!listener || one.id == *listener);
  });
  // An audience goes with its last listener, so a pointer to one is good only while the mutex is
  // held.
  if (audience->second.listeners.empty()) audiences_.erase(audience);
}

std::vector<Realtime::Audience*> Realtime::Below(std::string_view path) {
  std::vector<Audience*> audiences;
  // The map is sorted, so the paths that begin with `guilds/7/` stand together. The slash leaves
  // out `guilds/70` and the node itself.
  std::string first = std::string(path) + "/";
  for (auto at = audiences_.lower_bound(first); at != audiences_.end() && at->first.starts_with(first); ++at)
    audiences.push_back(&at->second);
  return audiences;
}

// Those at the node itself, above it and below it.
std::vector<Realtime::Audience*> Realtime::Concerned(std::string_view path) {
  std::vector<Audience*> audiences;
  for (size_t end = path.find('/');; end = path.find('/', end + 1)) {
    auto at = audiences_.find(path.substr(0, end));
    if (at != audiences_.end()) audiences.push_back(&at->second);
    if (end == std::string_view::npos) break;
  }
  std::ranges::copy(Below(path), std::back_inserter(audiences));
  return audiences;
}

// ---- Changes

JSONValue Realtime::Read(std::string_view playerCode, std::string_view path) {
  std::lock_guard lock(mutex_);
  std::string node = Trimmed(std::string(path));
  return MayRead(playerCode, node) ? At(node).Clone() : JSONValue();
}

void Realtime::ForEach(std::string_view path,
                       const std::function<void(const std::string&, const JSONObject&)>& look) {
  std::lock_guard lock(mutex_);
  JSONValue node = At(path);
  if (node.GetKind() != JSONValue::Kind::Object) return;
  for (const auto& [name, child] : node.As<JSONObject>().Members()) {
    if (child.GetKind() == JSONValue::Kind::Object) look(name, child.As<JSONObject>());
  }
}

bool Realtime::MayWrite(std::string_view playerCode, std::string_view path) {
  std::string own = fmt::format("players/{}/onlineStatus", playerCode);
  return path == own || path == own + "/isActive" || path == own + "/lastOnline";
}

bool Realtime::Write(const std::string& client, const std::string& path, JSONValue value) {
  std::unique_lock lock(mutex_);
  auto found = clients_.find(client);
  if (found == clients_.end() || !MayWrite(found->second.playerCode, path)) return false;
  // Copied, because the client may go offline as soon as the mutex is free.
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
  try {
    Telling telling;
    // All changes are in the tree before the first news is delivered, so it tells how things stand
    // after the whole operation.
    for (const Change& change : changes) Apply(change, telling);
    for (const News& one : telling.news) Deliver(one);
  } catch (const std::bad_alloc&) {
    LoseListeners(changes);
    throw;
  }
}

// Who may have missed something hears everything when he comes back.
void Realtime::LoseListeners(const std::vector<Change>& changes) {
  for (const auto& [path, audience] : audiences_) {
    // A change of `guilds/7/chat` concerns whoever listens at `guilds/7` or below it. A listener
    // at `guilds` isn't found here, but MayRead refuses it that node anyway.
    auto isNear = [node = Head(path, 2)](const Change& change) { return Head(change.path, 2) == node; };
    if (std::ranges::none_of(changes, isNear)) continue;
    for (const Listener& listener : audience.listeners) listener.client->Lose();
  }
}

void Realtime::Apply(const Change& change, Telling& telling) {
  // Which children there were; of those in question only.
  struct Before {
    Audience* audience;
    std::map<std::string, JSONValue> children;
    std::set<const Client*> mayHear;
  };
  auto add = [&change](const Audience& audience, const JSONValue& node,
                       std::map<std::string, JSONValue>& all) {
    // A change inside the node can touch one child only: with `guilds/7/chat/m1/text` the audience
    // of `guilds/7/chat` looks at `m1`. A change at the node or above it may touch all children.
    if (IsBelow(change.path, audience.path)) {
      std::string name(Head(std::string_view(change.path).substr(audience.path.size() + 1), 1));
      all.emplace(name, Child(node, name));
    } else {
      for (const std::string& name : Children(node)) all.emplace(name, Child(node, name));
    }
  };
  std::vector<Before> concerned;
  for (Audience* audience : Concerned(change.path)) {
    Before& before = concerned.emplace_back(Before{audience, {}, {}});
    add(*audience, At(audience->path), before.children);
    for (const Listener& listener : audience->listeners) {
      // The right is asked before the change is made, since the change may take away the very
      // member list that gives it.
      if (listener.kind == Kind::Removed && MayRead(listener.client->playerCode, audience->path))
        before.mayHear.insert(listener.client);
    }
  }
  std::vector<std::pair<Audience*, Listener>> strangers;  // who may become members
  if (std::string_view squad = SquadThatMayGrow(change.path); !squad.empty()) {
    for (Audience* audience : Below(squad)) {
      for (const Listener& listener : audience->listeners) {
        if (!MayRead(listener.client->playerCode, audience->path)) strangers.emplace_back(audience, listener);
      }
    }
  }

  Put(change.path, change.value.Clone());
  // Whoever gets the right by this change is told what is there already, as Listen would have
  // done.
  for (const auto& [audience, listener] : strangers) {
    if (MayRead(listener.client->playerCode, audience->path)) Introduce(*audience, listener);
  }
  for (Before& one : concerned) {
    std::map<std::string, JSONValue> after;
    add(*one.audience, At(one.audience->path), after);
    const bool isInside = IsBelow(change.path, one.audience->path);
    for (const auto& [name, value] : after) {
      auto before = one.children.find(name);
      bool wasThere = before != one.children.end() && IsThere(before->second);
      // When the whole node was replaced, children that stayed equal are passed over. A change
      // inside a child counts without comparing, even if the same value was written again.
      if (!IsThere(value) || (wasThere && !isInside && before->second == value)) continue;
      telling.Add({one.audience, wasThere ? Kind::Changed : Kind::Added, name});
    }
    for (auto& [name, value] : one.children) {
      auto now = after.find(name);
      // A removed child can't be read from the tree later, so its value and those who may hear of
      // it go along with the news.
      bool isGone = IsThere(value) && (now == after.end() || !IsThere(now->second));
      if (isGone) telling.Add({one.audience, Kind::Removed, name, value, one.mayHear});
    }
    telling.Add({one.audience, Kind::Value, std::string(LastSegment(one.audience->path))});
  }
}

// One operation may change a child and then remove it.
void Realtime::Deliver(const News& news) {
  const bool isOfChild = news.kind == Kind::Added || news.kind == Kind::Changed;
  std::optional<Event> event;
  for (const Listener& listener : news.audience->listeners) {
    if (listener.kind != news.kind) continue;
    bool mayHear = news.kind == Kind::Removed ? news.mayHear.contains(listener.client)
                                              : MayRead(listener.client->playerCode, news.audience->path);
    if (!mayHear) continue;
    if (!event) {
      // Except for a removal, the value is read from the tree only now, so a child changed twice
      // in one operation shows its final value.
      JSONValue node = news.kind == Kind::Removed ? news.last : At(news.audience->path);
      if (isOfChild) node = Child(node, news.key);
      if (isOfChild && !IsThere(node)) return;
      event = EventOf(news.key, node);
    }
    event->listener = listener.id;
    listener.client->Add(*event);
  }
}

// ---- The tree

JSONValue Realtime::At(std::string_view path) const {
  JSONValue node = tree_;
  for (size_t begin = 0, end = 0; end != std::string_view::npos && IsThere(node); begin = end + 1) {
    end = path.find('/', begin);
    // For the last segment `end` is npos, and substr cuts the oversized length down to the rest. A
    // missing node ends the walk with null.
    node = Child(node, path.substr(begin, end - begin));
  }
  return node;
}

void Realtime::Put(std::string_view path, JSONValue value) {
  std::vector<JSONObject> nodes{tree_};
  std::vector<std::string> names = engine::Split(path, "/");
  for (size_t i = 0; i + 1 < names.size(); ++i) {
    // Something other than an object on the way, such as a number, gives place to one.
    if (!nodes.back().IsObject(names[i])) nodes.back().Remove(names[i]);
    nodes.push_back(nodes.back().Object(names[i]));
  }
  if (IsThere(value)) return nodes.back().Set(names.back(), std::move(value));
  // nodes[i] is called names[i - 1] in its parent. Removing the last child of `guilds/7/chat`
  // empties `chat`, so it is taken from `7`, and so on upwards until a node still has children.
  // The root stays.
  nodes.back().Remove(names.back());
  // A node without children is gone too.
  for (size_t i = nodes.size() - 1; i > 0 && nodes[i].Count() == 0; --i) nodes[i - 1].Remove(names[i - 1]);
}

// A list of all is nobody's. Others see of a player whether he is online; a squad is for its members, what
// two partners share for these two.
bool Realtime::MayRead(std::string_view playerCode, std::string_view path) const {
  std::string_view area = Head(path, 1), node = Head(path, 2);
  // Refuses `guilds` and also `guilds/`, which have no name behind the area.
  if (node.size() <= area.size() + 1) return false;
  std::string_view name = node.substr(area.size() + 1);
  if (area == "players") return name == playerCode || Head(path, 3).substr(node.size()) == "/onlineStatus";
  // Membership is read from the tree at each question, so a change of the list counts at once.
  if (area == "guilds") return IsThere(At(fmt::format("{}/guildData/members/{}", node, playerCode)));
  return (area == "directMessages" || area == "sharedHouses") && IsPartner(playerCode, name);
}

bool Realtime::IsPartner(std::string_view playerCode, std::string_view sharedName) const {
  // `7-3` is group 3 of squad 7: what stands before the first dash names the squad.
  size_t dash = sharedName.find('-');
  if (dash == std::string_view::npos) return false;
  JSONValue members = At(fmt::format("guilds/{}/guildData/eventGroups/{}/groupMembers",
                                     sharedName.substr(0, dash), sharedName.substr(dash + 1)));
  return std::ranges::count(members.Items(), JSONValue(playerCode)) > 0;
}

}  // namespace server
