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

  IBrowser browser;  // by default the page is asked for its answer without being shown

 protected:
  void OnCreate() override;

 private:
  Task Open(std::string address, std::function<void(BrowserResult)> back);
  bool isWaiting_ = false;
};

}  // namespace casmora
