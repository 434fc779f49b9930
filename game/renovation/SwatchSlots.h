#pragma once
#include <functional>
#include <string>

#include "data/SkillColor.h"
#include "data/SkillTreeRow.h"
#include "engine/base/Math.h"

namespace casmora {

// The colours of one level of a skill, of one room in a staging style, or of one piece of decor: those that
// the player owns, and the slots in which he keeps the ones that he works with.
struct SwatchSlots {
  std::string skillId;
  int skillLevel = 1;
  std::string itemId;    // of decor; it may have colours of its own
  std::string roomType;  // of a staging style's room

  enum class Slot { Hidden, Color, NextEmpty, Empty, ForSale };

  const SkillTreeLevelInfoItem* Find() const;  // null when the player doesn't have it
  Slot StateOf(int slot) const;
  int ColorIn(int slot) const;  // -1: none
  int SlotOf(int color) const;  // -1: in none
  int PriceOf(int slot) const;  // hearts; 0: not for sale
  bool Owns(int color) const;
  bool IsEquipped(int color) const;
  bool IsNew(int color) const;     // the player has not looked at it yet
  void MarkAsSeen(int color) const;
  bool IsNewsFor(int slot) const;  // also when a new colour could go into it
  engine::Color Shown(int color) const;
  int FreeSlots() const;  // with colours to fill them
  static int FreeSlots(const SkillTreeLevelInfoItem& colors);

  // Both ask the player when it costs hearts, and tell him when he has too few.
  void Buy(int slot, std::function<void()> done) const;
  void Equip(int slot, int color, std::function<void()> done) const;

 private:
  SkillColorPtr FindNews(int color) const;
  bool IsFree(int slot, int color) const;
};

}  // namespace casmora
