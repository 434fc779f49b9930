#pragma once
#include <vector>

#include "engine/render/Quads.h"

namespace engine::gl {

// Into the picture that is being drawn. In the world, nearer things cover the quads.
void PaintQuads(const std::vector<QuadBatch>& batches, const Matrix& worldToClip, bool inWorld);

unsigned WhiteTexture();

}  // namespace engine::gl
