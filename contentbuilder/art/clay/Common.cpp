/*
 * Makes the signs, hearts, stars and coins that models share, and keeps the common table of
 * things. The shapes are laid out at a size of about 1 and scaled by the caller's number; most
 * signs are flat figures that need a Plate to get a thickness, while hearts and stars are full
 * solids. The functions that take a Model add finished parts to it. Things objects copy their
 * tables into one map, where makers are found by name.
 */
#include "contentbuilder/art/clay/Common.h"

#include <cmath>

namespace content::clay {

// Gives 37 points, both ends included. If "to" is less than "from", the line runs clockwise.
std::vector<Vector2> Arc(Vector2 middle, Vector2 radii, float from, float to) {
  constexpr int steps = 36;
  std::vector<Vector2> line;
  for (int i = 0; i <= steps; ++i) {
    const float at = engine::Radians(from + (to - from) * float(i) / steps);
    line.push_back(middle + radii * Vector2{std::cos(at), std::sin(at)});
  }
  return line;
}

Solid QuestionSign(float size) {
  std::vector<Vector2> hook = Arc({0, 0.42f}, {0.44f, 0.44f}, 166, -75);
  // These two points lead the hook to the middle and down. Its round end reaches -0.3 - 0.17 =
  // -0.47 and the dot begins at -0.82 + 0.2 = -0.62, which leaves a gap of 0.15.
  hook.push_back({0, -0.18f});
  hook.push_back({0, -0.3f});
  for (Vector2& point : hook) point = point * size;
  return Join(Stroke(std::move(hook), 0.17f * size), Circle({0, -0.82f * size}, 0.2f * size));
}

Solid DollarSign(float size) {
  std::vector<Vector2> line;
  for (int bow : {1, -1}) {  // the upper one, then the lower one, the other way round
    for (int i = 0; i <= 18; ++i) {
      // In radians. The upper bow ends near 4.7, the bottom of its oval, and the lower one starts
      // at 1.5708, the top of its own; both places are the middle of the sign, so the stroke runs
      // on without a jump.
      float angle = bow > 0 ? 0.5f + float(i) / 18 * 4.2f : 1.5708f - float(i) / 18 * 4.2f;
      line.push_back(Vector2{std::cos(angle) * 0.5f, 0.4f * float(bow) + std::sin(angle) * 0.4f} * size);
    }
  }
  return Join(Stroke(line, 0.15f * size), Stroke({{0, -1.05f * size}, {0, 1.05f * size}}, 0.12f * size));
}

Solid HouseSign(float size) {
  float s = size;
  // The rounding is added outside: the eaves reach 0.85 + 0.08 = 0.93 to each side.
  return Outline({{-0.6f * s, -0.7f * s},
                  {0.6f * s, -0.7f * s},
                  {0.6f * s, 0},
                  {0.85f * s, 0},
                  {0, 0.8f * s},
                  {-0.85f * s, 0},
                  {-0.6f * s, 0}},
                 0.08f * s);
}

Solid CheckSign(Vector2 at, float size) {
  return Stroke(
      {at + Vector2{-0.5f, 0} * size, at + Vector2{-0.1f, -0.4f} * size, at + Vector2{0.6f, 0.45f} * size},
      0.17f * size);
}

Solid BoltSign(float size) {
  std::vector<Vector2> corners{{0.18f, 0.98f}, {-0.56f, -0.12f}, {-0.1f, -0.12f}, {-0.24f, -0.98f},
                               {0.56f, 0.2f},  {0.1f, 0.2f},     {0.44f, 0.98f}};
  for (Vector2& corner : corners) corner = corner * size;
  return Outline(std::move(corners), 0.07f * size);
}

Solid HeartSolid(float size, Vector3 at) {
  // Two rods thicken from the shared tip to the lobes, and the balls in the middle fill the hollow
  // between them.
  Solid right = Rod({0.02f, -0.74f, 0}, {0.45f, 0.28f, 0}, 0.12f, 0.52f),
        left = Rod({-0.02f, -0.74f, 0}, {-0.45f, 0.28f, 0}, 0.12f, 0.52f),
        middle = Join(Ball({0, 0.06f, 0}, 0.44f), Ball({0, -0.28f, 0}, 0.4f), 0.2f);
  return Moved(Scaled(Join(Join(left, right, 0.05f), middle, 0.12f), Vector3{1, 1, 0.85f} * size), at);
}

Solid PuffyStar(float size, Vector3 at, float thick) {
  Solid star = Ball({}, 0.55f);
  for (int i = 0; i < 5; ++i) {
    // A fifth of a turn in radians, beginning with the arm that points up.
    float angle = float(i) * 1.2566f;
    star = Join(star, Rod({}, Vector3{std::sin(angle), std::cos(angle), 0} * 0.9f, 0.42f, 0.14f), 0.12f);
  }
  return Moved(Scaled(star, Vector3{1, 1, thick} * size), at);
}

// Its face is enamelled, which stays bright however it turns: metal would mirror a dark wall there.
void AddCoin(Model& m, Vector3 at, Vector3 turn, float size) {
  // Size and turn come before the move, so that "at" is neither scaled nor turned.
  auto Put = [&](Solid solid) { return Moved(Turned(Scaled(solid, Vector3::One() * size), turn), at); };
  m.Add("#FFD84A", Metal,
        Put(Cut(Disc({}, 1, 0.17f, 0.07f), Disc({0, 0, 0.25f}, 0.78f, 0.17f, 0.02f), 0.02f)));
  // The hollow in the rim has its floor at 0.25 - 0.17 = 0.08. This face ends at 0.1, just above
  // it, and its radius of 0.8 tucks its edge under the rim, which starts at 0.78. The sign rises
  // to 0.17, level with the rim.
  m.Add("#FFE04A", Enamel, Put(Disc({}, 0.8f, 0.1f, 0.02f)));
  m.Add("#F29A1F", Enamel, Put(Plate(DollarSign(0.52f), 0.17f, 0.05f)));
}

// Few and large, each seen down to its tip.
void AddHearts(Model& m, Vector3 at, float wide) {
  struct Place {
    Vector3 at;
    float size, lean;
    const char* color;
  };
  constexpr Place places[] = {{{0, 0.8f, -0.3f}, 1.1f, 0, kRed},
                              {{-0.7f, 0.28f, 0.34f}, 0.74f, 20, "#FF5A54"},
                              {{0.7f, 0.26f, 0.38f}, 0.74f, -20, "#FF5A54"}};
  for (const Place& place : places)
    m.Add(place.color, Enamel,
          Moved(Turned(Scaled(HeartSolid(place.size * wide), {1, 1, 0.75f}), {-8, 0, place.lean}),
                at + place.at * wide));
}

Things::Things(const std::map<std::string, Make>& things) {
  // A name that is already there gets the later maker.
  for (const auto& [name, make] : things) All()[name] = make;
}

std::map<std::string, Things::Make>& Things::All() {
  // Made on the first call, so tables built before main can register in whatever order they come.
  static std::map<std::string, Make> all;
  return all;
}

}  // namespace content::clay
