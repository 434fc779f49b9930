// Clips and songs, from packaged samples and scores.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/Recipe.h"

namespace content {

// One sample at a pitch in semitones, begun so many seconds after the clip does.
struct Note {
  std::string sample;
  int pitch = 0;
  float start = 0;
};

// "perc_till elec_chime +0 +5 +9": samples, each played once or at the pitches behind it, one after the
// other. After "&" the next sample begins together with the one before.
std::vector<Note> ReadNotes(const std::string& line);

// Interface sounds are called as the game numbers them, in lower case: "audio/dialogue_next.ogg". Mini-games
// have "audio/minigame_…", songs "audio/song_…". The splash screen's is packed with the program.
void AddSounds(Recipes& recipes);

}  // namespace content
