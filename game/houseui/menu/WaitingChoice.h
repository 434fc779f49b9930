#pragma once
#include <functional>

#include "core/Engine.h"

namespace casmora {

// What the player wanted to start while all contractors were busy. As soon as he has collected a job the menu
// is open again, with everything that he had chosen.
class WaitingChoice : public Component {
 public:
  void Keep();  // as the renovation menu shows it now
  void Forget() { open_ = nullptr; }

 protected:
  void OnStart() override;

 private:
  Task WaitForScreen();
  Task ComeBack();

  int room_ = 0;
  std::function<void()> open_;
};

}  // namespace casmora
