// The people whom players choose from for their picture. Each has a head, a mood and a bearing of his own.
#pragma once
#include <string>
#include <vector>

#include "engine/render/Image.h"

namespace content {

struct PortraitName {
  const char *name, *ground;  // the colour behind him
};
std::vector<PortraitName> PortraitNames();

// Head and shoulders.
engine::Image DrawPortrait(const std::string& name, int size = 256);
engine::Image DrawGlad(const std::string& name, int size = 256);  // with another face
// With both arms on a table before him.
engine::Image DrawAtTable(const std::string& name, int size = 400);

}  // namespace content
