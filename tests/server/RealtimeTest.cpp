/*
 * Checks the tree of shared data through which players hear of each other's changes, first alone,
 * then in a backend, and last over HTTP. A client connects, listens to paths, and collects with
 * Take the events that Publish, Write or a disconnect have queued for it. The tests compare these
 * events as text, so their order counts as well as their content. The last test reads the stream
 * on a second thread while the first makes the calls.
 */
#include "server/Realtime.h"

#include <curl/curl.h>
#include <gtest/gtest.h>

#include <future>
#include <thread>

#include "engine/base/Strings.h"
#include "tests/server/Program.h"

namespace server {
namespace {

using Kind = Realtime::Kind;

// ANN and BOB are members of g1, and EVE appears nowhere. ANN has one part that others may read,
// onlineStatus, and one that they may not, amazonInfo.
constexpr char kSquad[] = R"({"guilds":{"g1":{
  "guildData":{"settings":{"capital":0,"level":1},"members":{"ANN":{"role":"owner"},"BOB":{"role":"member"}}},
  "messages":{"0001":{"message":"a"},"0002":{"message":"b"},"0003":{"message":"c"}}}},
  "players":{"ANN":{"onlineStatus":{"isActive":true},"amazonInfo":{"lastLogin":5}}}})";

// Ann and a stranger, and what each heard since the last look: "listener key value".
struct Squad {
  // The clock stands still at noon, and the last argument is a callback that ignores what it gets.
  // `tree` has to come before the two connections, which are made from it.
  Realtime tree{JSONObject::Parse(kSquad), [] { return kNoon; }, [](auto&&...) {}};
  std::string ann = tree.Connect("ANN"), stranger = tree.Connect("EVE");

  // Take hands over what has queued up and empties the queue, so each call shows only what is new.
  std::vector<std::string> Heard(const std::string& client) {
    std::vector<std::string> heard;
    for (const Realtime::Event& event : tree.Take(client)) {
      heard.push_back(event.listener + " " + event.key + " " + event.value.ToText());
    }
    return heard;
  }
};

using Texts = std::vector<std::string>;

TEST(Realtime, ListenersHearTheirPart) {
  Squad squad;
  // Kinds differ in what they hear at the start. Value gets the whole at once and Added gets each
  // child that is there, while Changed and Removed wait for something to happen.
  squad.tree.Listen(squad.ann, "settings", "guilds/g1/guildData/settings", Kind::Changed);
  squad.tree.Listen(squad.ann, "whole", "guilds/g1/guildData/settings", Kind::Value);
  squad.tree.Listen(squad.ann, "joined", "guilds/g1/guildData/members", Kind::Added);
  squad.tree.Listen(squad.ann, "left", "guilds/g1/guildData/members", Kind::Removed);
  // The limit of 2 leaves out the oldest of the three messages, so the chat starts with 0002.
  // Later messages still come.
  squad.tree.Listen(squad.ann, "chat", "guilds/g1/messages", Kind::Added, 2);
  EXPECT_EQ(squad.Heard(squad.ann),
            (Texts{R"(whole settings {"capital":0,"level":1})", R"(joined ANN {"role":"owner"})",
                   R"(joined BOB {"role":"member"})", R"(chat 0002 {"message":"b"})",
                   R"(chat 0003 {"message":"c"})"}));

  // One operation tells each once, in the order in which it wrote.
  squad.tree.Publish({{"guilds/g1/guildData/members/BOB", nullptr},
                      {"guilds/g1/guildData/settings/capital", 5},
                      {"guilds/g1/guildData/settings/level", 2},
                      {"guilds/g1/messages/0004", JSONObject{{"message", "Bob has left"}}}});
  // "whole" hears of two writes once, at the place of the first, and with both in it: capital 5
  // and level 2. "left" gets the value from before the removal.
  EXPECT_EQ(squad.Heard(squad.ann), (Texts{R"(left BOB {"role":"member"})", "settings capital 5",
                                           R"(whole settings {"capital":5,"level":2})", "settings level 2",
                                           R"(chat 0004 {"message":"Bob has left"})"}));

  // Otherwise "whole" would hear of the removal below as well.
  squad.tree.Unlisten(squad.ann, "whole");
  // Removing the squad takes the settings and messages along, but only "left" hears of it: Changed
  // and Added don't report what goes away.
  squad.tree.Publish({{"guilds/g1", nullptr}});
  EXPECT_EQ(squad.Heard(squad.ann), (Texts{R"(left ANN {"role":"owner"})"}));
}

TEST(Realtime, ChatsAreForThoseWhoTakePart) {
  Squad squad;
  squad.tree.Listen(squad.stranger, "chat", "guilds/g1/messages", Kind::Added);
  squad.tree.Listen(squad.stranger, "all", "guilds/g1", Kind::Value);
  // A closed path looks like an empty one. The Value listener hears null under the last part of
  // the path, and the Added listener hears nothing.
  EXPECT_EQ(squad.Heard(squad.stranger), (Texts{"all g1 null"}));
  squad.tree.Publish({{"guilds/g1/messages/0004", JSONObject{{"message", "psst"}}}});
  EXPECT_EQ(squad.Heard(squad.stranger), Texts{});
  // What lies above a closed part is closed too, such as "guilds" or the root "", since reading it
  // would give away all that is below. EVE may read the onlineStatus of ANN, but not "players/ANN"
  // as a whole.
  for (const char* path : {"", "guilds", "guilds/g1/messages/0001", "directMessages", "directMessages/c1",
                           "players", "players/ANN", "players/ANN/amazonInfo", "sharedHouses"}) {
    EXPECT_EQ(squad.tree.Read("EVE", path), JSONValue()) << path;
  }
  EXPECT_EQ(squad.tree.Read("ANN", "guilds/g1/messages/0001/message"), JSONValue("a"));
  EXPECT_EQ(squad.tree.Read("EVE", "players/ANN/onlineStatus/isActive"), JSONValue(true));
  EXPECT_EQ(squad.tree.Read("ANN", "players/ANN/amazonInfo/lastLogin"), JSONValue(5));
}

// He comes back, and hears the present state.
TEST(Realtime, WhoLeavesTooMuchUnreadIsGone) {
  Squad squad;
  const std::string chat = "guilds/g1/messages";
  squad.tree.Listen(squad.ann, "chat", chat, Kind::Added);
  // A second connection of the same player, which listens to nothing. It has to survive, because
  // the limit is for each connection and not for the player.
  std::string again = squad.tree.Connect("ANN");
  // At most 100 messages of 100,000 characters, 10 million in all, so the limit has to lie below
  // that. The loop ends as soon as the connection is dropped.
  for (int i = 0; i < 100 && squad.tree.IsOnline(squad.ann); ++i) {
    // The keys run from 1000 to 1099, all of one length, so they sort in the order of sending and
    // after 0003.
    squad.tree.Publish({{fmt::format("{}/1{:03}", chat, i), std::string(100'000, 'x')}});
  }
  EXPECT_FALSE(squad.tree.IsOnline(squad.ann));
  EXPECT_TRUE(squad.tree.IsOnline(again));
}

TEST(Realtime, PlayersSeeWhoIsOnline) {
  Home home;
  Player ann = home.NewPlayer("dev-1"), bob = home.NewPlayer("dev-2");
  Realtime& tree = home.backend->Tree();
  // The udid has to be that of the player. With another's, no connection is made and its name is
  // empty.
  EXPECT_EQ(home.backend->GoOnline(ann.id, "dev-2"), "");
  std::string annOnline = home.backend->GoOnline(ann.id, ann.udid),
              bobOnline = home.backend->GoOnline(bob.id, bob.udid);
  // Paths in the tree use the playerCode from the login, not the id with which requests are sent.
  std::string path = "players/" + ann.login.Object("player").Text("playerCode") + "/onlineStatus";

  tree.Listen(bobOnline, "ann", path, Kind::Value);
  // Throws away the state that Bob hears at the start, so the next Take shows only Ann's write.
  tree.Take(bobOnline);
  // Bob may listen to Ann's status but not write it, and Write reports that with false.
  EXPECT_FALSE(tree.Write(bobOnline, path, JSONObject{{"isActive", true}}));
  EXPECT_TRUE(tree.Write(annOnline, path, JSONObject{{"isActive", true}, {"lastOnline", 0}}));
  EXPECT_TRUE(tree.Take(bobOnline)[0].value.As<JSONObject>().Get<bool>("isActive"));

  // A second connection of Ann, as when her first one broke and the server hasn't noticed yet.
  std::string lost = home.backend->GoOnline(ann.id, ann.udid);
  for (const std::string& connection : {annOnline, lost}) {
    tree.OnDisconnect(connection, path + "/isActive", JSONValue(false));
    // Without a value the time of the disconnect is written, which is why 1700049600000, the
    // unmoved clock of Home, stands in the last line.
    tree.OnDisconnect(connection, path + "/lastOnline", std::nullopt);
  }
  tree.GoOffline(lost);  // ends after she is back
  EXPECT_TRUE(tree.Take(bobOnline).empty());
  // Now her last connection ends, and only now is what both had left for this case written.
  tree.GoOffline(annOnline);
  std::vector<Realtime::Event> events = tree.Take(bobOnline);
  EXPECT_EQ(events.back().value.ToText(), R"({"isActive":false,"lastOnline":1700049600000})");
}

// Collects a client's stream until the answer is complete.
struct Stream {
  // Takes the id and udid at once, so the player has to be logged in before.
  Stream(const Program& program, const Player& player)
      : url(program.address + "realtime/stream?playerId=" + player.id), header("udid: " + player.udid) {}

  // libcurl calls a plain function with a pointer, so this one finds the object again and hands
  // the part on.
  static size_t Receive(char* data, size_t size, size_t count, void* stream) {
    return static_cast<Stream*>(stream)->Receive({data, size * count});
  }
  size_t Receive(std::string_view part) {
    text += part;
    size_t client = text.find("\"client\":\"");
    // Parts may be cut anywhere, so the search runs over all the text so far. The blank line shows
    // that an event is complete, and `isReady` keeps the promise from being set twice, which would
    // throw.
    if (client != std::string::npos && text.find("\n\n") != std::string::npos && !isReady) {
      isReady = true;
      // The mark "client":" is 10 characters long, and the 16 behind it are the name of the
      // connection.
      ready.set_value(text.substr(client + 10, 16));
    }
    // libcurl breaks off when the callback takes less than it was given, and that is how the
    // endless stream ends once the status has come.
    return text.find("\"isActive\":true") == std::string::npos ? part.size() : 0;  // 0 hangs up
  }
  // Blocks until Receive hangs up or 20 seconds are over, so it needs a thread of its own. The
  // result isn't looked at, because hanging up counts as an error.
  void Read() {
    CURL* curl = curl_easy_init();
    curl_slist* headers = curl_slist_append(nullptr, header.c_str());
    curl_easy_setopt(curl, CURLOPT_URL, url.c_str());
    curl_easy_setopt(curl, CURLOPT_HTTPHEADER, headers);
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_TIMEOUT, 20L);
    // Receive has two overloads, and a variadic call can't choose between them, so the cast does.
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION,
                     static_cast<size_t (*)(char*, size_t, size_t, void*)>(Receive));
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
    curl_easy_perform(curl);
    curl_easy_cleanup(curl);
    curl_slist_free_all(headers);
  }

  std::string url, header, text;
  std::promise<std::string> ready;
  bool isReady = false;
};

TEST(Realtime, ReachesClientsOverHttp) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  Folder folder;
  Program program(folder.path);
  Player ann{Over(program.address)};
  ann.Login();
  std::string path = "players/" + ann.login.Object("player").Text("playerCode") + "/onlineStatus";
  Stream stream(program, ann);
  std::thread reading([&stream] { stream.Read(); });
  // Waits for the stream to name its connection, since realtime/listen needs that name.
  std::string client = stream.ready.get_future().get();
  EXPECT_EQ(ann.Call("realtime/listen", {{"client", client}, {"id", "1"}, {"path", path}, {"kind", "value"}})
                .Text("status"),
            "_SUCCESS");
  ann.Call("realtime/write", {{"path", path}, {"value", JSONObject{{"isActive", true}}}});
  // The other thread writes `text`, so it may be read here only after the join.
  reading.join();
  // Only isActive was written, and the event still holds the whole status, lastOnline included.
  EXPECT_NE(stream.text.find(R"(event: change
data: {"id":"1","key":"onlineStatus","value":{"isActive":true,"lastOnline":0}})"),
            std::string::npos)
      << stream.text;
}

}  // namespace
}  // namespace server
