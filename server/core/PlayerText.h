// What players write for others to read. It is checked here, once, where it comes in.
#pragma once
#include <string>
#include <string_view>

#include "server/core/Call.h"

namespace server {

// Letters of every language, digits, pictures and blanks; of ASCII's signs only the apostrophe. Refuses
// anything else, and a name of another length. Blanks stand alone.
std::string NameFrom(const Call& call, std::string_view member, size_t least, size_t most);

// Any text, on one line and without what turns the writing around.
std::string WordsFrom(const Call& call, std::string_view member, size_t least, size_t most);

// The name of a picture or of a region, out of the game's own lists.
std::string WordFrom(const Call& call, std::string_view member);

// For comparing names: capital letters of all scripts become small ones, and nothing invisible is left.
std::string SmallLetters(std::string_view text);

}  // namespace server
