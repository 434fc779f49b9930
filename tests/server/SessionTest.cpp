/*
 * Follows players through first start, naming, return, change of device and linking with a
 * friends' network, and checks who ends up with which account. TellSession runs the same story
 * directly on the backend and over HTTP; its steps build on each other, so their order matters.
 * The remaining tests look at linking alone: once where the id sent by the game decides, and once
 * where the server has a public address and asks the network, played here by a small server on a
 * thread.
 */
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>

#include <thread>

#include "tests/server/Program.h"

namespace server {
namespace {

// The same story in the game's process and over HTTP.
void TellSession(const Transport& transport) {
  Player ann{transport, "dev-1"};
  EXPECT_EQ(ann.Call("auth/init/").Text("status"), "_SUCCESS");
  JSONObject first = ann.Login();
  EXPECT_TRUE(first.Get<bool>("isNewPlayer"));
  EXPECT_EQ(first.Text("username"), "");  // he is asked for it
  JSONObject data = first.Object("player").Object("userData");
  EXPECT_EQ(data.Object("cityUnlockProgression").Count(), 22u);
  EXPECT_EQ(data.Object("skillTree").Object("PAM01").Objects("levelInfo").size(), 5u);
  ann.Call("accountInfo/setPlayerUsername", {{"username", "  Zoë's café 🏡 "}});
  // Besides empty and overlong names these are ones that look empty or mislead: zero-width spaces,
  // a filler letter that shows as a blank, a mark that reverses the direction of writing, and a
  // line break.
  for (const char* name : {"", "  ", "A.B", "\u200b\u200b", "\u3164", "Ann\u202eeve", "Ann\nEve",
                           "a name much too long"
                           " for anybody"}) {
    EXPECT_EQ(ann.Call("accountInfo/setPlayerUsername", {{"username", name}}).Text("status"), "_FAILED")
        << name;
  }
  ann.Call("api/linkfacebookaccount", {{"accessToken", "its token"}});

  // All that the start-up waits for.
  EXPECT_TRUE(ann.Call("cloudscript/userData/getTitleData").Object("data").Has("ProgressionTable"));
  // There are no texts in this language, and the English ones are sent instead of an error.
  JSONObject texts = ann.Call("casmorainit", {{"language", "klingon"}});
  EXPECT_EQ(texts.Object("gameText").Object("game").Text("hearts"), "Hearts");
  EXPECT_GT(ann.Call("cloudscript/userData/getCurrentServerTime").Get<int64_t>("timeSince1970"), 0);
  EXPECT_GT(ann.Call("cloudscript/freeGifts/getDailyGifts")
                .Object("heartsLandmark")
                .Get<int64_t>("dailyGiftEndTime"),
            ann.Call("userData/getCurrentServerTime").Get<int64_t>("timeSince1970"));

  // The same device returns with the id and token it was given. The name comes back without the
  // spaces it was typed with.
  Player back{transport, "dev-1", ann.id, ann.token};
  EXPECT_FALSE(back.Login().Get<bool>("isNewPlayer"));
  EXPECT_EQ(back.login.Text("username"), "Zoë's café 🏡");
  EXPECT_EQ(back.id, ann.id);
  JSONObject linked = back.login.Object("player").Object("accountInfo").Object("facebookInfo");
  // The token sent had nine characters, so what is kept is something of fixed length and not the
  // token itself.
  EXPECT_EQ(linked.Text("facebookId").size(), 64u);

  // The second device takes over; the first one learns it at its next call.
  Player tablet{transport, "dev-2", ann.id, ann.token};
  EXPECT_EQ(tablet.Login().Text("status"), "_SUCCESS");
  EXPECT_EQ(ann.Call("reward/collectCurrency").Text("errorType"), "udid");
  EXPECT_EQ(tablet.Call("reward/collectCurrency").Text("status"), "_SUCCESS");
  EXPECT_EQ(tablet.Call("userData/checkUDID").Text("udid"), tablet.udid);
  EXPECT_EQ(ann.Call("userData/checkUDID").Text("udid"),
            "another device");  // the name would open the account
  EXPECT_EQ(tablet.Call("api/accounttoken", {{"accountToken", tablet.token}}).Text("status"), "_SUCCESS");
  EXPECT_EQ(tablet.Call("api/accounttoken", {{"accountToken", "0123"}}).Text("status"), "_FAILED");

  Player thief{transport, "dev-3", ann.id, "0123"};
  EXPECT_EQ(thief.Login().Text("status"), "_FAILED");
  // The id alone, with no token, must not open the account either.
  thief.token.clear();
  EXPECT_EQ(thief.Login().Text("status"), "_FAILED");
  EXPECT_EQ(thief.Call("api/accounttoken").Text("errorType"), "udid");

  // The friends' network brings somebody new back to his account, and everybody to the one that got further.
  Player phone{transport, "dev-5"};
  phone.Login();
  auto link = [](const Player& player) {
    return player.Call("api/linkfacebookaccount", {{"accessToken", "its token"}});
  };
  // The phone's account has no name yet and counts as new, so the link answers with Ann's. The
  // link doesn't change the Player object, so the next call still comes from the phone's own
  // account and gets the token as well.
  EXPECT_EQ(link(phone).Text("playerId"), ann.id);
  EXPECT_EQ(link(phone).Text("accountToken"), ann.token);
  phone.Call("accountInfo/setPlayerUsername", {{"username", "Eve"}});
  // With a name the phone's account is no longer new, and Ann's isn't ahead of it yet, so the
  // phone keeps its own.
  EXPECT_EQ(link(phone).Text("playerId"), phone.id);
  // The tablet plays on Ann's account. Its purchase and sale put that account ahead, so now the
  // phone is sent there in spite of its name.
  tablet.Call("purchaser/buyHouse", SomeHouse());
  tablet.Sell(0);
  EXPECT_EQ(link(tablet).Text("playerId"), ann.id);
  EXPECT_EQ(link(phone).Text("playerId"), ann.id);

  Player lost{transport, "dev-4", "ffffffffffffffff"};
  // An id that nobody has is reported at first; the login then makes a new account with an id of
  // its own instead of adopting the one sent.
  EXPECT_EQ(lost.Call("auth/init/").Text("status"), "NO_EXISTING_PLAYER");
  EXPECT_TRUE(lost.Login().Get<bool>("isNewPlayer"));
  EXPECT_NE(lost.id, "ffffffffffffffff");
}

TEST(SessionTest, InTheGamesProcess) {
  Home home;
  TellSession(In(*home.backend));
}

TEST(SessionTest, TheFriendsNetworkBringsBackItsPlayerAndNotItsToken) {
  Home home;
  auto link = [](const Player& player, const char* token, const char* id) {
    return player
        .Call("api/linkfacebookaccount", {{"accessToken", token}, {"facebookId", id}, {"asksBefore", true}})
        .Text("playerId");
  };
  Player ann = home.NewPlayer("dev-1"), bob = home.NewPlayer("dev-2"), eve = home.NewPlayer("dev-3");
  // The first entry names std::pair, so that the type of the list is known and the others can do
  // with braces.
  for (const auto& [player, name] : {std::pair(&ann, "Ann"), {&bob, "Bob"}, {&eve, "Eve"}})
    player->Call("accountInfo/setPlayerUsername", {{"username", name}});
  ann.Call("api/linkfacebookaccount", {{"accessToken", "spring"}});  // by an older game
  EXPECT_EQ(link(ann, "spring", "ann@friends"), ann.id);
  bob.Call("purchaser/buyHouse", SomeHouse());
  bob.Sell(0);
  // The token is new but the id is Ann's, so her account is found by the id. Eve's case below is
  // the reverse: Ann's token with another id leads to Eve's own account.
  EXPECT_EQ(link(bob, "summer", "ann@friends"), ann.id) << "he got further, and is asked";
  EXPECT_EQ(link(eve, "spring", "eve@friends"), eve.id);
  ann.Call("api/unlinkfacebookaccount");
  // Once Ann has unlinked, the id is free and Bob's link stays with his own account.
  EXPECT_EQ(link(bob, "autumn", "ann@friends"), bob.id);
}

// Knows each token's owner by what stands before its dash.
struct Network {
  Network() {
    // Port 0 lets the system pick a free one; getsockname then writes the chosen port into the
    // same structure for the address.
    sockaddr_in place{AF_INET, 0, {htonl(INADDR_LOOPBACK)}, {}};
    socklen_t size = sizeof place;
    bind(door, reinterpret_cast<sockaddr*>(&place), size);
    listen(door, 5);
    getsockname(door, reinterpret_cast<sockaddr*>(&place), &size);
    address = fmt::format("http://127.0.0.1:{}/me", ntohs(place.sin_port));
    // The thread comes last, as it accepts on the door right away.
    answering = std::thread([this] { Answer(); });
  }
  ~Network() {
    // On Linux the shutdown wakes the waiting accept, which fails and ends the loop. Only after
    // the join is the door closed, so the thread can't use a descriptor that is gone.
    shutdown(door, SHUT_RDWR);
    answering.join();
    close(door);
  }
  void Answer() const {
    // The line is closed in the loop's last clause, which runs after continue too. Callers are
    // served one after the other.
    for (int line; (line = accept(door, nullptr, nullptr)) >= 0; close(line)) {
      // One byte is left out of the read and stays zero, so the text always has an end.
      char text[1000] = "";
      if (recv(line, text, sizeof text - 1, 0) <= 0) continue;
      const std::string request = text;
      // The token starts seven characters on, behind "Bearer ". For "ann-spring" the id in the
      // answer is "ann"; without a dash from there on, the answer is 401.
      const size_t token = request.find("Bearer ") + 7, dash = request.find('-', token);
      const std::string answer = dash == request.npos ? "HTTP/1.1 401 Unauthorized\r\n\r\n{}"
                                                      : "HTTP/1.1 200 OK\r\n\r\n{\"id\":\"" +
                                                            request.substr(token, dash - token) + "\"}";
      send(line, answer.data(), answer.size(), MSG_NOSIGNAL);
    }
  }

  int door = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  std::string address;
  std::thread answering;
};

TEST(SessionTest, WhereOthersPlayTheNetworkTellsWhoSomebodyIs) {
  Network network;
  Home home;
  // With a public address the id sent by the game no longer counts: each player here sends "ann".
  // The backend is made anew, as the old one was built before these settings.
  home.settings.address = "https://play.example.org/";
  home.settings.friendsNetwork = network.address;
  home.backend = std::make_unique<Backend>(home.settings);
  auto link = [](const Player& player, const char* token) {
    return player.Call("api/linkfacebookaccount", {{"accessToken", token}, {"facebookId", "ann"}})
        .Text("playerId");
  };
  Player ann = home.NewPlayer("dev-1"), phone = home.NewPlayer("dev-2"), thief = home.NewPlayer("dev-3");
  EXPECT_EQ(link(ann, "ann-spring"), ann.id);
  // Another token with the same owner leads to Ann's account, while "eve-summer" belongs to
  // someone else and leaves the thief with his own.
  EXPECT_EQ(link(phone, "ann-summer"), ann.id);
  EXPECT_EQ(link(thief, "eve-summer"), thief.id);
  for (const char* token : {"ann", "ann-\r\nX-Header: 1"})  // what only looks like one links nothing
    EXPECT_EQ(link(thief, token), "") << token;
}

TEST(SessionTest, OverHttp) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  Folder folder;
  Program program(folder.path);
  TellSession(Over(program.address));
  EXPECT_EQ(program.End(), 0);
}

}  // namespace
}  // namespace server
