#pragma once
#include "core/Engine.h"

namespace casmora {

class GuildMenuUIScript;

// One of the windows in the squads' menu: the script on top of a template of its own, "UI/Menu/Guild/Chat".
// It is made when it is first needed. Null while the game has no such template.
class GuildWindowObject {
 public:
  GuildWindowObject(GuildMenuUIScript& menu, const char* name) : menu_(menu), name_(name) {}

  bool Exists() const;
  Object* Make() const;
  Object* Made() const { return object_.Get(); }  // null before it was needed
  void SetActive(bool active) const;              // shows it, or hides it when it is there
  bool IsActive() const { return object_ && object_->IsActiveSelf(); }

 private:
  GuildMenuUIScript& menu_;
  const char* name_;
  mutable Ref<Object> object_;
};

template <typename Script>
class GuildWindow : public GuildWindowObject {
 public:
  using GuildWindowObject::GuildWindowObject;

  Script* Get() const {
    Object* object = Make();
    return object ? object->Get<Script>() : nullptr;
  }
  Script* operator->() const { return Ref<Script>(Get()).operator->(); }
  explicit operator bool() const { return Exists(); }
};

}  // namespace casmora
