#include "engine/scene/World.h"

#include "engine/base/Log.h"
#include "engine/scene/Frame.h"

namespace engine {
namespace {

struct State {
  std::unique_ptr<Scene> active = std::make_unique<Scene>("");
  Scene kept{"Kept"};
  std::vector<Component*> running;         // in the order in which they were enabled
  std::vector<Ref<Component>> starting;
  std::vector<std::unique_ptr<Object>> buried;
  bool quitting = false;
};

State& Now() {
  static State state;
  return state;
}

}  // namespace

struct WorldHooks {
  FrameHook fixed{FrameStep::Fixed, World::FixedUpdate};
  FrameHook update{FrameStep::Update, World::Update};
  FrameHook late{FrameStep::LateUpdate, World::LateUpdate};
  FrameHook free{FrameStep::Free, World::Free};
} worldHooks;

Scene::~Scene() = default;

Object* Scene::Create(std::string objectName) {
  roots_.push_back(std::unique_ptr<Object>(new Object(std::move(objectName))));
  roots_.back()->EnterScene(this);
  return roots_.back().get();
}

std::vector<Object*> Scene::Roots() const {
  std::vector<Object*> roots;
  for (const auto& root : roots_) roots.push_back(root.get());
  return roots;
}

Scene& World::ActiveScene() {
  Now().active->live_ = true;
  return *Now().active;
}

void World::Activate(std::unique_ptr<Scene> next) {
  for (Object* root : Now().active->Roots()) Destroy(root);
  Now().active = std::move(next);
  Scene& scene = ActiveScene();
  std::vector<Ref<Component>> changed;
  for (Object* root : scene.Roots()) root->MarkActive(root->activeSelf_, changed);
  for (const auto& component : changed) {
    if (component) component->BecomeCreated();
  }
  for (const auto& component : changed) {
    if (component) component->BecomeRunning();
  }
}

void World::KeepAcrossScenes(Object* object) {
  Scene& kept = Now().kept;
  kept.live_ = true;
  if (object->scene_ == &kept && !object->parent_) return;
  kept.roots_.push_back(object->Detach());
  object->EnterScene(&kept);
}

std::vector<Object*> World::Roots() {
  std::vector<Object*> roots = Now().kept.Roots();
  for (Object* root : ActiveScene().Roots()) roots.push_back(root);
  return roots;
}

Object* World::FindObject(std::string_view nameOrPath) {
  size_t slash = nameOrPath.find('/');
  std::string_view first = nameOrPath.substr(0, slash);
  std::vector<Object*> level = Roots();
  while (!level.empty()) {  // nearest to the root first
    std::vector<Object*> below;
    for (Object* object : level) {
      if (!object->IsActiveInHierarchy()) continue;
      if (object->name == first) {
        Object* found = slash == std::string_view::npos ? object : object->Child(nameOrPath.substr(slash + 1));
        if (found && found->IsActiveInHierarchy()) return found;
      }
      for (Object* child : object->Children()) below.push_back(child);
    }
    level = std::move(below);
  }
  return nullptr;
}

void World::List(Component* component) {
  if (!component->started_) Now().starting.push_back(component);
  if (component->listed_) return;
  component->listed_ = true;
  Now().running.push_back(component);
}

void World::RunStarts() {
  while (!Now().starting.empty()) {
    for (const auto& component : std::exchange(Now().starting, {})) {
      if (!component || !component->running_ || component->started_) continue;
      component->started_ = true;
      Guarded(component->Owner()->name, [&] { component->OnStart(); });
    }
  }
}

void World::Update() {
  RunStarts();
  auto& running = Now().running;
  for (size_t i = 0, count = running.size(); i < count; ++i) {
    Component* component = running[i];
    if (!component->updates_ || !component->running_ || !component->started_) continue;
    Guarded(component->Owner()->name, [&] { component->OnUpdate(); });
  }
}

void World::LateUpdate() {
  auto& running = Now().running;
  for (size_t i = 0, count = running.size(); i < count; ++i) {
    Component* component = running[i];
    if (!component->updatesLate_ || !component->running_ || !component->started_) continue;
    Guarded(component->Owner()->name, [&] { component->OnLateUpdate(); });
  }
}

void World::FixedUpdate() {
  auto& running = Now().running;
  for (size_t i = 0, count = running.size(); i < count; ++i) {
    Component* component = running[i];
    if (!component->updatesFixed_ || !component->running_ || !component->started_) continue;
    Guarded(component->Owner()->name, [&] { component->OnFixedUpdate(); });
  }
}

void World::Free() {
  std::erase_if(Now().running, [](Component* component) {
    bool idle = !component->updates_ && !component->updatesLate_ && !component->updatesFixed_;
    bool gone = !component->IsAlive() || !component->running_ || idle;
    if (gone) component->listed_ = false;
    return gone;
  });
  std::exchange(Now().buried, {}).clear();
}

void World::Bury(std::unique_ptr<Object> object) { Now().buried.push_back(std::move(object)); }

void World::NotifyPause(bool paused) {
  for (Component* component : FindAll<Component>()) {
    if (component->IsActiveAndEnabled()) Guarded(component->Name(), [&] { component->OnApplicationPause(paused); });
  }
}

void World::NotifyFocus(bool focused) {
  for (Component* component : FindAll<Component>()) {
    if (component->IsActiveAndEnabled()) Guarded(component->Name(), [&] { component->OnApplicationFocus(focused); });
  }
}

void World::NotifyQuit() {
  Now().quitting = true;
  for (Component* component : FindAll<Component>()) {
    if (component->IsActiveAndEnabled()) Guarded(component->Name(), [&] { component->OnApplicationQuit(); });
  }
}

bool World::IsQuitting() { return Now().quitting; }

}  // namespace engine
