#pragma once
#include "core/Engine.h"

namespace casmora {

class UINotification;

// The HUD's button for hints. It is there only while the player has unread ones.
class HintUIManager : public Component {
 public:
  void OnHintsButtonClicked();  // bound in the template: one after the other

  Ref<UINotification> Badge;

 protected:
  void OnStart() override;

 private:
  void SetUnreadCount();
};

}  // namespace casmora
