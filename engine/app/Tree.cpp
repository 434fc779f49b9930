/*
 * Writes the live objects as indented text, for reading a scene without seeing it. DescribeTree
 * starts at each root of the world, and Describe adds a line for an object before it goes on to
 * the children, all into one shared string.
 */
#include "engine/app/Tree.h"

#include <fmt/format.h>

#include "engine/scene/Describe.h"
#include "engine/scene/World.h"
#include "engine/ui/Text.h"

namespace engine {
namespace {

std::string Place(const Object& object) {
  if (auto* rect = object.Get<RectTransform>()) {
    Vector3 middle = rect->WorldCenter();
    return fmt::format("{:.0f}x{:.0f} at {:.0f},{:.0f}", rect->Width(), rect->Height(), middle.x, middle.y);
  }
  Vector3 position = object.GetTransform()->Position();
  return fmt::format("at {:.1f},{:.1f},{:.1f}", position.x, position.y, position.z);
}

std::string ComponentNames(const Object& object) {
  std::string names;
  for (const auto& component : object.Components()) {
    // A Transform is left out, as the place in brackets tells it already.
    if (!component->IsAlive() || dynamic_cast<Transform*>(component.get())) continue;
    names += " " + TypeInfo::Of(*component).name;
    if (!component->IsEnabled()) names += "(off)";
    if (auto* text = dynamic_cast<Text*>(component.get())) names += fmt::format(" \"{}\"", text->ShownText());
  }
  return names;
}

void Describe(const Object& object, int depth, std::string& tree) {
  // The empty string is padded to two spaces a level. An inactive Buy at depth 1 could read "  -
  // Buy  [120x40 at 960,540] Text "Buy"".
  tree += fmt::format("{:{}}{}{}  [{}]{}\n", "", depth * 2, object.IsActiveInHierarchy() ? "" : "- ",
                      object.name, Place(object), ComponentNames(object));
  for (Object* child : object.Children()) Describe(*child, depth + 1, tree);
}

}  // namespace

std::string DescribeTree() {
  std::string tree;
  for (Object* root : World::Roots()) Describe(*root, 0, tree);
  return tree;
}

}  // namespace engine
