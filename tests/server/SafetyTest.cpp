/*
 * Sends malformed, tampered, oversized, slow and excessive requests to the server and checks that
 * balances stay put and other players still get answers. Some tests call Backend::Handle in this
 * process, others start an HttpServer here or run the built program in a folder of its own.
 * TryHarm holds the checks shared by the first and the last of these, since it sees only a
 * Transport. Where a real client would be too polite, Wire writes raw bytes to a socket, so that a
 * test can stop halfway through a request or leave an answer unread.
 */
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>

#include <future>
#include <mutex>
#include <thread>

#include "engine/base/Log.h"
#include "server/net/HttpServer.h"
#include "tests/server/Program.h"

namespace server {
namespace {

// {"udid":"dev-1","serverType":"LOCAL"} and {"status":"_SUCCESS"}, signed with the development key.
constexpr char kRequest[] =
    "eyJ0eXAiOiJqd3QiLCJhbGciOiJIUzI1NiJ9.eyJ1ZGlkIjoiZGV2LTEiLCJzZXJ2ZXJUeXBlIjoiTE9DQUwifQ."
    "QZSaNt03K3RjJLthQWLZ_b5oLWf8O3xK8uwTEdj5kzE";
constexpr char kSuccess[] =
    "eyJ0eXAiOiJqd3QiLCJhbGciOiJIUzI1NiJ9.eyJzdGF0dXMiOiJfU1VDQ0VTUyJ9."
    "onqHmOIFNy9AZiIvYR8N86OvRbbCfRBkkhwu2qmhBEM";

// The token is pasted in without escaping, so it must hold no quote or backslash. Signed tokens
// consist of letters, digits, dashes, underscores and dots, and fit as they are.
std::string Body(std::string token) {
  return R"({"token":")" + std::move(token) + "\"}";
}

TEST(Safety, OnlySignedRequestsCount) {
  Home home;
  EXPECT_EQ(home.backend->Handle({"cloudscript/some/thing", {}, Body(kRequest)}).answer.body, kSuccess);
  // The header ends at 35 and the payload runs from 37 to 86, so these places change one letter in
  // the header, one in the payload and one in the signature.
  for (size_t place : {3u, 60u, 120u}) {
    std::string changed = kRequest;
    changed[place] = changed[place] == 'A' ? 'B' : 'A';
    EXPECT_EQ(home.backend->Handle({"some/thing", {}, Body(changed)}).answer.http, 400) << place;
  }
  // In turn: nothing, JSON that breaks off, the wrong type, no token, nesting deep enough to
  // exhaust a recursive parser, a token of two parts instead of three, and 50 MiB of one letter.
  for (const std::string& body :
       {std::string(), std::string("{\"token\":"), std::string("[]"), std::string("{}"),
        std::string(100'000, '['), Body("a.b"), std::string(50 << 20, 'x')}) {
    // The size names the failing case, as printing the body itself could put 50 MiB into the
    // test's output.
    EXPECT_EQ(home.backend->Handle({"api/login", {}, body}).answer.http, 400) << body.size();
  }
}

// Whatever somebody sends who has the key: no balance moves, and the next honest call is answered.
void TryHarm(const Transport& transport) {
  Player ann{transport, "dev-1"}, bob{transport, "dev-2"};
  ann.Login();
  bob.Login();
  // The purchase gives Ann a house at index 0, which the offers below refer to. The balances are
  // read after it, so that its price doesn't count as harm.
  ann.Call("purchaser/buyHouse", SomeHouse());
  int64_t capital = ann.Balance("ch"), hearts = ann.Balance("ht");

  struct Harm {
    const char* path;
    JSONObject request;
  };
  JSONObject farPlace = SomeHouse(), cheap = SomeHouse(2, 1), negative = SomeHouse(2, -60'000),
             absurd = SomeHouse();
  farPlace.Set("houseIndex", 21);
  // The largest int64_t has 19 digits, so this price can't be read as one.
  absurd.Set("housePrice", "99999999999999999999999999");
  // The type has to be spelled out, because nested braces alone don't tell the compiler that the
  // entries are of type Harm.
  for (const auto& [path, request] : std::initializer_list<Harm>{
           {"purchaser/buyHouse", farPlace},
           {"purchaser/buyHouse", cheap},
           {"purchaser/buyHouse", negative},
           {"purchaser/buyHouse", absurd},
           {"purchaser/initiateRenovation", SomeJob(kNoon, -5000)},
           {"purchaser/initiateRenovation", SomeJob(kNoon, 0, 2'000'000'000)},
           {"purchaser/rushRenovation",
            {{"houseIndex", -7}, {"renovationIndex", "0"}, {"heartsCost", "-100"}}},
           {"offer/rushOfferWithHearts", {{"houseIndex", "0"}, {"price", "-100"}}},
           {"offer/listHouse", {{"houseIndex", "0"}, {"offers", std::vector{JSONObject{{"offerValue", 1}}}}}},
           {"api/virtualcurrency", {{"action", "add"}, {"type", "ht"}, {"amount", "1000"}}},
           {"reward/collectCityUnlockProgression", {{"city", "../waco"}}},
           {"debug/giveCapital", {{"token", Settings().debugToken}}},
           {"missions/updateAllMissions", {{"missionProgress", "{broken"}}},
           {"reward/grantMissionReward", {{"id", "TASK0000"}, {"playerId", bob.id}}},
       }) {
    // The answer is ignored on purpose: a call may be refused or answered, as long as the balances
    // stay. Reading them takes further calls, which also shows that the server still answers after
    // each request.
    ann.Call(path, request);
    EXPECT_EQ(ann.Balance("ch"), capital) << path << request.ToText();
    EXPECT_EQ(ann.Balance("ht"), hearts) << path << request.ToText();
    EXPECT_EQ(bob.Balance("ht"), 100) << path;
  }
  // Only the honest purchase has left a house, so none of the four altered ones got through, not
  // even without moving a balance.
  EXPECT_EQ(ann.Login().Object("player").Object("userData").Object("houseData").Objects("houses").size(), 1u);

  // Ways out of the folder of files: plain parent steps, a doubled slash that could turn the rest
  // into an absolute path, and dots or slashes hidden by percent signs.
  for (const char* path : {"files/../title-data.json", "files/../../backend/rewards.json",
                           "files//etc/passwd", "files/%2e%2e/rewards.json", "files/..%2frewards.json"}) {
    EXPECT_EQ(transport({path, {}, ""}).http, 404) << path;
  }
  // An ordinary file is found, even with a query behind its name, so the 404s above don't come
  // from a server that has no files at all.
  EXPECT_EQ(transport({"files/english/privacy.html?alt=media", {}, ""}).http, 200);
}

TEST(Safety, NoRequestDoesHarm) {
  Home home;
  TryHarm(In(*home.backend));
}

TEST(Safety, NoRequestDoesHarmOverHttp) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  Folder folder;
  // The folder is declared first and so outlives the program that works in it.
  Program program(folder.path);
  Transport transport = Over(program.address);
  TryHarm(transport);
  try {
    // Two outcomes are fine: an error status, or a connection closed before the whole body is
    // sent, which the transport reports by throwing. The login afterwards shows that the program
    // still runs.
    EXPECT_GE(transport({"api/login", {}, std::string(50 << 20, 'x')}).http, 400);
  } catch (const std::runtime_error&) {
    // the server has hung up
  }
  EXPECT_EQ(Player{transport}.Login().Text("status"), "_SUCCESS");
}

TEST(Safety, ADownloadGoesOnWhereItBrokeOff) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  Folder folder;
  Program program(folder.path);
  Transport transport = Over(program.address);
  auto page = [&transport](const std::string& range) {
    return transport({"files/english/privacy.html", {{"Range", range}}, ""});
  };
  const std::string whole = page("").body;
  // Byte positions start at 0, so this asks for the page without its first 100 bytes, just as
  // substr(100) gives it.
  const Answer rest = page("bytes=100-");
  EXPECT_EQ(rest.http, 206);
  EXPECT_EQ(rest.body, whole.substr(100));
  // Whatever isn't a plain open range from a place inside the file gets the whole page with 200: a
  // start at 0, a start behind the end, a number too large for 64 bits, missing parts, a closed
  // range, two ranges and another unit.
  for (const char* range : {"bytes=0-", "bytes=99999999-", "bytes=99999999999999999999-", "bytes=-",
                            "bytes=7", "bytes=7-8", "bytes=7-,9-", "pages=7-"}) {
    EXPECT_TRUE(page(range).http == 200 && page(range).body == whole) << range;
  }
}

// A connection on which anything can be said.
struct Wire {
  // The port is what follows the last colon. stoi stops at the first character that is no digit,
  // so a slash behind the number does no harm.
  explicit Wire(const Program& program)
      : Wire(std::stoi(program.address.substr(program.address.rfind(':') + 1))) {}
  explicit Wire(int port) : socket(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<uint16_t>(port));
    // A recv that gets nothing for ten seconds gives up, so a silent server makes a test fail
    // instead of hanging it.
    timeval patience{10, 0};
    setsockopt(socket, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
    if (connect(socket, reinterpret_cast<sockaddr*>(&address), sizeof address)) {
      throw std::runtime_error("no connection");
    }
  }
  // The vectors of wires move their elements when they grow. The old one is left with -1, so its
  // destructor doesn't close the connection that the new one now owns.
  Wire(Wire&& other) : socket(std::exchange(other.socket, -1)) {}
  ~Wire() { close(socket); }

  // False also when only a part was sent. MSG_NOSIGNAL turns writing to a closed connection into
  // an error, where SIGPIPE would end the whole test program.
  bool Say(std::string_view text) const {
    return send(socket, text.data(), text.size(), MSG_NOSIGNAL) == static_cast<ssize_t>(text.size());
  }
  // Returns the number of bytes read, whether or not the end was among them; 0 means that the
  // server closed or stayed silent without a word. The default end is a text no answer is expected
  // to hold.
  size_t Hear(
      std::string_view end = "nothing but the end") const {  // until then, or until the server hangs up
    std::string heard;
    char part[4096];
    // The search covers all that was heard so far, so an end that is split between two parts is
    // found too.
    for (ssize_t size; heard.find(end) == heard.npos && (size = recv(socket, part, sizeof part, 0)) > 0;) {
      heard.append(part, static_cast<size_t>(size));
    }
    return heard.size();
  }

  int socket;
};

// Linux lists one entry per thread of a process in this folder.
int ThreadsOf(const Program& program) {
  auto tasks = std::filesystem::directory_iterator(fmt::format("/proc/{}/task", program.Id()));
  return static_cast<int>(std::distance(begin(tasks), end(tasks)));
}

TEST(Safety, StrangersTakeNothingFromOthers) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  Folder folder;
  Program program(folder.path);
  Player ann{Over(program.address)};
  ann.Login();

  // A file is sent once, however many parts of it are asked for.
  std::string page = "GET /files/english/privacy.html HTTP/1.1\r\nHost: x\r\nConnection: close\r\n",
              ranges = "0-";
  for (int i = 0; i < 1000; ++i) ranges += ",0-";
  Wire usual(program), greedy(program);
  usual.Say(page + "\r\n");
  greedy.Say(page + "Range: bytes=" + ranges + "\r\n\r\n");
  // Both ask for the connection to be closed, so Hear gets the complete answers. The 100 bytes
  // leave room for different headers, but not for a second copy of a page longer than that.
  EXPECT_LE(greedy.Hear(), usual.Hear() + 100);

  // A body without an end is cut off.
  Wire endless(program);
  endless.Say("POST /api/login HTTP/1.1\r\nHost: x\r\nTransfer-Encoding: chunked\r\n\r\n");
  // The size before a chunk is hexadecimal: 10000 stands for 65536 bytes. A thousand of them would
  // be 62.5 MiB, and the chunk of size 0 that ends a body is never sent.
  std::string chunk = "10000\r\n" + std::string(0x10000, 'x') + "\r\n";
  int sent = 0;
  while (sent < 1000 && endless.Say(chunk)) ++sent;
  EXPECT_LT(sent, 1000);

  // Connections that say nothing, and streams that nobody reads, hold up no thread.
  std::vector<Wire> wires;
  for (int i = 0; i < 600; ++i) wires.emplace_back(program).Say("POST /api/login HTTP/1.1\r\n");
  std::string stream = fmt::format("GET /realtime/stream?playerId={} HTTP/1.1\r\nHost: x\r\nudid: {}\r\n\r\n",
                                   ann.id, ann.udid);
  Wire first(program);
  first.Say(stream);
  // Waiting for the greeting makes sure that this stream is in place before the next 50 arrive, so
  // it is the oldest and the one to be dropped.
  first.Hear("ready");
  for (int i = 0; i < 50; ++i) wires.emplace_back(program).Say(stream);
  first.Hear();  // ends: a player's latest connections count
  // More than 600 connections were opened, so a thread for each of them would break this limit.
  EXPECT_LT(ThreadsOf(program), 300);

  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("status"), "_SUCCESS");
  EXPECT_EQ(program.End(), 0);
}

TEST(Safety, ManyPlayersShareAnAddress) {
  using namespace std::chrono_literals;
  constexpr int kConnections = 320;
  const std::string network = "198.51.100.7", from = "Host: x\r\nX-Forwarded-For: " + network + "\r\n";
  Home home;
  const Port port(0);
  HttpServer server(*home.backend, port, 30s, kConnections);
  std::vector<Wire> wires;
  for (int i = 0; i < 120; ++i) {
    // The logins go straight to the backend with the network filled in, so they take up none of
    // the server's connections; the streams below name the same network in a header.
    Player player{[&](Request request) {
                    request.network = network;
                    return home.backend->Handle(request).answer;
                  },
                  fmt::format("dev-{}", i)};
    ASSERT_EQ(player.Login().Text("status"), "_SUCCESS") << i;
    wires.emplace_back(port.number)
        .Say(fmt::format("GET /realtime/stream?playerId={} HTTP/1.1\r\nudid: {}\r\n{}\r\n", player.id,
                         player.udid, from));
    ASSERT_GT(wires.back().Hear("ready"), 0u) << i;
  }

  // When somebody there takes all that he can get, something is left to the neighbours.
  const std::string begun = "POST /api/login HTTP/1.1\r\nContent-Length: 2\r\n";
  int more = 0;
  // Each round leaves one request waiting for its two bytes and then tries a complete one. That
  // one is answered with 400 as long as the network may still connect; hearing nothing means it is
  // refused.
  for (bool isRefused = false; more < kConnections && !isRefused; ++more) {
    wires.emplace_back(port.number).Say(begun + from + "\r\n");
    Wire oneMore(port.number);
    oneMore.Say(begun + from + "\r\n{}");
    isRefused = oneMore.Hear("400") == 0;
  }
  EXPECT_GT(more, 10);
  // With the 120 streams, at most 219 held connections are then open, well below the 320 of the
  // server, so the limit belongs to the network and not to the server as a whole.
  EXPECT_LT(more, 100);
  Wire neighbour(port.number);
  neighbour.Say(begun + "Host: x\r\nX-Forwarded-For: 203.0.113.9\r\n\r\n{}");
  EXPECT_GT(neighbour.Hear("400"), 0u);
}

TEST(Safety, WhoeverSendsMuchWaitsBehindHimself) {
  std::promise<void> end, answered;
  const std::shared_future<void> held = end.get_future().share();
  std::atomic<int> done = 0;
  Workers workers(20);
  for (int i = 0; i < 100; ++i) {
    // These tasks block until the promise is kept. There are five times as many as workers, so
    // without a limit for each address they would occupy all 20 and the other address would wait.
    workers.Add([&] { held.wait(), ++done; }, "198.51.100.7");
  }
  workers.Add([&] { answered.set_value(); }, "203.0.113.9");
  EXPECT_EQ(answered.get_future().wait_for(std::chrono::seconds(10)), std::future_status::ready);
  // This has to come before End, as the tasks held back can't finish without it and the count
  // would not reach 100.
  end.set_value();
  workers.End();
  EXPECT_EQ(done, 100) << "everybody has his answer";
}

TEST(Safety, SlowLinesAreCutOff) {
  using namespace std::chrono_literals;
  Home home;
  Port port(0);
  HttpServer server(*home.backend, port, 1s);
  Wire slow(port.number);
  slow.Say("POST /api/login HTTP/1.1\r\nHost: x\r\nContent-Length: 999\r\n\r\n");
  int letters = 0;
  // 400 letters at 50 ms each take at least 20 seconds, far beyond the server's one second, and
  // they fall short of the 999 announced. A limit on idle time alone would not end this.
  while (letters < 400 && slow.Say("x")) {  // never idle for long
    ++letters;
    std::this_thread::sleep_for(50ms);
  }
  EXPECT_LT(letters, 400);
}

TEST(Safety, AFriendsNetworkThatHangsHoldsUpNobodyElse) {
  using namespace std::chrono_literals;
  const Port silent(0);
  Home home;
  home.settings.friendsNetwork = fmt::format("http://127.0.0.1:{}/me", silent.number);
  // The settings were changed after Home had built its backend, so a new one is made from them,
  // before the server takes a reference to it.
  home.backend = std::make_unique<Backend>(home.settings);
  const Port port(0);
  HttpServer server(*home.backend, port);
  const std::string body = Body(engine::WebToken::Sign(R"({"accessToken":"x"})", home.settings.signingKey));
  std::vector<Wire> wires;
  for (int i = 0; i < 250; ++i) {
    wires.emplace_back(port.number)
        .Say(fmt::format("POST /api/linkfacebookaccount HTTP/1.1\r\nHost: x\r\nContent-Length: {}\r\n\r\n{}",
                         body.size(), body));
  }
  const auto start = std::chrono::steady_clock::now();
  Player ann{Over(fmt::format("http://127.0.0.1:{}/", port.number))};
  EXPECT_EQ(ann.Login().Text("status"), "_SUCCESS");
  // The 250 requests wait for a network that doesn't reply. A login that had to queue behind them
  // would take longer than this.
  EXPECT_LT(std::chrono::steady_clock::now() - start, 3s);
  close(silent.socket);
}

TEST(Safety, TextsArriveAsTyped) {
  // A raw string takes backslashes literally, so the real line break and tab come from a second,
  // ordinary literal.
  const std::string typed = R"(He said "hi" {to} [me] \ // </b> 'and' 🏡 ünï)"
                            "\n\t";
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("accountInfo/updateLocation", {{"note", typed}});
  EXPECT_EQ(ann.Login().Object("player").Object("accountInfo").Object("location").Text("note"), typed);
}

TEST(Safety, NoSecretIsLogged) {
  std::string log;
  int listener = engine::log::Listen([&log](const engine::LogLine& line) { log += line.text + '\n'; });
  Home home;
  Player ann = home.NewPlayer("my-device");
  ann.Call("analytics/Facts/factsEvent", {{"eventName", "first_paint"}});
  ann.Call("nobody/knows", {{"accountToken", ann.token}});
  // The text lacks its closing brace, so reading it fails, and a message that quoted the text
  // would reveal the token.
  ann.Call("missions/updateAllMissions", {{"missionProgress", "{\"accountToken\":\"" + ann.token + "\""}});
  Player thief{In(*home.backend), "other-device", ann.id, "wrong-token"};
  thief.Login();
  // The bare account token stands where a signed one belongs, so a complaint about the signature
  // must not quote it.
  home.backend->Handle({"api/login", {}, Body(ann.token)});
  engine::log::StopListening(listener);

  // Without a line that is known to be logged, the checks below would also pass on an empty log.
  EXPECT_NE(log.find("first_paint"), std::string::npos);
  for (const std::string& secret : {ann.token, ann.udid, thief.udid, thief.token, home.settings.signingKey}) {
    EXPECT_EQ(log.find(secret), std::string::npos) << secret;
  }
}

}  // namespace
}  // namespace server
