// The people who speak to the player, from the hips up.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/clay/Clay.h"

namespace content::people {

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

// Their names and what they have to wear.
std::vector<std::string> HostNames();
std::vector<Outfit> OutfitsOf(std::string_view host);
clay::Model HostFigure(std::string_view name, Outfit outfit, Mood mood);
// Down to the hips when happy, with a gesture, and when serious; for other moods only the face, which lies
// over one of these.
engine::Image DrawHost(std::string_view name, Outfit outfit, Mood mood);
engine::Image DrawHostAtTable(std::string_view name);  // one arm lies on it

}  // namespace content::people
