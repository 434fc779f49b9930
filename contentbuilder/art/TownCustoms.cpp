// How people of a city build, and what they grow.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/TownParts.h"

namespace content::towns {
namespace {

// A balcony of cast iron along a wall at z = 0, or above the ground floor a roof on iron posts.
Shape Gallery(float length, bool isHigh, std::string_view color) {
  constexpr std::string_view iron = "#FFF6E4";
  constexpr float deep = 1.9f, thin = 0.1f, rail = 1;
  // A balcony's floor lies level with the upper storey; the low roof has its front edge at 2.35.
  const float half = length / 2, floor = isHigh ? storeyHeight : 2.35f;
  Shape s;
  // One flat face toward the front, without thickness.
  auto Bar = [&](float left, float low, float right, float high, float front) {
    FaceToward(s, {{left, low, front}, {right, low, front}, {right, high, front}, {left, high, front}},
               {0, 0, 1});
  };
  auto Block = [&](const Vector3& low, const Vector3& high) {  // without what nobody sees from above
    Bar(low.x, low.y, high.x, high.y, high.z);
    for (const float x : {low.x, high.x})
      FaceToward(s, {{x, low.y, low.z}, {x, low.y, high.z}, {x, high.y, high.z}, {x, high.y, low.z}},
                 {x == low.x ? -1.f : 1.f, 0, 0});
    FaceToward(
        s,
        {{low.x, high.y, low.z}, {high.x, high.y, low.z}, {high.x, high.y, high.z}, {low.x, high.y, high.z}},
        Vector3::Up());
  };
  // Posts stand at least 2.6 apart: a length of 8 gives three spans and four posts. The length
  // must reach 2.6, since the number of spans divides below.
  const int posts = int(length / 2.6f);
  s.Of(iron);
  for (int i = 0; i <= posts; ++i) {
    const float x = -half + length * float(i) / float(posts);
    // Under a balcony the posts run on up to the rail; under a roof they end at its edge.
    Block({x - thin, kLawn, deep - 2 * thin}, {x + thin, floor + (isHigh ? rail : 0), deep});
    // The test on x + side leaves out the bracket that would stick out beyond an end post.
    for (const float side : {-1.f, 1.f})  // tracery
      if (std::abs(x + side) < half + 0.1f)
        FaceToward(s, {{x, floor, deep}, {x + side * 0.75f, floor, deep}, {x, floor - 0.75f, deep}},
                   {0, 0, 1});
  }
  if (!isHigh) {
    // Falls by 0.65 from the wall to the front, and reaches a little past the posts.
    Slab(s,
         {{-half - 0.2f, floor + 0.65f, 0},
          {half + 0.2f, floor + 0.65f, 0},
          {half + 0.2f, floor, deep + 0.25f},
          {-half - 0.2f, floor, deep + 0.25f}},
         0.16f, color, kTrim);
    return s;
  }
  s.Of("#F3DFC0");
  Block({-half - 0.1f, floor - 0.16f, 0}, {half + 0.1f, floor, deep + 0.05f});
  s.Of(iron);
  for (const float y : {0.14f, 0.5f, rail}) Bar(-half, floor + y - thin, half, floor + y, deep);
  for (float x = -half + 0.4f; x < half; x += 0.43f) Bar(x - 0.05f, floor, x + 0.05f, floor + rail, deep);
  // The ends get their rails only, without the uprights of the front.
  for (const float end : {-1.f, 1.f})
    for (const float y : {0.14f, 0.5f, rail})
      FaceToward(s,
                 {{end * half, floor + y - thin, 0},
                  {end * half, floor + y - thin, deep},
                  {end * half, floor + y, deep},
                  {end * half, floor + y, 0}},
                 {end, 0, 0});
  for (const float x : {-0.62f * half, 0.f, 0.62f * half}) {  // ferns and flowers hang over it
    s.Of("#4F9A4A");
    Block({x - 0.7f, floor + 0.55f, deep - 0.1f}, {x + 0.7f, floor + 1.05f, deep + 0.3f});
    s.Of(color);
    Block({x - 0.55f, floor + 1.05f, deep - 0.05f}, {x + 0.55f, floor + 1.22f, deep + 0.24f});
  }
  return s;
}

// Above the ground floor, with its corners turned up.
Shape LowerRoof(float length) {
  constexpr float high = storeyHeight + 0.75f, low = storeyHeight + 0.1f, deep = 1.4f, lift = 0.6f,
                  edge = 0.3f;
  const float half = length / 2;
  // The outer two points reach past the wall's ends and are lifted by 0.6, which turns the corners
  // up. The inner two lie 1.5 from the ends and keep the middle level.
  const std::array<Vector3, 4> eave = {{{-half - deep, low + lift, deep},
                                        {-half + 1.5f, low, deep},
                                        {half - 1.5f, low, deep},
                                        {half + deep, low + lift, deep}}};
  // Where the roof meets the wall, point for point with the eave; both lists must keep the same
  // length and order.
  const std::array<float, 4> wall = {-half, -half + 1.5f, half - 1.5f, half};
  Shape s;
  for (size_t i = 1; i < eave.size(); ++i) {
    // Each pass covers the stretch between two neighbouring points: the slope up to the wall, and
    // a strip hanging 0.3 down from the eave.
    const Vector3 &from = eave[i - 1], &to = eave[i], down{0, -edge, 0};
    FaceToward(s.Of("#4C5A70"), {from, to, {wall[i], high, 0}, {wall[i - 1], high, 0}}, {0, 1, 0.5f});
    FaceToward(s.Of("#E2574A"), {from, to, to + down, from + down}, {0, 0, 1});
  }
  return s;
}

}  // namespace

// Two cities may share a land, and yet build differently.
const std::string& StyleIn(const City& city) {
  // Static, because the function returns a reference that must outlive the call.
  static const std::string creole = "creole";
  return city.key == "new_orleans" ? creole : LandNamed(city.land).style;
}

std::string PlanterOf(const City& city) {
  // Styles that aren't listed get "planter_tree", so a new style works without an entry here.
  static const std::map<std::string_view, std::string_view> planted = {
      {"wood", "sunflowers"}, {"adobe", "cactus"},   {"logs", "fir"},
      {"pastel", "palm"},     {"creole", "blossom"}, {"riviera", "lemons"},
      {"nordic", "fir"},      {"japan", "maple"},    {"snow", "fir"}};
  const auto plant = planted.find(StyleIn(city));
  return fmt::format("planter_{}", plant == planted.end() ? "tree" : plant->second);
}

std::string HedgeOf(const Land& land) {
  // Only adobe has a hedge of its own.
  return land.style == "adobe" ? "hedge_desert" : "hedge";
}

int BackyardOf(const City& city, int number) {
  // The last kind is left out of the usual round, since the remainder is taken by one less than
  // kBackyards. It appears only in Kyoto, in place of the trampoline. So number 2 gives a
  // trampoline in most cities, koi in Kyoto and kind 0 in New Orleans.
  constexpr int trampoline = 2, koi = kBackyards - 1;
  const int kind = number % (kBackyards - 1);
  if (kind != trampoline) return kind;
  return city.key == "kyoto" ? koi : city.key == "new_orleans" ? 0 : kind;
}

std::string TreeOf(const Land& land, size_t number, int shape) {
  // Goes round the land's trees by number. The list must not be empty, as its size is the divisor.
  return fmt::format("tree_{}_{}", land.trees[number % land.trees.size()], shape);
}

Prefab Dwelling(std::string_view seen, const City& city, int number, const Vector3& at, float turn) {
  // The same name picks both the prefab and the scenery its materials are taken from, so the two
  // can't drift apart.
  const std::string name = fmt::format("{}_{}_{}", seen, city.homes, number);
  Prefab home = Thing(name, at, turn);
  home.materials = MaterialsOf(DrawScenery(name));
  return home;
}

// Does nothing for styles other than japan and creole. A japanese house needs an upper floor too,
// as its roof is fixed at the height of one storey, whereas a low creole house gets the roof on
// posts.
void AddGalleries(Prefab& house, const City& city, const Plan& plan, int number, bool isTurned) {
  constexpr std::array<std::string_view, 5> colors = {"#D98590", "#EBC67C", "#A795C4", "#7DB8B2", "#E0A17C"};
  constexpr float wall = 0.17f, corner = 0.3f;
  const bool isCurved = StyleIn(city) == "japan", isHigh = plan.Floors() > 1;
  if (!isCurved && StyleIn(city) != "creole") return;
  if (isCurved && !isHigh) return;
  const float width = float(plan.Width());
  auto Put = [&](const Vector3& at, float turn, float length) {
    // Iron galleries are shortened at both ends to stay clear of the house's corners. The curved
    // roof takes the full length, since its corners are meant to reach past the wall. Colours go
    // round by number: house 7 gets the third.
    Prefab& gallery = house.Add("Gallery");
    gallery.at = at, gallery.turn = turn;
    gallery.shape = isCurved ? LowerRoof(length)
                             : Gallery(length - 2 * corner, isHigh, colors[size_t(number) % colors.size()]);
  };
  // Shapes are built with their front toward +Z, so 90 and 270 degrees turn it outward from the
  // right or left wall.
  Put({isTurned ? -wall : width + wall, 0, houseDepth / 2}, isTurned ? 270 : 90, houseDepth);
  // A turned house with an upper floor gets a second one along its other open side, facing -Z.
  if (isTurned && isHigh) Put({width / 2, 0, -wall}, 180, width);
}

}  // namespace content::towns
