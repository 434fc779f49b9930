// How casmora-server does when very many play at once, and when still more have ever played.
#include <arpa/inet.h>
#include <benchmark/benchmark.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/epoll.h>
#include <sys/resource.h>
#include <sys/socket.h>

#include <algorithm>
#include <chrono>
#include <deque>

#include "bench/Disk.h"
#include "server/core/Database.h"
#include "tests/server/Program.h"

namespace server {
namespace {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr std::chrono::seconds kPause{5};  // between two calls of a player

// Raises the soft limit on open files to the hard one, which needs no privilege. It has to come
// before the sockets are opened, as each player takes up to two; processes started afterwards
// inherit it.
void AllowConnections() {
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  files.rlim_cur = files.rlim_max;
  setrlimit(RLIMIT_NOFILE, &files);
}

// So many have played, all in the same house.
void Fill(const std::filesystem::path& folder, int64_t players) {
  Player first;
  std::string code;
  {
    // The Home has a scope of its own, so that it is gone before the same file is opened again
    // below. Only the first player and his code outlive it.
    Home home(false, folder);
    home.now = engine::Clock::UtcMilliseconds();
    first = home.NewPlayer("first-device");
    first.Call("purchaser/buyHouse", SomeHouse());
    code = first.login.Object("player").Text("playerCode");
  }
  Database database(folder / "backend.db");
  // Copies the first account once for each number from 0 to players - 1 and puts a new id, code
  // and device into the text. Copy 7 becomes player-7 with CODE7 and dev-7. The hash is taken from
  // the changed text, so it fits the copy. The first account stays too, so there is one more than
  // asked for.
  Database::Statement(
      database,
      "WITH RECURSIVE numbers(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM numbers WHERE i + 1 < CAST(?1 AS "
      "INTEGER)) INSERT INTO documents(kind, id, body, hash) SELECT 'account', 'player-' || i, text, "
      "content_hash(text) FROM (SELECT i, packed(replace(replace(replace(unpacked(body), ?2, 'player-' || "
      "i), "
      "?3, 'CODE' || i), 'first-device', 'dev-' || i)) AS text FROM numbers, documents "
      "WHERE kind='account' AND id=?2)")(std::to_string(players), first.id, code);
}

// The ids and devices must be spelled as in Fill, or the server wouldn't know these players. For
// the same reason count may not exceed the number stored. The transport stays empty, as Call puts
// in its own.
std::vector<Player> Players(int64_t count) {
  std::vector<Player> players;
  for (int64_t i = 0; i < count; ++i)
    players.push_back({.transport = {}, .udid = fmt::format("dev-{}", i), .id = fmt::format("player-{}", i)});
  return players;
}

// All of them from one thread: each has a stream open and calls in turn.
class Crowd {
 public:
  // Player i gets two lines: his stream at 2 * i and his calls at 2 * i + 1. The players are kept
  // by reference and must outlive the crowd.
  Crowd(const std::string& address, const std::vector<Player>& players) : players_(players) {
    port_ = static_cast<uint16_t>(std::stoi(address.substr(address.rfind(':') + 1)));
    for (const Player& player : players) {
      Line& stream = lines_.emplace_back();
      Connect(stream);
      Say(stream, fmt::format("GET /realtime/stream?playerId={} HTTP/1.1\r\nHost: x\r\nudid: {}\r\n\r\n",
                              player.id, player.udid));
      // Has no socket yet: Play connects it for the first call.
      lines_.push_back({-1, &player});
      // Takes in what has already come, without waiting, before the next one connects.
      Listen(Clock::now());
    }
  }
  ~Crowd() {
    for (const Line& line : lines_) close(line.socket);
    close(epoll_);
  }

  // How long each call took, from when its player wanted to call until his answer was there. Whoever still
  // waits then doesn't call.
  std::vector<double> Play(std::chrono::seconds time) {
    times_.clear();
    late.clear();
    const Clock::time_point start = Clock::now() + std::chrono::seconds(1);
    // Spreads the calls evenly: with 1000 players one is due every 5 ms, so 20 seconds make 4000
    // calls, four for each player.
    const auto step = std::chrono::nanoseconds(kPause) / players_.size();
    const auto calls = static_cast<int64_t>(time / step);
    for (int64_t call = 0; call < calls; ++call) {
      Line& line = lines_[2 * (static_cast<size_t>(call) % players_.size()) + 1];
      const Clock::time_point due = start + step * call;
      Listen(due);
      if (line.asked != Clock::time_point()) continue;
      if (line.socket < 0) Connect(line);
      // Counts from when the call was due, not from now, so that a delay here isn't hidden. If it
      // is sent 2 ms late and answered 8 ms after that, it took 10 ms, and 2 ms of them go into
      // late.
      line.asked = due;
      late.push_back(Milliseconds(Clock::now() - due).count());
      ++waiting_;
      Call(line, ++number_);
    }
    while (waiting_ > 0) Listen(Clock::now() + std::chrono::milliseconds(10));
    std::ranges::sort(times_);
    std::ranges::sort(late);
    return times_;
  }
  std::vector<double> late;  // ms: the crowd's own share

 private:
  struct Line {
    int socket = -1;
    const Player* player = nullptr;  // none for a stream
    // The default value means that no call is under way.
    Clock::time_point asked = {};
    std::string heard = {};
  };

  void Connect(Line& line) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(port_);
    line.socket = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    if (connect(line.socket, reinterpret_cast<sockaddr*>(&address), sizeof address))
      throw std::runtime_error("no connection");
    // Keeps a pointer to the line, which therefore must never move. That is why the lines are in a
    // deque, which leaves its elements in place when it grows at the end.
    epoll_event event{.events = EPOLLIN, .data = {.ptr = &line}};
    epoll_ctl(epoll_, EPOLL_CTL_ADD, line.socket, &event);
  }
  static void Say(const Line& line, std::string_view text) {
    if (send(line.socket, text.data(), text.size(), MSG_NOSIGNAL) != static_cast<ssize_t>(text.size()))
      throw std::runtime_error("the server has hung up");
  }

  // The game saves the offers for a listed house.
  static void Call(Line& line, int64_t number) {
    // Works on a copy, whose transport only writes the request and returns an empty answer at
    // once. The real answer is read later in Hear, so one thread can have many calls under way.
    Player player = *line.player;
    player.transport = [&line](const Request& request) {
      Say(line, fmt::format("POST /{} HTTP/1.1\r\nHost: x\r\nContent-Length: {}\r\n\r\n{}", request.path,
                            request.body.size(), request.body));
      return Answer{};
    };
    JSONObject offer{{"offerValue", 60'000 + number % 1000},
                     {"offerStartTime", number},
                     {"offerEndTime", number + 120'000}};
    player.Send("offer/updateOfferAndLegacyOffers", {{"houseIndex", "0"},
                                                     {"callId", std::to_string(number)},
                                                     {"offers", std::vector{offer}},
                                                     {"lastUpdateOfferTimestamp", number}});
  }

  void Listen(Clock::time_point until) {
    std::array<epoll_event, 256> events;
    do {
      // Never negative: if the time is already over, the loop still looks once for what is there.
      const std::chrono::nanoseconds rest = std::max<Clock::duration>(until - Clock::now(), {});
      const timespec patience{rest / std::chrono::seconds(1), (rest % std::chrono::seconds(1)).count()};
      // Takes nanoseconds, as whole milliseconds would be too coarse: with 9,800 players a call is
      // due about every 0.51 ms.
      const int count = epoll_pwait2(epoll_, events.data(), events.size(), &patience, nullptr);
      for (int i = 0; i < count; ++i) Hear(*static_cast<Line*>(events[static_cast<size_t>(i)].data.ptr));
    } while (Clock::now() < until);
  }
  void Hear(Line& line) {
    char part[4096];
    // One read is enough even if more has come, because epoll reports the socket again as long as
    // something is left in it.
    const ssize_t size = recv(line.socket, part, sizeof part, 0);
    if (size <= 0 && !line.player) throw std::runtime_error("a stream has ended");
    if (size <= 0 && line.asked != Clock::time_point()) throw std::runtime_error("a call has no answer");
    // Closing also takes the socket out of epoll, and -1 makes Play connect anew for the next
    // call.
    if (size <= 0) close(std::exchange(line.socket, -1));  // it was idle for too long
    if (size <= 0 || !line.player) return;
    line.heard.append(part, static_cast<size_t>(size));
    // An answer may come in pieces. It is complete with the header, the four characters of the
    // empty line and the body: if the header ends at 100 and the length is 50, 154 bytes are
    // needed.
    const size_t end = line.heard.find("\r\n\r\n"), length = line.heard.find("Content-Length: ");
    if (end == line.heard.npos || line.heard.size() < end + 4 + std::stoul(line.heard.substr(length + 16)))
      return;
    // Resetting asked lets this player call again.
    times_.push_back(Milliseconds(Clock::now() - std::exchange(line.asked, {})).count());
    --waiting_;
    line.heard.clear();
  }

  const std::vector<Player>& players_;
  uint16_t port_;
  int epoll_ = epoll_create1(EPOLL_CLOEXEC);
  std::deque<Line> lines_;
  // Goes on from one Play to the next, so that no callId comes twice.
  int64_t number_ = 0;
  int waiting_ = 0;
  std::vector<double> times_;
};

void BM_Crowd(benchmark::State& state) {
  if (!Program::IsBuilt()) return state.SkipWithError("casmora-server is not part of this build");
  AllowConnections();
  Folder folder;
  Fill(folder.path, state.range(1));
  const std::vector<Player> players = Players(state.range(0));
  for (auto _ : state) {
    const Clock::time_point start = Clock::now();
    Program program(folder.path);
    state.counters["start ms"] = Milliseconds(Clock::now() - start).count();
    Crowd crowd(program.address, players);
    // Opens the connections for calls, too; its times are thrown away, and the next Play clears
    // late.
    crowd.Play(kPause);  // everybody's day begins
    const std::vector<double> times = crowd.Play(std::chrono::seconds(20));
    state.counters["calls a second"] = static_cast<double>(times.size()) / 20;
    // The times are sorted: of 4000, this is number 2000 counted from 0, and the 99% figure below
    // is number 3960.
    state.counters["median ms"] = times[times.size() / 2];
    state.counters["99% ms"] = times[times.size() * 99 / 100];
    state.counters["disk write ms"] = DiskWrite();
    state.counters["longest ms"] = times.back();
    state.counters["crowd's own 99% ms"] = crowd.late[crowd.late.size() * 99 / 100];
  }
  state.counters["GB"] = static_cast<double>(std::filesystem::file_size(folder.path / "backend.db")) / 1e9;
}
BENCHMARK(BM_Crowd)
    ->ArgNames({"players", "stored"})
    ->Args({1000, 1000})
    ->Args({9'800, 10'000})  // two connections each, and most systems allow 20,000
    ->Args({1000, 100'000})
    ->Args({1000, 1'000'000})  // 30 GB
    ->Iterations(1)
    ->UseRealTime()
    ->Unit(benchmark::kSecond);

}  // namespace
}  // namespace server
