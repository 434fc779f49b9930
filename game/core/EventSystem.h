#pragma once
#include <array>
#include <cstring>
#include <functional>
#include <map>
#include <vector>

#include "core/Engine.h"

namespace casmora::CMEventSystem {

// An operation of an object. Two made from the same object and operation are equal, so that one can be taken
// out of a bus again.
template <typename... Payload>
class Listener {
 public:
  template <typename T, typename Owner>
  Listener(T* receiver, void (Owner::*operation)(Payload...)) : receiver_(receiver) {
    static_assert(sizeof(operation) <= sizeof(operation_));
    std::memcpy(operation_.data(), &operation, sizeof(operation));
    if constexpr (std::is_base_of_v<Referable, T>) {
      call_ = [target = Ref<T>(receiver), operation](Payload... payload) {
        if (target) ((*target).*operation)(payload...);
      };
    } else {
      call_ = [receiver, operation](Payload... payload) { (receiver->*operation)(payload...); };
    }
  }

  void operator()(Payload... payload) const { call_(payload...); }
  friend bool operator==(const Listener& a, const Listener& b) {
    return a.receiver_ == b.receiver_ && a.operation_ == b.operation_;
  }

 private:
  const void* receiver_;
  std::array<char, 2 * sizeof(void*)> operation_{};
  std::function<void(Payload...)> call_;
};

// Listeners by event, called in the order in which they came. A listener that throws ends that trigger; the
// one who raised the event never notices.
template <typename EventName, bool once, typename... Payload>
class Bus {
 public:
  using ListenerType = Listener<Payload...>;

  void StartListening(EventName eventName, ListenerType listener) {
    if constexpr (once) StopListening(eventName, listener);
    eventDictionary_[eventName].push_back(std::move(listener));
  }
  template <typename T, typename Owner>
  void StartListening(EventName eventName, T* receiver, void (Owner::*operation)(Payload...)) {
    StartListening(eventName, ListenerType(receiver, operation));
  }

  void StopListening(EventName eventName, const ListenerType& listener) {
    auto entry = eventDictionary_.find(eventName);
    if (entry == eventDictionary_.end()) return;
    auto& listeners = entry->second;
    auto last = std::find(listeners.rbegin(), listeners.rend(), listener);
    if (last != listeners.rend()) listeners.erase(std::next(last).base());
  }
  template <typename T, typename Owner>
  void StopListening(EventName eventName, T* receiver, void (Owner::*operation)(Payload...)) {
    StopListening(eventName, ListenerType(receiver, operation));
  }

  void TriggerEvent(EventName eventName, Payload... payload) const {
    auto entry = eventDictionary_.find(eventName);
    if (entry == eventDictionary_.end()) return;
    const auto listeners = entry->second;  // changes made meanwhile count from the next trigger on
    Guarded("Caught exception triggering event", [&] {
      for (const ListenerType& listener : listeners) listener(payload...);
    });
  }

 private:
  std::map<EventName, std::vector<ListenerType>> eventDictionary_;
};

// A listener is held once an event; adding it again moves it to the end.
template <typename EventName>
using EventSystem = Bus<EventName, true>;

// Here a listener that was added twice is called twice.
template <typename EventName, typename ParamType>
using EventSystemWithParam = Bus<EventName, false, const ParamType&>;

}  // namespace casmora::CMEventSystem
