/*
 * Holds the active scene, the kept objects and the components that wait for their start or for
 * updates, and drives them from the steps of a frame. Components come in through List; RunStarts
 * calls OnStart, and Call then passes the updates to those that are started and still running.
 * What is destroyed stays in memory until Free, which runs as a frame step of its own. Activate
 * and Clear call it too, straight after destroying the old objects.
 */
#include "engine/scene/World.h"

#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"

namespace engine {
namespace {

struct State {
  std::unique_ptr<Scene> active = std::make_unique<Scene>("");
  Scene kept{"Kept"};
  // Raw pointers, so an entry has to leave before its component's memory goes; Free and Unlist
  // take them out.
  std::vector<Component*> running;  // in the order in which they were enabled
  // Refs, because a component may be gone before its start comes.
  std::vector<Ref<Component>> starting;
  std::vector<std::unique_ptr<Object>> buried;
  std::vector<Ref<Object>> withDestroyedComponents;
  bool quitting = false;
};

// Never freed: what ends with the program may still ask for it.
State& Now() {
  static State& state = *new State;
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
  Add(Object::CreateTemplate(std::move(objectName)));
  return roots_.back().get();
}

void Scene::Add(std::unique_ptr<Object> root) {
  Object* added = root.get();
  roots_.push_back(std::move(root));
  // Comes before UpdateActive, since whether an object is active depends on its scene being live.
  added->SetScene(this);
  added->UpdateActive();
}

std::unique_ptr<Object> Scene::TakeFirst() {
  if (roots_.empty()) return nullptr;
  Object* first = roots_.front().get();
  std::unique_ptr<Object> taken = first->Detach();
  first->SetScene(nullptr);
  return taken;
}

std::vector<Object*> Scene::Roots() const {
  std::vector<Object*> roots;
  for (const auto& root : roots_) roots.push_back(root.get());
  return roots;
}

// Roots may share a name: for "UI/Shop", each root called UI is asked for Shop until one has it.
// Without a slash, the first root of that name is the result.
Object* Scene::Find(std::string_view path) const {
  size_t slash = path.find('/');
  for (const auto& root : roots_) {
    if (root->name != path.substr(0, slash)) continue;
    if (slash == std::string_view::npos) return root.get();
    if (Object* found = root->Child(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

// Asking for the scene also marks it as live. Activate relies on this before it marks the roots as
// active.
Scene& World::ActiveScene() {
  Now().active->live_ = true;
  return *Now().active;
}

void World::DestroyAll(Scene& scene) {
  // The last one first, since it may need those that were there before it. What is created by those that go
  // goes too, up to a limit.
  for (int round = 0; round < 10 && !scene.roots_.empty(); ++round) {
    // A copy, since destroying takes roots out of the scene during the loop. Roots that were
    // created meanwhile get their turn in the next round, ten rounds at most.
    std::vector<Object*> roots = scene.Roots();
    std::for_each(roots.rbegin(), roots.rend(), [](Object* root) { Destroy(root); });
  }
}

// The old objects are destroyed and freed while their scene is still the active one, so their last
// callbacks don't meet the next scene.
void World::Activate(std::unique_ptr<Scene> next) {
  DestroyAll(*Now().active);
  Free();
  Now().active = std::move(next);
  Scene& scene = ActiveScene();
  // All roots are marked before RunActivation runs, so the components of the first root already
  // find the later roots active.
  std::vector<Ref<Component>> changed;
  for (const auto& root : scene.roots_) root->MarkActive(root->activeSelf_, changed);
  Object::RunActivation(changed);
}

void World::KeepAcrossScenes(Object* object) {
  Scene& kept = Now().kept;
  kept.live_ = true;
  if (object->scene_ == &kept) return;
  // A scene holds roots only, so a child leaves its parent before it is detached and moved over.
  if (object->parent_) object->SetParent(nullptr);
  kept.roots_.push_back(object->Detach());
  object->SetScene(&kept);
  object->UpdateActive();
}

// IsQuitting is true while the objects go, so their callbacks can tell this from an ordinary
// destruction. The active Scene itself stays in use and only loses its name.
void World::Clear() {
  Now().quitting = true;
  DestroyAll(*Now().active);
  DestroyAll(Now().kept);
  Free();
  ActiveScene().name.clear();
  Now().quitting = false;
}

std::vector<Object*> World::Roots() {
  std::vector<Object*> roots = Now().kept.Roots();
  for (Object* root : ActiveScene().Roots()) roots.push_back(root);
  return roots;
}

// Searches level by level: `found` is a queue that grows during the loop, hence the index instead
// of iterators. An inactive object is passed over with everything below it. For "Panel/Buy", an
// active Panel without an active Buy doesn't end the search; the next Panel is tried.
Object* World::FindObject(std::string_view nameOrPath) {
  size_t slash = nameOrPath.find('/');
  std::string_view first = nameOrPath.substr(0, slash);
  std::vector<Object*> found = Roots();
  for (size_t i = 0; i < found.size(); ++i) {  // nearest to the top first
    Object* object = found[i];
    if (!object->activeInHierarchy_) continue;
    if (object->name == first) {
      Object* named = slash == std::string_view::npos ? object : object->Child(nameOrPath.substr(slash + 1));
      if (named && named->activeInHierarchy_) return named;
    }
    for (const auto& child : object->children_) found.push_back(child.get());
  }
  return nullptr;
}

// Gives the address of the counter, not its value, so that MayBeActive can look it up once for
// each type and read the present count every time.
const int* World::CountOfActive(const std::type_info& type) {
  const TypeInfo* described = TypeInfo::Find(type);
  return described ? &described->active : nullptr;
}

// A component that is switched off and on again before its start may be in `starting` twice;
// RunStarts passes over the second entry. `listed_` keeps it from being in `running` twice, as it
// stays there until Free when it is switched off.
void World::List(Component* component) {
  if (!component->started_) Now().starting.push_back(component);
  if (component->listed_) return;
  component->listed_ = true;
  Now().running.push_back(component);
}

void World::Unlist(Component* component) {
  std::erase(Now().running, component);
}

void World::ForgetComponentsOf(Object* object) {
  Now().withDestroyedComponents.push_back(object);
}

void World::RunStarts() {
  // An OnStart may enable further components, which List adds to the emptied list; they start in
  // the next round. A component that is switched off by now is dropped and comes back through List
  // when it is enabled again.
  while (!Now().starting.empty()) {
    for (const auto& component : std::exchange(Now().starting, {})) {
      if (!component || !component->running_ || component->started_) continue;
      // Set before the call, so that OnStart runs once even if it throws or leads to another
      // RunStarts.
      component->started_ = true;
      Guarded(component->Owner()->name, [&] { component->OnStart(); });
    }
  }
}

void World::Update() {
  RunStarts();
  Call(&Component::updates_, [](Component& component) { component.OnUpdate(); });
}

void World::LateUpdate() {
  Call(&Component::updatesLate_, [](Component& component) { component.OnLateUpdate(); });
}

void World::FixedUpdate() {
  Call(&Component::updatesFixed_, [](Component& component) { component.OnFixedUpdate(); });
}

// Those that are listed meanwhile have not started yet.
template <typename Function>
void World::Call(bool Component::*wanted, Function function) {
  auto& running = Now().running;
  // The count is taken beforehand and entries are reached by index, since a callback may enable
  // components and so make `running` grow and move in memory.
  for (size_t i = 0, count = running.size(); i < count; ++i) {
    Component* component = running[i];
    if (!(component->*wanted) || !component->running_ || !component->started_) continue;
    Guarded(component->Owner()->name, [&] { function(*component); });
  }
}

void World::Free() {
  // Comes first, because the test reads components that the steps below free. One that wants none
  // of the three updates leaves too, which spares Call from passing over it every frame.
  std::erase_if(Now().running, [](Component* component) {
    bool idle = !component->updates_ && !component->updatesLate_ && !component->updatesFixed_;
    bool gone = !component->IsAlive() || !component->running_ || idle;
    if (gone) component->listed_ = false;
    return gone;
  });
  for (const auto& object : std::exchange(Now().withDestroyedComponents, {})) {
    if (object)
      std::erase_if(object->components_, [](const auto& component) { return !component->IsAlive(); });
  }
  // Taken out of the state before it is cleared, so that a destructor which buries something adds
  // to a new list, left for the next Free.
  std::exchange(Now().buried, {}).clear();
}

void World::Bury(std::unique_ptr<Object> object) {
  Now().buried.push_back(std::move(object));
}

void World::NotifyPause(bool paused) {
  for (Component* component : FindAll<Component>()) {
    // Tested again, since the callback of an earlier component may have switched this one off
    // after the list was made.
    if (component->IsActiveAndEnabled())
      Guarded(component->Name(), [&] { component->OnApplicationPause(paused); });
  }
}

void World::NotifyFocus(bool focused) {
  for (Component* component : FindAll<Component>()) {
    if (component->IsActiveAndEnabled())
      Guarded(component->Name(), [&] { component->OnApplicationFocus(focused); });
  }
}

void World::NotifyQuit() {
  // Stays set after the callbacks; of the functions here, only Clear resets it.
  Now().quitting = true;
  for (Component* component : FindAll<Component>()) {
    if (component->IsActiveAndEnabled()) Guarded(component->Name(), [&] { component->OnApplicationQuit(); });
  }
}

bool World::IsQuitting() {
  return Now().quitting;
}

}  // namespace engine
