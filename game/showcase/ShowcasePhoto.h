#pragma once
#include <string>

#include "engine/render/Texture.h"

namespace casmora {

// The player's own picture of the house that he showed last; it stays on his device.
namespace ShowcasePhoto {

void Keep(const std::string& houseUniqueId, const engine::Texture& picture);
engine::TexturePtr Find(const std::string& houseUniqueId);  // none of another house

}  // namespace ShowcasePhoto

}  // namespace casmora
