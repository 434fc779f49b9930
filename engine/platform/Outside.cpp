/*
 * Carries requests from the game to services, and brings answers and news back through one queue.
 * Ask and Read have the service answer at once through AnswerTo, which also records the request;
 * Ask then queues the answer with CallSoon. Report queues news the same way, for Deliver to hand
 * to its listeners. The network step runs the calls that are due, so answers and news arrive there
 * and not inside the call that caused them.
 */
#include "engine/platform/Outside.h"

#include <algorithm>
#include <map>

#include "engine/base/Clock.h"
#include "engine/base/Enum.h"
#include "engine/base/Log.h"
#include "engine/platform/LocalServices.h"
#include "engine/scene/Component.h"
#include "engine/scene/Frame.h"

namespace engine::Outside {
namespace {

constexpr size_t kRememberedRequests = 1000;

struct Listener {
  int id;
  News news;
  Hear hear;
};

struct Call {
  double due;
  std::function<void()> run;
};

struct State {
  std::map<Service, Serve> provided;
  std::deque<Request> requests;
  std::vector<Listener> listeners;
  std::vector<std::pair<News, JSONObject>> unheard;
  std::vector<Call> calls;
  int lastListener = 0;
};

State& Current() {
  static State state;
  return state;
}

// The reference is tested when the call comes, so what arrives after the owner has gone is
// dropped.
Hear Owned(Hear hear, Component* owner) {
  if (!owner || !hear) return hear;
  return [hear = std::move(hear), owner = Ref<Component>(owner)](const JSONObject& details) {
    if (owner) hear(details);
  };
}

JSONObject AnswerTo(Service service, const JSONObject& request) {
  State& state = Current();
  // Recorded before the service runs, so a request that fails is remembered too. The 1001st pushes
  // out the oldest.
  state.requests.push_back({service, request.Clone()});
  if (state.requests.size() > kRememberedRequests) state.requests.pop_front();
  auto provided = state.provided.find(service);
  try {
    // A copy, so that a service may call Provide or Reset while it runs. An empty function that
    // was provided still hides the local form.
    Serve serve = provided == state.provided.end() ? LocalForm(service) : provided->second;
    return serve ? serve(request).Clone() : JSONObject();
  } catch (const std::exception& error) {
    log::Error("{}: {}", EnumName(service), error.what());
    return {{"error", error.what()}};
  }
}

bool WaitsForAListener(News news) {
  return news == News::PushToken || news == News::LinkOpened || news == News::Purchased;
}

void Deliver(News news, const JSONObject& details) {
  State& state = Current();
  bool heard = false;
  // Goes through a copy, because a listener may call Listen or StopListening, which change the
  // list.
  for (const Listener& listener : std::vector(state.listeners)) {
    if (listener.news != news) continue;
    heard = true;
    Guarded(EnumName(news), [&] { listener.hear(details); });
  }
  if (!heard && WaitsForAListener(news)) state.unheard.emplace_back(news, details);
}

const FrameHook calls(FrameStep::Network, [] {
  auto& waiting = Current().calls;
  auto later = std::stable_partition(waiting.begin(), waiting.end(),
                                     [](const Call& call) { return call.due <= Clock::UnscaledSeconds(); });
  // Due calls leave the queue before they run, since they may add others, which wait for the next
  // network step. Calls due at 4.8 and 5.0, both found at 5.1, run in that order.
  std::vector<Call> due(std::move_iterator(waiting.begin()), std::move_iterator(later));
  waiting.erase(waiting.begin(), later);
  std::ranges::stable_sort(due, {}, &Call::due);
  for (const Call& call : due) Guarded("outside", call.run);
});

}  // namespace

void Ask(Service service, const JSONObject& request, Hear answer, Component* owner) {
  JSONObject given = AnswerTo(service, request);
  if (answer) CallSoon([hear = Owned(std::move(answer), owner), given] { hear(given); });
}

JSONObject Read(Service service, const JSONObject& request) {
  return AnswerTo(service, request);
}

int Listen(News news, Hear listener, Component* owner) {
  State& state = Current();
  state.listeners.push_back({++state.lastListener, news, Owned(std::move(listener), owner)});
  // Kept news goes back through the queue, so the listener isn't called inside Listen.
  std::erase_if(state.unheard, [news](const auto& entry) {
    if (entry.first != news) return false;
    Report(news, entry.second);
    return true;
  });
  return state.lastListener;
}

void StopListening(int id) {
  std::erase_if(Current().listeners, [id](const Listener& listener) { return listener.id == id; });
}

void Report(News news, const JSONObject& details, double afterSeconds) {
  CallSoon([news, details] { Deliver(news, details); }, afterSeconds);
}

void CallSoon(std::function<void()> call, double afterSeconds) {
  Current().calls.push_back({Clock::UnscaledSeconds() + afterSeconds, std::move(call)});
}

void Provide(Service service, Serve serve) {
  Current().provided[service] = std::move(serve);
}

// Waiting calls go too, but those that the network step has already taken out still run.
void Reset() {
  Current() = {};
}

const std::deque<Request>& Requests() {
  return Current().requests;
}

std::vector<JSONObject> RequestsOf(Service service) {
  std::vector<JSONObject> found;
  for (const Request& request : Requests()) {
    if (request.service == service) found.push_back(request.details);
  }
  return found;
}

}  // namespace engine::Outside
