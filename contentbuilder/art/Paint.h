#pragma once
#include <string>
#include <string_view>

namespace content {

std::string Faded(std::string_view color);  // what has lost its shine

// Sun and sky wash out paint. Outside it is stronger, so that a house looks like its swatch.
std::string UnderTheSky(std::string_view color);

}  // namespace content
