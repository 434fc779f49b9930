// Small things that one finds in and around a house.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

void Teapot(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Egg({0, -0.24f, 0}, {0.74f, 0.62f, 0.7f}));
  // Two circles and a triangle make a heart, painted on the pot and not modelled.
  m.Draw(kCoral, Join(Circle({-0.13f, -0.14f}, 0.16f),
                      Join(Circle({0.13f, -0.14f}, 0.16f),
                           Outline({{-0.24f, -0.24f}, {0.24f, -0.24f}, {0, -0.52f}}, 0.03f))));
  // The spout is two rods that both have radius 0.13 at the bend they share, so it narrows without
  // a step.
  m.Add(kPaper, Enamel,
        Join(Rod({-0.56f, -0.4f, 0}, {-0.96f, 0, 0}, 0.2f, 0.13f),
             Rod({-0.96f, 0, 0}, {-1.12f, 0.28f, 0}, 0.13f, 0.1f), 0.08f));
  // A full ring would run on through the pot. The ball takes away the part on that side and leaves
  // an open handle.
  m.Add(kTeal, Enamel, Cut(Ring({0.7f, -0.16f, 0}, 0.36f, 0.1f), Ball({0.3f, -0.2f, 0}, 0.42f)));
  m.Add(kTeal, Enamel,
        Join(Lathe(Field({0, 0.34f}, {0.42f, 0.08f}, 0.07f)), Ball({0, 0.54f, 0}, 0.14f), 0.08f));
  m.Add(kTeal, Enamel, Lathe(Field({0, -0.86f}, {0.44f, 0.08f}, 0.06f)));
  pose = {.turn = 14, .pitch = 16};
}

void Books(Model& m, Pose& pose) {
  const char* covers[] = {kTeal, kCoral, kGold};
  for (int i = 0; i < 3; ++i) {
    // The books are 0.4 thick and 0.42 apart, and each is 0.1 less in half width than the one
    // below.
    float y = -0.5f + 0.42f * float(i), wide = 0.98f - 0.1f * float(i);
    // Turns by -6, 10 and -6 degrees, so the pile looks casual. Cover and pages must both go
    // through it, or they would come apart.
    auto Put = [&](Solid solid) { return Turned(solid, {0, 16 * float(i % 2) - 6, 0}); };
    // The box taken away is shifted by 0.2 to the right and to the front. What remains is a spine
    // on the left, a wall at the back and two boards 0.07 thick.
    m.Add(covers[i], Enamel,
          Put(Cut(Box({0, y, 0}, {wide, 0.2f, 0.64f}, 0.05f),
                  Box({0.2f, y, 0.2f}, {wide, 0.13f, 0.7f}, 0.02f))));
    // The pages are 0.14 in half height where the gap is 0.13, so they sink into the boards and
    // leave no slit. At the edges they stay 0.07 behind the cover.
    m.Add(kPaper, Matte, Put(Box({0, y, 0}, {wide - 0.07f, 0.14f, 0.57f}, 0.02f)));
  }
  pose = {.turn = 28, .pitch = 24};
}

void Picture(Model& m, Pose& pose) {
  // The recess begins at z -0.02 and does not go through, so the frame keeps its back.
  m.Add(kGold, Metal,
        Cut(Box({}, {0.94f, 0.8f, 0.12f}, 0.08f), Box({0, 0, 0.2f}, {0.72f, 0.58f, 0.22f}, 0.03f), 0.03f));
  // The canvas is 0.01 larger than the opening on each side, which closes the gap to the frame.
  // Its face at z 0.06 lies behind the frame's at 0.12.
  m.Add("#BFE3F2", Matte, Box({0, 0, 0.02f}, {0.73f, 0.59f, 0.04f}, 0));
  m.Draw(kGold, Circle({0.34f, 0.26f}, 0.15f));
  m.Draw("#3F9A62", Outline({{-0.8f, -0.4f}, {-0.26f, 0.3f}, {0.3f, -0.4f}}, 0.04f));
  // The circles have their middles far below the canvas, so just their upper arcs fall on it, as
  // two low hills. They come last, over the foot of the mountain.
  m.Draw(kLeaf, Join(Circle({-0.3f, -1.02f}, 0.78f), Circle({0.5f, -0.94f}, 0.74f)));
  m.Add(kBrass, Enamel,
        Join(Rod({-0.4f, 0.76f, -0.06f}, {0, 1.04f, -0.06f}, 0.035f),
             Rod({0.4f, 0.76f, -0.06f}, {0, 1.04f, -0.06f}, 0.035f)));
  pose.turn = 22;
}

void Dinner(Model& m, Pose& pose) {
  // The hollow begins at z 0.2 - 0.14 = 0.06 while the plate's face is at 0.1, so the middle lies
  // 0.04 deeper than the rim. The teal band from 0.6 to 0.7 fits on that rim, outside the hollow's
  // 0.52.
  m.Add(kPaper, Enamel, Cut(Disc({}, 0.74f, 0.1f, 0.07f), Disc({0, 0, 0.2f}, 0.52f, 0.14f, 0.06f), 0.05f));
  m.Draw(kTeal, Cut(Circle({}, 0.7f), Circle({}, 0.6f)));
  Solid fork = Join(Stroke({{0, -0.9f}, {0, 0.3f}}, 0.075f), Field({0, 0.34f}, {0.2f, 0.12f}, 0.08f), 0.05f);
  // Fork and knife are flat figures first and get their depth from Plate at the end. The tines are
  // 0.1 wide and 0.14 apart, which leaves gaps of 0.04; thicker strokes would close them.
  for (float x : {-0.14f, 0.f, 0.14f}) fork = Join(fork, Stroke({{x, 0.4f}, {x, 0.84f}}, 0.05f));
  Solid knife = Join(Stroke({{0, -0.9f}, {0, -0.1f}}, 0.08f),
                     Outline({{-0.08f, -0.1f}, {0.1f, -0.1f}, {0.14f, 0.6f}, {-0.08f, 0.86f}}, 0.04f));
  m.Add(kSteel, Metal, Moved(Plate(fork, 0.06f, 0.04f), {-1.02f, 0, 0}));
  m.Add(kSteel, Metal, Moved(Plate(knife, 0.06f, 0.04f), {1.02f, 0, 0}));
  pose = {.turn = 16, .pitch = 18};
}

void Pan(Model& m, Pose& pose) {
  // The hollow is cut from the profile before it is turned, so it becomes round by itself. Its
  // floor is at 0.3 - 0.34 = -0.04. The pan stands left of the middle to make room for the handle.
  m.Add("#5A6B78", Metal,
        Lathe(Cut(Outline({{0, -0.22f}, {0.66f, -0.22f}, {0.8f, 0.12f}, {0, 0.12f}}, 0.05f),
                  Field({0, 0.3f}, {0.7f, 0.34f}, 0.1f), 0.03f),
              {-0.24f, 0, 0}));
  m.Add(kCoral, Enamel, Rod({0.6f, 0.08f, 0}, {1.36f, 0.2f, 0}, 0.1f, 0.13f));
  // The white of the egg: three balls that flow together, flattened to about a third. The order
  // counts, since scaling is about the origin: the move into the pan has to come after it.
  m.Add(kPaper, Enamel,
        Moved(Scaled(Join(Join(Ball({-0.14f, 0, 0.05f}, 0.34f), Ball({0.2f, 0, -0.14f}, 0.3f), 0.1f),
                          Ball({0.1f, 0, 0.24f}, 0.26f), 0.1f),
                     {1, 0.34f, 1}),
              {-0.24f, 0, 0}));
  m.Add(kGold, Enamel, Egg({-0.24f, 0.1f, 0.02f}, {0.19f, 0.13f, 0.19f}));
  pose = {.turn = 24, .pitch = 42};
}

// Mirrored makes a pair of what is given at positive x, so ears, eyes, arms and legs are each
// written once. A part that should differ between left and right cannot use it.
void Teddy(Model& m, Pose& pose) {
  constexpr auto fur = "#C98A50", light = "#F3D3A2";
  m.Add(fur, Matte, Egg({0, -0.42f, 0}, {0.5f, 0.52f, 0.42f}));
  m.Add(light, Matte, Egg({0, -0.42f, 0.2f}, {0.32f, 0.34f, 0.28f}));
  m.Add(fur, Matte,
        Join(Egg({0, 0.4f, 0.04f}, {0.56f, 0.5f, 0.48f}), Mirrored(Ball({0.44f, 0.84f, 0}, 0.2f)), 0.05f));
  m.Add(light, Matte, Mirrored(Egg({0.45f, 0.85f, 0.14f}, {0.12f, 0.12f, 0.09f})));
  m.Add(light, Matte, Egg({0, 0.26f, 0.44f}, {0.25f, 0.19f, 0.17f}));
  m.Add(kInk, Glass, Egg({0, 0.34f, 0.6f}, {0.09f, 0.065f, 0.05f}));
  m.Add(kInk, Glass, Mirrored(Ball({0.22f, 0.5f, 0.44f}, 0.07f)));
  m.Add(fur, Matte, Mirrored(Rod({0.42f, -0.12f, 0.1f}, {0.78f, -0.42f, 0.24f}, 0.18f)));
  m.Add(fur, Matte, Mirrored(Rod({0.3f, -0.78f, 0.1f}, {0.46f, -0.84f, 0.5f}, 0.2f)));
  m.Add(light, Matte, Mirrored(Egg({0.5f, -0.84f, 0.66f}, {0.13f, 0.14f, 0.06f})));
  // A bow tie: each egg is 0.17 from the middle and 0.17 in half width, so the two just meet at x
  // 0.
  m.Add(kTeal, Enamel, Mirrored(Egg({0.17f, -0.02f, 0.42f}, {0.17f, 0.12f, 0.08f})));
  pose = {.turn = 20, .pitch = 10};
}

void Broom(Model& m, Pose& pose) {
  m.Add(kWood, Enamel, Rod({0, 1, 0}, {0, -0.2f, 0}, 0.13f));
  m.Add(kCoral, Enamel, Box({0, -0.28f, 0}, {0.42f, 0.17f, 0.24f}, 0.08f));
  Solid straw = Plate(Outline({{-0.38f, -0.4f}, {0.38f, -0.4f}, {0.72f, -1.14f}, {-0.72f, -1.14f}}, 0.06f),
                      0.24f, 0.08f);
  // Grooves between the straws. Each rod lies at z 0.26, before the face at 0.24, and with a
  // radius of 0.045 bites just 0.025 deep. Above they begin at 0.7 times their x below, so they
  // fan out like the broom.
  for (float x : {-0.42f, -0.14f, 0.14f, 0.42f})
    straw = Cut(straw, Rod({x * 0.7f, -0.7f, 0.26f}, {x, -1.3f, 0.26f}, 0.045f), 0.03f);
  m.Add(kGold, Matte, straw);
  pose = {.turn = 20, .lean = 30};
}

void Phone(Model& m, Pose& pose) {
  m.Add(kInk, Enamel, Box({}, {0.6f, 1.08f, 0.1f}, 0.1f));
  m.Add("#BFE3F2", Enamel, Box({0, 0.02f, 0.09f}, {0.5f, 0.9f, 0.03f}, 0.03f));
  m.Draw(kLeaf, Circle({0, -1.24f}, 0.9f));
  // The last argument moves the sign forward: it spans z 0.09 to 0.19 and so stands out of the
  // screen, whose face is at 0.12.
  m.Add(kTeal, Enamel, Plate(Moved(HouseSign(0.42f), {0, 0.1f, 0}), 0.05f, 0.03f, 0.14f));
  pose = {.turn = 24, .lean = 10};
}

void Pottery(Model& m, Pose& pose) {
  // The mouth is cut from the profile down to y 0.7 with radius 0.24. It ends above the narrowest
  // place of the neck, 0.26 at y 0.66, so the wall is not broken through.
  m.Add("#7FA9A0", Enamel,
        Lathe(Cut(Outline({{0, -0.92f},
                           {0.36f, -0.92f},
                           {0.72f, -0.3f},
                           {0.6f, 0.3f},
                           {0.26f, 0.66f},
                           {0.36f, 0.92f},
                           {0, 0.92f}},
                          0.06f),
                  Field({0, 1}, {0.24f, 0.3f}), 0.05f)));
  // Golden seams. The two strokes after this one branch off at its corners (0.08, -0.24) and
  // (-0.3, 0.02); move a corner and its branch has to move too.
  m.Draw(kGold,
         Stroke({{-0.24f, 0.62f}, {-0.06f, 0.3f}, {-0.3f, 0.02f}, {0.08f, -0.24f}, {-0.04f, -0.9f}}, 0.035f));
  m.Draw(kGold, Stroke({{0.08f, -0.24f}, {0.44f, 0.06f}, {0.7f, 0}}, 0.035f));
  m.Draw(kGold, Stroke({{-0.3f, 0.02f}, {-0.74f, -0.12f}}, 0.03f));
  pose = {.turn = 10, .pitch = 18};
}

void PaperLantern(Model& m, Pose& pose) {
  Solid ball = Egg({}, {0.84f, 0.72f, 0.84f});
  // A solid is a function that gives the distance to its surface, negative inside. The cosine
  // shifts that surface in and out by 0.03 every 0.3 in height, which makes the folds. It also
  // lets the value change faster than the real distance, and 0.8 tempers that. The ball is
  // captured by copy because the model keeps the function after this one has returned.
  m.Add(kRed, Enamel, [=](const Vector3& p) { return (ball(p) + 0.03f * std::cos(p.y * 21)) * 0.8f; });
  for (float y : {-0.7f, 0.7f}) m.Add(kGold, Metal, Lathe(Field({0, y}, {0.36f, 0.1f}, 0.05f)));
  m.Add(kGold, Metal, Ring({0, 0.98f, 0}, 0.14f, 0.05f));
  m.Add(kGold, Matte,
        Join(Ball({0, -0.88f, 0}, 0.1f), Rod({0, -0.96f, 0}, {0, -1.24f, 0}, 0.08f, 0.12f), 0.04f));
  pose = {.turn = 10, .pitch = 8};
}

void Dreamcatcher(Model& m, Pose& pose) {
  m.Add(kCoral, Enamel, Ring({0, 0.34f, 0}, 0.68f, 0.11f));
  Solid web = Plate(Cut(Circle({0, 0.34f}, 0.24f), Circle({0, 0.34f}, 0.17f)), 0.035f, 0.03f);
  // Eight spokes, 0.785 or an eighth of a circle apart, the first one pointing up. They begin at
  // 0.2, within the small ring from 0.17 to 0.24, and end at 0.68, the middle of the large ring's
  // tube, so both ends are hidden.
  for (int i = 0; i < 8; ++i) {
    Vector2 way{std::sin(float(i) * 0.785f), std::cos(float(i) * 0.785f)};
    web = Join(web, Rod(Vector3{way * 0.2f + Vector2{0, 0.34f}, 0},
                        Vector3{way * 0.68f + Vector2{0, 0.34f}, 0}, 0.035f));
  }
  m.Add(kPaper, Enamel, web);
  m.Add(kTeal, Enamel, Ball({0, 0.34f, 0.02f}, 0.13f));
  const char* colors[] = {kGold, kTeal, kGold};
  for (int i = 0; i < 3; ++i) {
    // The middle feather hangs lower because the ring does: its centre line is at y -0.34 there
    // and at about -0.16 for x 0.46. Thus each bead hangs 0.1 below that line.
    float x = 0.46f * float(i - 1), y = i == 1 ? -0.44f : -0.26f;
    m.Add(kPurple, Enamel, Ball({x, y, 0}, 0.1f));
    m.Add(
        colors[i], Matte,
        Join(Egg({x, y - 0.42f, 0}, {0.15f, 0.34f, 0.06f}), Rod({x, y, 0}, {x, y - 0.2f, 0}, 0.04f), 0.04f));
  }
  pose = {.turn = 18};
}

void Gnome(Model& m, Pose& pose) {
  m.Add(kBlue, Enamel,
        Lathe(Outline({{0, -0.96f}, {0.52f, -0.96f}, {0.46f, -0.3f}, {0.3f, 0.06f}, {0, 0.06f}}, 0.06f)));
  m.Add("#FFD2A6", Skin,
        Join(Ball({0, 0.12f, 0.06f}, 0.36f), Egg({0, 0.08f, 0.42f}, {0.12f, 0.1f, 0.1f}), 0.03f));
  m.Add(kPaper, Matte,
        Join(Egg({0, -0.24f, 0.26f}, {0.4f, 0.4f, 0.24f}),
             Mirrored(Egg({0.12f, -0.02f, 0.4f}, {0.17f, 0.08f, 0.1f})), 0.03f));
  // A lathe can only make an upright cone, so the bent tip is a rod that is blended onto it.
  m.Add(kRed, Enamel,
        Join(Lathe(Outline({{0, 0.3f}, {0.42f, 0.3f}, {0.16f, 0.86f}, {0, 0.9f}}, 0.06f)),
             Rod({0, 0.8f, 0}, {0.1f, 1.2f, -0.02f}, 0.17f, 0.07f), 0.1f));
  m.Add(kInk, Glass, Mirrored(Ball({0.15f, 0.2f, 0.37f}, 0.07f)));
  // One hand waves, the other is on his hip.
  m.Add(kBlue, Enamel,
        Join(Rod({0.28f, -0.16f, 0.04f}, {0.72f, 0.06f, 0.1f}, 0.15f, 0.13f),
             Join(Rod({-0.28f, -0.16f, 0.04f}, {-0.7f, -0.38f, 0.1f}, 0.15f),
                  Rod({-0.7f, -0.38f, 0.1f}, {-0.52f, -0.58f, 0.28f}, 0.14f), 0.04f),
             0.04f));
  // Each hand continues the end of its sleeve above; if an arm changes, its hand has to be moved
  // by hand too.
  m.Add("#FFD2A6", Skin, Join(Ball({0.84f, 0.16f, 0.12f}, 0.15f), Ball({-0.46f, -0.62f, 0.36f}, 0.13f)));
  m.Add(kInk, Enamel, Mirrored(Egg({0.26f, -1, 0.2f}, {0.24f, 0.12f, 0.3f})));
  pose = {.turn = 22, .pitch = 10};
}

// The names are keys for other drawings as well: the painted walls and facades hang up "picture"
// and set out "gnome" by name.
const Things table{{{"teapot", Teapot},
                     {"books", Books},
                     {"picture", Picture},
                     {"dinner", Dinner},
                     {"pan", Pan},
                     {"teddy", Teddy},
                     {"broom", Broom},
                     {"phone", Phone},
                     {"pottery", Pottery},
                     {"paperlantern", PaperLantern},
                     {"dreamcatcher", Dreamcatcher},
                     {"gnome", Gnome}}};

}  // namespace
}  // namespace content::things
