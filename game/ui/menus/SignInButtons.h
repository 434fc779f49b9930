#pragma once
#include "core/Engine.h"

namespace casmora {

// Connects the player's account with the services that he isn't connected to yet, or logs him out.
class SignInButtons : public Component {
 public:
  void SetupSignInButtons();

  // Bound in the template
  void FacebookLoginButtonPressed();
  void GoogleLoginButtonPressed();
  void LogOutButtonPressed();

  Ref<Object> facebookButton, googlePlayGamesButton;
  Ref<Object> logoutButton, logoutFacebookIcon, logoutAppleIcon;

 protected:
  void OnEnable() override;

 private:
  Task LogOut();
};

}  // namespace casmora
