#pragma once
#include <string>
#include <string_view>

namespace server {

// An account is mostly the same few words: packed it takes a ninth on the disk. Short texts stay as they are.
std::string Pack(std::string_view text);
std::string Unpack(std::string_view packed);  // also what was never packed; throws when it is damaged

}  // namespace server
