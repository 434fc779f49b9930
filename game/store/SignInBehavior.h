#pragma once
#include "backend/BrowserSignIn.h"
#include "core/Engine.h"

namespace casmora {

// Links the player's account at the retailer. He signs in on a page of the game's own server, which tells how
// it went.
class SignInBehavior : public Component {
 public:
  void OnSignInClicked();
  void OnAuthReply(const BrowserResult& reply);  // "status=_SUCCESS", among other members

  IBrowser browser;  // shows the page

 protected:
  void OnCreate() override;
  void OnApplicationPause(bool paused) override;

 private:
  Task GiveUp();

  bool isWaiting_ = false;
  TaskHandle givingUp_;
};

}  // namespace casmora
