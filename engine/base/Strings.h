// Small helpers for texts, which are UTF-8 everywhere. What a player's device speaks never changes a result.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

std::string_view Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, std::string_view separator);  // empty parts included
std::string Join(const std::vector<std::string>& parts, std::string_view separator);
std::string Replace(std::string_view text, std::string_view what, std::string_view with);  // every one
bool ContainsIgnoringCase(std::string_view text, std::string_view part);
bool EqualIgnoringCase(std::string_view a, std::string_view b);

std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);
// "living room" becomes "Living Room". Words all in capitals either stay or follow the rule too.
enum class Capitals { Stay, Follow };
std::string ToTitle(std::string_view text, Capitals capitals = Capitals::Stay);

// The character that starts at this byte; moves on to the next one. A broken one reads as U+FFFD.
char32_t NextCharacter(std::string_view text, size_t& at);
void AppendCharacter(std::string& text, char32_t character);
size_t CharacterCount(std::string_view text);
std::string_view FirstCharacters(std::string_view text, size_t count);
std::u32string ToCharacters(std::string_view text);
std::string FromCharacters(std::u32string_view characters);

}  // namespace engine
