/*
 * Bends the solids of a model into a scene and mixes its colours with the air. Ground and snow are
 * worked out from the same solids, read as distances to a surface.
 */
#include "contentbuilder/art/clay/Stage.h"

namespace content::clay {

void Put(Model& scene, Model model, const Place& place) {
  const engine::Quaternion back = engine::Quaternion::FromEuler({0, -place.turn, 0});
  // A solid is asked about points of the scene, so each point is turned back and divided by the
  // size.
  const Vector3 x = back * Vector3(1, 0, 0) / place.size, z = back * Vector3(0, 0, 1) / place.size;
  auto There = [&](Solid solid) {
    return Bent(
        std::move(solid),
        [=, at = place.at, size = place.size](const Vector3& p) {
          const Vector3 q = p - at;
          return Vector3{x.x * q.x + z.x * q.z, q.y / size, x.z * q.x + z.z * q.z};
        },
        place.size);
  };
  const Color air = Color::Parse(place.air).value();
  for (Model::Part& part : model.parts) {
    part.solid = There(part.solid);
    part.color = engine::Lerp(part.color, air, place.haze);
    for (Model::Paint& paint : part.paints) paint.figure = There(paint.figure), paint.soft *= place.size;
    scene.parts.push_back(std::move(part));
  }
}

Model Thing(const std::string& name) {
  Model model;
  Pose pose;
  Things::All().at(name)(model, pose);
  return model;
}

Vector3 OnGround(const Solid& ground, float x, float z) {
  Vector3 at{x, 1, z};
  // Over flat ground at 0 the height goes 1, 0.2, 0.04; a start below the ground climbs instead.
  for (int i = 0; i < 60; ++i) at.y -= 0.8f * ground(at);
  return at;
}

Solid SnowOn(const Model& model, float thick) {
  Solid all = model.parts.front().solid;
  for (size_t i = 1; i < model.parts.size(); ++i) all = Join(all, model.parts[i].solid);
  // The raised copy less the grown original leaves a layer on what faces up. The model needs at
  // least one part.
  return Cut(Moved(all, {0, thick, 0}), Grown(all, 0.014f), 0.03f);
}

}  // namespace content::clay
