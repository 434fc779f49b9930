#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

SpritePtr WholePicture(TexturePtr texture);

// Fetches a picture from the internet. Null when there is none at the address; the reason is logged.
void FetchPicture(const std::string& address, std::function<void(SpritePtr)> then);

}  // namespace casmora
