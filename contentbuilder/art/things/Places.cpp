// Houses, the world and who lives there.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"

namespace content::things {

using namespace clay;

namespace {

// Builds pictures of houses, sights and people out of solids that are added to a Model, with a
// Pose that says how they are seen. Buildings are stacked from boxes and plates whose depths
// decide what stands in front of what. Map and Banner bend finished flat pieces by shifting the
// points at which a solid is asked. The portraits are put together from constant Sitter
// descriptions: AddPerson makes a bust of each one and copies its parts, placed and scaled, into
// the picture. The table at the end pairs names with functions.
void House(Model& m, Pose& pose) {
  m.Add(kCream, Matte,
        Plate(Outline({{-0.72f, -0.85f}, {0.72f, -0.85f}, {0.72f, 0.1f}, {0, 0.72f}, {-0.72f, 0.1f}}), 0.62f,
              0.03f));
  // The roof is 0.8 deep against 0.62 for the walls, so it juts out by 0.18 in front. The gable's
  // tip at 0.72 reaches into the roof, whose lower edge peaks at 0.66, and so no gap opens.
  m.Add(
      kTeal, Enamel,
      Plate(Outline(
                {{-1.04f, -0.02f}, {0, 0.9f}, {1.04f, -0.02f}, {0.92f, -0.16f}, {0, 0.66f}, {-0.92f, -0.16f}},
                0.06f),
            0.8f, 0.06f));
  m.Add("#D8603F", Matte, Box({0.48f, 0.62f, -0.2f}, {0.15f, 0.4f, 0.15f}, 0.03f));
  m.Add(kPaper, Matte, Box({0.48f, 1.02f, -0.2f}, {0.19f, 0.06f, 0.19f}, 0.03f));
  // A plate is centred on z = 0, so its depth is also how far its front stands out. Wall 0.62,
  // frame 0.66, then door and glass 0.68: each must exceed what it lies on, or it vanishes inside.
  m.Add(kCoral, Enamel, Plate(Field({-0.2f, -0.5f}, {0.22f, 0.38f}, 0.1f), 0.68f, 0.03f));
  m.Add(kGold, Metal, Ball({-0.07f, -0.5f, 0.7f}, 0.045f));
  m.Add(kPaper, Matte, Plate(Field({0.36f, -0.36f}, {0.22f, 0.22f}, 0.04f), 0.66f, 0.03f));
  m.Add(kGlass, Glass, Plate(Field({0.36f, -0.36f}, {0.15f, 0.15f}, 0.03f), 0.68f, 0.02f));
  m.Add(kPaper, Matte, Box({0.74f, -0.34f, 0}, {0.03f, 0.24f, 0.3f}, 0.02f));
  m.Add(kGlass, Glass, Box({0.76f, -0.34f, 0}, {0.03f, 0.17f, 0.23f}, 0.02f));
  m.Add(kLeaf, Matte, Lathe(Field({0.6f, -0.95f}, {0.62f, 0.1f}, 0.1f)));
  m.Add(kLeaf, Matte, Join(Ball({0.82f, -0.72f, 0.66f}, 0.2f), Ball({0.56f, -0.78f, 0.8f}, 0.16f), 0.05f));
  pose = {.turn = 30, .pitch = 18};
}

void AddWindow(Model& m, Vector2 at, Vector2 half, float front) {
  // front has to be a little more than the depth of the wall: TownHouse passes 0.63 for a wall of
  // 0.6. The frame is 0.06 larger than the pane on each side, and the pane stands 0.03 before it,
  // so neither hides the other.
  m.Add(kPaper, Matte, Plate(Field(at, half + Vector2{0.06f, 0.06f}, 0.04f), front, 0.03f));
  m.Add(kGlass, Glass, Plate(Field(at, half, 0.03f), front + 0.03f, 0.02f));
}

// Narrow, with two floors and a steep roof.
void TownHouse(Model& m, Pose& pose) {
  m.Add("#FFD27A", Matte,
        Plate(Outline({{-0.56f, -0.88f}, {0.56f, -0.88f}, {0.56f, 0.36f}, {0, 0.98f}, {-0.56f, 0.36f}}), 0.6f,
              0.03f));
  m.Add(
      kCoral, Enamel,
      Plate(Outline({{-0.84f, 0.2f}, {0, 1.18f}, {0.84f, 0.2f}, {0.72f, 0.08f}, {0, 0.92f}, {-0.72f, 0.08f}},
                    0.06f),
            0.76f, 0.06f));
  // The ledge between the floors is wider and deeper than the walls (0.62 against 0.56, 0.66
  // against 0.6), so it shows all around.
  m.Add(kPaper, Matte, Box({0, -0.24f, 0}, {0.62f, 0.05f, 0.66f}, 0.03f));
  m.Add(kBlue, Enamel, Plate(Field({-0.2f, -0.62f}, {0.19f, 0.28f}, 0.08f), 0.66f, 0.03f));
  m.Add(kGold, Metal, Ball({-0.09f, -0.62f, 0.68f}, 0.04f));
  AddWindow(m, {0.26f, -0.56f}, {0.13f, 0.15f}, 0.63f);
  AddWindow(m, {-0.24f, 0.08f}, {0.13f, 0.16f}, 0.63f);
  AddWindow(m, {0.24f, 0.08f}, {0.13f, 0.16f}, 0.63f);
  m.Add(kPaper, Matte, Plate(Circle({0, 0.56f}, 0.15f), 0.63f, 0.03f));
  m.Add(kGlass, Glass, Plate(Circle({0, 0.56f}, 0.1f), 0.66f, 0.02f));
  m.Add(kLeaf, Matte, Lathe(Field({0.5f, -0.96f}, {0.5f, 0.1f}, 0.1f)));
  m.Add("#5FA83C", Matte, Join(Ball({0.7f, -0.74f, 0.6f}, 0.19f), Ball({0.68f, -0.5f, 0.6f}, 0.13f), 0.05f));
  pose = {.turn = 30, .pitch = 16};
}

// Low and wide, with a porch.
void Bungalow(Model& m, Pose& pose) {
  m.Add("#CFE7F4", Matte, Box({0, -0.5f, -0.1f}, {0.94f, 0.4f, 0.56f}, 0.03f));
  // A roof that slopes to all four sides: one profile seen from the front, another turned by 90
  // degrees and seen from the side, and only what lies in both remains. The side profile would
  // rise to 0.72, but the front one ends at 0.5, which gives a flat top.
  m.Add(kPurple, Enamel,
        Meet(Plate(Outline({{-1.2f, -0.1f}, {-0.62f, 0.5f}, {0.62f, 0.5f}, {1.2f, -0.1f}}, 0.05f), 0.86f,
                   0.06f),
             Turned(Plate(Outline({{-0.98f, -0.1f}, {0, 0.72f}, {0.98f, -0.1f}}, 0.05f), 1.4f, 0.06f),
                    {0, 90, 0}),
             0.05f));
  m.Add("#B98A6A", Matte, Box({-0.5f, 0.5f, -0.2f}, {0.14f, 0.26f, 0.14f}, 0.03f));
  m.Add(kGold, Enamel, Plate(Field({0.02f, -0.54f}, {0.19f, 0.32f}, 0.06f), 0.5f, 0.03f));
  AddWindow(m, {-0.54f, -0.46f}, {0.2f, 0.16f}, 0.48f);
  AddWindow(m, {0.56f, -0.46f}, {0.2f, 0.16f}, 0.48f);
  m.Add(kPaper, Matte, Box({0, -0.86f, 0.62f}, {0.5f, 0.05f, 0.24f}, 0.03f));
  // The posts run from -0.88, inside the porch floor, up to -0.08, where they enter the roof,
  // whose lower edge is at -0.1.
  for (float x : {-0.44f, 0.44f}) m.Add(kPaper, Matte, Box({x, -0.48f, 0.78f}, {0.05f, 0.4f, 0.05f}, 0.03f));
  m.Add(kLeaf, Matte, Lathe(Field({0.66f, -0.98f}, {0.66f, 0.1f}, 0.1f)));
  m.Add("#FF9DB6", Enamel, Join(Ball({-0.78f, -0.78f, 0.66f}, 0.15f), Ball({0.84f, -0.8f, 0.58f}, 0.13f)));
  pose = {.turn = 30, .pitch = 18};
}

// Paper that was folded twice.
Solid Folded(Solid solid) {
  return [=](const Vector3& p) {
    // The sheet spans -1.05 to 1.05, three panels of 0.7. third counts panels, and share tells how
    // far across its panel the point lies, from 0 to 1.
    float third = (p.x + 1.05f) / 0.7f, share = third - std::floor(third);
    // Every other panel runs backwards, so the heights meet at the creases. At x = -0.35 the first
    // panel arrives at 1 and the second starts at 1; x = 0 gives 0.5, a shift of 0.13. Left of the
    // sheet the remainder is -1, which still counts as odd, so the zigzag goes on unbroken.
    float fold = int(std::floor(third)) % 2 ? 1 - share : share;
    // The shift slants the sheet by 0.26 / 0.7 = 0.37, so the plain solid reports more than the
    // true distance, which is about 0.94 of it. The factor keeps the result just below that.
    return solid({p.x, p.y, p.z - 0.26f * fold}) * 0.92f;
  };
}

void Map(Model& m, Pose& pose) {
  // Puts a flat figure on the map. It is clipped to a box 0.08 smaller than the paper on each
  // side, which leaves a white border, and folded only after that, so that it bends exactly as the
  // paper does. z sets the layers: land 0.045, water 0.055, dots 0.062. A new layer needs its own
  // height, or it fights with its neighbour.
  auto Draw = [&](const char* color, Solid figure, float z = 0.055f) {
    m.Add(color, Enamel, Folded(Meet(Plate(figure, 0.02f, 0.01f, z), Box({}, {0.97f, 0.72f, 1}, 0.04f))));
  };
  m.Add(kPaper, Matte, Folded(Box({}, {1.05f, 0.8f, 0.05f}, 0.03f)));
  Draw("#8BD05E", Field({}, {1, 0.8f}), 0.045f);
  Draw("#4DB2F5", Join(Circle({-0.95f, -0.75f}, 0.62f),
                       Stroke({{-0.9f, -0.5f}, {-0.2f, -0.62f}, {0.2f, -0.9f}}, 0.2f), 0.2f));
  for (int i = 0; i < 4; ++i)
    Draw(kPaper, Circle({-0.7f + 0.3f * float(i), 0.22f + 0.2f * std::sin(float(i) * 2.1f)}, 0.085f), 0.062f);
  // Pin and dot aren't folded: they stand above the sheet and keep their round shape.
  m.Add(kRed, Enamel,
        Moved(Join(Ball({0, 0.55f, 0}, 0.36f), Rod({0, 0.4f, 0}, {0, -0.05f, 0}, 0.22f, 0.03f), 0.12f),
              {0.55f, 0.1f, 0.3f}));
  m.Add(kPaper, Enamel, Ball({0.55f, 0.65f, 0.57f}, 0.15f));
  pose = {.turn = 22, .pitch = 26};
}

void City(Model& m, Pose& pose) {
  // wide is half the width, whereas height is the full height. The box stands on y = -0.95 and
  // ends at height - 0.95; the ledge and the smaller top are placed from there.
  auto Tower = [&](const char* color, float x, float z, float wide, float height) {
    m.Add(color, Enamel, Box({x, height / 2 - 0.95f, z}, {wide, height / 2, wide}, 0.07f));
    m.Add(kPaper, Enamel, Box({x, height - 0.93f, z}, {wide + 0.05f, 0.06f, wide + 0.05f}, 0.04f));
    m.Add(color, Enamel, Box({x, height - 0.8f, z}, {0.6f * wide, 0.1f, 0.6f * wide}, 0.06f));
    // One row of lights every 0.3, stopping 0.2 below the roof: a height of 1.2 gives rows at 0.3,
    // 0.6 and 0.9, a height of 1.9 gives five. Only the front and the right side get them.
    for (float y = 0.3f; y < height - 0.2f; y += 0.3f) {
      m.Add("#FFF3C4", Glow, Box({x, y - 0.95f, z + wide}, {wide * 0.68f, 0.07f, 0.02f}, 0.02f));
      m.Add("#FFF3C4", Glow, Box({x + wide, y - 0.95f, z}, {0.02f, 0.07f, wide * 0.68f}, 0.02f));
    }
  };
  Tower(kTeal, 0.02f, -0.3f, 0.36f, 1.9f);
  Tower(kCoral, -0.62f, 0.1f, 0.3f, 1.2f);
  Tower(kBlue, 0.62f, 0.16f, 0.3f, 1.5f);
  // The ground's top is at -0.9, so the towers, which begin at -0.95, are sunk into it slightly.
  m.Add(kLeaf, Matte, Box({0, -1, 0}, {1.1f, 0.1f, 0.72f}, 0.09f));
  for (float x : {-0.1f, 0.18f, 1.f}) m.Add("#4F9A45", Matte, Ball({x, -0.8f, 0.52f}, 0.15f));
  pose = {.turn = 28, .pitch = 20};
}

void Landmark(Model& m, Pose& pose) {
  m.Add(kCream, Matte, Box({0, -0.86f, 0}, {1.02f, 0.1f, 0.62f}, 0.04f));
  m.Add(kCream, Matte, Box({0, -0.68f, 0}, {0.9f, 0.1f, 0.52f}, 0.04f));
  m.Add("#E2CDA8", Matte, Box({0, -0.1f, -0.1f}, {0.68f, 0.5f, 0.3f}, 0.02f));
  // The columns fill the space between the upper step, which ends at -0.58, and the beam, which
  // begins at 0.3. If either moves, the columns must follow.
  for (float x : {-0.72f, -0.24f, 0.24f, 0.72f})
    m.Add(kPaper, Matte, Rod({x, -0.54f, 0.36f}, {x, 0.3f, 0.36f}, 0.115f, 0.1f));
  m.Add(kCream, Matte, Box({0, 0.4f, 0}, {0.92f, 0.1f, 0.52f}, 0.03f));
  m.Add(kTeal, Enamel, Plate(Outline({{-0.94f, 0.54f}, {0.94f, 0.54f}, {0, 1.02f}}, 0.05f), 0.54f, 0.05f));
  m.Add(kGold, Metal, Disc({0, 0.7f, 0.54f}, 0.13f, 0.05f));
  pose = {.turn = 28, .pitch = 16};
}

void Globe(Model& m, Pose& pose) {
  m.Add("#4DB2F5", Enamel, Ball({0, 0.12f, 0}, 0.82f));
  m.Draw(kLeaf, Join(Circle({-0.34f, 0.42f}, 0.3f), Circle({-0.12f, 0.2f}, 0.2f), 0.3f));
  m.Draw(kLeaf, Join(Circle({0.3f, -0.2f}, 0.24f), Circle({0.42f, 0.1f}, 0.12f), 0.2f));
  m.Draw(kLeaf, Circle({-0.4f, -0.3f}, 0.14f));
  // The box removes everything left of x = -0.1, so a bow remains on the right. It is cut first
  // and tilted afterwards about the globe's middle, so the cut ends tilt with it and the gap to
  // the ball stays even.
  m.Add(kBrass, Metal,
        Turned(Cut(Ring({0, 0.12f, 0}, 1, 0.07f), Box({-1, 0.12f, 0}, {0.9f, 2, 1}, 0)), {0, 0, 20},
               {0, 0.12f, 0}));
  m.Add(kDarkWood, Enamel,
        Join(Lathe(Field({0, -1.06f}, {0.46f, 0.09f}, 0.07f)), Rod({0, -0.86f, 0}, {0, -1.05f, 0}, 0.1f),
             0.06f));
  pose.turn = 14;
}

void Banner(Model& m, Pose& pose) {
  // Waves a flat piece by shifting z along a sine, and shrinks the result for the same reason as
  // Folded does. Cloth, border and emblem must all go through it, or they would come apart where
  // the cloth swings by 0.07. Their depths of 0.06, 0.085 and 0.11 keep them in order.
  auto Waving = [](Solid solid) -> Solid {
    return [=](const Vector3& p) {
      return solid({p.x, p.y, p.z - 0.07f * std::sin(p.x * 4 + p.y * 1.5f)}) * 0.93f;
    };
  };
  m.Add(kPurple, Matte,
        Waving(Plate(
            Outline({{-0.68f, 0.85f}, {0.68f, 0.85f}, {0.68f, -0.95f}, {0, -0.58f}, {-0.68f, -0.95f}}, 0.03f),
            0.06f, 0.03f)));
  // The border is the outline less a smaller one. The inner outline goes up to 1.2, past the upper
  // edge at 0.85, so the top stays open where the cloth meets the pole.
  m.Add(kGold, Matte,
        Waving(Plate(
            Cut(Outline({{-0.6f, 0.85f}, {0.6f, 0.85f}, {0.6f, -0.8f}, {0, -0.47f}, {-0.6f, -0.8f}}),
                Outline({{-0.52f, 1.2f}, {0.52f, 1.2f}, {0.52f, -0.67f}, {0, -0.38f}, {-0.52f, -0.67f}})),
            0.085f, 0.02f)));
  m.Add(kPaper, Enamel, Waving(Plate(Moved(HouseSign(0.42f), {0, 0.18f, 0}), 0.11f, 0.03f)));
  m.Add(kWood, Enamel, Rod({-0.9f, 0.92f, 0}, {0.9f, 0.92f, 0}, 0.09f));
  for (float x : {-0.94f, 0.94f}) m.Add(kGold, Metal, Ball({x, 0.92f, 0}, 0.16f));
  pose.turn = 22;
}

// Describes one person as plain constant data. style, wear and worn are functions that AddPerson
// calls on the bust, so a description can choose looks without code of its own.
struct Sitter {
  bool woman;
  const char *skin, *hair, *iris;
  people::Hairstyle style;
  people::Clothes wear;
  const char* clothes;
  people::HeadShape head = {};
  // Optional extras, put on after the hair and before the clothes; null means none.
  void (*worn)(people::Bust&) = nullptr;
  // What a sitter shows unless told otherwise; kWoman and kBoy, for instance, rely on it.
  people::Face face = {0.04f, -0.03f, people::Eyes::Open, people::Mouth::Laugh};
};
constexpr auto kFair = "#FAC8A8", kTan = "#E8AE80", kDark = "#B47A50", kBrown = "#6B4630", kBlack = "#3A2D2A",
               kAuburn = "#B4512E", kBlond = "#E2A13F";
// Fields left out of head keep the defaults of HeadShape. The children differ from the adults
// mainly by larger eyes (1.25), fuller cheeks and a chin of -0.06. The names must follow the order
// of declaration, and the lambda in kBuilder must capture nothing, or it couldn't become a plain
// function pointer.
constexpr Sitter kMan{.woman = false,
                      .skin = kFair,
                      .hair = kBrown,
                      .iris = "#3E8A78",
                      .style = people::Quiff,
                      .wear = people::Shirt,
                      .clothes = kTeal,
                      .head = {.jaw = 0.6f,
                               .chin = 0.03f,
                               .chinWide = 0.2f,
                               .nose = {0.088f, 0.074f},
                               .brows = 1.3f,
                               .mouth = 1.08f},
                      .face = {0.04f, -0.03f, people::Eyes::Open, people::Mouth::Beam, 0.05f}},
    kWoman{.woman = true,
           .skin = kTan,
           .hair = kAuburn,
           .iris = "#8A5A22",
           .style = people::Bun,
           .wear = people::Shirt,
           .clothes = kCoral,
           .head = {.jaw = 0.5f,
                    .chin = 0.02f,
                    .chinWide = 0.13f,
                    .nose = {0.07f, 0.062f},
                    .eyes = 1.06f,
                    .form = people::Nose::Button}},
    kFriend{.woman = false,
            .skin = kDark,
            .hair = kBlack,
            .iris = "#A85F26",
            .style = people::Curls,
            .wear = people::Hoodie,
            .clothes = kTeal,
            .head = {.jaw = 0.54f,
                     .chin = 0.07f,
                     .nose = {0.092f, 0.07f},
                     .brows = 1.1f,
                     .form = people::Nose::Broad},
            .face = {0.04f, -0.03f, people::Eyes::Open, people::Mouth::Beam, 0.05f}},
    kBoy{.woman = false,
         .skin = kTan,
         .hair = kBrown,
         .iris = "#8A5A22",
         .style = people::Mop,
         .wear = people::Hoodie,
         .clothes = kGold,
         .head = {.jaw = 0.6f, .chin = -0.06f, .cheeks = 1.15f, .eyes = 1.25f}},
    kGirl{.woman = true,
          .skin = kFair,
          .hair = kAuburn,
          .iris = "#3E8A78",
          .style = people::Pigtails,
          .wear = people::Dots,
          .clothes = kPurple,
          .head = {.jaw = 0.58f, .chin = -0.06f, .cheeks = 1.15f, .eyes = 1.25f},
          .face = {0.05f, -0.03f, people::Eyes::Smiling, people::Mouth::Laugh}},
    kGrandmother{.woman = true,
                 .skin = kFair,
                 .hair = "#D9D4CC",
                 .iris = "#3F78A8",
                 .style = people::Bun,
                 .wear = people::Jacket,
                 .clothes = kBlue,
                 .head = {.jaw = 0.66f, .nose = {0.09f, 0.078f}, .brows = 1.2f, .form = people::Nose::Button},
                 .face = {0.05f, -0.03f, people::Eyes::Open, people::Mouth::Smile}},
    kBuilder{.woman = false,
             .skin = kTan,
             .hair = kBrown,
             .iris = "#8A5A22",
             .style = people::Cropped,
             .wear = people::Dungarees,
             .clothes = kTeal,
             .head = {.jaw = 0.66f,
                      .chin = 0.04f,
                      .chinWide = 0.26f,
                      .nose = {0.1f, 0.085f},
                      .eyes = 1.03f,
                      .brows = 1.4f},
             .worn = [](people::Bust&b) {
               people::CutHair(b);
               people::Beard(b);
               people::HardHat(b);
             }};

// One of the hosts' family, cut off below the chest; the head leans in the picture.
void AddPerson(Model& m, const Vector3& at, float size, const Sitter& sitter, float lean = 0) {
  people::Bust b(sitter.woman, sitter.skin, sitter.hair, sitter.head);
  b.iris = sitter.iris;
  b.isFine = true;
  b.Blush();
  b.Show(sitter.face);
  sitter.style(b);
  if (sitter.worn) sitter.worn(b);
  // Marks where the clothes begin: parts before this index are the person with hair and extras,
  // those after it come from wear. This holds only as long as wear appends its parts and is called
  // after everything else.
  const size_t body = b.model.parts.size();
  sitter.wear(b, sitter.clothes);
  // The top of the box is at -3.1 + 2 = -1.1, in the bust's own measure. At a size of 0.9 the
  // clothes thus end near -0.99 below at.
  const Solid below = Box({0, -3.1f, 0}, {3, 2, 3}, 0);
  for (size_t i = 0; i < b.model.parts.size(); ++i) {
    Model::Part part = b.model.parts[i];
    auto Put = [&](const Solid& solid) {
      // Person and extras tip about the neck at y = -0.5, while the clothes stay upright. A
      // positive lean tips the head to the right, so those on the left lean towards the middle
      // with it. Scaling comes before moving; the other way round, at would be scaled as well.
      return Moved(
          Scaled(i < body ? Turned(solid, {0, 0, -lean}, {0, -0.5f, 0}) : solid, Vector3::One() * size), at);
    };
    // Only the clothes are cut. It must happen before Put, since the box is given in the bust's
    // measure.
    part.solid = Put(i < body ? part.solid : Cut(part.solid, below, 0.1f));
    part.middle = at;
    // Paint has its own figure, so it must take the same way as the solid, or eyes and patterns
    // would stay behind at the old place. The softness of its edge is a length and shrinks with
    // the size.
    for (Model::Paint& paint : part.paints) paint.figure = Put(paint.figure), paint.soft *= size;
    m.parts.push_back(std::move(part));
  }
}

constexpr Pose kPortrait{.turn = 15, .pitch = 5, .rim = 1.9f, .light = people::kGolden};

void One(Model& m, Pose& pose) {
  AddPerson(m, {}, 0.9f, kWoman, -5);
  pose = kPortrait;
}

// Their children stand close before them, and hide no face.
void AddParents(Model& m, float up = 0, float apart = 0.53f) {
  // apart is half the distance between the two, and up lifts both to make room for children. Four
  // passes 0.28 and 0.6, which puts the man at (-0.6, 0.4) and the woman at (0.6, 0.28). The man
  // stands 0.28 further back, so where they overlap she is in front.
  AddPerson(m, {-apart, 0.12f + up, -0.14f}, 0.74f, kMan, 7);
  AddPerson(m, {apart, up, 0.14f}, 0.72f, kWoman, -7);
}

void Two(Model& m, Pose& pose) {
  AddParents(m);
  pose = kPortrait;
}

void Three(Model& m, Pose& pose) {
  AddParents(m, 0.1f, 0.66f);
  AddPerson(m, {-0.02f, -0.4f, 0.7f}, 0.52f, kBoy, 4);
  pose = kPortrait;
}

void Four(Model& m, Pose& pose) {
  AddParents(m, 0.28f, 0.6f);
  AddPerson(m, {-0.5f, -0.5f, 0.66f}, 0.54f, kBoy, 5);
  AddPerson(m, {0.46f, -0.54f, 0.7f}, 0.54f, kGirl, -5);
  pose = kPortrait;
}

void Five(Model& m, Pose& pose) {
  // Five people need smaller figures and places of their own, so AddParents isn't used. The
  // grandmother stands highest and furthest back, the children lowest and in front.
  AddPerson(m, {0, 0.62f, -0.06f}, 0.56f, kGrandmother);
  AddPerson(m, {-0.84f, 0.3f, 0.1f}, 0.58f, kMan, 7);
  AddPerson(m, {0.84f, 0.22f, 0.2f}, 0.57f, kWoman, -7);
  AddPerson(m, {-0.38f, -0.4f, 0.64f}, 0.46f, kBoy, 5);
  AddPerson(m, {0.42f, -0.43f, 0.68f}, 0.46f, kGirl, -5);
  pose = kPortrait;
}

void Worker(Model& m, Pose& pose) {
  AddPerson(m, {}, 0.9f, kBuilder, 5);
  pose = kPortrait;
}

void Squad(Model& m, Pose& pose) {
  // The white disc is larger by 0.14 and lies behind the purple one, so it shows as a rim.
  m.Add(kPaper, Enamel, Disc({0, 0.1f, -0.8f}, 1.12f, 0.08f));
  m.Add(kPurple, Enamel, Disc({0, 0.1f, -0.72f}, 0.98f, 0.08f));
  // A copy, as kWoman is constant and is needed unchanged by the family pictures. Face, hairstyle
  // and head shape stay hers; only the three colours change.
  Sitter friendly = kWoman;
  friendly.skin = kFair, friendly.hair = kBlond, friendly.clothes = kGold;
  AddPerson(m, {-0.55f, 0.02f, -0.04f}, 0.8f, kFriend, 6);
  AddPerson(m, {0.55f, -0.12f, 0.2f}, 0.78f, friendly, -6);
  pose = kPortrait;
}

void Lighthouse(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Lathe(Outline({{0, -0.9f}, {0.5f, -0.9f}, {0.32f, 0.4f}, {0, 0.4f}}, 0.03f)));
  // The stripes are far wider than the tower, so they reach its edges at any height although it
  // tapers. As paint they colour only its surface.
  for (float y : {-0.56f, 0.08f}) m.Draw(kRed, Field({0, y}, {2, 0.15f}));
  m.Add(kInk, Enamel, Lathe(Field({0, 0.46f}, {0.48f, 0.07f}, 0.04f)));
  // The lamp spans 0.48 to 0.88 and so reaches into both the gallery below and the roof, which
  // begins at 0.86.
  m.Add("#FFE08A", Glow, Lathe(Field({0, 0.68f}, {0.25f, 0.2f}, 0.05f)));
  m.Add(kRed, Enamel,
        Join(Lathe(Outline({{0, 0.86f}, {0.38f, 0.86f}, {0, 1.14f}}, 0.04f)), Ball({0, 1.22f, 0}, 0.08f)));
  m.Add("#A89C90", Matte, Egg({0, -1, 0}, {0.86f, 0.24f, 0.7f}));
  pose = {.turn = 20, .pitch = 14};
}

// The functions of the numbered names share helpers: a change to AddPerson, AddParents or
// kPortrait alters several pictures at once, worker and squad among them where they use the same
// helper.
const Things table{{{"house", House},
                     {"house_2", TownHouse},
                     {"house_3", Bungalow},
                     {"map", Map},
                     {"city", City},
                     {"landmark", Landmark},
                     {"globe", Globe},
                     {"banner", Banner},
                     {"people_1", One},
                     {"people_2", Two},
                     {"people_3", Three},
                     {"people_4", Four},
                     {"people_5", Five},
                     {"worker", Worker},
                     {"squad", Squad},
                     {"lighthouse", Lighthouse}}};

}  // namespace
}  // namespace content::things
