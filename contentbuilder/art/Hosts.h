// The people who speak to the player, from the chest up.
#pragma once
#include <string>
#include <vector>

#include "engine/render/Image.h"

namespace content {

enum class Mood {
  Happy,
  Determined,
  Annoyed,
  Congratulatory,
  Excited,
  Explaining,
  Nervous,
  Serious,
  Surprised,
  Triumph,
  Worried,
  Wow
};

// Their names, and their pictures in all moods.
std::vector<std::string> HostNames();
std::vector<engine::Image> DrawHost(std::string_view name, int width, int height);

}  // namespace content
