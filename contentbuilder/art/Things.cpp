/*
 * Looks a thing up by name in a table of makers, lets its maker fill a model and a pose, and
 * photographs them.
 */
#include "contentbuilder/art/Things.h"

#include <stdexcept>

#include "contentbuilder/art/things/Common.h"

namespace content {

std::vector<std::string> ThingNames() {
  std::vector<std::string> names;
  for (const auto& [name, make] : Things::All()) names.push_back(name);
  return names;
}

engine::Image DrawThing(const std::string& name, int size) {
  auto thing = Things::All().find(name);
  if (thing == Things::All().end()) throw std::runtime_error("no thing " + name);
  Model model;
  Pose pose;
  thing->second(model, pose);
  // Set after the maker has run, so the size asked for wins.
  pose.width = pose.height = size;
  return Photograph(model, pose);
}

}  // namespace content
