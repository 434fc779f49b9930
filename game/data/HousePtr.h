/*
 * Lets headers share houses by pointer without including the whole house.
 */
#pragma once
#include <memory>

namespace casmora {

struct HouseDataInstance;
using HousePtr = std::shared_ptr<HouseDataInstance>;

}  // namespace casmora
