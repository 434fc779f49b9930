#pragma once
#include <span>
#include <string_view>

namespace engine::Preferences {

// Some of them are a person's and not the device's: those whose keys begin so. When somebody else comes they
// are put aside, until their owner is back. Whoever comes first takes what is there.
void SetOwner(std::string_view owner, std::span<const std::string_view> beginnings);

}  // namespace engine::Preferences
