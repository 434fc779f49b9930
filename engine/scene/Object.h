#pragma once
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Ref.h"

namespace engine {

class Scene;
class Transform;
struct ExposedMembers;
struct TypeInfo;

enum class Keep { WorldPlace, LocalPlace };

// A thing in a scene: a name, a place, children, and components that hold all behaviour.
class Object final : public Referable {
 public:
  // In the active scene, or below the parent.
  static Object* Create(std::string name, Object* parent = nullptr);
  // Outside of any scene, where nothing runs: for templates. The type of its transform may be given.
  static std::unique_ptr<Object> CreateTemplate(std::string name, const TypeInfo* transform = nullptr);
  ~Object() override;

  std::string name;
  std::string tag = "Untagged";
  int layer = 0;  // not inherited
  // Short names that files may use for members of what is below: set by the "exposes" of a template.
  std::shared_ptr<const ExposedMembers> exposed;
  int Id() const { return id_; }

  // Both return after every OnCreate, OnEnable or OnDisable that follows from them.
  void SetActive(bool active);
  bool IsActiveSelf() const { return activeSelf_; }
  bool IsActiveInHierarchy() const { return activeInHierarchy_; }

  Object* Parent() const { return parent_; }
  void SetParent(Object* parent, Keep keep = Keep::WorldPlace);  // null: to the top of the active scene
  void Adopt(std::unique_ptr<Object> child);                     // one that is in no scene
  int ChildCount() const { return static_cast<int>(children_.size()); }
  Object* Child(int index) const { return children_.at(static_cast<size_t>(index)).get(); }
  Object* Child(std::string_view path) const;  // "Icon/Image/Text", inactive ones too; null when missing
  std::vector<Object*> Children() const;       // as they are now: a loop over them may move or destroy them
  Object* FindDescendant(std::string_view name, bool ignoreCase = false) const;  // depth first
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling();
  bool IsBelow(const Object& ancestor) const;  // or the ancestor itself

  Transform* GetTransform() const { return transform_; }

  template <typename T>
  T* Add() {
    return static_cast<T*>(Attach(std::make_unique<T>()));
  }
  Component* Add(const TypeInfo& type);

  // By class or base class.
  template <typename T>
  T* Get() const;
  template <typename T>
  std::vector<T*> GetAll() const;
  template <typename T>
  T* GetInParents() const;  // itself first
  template <typename T>
  T* GetInChildren(bool inactiveToo = false) const;  // itself first, depth first
  template <typename T>
  std::vector<T*> GetAllInChildren(bool inactiveToo = false) const;
  const std::vector<std::unique_ptr<Component>>& Components() const { return components_; }

  Scene* GetScene() const { return scene_; }  // null for a template
  std::string Path() const;                   // for messages

 private:
  friend class Scene;
  friend class World;
  friend class Component;
  friend void Destroy(Object* object);
  friend void Destroy(Component* component);
  friend std::unique_ptr<Object> Copy(const Object& source);

  Object(std::string name, std::unique_ptr<Component> transform);
  Component* Attach(std::unique_ptr<Component> component);
  void ReplaceTransform(std::unique_ptr<Component> transform);
  std::vector<std::unique_ptr<Object>>& Siblings() const;
  std::unique_ptr<Object> Detach();
  void SetScene(Scene* scene);
  void UpdateActive();  // after a change of the own flag or the parent
  void MarkActive(bool active, std::vector<Ref<Component>>& changed);
  static void RunActivation(const std::vector<Ref<Component>>& changed);
  void Expire();
  template <typename T>
  void CollectInChildren(bool inactiveToo, std::vector<T*>& found) const;

  int id_;
  bool activeSelf_ = true, activeInHierarchy_ = false, beingDestroyed_ = false;
  Object* parent_ = nullptr;
  Scene* scene_ = nullptr;
  Transform* transform_ = nullptr;
  std::vector<std::unique_ptr<Object>> children_;
  std::vector<std::unique_ptr<Component>> components_;
};

// Every reference reads as null at once, and the object is gone from its parent, finds and rays. Its memory
// stays until the end of the frame, so code that runs inside it finishes safely.
void Destroy(Object* object);
void Destroy(Component* component);

// A deep copy of a template or of a live object, named like its source plus "(Clone)". References inside the
// copied tree point into the copy; tasks and delayed calls are not copied.
Object* Instantiate(const Object& source, Object* parent = nullptr, Keep keep = Keep::LocalPlace);
std::unique_ptr<Object> Copy(const Object& source);  // in no scene yet, and with the same name

namespace detail {

// A dynamic_cast that remembers its answers: looking through a tree asks about the same few types again and
// again.
template <typename T>
T* As(Component* component) {
  if constexpr (std::is_base_of_v<T, Component>) {
    return component;
  } else {
    struct Answer {
      const std::type_info* type;
      ptrdiff_t offset;  // of the T within the component; −1 when it is none
    };
    static constinit Answer answers[256] = {};
    const std::type_info& type = typeid(*component);
    Answer& answer = answers[reinterpret_cast<uintptr_t>(&type) / alignof(std::type_info) % 256];
    char* start = reinterpret_cast<char*>(component);
    if (answer.type != &type) {
      T* found = dynamic_cast<T*>(component);
      answer = {&type, found ? reinterpret_cast<char*>(found) - start : -1};
    }
    return answer.offset < 0 ? nullptr : reinterpret_cast<T*>(start + answer.offset);
  }
}

}  // namespace detail

template <typename T>
T* Object::Get() const {
  for (const auto& component : components_) {
    T* found = detail::As<T>(component.get());
    if (found && component->IsAlive()) return found;
  }
  return nullptr;
}

template <typename T>
std::vector<T*> Object::GetAll() const {
  std::vector<T*> found;
  for (const auto& component : components_) {
    T* one = detail::As<T>(component.get());
    if (one && component->IsAlive()) found.push_back(one);
  }
  return found;
}

template <typename T>
T* Object::GetInParents() const {
  for (const Object* object = this; object; object = object->parent_) {
    if (T* found = object->Get<T>()) return found;
  }
  return nullptr;
}

template <typename T>
T* Object::GetInChildren(bool inactiveToo) const {
  if (!inactiveToo && !activeSelf_) return nullptr;
  if (T* found = Get<T>()) return found;
  for (const auto& child : children_) {
    if (T* found = child->GetInChildren<T>(inactiveToo)) return found;
  }
  return nullptr;
}

template <typename T>
std::vector<T*> Object::GetAllInChildren(bool inactiveToo) const {
  std::vector<T*> found;
  CollectInChildren(inactiveToo, found);
  return found;
}

template <typename T>
void Object::CollectInChildren(bool inactiveToo, std::vector<T*>& found) const {
  if (!inactiveToo && !activeSelf_) return;
  for (const auto& component : components_) {
    T* one = detail::As<T>(component.get());
    if (one && component->IsAlive()) found.push_back(one);
  }
  for (const auto& child : children_) child->CollectInChildren(inactiveToo, found);
}

// Shorthands of a component for its own object.
template <typename T>
T* Component::Get() const {
  return owner_->Get<T>();
}
template <typename T>
T* Component::GetInParents() const {
  return owner_->GetInParents<T>();
}
template <typename T>
T* Component::GetInChildren(bool inactiveToo) const {
  return owner_->GetInChildren<T>(inactiveToo);
}

}  // namespace engine
