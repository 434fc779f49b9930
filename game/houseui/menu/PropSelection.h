#pragma once
#include <string>

#include "engine/ui/ScrollView.h"
#include "store/AnchorProperties.h"
#include "store/PropButtonScript.h"

namespace casmora {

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
  void LookAt(const std::string& propId);

  Ref<AnchorProperties> anchor_;
};

}  // namespace casmora
