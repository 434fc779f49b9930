/*
 * Gives the back button and the back key one shared way out, which does nothing once the screen is
 * leaving.
 */
#include "squadui/GuildScreen.h"

#include "core/Engine.h"
#include "ui/ButtonSounds.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(GuildScreen) {
  Field("backButton", &GuildScreen::backButton);
}

void GuildScreen::OnCreate() {
  MenuUIScript::OnCreate();
  const auto leave = [this] {
    if (!IsLeaving()) GoBack();
  };
  AddBackButton(leave, true);
  SetTap(*backButton, [leave] {
    PlaySound_Close();
    leave();
  });
}

void GuildScreen::GoBack() {
  ShowHide(false);
  // Copied first, so the action may replace back_ while it runs.
  if (const Callback action = back_) action();
}

}  // namespace casmora
