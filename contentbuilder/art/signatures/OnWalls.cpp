/*
 * Builds window dressings, wall art and things for a mantelpiece as meshes that look towards +z.
 * At windows y 0 is near the top and heights below it are negative. Functions returning void add
 * to the Shape they are given, the others return one of their own. Flat layers are told apart by
 * small steps in z, so moving one means checking its neighbours. Where normals or corner colours
 * are changed by hand, this happens in a separate Shape that is added afterwards, which leaves
 * earlier geometry alone. Both brick walls go through BrickWall, which has LayBricks lay the
 * courses and hides their top behind a beam.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

// Hangs a panel at either side of the window, each a grid of 20 steps across and 5 bands down.
// Step 0 stays at the outer edge, and a row's share of the width shortens the cloth towards that
// edge, so tied cloth draws back to the wall. cloth.foot is negative.
void HangCloth(Shape& shape, const Cloth& cloth) {
  constexpr int folds = 5, inFold = 4;
  constexpr float near = 0.11f, deep = 0.08f, beforeSill = 0.12f;
  // The first number is the fraction of the way down. Tied cloth with wide 0.5 keeps 0.36 of it,
  // or 0.18, between 0.6 and 0.68, and spreads again to 0.35 at the foot.
  const std::array<Vector2, 6> rows = {// height, and how much of its width is left
                                       {{0, 1},
                                        {0.3f, cloth.isTied ? 0.92f : 1},
                                        {0.6f, cloth.isTied ? 0.36f : 1},
                                        {0.68f, cloth.isTied ? 0.36f : 1},
                                        {0.94f, cloth.isTied ? 0.66f : 1.03f},
                                        {1, cloth.isTied ? 0.7f : 1.04f}}};
  for (float side : {-1.f, 1.f}) {
    Shape panel;
    auto At = [&](int step, const Vector2& row) {
      // The cloth moves out by beforeSill over the first 0.6 of its height. For a foot of -2.3
      // that ends at -1.38, above the sill at -1.72. The cosine adds 0, 0.04, 0.08 and 0.04 over
      // the four steps of a fold and is back at 0 where the next fold begins.
      const float outer = kHalf + kBeside, share = float(step) / (inFold * folds);
      return Vector3{side * (outer - cloth.wide * row.y * share), cloth.foot * row.x,
                     near + beforeSill * std::min(row.x / 0.6f, 1.f) +
                         deep * (0.5f - 0.5f * std::cos(6.2832f * float(step) / inFold))};
    };
    for (int step = 0; step < inFold * folds; ++step)
      for (size_t i = 1; i < rows.size(); ++i) {
        // Only the lowest band, from 0.94 to 1 of the height, can be a hem. Without one it keeps
        // the colour of its fold.
        const bool isHem = !cloth.hem.empty() && i + 1 == rows.size();
        panel.Of(isHem ? cloth.hem : step / inFold % 2 ? cloth.other : cloth.color);
        FaceToward(
            panel,
            {At(step, rows[i]), At(step + 1, rows[i]), At(step + 1, rows[i - 1]), At(step, rows[i - 1])},
            {0, 0, 1});
      }
    SmoothNormals(panel, 80);
    // Has to follow SmoothNormals, as it bends the normals found there. A larger x makes the folds
    // contrast more, and the fixed y turns the whole cloth somewhat upwards.
    for (Part& part : panel.parts)
      for (Vertex& corner : part.corners)
        corner.normal = Vector3(1.4f * corner.normal.x, 0.5f, corner.normal.z).Normalized();
    shape.Add(panel);
    // The band sits at the narrowest part of the cloth. It reaches 0.2 in from the outer edge,
    // just past the 0.18 of tied cloth that is 0.5 wide, and out to z 0.34, before folds that end
    // at 0.31. min and max are needed because the two ends change places on the left side.
    if (cloth.isTied)
      Board(shape, kGold, std::min(side * (kHalf + kBeside + 0.02f), side * (kHalf + kBeside - 0.2f)),
            std::max(side * (kHalf + kBeside + 0.02f), side * (kHalf + kBeside - 0.2f)), 0.66f * cloth.foot,
            0.61f * cloth.foot, near, near + beforeSill + deep + 0.03f);
  }
}

void Rail(Shape& shape, std::string_view color, std::string_view ends, float thick) {
  // Ends 0.08 past the outer edge of the curtains, so the balls of radius 0.07 stay clear of the
  // cloth.
  constexpr float end = kHalf + kBeside + 0.08f;
  shape.Of(color).Beam({-end, 0.03f, 0.16f}, {end, 0.03f, 0.16f}, thick, thick);
  for (float side : {-end, end}) shape.Of(ends).Ball({side, 0.03f, 0.16f}, {0.07f, 0.07f, 0.07f}, 8);
}

// Cloth in bows over the window.
void Swags(Shape& shape, std::string_view color, std::string_view rim, int count, float deep, float half) {
  for (int i = 0; i < count; ++i) {
    // With half 0.9 and count 3 the bows start at -0.9, -0.3 and 0.3, each 0.6 wide. A count of 0
    // draws nothing and never gets to the division.
    const float left = half * (2 * float(i) / float(count) - 1), wide = 2 * half / float(count);
    constexpr int steps = 8;
    // A parabola: x goes from -1 to 1 over a bow, so 1 - x * x is 0 at both ends and 1 in the
    // middle. The cloth hangs at -0.04 where bows meet and lower by deep halfway between.
    auto Low = [&](int step, float more) {
      const float x = float(step) / steps * 2 - 1;
      return Vector3{left + wide * float(step) / steps, 0.06f - 0.1f - (deep + more) * (1 - x * x), 0.26f};
    };
    for (int step = 0; step < steps; ++step) {
      const Vector3 a = Low(step, 0), b = Low(step + 1, 0);
      shape.Of(color);
      FaceToward(shape, {a, b, {b.x, 0.08f, 0.23f}, {a.x, 0.08f, 0.23f}}, {0, 0, 1});
      shape.Of(rim);
      // more counts fully in the middle of a bow and not at all at its ends. The fixed 0.02 keeps
      // the rim from running out there, so it grows from 0.02 to 0.08.
      FaceToward(shape,
                 {Low(step, 0.06f) - Vector3{0, 0.02f, 0}, Low(step + 1, 0.06f) - Vector3{0, 0.02f, 0}, b, a},
                 {0, 0.2f, 1});
    }
  }
}

// Wood and paper, as high as the window or down to the floor.
void Screens(Shape& shape, std::string_view wood, float foot) {
  constexpr float wide = 0.56f, rim = 0.05f;
  for (float side : {-1.f, 1.f}) {
    const float middle = side * (kHalf + 0.06f), left = middle - wide / 2, right = middle + wide / 2;
    Board(shape, kPaper, left, right, foot, 0, 0.1f, 0.13f, 0.005f);
    // Uprights at both edges and in the middle. They come out to z 0.17 and the crossbars only to
    // 0.165, so their fronts do not share a plane where they cross.
    for (float x : {left, (left + right) / 2 - rim / 2, right - rim})
      Board(shape, wood, x, x + rim, foot, 0, 0.11f, 0.17f, 0.008f);
    // foot is negative, and the quotient is cut to a whole number: -1.72 gives 4 rows, -2.3 gives
    // 5. The minimum of 2 also keeps the division by rows below from meeting a 0.
    const int rows = std::max(2, int(-foot / 0.42f));
    for (int row = 0; row <= rows; ++row) {
      const float y = foot * float(row) / float(rows);
      // A bar hangs below its y. The last y is foot itself, so max lifts that bar to stand on foot
      // instead of ending 0.05 below it.
      Board(shape, wood, left, right, std::max(y - rim, foot), std::max(y - rim, foot) + rim, 0.11f, 0.165f,
            0.008f);
    }
  }
  Board(shape, wood, -kHalf - 0.5f, kHalf + 0.5f, 0, 0.1f, 0, 0.2f);
}

void Louvres(Shape& shape, std::string_view color, std::string_view rim) {
  constexpr float wide = 0.44f, top = -0.2f;
  for (float side : {-1.f, 1.f}) {
    const float middle = side * (kHalf + wide / 2 + 0.1f), left = middle - wide / 2,
                right = middle + wide / 2;
    Board(shape, rim, left, right, kSill, top, 0.02f, 0.07f);
    // Slats are 0.085 high with gaps of 0.04. The last one starts below -0.3, so its upper edge
    // stays under the panel's top at -0.2. From -1.66 upwards this makes 11 slats, the last at
    // -0.41.
    for (float low = kSill + 0.06f; low < top - 0.1f; low += 0.125f)
      Board(shape, color, left + 0.05f, right - 0.05f, low, low + 0.085f, 0.04f, 0.1f, 0.012f);
  }
}

// Slats of 0.07 with gaps of 0.02, from y 0 downwards. One that starts above -deep is drawn whole,
// so the lowest can pass it: deep 0.2 gives three, ending at -0.25. A deep of 0 gives none.
void Slats(Shape& shape, std::string_view color, float deep, float half) {
  for (float y = 0; y > -deep; y -= 0.09f)
    Board(shape, color, -half, half, y - 0.07f, y, 0.12f, 0.17f, 0.01f);
}

void Valance(Shape& shape, std::string_view color, std::string_view other, std::string_view rim) {
  constexpr float half = kHalf + 0.05f, deep = 0.5f, hem = 0.06f, near = 0.1f;
  constexpr int folds = 14;
  Shape cloth;
  for (int i = 0; i < folds; ++i) {
    const float left = half * (2 * float(i) / folds - 1), right = left + 2 * half / folds,
                middle = (left + right) / 2;
    // Folds are painted: deep ones would end in steps for whoever sees them from the side.
    for (const auto& [from, to] : {std::pair{left, middle}, {middle, right}}) {
      // The cloth, then a strip of rim below it over the same x, so that the rim follows the
      // folds.
      for (const auto& [tone, low, high] :
           {std::tuple{i % 2 ? other : color, -deep, 0.f}, {rim, -deep - hem, -deep}}) {
        // A new Shape for each face, so that parts[0] holds the corners of this face alone.
        Shape part;
        FrontFace(part.Of(tone), {from, low}, {to, high}, near);
        // Corners on the middle line keep their colour and those at the edges of the fold get
        // darker, so the blend between them looks round. The comparison is exact and relies on
        // FrontFace keeping the x it is given.
        for (Vertex& corner : part.parts[0].corners)
          if (corner.position.x != middle) corner.color = corner.color * Color{0.84f, 0.82f, 0.82f, 1};
        cloth.Add(part);
      }
    }
  }
  shape.Add(cloth);
  shape.Of(furniture::kOak).Beam({-half - 0.05f, 0.02f, near}, {half + 0.05f, 0.02f, near}, 0.05f, 0.05f);
}

// A mirror in a golden frame, its top round.
Shape GiltMirror(float half, float high) {
  constexpr float glass = 0.4f, rim = 0.55f;
  Shape oval, mirror;
  oval.Add(furniture::Glazed(furniture::RoundMirror(glass)));
  TurnAhead(oval, kGold, {},
            {{rim, 0}, {rim, 0.05f}, {0.52f, 0.085f}, {0.48f, 0.06f}, {0.45f, 0.085f}, {glass, 0.065f}}, 36);
  // The oval is made as a circle of radius 0.55 and stretched here: half 0.66 scales x by 1.2,
  // while the depth stays as it is. The shell is added later, so its balls are not stretched.
  mirror.Add(oval, engine::Placement({}, {}, {half / rim, high / rim, 1}));
  for (float x : {-2.f, -1.f, 0.f, 1.f, 2.f}) {  // a shell on top
    // The middle ball is the largest. The others sink with the square of x, by 0.018 beside it and
    // 0.072 at the ends.
    const float size = x == 0 ? 0.085f : 0.065f;
    mirror.Of(kGold).Ball({x * 0.085f, high + 0.05f - 0.018f * x * x, 0.05f},
                          {size * 0.8f, size * 1.3f, 0.05f}, 12);
  }
  return mirror;
}

// They go on where another wall of bricks begins beside it.
void LayBricks(Shape& wall, const engine::Rect& area, const engine::Rect& window) {
  // Three bricks fill a bay. In odd rows they are whole, in even rows half a brick stands at each
  // end, and the halves of two neighbouring bays make one brick.
  constexpr float high = 0.1f, wide = kSignatureBay / 3, joint = 0.012f, mortar = 0.045f, face = 0.058f;
  constexpr std::array<std::string_view, 5> tones = {"#A85F48", "#985240", "#B56F53", "#A0573F", "#8B4B3A"};
  auto Lay = [&](std::string_view color, float left, float right, float low, float top, float z) {
    Flat(wall, color, {{left, low}, {right, low}, {right, top}, {left, top}}, z);
  };
  const float end = area.x + area.width, windowEnd = window.x + window.width;
  // Rounds to whole courses, which can stop short of the area or pass it. BrickWall asks for 2.17
  // and gets 22 courses, 2.2 high, with the extra 0.03 behind its beam.
  const int rows = int(std::lround(area.height / high));
  for (int row = 0; row < rows; ++row) {
    const float low = area.y + high * float(row), top = low + high;
    std::vector<std::pair<float, float>> runs = {{area.x, end}};
    // A course that meets the window only in part is still opened over its full height.
    if (top > window.y && low < window.y + window.height) runs = {{area.x, window.x}, {windowEnd, end}};
    for (const auto& [from, to] : runs) {
      Lay("#C2AE9A", from, to, low, top, mortar);
      int brick = 0;
      // Both runs count from area.x, not from their own start, so joints and tones carry on across
      // the window as if it were not there. Bricks are cut to the run, and those wholly before it
      // are skipped. Stopping at to - joint keeps rounding from adding a sliver at the end.
      for (float x = area.x - (row % 2 ? 0 : wide / 2); x < to - joint; x += wide, ++brick) {
        const float left = std::max(x + joint / 2, from), right = std::min(x + wide - joint / 2, to);
        if (right <= left) continue;
        // brick % 3 gives brick 3 the tone of brick 0. In the even rows of a bay these are the two
        // halves at its ends, so they match where bays meet.
        const float tone = Noise::Random(unsigned(row * 31 + brick % 3), 8);
        // With 4.99 rather than 5, even a tone of 1 stays at index 4, the last.
        Lay(tones[size_t(tone * 4.99f)], left, right, low + joint, top, face);
      }
    }
  }
}

// From an old fairground, with its bulbs lit.
Shape LitArrow() {
  constexpr float half = 0.78f, neck = 0.06f, shaft = 0.18f, head = 0.48f, rim = 0.07f;
  Shape art;
  // inset moves the edges inwards, and the second, smaller arrow leaves a rim of the first.
  // Slanted sides need a longer way along the axes for a rim of similar width, hence 1.7: the tip
  // goes from 0.78 to 0.661.
  auto Arrow = [&](std::string_view color, float inset, float ahead) {
    art.Of(color).Prism({{-half + inset, -shaft + inset},
                         {neck + inset, -shaft + inset},
                         {neck + inset, shaft - inset},
                         {-half + inset, shaft - inset}},
                        0, ahead);
    art.Prism(
        {{neck + inset, -head + 1.7f * inset}, {half - 1.7f * inset, 0}, {neck + inset, head - 1.7f * inset}},
        0, ahead);
  };
  Arrow(furniture::kYellow, 0, 0.12f);
  Arrow(furniture::kTeal, rim, 0.13f);
  auto Light = [&](float x, float y) {
    Shape bulb;
    bulb.Of(kGlow).Ball({x, y, 0.15f}, {0.06f, 0.06f, 0.05f}, 12);
    // Little of the ball's own normal is left. Nearly all point up and a bit ahead, so the bulb is
    // shaded almost evenly, as if it glowed.
    for (Vertex& corner : bulb.parts[0].corners)
      corner.normal = (corner.normal * 0.3f + Vector3{0, 1, 0.4f}).Normalized();
    art.Add(bulb);
  };
  // Five along the shaft from x -0.62 to 0.34, then two in the wings of the head and one near its
  // tip.
  for (int i = 0; i < 5; ++i) Light(-0.62f + 0.24f * float(i), 0);
  for (const float side : {-1.f, 1.f}) Light(0.2f, 0.2f * side);
  Light(0.54f, 0);
  return art;
}

namespace {

// Below a beam of steel.
Shape BrickWall(float half, const engine::Rect& window) {
  constexpr float foot = -2.33f, beam = 0.22f, top = 0.06f, near = 0.17f, flange = 0.045f;
  Shape wall;
  LayBricks(wall, {-half, foot, 2 * half, top - beam - foot}, window);
  Board(wall, kInk, -half, half, top - beam, top, 0, near - 0.06f, 0);
  // The flanges come out to z 0.17 and the plate between them only to 0.11, which gives the beam
  // its profile.
  for (float y : {top - beam, top - flange}) Board(wall, "#5B666C", -half, half, y, y + flange, 0, near, 0);
  wall.Of(kSteel).Ball({0, top - beam / 2, near - 0.055f}, {0.035f, 0.035f, 0.025f}, 8);
  return wall;
}

}  // namespace

Shape BrickBay() {
  // Exactly one bay wide, which the brick pattern needs to go on in the next bay.
  return BrickWall(kSignatureBay / 2, {});
}

Shape BricksAroundWindow() {
  constexpr float trim = 0.07f;
  // The height of 1.52 puts the upper edge of the opening at -0.2. As LayBricks opens whole
  // courses, the gap really goes from -1.73 to -0.13, where the beam covers its end.
  Shape wall = BrickWall(kHalf + kSignatureFrame, {-kHalf - trim, kSill, 2 * (kHalf + trim), -kSill - 0.2f});
  Slats(wall, "#5B666C", 0.27f);
  return wall;
}

// Like a round window with the garden behind it.
Shape MoonWindow() {
  Shape moon;
  TurnAhead(moon, furniture::kOak, {}, {{0.62f, 0}, {0.62f, 0.09f}, {0.52f, 0.09f}, {0.52f, 0.04f}}, 32);
  // Slightly larger than the ring's opening of 0.52, so no gap shows around it.
  Disc(moon, "#FFF3D2", {0, 0, 0.03f}, 0.54f, 32);
  for (const auto& [x, lean, color] :
       {std::tuple{-0.2f, 0.06f, kLeaf}, {-0.02f, 0.02f, kFreshLeaf}, {0.18f, -0.05f, kLeaf}}) {
    // Half the chord at x in a circle of radius 0.5, so stems end near the ring: x -0.2 gives
    // 0.458. They lean towards the middle, which keeps the upper ends inside.
    const float reach = std::sqrt(0.5f * 0.5f - x * x);
    moon.Of(color).Beam({x, -reach, 0.05f}, {x + lean, reach, 0.05f}, 0.05f, 0.02f);
    // The furthest leaf corner is about 0.57 from the middle, past the ring's inner edge. At z
    // 0.064 it is hidden in the ring, which comes out to 0.09.
    for (float y : {-0.22f, 0.04f, 0.27f})
      Flat(moon, color,
           {{x + 0.02f, y}, {x + 0.14f, y + 0.03f}, {x + 0.24f, y + 0.12f}, {x + 0.1f, y + 0.1f}}, 0.064f);
  }
  return moon;
}

Shape Scroll() {
  Shape scroll;
  Board(scroll, kPaper, -0.22f, 0.22f, -0.62f, 0.5f, 0, 0.02f, 0.004f);
  Flat(scroll, furniture::kPaleCoral, {{-0.22f, 0.3f}, {0.22f, 0.3f}, {0.22f, 0.5f}, {-0.22f, 0.5f}}, 0.022f);
  Flat(scroll, furniture::kPaleCoral, {{-0.22f, -0.62f}, {0.22f, -0.62f}, {0.22f, -0.46f}, {-0.22f, -0.46f}},
       0.022f);
  for (float y : {-0.64f, 0.52f}) scroll.Of(kInk).Beam({-0.28f, y, 0.03f}, {0.28f, y, 0.03f}, 0.05f, 0.05f);
  Disc(scroll, "#D8493F", {0.02f, 0.06f, 0.024f}, 0.11f);
  Flat(scroll, "#6F7C82",
       {{-0.17f, -0.36f}, {0.17f, -0.36f}, {0.08f, -0.14f}, {-0.02f, -0.22f}, {-0.08f, -0.1f}}, 0.025f);
  return scroll;
}

// Cypresses on warm hills, in a niche of terracotta.
Shape HillsInArch() {
  constexpr float half = 0.78f, foot = -0.6f, spring = 0.1f;
  Shape art;
  // Runs along the foot and back over the arch from right to left. With inset 0 the arch is half
  // an ellipse, 0.78 by 0.66, that rises from y 0.1 to 0.76.
  auto Arch = [&](float inset) {
    std::vector<Vector2> outline{{-half + inset, foot + inset}, {half - inset, foot + inset}};
    for (int i = 0; i <= 12; ++i) {
      const float angle = 3.1416f * float(i) / 12;
      outline.emplace_back((half - inset) * std::cos(angle), spring + (0.66f - inset) * std::sin(angle));
    }
    return outline;
  };
  art.Of(kClay).Prism(Arch(0), 0, 0.08f);
  // This inset puts the inner edges at x 0.66 and y -0.48, and the hills below repeat these
  // numbers. Change one and the others must follow.
  Flat(art, "#FBD9A0", Arch(0.12f), 0.082f);
  Disc(art, "#FFF1C4", {0.22f, 0.32f, 0.084f}, 0.14f);
  Flat(art, "#D9A55C",
       {{-0.66f, -0.48f}, {0.66f, -0.48f}, {0.66f, 0.1f}, {0.3f, 0.16f}, {-0.2f, -0.02f}, {-0.66f, 0.12f}},
       0.086f);
  Flat(art, "#93A552", {{-0.66f, -0.48f}, {0.66f, -0.48f}, {0.66f, -0.2f}, {0.1f, -0.08f}, {-0.66f, -0.26f}},
       0.088f);
  for (const auto& [x, low, high] :
       {std::tuple{-0.42f, -0.2f, 0.36f}, {-0.27f, -0.18f, 0.22f}, {0.36f, -0.16f, 0.2f}})
    Flat(
        art, "#3F6B45",
        {{x - 0.03f, low}, {x + 0.03f, low}, {x + 0.065f, low + 0.14f}, {x, high}, {x - 0.065f, low + 0.14f}},
        0.09f);
  Board(art, kClay, -half - 0.08f, half + 0.08f, foot - 0.07f, foot + 0.02f, 0, 0.2f);
  return art;
}

Shape SailingPicture() {
  Shape art;
  AddFrame(art, kPaper, 0.84f, 0.54f, 0.07f);
  // The lower corners come first, then nine points from right to left, so the outline does not
  // cross itself. Points with an odd i are 0.035 higher and make the waves.
  auto Sea = [&](std::string_view color, float top, float z) {
    std::vector<Vector2> water{{-0.76f, -0.46f}, {0.76f, -0.46f}};
    for (int i = 8; i >= 0; --i) water.emplace_back(-0.76f + 0.19f * float(i), top + (i % 2 ? 0.035f : 0));
    Flat(art, color, water, z);
  };
  Flat(art, "#BFE7F7", {{-0.76f, -0.46f}, {0.76f, -0.46f}, {0.76f, 0.46f}, {-0.76f, 0.46f}}, 0.054f);
  Disc(art, kLemon, {0.48f, 0.24f, 0.056f}, 0.12f);
  Sea("#4FA6D8", -0.08f, 0.058f);
  Flat(art, kPaper, {{-0.26f, -0.06f}, {-0.02f, -0.06f}, {-0.02f, 0.4f}}, 0.06f);
  Flat(art, "#F2836B", {{0.02f, -0.06f}, {0.28f, -0.06f}, {0.02f, 0.3f}}, 0.06f);
  Flat(art, "#2F5D8A", {{-0.2f, -0.2f}, {0.22f, -0.2f}, {0.34f, -0.09f}, {-0.32f, -0.09f}}, 0.062f);
  Sea("#2F7FB8", -0.24f, 0.064f);
  return art;
}

// Knots and tassels below a branch.
Shape WovenSun() {
  Shape art;
  furniture::Rods(art, furniture::kOak, {{-0.8f, 0.44f, 0.05f}, {0.8f, 0.5f, 0.05f}}, 0.06f);
  constexpr std::array<std::string_view, 4> threads = {furniture::kCream, furniture::kCoral,
                                                       furniture::kYellow, furniture::kTeal};
  constexpr int count = 20;
  for (int i = 0; i < count; ++i) {
    // The lower end follows the square of x, from about -0.5 in the middle to 0.05 at the
    // outermost strands.
    const float x = -0.7f + 1.4f * (float(i) + 0.5f) / count, half = 0.7f / count,
                low = -0.5f + 0.62f * std::abs(x) * std::abs(x) / 0.5f;
    // Bands are quarters of a strand's own length, so they bend along with the lower edge.
    for (int band = 0; band < 4; ++band) {
      const float top = engine::Lerp(0.46f, low, float(band) / 4),
                  foot = engine::Lerp(0.46f, low, float(band + 1) / 4);
      // The right side is narrower, which leaves a gap to the next strand, and neighbours differ
      // by 0.01 in depth.
      Flat(art, threads[size_t(band) % 4],
           {{x - half, foot}, {x + half * 0.7f, foot}, {x + half * 0.7f, top}, {x - half, top}},
           0.05f + 0.01f * float(i % 2));
    }
    art.Of(furniture::kCream).Ball({x, low - 0.03f, 0.06f}, {0.03f, 0.06f, 0.03f}, 6);
  }
  return art;
}

// A tree of green tiles.
Shape TilePicture() {
  constexpr float half = 0.8f, high = 0.5f, rim = 0.08f;
  constexpr int columns = 8, rows = 5;
  constexpr float wide = 2 * (half - rim) / columns, tall = 2 * (high - rim) / rows;
  // One character for a tile, the top row first. Strings need at least as many characters as there
  // are columns, as they are read by index. A character without a case below takes the background
  // colour.
  constexpr std::array<const char*, 5> tree = {"..gggg..", ".gyggyg.", ".gggggg.", "...bb...", "ooobbooo"};
  Shape art;
  Board(art, furniture::kOak, -half, half, -high, high, 0, 0.06f);
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const char kind = tree[size_t(row)][column];
      // Rows count downwards: row 0 has its lower edge at 0.42 - 0.168 = 0.252.
      const float x = -half + rim + wide * float(column), y = high - rim - tall * float(row + 1);
      Board(art,
            kind == 'g'   ? ((row + column) % 2 ? "#3F8F6A" : "#57A67C")
            : kind == 'y' ? "#E8B84A"
            : kind == 'b' ? "#8A5A38"
            : kind == 'o' ? "#C8743C"
                          : "#F1E2BC",
            x + 0.008f, x + wide - 0.008f, y + 0.008f, y + tall - 0.008f, 0.05f, 0.085f, 0.012f);
    }
  return art;
}

Shape Landscape(std::string_view rim,
                const std::array<std::string_view, 4>& colors) {  // sky, sun, hills, meadow
  Shape art;
  AddFrame(art, rim, 0.84f, 0.54f);
  // The frame leaves 0.76 by 0.46 inside, so 0.02 of its paper shows around the picture.
  Flat(art, colors[0], {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, 0.44f}, {-0.74f, 0.44f}}, 0.054f);
  // Sinks behind the hills: its lowest point is at -0.08, while their edge at that x is near
  // -0.03.
  Disc(art, colors[1], {0.26f, 0.12f, 0.056f}, 0.2f);
  Flat(art, colors[2],
       {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, 0}, {0.36f, -0.08f}, {-0.22f, 0.2f}, {-0.74f, -0.06f}},
       0.058f);
  Flat(art, colors[3],
       {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, -0.2f}, {0.3f, -0.08f}, {-0.3f, -0.26f}, {-0.74f, -0.2f}},
       0.06f);
  return art;
}

Shape Sunburst(std::string_view rays, std::string_view other, std::string_view face) {
  Shape art;
  constexpr int count = 16;
  for (int i = 0; i < count; ++i) {
    // Long and short rays alternate. count has to stay even, or two long ones would stand side by
    // side where the circle closes.
    const float angle = 6.2832f * float(i) / count, far = i % 2 ? 0.44f : 0.58f;
    art.Of(i % 2 ? other : rays)
        .Beam({0.2f * std::cos(angle), 0.2f * std::sin(angle), 0.04f},
              {far * std::cos(angle), far * std::sin(angle), 0.04f}, 0.055f, 0.04f);
    art.Of(rays).Ball({far * std::cos(angle), far * std::sin(angle), 0.04f}, {0.05f, 0.05f, 0.03f}, 8);
  }
  Disc(art, rays, {0, 0, 0.066f}, 0.27f);
  Disc(art, face, {0, 0, 0.07f}, 0.22f);
  // Two hands like those of a clock, a long one straight up and a shorter one to the right.
  art.Of(kInk).Beam({0, 0, 0.08f}, {0, 0.16f, 0.08f}, 0.03f, 0.01f);
  art.Beam({0, 0, 0.08f}, {0.11f, 0.04f, 0.08f}, 0.03f, 0.01f);
  return art;
}

Shape Abstract() {
  Shape art;
  AddFrame(art, kInk, 0.84f, 0.54f, 0.05f);
  Flat(art, "#F0B23C", {{-0.6f, -0.36f}, {-0.06f, -0.36f}, {-0.06f, 0.3f}, {-0.6f, 0.3f}}, 0.056f);
  Disc(art, "#2F6F92", {0.12f, 0.04f, 0.058f}, 0.3f);
  Flat(art, "#E8604F", {{0.3f, -0.38f}, {0.62f, -0.38f}, {0.62f, 0.36f}}, 0.06f);
  // Crosses the three other forms, so it needs the largest z.
  Flat(art, kInk, {{-0.66f, -0.12f}, {0.66f, -0.2f}, {0.66f, -0.16f}, {-0.66f, -0.08f}}, 0.062f);
  return art;
}

// One stroke of the brush.
Shape InkCircle() {
  Shape art;
  AddFrame(art, furniture::kOak, 0.64f, 0.54f, 0.05f);
  constexpr int parts = 26;
  for (int i = 0; i < parts; ++i) {
    // share goes from 0 to 1 along the stroke. The angle covers 5.7 of a full 6.28, which leaves
    // the ring open, and half the width shrinks from 0.066 to 0.011. Neighbouring pieces compute
    // their common edge from the same step, so no crack opens.
    auto At = [&](int step, float side) {
      const float share = float(step) / parts, angle = 1.2f + 5.7f * share, thick = 0.055f * (1.2f - share);
      return Vector2{(0.29f + side * thick) * std::cos(angle), (0.29f + side * thick) * std::sin(angle)};
    };
    Flat(art, kInk, {At(i, -1), At(i + 1, -1), At(i + 1, 1), At(i, 1)}, 0.056f);
  }
  return art;
}

Shape Antlers() {
  Shape art;
  TurnAhead(art, "#7A4E30", {0, -0.16f, 0}, {{0.26f, 0}, {0.24f, 0.06f}, {0, 0.06f}}, 8);
  for (float side : {-1.f, 1.f}) {
    furniture::Rods(art, furniture::kCream,
                    {{side * 0.05f, -0.1f, 0.1f},
                     {side * 0.3f, 0.06f, 0.2f},
                     {side * 0.52f, 0.24f, 0.2f},
                     {side * 0.5f, 0.52f, 0.16f}},
                    0.06f);
    // Both tines start at inner points of the rod above, so moving one of those means moving the
    // tine too.
    furniture::Rods(art, furniture::kCream, {{side * 0.3f, 0.06f, 0.2f}, {side * 0.26f, 0.34f, 0.2f}}, 0.05f);
    furniture::Rods(art, furniture::kCream, {{side * 0.52f, 0.24f, 0.2f}, {side * 0.74f, 0.4f, 0.18f}},
                    0.05f);
  }
  return art;
}

// Between two candles.
Shape OnMantel(const Shape& middle, std::string_view holders) {
  constexpr float away = 0.72f, high = 0.18f;
  constexpr int sides = 8;
  // The copy keeps its coordinates, so middle should already stand on y 0 and fit between the
  // holders.
  Shape things = middle;
  for (float x : {-away, away}) {
    Turn(things, holders, {x, 0, 0.12f}, {{0.075f, 0}, {0.03f, 0.05f}, {0.025f, high}, {0.06f, high + 0.03f}},
         sides);
    AddCandle(things, {x, high + 0.03f, 0.12f}, 0.2f, 0.04f);
  }
  return things;
}

Shape Vases(const std::array<std::string_view, 3>& colors) {
  Shape vases;
  const std::array<Vector2, 3> sizes = {{{-0.24f, 0.42f}, {0.04f, 0.58f}, {0.28f, 0.34f}}};
  for (size_t i = 0; i < 3; ++i) {
    const float high = sizes[i].y;
    // After the mouth the profile returns to the axis a little lower, at 0.94 of the height, which
    // closes the vase with a hollow.
    Turn(vases, colors[i], {sizes[i].x, 0, 0.13f},
         {{0.07f, 0}, {0.125f, high * 0.36f}, {0.05f, high * 0.8f}, {0.075f, high}, {0, high * 0.94f}}, 16);
  }
  return furniture::Glazed(vases);
}

Shape Plates(const std::array<std::string_view, 3>& colors) {
  Shape plates;
  for (int i = 0; i < 3; ++i) {
    const Vector3 middle{-0.42f + 0.42f * float(i), 0.22f + (i == 1 ? 0.05f : 0), 0.05f};
    const float wide = i == 1 ? 0.27f : 0.21f;
    Disc(plates, colors[size_t(i)], middle, wide);
    Disc(plates, kPaper, middle + Vector3{0, 0, 0.008f}, wide * 0.72f);
    // Takes the colour of the next plate, and % 3 leads the last one back to colors[0].
    Disc(plates, colors[size_t(i + 1) % 3], middle + Vector3{0, 0, 0.014f}, wide * 0.42f, 8);
  }
  return furniture::Glazed(plates);
}

Shape ShipModel() {
  Shape ship;
  // Starts 0.01 below the top of the stand, so no gap shows between them.
  ship.Of("#2F5D8A").Prism({{-0.3f, 0.06f}, {0.26f, 0.06f}, {0.42f, 0.2f}, {-0.38f, 0.2f}}, 0.06f, 0.2f);
  Board(ship, furniture::kOak, -0.2f, 0.2f, 0, 0.07f, 0.07f, 0.19f, 0.01f);
  ship.Of(furniture::kOak).Beam({0, 0.18f, 0.13f}, {0, 0.86f, 0.13f}, 0.03f, 0.03f);
  Flat(ship, kPaper, {{-0.34f, 0.26f}, {-0.03f, 0.26f}, {-0.03f, 0.8f}}, 0.14f);
  Flat(ship, "#F2836B", {{0.03f, 0.26f}, {0.36f, 0.26f}, {0.03f, 0.7f}}, 0.14f);
  return ship;
}

}  // namespace content::signatures
