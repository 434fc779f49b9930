/*
 * Sends game-wide events through a single bus that is found or created at the first use. Both
 * forms of Raise go through Instance and drop the event if it returns null. They feed two separate
 * event systems, one with parameters and one without.
 */
#include "core/GlobalEventSystem.h"

namespace casmora::CMEventSystem {
namespace {

constexpr const char* kTypeName = "CMEventSystem.GlobalEventSystem";

Ref<GlobalEventSystem> instance;

GlobalEventSystem* Find() {
  auto all = World::FindAll<GlobalEventSystem>();
  if (all.empty()) return nullptr;
  if (all.size() > 1) {
    log::Error(
        "[Singleton] Something went really wrong  - there should never be more than 1 singleton! "
        "Reopening the scene might fix it.");
  } else {
    log::Info("[Singleton] Using instance already created: {}", all[0]->Name());
  }
  // With several buses the first one is used despite the error.
  return all[0];
}

GlobalEventSystem* Create() {
  Object* object = Object::Create(fmt::format("(singleton) {}", kTypeName));
  // Keeps the bus, and with it its event systems, when the scene changes.
  World::KeepAcrossScenes(object);
  log::Info("[Singleton] An instance of {} is needed in the scene, so '{}' was created.", kTypeName,
            object->name);
  return object->Add<GlobalEventSystem>();
}

}  // namespace

DESCRIBE(GlobalEventSystem) {}

GlobalEventSystem* GlobalEventSystem::Instance() {
  if (instance) return instance.Get();
  // Checked after the living instance, so quitting only prevents a new search or creation.
  if (World::IsQuitting()) {
    log::Warning(
        "[Singleton] Instance '{}' already destroyed on application quit. Won't create again - returning "
        "null.",
        kTypeName);
    return nullptr;
  }
  GlobalEventSystem* found = Find();
  // A bus already in the scene is preferred to a new one, which would split events and listeners
  // between two.
  instance = found ? found : Create();
  return instance.Get();
}

void Raise(Events event) {
  if (auto* bus = GlobalEventSystem::Instance()) bus->EventSystem.TriggerEvent(event);
}

void Raise(Events event, const EventParam& param) {
  if (auto* bus = GlobalEventSystem::Instance()) bus->EventSystemWithParam.TriggerEvent(event, param);
}

}  // namespace casmora::CMEventSystem
