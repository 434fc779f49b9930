// How casmora-server does when thousands of players are online in their squads, and talk.
#include <arpa/inet.h>
#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <sys/epoll.h>
#include <sys/resource.h>
#include <sys/socket.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <deque>
#include <thread>

#include "bench/Disk.h"

namespace server {
namespace {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

// Squads are runs of neighbouring places: member 47 belongs to the squad of places 40 to 59.
// FoundSquads() and Listeners() both count on this, so they must go on using the same number.
constexpr size_t kInSquad = 20;

// A player who is online, as his game does it.
struct Member {
  // A pending call shows in asked: the zero time point means that he waits for nothing. A calls of
  // -1 means that his line for calls is closed and Call() must open another.
  Player player;
  std::string code, guild;
  int stream = -1, calls = -1;
  std::string heard = {}, answer = {};
  std::string client = {};
  Clock::time_point asked = {};
};

// Each member holds two sockets, so 5000 players need 10000 descriptors in this process alone. A
// process may raise its soft limit up to the hard one without special rights.
void AllowConnections() {
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  files.rlim_cur = files.rlim_max;
  setrlimit(RLIMIT_NOFILE, &files);
}

// The first one founds the squad.
void Enter(Home& home, Member& member, size_t number, const std::string& guild) {
  // Place() reads the number back by skipping four characters, the length of "dev-", so the prefix
  // can't change alone.
  member.player = home.NewPlayer("dev-" + std::to_string(number));
  member.code = member.player.login.Object("player").Text("playerCode");
  member.guild = guild;
  if (!guild.empty()) {
    member.player.Call("guild/joinGuild", {{"guildId", guild}});
    return;
  }
  member.player.Call("debug/giveHearts", {{"token", home.settings.debugToken}});
  JSONObject answer = member.player.Call(
      "guild/createGuild", {{"guildName", "Squad " + std::to_string(number)}, {"recruitmentType", "open"}});
  member.guild = answer.Object("guildData").Object("settings").Text("guildId");
}

std::deque<Member> FoundSquads(const std::filesystem::path& folder, int count) {
  Home home(true);
  home.settings.data = folder;
  home.settings.address = "http://127.0.0.1/";
  home.now = engine::Clock::UtcMilliseconds();
  // The old backend must be gone before the new one is made; a plain assignment would build the
  // second while the first still lives.
  home.backend.reset();
  home.backend = std::make_unique<Backend>(home.settings);
  // Side by side, as each waits for the disk.
  std::deque<Member> members(static_cast<size_t>(count));
  std::atomic<size_t> next = 0;
  auto found = [&] {
    // Each fetch_add hands one whole squad to one thread, so the founder is done, and his guild is
    // known, before the others of that squad join. With 50 players the squads start at 0, 20 and
    // 40, and the last has ten.
    for (size_t first = next.fetch_add(kInSquad); first < members.size(); first = next.fetch_add(kInSquad)) {
      for (size_t i = first; i < std::min(first + kInSquad, members.size()); ++i)
        Enter(home, members[i], i, members[first].guild);
    }
  };
  {
    // The threads join at the end of this block, so all members are complete before they are
    // returned. For 1000 players there are 50 squads, and some of the 64 threads find nothing to
    // do.
    std::vector<std::jthread> helpers;
    for (int i = 0; i < 64; ++i) helpers.emplace_back(found);
  }
  return members;
}

// All of them from one thread.
class Online {
 public:
  Online(const std::string& address, std::deque<Member>& members) : members_(members) {
    port_ = static_cast<uint16_t>(std::stoi(address.substr(address.rfind(':') + 1)));
    for (Member& member : members_) {
      member.stream = Open(member);
      member.calls = Open(member);
      Say(member.stream,
          fmt::format("GET /realtime/stream?playerId={} HTTP/1.1\r\nHost: x\r\nudid: {}\r\n\r\n",
                      member.player.id, member.player.udid));
      while (member.client.empty()) Listen(Clock::now());
      // Listening needs the client id that the stream hands out, hence the wait before it. The
      // wait after it leaves the member free for his first message.
      Call(member, "realtime/listen", {{"client", member.client}, {"listeners", Listeners(member)}});
      while (member.asked != Clock::time_point()) Listen(Clock::now());
    }
    // News caused by the signing on gets two seconds to arrive here, so that it doesn't burden the
    // first Talk().
    Listen(Clock::now() + std::chrono::seconds(2));
  }
  ~Online() {
    for (const Member& member : members_) {
      close(member.stream);
      close(member.calls);
    }
    close(epoll_);
  }

  // Everybody says something once a minute.
  void Talk(std::chrono::seconds time) {
    calls.clear();
    arrivals.clear();
    // 1000 members give a message every 60 ms, 5000 one every 12 ms: 500 or 2500 messages in 30
    // seconds.
    const auto step =
        std::chrono::nanoseconds(std::chrono::minutes(1)) / static_cast<int64_t>(members_.size());
    const Clock::time_point start = Clock::now();
    for (int64_t i = 0; i < time / step; ++i) {
      // Each message has its time counted from the start, not from the message before, so one
      // delay doesn't shift all the rest. When late, Listen() makes a single pass and the loop
      // catches up.
      Listen(start + step * i);
      // 7919 shares no factor with 1000 or 5000, so everybody has his turn before anybody has a
      // second one. Of 1000 members the places are 0, 919, 838 and so on, which spreads
      // neighbouring messages over different squads.
      Member& member = members_[static_cast<size_t>(i * 7919) % members_.size()];
      if (member.asked != Clock::time_point()) continue;  // he is still waiting
      // The space after the number tells HearNews() that all digits have come. The steady clock
      // can be compared here because sender and receivers are in one process.
      std::string words = fmt::format("{}{} ", kMark, Clock::now().time_since_epoch().count());
      Call(member, "guild/sendChatMessageToGuild", {{"message", words + "and some more words"}});
    }
    Listen(Clock::now() + std::chrono::seconds(1));
    // BM_Squads() reads the median and the 99% value by index, which needs sorted numbers.
    std::ranges::sort(calls);
    std::ranges::sort(arrivals);
  }
  std::vector<double> calls, arrivals;  // ms: until the answer, and until another member has the message

 private:
  static constexpr std::string_view kMark = "sent at ";

  std::vector<JSONObject> Listeners(const Member& member) const {
    std::vector<JSONObject> all;
    auto add = [&](const std::string& path, std::initializer_list<const char*> kinds) {
      for (const char* kind : kinds) all.push_back({{"id", kind + path}, {"path", path}, {"kind", kind}});
    };
    const std::string guild = "guilds/" + member.guild + "/";
    for (const char* node : {"guildData/settings", "guildData/members", "guildData/eventGroups", "messages"})
      add(guild + node, {"added", "changed", "removed"});
    // Rounds down to the first place of the squad: 47 / 20 * 20 is 40. A full squad makes 12 guild
    // listeners and 20 for the online status, his own included.
    const size_t first = Place(member) / kInSquad * kInSquad;
    for (size_t i = first; i < std::min(first + kInSquad, members_.size()); ++i)
      add("players/" + members_[i].code + "/onlineStatus", {"value"});
    return all;
  }
  static size_t Place(const Member& member) {
    return static_cast<size_t>(std::stoi(member.player.udid.substr(4)));
  }

  int Open(Member& member) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(port_);
    int line = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    if (connect(line, reinterpret_cast<sockaddr*>(&address), sizeof address))
      throw std::runtime_error("no connection");
    // The system gives the number of a closed socket to a later one, so this has to overwrite an
    // older owner.
    owners_[line] = &member;
    epoll_event event{.events = EPOLLIN, .data = {.fd = line}};
    epoll_ctl(epoll_, EPOLL_CTL_ADD, line, &event);
    return line;
  }
  static void Say(int line, std::string_view text) {
    // MSG_NOSIGNAL turns a closed connection into an error here, instead of a signal that would
    // end the process.
    if (send(line, text.data(), text.size(), MSG_NOSIGNAL) != static_cast<ssize_t>(text.size()))
      throw std::runtime_error("the server has hung up");
  }
  void Call(Member& member, const std::string& path, JSONObject members) {
    if (member.calls < 0) member.calls = Open(member);
    // The transport only sends and returns an empty answer at once; the real one comes through
    // Listen() to HearAnswer(). That way one thread can have calls of many members under way.
    member.player.transport = [&member](const Request& request) {
      member.asked = Clock::now();
      Say(member.calls, fmt::format("POST /{} HTTP/1.1\r\nHost: x\r\nContent-Length: {}\r\n\r\n{}",
                                    request.path, request.body.size(), request.body));
      return Answer{};
    };
    members.Set("callId", std::to_string(++number_));
    member.player.Send(path, members);
  }

  void Listen(Clock::time_point until) {
    std::array<epoll_event, 256> events;
    do {
      const auto rest = std::chrono::duration_cast<std::chrono::milliseconds>(until - Clock::now());
      // A negative timeout would make epoll_wait wait forever, hence the 0 for a time already
      // past. Parts of a millisecond are cut off, so the loop polls without waiting through the
      // last of them.
      int count =
          epoll_wait(epoll_, events.data(), events.size(), std::max(0, static_cast<int>(rest.count())));
      for (int i = 0; i < count; ++i) Hear(events[static_cast<size_t>(i)].data.fd);
    } while (Clock::now() < until);
  }
  void Hear(int line) {
    std::array<char, 65'536> part;
    Member& member = *owners_[line];
    // One read is enough: epoll reports the line again as long as bytes are left in it.
    const ssize_t size = recv(line, part.data(), part.size(), 0);
    if (size <= 0 && line == member.stream) throw std::runtime_error("a stream has ended");
    if (size <= 0) {  // nobody has called for a while
      close(line);
      member.calls = -1;
      return;
    }
    std::string_view text(part.data(), static_cast<size_t>(size));
    line == member.stream ? HearNews(member, text) : HearAnswer(member, text);
  }
  void HearAnswer(Member& member, std::string_view text) {
    member.answer += text;
    const size_t end = member.answer.find("\r\n\r\n"), length = member.answer.find("Content-Length: ");
    // The header must be complete before the length is read from it. If it ends at 80 and
    // announces 25 bytes, the answer is whole at 80 + 4 + 25 = 109 bytes; 16 is the length of
    // "Content-Length: ".
    if (end == std::string::npos ||
        member.answer.size() < end + 4 + std::stoul(member.answer.substr(length + 16)))
      return;
    calls.push_back(Milliseconds(Clock::now() - member.asked).count());
    member.asked = {};
    member.answer.clear();
  }
  void HearNews(Member& member, std::string_view text) {
    member.heard += text;
    if (member.client.empty()) {
      // The id is the 16 characters behind the 10 of the searched text. Asking for more than 26
      // makes sure that none of them is still on its way.
      const size_t client = member.heard.find("\"client\":\"");
      if (client != std::string::npos && member.heard.size() > client + 26)
        member.client = member.heard.substr(client + 10, 16);
      return;
    }
    size_t end = 0;
    for (size_t at = member.heard.find(kMark); at != std::string::npos; at = member.heard.find(kMark, end)) {
      end = member.heard.find(' ', at + kMark.size());
      // The number is cut off at the end of this part: keep everything from the mark on and read
      // it again with the next part.
      if (end == std::string::npos) return void(member.heard.erase(0, at));
      const Clock::duration sent(std::stoll(member.heard.substr(at + kMark.size())));
      arrivals.push_back(Milliseconds(Clock::now().time_since_epoch() - sent).count());
    }
    // A mark may be split between two parts, so its length, 8 characters, stays behind. Nothing
    // before end stays, or a message could count twice.
    member.heard.erase(0, std::max(end, member.heard.size() - std::min(member.heard.size(), kMark.size())));
  }

  std::deque<Member>& members_;
  std::map<int, Member*> owners_;
  uint16_t port_;
  int epoll_ = epoll_create1(EPOLL_CLOEXEC);
  int64_t number_ = 0;
};

void BM_Squads(benchmark::State& state) {
  if (!Program::IsBuilt()) return state.SkipWithError("casmora-server is not part of this build");
  AllowConnections();
  Folder folder;
  std::deque<Member> members = FoundSquads(folder.path, static_cast<int>(state.range(0)));
  for (auto _ : state) {
    // Online is declared after the program and so goes first: its sockets close while the server
    // still runs.
    Program program(folder.path);
    Online online(program.address, members);
    // Five seconds to warm up; the next Talk() clears their numbers, so only the 30 seconds count
    // below.
    online.Talk(std::chrono::seconds(5));
    online.Talk(std::chrono::seconds(30));
    const std::vector<double>&calls = online.calls, &arrivals = online.arrivals;
    state.counters["messages a second"] = static_cast<double>(calls.size()) / 30;
    state.counters["median ms"] = calls[calls.size() / 2];
    state.counters["99% ms"] = calls[calls.size() * 99 / 100];
    state.counters["disk write ms"] = DiskWrite();
    state.counters["arrival median ms"] = arrivals[arrivals.size() / 2];
    state.counters["arrival 99% ms"] = arrivals[arrivals.size() * 99 / 100];
    state.counters["arrivals a message"] =
        static_cast<double>(arrivals.size()) / static_cast<double>(calls.size());
  }
}
// One iteration already holds a whole run with its own server. Real time is measured because this
// thread mostly waits.
BENCHMARK(BM_Squads)->ArgName("players")->Arg(1000)->Arg(5000)->Iterations(1)->UseRealTime()->Unit(
    benchmark::kSecond);

}  // namespace
}  // namespace server
