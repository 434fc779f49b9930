// Where mini-games are played, "UI/Sprites/UI/minigames/<name>": benches in rooms, a garden and a town.
#include <cmath>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Garden.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// View and picture have the same shape, 3.2 / 1.8 = 720 / 405, so a unit is 225 pixels both ways.
// BeforeBench photographs the room with this pose and Bench hands out the same one, which makes
// the two pictures line up.
constexpr Pose kBackdrop{.width = 720,
                         .height = 405,
                         .turn = 0,
                         .pitch = 10,
                         .view = {-1.6f, -0.9f, 3.2f, 1.8f},
                         .light = {.sun = {0.86f, 0.77f, 0.62f}}};

// ---- Rooms: what is behind the bench, out of focus

constexpr float kBench = -0.645f;

// PaintShop leaves out panels and rail and so gets cream and paper. It gives one colour for both
// wall and light, and then the pools of light don't show.
struct Colors {
  const char *wall, *light, *panels = kCream, *rail = kPaper;
};

// It gives light, since shadows would be large blots on it. In the evening it is deep, so that the game
// shines.
void AddWall(Model& m, const Colors& colors) {
  m.Add(colors.wall, Glow, Box({0, 0, -0.4f}, {2, 2, 0.05f}, 0));
  m.Draw(colors.light, Mirrored(Circle({1.4f, 0.34f}, 0.8f)), 0.8f);
  // Panels are 0.234 wide and 0.24 apart, which leaves a groove of 0.006. They end at -0.36, where
  // the rail, from -0.365 to -0.315 and further forward, hides their upper ends.
  for (int i = -8; i <= 8; ++i)
    m.Add(colors.panels, Matte, Box({0.24f * float(i), -1.1f, -0.32f}, {0.117f, 0.74f, 0.03f}, 0.02f));
  m.Add(colors.rail, Matte, Box({0, -0.34f, -0.28f}, {2, 0.025f, 0.05f}, 0.015f));
}

// The board lies below y, so y is its top, and a thing whose foot has the same y rests on it.
void AddShelf(Model& m, float from, float to, float y) {
  m.Add("#C98A4C", Matte,
        Box({(from + to) / 2, y - 0.025f, -0.16f}, {(to - from) / 2, 0.025f, 0.18f}, 0.012f));
}

// A thing is taken to reach one size below its middle: the lamp of the Salon, with its foot at
// 0.12 and size 0.2, has its middle at 0.32. One that is less tall would float.
void Stand(Model& m, Model thing, Vector2 foot, float size, float turn = 0) {
  Put(m, std::move(thing), {.at = {foot.x, foot.y + size, -0.1f}, .size = size, .turn = turn});
}

// With a garden in the last light behind it, between curtains.
void AddWideWindow(Model& m, Vector2 at, Vector2 half) {
  auto Frame = [&](Vector2 middle, Vector2 size) {
    m.Add(kPaper, Matte, Box({at + middle, -0.3f}, {size, 0.03f}, 0.01f));
  };
  // Each layer of the garden is cut out of a pane that is grown a little more, by 0.002 and then
  // 0.004. So it lies just in front of the one before, and no two share a surface.
  const Solid glass = Box({at, -0.33f}, {half, 0.02f}, 0);
  m.Add("#4B78D8", Glow, glass);
  m.Add("#3C86A0", Glow, Meet(Grown(glass, 0.002f), Circle(at - Vector2{0.2f, half.y + 0.45f}, 0.8f)));
  m.Add("#2C6C7C", Glow, Meet(Grown(glass, 0.004f), Circle(at + Vector2{0.16f, -half.y * 0.6f}, 0.15f)));
  for (float side : {-1.f, 0.f, 1.f}) Frame({side * half.x, 0}, {0.022f, half.y});
  for (float side : {-1.f, 0.1f, 1.f}) Frame({0, side * half.y}, {half.x + 0.02f, 0.022f});
  for (float side : {-1.f, 1.f})
    for (int fold = 0; fold < 4; ++fold) {
      const float x = at.x + side * (half.x - 0.02f + 0.045f * float(fold));
      m.Add(fold % 2 ? "#F58A70" : "#FFA68A", Matte,
            Rod({x, at.y + half.y + 0.08f, -0.24f}, {x, at.y - half.y - 0.1f, -0.24f}, 0.034f));
    }
}

void Parlour(Model& m) {
  AddWall(m, {"#2C7FA8", "#8CD0DC", "#3D90B4", "#C4E6E8"});
  Stand(m, Thing("pottedplant"), {-1.46f, -0.68f}, 0.36f);
  Put(m, Thing("picture"), {.at = {-1.3f, 0.3f, 0.1f}, .size = 0.2f});
  AddWideWindow(m, {1.2f, 0.2f}, {0.26f, 0.42f});
}

void Salon(Model& m) {
  AddWall(m, {"#393F90", "#7E5CC4", "#4A52A4", "#A39CDC"});
  AddShelf(m, -1.7f, -0.9f, 0.12f);
  AddShelf(m, 0.9f, 1.7f, 0);
  Stand(m, Thing("lamp"), {-1.44f, 0.12f}, 0.2f);
  Stand(m, Thing("pottedplant"), {1.18f, 0}, 0.16f);
  Stand(m, Thing("books"), {1.46f, 0}, 0.12f);
}

void Workshop(Model& m) {
  AddWall(m, {"#184A7A", "#46A0D4", "#245F90", "#86B8D8"});
  AddShelf(m, -1.7f, -0.9f, 0.1f);
  AddShelf(m, 0.82f, 1.7f, 0.02f);
  Stand(m, Thing("hardhat"), {-1.36f, 0.1f}, 0.16f);
  Stand(m, Thing("painttin"), {-1.02f, 0.1f}, 0.13f);
  Stand(m, Thing("ladder"), {-1.1f, -0.72f}, 0.38f);
  Stand(m, Thing("bricks"), {1.04f, 0.02f}, 0.15f);
  Stand(m, Thing("drops_bucket"), {1.4f, 0.02f}, 0.17f);
}

void PaintShop(Model& m) {
  constexpr const char* colors[] = {"#F2645A", "#FFA04A", "#FFD24A", "#7FC95E",
                                    "#35B5A6", "#4FA8EE", "#9B78DC", "#FF93B4"};
  AddWall(m, {"#F7B9A2", "#F7B9A2"});
  // Tins are 1.7 sizes apart and 1.6 wide with their band, so they nearly touch. Colours go on
  // from the given one and would start again after the eighth.
  auto AddTins = [&](float from, float y, float size, int count, int color) {
    for (int i = 0; i < count; ++i) {
      Model tin;
      tin.Add(kPaper, Matte, Lathe(Field({}, {0.76f, 1}, 0.06f)));
      tin.Add(colors[size_t(color + i) % 8], Matte, Lathe(Field({0, -0.05f}, {0.8f, 0.66f}, 0.04f)));
      Stand(m, std::move(tin), {from + 1.7f * size * float(i), y}, size);
    }
  };
  constexpr float high = 0.5f, low = 0.06f;
  for (float y : {high, low}) AddShelf(m, -1.7f, 1.7f, y);
  AddTins(-1.5f, high, 0.12f, 3, 0);
  Stand(m, Thing("pottedplant"), {-0.78f, high}, 0.15f);
  AddTins(-0.5f, high, 0.1f, 3, 3);
  // Tins of size 0.1 are 0.2 tall, hence the foot 0.2 above the shelf. The row starts 0.08 further
  // right than the one below, about half a step of 0.17, so it stands across the joints.
  AddTins(-0.42f, high + 0.2f, 0.1f, 2, 6);
  Stand(m, Thing("drops_bucket"), {0.3f, high}, 0.14f);
  AddTins(0.66f, high, 0.13f, 2, 2);
  AddTins(1.22f, high, 0.1f, 3, 5);
  AddTins(-1.52f, low, 0.1f, 3, 4);
  AddTins(-1.44f, low + 0.2f, 0.1f, 2, 1);
  Stand(m, Thing("roller"), {-0.84f, low}, 0.15f);
  AddTins(-0.5f, low, 0.13f, 2, 5);
  AddTins(0.1f, low, 0.1f, 3, 0);
  Stand(m, Thing("palette"), {0.9f, low}, 0.15f);
  AddTins(1.2f, low, 0.12f, 2, 3);
}

// Planks that the light falls on where the game stands.
void Bench(Model& m, Pose& pose) {
  constexpr float half = 0.152f;
  for (int i = 0; i < 3; ++i) {
    const float middle = 0.2f + 0.31f * float(i);
    m.Add("#DB9A5C", Matte, Box({0, kBench - 0.04f, middle}, {2, 0.04f, half}, 0.014f));
    // On top of a plank y is kBench, so the distance to this circle depends on x alone, and the
    // light fades towards both ends.
    m.Draw("#F7C78C", Circle({0, kBench}, 1.3f), 1.1f);
    // Grain runs along x, so it is measured in z. Its waves go 0.02 to each side of lines at most
    // 0.09 from the middle, which keeps them within the plank's half depth of 0.152. The phase
    // differs for all nine lines.
    for (int line = 0; line < 3; ++line)
      m.Draw(
          "#B9763E",
          [=](const Vector3& p) {
            const float z = middle - 0.09f + 0.09f * float(line);
            return std::abs(p.z - z - 0.02f * std::sin(2.3f * p.x + 2 * float(i + 3 * line))) - 0.002f;
          },
          0.008f);
  }
  m.Add("#C98446", Matte, Box({0, kBench - 0.22f, 0.96f}, {2, 0.14f, 0.05f}, 0.02f));
  pose = kBackdrop;
}

// Where carpenters work: a terrace that reaches far back, with flowers at its end.
void Yard(Model& m, Pose& pose) {
  constexpr float end = 0.1f;
  m.Add("#DDB689", Matte, Box({0, -0.08f, 0.8f}, {2, 0.08f, 0.75f}, 0));
  // The scale, near, is 0.34 at the far end and 1.46 at z = 1.5. Columns are near / 3.2 wide, so
  // their lines spread towards the viewer. The terrace starts at z = 0.05, where near is still
  // 0.3, so the divisions never meet zero.
  const auto Slabs = [](const Vector3& p) {  // they look smaller further back
    const float near = 0.34f + 0.8f * (p.z - end);
    const Vector2 at{3.2f * p.x / near, 2.5f / near}, slab{std::floor(at.x), std::floor(at.y)};
    auto ToEdge = [](float along) { return std::min(along, 1 - along); };
    const float inside = std::min(ToEdge(at.x - slab.x), ToEdge(at.y - slab.y));
    // The sign makes the chequerboard: slabs with an even sum are painted, odd ones left. For x =
    // -0.5 and near = 1, at is {-1.6, 2.5} and slab {-2, 2}: even, 0.4 from its edge, so -0.04. An
    // odd negative sum gives -1, which counts as odd too.
    return 0.1f * near * (int(slab.x + slab.y) % 2 ? inside : -inside);
  };
  m.Draw("#F0D3AB", Slabs, 0.006f);
  const Leaves leaves{"#4F9A45", "#6BB34A", "#86C455"};
  for (int i = 0; i < 17; ++i)
    AddBush(m, {-1.6f + 0.2f * float(i), -0.02f, end - 0.03f}, 0.1f + 0.015f * float(i * 5 % 3),
            leaves[size_t(i % 3)], i % 3 ? "#FFFFFF" : "#FF8FA8", uint64_t(i));
  pose = {.width = 1200, .height = 165, .turn = 0, .pitch = 17, .view = {-1.6f, -0.27f, 3.2f, 0.44f}};
}

void Garden(Model& m, Pose& pose) {
  m.Add("#3D97E0", Glow, Box({0, 0, 0}, {2, 2, 0.02f}, 0));
  m.Draw("#FFE3A8", Field({0, -1.4f}, {3, 1.9f}), 0.9f);
  m.Draw("#FFF0BE", Circle({-0.62f, 0.34f}, 0.9f), 0.9f);  // the sun is low
  AddCloud(m, {-0.9f, 0.74f, 0.1f}, 0.9f);
  AddCloud(m, {0.86f, 0.7f, 0.1f}, 0.7f);
  m.Add("#6FBE8C", Glow,
        Join(Egg({-0.8f, -0.2f, 0.08f}, {1, 0.5f, 0.03f}), Egg({0.7f, -0.2f, 0.08f}, {1.2f, 0.58f, 0.03f}),
             0.2f));
  m.Add("#4DA56C", Glow, Egg({0.9f, -0.3f, 0.1f}, {1.3f, 0.56f, 0.03f}));
  Put(m, Thing("house"), {.at = {0.42f, 0.44f, 0.2f}, .size = 0.25f, .haze = 0.12f, .air = "#DDF0FC"});
  for (float x : {0.12f, 0.74f, 0.94f})
    Put(m, Thing("tree"), {.at = {x, 0.36f, 0.16f}, .size = 0.15f, .haze = 0.16f, .air = "#DDF0FC"});
  // It tilts around a line in its own top, so at z = 0.4 the ground stays at -0.1 whatever the
  // angle. Plants get their height from the turned solid through OnGround and follow the slope.
  const Solid ground = Turned(Box({0, -0.6f, 1}, {3, 0.5f, 2}, 0), {24, 0, 0}, {0, -0.1f, 0.4f});
  m.Add("#35904A", Matte, ground);
  m.Draw(
      "#429F50",
      [](const Vector3& p) {
        return std::abs(p.x + 0.4f * p.z - 0.4f * std::round((p.x + 0.4f * p.z) / 0.4f)) - 0.1f;
      },
      0.02f);
  const Leaves leaves{"#2F8046", "#4FA04A", "#A6CE58"};
  AddLeafyTree(m, OnGround(ground, -1.4f, 0.4f), 0.62f, leaves, 4);
  AddLeafyTree(m, OnGround(ground, 1.36f, 0.36f), 0.5f, leaves, 9);
  for (int i = 0; i < 7; ++i)
    AddBush(m, OnGround(ground, -1 + 0.34f * float(i), 0.4f), 0.12f + 0.02f * float(i % 3),
            leaves[size_t(i % 2)], i % 2 ? "#FFFFFF" : "#FF9DBB", uint64_t(i));
  AddFence(m, ground, -1.6f, 1.6f, 0.62f);
  pose = kBackdrop;
  // This has to come after kBackdrop is copied, or it would be overwritten.
  pose.light.sun = {1.05f, 0.86f, 0.56f};
}

// Behind the building site, out of focus.
void Town(Model& m, Pose& pose) {
  constexpr auto air = "#DDF0FC";
  m.Add("#A9DCC9", Matte,
        Join(Egg({-0.9f, -0.2f, -0.5f}, {0.9f, 0.5f, 0.2f}), Egg({0.7f, -0.2f, -0.5f}, {1.2f, 0.44f, 0.2f}),
             0.2f));
  // Hides the other Stand within this function. Things reach 0.9 sizes down here instead of 1, and
  // those left and right of the middle are turned opposite ways.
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

engine::Image Taken(void (*make)(Model&, Pose&)) {
  Model model;
  Pose pose;
  make(model, pose);
  return Photograph(model, pose);
}

engine::Image BeforeBench(void (*furnish)(Model&)) {
  Model furnished, room;
  furnish(furnished);
  // Seen from 10 degrees above, a step of 0.5 forward lowers the room by 0.5 * sin 10 = 0.087 in
  // the picture; the lift of 0.09 makes up for it.
  Put(room, std::move(furnished), {.at = {0, 0.09f, 0.5f}});  // nearer: only what is near can be drawn on
  // Blurred before the bench is drawn over it, so that the bench stays sharp.
  engine::Image picture = Blurred(Photograph(room, kBackdrop), 1, 4);
  DrawOver(picture, Taken(Bench));
  return picture;
}

void AddBackdrops(Recipes& recipes) {
  auto Add = [&](const std::string& name, std::function<engine::Image()> make) {
    const std::string file = "resources/ui/sprites/ui/minigames/" + name + ".png";
    // The picture is not drawn until the recipe is made. By then Add has long returned, so the
    // lambda keeps copies of file and make.
    recipes.push_back({.name = file, .code = things::kCode, .make = [=](const Made&) {
                         return MadeFiles{{file, engine::EncodePng(make())}};
                       }});
  };
  Add("fusebox", [] { return BeforeBench(Workshop); });
  Add("parlour", [] { return BeforeBench(Parlour); });
  Add("salon", [] { return BeforeBench(Salon); });
  Add("paintshop", [] { return BeforeBench(PaintShop); });
  Add("garden", [] { return Blurred(Taken(Garden), 1, 3); });
  Add("yard", [] { return Taken(Yard); });
  Add("town", [] { return Blurred(Taken(Town), 2, 3); });
}

// A static object: building it hands over AddBackdrops, which nothing else here calls.
const RecipeBook backdrops{AddBackdrops};

}  // namespace
}  // namespace content::pictures
