#pragma once
#include <typeinfo>

#include "core/Engine.h"

namespace casmora {

// The one live instance of a scene's service. It is looked up, never created.
template <typename T>
class Singleton : public Component {
 public:
  static T* S() {
    if (IsShuttingDown()) {
      log::Warning("[Singleton] Instance '{}' already destroyed. Returning null.", TypeName());
      return nullptr;
    }
    if (!instance_) instance_ = World::FindFirst<T>();
    return instance_.Get();
  }
  static bool IsShuttingDown() { return World::IsQuitting(); }

 private:
  static std::string TypeName() {
    const TypeInfo* type = TypeInfo::Find(typeid(T));
    return type ? type->name : typeid(T).name();
  }
  static inline Ref<T> instance_;
};

}  // namespace casmora
