// The 32 layers of objects: what a camera draws and what a ray feels.
#pragma once
#include <cstdint>
#include <initializer_list>
#include <string_view>

namespace engine::Layers {

inline constexpr int kCount = 32;

int Number(std::string_view name);  // −1 when there is none
std::string_view Name(int layer);   // empty when it has none
uint32_t Mask(std::initializer_list<std::string_view> names);

}  // namespace engine::Layers
