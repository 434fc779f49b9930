#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

// A call written in scene data: "OfferUIScript.ShowOfferPanel(3)", or "Panel/Offers:OfferUIScript.Close" to
// name the object. Without a name the component is looked for on the object, its parents, the rest of its
// tree and then all scenes. Arguments: numbers, true, false, @Path/Of/Object, and any other word or text.
// Without any, the event's own are passed on.
class Binding {
 public:
  static Binding Parse(std::string_view text, Object* from);  // throws when the type or action does not exist

  // One text or a list of them join the bindings; null drops those that there are.
  static void ReadOnto(std::vector<Binding>& bindings, const Json& value, const ReadContext& context);

  void Call(std::span<const Argument> passed) const;
  Binding CopiedTo(const CopyContext& context) const;

 private:
  struct Text {
    std::string path;
    const TypeInfo* type = nullptr;
    std::string action;
    std::vector<Argument> arguments;
    std::vector<std::string> objects;  // paths of arguments that are objects, else empty
  };
  Component* Target() const;

  Ref<Object> from_;
  std::shared_ptr<const Text> text_;  // shared by all copies
};

// Something that others wait for. Bindings from scene data always stay; listeners added by code can be
// removed.
template <typename... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  // With an owner the listener ends with it. The number removes it.
  int Add(Listener listener, Component* owner = nullptr) {
    Change().push_back({++lastId_, std::move(listener), owner, owner != nullptr});
    return lastId_;
  }
  void Remove(int id) {
    std::erase_if(Change(), [id](const Entry& entry) { return entry.id == id; });
  }
  void RemoveAll() { listeners_ = nullptr; }
  bool IsEmpty() const { return bindings.empty() && (!listeners_ || listeners_->empty()); }

  // In the order of adding, over the list as it is now; what one of them throws does not stop the others.
  void Raise(Args... args) const {
    auto listenersNow = listeners_;
    if (!bindings.empty()) RaiseBindings({Argument::Of(args)...});
    if (!listenersNow) return;
    for (const Entry& entry : *listenersNow) {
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

  void RaiseBindings(const std::vector<Argument>& passed) const {
    for (size_t i = 0; i < bindings.size(); ++i) {
      Binding binding = bindings[i];
      Guarded("event", [&] { binding.Call(passed); });
    }
  }

  // Whoever walks over the list at this moment keeps it as it was.
  std::vector<Entry>& Change() {
    if (!listeners_) {
      listeners_ = std::make_shared<std::vector<Entry>>();
    } else if (listeners_.use_count() > 1) {
      listeners_ = std::make_shared<std::vector<Entry>>(*listeners_);
    }
    return *listeners_;
  }

  std::shared_ptr<std::vector<Entry>> listeners_;
  int lastId_ = 0;
};

// In scene data: one binding as text, or a list of them. They join those that a template has; null drops
// these.
template <typename... Args>
struct FieldKind<Event<Args...>> {
  static Event<Args...> ReadOnto(Event<Args...> event, const Json& value, const ReadContext& context) {
    Binding::ReadOnto(event.bindings, value, context);
    return event;
  }
  static Event<Args...> Read(const Json& value, const ReadContext& context) {
    return ReadOnto({}, value, context);
  }
  static Event<Args...> Copied(const Event<Args...>& value, const CopyContext& context) {
    Event<Args...> event;
    for (const Binding& binding : value.bindings) event.bindings.push_back(binding.CopiedTo(context));
    return event;
  }
};

}  // namespace engine
