// What brings things, and what they come in.
#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Bust.h"

namespace content::things {

using namespace clay;

namespace {

// Cab, chassis and wheels without a load, so that Truck and HeartsOnTruck can each put their own
// behind the cab, around x 0.4. Moving the chassis or the cab means checking both of them.
void AddTruck(Model& m) {
  m.Add(kTeal, Enamel,
        Join(Box({-0.86f, -0.24f, 0}, {0.34f, 0.42f, 0.46f}, 0.12f),
             Box({-1.02f, -0.46f, 0}, {0.34f, 0.22f, 0.46f}, 0.1f), 0.05f));
  m.Add(kGlass, Glass, Box({-0.98f, -0.06f, 0}, {0.16f, 0.16f, 0.48f}, 0.05f));
  m.Add(kInk, Matte, Box({0, -0.72f, 0}, {1.22f, 0.08f, 0.38f}, 0.04f));
  // The wheels stand only at positive z, the side that the pose shows. Hubs reach z 0.44 + 0.08 =
  // 0.52 and tyres 0.34 + 0.14 = 0.48, so the steel stands out of the ink.
  for (float x : {-0.88f, 0.1f, 0.78f}) {
    m.Add(kInk, Enamel, Disc({x, -0.78f, 0.34f}, 0.24f, 0.14f, 0.07f));
    m.Add(kSteel, Metal, Disc({x, -0.78f, 0.44f}, 0.11f, 0.08f, 0.04f));
  }
}

void Truck(Model& m, Pose& pose) {
  AddTruck(m);
  m.Add(kPaper, Enamel, Box({0.4f, 0.04f, 0}, {0.86f, 0.66f, 0.52f}, 0.08f));
  // Its half sizes are 0.01 more than those of the load box in x and z, so the band wraps around
  // the box and does not share its faces.
  m.Add(kCoral, Enamel, Box({0.4f, -0.42f, 0}, {0.87f, 0.12f, 0.53f}, 0.05f));
  // The sign goes right through the load: its half depth of 0.57 against the 0.52 of the box lets
  // it stand out by 0.05 on both sides.
  m.Add(kTeal, Enamel, Plate(Moved(HouseSign(0.38f), {0.4f, 0.18f, 0}), 0.57f, 0.03f));
  pose = {.turn = 24, .pitch = 14};
}

void HeartsInHand(Model& m, Pose& pose) {
  Solid hand =
      Join(Egg({0, -0.62f, 0}, {0.66f, 0.24f, 0.5f}), Egg({0.1f, -0.56f, 0}, {0.74f, 0.17f, 0.44f}), 0.1f);
  // Four fingers of two rods each, which share a knuckle at x 0.86. They lie 0.22 apart at z 0.34,
  // 0.12, -0.1 and -0.32, while the tips are 0.2 apart and so draw together a little. With a
  // radius of 0.13 neighbours overlap; the small blend of 0.03 keeps a crease between them.
  for (int i = 0; i < 4; ++i)
    hand = Join(
        hand,
        Join(Rod({0.4f, -0.58f, 0.34f - 0.22f * float(i)}, {0.86f, -0.44f, 0.32f - 0.22f * float(i)}, 0.13f),
             Rod({0.86f, -0.44f, 0.32f - 0.22f * float(i)}, {1.04f, -0.2f, 0.3f - 0.2f * float(i)}, 0.12f,
                 0.1f),
             0.04f),
        0.03f);
  // The thumb. It blends more widely than the fingers, 0.08 against 0.03, to grow out of the palm
  // without a crease.
  hand = Join(hand, Rod({-0.3f, -0.5f, 0.4f}, {0.06f, -0.2f, 0.56f}, 0.16f, 0.12f), 0.08f);
  m.Add("#FFD2A6", Skin, hand);
  m.Add(kTeal, Enamel, Rod({-1, -0.66f, 0}, {-0.66f, -0.62f, 0}, 0.3f));
  AddHearts(m, {0.1f, -0.12f, 0}, 0.5f);
  pose = {.turn = 14, .pitch = 16};
}

void HeartsInJar(Model& m, Pose& pose) {
  AddHearts(m, {0, 0.5f, 0}, 0.42f);
  // A lathe turns a flat profile around the y axis, with x as the radius. This profile starts and
  // ends at x 0, so the jar is a full body and not a hollow one.
  m.Add(
      "#BFE6F7", Glass,
      Lathe(Outline({{0, -0.96f}, {0.66f, -0.96f}, {0.74f, -0.7f}, {0.72f, 0.1f}, {0.52f, 0.34f}, {0, 0.34f}},
                    0.07f)));
  m.Add(kGold, Metal, Lathe(Circle({0.56f, 0.42f}, 0.1f)));
  // The label is a cylinder of radius 0.84, wider than the jar's 0.74, of which the box from z 0
  // to 2 leaves a curved strip at the front. The heart below sits at z 0.84, right on that
  // surface.
  m.Add(kPaper, Matte,
        Meet(Lathe(Field({0, -0.4f}, {0.84f, 0.4f}, 0.04f)), Box({0, -0.4f, 1}, {0.52f, 0.4f, 1}, 0.06f)));
  m.Add(kRed, Enamel, HeartSolid(0.28f, {0, -0.4f, 0.84f}));
  pose = {.turn = 16, .pitch = 16};
}

void AddBasket(Model& m) {
  constexpr auto straw = "#E2AE6C";
  m.Add(straw, Matte, Lathe(Outline({{0, -0.9f}, {0.6f, -0.9f}, {0.86f, -0.1f}, {0, -0.1f}}, 0.05f)));
  // Rings of woven straw that widen with the body: radius 0.68, 0.75, 0.82 and 0.89. They rise by
  // 0.21 and are 0.22 thick, so no gap opens between them.
  for (int i = 0; i < 4; ++i)
    m.Add(i % 2 ? straw : "#C98A4C", Matte,
          Lathe(Circle({0.68f + 0.07f * float(i), -0.78f + 0.21f * float(i)}, 0.11f)));
  // The handle is a ring stretched to 1.2 times its height, without what lies below y -0.1.
  // Scaling is about the origin, so it moves the middle of the ring as well, from -0.1 to -0.12.
  m.Add("#C98A4C", Matte,
        Cut(Scaled(Ring({0, -0.1f, 0}, 0.9f, 0.09f), {0.98f, 1.2f, 1}), Box({0, -1.2f, 0}, {2, 1.1f, 2}, 0)));
}

void Basket(Model& m, Pose& pose) {
  AddBasket(m);
  // The cloth reaches down to about y -0.3, below the top of the straw at -0.1, so that it seems
  // to lie in the basket although that is full.
  m.Add(
      kTeal, Matte,
      Join(Egg({-0.2f, 0, 0}, {0.54f, 0.3f, 0.5f}), Egg({0.36f, -0.02f, 0.1f}, {0.38f, 0.26f, 0.4f}), 0.03f));
  m.Add(kPaper, Matte, Egg({0.16f, 0.12f, 0.3f}, {0.34f, 0.2f, 0.26f}));
  pose = {.turn = 24, .pitch = 20};
}

void HeartsInBasket(Model& m, Pose& pose) {
  AddBasket(m);
  AddHearts(m, {0, 0.02f, 0}, 0.62f);
  pose = {.turn = 24, .pitch = 20};
}

void HeartsInStocking(Model& m, Pose& pose) {
  AddHearts(m, {-0.24f, 0.62f, 0}, 0.4f);
  const Solid stocking = Join(Rod({-0.24f, 0.06f, 0}, {-0.24f, -0.46f, 0}, 0.44f, 0.4f),
                              Rod({-0.24f, -0.54f, 0}, {0.5f, -0.62f, 0}, 0.4f, 0.34f), 0.12f);
  m.Add(kTeal, Matte, stocking);
  // The toe is the stocking itself, grown by 0.02 and kept only within a ball, so it follows any
  // change to the stocking's shape.
  m.Add(kGold, Matte, Meet(Grown(stocking, 0.02f), Ball({0.78f, -0.66f, 0}, 0.42f)));
  // A lathe turns around x 0; the last argument then moves the cuff onto the leg, whose axis is at
  // x -0.24.
  m.Add(kPaper, Matte, Lathe(Field({0, 0.38f}, {0.54f, 0.18f}, 0.12f), {-0.24f, 0, 0}));
  pose = {.turn = 14, .pitch = 14};
}

void HeartsInCauldron(Model& m, Pose& pose) {
  AddHearts(m, {0, 0.26f, 0}, 0.56f);
  // The box begins at y 0.12 and cuts the egg flat there. The egg's radius at that height is about
  // 0.61, just where the rim begins in the next line: 0.72 - 0.11. Change one and the other has to
  // follow.
  m.Add(kInk, Enamel, Cut(Egg({0, -0.34f, 0}, {0.88f, 0.64f, 0.88f}), Box({0, 1.12f, 0}, {2, 1, 2}, 0)));
  m.Add(kInk, Enamel, Lathe(Circle({0.72f, 0.1f}, 0.11f)));
  m.Add(kInk, Enamel, Around(Rod({0, -0.8f, 0.44f}, {0, -1.02f, 0.52f}, 0.13f, 0.1f), 3));
  pose = {.turn = 24, .pitch = 20};
}

void HeartsOnTruck(Model& m, Pose& pose) {
  AddTruck(m);
  // A heap: each row lies in the gaps of the one below it.
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 4 - row; ++i)
      for (int side = row < 2 ? 0 : 1; side < 2; ++side) {
        // Row 0 puts hearts at x -0.22, 0.18, 0.58 and 0.98, row 1 at -0.02, 0.38 and 0.78, row 2
        // at 0.18 and 0.58. The two lower rows have a back and a front side, the top one just a
        // front: 8 + 6 + 2 = 16 hearts.
        const float x = -0.22f + 0.4f * (float(i) + 0.5f * float(row)), lean = (i + side) % 2 ? 14.f : -12.f;
        // Scaled and turned around its own middle first and moved last; the other way round the
        // turn would swing the heart out of its place. The sum of the indices gives neighbours
        // different reds.
        m.Add((i + row + side) % 2 ? kRed : "#FF5A54", Enamel,
              Moved(Turned(Scaled(HeartSolid(0.3f), {1, 1, 0.8f}), {-10, 0, lean}),
                    {x + 0.1f * float(side), 0.02f + 0.36f * float(row),
                     side ? 0.26f - 0.1f * float(row) : -0.24f}));
      }
  m.Add(kWood, Matte, Box({0.4f, -0.38f, 0}, {0.88f, 0.24f, 0.52f}, 0.05f));
  // Slats, a little larger than the wooden bed in x and z, so that they stand out of it.
  for (float y : {-0.5f, -0.26f}) m.Add("#E8B87C", Matte, Box({0.4f, y, 0}, {0.9f, 0.09f, 0.55f}, 0.04f));
  pose = {.turn = 24, .pitch = 18};
}

void DropsInBucket(Model& m, Pose& pose) {
  m.Add(kGold, Enamel, Lathe(Outline({{0, -0.96f}, {0.5f, -0.96f}, {0.72f, 0.2f}, {0, 0.2f}}, 0.06f)));
  m.Add(kBrass, Enamel, Lathe(Circle({0.76f, 0.24f}, 0.09f)));
  // The water's surface is at 0.22 + 0.08 = 0.3, above the bucket's body, which ends at 0.2, and
  // just below the top of the rim at 0.33.
  m.Add("#5BB9F5", Glass, Lathe(Field({0, 0.22f}, {0.7f, 0.08f}, 0.05f)));
  // The upper half of a ring, tipped back by 34 degrees. The turn is around the height where the
  // ring was cut, so its ends stay at the rim.
  m.Add(kSteel, Metal,
        Turned(Meet(Ring({0, 0.2f, 0}, 0.8f, 0.05f), Box({0, 1.2f, 0}, {2, 1, 1}, 0)), {-34, 0, 0},
               {0, 0.2f, 0}));
  // A ball with a rod that thins from 0.15 to 0.02 makes a drop; the wide blend of 0.14 hides
  // where they meet.
  for (Vector3 at : {Vector3{-0.2f, 0.62f, 0.1f}, {0.28f, 0.82f, 0}})
    m.Add(kBlue, Glass, Join(Ball(at, 0.24f), Rod(at, at + Vector3{0.08f, 0.42f, 0}, 0.15f, 0.02f), 0.14f));
  m.Add(kPaper, Enamel,
        Plate(Join(Circle({0, -0.46f}, 0.2f), Outline({{-0.13f, -0.36f}, {0.13f, -0.36f}, {0, 0}}, 0.03f),
                   0.08f),
              0.72f, 0.04f));
  pose = {.turn = 20, .pitch = 20};
}

void Plane(Model& m, Pose& pose) {
  auto Flat = [](Solid figure) { return Turned(Plate(figure, 0.07f, 0.06f), {90, 0, 0}); };  // y becomes z
  m.Add(kPaper, Enamel,
        Join(Rod({-1.02f, 0.12f, 0}, {0.6f, 0, 0}, 0.14f, 0.31f), Ball({0.74f, -0.02f, 0}, 0.3f), 0.1f));
  // Drawn flat with y pointing away from the hull. Flat lays it down, and a turn by 180 degrees
  // around x beforehand gives the wing of the other side. The tail is made likewise, while the fin
  // stays upright.
  Solid wing = Outline({{0.36f, 0.1f}, {-0.14f, 0.1f}, {-0.5f, 1.26f}, {-0.2f, 1.26f}}, 0.07f);
  m.Add(kTeal, Enamel, Join(Flat(wing), Flat(Turned(wing, {180, 0, 0}))));
  Solid tail = Outline({{-0.72f, 0.04f}, {-1.04f, 0.04f}, {-1.2f, 0.52f}, {-0.98f, 0.52f}}, 0.05f);
  m.Add(kTeal, Enamel, Moved(Join(Flat(tail), Flat(Turned(tail, {180, 0, 0}))), {0, 0.12f, 0}));
  m.Add(kCoral, Enamel,
        Plate(Outline({{-0.6f, 0.2f}, {-1.04f, 0.2f}, {-1.26f, 0.76f}, {-1, 0.76f}}, 0.05f), 0.07f, 0.06f));
  m.Add(kGlass, Glass, Box({0.72f, 0.16f, 0}, {0.16f, 0.08f, 0.28f}, 0.06f));
  // One z does for all four, although the hull widens from about 0.21 to 0.28 along them: the
  // discs reach z 0.3.
  for (int i = 0; i < 4; ++i)
    m.Add("#6FBFEA", Glass, Disc({-0.36f + 0.24f * float(i), 0.1f, 0.24f}, 0.065f, 0.06f, 0.02f));
  pose = {.turn = 26, .pitch = 24, .lean = -16};
}

void Sailboat(Model& m, Pose& pose) {
  // The box begins at y -0.5, the middle of the egg, and so leaves its lower half as the hull.
  m.Add(kCoral, Enamel,
        Cut(Scaled(Egg({0, -0.5f, 0}, {1.02f, 0.52f, 0.42f}), {1, 1, 1}), Box({0, 0.5f, 0}, {2, 1, 2}, 0),
            0.04f));
  m.Add(kPaper, Enamel, Scaled(Lathe(Circle({1, 0}, 0.07f)), {1, 1, 0.42f}));
  // The rim is squeezed in z to the hull's oval and lifted into place afterwards. This changes the
  // part that was added last, so no other Add may come between.
  m.parts.back().solid = Moved(m.parts.back().solid, {0, -0.5f, 0});
  m.Add(kWood, Enamel, Rod({0, -0.5f, 0}, {0, 1.16f, 0}, 0.06f));
  m.Add(kPaper, Matte,
        Plate(Outline({{0.12f, -0.26f}, {0.86f, -0.26f}, {0.12f, 1.02f}}, 0.04f), 0.07f, 0.05f));
  m.Add(kTeal, Matte,
        Plate(Outline({{-0.12f, -0.26f}, {-0.72f, -0.26f}, {-0.12f, 0.76f}}, 0.04f), 0.07f, 0.05f));
  m.Add(kBlue, Enamel, Lathe(Field({0, -1}, {1.06f, 0.12f}, 0.1f)));
  pose = {.turn = 24, .pitch = 16};
}

void Road(Model& m, Pose& pose) {
  m.Add(kLeaf, Matte, Box({0, -0.3f, 0}, {1.02f, 0.14f, 1.02f}, 0.1f));
  m.Add("#98A2A7", Matte, Box({0, -0.2f, 0}, {0.5f, 0.1f, 1.03f}, 0.03f));
  for (float z : {-0.66f, 0.f, 0.66f}) m.Add(kPaper, Matte, Box({0, -0.12f, z}, {0.07f, 0.05f, 0.2f}, 0.02f));
  // A gabled front, given depth and then turned by 90 degrees to face along x. Its foot at 0.04 is
  // moved down by 0.2 to -0.16, exactly the top of the grass: -0.3 + 0.14.
  m.Add(kTeal, Enamel,
        Turned(Plate(Outline({{-0.26f, 0.04f}, {0.26f, 0.04f}, {0.26f, 0.4f}, {0, 0.66f}, {-0.26f, 0.4f}},
                             0.03f),
                     0.2f, 0.05f),
               {0, 90, 0}));
  m.parts.back().solid = Moved(m.parts.back().solid, {-0.76f, -0.2f, -0.3f});
  m.Add("#3F9A62", Matte,
        Join(Ball({0.76f, 0.16f, -0.56f}, 0.27f), Rod({0.76f, -0.2f, -0.56f}, {0.76f, 0, -0.56f}, 0.08f)));
  m.Add(kGold, Enamel,
        Join(Rod({0.74f, -0.2f, 0.5f}, {0.74f, 0.5f, 0.5f}, 0.05f),
             Box({0.74f, 0.5f, 0.5f}, {0.24f, 0.16f, 0.05f}, 0.04f)));
  pose = {.turn = 24, .pitch = 34};
}

void Shop(Model& m, Pose& pose) {
  m.Add(kCream, Matte, Box({0, -0.22f, -0.1f}, {0.86f, 0.74f, 0.5f}, 0.04f));
  m.Add(kGlass, Glass, Box({-0.3f, -0.36f, 0.4f}, {0.42f, 0.34f, 0.04f}, 0.03f));
  m.Add(kCoral, Enamel, Box({0.48f, -0.46f, 0.4f}, {0.23f, 0.48f, 0.05f}, 0.05f));
  // Stripes of the awning, 0.32 wide and 0.32 apart, so they touch. The rod at the end of each
  // makes the scalloped edge. They share one pivot at the wall, z 0.4, which keeps them in one
  // plane as they slope down.
  for (int i = 0; i < 6; ++i)
    m.Add(i % 2 ? kPaper : kTeal, Enamel,
          Turned(Join(Box({-0.8f + 0.32f * float(i), 0.3f, 0.5f}, {0.16f, 0.05f, 0.36f}, 0.03f),
                      Rod({-0.8f + 0.32f * float(i), 0.28f, 0.84f}, {-0.8f + 0.32f * float(i), 0.18f, 0.85f},
                          0.15f)),
                 {20, 0, 0}, {0, 0.3f, 0.4f}));
  m.Add(kGold, Enamel, Box({0, 0.7f, 0}, {0.7f, 0.22f, 0.14f}, 0.07f));
  m.Add(kPaper, Enamel, HeartSolid(0.2f, {0, 0.7f, 0.18f}));
  m.Add("#CDBFAE", Matte, Box({0, -1, 0.1f}, {1.04f, 0.08f, 0.78f}, 0.05f));
  pose = {.turn = 24, .pitch = 14};
}

void Blimp(Model& m, Pose& pose) {
  const Solid hull = Egg({0, 0.1f, 0}, {1.08f, 0.56f, 0.56f});
  m.Add(kPaper, Enamel, hull);
  m.Draw("#E6D3B2", Join(Stroke(people::Bow({0, 0.3f}, 1.1f, 0.12f), 0.012f),
                         Stroke(people::Bow({0, -0.1f}, 1.1f, -0.12f), 0.012f)));
  // The hull grown by 0.015 and kept only where x is below -0.68: a cap that lies closely over the
  // paper colour.
  m.Add(kTeal, Enamel, Meet(Grown(hull, 0.015f), Box({-1.2f, 0, 0}, {0.52f, 1, 1}, 0)));
  m.Add(kTeal, Enamel, Plate(Moved(HouseSign(0.3f), {0.04f, 0.1f, 0}), 0.6f, 0.03f));
  m.Add(kCoral, Enamel,
        Plate(Outline({{0.72f, 0.3f}, {1.2f, 0.72f}, {1.2f, -0.52f}, {0.72f, -0.1f}}, 0.06f), 0.07f, 0.05f));
  m.Add(kCoral, Enamel,
        Plate(Outline({{0.72f, 0.3f}, {1.2f, 0.6f}, {1.2f, -0.4f}, {0.72f, -0.1f}}, 0.06f), 0.07f, 0.05f));
  // The second pair of fins is built upright like the first and then laid flat. The pivot at y 0.1
  // is the axis of the hull, so both pairs cross there.
  m.parts.back().solid = Turned(m.parts.back().solid, {90, 0, 0}, {0, 0.1f, 0});
  m.Add(kDarkWood, Enamel, Box({-0.06f, -0.56f, 0}, {0.36f, 0.16f, 0.2f}, 0.08f));
  for (float x : {-0.26f, -0.06f, 0.14f})
    m.Add(kGlass, Glass, Box({x, -0.54f, 0.18f}, {0.07f, 0.07f, 0.04f}, 0.02f));
  // The view has the proportions of the picture: 2.56 / 1.829 is 1.4, like 280 / 200. Change them
  // together.
  pose = {.width = 280, .height = 200, .turn = 18, .pitch = 8, .view = {-1.2f, -0.9f, 2.56f, 1.829f}};
}

// Ties the name under which a thing is asked for to the function that fills its model and pose.
const Things table{{{"truck", Truck},
                     {"hearts_hand", HeartsInHand},
                     {"hearts_jar", HeartsInJar},
                     {"basket", Basket},
                     {"hearts_basket", HeartsInBasket},
                     {"hearts_stocking", HeartsInStocking},
                     {"hearts_cauldron", HeartsInCauldron},
                     {"hearts_truck", HeartsOnTruck},
                     {"drops_bucket", DropsInBucket},
                     {"plane", Plane},
                     {"sailboat", Sailboat},
                     {"road", Road},
                     {"shop", Shop},
                     {"blimp", Blimp}}};

}  // namespace
}  // namespace content::things
