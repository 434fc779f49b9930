#pragma once
#include <string>
#include <string_view>

namespace content {

std::string Faded(std::string_view color);  // what has lost its shine, and yellowed

}  // namespace content
