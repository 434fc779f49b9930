/*
 * Holds fanfares and actions, first in, first out, until a caller takes the front entry to show or
 * run it. Nothing is run here: TakeFanfare and TakeAction move the entry out of its queue, so each
 * one is handed out once.
 */
#include "ui/hud/HudQueues.h"

#include <cxxabi.h>

#include "engine/base/Log.h"

namespace casmora {
namespace {

// Where the step was written: the function around it.
std::string SourceOf(const HudQueues::Action& action) {
  int status = 0;
  // The demangled name comes from malloc and must go back through free. On failure it is null, and
  // the raw type name serves instead.
  std::unique_ptr<char, decltype(&std::free)> name(
      abi::__cxa_demangle(action.target_type().name(), nullptr, nullptr, &status), &std::free);
  return name ? name.get() : action.target_type().name();
}

}  // namespace

void HudQueues::EnqueueAction(Action action, bool dequeueWithActiveMenus) {
  actions_.push_back({std::move(action), dequeueWithActiveMenus});
  // The parameter has been moved from by now, so the source is read from the queued entry.
  engine::log::Info("Queueing action, queue count: {}\nSource: {}", actions_.size(),
                    SourceOf(actions_.back().action));
}

void HudQueues::EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus) {
  priorityActions_.push_back({std::move(action), dequeueWithActiveMenus});
  engine::log::Info("Queueing priority action, queue count: {}\nSource: {}", priorityActions_.size(),
                    SourceOf(priorityActions_.back().action));
}

std::optional<HudQueues::FanfareData> HudQueues::TakeFanfare() {
  if (fanfares_.empty()) return std::nullopt;
  FanfareData first = std::move(fanfares_.front());
  fanfares_.pop_front();
  return first;
}

HudQueues::Action HudQueues::TakeAction(bool menuIsOpen) {
  auto& queue = priorityActions_.empty() ? actions_ : priorityActions_;
  // An empty Action means that nothing may run now. While a menu is open, a front entry without
  // the flag also holds back the flagged ones behind it.
  if (queue.empty() || (menuIsOpen && !queue.front().dequeueWithActiveMenus)) return {};
  Action action = std::move(queue.front().action);
  queue.pop_front();
  engine::log::Info("Dequeueing action, queue count: {}\nSource: {}", queue.size(), SourceOf(action));
  return action;
}

}  // namespace casmora
