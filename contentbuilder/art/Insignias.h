// What squads carry on their sign: a thing on a base of one colour.
#pragma once
#include <string>

#include "engine/render/Image.h"

namespace content {

struct Insignia {
  std::string base, color, emblem;  // the emblem is one of our things
};

// Throws when there is no such base or colour.
engine::Image DrawInsignia(const Insignia& insignia);

}  // namespace content
