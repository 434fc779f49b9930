/*
 * Shares one list of the enabled box colliders, which it doesn't own.
 */
#pragma once
#include <vector>

namespace engine {

class BoxCollider;

std::vector<BoxCollider*>& ActiveColliders();

}  // namespace engine
