// What people do on the square of one city only.
#include <array>
#include <stdexcept>
#include <tuple>
#include <vector>

#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

// The top of the felt, and also the height at which the two guests are placed in Customs, so they
// stay seated when it changes.
constexpr float kBench = 0.42f;

// Tea on red felt, below a paper umbrella.
void ServeTea(Shape& s) {
  constexpr std::string_view felt = "#E23A2E", wood = "#7A4A30";
  s.Of(felt).SoftBox({-1.9f, 0.26f, -0.75f}, {1.9f, kBench, 0.75f}, 0.05f);
  // The legs end at 0.27, a little inside the bench that begins at 0.26, so no gap shows between
  // them.
  for (const float x : {-1.6f, 1.6f})
    for (const float z : {-0.55f, 0.55f})
      s.Of(wood).Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 0.27f, z + 0.1f});
  AddParasol(s, {0, 0, -1.1f}, 3.5f, 2.3f, felt);
  s.Of("#33261F").SoftBox({-0.42f, kBench, -0.2f}, {0.42f, kBench + 0.14f, 0.5f}, 0.04f);
  s.Of("#2F8F86").Ball({-0.08f, kBench + 0.34f, 0.12f}, {0.24f, 0.2f, 0.22f}, 10);
  // The spout names no colour and keeps that of the pot, since a colour set by Of holds until the
  // next one.
  s.Beam({0.1f, kBench + 0.34f, 0.14f}, {0.36f, kBench + 0.5f, 0.16f}, 0.07f, 0.07f);
  s.Of("#FFF6E8").Cylinder({0.26f, kBench + 0.14f, 0.34f}, 0.09f, 0.14f, 8);
}

// The stripe is thicker than the board and moved forward by 0.02. In front it reaches 0.12 against
// 0.09 and shows; at the back it ends at 0.08 against 0.09 and stays inside.
void AddSurfboard(Shape& s, const Vector3& foot, std::string_view color, std::string_view stripe) {
  s.Of(color).Ball(foot + Vector3{0, 1.25f, 0}, {0.42f, 1.4f, 0.09f}, 14);
  s.Of(stripe).Ball(foot + Vector3{0, 1.25f, 0.02f}, {0.12f, 1.34f, 0.1f}, 10);
}

void BringSurfboards(Shape& s) {
  AddSurfboard(s, {-1.55f, 0, -0.1f}, "#FFCB3D", "#FF5F4E");
  AddSurfboard(s, {0.1f, 0, -0.5f}, "#FFFDF6", "#2E9FF0");
  AddSurfboard(s, {1.6f, 0, -0.1f}, "#1FB0A2", "#FFF1DA");
}

constexpr float kSaddle = 1.12f, kHorseLooks = 62;

// A small horse with a blanket of many colours.
void SaddleHorse(Shape& all) {
  // The horse is built looking along z in a shape of its own, so that one turn at the end carries
  // all its parts.
  Shape s;
  constexpr std::string_view coat = "#FFF3E2", mane = "#C9803E";
  s.Of(coat).SoftBox({-0.34f, 0.78f, -0.95f}, {0.34f, 1.42f, 0.75f}, 0.2f);
  for (const float x : {-0.22f, 0.22f})
    for (const float z : {-0.75f, 0.55f}) {
      s.Of(coat).Box({x - 0.11f, 0.14f, z - 0.11f}, {x + 0.11f, 0.95f, z + 0.11f});
      s.Of(mane).Box({x - 0.13f, 0, z - 0.13f}, {x + 0.13f, 0.16f, z + 0.13f});
    }
  s.Of(coat).Beam({0, 1.15f, 0.6f}, {0, 1.95f, 1.1f}, 0.36f, 0.42f);
  s.Ball({0, 2.02f, 1.32f}, {0.23f, 0.25f, 0.42f}, 10);
  s.Of("#F2B9A4").Ball({0, 1.95f, 1.64f}, {0.18f, 0.17f, 0.17f}, 8);
  s.Of(mane).Beam({0, 1.3f, 0.45f}, {0, 2.22f, 0.98f}, 0.16f, 0.2f);
  s.Beam({0, 1.3f, -0.95f}, {0, 0.6f, -1.25f}, 0.2f, 0.2f);
  for (const float x : {-0.14f, 0.14f}) {
    s.Of(coat).Lathe({x, 2.2f, 1.14f}, std::array<Vector2, 2>{{{0.08f, 0}, {0, 0.24f}}}, 6);
    s.Of("#2A1A16").Ball({1.5f * x, 2.08f, 1.42f}, {0.05f, 0.07f, 0.06f}, 6);
  }
  constexpr std::array stripes = {"#E8403A", "#FFC93A", "#1FA6A0", "#FFC93A", "#E8403A"};
  // Five stripes of 0.2 lie edge to edge from -0.6 to 0.4. They are 0.04 wider and higher than the
  // body, or the coat would cover them.
  for (size_t i = 0; i < stripes.size(); ++i) {
    const float z = -0.6f + 0.2f * float(i);
    s.Of(stripes[i]).Box({-0.38f, 0.92f, z}, {0.38f, 1.46f, z + 0.2f});
  }
  all.Add(s, {}, kHorseLooks);
}

// How high the middle of the bridge rises. The lady stands 0.1 above it, near the upper side of
// the planks.
constexpr float kArch = 0.85f;

// A red bridge over golden carps.
void CrossPond(Shape& s) {
  constexpr std::string_view red = "#E23A2E";
  constexpr float half = 2.7f, wide = 0.62f;
  constexpr int planks = 12;
  s.Of("#8C93A6").Lathe({}, std::array<Vector2, 3>{{{2.5f, 0}, {2.35f, 0.2f}, {2.1f, 0}}}, 20);
  // The water is a flat disc that ends at 2.2, below the sloping inside of the stone rim, so its
  // edge is hidden.
  s.Of("#2F93C4").Lathe({0, 0.04f, 0}, std::array<Vector2, 2>{{{2.2f, 0}, {0, 0}}}, 20);
  // The first tuple fixes the type for the braced ones after it, which is why its turn is written
  // as a float.
  for (const auto& [x, z, turn] : {std::tuple{-0.9f, 1.3f, 30.f}, {0.5f, 1.6f, -50.f}, {1.1f, 1.15f, 80.f}}) {
    Shape carp;
    carp.Of("#FF8A2E").Ball({0, 0.05f, 0}, {0.12f, 0.05f, 0.32f}, 8);
    carp.Of("#FFF6E8").Ball({0, 0.06f, -0.34f}, {0.13f, 0.03f, 0.12f}, 6);
    s.Add(carp, {x, 0, z}, turn);
  }
  // A parabola over the pond: plank 0 gives along -1 and height 0, plank 3 gives -0.5 and 0.85 *
  // 0.75 = 0.64, plank 6 the full 0.85. Planks, rails and posts all take their points from here,
  // so they follow the same curve.
  auto At = [&](int plank, float side, float high) {
    const float along = 2 * float(plank) / planks - 1;
    return Vector3{half * along, kArch * (1 - along * along) + high, side * wide};
  };
  for (int i = 0; i < planks; ++i) {
    s.Of(i % 2 ? "#D9603E" : "#C94E34").Beam(At(i, 0, 0.06f), At(i + 1, 0, 0.06f), 2 * wide, 0.1f);
    for (const float side : {-1.f, 1.f})
      s.Of(red).Beam(At(i, side, 0.72f), At(i + 1, side, 0.72f), 0.12f, 0.12f);
  }
  // The end is included, unlike in the loop above, so posts stand at 0, 3, 6, 9 and 12, which puts
  // one at both ends of each rail.
  for (int i = 0; i <= planks; i += 3)
    for (const float side : {-1.f, 1.f}) {
      s.Of(red).Beam(At(i, side, -0.1f), At(i, side, 0.86f), 0.15f, 0.15f);
      s.Of("#F7B52C").Ball(At(i, side, 0.92f), {0.12f, 0.12f, 0.12f}, 7);
    }
}

// A sausage as long as the cart tells from afar what there is.
void SellHotDogs(Shape& s) {
  constexpr std::string_view bun = "#F0B25E";
  s.Of("#E23A2E").SoftBox({-1.15f, 0.42f, -0.5f}, {1.15f, 1.2f, 0.5f}, 0.1f);
  s.Of("#FFF6E8").SoftBox({-1.22f, 1.16f, -0.56f}, {1.22f, 1.3f, 0.56f}, 0.05f);
  s.Of("#FFCB3D").Box({-1.16f, 0.66f, 0.49f}, {1.16f, 0.86f, 0.52f});
  for (const float x : {-0.75f, 0.75f})
    for (const float z : {-0.54f, 0.54f}) s.Of("#33302E").Ball({x, 0.36f, z}, {0.36f, 0.36f, 0.08f}, 12);
  for (const float z : {-0.2f, 0.24f}) s.Of(bun).Ball({-0.05f, 1.52f, z}, {0.9f, 0.24f, 0.24f}, 12);
  s.Of("#D9482E").Ball({-0.05f, 1.68f, 0.02f}, {1.08f, 0.2f, 0.2f}, 12);
  // The mustard is a zigzag whose pieces must join: the first goes from z 0.12 to -0.08, the
  // second has the other sign and goes from -0.08 back to 0.12.
  for (int i = 0; i < 6; ++i) {
    const float x = -0.8f + 0.25f * float(i), side = i % 2 ? 0.1f : -0.1f;
    s.Of("#FFD23C").Beam({x, 1.87f, 0.02f - side}, {x + 0.25f, 1.87f, 0.02f + side}, 0.08f, 0.06f);
  }
  AddParasol(s, {1, 1.2f, -0.4f}, 2.3f, 1.5f, "#2E7FE0");
}

constexpr float kSki = 0.12f;

// The point at is on the ground between the skis. The second beam bends the tip upwards, from
// inside the ski to 0.34.
void AddSkis(Shape& s, const Vector3& at, std::string_view color) {
  for (const float x : {-0.2f, 0.2f}) {
    s.Of(color).SoftBox(at + Vector3{x - 0.11f, 0, -0.8f}, at + Vector3{x + 0.11f, kSki, 1.2f}, 0.03f);
    s.Beam(at + Vector3{x, 0.5f * kSki, 1.15f}, at + Vector3{x, 0.34f, 1.45f}, 0.2f, 0.06f);
  }
  for (const float x : {-0.56f, 0.56f})
    s.Of("#3A4A5E").Beam(at + Vector3{x, 0, 0.5f}, at + Vector3{x, 0.98f, 0.32f}, 0.06f, 0.06f);
}

// Skiers and skis both take their places from here, in the same order. The height is that of a
// ski, so that people stand on top.
constexpr std::array<Vector3, 3> kOnSkis = {{{-1.6f, kSki, 0.2f}, {0, kSki, -0.5f}, {1.6f, kSki, 0.2f}}};

void PutSkisOn(Shape& s) {
  constexpr std::array colors = {"#FFC93A", "#E8403A", "#1FA6A0"};
  // The factor of 0 takes the height away again, since skis lie on the ground. There must be a
  // colour for each place, as the index is not checked.
  for (size_t i = 0; i < kOnSkis.size(); ++i) AddSkis(s, kOnSkis[i] * Vector3{1, 0, 1}, colors[i]);
}

// Measured before AddPerson makes people taller by 1.14: the hand at 0.5 and 0.82 ends at 0.57 and
// 0.93, just below the top of the pole that AddSkis puts at 0.56.
constexpr Vector3 kPoleLeft{-0.5f, 0.82f, 0.3f}, kPoleRight{0.5f, 0.82f, 0.3f};
constexpr people::Stance kSkiing{.left = kPoleLeft, .right = kPoleRight, .lean = 8},
    kHavingTea{.left = Vector3{-0.14f, 0.66f, 0.44f}, .right = Vector3{0.14f, 0.66f, 0.44f}, .sits = true};

// Things and people are kept apart because DrawClothesAtCustom needs the same people without the
// things around them.
struct Custom {
  std::string_view name;
  void (*draw)(Shape& s);
  std::vector<Friend> people;
};

// Made at the first call and kept until the program ends, so references to a custom and views of
// its name stay valid.
const std::vector<Custom>& Customs() {
  static const std::vector<Custom> customs = {
      {"tea",
       ServeTea,
       {{people::Who::Grandmother, {-1.15f, kBench, 0}, 12, kHavingTea},
        {people::Who::Reader, {1.15f, kBench, 0}, -12, kHavingTea}}},
      {"bridge",
       CrossPond,
       {{people::Who::Lady, {0, kArch + 0.1f, 0}, 0, {.right = Vector3{0.4f, 0.86f, 0.4f}, .tilt = 6}}}},
      {"surfers",
       BringSurfboards,
       {{people::Who::Runner, {-0.85f, 0, 0.35f}, 0, {.left = Vector3{-0.6f, 0.95f, 0.1f}, .tilt = 6}},
        {people::Who::Girl, {0.9f, 0, 0.45f}, 0, {.right = Vector3{0.56f, 0.95f, 0.1f}, .tilt = -6}}}},
      {"ride",
       SaddleHorse,
       {{people::Who::Boy,
         {-0.13f, kSaddle, -0.07f},
         kHorseLooks,
         {.right = Vector3{0.46f, 1.06f, 0.2f}, .sits = true}},
        {people::Who::Mover, {1.95f, 0, 0.2f}, 20, {.right = Vector3{0.5f, 0.9f, 0.2f}, .stride = 0.2f}}}},
      {"hot_dogs",
       SellHotDogs,
       {{people::Who::Roofer, {0.2f, 0, -1.05f}, 0, {.left = Vector3{-0.3f, 1.1f, 0.4f}, .tilt = 6}},
        {people::Who::Boy, {-1.7f, 0, 0.8f}, 60, {.right = Vector3{0.3f, 0.9f, 0.4f}, .nod = -12}}}},
      {"skiers",
       PutSkisOn,
       {{people::Who::SnowGirl, kOnSkis[0], 0, kSkiing},
        {people::Who::SnowFather, kOnSkis[1], 0, kSkiing},
        {people::Who::SnowBoy, kOnSkis[2], 0, kSkiing}}}};
  return customs;
}

// The name must match exactly. An unknown one throws, and so do DrawCustom and
// DrawClothesAtCustom, which both look it up here.
const Custom& CustomNamed(std::string_view name) {
  for (const Custom& custom : Customs())
    if (custom.name == name) return custom;
  throw std::runtime_error("no custom " + std::string(name));
}

}  // namespace

std::vector<std::string_view> CustomNames() {
  std::vector<std::string_view> names;
  for (const Custom& custom : Customs()) names.push_back(custom.name);
  return names;
}

// People are added through AddPerson, which turns faces to the viewer and makes them taller.
// DrawClothesOf repeats both steps, so that clothes fit the people drawn here.
Shape DrawCustom(std::string_view name, people::Seen seen) {
  const Custom& custom = CustomNamed(name);
  Shape s;
  custom.draw(s);
  for (const Friend& one : custom.people) AddPerson(s, seen, one.who, one.at, one.turn, one.stance);
  return s;
}

Shape DrawClothesAtCustom(std::string_view name, Outfit outfit) {
  return DrawClothesOf(CustomNamed(name).people, outfit);
}

}  // namespace content::scenery
