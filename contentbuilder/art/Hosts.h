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

// What they wear for a job; those who explain mini-games have all of them, the others the first.
enum class Outfit { Default, PaintMixing, Carpentry, Concentration };

// What they feel when they wear it: at work nobody is annoyed.
std::vector<Mood> MoodsIn(Outfit outfit);

// Their names, what they have to wear, and their pictures in these moods.
std::vector<std::string> HostNames();
std::vector<Outfit> OutfitsOf(std::string_view host);
std::vector<engine::Image> DrawHost(std::string_view name, Outfit outfit, int width, int height);

}  // namespace content
