/*
 * Turns a kind of lamp into coloured geometry, mostly outlines spun around the upright axis.
 * FloorLamp and TableLamp pick a stand, LampShade puts the shade on it, and Glowing bends the
 * normals before the shape goes out. The colour kLampGlow is the sign by which Glowing and Shining
 * find what gives light, so it has to reach them unchanged. Shining takes a built lamp and moves
 * those triangles into a part of their own; it repaints them white, so Glowing would no longer
 * find them afterwards.
 */
#include "contentbuilder/art/furniture/Lamps.h"

#include <cmath>
#include <vector>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

using Lamp = Craft::Lamp;
using Outline = std::vector<Vector2>;

constexpr std::string_view kCane = "#E3B777";

// An outline is a list of radius and height above the foot. A radius of 0 closes the shape at its
// axis, as the caps of the paper lantern do.
void Turn(Shape& shape, std::string_view color, const Vector3& foot, const Outline& outline, int sides = 20) {
  shape.Of(color).Lathe(foot, outline, sides);
}

// What the light comes through, from its lower rim.
void AddShade(Shape& lamp, Lamp kind, float low, float wide, float high) {
  const Vector3 foot{0, low, 0};
  // Outlines given here are shares of the shade's size, and the copy is scaled in place. With a
  // width of 0.15 and a height of 0.19, {0.46, 1} becomes a radius of 0.069 at 0.19 above the rim.
  auto Outlined = [&](std::string_view color, Outline outline, int sides = 24) {
    for (Vector2& at : outline) at = {at.x * wide, at.y * high};
    Turn(lamp, color, foot, outline, sides);
  };
  // Closes the openings with glowing discs, a little inside the shade so that they don't poke
  // through it. The lower one runs outward and the upper one inward, so they face opposite ways.
  // At a width of 0.25, Light(1, 0.58, 0.94) gives radii of 0.24 and 0.14. An above of 0 means a
  // closed top, and then top isn't used.
  auto Light = [&](float below, float above, float top) {
    Turn(lamp, kLampGlow, foot, {{0, 0.02f}, {below * wide - 0.01f, 0.005f}}, 18);
    if (above > 0)
      Turn(lamp, kLampGlow, foot + Vector3{0, high * top, 0}, {{wide * above - 0.005f, 0}, {0, 0.01f}}, 18);
  };
  switch (kind) {
    case Lamp::Lantern: {  // of paper over thin hoops
      constexpr int rings = 12, hoops = 5;
      const float top = high * 1.35f;
      // The radius at a share of the height, from 0 to 1. It is the full width in the middle, and
      // at both ends the root of 0.3, about 0.55 of it. Outside 0 to 1 the root would soon be of a
      // negative number.
      auto Around = [&](float up) {
        return wide * std::sqrt(1 - 0.7f * std::pow(std::abs(2 * up - 1), 2.4f));
      };
      Outline paper;
      for (int i = 0; i <= rings; ++i) paper.emplace_back(Around(float(i) / rings), top * float(i) / rings);
      Turn(lamp, kLampGlow, foot, paper);
      // With 5 hoops they sit at 1/6 to 5/6 of the height, so none falls on an end, where the caps
      // are.
      for (int i = 1; i <= hoops; ++i) {
        const float up = float(i) / (hoops + 1), out = Around(up), thin = 0.018f * wide;
        Turn(lamp, kOak, foot + Vector3{0, top * up, 0},
             {{out - thin, -thin}, {out + thin, 0}, {out - thin, thin}});
      }
      // Around gives the same radius at both ends, so one cap fits top and bottom. Each is centred
      // on the edge of the paper and hides it.
      const float rim = Around(0) * 1.06f, thick = 0.16f * wide;
      for (const float y : {-thick / 2, top - thick / 2})
        Turn(lamp, kTint, foot + Vector3{0, y, 0}, {{0, 0}, {rim, 0}, {rim, thick}, {0, thick}});
      return;
    }
    case Lamp::Globe:
      // The ball dips below the rim into its cup: at a width of 0.25 and a height of 0.32 its
      // lowest point is 0.198 - 0.238, about -0.04, just where the cup begins.
      lamp.Of(kLampGlow).Ball(foot + Vector3{0, high * 0.62f, 0}, Vector3::One() * (wide * 0.95f), 20);
      return Turn(lamp, kTint, foot, {{wide * 0.3f, -0.04f}, {wide * 0.55f, 0.03f}, {wide * 0.5f, 0.05f}});
    case Lamp::Woven:  // a basket, with tassels
      Outlined(kTint, {{0.72f, 0.1f}, {1.02f, 0.36f}, {1.06f, 0.55f}, {0.86f, 0.9f}, {0.5f, 1.1f}});
      Outlined(kCane, {{1.05f, 0.36f}, {1.09f, 0.46f}, {1.08f, 0.56f}});
      Outlined(kCane, {{0.7f, 0.04f}, {0.78f, 0.1f}, {0.74f, 0.18f}});
      for (int i = 0; i < 10; ++i) {
        const float angle = 0.6283f * float(i);
        const Vector3 at =
            foot + Vector3{0.72f * wide * std::cos(angle), 0.06f * high, 0.72f * wide * std::sin(angle)};
        lamp.Of(i % 2 ? kCoral : kCream).Beam(at, at - Vector3{0, 0.3f * high, 0}, 0.1f * wide, 0.1f * wide);
      }
      return Light(0.72f, 0.5f, 1.08f);
    case Lamp::Storm:
      Turn(lamp, kLampGlow, foot,
           {{wide * 0.4f, 0}, {wide * 0.62f, high * 0.3f}, {wide * 0.58f, high * 0.7f}, {wide * 0.34f, high}},
           14);
      for (int i = 0; i < 4; ++i) {
        // Four wires at 45, 135, 225 and 315 degrees. They lean in from 0.74 of the width to about
        // 0.52, and end under the cap, which is 0.85 wide.
        const float angle = 1.5708f * float(i) + 0.785f;
        const Vector3 out{std::cos(angle) * wide * 0.74f, 0, std::sin(angle) * wide * 0.74f};
        lamp.Of(kGunmetal).Beam(foot + out, foot + out * 0.7f + Vector3{0, high, 0}, 0.018f, 0.018f);
      }
      return Turn(
          lamp, kTint, foot + Vector3{0, high * 0.98f, 0},
          {{wide * 0.85f, 0}, {wide * 0.4f, high * 0.3f}, {wide * 0.16f, high * 0.4f}, {0, high * 0.42f}});
    case Lamp::Mica: {  // of four panes
      // Built around the origin, so that all four-sided pieces turn by the same 45 degrees when
      // they are added. With four sides the radius reaches the corners only: 1.5 there is about
      // 1.06 in the middle of a pane.
      Shape shade;
      shade.Of(kTint).Lathe({},
                            Outline{{wide * 1.5f, 0},
                                    {wide * 1.17f, high * 0.28f},
                                    {wide * 0.83f, high * 0.57f},
                                    {wide * 0.5f, high * 0.86f},
                                    {wide * 0.5f, high}},
                            4);
      shade.Of(kOak).Lathe({0, -0.02f, 0},
                           Outline{{wide * 1.5f, 0}, {wide * 1.54f, 0.012f}, {wide * 1.5f, 0.04f}}, 4);
      shade.Of(kOak).Lathe({0, high, 0}, Outline{{wide * 0.56f, 0}, {wide * 0.56f, 0.03f}, {0, 0.03f}}, 4);
      shade.Of(kLampGlow).Lathe({}, Outline{{0, 0.02f}, {wide * 1.45f, 0.005f}}, 4);
      return lamp.Add(shade, foot, 45);
    }
    case Lamp::Bell:
      Outlined(kTint, {{1.12f, 0}, {0.9f, 0.16f}, {0.7f, 0.42f}, {0.56f, 0.72f}, {0.46f, 1}});
      Outlined(kBrass, {{1.1f, -0.04f}, {1.16f, 0}, {1.08f, 0.07f}});
      Outlined(kBrass, {{0.46f, 0.96f}, {0.52f, 1}, {0.44f, 1.04f}});
      return Light(1.1f, 0.46f, 0.96f);
    case Lamp::Mushroom:
      Outlined(kTint, {{0.96f, 0}, {1.12f, 0.12f}, {1.08f, 0.36f}, {0.88f, 0.62f}, {0.5f, 0.82f}, {0, 0.9f}});
      return Light(0.96f, 0, 0);
    case Lamp::Dome:
      Outlined(kTint, {{1, 0}, {0.97f, 0.2f}, {0.86f, 0.42f}, {0.68f, 0.6f}, {0.48f, 0.73f}, {0.3f, 0.8f}});
      return Light(1, 0.3f, 0.78f);
    default: {
      // Nearly a drum for these three, a cone for the rest. The two rings between lie on the
      // straight line from rim to top and don't change the form; LampShade colours corners, and
      // without them it would have nothing to brighten near the bulb.
      const float top = kind == Lamp::Tripod || kind == Lamp::Urn || kind == Lamp::Stones ? 0.92f : 0.58f;
      Outlined(
          kTint,
          {{1, 0}, {engine::Lerp(1.f, top, 0.3f), 0.3f}, {engine::Lerp(1.f, top, 0.65f), 0.65f}, {top, 1}});
      if (kind == Lamp::Jug || kind == Lamp::Lighthouse)
        Outlined(kCream, {{1.01f, 0}, {1.04f, 0.06f}, {0.97f, 0.14f}});
      Light(1, top, 0.94f);
    }
  }
}

// Cloth and glass are brightest around the bulb.
void LampShade(Shape& lamp, Lamp kind, float low, float wide, float high) {
  // The bulb's place and the reach of its light are shares of the shade's height. On the plain
  // shade, the ring at 0.3 is almost fully lit, the one at 0.65 is halfway, and the top at 1 has
  // the edge colour.
  constexpr Color lit{1.26f, 1.18f, 1, 1}, edge{0.9f, 0.87f, 0.86f, 1};
  constexpr float bulb = 0.34f, reach = 0.62f;
  // The shade is kept apart until it is painted, since some feet use kTint too and would be
  // brightened with it. AddShade has already lifted it to low, so it is added without a placement.
  Shape shade;
  AddShade(shade, kind, low, wide, high);
  const bool isMetal = kind == Lamp::Dome || kind == Lamp::Storm;
  for (Part& part : shade.parts) {
    if (part.material != kTint || isMetal) continue;
    for (Vertex& corner : part.corners) {
      corner.normal = (corner.normal + Vector3::Up() * 0.4f).Normalized();
      // The limit of 1 matters for the lantern, whose paper goes up to 1.35 of the height. There
      // the distance is about 1.6, and the smooth curve would turn below zero instead of staying
      // at the edge colour.
      const float away = std::min(std::abs((corner.position.y - low) / high - bulb) / reach, 1.f);
      corner.color = engine::Lerp(lit, edge, away * away * (3 - 2 * away));
    }
  }
  lamp.Add(shade);
}

// What it stands on, some 0.23 high.
void LampFoot(Shape& lamp, Lamp kind) {
  switch (kind) {
    case Lamp::Tripod:
      return Turn(lamp, kOak, {}, {{0.1f, 0}, {0.1f, 0.03f}, {0.03f, 0.1f}, {0.025f, 0.16f}, {0.06f, 0.23f}});
    case Lamp::Globe:
      return Turn(lamp, kTint, {}, {{0.1f, 0}, {0.1f, 0.035f}, {0.03f, 0.05f}, {0.03f, 0.2f}});
    case Lamp::Bell:
      return Turn(lamp, kCream, {},
                  {{0.07f, 0},
                   {0.07f, 0.02f},
                   {0.03f, 0.05f},
                   {0.075f, 0.12f},
                   {0.06f, 0.17f},
                   {0.02f, 0.2f},
                   {0.02f, 0.25f}});
    case Lamp::Lighthouse:
      Turn(lamp, kCream, {}, {{0.1f, 0}, {0.05f, 0.23f}});
      for (const float y : {0.035f, 0.125f}) {
        // Follows the cone, which narrows by 0.05 over 0.23, and stays 0.004 outside it: at 0.035
        // the cone is 0.0924 wide and the band 0.0964. If the tower's outline changes, this line
        // has to change too.
        const float wide = 0.104f - 0.217f * y;
        Turn(lamp, kCoral, {0, y, 0}, {{wide, 0}, {wide - 0.01f, 0.045f}});
      }
      return;
    case Lamp::Storm:
      return Turn(lamp, kTint, {},
                  {{0.1f, 0},
                   {0.11f, 0.03f},
                   {0.11f, 0.1f},
                   {0.06f, 0.14f},
                   {0.06f, 0.19f},
                   {0.1f, 0.21f},
                   {0.1f, 0.22f}});
    case Lamp::Jug:
      Turn(lamp, kCream, {},
           {{0.07f, 0}, {0.095f, 0.05f}, {0.095f, 0.11f}, {0.05f, 0.16f}, {0.045f, 0.2f}, {0.06f, 0.22f}});
      lamp.Of(kCream).Beam({0.05f, 0.19f, 0}, {0.125f, 0.16f, 0}, 0.022f, 0.022f);
      // Beam without Of goes on in the colour chosen last, so the order of these two lines
      // matters.
      return lamp.Beam({0.125f, 0.165f, 0}, {0.09f, 0.07f, 0}, 0.022f, 0.022f);
    case Lamp::Mica:
      lamp.Of(kOak).SoftBox({-0.09f, 0, -0.09f}, {0.09f, 0.035f, 0.09f}, 0.01f);
      return lamp.Box({-0.035f, 0.03f, -0.035f}, {0.035f, 0.24f, 0.035f});
    case Lamp::Woven:
      return Turn(lamp, kCane, {},
                  {{0.09f, 0}, {0.1f, 0.04f}, {0.06f, 0.1f}, {0.035f, 0.15f}, {0.035f, 0.24f}});
    case Lamp::Urn:
      Turn(lamp, kCoral, {},
           {{0.05f, 0}, {0.045f, 0.025f}, {0.1f, 0.1f}, {0.1f, 0.14f}, {0.04f, 0.19f}, {0.05f, 0.23f}});
      for (const float side : {-1.f, 1.f}) {
        lamp.Of(kCoral).Beam({side * 0.045f, 0.205f, 0}, {side * 0.125f, 0.19f, 0}, 0.02f, 0.02f);
        lamp.Beam({side * 0.125f, 0.195f, 0}, {side * 0.09f, 0.12f, 0}, 0.02f, 0.02f);
      }
      return;
    case Lamp::Mushroom:
      return Turn(lamp, kOak, {}, {{0.1f, 0}, {0.085f, 0.06f}, {0.055f, 0.12f}, {0.05f, 0.24f}});
    case Lamp::Stones:
      // The stones overlap by 0.01 so that no gap shows: they span 0 to 0.1, 0.09 to 0.17 and 0.16
      // to 0.23.
      lamp.Of(kYellow).Ball({0, 0.05f, 0}, {0.115f, 0.05f, 0.1f}, 12);
      lamp.Of(kCoral).Ball({0.01f, 0.13f, 0}, {0.085f, 0.04f, 0.08f}, 12);
      return lamp.Of(kTeal).Ball({-0.01f, 0.195f, 0}, {0.062f, 0.035f, 0.06f}, 12);
    case Lamp::Lantern:
      return lamp.Of(kOak).SoftBox({-0.11f, 0, -0.11f}, {0.11f, 0.05f, 0.11f}, 0.012f);
    case Lamp::Dome:
      Turn(lamp, kGunmetal, {}, {{0.1f, 0}, {0.1f, 0.03f}, {0.022f, 0.035f}, {0.022f, 0.23f}});
      return;
    default:
      return Turn(lamp, kBrass, {},
                  {{0.07f, 0},
                   {0.07f, 0.02f},
                   {0.035f, 0.045f},
                   {0.046f, 0.07f},
                   {0.066f, 0.105f},
                   {0.066f, 0.135f},
                   {0.044f, 0.17f},
                   {0.02f, 0.2f},
                   {0.015f, 0.25f}},
                  18);
  }
}

std::string_view PoleOf(Lamp kind) {
  switch (kind) {
    case Lamp::Shade:
    case Lamp::Bell:
      return kBrass;
    case Lamp::Globe:
    case Lamp::Dome:
    case Lamp::Storm:
    case Lamp::Urn:
      return kGunmetal;
    default:
      return kOak;
  }
}

}  // namespace

// Works on its own copy. Since the normal counts for 0.6 and up for 1, the sum is never zero, and
// even a normal that points straight down ends up pointing straight up. Colours are compared
// exactly.
Shape Glowing(Shape lamp) {
  for (Part& part : lamp.parts)
    for (Vertex& corner : part.corners)
      if (corner.color == Color::Parse(kLampGlow).value())
        corner.normal = (corner.normal * 0.6f + Vector3::Up()).Normalized();
  return lamp;
}

// Splits the glowing triangles from the rest. All of them share one part and one gradient,
// measured over their common height, so lamps at different heights in one shape wouldn't each get
// a bright middle.
Shape Shining(const Shape& lamp) {
  constexpr Color bright{1, 0.85f, 0.64f, 1}, warm{0.96f, 0.6f, 0.34f, 1};
  const Color glow = Color::Parse(kLampGlow).value();
  Shape dark;
  Part light{std::string(kShining), {}};
  for (const Part& part : lamp.parts) {
    Part rest{part.material, {}};
    // Three corners in a row make a triangle, and the first one's colour decides for all three.
    // The number of corners has to be a multiple of 3, or the last step would run past the end.
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      std::vector<Vertex>& kept = (corner->color == glow ? light : rest).corners;
      kept.insert(kept.end(), corner, corner + 3);
    }
    if (!rest.corners.empty()) dark.parts.push_back(std::move(rest));
  }
  // Without any light there is no first corner to start the bounds from.
  if (light.corners.empty()) return dark;
  Bounds extent{light.corners[0].position, light.corners[0].position};
  for (const Vertex& corner : light.corners) extent.Include(corner.position);
  for (Vertex& corner : light.corners) {  // brightest in its middle
    // The least height keeps a flat disc from dividing by zero. At the top and bottom away is 1,
    // which gives three quarters of the warm colour.
    const float high = std::max(extent.Size().y, 0.01f),
                away = 2 * std::abs(corner.position.y - extent.Center().y) / high;
    corner.uv = PaletteUV(engine::Lerp(bright, warm, 0.75f * away * away));
    corner.color = Color::White();
  }
  dark.parts.push_back(std::move(light));
  return dark;
}

Shape FloorLamp(Craft::Lamp kind) {
  constexpr float shade = 1.14f, wide = 0.25f, high = 0.32f;
  Shape lamp;
  if (kind == Lamp::Tripod) {
    for (int leg = 0; leg < 3; ++leg) {
      const float angle = float(leg) * 2.094f;
      lamp.Of(kOak).Beam({std::cos(angle) * 0.26f, 0, std::sin(angle) * 0.26f}, {0, 1.2f, 0}, 0.045f, 0.045f);
    }
  } else if (kind == Lamp::Lantern) {  // it stands on the floor, as tall as others
    for (const float x : {-0.16f, 0.16f})
      for (const float z : {-0.16f, 0.16f})
        lamp.Of(kOak).Box({x - 0.03f, 0, z - 0.03f}, {x + 0.03f, 0.26f, z + 0.03f});
    // The lantern's paper is 1.35 times the height it is given, so it ends at 0.24 + 1.215 =
    // 1.455, close to the 1.46 of the usual shade.
    LampShade(lamp, kind, 0.24f, wide, 0.9f);
    return Glowing(lamp);
  } else if (kind == Lamp::Dome || kind == Lamp::Storm) {  // hangs from an arm
    constexpr float post = -0.2f, top = 1.58f;
    Turn(lamp, kGunmetal, {post, 0, 0}, {{0.17f, 0}, {0.17f, 0.05f}, {0.026f, 0.05f}, {0.026f, top}}, 12);
    lamp.Of(kGunmetal).Beam({post - 0.08f, top, 0}, {0.02f, top, 0}, 0.05f, 0.05f);
    lamp.Beam({post, top - 0.22f, 0}, {-0.04f, top, 0}, 0.035f, 0.035f);
    lamp.Beam({0, top, 0}, {0, shade + 0.25f, 0}, 0.022f, 0.022f);
  } else {
    // Apart, so that it can grow by 1.5: a foot 0.23 high then reaches 0.345. The pole runs from
    // 0.3 to 1.2, into the foot below and past the shade's rim at 1.14.
    Shape foot;
    LampFoot(foot, kind);
    lamp.Add(foot, {}, 0, 1.5f);
    Turn(lamp, PoleOf(kind), {0, 0.3f, 0},
         {{0.026f, 0}, {0.026f, 0.5f}, {0.04f, 0.53f}, {0.026f, 0.56f}, {0.026f, 0.9f}}, 10);
  }
  LampShade(lamp, kind, shade, wide, high);
  return Glowing(lamp);
}

Shape TableLamp(Craft::Lamp kind) {
  Shape lamp;
  LampFoot(lamp, kind);
  // The lantern sits right on its box, which is 0.05 high. The other shades begin a little below
  // the top of their foot.
  LampShade(lamp, kind, kind == Lamp::Lantern ? 0.05f : 0.21f, 0.15f, 0.19f);
  return Glowing(lamp);
}

}  // namespace content::furniture
