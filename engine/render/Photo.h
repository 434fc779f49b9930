#pragma once
#include "engine/render/Texture.h"

namespace engine {

class Camera;

// What the camera draws on the screen in this frame: the largest square out of its middle, without the
// interface. Nothing is drawn twice for it. The texture is filled at the end of the frame.
TexturePtr SnapPhoto(Camera& camera);

// A picture that nobody waits for can be drawn over several frames: its shadows first, then some rows at a
// time, from the top. Nothing may move meanwhile.
void PrepareShadows(const Camera& camera);
Image TakeRows(const Camera& camera, int width, int height, int top, int rows);

// A sprite alone, without its neighbours on the texture.
Image TakeOut(const Sprite& sprite);

}  // namespace engine
