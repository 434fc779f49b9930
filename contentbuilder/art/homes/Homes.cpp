/*
 * Joins the builders from Terraces, Cottages and LocalHomes in one table, made on first use.
 * HomeKinds lists its names, and DrawHome calls the builder found there, throws for an unknown
 * kind, and lays a path before near homes.
 */
#include "contentbuilder/art/homes/Homes.h"

#include <algorithm>
#include <stdexcept>

#include "contentbuilder/art/homes/Parts.h"

namespace content::homes {
namespace {

const Kinds& AllKinds() {
  static const Kinds all = [] {
    Kinds kinds = Terraces();
    kinds.merge(Cottages());
    kinds.merge(LocalHomes());
    return kinds;
  }();
  return all;
}

// Along the front and to the street; swept in winter.
void AddPath(Shape& home) {
  constexpr std::string_view stones = "#F4CE9C";
  constexpr float front = 4.3f, street = 10.5f, high = 0.07f;
  // Measured before the plates are added, as they would widen the home; the cap keeps the path
  // within 15.2 across.
  const float half = std::min(home.Extent().Size().x / 2, 7.6f);
  Plate(home, {-half, front, half, front + 2.6f}, high, stones);
  Plate(home, {-1.3f, front + 2.6f, 1.3f, street}, high, stones);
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
  if (!isFar) AddPath(home);
  return home;
}

}  // namespace content::homes
