#pragma once
#include <map>
#include <string>
#include <string_view>

#include "engine/render/Image.h"

namespace content {

// Draws a vector picture so that it fills a size. Throws with the reason when the text can't be read.
engine::Image DrawSvg(std::string_view text, int width, int height);

// Lays a picture of the same size over another.
void DrawOver(engine::Image& below, const engine::Image& above);

// Puts values in the place of "{name}"; one that is left open is an error.
std::string FillIn(std::string_view text, const std::map<std::string, std::string>& values);

}  // namespace content
