// What one works and plays with.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

void HardHat(Model& m, Pose& pose) {
  // The lower face of this box lies at 1.56 - 2 = -0.44, the height of the egg's centre, so
  // meeting the two keeps the upper half and cuts the dome where it is widest.
  Solid above = Box({0, 1.56f, 0}, {2, 2, 2}, 0), dome = Egg({0, -0.44f, -0.06f}, {0.86f, 1.04f, 0.96f});
  auto Ridge = [&](float x, float half) {
    // A ridge is a slice of the same dome grown by 0.07, so it follows the curve and stands out
    // evenly, wherever x puts it.
    return Meet(Meet(Grown(dome, 0.07f), Box({x, 0, 0}, {half, 2, 2}, 0.05f), 0.05f), above, 0.03f);
  };
  m.Add(kGold, Enamel, Meet(dome, above, 0.03f));
  m.Add("#FFDB66", Enamel, Ridge(0, 0.15f));
  for (float x : {-0.42f, 0.42f}) m.Add("#FFDB66", Enamel, Ridge(x, 0.07f));
  // The brim reaches forward to shade the eyes.
  Solid brim = Scaled(Lathe(Field({0.5f, -0.46f}, {0.5f, 0.075f}, 0.075f)), {0.98f, 1, 1.08f});
  m.Add(kGold, Enamel,
        Join(brim, Turned(Egg({0, -0.47f, 0.5f}, {0.78f, 0.085f, 0.86f}), {5, 0, 0}, {0, -0.47f, 0.3f}),
             0.08f));
  // The badge and the sign on it take the same tilt and the same shift. Change them together, or
  // the sign leaves its disc; its own 0.06 along z holds it in front.
  m.Add(kTeal, Enamel, Moved(Turned(Disc({}, 0.27f, 0.07f, 0.05f), {-22, 0, 0}), {0, 0.02f, 0.9f}));
  m.Add(kPaper, Enamel,
        Moved(Turned(Plate(HouseSign(0.17f), 0.05f, 0.02f, 0.06f), {-22, 0, 0}), {0, 0.02f, 0.9f}));
  pose = {.turn = 34, .pitch = 12};
}

void Gear(Model& m, Pose& pose) {
  Solid wheel = Circle({}, 0.78f);
  // Each bar runs through the centre and sticks out at both ends, 1.08 against the wheel's 0.78,
  // so four bars 45 degrees apart make eight teeth.
  for (float turn : {0.f, 45.f, 90.f, 135.f})
    wheel = Join(wheel, Turned(Field({}, {0.2f, 1.08f}, 0.07f), {0, 0, turn + 10}), 0.06f);
  m.Add("#B4C4D1", Metal, Plate(Cut(wheel, Circle({}, 0.42f)), 0.25f, 0.08f));
  // The teal ring reaches out to 0.48 while the hole in the steel ends at 0.42, so the two overlap
  // and no gap shows between them.
  m.Add(kTeal, Enamel, Plate(Cut(Circle({}, 0.48f), Circle({}, 0.22f)), 0.18f, 0.07f));
  pose.turn = 28;
}

void Hammer(Model& m, Pose& pose) {
  m.Add(kCoral, Enamel, Rod({0, -1.15f, 0}, {0, -0.3f, 0}, 0.19f, 0.17f));
  m.Add(kWood, Matte, Rod({0, -0.3f, 0}, {0, 0.7f, 0}, 0.125f));
  Solid head =
      Lathe(Join(Field({0, 0.3f}, {0.18f, 0.26f}, 0.04f), Field({0, 0.62f}, {0.3f, 0.14f}, 0.06f), 0.05f));
  // The head is lathed upright, then laid on its side: a quarter turn about z takes heights of 0.3
  // to 0.76 to the same distances on the -x side. The claw below is outlined on the +x side, so
  // the two point away from each other.
  m.Add(kSteel, Metal, Moved(Turned(head, {0, 0, 90}), {0, 0.72f, 0}));
  m.Add(
      kSteel, Metal,
      Join(
          Box({0, 0.72f, 0}, {0.25f, 0.23f, 0.21f}, 0.06f),
          Plate(
              Outline(
                  {{0.15f, 0.9f}, {0.5f, 0.9f}, {0.84f, 0.62f}, {0.9f, 0.46f}, {0.6f, 0.54f}, {0.15f, 0.54f}},
                  0.04f),
              0.19f, 0.05f),
          0.04f));
  pose = {.turn = 24, .lean = 36};
}

void Gavel(Model& m, Pose& pose) {
  // Lathe works about the upright axis, so each part of the head is made standing, then laid down
  // and lifted to the top of the handle. Sharing this step keeps the gold bands, 0.04 wider than
  // the wood, centred on it.
  auto along = [](Solid part) { return Moved(Turned(part, {0, 0, 90}), {0, 0.62f, 0}); };
  m.Add(kWood, Matte, Rod({0, -1.2f, 0}, {0, 0.5f, 0}, 0.15f, 0.11f));
  m.Add("#8E4B2C", Enamel, along(Lathe(Field({0, 0}, {0.38f, 0.7f}, 0.1f))));
  for (float end : {-0.42f, 0.42f}) m.Add(kGold, Metal, along(Lathe(Field({0, end}, {0.42f, 0.08f}, 0.04f))));
  pose = {.turn = 20, .lean = -45};
}

void Wrench(Model& m, float lean, float z) {
  Solid shape = Stroke({{0, -0.7f}, {0, 0.6f}}, 0.15f);
  for (float end : {-1.f, 1.f}) {
    // The mouth spans 0.78 to 1.42 from the middle and the jaw ends at 0.85 + 0.36 = 1.21, so the
    // cut breaks through the outer edge. Turning by end * 20 makes the lower jaw a mirror image of
    // the upper one, both opening towards the same side.
    Solid jaw = Cut(Circle({0, end * 0.85f}, 0.36f), Turned(Field({0, end * 1.1f}, {0.15f, 0.32f}, 0.05f),
                                                            {0, 0, end * 20}, {0, end * 0.85f, 0}));
    shape = Join(shape, jaw, 0.1f);
  }
  m.Add(kSteel, Metal, Moved(Turned(Plate(shape, 0.11f, 0.05f), {0, 0, lean}), {0, 0, z}));
}

void Tools(Model& m, Pose& pose) {
  Hammer(m, pose);
  // This touches all parts in the model, so it has to come before the wrench is added, and the
  // model must start out empty. The hammer moves forward by 0.22 and the wrench back by 0.16, so
  // that they cross one before the other.
  for (auto& part : m.parts) part.solid = Moved(Turned(part.solid, {0, 0, -40}), {0, 0, 0.22f});
  Wrench(m, 42, -0.16f);
  // Assigning a whole new pose drops the lean of 36 that Hammer has just set; setting pose.turn
  // alone would keep it.
  pose = {.turn = 20};
}

void OneWrench(Model& m, Pose& pose) {
  Wrench(m, -38, 0);
  pose.turn = 16;
}

void Roller(Model& m, Pose& pose) {
  auto Across = [](Solid solid) { return Moved(Turned(solid, {0, 0, 90}), {0, 0.62f, 0}); };
  m.Add(kTeal, Matte, Across(Lathe(Field({0, 0}, {0.33f, 0.78f}, 0.08f))));
  // The axle is 0.08 longer than the roll at each end. The wire below starts at x 0.84, inside the
  // axle's end at 0.86, so that the two join without a gap.
  m.Add(kSteel, Metal, Across(Lathe(Field({0, 0}, {0.16f, 0.86f}, 0.03f))));
  m.Add(kSteel, Metal,
        Plate(Stroke({{0.84f, 0.62f}, {1.04f, 0.62f}, {1.04f, 0.02f}, {0, 0.02f}, {0, -0.4f}}, 0.065f),
              0.065f, 0.06f));
  m.Add(kCoral, Enamel,
        Join(Rod({0, -0.42f, 0}, {0, -1.1f, 0}, 0.14f, 0.19f), Ball({0, -0.42f, 0}, 0.17f), 0.06f));
  pose = {.turn = 24, .lean = -18};
}

void Brush(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel, Rod({0, 0.1f, 0}, {0, 1.1f, 0}, 0.12f, 0.19f));
  m.Add(kSteel, Metal, Box({0, -0.12f, 0}, {0.36f, 0.2f, 0.17f}, 0.05f));
  m.Add("#F0D9A8", Matte, Box({0, -0.48f, 0}, {0.33f, 0.28f, 0.15f}, 0.04f));
  // The paint reaches up to -0.62, over bristles that end at -0.76, and is a little wider and
  // deeper than they are, so it hides their tips. The short rod is a drip running off the edge.
  m.Add(kCoral, Enamel,
        Join(Box({0, -0.82f, 0}, {0.35f, 0.2f, 0.17f}, 0.08f),
             Rod({-0.12f, -0.9f, 0.05f}, {-0.12f, -1.2f, 0.05f}, 0.08f), 0.1f));
  pose.lean = 32;
}

void Pencil(Model& m, Pose& pose) {
  m.Add(kGold, Enamel, Rod({0, -0.5f, 0}, {0, 0.62f, 0}, 0.2f));
  m.Add("#F5D3AC", Matte, Rod({0, -0.62f, 0}, {0, -1.02f, 0}, 0.17f, 0.05f));
  m.Add(kInk, Matte, Ball({0, -1.06f, 0}, 0.075f));
  m.Add(kSteel, Metal, Lathe(Field({0, 0.72f}, {0.215f, 0.1f}, 0.03f)));
  m.Add(kCoral, Matte, Rod({0, 0.84f, 0}, {0, 0.96f, 0}, 0.2f));
  pose.lean = 42;
}

void Toolbox(Model& m, Pose& pose) {
  m.Add(kRed, Enamel, Box({0, -0.3f, 0}, {0.98f, 0.48f, 0.46f}, 0.09f));
  m.Add("#FF5A50", Enamel, Box({0, 0.26f, 0}, {1.02f, 0.17f, 0.5f}, 0.09f));
  m.Add(kSteel, Metal,
        Plate(Cut(Field({0, 0.56f}, {0.44f, 0.3f}, 0.14f), Field({0, 0.48f}, {0.3f, 0.22f}, 0.08f)), 0.09f,
              0.07f));
  // The clasps reach from -0.1 to 0.26 and so straddle the seam, where the lid's lower edge at
  // 0.09 overlaps the box's top at 0.18.
  for (float x : {-0.5f, 0.5f}) m.Add(kGold, Metal, Box({x, 0.08f, 0.5f}, {0.12f, 0.18f, 0.06f}, 0.04f));
  pose = {.turn = 28, .pitch = 18};
}

// The pose stays as the caller gave it, so the board is seen in the default view.
void Clipboard(Model& m, Pose&) {
  m.Add(kWood, Matte, Box({0, -0.08f, 0}, {0.82f, 1.02f, 0.08f}, 0.08f));
  m.Add(kPaper, Matte, Box({0, -0.14f, 0.1f}, {0.67f, 0.84f, 0.03f}, 0.02f));
  for (int i = 0; i < 3; ++i) {
    // Rows stand at 0.34, -0.12 and -0.58. The first two have teal ticks and the last a pale one,
    // as if still to be done.
    float y = 0.34f - 0.46f * float(i);
    m.Add(i < 2 ? kTeal : "#E3D3B8", Enamel, Plate(CheckSign({-0.36f, y}, 0.3f), 0.04f, 0.02f, 0.14f));
    m.Add("#CDB899", Enamel, Plate(Field({0.22f, y}, {0.3f, 0.065f}, 0.06f), 0.03f, 0.02f, 0.13f));
  }
  m.Add(
      kSteel, Metal,
      Join(Box({0, 0.82f, 0.14f}, {0.4f, 0.13f, 0.11f}, 0.06f), Ring({0, 0.98f, 0.1f}, 0.15f, 0.06f), 0.04f));
}

void Camera(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel,
        Join(Box({0, -0.1f, 0}, {1.05f, 0.66f, 0.36f}, 0.14f), Box({0, 0.56f, 0}, {0.42f, 0.2f, 0.28f}, 0.1f),
             0.08f));
  // The band is larger than the body by 0.02 sideways and 0.015 in depth, just enough to cover it
  // instead of fighting with it for the same surface.
  m.Add(kCream, Enamel, Box({0, -0.16f, 0}, {1.07f, 0.3f, 0.375f}, 0.06f));
  m.Add(kSteel, Metal,
        Cut(Disc({0, -0.14f, 0.4f}, 0.5f, 0.22f, 0.05f), Disc({0, -0.14f, 0.7f}, 0.38f, 0.2f, 0.02f)));
  // Scaling works from the origin, so halving z flattens the ball and also brings its centre from
  // 0.98 to 0.49, inside the tube. Whoever changes the factor has to change the centre too.
  m.Add("#27425C", Glass, Scaled(Ball({0, -0.14f, 0.98f}, 0.37f), {1, 1, 0.5f}));
  m.Add(kCoral, Enamel, Lathe(Field({0, 0.6f}, {0.13f, 0.1f}, 0.04f), {-0.7f, 0, 0}));
  m.Add(kGold, Glow, Box({0.72f, 0.34f, 0.34f}, {0.15f, 0.09f, 0.05f}, 0.03f));
  pose.turn = 26;
}

void Lens(Model& m, Pose& pose) {
  m.Add(kGlass, Glass, Egg({0, 0.34f, 0}, {0.6f, 0.6f, 0.3f}));
  m.Add(kGold, Metal, Ring({0, 0.34f, 0}, 0.62f, 0.11f));
  m.Add(kCoral, Enamel, Rod({0, -0.5f, 0}, {0, -1.05f, 0}, 0.13f, 0.17f));
  m.Add(kSteel, Metal, Rod({0, -0.34f, 0}, {0, -0.5f, 0}, 0.1f));
  pose = {.turn = 20, .lean = -36};
}

void Clock(Model& m, Pose& pose) {
  // The cut starts at z 0.4 - 0.2 = 0.2 and leaves a raised rim. The paper face ends at 0.22, just
  // above that floor, and marks and hands sit further forward still.
  m.Add(kCoral, Enamel, Cut(Disc({}, 0.86f, 0.3f, 0.12f), Disc({0, 0, 0.4f}, 0.68f, 0.2f, 0.02f), 0.02f));
  m.Add(kPaper, Matte, Disc({}, 0.7f, 0.22f, 0.02f));
  for (int i = 0; i < 4; ++i) {
    // 1.5708 is a quarter turn. With the sine for x and the cosine for y the marks start at the
    // top and go on clockwise: i = 1 lands at (0.52, 0), three o'clock.
    float x = std::sin(float(i) * 1.5708f) * 0.52f, y = std::cos(float(i) * 1.5708f) * 0.52f;
    m.Add("#D8C4A2", Matte, Disc({x, y, 0.22f}, 0.055f, 0.03f, 0.02f));
  }
  m.Add(
      kInk, Enamel,
      Join(Rod({0, 0, 0.27f}, {0, 0.42f, 0.27f}, 0.055f), Rod({0, 0, 0.27f}, {0.28f, 0.14f, 0.27f}, 0.055f)));
  for (float side : {-1.f, 1.f}) {
    // The box ends at 0.82, just under the ball's centre at 0.84, and leaves a dome. Turning it
    // about that centre by side * -32 tips each bell outward.
    m.Add(kGold, Metal,
          Turned(Cut(Ball({side * 0.52f, 0.84f, 0}, 0.32f),
                     Box({side * 0.52f, 0.5f, 0}, {0.5f, 0.32f, 0.5f}, 0)),
                 {0, 0, side * -32}, {side * 0.52f, 0.84f, 0}));
    m.Add(kDarkWood, Enamel, Rod({side * 0.48f, -0.7f, 0}, {side * 0.66f, -1, 0}, 0.1f));
  }
  m.Add(kSteel, Metal, Join(Rod({0, 0.8f, 0}, {0, 1.12f, 0}, 0.05f), Ball({0, 1.16f, 0}, 0.1f)));
  pose.turn = 22;
}

void Bulb(Model& m, Pose& pose) {
  m.Add("#FFD84D", Glass,
        Join(Ball({0, 0.3f, 0}, 0.72f), Rod({0, 0, 0}, {0, -0.42f, 0}, 0.42f, 0.32f), 0.25f));
  for (int i = 0; i < 3; ++i)
    m.Add(kSteel, Metal,
          Lathe(Field({0, -0.62f - 0.17f * float(i)}, {0.36f - 0.03f * float(i), 0.075f}, 0.07f)));
  m.Add(kDarkSteel, Enamel, Ball({0, -1.06f, 0}, 0.16f));
  pose.lean = 10;
}

void AddLock(Model& m, Pose& pose, bool open) {
  // The box removes the ring below its centre at 0.28, and two straight legs go on from there down
  // to -0.1, inside the body, whose top is at 0.14.
  Solid bow = Join(Cut(Ring({0, 0.28f, 0}, 0.445f, 0.115f), Box({0, -0.72f, 0}, {1, 1, 1}, 0)),
                   Mirrored(Rod({0.445f, 0.28f, 0}, {0.445f, -0.1f, 0}, 0.115f)));
  // The right leg at x 0.445 is the hinge, so only the left one swings away. The lift of 0.26
  // brings the legs' end points from -0.1 to 0.16, just over the body.
  if (open) bow = Moved(Turned(bow, {0, -48, 0}, {0.445f, 0, 0}), {0, 0.26f, 0});
  m.Add(kSteel, Metal, bow);
  m.Add(kGold, Metal, Box({0, -0.46f, 0}, {0.82f, 0.6f, 0.34f}, 0.14f));
  m.Add(kInk, Enamel,
        Plate(Join(Circle({0, -0.36f}, 0.15f),
                   Outline({{-0.05f, -0.4f}, {0.05f, -0.4f}, {0.1f, -0.72f}, {-0.1f, -0.72f}}, 0.02f)),
              0.36f, 0.02f));
  pose.turn = 26;
}

void Lock(Model& m, Pose& pose) {
  AddLock(m, pose, false);
}

void Unlock(Model& m, Pose& pose) {
  AddLock(m, pose, true);
}

void Clapper(Model& m, Pose& pose) {
  auto Stripes = [&](Vector3 at, float lean) {
    // Turning about the left end at x -0.95 makes that end the hinge. Bar and stripes all pass
    // through here, so they stay together at any lean.
    auto Put = [&](Solid solid) { return Moved(Turned(solid, {0, 0, lean}, {-0.95f, 0, 0}), at); };
    m.Add(kInk, Enamel, Put(Box({0, 0, 0}, {0.98f, 0.15f, 0.14f}, 0.04f)));
    for (int i = 0; i < 4; ++i)
      m.Add(kPaper, Enamel,
            Put(Plate(Outline({{-0.8f + 0.46f * float(i), -0.13f},
                               {-0.6f + 0.46f * float(i), -0.13f},
                               {-0.48f + 0.46f * float(i), 0.13f},
                               {-0.68f + 0.46f * float(i), 0.13f}}),
                      0.155f, 0.01f)));
  };
  m.Add("#5A4A70", Enamel, Box({0, -0.38f, 0}, {0.98f, 0.56f, 0.12f}, 0.06f));
  m.Add(kGold, Enamel,
        Plate(Outline({{-0.17f, -0.62f}, {-0.17f, -0.14f}, {0.25f, -0.38f}}, 0.06f), 0.17f, 0.04f));
  Stripes({0, 0.3f, 0}, 0);
  Stripes({0, 0.62f, 0}, 16);
  pose.turn = 24;
}

void Gamepad(Model& m, Pose& pose) {
  m.Add(kPurple, Enamel,
        Join(Box({0, 0.12f, 0}, {0.78f, 0.4f, 0.2f}, 0.2f),
             Join(Rod({-0.72f, 0.05f, 0}, {-0.92f, -0.48f, 0.05f}, 0.3f, 0.22f),
                  Rod({0.72f, 0.05f, 0}, {0.92f, -0.48f, 0.05f}, 0.3f, 0.22f)),
             0.15f));
  m.Add(kPaper, Enamel,
        Moved(Plate(Join(Field({}, {0.24f, 0.085f}, 0.03f), Field({}, {0.085f, 0.24f}, 0.03f)), 0.08f, 0.04f,
                    0.24f),
              {-0.5f, 0.14f, 0}));
  // In the order of the angles below: gold at the top, then coral at the right, teal at the bottom
  // and blue at the left.
  const char* colors[] = {kGold, kCoral, kTeal, kBlue};
  for (int i = 0; i < 4; ++i)
    m.Add(colors[i], Enamel,
          Disc({0.5f + 0.19f * std::sin(float(i) * 1.5708f), 0.14f + 0.19f * std::cos(float(i) * 1.5708f),
                0.24f},
               0.1f, 0.08f, 0.05f));
  pose = {.turn = 16, .pitch = 28};
}

void Bin(Model& m, Pose& pose) {
  m.Add("#A9BAC8", Metal, Lathe(Outline({{0, -0.95f}, {0.5f, -0.95f}, {0.62f, 0.42f}, {0, 0.42f}}, 0.06f)));
  // The hoop's radius grows with its height as the wall's does: at y -0.6 the wall is 0.531 from
  // the axis and the hoop's centre 0.546, so each hoop lies half sunk in the metal.
  for (float y : {-0.6f, -0.15f, 0.28f}) m.Add(kSteel, Metal, Lathe(Circle({0.6f + 0.09f * y, y}, 0.055f)));
  m.Add(kTeal, Enamel,
        Lathe(Join(Field({0, 0.58f}, {0.76f, 0.09f}, 0.08f), Field({0, 0.7f}, {0.5f, 0.1f}, 0.09f), 0.08f)));
  m.Add(kTeal, Enamel, Ring({0, 0.84f, 0}, 0.15f, 0.06f));
  pose.pitch = 22;
}

// The recipes are local to this file, so this table is the way to them from elsewhere, and a new
// one needs a row here. An entry takes just a model and a pose, which is why Wrench and AddLock,
// with their further arguments, have small functions in front of them.
const Things table{
    {{"hardhat", HardHat}, {"gear", Gear},        {"hammer", Hammer},       {"gavel", Gavel},
     {"tools", Tools},     {"wrench", OneWrench}, {"roller", Roller},       {"brush", Brush},
     {"pencil", Pencil},   {"toolbox", Toolbox},  {"clipboard", Clipboard}, {"camera", Camera},
     {"lens", Lens},       {"clock", Clock},      {"bulb", Bulb},           {"lock", Lock},
     {"unlock", Unlock},   {"clapper", Clapper},  {"gamepad", Gamepad},     {"bin", Bin}}};

}  // namespace
}  // namespace content::things
