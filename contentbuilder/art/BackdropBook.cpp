// Where mini-games are played, "UI/Sprites/UI/minigames/<name>": corners of a workshop, a garden and a town.
#include <cmath>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Paint.h"
#include "contentbuilder/art/Stage.h"
#include "contentbuilder/art/Things.h"
#include "contentbuilder/art/ToyGarden.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

// The picture and the last two numbers of the view have the same proportions, 720 / 405 = 3.2 /
// 1.8, so change them together.
constexpr Pose kBackdrop{.width = 720,
                         .height = 405,
                         .turn = 0,
                         .pitch = 10,
                         .view = {-1.6f, -0.9f, 3.2f, 1.8f},
                         .light = {.sun = {0.86f, 0.77f, 0.62f}}};

// The joint colour serves for all that is darker on the wall: its corners, the grooves between
// boards and the shadow of the shelf. A shelf of 0 means none, and then its shadow is left out as
// well.
struct Room {
  const char *name, *wall, *sunny, *joint, *wood;
  float shelf = 0;  // how long one on the left is
  bool hasCables = false;
};

// The sun comes through a window and lies on the wall.
void AddWall(Model& m, const Room& room) {
  m.Add(room.wall, Matte, Box({0, 0, 0}, {2, 2, 0.05f}, 0));
  m.Draw(
      room.joint, [](const Vector3& p) { return 0.9f - std::hypot(0.55f * p.x + 0.1f, p.y - 0.2f); }, 0.9f);
  // Taking absolute values folds the window onto one quarter, so one test draws four panes. Each
  // is centred 0.235 from the middle and reaches 0.21 to either side, which leaves a bar 0.05 wide
  // between them. Adding 0.3 * p.y slants the light.
  auto Panes = [](const Vector3& p) {
    const Vector2 away{std::abs(p.x + 0.3f * p.y + 0.1f), std::abs(p.y - 0.22f)};
    return std::max(std::abs(away.x - 0.235f) - 0.21f, std::abs(away.y - 0.235f) - 0.21f);
  };
  m.Draw(room.sunny, Panes, 0.12f);
  // Subtracting the nearest multiple of step gives the distance to the closest groove: at x = 0.5
  // that is 0.1, far outside the 0.007. The lambda can read step without capturing it because it
  // is constexpr.
  constexpr float step = 0.4f;
  m.Draw(
      room.joint, [](const Vector3& p) { return std::abs(p.x - step * std::round(p.x / step)) - 0.007f; },
      0.004f);
  if (room.shelf > 0) m.Draw(room.joint, Field({-1.67f, 0.13f}, {0.08f + room.shelf, 0.04f}), 0.09f);
}

// From one side of the wall around a corner and down behind the bench.
void AddCable(Model& m, const char* color, float from, Vector2 corner) {
  constexpr float bend = 0.12f;
  // Mirrors the bend for cables that come from the right. The arc is made around the origin and
  // moved so that it starts level with the corner and ends straight above the way down: for
  // {-0.98, 0.5} from the left it goes from (-1.1, 0.5) to (-0.98, 0.38).
  const float side = from < corner.x ? 1.f : -1.f;
  std::vector<Vector2> way{{from, corner.y}};
  for (const Vector2& at : Arc({}, {bend, bend}, 90, 0))
    way.push_back({corner.x + side * (at.x - bend), corner.y + at.y - bend});
  way.push_back({corner.x, -1});
  std::vector<Solid> cable;
  // One rod between each two neighbouring points, hence the start at 1. At a depth of 0.08 and
  // with a radius of 0.028 they lie just in front of the wall, which ends at 0.05.
  for (size_t i = 1; i < way.size(); ++i)
    cable.push_back(Rod(Vector3(way[i - 1], 0.08f), Vector3(way[i], 0.08f), 0.028f));
  m.Add(color, Enamel, All(cable));
}

// The bench is the height of its upper side; boards and front edge are placed down from it.
void MakeRoom(const Room& room, Model& m, Pose& pose) {
  constexpr float bench = -0.645f;
  AddWall(m, room);
  if (room.hasCables) {
    AddCable(m, kCoral, -1.7f, {-0.98f, 0.5f});
    AddCable(m, kGold, -1.7f, {-1.24f, -0.18f});
    AddCable(m, kTeal, 1.7f, {0.74f, 0.6f});
    // Hangs from the level stretch of the gold cable, at the same height of -0.18, so it has to
    // move along with that cable.
    m.Add("#4B5054", Enamel,
          Rod({-1.457f, -0.18f, 0.1f}, {-1.457f, -0.27f, 0.1f}, 0.055f, 0.05f));  // for a bulb
  }
  if (room.shelf > 0)
    m.Add(room.wood, Matte, Box({-1.7f, 0.2f, 0.07f}, {0.1f + room.shelf, 0.03f, 0.03f}, 0.015f));
  for (int i = 0; i < 3; ++i) {
    // Boards follow each other every 0.31 and are 0.304 deep, which leaves a thin gap between
    // them.
    m.Add(room.wood, Matte, Box({0, bench - 0.04f, 0.2f + 0.31f * float(i)}, {2, 0.04f, 0.152f}, 0.012f));
    for (int line = 0; line < 3; ++line)
      m.Draw(
          kDarkWood,
          [=](const Vector3& p) {
            const float z = 0.11f + 0.31f * float(i) + 0.09f * float(line);
            return std::abs(p.z - z - 0.02f * std::sin(2.3f * p.x + 2 * float(i + 3 * line))) + 0.004f;
          },
          0.03f);
  }
  m.Add(room.wood, Matte, Box({0, bench - 0.22f, 0.96f}, {2, 0.14f, 0.05f}, 0.02f));
  pose = kBackdrop;
}

// Of light wood, seen from above, with a cloth on it for the cards.
void Table(Model& m, Pose& pose) {
  constexpr float plank = 0.3f;
  m.Add("#EFBE84", Matte, Box({0, 0, -0.05f}, {2, 2, 0.05f}, 0));
  m.Draw("#F8D3A0", Circle({-0.5f, 0.4f}, 1.5f), 1.2f);
  m.Draw(
      "#D49A5E",
      [](const Vector3& p) {
        // Finds the nearest plank and the distance from its middle. The minimum joins two
        // patterns: the seam at the edge of the plank and a wavy line of grain, shifted by row so
        // that neighbours differ. At y = 0.447 the row is 1 and away is 0.147, which falls into
        // the seam.
        const float row = std::round(p.y / plank), away = p.y - plank * row;
        const float grain =
            std::abs(away - 0.03f * std::sin(1.9f * p.x + 2.7f * row) - 0.04f * std::sin(5 * row));
        return std::min(plank / 2 - std::abs(away) - 0.006f, grain - 0.003f);
      },
      0.005f);
  const Vector2 middle{-0.1f, -0.09f}, half{1.18f, 0.78f};
  m.Add("#F39C86", Matte, Plate(Field(middle, half, 0.07f), 0.015f, 0.01f));
  // Stripes are 0.08 wide with gaps of the same width.
  auto Stripes = [](float at) { return std::abs(at - 0.16f * std::round(at / 0.16f)) - 0.04f; };
  m.Draw(
      "#F7AC94", [=](const Vector3& p) { return Stripes(p.x); }, 0.004f);
  m.Draw(
      "#FBBFA6", [=](const Vector3& p) { return Stripes(p.y); }, 0.004f);
  // The maximum is below zero only where both stripes are, so this marks the crossings. It must
  // come after the two sets of stripes, or they would paint over it.
  m.Draw(
      "#FFD2B8", [=](const Vector3& p) { return std::max(Stripes(p.x), Stripes(p.y)); }, 0.004f);
  // The smaller field is cut from the larger, which leaves a seam 0.012 wide along the edge of the
  // cloth.
  m.Draw("#FFE9CC",
         Cut(Field(middle, half - Vector2{0.025f, 0.025f}, 0.05f),
             Field(middle, half - Vector2{0.037f, 0.037f}, 0.04f)),
         0.004f);
  pose = kBackdrop;
  pose.pitch = 0;
}

void Garden(Model& m, Pose& pose) {
  m.Add("#7CC8F0", Glow, Box({0, 0, 0}, {2, 2, 0.02f}, 0));
  m.Draw("#E8F7F4", Field({0, -1.2f}, {3, 1.9f}), 0.9f);
  AddCloud(m, {-0.9f, 0.74f, 0.1f}, 0.9f);
  AddCloud(m, {0.62f, 0.62f, 0.1f}, 0.8f);
  m.Add("#BFE6C4", Glow,
        Join(Egg({-0.8f, -0.2f, 0.08f}, {1, 0.5f, 0.03f}), Egg({0.7f, -0.2f, 0.08f}, {1.2f, 0.58f, 0.03f}),
             0.2f));
  // Kept as a solid of its own because trees, bushes and fence are all set on this slope.
  const Solid ground = Turned(Box({0, -0.6f, 1}, {3, 0.5f, 2}, 0), {24, 0, 0}, {0, -0.1f, 0.4f});
  m.Add("#80BD52", Matte, ground);
  m.Draw(
      "#8DC95F",
      [](const Vector3& p) {
        return std::abs(p.x + 0.4f * p.z - 0.4f * std::round((p.x + 0.4f * p.z) / 0.4f)) - 0.1f;
      },
      0.02f);
  const Leaves leaves{"#4F9A45", "#6BB34A", "#93CF58"};
  AddLeafyTree(m, OnGround(ground, -1.4f, 0.4f), 0.62f, leaves, 4);
  AddLeafyTree(m, OnGround(ground, 1.36f, 0.36f), 0.5f, leaves, 9);
  for (int i = 0; i < 7; ++i)
    AddBush(m, OnGround(ground, -1 + 0.34f * float(i), 0.4f), 0.12f + 0.02f * float(i % 3),
            leaves[size_t(i % 2)], i % 2 ? "#FFFFFF" : "#FF9DBB", uint64_t(i));
  AddFence(m, ground, -1.6f, 1.6f, 0.62f);
  pose = kBackdrop;
}

// Behind the building site, out of focus.
void Town(Model& m, Pose& pose) {
  constexpr auto air = "#DDF0FC";
  m.Add("#A9DCC9", Matte,
        Join(Egg({-0.9f, -0.2f, -0.5f}, {0.9f, 0.5f, 0.2f}), Egg({0.7f, -0.2f, -0.5f}, {1.2f, 0.44f, 0.2f}),
             0.2f));
  // Haze is given by hand and shrinks as things come nearer: 0.3 at z = -0.2, 0.22 at -0.1 and
  // 0.06 from 0.3 on. Things left and right of the middle are turned in opposite directions.
  auto Stand = [&](const char* thing, float x, float z, float size, float haze) {
    Put(m, Thing(thing),
        {.at = {x, 0.9f * size, z}, .size = size, .turn = x < 0 ? 20.f : -20.f, .haze = haze, .air = air});
  };
  for (int i = 0; i < 9; ++i) Stand(i % 2 ? "tree" : "pine", 0.38f * float(i) - 1.52f, -0.2f, 0.15f, 0.3f);
  Stand("home_tower", -0.96f, -0.1f, 0.36f, 0.22f);
  Stand("home_town", 0.16f, -0.1f, 0.3f, 0.22f);
  Stand("home_cottage", -1.4f, -0.1f, 0.24f, 0.22f);
  Stand("house_2", 0.98f, -0.1f, 0.28f, 0.22f);
  Stand("house", -0.7f, 0.3f, 0.24f, 0.06f);
  Stand("shop", 0.46f, 0.3f, 0.24f, 0.06f);
  for (float x : {-1.36f, -1.06f, 0.14f, 0.8f, 1.2f}) Stand("tree", x, 0.34f, 0.15f, 0.06f);
  pose = {.width = 1400,
          .height = 392,
          .turn = 0,
          .pitch = 6,
          .view = {-1.6f, -0.1f, 3.2f, 0.896f},
          .light = {.sun = {0.5f, 0.47f, 0.42f}, .sky = {0.6f, 0.7f, 0.84f}, .ground = {0.62f, 0.68f, 0.8f}}};
}

void AddBackdrops(Recipes& recipes) {
  // The recipe runs only later, so its lambda holds copies of file and make. The file path is both
  // the name of the recipe and the key of its result.
  auto Add = [&](const std::string& name, std::function<void(Model&, Pose&)> make, bool isFar = false) {
    const std::string file = "resources/ui/sprites/ui/minigames/" + name + ".png";
    recipes.push_back(
        {.name = file, .version = "backdrop 1", .sources = ThingSources({}), .make = [=](const Made&) {
           Model model;
           Pose pose;
           make(model, pose);
           const engine::Image photo = Photograph(model, pose);
           return MadeFiles{{file, engine::EncodePng(isFar ? Blurred(photo, 2, 3) : photo)}};
         }});
    // The scenes are drawn by code in this file, so it counts as a source next to those of the
    // things.
    recipes.back().sources.push_back(engine::SourceFile("contentbuilder/art/BackdropBook.cpp"));
  };
  // The list of rooms is gone after the loop; capturing by value gives each recipe its own Room.
  for (const Room& room : {Room{"fusebox", "#B4DBF2", "#D6ECF4", "#86B4D2", "#EBB274", 0, true},
                           Room{"parlour", "#FFD8AA", "#FFEFC6", "#E8AC78", "#DB9C62"},
                           Room{"paintshop", "#FFDACB", "#FFEBD8", "#F0B4A0", "#EBB274", 0.57f}})
    Add(room.name, [=](Model& m, Pose& pose) { MakeRoom(room, m, pose); });
  Add("garden", Garden);
  Add("table", Table);
  Add("town", Town, true);
}

const RecipeBook backdrops{AddBackdrops};

}  // namespace
}  // namespace content
