/*
 * Keeps each chat as a ring of 200 stored messages, with a "chat" document that holds the running
 * count and two times. Say overwrites the oldest place once the ring is full. What happens is also
 * queued in call.changes, as a path with the message, or with null for what is gone. An id carries
 * its message's number, from which FindPlace gets back to the place.
 */
#include "server/account/Chats.h"

#include "engine/base/Strings.h"

namespace server {
namespace {

// Each message lies in the place of an old one, so that no chat grows for ever. Its number tells the place.
constexpr int64_t kMostMessages = 200, kNumbers = 10'000;

std::string Place(const std::string& chat, int64_t number) {
  // Numbers 5 and 205 share place 5. kNumbers must stay a multiple of kMostMessages: 12345 is cut
  // to 2345 in the id, and both give place 145.
  return fmt::format("{}/{}", chat, number % kMostMessages);
}

// 13 digits for the time, then the number: ids sort by time.
std::optional<JSONObject> FindPlace(Documents& documents, const std::string& chat, const std::string& id) {
  constexpr size_t kLength = 17;
  bool isId = id.size() == kLength && id.find_first_not_of("0123456789") == std::string::npos;
  if (!isId) return std::nullopt;
  auto place = documents.Find("message", Place(chat, JSONValue(id.substr(13)).As<int64_t>()));
  // The place may hold a later message by now, so the whole id must match.
  return place && place->Text("id") == id ? place : std::nullopt;
}

// What was said while the clock was ahead has been said by now. Ids keep their order.
void BringBackMessages(Call& call, const std::string& chat, const JSONObject& log) {
  if (log.Get<int64_t>("said") <= call.now) return;
  for (int64_t i = std::min(log.Get<int64_t>("count"), kMostMessages); i-- > 0;) {
    const std::optional<JSONObject> place = call.documents.Find("message", Place(chat, i));
    if (!place || place->Object("message").Get<int64_t>("timestamp") <= call.now) continue;
    place->Object("message").Set("timestamp", call.now);
    TellMessage(call, chat, place->Text("id"));
  }
}

}  // namespace

void Say(Call& call, const std::string& chat, JSONObject message) {
  JSONObject log = call.documents.FindOrAdd("chat", chat);
  const auto number = log.Get<int64_t>("count");
  // Ids must rise even when two messages fall into one moment or the clock goes back: with
  // "latest" at 1000 and the time at 1000, the id gets 1001. The message itself shows the real
  // time.
  const int64_t time = std::max(call.now, log.Get<int64_t>("latest") + 1);
  // Must run before "said" is overwritten below, since that is how it notices a clock that was
  // ahead.
  BringBackMessages(call, chat, log);
  log.Set("count", number + 1);
  log.Set("latest", time);
  log.Set("said", call.now);
  message.Set("timestamp", call.now);

  JSONObject place = call.documents.FindOrAdd("message", Place(chat, number));
  // The old message is reported as gone while its id can still be read. This begins with the 201st
  // message, which takes place 0.
  if (place.Has("id")) call.changes.push_back({chat + "/" + place.Text("id"), nullptr});
  std::string id = fmt::format("{:013}{:04}", time, number % kNumbers);
  place.Set("id", id);
  place.Set("message", message);
  TellMessage(call, chat, id);
}

std::optional<JSONObject> FindMessage(const Call& call, const std::string& chat, const std::string& id) {
  std::optional<JSONObject> place = FindPlace(call.documents, chat, id);
  return place ? std::optional(place->Object("message")) : std::nullopt;
}

void TellMessage(Call& call, const std::string& chat, const std::string& id) {
  // A clone, so that later changes to the stored message don't reach the queued one. An id that
  // isn't found queues nothing.
  if (auto message = FindMessage(call, chat, id))
    call.changes.push_back({fmt::format("{}/{}", chat, id), message->Clone()});
}

void ForgetChat(Call& call, const std::string& chat) {
  std::optional<JSONObject> log = call.documents.Find("chat", chat);
  if (!log) return;
  // The count tells how many places are in use, up to the full ring. One null for the whole chat
  // then stands for all its messages.
  for (int64_t i = std::min(log->Get<int64_t>("count"), kMostMessages); i-- > 0;)
    call.documents.Remove("message", Place(chat, i));
  call.documents.Remove("chat", chat);
  call.changes.push_back({chat, nullptr});
}

void ReadChats(Documents& documents, const JSONObject& tree) {
  for (const std::string& place : documents.Ids("message")) {
    std::vector<std::string> names = engine::Split(place, "/");
    JSONObject node = tree;
    // The last part is the place in the ring and is left out; the parts before it are the chat's
    // path in the tree. The message goes in under its id instead.
    for (size_t i = 0; i + 1 < names.size(); ++i) node = node.Object(names[i]);
    JSONObject stored = documents.Find("message", place)->Clone();
    node.Set(stored.Text("id"), stored.Object("message"));
    documents.Forget();
  }
}

}  // namespace server
