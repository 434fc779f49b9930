#include "backend/LocalBackend.h"

#include "backend/RealtimeDBManager.h"
#include "core/GameConstants.h"
#include "engine/net/Http.h"
#include "server/Backend.h"
#include "server/Realtime.h"

namespace casmora {
namespace {

constexpr std::string_view kAddress = "local:/";

HttpAnswer Answer(server::Backend& backend, const HttpRequest& request) {
  server::Request call;
  call.path = request.address.substr(kAddress.size());
  call.headers.insert(request.headers.begin(), request.headers.end());
  call.body = request.body;
  server::Result result = backend.Handle(call);
  backend.Tree().Publish(result.changes);  // heard in the next frame, after the answer
  HttpAnswer answer;
  answer.status = result.answer.http;
  answer.body = std::move(result.answer.body);
  answer.contentType = std::move(result.answer.contentType);
  return answer;
}

std::shared_ptr<RealtimeLink> LinkTo(const std::shared_ptr<server::Backend>& backend) {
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
  return link;
}

}  // namespace

LocalBackend::LocalBackend(const std::filesystem::path& folder, bool debug) {
  server::Settings settings;
  settings.data = folder;
  settings.debug = debug;
  // Game and backend share these, whatever the installation says.
  settings.signingKey = GameConstants::Setting("SIGNING_KEY");
  settings.initToken = GameConstants::Setting("INIT_TOKEN");
  settings.debugToken = GameConstants::Setting("DEBUG_TOKEN");
  backend_ = std::make_shared<server::Backend>(settings);
  Http::SetLocalHandler(
      [backend = backend_](const HttpRequest& request) { return Answer(*backend, request); });
  RealtimeDBManager::Use(LinkTo(backend_));
}

LocalBackend::~LocalBackend() {
  Http::SetLocalHandler({});
  RealtimeDBManager::GoOffline();
  RealtimeDBManager::Use(nullptr);
}

}  // namespace casmora
