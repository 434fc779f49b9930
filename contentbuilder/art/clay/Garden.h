// What grows and stands around homes of clay.
#pragma once
#include <array>
#include <vector>

#include "contentbuilder/art/clay/Common.h"

namespace content::clay {

Solid All(const std::vector<Solid>& solids, float soft = 0);

using Leaves = std::array<const char*, 3>;  // from those in the shade to those in the sun

void AddCloud(Model& m, const Vector3& at, float size);
void AddLeafyTree(Model& m, const Vector3& foot, float size, const Leaves& leaves, uint64_t seed);
void AddBush(Model& m, const Vector3& foot, float size, const char* leaves, const char* blossoms,
             uint64_t seed);
void AddFence(Model& m, const Solid& ground, float from, float to, float z);  // along x

}  // namespace content::clay
