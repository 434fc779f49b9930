#pragma once
#include <string>
#include <string_view>

namespace engine {

// Accounts are mostly the same few words and take a ninth of the room on the disk, meshes a third. What is
// short stays as it is.
std::string Pack(std::string_view text);
std::string Unpack(std::string_view packed);  // also what was never packed; throws when it is damaged

}  // namespace engine
