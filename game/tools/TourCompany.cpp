/*
 * Runs the further players of a tour as child processes, together with one server process that
 * they share. Do writes a step as a line of JSON to the player's process, where FollowTour tries
 * it between frames and prints one line of result. TakeAnswers, called by the frame hook, reads
 * that line and calls the step's callback. The server has to be up before a player starts, because
 * Start passes its address on.
 */
#include "tools/TourCompany.h"

#include <poll.h>
#include <signal.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <iostream>
#include <thread>

#include "core/Engine.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"

namespace casmora {
namespace {

constexpr std::string_view kGood = "step done", kFailed = "step failed: ";

std::filesystem::path Beside(const char* program) {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path() / program;
}

TourCompany* company = nullptr;
bool keepsRealTime = false;

// Sleeps until the next sixtieth of a second. After a stall of 300 ms the limit of 50 ms lets
// about three frames run without sleep to catch up, instead of eighteen. It also absorbs the time
// between the first call, which sets next, and KeepRealTime.
void WaitForRealTime() {
  using Clock = std::chrono::steady_clock;
  static Clock::time_point next = Clock::now();
  if (!keepsRealTime) return;
  next = std::max(next + std::chrono::microseconds(16'667), Clock::now() - std::chrono::milliseconds(50));
  std::this_thread::sleep_until(next);
}

}  // namespace

struct TourCompanyHook {
  static void Run() {
    if (company) company->TakeAnswers();
    WaitForRealTime();
  }
};

namespace {
const FrameHook kCompany(FrameStep::Free, TourCompanyHook::Run);
}  // namespace

TourCompany& Company() {
  if (!company) throw std::runtime_error("only a tour with company has a server that can stop");
  return *company;
}

void KeepRealTime() {
  keepsRealTime = true;
}

TourCompany::TourCompany(std::string tourFile, std::string pictureFolder,
                         std::map<std::string, std::string> players)
    : tourFile_(std::move(tourFile)), pictureFolder_(std::move(pictureFolder)) {
  std::string pattern = (std::filesystem::temp_directory_path() / "casmora-company-XXXXXX").string();
  // mkdtemp writes the real name over the X's, so pattern is the folder's path afterwards.
  if (!mkdtemp(pattern.data())) throw std::runtime_error("no folder can be made at " + pattern);
  folder_ = pattern;
  StartServer();
  for (const auto& [name, kind] : players) players_[name].kind = kind;
  signal(SIGPIPE, SIG_IGN);  // who was killed can't be written to
  company = this;
}

TourCompany::~TourCompany() {
  // Cleared first, so that the frame hook no longer reaches a company that is being taken down.
  company = nullptr;
  players_.clear();
  serverProgram_.reset();
  std::error_code ignored;
  std::filesystem::remove_all(folder_, ignored);
}

// The first start passes port 0 and learns the address from the ready line. Later ones reuse its
// port, "1234" in the example, because running players keep the address they were given. Stop the
// server before starting it again: the new process is created before the assignment drops the old
// one.
void TourCompany::StartServer() {
  // "http://127.0.0.1:1234/"
  const std::string port = server_.empty() ? "0" : Replace(server_.substr(server_.rfind(':') + 1), "/", "");
  serverProgram_ = std::make_unique<Process>(std::vector<std::string>{
      Beside("casmora-server").string(), "--data", folder_ + "/server", "--port", port, "--debug"});
  const std::string ready = serverProgram_->WaitForLine();
  if (!ready.starts_with("ready ")) throw std::runtime_error("casmora-server doesn't start");
  server_ = ready.substr(6);
}

void TourCompany::StopServer() {
  serverProgram_->Kill();
}

void TourCompany::Start(const std::string& name, Player& player) const {
  player.game = std::make_unique<Process>(std::vector<std::string>{
      Beside("casmora").string(), "--tour", tourFile_, "--out",
      pictureFolder_.empty() ? "" : pictureFolder_ + "/" + name, "--data", folder_ + "/" + name, "--as",
      player.kind == "test" ? "test-" + name : player.kind, "--server", server_, "--size",
      fmt::format("{}x{}", Graphics::Width(), Graphics::Height())});
}

void TourCompany::Do(const std::string& name, const Json& step, Tour::Done done) {
  auto found = players_.find(name);
  if (found == players_.end()) throw std::runtime_error("there is no player " + name);
  Player& player = found->second;
  if (step.contains("kill")) {
    // The data folder stays, so the next step starts a new process on the same data.
    if (player.game) player.game->Kill();
    player.game.reset();
    return done("");
  }
  if (!player.game) Start(name, player);
  player.done = std::move(done);
  player.game->Write(step.dump());
}

void TourCompany::TakeAnswers() {
  for (auto& [name, player] : players_) {
    if (!player.game || !player.done) continue;
    while (std::optional<std::string> line = player.game->Read()) {
      bool isOver = *line == kGood || line->starts_with(kFailed);
      if (!isOver) {
        std::cout << name << ": " << *line << "\n";
        continue;
      }
      std::string reason = *line == kGood ? "" : name + ": " + line->substr(kFailed.size());
      // The callback is taken out before it is called, since it may hand this player his next step
      // at once, and clearing it afterwards would lose that step's callback.
      std::exchange(player.done, {})(reason);
      break;
    }
    // Asked after reading, so that an answer printed just before the end still counts.
    if (player.done && player.game->HasEnded()) std::exchange(player.done, {})(name + "'s game has ended");
  }
}

void FollowTour(Tour& tour) {
  std::string received;
  std::array<char, 4096> part{};
  while (true) {
    pollfd waiting{STDIN_FILENO, POLLIN, 0};
    // A timeout of 0 keeps the frames running while no step is there. One read may bring half a
    // line or several, so received keeps the rest.
    if (poll(&waiting, 1, 0) > 0) {
      ssize_t count = read(STDIN_FILENO, part.data(), part.size());
      if (count <= 0) return;
      received.append(part.data(), static_cast<size_t>(count));
    }
    size_t end = received.find('\n');
    if (end == std::string::npos) {
      RunFrame(1.0f / 60);
      continue;
    }
    std::string why = tour.Try(Json::parse(received.substr(0, end)));
    received.erase(0, end + 1);
    // The flush matters: the other side waits for this line, and a pipe would hold it back in the
    // buffer.
    std::cout << (why.empty() ? std::string(kGood) : std::string(kFailed) + why) << std::endl;
  }
}

}  // namespace casmora
