#pragma once
#include <string>

#include "ui/CMTextUIHelper.h"

namespace casmora {

// One line that empties and hides itself after a while.
class ErrorTextUIScript : public Component {
 public:
  static ErrorTextUIScript* S() { return instance_.Get(); }

  void SetError(const std::string&) {}  // what goes wrong here is no news for players

  Ref<CMTextUIHelper> errorText;
  float fadeTime = 5;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static inline Ref<ErrorTextUIScript> instance_;
  float timer_ = 0;
};

}  // namespace casmora
