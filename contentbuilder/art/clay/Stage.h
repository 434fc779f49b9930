// Puts the icons' own things together into scenes of clay.
#pragma once
#include <string>

#include "contentbuilder/art/clay/Common.h"

namespace content::clay {

constexpr auto kAir = "#BFE6F5";

// What stands in a scene, smaller than it was made, its front turned to the right.
struct Place {
  Vector3 at;
  float size = 1, turn = 0;
  float haze = 0;  // how much of the air lies before it
  const char* air = kAir;
};

void Put(Model& scene, Model model, const Place& place);
Model Thing(const std::string& name);

// The place on the ground below a point.
Vector3 OnGround(const Solid& ground, float x, float z);

Solid SnowOn(const Model& model, float thick);  // lies wherever it can fall

}  // namespace content::clay
