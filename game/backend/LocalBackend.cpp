#include "backend/LocalBackend.h"

#include <chrono>
#include <mutex>
#include <thread>
#include <utility>

#include "backend/RealtimeDBManager.h"
#include "core/GameConstants.h"
#include "core/StartText.h"
#include "engine/app/App.h"
#include "engine/net/Http.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"
#include "server/Backend.h"
#include "server/Realtime.h"
#include "server/core/DataFolder.h"

namespace casmora {
namespace {

constexpr std::string_view kAddress = "local:/", kCompany = "local:/company";

// Changes that wait until the game has taken the answer of the call that made them.
class Waiting {
 public:
  void Add(std::vector<server::Change> changes) {
    std::lock_guard lock(mutex_);
    std::ranges::move(changes, std::back_inserter(changes_));
  }
  std::vector<server::Change> Take() {
    std::lock_guard lock(mutex_);
    return std::exchange(changes_, {});
  }

 private:
  std::mutex mutex_;
  std::vector<server::Change> changes_;
};

HttpAnswer Answer(server::Backend& backend, Waiting& waiting, const HttpRequest& request) {
  if (request.address == kCompany) {
    backend.Tree().Publish(backend.KeepCompany());
    return {};
  }
  server::Request call;
  call.path = request.address.substr(kAddress.size());
  call.headers.insert(request.headers.begin(), request.headers.end());
  call.body = request.body;
  server::Result result = backend.Handle(call);
  if (request.method == "GET") {
    backend.Tree().Publish(result.changes);  // a page that the player opened: only these tell the game of it
  } else {
    waiting.Add(std::move(result.changes));
  }
  HttpAnswer answer;
  answer.status = result.answer.http;
  answer.body = std::move(result.answer.body);
  if (request.takesPlace) {
    answer.place = std::move(result.answer.file);
  } else if (!result.answer.file.empty()) {
    answer.body = Files::Read(result.answer.file).value_or("");
  }
  answer.contentType = std::move(result.answer.contentType);
  return answer;
}

std::shared_ptr<RealtimeLink> LinkTo(const std::shared_ptr<server::Backend>& backend,
                                     const std::shared_ptr<Waiting>& waiting) {
  auto link = std::make_shared<RealtimeLink>();
  link->goOnline = [backend](const std::string& playerId, const std::string& udid) {
    return backend->GoOnline(playerId, udid);
  };
  link->goOffline = [backend](const std::string& client) { backend->Tree().GoOffline(client); };
  link->take = [backend](const std::string& client) {
    std::vector<RealtimeLink::Event> events;
    for (auto& event : backend->Tree().Take(client))
      events.push_back({event.listener, event.key, event.value});
    return events;
  };
  link->publishAnswered = [backend, waiting] { backend->Tree().Publish(waiting->Take()); };
  return link;
}

// Whoever closes the game and opens it at once comes while the first one still puts things away. After a
// crash that can take a busy machine much longer.
std::shared_ptr<server::Backend> Open(const server::Settings& settings, const LocalBackend::Say& say) {
  constexpr auto kPause = std::chrono::milliseconds(150);
  constexpr int kUsual = 20, kLong = 40, kMost = 400;  // tries
  for (int tries = 0;; ++tries) {
    try {
      return std::make_shared<server::Backend>(settings);
    } catch (const server::FolderInUse& error) {
      if (tries == kMost || (tries >= kUsual && error.hears)) {
        log::Error("{}", error.what());
        throw CantOpen::Again();
      }
    } catch (const server::CantStore& error) {
      log::Error("{}", error.what());
      throw CantOpen::WithoutSaving(settings.data);
    }
    if (tries == kLong) say(StartText("start_closing"));
    std::this_thread::sleep_for(kPause);
  }
}

// Whoever goes on with a copy learns it from the backend.
std::string Notice(server::DataFolder& folder, const std::filesystem::path& place) {
  if (folder.IsFull()) return CantOpen::WithoutSaving(place).what();
  if (!folder.WasMended() || !folder.WasMended()->isEmpty) return {};
  return FormatText(StartText("start_lost"), {folder.WasMended()->damaged.string()});
}

// Whoever starts the game a second time wants to see the first.
std::weak_ptr<server::Backend> running;
const FrameHook kAnswerCalls(FrameStep::Network, [] {
  std::shared_ptr<server::Backend> backend = running.lock();
  if (backend && backend->Folder().WasCalled()) BringToFront();
});

// The other members of his squad do things by themselves, beside the frames.
const FrameHook kCompanyActs(FrameStep::Network, [] {
  constexpr double kPause = 2;
  static double next = 0;
  if (running.expired() || Clock::UnscaledSeconds() < next) return;
  next = Clock::UnscaledSeconds() + kPause;
  Http::Get(std::string(kCompany));
});

}  // namespace

LocalBackend::LocalBackend(const std::filesystem::path& folder, const Say& say) {
  Begin({.data = folder, .debug = GameConstants::IsDebugBuild()}, say);
}

LocalBackend::LocalBackend(const std::filesystem::path& folder, uint64_t seed) {
  Begin({.data = folder, .debug = true, .seed = seed}, [](const std::string&) {});
}

void LocalBackend::Begin(server::Settings settings, const Say& say) {
  settings.packed = GameConstants::ContentFolder();
  settings.hasTrialShop = true;
  // Game and backend share these, whatever the installation says.
  settings.signingKey = GameConstants::Setting("SIGNING_KEY");
  settings.initToken = GameConstants::Setting("INIT_TOKEN");
  settings.debugToken = GameConstants::Setting("DEBUG_TOKEN");
  std::shared_ptr<server::Backend> backend = Open(settings, say);
  const std::string notice = Notice(backend->Folder(), settings.data);
  if (!notice.empty()) say(notice);
  running = backend;
  auto waiting = std::make_shared<Waiting>();
  Http::SetLocalHandler(
      [backend, waiting](const HttpRequest& request) { return Answer(*backend, *waiting, request); });
  RealtimeDBManager::Use(LinkTo(backend, waiting));
}

LocalBackend::~LocalBackend() {
  RealtimeDBManager::GoOffline();
  RealtimeDBManager::Use(nullptr);
  Http::SetLocalHandler({});
}

}  // namespace casmora
