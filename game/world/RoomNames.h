// What the name of a room tells, for example "3x4_KT1".
#pragma once
#include <string>

#include "data/RenovationType.h"

namespace casmora {

RenovationType::Size RoomSizeOf(const std::string& name);
std::string RoomTypeOf(const std::string& name);  // "KT1"

}  // namespace casmora
