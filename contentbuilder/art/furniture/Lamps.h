#pragma once
#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

inline constexpr std::string_view kLampGlow = "#FFEFC2";
inline constexpr std::string_view kRoomLamplight = "art/room_lamplight";  // around lamps and fires
inline constexpr std::string_view kShining = "art/ceiling";               // bright in the deepest shade too
Shape Glowing(Shape lamp);  // what gives light is hardly darker below
Shape Shining(const Shape& lamp);

Shape FloorLamp(Craft::Lamp kind);
Shape TableLamp(Craft::Lamp kind);

}  // namespace content::furniture
