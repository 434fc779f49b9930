// How screens show a reward that a table describes.
#pragma once
#include <string>

#include "data/ProgressionTables.h"
#include "engine/render/Texture.h"

namespace casmora {

SpritePtr GetRewardIcon(const RewardTitleData& reward);

struct RewardText {
  std::string typeLabel;
  std::string amountLabel;  // empty where the amount says nothing
  std::string text;         // the one of both to show when there is room for one
};
RewardText GetRewardText(const RewardTitleData& reward);

int GetHeartsValue(const RewardTitleData& reward);  // 0 when the store does not sell it

}  // namespace casmora
