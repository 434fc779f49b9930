#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

// A call written in scene data: "OfferUIScript.ShowOfferPanel(3)", or "Panel/Offers:OfferUIScript.Close" to name
// the object. Without a name the component is looked for on the object, its parents, the rest of its tree and
// then all scenes. Arguments: numbers, true, false, "text". Without any, the event's own are passed on.
class Binding {
 public:
  static Binding Parse(std::string_view text, Object* from);  // throws when the type or action does not exist

  void Call(std::span<const Argument> passed) const;
  Binding CopiedTo(const CopyContext& context) const;

 private:
  Component* Target() const;

  Ref<Object> from_;
  std::string path_;
  const TypeInfo* type_ = nullptr;
  std::string action_;
  std::vector<Argument> arguments_;
};

// Something that others wait for. Bindings from scene data always stay; listeners added by code can be removed.
template <typename... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  // With an owner the listener ends with it. The number removes it.
  int Add(Listener listener, Component* owner = nullptr) {
    listeners_.push_back({++lastId_, std::move(listener), owner, owner != nullptr});
    return lastId_;
  }
  void Remove(int id) {
    std::erase_if(listeners_, [id](const Entry& entry) { return entry.id == id; });
  }
  void RemoveAll() { listeners_.clear(); }

  // In the order of adding, over the list as it is now; what one of them throws does not stop the others.
  void Raise(Args... args) const {
    if (bindings.empty() && listeners_.empty()) return;
    auto boundNow = bindings;
    auto listenersNow = listeners_;
    std::vector<Argument> passed = {Argument::Of(args)...};
    for (const Binding& binding : boundNow) Guarded("event", [&] { binding.Call(passed); });
    for (const Entry& entry : listenersNow) {
      if (entry.owned && !entry.owner) continue;
      Guarded("event", [&] { entry.call(args...); });
    }
  }

  std::vector<Binding> bindings;

 private:
  struct Entry {
    int id;
    Listener call;
    Ref<Component> owner;
    bool owned;
  };
  std::vector<Entry> listeners_;
  int lastId_ = 0;
};

// In scene data: one binding as text, or a list of them.
template <typename... Args>
struct FieldKind<Event<Args...>> {
  static Event<Args...> Read(const Json& value, const ReadContext& context) {
    Event<Args...> event;
    for (const Json& item : value.is_array() ? value : Json::array({value})) {
      if (!item.is_string()) throw std::invalid_argument("\"Type.Action\" expected");
      event.bindings.push_back(Binding::Parse(item.get<std::string>(), context.object));
    }
    return event;
  }
  static Event<Args...> Copied(const Event<Args...>& value, const CopyContext& context) {
    Event<Args...> event;
    for (const Binding& binding : value.bindings) event.bindings.push_back(binding.CopiedTo(context));
    return event;
  }
};

}  // namespace engine
