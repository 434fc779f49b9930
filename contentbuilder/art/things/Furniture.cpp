// Doors, windows and furniture.
#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Builds models of household things from rounded boxes, balls, rods and spun profiles. Each maker
// in the table adds coloured parts to the Model and then assigns the Pose as a whole, so pose
// fields it doesn't name take their defaults. The chairs share one helper, the sofa and the
// armchair another; these set no pose, so their callers must. Boxes take a centre and half sizes,
// with y up and z towards the viewer.
void Door(Model& m, Pose& pose) {
  m.Add(kPaper, Matte, Box({0, 0, 0}, {0.78f, 1.1f, 0.12f}, 0.05f));
  Solid leaf = Box({0, -0.04f, 0.1f}, {0.6f, 1, 0.11f}, 0.05f);
  for (float y : {0.46f, -0.5f}) leaf = Cut(leaf, Box({0, y, 0.24f}, {0.38f, 0.34f, 0.09f}, 0.04f), 0.02f);
  m.Add(kCoral, Enamel, leaf);
  m.Add(kGlass, Glass, Box({0, 0.46f, 0.14f}, {0.34f, 0.3f, 0.04f}, 0.03f));
  m.Add(kGold, Metal, Ball({0.47f, -0.03f, 0.28f}, 0.1f));
  m.Add(kWood, Matte, Box({0, -1.14f, 0.2f}, {0.92f, 0.09f, 0.36f}, 0.05f));
  pose = {.turn = 28, .pitch = 16};
}

void Window(Model& m, Pose& pose) {
  // The cutter's half depth of 1 goes right through the frame and leaves a border of 0.18. The
  // crossbars and the glass are slightly larger than this opening, so that their ends sink into
  // the frame.
  Solid frame = Cut(Box({0, 0.16f, 0}, {0.86f, 0.84f, 0.14f}, 0.06f), Box({0, 0.16f, 0}, {0.68f, 0.66f, 1}));
  m.Add(
      kPaper, Enamel,
      Join(frame, Join(Box({0, 0.16f, 0}, {0.05f, 0.7f, 0.08f}), Box({0, 0.16f, 0}, {0.7f, 0.05f, 0.08f}))));
  m.Add(kGlass, Glass, Box({0, 0.16f, -0.04f}, {0.7f, 0.68f, 0.04f}, 0));
  m.Add(kWood, Matte, Box({0, -0.86f, 0.22f}, {0.94f, 0.2f, 0.24f}, 0.06f));
  m.Add(kLeaf, Matte,
        Mirrored(Join(Ball({0.2f, -0.62f, 0.24f}, 0.2f), Ball({0.62f, -0.62f, 0.24f}, 0.2f), 0.1f)));
  const char* colors[] = {kCoral, kGold, kCoral, kGold};
  for (int i = 0; i < 4; ++i)
    m.Add(colors[i], Enamel, Ball({-0.63f + 0.42f * float(i), -0.47f + 0.07f * float(i % 2), 0.38f}, 0.12f));
  pose = {.turn = 26, .pitch = 14};
}

void Bed(Model& m, Pose& pose) {
  m.Add(kWood, Enamel, Box({0, -0.06f, -0.86f}, {0.84f, 0.62f, 0.09f}, 0.09f));
  m.Add(kWood, Enamel,
        Join(Box({0, -0.56f, 0.06f}, {0.8f, 0.13f, 0.9f}, 0.05f),
             Box({0, -0.5f, 0.98f}, {0.84f, 0.3f, 0.08f}, 0.08f)));
  m.Add(kPaper, Matte, Box({0, -0.3f, 0.04f}, {0.74f, 0.18f, 0.86f}, 0.1f));
  // Bedding is layered in small steps: the mattress ends at y = -0.12, this blanket at -0.04, the
  // gold band at -0.02. Each is also a little wider than the one below, or their sides would
  // coincide.
  m.Add(kTeal, Matte, Box({0, -0.24f, 0.3f}, {0.79f, 0.2f, 0.6f}, 0.12f));
  m.Add(kGold, Matte, Box({0, -0.2f, -0.2f}, {0.795f, 0.18f, 0.15f}, 0.08f));
  for (float x : {-0.36f, 0.36f})
    m.Add(kPaper, Matte,
          Turned(Box({x, 0.04f, -0.6f}, {0.3f, 0.13f, 0.2f}, 0.12f), {-24, 0, 0}, {x, 0, -0.6f}));
  pose = {.turn = 34, .pitch = 24};
}

void Bath(Model& m, Pose& pose) {
  // Its underside is at y = 0.1, where it slices off the top of the egg. The tub stays solid; rim
  // and foam cover the flat cut.
  Solid above = Box({0, 1.1f, 0}, {2, 1, 2}, 0);
  m.Add(kPaper, Enamel, Cut(Egg({0, 0.16f, 0}, {1.02f, 0.86f, 0.64f}), above, 0.04f));
  m.Add(kTeal, Enamel, Scaled(Lathe(Circle({1, 0}, 0.09f), {0, 0.1f, 0}), {1.04f, 1, 0.66f}));
  // Looks random but isn't: sizes run through 0.16, 0.31, 0.26, 0.21 and depths through -0.2, 0,
  // 0.2. Cycles of four and three meet again only after twelve, so no pairing comes twice.
  for (int i = 0; i < 11; ++i) {
    float x = -0.72f + 0.145f * float(i), size = 0.16f + 0.05f * float(i * 3 % 4);
    m.Add("#EAF7FD", Enamel, Ball({x, 0.14f + 0.05f * float(i % 3), 0.2f * float(i % 3 - 1)}, size));
  }
  m.Add(kGold, Enamel,
        Join(Egg({0.3f, 0.38f, 0.16f}, {0.26f, 0.17f, 0.18f}), Ball({0.44f, 0.62f, 0.18f}, 0.15f), 0.05f));
  m.Add("#FF8A2E", Enamel, Egg({0.6f, 0.6f, 0.2f}, {0.09f, 0.045f, 0.07f}));
  m.Add(kInk, Glass, Ball({0.5f, 0.67f, 0.31f}, 0.03f));
  for (float x : {-0.58f, 0.58f})
    for (float z : {-0.3f, 0.34f})
      m.Add(kGold, Metal, Rod({x, -0.5f, z}, {x * 1.14f, -0.72f, z * 1.2f}, 0.1f, 0.08f));
  pose = {.turn = 20, .pitch = 20};
}

void Toilet(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Box({0, 0.34f, -0.56f}, {0.52f, 0.42f, 0.2f}, 0.1f));
  m.Add(kPaper, Enamel, Box({0, 0.8f, -0.56f}, {0.56f, 0.07f, 0.24f}, 0.06f));
  m.Add(kPaper, Enamel,
        Join(Cut(Egg({0, -0.14f, 0.16f}, {0.52f, 0.62f, 0.66f}), Box({0, 0.9f, 0}, {2, 1, 2}, 0)),
             Box({0, -0.78f, 0}, {0.34f, 0.22f, 0.44f}, 0.12f), 0.2f));
  // The bowl is cut off at y = -0.1, just where this lid begins (-0.04 - 0.06). It is scaled
  // before it is moved; the other way round, its z offset of 0.16 would be stretched too.
  m.Add(kTeal, Enamel,
        Moved(Scaled(Lathe(Field({}, {0.5f, 0.06f}, 0.05f)), {1.08f, 1, 1.3f}), {0, -0.04f, 0.16f}));
  m.Add(kGold, Metal, Rod({0.26f, 0.5f, -0.36f}, {0.42f, 0.46f, -0.34f}, 0.06f));
  pose = {.turn = 34, .pitch = 20};
}

void AddChair(Model& m, const char* cloth) {
  m.Add(kWood, Enamel, Box({0, -0.14f, 0}, {0.54f, 0.08f, 0.5f}, 0.06f));
  m.Add(cloth, Matte, Box({0, 0, 0.02f}, {0.48f, 0.1f, 0.44f}, 0.1f));
  for (float x : {-0.45f, 0.45f}) {
    m.Add(kWood, Enamel, Rod({x, -0.2f, 0.4f}, {x * 1.08f, -0.98f, 0.44f}, 0.08f, 0.065f));
    m.Add(kWood, Enamel, Rod({x * 1.08f, -0.98f, -0.5f}, {x, 1, -0.52f}, 0.08f));
  }
  for (float y : {0.44f, 0.86f}) m.Add(kWood, Enamel, Box({0, y, -0.5f}, {0.46f, 0.12f, 0.055f}, 0.05f));
}

void Chair(Model& m, Pose& pose) {
  AddChair(m, kTeal);
  pose = {.turn = 32, .pitch = 18};
}

void RockingChair(Model& m, Pose& pose) {
  AddChair(m, kCoral);
  std::vector<Vector2> bow;
  // Thirteen points of a parabola, lowest at y = -1.12 in the middle and at -1.12 + 0.009 * 36 =
  // -0.796 at both ends. Below the front feet it is still about -1.06, so the runner meets them.
  for (int i = -6; i <= 6; ++i) bow.push_back({float(i) * 0.17f, -1.12f + 0.009f * float(i * i)});
  // The curve lies in x and y, so a quarter turn about y lays it along z; only then is it moved
  // under the legs.
  for (float x : {-0.48f, 0.48f})
    m.Add(kDarkWood, Enamel, Moved(Turned(Plate(Stroke(bow, 0.07f), 0.07f, 0.05f), {0, 90, 0}), {x, 0, 0}));
  pose = {.turn = 40, .pitch = 16};
}

// A soft seat of any width, with cushions side by side.
void AddSofa(Model& m, float wide, int cushions, const char* cloth, const char* light) {
  m.Add(cloth, Matte, Box({0, 0.12f, -0.3f}, {wide, 0.56f, 0.2f}, 0.16f));
  m.Add(cloth, Matte, Box({0, -0.42f, 0.05f}, {wide, 0.2f, 0.5f}, 0.08f));
  // Half the width of one cushion; together they span 0.84 * wide to each side. With wide = 1 and
  // two cushions it is 0.42, the centres are at -0.42 and 0.42, and the outer edges just meet the
  // arms. At wide = 0.56 the cushion reaches 0.47 and sinks into the arms, which begin at 0.4.
  const float half = 0.84f * wide / float(cushions);
  for (int i = 0; i < cushions; ++i)
    m.Add(light, Matte,
          Box({half * float(2 * i + 1 - cushions), -0.14f, 0.14f}, {half, 0.15f, 0.46f}, 0.12f));
  for (float side : {-1.f, 1.f}) {
    m.Add(cloth, Matte, Box({side * (wide + 0.02f), -0.2f, 0.1f}, {0.18f, 0.4f, 0.54f}, 0.16f));
    for (float z : {-0.3f, 0.5f})
      m.Add(kWood, Enamel, Rod({side * (wide - 0.05f), -0.6f, z}, {side * wide, -0.82f, z}, 0.08f, 0.05f));
  }
}

void Sofa(Model& m, Pose& pose) {
  AddSofa(m, 1, 2, kTeal, "#38C4B5");
  m.Add(
      kGold, Matte,
      Turned(Box({0.52f, 0.24f, 0.12f}, {0.27f, 0.27f, 0.12f}, 0.11f), {-14, 0, 12}, {0.52f, 0.24f, 0.12f}));
  pose = {.turn = 26, .pitch = 18};
}

void Armchair(Model& m, Pose& pose) {
  AddSofa(m, 0.56f, 1, kCoral, "#FF8B7C");
  m.Add(kGold, Matte,
        Turned(Box({0, 0.2f, 0.1f}, {0.25f, 0.25f, 0.12f}, 0.11f), {-14, 0, 10}, {0, 0.2f, 0.1f}));
  pose = {.turn = 30, .pitch = 18};
}

// Shade and foot are profiles spun about the y axis, so x in them is a radius. The unnamed
// namespace keeps this maker apart from the other Lamp in content::things.
void Lamp(Model& m, Pose& pose) {
  m.Add("#FFDF86", Glow, Lathe(Outline({{0, 0.06f}, {0.7f, 0.06f}, {0.42f, 0.86f}, {0, 0.86f}}, 0.05f)));
  m.Add(kTeal, Enamel, Join(Ball({0, -0.56f, 0}, 0.4f), Rod({0, -0.3f, 0}, {0, 0.04f, 0}, 0.1f), 0.16f));
  m.Add(kGold, Metal, Lathe(Field({0, -0.98f}, {0.42f, 0.08f}, 0.07f)));
  pose = {.turn = 16, .pitch = 12};
}

void Fridge(Model& m, Pose& pose) {
  m.Add("#54C6BA", Enamel,
        Cut(Box({}, {0.64f, 1.06f, 0.52f}, 0.14f), Box({0, 0.3f, 0.56f}, {1, 0.03f, 0.14f}, 0)));
  m.Add(kSteel, Metal, Mirrored(Rod({-0.44f, 0.5f, 0.6f}, {-0.44f, 0.8f, 0.6f}, 0.06f)));
  // Each pair holds the lower and upper y of a handle, not a point. One lies above the groove at y
  // = 0.3, one below it.
  for (Vector2 ends : {Vector2{0.5f, 0.82f}, {-0.36f, 0.1f}})
    m.Add(kSteel, Metal, Rod({-0.44f, ends.x, 0.6f}, {-0.44f, ends.y, 0.6f}, 0.065f));
  m.Add(kRed, Enamel, HeartSolid(0.17f, {0.2f, 0.66f, 0.56f}));
  m.Add(kGold, Enamel, Box({0.16f, -0.2f, 0.53f}, {0.2f, 0.22f, 0.03f}, 0.02f));
  m.Add(kInk, Enamel, Box({0, -1.08f, 0}, {0.54f, 0.07f, 0.42f}, 0.04f));
  pose = {.turn = 32, .pitch = 14};
}

void Fireplace(Model& m, Pose& pose) {
  // An arch, square up to y = 0 and round above. With a half depth of 1 and moved by 0.86, it cuts
  // back to z = -0.14 and leaves a wall of 0.18 behind the fire.
  Solid hearth = Plate(Join(Field({0, -0.5f}, {0.5f, 0.5f}), Circle({0, -0.02f}, 0.5f)), 1);
  m.Add(kCream, Matte,
        Cut(Box({0, -0.16f, 0}, {0.96f, 0.86f, 0.32f}, 0.04f), Moved(hearth, {0, 0, 0.86f}), 0.03f));
  m.Add(kWood, Enamel, Box({0, 0.78f, 0.04f}, {1.12f, 0.12f, 0.44f}, 0.06f));
  m.Add("#B9795A", Matte, Box({0, -1.04f, 0.14f}, {1.12f, 0.08f, 0.52f}, 0.04f));
  m.Add(kDarkWood, Matte,
        Join(Rod({-0.34f, -0.84f, 0.1f}, {0.3f, -0.78f, 0.22f}, 0.1f),
             Rod({0.34f, -0.84f, 0.08f}, {-0.28f, -0.78f, 0.24f}, 0.1f)));
  m.Add("#FF7A2E", Glow,
        Join(Ball({0, -0.5f, 0.1f}, 0.26f), Rod({0, -0.4f, 0.1f}, {0.06f, 0.12f, 0.1f}, 0.2f, 0.03f), 0.16f));
  // The inner flame is smaller, so it has to lie further forward, reaching z = 0.41 against 0.36,
  // or the orange one would hide it.
  m.Add(
      "#FFD65A", Glow,
      Join(Ball({0, -0.56f, 0.26f}, 0.15f), Rod({0, -0.5f, 0.26f}, {0, -0.22f, 0.26f}, 0.11f, 0.02f), 0.1f));
  pose = {.turn = 24, .pitch = 14};
}

void Cupboard(Model& m, Pose& pose) {
  m.Add("#4DB8AE", Enamel, Box({0, -0.16f, 0}, {0.98f, 0.74f, 0.5f}, 0.05f));
  m.Add(kPaper, Enamel, Box({0, 0.66f, 0.04f}, {1.06f, 0.1f, 0.6f}, 0.05f));
  for (float x : {-0.49f, 0.49f}) {
    m.Add("#62CEC3", Enamel,
          Cut(Box({x, -0.34f, 0.5f}, {0.42f, 0.48f, 0.06f}, 0.05f),
              Box({x, -0.34f, 0.6f}, {0.28f, 0.34f, 0.07f}, 0.04f), 0.02f));
    m.Add("#62CEC3", Enamel, Box({x, 0.34f, 0.5f}, {0.42f, 0.15f, 0.06f}, 0.05f));
    m.Add(kGold, Metal, Ball({x, 0.34f, 0.62f}, 0.08f));
    m.Add(kGold, Metal, Ball({x * 0.36f, -0.18f, 0.62f}, 0.08f));
  }
  m.Add(kDarkWood, Enamel, Box({0, -0.96f, -0.02f}, {0.92f, 0.09f, 0.42f}, 0.04f));
  pose = {.turn = 30, .pitch = 22};
}

void Countertop(Model& m, Pose& pose) {
  m.Add("#4DB8AE", Enamel, Box({0, -0.56f, 0}, {0.94f, 0.42f, 0.5f}, 0.05f));
  for (float x : {-0.47f, 0.47f}) {
    m.Add("#62CEC3", Enamel, Box({x, -0.56f, 0.5f}, {0.4f, 0.34f, 0.06f}, 0.05f));
    m.Add(kGold, Metal, Ball({x * 0.36f, -0.4f, 0.62f}, 0.08f));
  }
  m.Add(kPaper, Enamel, Box({0, 0.04f, 0.04f}, {1.14f, 0.16f, 0.7f}, 0.05f));
  m.Add(kDarkWood, Enamel, Box({-0.42f, 0.26f, 0.08f}, {0.4f, 0.05f, 0.36f}, 0.04f));
  m.Add(kCoral, Enamel, Ball({-0.42f, 0.5f, 0.08f}, 0.2f));
  // The tap is three rods, up, forward and down. Each starts where the last one ends, so move a
  // shared point in both.
  m.Add(kSteel, Metal, Rod({0.5f, 0.2f, -0.3f}, {0.5f, 0.84f, -0.3f}, 0.09f));
  m.Add(kSteel, Metal, Rod({0.5f, 0.84f, -0.3f}, {0.5f, 0.84f, 0.2f}, 0.09f));
  m.Add(kSteel, Metal, Rod({0.5f, 0.84f, 0.2f}, {0.5f, 0.66f, 0.2f}, 0.09f));
  pose = {.turn = 30, .pitch = 26};
}

void Television(Model& m, Pose& pose) {
  m.Add(kInk, Enamel, Box({0, 0.2f, 0}, {1.08f, 0.7f, 0.1f}, 0.09f));
  m.Add("#7CCBF2", Enamel, Box({0, 0.2f, 0.09f}, {0.96f, 0.58f, 0.03f}, 0.03f));
  // Painted on the screen, so these calls must come before the next Add. The hills are circles far
  // larger than the screen, which shows just their tops.
  m.Draw(kGold, Circle({0.5f, 0.46f}, 0.17f));
  m.Draw(kLeaf, Join(Circle({-0.5f, -0.74f}, 0.78f), Circle({0.5f, -0.9f}, 0.84f)));
  m.Draw(kPaper, Moved(HouseSign(0.26f), {-0.4f, 0.14f, 0}));
  m.Add(kWood, Enamel, Box({0, -0.74f, 0}, {0.7f, 0.12f, 0.34f}, 0.06f));
  m.Add(kInk, Enamel, Rod({0, -0.44f, 0}, {0, -0.66f, 0}, 0.14f));
  pose = {.turn = 24, .pitch = 14};
}

void Stairs(Model& m, Pose& pose) {
  for (int i = 0; i < 4; ++i) {
    // Half the height of a step. Raising the centre by the same amount keeps each bottom at y =
    // -0.9, while the tops climb by 0.48: -0.42, 0.06, 0.54, 1.02.
    float height = 0.24f * float(i + 1);
    m.Add(kWood, Matte, Box({-0.66f + 0.44f * float(i), height - 0.9f, 0}, {0.22f, height, 0.55f}, 0.03f));
    m.Add(kTeal, Matte,
          Box({-0.68f + 0.44f * float(i), 2 * height - 0.88f, 0}, {0.25f, 0.05f, 0.36f}, 0.04f));
  }
  pose = {.turn = -30, .pitch = 20};
}

// Not mentioned again here, so its work is done by its constructor during static initialization. A
// new maker needs an entry, as its unnamed namespace hides it from other files.
const Things table{{{"door", Door},
                     {"window", Window},
                     {"bed", Bed},
                     {"bath", Bath},
                     {"toilet", Toilet},
                     {"chair", Chair},
                     {"rockingchair", RockingChair},
                     {"sofa", Sofa},
                     {"armchair", Armchair},
                     {"lamp", Lamp},
                     {"fridge", Fridge},
                     {"fireplace", Fireplace},
                     {"cupboard", Cupboard},
                     {"countertop", Countertop},
                     {"television", Television},
                     {"stairs", Stairs}}};

}  // namespace
}  // namespace content::things
