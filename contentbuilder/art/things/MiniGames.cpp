// What the mini-games are played with. Pictures that end in the same pose are laid over each other.
#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// A box given by its middle and its half sizes, so it runs from z = 0 to z = 4 and reaches 3 to
// either side. Meeting a solid with it leaves the half that faces the viewer. Its rounding is 0,
// which keeps the cut at z = 0 sharp.
const Solid kFrontHalf = Box({0, 0, 2}, {3, 3, 2}, 0);

// ---- Paint mixing. The game colours what is white.

constexpr Pose kTub = {
    .width = 512, .height = 512, .turn = 0, .pitch = 24, .view = {-1.3f, -1.35f, 2.6f, 2.6f}};

// Whole and Front build the same tub, Front with its far half taken away. The other three give one
// layer by itself, so that something can be put between the back of the tub and its front.
enum class TubPart { Whole, Front, Paint, Sign, Lid };

// The pose is set before any part returns early. The five pictures therefore share one view and
// one size, and fit when they are laid over each other without being shifted.
void AddTub(Model& m, Pose& pose, TubPart part) {
  pose = kTub;
  // The paint is a flat disc of radius 0.89 at height 0.4. There the inner wall has a radius of
  // about 0.88 and the outer one about 0.97, so the edge of the paint ends inside the wall and
  // leaves no gap. If the wall's outline changes, this radius has to follow.
  if (part == TubPart::Paint) return m.Add("#FFFFFF", Enamel, Lathe(Field({0, 0.4f}, {0.89f, 0.03f}, 0.03f)));
  // The sign leans by 11 degrees about its own middle because the wall does: from foot to rim it
  // widens by 0.28 over a height of 1.5, which is about 10.6 degrees.
  const Solid sign = Turned(Plate(Moved(HouseSign(0.4f), {0, -0.24f, 0}), 0.05f, 0.03f, 0.9f), {11, 0, 0},
                            {0, -0.24f, 0.9f});
  if (part == TubPart::Sign) return m.Add("#FFFFFF", Enamel, sign);
  // The lid starts at 0.56, just above the rim at 0.55, and its radius of 1.1 covers the steel
  // ring, which ends at 0.99 + 0.08 = 1.07.
  if (part == TubPart::Lid) {
    m.Add(kTeal, Enamel,
          Lathe(Outline({{0, 0.56f}, {1.1f, 0.56f}, {1.1f, 0.68f}, {0.5f, 0.8f}, {0, 0.82f}}, 0.04f)));
    return m.Add(kGold, Metal,
                 Join(Rod({0, 0.8f, 0}, {0, 0.9f, 0}, 0.1f), Ball({0, 0.98f, 0}, 0.17f), 0.06f));
  }
  // For Front, what is added through this is cut at z = 0. The sign at the end goes to the model
  // directly, since it already lies in front of that plane.
  auto Add = [&](const char* color, Finish finish, Solid solid) {
    m.Add(color, finish, part == TubPart::Front ? Meet(solid, kFrontHalf) : std::move(solid));
  };
  // The outline is half a section through the tub: up the outside to the rim, down the inside, and
  // along the floor at -0.86. Turned about the y axis it becomes a hollow vessel with a floor 0.09
  // thick.
  Add("#E9EFF3", Enamel,
      Lathe(Outline({{0, -0.95f}, {0.72f, -0.95f}, {1, 0.55f}, {0.91f, 0.55f}, {0.64f, -0.86f}, {0, -0.86f}},
                    0.02f)));
  Add(kTeal, Enamel, Lathe(Outline({{0.76f, -0.66f}, {0.8f, -0.66f}, {0.98f, 0.2f}, {0.92f, 0.2f}}, 0.03f)));
  // A circle away from the axis becomes a ring when it is turned. This one hides the top edge of
  // the wall, the next one its foot.
  Add(kSteel, Metal, Lathe(Circle({0.99f, 0.55f}, 0.08f)));
  Add(kSteel, Metal, Lathe(Circle({0.74f, -0.92f}, 0.06f)));
  m.Add(kPaper, Enamel, sign);
}

// A tin that is poured out to the left.
void AddTin(Model& m, Pose& pose, bool onlyPaint) {
  // The parts of the tin are made upright about the y axis and then tilted together by 112
  // degrees, which brings the mouth to the left and a little below level. The lowest point of the
  // lip comes to about (-0.4, -0.87), and the stream below is laid out by that place.
  auto Put = [](Solid solid) { return Turned(std::move(solid), {0, 0, 112}); };
  m.Add(kSteel, Metal,
        Put(Lathe(
            Outline({{0, -0.8f}, {0.68f, -0.8f}, {0.68f, 0.7f}, {0.6f, 0.7f}, {0.6f, 0}, {0, 0}}, 0.03f))));
  m.Add(kSteel, Metal, Put(Join(Lathe(Circle({0.66f, 0.7f}, 0.07f)), Lathe(Circle({0.66f, -0.78f}, 0.06f)))));
  // The steel has to be added before this call and the white solids after it, for the call divides
  // the two. Both pictures build the same solids in the same pose, so the paint fits the tin.
  if (onlyPaint) m.LayBelow();
  // A band around the outside: its radius of 0.71 is more than the wall's 0.68.
  m.Add("#FFFFFF", Enamel, Put(Lathe(Field({0, -0.06f}, {0.71f, 0.5f}, 0.03f))));
  // The paint within the mouth: its radius of 0.58 stays inside the inner wall at 0.6, and its top
  // at 0.6 stays under the lip at 0.7.
  m.Add("#FFFFFF", Enamel, Put(Lathe(Field({0, 0.5f}, {0.58f, 0.1f}, 0.04f))));
  // It comes broad out of the tin, runs over the lip, and falls as wide as the stream begins.
  struct Bend {
    Vector3 at;
    float thick;
  };
  // These are given as they are in the picture, not tilted by Put. The last one lies at -1.4,
  // below the view's lower edge at -1.15, so the stream is cut off by the picture and shows no
  // round end.
  constexpr Bend bends[] = {{{-0.16f, -0.42f, 0}, 0.24f},   {{-0.3f, -0.52f, 0}, 0.23f},
                            {{-0.41f, -0.62f, 0}, 0.2f},    {{-0.48f, -0.74f, 0}, 0.18f},
                            {{-0.515f, -0.88f, 0}, 0.168f}, {{-0.52f, -1, 0}, 0.163f},
                            {{-0.52f, -1.4f, 0}, 0.06f}};
  // The ball gives Join something to start with. Each rod then begins as thick as the one before
  // it ended, so the stream narrows without steps.
  Solid flow = Ball(bends[0].at, bends[0].thick);
  for (size_t i = 1; i < std::size(bends); ++i)
    flow = Join(flow, Rod(bends[i - 1].at, bends[i].at, bends[i - 1].thick, bends[i].thick), 0.06f);
  m.Add("#FFFFFF", Enamel, flow);
  pose = {.turn = -26, .pitch = 8, .view = {-1.15f, -1.15f, 2.3f, 2.3f}};
}

// The pose is replaced, not changed: what isn't named here, such as the view, gets the default of
// Pose and not what the caller had in it.
void PaintDrop(Model& m, Pose& pose) {
  m.Add("#FFFFFF", Enamel, Ball({}, 1));
  pose = {.width = 64, .height = 64};
}

// What paint throws up where it falls; the stream comes down behind it.
void PaintCrown(Model& m, Pose& pose) {
  // A wall around the y axis with a wavy top. The value is below zero inside, and the largest of
  // several such values is what they have in common: within the wall, under the wave, and above
  // -0.3.
  Solid crown = [](const Vector3& p) {
    // The angle is 0 at the front and grows towards +x. cos(7 * angle) gives seven tips with one
    // at the very front, about 0.37 high; the slower sine makes them unequal. p.y * abs(p.y) keeps
    // its sign, so the wall leans out above y = 0 and in below it: its radius is about 0.75 at 0.3
    // and 0.69 at -0.3.
    const float angle = std::atan2(p.x, p.z),
                high = 0.1f + 0.2f * std::cos(7 * angle) + 0.08f * std::sin(3 * angle + 1),
                wall = std::abs(std::hypot(p.x, p.z) - 0.72f - 0.34f * p.y * std::abs(p.y)) - 0.07f;
    // The waves make this value change faster than a true distance would. The factor damps that
    // and doesn't move the surface, which stays where the value is zero.
    return 0.6f * std::max(wall, std::max(p.y - high, -0.3f - p.y));
  };
  // Drops sit on five of the seven tips; the two at the back would be cut away anyway. The angle
  // counts in sevenths of a circle to match the wave above. The remainders make them uneven: their
  // heights are 0.36, 0.43, 0.5, 0.36 and 0.43.
  for (int i = -2; i <= 2; ++i) {
    const float angle = 6.2832f * float(i) / 7, away = 0.86f + 0.05f * float(i * i % 3);
    crown = Join(
        crown,
        Ball({away * std::sin(angle), 0.36f + 0.07f * float((i + 2) % 3), away * std::cos(angle)}, 0.12f),
        0.14f);
  }
  // The box begins at z = 1 - 1.15 = -0.15, so what lies farther back is taken away, and one looks
  // at the front of the crown without its far wall.
  m.Add("#FFFFFF", Enamel, Meet(crown, Box({0, 0, 1}, {2, 2, 1.15f}, 0)));
  pose = {.width = 192, .height = 128, .turn = 0, .pitch = kTub.pitch, .view = {-1.2f, -0.75f, 2.4f, 1.6f}};
  // This must come after the pose is set, as that would put the default light back.
  pose.light.sky = pose.light.sky * 1.25f;
  pose.light.ground = pose.light.ground * 1.25f;
}

void PaintPuddle(Model& m, Pose& pose) {
  constexpr Vector3 lumps[] = {{-0.62f, 0.1f, 0.52f},
                               {0.1f, 0.2f, 0.6f},
                               {0.62f, -0.02f, 0.44f},
                               {0.2f, -0.3f, 0.4f},
                               {-0.4f, -0.24f, 0.4f}};  // x, z and how wide
  Solid puddle = Ball({}, 0.1f);
  // The second number of a lump counts away from the viewer, hence the minus for z. The eggs are
  // 0.8 as deep as they are wide and 0.07 high, and flow together over 0.12.
  for (const Vector3& lump : lumps)
    puddle = Join(puddle, Egg({lump.x, 0, -lump.y}, {lump.z, 0.07f, lump.z * 0.8f}), 0.12f);
  // Two splashes that stay apart: this one begins at x = 1.1, while the rightmost lump ends at
  // 0.62 + 0.44 = 1.06. They are joined without blending, so that nothing draws them towards the
  // puddle.
  puddle = Join(puddle, Egg({1.24f, 0, 0.5f}, {0.14f, 0.06f, 0.12f}));
  m.Add("#FFFFFF", Enamel, Join(puddle, Egg({-1.2f, 0, 0.56f}, {0.1f, 0.05f, 0.09f})));
  pose = {.width = 192, .height = 96, .turn = 0, .pitch = 28, .view = {-1.5f, -0.75f, 3, 1.5f}};
}

constexpr Pose kSwatch = {
    .width = 352, .height = 400, .turn = 0, .pitch = 10, .view = {-0.95f, -1.08f, 1.9f, 2.16f}};

// Swatch calls this too, so the card and the paint on it have the same pose and can be laid over
// each other.
void SwatchCard(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Box({}, {0.86f, 0.98f, 0.08f}, 0.08f));
  pose = kSwatch;
}

// Paint on the card, put there in one of four ways.
void Swatch(Model& m, Pose& pose, int way) {
  // The card comes first and LayBelow follows at once, before any paint is added. Another order
  // would put the paint on the wrong side of that call.
  SwatchCard(m, pose);
  m.LayBelow();
  // It stays empty until one of the ways fills it. A way of 3, or any number that isn't 0, 1 or 2,
  // takes the last branch, so there is paint in every case.
  Solid paint;
  if (way == 0) {
    paint = Box({0, 0.1f, 0.1f}, {0.66f, 0.7f, 0.07f}, 0.07f);
    // A block with four short ends at its lower edge, which reach down to -0.72 and -0.62 in turn.
    for (int i = 0; i < 4; ++i)
      paint = Join(paint,
                   Rod({-0.5f + 0.33f * float(i), -0.4f, 0.1f},
                       {-0.5f + 0.33f * float(i), -0.72f + 0.1f * float(i % 2), 0.1f}, 0.1f),
                   0.1f);
  } else if (way == 1) {
    // Five strokes from top to bottom, at y = 0.64, 0.32, 0, -0.32 and -0.64. They are slightly
    // slanted and shifted left and right in turn, as a hand would do it.
    for (int i = 0; i < 5; ++i) {
      const float y = 0.64f - 0.32f * float(i), side = i % 2 ? 0.06f : -0.04f;
      // A rod is round; scaling z by 0.6 presses it flat, from 0.19 to about 0.11, so that it lies
      // on the card like paint.
      Solid stroke =
          Scaled(Rod({-0.5f + side, y - 0.05f, 0.1f}, {0.5f + side, y + 0.05f, 0.1f}, 0.19f), {1, 1, 0.6f});
      // An empty Solid counts as false, so the first stroke is taken as it is and the others are
      // joined to it.
      paint = paint ? Join(paint, stroke, 0.04f) : stroke;
    }
  } else if (way == 2) {
    paint = Egg({0, 0, 0.1f}, {0.56f, 0.6f, 0.14f});
    // Nine blobs around the middle, 0.7 radians apart: the last is at 5.6, and one more would come
    // to 6.3 and fall on the first. Their distances go 0.54, 0.74, 0.64 and begin again, which
    // makes the edge ragged.
    for (int i = 0; i < 9; ++i) {
      const float turn = 0.7f * float(i), away = 0.54f + 0.1f * float(i * 2 % 3);
      paint =
          Join(paint, Egg({std::sin(turn) * away, std::cos(turn) * away * 1.1f, 0.1f}, {0.15f, 0.15f, 0.09f}),
               0.16f);
    }
  } else {
    paint = Box({0, 0.36f, 0.1f}, {0.68f, 0.42f, 0.08f}, 0.08f);
    // Four runs with a drop at the end. The sine serves as a fixed disorder: x = -0.54 ends at
    // about -0.6 and x = 0.16 at about -0.75, and the picture is the same whenever it is made.
    for (float x : {-0.54f, -0.2f, 0.16f, 0.5f}) {
      const float end = -0.3f - 0.5f * std::abs(std::sin(x * 7));
      paint = Join(
          paint, Join(Rod({x, 0.2f, 0.1f}, {x, end, 0.1f}, 0.1f), Ball({x, end, 0.1f}, 0.13f), 0.06f), 0.09f);
    }
  }
  m.Add("#FFFFFF", Enamel, paint);
}

void Pie(Model& m, Pose& pose) {
  m.Add("#FFFFFF", Enamel, Disc({}, 1, 0.14f, 0.1f));
  pose = {.turn = 0, .pitch = 6, .view = {-1.04f, -1.04f, 2.08f, 2.08f}};
}

void Chalkboard(Model& m, Pose& pose) {
  // The second box is deeper than the first, so it cuts right through and leaves a frame. The
  // board behind it is 0.06 larger than the opening on every side, and its edge is hidden under
  // the frame.
  m.Add(kWood, Enamel, Cut(Box({}, {1, 1.2f, 0.1f}, 0.08f), Box({}, {0.88f, 1.08f, 1}, 0.04f), 0.03f));
  m.Add("#2F5F58", Matte, Box({0, 0, -0.04f}, {0.94f, 1.14f, 0.06f}, 0.02f));
  m.Draw("#7FA79D", Moved(QuestionSign(0.56f), {0, -0.18f, 0}), 0.02f);  // until the paints cover it
  m.Add(kWood, Enamel, Box({0, -1.16f, 0.14f}, {0.7f, 0.05f, 0.14f}, 0.04f));
  m.Add(kPaper, Matte, Rod({-0.4f, -1.07f, 0.2f}, {-0.14f, -1.07f, 0.2f}, 0.045f));
  m.Add(kCoral, Matte, Rod({0, -1.07f, 0.2f}, {0.2f, -1.07f, 0.2f}, 0.045f));
  // Width to height is the same in the picture as in the view: 320 / 384 and 2.08 / 2.496 are both
  // 0.833. Change them together, or the board is stretched.
  pose = {.width = 320, .height = 384, .turn = 0, .pitch = 6, .view = {-1.04f, -1.27f, 2.08f, 2.496f}};
}

// Samples of paint, and a brush that was in all of them.
void PaintJars(Model& m, Pose& pose) {
  // A jar is made with its foot at y = 0, then scaled, then moved. In this order `at` is where the
  // foot stands, whatever the size, and jars of different sizes stay on one level.
  auto AddJar = [&m](const char* color, Vector3 at, float size) {
    auto Put = [=](Solid figure) {
      return Moved(Scaled(Lathe(std::move(figure)), Vector3{1, 1, 1} * size), at);
    };
    m.Add(color, Enamel,
          Put(Outline({{0, 0}, {0.32f, 0}, {0.32f, 0.52f}, {0.24f, 0.62f}, {0, 0.62f}}, 0.05f)));
    m.Add(kPaper, Enamel, Put(Field({0, 0.27f}, {0.385f, 0.11f}, 0.02f)));
    m.Add(kSteel, Metal, Put(Field({0, 0.68f}, {0.28f, 0.07f}, 0.03f)));
  };
  AddJar(kCoral, {-0.94f, -0.5f, -0.1f}, 1.15f);
  AddJar(kGold, {-0.16f, -0.5f, 0.1f}, 0.92f);
  AddJar(kTeal, {0.52f, -0.5f, -0.12f}, 1.3f);
  // The handle is 0.06 thick and its middle lies at -0.44, so it rests at -0.5, where the jars
  // stand.
  m.Add(kWood, Enamel, Rod({1.3f, -0.44f, 0.5f}, {0.76f, -0.44f, 0.72f}, 0.06f, 0.05f));
  m.Add(kPurple, Enamel, Rod({0.7f, -0.44f, 0.75f}, {0.5f, -0.46f, 0.83f}, 0.1f, 0.06f));
  pose = {.width = 384, .height = 219, .turn = 0, .pitch = kTub.pitch, .view = {-1.4f, -0.84f, 2.8f, 1.6f}};
}

// The one that was opened before, and its brush.
void PaintPot(Model& m, Pose& pose) {
  constexpr Vector3 foot{-0.35f, -0.7f, -0.1f};
  auto Put = [&](Solid figure) { return Lathe(std::move(figure), foot); };
  m.Add("#E9EFF3", Enamel,
        Put(Outline({{0, 0}, {0.62f, 0}, {0.62f, 1.1f}, {0.55f, 1.1f}, {0.55f, 0.9f}, {0, 0.9f}}, 0.03f)));
  m.Add(kPurple, Enamel, Put(Field({0, 0.52f}, {0.67f, 0.3f}, 0.03f)));
  m.Add(kSteel, Metal, Join(Put(Circle({0.6f, 1.1f}, 0.07f)), Put(Circle({0.61f, 0.04f}, 0.05f))));
  m.Add(kPaper, Enamel, Moved(Plate(HouseSign(0.24f), 0.04f, 0.03f), foot + Vector3{0.06f, 0.5f, 0.66f}));
  // The paint's surface is near 1, above the inner floor at 0.9 and below the rim at 1.1. The runs
  // join this solid, so that they come out of the paint in one piece.
  Solid paint = Put(Field({0, 0.97f}, {0.54f, 0.04f}, 0.03f));
  // The angle is counted from the front, negative to the left. The first rod climbs from the paint
  // over the rim, the second goes down just outside the wall to 1.1 - length: with 0.3 it ends at
  // 0.8.
  auto Over = [&](float degrees, float length, float thick) {  // runs over the rim
    const float angle = engine::Radians(degrees);
    auto At = [&](float away, float up) {
      return foot + Vector3{std::sin(angle) * away, up, std::cos(angle) * away};
    };
    paint = Join(paint,
                 Join(Rod(At(0.45f, 1.02f), At(0.62f, 1.17f), thick),
                      Rod(At(0.67f, 1.13f), At(0.66f, 1.1f - length), thick * 0.8f, thick), 0.08f),
                 0.1f);
  };
  Over(-38, 0.3f, 0.1f);
  Over(-20, 0.14f, 0.09f);
  m.Add(kCoral, Enamel, paint);
  // The brush lies on the bench.
  const Vector3 tip{0.34f, -0.63f, 0.86f}, way = Vector3{0.92f, 0, -0.38f};
  m.Add(kCoral, Matte, Rod(tip, tip + way * 0.16f, 0.07f, 0.11f));
  m.Add("#F2D39B", Matte, Rod(tip + way * 0.2f, tip + way * 0.34f, 0.115f));
  m.Add(kSteel, Metal, Rod(tip + way * 0.42f, tip + way * 0.52f, 0.125f));
  m.Add(kTeal, Enamel, Rod(tip + way * 0.6f, tip + way * 1.1f, 0.07f, 0.09f));
  pose = {.width = 320, .height = 256, .turn = 0, .pitch = kTub.pitch, .view = {-1.15f, -1.08f, 2.6f, 2.08f}};
}

// Planks with their grain.
void Workbench(Model& m, Pose& pose) {
  for (int i = 0; i < 4; ++i) {
    // The middles lie 0.3 apart and a plank is 0.294 deep, which leaves a narrow joint. The planks
    // are 3 long to either side while the view ends at 0.9, so their ends are not seen.
    const float middle = 0.2f + 0.3f * float(i);
    m.Add(i % 2 ? "#EDB57C" : "#DDA066", Matte, Box({0, 0, middle}, {3, 0.1f, 0.147f}, 0.025f));
    for (int line = 0; line < 3; ++line)
      m.Draw(
          "#B97C46",
          [=](const Vector3& p) {
            // The grain lines lie 0.08 apart and sway by 0.02. The outermost thus keeps within 0.1
            // of the middle, inside the plank's 0.147. Within one plank each line has another
            // phase, so they don't run parallel.
            const float z = middle - 0.08f + 0.08f * float(line);
            return std::abs(p.z - z - 0.02f * std::sin(3.1f * p.x + 2.3f * float(i + 3 * line))) - 0.008f;
          },
          0.01f);
  }
  m.Add("#C08249", Matte, Box({0, -0.36f, 1.21f}, {3, 0.25f, 0.06f}, 0.02f));
  pose = {.width = 640, .height = 320, .turn = 0, .pitch = 34, .view = {-0.9f, -1.023f, 1.8f, 1.06f}};
}

// ---- Boards of the other games. Their frames are stretched, their corners are not.

constexpr Pose kSquare = {.turn = 0, .pitch = 12, .view = {-1.02f, -1.04f, 2.04f, 2.04f}};

// The inner box begins at z = 0.3 - 0.42 = -0.12 and the outer one at -0.16, so the cut leaves a
// thin floor and doesn't go through. The darker board covers that floor and reaches under the
// frame's edge.
void BoardFrame(Model& m, Pose& pose) {
  m.Add(kWood, Enamel,
        Cut(Box({}, {1, 1, 0.16f}, 0.12f), Box({0, 0, 0.3f}, {0.74f, 0.74f, 0.42f}, 0.1f), 0.05f));
  m.Add("#8A5B3D", Matte, Box({0, 0, -0.12f}, {0.8f, 0.8f, 0.04f}, 0.02f));
  for (float x : {-0.86f, 0.86f})
    for (float y : {-0.86f, 0.86f}) m.Add(kGold, Metal, Egg({x, y, 0.16f}, {0.07f, 0.07f, 0.05f}));
  pose = kSquare;
}

// The game colours it, with colours on which cables and whatever gives light are seen at once.
constexpr auto kTile = "#FFF3DC";
// White, so that a colour laid on by the game comes out as it is. The drawing is a large field
// less a smaller rounded one, which leaves a faint border. The light is changed after the pose is
// set, or kSquare would undo it.
void WireTile(Model& m, Pose& pose) {
  m.Add("#FFFFFF", Matte, Box({}, {0.985f, 0.985f, 0.14f}, 0.14f));
  m.Draw("#F1EEEA", Cut(Field({}, {2, 2}), Field({}, {0.84f, 0.84f}, 0.12f)), 0.03f);
  pose = kSquare;
  pose.light = {.sun = {0.84f, 0.78f, 0.72f}, .sky = {0.56f, 0.58f, 0.62f}};
}

// Cables lie on a tile and are seen from above. Their ends are numbered clockwise from the left; each has a
// plug that meets the next cable's at the tile's edge. Each has a picture for every quarter that it can be
// turned by, so that the sun stays where it is.
constexpr auto kCopper = "#F09A62";
constexpr float kCable = 0.25f;  // half as thick as it is, and how high its middle lies
// Left, up, right, down. The numbers in `ends` are places in this list, so its order also decides
// what each wire picture looks like.
constexpr Vector2 kSides[] = {{-1, 0}, {0, 1}, {1, 0}, {0, -1}};

// Where a cable runs: straight on, or in a bow near the one that the game's sparks take.
std::vector<Vector2> CableWay(const std::vector<int>& ends) {
  constexpr float reach = 0.7f;
  constexpr int steps = 24;
  const Vector2 from = kSides[ends[0]];
  // A single end runs from its side to the middle of the tile.
  if (ends.size() == 1) return {from * reach, {}};
  const Vector2 to = kSides[ends[1]];
  // Opposite sides add up to zero, so for them two points are enough.
  if (from + to == Vector2{}) return {from * reach, to * reach};
  std::vector<Vector2> way;
  for (int i = 0; i <= steps; ++i) {
    const float angle = 1.5708f * float(i) / steps;
    // A quarter of a circle around the corner between the two sides. For {2, 1} it starts at (0.7,
    // 0), passes about (0.2, 0.2) and ends at (0, 0.7). It stops at 0.7 because the rod's round
    // end adds 0.25 and then lies inside the plug.
    way.push_back((from * (1 - std::sin(angle)) + to * (1 - std::cos(angle))) * reach);
  }
  return way;
}

Solid Cable(const std::vector<Vector2>& way) {
  Solid cable;
  for (size_t i = 1; i < way.size(); ++i) {
    // The middle is as high as the rod is thick, so its underside touches z = 0. A way with fewer
    // than two points would give an empty Solid.
    Solid piece = Rod(Vector3(way[i - 1], kCable), Vector3(way[i], kCable), kCable);
    cable = cable ? Join(cable, piece) : piece;
  }
  return cable;
}

// A copper wire in a tube of glass, with round plugs; power makes it glow from inside, and lights its tile.
void AddCable(Model& m, Pose& pose, const std::vector<int>& ends, int quarter, bool isLit) {
  pose = {.width = 192,
          .height = 192,
          .turn = 0,
          .pitch = 0,
          .lean = 90 * float(quarter),
          .view = {-1, -1, 2, 2}};
  std::vector<std::vector<Vector2>> ways{CableWay(ends)};
  // The third end gets a way of its own to the middle, where it meets the straight one: {0, 2, 3}
  // is a line from left to right and a branch from below.
  if (ends.size() > 2) ways.push_back(CableWay({ends[2]}));
  Solid cable, core, inside, halo;
  for (const auto& way : ways) {
    // Blends a way with those before it, or takes it alone if it is the first.
    auto With = [](const Solid& all, Solid one) { return all ? Join(all, one, 0.04f) : one; };
    cable = With(cable, Cable(way));
    core = With(core, Stroke(way, isLit ? 0.1f : 0.055f));
    inside = With(inside, Stroke(way, 0.17f));
    halo = With(halo, Stroke(way, 0.62f));
  }
  constexpr auto warm = "#FF8A1A";
  // The tile is 1.5 to each side while the view ends at 1, so its edges are never in the picture.
  m.Add(isLit ? warm : kTile, isLit ? Glow : Matte, Box({0, 0, -0.17f}, {1.5f, 1.5f, 0.2f}, 0));
  m.LayBelow();
  // A Draw marks what was added before it: the halo belongs on the tile and must come before the
  // cable, the inside and the core belong on the cable and must come after it.
  if (isLit) m.Draw(warm, halo, 0.6f);
  if (isLit && ends.size() == 1) m.Draw(warm, Field({}, {1, 1}, 0.5f), 0.4f);
  m.Add(isLit ? "#FFB92A" : "#1788B4", isLit ? Glow : Enamel, cable);
  if (!isLit) m.Draw("#8FE0F0", inside, 0.12f);
  m.Draw(isLit ? "#FFFDE6" : "#E8641E", core, isLit ? 0.14f : 0.02f);
  for (int end : ends) {
    // The plug's middle is on the tile's edge, where the view ends as well. Its inner half is seen
    // here; the neighbour's picture brings the other.
    const Vector3 at(kSides[end], kCable);
    // A disc faces z. For the upper and lower sides it is turned about x, for the left and right
    // ones about y, so that it faces along the cable.
    const Vector3 turn = kSides[end].x == 0 ? Vector3{90, 0, 0} : Vector3{0, 90, 0};
    m.Add(kCopper, Enamel, Turned(Disc(at, 0.34f, 0.27f, 0.1f), turn, at));
    m.Add("#C26A3C", Enamel, Turned(Disc(at, 0.29f, 0.36f, 0.05f), turn, at));
  }
  if (ends.size() > 2) {  // a box in which they meet
    m.Add(isLit ? "#FFB92A" : "#178C84", isLit ? Glow : Enamel,
          Box({0, 0, 0.3f}, {0.4f, 0.4f, 0.24f}, 0.14f));
    m.Add(isLit ? "#FFFDE6" : kCopper, isLit ? Glow : Metal, Disc({0, 0, 0.54f}, 0.17f, 0.08f, 0.06f));
  }
}

// A lamp stands where a cable ends, and waits for its light.
void AddLamp(Model& m, Pose& pose, bool isLit) {
  // Both pictures of the lamp go through the same solids in the same pose; being lit changes
  // colours, finishes and the drawing in the glass. One can therefore replace the other without a
  // jump.
  m.Add(kTile, Matte, Box({0, 0, -0.2f}, {1.5f, 1.5f, 0.2f}, 0));
  m.LayBelow();
  m.Add(kPaper, Enamel, Box({0, 0, 0.16f}, {0.78f, 0.78f, 0.2f}, 0.2f));
  m.Add(isLit ? "#FFE48A" : "#1B8F88", isLit ? Glow : Enamel, Disc({0, 0, 0.3f}, 0.64f, 0.1f, 0.05f));
  m.Add(isLit ? "#FFD23A" : "#DCE7EE", isLit ? Glow : Glass,
        Join(Ball({0, 0.16f, 0.66f}, 0.46f), Rod({0, 0, 0.62f}, {0, -0.3f, 0.62f}, 0.26f, 0.2f), 0.16f));
  if (isLit)
    m.Draw("#FFFDE6", Join(Circle({0, 0.16f}, 0.3f), Field({0, -0.1f}, {0.08f, 0.2f})), 0.24f);
  else
    m.Draw(kDarkSteel,
           Stroke({{-0.1f, -0.3f},
                   {-0.18f, 0.08f},
                   {-0.08f, 0.2f},
                   {0, 0.06f},
                   {0.08f, 0.2f},
                   {0.18f, 0.08f},
                   {0.1f, -0.3f}},
                  0.022f),
           0.01f);
  // The lamp lies on its back. Its socket is turned about an axis along y that is raised to 0.62,
  // the height of the glass's neck.
  m.Add(kGold, Metal, Lathe(Field({0, -0.4f}, {0.25f, 0.07f}, 0.06f), {0, 0, 0.62f}));
  m.Add(kTeal, Enamel,
        Lathe(Outline({{0, -0.46f}, {0.3f, -0.46f}, {0.24f, -0.74f}, {0, -0.74f}}, 0.05f), {0, 0, 0.56f}));
  pose = {.width = 192, .height = 192, .turn = 0, .pitch = 0, .view = {-0.86f, -0.86f, 1.72f, 1.72f}};
}

// The cable begins at a box full of power, whose bolt shines.
void AddSocket(Model& m, Pose& pose, int quarter) {
  // This comes first because it sets the pose, lays down the tile and adds the lit cable. The box
  // is then put over the cable's inner end.
  AddCable(m, pose, {0}, quarter, true);
  m.Add(kPaper, Enamel, Box({0, 0, 0.3f}, {0.74f, 0.74f, 0.32f}, 0.2f));
  m.Add("#1B8F88", Enamel, Disc({0, 0, 0.58f}, 0.6f, 0.1f, 0.06f));
  // The view leans by the same quarter, so turning the bolt along keeps it upright in all four
  // pictures.
  const Solid bolt = Turned(BoltSign(0.56f), {0, 0, 90 * float(quarter)});
  // The glow is drawn on the disc before the bolt is added, and the bright core on the bolt after
  // it. Both are the bolt's own shape, made larger by 0.1 or smaller by 0.03.
  m.Draw("#B8F0B4", Grown(bolt, 0.1f), 0.2f);
  m.Add("#FFD83A", Glow, Plate(bolt, 0.08f, 0.05f, 0.72f));
  m.Draw("#FFFDE6", Grown(bolt, -0.03f), 0.1f);
}

constexpr Pose kCard = {
    .width = 384, .height = 384, .turn = 0, .pitch = 12, .view = {-1.02f, -1.04f, 2.04f, 2.04f}};

void GameCard(Model& m, Pose& pose) {
  m.Add("#FFF0D2", Enamel, Box({}, {0.96f, 0.96f, 0.2f}, 0.19f));
  pose = kCard;
}

// The ground, the cover and the rim are cut from this one shape, so their edges stay parallel and
// have the same middle.
Solid CardPanel(float half, float round) {
  return Field({0, 0.01f}, {half, half}, round);
}

// What lies on its front; the game colours it.
void GameCardGround(Model& m, Pose& pose) {
  m.Add("#F1EBF4", Glow, Plate(CardPanel(0.85f, 0.12f), 0.05f, 0.04f, 0.17f));
  // A white spot whose edge is 0.9 soft, so it fades slowly towards the panel's corners.
  m.Draw("#FFFFFF", Circle({0, 0.1f}, 1), 0.9f);
  pose = kCard;
}

// On their backs the sun rises behind a house that somebody loves. Cards beside each other have other
// colours, but the same house: nobody shall take two of them for a pair.
struct Cover {
  const char *rim, *ground, *rays;
};
constexpr Cover kCovers[] = {
    {"#D8452F", "#FF7358", "#FF8D74"}, {"#1F6CC4", "#3593EC", "#5CAFF7"}, {"#6638B8", "#8E60DA", "#A67EEA"}};

// The layers lie at growing z, 0.17, 0.22, 0.36 and 0.5, so each is in front of the one before.
// GameCard sets the pose, so the light has to be changed after it.
void GameCardCover(Model& m, Pose& pose, const Cover& cover) {
  GameCard(m, pose);
  m.Add(cover.rim, Enamel, Plate(CardPanel(0.85f, 0.14f), 0.08f, 0.05f, 0.17f));
  m.Add(cover.ground, Enamel, Plate(CardPanel(0.77f, 0.1f), 0.07f, 0.05f, 0.22f));
  m.Draw(
      cover.rays,
      [](const Vector3& p) {
        // Eight rays around (0, -0.2), one of them straight up: adding 1.57 turns the sine into a
        // cosine, and the value is below zero where that is positive. Multiplying by the distance
        // makes it grow outwards as the rays widen, so their edges stay equally sharp near the
        // middle and far from it.
        return -0.12f * std::hypot(p.x, p.y + 0.2f) * std::sin(8 * std::atan2(p.x, p.y + 0.2f) + 1.57f);
      },
      0.01f);
  m.Add(kPaper, Enamel, Plate(Moved(HouseSign(0.58f), {0, 0.02f, 0}), 0.11f, 0.08f, 0.36f));
  m.Add(kCoral, Enamel, HeartSolid(0.2f, {0, -0.12f, 0.5f}));
  pose.light.sun = {0.82f, 0.75f, 0.64f};
}

// Both lie on cards whose pair has been found.
void GameCardRim(Model& m, Pose& pose) {
  // The smaller panel is cut from the larger, which leaves a rim 0.1 wide and the card's front
  // open.
  m.Add(kGold, Enamel, Plate(Cut(CardPanel(0.9f, 0.17f), CardPanel(0.8f, 0.1f)), 0.06f, 0.05f, 0.2f));
  pose = kCard;
}

void FoundSign(Model& m, Pose& pose) {
  m.Add(kGold, Metal, Disc({}, 1, 0.16f, 0.12f));
  m.Add(kPaper, Enamel, Plate(CheckSign({}, 0.62f), 0.1f, 0.07f, 0.2f));
  pose = {.width = 96, .height = 96, .turn = 0, .pitch = 8};
}

// It looks over the garden's bed, one paw on the edge, and waves: nobody can be angry with it.
void Mole(Model& m, Pose& pose) {
  constexpr auto fur = "#9479BA", skin = "#FFB3A6", dark = "#2A1B30";
  Solid coat =
      Join(Egg({0, 0.04f, 0}, {0.72f, 0.68f, 0.58f}), Egg({0, -0.84f, -0.04f}, {0.7f, 0.6f, 0.5f}), 0.2f);
  for (float side : {-1.f, 1.f})  // tufts on its cheeks
    for (float y : {-0.06f, -0.24f, -0.42f})
      coat = Join(
          coat,
          Rod({side * 0.5f, y + 0.06f, 0.06f}, {side * (0.86f + 0.2f * y), y - 0.06f, 0.06f}, 0.16f, 0.05f),
          0.05f);
  // The arm that waves. It ends near (0.98, -0.5), and the second paw below is placed there.
  coat = Join(coat, Rod({0.56f, -0.78f, 0.1f}, {0.98f, -0.5f, 0.2f}, 0.2f, 0.16f), 0.08f);
  // The box starts at y = 1.1 - 1.91 = -0.81, so the body ends level there, as if the bed's edge
  // hid the rest. It cuts the coat alone; the paws are added later and may hang over it.
  m.Add(fur, Skin, Meet(coat, Box({0, 1.1f, 0}, {2, 1.91f, 2}, 0)));
  m.Draw("#D9C6EC", Circle({-0.04f, -1.06f}, 0.44f), 0.06f);
  m.Draw("#F48FA6", Mirrored(Circle({0.52f, -0.16f}, 0.13f)), 0.12f);
  m.Add("#FFE6DA", Skin,
        Join(Egg({0, -0.22f, 0.48f}, {0.34f, 0.24f, 0.24f}), Egg({0, -0.13f, 0.68f}, {0.2f, 0.15f, 0.2f}),
             0.12f));
  // The box takes away what is above y = -0.31, the middle of the egg. The lower half is left, an
  // open mouth with a level upper edge for the teeth.
  m.Add("#8E2F45", Skin,
        Meet(Egg({0, -0.31f, 0.66f}, {0.19f, 0.19f, 0.08f}), Box({0, -1.31f, 0}, {2, 1, 2}, 0), 0.03f));
  m.Add("#FFFFFF", Enamel, Mirrored(Box({0.045f, -0.33f, 0.74f}, {0.04f, 0.045f, 0.02f}, 0.02f)));
  m.Add("#FF6F8A", Enamel, Egg({0, -0.06f, 0.87f}, {0.16f, 0.12f, 0.11f}));
  for (float side : {-1.f, 1.f}) {
    const Vector3 eye{side * 0.32f, 0.15f, 0.5f};
    m.Add(dark, Glass, Egg(eye, {0.145f, 0.19f, 0.09f}));
    // The two lights have the same offsets in both eyes and are not mirrored, since they come from
    // one source.
    m.Add("#FFFFFF", Glow,
          Join(Ball(eye + Vector3{-0.035f, 0.08f, 0.075f}, 0.055f),
               Ball(eye + Vector3{0.05f, -0.08f, 0.075f}, 0.028f)));
    const Vector3 brow{side * 0.33f, 0.46f, 0.48f};
    m.Add("#5F4780", Skin, Turned(Egg(brow, {0.12f, 0.042f, 0.05f}), {0, 0, -9 * side}, brow));
  }
  // A paw is made with its fingers down. Turned by 0 it hangs over the edge, turned by 160 degrees
  // its fingers point up and it waves.
  auto AddPaw = [&](Vector3 at, float turn) {
    Solid paw = Egg({}, {0.22f, 0.19f, 0.14f});
    for (float finger : {-0.14f, 0.f, 0.14f})
      paw = Join(paw, Rod({finger, -0.08f, 0.06f}, {finger * 1.4f, -0.25f, 0.06f}, 0.075f, 0.055f), 0.03f);
    m.Add(skin, Skin, Moved(Turned(paw, {0, 0, turn}), at));
  };
  AddPaw({-0.56f, -0.82f, 0.6f}, 0);
  AddPaw({1.04f, -0.36f, 0.3f}, 160);
  // Its hat sits at the back of its head.
  m.Add(
      kGold, Enamel,
      Turned(Join(Cut(Egg({0, 0.56f, -0.1f}, {0.56f, 0.5f, 0.52f}), Box({0, -0.4f, 0}, {2, 1, 2}, 0), 0.04f),
                  Egg({0, 0.6f, -0.04f}, {0.68f, 0.07f, 0.6f}), 0.03f),
             {-16, 0, 8}, {0, 0.6f, 0}));
  // Nothing else of the pose is set, so the size, the view and the light stay as the caller gave
  // them.
  pose.turn = 10;
}

// ---- The number of a level

using Line = std::vector<Vector2>;

// Appends the second line to the first. The last point of one and the first of the other become
// neighbours, so AddDigit also puts a rod between them.
Line operator+(Line line, const Line& more) {
  line.insert(line.end(), more.begin(), more.end());
  return line;
}

// Each Line is one stroke, and strokes are not connected: 4 and 8 have two of them. Any digit that
// isn't 0 to 8 gives a nine.
std::vector<Line> LinesOf(int digit) {
  // The arc goes round once, from 160 to 520 degrees, so the bowl closes where the stem comes in.
  const Line six = Line{{0.26f, 0.84f}, {-0.1f, 0.5f}} + Arc({0, -0.34f}, {0.47f, 0.48f}, 160, 520);
  switch (digit) {
    case 0:
      return {Arc({}, {0.5f, 0.82f}, 0, 360)};
    case 1:
      return {{{-0.3f, 0.52f}, {0.06f, 0.82f}, {0.06f, -0.82f}}};
    case 2:
      return {Arc({0, 0.38f}, {0.45f, 0.44f}, 170, -36) + Line{{-0.46f, -0.8f}, {0.5f, -0.8f}}};
    case 3:
      return {Arc({-0.04f, 0.42f}, {0.42f, 0.4f}, 150, -90) + Arc({-0.04f, -0.4f}, {0.5f, 0.42f}, 90, -150)};
    case 4:
      return {{{0.06f, 0.82f}, {-0.5f, -0.28f}, {0.54f, -0.28f}}, {{0.24f, 0.2f}, {0.24f, -0.82f}}};
    case 5:
      return {Line{{0.42f, 0.8f}, {-0.36f, 0.8f}, {-0.4f, 0.1f}} +
              Arc({-0.02f, -0.3f}, {0.5f, 0.5f}, 120, -145)};
    case 6:
      return {six};
    case 7:
      return {{{-0.46f, 0.8f}, {0.48f, 0.8f}, {-0.12f, -0.82f}}};
    case 8:
      return {Arc({0, 0.42f}, {0.39f, 0.38f}, 0, 360), Arc({0, -0.38f}, {0.48f, 0.43f}, 0, 360)};
    default:
      Line nine = six;
      // Multiplying by -1 turns the six by half a circle, so a change to the six changes the nine
      // too.
      for (Vector2& point : nine) point = point * -1;
      return {nine};
  }
}

void AddDigit(Model& m, Pose& pose, int digit) {
  constexpr float thick = 0.21f;
  // Only a start for Join. It lies 9 behind the digit, and with a turn of 14 degrees that moves it
  // about 2.2 sideways, well beyond the view's edge at 0.87.
  Solid figure = Ball({0, 0, -9}, 0.1f);
  for (const Line& line : LinesOf(digit))
    for (size_t i = 1; i < line.size(); ++i)
      figure = Join(figure, Rod(Vector3(line[i - 1]), Vector3(line[i]), thick));
  m.Add(kCoral, Enamel, figure);
  pose = {.width = 192, .height = 256, .turn = 14, .pitch = 8, .view = {-0.87f, -1.16f, 1.74f, 2.32f}};
}

std::map<std::string, Things::Make> MiniGames() {
  // The makers are called after this function has returned, so they hold copies of what they need;
  // a reference to a local would no longer be valid.
  auto Tub = [](TubPart part) { return [=](Model& m, Pose& pose) { AddTub(m, pose, part); }; };
  auto Tin = [](bool onlyPaint) { return [=](Model& m, Pose& pose) { AddTin(m, pose, onlyPaint); }; };
  std::map<std::string, Things::Make> all = {
      {"tub", Tub(TubPart::Whole)},
      {"tub_front", Tub(TubPart::Front)},
      {"tub_paint", Tub(TubPart::Paint)},
      {"tub_sign", Tub(TubPart::Sign)},
      {"tub_lid", Tub(TubPart::Lid)},
      {"tin", Tin(false)},
      {"tin_paint", Tin(true)},
      {"paintdrop", PaintDrop},
      {"paintcrown", PaintCrown},
      {"paintpuddle", PaintPuddle},
      {"swatchcard", SwatchCard},
      {"pie", Pie},
      {"chalkboard", Chalkboard},
      {"paintjars", PaintJars},
      {"workbench", Workbench},
      {"boardframe", BoardFrame},
      {"wiretile", WireTile},
      {"wirelamp", [](Model& m, Pose& pose) { AddLamp(m, pose, false); }},
      {"paintpot", PaintPot},
      {"wirelamp_lit", [](Model& m, Pose& pose) { AddLamp(m, pose, true); }},
      {"gamecard", GameCard},
      {"gamecard_ground", GameCardGround},
      {"gamecard_rim", GameCardRim},
      {"found", FoundSign},
      {"mole", Mole}};
  // The letters become part of the picture's name, the numbers are places in kSides. The first two
  // ends make one way, so "t" has to name its opposite ends first.
  const std::pair<const char*, std::vector<int>> cables[] = {
      {"i", {0, 2}}, {"l", {2, 1}}, {"t", {0, 2, 3}}, {"end", {0}}};
  for (int quarter = 0; quarter < 4; ++quarter) {
    all[fmt::format("wire_plug_{}_lit", quarter)] = [=](Model& m, Pose& pose) {
      AddSocket(m, pose, quarter);
    };
    for (bool isLit : {false, true}) {
      const std::string end = fmt::format("_{}{}", quarter, isLit ? "_lit" : "");
      // A straight cable looks the same after half a turn, so "i" has just quarters 0 and 1, and
      // whoever asks for it must not use 2 or 3. The names come out like wire_l_3 and
      // wire_t_0_lit. Assigning to a name that exists would replace its maker without notice.
      for (const auto& [name, ends] : cables)
        if (quarter < 2 || ends != std::vector{0, 2})
          all[fmt::format("wire_{}{}", name, end)] = [=](Model& m, Pose& pose) {
            AddCable(m, pose, ends, quarter, isLit);
          };
    }
  }
  for (size_t i = 0; i < std::size(kCovers); ++i)
    all[fmt::format("gamecard_cover_{}", i)] = [i](Model& m, Pose& pose) {
      GameCardCover(m, pose, kCovers[i]);
    };
  for (int digit = 0; digit < 10; ++digit)
    all[fmt::format("digit_{}", digit)] = [=](Model& m, Pose& pose) { AddDigit(m, pose, digit); };
  for (int way = 0; way < 4; ++way)
    all[fmt::format("swatch_{}", way)] = [=](Model& m, Pose& pose) { Swatch(m, pose, way); };
  return all;
}

// Made when the program starts. Within this file kFrontHalf stands above it and is therefore ready
// first.
const Things miniGames{MiniGames()};

}  // namespace
}  // namespace content::things
