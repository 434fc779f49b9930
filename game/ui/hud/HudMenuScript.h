#pragma once
#include <cstdint>

#include "ui/MenuUIScript.h"

namespace casmora {

// Which full-screen menus lie over the HUD's backdrop. It goes with the last one.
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
  FLAG_UI_OTHER = 4096,  // all that nobody needs to tell apart
};

// One of them: below the player's balances, while the scene blurs and rests. Its template starts from
// "UI/Kit/HudMenu".
class HudMenuScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;  // who overrides this calls it too

 protected:
  explicit HudMenuScript(UIFlags flag = FLAG_UI_OTHER) : flag_(flag) {}
  void OnCreate() override;  // and this

 private:
  void OnHidden();
  void ClearView();

  UIFlags flag_;
};

}  // namespace casmora
