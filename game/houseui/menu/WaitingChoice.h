#pragma once
#include <functional>

#include "core/Engine.h"

namespace casmora {

// What the player is choosing while something else has the screen, or while all contractors are busy. The
// renovation menu opens again afterwards, with everything as it was.
class WaitingChoice : public Component {
 public:
  void KeepForMenu();        // of the HUD, which is opening
  void KeepForContractor();  // until the player has collected a job, in whatever room
  void Forget() { open_ = nullptr; }

 protected:
  void OnStart() override;

 private:
  void Keep(bool leadsBack);
  Task WaitForMenu();
  Task WaitForJob();
  void WaitForScreen();
  Task ComeBack();

  int room_ = 0;
  bool leadsBack_ = false;  // from another room
  std::function<void()> open_;
};

}  // namespace casmora
