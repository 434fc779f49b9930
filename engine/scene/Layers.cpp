/*
 * Translates between layer numbers and names through one fixed table, and builds bit masks from
 * names.
 */
#include "engine/scene/Layers.h"

#include "engine/base/Log.h"

namespace engine::Layers {
namespace {

struct Named {
  int layer;
  std::string_view name;
};

constexpr Named layers[] = {
    {0, "Default"},    {2, "NoRay"}, {5, "UI"},
    {8, "Floor"},      {9, "Wall"},  {10, "HiddenWall"},
    {11, "Furniture"}, {12, "Roof"}, {13, "RavurerInteriorProp"},
    {16, "Carnival"},
};

}  // namespace

int Number(std::string_view name) {
  for (const Named& one : layers) {
    if (one.name == name) return one.layer;
  }
  return -1;
}

std::string_view Name(int layer) {
  for (const Named& one : layers) {
    if (one.layer == layer) return one.name;
  }
  return {};
}

// Layer n sets bit n, so Floor and Wall give 256 + 512 = 768. An unknown name is logged and adds
// no bit, as a shift by −1 would be undefined.
uint32_t Mask(std::initializer_list<std::string_view> wanted) {
  uint32_t mask = 0;
  for (std::string_view name : wanted) {
    int layer = Number(name);
    if (layer < 0) {
      log::Error("there is no layer {}", name);
    } else {
      mask |= 1u << layer;
    }
  }
  return mask;
}

}  // namespace engine::Layers
