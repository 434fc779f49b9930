#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/scene/Object.h"

namespace engine {

// Objects that were loaded together and go together.
class Scene {
 public:
  explicit Scene(std::string name) : name(std::move(name)) {}
  ~Scene();

  Object* Create(std::string objectName);
  void Add(std::unique_ptr<Object> root);     // one that is in no scene
  std::unique_ptr<Object> TakeFirst();        // of a scene that was never active; null when it is empty
  std::vector<Object*> Roots() const;         // as they are now
  Object* Find(std::string_view path) const;  // from a root on, inactive ones too

  bool IsLive() const { return live_; }  // only then its objects are active

  std::string name;

 private:
  friend class Object;
  friend class World;
  std::vector<std::unique_ptr<Object>> roots_;
  bool live_ = false;
};

// All that is loaded now: the active scene, and the objects that outlive scenes.
class World {
 public:
  static Scene& ActiveScene();
  // Destroys the active scene's objects for good, then creates and enables those of the next one. Only
  // between frames, since it frees memory; the game changes scenes through SceneLoader.
  static void Activate(std::unique_ptr<Scene> next);
  static void KeepAcrossScenes(Object* object);  // with its children
  static void Clear();  // destroys everything, kept objects too: the game ends, or the next test begins

  // Objects and components of all loaded scenes, kept ones first, depth first.
  static Object* FindObject(std::string_view nameOrPath);  // active ones only
  template <typename T>
  static T* FindFirst(bool inactiveToo = false) {
    if (!inactiveToo && !MayBeActive<T>()) return nullptr;
    for (Object* root : Roots()) {
      if (T* found = root->GetInChildren<T>(inactiveToo)) return found;
    }
    return nullptr;
  }
  template <typename T>
  static std::vector<T*> FindAll(bool inactiveToo = false) {
    std::vector<T*> all;
    if (!inactiveToo && !MayBeActive<T>()) return all;
    for (Object* root : Roots()) {
      auto below = root->GetAllInChildren<T>(inactiveToo);
      all.insert(all.end(), below.begin(), below.end());
    }
    return all;
  }
  static std::vector<Object*> Roots();

  static void RunStarts();  // OnStart of all that became active since
  static void NotifyPause(bool paused);
  static void NotifyFocus(bool focused);
  static void NotifyQuit();
  static bool IsQuitting();

 private:
  friend class Component;
  friend class Object;
  friend void Destroy(Object* object);
  friend void Destroy(Component* component);
  friend struct WorldHooks;

  static void List(Component* component);
  static void Unlist(Component* component);
  static void ForgetComponentsOf(Object* object);  // with the end of the frame, those that are destroyed
  static void Bury(std::unique_ptr<Object> object);
  static void Update();
  static void LateUpdate();
  static void FixedUpdate();
  static void Free();
  static void DestroyAll(Scene& scene);
  // Much of the game asks in every frame for services that are not there.
  template <typename T>
  static bool MayBeActive() {
    static const int* active = CountOfActive(typeid(T));
    return !active || *active > 0;
  }
  static const int* CountOfActive(const std::type_info& type);  // null when nobody counts them
  template <typename Function>
  static void Call(bool Component::*wanted, Function function);
};

}  // namespace engine
