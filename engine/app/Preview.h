#pragma once
#include <string>

#include "engine/render/Image.h"

namespace engine {

// One template or scene alone, as it looks after it has settled. Throws when there is no such thing.
Image DrawPreview(const std::string& name, int width, int height);

}  // namespace engine
