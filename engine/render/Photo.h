#pragma once
#include "engine/render/Texture.h"

namespace engine {

class Camera;

// What the camera draws on the screen in this frame: the largest square out of its middle, without the
// interface. Nothing is drawn twice for it. The texture is filled at the end of the frame.
TexturePtr SnapPhoto(Camera& camera);

}  // namespace engine
