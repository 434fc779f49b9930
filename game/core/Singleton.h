#pragma once
#include <string_view>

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
  static constexpr std::string_view TypeName() {
    std::string_view text = __PRETTY_FUNCTION__;  // "... [with T = casmora::BackButtonManager; ...]"
    text.remove_prefix(text.find("T = "));
    text = text.substr(0, text.find_first_of(";]"));
    return text.substr(text.rfind(':') + 1);
  }
  static inline Ref<T> instance_;
};

}  // namespace casmora
