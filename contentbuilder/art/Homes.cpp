#include "contentbuilder/art/Homes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

#include "contentbuilder/art/HomeParts.h"

namespace content {
namespace {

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
  const float half = std::min(home.Extent().Size().x / 2, 7.6f);
  Plate(home, {-half, front, half, front + 2.6f}, high, stones);
  Plate(home, {-1.3f, front + 2.6f, 1.3f, street}, high, stones);
}

// Box at the street, and a bed of hydrangeas on the lawn beside the house.
void AddFlowers(Shape& home, int number) {
  constexpr std::string_view box = "#5FA653", bed = "#74B85A", stones = "#F0DDBC";
  constexpr Vector3 middle{11.2f, 0, 0.6f};
  for (const float x : {-2.3f, 2.3f}) home.Of(box).Ball({x, 0.65f, 9.4f}, {0.95f, 0.9f, 0.95f}, 7);
  home.Of(stones).Lathe(middle, std::array<Vector2, 2>{{{2.5f, 0}, {2.3f, 0.22f}}}, 10);
  home.Of(bed).Lathe(middle, std::array<Vector2, 2>{{{2.3f, 0.2f}, {0, 0.4f}}}, 10);
  const homes::Colors flowers = {"#FF8FB0", "#FFD05A", "#9DA8F5", "#FFF6EA", "#FF9A72"};
  for (int i = 0; i < 4; ++i) {
    const float angle = 1.5708f * float(i) + float(number), size = i % 2 ? 0.85f : 1;
    home.Of(homes::Pick(flowers, number + i % 2))
        .Ball(middle + Vector3{1.2f * std::cos(angle), 0.7f, 1.2f * std::sin(angle)},
              Vector3{0.95f, 0.7f, 0.95f} * size, 6);
  }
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
  AddFlowers(home, number);
  return home;
}

}  // namespace content
