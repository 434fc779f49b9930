#pragma once
#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "renovation/SwatchSlots.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A slot for a colour: it shows the colour, waits for one, or is for sale.
class SwatchSlotButtonScript : public Component {
 public:
  using Tapped = std::function<void(int slot)>;  // a colour, or the next empty slot

  void Setup(const SwatchSlots& place, int slot, Tapped tapped);
  void SetSelected(bool selected) { selection->SetActive(selected); }
  void OnTapped();

  Ref<Object> contentParent, unlockParent, sample, newText, selection;
  Ref<CMTextUIHelper> priceText;
  Ref<UIImage> background, plusParent;  // the paint on its card, and the sign that one is missing
  Ref<Button> button;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Refresh();
  void OnChanged(const std::string& id);

  SwatchSlots place_;
  int slot_ = -1;
  Tapped tapped_;
};

}  // namespace casmora
