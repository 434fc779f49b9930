#pragma once
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The way to the boosters, for everybody who has had one. It tells how long the next one still works.
class InventoryOpenButton : public Component {
 public:
  Ref<Object> TimerPanel;
  Ref<CMTextUIHelper> TimerText;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void ShowButton();

  float timer_ = 1;
};

}  // namespace casmora
