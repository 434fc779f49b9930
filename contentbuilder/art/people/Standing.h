// The people of Portraits.h from head to foot: with a cup, and with a pole that carries a banner.
#pragma once
#include <string>

#include "engine/render/Image.h"

namespace content::people {

enum class Temper { Proud, Shy, Merry };
Temper TemperOf(const std::string& name);

// Cups are laid over whoever stands that way, and lie in his hands. Both pictures are equally large.
engine::Image DrawWinner(const std::string& name);
engine::Image DrawCup(Temper temper, const std::string& trophy);

// Down to the hips, with the pole on the right. The second picture lies on his face when he is glad.
engine::Image DrawBearer(const std::string& name);
engine::Image DrawGladFace(const std::string& name);

}  // namespace content::people
