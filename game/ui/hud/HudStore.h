#pragma once
#include <string>

#include "core/Engine.h"
#include "engine/ui/Button.h"

namespace casmora {

// Opens and closes the store's window, which has the screen for itself.
class HudStore : public Component {
 public:
  static bool Exists();
  bool IsOpen() const { return window_ && window_->IsActiveInHierarchy(); }

  // Opens a shelf; −1 closes it, or opens the featured one when it is closed.
  void ToggleStore(int position, const std::string& defaultItemId = "");
  void HideStoreMenu(bool hide, int position = 0, const std::string& defaultItemId = "");

  // Closing it then asks whether an advert should end a job, unless help was bought meanwhile.
  void OfferAdvertWhenClosed() { advertIsDue_ = true; }

  // What the currency bar lets the player do meanwhile.
  void PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton);

  Ref<Button> storeButton;
  Ref<Object> storeIcon, closeIcon;  // its two faces

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void Open();
  void Close();
  void OfferAdvert();

  Ref<Object> window_;
  bool advertIsDue_ = false;
};

}  // namespace casmora
