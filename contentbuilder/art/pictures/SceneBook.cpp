// Small stages of clay. Each leads a panel as its one large picture, "UI/Sprites/Scenes/<name>".
#include <fmt/format.h>

#include <cmath>
#include <map>

#include "contentbuilder/Files.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/ShopPeople.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// ---- The market: a stall full of fruit, with its seller

constexpr float kCounter = -0.24f;

// Round fruit in a crate that leans towards whoever buys.
void AddCrate(Model& m, const Vector3& at, std::initializer_list<const char*> colors, float fruit = 0.072f) {
  constexpr Vector3 half{0.27f, 0.085f, 0.17f};
  constexpr Vector3 lean{22, 0, 0};
  // Turning comes before moving. The other way round the crate would swing about the middle of the
  // stage instead of its own.
  auto Lean = [&](Solid solid) { return Moved(Turned(std::move(solid), lean), at); };
  // The box that is cut out is narrower by 0.02 on each side and lifted by 0.06. It so leaves a
  // floor 0.06 thick and comes out at the top, which opens the crate.
  m.Add("#E3AE6E", Matte,
        Lean(Cut(Box({}, half, 0.02f), Box({0, 0.06f, 0}, half - Vector3{0.02f, 0, 0.02f}, 0))));
  m.Add("#C98A4C", Matte,
        Lean(Join(Box({0, -0.02f, half.z + 0.004f}, {half.x + 0.01f, 0.012f, 0.014f}, 0.01f),
                  Mirrored(Box({half.x - 0.02f, 0.01f, half.z}, {0.025f, half.y + 0.01f, 0.018f}, 0.01f)))));
  // Counts on through all three rows, up to 11, so that colours and leaves don't begin anew with
  // each row.
  int number = 0;
  for (float z : {-0.1f, -0.01f, 0.08f})
    for (int i = 0; i < 4; ++i, ++number) {
      // Four fruits lie 0.126 apart around the middle, from -0.189 to 0.189. The sine lifts or
      // lowers each by up to 0.018, always the same for the same number, so that the heap looks
      // loose but comes out alike each time.
      const float x = 0.126f * (float(i) - 1.5f), high = 0.1f + 0.018f * std::sin(float(number) * 2.3f);
      // Only the middle is turned with the crate, because a ball looks the same however it is
      // turned. The leaf above it stays level.
      const Vector3 middle = at + engine::Quaternion::FromEuler(lean) * Vector3{x, high, z};
      m.Add(std::data(colors)[size_t(number) % colors.size()], Enamel, Ball(middle, fruit));
      // Numbers 0, 3, 6 and 9 get a leaf, put one radius above the fruit's middle and thus on its
      // skin.
      if (number % 3 == 0)
        m.Add("#5FA83C", Matte, Egg(middle + Vector3{0.02f, fruit, 0.02f}, {0.035f, 0.014f, 0.02f}));
    }
}

// Seventeen stripes, each 0.196 wide, reach from about -1.67 to 1.67, further than the view. A
// stripe is a sloping cloth joined with a flap that hangs down in front and ends in a half circle.
void AddAwning(Model& m) {
  constexpr float half = 0.098f, low = 0.67f, front = 0.62f;
  for (int i = -8; i <= 8; ++i) {
    const float x = 2 * half * float(i);
    // For odd numbers below zero i % 2 is -1, which counts as true as well, so the colours
    // alternate across the middle. The cloth turns about its front edge, which therefore stays
    // where the flap hangs.
    m.Add(i % 2 ? "#FFFFFF" : "#29C2B4", Matte,
          Join(Turned(Box({x, low, front - 0.4f}, {half, 0.016f, 0.4f}, 0.012f), {24, 0, 0}, {x, low, front}),
               Plate(Join(Field({x, low - 0.03f}, {half, 0.04f}), Circle({x, low - 0.055f}, half)), 0.014f,
                     0.01f, front + 0.03f),
               0.01f));
  }
}

// She is built in the larger measure of a Bust, and Put brings her to the stage's: a length of 1
// becomes 0.3.
void AddMarketWoman(Model& m) {
  constexpr auto skin = "#F0BD8E", linen = "#FFF1DA";
  people::Bust b(true, skin, "#9C4526",
                 {.jaw = 0.64f, .nose = {0.08f, 0.068f}, .form = people::Nose::Button, .mouth = 1.08f});
  b.isFine = true;
  b.Blush();
  b.Show({0.1f, -0.04f, people::Eyes::Open, people::Mouth::Laugh});
  people::Bun(b);
  people::Ribbon(b);
  b.hasLegs = true;
  people::Apron(b, kCoral);
  people::AddArm(b, skin, linen, kCoral, {-0.92f, -1.04f, 0.1f}, {-1.14f, -0.56f, 0.18f});
  people::AddArm(b, skin, linen, kCoral, {0.86f, -1.22f, 0.16f}, {1.22f, -0.98f, 0.4f});
  Put(m, b.model, {.at = {0.04f, 0.1f, 0.16f}, .size = 0.3f, .turn = -8});
}

void AddStreet(Model& m) {
  m.Add(kAir, Glow, Box({0, 0, -1.5f}, {2, 2, 0.02f}, 0));
  m.Add("#A9D48A", Matte, Box({0, -0.6f, -0.9f}, {2, 0.3f, 0.6f}, 0));
  const char* homes[] = {"home_cottage", "house_2", "house", "home_town", "house_3"};
  // The houses stand 0.64 apart, from -1.3 to 1.26. The first two turn one way and the rest the
  // other, and the haze sets the street back behind the stall.
  for (int i = 0; i < 5; ++i)
    Put(m, Thing(homes[i]),
        {.at = {-1.3f + 0.64f * float(i), -0.02f, -1.05f},
         .size = 0.3f,
         .turn = i < 2 ? 20.f : -20.f,
         .haze = 0.5f});
}

void Market(Model& m, Pose& pose) {
  AddStreet(m);
  // The middle lies half a thickness below kCounter, so that kCounter is the upper face. Crates,
  // bucket and poles all take their height from it.
  m.Add("#D99F62", Matte, Box({0, kCounter - 0.05f, 0.75f}, {1.7f, 0.05f, 0.5f}, 0.03f));
  // Each board is 0.272 wide and they stand 0.27 apart, so they overlap a little and leave no gap.
  for (int i = -6; i <= 6; ++i)
    m.Add("#B57C45", Matte, Box({0.27f * float(i), -0.8f, 1.16f}, {0.136f, 0.54f, 0.03f}, 0.015f));
  AddMarketWoman(m);
  Put(m, Thing("drops_bucket"), {.at = {-0.62f, kCounter + 0.27f, 0.72f}, .size = 0.28f, .turn = 14});
  AddCrate(m, {-1.22f, kCounter + 0.13f, 0.9f}, {"#FF9A2E", "#FFB03A"});
  AddCrate(m, {0.1f, kCounter + 0.11f, 1}, {"#EE3B37", "#F2564A", "#E8302C"});
  AddCrate(m, {0.72f, kCounter + 0.13f, 0.9f}, {"#FFD43A", "#FFE066"});
  AddCrate(m, {1.32f, kCounter + 0.13f, 0.9f}, {"#8CCB4E", "#74BE4C"});
  // The last three crates stand 0.36 above the counter and further back, so that they show over
  // the row in front.
  AddCrate(m, {0.86f, kCounter + 0.36f, 0.5f}, {"#9B6BD6", "#8250C0"}, 0.066f);
  AddCrate(m, {1.44f, kCounter + 0.36f, 0.5f}, {"#FF9DB6", "#FF7F9E"});
  AddCrate(m, {-1.32f, kCounter + 0.36f, 0.5f}, {"#E8507C", "#D8406C"});
  for (float x : {-1.02f, 1.15f}) m.Add(kPaper, Enamel, Rod({x, kCounter, 0.3f}, {x, 1, 0.3f}, 0.03f));
  AddAwning(m);
  // The view has the same shape as the picture: 3 / 1.0816 is 1176 / 424. Whoever changes one of
  // the four numbers has to change another with it, here and in the other poses.
  pose = {.width = 1176, .height = 424, .turn = 0, .pitch = 10, .view = {-1.5f, -0.555f, 3, 1.0816f}};
}

// ---- The squad's club room in the evening, with four chairs. What lies before whoever sits there is a
// picture of its own.

constexpr float kClubFloor = -0.25f;

constexpr float kClubLamps = 0.8f;  // so far from the middle

// The warm circles lie around the same two places as the lamps of AddClubLamp, through kClubLamps,
// so light and lamp move together.
void AddClubWall(Model& m) {
  m.Add("#A65A48", Glow, Box({0, 0, 0}, {2, 2, 0.05f}, 0));
  for (float x : {-kClubLamps, kClubLamps}) {
    m.Draw("#E0935A", Circle({x, 0.42f}, 0.6f), 0.5f);
    m.Draw("#FFC77A", Circle({x, 0.42f}, 0.3f), 0.3f);
  }
  m.Add("#C98850", Matte, Box({0, 0.08f, 0.07f}, {2, 0.022f, 0.035f}, 0.012f));
  // Boards 0.192 wide stand 0.2 apart, and the wall shows in the gaps between them.
  for (int i = -9; i <= 9; ++i)
    m.Add("#B0703F", Matte, Box({0.2f * float(i), -0.12f, 0.05f}, {0.096f, 0.18f, 0.02f}, 0.012f));
  for (int i = -9; i <= 9; ++i)
    m.Add(i % 2 ? "#C98A55" : "#D2945E", Matte,
          Box({0.2f * float(i), kClubFloor - 0.05f, 0.77f}, {0.1f, 0.05f, 0.77f}, 0.006f));
  // A round disc is squashed to 0.44 of its depth before it is moved; moved first, its place would
  // be squashed as well. The smaller rug lies 0.006 higher, or it would share its face with the
  // larger one.
  auto AddRug = [&](const char* color, float half, float high) {
    m.Add(
        color, Matte,
        Moved(Scaled(Lathe(Field({}, {half, 0.02f}, 0.01f)), {1, 1, 0.44f}), {0, kClubFloor + high, 0.84f}));
  };
  AddRug("#FFE3AE", 1.3f, 0);
  AddRug("#E8705C", 1.2f, 0.006f);
}

// The evening outside, and lights on a string.
void AddClubWindow(Model& m) {
  m.Add("#3E5FA8", Glow, Box({0, 0.44f, 0.06f}, {0.2f, 0.22f, 0.012f}, 0));
  m.Draw("#F29A7E", Field({0, 0.2f}, {1, 0.1f}), 0.16f);
  m.Draw("#FFF3C4", Circle({0.09f, 0.52f}, 0.035f));
  // The box that is cut out is far deeper than the frame, so it goes right through and leaves a
  // border 0.04 wide. The two bars are joined afterwards, as the cut would take them away.
  m.Add(kPaper, Enamel,
        Join(Cut(Box({0, 0.44f, 0.08f}, {0.23f, 0.25f, 0.025f}, 0.012f),
                 Box({0, 0.44f, 0.08f}, {0.19f, 0.21f, 1}, 0)),
             Join(Box({0, 0.44f, 0.08f}, {0.01f, 0.22f, 0.015f}, 0),
                  Box({0, 0.44f, 0.08f}, {0.2f, 0.01f, 0.015f}, 0))));
}

void AddClubLights(Model& m) {
  std::vector<Vector2> string;
  for (int i = -21; i <= 21; ++i) {
    // The remainder is the way to the nearest multiple of 0.74, so share runs from -1 to 1 and its
    // square lets the string hang in arcs. It is lowest, at 0.65, on each multiple: at x = 0.375
    // the remainder is -0.365 and the height about 0.728.
    const float x = 0.075f * float(i), share = std::remainder(x, 0.74f) / 0.37f;
    string.push_back({x, 0.65f + 0.08f * share * share});
    // Only odd points carry a bulb. Left of the middle i % 4 is negative, so -3 has to be named
    // beside 1 to keep the two colours in turn.
    if (i % 2)
      m.Add(i % 4 == 1 || i % 4 == -3 ? "#FFD76A" : "#FFF3C4", Glow,
            Ball(Vector3{string.back().x, string.back().y - 0.03f, 0.07f}, 0.021f));
  }
  // The string is drawn once all its points are gathered, as a single stroke through them.
  m.Add("#5A3A2A", Matte, Plate(Stroke(string, 0.005f), 0.005f, 0.002f, 0.07f));
}

void AddClubLamp(Model& m, float x) {
  m.Add("#FFE9B0", Glow,
        Lathe(Outline({{0, 0.3f}, {0.13f, 0.3f}, {0.08f, 0.5f}, {0, 0.5f}}, 0.012f), {x, 0, 0.14f}));
  m.Add(kBrass, Metal, Rod({x, kClubFloor, 0.14f}, {x, 0.3f, 0.14f}, 0.014f));
}

// Each member brought his own: its cloth lets his clothes stand out.
struct ClubChair {
  // Where the chair stands along the stage, and how far it turns in towards the middle.
  float x, turn;
  const char *cloth, *seat;
};
// A chair's place in this list is its seat's number. They stand 0.8 apart, a quarter of the view's
// 3.2, so each has its own quarter of the picture with the chair in the middle; ClubSeat cuts the
// view by that.
constexpr ClubChair kClubChairs[] = {{-1.2f, 10, "#2F8F88", "#48AAA0"},
                                     {-0.4f, 4, "#4A64A8", "#6280C4"},
                                     {0.4f, -4, "#D59636", "#ECB350"},
                                     {1.2f, -10, "#6C984C", "#88B364"}};

// Its seat and arms, which lie before whoever sits there, and all else.
Model ClubChairFront(const ClubChair& chair) {
  Model m;
  m.Add(chair.cloth, Matte, Box({0, -0.42f, 0.05f}, {0.56f, 0.24f, 0.5f}, 0.1f));
  m.Add(chair.seat, Matte, Box({0, -0.14f, 0.16f}, {0.46f, 0.15f, 0.46f}, 0.13f));
  for (float side : {-1.f, 1.f})
    m.Add(chair.cloth, Matte,
          Join(Box({side * 0.6f, -0.3f, 0.1f}, {0.14f, 0.36f, 0.52f}, 0.12f),
               Rod({side * 0.62f, 0.1f, -0.3f}, {side * 0.62f, 0.1f, 0.5f}, 0.17f), 0.06f));
  return m;
}

// Leans against the back.
void AddClubCushion(Model& m) {
  constexpr Vector3 at{0, 0.32f, 0.02f};
  // Cushion and heart turn about the cushion's middle and not each about its own, so the heart
  // stays on the cloth.
  auto Lean = [&](Solid solid) { return Turned(std::move(solid), {-14, 0, 8}, at); };
  m.Add(kPaper, Matte, Lean(Box(at, {0.3f, 0.29f, 0.13f}, 0.13f)));
  m.Add(kCoral, Matte, Lean(HeartSolid(0.15f, at + Vector3{0, 0, 0.11f})));
}

Model WholeClubChair(const ClubChair& chair) {
  Model m = ClubChairFront(chair);
  m.Add(chair.cloth, Matte,
        Join(Box({0, 0.2f, -0.34f}, {0.56f, 0.62f, 0.18f}, 0.18f),
             Mirrored(Rod({0.5f, 0.1f, -0.3f}, {0.5f, 0.7f, -0.3f}, 0.2f)), 0.1f));
  AddClubCushion(m);
  // Four legs that spread a little, from 0.56 to 0.594 at the foot. Their rods end at -0.84, and
  // PutClubChair counts on that number.
  for (float x : {-0.56f, 0.56f})
    for (float z : {-0.3f, 0.5f})
      m.Add(kWood, Enamel, Rod({x, -0.6f, z}, {x * 1.06f, -0.84f, z}, 0.08f, 0.05f));
  return m;
}

// Lifts the model by 0.84 of its size, which brings the ends of the legs to the floor: -0.25 +
// 0.84 * 0.44 is about 0.12. What belongs to a seat has to go through here, so that chair and
// guest get the same place, size and turn.
void PutClubChair(Model& m, Model model, const ClubChair& chair) {
  constexpr float size = 0.44f;
  Put(m, std::move(model),
      {.at = {chair.x, kClubFloor + 0.84f * size, 0.36f}, .size = size, .turn = chair.turn});
}

// Before their feet there is room for their names.
constexpr Pose kClubSeats{
    .width = 1200, .height = 635, .turn = 0, .pitch = 18, .view = {-1.6f, -0.93f, 3.2f, 1.693f}};

void Club(Model& m, Pose& pose) {
  AddClubWall(m);
  AddClubLights(m);
  for (float x : {-kClubLamps, kClubLamps}) AddClubLamp(m, x);
  // These boards stand upright just beyond the front edge of the floor, which ends at z = 1.54.
  // They have the same width and the same two colours in the same order, so that the planks seem
  // to run on to the lower edge of the picture.
  for (int i = -9; i <= 9; ++i)  // its floor goes on
    m.Add(i % 2 ? "#C18353" : "#CA8D5B", Glow,
          Box({0.2f * float(i), -0.9f, 1.56f}, {0.1f, 0.652f, 0.03f}, 0));
  AddClubWindow(m);
  for (const ClubChair& chair : kClubChairs) PutClubChair(m, WholeClubChair(chair), chair);
  pose = kClubSeats;
}

// A guest is described in the measure of his chair, not of the stage, because his body is added to
// the chair's model. In wrists and ankles index 0 is the side with negative x and index 1 the
// other.
struct ClubGuest {
  const char *wool, *sleeves, *trousers, *shoes, *company;
  std::array<Vector3, 2> wrists, ankles;  // the left ones of the picture first
  bool hasTea = false;                    // in the hand on the right
  bool hasStripes = false;
};
constexpr Vector3 kLapLeft{-0.2f, 0.26f, 0.58f}, kLapRight{0.2f, 0.26f, 0.58f};
// The order is that of kClubChairs, and both lists need the same length, as ClubSeat takes the
// same number from each.
constexpr ClubGuest kClubGuests[] = {{kCoral,
                                      kCoral,
                                      "#F0D3A0",
                                      kTeal,
                                      "cat",
                                      {kLapLeft, kLapRight},
                                      {{{0.1f, -0.54f, 0.8f}, {-0.08f, -0.54f, 0.66f}}}},
                                     {kGold,
                                      kGold,
                                      "#5B8FC4",
                                      kCoral,
                                      "books",
                                      {{kLapLeft, {0.56f, 0.5f, 0.5f}}},
                                      {{{-0.3f, -0.54f, 0.7f}, {0.3f, -0.54f, 0.86f}}},
                                      true,
                                      true},
                                     {kTeal,
                                      "#FFF1DA",
                                      "#A5623F",
                                      kGold,
                                      "teddy",
                                      {kLapLeft, kLapRight},
                                      {{{-0.26f, -0.54f, 0.72f}, {-0.2f, -0.06f, 0.98f}}}},
                                     {"#9B6BD6",
                                      "#9B6BD6",
                                      "#3F9C8E",
                                      kCoral,
                                      "gift",
                                      {kLapLeft, kLapRight},
                                      {{{-0.14f, -0.54f, 0.78f}, {0.14f, -0.54f, 0.78f}}},
                                      false,
                                      true}};

// Joins thigh and shin into one leg that grows thinner downwards, then adds sock and shoe at the
// ankle.
void AddLeg(Model& m, const ClubGuest& guest, const Vector3& hip, const Vector3& knee, const Vector3& ankle) {
  m.Add(guest.trousers, Matte, Join(Rod(hip, knee, 0.18f, 0.16f), Rod(knee, ankle, 0.155f, 0.12f), 0.06f));
  m.Add(kPaper, Matte, Rod(ankle, ankle + Vector3{0, 0.05f, 0}, 0.135f));
  // The shoe points outwards by the side of the hip and not of the ankle, because legs may cross:
  // the first guest's left ankle lies at x = 0.1, right of the middle.
  m.Add(guest.shoes, Enamel,
        Egg(ankle + Vector3{std::copysign(0.03f, hip.x), -0.13f, 0.09f}, {0.15f, 0.12f, 0.23f}));
}

// A cardigan over his own clothes.
void AddCardigan(Model& m, const ClubGuest& guest) {
  const char* wool = guest.wool;
  // Trunk and neckline are kept as solids of their own, since both are needed twice: to cut the
  // opening, and to lay the white edge around it.
  const Solid trunk = Join(Rod({-0.25f, 0.42f, 0.06f}, {0.25f, 0.42f, 0.06f}, 0.14f),
                           Egg({0, 0.2f, 0.1f}, {0.36f, 0.34f, 0.27f}), 0.2f),
              neck = Outline({{-0.36f, 0.9f}, {0, 0.4f}, {0.36f, 0.9f}}, 0.03f);
  m.Add(wool, Matte, Cut(trunk, neck, 0.03f));
  // The stripes are drawn directly after the wool and before the edge is added, so they follow the
  // part that they belong to.
  if (guest.hasStripes)
    for (float y : {0.06f, 0.2f, 0.34f}) m.Draw(kPaper, Field({0, y}, {1, 0.028f}));
  // The edge is a strip 0.045 wide around the neckline, kept only where it meets a trunk grown by
  // 0.012. So it follows the body and stands a little above the wool.
  m.Add(kPaper, Matte, Meet(Grown(trunk, 0.012f), Cut(Grown(neck, 0.045f), neck), 0.01f));
  for (float side : {-1.f, 1.f}) {
    const Vector3 shoulder{side * 0.34f, 0.41f, 0.08f}, elbow{side * 0.49f, 0.17f, 0.28f},
        wrist = guest.wrists[side > 0];
    m.Add(guest.sleeves, Matte,
          Join(Rod(shoulder, elbow, 0.135f, 0.12f), Rod(elbow, wrist, 0.12f, 0.1f), 0.07f));
    // The cuff goes on past the wrist in the direction of the forearm, by 0.12 of its length,
    // whichever way the arm points.
    m.Add(kPaper, Matte, Rod(wrist, wrist + (wrist - elbow) * 0.12f, 0.115f));
  }
}

// All of whoever sits there but head and collar.
void AddClubBody(Model& m, const ClubGuest& guest) {
  for (float side : {-1.f, 1.f}) {
    const Vector3 ankle = guest.ankles[side > 0];
    // A raised ankle needs a raised knee. With the ankle at -0.06, as the third guest's second
    // one, the knee goes to 0.22; the ankles at -0.54 leave it at 0.13.
    AddLeg(m, guest, {side * 0.17f, 0.12f, 0.1f}, {side * 0.24f, ankle.y > -0.4f ? 0.22f : 0.13f, 0.66f},
           ankle);
  }
  AddCardigan(m, guest);
  if (!guest.hasTea) return;
  // The cup belongs to the wrist at index 1. For the second guest, at {0.56, 0.5, 0.5}, its middle
  // comes to {0.54, 0.6, 0.6}.
  const Vector3 cup = guest.wrists[1] + Vector3{-0.02f, 0.1f, 0.1f};
  // The hollow reaches from the cup's middle to above its rim, so the lower half stays solid. The
  // tea's surface then lies at 0.08, a little below the rim at 0.14.
  m.Add(kCoral, Enamel,
        Cut(Lathe(Field({}, {0.14f, 0.14f}, 0.04f), cup), Lathe(Field({0, 0.1f}, {0.11f, 0.1f}), cup)));
  m.Add("#8A5A3A", Enamel, Lathe(Field({0, 0.07f}, {0.11f, 0.01f}), cup));
}

// Body and companion are added to the chair's model first and then placed with it in one step, so
// they needn't know where the chair stands.
void ClubSeat(Model& m, Pose& pose, size_t number) {
  Model chair = ClubChairFront(kClubChairs[number]);
  const ClubGuest& guest = kClubGuests[number];
  AddClubBody(chair, guest);
  Put(chair, Thing(guest.company), {.at = {0, 0.38f, 0.66f}, .size = 0.2f, .turn = 8});
  PutClubChair(m, std::move(chair), kClubChairs[number]);
  pose = kClubSeats;
  // The width is divided before the view is moved, since the step to the next seat is the quarter:
  // seat 2 sees from 0 to 0.8, around its chair at 0.4. Height and pitch stay those of the whole
  // room, so the picture fits over its part of it.
  pose.width /= 4;
  pose.view.width /= 4;
  pose.view.x += pose.view.width * float(number);
}

// ---- The stage where the three best of a ladder stand, in the light of its own lamps

void AddDrum(Model& m, const Vector3& foot, float radius, float high, const char* paint, const char* band) {
  const Vector3 top = foot + Vector3{0, high, 0};
  m.Add(paint, Enamel, Lathe(Field({0, high / 2}, {radius, high / 2}, 0.02f), foot));
  m.Draw(
      band,
      [=](const Vector3& p) {
        constexpr float count = 18;
        // Measures the way around the drum in stripes instead of radians, so that each whole
        // number is the middle of a band.
        const float turn = std::atan2(p.x - foot.x, p.z - foot.z) * count / 6.2832f;
        // The distance to the nearest whole number is at most 0.5, so taking 0.25 from it is
        // negative on half the way round: band and gap are equally wide. The rest turns it back
        // into a length; with a radius of 0.44 a band is about 0.077 wide.
        return (std::abs(turn - std::round(turn)) - 0.25f) * radius * 6.2832f / count;
      },
      0.006f);
  auto AddRim = [&](const Vector3& at, float half, float out) {
    m.Add(kGold, Metal, Lathe(Field({0, 0}, {radius + out, half}, 0.8f * half), at));
  };
  AddRim(foot + Vector3{0, 0.03f, 0}, 0.034f, 0.03f);
  AddRim(top - Vector3{0, 0.03f, 0}, 0.05f, 0.045f);
  m.Add("#FFE9C2", Enamel, Lathe(Field({0, 0.025f}, {radius - 0.01f, 0.02f}, 0.018f), top));
  // Eleven bulbs, 0.27 radians apart, reach 1.35 to each side of the front. The back has none, as
  // the camera looks straight from before.
  for (int i = -5; i <= 5; ++i) {
    const float angle = 0.27f * float(i);
    m.Add(
        "#FFF6CF", Glow,
        Ball(top + Vector3{std::sin(angle) * (radius + 0.045f), -0.03f, std::cos(angle) * (radius + 0.045f)},
             0.026f));
  }
}

void WinnersStage(Model& m, Pose& pose) {
  // Takes the heights of the lower and the upper face, and gives a disc squashed to half its depth
  // between them.
  auto Floor = [](float wide, float low, float high) {
    return Moved(Scaled(Lathe(Field({}, {wide, (high - low) / 2}, 0.02f)), {1, 1, 0.5f}),
                 {0, (low + high) / 2, 0.06f});
  };
  m.Add("#8C2F3A", Enamel, Floor(1.5f, -0.76f, -0.64f));
  // Each layer starts a little below the top of the one under it, so no gap can show between them.
  // The carpet's top at -0.6 is the foot of all three drums.
  m.Add(kGold, Metal, Floor(1.53f, -0.66f, -0.62f));
  m.Add("#D9505A", Matte, Floor(1.48f, -0.63f, -0.6f));
  // The height tells the rank: 0.84 in the middle, 0.63 on the left, 0.48 on the right. The middle
  // one also stands slightly further forward.
  AddDrum(m, {-0.95f, -0.6f, 0}, 0.44f, 0.63f, "#2BB5A7", "#23A598");
  AddDrum(m, {0.95f, -0.6f, 0}, 0.44f, 0.48f, "#2BB5A7", "#23A598");
  AddDrum(m, {0, -0.6f, 0.06f}, 0.47f, 0.84f, "#FF7565", "#F2604F");
  pose = {.width = 840, .height = 390, .turn = 0, .pitch = 12, .view = {-1.6f, -0.98f, 3.2f, 1.4857f}};
}

// ---- The club room behind what its members say: a calm wall in lamplight. The fire burns in the corner
// where nobody writes.

void ClubEvening(Model& m, Pose& pose) {
  // Lamp and fire each have one place along the wall. Their light is drawn from the same numbers,
  // so it moves with them.
  constexpr float floor = -0.44f, fire = -1.36f, lamp = 1.4f;
  m.Add("#7E3B38", Glow, Box({0, 0, 0}, {2, 2, 0.05f}, 0));
  m.Draw("#B5603F", Circle({lamp, 0.3f}, 0.9f), 0.9f);
  m.Draw("#F2A962", Circle({lamp, 0.3f}, 0.4f), 0.4f);
  m.Draw("#D07A45", Circle({fire, -0.3f}, 0.7f), 0.7f);
  m.Add("#9A5638", Glow, Box({0, floor + 0.06f, 0.07f}, {2, 0.03f, 0.035f}, 0.012f));
  m.Add("#8A5231", Glow, Box({0, floor - 0.05f, 0.77f}, {2, 0.05f, 0.77f}, 0));
  m.Draw("#E08F4C", Circle({fire, floor}, 0.9f), 0.9f);
  Put(m, Thing("fireplace"), {.at = {fire, floor + 0.25f, 0.2f}, .size = 0.25f});
  m.Add("#FFE9B0", Glow,
        Lathe(Outline({{0, 0.2f}, {0.15f, 0.2f}, {0.1f, 0.44f}, {0, 0.44f}}, 0.012f), {lamp, 0, 0.14f}));
  m.Add(kBrass, Metal, Rod({lamp, floor, 0.14f}, {lamp, 0.2f, 0.14f}, 0.014f));
  AddClubLights(m);
  pose = {.width = 1440, .height = 636, .turn = 0, .pitch = 6, .view = {-1.6f, -0.62f, 3.2f, 1.4133f}};
  // Dimmer than a day, with more red than blue in the sun and the ground, so that the drawn glow
  // of lamp and fire gives the room its colour.
  pose.light = {.sun = {0.66f, 0.56f, 0.44f}, .sky = {0.42f, 0.44f, 0.5f}, .ground = {0.42f, 0.36f, 0.32f}};
}

// ---- The workshop where crates are opened. Its middle stays free for them.

void AddShelf(Model& m, float x, float y, float half) {
  m.Add("#D08E55", Matte, Box({x, y, 0.17f}, {half, 0.022f, 0.14f}, 0.012f));
  for (float side : {-0.7f, 0.7f}) {
    const float at = x + side * half;
    m.Add("#A5683A", Matte,
          Join(Box({at, y - 0.09f, 0.06f}, {0.018f, 0.08f, 0.02f}, 0.01f),
               Rod({at, y - 0.15f, 0.06f}, {at, y - 0.03f, 0.24f}, 0.016f), 0.01f));
  }
}

// Wall and bench share this pose, because AddScene lays one picture over the other; with another
// size or angle they would no longer fit.
constexpr Pose kWorkshop{
    .width = 1560, .height = 720, .turn = 0, .pitch = 16, .view = {-1.6f, -0.7385f, 3.2f, 1.4769f}};

// So dark and soft that the prize is the brightest thing there.
void WorkshopWall(Model& m, Pose& pose) {
  for (int i = -8; i <= 8; ++i)
    m.Add(i % 2 ? "#3F8F86" : "#3B877F", Matte, Box({0.2f * float(i), 0, 0}, {0.097f, 1.6f, 0.03f}, 0.014f));
  // Lies behind the planks and shows as a dark line in the gaps of 0.006 between them.
  m.Add("#26544F", Matte, Box({0, 0, -0.05f}, {2, 1.6f, 0.05f}, 0));
  for (float x : {-0.8f, 0.8f}) {
    AddShelf(m, x, 0.12f, 0.34f);
    AddShelf(m, x * 1.08f, 0.5f, 0.3f);
  }
  // The upper faces of the shelves: 0.12 + 0.022 and 0.5 + 0.022. If a shelf above moves, these
  // have to move too, or things would float or sink.
  const float low = 0.142f, high = 0.522f;
  Put(m, Thing("toolbox"), {.at = {-0.97f, low + 0.1f, 0.2f}, .size = 0.125f, .turn = 20});
  Put(m, Thing("books"), {.at = {-0.63f, low + 0.1f, 0.2f}, .size = 0.11f, .turn = 16});
  Put(m, Thing("pottedplant"), {.at = {0.63f, low + 0.11f, 0.2f}, .size = 0.115f});
  Put(m, Thing("lamp"), {.at = {0.97f, low + 0.12f, 0.2f}, .size = 0.115f});
  Put(m, Thing("paint"), {.at = {-1.02f, high + 0.1f, 0.2f}, .size = 0.11f, .turn = 14});
  Put(m, Thing("clock"), {.at = {-0.74f, high + 0.1f, 0.2f}, .size = 0.1f, .turn = 10});
  Put(m, Thing("teddy"), {.at = {1.02f, high + 0.11f, 0.2f}, .size = 0.115f, .turn = -14});
  Put(m, Thing("pottery"), {.at = {0.74f, high + 0.1f, 0.2f}, .size = 0.105f});
  pose = kWorkshop;
  pose.light = {.sun = {0.5f, 0.45f, 0.38f}, .sky = {0.4f, 0.46f, 0.52f}, .ground = {0.34f, 0.34f, 0.36f}};
}

// Only the bench is built, without any wall behind it. What is empty here is where the blurred
// wall shows once AddScene lays this picture over it.
void WorkshopBench(Model& m, Pose& pose) {
  constexpr float top = -0.28f;
  for (int i = 0; i < 5; ++i)
    m.Add(i % 2 ? "#8E5632" : "#9A6038", Matte,
          Box({0, top - 0.05f, 0.17f + 0.29f * float(i)}, {2, 0.05f, 0.142f}, 0.012f));
  pose = kWorkshop;
}

// ---- A summer's day behind the sill of an open window: what a panel is about stands on it

constexpr Pose kSill{.width = 960, .height = 540, .turn = 0, .pitch = 14, .view = {-1.6f, -0.9f, 3.2f, 1.8f}};

// Built from the back to the front: sky, clouds, hills, lawn, then house and trees. The haze is
// for what stands far off.
void SummerGarden(Model& m, Pose& pose) {
  m.Add("#8FD3F4", Glow, Box({0, 0, -1.5f}, {3, 3, 0.02f}, 0));
  m.Draw("#E6F7FF", Circle({0, 0.1f}, 0.9f), 1.1f);
  Put(m, Thing("cloud_long"), {.at = {-0.42f, 0.36f, -1.3f}, .size = 0.3f});
  Put(m, Thing("cloud"), {.at = {0.62f, 0.22f, -1.3f}, .size = 0.2f});
  m.Add("#B7DD84", Matte, Egg({-1.1f, -1, -1.15f}, {1.5f, 0.9f, 0.25f}));
  m.Add("#A5D271", Matte, Egg({1.2f, -1.1f, -1.05f}, {1.6f, 0.9f, 0.25f}));
  m.Add("#93C75F", Matte, Box({0, -1.1f, -0.4f}, {3, 0.5f, 0.5f}, 0.1f));
  Put(m, Thing("home_cottage"), {.at = {-1.15f, 0.02f, -0.9f}, .size = 0.36f, .turn = 24, .haze = 0.25f});
  Put(m, Thing("tree"), {.at = {-0.62f, -0.12f, -0.8f}, .size = 0.26f, .haze = 0.2f});
  Put(m, Thing("tree"), {.at = {1.3f, 0, -0.8f}, .size = 0.38f, .haze = 0.2f});
  Put(m, Thing("tree"), {.at = {0.86f, -0.14f, -0.9f}, .size = 0.24f, .haze = 0.25f});
  pose = kSill;
}

// Stands sharp before the garden, under the same pose, and again without any background of its
// own. The five planks lie one before the other along z.
void Sill(Model& m, Pose& pose) {
  for (int i = 0; i < 5; ++i)
    m.Add(i % 2 ? "#E6AE76" : "#F0BE88", Matte,
          Box({0, -0.62f, -0.36f + 0.36f * float(i)}, {2, 0.05f, 0.178f}, 0.014f));
  pose = kSill;
}

// ---- The gallery where two houses hang side by side

// Again and again, every second row between those of the first.
Solid Papered(Solid solid, Vector2 step) {
  // Instead of many copies there is one solid, and each point asked for is moved back into the
  // cell around it. The solid must fit within one step, or it would be cut off at the edge of its
  // cell.
  return [=](const Vector3& p) {
    // The row is made positive before the remainder is taken, since fmod keeps the sign and rows
    // -1 and -3 would not count as odd.
    const float row = std::round(p.y / step.y),
                x = p.x - (std::fmod(std::abs(row), 2.f) > 0 ? step.x / 2 : 0);
    // With steps of {0.15, 0.13} the point {0.2, 0.14} lies in row 1: x becomes 0.125 after the
    // half step and then -0.025, y becomes 0.01. So it is asked of the solid near its own middle.
    return solid({x - step.x * std::round(x / step.x), p.y - step.y * row, p.z});
  };
}

void Gallery(Model& m, Pose& pose) {
  m.Add("#6FAEA4", Glow, Box({}, {2, 2, 0.05f}, 0));
  m.Add("#79B7AC", Glow, Papered(Plate(HouseSign(0.034f), 0.006f, 0.004f, 0.05f), {0.15f, 0.13f}));
  m.Add(kPaper, Matte, Box({0, -0.5f, 0.07f}, {2, 0.035f, 0.03f}, 0.012f));
  for (int i = -8; i <= 8; ++i)
    m.Add(i % 2 ? "#C58B52" : "#CD955C", Matte,
          Box({0.21f * float(i), -0.57f, 0.8f}, {0.103f, 0.05f, 0.8f}, 0.008f));
  pose = {.width = 1200, .height = 554, .turn = 0, .pitch = 10, .view = {-1.6f, -0.7385f, 3.2f, 1.4769f}};
}

// A kind of paint on a wall so long that there is room beside what stands before it.
const std::map<std::string, std::string> kPaintedWalls = {
    {"PAM01001", "facade_1"}, {"PAM01002", "facade_2"}, {"PAM01003", "facade_3"}, {"PAM01004", "facade_4"},
    {"PAM01005", "facade_5"}, {"PAM02001", "paint_1"},  {"PAM02002", "paint_2"},  {"PAM02003", "paint_3"},
    {"PAM02004", "paint_4"},  {"PAM02005", "paint_5"}};

// The thing stands left of the middle, at -0.85 of a view that reaches from -1.6 to 1.6, which
// leaves the right side free.
void LongWall(Model& m, Pose& pose, const std::string& thing) {
  Put(m, Thing(thing), {.at = {-0.85f, 0, 0}, .size = 0.5f});
  pose = {.width = 1176, .height = 334, .turn = 0, .pitch = 12, .view = {-1.6f, -0.505f, 3.2f, 0.909f}};
}

// The golden plate that names what a job has brought, with a round place for its picture.
void Plaque(Model& m, Pose& pose) {
  constexpr Vector2 half{1.42f, 0.36f}, medal{-1, 0};
  constexpr float large = 0.5f, rim = 0.085f, round = 0.2f;
  // Gives the plate's outline drawn in by the same amount on all sides, the round place included.
  // All layers are made from it, so their edges stay parallel.
  auto Board = [&](float in) {
    return Join(Field({}, half - Vector2{in, in}, round), Circle(medal, large - in), 0.06f);
  };
  m.Add("#C98445", Enamel, Plate(Board(0), 0.08f, 0.05f));
  // A rim between 0.035 and 0.12 inside the outline. The plate below starts at 0.1 already and so
  // reaches under the rim, without a gap.
  m.Add(kGold, Metal, Plate(Cut(Board(0.035f), Board(0.035f + rim)), 0.075f, 0.035f, 0.07f));
  m.Add("#FFC531", Enamel, Plate(Board(0.1f), 0.04f, 0.02f, 0.06f));
  m.Draw("#FFDD70", Field({0, 0.3f}, {2, 0.22f}), 0.16f);
  m.Add(kGold, Metal, Moved(Ring({}, large - 0.09f, 0.045f), {medal.x, medal.y, 0.12f}));
  // The disc ends just inside the line of the ring, which so covers its edge.
  m.Add(kCream, Enamel, Disc({medal.x, medal.y, 0.08f}, large - 0.1f, 0.03f, 0.02f));
  pose = {.width = 768, .height = 276, .turn = 0, .pitch = 0, .view = {-1.53f, -0.55f, 3.06f, 1.1f}};
}

// Of the same gold, for a prize that stands alone.
void Medal(Model& m, Pose& pose) {
  // The radius is 1 and the view reaches 1.04, so a narrow margin stays free on all sides. As on
  // the plaque, each ring lies over the edge of the disc inside it.
  m.Add("#C98445", Enamel, Disc({}, 1, 0.1f, 0.06f));
  m.Add(kGold, Metal, Moved(Ring({}, 0.87f, 0.085f), {0, 0, 0.09f}));
  m.Add("#FFC531", Enamel, Disc({0, 0, 0.06f}, 0.86f, 0.05f, 0.03f));
  m.Draw("#FFE07A", Circle({-0.2f, 0.3f}, 0.3f), 0.5f);
  m.Add(kGold, Metal, Moved(Ring({}, 0.66f, 0.04f), {0, 0, 0.11f}));
  m.Add(kCream, Enamel, Disc({0, 0, 0.09f}, 0.65f, 0.03f, 0.02f));
  pose = {.width = 512, .height = 512, .turn = 0, .pitch = 0, .view = {-1.04f, -1.04f, 2.08f, 2.08f}};
}

// The store's wall, behind its shelves.
void Store(Model& m, Pose& pose) {
  constexpr float board = 0.2f;
  m.Add("#83C4B6", Glow, Box({}, {2, 2, 0.05f}, 0));
  m.Draw("#A5DCCB", Circle({0, 0.3f}, 0.9f), 1.1f);
  // Gives the distance to the nearest multiple of 0.2, less 0.004, and is negative within a seam
  // 0.008 wide. At x = 0.203 it is -0.001, which is inside.
  m.Draw(
      "#6DB0A2", [](const Vector3& p) { return std::abs(p.x - board * std::round(p.x / board)) - 0.004f; },
      0.004f);
  pose = {.width = 960, .height = 540, .turn = 0, .pitch = 0, .view = {-1.6f, -0.9f, 3.2f, 1.8f}};
}

// ---- What is new

void Corner(Model& m, const char* wall, const char* stripe) {
  m.Add(wall, Matte, Box({0, 0, 0}, {2, 2, 0.05f}, 0));
  // A stripe is 0.1 wide and they stand 0.2 apart, so stripe and wall show in equal parts. They
  // stand out by 0.004, or both would share one face.
  for (int i = -8; i <= 8; ++i) m.Add(stripe, Matte, Box({0.2f * float(i), 0, 0.05f}, {0.05f, 2, 0.004f}, 0));
  m.Add("#E0A96E", Matte, Box({0, -0.62f, 0.8f}, {2, 0.05f, 0.9f}, 0));
  m.Add(kPaper, Matte, Box({0, -0.54f, 0.07f}, {2, 0.035f, 0.03f}, 0.012f));
}
// Shared by the stills and by Winter, so that all the news have pictures of one size and are seen
// from the same angle.
constexpr Pose kNews{
    .width = 880, .height = 440, .turn = 0, .pitch = 14, .view = {-1.4f, -0.84f, 2.8f, 1.4f}};

// Three or four things before a striped wall.
struct Still {
  // The file is named without its ending, which AddScene appends.
  const char *file, *wall, *stripe;
  std::vector<std::pair<std::string, Place>> things;
};
// The recipes hold references to these entries and not copies, so the list has to last as long as
// the program and must not change.
const std::vector<Still> kStills = {
    {"images-large/news_faces",
     "#FFE2DB",
     "#FFEDE8",
     {{"squad", {.at = {0, -0.14f, 0.7f}, .size = 0.56f}},
      {"palette", {.at = {-0.95f, -0.28f, 0.7f}, .size = 0.34f, .turn = 20}},
      {"camera", {.at = {0.95f, -0.3f, 0.7f}, .size = 0.34f, .turn = -16}}}},
    {"images-large/news_reminders",
     "#FFEDBE",
     "#FFF5D6",
     {{"bell", {.at = {0, -0.06f, 0.6f}, .size = 0.52f, .turn = 12}},
      {"calendar", {.at = {-0.85f, -0.24f, 0.5f}, .size = 0.34f, .turn = 24}},
      {"phone", {.at = {0.82f, -0.24f, 0.5f}, .size = 0.34f, .turn = -20}}}},
    {"images-large/news_gifts",
     "#D2F5EF",
     "#E2FAF6",
     {{"gift", {.at = {0, -0.14f, 0.6f}, .size = 0.46f, .turn = 24}},
      {"hearts_basket", {.at = {-0.85f, -0.24f, 0.6f}, .size = 0.36f, .turn = 10}},
      {"hearts_jar", {.at = {0.85f, -0.22f, 0.6f}, .size = 0.36f, .turn = -10}}}},
    {"images-large/news_world",
     "#D6EBFA",
     "#E6F4FD",
     {{"globe", {.at = {0, -0.1f, 0.6f}, .size = 0.48f, .turn = 10}},
      {"landmark", {.at = {-0.88f, -0.2f, 0.5f}, .size = 0.36f, .turn = 20}},
      {"lighthouse", {.at = {0.84f, -0.12f, 0.5f}, .size = 0.38f}},
      {"plane", {.at = {0.5f, 0.36f, 0.9f}, .size = 0.2f, .turn = -20}}}}};

void Winter(Model& m, Pose& pose) {
  constexpr auto snow = "#F6FBFF";
  m.Add("#A9D8F2", Glow, Box({0, 0, -1.56f}, {2, 2, 0.02f}, 0));
  // Hills and field are joined into one solid and kept under a name, because Stand asks it for the
  // height at each place.
  const Solid ground = Join(
      Join(Egg({-0.7f, -0.86f, -0.9f}, {1, 0.5f, 0.4f}), Egg({0.9f, -0.86f, -0.9f}, {1, 0.44f, 0.4f}), 0.3f),
      Box({0, -0.9f, 0.9f}, {2, 0.3f, 1.8f}, 0.05f), 0.3f);
  m.Add(snow, Matte, ground);
  // Puts a thing on the snow at x and z and finds its height itself. A thickness of 0 leaves the
  // snow off, as for the snowman and the Christmas tree.
  auto Stand = [&](const char* name, float x, float z, float size, float turn = 0, float thick = 0.13f) {
    Model thing = Thing(name);
    // Windows are found by their colour: a part that has exactly that of kGlass is lit from
    // within. If a thing's glass had another shade, it would stay dark.
    for (Model::Part& part : thing.parts)
      if (part.color == Color::Parse(kGlass).value())
        part.color = Color::Parse("#FFDB7D").value(), part.finish = Glow;
    // The snow is laid on before Put makes the thing small, so its thickness is in the thing's own
    // measure: 0.13 on a house of size 0.3 is 0.039 on the stage.
    if (thick > 0) thing.Add(snow, Matte, SnowOn(thing, thick));
    Put(m, std::move(thing),
        {.at = OnGround(ground, x, z) + Vector3{0, 0.95f * size, 0}, .size = size, .turn = turn});
  };
  // Seven pines from -1.45 to 1.37, in three sizes that take turns: 0.17, 0.19 and 0.21.
  for (int i = 0; i < 7; ++i) Stand("pine", -1.45f + 0.47f * float(i), -0.8f, 0.17f + 0.02f * float(i % 3));
  Stand("house_2", -0.95f, -0.2f, 0.3f, 24);
  Stand("house", 0.86f, -0.2f, 0.32f, -24);
  Stand("christmastree", -0.06f, 0.1f, 0.47f, 0, 0);
  Stand("snowman", 0.46f, 0.7f, 0.24f, -10, 0);
  Stand("gift", -0.56f, 0.7f, 0.14f, 24, 0.05f);
  pose = kNews;
}

struct Scene {
  // The path of the picture without ".png".
  std::string name;
  std::function<void(Model&, Pose&)> make;
  int blur = 0;                                        // how far it lies out of focus
  std::function<void(Model&, Pose&)> front = nullptr;  // what stands sharp before it
};
// An entry with a front needs both functions to set the same pose, as WorkshopWall and
// WorkshopBench do with kWorkshop, and SummerGarden and Sill with kSill.
const std::vector<Scene> kScenes = {{"resources/ui/sprites/scenes/market", Market},
                                    {"resources/ui/sprites/scenes/club", Club},
                                    {"resources/ui/sprites/scenes/clubevening", ClubEvening, 6},
                                    {"resources/ui/sprites/scenes/workshop", WorkshopWall, 6, WorkshopBench},
                                    {"resources/ui/sprites/scenes/sill", SummerGarden, 7, Sill},
                                    {"resources/ui/sprites/scenes/gallery", Gallery},
                                    {"resources/ui/sprites/scenes/store", Store},
                                    {"resources/ui/sprites/scenes/winners", WinnersStage},
                                    {"resources/ui/sprites/scenes/plaque", Plaque},
                                    {"resources/ui/sprites/scenes/medal", Medal},
                                    {"images-large/news_winter", Winter}};

// Starts with an empty model and a default pose, which make has to fill in both. So the front of a
// scene knows nothing of what stands behind it.
engine::Image Taken(const std::function<void(Model&, Pose&)>& make) {
  Model model;
  Pose pose;
  make(model, pose);
  return Photograph(model, pose);
}

void AddScene(const Scene& scene, Recipes& recipes) {
  const std::string file = scene.name + ".png";
  // The scene is copied into make, because AddScenes passes entries that it builds on the spot and
  // that are gone after the call.
  recipes.push_back({.name = file, .code = things::kCode, .make = [file, scene](const Made&) {
                       engine::Image picture = Taken(scene.make);
                       // Blurring comes before the front is drawn over, or what stands there would
                       // lose its sharpness as well. A scene without a front has an empty
                       // function, which counts as false.
                       if (scene.blur > 0) picture = Blurred(picture, 1, scene.blur);
                       if (scene.front) DrawOver(picture, Taken(scene.front));
                       return MadeFiles{{file, engine::EncodePng(picture)}};
                     }});
}

void AddScenes(Recipes& recipes) {
  for (const Scene& scene : kScenes) AddScene(scene, recipes);
  // Each seat gets its own file, "club_seat_0" to "club_seat_3". The number is copied into the
  // function, since the loop's variable no longer exists when the picture is made.
  for (size_t i = 0; i < std::size(kClubChairs); ++i)
    AddScene({fmt::format("resources/ui/sprites/scenes/club_seat_{}", i),
              [i](Model& m, Pose& pose) { ClubSeat(m, pose, i); }},
             recipes);
  // The file is named after the ability and the picture shows the thing: "PAM01001" gives
  // "images-large/PAM01001_wall.png" with "facade_1" in it.
  for (const auto& [ability, thing] : kPaintedWalls)
    AddScene(
        {"images-large/" + ability + "_wall", [thing](Model& m, Pose& pose) { LongWall(m, pose, thing); }},
        recipes);
  for (const Still& still : kStills) {
    AddScene({still.file,
              [&still](Model& m, Pose& pose) {
                Corner(m, still.wall, still.stripe);
                for (const auto& [thing, place] : still.things) Put(m, Thing(thing), place);
                pose = kNews;
              }},
             recipes);
  }
}

// Has to stay below kScenes, kPaintedWalls and kStills: objects in one file are set up in the
// order in which they stand, and AddScenes reads all three lists.
const RecipeBook scenes{AddScenes};

}  // namespace
}  // namespace content::pictures
