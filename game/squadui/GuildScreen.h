#pragma once
#include "engine/ui/Button.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// A screen over the squads' menu. Who opens it may say where its back button and the back key lead.
class GuildScreen : public MenuUIScript {
 public:
  Ref<Button> backButton;

 protected:
  void OnCreate() override;  // who overrides this calls it too
  void SetBackAction(Callback action) { back_ = std::move(action); }
  virtual void GoBack();

 private:
  Callback back_;
};

}  // namespace casmora
