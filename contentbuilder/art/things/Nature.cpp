// What grows, and what the seasons bring.
#include <cmath>

#include "contentbuilder/art/clay/Garden.h"

namespace content::things {

using namespace clay;

namespace {

// Builds pictures of plants, weather and garden things out of simple rounded solids. A drawing
// function gets a Model and a Pose: it adds solids, each with a colour and a finish, paints flat
// figures on some of them, and sets how the whole is turned. y points up and z towards the viewer.
// Petals, AddStem and Leaf are shared shapes, while AddFlower and AddFruitTree get their variants
// through closures made in Garden. Two tables at the end pair names with functions, so a new
// picture needs both a function and an entry.
constexpr Leaves kCrown{"#4F9A45", "#6BB34A", "#93CF58"};

void Tree(Model& m, Pose& pose) {
  AddLeafyTree(m, {0, -1, 0}, 1.5f, kCrown, 3);
  pose.pitch = 20;
}

void Pine(Model& m, Pose& pose) {
  // The trunk ends at y = -0.6, a little above the lower edge of the first cone at -0.62, so no
  // gap shows between them.
  m.Add(kDarkWood, Matte, Rod({0, -1, 0}, {0, -0.6f, 0}, 0.15f));
  for (int i = 0; i < 3; ++i) {
    // Three cones, each 0.72 high but only 0.48 above the last, so neighbours overlap by 0.24.
    // They span -0.62 to 0.1, -0.14 to 0.58 and 0.34 to 1.06, with radii 0.66, 0.52 and 0.38.
    // ChristmasTree repeats these steps to hang its balls, so change both together.
    float y = -0.62f + 0.48f * float(i), wide = 0.66f - 0.14f * float(i);
    m.Add("#3F9A62", Matte, Lathe(Outline({{0, y}, {wide, y}, {0, y + 0.72f}}, 0.07f)));
  }
  pose.pitch = 20;
}

void Palm(Model& m, Pose& pose) {
  const Vector3 top{0.16f, 0.34f, 0};
  // The two halves of the trunk share a joint and have the same radius of 0.15 there, so the bend
  // shows no step.
  m.Add(kWood, Matte,
        Join(Rod({-0.24f, -1, 0}, {-0.06f, -0.34f, 0}, 0.2f, 0.15f),
             Rod({-0.06f, -0.34f, 0}, top, 0.15f, 0.12f), 0.08f));
  // One leaf, built along z from the trunk outwards: it climbs to 0.2 halfway and hangs to -0.2 at
  // its thin end.
  const Solid frond = Join(Rod({0, 0, 0.08f}, {0, 0.2f, 0.5f}, 0.13f, 0.2f),
                           Rod({0, 0.2f, 0.5f}, {0, -0.2f, 1.02f}, 0.2f, 0.03f), 0.06f);
  const Solid fronds = Around(Scaled(frond, {1.15f, 0.7f, 1}), 7);
  m.Add("#3E9A48", Matte, Moved(fronds, top + Vector3{0, 0.04f, 0}));
  // The upper crown reuses the seven leaves, smaller and turned by 26 degrees. That is about half
  // of the 360 / 7 = 51 degrees between two leaves, so they cover the gaps of the lower crown.
  m.Add("#66BE4C", Matte,
        Moved(Turned(Scaled(fronds, {0.76f, 0.9f, 0.76f}), {0, 26, 0}), top + Vector3{0, 0.2f, 0}));
  for (float x : {-0.13f, 0.14f}) m.Add("#8A5530", Matte, Ball(top + Vector3{x, -0.06f, 0.17f}, 0.13f));
  pose.pitch = 20;
}

void Cactus(Model& m, Pose& pose) {
  // An arm goes out sideways and then up, and side (-1 or 1) mirrors it. Both rods meet at the
  // elbow: Arm(-1, -0.34, 0.2) bends at (-0.66, -0.29) and ends at a height of 0.2.
  auto Arm = [](float side, float low, float high) {
    return Join(Rod({0, low, 0}, {side * 0.66f, low + 0.05f, 0}, 0.2f),
                Rod({side * 0.66f, low + 0.05f, 0}, {side * 0.66f, high, 0}, 0.21f, 0.19f), 0.08f);
  };
  m.Add("#4FAA62", Matte,
        Join(Rod({0, -0.95f, 0}, {0, 0.56f, 0}, 0.34f, 0.32f),
             Join(Arm(-1, -0.34f, 0.2f), Arm(1, -0.1f, 0.46f)), 0.06f));
  // Paint is kept by a part, so here, as elsewhere, Draw comes right after the Add of the solid it
  // marks and before the next Add. Keep that order when you insert parts.
  for (float x : {-0.16f, 0.f, 0.16f}) m.Draw("#2F8450", Field({x, -0.12f}, {0.014f, 0.74f}), 0.01f);
  // Offset and half length are both 0.17, so each petal starts at the middle and reaches 0.34
  // outwards.
  const Solid petals = Around(Egg({0, 0, 0.17f}, {0.12f, 0.08f, 0.17f}), 6);
  m.Add("#FF7FA0", Enamel, Moved(petals, {0, 0.92f, 0}));
  m.Add(kGold, Enamel, Ball({0, 0.97f, 0}, 0.11f));
  pose.turn = 14;
}

void Mountain(Model& m, Pose& pose) {
  Solid rock = Join(Rod({0, -1, 0}, {0, 0.62f, 0}, 0.9f, 0.1f),
                    Rod({0.66f, -1, 0.3f}, {0.62f, 0.12f, 0.3f}, 0.7f, 0.09f), 0.06f);
  // The box reaches up to -2 + 1.3 = -0.7 and takes away the wide round feet of both peaks, which
  // leaves a flat base.
  rock = Cut(rock, Box({0, -2, 0}, {3, 1.3f, 3}, 0));
  m.Add("#8FA3C4", Matte, rock);
  m.Add(kLeaf, Enamel,
        Join(Egg({-0.62f, -0.72f, 0.62f}, {0.4f, 0.22f, 0.34f}),
             Egg({0.16f, -0.74f, 0.86f}, {0.34f, 0.2f, 0.28f}), 0.06f));
  // The snow is the rock itself, grown by 0.03 and kept only within a ball about each peak. So it
  // follows the slopes and lies just above them. The ball at the main peak ends at 0.74 - 0.58 =
  // 0.16; a larger radius brings the snow line down.
  m.Add(
      "#FBFDFF", Matte,
      Meet(Grown(rock, 0.03f), Join(Ball({0, 0.74f, 0}, 0.58f), Ball({0.68f, 0.24f, 0.36f}, 0.36f)), 0.05f));
  pose.pitch = 20;
}

// So many petals about the middle, in the plane that faces the viewer.
Solid Petals(int count, float away, Vector3 radii, float first = 0) {
  // The radii are given for the finished flower: x across the petal, y along it, z its thickness.
  // The petal is first built lying down and pointing along z, hence the swapped y and z. With a
  // distance of 0.58 and a length of 0.48, as in Blossom, it reaches 1.06 from the middle.
  Solid petal = Egg({0, 0, away}, {radii.x, radii.z, radii.y});
  // The order matters: the copies are set about the upright axis, first turns this ring by some
  // degrees, and only then is it raised to face the viewer. After the raising, a turn about y
  // would swing the whole flower sideways.
  return Turned(Turned(Around(std::move(petal), count), {0, first, 0}), {-90, 0, 0});
}

void Blossom(Model& m, Pose& pose) {
  m.Add("#FF9DB6", Enamel, Petals(5, 0.58f, {0.4f, 0.48f, 0.17f}));
  m.Add("#FFC2D0", Enamel, Moved(Petals(5, 0.34f, {0.14f, 0.26f, 0.1f}), {0, 0, 0.12f}));
  m.Add(kGold, Enamel, Egg({0, 0, 0.16f}, {0.22f, 0.22f, 0.16f}));
  // This replaces the whole pose, so fields that aren't named fall back to Pose's defaults, while
  // pose.turn = 20 would keep what the caller had set. The names must stand in the order in which
  // Pose declares them.
  pose = {.turn = 20, .lean = 8};
}

// The foot is the same for all flowers, and only the height of the upper end differs. The stem
// runs at z = -0.1, behind the middle of the blossom. Each leaf is turned about a point on the
// stem, so its inner end stays there whatever the angle.
void AddStem(Model& m, float top) {
  m.Add("#4FA84A", Matte, Rod({0, top, -0.1f}, {0.06f, -1.2f, -0.1f}, 0.08f));
  m.Add(kLeaf, Matte,
        Turned(Egg({0.36f, -0.78f, -0.06f}, {0.36f, 0.15f, 0.08f}), {0, 0, 32}, {0.06f, -0.8f, 0}));
  m.Add(kLeaf, Matte,
        Turned(Egg({-0.28f, -0.9f, -0.06f}, {0.34f, 0.14f, 0.08f}), {0, 0, -34}, {0.04f, -0.9f, 0}));
}

void Sunflower(Model& m, Pose& pose) {
  AddStem(m, 0.3f);
  const Vector3 up{0, 0.36f, 0};
  // The rear ring is turned by 15 degrees, half of the 360 / 12 = 30 between petals, and lies 0.1
  // further back. Its petals therefore show between those of the front ring.
  m.Add(kBrass, Enamel, Moved(Petals(12, 0.56f, {0.16f, 0.3f, 0.07f}, 15), up + Vector3{0, 0, -0.06f}));
  m.Add(kGold, Enamel, Moved(Petals(12, 0.54f, {0.17f, 0.3f, 0.08f}), up + Vector3{0, 0, 0.04f}));
  m.Add("#7A4A2C", Matte, Egg(up + Vector3{0, 0, 0.08f}, {0.42f, 0.42f, 0.2f}));
  m.Add("#96602F", Matte, Egg(up + Vector3{0, 0, 0.2f}, {0.22f, 0.22f, 0.13f}));
  pose.turn = 18;
}

void Tulip(Model& m, Pose& pose) {
  AddStem(m, 0.1f);
  // Five tapering rods around the cup, with tips at 1.02 and its rounded top at 0.92, give the rim
  // its points.
  Solid cup = Join(Egg({0, 0.42f, 0}, {0.42f, 0.5f, 0.42f}),
                   Around(Rod({0, 0.4f, 0.2f}, {0, 1.02f, 0.34f}, 0.26f, 0.05f), 5), 0.08f);
  m.Add(kCoral, Enamel, cup);
  pose = {.turn = 14, .pitch = 12};
}

void MapleLeaf(Model& m, Pose& pose) {
  // The right half of the outline, from the tip down to the stalk. Its first and last points must
  // lie on x = 0, where the mirrored half joins on.
  std::vector<Vector2> half{{0, 1.06f},     {0.16f, 0.7f},  {0.36f, 0.78f},  {0.3f, 0.28f},
                            {0.54f, 0.5f},  {0.62f, 0.36f}, {0.98f, 0.42f},  {0.82f, 0.14f},
                            {0.94f, 0.02f}, {0.5f, -0.32f}, {0.56f, -0.52f}, {0, -0.44f}};
  std::vector<Vector2> leaf = half;
  // Walks back from the last point but one to the second: with 12 points, i runs from 10 down to
  // 1. Both points on the axis are left out, as they would otherwise appear twice, and the outline
  // closes with 22 points.
  for (size_t i = half.size() - 1; i-- > 1;) leaf.push_back({-half[i].x, half[i].y});
  m.Add("#F4812F", Enamel, Plate(Outline(leaf, 0.05f), 0.1f, 0.06f));
  for (float side : {-1.f, 0.f, 1.f})
    m.Draw("#D65F1E", Stroke({{0, -0.4f}, {side * 0.6f, side == 0 ? 0.7f : 0.2f}}, 0.03f));
  m.Add("#D65F1E", Enamel, Rod({0, -0.44f, 0}, {0.08f, -1.02f, 0}, 0.07f, 0.06f));
  pose = {.turn = 22, .lean = 16};
}

void Snowflake(Model& m, Pose& pose) {
  Solid arm = Stroke({{0, 0}, {0, 0.98f}}, 0.1f);
  // The side twigs belong to the arm before it is copied, so the six turns of 60 degrees below
  // carry them along.
  arm = Join(
      arm, Join(Stroke({{0, 0.46f}, {0.27f, 0.74f}}, 0.085f), Stroke({{0, 0.46f}, {-0.27f, 0.74f}}, 0.085f)));
  Solid flake = Circle({}, 0.24f);
  for (int i = 0; i < 6; ++i) flake = Join(flake, Turned(arm, {0, 0, 60 * float(i)}), 0.05f);
  m.Add("#6FC3F5", Enamel, Plate(flake, 0.14f, 0.08f));
  pose.turn = 20;
}

// A light burns in it.
void Pumpkin(Model& m, Pose& pose) {
  // Eight eggs around the middle make the ribs, and the ball fills the core. The uncut body is
  // kept, since the light inside is made from it too.
  const Solid whole =
      Join(Around(Egg({0, -0.1f, 0.46f}, {0.4f, 0.72f, 0.48f}), 8), Ball({0, -0.1f, 0}, 0.5f), 0.05f);
  const Solid mouth = Outline({{-0.62f, -0.14f},
                               {-0.3f, -0.24f},
                               {-0.2f, -0.12f},
                               {-0.06f, -0.26f},
                               {0.06f, -0.26f},
                               {0.2f, -0.12f},
                               {0.3f, -0.24f},
                               {0.62f, -0.14f},
                               {0.38f, -0.5f},
                               {0, -0.6f},
                               {-0.38f, -0.5f}},
                              0.03f);
  const Solid face = Join(mouth, Mirrored(Outline({{0.14f, 0.02f}, {0.58f, 0.02f}, {0.38f, 0.36f}}, 0.04f)));
  // The cutting plate is centred at z = 1.2, in front of the pumpkin, so the face is carved into
  // the front only and the back stays whole.
  m.Add("#FF8C2E", Enamel, Cut(whole, Plate(face, 1, 0, 1.2f), 0.03f));
  // The same body shrunk by 0.13 glows inside and shows through the carved openings.
  m.Add("#FFD84A", Glow, Grown(whole, -0.13f));
  m.Add("#5B8C3A", Enamel,
        Join(Rod({0, 0.5f, 0}, {0.06f, 0.78f, 0}, 0.14f, 0.1f),
             Rod({0.06f, 0.78f, 0}, {0.26f, 0.9f, 0}, 0.1f, 0.08f), 0.05f));
  pose = {.turn = 14, .pitch = 12};
}

void ChristmasTree(Model& m, Pose& pose) {
  Pine(m, pose);
  const char* colors[] = {kRed, kGold, kBlue, "#FF8FA0"};
  for (int i = 0; i < 9; ++i) {
    // i / 3 is a whole division, so three balls share a tier. Height and distance follow Pine's
    // cones: each ball hangs 0.12 above the edge of its tier, at that tier's radius. For i = 4 the
    // tier is 1, the angle 0.6 and the distance 0.52, which gives x = 0.29, y = -0.02 and z =
    // 0.43. Angle 0 faces the viewer, and 0.3 more per tier keeps the balls from lining up.
    float tier = float(i / 3), angle = 0.9f * float(i % 3) - 0.6f + 0.3f * tier, away = 0.66f - 0.14f * tier;
    m.Add(colors[i % 4], Enamel,
          Ball({std::sin(angle) * away, -0.5f + 0.48f * tier, std::cos(angle) * away}, 0.11f));
  }
  m.Add(kGold, Enamel, PuffyStar(0.26f, {0, 1.14f, 0}));
}

void Snowman(Model& m, Pose& pose) {
  m.Add("#F4FAFF", Matte, Ball({0, -0.5f, 0}, 0.62f));
  m.Add("#F4FAFF", Matte, Ball({0, 0.34f, 0}, 0.44f));
  // Lathe spins a flat figure about the upright axis, so a circle 0.36 away from it becomes the
  // ring of the scarf.
  m.Add(kCoral, Matte,
        Join(Lathe(Circle({0.36f, 0}, 0.12f), {0, 0.02f, 0}),
             Rod({0.2f, -0.04f, 0.4f}, {0.3f, -0.4f, 0.56f}, 0.12f), 0.05f));
  m.Add(
      kInk, Enamel,
      Join(Lathe(Field({0, 0.66f}, {0.5f, 0.06f}, 0.05f)), Lathe(Field({0, 0.88f}, {0.32f, 0.24f}, 0.06f))));
  // The band is 0.02 wider than the hat's radius of 0.32; with the same radius the two surfaces
  // would coincide.
  m.Add(kTeal, Enamel, Lathe(Field({0, 0.78f}, {0.34f, 0.07f}, 0.02f)));
  m.Add("#FF8A2E", Enamel, Rod({0, 0.32f, 0.42f}, {0.02f, 0.28f, 0.76f}, 0.09f, 0.02f));
  m.Add(kInk, Glass, Mirrored(Ball({0.16f, 0.44f, 0.4f}, 0.055f)));
  for (float y : {-0.3f, -0.6f}) m.Add(kInk, Glass, Ball({0, y, 0.6f}, 0.07f));
  pose = {.turn = 22, .pitch = 10};
}

void Shell(Model& m, Pose& pose) {
  Solid fan = Circle({0, -0.72f}, 0.2f);
  // Seven ribs fan out from the foot, 0.3 radians apart, from -0.9 to 0.9. They widen from 0.1 to
  // 0.24, so that they still merge at the outer rim.
  for (int i = -3; i <= 3; ++i) {
    float angle = float(i) * 0.3f;
    fan = Join(
        fan, Rod({0, -0.62f, 0}, {std::sin(angle) * 1.36f, std::cos(angle) * 1.36f - 0.66f, 0}, 0.1f, 0.24f),
        0.03f);
  }
  m.Add("#FF9F86", Enamel, Scaled(Meet(fan, Box({}, {2, 2, 0.4f}, 0.1f)), {0.94f, 1, 0.9f}));
  m.Add("#FFC9B4", Enamel, Mirrored(Egg({0.2f, -0.78f, 0}, {0.24f, 0.13f, 0.16f})));
  pose = {.turn = 20, .lean = 12};
}

void Clover(Model& m, Pose& pose) {
  m.Add("#4FA84A", Matte, Rod({0, 0, -0.06f}, {0.22f, -1.2f, -0.06f}, 0.08f));
  Solid leaf = HeartSolid(0.5f, {0, 0.46f, 0});
  Solid leaves = leaf;
  for (float turn : {90.f, 180.f, 270.f}) leaves = Join(leaves, Turned(leaf, {0, 0, turn}));
  // The hearts were joined upright and crosswise. Turning them by 45 degrees puts them on the
  // diagonals, and the stem comes out between the lower two.
  m.Add("#52B85A", Enamel, Scaled(Turned(leaves, {0, 0, 45}), {1, 1, 0.7f}));
  pose.turn = 18;
}

void Grapes(Model& m, Pose& pose) {
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 4 - row; ++i) {
      // Rows of 4, 3, 2 and 1 berries, each centred on x = 0: the first stands at -0.57, -0.19,
      // 0.19 and 0.57, the second at -0.38, 0 and 0.38. The division must stay in floats, or rows
      // with an even number of berries would slip sideways. Odd rows and odd berries come forward,
      // which keeps the bunch from looking flat.
      float x = 0.38f * (float(i) - float(3 - row) / 2), z = row % 2 ? 0.12f : 0;
      m.Add(i % 2 ? "#8E5CC8" : kPurple, Enamel,
            Ball({x, 0.34f - 0.36f * float(row), z + 0.1f * float(i % 2)}, 0.25f));
    }
  m.Add(kLeaf, Matte, Turned(Egg({0.34f, 0.78f, 0.1f}, {0.42f, 0.2f, 0.1f}), {0, 0, 12}));
  m.Add(kDarkWood, Matte, Rod({0, 0.5f, 0}, {-0.1f, 1.06f, 0}, 0.08f));
  pose = {.turn = 16, .pitch = 8};
}

void Lotus(Model& m, Pose& pose) {
  m.Add("#4FA86A", Matte, Lathe(Field({0, -0.56f}, {1.04f, 0.07f}, 0.06f)));
  auto Crown = [&](const char* color, int count, float lean, float size, float first) {
    // The petal stands with its foot near the origin, so lean tips it outwards from there: 62
    // degrees lays the outer crown almost flat, 14 leaves the inner one nearly upright. Only after
    // that is it copied around, and the finished ring lowered onto the pad.
    Solid petal = Turned(Egg({0, 0.5f, 0}, {0.3f, 0.56f, 0.12f}), {lean, 0, 0});
    m.Add(color, Enamel,
          Moved(Turned(Around(Scaled(petal, Vector3::One() * size), count), {0, first, 0}), {0, -0.5f, 0}));
  };
  Crown("#F07FA6", 8, 62, 0.98f, 22);
  Crown("#FF9DBB", 7, 38, 1, 0);
  Crown("#FFC6D6", 5, 14, 0.94f, 10);
  pose = {.turn = 10, .pitch = 24};
}

void PottedPlant(Model& m, Pose& pose) {
  m.Add("#E27A4E", Enamel, Lathe(Outline({{0, -1}, {0.4f, -1}, {0.54f, -0.34f}, {0, -0.34f}}, 0.05f)));
  m.Add("#EE8D60", Enamel, Lathe(Field({0, -0.3f}, {0.64f, 0.13f}, 0.06f)));
  for (int i = 0; i < 7; ++i) {
    // Six leaves lean out in a circle, 0.9 radians apart, and the seventh stands almost upright in
    // the middle. The less a leaf leans, the higher its tip: 0.88 for the last against 0.69 for
    // the others.
    float angle = float(i) * 0.9f, lean = i == 6 ? 0.06f : 0.52f;
    Vector3 tip{std::sin(angle) * lean * 1.4f, 0.9f - lean * 0.4f, std::cos(angle) * lean * 1.2f};
    m.Add(i % 2 ? kLeaf : "#55A851", Matte,
          Scaled(Join(Rod({0, -0.3f, 0}, tip * 0.5f, 0.07f, 0.2f), Rod(tip * 0.5f, tip, 0.22f, 0.03f), 0.1f),
                 {1, 1, 1}));
  }
  pose = {.turn = 16, .pitch = 16};
}

void Seedling(Model& m, Pose& pose) {
  // The box reaches up to -0.9, the middle of the egg, so just the upper half remains as a mound.
  // Its top is at -0.4, and the stem starts inside it at -0.5.
  m.Add("#8A5A38", Matte,
        Cut(Egg({0, -0.9f, 0}, {0.94f, 0.5f, 0.7f}), Box({0, -1.9f, 0}, {2, 1, 2}, 0), 0.03f));
  m.Add("#4FA84A", Matte, Rod({0, -0.5f, 0}, {0, 0.2f, 0}, 0.09f));
  for (float side : {-1.f, 1.f})
    m.Add(kLeaf, Enamel,
          Turned(Egg({side * 0.46f, 0.2f, 0}, {0.5f, 0.25f, 0.13f}), {0, 0, side * 32}, {0, 0.16f, 0}));
  pose = {.turn = 16, .pitch = 14};
}

void Cloud(Model& m, Pose& pose) {
  Solid cloud = Ball({-0.8f, -0.3f, 0}, 0.36f);
  // The third number of a puff is its radius, not a depth; all puffs lie at z = 0. The outer ones
  // are placed so that they end at the same height as the box below: -0.3 - 0.36, -0.24 - 0.42 and
  // -0.4 - 0.26 are all -0.66.
  for (Vector3 puff : {Vector3{-0.36f, 0, 0.48f}, {0.24f, 0.14f, 0.58f}, {0.8f, -0.24f, 0.42f}})
    cloud = Join(cloud, Ball({puff.x, puff.y, 0}, puff.z), 0.06f);
  cloud = Join(cloud, Box({0, -0.4f, 0}, {0.9f, 0.26f, 0.3f}, 0.26f), 0.1f);
  m.Add("#E8F4FF", Skin, cloud);
  // The view must have the proportions of the picture, or the cloud is distorted: 512 / 320 and
  // 2.56 / 1.6 are both 1.6. LongCloud keeps the same 200 pixels per unit with its 192 and 0.96.
  pose = {.width = 512, .height = 320, .turn = 0, .pitch = 14, .view = {-1.28f, -0.84f, 2.56f, 1.6f}};
}

// Drawn out by the wind.
void LongCloud(Model& m, Pose& pose) {
  Solid cloud = Box({0, -0.3f, 0}, {1.16f, 0.17f, 0.24f}, 0.17f);
  for (Vector3 puff : {Vector3{-0.52f, -0.16f, 0.26f}, {-0.12f, -0.04f, 0.34f}, {0.5f, -0.14f, 0.24f}})
    cloud = Join(cloud, Ball({puff.x, puff.y, 0}, puff.z), 0.12f);
  m.Add("#E8F4FF", Skin, cloud);
  pose = {.width = 512, .height = 192, .turn = 0, .pitch = 14, .view = {-1.28f, -0.6f, 2.56f, 0.96f}};
}

// ---- The garden of the landscaping game. Its plants stand on the lower edge of their pictures.

constexpr Pose kInGarden = {.turn = 14, .pitch = 20, .view = {-1.25f, -1.12f, 2.5f, 2.5f}};

Solid Leaf(Vector3 at, float side, float lean, float size) {
  // The egg's middle is one half length away from at, so its inner end touches that point and
  // stays there when turned. side mirrors the angle too: a positive lean lifts the leaf on either
  // side, a negative one lets it hang, as on the wilted plants.
  return Turned(Egg(at + Vector3{side * size, 0, 0}, {size, size * 0.42f, size * 0.3f}), {0, 0, side * lean},
                at);
}

// A fat bud, which one sees from afar on any lawn. It is still asleep.
void FlowerSprout(Model& m, Pose& pose) {
  m.Add("#2F8F45", Matte, Rod({0, -1, 0}, {0, -0.1f, 0}, 0.13f));
  for (float side : {-1.f, 1.f}) m.Add("#6ACB55", Enamel, Leaf({0, -0.8f, 0.04f}, side, 30, 0.5f));
  m.Add("#FF6FA0", Enamel,
        Join(Egg({0, 0.18f, 0}, {0.54f, 0.5f, 0.5f}), Ball({0.05f, 0.74f, 0}, 0.11f), 0.3f));
  m.Draw("#FF4F86", Mirrored(Circle({0.3f, 0.1f}, 0.08f)), 0.08f);
  for (float side : {-1.f, 1.f})
    m.Draw("#7A1F47", Stroke(Arc({side * 0.18f, 0.28f}, {0.1f, 0.09f}, 200, 340), 0.026f), 0.008f);
  m.Draw("#7A1F47", Stroke(Arc({0, 0.12f}, {0.06f, 0.05f}, 200, 340), 0.022f), 0.008f);
  // Added after the face has been drawn on the bud, so that the paint stays with the bud. The
  // middle tip stands further forward than the outer two, following the curve of the bud.
  Solid cup = Egg({0, -0.22f, 0}, {0.42f, 0.22f, 0.4f});
  for (float x : {-0.42f, 0.f, 0.42f})
    cup = Join(cup, Rod({x * 0.8f, -0.24f, 0.32f}, {x * 1.2f, 0, 0.46f - 0.3f * std::abs(x)}, 0.14f, 0.04f),
               0.06f);
  m.Add("#6ACB55", Enamel, cup);
  pose = kInGarden;
}

// Whoever was watered in time smiles.
void AddFlower(Model& m, Pose& pose, const char* petals, const char* heart, int count) {
  m.Add("#3F9E4A", Matte, Rod({0, -1, -0.1f}, {0, 0.2f, -0.1f}, 0.11f));
  for (float side : {-1.f, 1.f}) m.Add("#5CC04E", Enamel, Leaf({0, -0.84f, 0}, side, 30, 0.5f));
  const Vector3 up{0, 0.42f, 0};
  // The width shrinks as the number grows, so every variety fills its ring alike: 5 petals get 0.4
  // each, 11 get 0.18. A count of 0 would divide by zero.
  m.Add(petals, Enamel,
        Moved(Turned(Petals(count, 0.54f, {2 / float(count), 0.36f, 0.15f}), {-10, 0, 0}), up));
  const Vector3 face = up + Vector3{0, 0.02f, 0.14f};
  m.Add(heart, Enamel, Egg(face, {0.38f, 0.37f, 0.2f}));
  m.Draw("#FF8A5C", Mirrored(Circle({0.24f, face.y - 0.07f}, 0.06f)), 0.07f);
  m.Draw("#5A2A1C", Stroke(Arc({0, face.y - 0.05f}, {0.11f, 0.1f}, 195, 345), 0.027f), 0.008f);
  for (float side : {-1.f, 1.f}) {
    // At this spot the surface of the heart lies about 0.18 in front of its middle, so an eye at
    // 0.17 is half sunk in and stands out by some 0.03. If you change the heart's radii, move the
    // eyes as well.
    const Vector3 eye = face + Vector3{side * 0.14f, 0.07f, 0.17f};
    m.Add("#3A1E18", Glass, Egg(eye, {0.055f, 0.08f, 0.04f}));
    // The glint isn't mirrored with side: it sits to the left in both eyes, as if from one light.
    m.Add("#FFFFFF", Glow, Ball(eye + Vector3{-0.014f, 0.034f, 0.035f}, 0.022f));
  }
  pose = kInGarden;
}

void WiltedFlower(Model& m, Pose& pose) {
  m.Add("#A08A4E", Matte,
        Join(Rod({0, -1, 0}, {-0.06f, -0.1f, 0}, 0.08f),
             Join(Rod({-0.06f, -0.1f, 0}, {0.2f, 0.16f, 0}, 0.08f),
                  Rod({0.2f, 0.16f, 0}, {0.5f, -0.1f, 0.06f}, 0.08f), 0.06f),
             0.06f));
  m.Add("#B59A5C", Matte, Leaf({0, -0.7f, 0.04f}, -1, -34, 0.4f));
  m.Add("#A9805E", Matte,
        Moved(Turned(Petals(6, 0.2f, {0.13f, 0.26f, 0.09f}), {70, 0, -24}), {0.56f, -0.24f, 0.1f}));
  m.Add("#7A5638", Matte, Ball({0.54f, -0.16f, 0.08f}, 0.17f));
  pose = kInGarden;
}

void WiltedSprout(Model& m, Pose& pose) {
  m.Add("#A08A4E", Matte,
        Join(Rod({0, -1, 0}, {0.02f, -0.5f, 0}, 0.09f), Rod({0.02f, -0.5f, 0}, {0.3f, -0.36f, 0}, 0.08f),
             0.06f));
  for (float side : {-1.f, 1.f}) m.Add("#B59A5C", Matte, Leaf({0.04f, -0.72f, 0.04f}, side, -30, 0.36f));
  m.Add("#8F6F48", Matte, Egg({0.42f, -0.42f, 0}, {0.18f, 0.15f, 0.15f}));
  pose = kInGarden;
}

void TreeSprout(Model& m, Pose& pose) {
  m.Add(kDarkWood, Matte,
        Join(Rod({0, -1, 0}, {0.02f, 0.1f, 0}, 0.12f, 0.08f), Rod({0, -0.5f, 0}, {-0.3f, -0.16f, 0}, 0.07f),
             0.05f));
  m.Add("#5FB04A", Enamel, Join(Leaf({0, 0.1f, 0}, 1, 24, 0.34f), Leaf({0, 0.1f, 0}, -1, 40, 0.34f)));
  m.Add("#74C25A", Enamel,
        Join(Leaf({0, 0.1f, 0.04f}, 1, 84, 0.32f), Leaf({-0.3f, -0.16f, 0}, -1, 26, 0.26f)));
  pose = kInGarden;
}

void AddFruitTree(Model& m, Pose& pose, bool onlyFruit) {
  AddLeafyTree(m, {0, -1, 0}, 1.5f, kCrown, 3);
  // The pose is set before the early return, since both pictures need it. They also build the same
  // tree, so the fruit keeps its place in the crown.
  pose = kInGarden;
  if (!onlyFruit) return;
  m.LayBelow();
  for (Vector3 at : {Vector3{-0.42f, 0.3f, 0.6f}, {0.04f, 0.62f, 0.66f}, {0.44f, 0.2f, 0.6f}}) {
    m.Add(kRed, Enamel, Ball(at, 0.19f));
    m.Add(kDarkWood, Matte, Rod(at + Vector3{0, 0.14f, 0}, at + Vector3{0.05f, 0.28f, 0}, 0.035f));
  }
}

void WiltedTree(Model& m, Pose& pose) {
  Solid wood = Rod({0, -1, 0}, {0.04f, 0, 0}, 0.19f, 0.12f);
  // The branches start at -0.14, inside the trunk that ends at 0, so that their joints are hidden
  // in the wood.
  for (Vector3 end : {Vector3{-0.62f, 0.46f, 0}, {0.06f, 0.8f, 0}, {0.64f, 0.4f, 0.1f}})
    wood = Join(wood, Rod({0.03f, -0.14f, 0}, end, 0.11f, 0.06f), 0.06f);
  m.Add("#8B6B50", Matte, wood);
  for (Vector3 at :
       {Vector3{-0.6f, 0.5f, 0.04f}, {0.1f, 0.84f, 0}, {0.66f, 0.42f, 0.1f}, {-0.28f, 0.16f, 0.1f}})
    m.Add("#C08A45", Matte, Egg(at, {0.19f, 0.12f, 0.1f}));
  pose = kInGarden;
}

// A thistle in a bad mood: its spikes and its face tell it from all flowers.
void Weed(Model& m, Pose& pose) {
  constexpr auto stem = "#3E6E4C", leaf = "#56885A", head = "#A37BD8";
  m.Add(stem, Enamel, Rod({0, -0.9f, 0}, {0, 0.1f, 0}, 0.14f));
  const Solid blade = Egg({0.5f, 0, 0}, {0.54f, 0.21f, 0.14f});
  for (float side : {-1.f, 1.f})
    for (float angle : {8.f, 44.f}) {
      // The blade is built pointing right, so the left side uses 180 - angle: 44 becomes 136. The
      // flat blades (8 degrees) are large, low and in the stem's colour, the steep ones smaller,
      // higher and further forward. Every choice here hangs on angle < 20, so a new angle falls
      // into one of these two kinds.
      const float turn = side > 0 ? angle : 180 - angle, size = angle < 20 ? 0.98f : 0.6f;
      m.Add(angle < 20 ? stem : leaf, Enamel,
            Moved(Turned(Scaled(blade, Vector3::One() * size), {0, 0, turn}),
                  {0, angle < 20 ? -0.82f : -0.56f, angle < 20 ? 0.1f : 0.2f}));
    }
  Solid crown = Egg({0, 0.5f, 0}, {0.46f, 0.24f, 0.4f});
  for (int i = -2; i <= 2; ++i) {
    const float out = 0.21f * float(i);
    // Five spikes spread from foot to tip; the middle one reaches 1.06 and the outermost 0.92.
    crown = Join(
        crown, Rod({out * 0.8f, 0.52f, 0}, {out * 1.7f, 1.06f - 0.07f * std::abs(float(i)), 0}, 0.16f, 0.06f),
        0.05f);
  }
  m.Add("#6A2FA8", Enamel, crown);
  m.Add(head, Enamel, Egg({0, 0.14f, 0.06f}, {0.58f, 0.48f, 0.44f}));
  m.Draw("#3A1F5C", Stroke({{-0.16f, -0.16f}, {-0.07f, -0.09f}, {0.07f, -0.09f}, {0.16f, -0.16f}}, 0.032f),
         0.01f);
  for (float side : {-1.f, 1.f}) {
    m.Add("#FFFFFF", Enamel, Egg({side * 0.21f, 0.16f, 0.46f}, {0.155f, 0.17f, 0.08f}));
    m.Draw("#2C2030", Circle({side * 0.17f, 0.14f}, 0.085f), 0.01f);
    // The brows drop towards the middle, from 0.39 to 0.25, which makes the look angry.
    m.Add("#4A2580", Enamel, Rod({side * 0.06f, 0.25f, 0.57f}, {side * 0.38f, 0.39f, 0.45f}, 0.06f));
  }
  pose = kInGarden;
}

void Apple(Model& m, Pose& pose) {
  // The soft cut by the ball leaves the hollow at the top, down to about 0.72. The stalk begins at
  // 0.62, so it is rooted in the flesh.
  m.Add(kRed, Enamel,
        Cut(Join(Egg({0, 0.1f, 0}, {0.92f, 0.78f, 0.84f}), Egg({0, -0.34f, 0}, {0.66f, 0.54f, 0.62f}), 0.3f),
            Ball({0, 0.98f, 0}, 0.26f), 0.14f));
  m.Add(kDarkWood, Matte, Rod({0, 0.62f, 0}, {0.1f, 1.06f, 0}, 0.08f));
  m.Add(kLeaf, Enamel, Leaf({0.08f, 0.86f, 0}, 1, 22, 0.32f));
  pose = {.turn = 20, .pitch = 16};
}

void WateringCan(Model& m, Pose& pose) {
  m.Add(kCoral, Enamel,
        Lathe(Outline({{0, -0.7f}, {0.62f, -0.7f}, {0.5f, 0.3f}, {0, 0.3f}}, 0.05f), {0.3f, 0, 0}));
  m.Add(kCoral, Enamel, Rod({-0.1f, -0.42f, 0}, {-0.92f, 0.42f, 0}, 0.12f, 0.1f));
  // The rose is built upright with its narrow end at the origin, moved to the end of the spout,
  // and then turned about that very point. The 44 degrees match the spout, which climbs 0.84 while
  // it goes 0.82 to the left.
  m.Add(
      kGold, Metal,
      Turned(Moved(Lathe(Outline({{0, 0}, {0.12f, 0}, {0.3f, 0.2f}, {0, 0.24f}}, 0.03f)), {-0.92f, 0.4f, 0}),
             {0, 0, 44}, {-0.92f, 0.4f, 0}));
  // The box cuts off the ring below -0.1. Once moved, the handle ends at y = 0.14, inside the can,
  // whose top is at 0.3.
  m.Add(kGold, Metal,
        Join(Scaled(Moved(Cut(Ring({}, 0.5f, 0.085f), Box({0, -1.1f, 0}, {1, 1, 1}, 0)), {0.3f, 0.24f, 0}),
                    {1, 1, 1}),
             Lathe(Circle({0.52f, 0.3f}, 0.06f), {0.3f, 0, 0})));
  pose = {.turn = 12, .pitch = 14};
}

void Puddle(Model& m, Pose& pose) {
  m.Add("#7CCBF2", Glass,
        Join(Join(Egg({0, -0.9f, 0}, {0.86f, 0.08f, 0.7f}), Egg({0.72f, -0.9f, 0.3f}, {0.34f, 0.07f, 0.3f}),
                  0.1f),
             Egg({-0.72f, -0.9f, -0.2f}, {0.36f, 0.07f, 0.32f}), 0.1f));
  pose = kInGarden;
}

std::map<std::string, Things::Make> Garden() {
  auto Flower = [](const char* petals, const char* heart, int count) {
    // The closure outlives the call that makes it, so it must copy its arguments. Of the colours
    // it copies only the pointers, which is enough for literals, as these last as long as the
    // program.
    return [=](Model& m, Pose& pose) { AddFlower(m, pose, petals, heart, count); };
  };
  auto FruitTree = [](bool onlyFruit) {
    return [=](Model& m, Pose& pose) { AddFruitTree(m, pose, onlyFruit); };
  };
  // Names must be unique: a map keeps one entry for each key and drops the other without a word.
  return {{"flower_white", Flower("#FFFFFF", kGold, 11)},
          {"flower_yellow", Flower("#FFD92E", "#F59A3A", 8)},
          {"flower_purple", Flower("#8B4FD0", kGold, 8)},
          {"flower_pink", Flower("#FF8CE3", kGold, 5)},
          {"flower_blue", Flower("#35AEFF", "#FFE14A", 6)},
          {"flower_sprout", FlowerSprout},
          {"flower_wilted", WiltedFlower},
          {"sprout_wilted", WiltedSprout},
          {"tree_sprout", TreeSprout},
          {"tree_grown", FruitTree(false)},
          {"tree_fruit", FruitTree(true)},
          {"tree_wilted", WiltedTree},
          {"weed", Weed},
          {"apple", Apple},
          {"wateringcan", WateringCan},
          {"puddle", Puddle}};
}

const Things garden{Garden()};

const Things table{{{"tree", Tree},           {"pine", Pine},         {"palm", Palm},
                     {"cactus", Cactus},       {"mountain", Mountain}, {"blossom", Blossom},
                     {"sunflower", Sunflower}, {"tulip", Tulip},       {"mapleleaf", MapleLeaf},
                     {"snowflake", Snowflake}, {"pumpkin", Pumpkin},   {"christmastree", ChristmasTree},
                     {"snowman", Snowman},     {"shell", Shell},       {"clover", Clover},
                     {"grapes", Grapes},       {"lotus", Lotus},       {"pottedplant", PottedPlant},
                     {"seedling", Seedling},   {"cloud", Cloud},       {"cloud_long", LongCloud}}};

}  // namespace
}  // namespace content::things
