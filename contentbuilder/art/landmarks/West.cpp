// Landmarks of the cities between the desert and the Pacific.
#include <array>
#include <cmath>
#include <tuple>
#include <utility>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {
namespace {

constexpr std::string_view kAdobe = "#FFF7E8", kTurquoise = "#14A89C";

// A door or a bell below a round arch, on a wall that looks to +z.
void Arch(Shape& s, std::string_view color, const Vector3& foot, float half, float high, float front) {
  // Runs from the two corners at the foot over eleven points of a half circle, in steps of a tenth
  // of pi. The circle's center is at high, so the arch is high + half tall: 3.25 for a half of
  // 1.25 and a high of 2.
  std::vector<Vector2> outline{{-half, 0}, {half, 0}};
  for (int i = 0; i <= 10; ++i)
    outline.push_back({half * std::cos(0.31416f * float(i)), high + half * std::sin(0.31416f * float(i))});
  Shape arch;
  // Prism starts at z = 0 and ends at front, so callers nest arches on one wall by giving the
  // inner one a larger front.
  arch.Of(color).Prism(outline, 0, front);
  s.Add(arch, foot);
}

// With a bell behind each of its four arches, below a dome.
void BellTower(Shape& s, const Vector3& foot) {
  constexpr float half = 1.25f, belfry = 5.6f, top = 8.4f;
  // The tower is built around the origin, because the turns below go around it, and is moved to
  // its foot only at the end.
  Shape tower, side;
  tower.Of(kAdobe).SoftBox({-half, 0, -half}, {half, top, half}, 0.12f);
  // The first entry names its type, as the bare braces after it cannot be deduced without it.
  for (const auto& [high, out] : {std::pair{belfry - 0.3f, 0.18f}, {top, 0.25f}})
    tower.Of("#EBB27E").SoftBox({-half - out, high, -half - out}, {half + out, high + 0.32f, half + out},
                                0.1f);
  Arch(side, "#EBB27E", {0, belfry + 0.15f, half}, 0.86f, 1.2f, 0.08f);
  Arch(side, "#7A4650", {0, belfry + 0.2f, half}, 0.66f, 1.2f, 0.12f);
  // Points are radius and height, and a last radius of 0 closes the top. The axis lies on the face
  // of the dark arch, so only the front half of the bell shows.
  side.Of(kGold).Lathe(
      {0, belfry + 0.5f, half + 0.12f},
      std::array<Vector2, 5>{{{0.5f, 0}, {0.38f, 0.2f}, {0.32f, 0.66f}, {0.17f, 0.86f}, {0, 0.9f}}}, 10);
  Arch(side, "#1F9A8F", {0, 2.7f, half}, 0.42f, 1, 0.08f);
  // One side is drawn, looking to +z, and repeated by quarter turns.
  for (const float turn : {0.f, 90.f, 180.f, 270.f}) tower.Add(side, {}, turn);
  Dome(tower, {0, top + 0.3f, 0}, 1.25f, kTurquoise, 0.35f);
  s.Add(tower, foot);
}

Shape HeardMuseum() {
  Shape s;
  Lawn(s, 19, 13);
  // Body takes the middle of its foot and its size, the roof takes edges: z = -3.2 with a depth of
  // 4 gives -5.2 to -1.2. Whoever moves or resizes one must change the other, and the eave with
  // the height.
  Body(s, {0, 0, -3.2f}, {15, 3.9f, 4}, kAdobe, 1, 9, kPanes);
  TiledHipRoof(s, {.area = {-7.5f, -5.2f, 7.5f, -1.2f},
                   .eave = 3.9f,
                   .rise = 1.7f,
                   .overhang = 0.4f,
                   .material = kTurquoise});
  for (float x : {-6.f, 6.f}) {
    Body(s, {x, 0, 1.2f}, {3, 3.2f, 4.6f}, kAdobe, 1, 2, kPanes);
    TiledHipRoof(s, {.area = {x - 1.5f, -1.1f, x + 1.5f, 3.5f},
                     .eave = 3.2f,
                     .rise = 1.3f,
                     .alongX = false,
                     .overhang = 0.35f,
                     .material = kTurquoise});
  }
  MissionGable(s, {0, 0, 0.1f}, 2.5f, 7.4f, 1.2f);
  // Frame first, then the opening 0.04 further out, for the door and again for the bell above it.
  Arch(s, "#EBB27E", {}, 1.25f, 2, 0.26f);
  Arch(s, "#D9483E", {}, 0.95f, 2, 0.3f);
  Arch(s, "#EBB27E", {0, 4.1f, 0}, 0.86f, 0.9f, 0.26f);
  Arch(s, "#7A4650", {0, 4.2f, 0}, 0.64f, 0.9f, 0.3f);
  s.Of(kGold).Lathe(
      {0, 4.35f, 0.4f},
      std::array<Vector2, 5>{{{0.52f, 0}, {0.4f, 0.22f}, {0.33f, 0.66f}, {0.18f, 0.86f}, {0, 0.9f}}}, 12);
  for (float x : {-3.5f, 3.5f}) BellTower(s, {x, 0, -0.7f});
  Fountain(s, {0, 0, 2.6f});
  for (float x : {-3.f, 3.4f}) s.Add(land::Tree("cactus", unsigned(x + 9)), {x, 0, 4.2f});
  return s;
}

Shape SkySong() {
  Shape s;
  Lawn(s, 18, 13);
  for (float x : {-5.5f, 5.5f}) {
    Body(s, {x, 0, -3}, {6, 4.6f, 4.5f}, "#FFD9A8", 2, 4);
    // The shades reach 0.4 or more past the walls. The upper one hides the top of the wall at 4.6
    // and ends at 4.8, where the bushes stand.
    for (float y : {2.2f, 4.5f})  // each floor has its sunshade
      s.Of(y > 3 ? "#E8835A" : "#2FA79B").SoftBox({x - 3.4f, y, -5.7f}, {x + 3.4f, y + 0.3f, -0.3f}, 0.1f);
    for (float side : {-1.6f, 1.6f}) s.Add(land::Bush(unsigned(x + 9), 0.9f), {x + side, 4.8f, -3});
  }
  // Sails over the court, each hung from its mast.
  for (int i = 0; i < 4; ++i) {
    // Sails 2.1 in radius hang from masts only 3.6 apart, so they overlap when seen from above.
    // Every second one stands 1.4 further forward and hangs 0.5 higher, and so its rim passes over
    // its neighbor, which has risen only 0.2 there.
    const Vector3 mast{-5.4f + 3.6f * float(i), 0, i % 2 ? 3.2f : 1.8f};
    const float low = 2.5f + 0.5f * float(i % 2);
    // Ends 0.3 above the tip of the sail, and is thick enough to fill the hole of 0.08 there.
    s.Of(kIron).Cylinder(mast, 0.1f, low + 3.5f, 6);
    s.Of(i % 2 ? "#FFFDF6" : "#FFEBCB")
        .Lathe(
            mast + Vector3{0, low, 0},
            std::array<Vector2, 5>{{{2.1f, 0}, {1.35f, 0.45f}, {0.75f, 1.15f}, {0.32f, 2.1f}, {0.08f, 3.2f}}},
            16);
  }
  return s;
}

// As settlers had them: white cloth over hoops, on four large wheels. It rolls towards +z.
void CoveredWagon(Shape& s, const Vector3& at, float turn) {
  // Both are halves: the bed is 1.9 wide and 3.8 long.
  constexpr float half = 0.95f, length = 1.9f;
  constexpr int bends = 10;
  Shape wagon;
  wagon.Of("#3F86B4").SoftBox({-half, 0.75f, -length}, {half, 1.45f, length}, 0.1f);
  // Goes from the left edge (bend 0) over the top at y = 3 (bend 5) to the right edge (bend 10).
  // It starts at 1.4, below the rim of the bed at 1.45, and a little outside it, so the cloth
  // hangs over the sides.
  auto Hoop = [&](int bend, float z) {
    const float angle = 3.1416f * float(bend) / bends;
    return Vector3{-1.1f * half * std::cos(angle), 1.4f + 1.6f * std::sin(angle), z};
  };
  constexpr std::array<float, 5> hoops = {-2.25f, -1.1f, 0, 1.1f, 2.25f};
  // Between five hoops lie four strips of cloth, in alternating shades. The last argument is the
  // way a face looks: from a line at height 1.2 inside the wagon out to the hoop.
  for (size_t i = 1; i < hoops.size(); ++i)
    for (int bend = 0; bend < bends; ++bend)
      FaceToward(wagon.Of(i % 2 ? "#FFFDF6" : "#F6E9D2"),
                 {Hoop(bend, hoops[i - 1]), Hoop(bend + 1, hoops[i - 1]), Hoop(bend + 1, hoops[i]),
                  Hoop(bend, hoops[i])},
                 Hoop(bend, 0) - Vector3{0, 1.2f, 0});
  // Fills the wagon below the cloth, a little smaller so that it does not break through. It ends
  // at 2 where the cloth ends at 2.25, which leaves a hood at both ends.
  std::vector<Vector2> end;
  for (int bend = 0; bend <= bends; ++bend) end.push_back({Hoop(bend, 0).x * 0.94f, Hoop(bend, 0).y - 0.06f});
  wagon.Of("#8A6244").Prism(end, -2, 2);
  for (float z : {-1.2f, 1.2f})
    for (float side : {-1.f, 1.f}) {
      // Tire, disc and hub are flat balls, each smaller than the last and set further out, so all
      // three show. The center is as high as the wheel's radius, which puts it on the ground.
      const float x = side * (half + 0.14f);
      wagon.Of("#D9503F").Ball({x, 0.72f, z}, {0.1f, 0.72f, 0.72f}, 14);
      wagon.Of("#FFE2A8").Ball({x + 0.06f * side, 0.72f, z}, {0.08f, 0.5f, 0.5f}, 12);
      wagon.Of("#D9503F").Ball({x + 0.12f * side, 0.72f, z}, {0.08f, 0.2f, 0.2f}, 8);
    }
  s.Add(wagon, at, turn);
}

Shape HeritageMonument() {
  Shape s;
  Lawn(s, 17, 11);
  constexpr std::string_view granite = "#F6E2C0", joint = "#C99C74", bronze = "#2F7F78";
  auto Block = [&](const Vector3& low, const Vector3& high) {  // of large stones
    s.Of(granite).SoftBox(low, high, 0.1f);
    // A joint every 0.95, but none within 0.3 of the top, where a sliver of stone would remain.
    // From 0.9 to 2.6 there is one, at 1.85; the pillar up to 8.4 has seven.
    for (float y = low.y + 0.95f; y < high.y - 0.3f; y += 0.95f)
      s.Of(joint).Box({low.x - 0.02f, y, low.z - 0.02f}, {high.x + 0.02f, y + 0.09f, high.z + 0.02f});
  };
  for (int step = 0; step < 3; ++step) {
    // Each step is 0.6 narrower on every side than the one below. The third ends at 0.9, where the
    // blocks begin.
    const float more = 0.6f * float(2 - step), high = 0.3f * float(step);
    s.Of(step % 2 ? granite : "#E0AE82")
        .Box({-6.6f - more, high, -1.9f - more}, {6.6f + more, high + 0.3f, 1.9f + more});
  }
  for (float side : {-1.f, 1.f}) {
    Block({side * 3.9f - 2.1f, 0.9f, -1.2f}, {side * 3.9f + 2.1f, 2.6f, 1.2f});
    // Runs through the block and stands out 0.1 on both faces.
    s.Of(bronze).SoftBox({side * 3.9f - 1.6f, 1.25f, -1.3f}, {side * 3.9f + 1.6f, 2.25f, 1.3f}, 0.05f);
    for (float x : {2.9f, 4.9f}) Statue(s, {side * x, 2.6f, 0}, 3.3f, bronze);
    s.Add(land::FlowersFromAfar(side > 0 ? 0 : 1, 5, 1.2f), {side * 4.6f, 0, 4.1f});
  }
  Block({-1.6f, 0.9f, -1.6f}, {1.6f, 8.4f, 1.6f});
  s.Of("#E0694F").SoftBox({-2, 8.4f, -2}, {2, 8.9f, 2}, 0.12f);
  s.Of(kGold).SoftBox({-1.8f, 8.85f, -1.8f}, {1.8f, 9.1f, 1.8f}, 0.08f);
  s.Of(kGold).Ball({0, 6, 1.6f}, {0.85f, 0.85f, 0.2f}, 14);
  // On top of the golden slab, which ends at 9.1. The one in front is the largest.
  for (const auto& [x, z] : {std::pair{-0.9f, -0.5f}, {0, 0.7f}, {0.9f, -0.5f}})
    Statue(s, {x, 9.1f, z}, z > 0 ? 4 : 3.2f, bronze);
  CoveredWagon(s, {0.4f, 0, 5.4f}, 78);
  for (float x : {-8.f, 8.f}) s.Add(land::Tree("pine", unsigned(x + 20), 7), {x, 0, -3.5f}, 0, 0.9f);
  return s;
}

Shape Carrier() {
  Shape ship;
  // The deck seen from above, with the bow at +x; its y becomes the ship's z.
  constexpr std::array<Vector2, 9> outline = {{{-9.2f, -1.8f},
                                               {-8.6f, -2.3f},
                                               {5, -2.3f},
                                               {8, -1.5f},
                                               {9.8f, 0},
                                               {8, 1.5f},
                                               {5, 2.3f},
                                               {-8.6f, 2.3f},
                                               {-9.2f, 1.8f}}};
  for (const auto& [color, low, high, wide] : {std::tuple{"#E9624D", 0.f, 0.6f, 0.84f},
                                               {"#3F7FA6", 0.6f, 1.9f, 0.9f},
                                               {"#FFFDF6", 1.9f, 2.3f, 1.f},
                                               {"#C9A77C", 2.3f, 2.4f, 0.96f}}) {
    Shape layer;
    // The quarter turn around x that lays the outline flat makes z into -y. Hence the swapped
    // signs: the layer from 0.6 to 1.9 is drawn from -1.9 to -0.6. Only the outline is scaled, so
    // heights stay as listed.
    layer.Of(color).Prism(outline, -high, -low);
    ship.Add(layer, engine::Placement({}, engine::Quaternion::FromEuler({90, 0, 0}), {wide, wide, 1}));
  }
  for (float x = -7.4f; x < 6; x += 1.9f) ship.Of("#FFFDF6").Box({x, 2.4f, 0.5f}, {x + 1.1f, 2.42f, 0.75f});
  // Through the whole hull, which is 2.3 * 0.9 = 2.07 wide to each side here, so 0.05 shows. The
  // last one ends at x = 4, before the hull narrows at 4.5.
  for (float x = -7; x < 5; x += 1.5f)  // portholes
    ship.Of("#FFE9A8").Box({x, 1.1f, -2.12f}, {x + 0.5f, 1.55f, 2.12f});
  Body(ship, {1, 2.4f, -1.1f}, {5.4f, 1.5f, 1.8f}, "#FFFDF6", 1, 6);
  Body(ship, {1.8f, 3.9f, -1.1f}, {3, 1.3f, 1.5f}, "#FFFDF6", 1, 4);
  ship.Of("#E9624D").Cylinder({-0.6f, 3.9f, -1.1f}, 0.6f, 1.9f, 10);
  // The bands need a larger radius than the funnel's 0.6, or they would vanish inside it.
  ship.Of("#FFFDF6").Cylinder({-0.6f, 4.7f, -1.1f}, 0.63f, 0.45f, 10);
  ship.Of(kIron).Cylinder({-0.6f, 5.8f, -1.1f}, 0.64f, 0.3f, 10);
  ship.Of(kIron).Cylinder({2.2f, 5.2f, -1.1f}, 0.1f, 2.2f, 6);
  for (float x : {-7.2f, -4.7f, 6.4f}) Plane(ship, {x, 2.4f, x > 0 ? 0 : -0.5f}, 40);
  return ship;
}

void AddLighthouse(Shape& s, const Vector3& light) {
  for (int i = 0; i < 4; ++i) {
    // Each ring narrows by 0.09 to the width at which the next one starts, so the stripes join
    // without a step. Four of 0.9 reach 3.6, the foot of the lamp.
    const float wide = 0.75f - 0.09f * float(i), low = 0.9f * float(i);
    s.Of(i % 2 ? "#FFFDF6" : "#E9624D")
        .Lathe(light, std::array<Vector2, 2>{{{wide, low}, {wide - 0.09f, low + 0.9f}}}, 10);
  }
  s.Of("#FFE9A8").Cylinder(light + Vector3{0, 3.6f, 0}, 0.3f, 0.6f, 8);
  s.Of("#E9624D").Lathe(light, std::array<Vector2, 2>{{{0.5f, 4.2f}, {0, 4.8f}}}, 10);
}

Shape MuseumShip() {
  Shape s;
  Lake(s, 11.4f, 8.4f);
  s.Add(Carrier(), {0, 0, -3.4f}, 0, 0.8f);
  s.Of("#B98152").Box({4.2f, 0.3f, 1.4f}, {5.4f, 0.55f, 7.6f});  // a jetty
  // The posts go through the planks and stand out 0.35 above them.
  for (float z : {1.5f, 4.2f}) s.Of("#8A6244").Box({4.6f, 0, z}, {5, 0.9f, z + 0.4f});
  Boat(s, {1.8f, 0.1f, 3.8f}, 80);
  Boat(s, {7.8f, 0.1f, 2.8f}, 110);
  Boat(s, {-5, 0.1f, 2.6f}, 15);
  AddLighthouse(s, {-8.6f, 0.1f, 5.6f});
  return s;
}

// Round parts use it as their axis. What Around repeats is built at the origin instead and moved
// here.
constexpr Vector3 kTower{6.5f, 0, 0.5f};  // of the hotel
constexpr std::string_view kHotelTiles = "#E9624D";

// Shared by the walls, bands and main roof, so that their corners lie above each other.
constexpr int kTowerSides = 20;

void Around(Shape& s, int count, const Shape& what) {
  // Expects a part that looks to +z at its distance from the axis. The half step keeps the very
  // front free: ten copies stand at 18, 54 and so on up to 342 degrees.
  for (int i = 0; i < count; ++i) s.Add(what, kTower, 360 * (float(i) + 0.5f) / float(count));
}

// Bands like a cake's, tall windows, and a gallery below the roof.
void AddTowerWalls(Shape& s) {
  constexpr int windows = 10;
  // Ends at 5.4, a little above the foot of the roof at 5.3, so no gap opens between them.
  s.Of(kMarble).Lathe(kTower, std::array<Vector2, 2>{{{2.8f, 0}, {2.8f, 5.4f}}}, kTowerSides);
  s.Of(kStone).Lathe(kTower, std::array<Vector2, 3>{{{2.95f, 0}, {2.95f, 0.45f}, {2.8f, 0.45f}}},
                     kTowerSides);
  Shape frames, panes, post;
  for (float y : {0.75f, 2.35f}) {
    // The frame is 0.11 larger all around and lies 0.03 behind its pane; both are in front of the
    // wall at 2.8. Panes go to a shape of their own because AddLit takes the glowing parts.
    for (const auto& [shape, color, more, away] :
         {std::tuple{&frames, std::string_view("#E98F5C"), 0.11f, 2.84f}, {&panes, kLit, 0.f, 2.87f}}) {
      const float wide = 0.4f + more, low = y - more, high = y + 1 + more;
      FaceToward(shape->Of(color),
                 {{-wide, low, away}, {wide, low, away}, {wide, high, away}, {-wide, high, away}}, {0, 0, 1});
    }
    frames.Of(kHotelTiles).Box({-0.6f, y + 1.08f, 2.8f}, {0.6f, y + 1.24f, 3.1f});
  }
  FaceToward(panes.Of(kLit), {{-0.5f, 4, 2.83f}, {0.5f, 4, 2.83f}, {0.5f, 5.2f, 2.83f}, {-0.5f, 5.2f, 2.83f}},
             {0, 0, 1});
  post.Of(kTrim).Box({-0.1f, 3.7f, 3.2f}, {0.1f, 5.3f, 3.4f});
  Around(s, windows, frames);
  // Half a step further, 18 degrees, puts the posts between the windows.
  Around(s, windows, post.Moved({}, 180.f / windows));
  Shape lit;
  Around(lit, windows, panes);
  AddLit(s, std::move(lit));
  // Both profiles begin and end at the wall. The upper band reaches out to 3.5 and is the
  // gallery's floor: the posts stand in it at 3.2 to 3.4, and the rail runs just outside them.
  for (const auto& [y, out] : {std::pair{1.98f, 0.2f}, {3.6f, 0.7f}})
    s.Of(kTrim).Lathe(
        kTower + Vector3{0, y, 0},
        std::array<Vector2, 4>{{{2.8f, 0}, {2.8f + out, 0.04f}, {2.8f + out, 0.2f}, {2.8f, 0.24f}}},
        kTowerSides);
  s.Of(kTrim).Lathe(kTower + Vector3{0, 4.2f, 0}, std::array<Vector2, 2>{{{3.42f, 0}, {3.42f, 0.18f}}},
                    kTowerSides);
}

// Dormers all around, and a lantern on its top.
void AddTowerRoof(Shape& s) {
  // The lantern starts below the upper edge of the main roof, which ends at foot + 3.4, so its own
  // foot is hidden.
  constexpr float foot = 5.3f, lantern = foot + 3.05f;
  s.Of(kHotelTiles)
      .Lathe(
          kTower + Vector3{0, foot, 0},
          std::array<Vector2, 5>{{{3.75f, -0.15f}, {3.1f, 0.45f}, {2.2f, 1.6f}, {1.5f, 2.6f}, {1.1f, 3.4f}}},
          kTowerSides);
  s.Of(kTrim).Lathe(kTower + Vector3{0, foot, 0},
                    std::array<Vector2, 3>{{{3.4f, -0.3f}, {3.82f, -0.28f}, {3.82f, -0.08f}}}, kTowerSides);
  Shape dormer, window;
  // The back lies inside the roof, which is still over 2 in radius at the top of this box. Only
  // the front comes out of the slope.
  dormer.Of(kMarble).Box({-0.62f, foot + 0.4f, 1}, {0.62f, foot + 1.75f, 2.95f});
  Window(window, {0.7f, 0.75f, 0.4f, 1}, kTrim, true);
  dormer.Add(window, {0, foot + 0.35f, 2.95f});
  Pyramid(dormer, {0, foot + 1.75f, 2.2f}, 1.7f, 2, 1.15f, "#F07A5A");
  Around(s, 6, dormer);
  s.Of(kMarble).Cylinder(kTower + Vector3{0, lantern, 0}, 0.85f, 1.3f, 12);
  Shape panes, pane;
  // Just outside the lantern's wall of 0.85.
  FaceToward(pane.Of(kLit),
             {{-0.2f, lantern + 0.25f, 0.88f},
              {0.2f, lantern + 0.25f, 0.88f},
              {0.2f, lantern + 1.1f, 0.88f},
              {-0.2f, lantern + 1.1f, 0.88f}},
             {0, 0, 1});
  Around(panes, 8, pane);
  AddLit(s, std::move(panes));
  s.Of(kTrim).Lathe(kTower + Vector3{0, lantern, 0},
                    std::array<Vector2, 3>{{{1.25f, 0}, {1.25f, 0.2f}, {0.85f, 0.2f}}}, 12);
  s.Of(kHotelTiles)
      .Lathe(kTower + Vector3{0, lantern + 1.25f, 0},
             std::array<Vector2, 4>{{{1.3f, 0}, {0.85f, 0.5f}, {0.35f, 1.1f}, {0, 1.6f}}}, 12);
  // A little below the tip at lantern + 2.85, so that the ball sits over it.
  const float top = lantern + 2.75f;
  s.Of(kGold).Ball(kTower + Vector3{0, top + 0.15f, 0}, {0.2f, 0.2f, 0.2f}, 8);
}

void AddEntrance(Shape& s) {
  s.Of(kTrim).SoftBox({-3.1f, 0, 2}, {0.1f, 0.2f, 4.2f}, 0.06f);
  s.Of(kHotelTiles).Box({-2.2f, 0.2f, 2}, {-0.8f, 0.23f, 4.2f});
  for (float x : {-2.9f, -0.1f}) s.Of(kTrim).Cylinder({x, 0.2f, 3.9f}, 0.13f, 2, 8);
  s.Of("#8A5A3C").Box({-2.2f, 0.2f, 2}, {-0.8f, 1.4f, 2.12f});
  // Two panes of 0.56 leave a strip of the door, 0.08 wide, between them.
  for (float x : {-2.1f, -1.46f}) s.Of(kPanes).Box({x, 0.3f, 2.1f}, {x + 0.56f, 1.3f, 2.15f});
  Shape lit;
  // From x = -7.9 to 4.58, just in front of the columns that CoronadoHotel sets up to z = 2.98.
  for (int i = 0; i < 13; ++i)  // lamps along the eaves
    lit.Of("#FFE9A8").Ball({1.04f * float(i) - 7.9f, 4.3f, 3.02f}, {0.13f, 0.13f, 0.13f}, 5);
  AddLit(s, std::move(lit));
  Pyramid(s, {-1.5f, 2.2f, 3.2f}, 3.6f, 2.2f, 0.8f, kHotelTiles);
  s.Of(kTrim).Box({-3.2f, 2, 2.2f}, {0.2f, 2.22f, 4.2f});
}

Shape CoronadoHotel() {
  Shape s;
  Lawn(s, 20, 12);
  // Covers x from -8 to 5 and z from -4 to 2, the same area as the roof below. Galleries, columns
  // and entrance all start from the front at z = 2 and must move with it.
  Body(s, {-1.5f, 0, -1}, {13, 4.6f, 6}, "#F2B27C", 3, 6, kPanes);
  for (float y : {1.5f, 3.05f}) {  // galleries with a view of the sea
    s.Of(kTrim).SoftBox({-8, y - 0.14f, 2}, {4.6f, y + 0.36f, 2.9f}, 0.06f);
  }
  for (int i = 0; i < 5; ++i) {
    const float x = -7.85f + 3.1f * float(i);
    s.Of(kTrim).Box({x - 0.16f, 0, 2.7f}, {x + 0.16f, 4.5f, 2.98f});
  }
  TiledHipRoof(
      s, {.area = {-8, -4, 5, 2}, .eave = 4.6f, .rise = 2.2f, .overhang = 0.4f, .material = kHotelTiles});
  AddTowerWalls(s);
  AddEntrance(s);
  AddTowerRoof(s);
  for (float x : {-5.5f, -1.5f, 2.5f}) {
    // Stands on the eaves, 0.1 behind the front wall, with its back in the slope of the roof.
    s.Of(kMarble).Box({x - 0.7f, 4.6f, 0.4f}, {x + 0.7f, 5.9f, 1.9f});
    Shape window;
    Window(window, {0.7f, 0.6f, 0.45f, 1}, kTrim, true);
    s.Add(window, {x, 4.6f, 1.9f});
    Pyramid(s, {x, 5.9f, 1.15f}, 1.8f, 1.8f, 1.1f, kHotelTiles);
  }
  s.Add(land::Tree("palm", 11, 7), {-8.5f, 0, 4}, 0, 0.9f);
  return s;
}

Shape MusicMuseum() {
  Shape s;
  Lawn(s, 18, 12);
  // Each ball reaches below the ground, this one by 1.3, so it meets the lawn as a broad dome and
  // not in a point.
  s.Of("#A6588F").Ball({-4.6f, 1.8f, 0}, {3.8f, 3.1f, 3.2f}, 14);
  s.Of("#E0B23F").Ball({0, 2.4f, -0.6f}, {3.4f, 3.6f, 3.0f}, 14);
  s.Of("#6FA8C9").Ball({4.4f, 1.7f, 0.3f}, {3.6f, 2.8f, 3.1f}, 14);
  s.Of("#C9CED1").Ball({1.4f, 1.4f, 2.2f}, {2.4f, 2, 2}, 14);
  s.Of("#D95B4D").Ball({6.8f, 1.1f, 1.8f}, {1.7f, 1.6f, 1.6f}, 14);
  s.Of("#3F4A52").Box({0.4f, 0, 3.8f}, {2.4f, 1.6f, 4.25f});
  for (float x : {-7.5f, -2.5f, 3.4f, 8.2f})  // a train passes on its beam
    s.Of(kStone).Box({x - 0.2f, 0, 4.9f}, {x + 0.2f, 2.4f, 5.3f});
  // Overlaps the tops of the posts by 0.1.
  s.Of(kStone).Box({-9, 2.3f, 4.8f}, {9, 2.65f, 5.4f});
  // Cars are 3.1 long and 3.2 apart, which leaves a narrow gap. Stripe and windows go through the
  // car and show 0.03 on both sides.
  for (float x : {-6.6f, -3.4f, -0.2f}) {
    s.Of("#FFFDF6").SoftBox({x, 2.6f, 4.5f}, {x + 3.1f, 4.1f, 5.7f}, 0.2f);
    s.Of("#EE3B37").Box({x + 0.1f, 2.85f, 4.47f}, {x + 3, 3.1f, 5.73f});
    s.Of("#4E7C94").Box({x + 0.35f, 3.3f, 4.47f}, {x + 2.75f, 3.8f, 5.73f});
  }
  return s;
}

Shape MountRainier() {
  Shape s;
  // There is no lawn here; both peaks begin a little below ground level.
  Mountain(s, {0, -0.2f, 0}, 9.5f, 11, 3);
  Mountain(s, {6.5f, -0.2f, 2.5f}, 4.5f, 5, 5);
  return s;
}

}  // namespace

const Drawings& WesternLandmarks() {
  // Built on the first call and kept until the program ends, so the reference stays valid. It
  // holds the functions, not their shapes: nothing is drawn until one of them is called.
  static const Drawings drawings = {{"Heard_Museum", HeardMuseum},
                                    {"ASU_SkySong", SkySong},
                                    {"Heritage_Park_The_Monument", HeritageMonument},
                                    {"USS_Midway_Museum", MuseumShip},
                                    {"Coronado_Hotel", CoronadoHotel},
                                    {"MoPop", MusicMuseum},
                                    {"Mt_Rainier", MountRainier}};
  return drawings;
}

}  // namespace content::landmarks
