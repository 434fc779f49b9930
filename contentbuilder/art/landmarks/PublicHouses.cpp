// The buildings of the square that every city has.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {
namespace {

// Builds the houses on a town's square and the gardens of its parks from boxes, beams and turned
// profiles. The drawing functions lay a lawn, add to one Shape and return it. Houses pass through
// Hall for walls, windows and door, then get a roof whose eave has to suit the height given to
// Hall. Helpers append to the Shape they are handed, and a Box or Beam without Of keeps the colour
// set before it. Market picks its look by style; ClubHouse and ClubHouseSign share ClubHeight, so
// that the sign follows the gable. Fronts look towards +z.
void Awning(Shape& s, float left, float right, float high, float back, float front, std::string_view color) {
  // The stripes share the width evenly, so they end exactly at right: a cloth 3.2 wide gets
  // int(6.4) = 6 stripes of 0.53. Very narrow cloths still get two.
  int stripes = std::max(2, int((right - left) / 0.5f));
  for (int i = 0; i < stripes; ++i) {
    float a = left + (right - left) * float(i) / float(stripes),
          b = left + (right - left) * float(i + 1) / float(stripes);
    std::string_view stripe = i % 2 ? "#FFFDF6" : color;
    // The cloth falls by 0.7 from back to front whatever its depth, so a shallow awning hangs
    // steeper than a deep one.
    Slab(s, {{a, high - 0.7f, front}, {b, high - 0.7f, front}, {b, high, back}, {a, high, back}}, 0.08f,
         stripe, stripe);
  }
}

constexpr float kPlinth = 0.5f;

// The soft darkness on the ground around a building.
void ShadeGround(Shape& ground, const Area& foot, const Color& color) {
  constexpr float height = 0.08f, wide = 1.3f;
  // Four lines in x and four in z make a grid of nine fields, whose middle one is the building's
  // foot and whose outer ones are 1.3 wide.
  const std::array<float, 4> x{foot.left - wide, foot.left, foot.right, foot.right + wide},
      z{foot.back - wide, foot.back, foot.front, foot.front + wide};
  Shape ring;
  ring.Of(color);
  for (size_t i = 0; i < 3; ++i) {
    for (size_t k = 0; k < 3; ++k) {
      // The middle field lies under the house.
      if (i == 1 && k == 1) continue;
      std::vector<Vector3> corners{{x[i], height, z[k]},
                                   {x[i], height, z[k + 1]},
                                   {x[i + 1], height, z[k + 1]},
                                   {x[i + 1], height, z[k]}};
      // Unturned, the first and third corners are (x[i], z[k]) and (x[i + 1], z[k + 1]), which
      // suits fields 0,0 and 2,2. In 0,2 and 2,0 the house's corner lies on the other diagonal, so
      // the list starts one corner later. A cut the wrong way would make the shade at these
      // corners uneven.
      if (i != k) std::ranges::rotate(corners, corners.begin() + 1);  // cut towards the house's corner
      FaceToward(ring, corners, Vector3::Up());
    }
  }
  // The ring was drawn in a single colour, so the loop looks at the first part alone.
  for (Vertex& corner : ring.parts[0].corners) {
    // Corners on the outer border are equal to x[0], x[3], z[0] or z[3] and fail the strict
    // comparison; what remains are the corners at the house.
    bool near = corner.position.x > x[0] && corner.position.x < x[3] && corner.position.z > z[0] &&
                corner.position.z < z[3];
    // Darkened to 68 percent at the wall, while the outer corners keep the ground's colour, so the
    // shade fades out over the ring's width. A ground colour unlike the lawn's would show as a
    // band. The last factor of 1 leaves the opacity alone.
    if (near) corner.color = color * Color{0.68f, 0.68f, 0.68f, 1};
  }
  ground.Add(ring);
}

// Built like the houses around: plinth, corner boards, framed windows. The front door is in the middle.
void Hall(Shape& s, const Area& a, float height, std::string_view color, std::string_view ground,
          std::string_view door) {
  // The parsed colour is dereferenced at once, so ground has to be one that Color::Parse can read.
  ShadeGround(s, a, *Color::Parse(ground));
  // The plinth stands out by 0.12 and the boards by 0.05, so neither shares a plane with the wall.
  const Area foot = a.Grown(0.12f), edge = a.Grown(0.05f);
  s.Of("#A39A8E").Box({foot.left, 0, foot.back}, {foot.right, kPlinth, foot.front});
  s.Of(color).Box({a.left, kPlinth, a.back}, {a.right, height, a.front});
  s.Of(kTrim).Box({edge.left, height - 0.3f, edge.back}, {edge.right, height, edge.front});
  // The right and front boards start 0.3 further in, because x and z are their lower edges. They
  // keep the trim colour of the band above.
  for (float x : {edge.left, edge.right - 0.3f}) {
    for (float z : {edge.back, edge.front - 0.3f}) s.Box({x, kPlinth, z}, {x + 0.3f, height, z + 0.3f});
  }
  // Draws one wall's windows as if it looked to +z around x = 0, then turns and moves them
  // together. Length is the width for front and back, but the depth for the two sides.
  auto Side = [&](float length, const Vector3& middle, float turn) {
    Shape side;
    // About one window for 2.1 units and at least one. A wall of 12 gets int(5.7) = 5, with their
    // middles at -4.8, -2.4, 0, 2.4 and 4.8.
    int count = std::max(1, int(length / 2.1f));
    // A row needs more than two units up to the top of the wall. A height of 4.1 gives one row at
    // 0.5; a height of 6 gives two, at 0.5 and 3.2, since 5.9 is no longer below 4.
    for (float floor = kPlinth; floor < height - 2; floor += 2.7f) {
      for (int i = 0; i < count; ++i) {
        float x = length * ((float(i) + 0.5f) / float(count) - 0.5f);
        // Leaves room for the door, in the lowest row of the front alone. The comparison with
        // kPlinth is exact because the loop starts from that very value. Of the five windows
        // above, the one at 0 falls out.
        if (turn == 0 && floor == kPlinth && std::abs(x) < 1.2f) continue;
        Shape window;
        Window(window, {1.05f, 1.45f, 0.75f, 1}, kTrim, true);
        window.Of(kTrim).Box({-0.75f, 0.6f, 0}, {0.75f, 0.72f, 0.16f});
        side.Add(window, {x, floor, 0});
      }
    }
    s.Add(side, middle, turn);
  };
  Side(a.Width(), {a.MiddleX(), 0, a.front}, 0);
  Side(a.Width(), {a.MiddleX(), 0, a.back}, 180);
  Side(a.Depth(), {a.right, 0, a.MiddleZ()}, 90);
  Side(a.Depth(), {a.left, 0, a.MiddleZ()}, 270);
  float x = a.MiddleX(), top = kPlinth + kDoorHeight;
  // Frame, door and knob reach 0.12, 0.18 and further out from the wall, so the later ones stay
  // visible before the earlier. The steps begin where the frame ends and climb to the plinth.
  s.Of(kTrim).Box({x - 0.95f, kPlinth, a.front}, {x + 0.95f, top + 0.2f, a.front + 0.12f});
  s.Of(door).Box({x - 0.75f, kPlinth, a.front}, {x + 0.75f, top, a.front + 0.18f});
  s.Of(kGold).Ball({x + 0.5f, kPlinth + 1, a.front + 0.22f}, {0.09f, 0.09f, 0.09f}, 5);
  Steps(s, {x, kPlinth, a.front + 0.12f}, 2.4f, kPlinth, "#CFC6B8");
}

void Star(Shape& s, const Vector3& at, float size) {
  for (int i = 0; i < 5; ++i) {
    // Five rays a fifth of a turn apart, 1.2566 in radians, the first one straight up because of
    // the added quarter turn. The star lies flat in x and y and looks along z.
    float angle = float(i) * 1.2566f + 1.5708f;
    s.Of(kGold).Beam(at, at + Vector3{std::cos(angle), std::sin(angle), 0} * size, size * 0.5f, size * 0.4f);
  }
}

// Chooses the branch in Market. Porch changes more than the roof: the hall becomes 6 high, gets a
// balcony and loses its awning.
enum class Top { Gable, Steep, Curved, Flat, Porch };

// How a land builds its market, and what it hangs over the stalls.
struct MarketLook {
  std::string_view wall, trim, door;
  Top top = Top::Gable;
  // Hangs along the hall's front; Market leaves it out for Top::Porch.
  std::string_view awning;
  // One for each stall, from left to right.
  std::array<std::string_view, 3> cloths;
};

// The table is built on the first call and lives until the program ends, so the reference stays
// good. An unknown style makes at() throw std::out_of_range.
const MarketLook& LookOfMarket(std::string_view style) {
  static const std::map<std::string_view, MarketLook> looks = {
      {"wood", {"#FFE6B0", kTrim, "#1FB0A2", Top::Gable, "#FF6F5E", {"#FFCB3D", "#1FB0A2", "#FF6F5E"}}},
      {"adobe", {"#F2CF98", "#FFEBCB", "#2F8F95", Top::Flat, "#F0705A", {"#F0705A", "#FFC93A", "#F0705A"}}},
      {"logs", {"#D6995C", "#FFF1DA", "#D9482F", Top::Steep, "#D9482F", {"#D9482F", "#3F9A5C", "#FFCB3D"}}},
      {"bricks", {"#E07F62", kTrim, "#2F6FA8", Top::Gable, "#2E9FF0", {"#2E9FF0", "#FFCB3D", "#FF6F5E"}}},
      {"pastel", {"#8FE0D2", "#FFFFFF", "#FF6F5E", Top::Gable, "#2E9FF0", {"#FF8FA8", "#2E9FF0", "#FFCB3D"}}},
      {"creole", {"#FFA9BE", "#FFFFFF", "#2C8C62", Top::Porch, "#8A5AC8", {"#8A5AC8", "#2FA56A", "#FFC93A"}}},
      {"british",
       {"#C85F4A", "#FFF6E4", "#2B5C9E", Top::Steep, "#2B5C9E", {"#D93A36", "#2B5C9E", "#D93A36"}}},
      {"riviera",
       {"#FFE7B4", "#FFFFFF", "#2E7FB8", Top::Gable, "#2E7FB8", {"#2E7FB8", "#FFC93A", "#2E7FB8"}}},
      {"hansa", {"#C96A4E", "#FFEBCB", "#2F7F6A", Top::Steep, "#2F8F78", {"#2F8F78", "#FFCB3D", "#D9523A"}}},
      {"nordic", {"#E0412B", "#FFFFFF", "#2F5F96", Top::Steep, "#2F5F96", {"#E0412B", "#2F5F96", "#FFC23C"}}},
      {"japan", {"#FFF0D6", "#7A3B2C", "#C43A2A", Top::Curved, "#D8402E", {"#D8402E", "#34507E", "#D8402E"}}},
      {"snow", {"#A9D4F0", "#FFFFFF", "#E4523E", Top::Steep, "#E4523E", {"#E4523E", "#2E8FD0", "#FFCB3D"}}}};
  return looks.at(style);
}

void Stalls(Shape& s, const MarketLook& look) {
  constexpr std::array<std::string_view, 4> goods = {"#E9644F", "#8FB94A", "#F5B83D", "#A9709E"};
  for (int stall = 0; stall < 3; ++stall) {
    float x = -4.8f + 4.8f * float(stall);
    // The posts end just under the cloth: at z = 4.9 it has come down to 2.9 - 0.7 * 1.9 / 2.3 =
    // 2.32, and they are 2.3 high.
    for (float px : {-1.3f, 1.3f}) {
      for (float pz : {3.2f, 4.9f})
        s.Of("#D99F62").Box({x + px - 0.09f, 0, pz - 0.09f}, {x + px + 0.09f, 2.3f, pz + 0.09f});
    }
    Awning(s, x - 1.5f, x + 1.5f, 2.9f, 3, 5.3f, look.cloths[size_t(stall)]);
    s.Of("#D99F62").SoftBox({x - 1.2f, 0.3f, 3.8f}, {x + 1.2f, 0.95f, 4.8f}, 0.04f);
    // Six goods in a zigzag of two rows. Adding the stall's number shifts the colours, so the
    // first stall begins with goods[0] and the second with goods[1].
    for (int i = 0; i < 6; ++i) {
      s.Of(goods[size_t(i + stall) % 4])
          .Ball({x - 0.95f + 0.38f * float(i), 1.05f, 4.15f + 0.3f * float(i % 2)}, {0.2f, 0.18f, 0.2f}, 5);
    }
  }
}

// Meant for a hall with its eave at 4.1 and its front at z = 0, as Market has it for gabled roofs;
// foot is written out here and has to follow if that height changes. The dormers' ridge, 5.3 +
// 0.85 = 6.15, stays below the lowest main ridge, 4.1 + 2.3 = 6.4, so they run into the slope.
void MarketDormers(Shape& s, std::string_view wall, const std::string& tiles) {
  for (float x : {-3.f, 3.f}) {
    const Area dormer{x - 1.15f, -2.4f, x + 1.15f, -0.1f};
    constexpr float foot = 4.1f, eave = 5.3f;
    s.Of(wall).Box({dormer.left, foot, dormer.back}, {dormer.right, eave, dormer.front});
    GableRoof(s, s,
              {.area = dormer,
               .eave = eave,
               .rise = 0.85f,
               .alongX = false,
               .overhang = 0.25f,
               .gableOverhang = 0.3f,
               .gable = wall,
               .material = tiles});
    Shape window;
    Window(window, {1.1f, 0.75f, 0.5f, 1}, kTrim, true);
    s.Add(window, {x, foot, dormer.front});
  }
}

// A stepped front with a bell, and the ends of beams in the wall.
void MissionFront(Shape& s, const Area& hall, float height, const MarketLook& look) {
  // Three blocks that start at the same height, narrower as they get higher. Where they overlap,
  // only the ends of the wider ones show, as steps.
  for (const auto& [half, top] : {std::pair{3.f, 1.2f}, {2.f, 2.1f}, {1.f, 2.9f}})
    s.Of(look.wall).SoftBox({-half, height, hall.front - 0.3f}, {half, height + top, hall.front + 0.25f},
                            0.12f);
  s.Of(look.trim).Lathe({0, height + 1.1f, hall.front + 0.3f},
                        std::array<Vector2, 3>{{{0.5f, 0}, {0.42f, 0.5f}, {0, 0.8f}}}, 9);
  // The ends of nine beams for a hall from -6 to 6, at -5.2, -3.9 and so on up to 5.2.
  for (float x = hall.left + 0.8f; x < hall.right; x += 1.3f)
    s.Of("#8C5636").Beam({x, height - 0.55f, hall.front}, {x, height - 0.55f, hall.front + 0.65f}, 0.24f,
                         0.24f);
}

// A balcony of cast iron all along the front.
void IronPorch(Shape& s, const Area& hall, float height) {
  // The height handed in is that of the balcony's floor, not of the hall, which goes on above it.
  constexpr float deep = 2.2f;
  constexpr std::string_view iron = "#3A6660";
  s.Of("#FFF3DC").Box({hall.left - 0.3f, height - 0.2f, hall.front},
                      {hall.right + 0.3f, height, hall.front + deep});
  // Posts at the quarters of the front, five in all. The extra 0.1 keeps the last one if adding up
  // the quarters ends slightly beyond the edge.
  for (float x = hall.left; x <= hall.right + 0.1f; x += hall.Width() / 4)
    PorchPost(s, {x, 0, hall.front + deep - 0.2f}, height - 0.2f, Post::Round, iron, true);
  Railing(s, {hall.left - 0.2f, height, hall.front + deep - 0.1f},
          {hall.right + 0.2f, height, hall.front + deep - 0.1f}, iron, false);
  // The added 20 keeps the seed above zero, as a negative float must not be turned into an
  // unsigned, and boxes at different x get different seeds.
  for (float x = hall.left + 1; x < hall.right; x += 2.5f)
    s.Add(land::Flowers(unsigned(x + 20), 1.6f, 0.5f), {x, height + 0.1f, hall.front + deep - 0.5f});
}

// With ducks around a fountain.
void AddPond(Shape& s) {
  s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{5.2f, 0.06f}, {5, 0.16f}, {4.8f, 0.1f}}}, 15);
  // Reaches to 4.9, under the rim that ends at 4.8 on the same height, so no gap opens between
  // them.
  s.Of(kWater).Lathe({}, std::array<Vector2, 2>{{{4.9f, 0.1f}, {0, 0.1f}}}, 15);
  Fountain(s, {0, 0, 0});
  for (int i = 0; i < 4; ++i) {
    // Steps of 1.7 radians don't divide the circle evenly: the ducks sit at 0, 1.7, 3.4 and 5.1,
    // with a smaller gap after the last. Their heads all point to +x.
    const float angle = float(i) * 1.7f, x = std::cos(angle) * 3.3f, z = std::sin(angle) * 3.3f;
    s.Of("#FFFDF6").Ball({x, 0.22f, z}, {0.26f, 0.16f, 0.2f}, 7);
    s.Of("#F5B83D").Ball({x + 0.24f, 0.42f, z}, {0.11f, 0.11f, 0.11f}, 6);
  }
}

// Swings, and a slide from a small tower.
void AddPlayground(Shape& s) {
  s.Of("#EBD9A8").Lathe({}, std::array<Vector2, 2>{{{6.4f, 0.09f}, {0, 0.09f}}}, 14);
  // Two pairs of legs that lean together at z = 0, where the bar across rests on them at 2.6.
  for (float x : {-3.4f, -0.6f})
    for (float z : {-0.9f, 0.9f}) s.Of("#2BA59A").Beam({x, 0, z}, {x, 2.6f, 0}, 0.13f, 0.13f);
  s.Beam({-3.5f, 2.6f, 0}, {-0.5f, 2.6f, 0}, 0.13f, 0.13f);
  for (float x : {-2.7f, -1.4f}) {
    for (float d : {-0.25f, 0.25f}) s.Of(kIron).Beam({x + d, 0.7f, 0}, {x + d, 2.6f, 0}, 0.03f, 0.03f);
    s.Of("#F2786B").Box({x - 0.3f, 0.64f, -0.15f}, {x + 0.3f, 0.72f, 0.15f});
  }
  for (float x : {1.4f, 2.8f})
    for (float z : {-0.7f, 0.7f})
      s.Of("#B98152").Box({x - 0.08f, 0, z - 0.08f}, {x + 0.08f, 2.9f, z + 0.08f});
  s.Of("#F5B83D").Box({1.3f, 1.5f, -0.8f}, {2.9f, 1.62f, 0.8f});
  Pyramid(s, {2.1f, 2.9f, 0}, 2.1f, 2.1f, 0.9f, "#F2786B");
  // Starts at the platform's front edge, z = 0.8, just below its upper side, and ends 0.2 above
  // the ground.
  Slab(s, {{1.7f, 1.6f, 0.8f}, {2.5f, 1.6f, 0.8f}, {2.5f, 0.2f, 3.6f}, {1.7f, 0.2f, 3.6f}}, 0.1f, "#559FCB",
       "#397AA2");
}

void AddBandStand(Shape& s) {
  s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{3.3f, 0}, {3.3f, 0.6f}, {0, 0.6f}}}, 8);
  for (int i = 0; i < 8; ++i) {
    // An eighth of a turn for each column. At 2.8 from the middle they still stand on the floor,
    // whose eight straight sides come as near as 3.3 * cos(22.5°) = 3.05.
    const float angle = float(i) * 0.785f;
    s.Of(kMarble).Cylinder({std::cos(angle) * 2.8f, 0.6f, std::sin(angle) * 2.8f}, 0.11f, 2.7f, 6);
  }
  s.Of(kMarble).Lathe({0, 3.2f, 0}, std::array<Vector2, 3>{{{0, 0}, {3.4f, 0}, {3.4f, 0.25f}}}, 8);
  s.Of("#2BA59A").Lathe({0, 3.4f, 0}, std::array<Vector2, 3>{{{3.6f, 0}, {1.2f, 1.2f}, {0, 2.1f}}}, 8);
  s.Of(kGold).Ball({0, 5.6f, 0}, {0.16f, 0.24f, 0.16f}, 8);
}

void AddRoseBeds(Shape& s) {
  for (float x : {-4.2f, 0.f, 4.2f})
    for (float z : {-4.4f, 0.f, 4.4f})
      s.Add(land::FlowersFromAfar(unsigned(x * 3 + z + 40), 2.9f, 2.6f), {x, 0.05f, z});
}

// From the third look on the house has two floors: 6.3 leaves room for Hall's second row of
// windows, 3.7 does not.
float ClubHeight(int look) {
  return look < 2 ? 3.7f : 6.3f;
}

}  // namespace

Shape Market(std::string_view style) {
  constexpr std::string_view ground = "#DCCDAE";
  const MarketLook& look = LookOfMarket(style);
  const std::string tiles = fmt::format("art/shingles_market_{}", style);
  const bool isPorch = look.top == Top::Porch;
  const Area hall{-6, -5.2f, 6, 0};
  // For a porch this is the balcony's floor; the hall itself is then drawn 6 high, and the roof's
  // eave is raised to match further down.
  const float height = isPorch ? 3.3f : 4.1f;
  Shape s;
  Lawn(s, 17, 14, land::kPlazaStones);
  Hall(s, hall, isPorch ? 6 : height, look.wall, ground, look.door);
  // What the roofs have in common. The branches below change single fields before they draw, so a
  // change after the call would have no effect.
  Roof roof{.area = hall,
            .eave = height,
            .rise = 2.3f,
            .overhang = 0.7f,
            .gableOverhang = 0.6f,
            .gable = look.wall,
            .trim = look.trim,
            .material = tiles};
  switch (look.top) {
    case Top::Gable:
      GableRoof(s, s, roof);
      MarketDormers(s, look.wall, tiles);
      break;
    case Top::Steep:
      roof.rise = 3.6f;
      GableRoof(s, s, roof);
      MarketDormers(s, look.wall, tiles);
      break;
    case Top::Curved:
      roof.overhang = 1.3f, roof.rise = 2.9f;
      CurvedRoof(s, roof, true);
      break;
    case Top::Flat:
      roof.overhang = 0.1f, roof.trim = look.wall;
      FlatRoof(s, roof, 0.6f);
      MissionFront(s, hall, height, look);
      break;
    case Top::Porch:
      roof.eave = 6, roof.rise = 2;
      HipRoof(s, roof);
      IronPorch(s, hall, height);
      break;
  }
  // A porch already covers the front. Elsewhere the cloth begins 0.1 before the wall, over the
  // door.
  if (!isPorch) Awning(s, -5.8f, 5.8f, 3.6f, 0.1f, 1.8f, look.awning);
  Stalls(s, look);
  return s;
}

Shape HeartsHouse() {
  Shape s;
  constexpr std::string_view wall = "#FFE9D2";
  Lawn(s, 13, 12);
  Area hall{-4, -3.5f, 4, 2.5f};
  Hall(s, hall, 4, wall, kGrass, "#FF6F5E");
  HipRoof(s, {.area = hall, .eave = 4, .rise = 2.1f, .overhang = 0.7f, .material = "art/shingles_coral"});
  // The small roof begins at z = 0, inside the hall, so that it grows out of the big one. Its eave
  // of 3.4 is the height of the two posts.
  GableRoof(s, s,
            {.area = {-1.5f, 0, 1.5f, 3.7f},
             .eave = 3.4f,
             .rise = 1.2f,
             .alongX = false,
             .overhang = 0.35f,
             .gableOverhang = 0.2f,
             .gable = wall,
             .material = "art/shingles_coral"});
  for (float x : {-1.25f, 1.25f}) PorchPost(s, {x, 0, 3.4f}, 3.4f, Post::Round, kTrim, true);
  // A heart: two rounds and a point. It looks to where players come from.
  Shape heart;
  heart.Of("#EE3B37");
  for (float side : {-1.f, 1.f}) heart.Ball({side * 0.62f, 0.35f, 0}, {0.85f, 0.85f, 0.5f}, 12);
  heart.Lathe({0, -1.45f, 0}, std::array<Vector2, 4>{{{0, 0}, {0.75f, 0.8f}, {1.22f, 1.5f}, {0.6f, 1.9f}}},
              12);
  // The heart is a Shape of its own so that its rounds and point turn together. Its tip is at 8 -
  // 1.45 = 6.55, and the pole from 5.8 to 6.8 joins it to the ridge at 6.1.
  s.Add(heart, {0, 8, -0.5f}, 55);
  s.Of(kGold).Cylinder({0, 5.8f, -0.5f}, 0.16f, 1, 8);
  for (float x : {-4.6f, 4.6f}) {
    s.Add(land::FlowersFromAfar(unsigned(x + 9), 1.2f, 3), {x, 0.05f, 3.4f});
    s.Add(land::Tree("blossom", unsigned(x + 7), 6), {x, 0, -4.6f}, 0, 0.7f);
  }
  return s;
}

Shape VotingOffice() {
  Shape s;
  constexpr std::string_view ground = "#DCCDAE", wall = "#DCEFFB";
  Lawn(s, 14, 12, ground);
  Area hall{-4, -4.2f, 4, 1};
  Hall(s, hall, 4.3f, wall, ground, "#2E9FF0");
  // A platform as high as the plinth, so the way to the door is level; the steps begin at its
  // front edge. The posts on it end at 0.5 + 3.6 = 4.1, where the beam begins.
  s.Of("#CFC6B8").Box({-4.2f, 0, 1}, {4.2f, 0.5f, 2.8f});
  Steps(s, {0, 0.5f, 2.8f}, 5, 0.5f, "#DDD5C8");
  for (float x : {-3.7f, -1.6f, 1.6f, 3.7f}) PorchPost(s, {x, 0.5f, 2.4f}, 3.6f, Post::Round, kTrim, true);
  s.Of(kTrim).Box({-4.2f, 4.1f, 1}, {4.2f, 4.5f, 2.8f});
  // Reaches to z = 2.7, beyond the hall's front at 1, so one roof covers both hall and porch.
  GableRoof(s, s,
            {.area = {-4, -4.2f, 4, 2.7f},
             .eave = 4.4f,
             .rise = 1.9f,
             .alongX = false,
             .overhang = 0.5f,
             .gableOverhang = 0.3f,
             .gable = wall,
             .material = "art/shingles_blue"});
  Star(s, {0, 5.2f, 2.8f}, 0.55f);
  // The ballot box before it is as large as a cart.
  s.Of("#2E9FF0").SoftBox({4.3f, 0, 2.8f}, {6.4f, 1.7f, 4.3f}, 0.12f);
  // The slot rises 0.02 above the box's lid so that it can be seen. The ballot stands within its
  // outline and goes down to 1.6, below the lid.
  s.Of("#2F4858").Box({4.8f, 1.68f, 3.45f}, {5.9f, 1.72f, 3.65f});
  s.Of("#FFFDF6").Box({5, 1.6f, 3.5f}, {5.7f, 2.5f, 3.6f});
  Star(s, {5.35f, 0.85f, 4.3f}, 0.4f);
  return s;
}

Vector3 ClubHouseSign(int look) {
  // In the coordinates of ClubHouse. The front gable ends at 1.9 and its roof at 2.2, so a sign at
  // 2.35 hangs free before both.
  return {0, ClubHeight(look) + 0.5f, 2.35f};
}

Shape ClubHouse(int look) {
  Shape s;
  Lawn(s, 14, 13);
  // Look has to be from 0 to 3, as it picks a wall colour without a check. The width grows from
  // 5.6 to 9.5. Later looks keep the additions of earlier ones: flags from 1, a tower from 2, a
  // second tower and a fountain at 3.
  float half = 2.8f + 0.65f * float(look), height = ClubHeight(look);
  constexpr std::array<std::string_view, 4> walls = {"#E3BE8C", "#F0DFC2", "#E9E0F2", "#FFF6EA"};
  const std::string_view wall = walls[size_t(look)];
  Area hall{-half, -3.5f, half, 1.5f};
  Hall(s, hall, height, wall, kGrass, "#9B6BD6");
  GableRoof(s, s,
            {.area = hall,
             .eave = height,
             .rise = 2.3f,
             .overhang = 0.6f,
             .gable = wall,
             .material = "art/shingles_purple"});
  GableRoof(s, s,
            {.area = {-1.7f, -1, 1.7f, 1.9f},
             .eave = height - 0.2f,
             .rise = 1.5f,
             .alongX = false,
             .overhang = 0.35f,
             .gableOverhang = 0.3f,
             .gable = wall,
             .material = "art/shingles_purple"});
  Star(s, {0, height + 0.35f, 2.05f}, 0.5f);
  Awning(s, -1.6f, 1.6f, 3.2f, 1.5f, 2.7f, "#9B6BD6");
  if (look >= 1) {
    for (float x : {-half - 0.8f, half + 0.8f}) {
      s.Of(kMarble).Cylinder({x, 0, 2.4f}, 0.09f, 4.8f, 6);
      s.Of("#FFCB3D").Box({x, 3.7f, 2.37f}, {x + 1.2f, 4.6f, 2.43f});
    }
  }
  if (look >= 2) Spire(s, {half - 1, 0, -2}, 2, 8.6f, 2.4f, wall, "#8456C2");
  if (look == 3) {
    Spire(s, {-half + 1, 0, -2}, 2, 8.6f, 2.4f, wall, "#8456C2");
    Fountain(s, {0, 0, 4.6f});
  }
  return s;
}

Shape Park(int kind) {
  constexpr std::array<void (*)(Shape&), 4> middles = {AddPond, AddPlayground, AddBandStand, AddRoseBeds};
  Shape s;
  Lawn(s, 16, 20, "#9FCB6C");
  // The remainder keeps the index inside the table, so kind 5 is a playground like kind 1.
  middles[size_t(kind) % middles.size()](s);
  for (float x : {-6.4f, 6.4f})
    for (float z : {-7.4f, 7.4f})
      s.Add(land::Tree(kind % 2 ? "oak" : "blossom", unsigned(x + z + 30), 6), {x, 0, z}, 0, 0.72f);
  return s;
}

}  // namespace content::landmarks
