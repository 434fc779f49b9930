// Homes on the map of the world: few, large, and known by their outline.
#include <array>
#include <map>

#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

constexpr std::string_view kLight = "#FFE7A0", kCream = "#FFF3DC", kWood = "#9A6440", kDoor = "#7A4630",
                           kStone = "#C9BBA6";

// The homes below are filled in by position, so the order of these fields matters. Heights count
// from the ground, except rise, which starts at the eave.
struct Home {
  float half, deep, eave, rise;  // of its walls, and of the roof above them
  std::array<std::string_view, 3> walls;
  std::string_view roof;
  bool alongX = false;  // the ridge; else its gable looks to the front
};

void AddFront(Shape& house, const Home& home) {
  // The pane stands out further than its frame, 0.2 against 0.12, so that it is not hidden inside
  // the frame's box.
  auto Opening = [&](float x, float low, float half, float high, std::string_view color) {
    constexpr float frame = 0.16f;
    house.Of(kCream).Box({x - half - frame, low, home.deep},
                         {x + half + frame, low + high + frame, home.deep + 0.12f});
    house.Of(color).Box({x - half, low + 0.1f, home.deep}, {x + half, low + high, home.deep + 0.2f});
  };
  constexpr float storey = 2.4f;
  // A row of windows is set as long as its top stays below the eave. An eave of 3.2 gives one row,
  // at 1; an eave of 9 gives three, at 1, 3.4 and 5.8, as the next would end at 9.4.
  for (float low = 1; low + 1.2f < home.eave; low += storey)
    for (const float side : {-0.62f, 0.62f}) Opening(side * home.half, low, 0.19f * home.half, 1.2f, kLight);
  Opening(0, 0.3f, 0.2f * home.half, 1.8f, kDoor);
  // With the ridge along x the roof slopes to the front, and there is no gable for a window.
  if (!home.alongX) Opening(0, home.eave + 0.1f * home.rise, 0.17f * home.half, 0.3f * home.rise, kLight);
}

Shape Gabled(const Home& home, unsigned number) {
  // The number goes round the three wall colours, so any value will do.
  const std::string_view wall = home.walls[number % home.walls.size()];
  Shape house;
  house.Of(wall).Box({-home.half, 0, -home.deep}, {home.half, home.eave, home.deep});
  AddFront(house, home);
  house.Of(kStone).Box({-home.half - 0.25f, 0, -home.deep - 0.25f},
                       {home.half + 0.25f, 0.4f, home.deep + 0.25f});
  // The step is 0.3 high, just where the door in AddFront begins.
  house.Box({-0.3f * home.half - 0.3f, 0, home.deep}, {0.3f * home.half + 0.3f, 0.3f, home.deep + 0.9f});
  GableRoof(house, house,
            {.area = {-home.half, -home.deep, home.half, home.deep},
             .eave = home.eave,
             .rise = home.rise,
             .alongX = home.alongX,
             .overhang = 0.6f,
             .gable = wall,
             .material = home.roof});
  AddCourses(house);
  // The chimney stands on the right and towards the back. With a rise of 2.6 it ends 2.64 above
  // the eave, while a straight roof is just 1.17 high there if its ridge runs from front to back.
  const float chimney = 0.55f * home.half;
  house.Of(kStone).Box({chimney - 0.45f, home.eave, -0.5f * home.deep - 0.45f},
                       {chimney + 0.45f, home.eave + 0.9f * home.rise + 0.3f, -0.5f * home.deep + 0.45f});
  return house;
}

// Blocks of clay on each other, with a ladder to the upper one.
Shape Pueblo(unsigned number) {
  constexpr std::array walls = {"#E98A52", "#F2A35E", "#DB7248"};
  const std::string_view wall = walls[number % walls.size()];
  Shape house;
  house.Of(wall).SoftBox({-4.6f, 0, -3}, {4.6f, 3.2f, 3}, 0.5f);
  // The upper block starts 0.2 inside the lower one, so that no gap shows between their soft
  // edges.
  house.SoftBox({-4.2f, 3, -3}, {1.2f, 5.8f, 0.8f}, 0.5f);
  house.Of("#2FA79B").Box({-0.7f, 0, 3}, {0.7f, 2.2f, 3.12f});
  for (const float x : {-3.f, 3.f}) house.Of(kLight).Box({x - 0.55f, 1.2f, 3}, {x + 0.55f, 2.2f, 3.1f});
  // Five beam ends, from -3.6 to 3.6, start inside the wall and stick out of it.
  for (float x = -3.6f; x < 4; x += 1.8f)
    house.Of(kWood).Box({x - 0.16f, 2.55f, 2.9f}, {x + 0.16f, 2.85f, 3.7f});
  for (const float x : {2.f, 3.f}) house.Beam({x, 0, 4.4f}, {x, 5, 1.6f}, 0.2f, 0.2f);
  return house;
}

// Two storeys behind white galleries.
Shape Creole(unsigned number) {
  // The front wall ends at z = 2.6, where the gallery floors below begin; change the two together.
  // The ridge runs along x, so the roof slopes down towards the galleries.
  Shape house = Gabled({3.8f, 2.6f, 5.6f, 2.2f, {"#FF6F5E", "#FFC53A", "#2BB5BA"}, "#6F8FC4", true}, number);
  for (const float floor : {2.8f, 5.5f})
    house.Of(kCream).Box({-4.1f, floor - 0.2f, 2.6f}, {4.1f, floor + 0.1f, 4.3f});
  house.Box({-4, 3.4f, 4.1f}, {4, 3.65f, 4.3f});
  // Five posts from the ground to the upper floor, the last at 3.9; the limit of 4 leaves room for
  // rounding.
  for (float x = -3.9f; x < 4; x += 1.95f) house.Box({x - 0.15f, 0, 4}, {x + 0.15f, 5.5f, 4.3f});
  return house;
}

// A hut on the beach, on stilts.
Shape BeachHut(unsigned number) {
  Shape house, hut = Gabled({2.8f, 2.8f, 3, 2.4f, {"#FF8FA3", "#46C2D6", "#FFD04F"}, "#FFF6E4"}, number);
  // Stilts up to 1.6, a deck from 1.4 to 1.75 and the hut from 1.7: each sinks a little into the
  // next, so nothing hangs in the air. The deck goes on for 1.6 in front of the hut as a porch.
  for (const float x : {-2.4f, 2.4f})
    for (const float z : {-2.4f, 3.6f})
      house.Of(kWood).Box({x - 0.25f, 0, z - 0.25f}, {x + 0.25f, 1.6f, z + 0.25f});
  house.Of("#D9A873").Box({-3.3f, 1.4f, -3}, {3.3f, 1.75f, 4.4f});
  house.Add(hut, {0, 1.7f, 0});
  return house;
}

// White, with a round tower below a hat of tiles.
Shape Villa(unsigned number) {
  Shape house = Gabled({3.6f, 2.6f, 3.4f, 1.7f, {"#FFF0D2", "#FFD58A", "#FFC4A0"}, "#DE6A42", true}, number);
  house.Of("#FFF0D2").Cylinder({-3.4f, 0, 1.2f}, 1.7f, 5.6f, 14);
  // The hat starts 0.1 below the top of the tower and is wider by 0.5, which makes its brim. Both
  // have 14 sides, so their corners line up.
  house.Of("#DE6A42").Lathe({-3.4f, 5.5f, 1.2f}, std::array<Vector2, 2>{{{2.2f, 0}, {0, 2}}}, 14);
  house.Of("#3E86B5").Box({0.6f, 0, 2.6f}, {1.8f, 2.1f, 2.75f});
  return house;
}

Shape Temple(unsigned number) {
  Shape house;
  // Every other temple is lower, and all that stands above is measured from top, so both roofs
  // move along.
  const float top = number % 2 ? 2.4f : 2.8f;
  house.Of("#F5E9D2").Box({-3.4f, 0, -2.6f}, {3.4f, top, 2.6f});
  for (float x = -3.4f; x < 3.5f; x += 1.7f)
    house.Of("#7A4A36").Box({x - 0.14f, 0, 2.6f}, {x + 0.14f, top, 2.75f});
  CurvedRoof(house,
             {.area = {-3.4f, -2.6f, 3.4f, 2.6f},
              .eave = top,
              .rise = 1.6f,
              .overhang = 1.3f,
              .trim = "#E2574A",
              .material = "#4F6FA0"},
             true);
  // The upper storey begins inside the lower roof, which rises by 1.6 above top, so its foot stays
  // hidden.
  house.Of("#F5E9D2").Box({-1.8f, top + 0.6f, -1.4f}, {1.8f, top + 2.6f, 1.4f});
  CurvedRoof(house,
             {.area = {-1.8f, -1.4f, 1.8f, 1.4f},
              .eave = top + 2.4f,
              .rise = 1.5f,
              .overhang = 1.1f,
              .trim = "#E2574A",
              .material = "#4F6FA0"},
             true);
  return house;
}

const std::map<std::string_view, Home>& Gables() {
  // None of these sets alongX, so their gables look to the front.
  static const std::map<std::string_view, Home> homes = {
      {"wood", {3.4f, 3, 3.2f, 2.6f, {"#FFF3DC", "#F2675A", "#FFD76A"}, "#2FA79B"}},
      {"logs", {3.3f, 3, 2.7f, 3.8f, {"#B9774A", "#C98A58", "#A9683F"}, "#3E8F78"}},
      {"bricks", {2.4f, 2.4f, 9, 1.4f, {"#D4694F", "#E8A06A", "#B9553F"}, "#5C86AC"}},
      {"british", {2.6f, 2.8f, 5, 3.2f, {"#D4694F", "#F0C98C", "#B9553F"}, "#5C86AC"}},
      {"hansa", {2.2f, 3, 6, 4.4f, {"#F7D68A", "#C4604A", "#8CC4B4"}, "#B2503A"}},
      {"nordic", {2.8f, 3, 3.2f, 5, {"#D23F30", "#F2B93E", "#D23F30"}, "#4E6480"}},
      {"snow", {3.2f, 3, 2.6f, 4.2f, {"#FFE6C9", "#9ED0EC", "#FFD27A"}, "#D9524A"}}};
  return homes;
}

}  // namespace

Shape Dwelling(const City& city, const std::string& style, unsigned number) {
  // The city goes before the style, so New Orleans has its own houses whatever its land asks for.
  // The next four styles are not in Gables, where at() throws for an unknown name; a new style
  // needs an entry there or a line here.
  if (city.key == "new_orleans") return Creole(number);
  if (style == "adobe") return Pueblo(number);
  if (style == "pastel") return BeachHut(number);
  if (style == "riviera") return Villa(number);
  if (style == "japan") return Temple(number);
  return Gabled(Gables().at(style), number);
}

}  // namespace content::worldmap
