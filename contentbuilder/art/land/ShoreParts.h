// Where towns end at the sea: what the ground there and the things on it share.
#pragma once
#include <array>
#include <functional>
#include <map>
#include <string>

#include "contentbuilder/art/land/Shore.h"

namespace content::land {

inline constexpr std::string_view kFoam = "#FFFDF6", kWood = "#D9A873", kDarkWood = "#A9774B",
                                  kCoral = "#FF6F5E", kGold = "#FFCB3D", kTeal = "#1FB0A2",
                                  kCream = "#FFF6E4";
inline constexpr std::array kCloths = {kCoral, kGold, kTeal, std::string_view("#4FA8E8")};

inline constexpr float kBoardwalk = -78.4f;
float DunesAt(float x);  // where the sand begins
Color Lit(std::string_view color, float light);
void AddSandShadow(Shape& shape, const Vector3& at, float height, float wide);

// The pier, and the wheel at its end.
inline constexpr float kPierLength = 25, kDeck = 1.3f, kHub = 8.2f;
inline constexpr int kSwimmers = 3;

using Drawings = std::map<std::string, std::function<Shape()>>;
const Drawings& OnSand();
const Drawings& InWater();
Shape Surf();

}  // namespace content::land
