/*
 * Lays out the flat ground around a house, in summer and in winter, along with what lies on it.
 * Fields makes one grid for both seasons; DrawMeadows and DrawSnowField then walk its corners and
 * colour them by noise, groves and distance. Tufts and loose mounds take their spots from
 * Anywhere, and are left out where IsFree finds garden, lane or street. Many layers lie only
 * hundredths or thousandths above one another, so their heights decide which one is seen and must
 * keep their order.
 */
#include "contentbuilder/art/houses/Meadows.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::houses {
namespace {

constexpr float kMiddle = 6;             // of the house
constexpr Area kNear{-40, -40, 52, 48};  // what one sees from before the house
constexpr float kLaneBack = -12.6f, kLaneFront = -9.4f, kStreet = land::kStreetZ - 26,
                kEdge = kStreet - land::kStreetHalf - land::kPavement,
                kAcross = kStreet + land::kStreetHalf + land::kPavement;

bool IsFree(const Vector3& at) {
  const bool isInGarden = std::abs(at.x - kMiddle) < kLotHalfWidth + 0.5f && at.z > kLotBack - 1,
             isOnLane = at.z > kLaneBack - 0.4f && at.z<kLaneFront + 0.4f, isOnStreet = at.z> kEdge - 0.3f &&
                        at.z < kAcross + 0.3f;
  return !isOnLane && !isOnStreet && !(isInGarden && at.z < kEdge);
}

Vector3 Anywhere(unsigned seed) {
  return {engine::Lerp(kNear.left, kNear.right, Noise::Random(seed, 1)), 0,
          engine::Lerp(kNear.back, kNear.front, Noise::Random(seed, 2))};
}

// With -40, 52 and 2.4 this gives -300, -90, -56, then 39 even lines from -40 to 51.2, then 52,
// 68, 102 and 300. They ascend only while from stays above -250 and to below 250.
std::vector<float> Lines(float from, float to, float step) {
  std::vector<float> lines{-300, from - 50, from - 16};
  for (float at = from; at < to; at += step) lines.push_back(at);
  for (float beyond : {to, to + 16, to + 50, 300.f}) lines.push_back(beyond);
  return lines;
}

// Half sunk into the ground.
void Mound(Shape& all, const Vector3& at, const Vector3& size, float turn) {
  constexpr std::array<Vector2, 4> round = {{{1, 0}, {0.86f, 0.42f}, {0.5f, 0.84f}, {0, 1}}};
  Shape mound;
  mound.Of("#FFFBF2").Lathe({}, round, 9);
  SmoothNormals(mound, 80);
  all.Add(mound, engine::Placement(at, engine::Quaternion::FromEuler({0, turn, 0}), size));
}

}  // namespace

// Two noises, whose weights 0.65 and 0.35 add up to 1, choose a tone between deep and sunny. Green
// is spread further than other colours: its red is scaled by 0.81 to 1.16, theirs by 0.93 to 1.05.
Color MeadowAt(const Color& color, const Vector3& at) {
  static const Noise wide(41), fine(42);
  const bool isGreen = color.g > color.r;
  const Color sunny = color * (isGreen ? Color{1.16f, 1.07f, 0.92f, 1} : Color{1.05f, 1.05f, 1.02f, 1}),
              deep = color * (isGreen ? Color{0.81f, 0.82f, 0.88f, 1} : Color{0.93f, 0.89f, 0.86f, 1});
  const Vector2 place{at.x + 400, at.z + 400};
  const float light = 0.65f * wide.Soft(place / 13, 64, 2) + 0.35f * fine.At(place / 3.1f, 256);
  return land::AsGrass(engine::Lerp(deep, sunny, light));
}

Color Mown(const Color& color, bool isOther) {
  return land::AsGrass(color * (isOther ? Color{1.08f, 1, 0.88f, 1} : Color{1, 1, 1.06f, 1}));
}

// DrawSnowField needs it too, to stretch what LightAround returns, 0.9 to 1, back to 0 to 1. It
// has to stay below 1, since that divides by 1 - kDarkest.
constexpr float kDarkest = 0.9f;

// The house stands in the light; what is far from it lies in the evening's shade.
float LightAround(const Vector3& at) {
  // Full light up to 13 from the middle, and kDarkest from 40 on: at 26.5 the clamp gets 0.5, and
  // the result is 0.95.
  constexpr float garden = 13, dusk = 40;
  const float away = std::hypot(at.x - kMiddle, at.z - kMiddle);
  return engine::Lerp(1, kDarkest, std::clamp((away - garden) / (dusk - garden), 0.f, 1.f));
}

float Drift(const Vector3& at) {
  static const Noise wide(61), fine(62);
  const Vector2 place{at.x + 100, at.z + 100};
  return 0.8f * wide.At({place.x / 4.6f + place.y / 9, place.y / 3.4f}, 256) + 0.2f * fine.At(place / 2, 256);
}

// Below trees it is dim, and between them the sun comes through.
float LightInPark(const Vector3& at) {
  constexpr float reach = 6, dark = 0.18f;
  float light = 1;
  // The darkest grove counts, not the product of all: the circles of (8, -25) and (14.5, -21)
  // overlap, and even there the light stays at 0.82 or more. Each circle is moved by 1.5 times
  // kShadow, to where the shade falls.
  for (const Vector2& grove : kGroves)
    light = std::min(light, 1 - dark * (1 - Rise(1.5f, reach,
                                                 std::hypot(at.x - grove.x - 1.5f * land::kShadow.x,
                                                            at.z - grove.y - 1.5f * land::kShadow.y))));
  return light;
}

// Fine where one looks, and wide beyond.
Shape Fields(const Color& color) {
  // Colours sit at the corners, so this step limits how small a patch of tone can be. Of is called
  // once for all faces, as the callers repaint only parts[0].
  constexpr float step = 2.4f;
  const std::vector<float> x = Lines(kNear.left, kNear.right, step), z = Lines(kNear.back, kNear.front, step);
  Shape ground;
  ground.Of(color);
  for (size_t i = 1; i < x.size(); ++i)
    for (size_t k = 1; k < z.size(); ++k)
      FaceToward(ground, {{x[i - 1], 0, z[k - 1]}, {x[i], 0, z[k - 1]}, {x[i], 0, z[k]}, {x[i - 1], 0, z[k]}},
                 Vector3::Up());
  return ground;
}

Shape DrawMeadows(std::string_view color, const Shape& relief) {
  constexpr Color sunny{1.2f, 1.13f, 0.9f, 1};  // between the groves behind the house
  Shape ground = Fields(*Color::Parse(color));
  ground.Add(relief);
  for (Vertex& corner : ground.parts[0].corners) {
    const float light = LightInPark(corner.position);
    // Up to z = -24, red is raised by 1.2 and blue lowered to 0.9; by -12 this has faded to white,
    // which changes nothing.
    corner.color = MeadowAt(corner.color, corner.position) * Color{light, light, light, 1} *
                   engine::Lerp(sunny, Color::White(), Rise(-24, -12, corner.position.z));
  }
  return ground;
}

// Flat, though it looks as if it weren't: so nothing that stands on it sinks in.
Shape DrawSnowField() {
  constexpr Color white{0.965f, 0.985f, 1, 1};
  constexpr float step = 0.8f, high = 0.8f, shade = 0.87f, dusk = 0.95f;
  Shape ground = Fields(white);
  for (Vertex& corner : ground.parts[0].corners) {
    const Vector3 at = corner.position * 0.6f;
    const float drift = Drift(at), light = LightInPark(corner.position);
    // The corners stay at y = 0 and only the normals tilt, by the change of Drift over one step.
    // Where it rises by 0.4 along x, the normal's x is 0.8 * -0.4 / 0.8 = -0.4 before it is
    // normalized, so it leans away from the rise.
    corner.normal = Vector3{high * (drift - Drift(at + Vector3{step, 0, 0})) / step, 1,
                            high * (drift - Drift(at + Vector3{0, 0, step})) / step}
                        .Normalized();
    // Hollows with a drift of 0.25 or less get 0.87, and far from the house 0.87 * 0.95, about
    // 0.83. A grove's 0.82 acts within the first range, so it dims a crest only to 0.87 + 0.13 *
    // 0.82, about 0.98.
    const float shown = engine::Lerp(shade, 1.f, Rise(0.25f, 0.7f, drift) * light) *
                        engine::Lerp(dusk, 1.f, (LightAround(corner.position) - kDarkest) / (1 - kDarkest));
    corner.color = white * Color{shown, shown, shown, 1};
  }
  return ground;
}

Shape DrawParkWay() {
  constexpr std::array<Vector2, 8> bends = {
      {{5.6f, -12.3f}, {5.2f, -16}, {3, -20.5f}, {3.6f, -26}, {8, -31}, {10, -39}, {13, -48}, {11, -58}}};
  constexpr int steps = 4;
  constexpr float half = 0.8f;
  std::vector<Vector3> line;
  // A Catmull-Rom curve from bends[i] to bends[i + 1], steered by the bends around them: t = 0
  // gives bends[i] itself, and halfway from the second bend to the third it passes (4.04, -18.14).
  // The first bend has none before it, so a straight piece is put in front afterwards; the last
  // one only steers.
  for (size_t i = 1; i + 2 < bends.size(); ++i)
    for (int step = 0; step < steps; ++step) {
      const float t = float(step) / steps;
      const Vector2 &a = bends[i - 1], &b = bends[i], &c = bends[i + 1], &d = bends[i + 2],
                    at = (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) +
                          (b * 3 - a - c * 3 + d) * (t * t * t)) *
                         0.5f;
      line.push_back({at.x, 0.03f, at.y});
    }
  line.insert(line.begin(), {bends[0].x, 0.03f, bends[0].y});
  Shape way;
  // Half the width, square to the line between both neighbours. Two faces that meet at i get the
  // same result, so no gap opens in a bend. Without the test for 0, i - 1 would wrap around.
  auto Aside = [&](size_t i) {
    const Vector3 along = line[std::min(i + 1, line.size() - 1)] - line[i ? i - 1 : 0];
    return Vector3{-along.z, 0, along.x}.Normalized() * half;
  };
  for (size_t i = 1; i < line.size(); ++i)
    FaceToward(
        way.Of(land::kSand),
        {line[i - 1] - Aside(i - 1), line[i - 1] + Aside(i - 1), line[i] + Aside(i), line[i] - Aside(i)},
        Vector3::Up());
  return way;
}

// In cushions, where the eye enters the picture.
void WildFlowers(Shape& meadow) {
  struct Cushion {
    float x, z;
    unsigned bloom;
  };
  constexpr std::array<Cushion, 13> cushions = {{{21.4f, 13.9f, 0},
                                                 {23.3f, 15.6f, 1},
                                                 {22.9f, 11.4f, 3},
                                                 {20.8f, 16.3f, 2},
                                                 {21.1f, 8.8f, 1},
                                                 {24.8f, 13.1f, 0},
                                                 {25.6f, 16, 2},
                                                 {23, 18.2f, 3},
                                                 {3.5f, 28.4f, 0},
                                                 {7.2f, 28.9f, 1},
                                                 {-1.5f, 28.6f, 3},
                                                 {11, 28.5f, 2},
                                                 {14.6f, 28.8f, 1}}};
  for (const auto& [x, z, bloom] : cushions) {
    // The seed comes from x, and x + 9 must not be negative, as such a float has no defined value
    // as unsigned. The least x, -1.5, gives 7.
    const float size = 1.5f + 0.4f * Noise::Random(unsigned(x + 9), 71);
    meadow.Add(land::FlowerBush(bloom, {0.36f, 0.3f, 0.36f}, true), {x, 0, z}, 40 * x, size);
  }
}

Shape DrawTufts() {
  constexpr std::array greens = {"#72AF4C", "#8DC462", "#7DB954"};
  constexpr unsigned together = 6;
  Shape grass;
  for (unsigned i = 0; i < 60 * together; ++i) {
    // Six tufts share a spot and stand 0 to 1.5 from it; 2.4 is about the golden angle, which
    // keeps them from lining up. Tuft 8 stands 0.6 from spot 1.
    const float turn = 2.4f * float(i), away = 0.3f * float(i % together);
    const Vector3 foot = Anywhere(i / together) + Vector3{away * std::cos(turn), 0, away * std::sin(turn)};
    if (!IsFree(foot)) continue;
    grass.Of(greens[i % greens.size()]);
    for (unsigned blade = 0; blade < 4; ++blade) {
      const float angle = 1.7f * float(blade) + float(i), high = 0.2f + 0.14f * Noise::Random(i, blade + 5);
      const Vector3 out{std::cos(angle), 0, std::sin(angle)}, side{-out.z * 0.05f, 0, out.x * 0.05f},
          root = foot + out * 0.08f;
      FaceToward(grass, {root - side, root + side, root + out * 0.2f + Vector3{0, high, 0}}, {0, 1, 0});
    }
  }
  WildFlowers(grass);
  return grass;
}

// Trees that one doesn't see throw their shade over it, with sunny places between.
Color InLeafShade(const Color& color, const Vector3& at) {
  static const Noise leaves(47);
  const float shade =
      std::clamp(3.2f * leaves.Soft({(at.x + 400) / 5.5f, (at.z + 400) / 3.4f}, 256, 2) - 1.2f, 0.f, 1.f);
  return color * engine::Lerp(Color{1.08f, 1.05f, 0.98f, 1}, Color{0.8f, 0.77f, 0.86f, 1}, shade);
}

// Large and worn, cooler than all that stands in the sun.
void AddPavers(Shape& street, const Area& area) {
  constexpr float length = 1.5f, joint = 0.05f;
  constexpr int rows = 6;
  const Color blue = *Color::Parse("#A6AEB6"), rose = *Color::Parse("#B6AFAE");
  const float wide = area.Depth() / rows;
  for (int row = 0; row < rows; ++row)
    for (unsigned i = 0; float(i) * length < area.Width(); ++i) {
      const float x = area.left + length * (float(i) + 0.5f * float(row % 2)),
                  z = area.back + wide * float(row), middle = x + (joint + length) / 2,
                  light = 0.98f + 0.1f * Noise::Random(i, unsigned(row) + 80);
      const Color stone =
          engine::Lerp(blue, rose, Noise::Random(i, unsigned(row) + 90)) * Color{light, light, light, 1};
      Shape paver;
      // Two plates for each paver give it corners in its middle, so that InLeafShade can change
      // the tone within one stone.
      for (const auto& [left, right] : {std::pair{x + joint, middle}, {middle, x + length}})
        Plate(paver, {left, z + joint, right, z + wide}, 0.034f, stone);
      for (Vertex& corner : paver.parts[0].corners) corner.color = InLeafShade(corner.color, corner.position);
      street.Add(paver);
    }
}

Shape DrawKerbs(std::string_view verges) {
  constexpr float left = kNear.left - 60, right = kNear.right + 60, wide = 0.24f, slab = 1.6f, joint = 0.05f,
                  across = kStreet + land::kStreetHalf, verge = across - kVerge, step = 2.4f;
  Shape street;
  for (float x = left; x < right; x += step) {
    Shape grass;
    Plate(grass, {x, verge, x + step, across}, 0.04f, verges);
    for (Vertex& corner : grass.parts[0].corners) corner.color = MeadowAt(corner.color, corner.position);
    street.Add(grass);
  }
  // From each edge the pale kerb goes 0.24 away from the stones, and the dark strip 0.3 toward
  // them. As side turns the order round, min and max restore it. At the verge the kerb covers the
  // grass, 0.042 over 0.04.
  for (const auto& [edge, side] : {std::pair{kStreet - land::kStreetHalf, -1.f}, {verge, 1.f}}) {
    const float inner = edge - side * 0.3f;
    Plate(street, {left, std::min(edge, edge + side * wide), right, std::max(edge, edge + side * wide)},
          0.042f, "#F3EDE0");  // below the lawn around open rooms
    Plate(street, {left, std::min(edge, inner), right, std::max(edge, inner)}, 0.035f, "#A2978C");
  }
  for (float from : {kStreet - land::kStreetHalf - land::kPavement, across})
    for (float x = kNear.left; x < kNear.right; x += slab)
      Plate(street, {x, from, x + joint, from + land::kPavement}, 0.026f, "#C6BEB0");
  AddPavers(street, {kNear.left, kStreet - land::kStreetHalf + 0.3f, kNear.right, verge - 0.3f});
  return street;
}

// From -14 to 30 it is 44, which gives 58 prints: the rest of a step is dropped, and equal ends
// give none. The prints lie at the y of from, so the caller has to choose it above what they
// cross.
void Footprints(Shape& all, const Vector3& from, const Vector3& to) {
  constexpr float step = 0.75f;
  const Vector3 along = (to - from).Normalized(), aside{-along.z, 0, along.x};
  const int steps = int((to - from).Length() / step);
  all.Of("#A9C0DF");
  for (int i = 0; i < steps; ++i) {
    const Vector3 at = from + along * (step * float(i)) +
                       aside * ((i % 2 ? 0.19f : -0.19f) + 0.25f * std::sin(float(i) * 0.3f));
    std::vector<Vector3> rim;
    for (int corner = 0; corner < 7; ++corner) {
      const float angle = 0.8976f * float(corner);
      rim.push_back(at + along * (0.24f * std::cos(angle)) + aside * (0.13f * std::sin(angle)));
    }
    FaceToward(all, rim, Vector3::Up());
  }
}

Shape DrawSnowDrifts() {
  Shape snow;
  // The lane's snow lies at 0.045, the tracks at 0.05 and the prints along it at 0.055. Prints can
  // reach about 0.57 aside of z = -11, onto the track that ends at -11.5, so they need the
  // greatest height.
  Plate(snow, {kNear.left - 60, kLaneBack - 0.1f, kNear.right + 60, kLaneFront + 0.1f}, 0.045f, "#F2EEEA");
  for (float pavement : {kEdge, kAcross - land::kPavement})
    Plate(snow, {kNear.left - 60, pavement, kNear.right + 60, pavement + land::kPavement}, 0.045f, "#F8F4F0");
  for (float track : {-11.8f, -10.4f})
    Plate(snow, {kNear.left - 60, track, kNear.right + 60, track + 0.3f}, 0.05f, "#BFD0E6");
  for (unsigned i = 0; i < 84; ++i) {  // left by the plough
    const float side = i % 2 ? kAcross - land::kPavement : kEdge + land::kPavement,
                x = kNear.left + 1.1f * float(i) + 0.5f * Noise::Random(i, 12),
                high = 0.2f + 0.26f * Noise::Random(i, 14);
    Mound(snow, {x, 0.02f, side + 0.2f * Noise::Random(i, 18)},
          {0.95f + 0.8f * Noise::Random(i, 13), high, 0.28f + 0.6f * high}, 20 * Noise::Random(i, 19) - 10);
  }
  for (unsigned i = 0; i < 44; ++i) {
    const Vector3 at = Anywhere(i + 900);
    const float wide = 1.8f + 2.6f * Noise::Random(i, 15);
    // The mound gets turned, and wide is its longer radius, so its middle and four points at that
    // distance are tested. What fails is skipped, so there may be fewer than 44.
    if (IsFree(at) && IsFree(at + Vector3{0, 0, wide}) && IsFree(at - Vector3{0, 0, wide}) &&
        IsFree(at + Vector3{wide, 0, 0}) && IsFree(at - Vector3{wide, 0, 0}))
      Mound(snow, at, {wide, 0.22f + 0.3f * Noise::Random(i, 16), 0.6f * wide}, 60 * Noise::Random(i, 17));
  }
  Footprints(snow, {-14, 0.055f, -11}, {30, 0.055f, -11});
  Footprints(snow, {-3, 0.03f, -13}, {-9, 0.03f, -30});
  Footprints(snow, {14, 0.03f, -13}, {24, 0.03f, -28});
  Footprints(snow, {21, 0.03f, 15}, {25, 0.03f, -5});
  Footprints(snow, {-20, 0.05f, kEdge + 0.45f}, {34, 0.05f, kEdge + 0.45f});
  return snow;
}

}  // namespace content::houses
