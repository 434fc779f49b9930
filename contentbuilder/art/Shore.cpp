/*
 * Builds the seaside: the bands of sand and water in the ground, the things on the beach and at
 * sea, and the places where they stand. AddSea and AddRiver paint the ground through Blend. A
 * table in Seaside() maps names to drawing functions, and SeasideNames and DrawSeaside give access
 * to it. AddSeaside then places those things by the same names in a Prefab, so a name has to match
 * in both. ShoreAt and DunesAt give the edges for an x, and water, foam, boats and huts take their
 * z from them. The sea lies towards smaller z.
 */
#include "contentbuilder/art/Shore.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <tuple>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Scenery.h"

namespace content {
namespace {

constexpr float kFar = 420, kNear = 180;  // as wide as the bays are seen, and as the waves are
constexpr float kBoardwalk = -78.4f, kBoardwalkHalf = 1.7f;
constexpr std::string_view kFoam = "#FFFDF6", kWood = "#D9A873", kDarkWood = "#A9774B", kCoral = "#FF6F5E",
                           kGold = "#FFCB3D", kTeal = "#1FB0A2", kCream = "#FFF6E4";
// The index is part of names such as "shore_sails_2". Surfboards and AddSeaside count on at least
// four cloths.
constexpr std::array kCloths = {kCoral, kGold, kTeal, std::string_view("#4FA8E8")};

// Scales red, green and blue and leaves alpha alone; a light above 1 brightens. Text that is no
// colour falls back to the default Color.
Color Light(std::string_view color, float light) {
  return Color::Parse(color).value_or(Color{}) * Color{light, light, light, 1};
}

// Stays between -85.6 and -81.6, while ShoreAt never comes above -90.9. The two lines thus keep at
// least 5.3 apart, and AddBeach needs that room.
float DunesAt(float x) {
  return -83.6f + 1.3f * std::sin(x * 0.09f) + 0.7f * std::sin(x * 0.23f + 2);
}

// A positive distance goes out to sea, towards smaller z, and a negative one goes up the sand.
struct Depth {
  float away;  // from the shore
  Color color;
};

// Colours run into each other from one line to the next.
void Blend(Shape& ground, const std::vector<Depth>& lines, const std::function<float(float)>& edge,
           float height) {
  // Columns are 6 wide between -180 and 180, where the edge has to look curved, and one broad
  // column on each side covers the rest out to 420.
  std::vector<float> columns{-kFar};
  for (float x = -kNear; x <= kNear; x += 6) columns.push_back(x);
  columns.push_back(kFar);
  // A sheet of its own, so that parts[0] holds nothing but these faces when the corners are
  // recoloured below. The foam colour is only a start: each corner gets another.
  Shape sheet;
  sheet.Of(kFoam);
  for (size_t i = 1; i < columns.size(); ++i)
    for (size_t k = 1; k < lines.size(); ++k) {
      auto At = [&](float x, size_t line) { return Vector3{x, height, edge(x) - lines[line].away}; };
      const float left = columns[i - 1], right = columns[i];
      FaceToward(sheet, {At(left, k - 1), At(right, k - 1), At(right, k), At(left, k)}, Vector3::Up());
      // A quad adds two triangles, so its corners are the last six. Their order is FaceToward's
      // affair, so the line a corner belongs to is found from its distance to the edge. Between
      // lines at 3 and 9, a corner 9 away takes the colour of line k, one 3 away that of k - 1.
      // Lines must therefore lie more than 0.01 apart.
      for (Vertex* corner = &sheet.parts[0].corners.back() - 5; corner <= &sheet.parts[0].corners.back();
           ++corner) {
        const float away = edge(corner->position.x) - corner->position.z;
        corner->color = lines[std::abs(away - lines[k].away) < 0.01f ? k : k - 1].color;
      }
    }
  ground.Add(sheet);
}

// A white line that the sea has left, wide here and thin there.
void Foam(Shape& ground, float away, float wide, float gaps, std::string_view color, unsigned seed) {
  constexpr float step = 2.4f;
  // Gives half the width of the foam. The swell runs from 0 to 1.1, and where it is below gaps the
  // line breaks off. A negative gaps, as for the first line of Surf, never lets it break.
  auto Wide = [&](float x) {
    const float swell = 0.55f + 0.3f * std::sin(x * 0.31f + float(seed)) + 0.25f * std::sin(x * 0.83f);
    return std::max(0.f, wide * (swell - gaps));
  };
  auto Line = [&](float x) {
    return ShoreAt(x) - away + 0.35f * std::sin(x * 0.55f + float(seed) * 2) + 0.2f * std::sin(x * 1.3f);
  };
  ground.Of(color);
  for (float x = -kNear; x < kNear; x += step) {
    const float next = x + step, from = Wide(x), to = Wide(next);
    // Skips stretches where the foam has run out at both ends or nearly so.
    if (from + to < 0.05f) continue;
    FaceToward(ground,
               {{x, 0.09f, Line(x) + from},
                {next, 0.09f, Line(next) + to},
                {next, 0.09f, Line(next) - to},
                {x, 0.09f, Line(x) - from}},
               Vector3::Up());
  }
}

// From the shoreline outward the foam gets paler against the water and more broken, as gaps grows
// from -0.25 to 0.45. The line at -2.3 lies up on the sand.
Shape Surf() {
  Shape surf;
  Foam(surf, 0.1f, 0.75f, -0.25f, "#FFFDF6", 1);
  Foam(surf, -2.3f, 0.34f, 0.2f, "#FFF9EA", 3);  // as far as the last wave came
  Foam(surf, 3.4f, 0.6f, 0.3f, "#E6FAF5", 4);
  Foam(surf, 7.5f, 0.5f, 0.45f, "#BDEDEB", 6);
  return surf;
}

// Crests on the open water, thin at both ends.
void Waves(Shape& ground, unsigned seed) {
  constexpr int pieces = 4;
  for (unsigned i = 0; i < 110; ++i) {
    // One share sets both distance and thickness, so crests far out are drawn thicker and remain
    // visible. A share of 0.5 gives 59.5 from the shore and a half thickness of 0.19.
    const float x = -kNear + 2 * kNear * Noise::Random(seed, i + 200), share = Noise::Random(seed, i + 300),
                away = 12 + 95 * share, length = 3 + 4 * Noise::Random(seed, i + 400),
                half = 0.13f + 0.12f * share;
    ground.Of(i % 3 ? Color::Parse("#7FD2E2").value_or(Color{}) : Color::Parse("#D4F3F2").value_or(Color{}));
    auto At = [&](int piece, float side) {
      // Along goes from -1 to 1, and the parabola makes the thickness 0 at both ends, 0.75 of the
      // half at the next piece and full in the middle. The same square bends the ends out to sea.
      // ShoreAt is asked once for the middle of the crest, not for each piece.
      const float along = float(piece) / pieces * 2 - 1, thick = half * (1 - along * along);
      return Vector3{x + along * length / 2, 0.08f, ShoreAt(x) - away - 0.5f * along * along + side * thick};
    };
    for (int k = 0; k < pieces; ++k)
      FaceToward(ground, {At(k, -1), At(k + 1, -1), At(k + 1, 1), At(k, 1)}, Vector3::Up());
  }
}

void Boardwalk(Shape& ground) {
  // Three stretches with openings between 85.4 and 95 on both sides. In each, a dark border, the
  // boards and every other plank lie one above the other.
  for (const auto& [from, to] : {std::pair{-147.f, -95.f}, {-85.4f, 85.4f}, {95.f, 147.f}}) {
    Plate(ground, {from, kBoardwalk - kBoardwalkHalf - 0.3f, to, kBoardwalk + kBoardwalkHalf + 0.3f}, 0.04f,
          kDarkWood);
    Plate(ground, {from, kBoardwalk - kBoardwalkHalf, to, kBoardwalk + kBoardwalkHalf}, 0.055f, "#E3BB88");
    for (float x = from + 1.4f; x < to - 1; x += 2.8f)
      Plate(ground, {x, kBoardwalk - kBoardwalkHalf, x + 1.4f, kBoardwalk + kBoardwalkHalf}, 0.065f,
            "#D6A970");
  }
}

// ---- on the sand

void SandShadow(Shape& shape, const Vector3& at, float height, float wide) {
  // A darker disc of sand, pushed along kShadow by the height of the thing, as its shadow would
  // fall. kShadow is flat, so its y serves as z here.
  shape.Of(Light(kSand, 0.8f))
      .Lathe({at.x + kShadow.x * height, 0.03f, at.z + kShadow.y * height},
             std::array<Vector2, 2>{{{wide, 0}, {0, 0}}}, 10);
}

void Towel(Shape& shape, const Vector3& at, float turn, std::string_view color) {
  // Laid out around the origin first, so that cloth and stripes turn together.
  Shape towel;
  Plate(towel, {-0.7f, -1.3f, 0.7f, 1.3f}, 0.05f, color);
  for (float z : {-1.f, 0.8f}) Plate(towel, {-0.7f, z, 0.7f, z + 0.2f}, 0.06f, kCream);
  shape.Add(towel, at, turn);
}

// Each is drawn once, and met in several places.
Shape Guest(int number) {
  const Stance reaches{.left = Vector3{-0.4f, 1.76f, 0.3f}, .right = Vector3{0.4f, 1.76f, 0.3f}, .nod = -16};
  Shape s;
  switch (number) {
    case 0:  // lies in the sun
      // A standing person is tipped back by 90 degrees and moved along z, so that the body and not
      // the feet lies over the given place.
      s.Add(DrawPerson(Who::Photographer, {.left = Vector3{-0.5f, 0.7f, 0.1f}}),
            engine::Placement({0, 0.24f, 0.95f}, engine::Quaternion::FromEuler({-90, 0, 0}), Vector3::One()));
      return s;
    case 1:
      return DrawPerson(Who::Neighbour, {.left = Vector3{-0.44f, 0.2f, -0.2f}, .lean = -8, .sits = true});
    case 2:
      return DrawPerson(Who::Father, reaches);
    default:
      return DrawPerson(Who::Shopper, reaches);
  }
}

Shape Sunshades(int number) {
  Shape s;
  // The next cloth in the list; number 3 wraps round to 0, so the towel never has the parasol's
  // colour.
  const std::string_view color = kCloths[size_t(number)],
                         other = kCloths[size_t(number + 1) % kCloths.size()];
  SandShadow(s, {}, 2.5f, 1.9f);
  AddParasol(s, {}, 2.9f, 2.1f, color);
  // The guests who lie here take these places and turns from kCompany, so move both together.
  Towel(s, {1.9f, 0, 0.4f}, 14, other);
  Towel(s, {-1.7f, 0, -0.5f}, -12, kCream);
  if (number % 2) {
    s.Of(other).Ball({2, 0.42f, -1.8f}, {0.42f, 0.42f, 0.42f}, 9);
    // Flatter than the ball but 0.01 wider, so that only a band around its middle shows.
    s.Of(kCream).Ball({2, 0.42f, -1.8f}, {0.43f, 0.14f, 0.43f}, 9);
  }
  return s;
}

Shape SandCastle() {
  Shape s;
  const Color sand = Light("#E2BE7C", 1);
  SandShadow(s, {}, 0.8f, 1.5f);
  s.Of(sand).Lathe({}, std::array<Vector2, 3>{{{1.7f, 0}, {1.3f, 0.45f}, {0, 0.45f}}}, 10);
  // Towers start at 0.4, a little inside the mound of 0.45. The tallest ends at 0.4 + 1.5 + 0.55 =
  // 2.45, and the flagpole starts at 2.3, within its tip.
  for (const auto& [x, z, high] : {std::tuple{-0.75f, -0.6f, 1.f}, {0.75f, -0.6f, 1.2f}, {0.f, 0.6f, 1.5f}})
    s.Of(sand).Lathe({x, 0.4f, z},
                     std::array<Vector2, 4>{{{0.42f, 0}, {0.36f, high}, {0.48f, high}, {0, high + 0.55f}}},
                     8);
  s.Of(kDarkWood).Beam({0, 2.3f, 0.6f}, {0, 3, 0.6f}, 0.06f, 0.06f);
  s.Of(kCoral).Box({0, 2.65f, 0.58f}, {0.6f, 3, 0.62f});
  s.Of(kTeal).Lathe({2.1f, 0, 0.9f}, std::array<Vector2, 3>{{{0.25f, 0}, {0.36f, 0.55f}, {0, 0.5f}}}, 8);
  return s;
}

Shape Volleyball() {
  Shape s;
  for (float x : {-3.6f, 3.6f}) s.Of(kCoral).Cylinder({x, 0, 0}, 0.1f, 3, 6);
  for (float y : {1.9f, 2.3f, 2.7f}) s.Of(kCream).Box({-3.6f, y, -0.03f}, {3.6f, y + 0.12f, 0.03f});
  // No colour is named, so the cords keep the cream of the bands above.
  for (float x = -3; x < 3.5f; x += 1) s.Box({x, 1.9f, -0.02f}, {x + 0.06f, 2.8f, 0.02f});
  for (float side : {-1.f, 1.f}) {
    Plate(s, {-4, side * 5 - 0.1f, 4, side * 5 + 0.1f}, 0.05f, kTeal);
    Plate(s, {side * 4 - 0.1f, -5, side * 4 + 0.1f, 5}, 0.05f, kTeal);
  }
  s.Of(kGold).Ball({0, 3.9f, 0.7f}, {0.36f, 0.36f, 0.36f}, 9);
  return s;
}

// From where somebody looks after the swimmers.
Shape WatchTower() {
  Shape s;
  SandShadow(s, {}, 2.6f, 2.2f);
  for (float x : {-1.2f, 1.2f})
    for (float z : {-1.f, 1.f}) s.Of(kCream).Beam({x * 1.25f, 0, z * 1.25f}, {x, 2.3f, z}, 0.2f, 0.2f);
  s.Of(kWood).SoftBox({-1.9f, 2.2f, -2}, {1.9f, 2.42f, 1.6f}, 0.05f);
  s.Of(kCoral).Box({-1.3f, 2.42f, -0.6f}, {1.3f, 4.4f, 1.3f});
  s.Of(kCream).Box({-1.34f, 3.1f, -0.64f}, {1.34f, 3.5f, 1.34f});
  s.Of("#7FAEC2").Box({-0.8f, 3.5f, -0.68f}, {0.8f, 4.1f, -0.6f});
  Slab(s, {{-1.8f, 4.45f, -1.9f}, {1.8f, 4.45f, -1.9f}, {1.8f, 5.1f, 1.7f}, {-1.8f, 5.1f, 1.7f}}, 0.2f, kTeal,
       kCream);
  for (int i = 0; i < 6; ++i) {
    // Lower rungs stand further out: the one at 0 begins at z = 3.14, the one at 2 at 1.74, just
    // before the platform's edge at 1.6.
    const float rung = float(i) * 0.4f;
    s.Of(kWood).Box({-0.5f, rung, 1.6f + (2.2f - rung) * 0.7f},
                    {0.5f, rung + 0.1f, 1.9f + (2.2f - rung) * 0.7f});
  }
  return s;
}

// Where people change, each in a colour of its own.
Shape BeachHuts() {
  Shape s;
  for (int i = 0; i < 4; ++i) {
    // Puts the four huts at -4.65, -1.55, 1.55 and 4.65, evenly around the origin.
    const float x = 3.1f * float(i) - 4.65f;
    const std::string_view color = kCloths[size_t(i) % kCloths.size()];
    SandShadow(s, {x, 0, 0}, 1.9f, 1.8f);
    s.Of(kWood).Box({x - 1.3f, 0, -1.9f}, {x + 1.3f, 0.3f, 1.2f});
    s.Of(kCream).Box({x - 1.15f, 0.3f, -1.1f}, {x + 1.15f, 2.5f, 1.1f});
    s.Of(color);
    // The stripes go through the whole hut and stand out 0.03 before and behind, so one box paints
    // both walls. The door below is only on the side of the sea.
    for (float stripe : {-0.8f, 0.f, 0.8f})
      s.Box({x + stripe - 0.17f, 0.3f, -1.13f}, {x + stripe + 0.15f, 2.5f, 1.13f});
    s.Of(kDarkWood).Box({x - 0.4f, 0.3f, -1.18f}, {x + 0.4f, 2.1f, -1.1f});
    s.Of(kCream).Prism(std::array<Vector2, 3>{{{x - 1.15f, 2.5f}, {x + 1.15f, 2.5f}, {x, 3.7f}}}, -1.1f,
                       1.1f);
    for (float side : {-1.f, 1.f})
      Slab(s,
           {{x + side * 1.5f, 2.25f, -1.5f},
            {x + side * 1.5f, 2.25f, 1.4f},
            {x, 3.9f, 1.4f},
            {x, 3.9f, -1.5f}},
           0.16f, color, kCream);
  }
  return s;
}

Shape Surfboards() {
  Shape s;
  for (int i = 0; i < 4; ++i) {
    Shape board;
    // Reaches from -0.3 to 3.3, so its lower tip is stuck in the sand.
    board.Of(kCloths[size_t(i)]).Ball({0, 1.5f, 0}, {0.45f, 1.8f, 0.09f}, 10);
    board.Of(kCream).Box({-0.06f, -0.1f, -0.11f}, {0.06f, 3.1f, 0.11f});
    s.Add(board, {float(i) * 1.2f - 1.8f, 0, 0.15f * float(i % 2)}, float(i * 9));
    SandShadow(s, {float(i) * 1.2f - 1.8f, 0, 0}, 1, 0.5f);
  }
  return s;
}

// ---- in the water

void TakeBelow(Shape& shape, float height) {
  // Corners come in threes, one triangle after the other. A triangle goes only if it has no corner
  // above the height; one that crosses the surface stays whole, so no hole opens at the waterline.
  for (Part& part : shape.parts) {
    std::vector<Vertex> kept;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* corner = &part.corners[i];
      if (std::any_of(corner, corner + 3, [&](const Vertex& v) { return v.position.y > height; }))
        kept.insert(kept.end(), corner, corner + 3);
    }
    part.corners = std::move(kept);
  }
}

void Ripple(Shape& shape, const Vector3& at, float wide) {
  // The inner disc is 0.82 as wide and lies 0.01 higher, which leaves the pale one as a rim.
  // Comparing floats is sound here, as size is an unchanged copy of wide for the first.
  for (const auto& [size, color] : {std::pair{wide, "#D8F4F1"}, {wide * 0.82f, "#8FDDE2"}})
    shape.Of(color).Lathe({at.x, size == wide ? 0.1f : 0.11f, at.z},
                          std::array<Vector2, 2>{{{size, 0}, {0, 0}}}, 12);
}

// Both the table of names and AddBeach count by this.
constexpr int kSwimmers = 3;

Shape Swimmer(int number) {
  Shape s;
  const bool hasRing = number > 0;
  constexpr float looksUp = -28;
  if (hasRing)
    s.Add(DrawPerson(
              number == 1 ? Who::Toddler : Who::Girl,
              {.left = Vector3{-0.46f, 0.74f, 0.2f}, .right = Vector3{0.46f, 0.74f, 0.2f}, .nod = looksUp}),
          {0, -0.34f, 0});
  else
    s.Add(
        DrawPerson(Who::Neighbour,
                   {.left = Vector3{-0.6f, 1.1f, 0.2f}, .right = Vector3{0.6f, 1.1f, 0.2f}, .nod = looksUp}),
        {0, -0.95f, 0});
  TakeBelow(s, 0);
  Ripple(s, {}, 1.4f);
  if (hasRing)
    s.Of(number == 1 ? kCoral : kGold)
        .Lathe({}, std::array<Vector2, 4>{{{0.85f, 0}, {0.76f, 0.24f}, {0.54f, 0.28f}, {0.34f, 0.1f}}}, 12);
  return s;
}

// Of a hull and its sail.
void SeaShadow(Shape& shape, float length, float mast) {
  // Just above the waves at 0.08 and under the foam at 0.09.
  constexpr float height = 0.085f;
  const Vector3 middle{0.5f * kShadow.x, height, 1.2f * kShadow.y};
  std::vector<Vector3> hull;
  for (int i = 0; i < 10; ++i) {
    // A tenth of a full turn, for ten corners of an ellipse 0.42 as wide as it is long.
    const float angle = 0.6283f * float(i);
    hull.push_back(middle + Vector3{length * std::cos(angle), 0, 0.42f * length * std::sin(angle)});
  }
  FaceToward(shape.Of("#2579AC"), hull, Vector3::Up());
  // The sail's shadow is a triangle whose tip is thrown as far as a mast of this height throws it;
  // a mast of 0 leaves only the hull's.
  if (mast > 0)
    FaceToward(shape,
               {{1.8f, height, 0.6f}, {-2.6f, height, 0.6f}, {mast * kShadow.x, height, mast * kShadow.y}},
               Vector3::Up());
}

Shape SailingBoat(int number) {
  Shape s;
  SeaShadow(s, 3.7f, 8);
  const std::string_view color = kCloths[size_t(number)];
  s.Of(kFoam).Lathe({}, std::array<Vector2, 2>{{{1.7f, 0.1f}, {0, 0.1f}}}, 12);
  const std::vector<Vector3> deck{
      {-2.6f, 1, -0.9f}, {1.4f, 1, -1}, {3.6f, 1.25f, 0}, {1.4f, 1, 1}, {-2.6f, 1, 0.9f}};
  s.Of(kCream);
  FaceToward(s, deck, Vector3::Up());
  s.Of(color);
  for (size_t i = 0; i < deck.size(); ++i) {
    // Multiplying by in draws a corner towards the middle and down to the water, as its y is 0:
    // the bow at {3.6, 1.25, 0} has its foot at {2.88, 0, 0}. The sum of two corners, made level,
    // serves as the way out.
    const Vector3 &a = deck[i], &b = deck[(i + 1) % deck.size()], in{0.8f, 0, 0.7f};
    FaceToward(s, {a, b, b * in, a * in}, (a + b) * Vector3{1, 0, 1});
  }
  s.Of(kWood).Cylinder({0.5f, 1, 0}, 0.11f, 7.4f, 6);
  s.Beam({0.5f, 1.9f, 0}, {-2.6f, 1.9f, 0.5f}, 0.12f, 0.12f);
  // A face is seen from one side only, so the cloth is drawn once for each.
  for (float side : {-1.f, 1.f}) {
    const Vector3 out{0, 0, side};
    s.Of(kCream);
    FaceToward(s, {{0.35f, 2, 0}, {-2.5f, 2, 0.5f}, {-1.1f, 5, 0.35f}, {0.35f, 5, 0}}, out);
    s.Of(color);
    FaceToward(s, {{0.35f, 5, 0}, {-1.1f, 5, 0.35f}, {0.35f, 8.2f, 0}}, out);
    FaceToward(s, {{0.7f, 1.8f, 0}, {3.3f, 1.5f, 0.3f}, {0.7f, 7, 0}}, out);
  }
  for (Part& part : s.parts)
    for (Vertex& corner : part.corners)  // the sun shines through the cloth
      if (std::abs(corner.normal.z) > 0.9f) corner.normal = Vector3::Up();
  return s;
}

Shape RowingBoat() {
  Shape s;
  SandShadow(s, {}, 0.5f, 1.5f);
  const std::vector<Vector3> rim{
      {-2, 0.9f, -0.8f}, {1, 0.9f, -0.9f}, {2.5f, 1.1f, 0}, {1, 0.9f, 0.9f}, {-2, 0.9f, 0.8f}};
  for (size_t i = 0; i < rim.size(); ++i) {
    // The boat has an outer and an inner wall, facing opposite ways. The inner one ends 0.2
    // higher, and the beam along the rim hides the joint between them.
    const Vector3 &a = rim[i], &b = rim[(i + 1) % rim.size()], in{0.75f, 0, 0.6f},
                  out = (a + b) * Vector3{1, 0, 1};
    s.Of(kTeal);
    FaceToward(s, {a, b, b * in, a * in}, out);
    s.Of(kWood);
    FaceToward(s, {a, b, b * in + Vector3{0, 0.2f, 0}, a * in + Vector3{0, 0.2f, 0}}, -out);
    s.Of(kCream).Beam(a, b, 0.2f, 0.16f);
  }
  for (float x : {-1.f, 0.7f}) s.Of(kWood).Box({x - 0.2f, 0.6f, -0.75f}, {x + 0.2f, 0.72f, 0.75f});
  s.Of(kDarkWood).Beam({-1.6f, 1, -0.4f}, {1.6f, 1, 0.5f}, 0.1f, 0.08f);
  return s;
}

// Where fishermen keep their boats, on stilts, and a jetty before it.
Shape BoatHouse() {
  Shape s;
  for (float x : {-2.2f, 2.2f})
    for (float z : {-3.f, 0.f, 3.f}) s.Of(kDarkWood).Cylinder({x, 0, z}, 0.2f, 1, 6);
  s.Of(kWood).Box({-2.9f, 0.8f, -4.4f}, {2.9f, 1, 3.6f});
  // The jetty runs out to z = -11. AddFishermen sets the house 2 behind the shoreline, so the
  // jetty ends 9 out in the water.
  s.Box({-0.8f, 0.8f, -11}, {0.8f, 1, -4.4f});
  for (float z : {-10.6f, -7.6f})
    for (float x : {-0.8f, 0.8f}) s.Of(kDarkWood).Cylinder({x, 0, z}, 0.14f, 1.5f, 6);
  const Area walls{-2.5f, -3, 2.5f, 3.2f};
  s.Of("#C2473D").Box({walls.left, 1, walls.back}, {walls.right, 3.8f, walls.front});
  s.Of(kCream);
  for (float x : {walls.left, walls.right})
    for (float z : {walls.back, walls.front}) s.Box({x - 0.14f, 1, z - 0.14f}, {x + 0.14f, 3.8f, z + 0.14f});
  s.Box({-1, 1, -3.08f}, {1, 3.3f, -3});
  s.Of("#47708C").Box({-0.8f, 1, -3.14f}, {0.8f, 3.1f, -3});
  for (float side : {-1.f, 1.f})
    for (float z : {-1.2f, 1.4f}) {
      const float x = side * walls.right;
      // Frame and pane both straddle the wall, the pane standing out 0.02 more, so that it shows
      // in front of its frame.
      s.Of(kCream).Box({x - 0.08f, 2, z - 0.6f}, {x + 0.08f, 3.3f, z + 0.6f});
      s.Of("#FFD98A").Box({x - 0.1f, 2.12f, z - 0.46f}, {x + 0.1f, 3.18f, z + 0.46f});
    }
  GableRoof(s, s,
            {.area = walls,
             .eave = 3.8f,
             .rise = 2.4f,
             .alongX = false,
             .gable = "#C2473D",
             .material = "#5B6670"});
  return s;
}

// ---- the pier, with a wheel at its end that turns

constexpr float kPierLength = 25, kPierHalf = 2.2f, kDeck = 1.3f, kHub = 8.2f, kWheel = 5.8f;

// The origin is the landward end of the deck, and the pier runs out towards smaller z, where it
// widens to 12 for the wheel.
Shape Pier() {
  Shape s;
  const float end = -kPierLength;
  for (float z = -3; z > end - 8; z -= 6)
    for (float x : {-kPierHalf + 0.3f, kPierHalf - 0.3f})
      s.Of(kDarkWood).Cylinder({x, -0.5f, z}, 0.24f, kDeck + 0.4f, 6);
  s.Of("#E3BB88").Box({-kPierHalf, kDeck - 0.3f, end}, {kPierHalf, kDeck, 0});
  s.Box({-6, kDeck - 0.3f, end - 11}, {6, kDeck, end});
  for (float z = end + 0.5f; z < -0.7f; z += 2)
    Plate(s, {-kPierHalf, z, kPierHalf, z + 1}, kDeck + 0.02f, "#D6A970");
  for (float z = end - 10.5f; z < end - 0.7f; z += 2) Plate(s, {-6, z, 6, z + 1}, kDeck + 0.02f, "#D6A970");
  // A ramp from the sand at z = 4 up to the deck at 0.
  FaceToward(s.Of("#D6A970"),
             {{-kPierHalf, 0, 4}, {kPierHalf, 0, 4}, {kPierHalf, kDeck, 0}, {-kPierHalf, kDeck, 0}},
             Vector3::Up());
  s.Of(kCream);
  for (float x : {-kPierHalf, kPierHalf}) {
    s.Beam({x, kDeck + 0.9f, 0}, {x, kDeck + 0.9f, end}, 0.14f, 0.14f);
    for (float z = 0; z >= end; z -= 4)
      s.Box({x - 0.08f, kDeck, z - 0.08f}, {x + 0.08f, kDeck + 0.95f, z + 0.08f});
  }
  for (float side : {-1.f, 1.f}) {  // the wheel's legs
    // Two hubs, 1.1 before and behind end - 5.5, leave room for the wheel, whose rims lie at 0.6
    // from its middle. AddPier hangs it at the same 5.5.
    const Vector3 hub{0, kHub, end - 5.5f + side * 1.1f};
    for (float x : {-3.4f, 3.4f}) s.Of(kCream).Beam({x, kDeck, hub.z + side * 0.5f}, hub, 0.34f, 0.34f);
    s.Of(kGold).Ball(hub, {0.7f, 0.7f, 0.4f}, 8);
  }
  // Ices on the way.
  const float shop = end + 11;
  s.Of(kCream).Box({-kPierHalf - 3, kDeck - 0.3f, shop - 2.4f}, {-kPierHalf, kDeck, shop + 2.4f});
  s.Of(kTeal).Box({-kPierHalf - 2.6f, kDeck, shop - 1.7f}, {-kPierHalf - 0.4f, kDeck + 2.4f, shop + 1.7f});
  s.Of(kCream).Box({-kPierHalf - 0.5f, kDeck + 1, shop - 1.2f},
                   {-kPierHalf - 0.2f, kDeck + 2.1f, shop + 1.2f});
  s.Of(kCoral).Lathe({-kPierHalf - 1.5f, kDeck + 2.4f, shop}, std::array<Vector2, 2>{{{2.5f, 0}, {0, 1.5f}}},
                     8);
  return s;
}

// Drawn around its own hub at the origin, so that it can turn there. The cars are round and part
// of the same mesh.
Shape Wheel() {
  Shape s;
  constexpr int cars = 8;
  for (int i = 0; i < cars; ++i) {
    auto At = [&](int number, float radius, float z) {
      // Steps of 45 degrees. For the last car, number + 1 is 8, a full turn, which closes the rim
      // without a special case.
      const float a = float(number) * 2 * engine::Radians(180) / cars;
      return Vector3{radius * std::cos(a), radius * std::sin(a), z};
    };
    for (float z : {-0.6f, 0.6f}) {
      s.Of(kCoral).Beam(At(i, kWheel, z), At(i + 1, kWheel, z), 0.26f, 0.26f);
      s.Of(kCream).Beam({0, 0, z}, At(i, kWheel, z), 0.14f, 0.14f);
    }
    s.Of(kCloths[size_t(i) % kCloths.size()]).Ball(At(i, kWheel, 0), {0.95f, 0.95f, 0.8f}, 8);
  }
  return s;
}

const std::map<std::string, std::function<Shape()>>& Seaside() {
  // Made once, at the first call, and kept, so the reference stays valid. The small functions take
  // i by value, since they are called long after the loop has ended.
  static const std::map<std::string, std::function<Shape()>> all = [] {
    std::map<std::string, std::function<Shape()>> things{{"shore_castle", SandCastle},
                                                         {"shore_volleyball", Volleyball},
                                                         {"shore_tower", WatchTower},
                                                         {"shore_huts", BeachHuts},
                                                         {"shore_surfboards", Surfboards},
                                                         {"shore_rowing", RowingBoat},
                                                         {"shore_boathouse", BoatHouse},
                                                         {"shore_pier", Pier},
                                                         {"shore_surf", Surf},
                                                         {"shore_wheel", Wheel}};
    for (int i = 0; i < int(kCloths.size()); ++i) {
      things.emplace("shore_sunshades_" + std::to_string(i), [i] { return Sunshades(i); });
      things.emplace("shore_sails_" + std::to_string(i), [i] { return SailingBoat(i); });
    }
    for (int i = 0; i < 4; ++i) things.emplace("shore_guest_" + std::to_string(i), [i] { return Guest(i); });
    for (int i = 0; i < kSwimmers; ++i)
      things.emplace("shore_swimmer_" + std::to_string(i), [i] { return Swimmer(i); });
    return things;
  }();
  return all;
}

}  // namespace

float ShoreAt(float x) {
  // Both waves together reach 5.1, so the shoreline stays between -101.1 and -90.9; at x = 0 it
  // lies near -93.4.
  return -96 + 3.6f * std::sin(x * 0.052f + 0.8f) + 1.5f * std::sin(x * 0.127f);
}

void AddSea(Shape& ground, const Land& land, unsigned seed) {
  auto Tone = [](std::string_view color) { return Color::Parse(color).value_or(Color{}); };
  const Color sand = Tone(kSand), wet{0.88f, 0.84f, 0.82f, 1};
  Blend(ground, {{0, sand}, {5, Light(kSand, 1.03f)}, {kFar, sand}}, DunesAt, 0.01f);
  // Wet sand starts 5.4 up the beach, darkens towards the sea and goes on 1 past the shoreline,
  // under the water sheet, so no dry strip shows between them.
  Blend(ground, {{-5.4f, sand}, {-3.6f, sand * wet}, {1, sand * wet * wet}}, ShoreAt, 0.02f);
  const bool isCold = land.style == "nordic";
  const std::array colors =
      isCold ? std::array{"#BFE3E4", "#93CBD6", "#6CB1C8", "#4F98BA", "#3F86AE", "#3878A2", "#5C98BA"}
             : std::array{"#C9F6E2", "#93ECD9", "#55DDD2", "#33C6D4", "#2BA6D4", "#2587C2", "#58A9D0"};
  // Distances for the seven colours above, one for one. They must rise, and the loop below reads
  // as many as there are colours.
  constexpr std::array away = {0.f, 3.f, 9.f, 20.f, 36.f, 70.f, 320.f};
  std::vector<Depth> depths;
  for (size_t i = 0; i < colors.size(); ++i) depths.push_back({away[i], Tone(colors[i])});
  Blend(ground, depths, ShoreAt, 0.05f);
  Waves(ground, seed);
  if (!isCold) Boardwalk(ground);
}

void AddRiver(Shape& ground, unsigned seed) {
  auto Bank = [&](float x) {
    return -89 - 7 * std::sin(x * 0.0162f + float(seed)) + 0.8f * std::sin(x * 0.11f);
  };
  // The far bank lies this much beyond the near one.
  constexpr float wide = 30;
  const std::vector<Depth> half{{0, *Color::Parse(kSand)},        {2.3f, Light(kSand, 0.85f)},
                                {2.5f, *Color::Parse("#C4F0E2")}, {4.5f, *Color::Parse("#98DFE0")},
                                {8.5f, *Color::Parse("#6CCBDD")}, {15, *Color::Parse("#4BACD2")}};
  std::vector<Depth> across = half;
  // Mirrors the near half to the far bank, without its last line, as the middle at 15 must not
  // come twice. The lines go on at 21.5, 25.5, 27.5, 27.7 and 30. Counting down inside the test
  // lets an unsigned i stop after 0 without wrapping.
  for (size_t i = half.size() - 1; i-- > 0;) across.push_back({wide - half[i].away, half[i].color});
  Blend(ground, across, Bank, 0.05f);
}

std::vector<std::string> SeasideNames() {
  std::vector<std::string> names;
  // The map is ordered, so the names come out sorted, the same each time.
  for (const auto& [name, draw] : Seaside()) names.push_back(name);
  return names;
}

Shape DrawSeaside(const std::string& name) {
  // An unknown name makes at() throw.
  return Seaside().at(name)();
}

namespace {

void Put(Prefab& scenery, const std::string& name, const Vector3& at, float turn = 0, float size = 1) {
  // Real shadows are switched off; many of these things have a flat one drawn into their mesh.
  scenery.Add(Thing(name, at, turn, size)).castsShadow = false;
}

void PutMoving(Prefab& scenery, const std::string& name, const std::string& part, std::string_view controller,
               const Vector3& at, float turn = 0) {
  // The thing itself sits at the origin of an outer node that carries place, turn and Animator.
  // The animation can thus move the inner part, found by its name, without disturbing where it
  // stands.
  Prefab moved = Thing(name, {});
  moved.name = part, moved.castsShadow = false;
  scenery
      .Add({.name = name,
            .at = at,
            .turn = turn,
            .components = {{{"type", "Animator"}, {"controller", controller}}}})
      .Add(std::move(moved));
}

struct Company {
  std::string_view place, person;
  // Measured from the place's own origin. PutWithCompany never turns a place, so the offset is
  // simply added.
  Vector3 at;
  float turn;
};
// A place may come several times, once for each guest. The heights follow what they stand or lie
// on: 0.05 for a towel, 2.42 for the tower's platform, kDeck for the pier.
constexpr std::array<Company, 15> kCompany = {
    {{"shore_sunshades_0", "shore_guest_0", {1.9f, 0.05f, 0.4f}, 14},
     {"shore_sunshades_1", "shore_guest_1", {-1.7f, 0.05f, -0.3f}, 200},
     {"shore_sunshades_2", "shore_guest_0", {-1.7f, 0.05f, -0.5f}, -12},
     {"shore_sunshades_3", "person_3", {-1.9f, 0, 1}, 60},
     {"shore_sunshades_3", "shore_guest_0", {1.9f, 0.05f, 0.4f}, 14},
     {"shore_castle", "child_0", {-2.2f, 0, 0.6f}, 100},
     {"shore_castle", "shore_guest_1", {2.2f, 0, -0.9f}, 280},
     {"shore_volleyball", "shore_guest_2", {-1.2f, 0, 2.4f}, 180},
     {"shore_volleyball", "shore_guest_3", {0.8f, 0, -2.2f}, 10},
     {"shore_volleyball", "child_1", {2, 0, 4}, 190},
     {"shore_tower", "shore_guest_2", {1.2f, 2.42f, -1.3f}, 180},
     {"shore_surfboards", "person_6", {-3.4f, 0, -0.6f}, 60},
     {"shore_pier", "child_0", {0.6f, kDeck, -15}, 60},
     {"shore_pier", "person_3", {1.2f, kDeck, -8}, 40},
     {"shore_pier", "person_6", {3.5f, kDeck, -27}, 50}}};

void PutWithCompany(Prefab& scenery, const std::string& name, const Vector3& at) {
  // Enlarges the guests only; the place itself keeps its size.
  constexpr float size = 1.25f;
  Put(scenery, name, at);
  for (const Company& guest : kCompany)
    if (guest.place == name) Put(scenery, std::string(guest.person), at + guest.at, guest.turn, size);
}

void AddPier(Prefab& scenery, float x) {
  // The deck begins 2 behind the shoreline, and the ramp reaches 4 further inland.
  const float land = ShoreAt(x) + 2;
  PutWithCompany(scenery, "shore_pier", {x, 0, land});
  PutMoving(scenery, "shore_wheel", "Cars", "UI/World/Wheel", {x, kHub, land - kPierLength - 5.5f});
}

void AddBeach(Prefab& scenery) {
  constexpr float pier = -30;
  AddPier(scenery, pier);
  constexpr std::array<std::string_view, 12> beach = {
      "sunshades_0", "castle",      "sunshades_1", "sunshades_2", "volleyball", "sunshades_3",
      "tower",       "sunshades_0", "surfboards",  "sunshades_1", "castle",     "sunshades_2"};
  for (unsigned i = 0; i < 20; ++i) {  // with quiet sand between them
    const float x = -160 + 16.6f * float(i);
    // Keeps the pier free. Here it drops only i = 8, at x = -27.2, and its swimmer with it.
    if (std::abs(x - pier) < 5.5f) continue;
    // What lies between the wet edge and the foot of the dunes. The two lines are at least 5.3
    // apart and 5.2 is taken off, so room stays above 0. Things then stand from 0.3 of it upwards,
    // never in the water.
    const float sand = ShoreAt(x) + 3.2f, room = DunesAt(x) - 2 - sand;
    PutWithCompany(scenery, "shore_" + std::string(beach[i % beach.size()]),
                   {x, 0, sand + room * (0.3f + 0.5f * Noise::Random(i, 84))});
    if (i % 2) continue;
    // The distance is measured from the shoreline at the swimmer's own x, not at that of the thing
    // on the beach.
    const float swims = x + 9 * Noise::Random(i, 85), away = 3 + 8 * Noise::Random(i, 86);
    Put(scenery, "shore_swimmer_" + std::to_string(i % kSwimmers), {swims, 0, ShoreAt(swims) - away},
        30 + 40 * Noise::Random(i, 87), 1.8f);
  }
  for (float x : {-128.f, -54.f, 36.f, 122.f}) Put(scenery, "shore_huts", {x, 0, DunesAt(x) + 1});
  for (unsigned i = 0; i < 34; ++i) {
    const float x = -150 + 9 * float(i) + 3 * Noise::Random(i, 86);
    // Two palms for each bench. The palms stand on the seaward side of the boardwalk, the benches
    // on its boards.
    if (i % 3)
      Put(scenery, "tree_palm_" + std::to_string(i % 2), {x, 0, kBoardwalk - 2.9f}, float(i * 70));
    else
      Put(scenery, "bench", {x, 0, kBoardwalk + 1}, 180);
  }
}

void AddFishermen(Prefab& scenery, const Land& land) {
  for (unsigned i = 0; i < 17; ++i) {
    const float x = -150 + 19 * float(i) + 5 * Noise::Random(i, 87);
    // Every third place has trees but no house, which loosens the row.
    if (i % 3) Put(scenery, "shore_boathouse", {x, 0, ShoreAt(x) + 2});
    // Needs at least three kinds of tree in land.trees. The 88 + k gives each tree a depth of its
    // own.
    for (unsigned k = 0; k < 3; ++k)
      Put(scenery, "tree_" + land.trees[k] + "_" + std::to_string(k % 2),
          {x + 7 * float(k) - 5, 0, -80 - 5 * Noise::Random(i, 88 + k)}, float(i * 70 + k * 40));
  }
}

}  // namespace

void AddSeaside(Prefab& scenery, const Land& land) {
  // The surf is drawn where it belongs, along ShoreAt, so it is put at the origin; moved, it would
  // leave the shoreline.
  Put(scenery, "shore_surf", {});
  for (unsigned i = 0; i < 14; ++i) {
    const float x = -160 + 24 * float(i) + 8 * Noise::Random(i, 81);
    // Adding i / 4 shifts the colours by one after every four boats: 0, 1, 2, 3, then 1, 2, 3, 0.
    // With i % 3 the boats form three rows, 15 apart, the nearest at least 20 from the shore.
    PutMoving(scenery, "shore_sails_" + std::to_string((i + i / 4) % 4), "Boat", "UI/World/Sail",
              {x, 0, ShoreAt(x) - 20 - 15 * float(i % 3) - 8 * Noise::Random(i, 82)},
              -30 + 60 * Noise::Random(i, 83));
  }
  for (float x : {-118.f, -64.f, 30.f, 96.f}) Put(scenery, "shore_rowing", {x, 0, ShoreAt(x) + 2.6f}, 60);
  // The same style makes AddSea leave out the boardwalk, which AddBeach lines with palms and
  // benches, so both tests must agree.
  if (land.style == "nordic")
    AddFishermen(scenery, land);
  else
    AddBeach(scenery);
}

}  // namespace content
