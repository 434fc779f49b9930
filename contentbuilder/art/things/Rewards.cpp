// What the player earns, wins and buys.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

void Heart(Model& m, Pose& pose) {
  m.Add(kRed, Enamel, HeartSolid(1));
  pose.turn = 18;
}

// The drop is scaled, then turned, then moved, in that order: size and lean work about its own
// origin and `at` is not scaled, so the three calls in Drops can be placed one by one whatever
// their size.
Solid DropSolid(Vector3 at, float size, float lean) {
  Solid drop = Join(Ball({0, -0.3f, 0}, 0.56f), Rod({0, 0.1f, 0}, {0.06f, 0.86f, 0}, 0.3f, 0.03f), 0.5f);
  return Moved(Turned(Scaled(drop, Vector3::One() * size), {0, 0, lean}), at);
}

void Drop(Model& m, Pose&) {
  m.Add(kBlue, Glass, DropSolid({}, 1, -8));
}

void Drops(Model& m, Pose& pose) {
  m.Add(kBlue, Glass, DropSolid({0.4f, 0.26f, 0}, 0.9f, -26));
  m.Add(kBlue, Glass, DropSolid({-0.5f, 0.04f, 0.1f}, 0.6f, -26));
  m.Add(kBlue, Glass, DropSolid({-0.06f, -0.7f, 0.2f}, 0.54f, -26));
  pose.turn = 8;
}

void MoneyBag(Model& m, Pose&) {
  m.Add("#E0A668", Matte,
        Join(Egg({0, -0.36f, 0}, {0.9f, 0.72f, 0.76f}), Rod({0, 0.1f, 0}, {0, 0.5f, 0}, 0.5f, 0.24f), 0.3f));
  // The profile gives the radius as x and the height as y. The second outline bores a funnel into
  // the top: it starts at 0.85 on the axis, so where the neck ends, at 1.02, the opening is about
  // 0.15 wide from the axis.
  Solid mouth = Lathe(Cut(Outline({{0, 0.45f}, {0.16f, 0.5f}, {0.48f, 1.02f}, {0, 1.02f}}, 0.06f),
                          Outline({{0, 0.85f}, {0.4f, 1.3f}, {0, 1.3f}}), 0.06f));
  // The lambda holds its own copy of `mouth`, because the local one is gone once this function
  // returns.
  m.Add("#EBB67C", Matte, [=](const Vector3& p) {
    // The cosine makes nine pleats round the axis. The clamp lets them in with height: none up to
    // y 0.6, full from about 0.93, where the factor swings between 0.87 and 1.13. The lower edge
    // thus stays round where it meets the bag.
    float pleats = 1 + 0.13f * std::cos(9 * std::atan2(p.x, p.z)) * std::clamp(p.y * 3 - 1.8f, 0.f, 1.f);
    // Stretching x and z makes the value change faster than a true distance. The factor 0.8
    // shrinks it to make up for that and leaves the surface in place, since zero stays zero.
    return mouth({p.x * pleats, p.y, p.z * pleats}) * 0.8f;
  });
  m.Add(kRed, Enamel, Lathe(Circle({0.27f, 0.56f}, 0.1f)));
  // The centre at z 0.72 lies a little inside the front of the egg, which is 0.76 deep, so the
  // coin looks pressed into the cloth.
  AddCoin(m, {0, -0.3f, 0.72f}, {-8, 0, 0}, 0.52f);
}

void Coin(Model& m, Pose& pose) {
  AddCoin(m, {}, {});
  // This assignment replaces the whole pose and puts the light back to its defaults, so the sun
  // has to be changed after it.
  pose = {.turn = 20, .pitch = 4, .rim = 1.6f};
  pose.light.sun = pose.light.sun * 1.35f;  // it flies past dark things
}

void Coins(Model& m, Pose& pose) {
  // A pile of three lying flat, 0.27 apart in height. The odd one is pushed aside: x is -0.3, -0.2
  // and -0.3.
  for (int i = 0; i < 3; ++i)
    AddCoin(m, {0.1f * float(i % 2) - 0.3f, -0.72f + 0.27f * float(i), 0}, {-90, 0, 0}, 0.78f);
  AddCoin(m, {0.56f, -0.08f, 0.62f}, {-12, 0, -8}, 0.74f);
  pose.pitch = 22;
}

void Purse(Model& m, Pose& pose) {
  // The centres lie not far above the clasp, whose top is at 0.32, so the lower parts of the coins
  // stay hidden in the purse.
  AddCoin(m, {-0.2f, 0.44f, -0.02f}, {-6, 0, 14}, 0.44f);
  AddCoin(m, {0.3f, 0.4f, 0.06f}, {-6, 0, -16}, 0.42f);
  m.Add(kCoral, Matte,
        Join(Egg({0, -0.42f, 0}, {0.94f, 0.6f, 0.5f}), Box({0, 0.04f, 0}, {0.6f, 0.14f, 0.24f}, 0.1f), 0.2f));
  m.Add(kGold, Metal, Box({0, 0.24f, 0}, {0.74f, 0.08f, 0.3f}, 0.07f));
  // The two balls of the catch are 0.2 apart with radius 0.12, so they press into each other, and
  // they reach down to 0.28, into the clasp.
  for (float x : {-0.1f, 0.1f}) m.Add(kGold, Metal, Ball({x, 0.4f, 0.1f}, 0.12f));
  pose.pitch = 18;
}

void Chest(Model& m, Pose& pose) {
  m.Add(kWood, Matte, Box({0, -0.56f, 0}, {0.96f, 0.42f, 0.6f}, 0.06f));
  // The disc is turned so that its axis runs along x, and the box keeps the half above y 0. That
  // half then swings open about its back edge at z -0.6: the front edge, 1.2 away, rises by about
  // 1.02. `grow` widens the radius only, so a larger lid keeps the same hinge and angle.
  const auto Lid = [](float wide, float grow) {
    Solid round = Turned(Disc({}, 0.6f + grow, wide, 0.04f), {0, 90, 0});
    return Moved(Turned(Meet(round, Box({0, 1, 0}, {2, 1, 2}, 0)), {-58, 0, 0}, {0, 0, -0.6f}),
                 {0, -0.12f, 0});
  };
  m.Add(kDarkWood, Matte, Lid(0.96f, 0));
  // Five coins lie in the front row and four in a higher one behind. The tilt repeats after three
  // coins and the roll after four, so a pair of angles comes back only after twelve and no two of
  // the nine lie alike.
  for (int i = 0; i < 9; ++i)
    AddCoin(m, {-0.64f + 0.32f * float(i % 5), -0.06f + 0.1f * float(i / 5), 0.2f - 0.36f * float(i / 5)},
            {-62 + 16 * float(i % 3), 0, 24 * float(i % 4) - 36}, 0.3f);
  for (float x : {-0.62f, 0.62f}) {
    m.Add(kGold, Metal, Box({x, -0.56f, 0}, {0.09f, 0.44f, 0.63f}, 0.04f));
    // The strap is a slice of a slightly larger lid, so it follows the curve and stands out by
    // 0.04. It must come from the same Lid as the wood, or it would not open with it. Its x
    // matches the strap on the body.
    m.Add(kGold, Metal, Meet(Lid(1, 0.04f), Box({x, 0, 0}, {0.09f, 3, 3}, 0)));
  }
  m.Add(kGold, Metal, Box({0, -0.34f, 0.62f}, {0.18f, 0.2f, 0.06f}, 0.05f));
  // The keyhole is centred on the front of the lock plate, 0.62 + 0.06 = 0.68, and so stands out
  // by 0.02.
  m.Add(kInk, Matte, Box({0, -0.36f, 0.68f}, {0.04f, 0.08f, 0.02f}, 0.02f));
  pose = {.turn = 24, .pitch = 24};
}

void MoneyTree(Model& m, Pose& pose) {
  m.Add(kDarkWood, Matte,
        Join(Rod({0, -1, 0}, {0, -0.2f, 0}, 0.18f, 0.13f), Rod({0, -0.45f, 0}, {0.34f, -0.1f, 0.1f}, 0.08f),
             0.08f));
  m.Add(kLeaf, Matte,
        Join(Join(Ball({-0.4f, 0.12f, 0}, 0.5f), Ball({0.42f, 0.16f, 0.04f}, 0.48f), 0.1f),
             Ball({0, 0.56f, -0.02f}, 0.56f), 0.1f));
  // Each coin sits at the front of one of the three balls of the crown. Whoever moves a ball has
  // to move its coin too.
  AddCoin(m, {-0.44f, 0.16f, 0.5f}, {-6, -14, 0}, 0.25f);
  AddCoin(m, {0.1f, 0.62f, 0.56f}, {-16, 0, 0}, 0.25f);
  AddCoin(m, {0.52f, 0.06f, 0.5f}, {-4, 14, 0}, 0.25f);
  pose.turn = 16;
}

void Key(Model& m, Pose& pose) {
  m.Add(kGold, Metal, Join(Ring({0, 0.72f, 0}, 0.4f, 0.17f), Rod({0, 0.2f, 0}, {0, -1.2f, 0}, 0.13f), 0.08f));
  // A collar where the shaft begins. The profile starts at x -0.04, beyond the axis, so the lathe
  // leaves no hole in the middle.
  m.Add(kGold, Metal, Lathe(Field({0.1f, 0.12f}, {0.14f, 0.07f}, 0.05f)));
  // Both teeth start at x 0.02, well inside the shaft of radius 0.13, so there is no gap between
  // them.
  m.Add(kGold, Metal,
        Join(Box({0.26f, -1.1f, 0}, {0.24f, 0.1f, 0.09f}, 0.05f),
             Box({0.22f, -0.76f, 0}, {0.2f, 0.1f, 0.09f}, 0.05f)));
  pose = {.turn = 26, .lean = 38};
}

void Ticket(Model& m, Pose& pose) {
  // Builds one ticket around the origin and places it last: `Put` turns, then moves. The star is
  // shifted left before `Put`, so it leans along with the paper.
  auto One = [&](const char* color, const char* mark, float lean, float z, Vector2 at) {
    Solid paper = Field({}, {1.05f, 0.56f}, 0.1f);
    // Bites at both ends, and below them a line of four small holes for tearing. They are cut from
    // the flat figure, so they go right through the plate.
    for (float x : {-1.05f, 1.05f}) paper = Cut(paper, Circle({x, 0}, 0.2f));
    for (float y : {-0.36f, -0.12f, 0.12f, 0.36f}) paper = Cut(paper, Circle({0.56f, y}, 0.05f));
    auto Put = [&](Solid solid) { return Moved(Turned(solid, {0, 0, lean}), {at, z}); };
    m.Add(color, Enamel, Put(Plate(paper, 0.08f, 0.035f)));
    // The star is thicker than the paper, 0.11 against 0.08, so it stands out by 0.03.
    m.Add(mark, Enamel, Put(Moved(Plate(Star(5, 0.34f, 0.17f, 0.05f), 0.11f, 0.03f), {-0.2f, 0, 0})));
  };
  // The depths keep the tickets apart: the star of the back one ends at z -0.09 and that of the
  // front one begins at -0.05.
  One(kGold, kPaper, 24, -0.2f, {0.08f, 0.26f});
  One(kCoral, kPaper, -8, 0.06f, {-0.05f, -0.22f});
  pose.turn = 20;
}

void Trophy(Model& m, Pose& pose) {
  // One profile gives bowl, stem and foot. The field from y 0.9 up is cut away before the stem is
  // joined, which leaves the bowl with a flat top and not hollow.
  m.Add(kGold, Metal,
        Lathe(Join(
            Cut(Join(Circle({0, 0.36f}, 0.62f), Field({0, 0.62f}, {0.62f, 0.3f}, 0), 0.05f),
                Field({0, 1.4f}, {2, 0.5f})),
            Join(Field({0, -0.4f}, {0.13f, 0.3f}, 0.02f), Field({0, -0.66f}, {0.36f, 0.08f}, 0.05f), 0.2f),
            0.12f)));
  m.Add(kGold, Metal, Lathe(Circle({0.62f, 0.88f}, 0.08f)));
  // A brass disc stands for the inside of the cup: its top at 0.93 covers the flat gold at 0.9 and
  // stays below the rim, which reaches 0.96.
  m.Add(kBrass, Matte, Lathe(Field({0, 0.9f}, {0.56f, 0.03f})));
  // The handles are full rings centred just outside the bowl, so their inner halves vanish in it.
  for (float side : {-1.f, 1.f})
    m.Add(kGold, Metal, Scaled(Ring({side * 0.66f, 0.5f, 0}, 0.3f, 0.085f), {1, 1, 1}));
  m.Add(kDarkWood, Enamel, Lathe(Field({0, -0.92f}, {0.5f, 0.2f}, 0.06f)));
  m.Add(kPaper, Enamel, PuffyStar(0.34f, {0, 0.42f, 0.6f}, 0.5f));
  pose.turn = 20;
}

// Cut like a gem, on a thick rim.
void AddStar(Model& m, Pose& pose, const char* rim, const char* face, Finish finish) {
  m.Add(rim, finish, Plate(Star(5, 1.12f, 0.62f, 0.16f), 0.2f, 0.1f));
  // `inside` is negative within the figure, drawn in by 0.07. The front rises by 0.62 for each
  // unit of depth from the edge: 0.2 at the edge, about 0.39 at a depth of 0.3, so ridges form
  // along the middle of the rays. The second term cuts the back off at z 0.
  m.Add(face, finish, [figure = Star(5, 1.02f, 0.52f, 0.1f)](const Vector3& p) {
    const float inside = figure(p) + 0.07f;
    // The slanted term can grow by about 1.18 per unit, and 0.75 brings that below 1, so the value
    // does not claim more than the real distance.
    return 0.75f * std::max({inside, -p.z, p.z - 0.2f + 0.62f * inside});
  });
  pose.turn = 18;
}

void GoldenStar(Model& m, Pose& pose) {
  AddStar(m, pose, "#F7A21B", "#FFD338", Enamel);
}

// Shape and pose are those of the golden star, so one can take the place of the other without a
// jump.
void EmptyStar(Model& m, Pose& pose) {
  AddStar(m, pose, "#CDB995", "#DFD0B4", Matte);
}

// A medal of each of five metals for each of four signs, and a cup above them all.
void AddMedal(Model& m, Pose& pose, int rank) {
  constexpr const char* metals[] = {"#E29A6C", "#D3DDE4", "#FFCB3D", "#63D2C6", "#8FA9FF"};
  // The rest of the division picks the metal and the group of five picks the sign: rank 13 takes
  // metal 3 and the third sign. Medals passes 0 to 19; a negative rank would index outside the
  // array.
  const char* metal = metals[rank % 5];
  // Sixteen beads go round the y axis and are then turned into the plane of the disc. They are
  // about 0.38 apart and 0.3 thick, so the edge comes out scalloped.
  Solid edge = Turned(Around(Ball({0, 0, 0.98f}, 0.15f), 16), {90, 0, 0});
  // The second disc starts at z 0.09 and the face lies at 0.17, which sinks a floor 0.08 deep
  // within the rim. The sign below is as high as the rim.
  m.Add(
      metal, Metal,
      Cut(Join(Disc({}, 0.98f, 0.17f, 0.07f), edge, 0.05f), Disc({0, 0, 0.25f}, 0.78f, 0.16f, 0.02f), 0.02f));
  Solid sign;
  if (rank < 5) {
    Solid key =
        Join(Cut(Circle({0, 0.44f}, 0.21f), Circle({0, 0.46f}, 0.08f)),
             Join(Stroke({{0, 0.3f}, {0, -0.56f}}, 0.065f), Field({0.13f, -0.46f}, {0.13f, 0.055f}, 0.02f)));
    // Two turned copies of one upright key cross at the origin.
    sign = Join(Turned(key, {0, 0, 42}), Turned(key, {0, 0, -42}));
  } else if (rank < 10) {
    // The seam is wider than the case and parts it in two; the clasp, joined after the cut,
    // bridges it.
    sign = Join(Cut(Field({0, -0.08f}, {0.54f, 0.36f}, 0.13f), Field({0, -0.02f}, {0.6f, 0.03f})),
                Field({0, -0.05f}, {0.1f, 0.11f}, 0.04f));  // the clasp
    // The hole is cut from the handle before the handle joins the case. Cut afterwards, it would
    // bite into the case, whose top at 0.28 lies above the lower end of the hole at 0.16.
    sign = Join(sign, Cut(Field({0, 0.3f}, {0.24f, 0.18f}, 0.06f), Field({0, 0.26f}, {0.13f, 0.1f})));
  } else if (rank < 15) {
    // The hat's band is cut from the top alone, before the brim is joined, so the brim stays
    // whole.
    const Solid top = Outline({{-0.29f, -0.26f}, {0.29f, -0.26f}, {0.4f, 0.46f}, {-0.4f, 0.46f}}, 0.07f);
    sign =
        Join(Stroke({{-0.56f, -0.2f}, {-0.4f, -0.31f}, {0, -0.36f}, {0.4f, -0.31f}, {0.56f, -0.2f}}, 0.085f),
             Cut(top, Field({0, -0.12f}, {0.4f, 0.04f})), 0.03f);
  } else {
    sign = Join(Outline({{-0.5f, -0.34f},
                         {0.5f, -0.34f},
                         {0.56f, 0.3f},
                         {0.26f, 0.02f},
                         {0, 0.46f},
                         {-0.26f, 0.02f},
                         {-0.56f, 0.3f}},
                        0.05f),
                Join(Circle({0, 0.5f}, 0.09f), Mirrored(Circle({0.56f, 0.34f}, 0.075f))));
    sign = Cut(sign, Field({0, -0.16f}, {0.7f, 0.03f}));  // above its band
  }
  m.Add(kPaper, Enamel, Plate(sign, 0.17f, 0.04f));
  pose.turn = 16;
}

// The rarer, the finer its rim.
void AddBooster(Model& m, Pose& pose, int rarity) {
  // `rarity` indexes both arrays without a check and must be 0 to 3. The order is that of the
  // names in Medals.
  constexpr const char *colors[] = {"#D99F62", "#3FA3EC", "#9B6BD6", "#FF7A4A"},
                       *rims[] = {kDarkWood, kSteel, kGold, kGold};
  m.Add(colors[rarity], Enamel, Disc({}, 0.86f, 0.16f, 0.08f));
  // Only the lowest rim is wood, so it alone gets enamel instead of metal.
  m.Add(rims[rarity], rarity == 0 ? Enamel : Metal, Ring({}, 0.92f, 0.15f));
  // The beads sit on the outer edge of the ring, 0.92 + 0.15 = 1.07, so they show as a studded
  // border.
  if (rarity == 3) m.Add(kGold, Metal, Turned(Around(Ball({0, 0, 1.06f}, 0.14f), 10), {90, 0, 0}));
  m.Add(kGold, Enamel, Moved(Plate(BoltSign(0.66f), 0.14f, 0.08f), {0, 0, 0.2f}));
  pose.turn = 20;
}

void ShoppingBag(Model& m, Pose& pose) {
  m.Add(kCoral, Enamel, [=, box = Box({0, -0.25f, 0}, {0.74f, 0.76f, 0.42f}, 0.06f)](const Vector3& p) {
    // A factor above 1 makes the bag narrower. At the top, y 0.51, it is 1.076 and the half width
    // about 0.69; at the bottom, y -1.01, it is 0.924 and gives 0.8.
    float narrow = 1 + 0.1f * (p.y + 0.25f);
    return box({p.x * narrow, p.y, p.z * narrow}) * 0.9f;
  });
  // Each handle is the upper half of a flat ring. It starts at y 0.45, under the top of the bag at
  // 0.51, so its ends are sunk in.
  for (float z : {-0.22f, 0.26f})
    m.Add(kBrass, Enamel,
          Plate(Meet(Cut(Circle({0, 0.5f}, 0.4f), Circle({0, 0.5f}, 0.27f)), Field({0, 0.95f}, {1, 0.5f})),
                0.06f, 0.05f, z));
  m.Add(kPaper, Enamel, HeartSolid(0.42f, {0, -0.24f, 0.4f}));
  pose.turn = 28;
}

void Tag(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel,
        Plate(Cut(Outline({{-0.5f, -0.95f},
                           {0.5f, -0.95f},
                           {0.5f, 0.45f},
                           {0.16f, 0.85f},
                           {-0.16f, 0.85f},
                           {-0.5f, 0.45f}},
                          0.08f),
                  Circle({0, 0.56f}, 0.13f)),
              0.1f, 0.05f));
  m.Add(kPaper, Enamel, Plate(Moved(DollarSign(0.42f), {0, -0.3f, 0}), 0.15f, 0.04f));
  // The lowest point of the ring, 0.78 - 0.24 = 0.54, falls into the hole around 0.56, so it looks
  // threaded through.
  m.Add(kGold, Enamel, Ring({0, 0.78f, 0}, 0.24f, 0.05f));
  pose.lean = 30;
}

void Cart(Model& m, Pose& pose) {
  m.Add(
      kCoral, Enamel,
      Plate(Outline({{-0.62f, 0.42f}, {0.92f, 0.42f}, {0.7f, -0.3f}, {-0.42f, -0.3f}}, 0.08f), 0.42f, 0.1f));
  // The basket is a solid block; this darker slab, smaller on each side, passes for its opening.
  m.Add("#B5443A", Matte, Box({0.15f, 0.5f, 0}, {0.66f, 0.05f, 0.32f}, 0.02f));
  m.Add(kSteel, Metal,
        Plate(Stroke({{-1.05f, 0.82f}, {-0.8f, 0.82f}, {-0.42f, -0.56f}, {0.72f, -0.56f}}, 0.065f), 0.065f,
              0.06f));
  for (float x : {-0.3f, 0.58f}) m.Add(kInk, Enamel, Disc({x, -0.82f, 0.2f}, 0.19f, 0.1f, 0.06f));
  pose = {.turn = 26, .pitch = 20};
}

void Popper(Model& m, Pose& pose) {
  Solid cone = Rod({0, -1.1f, 0}, {0, 0.1f, 0}, 0.06f, 0.5f);
  // The box begins at y 0.1 and takes off the round end of the rod, which gives the cone a flat
  // mouth.
  Solid rim = Box({0, 1.1f, 0}, {2, 1, 2}, 0);
  m.Add(kTeal, Enamel, Cut(cone, rim, 0.04f));
  // Each stripe is a tilted slab met with the cone grown by 0.02, so it follows the taper and
  // stands out a little. The slab turns about its own middle and keeps its height.
  for (float y : {-0.72f, -0.3f})
    m.Add(kGold, Enamel,
          Meet(Grown(cone, 0.02f), Turned(Box({0, y, 0}, {2, 0.09f, 2}, 0.02f), {0, 0, 14}, {0, y, 0})));
  m.Add(kPaper, Enamel, Lathe(Circle({0.5f, 0.1f}, 0.07f)));
  m.Add("#0E5A53", Matte, Lathe(Field({0, 0.09f}, {0.46f, 0.03f})));
  const char* colors[] = {kCoral, kGold, kBlue, kPurple, kLeaf, kRed};
  for (int i = 0; i < 14; ++i) {
    // Each step turns by 2.4 radians, about 138 degrees, and goes 0.045 further out, from 0.18 to
    // 0.765, so the pieces spread without forming rows. `i * 5 % 7` takes seven heights in mixed
    // order.
    float angle = float(i) * 2.4f, away = 0.18f + 0.045f * float(i);
    Vector3 at{std::cos(angle) * away, 0.42f + 0.6f * float(i * 5 % 7) / 7, std::sin(angle) * away};
    // Since `i % 3` and `i % 6` go together, the balls are only coral or purple and the paper
    // takes the other four colours.
    if (i % 3)
      m.Add(colors[i % 6], Enamel,
            Turned(Box(at, {0.09f, 0.09f, 0.03f}, 0.02f), {float(i) * 40, float(i) * 25, float(i) * 31}, at));
    else
      m.Add(colors[i % 6], Enamel, Ball(at, 0.085f));
  }
  auto Curl = [&](const char* color, const Vector3& way, float phase) {  // a paper streamer
    constexpr int steps = 22;
    auto At = [&](int i) {
      // From start to end the streamer winds 11 radians, about one and three quarter turns, and
      // widens from 0.05 to 0.16. The different phases below keep the three from winding in step.
      const float t = float(i) / steps, angle = phase + 11 * t, wide = 0.05f + 0.11f * t;
      return Vector3{0, 0.12f, 0} + way * t + Vector3{std::cos(angle) * wide, 0, std::sin(angle) * wide};
    };
    // The first rod starts the chain, and the loop adds the other 21. Neighbours share an end
    // point, so the streamer has no gaps.
    Solid curl = Rod(At(0), At(1), 0.05f);
    for (int i = 1; i < steps; ++i) curl = Join(std::move(curl), Rod(At(i), At(i + 1), 0.05f));
    m.Add(color, Enamel, std::move(curl));
  };
  Curl(kCoral, {0.5f, 1.05f, 0.1f}, 0);
  Curl(kGold, {-0.45f, 1.1f, 0.2f}, 2);
  Curl(kBlue, {0.05f, 1.2f, 0.1f}, 4);
  pose = {.turn = 10, .pitch = 24, .lean = 34};
}

std::map<std::string, Things::Make> Medals() {
  std::map<std::string, Things::Make> medals;
  // Each lambda takes its own copy of the counter, which then moves on, so "common" gets 0 and
  // "legendary" 3. Changing the order of the names changes their looks.
  for (int rarity = 0; const char* name : {"common", "rare", "epic", "legendary"})
    medals[fmt::format("booster_{}", name)] = [rarity = rarity++](Model& m, Pose& pose) {
      AddBooster(m, pose, rarity);
    };
  // Two digits give the keys rank_00 to rank_19: four signs times five metals.
  for (int rank = 0; rank < 20; ++rank)
    medals[fmt::format("rank_{:02}", rank)] = [rank](Model& m, Pose& pose) { AddMedal(m, pose, rank); };
  return medals;
}

// Medals() runs during static initialisation, so it must not count on objects of other source
// files being ready.
const Things medals{Medals()};
const Things table{{{"heart", Heart},
                     {"drop", Drop},
                     {"drops", Drops},
                     {"moneybag", MoneyBag},
                     {"coin", Coin},
                     {"coins", Coins},
                     {"purse", Purse},
                     {"chest", Chest},
                     {"moneytree", MoneyTree},
                     {"key", Key},
                     {"ticket", Ticket},
                     {"trophy", Trophy},
                     {"star", GoldenStar},
                     {"star_empty", EmptyStar},
                     {"shoppingbag", ShoppingBag},
                     {"tag", Tag},
                     {"cart", Cart},
                     {"popper", Popper}}};

}  // namespace
}  // namespace content::things
