#include "engine/scene/Object.h"

#include <algorithm>

#include "engine/base/Enum.h"
#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

int lastId = 0;

}  // namespace

Object::Object(std::string name) : name(std::move(name)), id_(++lastId) { Add<Transform>(); }

Object::~Object() {
  Expire();
  // Children before components: they may look at them while they go.
  children_.clear();
  components_.clear();
}

Object* Object::Create(std::string name, Object* parent) {
  if (!parent) return World::ActiveScene().Create(std::move(name));
  parent->children_.push_back(std::unique_ptr<Object>(new Object(std::move(name))));
  Object* object = parent->children_.back().get();
  object->parent_ = parent;
  object->EnterScene(parent->scene_);
  return object;
}

Component* Object::Add(const TypeInfo& type) {
  if (!type.create) throw std::invalid_argument(type.name + " is no component that an object can have");
  return Attach(type.create());
}

Component* Object::Attach(std::unique_ptr<Component> component) {
  Component* added = component.get();
  added->owner_ = this;
  if (auto* place = dynamic_cast<Transform*>(added)) {
    // A rectangle takes the place of the plain transform.
    Destroy(static_cast<Component*>(std::exchange(transform_, place)));
    components_.insert(components_.begin(), std::move(component));
  } else {
    components_.push_back(std::move(component));
  }
  if (activeInHierarchy_) {
    added->BecomeCreated();
    added->BecomeRunning();
  }
  return added;
}

void Object::SetActive(bool active) {
  if (activeSelf_ == active) return;
  activeSelf_ = active;
  UpdateActive();
}

void Object::UpdateActive() {
  bool above = parent_ ? parent_->activeInHierarchy_ : scene_ && scene_->live_;
  bool active = above && activeSelf_;
  if (active == activeInHierarchy_) return;
  std::vector<Ref<Component>> changed;
  MarkActive(active, changed);
  if (active) {
    for (const auto& component : changed) {
      if (component) component->BecomeCreated();
    }
    for (const auto& component : changed) {
      if (component) component->BecomeRunning();
    }
  } else {
    for (const auto& component : changed) {
      if (!component) continue;
      component->StopRunning();
      component->StopAllTasks();
    }
  }
}

void Object::MarkActive(bool active, std::vector<Ref<Component>>& changed) {
  if (activeInHierarchy_ == active) return;
  activeInHierarchy_ = active;
  for (const auto& component : components_) changed.push_back(component.get());
  for (const auto& child : children_) child->MarkActive(active && child->activeSelf_, changed);
}

void Object::EnterScene(Scene* scene) {
  scene_ = scene;
  for (const auto& child : children_) child->EnterScene(scene);
  if (!parent_ || parent_->scene_ == scene) UpdateActive();
}

std::vector<std::unique_ptr<Object>>& Object::Siblings() const {
  return parent_ ? parent_->children_ : scene_->roots_;
}

std::unique_ptr<Object> Object::Detach() {
  if (!parent_ && !scene_) throw std::logic_error(name + " is a template and belongs to its bundle");
  auto& siblings = Siblings();
  auto self = std::find_if(siblings.begin(), siblings.end(), [this](const auto& one) { return one.get() == this; });
  std::unique_ptr<Object> object = std::move(*self);
  siblings.erase(self);
  parent_ = nullptr;
  return object;
}

void Object::SetParent(Object* parent, Keep keep) {
  if (parent == parent_) return;
  if (parent && parent->IsBelow(*this)) throw std::invalid_argument(name + " can't go below itself");
  Vector3 position = transform_->Position(), scale = transform_->LossyScale();
  Quaternion rotation = transform_->Rotation();
  std::unique_ptr<Object> self = Detach();
  transform_->Moved();
  Scene* scene = parent ? parent->scene_ : &World::ActiveScene();
  (parent ? parent->children_ : scene->roots_).push_back(std::move(self));
  parent_ = parent;
  if (keep == Keep::WorldPlace) {
    Vector3 above = parent ? parent->transform_->LossyScale() : Vector3::One();
    auto ratio = [](float a, float b) { return b == 0 ? a : a / b; };
    transform_->SetLocalScale({ratio(scale.x, above.x), ratio(scale.y, above.y), ratio(scale.z, above.z)});
    transform_->SetRotation(rotation);
    transform_->SetPosition(position);
  }
  EnterScene(scene);
}

Object* Object::Child(std::string_view path) const {
  std::string_view first = path.substr(0, path.find('/'));
  for (const auto& child : children_) {
    if (child->name != first) continue;
    if (first.size() == path.size()) return child.get();
    if (Object* found = child->Child(path.substr(first.size() + 1))) return found;
  }
  return nullptr;
}

std::vector<Object*> Object::Children() const {
  std::vector<Object*> children;
  for (const auto& child : children_) children.push_back(child.get());
  return children;
}

Object* Object::FindDescendant(std::string_view wanted, bool ignoreCase) const {
  for (const auto& child : children_) {
    if (detail::SameName(child->name, wanted, ignoreCase)) return child.get();
    if (Object* found = child->FindDescendant(wanted, ignoreCase)) return found;
  }
  return nullptr;
}

int Object::SiblingIndex() const {
  const auto& siblings = Siblings();
  auto self = std::find_if(siblings.begin(), siblings.end(), [this](const auto& one) { return one.get() == this; });
  return static_cast<int>(self - siblings.begin());
}

void Object::SetSiblingIndex(int index) {
  auto& siblings = Siblings();
  auto from = siblings.begin() + SiblingIndex();
  auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
  if (from < to) {
    std::rotate(from, from + 1, to + 1);
  } else {
    std::rotate(to, from, from + 1);
  }
}

void Object::SetAsLastSibling() { SetSiblingIndex(static_cast<int>(Siblings().size()) - 1); }

bool Object::IsBelow(const Object& ancestor) const {
  for (const Object* object = this; object; object = object->parent_) {
    if (object == &ancestor) return true;
  }
  return false;
}

std::string Object::Path() const { return parent_ ? parent_->Path() + "/" + name : name; }

void Destroy(Object* object) {
  if (!object || !object->IsAlive()) return;
  auto components = object->GetAllInChildren<Component>(true);
  std::vector<Ref<Component>> going(components.begin(), components.end());
  for (const auto& component : going) {
    if (component) component->BeDestroyed();
  }
  if (!object->IsAlive()) return;  // one of them did it
  std::unique_ptr<Object> buried = object->Detach();
  auto expire = [](auto&& self, Object& one) -> void {
    one.Expire();
    one.activeInHierarchy_ = false;
    for (const auto& component : one.components_) component->Expire();
    for (const auto& child : one.children_) self(self, *child);
  };
  expire(expire, *buried);
  World::Bury(std::move(buried));
}

void Destroy(Component* component) {
  if (!component || !component->IsAlive()) return;
  component->BeDestroyed();
  component->Expire();  // its memory goes with the object's
}

Object* Instantiate(const Object& source, Object* parent, Keep keep) {
  CopyContext context;
  std::vector<std::pair<const Component*, Component*>> components;
  auto copy = [&](auto&& self, const Object& from, Object& to) -> void {
    to.tag = from.tag;
    to.layer = from.layer;
    context.copies.emplace_back(&from, &to);
    for (const auto& component : from.Components()) {
      if (!component->IsAlive()) continue;
      const TypeInfo& type = TypeInfo::Of(*component);
      Component* made = type.type == typeid(Transform) ? to.GetTransform() : to.Add(type);
      made->SetEnabled(component->IsEnabled());
      context.copies.emplace_back(component.get(), made);
      components.emplace_back(component.get(), made);
    }
    for (Object* child : from.Children()) {
      Object* childCopy = Object::Create(child->name, &to);
      childCopy->SetActive(child->IsActiveSelf());
      self(self, *child, *childCopy);
    }
  };
  // Built inactive, so that nothing runs before all fields are filled.
  Object* made = Object::Create(source.name + "(Clone)", parent);
  made->SetActive(false);
  copy(copy, source, *made);
  std::sort(context.copies.begin(), context.copies.end());
  for (auto [from, to] : components) {
    const TypeInfo& type = TypeInfo::Of(*from);
    auto copyFields = [&, from = const_cast<Component*>(from), to = to](const TypeInfo& part) {
      for (const auto& field : part.fields) field->Copy(part.ownerOf(*from), part.ownerOf(*to), context);
    };
    for (const TypeInfo* base : type.bases) copyFields(*base);
    copyFields(type);
  }
  if (keep == Keep::WorldPlace) {
    Transform* place = made->GetTransform();
    place->SetLocalScale(source.GetTransform()->LossyScale());
    place->SetRotation(source.GetTransform()->Rotation());
    place->SetPosition(source.GetTransform()->Position());
  }
  made->SetActive(source.IsActiveSelf());
  return made;
}

}  // namespace engine
