#pragma once
#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <string>

#include "core/Engine.h"
#include "engine/render/Texture.h"
#include "hub/UISoundType.h"

namespace casmora {

// What waits for a free screen: fanfares, urgent steps, and all other steps of features. They outlive scenes.
class HudQueues {
 public:
  using Action = std::function<void()>;

  struct ActionData {
    Action action;
    bool dequeueWithActiveMenus = false;
  };

  struct FanfareData {
    enum class FanfareType { NORMAL, VIDEO, CAPITAL };

    FanfareType type = FanfareType::NORMAL;
    SpritePtr fanfareSprite, fanfareSprite2;  // the icon; or the old rank and the new one
    std::string fanfareBodyText, fanfareTitleText;
    bool fanfareShowTavikOslen = false;  // the two hosts
    bool fanfareShowClose = false;
    bool fanfareShowGuildsButton = false;
    int64_t value = 0, value2 = 0;  // with ranks: before and now
    Action fanfareCallback;         // of the continue button
    UISoundType fanfareSound = UISoundType::FANFARE_GENERIC_01;
  };

  void EnqueueAction(Action action, bool dequeueWithActiveMenus);
  void EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus);
  void EnqueueFanfare(FanfareData fanfare) { fanfares_.push_back(std::move(fanfare)); }

  size_t ActionCount() const { return actions_.size() + priorityActions_.size(); }
  bool HasFanfare() const { return !fanfares_.empty(); }
  std::optional<FanfareData> TakeFanfare();
  // Ordinary steps wait for all urgent ones, also when the first of these waits for a menu to close.
  Action TakeAction(bool menuIsOpen);

 private:
  std::deque<ActionData> actions_, priorityActions_;
  std::deque<FanfareData> fanfares_;
};

}  // namespace casmora
