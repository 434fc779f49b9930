// What great moments need, as large pictures "moment_<name>". On the way to the next city the hosts drive in
// their van through the hills, and people welcome them; a squad stands on its balcony.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <iterator>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Garden.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/Hosts.h"
#include "contentbuilder/art/people/ShopPeople.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// ---- The van, open above its doors, with all that a first house needs. Its wheels are a picture of their
// own.

constexpr float kAxles[] = {-0.9f, 0.94f}, kAxleHigh = -0.76f;

// The load stands left of the seats, where the upper edge of the body is at -0.06, and within the
// half width of 0.46 that Van hands to AddCar. A wider piece would stick out through the sides.
void AddLoad(Model& m) {
  Put(m, Thing("armchair"), {.at = {-1.1f, 0.2f, 0.02f}, .size = 0.33f, .turn = 20});
  Put(m, Thing("lamp"), {.at = {-0.72f, 0.36f, -0.24f}, .size = 0.42f});
  Put(m, Thing("pottedplant"), {.at = {-0.74f, 0.08f, 0.26f}, .size = 0.2f});
}

// Seats, doors, a hood, and a screen that is lower than whoever waves behind it.
void AddCar(Model& m, float half) {
  // Round openings about both axles. Whoever lays the picture of the wheel over the van has to
  // centre it on these same points, kAxles across and kAxleHigh up.
  auto Wells = [&](float radius) {
    return Join(Circle({kAxles[0], kAxleHigh}, radius), Circle({kAxles[1], kAxleHigh}, radius));
  };
  const Solid side = Outline({{-1.42f, -0.72f},
                              {1.42f, -0.72f},
                              {1.44f, -0.42f},
                              {1.34f, -0.22f},
                              {0.96f, -0.12f},
                              {0.8f, -0.14f},
                              {-0.54f, -0.14f},
                              {-0.58f, -0.06f},
                              {-1.44f, -0.06f}},
                             0.06f);
  m.Add(kCoral, Enamel, Plate(Cut(side, Wells(0.31f)), half, 0.08f));
  m.Draw(kCream, Field({0, -0.6f}, {2, 0.07f}));
  m.Draw("#D9503F", Join(Stroke({{-0.5f, -0.14f}, {-0.5f, -0.52f}}, 0.012f),
                         Stroke({{0.56f, -0.14f}, {0.56f, -0.52f}}, 0.012f)));
  // The floor is 0.12 narrower on either side than the body, so it stays inside and shows only
  // through the openings for the wheels.
  m.Add("#7A3428", Matte, Box({0, -0.66f, 0}, {1.3f, 0.1f, half - 0.12f}, 0));
  // The disc and the sign share the middle {0.03, -0.35}, and the sign lies 0.02 further out. To
  // move one, move both.
  m.Add(kPaper, Enamel, Disc({0.03f, -0.35f, half}, 0.165f, 0.02f, 0.015f));
  m.Add(kTeal, Enamel, Moved(Plate(HouseSign(0.112f), 0.02f, 0.012f), {0.03f, -0.35f, half + 0.02f}));
  m.Add(kPaper, Enamel, Rod({0.4f, -0.3f, half + 0.02f}, {0.48f, -0.3f, half + 0.02f}, 0.022f));
  // The posts of the screen and the bar across them share this height. The ends of the bar, at x
  // 0.86 and 0.84 of the half width, are also the upper ends of the posts, so a change to one
  // needs the same in the other.
  const float top = 0.16f;
  for (float z : {-half, half}) {
    m.Add(kPaper, Enamel, Rod({0.98f, -0.12f, z * 0.9f}, {0.86f, top, z * 0.84f}, 0.035f));
    m.Add("#FFE9A8", Glow, Egg({1.4f, -0.34f, z * 0.66f}, {0.06f, 0.09f, 0.09f}));
  }
  m.Add(kPaper, Enamel, Rod({0.86f, top, -half * 0.84f}, {0.86f, top, half * 0.84f}, 0.035f));
  m.Add(kPaper, Enamel,
        Join(Rod({1.46f, -0.64f, -half}, {1.46f, -0.64f, half}, 0.06f),
             Rod({-1.46f, -0.64f, -half}, {-1.46f, -0.64f, half}, 0.06f)));
}

void Van(Model& m, Pose& pose) {
  AddLoad(m);
  Put(m, people::HostFigure("Corvane", people::Outfit::Default, people::Mood::Happy),
      {.at = {-0.2f, 0.46f, -0.18f}, .size = 0.44f, .turn = 24});
  Put(m, people::HostFigure("Lisendra", people::Outfit::Default, people::Mood::Happy),
      {.at = {0.4f, 0.4f, 0.14f}, .size = 0.44f, .turn = 12});
  AddCar(m, 0.46f);
  // The view is left, bottom, width and height. Its shape has to match that of the picture, or
  // things look stretched: 3.16 / 2.1067 and 960 / 640 are both 1.5. The other poses here keep the
  // same rule.
  pose = {.width = 960, .height = 640, .turn = 0, .pitch = 7, .view = {-1.58f, -1.06f, 3.16f, 2.1067f}};
}

// Three discs are stacked towards the viewer, at z 0, 0.14 and 0.24. The outermost has a radius of
// 1 and the view leaves 0.04 around it, so the wheel takes up about 169 of the 176 pixels.
void Wheel(Model& m, Pose& pose) {
  m.Add("#4A3B38", Enamel, Disc({}, 1, 0.2f, 0.16f));
  m.Add(kCream, Enamel, Disc({0, 0, 0.14f}, 0.6f, 0.1f, 0.06f));
  m.Draw("#D9C4A0", Moved(Star(5, 0.5f, 0.22f, 0.06f), {}));
  m.Add(kCoral, Enamel, Disc({0, 0, 0.24f}, 0.2f, 0.06f, 0.04f));
  pose = {.width = 176, .height = 176, .turn = 0, .pitch = 0, .view = {-1.04f, -1.04f, 2.08f, 2.08f}};
}

// ---- Those who welcome them, behind a hedge

struct Citizen {
  // The table in Welcome fills these fields by position, so a new one belongs at the end, with a
  // default, or the values after it shift.
  bool woman;
  const char *skin, *hair, *clothes, *scarf;
  people::Hairstyle style;
  people::Clothes wear;
  Place place;
  people::HeadShape head = {};
  people::Mouth mouth = people::Mouth::Laugh;
};

// Builds one figure, from face and hair to clothes and arms, and then puts the whole of it in its
// place. Sizes up to that point are those of the bust, not of the picture.
void AddCitizen(Model& m, const Citizen& citizen, bool isCold) {
  people::Bust b(citizen.woman, citizen.skin, citizen.hair, citizen.head);
  b.isFine = true;
  b.Blush();
  b.Show({0.06f, -0.02f, people::Eyes::Smiling, citizen.mouth});
  citizen.style(b);
  b.hasLegs = true;
  citizen.wear(b, citizen.clothes);
  // The same arm twice, mirrored in x alone. It rises from y -0.74 to -0.06, so both arms are held
  // up.
  for (float side : {-1.f, 1.f})
    people::AddArm(b, citizen.skin, citizen.clothes, "#FFF8EC", {side * 0.98f, -0.74f, 0.1f},
                   {side * 1.14f, -0.06f, 0.2f});
  // Winter things come last, because the hair has to be there before it can be cut to make room
  // for the hat. Hat and scarf share one colour.
  if (isCold) {
    people::CutHair(b);
    people::WoollyHat(b, citizen.scarf);
    people::Scarf(b, citizen.scarf);
  }
  // The model is moved out of the bust, which must not be used after this.
  Put(m, std::move(b.model), citizen.place);
}

// Summer and winter show the same people in the same poses and the same frame, so that one picture
// can stand in for the other.
void Welcome(Model& m, Pose& pose, bool isCold) {
  const Citizen citizens[] = {
      {false,
       "#F2C7A4",
       "#B9B4AC",
       "#6C9BD2",
       kCoral,
       people::BaldOnTop,
       people::Jumper,
       {.at = {-0.78f, 0.12f, -0.1f}, .size = 0.5f, .turn = -14},
       {.jaw = 0.64f, .nose = {0.1f, 0.085f}, .ears = 1.2f, .brows = 1.6f, .form = people::Nose::Button}},
      {true,
       "#9A6440",
       "#4A3230",
       "#FFC93C",
       kTeal,
       people::Afro,
       people::Dots,
       {.at = {0.66f, 0.2f, -0.14f}, .size = 0.52f, .turn = -20},
       {.jaw = 0.6f, .chinWide = 0.2f, .nose = {0.088f, 0.065f}, .form = people::Nose::Broad},
       people::Mouth::Beam},
      {true,
       "#FAD0B0",
       "#D9702F",
       "#3DBBAE",
       kPurple,
       people::Pigtails,
       people::Stripes,
       {.at = {-0.08f, -0.18f, 0.24f}, .size = 0.44f, .turn = -18},
       {.jaw = 0.62f, .chin = -0.03f, .nose = {0.072f, 0.062f}, .eyes = 1.1f, .form = people::Nose::Button},
       people::Mouth::Beam}};
  for (const Citizen& citizen : citizens) AddCitizen(m, citizen, isCold);
  // The hedge is a model of its own at first, so that snow falls on its leaves and not on the
  // people already in m.
  Model hedge;
  for (int i = 0; i < 5; ++i)
    AddBush(hedge, {-0.8f + 0.4f * float(i), -1.08f, 0.6f}, 0.6f, i % 2 ? "#6DB04A" : "#7DBE52",
            i % 2 ? "#FF8FA8" : "#FFE27A", uint64_t(i + 3));
  // SnowOn sees the hedge before this part is added, so the snow is shaped by the bushes alone.
  if (isCold) hedge.Add("#F6FBFF", Matte, SnowOn(hedge, 0.1f));
  for (Model::Part& part : hedge.parts) m.parts.push_back(std::move(part));
  pose = {.width = 720, .height = 540, .turn = 0, .pitch = 6, .view = {-1.6f, -1.28f, 3.2f, 2.4f}};
}

// ---- The hills: an old town on the left, and the next one in the morning sun

struct Season {
  // Colours of the three layers of hills. Road uses the nearest one for its ground too, so that
  // the two pictures fit together.
  const char *far, *middle, *near;
  bool hasSnow;
};
constexpr Season kSummer{"#9CCB8E", "#A3D06C", "#8FC558", false},
    kWinter{"#BBDCFA", "#E4F1FF", "#F6FBFF", true};

struct Landmark {
  const char* thing;
  // Only the place on the ground is given; Stand finds the height from the hills, so houses follow
  // when the hills are reshaped.
  Vector2 at;  // on the ground: x, z
  float size, turn;
};
// Four stand on the left up to x -0.72 and five on the right from 0.5, with a gap between the
// towns. Turns are positive on the left and negative on the right.
constexpr Landmark kTowns[] = {{"home_cottage", {-1.44f, -0.1f}, 0.115f, 24},
                               {"shop", {-1.2f, 0}, 0.1f, 12},
                               {"house", {-0.96f, -0.14f}, 0.13f, 16},
                               {"house_2", {-0.72f, 0.02f}, 0.11f, 6},
                               {"house_3", {0.5f, 0}, 0.11f, -10},
                               {"home_town", {0.72f, -0.1f}, 0.15f, -14},
                               {"landmark", {0.98f, -0.06f}, 0.17f, -10},
                               {"home_tower", {1.22f, -0.1f}, 0.15f, -16},
                               {"home_cottage", {1.46f, 0}, 0.12f, -24}};

// From afar one sees only that on roofs.
Model RoofsOf(const Model& home) {
  // Parts are copied whole or not at all, so a part that reaches up into the roof brings its lower
  // portion along. The home itself is not changed.
  Model roofs;
  std::ranges::copy_if(home.parts, std::back_inserter(roofs.parts), [](const Model::Part& part) {
    // Asks at 4 x 7 x 5 points in the upper half whether the part is there; below zero is inside.
    // A thin part that slips between the points is missed.
    for (float y : {0.1f, 0.3f, 0.5f, 0.7f})
      for (float x = -0.9f; x < 1; x += 0.3f)
        for (float z = -0.6f; z < 0.7f; z += 0.3f)
          if (part.solid({x, y, z}) < 0) return true;
    return false;
  });
  return roofs;
}

// Layers go from back to front by z: sky at -1.5, clouds at -1.3, far hills at -1, the ground of
// the towns at -0.3 and the near hills at 0.5. Something new needs a depth that fits between them.
void Hills(Model& m, Pose& pose, const Season& season) {
  m.Add("#7CCBF2", Glow, Box({0, 0, -1.5f}, {2, 2, 0.02f}, 0));
  m.Draw("#E9F8FD", Field({0, -0.4f}, {3, 0.76f}), 0.5f);
  m.Draw("#FFF0BE", Circle({0.98f, 0}, 0.6f), 0.6f);
  for (const auto& [x, y, size] :
       {Vector3{-1.2f, 0.2f, 0.13f}, {-0.36f, 0.13f, 0.1f}, {0.24f, 0.22f, 0.13f}, {1.34f, 0.2f, 0.1f}})
    Put(m, Thing("cloud_long"), {.at = {x, y, -1.3f}, .size = size});
  m.Add(season.far, Matte,
        All({Egg({-1.3f, -0.44f, -1}, {0.7f, 0.42f, 0.2f}), Egg({-0.3f, -0.5f, -1}, {0.8f, 0.54f, 0.2f}),
             Egg({0.7f, -0.5f, -1}, {0.6f, 0.44f, 0.2f}), Egg({1.5f, -0.44f, -1}, {0.6f, 0.44f, 0.2f})},
            0.05f));
  // Kept as a solid of its own, because Stand has to ask it for the height at a point.
  const Solid ground =
      All({Egg({-1.1f, -0.6f, -0.3f}, {0.9f, 0.52f, 0.5f}), Egg({0, -0.66f, -0.3f}, {0.8f, 0.5f, 0.5f}),
           Egg({1, -0.6f, -0.3f}, {0.9f, 0.52f, 0.5f})},
          0.16f);
  m.Add(season.middle, Matte, ground);
  auto Stand = [&](const char* name, Vector2 at, float size, float turn = 0) {
    Model thing = Thing(name);
    // Snow is added while the thing still has its own measure, which the points in RoofsOf rely
    // on. Trees are at most 0.094 in size and get none.
    if (season.hasSnow && size > 0.1f) thing.Add("#F6FBFF", Matte, SnowOn(RoofsOf(thing), 0.13f));
    Put(m, std::move(thing),
        {.at = OnGround(ground, at.x, at.y) + Vector3{0, 0.95f * size, 0},
         .size = size,
         .turn = turn,
         .haze = 0.16f});
  };
  for (const Landmark& home : kTowns) Stand(home.thing, home.at, home.size, home.turn);
  // Trees run from x -1.5 to about 1.49, odd ones in the row behind. The sine makes their
  // distances uneven but the same each time. In summer every third is a pine, in winter all are.
  for (int i = 0; i < 18; ++i) {
    const float x = -1.5f + 0.176f * float(i) + 0.05f * std::sin(float(i) * 5);
    Stand(season.hasSnow || i % 3 == 0 ? "pine" : "tree", {x, i % 2 ? -0.34f : 0.1f},
          0.07f + 0.012f * float(i % 3));
  }
  m.Add(season.near, Matte,
        All({Egg({-1.2f, -0.7f, 0.5f}, {0.9f, 0.36f, 0.3f}), Egg({0.1f, -0.72f, 0.5f}, {0.9f, 0.34f, 0.3f}),
             Egg({1.3f, -0.7f, 0.5f}, {0.9f, 0.36f, 0.3f})},
            0.2f));
  pose = {.width = 1280, .height = 384, .turn = 0, .pitch = 8, .view = {-1.6f, -0.48f, 3.2f, 0.96f}};
}

// ---- The road, which goes on where it ends

void Road(Model& m, Pose& pose, const Season& season) {
  // The view is just one unit wide while the road runs on past both its edges, so copies of the
  // picture can be laid end to end. For that, whatever is seen has to repeat after one unit.
  m.Add(season.near, Matte, Box({0, -0.9f, 0.6f}, {1.6f, 0.4f, 1}, 0));
  // The strips rise in small steps, with tops at -0.47, -0.45 and -0.443 for the dashes, so that
  // each shows on the one below.
  m.Add(season.hasSnow ? "#DCE7F2" : "#F1DFB8", Matte, Box({0, -0.5f, 0}, {1.6f, 0.03f, 0.3f}, 0.02f));
  m.Add(season.hasSnow ? "#C3BFD0" : "#CBB39D", Matte, Box({0, -0.48f, 0}, {1.6f, 0.03f, 0.25f}, 0.02f));
  // Two dashes to a unit. Those at x -0.5 and 0.5 are cut in half by the edges and become whole
  // where two copies meet.
  for (float x = -1.5f; x < 1.6f; x += 0.5f)
    m.Add(kPaper, Matte, Box({x, -0.455f, 0}, {0.11f, 0.012f, 0.03f}, 0.01f));
  for (int i = -1; i <= 1; ++i)  // it begins anew after each unit
    AddBush(m, {0.2f + float(i), -0.52f, 0.46f}, 0.12f, "#6DB04A", season.hasSnow ? "#EE3B37" : "#FFE27A", 5);
  pose = {.width = 640, .height = 400, .turn = 0, .pitch = 20, .view = {-0.5f, -0.9705f, 1, 0.625f}};
}

// ---- The balcony where a squad raises its banner. Players stand between the curtain and the rail, which
// hides all below their hips.

void Curtain(Model& m, Pose& pose) {
  // Folds are a wave in z, and the inner sine makes them uneven in width. On a slope the
  // difference in z is greater than the true distance, by up to about 1.09 times; the factor 0.6
  // keeps the value below it.
  m.Add("#56A6E6", Matte, [](const Vector3& p) {
    return 0.6f * (p.z - 0.013f * std::sin(30 * p.x + 1.2f * std::sin(3 * p.x)));
  });
  m.Draw("#CDEBFB", Circle({0, 0}, 1.5f), 1.3f);
  const char* colors[] = {kCoral, kPaper, kGold, kPaper};
  std::vector<Vector2> string;
  for (int i = -16; i <= 16; ++i) {
    // The share runs from -1 to 1 over each 1.1 of width. The string hangs lowest, at 0.52, where
    // x is 0 or 1.1, and highest, at 0.62, where x is 0.55.
    const float x = 0.1f * float(i), share = std::remainder(x, 1.1f) / 0.55f;
    string.push_back({x, 0.52f + 0.1f * share * share});
    // A flag hangs from every second point. Adding 16 keeps the index from going below zero: -16
    // gives colour 0, -14 colour 1.
    if (i % 2 == 0)
      m.Add(colors[size_t(i + 16) / 2 % 4], Matte,
            Plate(Outline({{x - 0.07f, string.back().y},
                           {x + 0.07f, string.back().y},
                           {x, string.back().y - 0.16f}},
                          0.01f),
                  0.012f, 0.01f, 0.12f));
  }
  m.Add(kPaper, Matte, Plate(Stroke(string, 0.012f), 0.012f, 0.01f, 0.12f));
  pose = {.width = 1160, .height = 500, .turn = 0, .pitch = 0, .view = {-1.6f, -0.69f, 3.2f, 1.3793f}};
}

void Rail(Model& m, Pose& pose) {
  // Half an outline, from the axis outwards, which is turned about y into a round post.
  const Solid post = Lathe(Outline(
      {{0, -0.3f}, {0.05f, -0.3f}, {0.035f, -0.22f}, {0.06f, -0.1f}, {0.03f, 0.04f}, {0, 0.04f}}, 0.015f));
  // The posts stand from x -1.584 to 1.584 and the bars reach 1.7, beyond the view at 1.6, so no
  // end of the rail is seen. The board behind closes the gaps between the posts.
  for (int i = -9; i <= 9; ++i) m.Add(kPaper, Enamel, Moved(post, {0.176f * float(i), 0, 0}));
  m.Add("#D99F62", Enamel, Box({0, 0.08f, 0}, {1.7f, 0.05f, 0.1f}, 0.04f));
  m.Add("#D99F62", Enamel, Box({0, -0.34f, 0}, {1.7f, 0.05f, 0.1f}, 0.04f));
  m.Add("#A9683A", Matte, Box({0, -0.1f, -0.2f}, {1.7f, 0.3f, 0.02f}, 0));
  // Width and view are those of Curtain, 1160 pixels for 3.2 units, so both pictures have the same
  // scale.
  pose = {.width = 1160, .height = 174, .turn = 0, .pitch = 6, .view = {-1.6f, -0.34f, 3.2f, 0.48f}};
}

// Tops of the poles that those beside the banner hold.
void Pennant(Model& m, Pose& pose, const char* color) {
  m.Add("#D99F62", Enamel, Rod({0, 0, 0}, {0, 0.84f, 0}, 0.07f));
  m.Add(kGold, Metal, Lathe(Field({0, 0.06f}, {0.11f, 0.07f}, 0.04f)));
  m.Add(kGold, Metal, Ball({0, 0.92f, 0}, 0.12f));
  const Solid cloth = Outline({{-0.03f, 0.78f}, {-0.03f, 0.2f}, {-0.98f, 0.44f}}, 0.03f);
  // The cloth is captured by copy, because the solid is evaluated when the model is photographed,
  // after this function has returned. The wave is zero at x 0, so the cloth stays close to the
  // pole.
  m.Add(color, Matte, [=](const Vector3& p) {
    const float wave = 0.06f * std::sin(6.5f * p.x);
    return 0.8f * Plate(cloth, 0.03f, 0.02f)({p.x, p.y - 0.5f * wave, p.z - wave});
  });
  m.Draw(kPaper, Field({-0.2f, 0.5f}, {0.05f, 1}));
  pose = {.width = 150, .height = 132, .turn = 0, .pitch = 0, .view = {-1.05f, -0.04f, 1.25f, 1.1f}};
}

// A banner before it hangs down.
void RolledBanner(Model& m, Pose& pose) {
  m.Add("#D99F62", Enamel, Rod({-1.4f, 0, 0}, {1.4f, 0, 0}, 0.07f));
  for (float x : {-1.42f, 1.42f}) m.Add(kGold, Metal, Ball({x, 0, 0}, 0.13f));
  // A lathe turns about y, so the roll is laid along x by 90 degrees. The bands below are 0.02
  // thicker to show on it, and are turned first and moved after.
  m.Add(kCream, Matte, Turned(Lathe(Field({}, {0.17f, 1.18f}, 0.05f)), {0, 0, 90}));
  for (float x : {-0.6f, 0.6f})
    m.Add(kCoral, Matte, Moved(Turned(Lathe(Field({}, {0.19f, 0.06f}, 0.03f)), {0, 0, 90}), {x, 0, 0}));
  pose = {.width = 392, .height = 52, .turn = 0, .pitch = 0, .view = {-1.56f, -0.207f, 3.12f, 0.414f}};
}

struct Moment {
  std::string name;
  std::function<void(Model&, Pose&)> make;
  int blur = 0;
};
// The name becomes part of the file name. An entry here is enough for a new picture, and those
// with a season or a colour are wrapped to fit the common signature.
const std::vector<Moment> kMoments = {
    {"van", Van},
    {"wheel", Wheel},
    {"welcome", [](Model& m, Pose& pose) { Welcome(m, pose, false); }},
    {"welcome_winter", [](Model& m, Pose& pose) { Welcome(m, pose, true); }},
    {"hills", [](Model& m, Pose& pose) { Hills(m, pose, kSummer); }, 1},
    {"hills_winter", [](Model& m, Pose& pose) { Hills(m, pose, kWinter); }, 1},
    {"curtain", Curtain},
    {"rail", Rail},
    {"roll", RolledBanner},
    {"pennant", [](Model& m, Pose& pose) { Pennant(m, pose, kCoral); }},
    {"pennant_2", [](Model& m, Pose& pose) { Pennant(m, pose, kPurple); }},
    {"road", [](Model& m, Pose& pose) { Road(m, pose, kSummer); }},
    {"road_winter", [](Model& m, Pose& pose) { Road(m, pose, kWinter); }}};

void AddMoment(const Moment& moment, Recipes& recipes) {
  const std::string file = "images-large/moment_" + moment.name + ".png";
  // The recipe runs later, so it holds copies of the file name and the moment. It ignores what has
  // been made before, and so depends on no other recipe.
  recipes.push_back({.name = file, .code = things::kCode, .make = [file, moment](const Made&) {
                       Model model;
                       Pose pose;
                       moment.make(model, pose);
                       engine::Image picture = Photograph(model, pose);
                       if (moment.blur > 0) picture = Blurred(picture, 1, moment.blur);
                       return MadeFiles{{file, engine::EncodePng(picture)}};
                     }});
}

void AddMoments(Recipes& recipes) {
  for (const Moment& moment : kMoments) AddMoment(moment, recipes);
}

// Registers the pictures when the program starts. The table stands above it in the same file and
// is therefore filled by then.
const RecipeBook moments{AddMoments};

}  // namespace
}  // namespace content::pictures
