// Bridges that cities are known for, each over a lake, along x.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::landmarks {
namespace {

// Builds each bridge from a BridgeLook: a lake with a boat, a deck that rises from both shores,
// two towers and three spans of cable on each side. DeckAt is the common measure, since deck,
// railings, hangers and cable ends take their height from it. The number of arches chooses the
// kind: with arches, Gate builds a stone tower, without them AddTower sets up plain legs and the
// road gets a dashed line. Lamps are gathered in a shape of their own and join last.
constexpr std::string_view kCaps = "#DDB488", kEdges = "#E6C49C";  // that keep their form in the sun

// The table at the end fills these by position, so their order matters. Zero arches means a tower
// of legs and a beam.
struct BridgeLook {
  std::string_view tower, deck, cable;
  float height = 8;
  int arches = 0;  // in each tower, if it is built of stone
};

// Blocks on a wall that looks to +z, each of its own tone, with joints between them.
void Stones(Shape& s, const Vector2& low, const Vector2& high, float z, const Color& color) {
  constexpr float joint = 0.035f;
  // Rounds to whole blocks of about 0.8 by 0.46 and then stretches them to fill the wall, with at
  // least one each way. A wall 1.4 wide and 7.4 high gets 2 blocks of 0.7 and 16 courses of
  // 0.4625.
  const int courses = std::max(1, int(std::lround((high.y - low.y) / 0.46f))),
            count = std::max(1, int(std::lround((high.x - low.x) / 0.8f)));
  const float tall = (high.y - low.y) / float(courses), wide = (high.x - low.x) / float(count);
  for (int course = 0; course < courses; ++course)
    for (int i = 0; i <= count; ++i) {
      // Odd courses shift by half a block and need one more to reach the end; the walls cut the
      // first and last to halves. In even courses that extra block has no width and is skipped
      // below.
      const float shift = course % 2 ? 0.5f : 0, left = std::max(low.x, low.x + wide * (float(i) - shift)),
                  right = std::min(high.x, low.x + wide * (float(i + 1) - shift)),
                  bottom = low.y + tall * float(course);
      if (right - left < 0.1f) continue;
      // The block's number and the wall's left edge choose the tone, so walls differ. Adding 40
      // keeps the value positive for the negative edges used here, which the conversion to
      // unsigned needs.
      const float light = 0.88f + 0.12f * Noise::Random(unsigned(i + 7 * course), unsigned(low.x * 9 + 40));
      // Each block is 0.035 smaller on all sides, so the joint is whatever colour lies behind the
      // wall.
      FaceToward(s.Of(color * Color{light, light, light, 1}),
                 {{left + joint, bottom + joint, z},
                  {right - joint, bottom + joint, z},
                  {right - joint, bottom + tall - joint, z},
                  {left + joint, bottom + tall - joint, z}},
                 {0, 0, 1});
    }
}

// Of a battlement, worn round.
Shape Merlon() {
  constexpr float wide = 0.42f, deep = 0.3f, high = 0.62f;
  constexpr int bends = 6;
  std::vector<Vector2> outline{{-wide, 0}, {wide, 0}};
  // Half an ellipse from right to left on top of the straight sides, which brings the whole to
  // 0.62 + 0.315 = 0.935.
  for (int i = 0; i <= bends; ++i) {
    const float angle = 3.1416f * float(i) / bends;
    outline.push_back({wide * std::cos(angle), high + 0.75f * wide * std::sin(angle)});
  }
  Shape merlon;
  merlon.Of(kCaps).Prism(outline, -deep, deep);
  SmoothNormals(merlon, 50);
  return merlon;
}

// It waves along x, seen from both sides.
Shape Pennant() {
  constexpr int pieces = 6;
  auto At = [](int piece, float side) {
    const float along = float(piece) / pieces;
    // The sine is 0 at the pole, so the cloth stays attached there; towards the tip it narrows to
    // a fifth.
    return Vector3{1.7f * along, side * 0.42f * (1 - 0.8f * along), 0.16f * std::sin(6 * along)};
  };
  Shape flag;
  flag.Of("#F2604F");
  // The same corners go in twice with opposite directions, one face for each side.
  for (int i = 0; i < pieces; ++i)
    for (float side : {-1.f, 1.f})
      FaceToward(flag, {At(i, -1), At(i + 1, -1), At(i + 1, 1), At(i, 1)}, {0, 0, side});
  return flag;
}

// A tower of stone, through whose round arches a road leads along x.
Shape Gate(const BridgeLook& look) {
  // Built with its width along x and the road along z, and turned by 90 at the very end. Half and
  // thick both count from the middle.
  constexpr float half = 2, wall = 0.75f, thick = 0.7f;
  constexpr int bends = 8;
  const Color stone = *Color::Parse(look.tower), joints = stone * Color{0.74f, 0.7f, 0.72f, 1};
  // Two arches at height 8.5 give a step of 1.625, a radius of 0.4375, a foot at 4.76 and a top at
  // 5.65. Arches must not be 0, which AddTower sees to.
  const float wide = (2 * half - wall) / float(look.arches), radius = (wide - wall) / 2,
              foot = look.height * 0.56f, top = foot + radius + 0.45f;
  Shape gate, front;
  // Angle 0 is the left foot of the arch and half a turn the right one; more widens the circle for
  // the outer edge of the ring.
  auto Arch = [&](int bend, float more) {
    const float angle = 3.1416f * float(bend) / bends;
    return Vector2{-std::cos(angle) * (radius + more), std::sin(angle) * (radius + more)};
  };
  // There is one more pier than arches, so the loop leaves after the last pier, before it would
  // start another arch.
  for (int i = 0; i <= look.arches; ++i) {
    const float x = wide * float(i) - half;
    gate.Of(joints).Box({x, 0, -thick}, {x + wall, top, thick});
    Stones(front, {x, 0.6f}, {x + wall, foot}, thick + 0.03f, stone);
    gate.Of(kCaps).SoftBox({x - 0.2f, 0, -thick - 0.3f}, {x + wall + 0.2f, 0.7f, thick + 0.3f}, 0.1f);
    gate.SoftBox({x - 0.08f, foot - 0.14f, -thick - 0.12f}, {x + wall + 0.08f, foot + 0.1f, thick + 0.12f},
                 0.05f);
    if (i == look.arches) break;
    const Vector2 middle{x + wall + radius, foot};
    for (int bend = 0; bend < bends; ++bend) {
      const Vector2 a = middle + Arch(bend, 0), b = middle + Arch(bend + 1, 0),
                    outerA = middle + Arch(bend, 0.36f), outerB = middle + Arch(bend + 1, 0.36f);
      // Fills the wall between the curve and the flat top, one upright slice for each bend.
      gate.Of(stone).Prism(std::array<Vector2, 4>{{a, b, {b.x, top}, {a.x, top}}}, -thick, thick);
      gate.Of(bend % 2 ? kCaps : kEdges)
          .Prism(std::array<Vector2, 4>{{a, b, outerB, outerA}}, -thick - 0.1f, thick + 0.1f);
    }
  }
  gate.Of(joints).Box({-half, top, -thick}, {half, look.height, thick});
  // Starts 0.25 above top, because the ledge added later covers the first 0.24.
  Stones(front, {-half, top + 0.25f}, {half, look.height}, thick + 0.03f, stone);
  // The front was drawn for +z only; half a turn puts the same stones on the back. They stand 0.03
  // before the darker box, which shows through as joints.
  for (float turn : {0.f, 180.f}) gate.Add(front, {}, turn);
  Shape side;
  // The narrow ends are also drawn looking to +z, but at the distance of half, so the quarter
  // turns bring them to the ends.
  Stones(side, {-thick, 0.6f}, {thick, look.height}, half + 0.03f, stone);
  for (float turn : {90.f, 270.f}) gate.Add(side, {}, turn);

  gate.Of(kCaps).SoftBox({-half - 0.16f, top, -thick - 0.16f}, {half + 0.16f, top + 0.24f, thick + 0.16f},
                         0.06f);
  gate.SoftBox({-half - 0.3f, look.height, -thick - 0.3f}, {half + 0.3f, look.height + 0.34f, thick + 0.3f},
               0.1f);
  // Each ball reaches 0.24 beyond both faces, so one row of eight serves front and back.
  for (float x = 0.28f - half; x < half; x += 0.48f)  // on brackets
    gate.Of(kEdges).Ball({x, look.height - 0.06f, 0}, {0.15f, 0.2f, thick + 0.24f}, 8);
  for (float x : {-1.f, 0.f, 1.f})
    for (float z : {-thick, thick}) gate.Add(Merlon(), {x * (half - 0.2f), look.height + 0.3f, z});
  const Vector3 pole{0, look.height + 0.3f, 0};
  gate.Of(kEdges).Cylinder(pole, 0.09f, 2.5f, 8);
  gate.Of(kGold).Ball(pole + Vector3{0, 2.55f, 0}, {0.17f, 0.17f, 0.17f}, 8);
  // Turned against the final quarter turn, so that the pennant flies along x.
  gate.Add(Pennant(), pole + Vector3{0, 2, 0}, -90);
  return gate.Moved({}, 90);
}

constexpr float kBridgeEnd = 11, kBridgeDeck = 2.2f;  // how far it reaches, and how high it is in the middle
constexpr float kTowers = 4.2f;                       // to both sides

// Rises gently from both shores.
float DeckAt(float x) {
  // The share is 0 at the ends and 1 from 6.8 inwards, and the curve is flat at both. The deck is
  // 0.06 high at 11, 1.13 at 8.9 and 2.2 between the towers; beyond the ends it stays at 0.06.
  const float in = std::clamp((kBridgeEnd - std::abs(x)) / 4.2f, 0.f, 1.f);
  return 0.06f + (kBridgeDeck - 0.06f) * in * in * (3 - 2 * in);
}

void AddDeck(Shape& s, const BridgeLook& look) {
  constexpr int planks = 64;
  constexpr float half = 1.28f, ramp = 3.5f, wall = kBridgeEnd - ramp;
  // The support takes the deck's height at its outer, lower edge, about 1.58, less 0.05, so it
  // does not come through the slope.
  for (float side : {-1.f, 1.f})
    s.Of(kCaps).SoftBox(
        {std::min(side * wall, side * (wall + 0.8f)), 0, -half - 0.3f},
        {std::max(side * wall, side * (wall + 0.8f)), DeckAt(wall + 0.8f) - 0.05f, half + 0.3f}, 0.08f);
  const Color wood = *Color::Parse(look.deck);
  for (int i = 0; i < planks; ++i) {
    // Each plank is 22 / 64, about 0.34 long, and takes its heights at both ends, so neighbours
    // meet on the slope.
    const float from = kBridgeEnd * (2 * float(i) / planks - 1), to = from + 2 * kBridgeEnd / planks,
                a = DeckAt(from), b = DeckAt(to), light = 0.82f + 0.2f * Noise::Random(unsigned(i), 57);
    FaceToward(s.Of(wood * Color{light, light, light, 1}),
               {{from, a, -half}, {to, b, -half}, {to, b, half}, {from, a, half}}, Vector3::Up());
    // Two planks with paint, two without, 0.02 above the wood so that the line is not hidden in
    // it.
    if (!look.arches && i % 4 < 2)  // a road with a dashed line
      FaceToward(s.Of("#F4EFE6"),
                 {{from, a + 0.02f, -0.07f},
                  {to, b + 0.02f, -0.07f},
                  {to, b + 0.02f, 0.07f},
                  {from, a + 0.02f, 0.07f}},
                 Vector3::Up());
    for (float side : {-1.f, 1.f}) {
      // Beyond 7.5 the side goes down to the ground as a wall; further in it is a beam 0.4 high
      // with open space below.
      const bool isOnLand = std::abs(from + to) / 2 > kBridgeEnd - ramp;
      const float z = side * (half + 0.1f), foot = isOnLand ? 0 : a - 0.4f;
      FaceToward(s.Of(isOnLand ? kCaps : "#8A6244"),
                 {{from, foot, z}, {to, isOnLand ? 0 : b - 0.4f, z}, {to, b, z}, {from, a, z}}, {0, 0, side});
      if (i % 2) continue;
      // A rail spans two planks, which is why odd ones are skipped; the last starts at plank 62
      // and ends at 11.
      const float end = from + 4 * kBridgeEnd / planks;
      s.Of(kEdges).Beam({from, a + 0.06f, z}, {end, DeckAt(end) + 0.06f, z}, 0.2f, 0.2f);
    }
  }
}

void AddTower(Shape& s, const BridgeLook& look, float x) {
  for (float z : {-1.6f, 1.6f}) {
    s.Of("#E2F8F6").Lathe({x, 0.13f, z}, std::array<Vector2, 2>{{{1.35f, 0}, {0, 0}}}, 14);  // foam
    // Both kinds get foam, but Gate brings its own piers, so the legs are left out.
    if (look.arches) continue;
    s.Of(kCaps).SoftBox({x - 0.75f, 0, z - 0.65f}, {x + 0.75f, 0.8f, z + 0.65f}, 0.12f);
    s.Of(look.tower).SoftBox({x - 0.5f, 0.5f, z - 0.42f}, {x + 0.5f, look.height, z + 0.42f}, 0.08f);
  }
  if (look.arches)
    s.Add(Gate(look), {x, 0, 0});
  else
    s.Of(look.tower).Box({x - 0.45f, look.height * 0.72f, -1.2f}, {x + 0.45f, look.height - 0.1f, 1.2f});
}

// From one point to the next, with what hangs from it and lamps.
void AddCable(Shape& s, Shape& lamps, const Vector3& from, const Vector3& to, float sag,
              std::string_view color) {
  constexpr int bends = 14;
  std::array<Vector3, bends + 1> points;
  for (int i = 0; i <= bends; ++i) {
    const float share = float(i) / bends, x = engine::Lerp(from.x, to.x, share);
    Vector3& at = points[size_t(i)];
    // A parabola: 0 at both ends and the full sag in the middle. The z of the first point serves
    // for all, so both ends must share it.
    at = {x, engine::Lerp(from.y, to.y, share) - sag * 4 * share * (1 - share), from.z};
    // Hangers can stand at bends 1, 4, 10 and 13. The middle stays free, and so does any place
    // where the cable is within 0.9 of the deck.
    if (i % 3 == 1 && i != bends / 2 && at.y > DeckAt(x) + 0.9f)
      s.Of(color).Cylinder({x, DeckAt(x), at.z}, 0.1f, at.y - DeckAt(x), 6);
    if (i % 2) lamps.Of("#FFE9A8").Ball(at - Vector3{0, 0.2f, 0}, {0.13f, 0.15f, 0.13f}, 6);
  }
  Rope(s, points, 0.2f, color);
}

Shape Bridge(const BridgeLook& look) {
  Shape s, lamps;
  Lake(s, kBridgeEnd, 5);
  Boat(s, {1.8f, 0.1f, 3}, 25);
  AddDeck(s, look);
  for (float x : {-kTowers, kTowers}) AddTower(s, look, x);
  // For towers above 5.8 the sag leaves the middle of the cable at 4.7, which is 2.5 over the deck
  // whatever the height. A tower of 4.2 would give a negative sag, so 0.9 is used and the cable
  // comes down to 3.1.
  const float high = look.height - 0.2f, shore = kBridgeEnd - 1.6f, low = DeckAt(shore) + 0.2f,
              sag = std::max(look.height - kBridgeDeck - 2.7f, 0.9f);  // above heads
  for (float z : {-1.5f, 1.5f}) {
    AddCable(s, lamps, {-shore, low, z}, {-kTowers, high, z}, 0.9f, look.cable);
    AddCable(s, lamps, {-kTowers, high, z}, {kTowers, high, z}, sag, look.cable);
    AddCable(s, lamps, {kTowers, high, z}, {shore, low, z}, 0.9f, look.cable);
  }
  // Comes after all cables, since each of them adds lamps; they are moved away here.
  AddLit(s, std::move(lamps));
  return s;
}

}  // namespace

// The table is built once, on the first call, but a bridge is drawn only when its entry is called.
// Entries that stop after the height have no arches.
const Drawings& Bridges() {
  static const Drawings bridges = {{"Waco_Suspension_Bridge",
                                    [] {
                                      return Bridge({"#D28C70", "#CC9064", "#E2503F", 8, 1});
                                    }},
                                   {"Coronado_Bridge",
                                    [] {
                                      return Bridge({"#7FB2CC", "#6FA3BF", "#7FB2CC", 4.2f});
                                    }},
                                   {"Manhattan_Bridge",
                                    [] {
                                      return Bridge({"#6E9DB8", "#7B8C96", "#6E9DB8", 8.5f});
                                    }},
                                   {"Brooklyn_Bridge",
                                    [] {
                                      return Bridge({"#D9B48C", "#A98660", kIron, 8.5f, 2});
                                    }},
                                   {"Crescent_City_Connection", [] {
                                      return Bridge({kIron, "#7B8C96", kIron, 6.5f});
                                    }}};
  return bridges;
}

}  // namespace content::landmarks
