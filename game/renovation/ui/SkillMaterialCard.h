#pragma once
#include "data/RenovationType.h"
#include "renovation/ui/SwatchColorButtonScript.h"
#include "renovation/ui/SwatchSlotButtonScript.h"
#include "ui/Rows.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

struct MetaDataType;

// One level of a skill and its material.
struct SkillMaterial {
  SwatchSlots colors;
  const MetaDataType* type;
  size_t index;  // in the type's lists
  RenovationType::Size size;
  std::string capability;

  std::string Ability() const;
  bool IsLocked() const;
  std::string Name() const;
  void ShowPicture(UIImage& place) const;
};

// A material at its largest, with the colours that the player uses of it. A tap on a slot opens those that
// could go into it.
class SkillMaterialCard : public Component {
 public:
  void Setup(const SkillMaterial& material);

  Ref<UIImage> sample, paintedWall;
  Ref<Object> paintedRoom;  // lies over the sample when it is paint
  Ref<CMTextUIHelper> nameText;
  Ref<Object> lockedOverlay, open, noColors;
  Ref<UIProgressBar> experience;
  Rows<SwatchSlotButtonScript> slots;
  Rows<SwatchColorButtonScript> colors;
  Ref<Object> colorOptions;

 private:
  void OnSlotTapped(int slot);
  void ShowColorOptions(int slot);  // -1: none

  SwatchSlots place_;
  int colorCount_ = 0, openSlot_ = -1;
};

// It again in the row of all levels: the player's own have a tick, and the next one shows how far it is.
class SkillLevelButton : public Component {
 public:
  void Setup(const SkillMaterial& material, bool isNext);

  Ref<UIImage> sample, way;  // the way there leads from the level before it
  Ref<Button> button;
  Ref<Object> owned, locked, selection;
  Ref<UIProgressBar> experience;
};

}  // namespace casmora
