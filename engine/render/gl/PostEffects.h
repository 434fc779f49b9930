#pragma once

namespace engine {
class Texture;
}

namespace engine::gl {

// Work on the picture that is being drawn.
void Soften(const Texture& picture, float strength);
void DarkenCorners(float strength);

}  // namespace engine::gl
