/*
 * Draws a house by the name of its kind and, when it is seen from near, lays out a path and shrubs
 * around it. The kinds of three builders are gathered in one map on first use. DrawHome looks the
 * name up there, lets the function it finds build the house, and then adds the garden to that same
 * shape.
 */
#include "contentbuilder/art/Homes.h"

#include <algorithm>
#include <stdexcept>

#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/HomeParts.h"

namespace content {
namespace {

// DrawHome compares the results of find and end from two calls, so both calls must give the same
// map and not a copy.
const homes::Kinds& AllKinds() {
  static const homes::Kinds all = [] {
    homes::Kinds kinds = homes::Terraces();
    kinds.merge(homes::Cottages());
    kinds.merge(homes::LocalHomes());
    return kinds;
  }();
  return all;
}

// Along the front and to the street; swept in winter.
void AddPath(Shape& home) {
  constexpr std::string_view stones = "#F4CE9C";
  constexpr float front = 4.3f, street = 10.5f, high = 0.07f;
  // Measured before the shrubs are added, as these stand on one side and would widen the extent. A
  // house 12 wide gets stones from -6 to 6; from 15.2 on the half stays at 7.6.
  const float half = std::min(home.Extent().Size().x / 2, 7.6f);
  Plate(home, {-half, front, half, front + 2.6f}, high, stones);
  Plate(home, {-1.3f, front + 2.6f, 1.3f, street}, high, stones);
}

// On the lawn beside the house, in the colours of trees, on which snow lies as it should.
void AddShrubs(Shape& home, int number) {
  constexpr std::string_view green = "#7DB84C";
  constexpr Vector3 middle{10.6f, 0, 0.4f};
  constexpr int sides = 8;
  const std::string_view bright = homes::Pick({"#F9B3C8", "#F0913C", "#B2D05C", "#B3525C"}, number);
  AddFoliage(home,
             {{middle + Vector3{0, 1, -0.6f}, {1.6f, 1.4f, 1.5f}},
              {middle + Vector3{-1.2f, 0.6f, 0.9f}, {1.05f, 0.9f, 1}}},
             *Color::Parse(green), sides);
  AddFoliage(home, {{middle + Vector3{1.4f, 0.7f, 0.9f}, {1.25f, 1, 1.2f}}}, *Color::Parse(bright), sides);
}

}  // namespace

std::vector<std::string> HomeKinds() {
  std::vector<std::string> names;
  for (const auto& [name, draw] : AllKinds()) names.push_back(name);
  return names;
}

Shape DrawHome(const std::string& kind, int number, bool isFar) {
  const auto found = AllKinds().find(kind);
  if (found == AllKinds().end()) throw std::runtime_error("nobody builds " + kind);
  Shape home = found->second(number, isFar);
  if (isFar) return home;
  AddPath(home);
  AddShrubs(home, number);
  return home;
}

}  // namespace content
