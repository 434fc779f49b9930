#pragma once
#include "engine/render/gl/Instances.h"
#include "engine/render/gl/Lighting.h"

namespace engine::gl {

// Into the picture that is being drawn, with its frame block uploaded.
void PaintMeshes(Instances& instances, const Lighting& light);

}  // namespace engine::gl
