/*
 * Photographs named people in full length with a cup, and down to the hips with a pole. Each name
 * leads to a temper, and the temper picks the stance that places legs, arms and the stem of the
 * cup. The winner and the cup are separate pictures that fit over each other only because both use
 * the same stance, the same arms and the same camera. The bearer and his glad face likewise share
 * one model and one scale, and differ in mood and in the part that is seen.
 */
#include "contentbuilder/art/people/Standing.h"

#include <algorithm>

#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/people/Portraits.h"
#include "contentbuilder/art/people/WholeBody.h"

namespace content::people {
namespace {

constexpr auto kCuff = "#FFF8EC", kDenim = "#3F6CA6", kNavy = "#3D5A86", kOlive = "#7C8A4A", kTan = "#C79A66",
               kPlum = "#7A5AA8", kPine = "#2F8F88", kBrick = "#C9573F", kLeather = "#B9743F";

struct Stander {
  std::string_view name;
  Temper temper;
  Below below;
};
// The temper decides which cup picture fits a person, so whoever lays a cup over a winner must ask
// TemperOf for the same name.
constexpr Stander kStanders[] = {
    {"male_1", Temper::Proud, {kDenim, kCoral}},        {"male_2", Temper::Merry, {kTan, kLeather}},
    {"male_3", Temper::Shy, {kTan, kLeather}},          {"male_4", Temper::Merry, {kNavy, kGold}},
    {"male_5", Temper::Proud, {kDenim, kTeal}},         {"male_6", Temper::Proud, {"#4A74A8", kCoral}},
    {"male_7", Temper::Shy, {kBrick, kTeal}},           {"male_8", Temper::Merry, {kNavy, kLeather}},
    {"female_1", Temper::Shy, {kPine, kGold, true}},    {"female_2", Temper::Merry, {kCoral, kGold, true}},
    {"female_3", Temper::Proud, {kNavy, kCoral, true}}, {"female_4", Temper::Shy, {kPlum, kCoral, true}},
    {"female_5", Temper::Merry, {"#4A74A8", kCoral}},   {"female_6", Temper::Shy, {kOlive, kGold}},
    {"female_7", Temper::Merry, {kDenim, kGold}},       {"female_8", Temper::Proud, {kPine, kGold}}};

const Stander& Find(const std::string& name) {
  // Static, because a reference to it is returned and has to outlive the call. Unknown names, the
  // empty one included, get this shy stance in denim.
  static constexpr Stander stranger{"", Temper::Shy, {kDenim, kCoral}};
  const auto* found = std::ranges::find(kStanders, name, &Stander::name);
  return found == std::end(kStanders) ? stranger : *found;
}

// ---- How they stand, and what their hands do. The left ones of the picture come first.

struct Stance {
  // The first arm holds the stem in every stance; the second does what the temper asks for.
  std::array<Arm, 2> arms;
  PairOfLegs legs;
  Vector3 stem;  // of the cup
};
constexpr float kCup = 0.5f, kStem = 0.07f;
// Together with the lift in DrawCup this spans one cup: the foot is 0.28 below the stem, and the
// cup is put 0.22 above it.
constexpr Vector3 kFootOfCup{0, -0.56f * kCup, 0};  // below its stem

constexpr Arm kLifted{{-0.94f, -1.16f, 0.12f}, {-1.24f, -0.58f, 0.36f}},
    kAkimbo{{1.1f, -1.3f, -0.08f}, {0.66f, -1.62f, 0.26f}};
// Indexed by the value of Temper, so the order must be Proud, Shy, Merry, as in the enum.
constexpr Stance kStances[] = {
    {{kLifted, kAkimbo},
     {{{{-0.3f, -2.68f, 0.03f}, {-0.34f, -3.3f, -0.02f}, 24},
       {{0.36f, -2.66f, 0.12f}, {0.42f, -3.3f, 0.06f}, 30}}},
     {-1.34f, -0.28f, 0.48f}},
    {{{{{-0.86f, -1.4f, 0.2f}, {-0.44f, -1.34f, 0.66f}}, {{0.86f, -1.46f, 0.2f}, {0.46f, -1.68f, 0.64f}}}},
     {{{{-0.21f, -2.68f, 0.05f}, {-0.2f, -3.3f, 0}, -6},
       {{0.17f, -2.66f, 0.16f}, {0.22f, -3.3f, 0.04f}, -14}}},
     {-0.04f, -1.26f, 0.84f}},
    {{{{{-0.9f, -1.36f, 0.2f}, {-0.62f, -1.4f, 0.66f}}, {{1.02f, -0.8f, 0.06f}, {1.26f, -0.16f, 0.16f}}}},
     {{{{-0.2f, -2.68f, 0.03f}, {-0.16f, -3.3f, -0.02f}, 12},
       {{0.42f, -2.56f, 0.22f}, {0.5f, -2.98f, -0.3f}, 20, 62}}},
     {-0.36f, -1.3f, 0.86f}}};

void AddArms(Bust& b, const char* sleeve, const char* skin, Temper temper) {
  const Stance& stance = kStances[size_t(temper)];
  for (const Arm& arm : stance.arms) AddArm(b, sleeve, kCuff, arm);
  auto Add = [&](Solid hand) { b.model.Add(skin, Skin, std::move(hand)); };
  Add(Grip(stance.stem, {0, 1, 0}, stance.arms[0], kStem));
  const Arm& other = stance.arms[1];
  // Proud rests the hand on the hip, Shy puts it under the foot of the cup, and Merry greets. Only
  // Shy depends on the size of the cup here.
  Add(temper == Temper::Proud ? OnHip(other)
      : temper == Temper::Shy ? Cradle(stance.stem + kFootOfCup, 0.6f * kCup, other)
                              : Greeting(other));
}

// All of it so many times as large, and a place moved to the middle.
void Resize(Model& model, float size, const Vector3& from, const Vector3& to) {
  auto There = [&](const Solid& solid) {
    return Bent(
        solid, [=](const Vector3& p) { return (p - to) / size + from; }, size);
  };
  for (Model::Part& part : model.parts) {
    part.solid = There(part.solid);
    // The softness of a paint's edge is a length as well, so it shrinks with the figure. The comma
    // keeps both in the loop.
    for (Model::Paint& paint : part.paints) paint.figure = There(paint.figure), paint.soft *= size;
  }
}

// A little smaller than on portraits.
Undressed SmallHead(const std::string& name, bool isGlad = false) {
  // The neck is both the old and the new place, so it stays put while the head shrinks around it.
  // This has to happen before a body is added, or the body would shrink too.
  constexpr Vector3 neck{0, -0.58f, 0};
  Undressed person = ModelHead(name, isGlad);
  Resize(person.bust.model, 0.93f, neck, neck);
  return person;
}

// Photographs have room for only so much around the middle, which is `high`.
engine::Image Take(Model model, float size, float high, const engine::Rect& seen, int width) {
  // After this, height `high` is at 0, which is why the view below subtracts it before scaling.
  Resize(model, size, {0, high, 0}, {});
  Light light = kGolden;
  light.aside = 20;  // some are shown the other way round
  return Photograph(model,
                    {.width = width,
                     .height = int(float(width) * seen.height / seen.width + 0.5f),
                     .turn = 12,
                     .pitch = 6,
                     .view = {seen.x * size, (seen.y - high) * size, seen.width * size, seen.height * size},
                     .rim = 1.2f,
                     .light = light});
}

engine::Image TakeWhole(Model model) {
  // Shared by winner and cup: 312 pixels for 3.6 units give a height of 312 * 5.1 / 3.6 = 442.
  // Changing it for one of them alone would pull the cup out of the hands.
  return Take(std::move(model), 0.6f, -1.1f, {-1.9f, -3.74f, 3.6f, 5.1f}, 312);
}

Model BearerOf(const std::string& name, bool isGlad) {
  auto [b, skin, wear, clothes] = SmallHead(name, isGlad);
  DressBody(b, wear, clothes);
  // Mirrors the proud arms to the other side, so the pole is at x = 1.34 where the cup's stem is
  // at -1.34.
  auto Other = [](Vector3 at) { return Vector3{-at.x, at.y, at.z}; };
  const Arm lifted{Other(kLifted.elbow), Other(kLifted.wrist)},
      akimbo{Other(kAkimbo.elbow), Other(kAkimbo.wrist)};
  const Vector3 hand{1.34f, -0.28f, 0.48f};
  AddArm(b, clothes, kCuff, lifted);
  AddArm(b, clothes, kCuff, akimbo);
  // Runs from -2.28 to 1.22, so it leaves the bearer's picture through its lower edge at -1.75 and
  // ends below its upper one at 1.4. Its radius equals that of the grip.
  b.model.Add("#D99F62", Enamel, Rod(hand - Vector3{0, 2, 0}, hand + Vector3{0, 1.5f, 0}, 0.07f));
  b.model.Add(skin, Skin, Grip(hand, {0, 1, 0}, lifted, 0.07f));
  b.model.Add(skin, Skin, OnHip(akimbo));
  // A member is not moved on return by itself; without this the model would be copied.
  return std::move(b.model);
}

}  // namespace

Temper TemperOf(const std::string& name) {
  return Find(name).temper;
}

engine::Image DrawWinner(const std::string& name) {
  const Stander& stander = Find(name);
  auto [b, skin, wear, clothes] = SmallHead(name);
  DressBody(b, wear, clothes);
  AddLegs(b, stander.below, kStances[size_t(stander.temper)].legs);
  AddArms(b, clothes, skin, stander.temper);
  return TakeWhole(std::move(b.model));
}

engine::Image DrawCup(Temper temper, const std::string& trophy) {
  Bust b(false, kCuff, kCuff);
  DressBody(
      b, [](Bust& any, const char* color) { any.model.Add(color, Matte, any.Torso()); }, kCuff);
  AddArms(b, kCuff, kCuff, temper);
  // Has to come after the body and arms and before the cup, so that it finds only the person in
  // the model.
  b.model.LayBelow();
  Put(b.model, Thing(trophy),
      {.at = kStances[size_t(temper)].stem + Vector3{0, 0.44f * kCup, 0}, .size = kCup});
  return TakeWhole(std::move(b.model));
}

engine::Image DrawBearer(const std::string& name) {
  return Take(BearerOf(name, false), 0.9f, -0.3f, {-1.6f, -1.75f, 3.2f, 3.15f}, 360);
}

engine::Image DrawGladFace(const std::string& name) {
  // The same scale as DrawBearer: 153 / 1.36 and 360 / 3.2 are both 112.5 pixels a unit. Size and
  // middle must match too, or the face would not lie on the other; its left edge falls (1.6 -
  // 0.72) * 112.5 = 99 pixels in.
  return Take(BearerOf(name, true), 0.9f, -0.3f, {-0.72f, -0.45f, 1.36f, 1.25f}, 153);
}

}  // namespace content::people
