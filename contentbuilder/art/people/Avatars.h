// Faces of players and buyers are put together from pictures that the game lays over each other. All show the
// same head, so that any fit together, whether they are men's or women's.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"
#include "engine/render/Image.h"

namespace content::people {

inline constexpr std::array kAvatarLayers = {"Head", "Body", "Hair", "Eyes", "Accessory", "Glasses"};

// Colours, in the order of the heads and clothes.
std::vector<const char*> AvatarSkins(bool woman);
std::vector<const char*> AvatarSleeves(bool woman);

std::vector<std::string> AvatarPartNames();  // such as "Hair_F_03"
// Beards for fair hair, which the game takes in the place of those for all: "with_Hair_M_02_Accessory_M_00".
std::vector<std::string> BeardNames();
// Eyes and a mouth that anybody makes for a moment, in the place of his own: "Mood_F_angry".
std::vector<std::string> MoodNames();
engine::Image DrawAvatarPart(const std::string& name, int size = 320);

// The same parts as meshes for people from head to foot, who cheer. Hats have "hat_" before their names, and
// the hair below them "cut_".
std::vector<std::string> FigurePartNames();
Shape DrawFigurePart(const std::string& name);

}  // namespace content::people
