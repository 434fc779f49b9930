// What models of clay share: their colours, the signs that they carry, and the list of all things on icons.
#pragma once
#include <functional>
#include <map>
#include <string>

#include "contentbuilder/art/clay/Clay.h"

namespace content::clay {

using enum Finish;

// A table of things by the names that recipes use; each file in things/ has one.
struct Things {
  using Make = std::function<void(Model&, Pose&)>;
  explicit Things(const std::map<std::string, Make>& things);
  static std::map<std::string, Make>& All();
};

// The colours of the interface, stronger where light and shadow need room. Furniture and monuments have
// others of these names, so that each file keeps its own.
constexpr auto kCream = "#FFF1DA", kPaper = "#FFFAF0", kTeal = "#1FB0A2", kCoral = "#FF6F5E",
               kRed = "#EE3B37", kGold = "#FFCB3D", kBrass = "#EDA02B", kWood = "#D99F62",
               kDarkWood = "#96602F", kSteel = "#D2DCE4", kDarkSteel = "#6B7A86", kBlue = "#2E9FF0",
               kGlass = "#7CCBF2", kLeaf = "#74BE4C", kPurple = "#9B6BD6", kInk = "#4A3728";

// Part of an oval, degrees counted from the right against the clock.
std::vector<Vector2> Arc(Vector2 middle, Vector2 radii, float from, float to);

// Marks that several things carry.
Solid QuestionSign(float size);
Solid DollarSign(float size);
Solid HouseSign(float size);
Solid CheckSign(Vector2 at, float size);
Solid BoltSign(float size);
Solid HeartSolid(float size, Vector3 at = {});
Solid PuffyStar(float size, Vector3 at = {}, float thick = 0.75f);
void AddCoin(Model& m, Vector3 at, Vector3 turn, float size = 1);
void AddHearts(Model& m, Vector3 at, float wide);  // in a heap

}  // namespace content::clay
