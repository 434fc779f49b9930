#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/Ref.h"
#include "engine/scene/Task.h"

namespace engine {

class Object;
class Transform;
struct TypeInfo;

// Where all code of the game lives. Its object calls the On... functions; what one of them throws is logged
// and ends only that call.
class Component : public Referable {
 public:
  ~Component() override;

  Object* Owner() const { return owner_; }
  Transform* GetTransform() const;
  const std::string& Name() const;  // of the object

  void SetActive(bool active);  // the object
  bool IsActiveAndEnabled() const { return running_; }
  bool IsEnabled() const { return enabled_; }
  void SetEnabled(bool enabled);

  template <typename T>
  T* Get() const;  // beside it, by class or base class
  template <typename T>
  T* GetInParents() const;
  template <typename T>
  T* GetInChildren(bool inactiveToo = false) const;
  Object* Child(std::string_view path) const;

  // A task runs at once, inside the call, up to its first wait. It ends for good when it is stopped or when
  // the object is deactivated or destroyed; disabling the component does not stop it.
  TaskHandle StartTask(Task task);
  void StopTask(const TaskHandle& task);
  void StopAllTasks();

  // Calls that come later die only with this component. The number cancels one.
  int CallLater(float seconds, std::function<void()> action, float every = 0);
  void CancelCall(int id);
  void CancelCalls();

 protected:
  virtual void OnCreate() {}     // once, at the first activation in the hierarchy
  virtual void OnEnable() {}     // at every activation
  virtual void OnStart() {}      // once, before the first OnUpdate, when all creates of the scene are done
  virtual void OnUpdate();       // each frame
  virtual void OnLateUpdate();   // each frame, after tasks and animations
  virtual void OnFixedUpdate();  // every 0.02 s
  virtual void OnDisable() {}    // at every deactivation, before OnDestroy too
  virtual void OnDestroy() {}    // only if it was created; not if it destroyed itself in OnCreate
  virtual void OnApplicationPause(bool) {}
  virtual void OnApplicationFocus(bool) {}
  virtual void OnApplicationQuit() {}

 private:
  friend class Object;
  friend class World;
  friend void Destroy(Object* object);
  friend struct TypeInfo;
  friend void Destroy(Component* component);
  friend std::unique_ptr<Object> Copy(const Object& source);

  void CountActive(bool active);
  void BecomeCreated();
  void BecomeRunning();
  void StopRunning();
  void EndLife();

  enum class Life : uint8_t { New, Creating, Created, Ended };

  Object* owner_ = nullptr;
  mutable const TypeInfo* type_ = nullptr;  // remembered by TypeInfo::Of
  Life life_ = Life::New;
  bool enabled_ = true;
  bool started_ = false, running_ = false;
  bool hasTasks_ = false;  // or had some
  bool countedActive_ = false;
  // Switched off by the empty base versions, so that only components with a function of their own are called.
  bool updates_ = true, updatesLate_ = true, updatesFixed_ = true;
  bool listed_ = false;
};

}  // namespace engine
