#pragma once
#include <string_view>

namespace casmora {

// What all active boosters of a category multiply by together; 1 without any.
float BoosterMultiplier(std::string_view category);

}  // namespace casmora
