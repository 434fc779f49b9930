/*
 * Turns a thing's name into a picture. Find looks up its recipe in Things::All() and throws for an
 * unknown name; the recipe fills an empty model and pose, and Photograph renders them. DrawInTeal
 * dyes the model between these steps, and ThingPicture keeps each name's PNG for later callers.
 */
#include "contentbuilder/art/things/Things.h"

#include <stdexcept>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/shapes/Once.h"

namespace content::things {

using namespace clay;

namespace {

const Things::Make& Find(const std::string& name) {
  auto thing = Things::All().find(name);
  if (thing == Things::All().end()) throw std::runtime_error("no thing " + name);
  return thing->second;
}

}  // namespace

std::vector<std::string> ThingNames() {
  std::vector<std::string> names;
  for (const auto& [name, thing] : Things::All()) names.push_back(name);
  return names;
}

engine::Image DrawThing(const std::string& name) {
  Model model;
  Pose pose;
  Find(name)(model, pose);
  return Photograph(model, pose);
}

engine::Image DrawInTeal(const std::string& name, float half, int size) {
  const Color deep = *Color::Parse("#0E6F68"), teal = *Color::Parse("#2BAA9E"),
              honey = *Color::Parse("#F2AE48"), cream = *Color::Parse("#FFF0D2");
  auto Dyed = [&](const Color& old) {
    // With half at 0.5, a light of 0.25 falls midway from deep to teal, and 0.75 gives bright 0.5,
    // squared to a quarter of the way from honey to cream. Half must lie strictly between 0 and 1,
    // as half and 1 - half both divide.
    const float light = 0.3f * old.r + 0.59f * old.g + 0.11f * old.b, bright = (light - half) / (1 - half);
    return light < half ? engine::Lerp(deep, teal, light / half)
                        : engine::Lerp(honey, cream, bright * bright);
  };
  Model model;
  Pose pose;
  Find(name)(model, pose);
  for (Model::Part& part : model.parts) {
    part.color = Dyed(part.color);
    for (Model::Paint& paint : part.paints) paint.color = Dyed(paint.color);
  }
  // Set after the recipe has run, so that it wins over any size chosen there.
  pose.width = pose.height = size;
  return Photograph(model, pose);
}

const std::string& ThingPicture(const std::string& name) {
  static Once<std::string, std::string> pictures;
  return pictures.Get(name, [&] { return engine::EncodePng(DrawThing(name)); });
}

}  // namespace content::things
