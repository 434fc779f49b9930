#pragma once
#include <span>
#include <vector>

#include "engine/render/Mesh.h"

namespace engine {

// Triangles of a large mesh that lie beside each other, so that those out of sight needn't be drawn.
struct MeshPiece {
  Mesh::Part part;
  Bounds bounds;
};

// Sorts the triangles of a part for it. Small parts are left as they are, and have no pieces.
std::vector<MeshPiece> DivideIntoPieces(std::span<const Vertex> vertices, std::span<uint32_t> indices,
                                        const Mesh::Part& part);

}  // namespace engine
