#include "squadui/GuildScreen.h"

#include "core/Engine.h"

namespace casmora {

DESCRIBE(GuildScreen) {
  Action("OnBackButtonTapped", &GuildScreen::OnBackButtonTapped);
}

void GuildScreen::OnCreate() {
  MenuUIScript::OnCreate();
  AddBackButton([this] { OnBackButtonTapped(); }, true);
}

void GuildScreen::OnBackButtonTapped() {
  if (!IsLeaving()) GoBack();
}

void GuildScreen::GoBack() {
  ShowHide(false);
  if (const Callback action = back_) action();
}

}  // namespace casmora
