#pragma once
#include <string>
#include <string_view>

namespace engine {

// Arabic and Persian text.
bool HasArabic(std::string_view text);

// The text with each Arabic letter in the form that it takes beside its neighbours, still in reading order:
// labels show it as they show the plain one. Doing it twice changes nothing.
std::string JoinedForms(std::string_view text);

}  // namespace engine
