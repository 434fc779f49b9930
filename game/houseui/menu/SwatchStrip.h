#pragma once
#include <functional>

#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "renovation/ui/SwatchColorButtonScript.h"
#include "renovation/ui/SwatchSlotButtonScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// The colours of a material: those in the player's slots, and this season's. A second tap on a slot, or one
// on an empty slot, opens the colours that could go into it.
class SwatchStrip : public Component {
 public:
  using Chosen = std::function<void(int color)>;

  // Begins with the present colour, or else with the first one.
  void Setup(const SwatchSlots& place, int colorCount, Chosen chosen, int present = -1);
  void OnPickTapped();  // the colour that is being tried goes into the slot
  void OnStoreTapped();
  std::function<void(bool isOpen)> unfolded;  // more colours have appeared, or are gone

  Rows<SwatchSlotButtonScript> slots;
  Rows<SwatchColorButtonScript> seasonColors, colors;
  Ref<Object> colorOptions;
  Ref<CMTextUIHelper> noColors;  // instead of the button below
  Ref<Button> storeButton;       // with crates that bring more
  Ref<Button> pickButton;
  Ref<CMTextUIHelper> pickText;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnSkillUpdated(const std::string& id);
  void ShowSlots();
  void ShowSeasonColors();
  void OnSlotTapped(int slot);
  void ShowOptions(int slot);  // −1: none
  void Select(int slot, int color);
  void MarkSlot();
  bool IsMarked(int slot) const { return slot == (openSlot_ < 0 ? slot_ : openSlot_); }

  SwatchSlots place_;
  int colorCount_ = 0, slot_ = -1, openSlot_ = -1, color_ = -1;
  Chosen chosen_;
};

}  // namespace casmora
