#pragma once
#include "data/RenovationType.h"
#include "engine/ui/LayoutElement.h"
#include "renovation/ui/SwatchColorButtonScript.h"
#include "renovation/ui/SwatchSlotButtonScript.h"
#include "ui/Rows.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

struct MetaDataType;

// One level of a skill: its material, and the colours that the player uses with it. A tap on a slot opens the
// colours that could go into it.
class SkillMaterialCard : public Component {
 public:
  struct Material {
    SwatchSlots colors;
    const MetaDataType* type;
    size_t index;  // in the type's lists
    RenovationType::Size size;
    std::string capability;
  };
  void Setup(const Material& material);

  Ref<UIImage> sample;
  Ref<CMTextUIHelper> nameText, levelText;
  Ref<Object> lockedOverlay, open, noColors;
  Ref<UIProgressBar> experience;
  Ref<LayoutElement> layoutElement, picture;
  Rows<SwatchSlotButtonScript> slots;
  Rows<SwatchColorButtonScript> colors;
  Ref<Object> colorOptions;

 private:
  void ShowLock(const std::string& ability);
  void OnSlotTapped(int slot);
  void ShowColorOptions(int slot);  // -1: none

  SwatchSlots place_;
  int colorCount_ = 0, openSlot_ = -1;
};

}  // namespace casmora
