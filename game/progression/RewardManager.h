#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/EventSystem.h"
#include "engine/render/Texture.h"
#include "ui/hud/CrateContent.h"

namespace casmora {

struct CrateContent;

// Takes over what the server has granted: it sends new balances and whole records, never differences.
class RewardManager {
 public:
  enum class RewardEvent { RewardCollected };
  struct ReturnReward {
    std::string type, subtype;
    JSONObject details;
  };
  using RewardBus = CMEventSystem::EventSystemWithParam<RewardEvent, ReturnReward>;
  static RewardBus& RewardEventSystem();

  // Currency flies from the source to its counter. Boosters and colours come in a box that opens as soon as
  // no menu is open; the action runs when the player has closed it, and never for other kinds. Gives the kind
  // of what was granted, empty for nothing.
  static std::string CollectReward(const JSONObject& reward, std::optional<Vector2> particleSource = {},
                                   const std::function<void()>& extraAction = {});
  static bool ComesInBox(std::string_view rewardType);
  static void OpenBox(const CrateContent& content);  // of something that is granted already
  static void CollectCurrency(const std::string& currency, int64_t balance,
                              std::optional<Vector2> particleSource = {});

  static SpritePtr GetRewardIcon(const std::string& rewardType);
};

}  // namespace casmora
