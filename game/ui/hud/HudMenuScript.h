#pragma once
#include <cstdint>

#include "ui/MenuUIScript.h"

namespace casmora {

// The full-screen menus that lie over the HUD's backdrop; each has a bit, so that the last one takes it away.
enum UIFlags : uint32_t {
  FLAG_UI_EMPTY = 0,
  FLAG_UI_OPTIONS = 1,
  FLAG_UI_STORE = 2,
  FLAG_UI_TECHTREE = 4,
  FLAG_UI_CHECKLIST = 8,
  FLAG_UI_MISSION = 16,
  FLAG_UI_FREEGIFTS = 32,
  FLAG_UI_EVENT = 64,
  FLAG_UI_INVENTORY = 128,
  FLAG_UI_POLLINGPLACE = 256,
  FLAG_UI_GUILD = 512,
  FLAG_UI_PRIMEREWARDS = 1024,
  FLAG_UI_NEWS = 2048,
};

// One of them. The scene blurs and rests while it is open.
class HudMenuScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;  // who overrides this calls it too

 protected:
  explicit HudMenuScript(UIFlags flag) : flag_(flag) {}
  void OnCreate() override;  // and this

 private:
  void OnHidden();

  UIFlags flag_;
};

}  // namespace casmora
