// How people of a city build, and what they grow.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

constexpr std::string_view kIron = "#FFF6E4";
// kDeep is how far the front stands from the wall, kThin half the width of a post, kRail the
// height of the handrail above the floor.
constexpr float kDeep = 1.9f, kThin = 0.1f, kRail = 1;  // of galleries

void Bar(Shape& s, float left, float low, float right, float high, float front) {
  FaceToward(s, {{left, low, front}, {right, low, front}, {right, high, front}, {left, high, front}},
             {0, 0, 1});
}

// Without what nobody sees from above.
void Block(Shape& s, const Vector3& low, const Vector3& high) {
  // Draws the front, both ends and the top. The back at low.z and the underside stay open, so
  // nothing is there when seen from behind or below.
  Bar(s, low.x, low.y, high.x, high.y, high.z);
  for (const float x : {low.x, high.x})
    FaceToward(s, {{x, low.y, low.z}, {x, low.y, high.z}, {x, high.y, high.z}, {x, high.y, low.z}},
               {x == low.x ? -1.f : 1.f, 0, 0});
  FaceToward(
      s, {{low.x, high.y, low.z}, {high.x, high.y, low.z}, {high.x, high.y, high.z}, {low.x, high.y, high.z}},
      Vector3::Up());
}

// With tracery below the floor that they carry.
void AddPosts(Shape& s, float length, float floor, float top) {
  // The number of gaps, one less than the posts. A length of 8 gives 3 gaps, and so 4 posts at -4,
  // -1.33, 1.33 and 4. The length has to be at least 2.6, because the loop divides by this number.
  const int posts = int(length / 2.6f);
  const float half = length / 2;
  s.Of(kIron);
  for (int i = 0; i <= posts; ++i) {
    const float x = -half + length * float(i) / float(posts);
    Block(s, {x - kThin, houses::kLawn, kDeep - 2 * kThin}, {x + kThin, top, kDeep});
    // Triangles to both sides of a post, except where they would stick out past the ends: at x =
    // half, x + 1 lies beyond half + 0.1 and is skipped.
    for (const float side : {-1.f, 1.f})
      if (std::abs(x + side) < half + 0.1f)
        FaceToward(s, {{x, floor, kDeep}, {x + side * 0.75f, floor, kDeep}, {x, floor - 0.75f, kDeep}},
                   {0, 0, 1});
  }
}

// A roof on iron posts, along a wall at z = 0.
Shape Veranda(float length, std::string_view color) {
  constexpr float edge = 2.35f;
  const float half = length / 2 + 0.2f;
  Shape s;
  AddPosts(s, length, edge, edge);
  // Falls from 3 at the wall to 2.35 a little in front of the posts, whose tops end at that same
  // height.
  Slab(s,
       {{-half, edge + 0.65f, 0},
        {half, edge + 0.65f, 0},
        {half, edge, kDeep + 0.25f},
        {-half, edge, kDeep + 0.25f}},
       0.16f, color, kTrim);
  return s;
}

// Of cast iron, with ferns and flowers that hang over it.
Shape Balcony(float length, std::string_view flowers) {
  constexpr float floor = storeyHeight;
  const float half = length / 2;
  Shape s;
  // The posts run on through the floor up to the handrail, while their tracery hangs below the
  // floor.
  AddPosts(s, length, floor, floor + kRail);
  s.Of("#F3DFC0");
  Block(s, {-half - 0.1f, floor - 0.16f, 0}, {half + 0.1f, floor, kDeep + 0.05f});
  s.Of(kIron);
  for (const float y : {0.14f, 0.5f, kRail}) Bar(s, -half, floor + y - kThin, half, floor + y, kDeep);
  for (float x = -half + 0.4f; x < half; x += 0.43f)
    Bar(s, x - 0.05f, floor, x + 0.05f, floor + kRail, kDeep);
  for (const float end : {-1.f, 1.f})
    for (const float y : {0.14f, 0.5f, kRail})
      FaceToward(s,
                 {{end * half, floor + y - kThin, 0},
                  {end * half, floor + y - kThin, kDeep},
                  {end * half, floor + y, kDeep},
                  {end * half, floor + y, 0}},
                 {end, 0, 0});
  // The ferns stand out in front of the rail and hide its upper half; the flowers sit on top of
  // them, slightly narrower.
  for (const float x : {-0.62f * half, 0.f, 0.62f * half}) {
    s.Of("#4F9A4A");
    Block(s, {x - 0.7f, floor + 0.55f, kDeep - 0.1f}, {x + 0.7f, floor + 1.05f, kDeep + 0.3f});
    s.Of(flowers);
    Block(s, {x - 0.55f, floor + 1.05f, kDeep - 0.05f}, {x + 0.55f, floor + 1.22f, kDeep + 0.24f});
  }
  return s;
}

// Above the ground floor, with its corners turned up.
Shape LowerRoof(float length) {
  constexpr float high = storeyHeight + 0.75f, low = storeyHeight + 0.1f, deep = 1.4f, lift = 0.6f,
                  edge = 0.3f;
  const float half = length / 2;
  // The outer corners reach as far sideways as the roof is deep, so that roofs on two neighbouring
  // walls come together at the corner of the house. The length has to be more than 3, or the two
  // inner points would change places.
  const std::array<Vector3, 4> eave = {{{-half - deep, low + lift, deep},
                                        {-half + 1.5f, low, deep},
                                        {half - 1.5f, low, deep},
                                        {half + deep, low + lift, deep}}};
  // The x of the upper edge, point by point above those of the eave, so both arrays must keep the
  // same order.
  const std::array<float, 4> wall = {-half, -half + 1.5f, half - 1.5f, half};
  Shape s;
  // Starts at 1 because a panel spans a point and the one before it: four points give three
  // panels, with a board of 0.3 hanging from the eave of each.
  for (size_t i = 1; i < eave.size(); ++i) {
    const Vector3 &from = eave[i - 1], &to = eave[i], down{0, -edge, 0};
    FaceToward(s.Of("#4C5A70"), {from, to, {wall[i], high, 0}, {wall[i - 1], high, 0}}, {0, 1, 0.5f});
    FaceToward(s.Of("#E2574A"), {from, to, to + down, from + down}, {0, 0, 1});
  }
  return s;
}

}  // namespace

// Two cities may share a land, and yet build differently.
const std::string& StyleIn(const City& city) {
  static const std::string creole = "creole";
  // The key goes before the land's own style. The string is static because a reference to it is
  // handed out.
  return city.key == "new_orleans" ? creole : land::LandNamed(city.land).style;
}

// Goes by StyleIn and not by the land, so New Orleans gets planter_blossom. Styles that are not in
// the table get planter_tree.
std::string PlanterOf(const City& city) {
  static const std::map<std::string_view, std::string_view> planted = {
      {"wood", "sunflowers"}, {"adobe", "cactus"},   {"logs", "fir"},
      {"pastel", "palm"},     {"creole", "blossom"}, {"riviera", "lemons"},
      {"nordic", "fir"},      {"japan", "maple"},    {"snow", "fir"}};
  const auto plant = planted.find(StyleIn(city));
  return fmt::format("planter_{}", plant == planted.end() ? "tree" : plant->second);
}

std::string HedgeOf(const land::Land& land) {
  return land.style == "adobe" ? "hedge_desert" : "hedge";
}

// The remainder leaves out the last kind, koi, which is reached in Kyoto alone. A remainder of 2
// gives koi in Kyoto, 0 in New Orleans and 2 elsewhere. The number must not be negative, or the
// remainder would be too.
int BackyardOf(const City& city, int number) {
  constexpr int trampoline = 2, koi = scenery::kBackyards - 1;
  const int kind = number % (scenery::kBackyards - 1);
  if (kind != trampoline) return kind;
  return city.key == "kyoto" ? koi : city.key == "new_orleans" ? 0 : kind;
}

// Numbers beyond the list start over: with three trees, number 4 takes the second. The land needs
// at least one tree, since the remainder is taken by their count.
std::string TreeOf(const land::Land& land, size_t number, int shape) {
  return fmt::format("tree_{}_{}", land.trees[number % land.trees.size()], shape);
}

// The same name picks both the thing and the drawing that its materials are read from, so the two
// stay in step.
Prefab Dwelling(std::string_view seen, const City& city, int number, const Vector3& at, float turn) {
  const std::string name = fmt::format("{}_{}_{}", seen, city.homes, number);
  Prefab home = Thing(name, at, turn);
  home.materials = MaterialsOf(scenery::DrawScenery(name));
  return home;
}

void AddGalleries(Prefab& house, const City& city, const Plan& plan, int number, bool isTurned) {
  constexpr std::array<std::string_view, 5> colors = {"#D98590", "#EBC67C", "#A795C4", "#7DB8B2", "#E0A17C"};
  constexpr float wall = 0.17f, corner = 0.3f;
  const bool isCurved = StyleIn(city) == "japan", isIron = StyleIn(city) == "creole",
             isHigh = plan.Floors() > 1;
  // Creole houses get a gallery at any height, Japanese ones from two floors on, since LowerRoof
  // hangs above the ground floor. All others stay as they are.
  if (!isIron && !(isCurved && isHigh)) return;
  const float width = float(plan.Width());
  const std::string_view color = colors[size_t(number) % colors.size()];
  auto Put = [&](const Vector3& at, float turn, float length) {
    Prefab& gallery = house.Add("Gallery");
    gallery.at = at, gallery.turn = turn;
    // The iron ones end 0.3 short of the wall at both ends; the curved roof takes the full length
    // and reaches beyond it, and has no use for the colour.
    gallery.shape = isCurved ? LowerRoof(length)
                    : isHigh ? Balcony(length - 2 * corner, color)
                             : Veranda(length - 2 * corner, color);
  };
  // Galleries are drawn facing +z, so 90 turns one to the wall at x = width and 270 to the wall at
  // x = 0.
  Put({isTurned ? -wall : width + wall, 0, houseDepth / 2}, isTurned ? 270 : 90, houseDepth);
  if (isTurned && isHigh) Put({width / 2, 0, -wall}, 180, width);
}

}  // namespace content::towns
