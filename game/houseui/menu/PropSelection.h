#pragma once
#include <string>

#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "store/AnchorProperties.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// A piece of decor: the player's, or one that he can have for hearts.
class PropButtonScript : public Component {
 public:
  void Setup(const std::string& propId, bool isChosen);

  Ref<Button> button, infoButton;
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> techName, price;
  Ref<Object> chosen, lockedBackground;
  Ref<UINotification> notification;
};

// The page of the renovation menu with the decor for the garden. The player picks a piece, taps one of the
// places that light up, and sets it down.
class PropSelection : public Component {
 public:
  void Show();
  void MakePropSelection(const std::string& propId);
  void MakeAnchorSelection(AnchorProperties& anchor);
  void ConfirmPropSelection();

  Ref<ScrollView> list;
  Ref<CanvasGroup> content;
  Rows<PropButtonScript> props;
  Ref<Object> noPropsParent, dilapidatedParent;
  Ref<Button> confirmPropButton;

 protected:
  void OnCreate() override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void Fill();
  void Tap(const std::string& propId);

  Ref<AnchorProperties> anchor_;
};

}  // namespace casmora
