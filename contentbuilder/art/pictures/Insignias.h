// What squads carry on their sign: a thing on a base of its own material.
#pragma once
#include <string>

#include "engine/render/Image.h"

namespace content::pictures {

struct Insignia {
  std::string emblem;  // one of our things
  std::string base, color;
  std::string group;  // "crossed", "three" or "family" where there are several
};

// Throws when there is no such base, colour or group.
engine::Image DrawInsignia(const Insignia& insignia);

}  // namespace content::pictures
