// Who is on roofs, and how one lives on them where they are flat.
#include <array>

#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

// In the sun.
Shape Cat() {
  Shape s;
  s.Of("#F4812F").Ball({0, 0.24f, 0}, {0.5f, 0.26f, 0.28f}, 8);
  s.Ball({0.5f, 0.46f, 0.04f}, {0.25f, 0.23f, 0.23f}, 8);
  // Ears as four-sided spikes, 0.14 to either side of the head's middle at z 0.04.
  for (float z : {-0.1f, 0.18f}) s.Lathe({0.5f, 0.6f, z}, std::array<Vector2, 2>{{{0.09f, 0}, {0, 0.2f}}}, 4);
  s.Beam({-0.45f, 0.24f, 0}, {-0.95f, 0.1f, 0.2f}, 0.12f, 0.12f);
  return s;
}

// They talk.
Shape Birds() {
  Shape s;
  constexpr std::array coats = {"#559FCB", "#FFCB3D", "#FF6F5E"};
  for (int i = 0; i < 3; ++i) {
    // The middle bird is mirrored. So the beaks of the first two, at -0.45 and -0.25, point at
    // each other, and the third looks away.
    const float x = 0.7f * float(i) - 0.7f, side = i == 1 ? -1.f : 1.f;
    s.Of(coats[size_t(i)]).Ball({x, 0.28f, 0}, {0.24f, 0.27f, 0.24f}, 8);
    s.Ball({x - side * 0.26f, 0.24f, 0}, {0.16f, 0.08f, 0.1f}, 6);
    s.Of("#F08A3C").Ball({x + side * 0.25f, 0.36f, 0}, {0.09f, 0.05f, 0.06f}, 5);
  }
  return s;
}

Shape WeatherCock() {
  Shape s;
  s.Of("#4B5A5E").Cylinder({}, 0.06f, 1.5f, 5);
  s.Beam({-0.5f, 0.9f, 0}, {0.5f, 0.9f, 0}, 0.07f, 0.07f);
  // The cock stands on the tip of the post at 1.5 and looks towards +x, with its tail on the other
  // side. Its parts share a thickness of 0.14, and the comb overlaps the head by 0.05.
  s.Of("#FFCB3D").SoftBox({-0.45f, 1.5f, -0.07f}, {0.35f, 1.9f, 0.07f}, 0.06f);
  s.SoftBox({0.2f, 1.7f, -0.07f}, {0.5f, 2.2f, 0.07f}, 0.06f);
  s.SoftBox({-0.7f, 1.7f, -0.07f}, {-0.35f, 2.25f, 0.07f}, 0.06f);
  s.Of("#EE3B37").SoftBox({0.24f, 2.15f, -0.07f}, {0.46f, 2.35f, 0.07f}, 0.05f);
  return s;
}

Shape Stork() {
  Shape s;
  // The profile turns inward after its widest point and sinks to 0.3 at the axis, which makes a
  // hollow nest; the legs start at that depth.
  s.Of("#A9794F").Lathe({}, std::array<Vector2, 4>{{{0.5f, 0}, {0.85f, 0.4f}, {0.6f, 0.45f}, {0, 0.3f}}}, 9);
  s.Of("#E9644F").Beam({0, 0.3f, 0}, {0, 1.1f, 0}, 0.07f, 0.07f);
  s.Of("#FFFDF6").Ball({0, 1.3f, 0}, {0.5f, 0.3f, 0.28f}, 8);
  s.Beam({0.35f, 1.4f, 0}, {0.5f, 2, 0}, 0.14f, 0.14f);
  s.Ball({0.52f, 2.05f, 0}, {0.18f, 0.17f, 0.16f}, 7);
  s.Of("#33231E").Ball({-0.5f, 1.25f, 0}, {0.3f, 0.16f, 0.2f}, 6);
  s.Of("#E9644F").Beam({0.6f, 2.05f, 0}, {1.15f, 1.9f, 0}, 0.08f, 0.08f);
  return s;
}

}  // namespace

Shape DrawRoofGuest(size_t number) {
  // The order decides who "roof_0" to "roof_3" are. If kRoofGuests outgrew this list, the
  // remaining entries would be null pointers; at() only stops numbers beyond the array.
  constexpr std::array<Shape (*)(), kRoofGuests> guests = {Cat, Birds, WeatherCock, Stork};
  return guests.at(number)();
}

Shape DrawRoofTerrace() {
  Shape s;
  // Six stripes of 0.6 in turn, from -1.8 to 1.8.
  for (int stripe = 0; stripe < 6; ++stripe)
    Plate(s, {0.6f * float(stripe) - 1.8f, -1.3f, 0.6f * float(stripe) - 1.2f, 1.3f}, 0.05f,
          stripe % 2 ? "#FFF6E4" : "#2FB3A6");
  AddParasol(s, {0, 0, -0.5f}, 2.4f, 1.7f, "#FF6F5E");
  // A seat on each side of the parasol, with its back rest at the -z end.
  for (float x : {-1.1f, 1.1f}) {
    s.Of("#FFCB3D").SoftBox({x - 0.4f, 0.2f, -0.6f}, {x + 0.4f, 0.45f, 1.2f}, 0.06f);
    s.SoftBox({x - 0.4f, 0.3f, -0.9f}, {x + 0.4f, 1.1f, -0.6f}, 0.06f);
  }
  // Three pots only; the front left corner stays free.
  for (const auto& [x, z] : {std::pair{-2.4f, -1.2f}, {2.4f, -1.2f}, {2.4f, 1.1f}}) {
    s.Of("#E9795F").Lathe({x, 0, z}, std::array<Vector2, 3>{{{0.26f, 0}, {0.36f, 0.5f}, {0, 0.5f}}}, 9);
    s.Of("#6FA27A").Ball({x, 0.95f, z}, {0.32f, 0.55f, 0.32f}, 8);
    s.Of("#FF7FA0").Ball({x, 1.5f, z}, {0.14f, 0.1f, 0.14f}, 6);
  }
  return s;
}

}  // namespace content::scenery
