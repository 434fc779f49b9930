#pragma once
#include <functional>
#include <variant>

#include "data/PowerUp.h"
#include "data/SkillColor.h"

namespace casmora {

// What comes out of a crate or a present.
struct CrateContent {
  enum class AnimationType { Lootbox, Giftbox };

  std::variant<SkillColorPtr, PowerUp> prize;
  AnimationType animation = AnimationType::Lootbox;
  bool showLevel = false;     // of the colour
  bool isAllLootBox = false;  // one of many that are opened together
  std::function<void()> extraAction;
};

}  // namespace casmora
