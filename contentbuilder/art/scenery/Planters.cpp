// What grows in a land, in a tub.
#include <array>
#include <cmath>
#include <map>
#include <tuple>

#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

// Height of the soil's surface, 0.08 below the tub's rim at 0.92. Most plants here start from it;
// AddRoundTree and AddOnCrown use plain heights of their own, so a change here does not move them.
constexpr float kEarth = 0.84f;
constexpr std::string_view kClay = "#E9795F", kWood = "#B77B4B", kEnamel = "#3F86B4";

void AddSunflowers(Shape& planter) {
  for (const auto& [x, z, high] :
       {std::tuple{0.f, -0.25f, 2.3f}, {-0.45f, 0.05f, 1.75f}, {0.45f, 0.1f, 1.9f}, {0.02f, 0.4f, 1.3f}}) {
    // Stems lean outward, as their tops lie 1.5 and 1.4 times as far out as their feet.
    const Vector3 top{1.5f * x, kEarth + high, 1.4f * z};
    planter.Of("#5E9A45").Beam({x, kEarth, z}, top, 0.1f, 0.1f);
    // Each flower is built around the origin, then tilted and set on its stem; the factor 60 turns
    // the outer two by 27 to either side.
    Shape flower;
    flower.Of("#FFC62E").Lathe({}, std::array<Vector2, 3>{{{0.5f, 0.02f}, {0.44f, 0.1f}, {0, 0.12f}}}, 11);
    flower.Of("#7A4A2A").Ball({0, 0.1f, 0}, {0.24f, 0.12f, 0.24f}, 9);
    planter.Add(flower,
                engine::Placement(top, engine::Quaternion::FromEuler({48, 60 * x, 0}), Vector3::One()));
  }
}

void AddCactus(Shape& planter) {
  planter.Add(land::Tree("cactus", 4), {0.1f, kEarth, -0.15f}, 0, 0.62f);
  planter.Of("#7BA86A").Ball({-0.3f, kEarth + 0.2f, 0.35f}, {0.32f, 0.32f, 0.32f}, 9);
  planter.Of("#FF7FA0").Ball({-0.3f, kEarth + 0.52f, 0.38f}, {0.14f, 0.09f, 0.14f}, 7);
}

void AddPoinsettias(Shape& planter) {
  // This bush ends at kEarth + 0.95, just under the middle poinsettia at kEarth + 1.
  planter.Of("#2F7A45").Ball({0, kEarth + 0.35f, 0}, {0.85f, 0.6f, 0.85f}, 7);
  land::AddPoinsettia(planter, {0, kEarth + 1, 0}, 0.78f, 0);
  for (int i = 0; i < 6; ++i) {
    // 1.047 is a sixth of a full turn, so the six stand evenly around the middle one.
    const float angle = 1.047f * float(i) + 0.3f;
    land::AddPoinsettia(planter, {0.74f * std::cos(angle), kEarth + 0.62f, 0.74f * std::sin(angle)}, 0.6f,
                        angle);
  }
}

void AddPalm(Shape& planter) {
  // Starting 0.1 below the surface lets the earth hide the foot of the trunk.
  planter.Add(land::Tree("palm", 3, 6), {0, kEarth - 0.1f, 0}, 0, 0.6f);
}

void AddFir(Shape& planter) {
  planter.Add(land::Tree("pine", 3, 6), {0, kEarth - 0.1f, 0}, 0, 0.52f);
}

// Cut for a hundred years.
void AddMaple(Shape& planter) {
  constexpr Vector3 bend{0.4f, kEarth + 0.7f, 0}, top{-0.25f, kEarth + 1.5f, 0};
  planter.Of("#6F5244").Beam({0, kEarth, 0}, bend, 0.22f, 0.22f);
  // No colour is set here, because the one from the last Of stays in use.
  planter.Beam(bend, top, 0.17f, 0.17f);
  land::AddFoliage(planter,
                   {{bend + Vector3{0.5f, 0.25f, 0.1f}, {0.62f, 0.3f, 0.55f}},
                    {top + Vector3{-0.4f, -0.15f, 0.1f}, {0.66f, 0.32f, 0.58f}},
                    {top + Vector3{0.15f, 0.4f, 0}, {0.6f, 0.34f, 0.55f}}},
                   *Color::Parse("#E0573F"), 10, false);
}

void AddRoundTree(Shape& planter) {
  planter.Of("#A9794F").Cylinder({0, 0.8f, 0}, 0.11f, 1, 6);
  land::AddFoliage(planter, {{{0, 2.35f, 0}, {0.95f, 0.92f, 0.95f}}}, *Color::Parse("#7DB84C"), 14, false);
}

// Blossoms or fruit all over its crown, in turn.
void AddOnCrown(Shape& planter, const std::array<std::string_view, 3>& colors, const Vector3& size) {
  for (int i = 0; i < 15; ++i) {
    // A step of 2.4 radians, close to the golden angle, keeps neighbours apart while up sinks from
    // 0.85 to -0.69. The loop may run 17 times at most: an 18th step would make up -1.02 and take
    // the root of a negative number.
    const float angle = 2.4f * float(i), up = 0.85f - 0.11f * float(i), out = 0.92f * std::sqrt(1 - up * up);
    planter.Of(colors[size_t(i) % colors.size()])
        .Ball({out * std::cos(angle), 2.35f + 0.9f * up, out * std::sin(angle)}, size, 7);
  }
}

void AddLemonTree(Shape& planter) {
  AddRoundTree(planter);
  // AddOnCrown wants three colours, so a single one is given three times.
  AddOnCrown(planter, {"#FFD23C", "#FFD23C", "#FFD23C"}, {0.15f, 0.18f, 0.15f});
}

void AddBlossomTree(Shape& planter) {
  AddRoundTree(planter);
  AddOnCrown(planter, {"#FFD0E2", "#FF6FA8", "#FF6FA8"}, {0.27f, 0.2f, 0.27f});
}

// The colour of a tub, and what draws into the shape that already holds this tub and its earth.
struct Planter {
  std::string_view tub;
  void (*plant)(Shape& planter);
};

// Built at the first call and kept. The map sorts by name, and so does PlanterKinds; its views
// point to literals and thus stay valid.
const std::map<std::string_view, Planter>& Planters() {
  static const std::map<std::string_view, Planter> planters = {
      {"tree", {kClay, AddRoundTree}},        {"poinsettia", {kClay, AddPoinsettias}},
      {"sunflowers", {kWood, AddSunflowers}}, {"cactus", {kClay, AddCactus}},
      {"palm", {kEnamel, AddPalm}},           {"fir", {kWood, AddFir}},
      {"maple", {kEnamel, AddMaple}},         {"lemons", {kClay, AddLemonTree}},
      {"blossom", {kClay, AddBlossomTree}}};
  return planters;
}

}  // namespace

std::vector<std::string_view> PlanterKinds() {
  std::vector<std::string_view> kinds;
  for (const auto& [kind, planter] : Planters()) kinds.push_back(kind);
  return kinds;
}

// An unknown kind makes at() throw std::out_of_range.
Shape DrawPlanter(std::string_view kind) {
  const auto& [tub, plant] = Planters().at(kind);
  Shape planter;
  // Pairs of radius and height, from the foot up the wall, out to the rim and in to its opening at
  // 0.74.
  planter.Of(tub).Lathe(
      {}, std::array<Vector2, 5>{{{0.62f, 0}, {0.78f, 0.7f}, {0.9f, 0.7f}, {0.9f, 0.92f}, {0.74f, 0.92f}}},
      12);
  planter.Of("#7C5A43").Lathe({0, kEarth, 0}, std::array<Vector2, 2>{{{0.76f, 0}, {0, 0}}}, 10);
  plant(planter);
  return planter;
}

}  // namespace content::scenery
