#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Opens and closes the store's window, which has the screen for itself. Who leaves it is back at what he was
// doing before.
class HudStore : public Component {
 public:
  static bool Exists();
  bool IsOpen() const { return window_ && window_->IsActiveInHierarchy(); }

  // Opens a shelf; −1 closes it, or opens the featured one when it is closed.
  void ToggleStore(int position, const std::string& defaultItemId = "");
  void HideStoreMenu(bool hide, int position = 0, const std::string& defaultItemId = "");

  void MakeRoom();                                             // until it is opened again
  void ForgetWayBack() { wayBack_ = keptWayBack_ = nullptr; }  // the player goes elsewhere

  // Closing it then asks whether an advert should end a job, unless help was bought meanwhile.
  void OfferAdvertWhenClosed() { advertIsDue_ = true; }

  // What the currency bar lets the player do meanwhile.
  void PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton);

  Ref<Button> storeButton;
  Ref<Object> storeIcon, closeIcon;  // its two faces
  Ref<Object> offerTimer;            // while there is an offer that ends
  Ref<CMTextUIHelper> offerTimerText;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void Open();
  void Close();
  void OfferAdvert();
  void UpdateOfferTimer();

  Ref<Object> window_;
  std::function<void()> wayBack_, keptWayBack_;
  bool advertIsDue_ = false;
};

}  // namespace casmora
