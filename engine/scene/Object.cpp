/*
 * Builds, rearranges, switches, destroys and copies the object tree. A parent or a scene owns an
 * attached object, and an object owns its components. Adopt and SetParent set the links first,
 * then tell the transforms, and call UpdateActive last, which starts or stops components. Those
 * may change the tree in turn, so lists of components to visit hold Ref and are checked again
 * before each step. Destroyed objects leave the tree at once, while their memory goes to
 * World::Bury.
 */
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

template <typename Visit>
void ForEachBelow(const Object& object, const Visit& visit) {  // itself first
  visit(object);
  for (int i = 0; i < object.ChildCount(); ++i) ForEachBelow(*object.Child(i), visit);
}

}  // namespace

// The component must be a Transform, as the cast doesn't check it. Its raw pointer is taken before
// the body moves ownership into components_.
Object::Object(std::string name, std::unique_ptr<Component> transform)
    : name(std::move(name)), id_(++lastId), transform_(static_cast<Transform*>(transform.get())) {
  transform->owner_ = this;
  components_.push_back(std::move(transform));
}

Object::~Object() {
  Referable::Expire();
  // Children before components: they may look at them while they go.
  children_.clear();
  components_.clear();
}

// With neither parent nor scene, UpdateActive finds nothing active above it, so a template's
// components don't start.
std::unique_ptr<Object> Object::CreateTemplate(std::string name, const TypeInfo* transform) {
  auto place = transform ? transform->create() : std::make_unique<Transform>();
  return std::unique_ptr<Object>(new Object(std::move(name), std::move(place)));
}

Object* Object::Create(std::string name, Object* parent) {
  if (!parent) return World::ActiveScene().Create(std::move(name));
  parent->Adopt(CreateTemplate(std::move(name)));
  return parent->children_.back().get();
}

// Activation comes last, so components that start here find parent, scene and transforms already
// linked.
void Object::Adopt(std::unique_ptr<Object> child) {
  Object* added = child.get();
  children_.push_back(std::move(child));
  added->parent_ = this;
  added->SetScene(scene_);
  transform_->OnStructureChanged();
  added->transform_->OnParentChanged();
  added->UpdateActive();
}

Component* Object::Add(const TypeInfo& type) {
  if (!type.create) throw std::invalid_argument(type.name + " is no component that an object can have");
  return Attach(type.create());
}

Component* Object::Attach(std::unique_ptr<Component> component) {
  Component* added = component.get();
  added->owner_ = this;
  if (dynamic_cast<Transform*>(added)) {
    ReplaceTransform(std::move(component));
  } else {
    components_.push_back(std::move(component));
  }
  transform_->OnStructureChanged();
  if (activeInHierarchy_) {
    added->CountActive(true);
    added->BecomeCreated();
    added->BecomeRunning();
  }
  return added;
}

// A rectangle takes the place of the plain transform.
void Object::ReplaceTransform(std::unique_ptr<Component> transform) {
  transform_->Moved();
  // The new transform takes over first, because Destroy refuses the one that transform_ points to.
  Transform* old = std::exchange(transform_, static_cast<Transform*>(transform.get()));
  components_.insert(components_.begin(), std::move(transform));
  Destroy(static_cast<Component*>(old));
  if (parent_) parent_->transform_->OnStructureChanged();
}

void Object::SetActive(bool active) {
  if (activeSelf_ == active) return;
  activeSelf_ = active;
  if (parent_) parent_->transform_->OnStructureChanged();
  UpdateActive();
}

// Brings the tree in line with activeSelf_, the parent and, for a root, the scene. All flags
// change before a component starts or stops, so each sees one consistent state. A move between two
// active parents changes no flag and returns early.
void Object::UpdateActive() {
  bool above = parent_ ? parent_->activeInHierarchy_ : scene_ && scene_->live_;
  bool active = above && activeSelf_ && !beingDestroyed_;
  if (active == activeInHierarchy_) return;
  std::vector<Ref<Component>> changed;
  MarkActive(active, changed);
  if (active) {
    RunActivation(changed);
    return;
  }
  for (const auto& reference : changed) {
    Component* component = reference.Get();
    // One of them may have switched the object on again.
    if (!component || component->owner_->activeInHierarchy_) continue;
    component->StopRunning();
    component->StopAllTasks();
  }
}

// Two passes, so that components which become active together have all been through BecomeCreated
// before the first BecomeRunning.
void Object::RunActivation(const std::vector<Ref<Component>>& changed) {
  for (const auto& component : changed) {
    if (component) component->BecomeCreated();
  }
  for (const auto& component : changed) {
    if (component) component->BecomeRunning();
  }
}

// A child that is switched off itself is already unmarked, and the early return skips all below
// it. An object's components enter the list before those of its children, which sets the order in
// which they start and stop.
void Object::MarkActive(bool active, std::vector<Ref<Component>>& changed) {
  if (activeInHierarchy_ == active) return;
  activeInHierarchy_ = active;
  for (const auto& component : components_) {
    component->CountActive(active);
    changed.push_back(component.get());
  }
  for (const auto& child : children_) child->MarkActive(active && child->activeSelf_, changed);
}

void Object::SetScene(Scene* scene) {
  if (scene_ == scene) return;  // then all below it have the same one too
  scene_ = scene;
  for (const auto& child : children_) child->SetScene(scene);
}

// The list that owns this object. The root of a template has neither parent nor scene, so whatever
// needs its siblings throws.
std::vector<std::unique_ptr<Object>>& Object::Siblings() const {
  if (parent_) return parent_->children_;
  if (scene_) return scene_->roots_;
  throw std::logic_error(name + " is in no scene");
}

// Afterwards the caller is the owner, and dropping the result deletes the object. scene_ stays as
// it was, so that SetScene can still tell whether it changes.
std::unique_ptr<Object> Object::Detach() {
  auto& siblings = Siblings();
  auto self = siblings.begin() + SiblingIndex();
  std::unique_ptr<Object> object = std::move(*self);
  siblings.erase(self);
  if (parent_) parent_->transform_->OnStructureChanged();
  parent_ = nullptr;
  return object;
}

void Object::SetParent(Object* parent, Keep keep) {
  if (parent == parent_) return;
  // IsBelow counts the object itself, so it can't become its own parent either.
  if (parent && parent->IsBelow(*this)) throw std::invalid_argument(name + " can't go below itself");
  // Taken while the old parent is still attached; after that the same local place may mean another
  // world place.
  Place place = transform_->WorldPlace();
  std::unique_ptr<Object> self = Detach();
  transform_->Moved();
  Scene* scene = parent ? parent->scene_ : &World::ActiveScene();
  (parent ? parent->children_ : scene->roots_).push_back(std::move(self));
  parent_ = parent;
  SetScene(scene);
  if (parent) parent->transform_->OnStructureChanged();
  transform_->OnParentChanged();
  if (keep == Keep::WorldPlace) transform_->TakeWorldPlace(place);
  UpdateActive();
}

// Siblings may share a name: for A/B, when the first A has no B, the next A is tried.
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
  auto self =
      std::find_if(siblings.begin(), siblings.end(), [this](const auto& one) { return one.get() == this; });
  return static_cast<int>(self - siblings.begin());
}

// The index is clamped and those in between shift by one: in a, b, c, d moving a to 2 gives b, c,
// a, d, and moving d to 1 gives a, d, b, c.
void Object::SetSiblingIndex(int index) {
  auto& siblings = Siblings();
  auto from = siblings.begin() + SiblingIndex();
  auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
  if (from == to) return;
  if (from < to) {
    std::rotate(from, from + 1, to + 1);
  } else {
    std::rotate(to, from, from + 1);
  }
  if (parent_) parent_->transform_->OnStructureChanged();
}

void Object::SetAsLastSibling() {
  SetSiblingIndex(static_cast<int>(Siblings().size()) - 1);
}

bool Object::IsBelow(const Object& ancestor) const {
  for (const Object* object = this; object; object = object->parent_) {
    if (object == &ancestor) return true;
  }
  return false;
}

std::string Object::Path() const {
  return parent_ ? parent_->Path() + "/" + name : name;
}

void Object::Expire() {
  Referable::Expire();
  scene_ = nullptr;
  for (const auto& component : components_) component->Expire();
  for (const auto& child : children_) child->Expire();
}

// The order matters: all components of the tree stop, then all end their lives, and after that the
// object leaves its parent, so in EndLife they still have their place in the tree. Nothing is
// freed here, as callers up the stack may be methods of this very object.
void Destroy(Object* object) {
  if (!object || !object->IsAlive() || object->beingDestroyed_) return;
  object->Siblings();  // throws for a template: it belongs to its bundle
  // Makes UpdateActive count the object as inactive, and turns a second Destroy from within a
  // callback into nothing.
  object->beingDestroyed_ = true;
  std::vector<Ref<Component>> going;
  ForEachBelow(*object, [&](const Object& one) {
    for (const auto& component : one.Components()) going.push_back(component.get());
  });
  object->UpdateActive();
  for (const auto& component : going) {
    if (!component) continue;
    component->StopRunning();  // it still does when something above is just being switched off
    component->StopAllTasks();
  }
  for (const auto& component : going) {
    if (component) component->EndLife();
  }
  std::unique_ptr<Object> buried = object->Detach();
  buried->Expire();
  World::Bury(std::move(buried));
}

void Destroy(Component* component) {
  if (!component || !component->IsAlive()) return;
  Object* object = component->Owner();
  if (component == static_cast<Component*>(object->transform_)) {
    throw std::logic_error(object->name + ": an object can't be without its transform");
  }
  component->StopRunning();
  component->StopAllTasks();
  component->EndLife();
  component->CountActive(false);
  // The component isn't erased from components_ here, which is why OfType and Copy test IsAlive.
  component->Expire();
  World::ForgetComponentsOf(object);
  object->transform_->OnStructureChanged();
}

// Works in two phases: the whole tree is built first and each source paired with its copy, then
// the fields are filled. A field may refer to something further on in the tree, whose copy has to
// exist by then. The result is in no scene, like a template.
std::unique_ptr<Object> Copy(const Object& source) {
  CopyContext context;
  std::vector<std::pair<const Component*, Component*>> components;
  auto copyTree = [&](auto&& self, const Object& from) -> std::unique_ptr<Object> {
    std::unique_ptr<Object> to = Object::CreateTemplate(from.name, &TypeInfo::Of(*from.transform_));
    to->tag = from.tag;
    to->layer = from.layer;
    to->exposed = from.exposed;
    to->activeSelf_ = from.activeSelf_;
    to->transform_->CopyLocalPlace(*from.transform_);
    context.copies.emplace_back(&from, to.get());
    for (const auto& component : from.components_) {
      if (!component->IsAlive()) continue;
      Component* copy = to->transform_;
      if (component.get() != static_cast<Component*>(from.transform_)) {
        const TypeInfo& type = TypeInfo::Of(*component);
        // A description of another type than the exact one would create a copy without the derived
        // part, so such a component is logged and left out.
        if (!type.create || type.type != typeid(*component)) {
          log::Error("{}: {} is not described and can't be copied", from.Path(), typeid(*component).name());
          continue;
        }
        to->components_.push_back(type.create());
        copy = to->components_.back().get();
        copy->owner_ = to.get();
      }
      context.copies.emplace_back(component.get(), copy);
      components.emplace_back(component.get(), copy);
    }
    for (const auto& child : from.children_) {
      to->children_.push_back(self(self, *child));
      to->children_.back()->parent_ = to.get();
    }
    return to;
  };
  std::unique_ptr<Object> copy = copyTree(copyTree, source);
  // Sorting by source address has to wait until the list is complete, and comes before CopyFields
  // gets the context.
  std::sort(context.copies.begin(), context.copies.end());
  for (auto [from, to] : components) TypeInfo::Of(*from).CopyFields(*from, *to, context);
  return copy;
}

Object* Instantiate(const Object& source, Object* parent, Keep keep) {
  std::unique_ptr<Object> copy = Copy(source);
  Object* made = copy.get();
  made->name += "(Clone)";
  if (keep == Keep::LocalPlace) {
    parent ? parent->Adopt(std::move(copy)) : World::ActiveScene().Add(std::move(copy));
    return made;
  }
  // Nothing of it runs before it is in its place.
  bool active = made->IsActiveSelf();
  // Switched off before it joins, so that Adopt or Add can't start its components at the wrong
  // place; restoring the flag after TakeWorldPlace starts them.
  made->SetActive(false);
  parent ? parent->Adopt(std::move(copy)) : World::ActiveScene().Add(std::move(copy));
  made->GetTransform()->TakeWorldPlace(source.GetTransform()->WorldPlace());
  made->SetActive(active);
  return made;
}

}  // namespace engine
