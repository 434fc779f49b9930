// Games, prizes and days.
#include <fmt/format.h>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Models game pieces, hand gestures, charts, clocks, a ballot box and medals out of simple solids.
// Each builder adds coloured parts to the Model it is given and sets the angles of its Pose; it
// keeps nothing between calls. Shapes that repeat are made by a local lambda or a shared helper,
// which takes a side, a lean or a depth. The two constants at the end pair the builders with their
// names, and the medals get theirs from a loop.
void Cards(Model& m, Pose& pose) {
  // Hands back its own placement, so that the caller can lay more on the same card.
  auto Card = [&](const char* color, float lean, float z) {
    // Captures by copy because it outlives this call: references to lean and z would dangle once
    // Card returns. The pivot lies below the card's lower edge at -0.82, which fans the three
    // cards out like a held hand. The 0.14 between them is just enough: a coloured face ends at
    // 0.08, and the next card starts at 0.14 - 0.05 = 0.09.
    auto Put = [=](Solid solid) { return Moved(Turned(solid, {0, 0, lean}, {0, -1, 0}), {0, 0, z}); };
    m.Add(kPaper, Enamel, Put(Box({}, {0.56f, 0.82f, 0.05f}, 0.05f)));
    m.Add(color, Enamel, Put(Box({0, 0, 0.05f}, {0.46f, 0.72f, 0.03f}, 0.03f)));
    return Put;
  };
  Card(kTeal, 24, -0.14f);
  Card(kGold, 4, 0);
  auto Put = Card("#FFE9C4", -16, 0.14f);
  m.Add(kCoral, Enamel, Put(Plate(HouseSign(0.4f), 0.05f, 0.03f, 0.1f)));
  pose.turn = 20;
}

void Puzzle(Model& m, Pose& pose) {
  auto Piece = [&](const char* color, Vector2 at, float lean, float z) {
    // The tabs sit at 0.62, outside the edge at 0.5, and the notches at -0.4, inside it. With a
    // radius of 0.2 both still cross the edge, so tabs hold on by a neck and notches stay open.
    Solid piece =
        Join(Field({}, {0.5f, 0.5f}, 0.07f), Join(Circle({0, 0.62f}, 0.2f), Circle({0.62f, 0}, 0.2f)), 0.05f);
    piece = Cut(piece, Join(Circle({-0.4f, 0}, 0.2f), Circle({0, -0.4f}, 0.2f)), 0.04f);
    m.Add(color, Enamel, Moved(Turned(Plate(piece, 0.16f, 0.08f), {0, 0, lean}), {at, z}));
  };
  Piece(kGold, {0.42f, 0.44f}, 14, -0.1f);
  Piece(kPurple, {-0.44f, -0.42f}, -8, 0.12f);
  pose.turn = 22;
}

void AddThumb(Model& m, float turn, const char* sleeve) {
  // The whole hand turns with its sleeve. A half turn about z swaps left and right as well as up
  // and down but leaves depth alone, so the fingers still face the front.
  auto Put = [=](Solid solid) { return Turned(solid, {0, 0, turn}); };
  m.Add(kCream, Skin,
        Put(Join(Box({-0.06f, -0.24f, 0}, {0.34f, 0.48f, 0.28f}, 0.2f),
                 Join(Rod({-0.12f, 0, 0.04f}, {0, 0.46f, 0.04f}, 0.24f, 0.2f),
                      Rod({0, 0.46f, 0.04f}, {-0.04f, 0.88f, 0.02f}, 0.2f, 0.18f), 0.1f),
                 0.16f)));
  for (int i = 0; i < 4; ++i) {  // fingers, each shorter than the one above
    // The boxes are all one size and only move left into the palm: the right edge goes from 0.58
    // for the first to 0.475 for the last. At 0.25 tall and 0.24 apart they just overlap.
    const float y = 0.1f - 0.24f * float(i), out = 0.5f - 0.035f * float(i);
    m.Add(kCream, Skin, Put(Box({out - 0.26f, y, 0.16f}, {0.34f, 0.125f, 0.2f}, 0.12f)));
  }
  m.Add(sleeve, Enamel, Put(Box({-0.62f, -0.24f, 0}, {0.24f, 0.52f, 0.34f}, 0.1f)));
}

void ThumbUp(Model& m, Pose& pose) {
  AddThumb(m, 0, kTeal);
  pose.turn = 18;
}

void ThumbDown(Model& m, Pose& pose) {
  AddThumb(m, 180, kCoral);
  pose.turn = 18;
}

// Two hands that hold each other.
void Handshake(Model& m, Pose& pose) {
  // side is 1 or -1 and mirrors the arm. Only cuff and sleeve lean; the hand stays level, so that
  // the two hands still meet in the middle.
  auto Arm = [&](float side, const char* skin, const char* sleeve, float z) {
    auto Lean = [&](Solid solid) { return Turned(solid, {0, 0, -side * 16}, {side * 0.6f, -0.2f, 0}); };
    Solid hand = Join(Rod({side * 0.5f, -0.14f, z}, {side * 0.1f, 0.08f, z}, 0.34f),
                      Egg({-side * 0.08f, 0.1f, z}, {0.46f, 0.4f, 0.27f}), 0.1f);
    // Only the left hand gets fingers. They start at z 0.16 and come forward to 0.42, so they
    // close over the front of the other hand.
    if (side < 0)
      for (int i = 0; i < 4; ++i) {
        float x = 0.02f + 0.17f * float(i), low = -0.1f - 0.03f * float(i);
        hand = Join(hand, Rod({x, 0.38f - 0.05f * float(i), 0.16f}, {x, low, 0.42f}, 0.13f), 0.02f);
      }
    m.Add(skin, Skin, hand);
    m.Add(kPaper, Enamel, Lean(Box({side * 0.66f, -0.2f, z}, {0.1f, 0.42f, 0.38f}, 0.08f)));
    m.Add(sleeve, Enamel, Lean(Box({side * 0.94f, -0.2f, z}, {0.24f, 0.5f, 0.44f}, 0.1f)));
  };
  Arm(1, "#A56E48", kCoral, -0.04f);
  Arm(-1, "#FFD2A6", kTeal, 0.08f);
  pose = {.turn = 10, .pitch = 14};
}

// Two hands that are about to meet.
void Clapping(Model& m, Pose& pose) {
  auto Hand = [&](float side, const char* skin, const char* sleeve, float z) {
    auto Lean = [&](Solid solid) {
      // The hand is built upright around the origin, then turned, then moved. Moving first would
      // swing it around the origin instead.
      return Moved(Turned(solid, {0, 0, side * 24}), {side * 0.46f, -0.12f, z});
    };
    Solid hand = Box({0, -0.2f, 0}, {0.36f, 0.4f, 0.17f}, 0.16f);
    for (int i = 0; i < 4; ++i) {
      // The offset of 1.4 makes the second finger the longest: the tips come to 0.668, 0.748,
      // 0.732 and 0.652. The factor 1.16 below spreads them a little.
      const float x = -0.27f + 0.18f * float(i), up = 0.78f - 0.08f * std::abs(float(i) - 1.4f);
      hand = Join(hand, Rod({x, 0.1f, 0}, {1.16f * x, up, 0}, 0.115f, 0.1f), 0.02f);
    }
    // The minus puts the thumb on the inner side, towards the other hand.
    hand = Join(hand, Rod({-side * 0.2f, -0.3f, 0.1f}, {-side * 0.46f, 0.14f, 0.16f}, 0.14f, 0.12f), 0.06f);
    m.Add(skin, Skin, Lean(hand));
    m.Add(kPaper, Enamel, Lean(Box({0, -0.66f, 0}, {0.38f, 0.1f, 0.26f}, 0.08f)));
    m.Add(sleeve, Enamel, Lean(Box({0, -0.92f, 0}, {0.44f, 0.22f, 0.3f}, 0.1f)));
  };
  Hand(1, "#A56E48", kCoral, -0.12f);
  Hand(-1, "#FFD2A6", kTeal, 0.2f);
  for (float side : {-1.f, 0.f, 1.f})
    m.Add(kGold, Enamel,
          Rod({side * 0.22f, 1.02f - 0.06f * std::abs(side), 0},
              {side * 0.4f, 1.3f - 0.12f * std::abs(side), 0}, 0.07f));
  pose = {.turn = 6, .pitch = 8};
}

void Chart(Model& m, Pose& pose) {
  m.Add(kPurple, Enamel, Box({0, 0, -0.24f}, {1.1f, 1.02f, 0.1f}, 0.1f));
  m.Add(kPaper, Matte, Box({0, 0, -0.18f}, {0.98f, 0.9f, 0.08f}, 0.05f));
  const char* colors[] = {kBlue, kTeal, kGold};
  for (int i = 0; i < 3; ++i) {
    // This is half the bar's height. Lifting the middle by the same amount keeps each foot at
    // -0.74, while the tops climb from -0.26 to 0.54.
    float height = 0.24f + 0.2f * float(i);
    m.Add(colors[i], Enamel,
          Box({-0.56f + 0.54f * float(i), -0.74f + height, 0}, {0.19f, height, 0.16f}, 0.05f));
  }
  m.Add(kCoral, Enamel,
        Plate(Join(Stroke({{-0.74f, 0.02f}, {-0.2f, 0.36f}, {0.1f, 0.26f}, {0.5f, 0.62f}}, 0.075f),
                   Outline({{0.36f, 0.84f}, {0.82f, 0.9f}, {0.7f, 0.46f}}, 0.04f)),
              0.07f, 0.05f, 0.22f));
  pose.turn = 22;
}

void Calendar(Model& m, Pose& pose) {
  m.Add(kPaper, Matte, Box({0, -0.1f, 0}, {0.92f, 0.88f, 0.14f}, 0.09f));
  m.Add(kCoral, Enamel, Box({0, 0.6f, 0.02f}, {0.96f, 0.28f, 0.18f}, 0.09f));
  for (float x : {-0.46f, 0.46f}) m.Add(kSteel, Metal, Rod({x, 0.66f, 0.1f}, {x, 1, 0.1f}, 0.09f));
  // Two rows of four. Day 5 is the marked one: column 1 of the lower row, at x -0.19 and y -0.44.
  for (int i = 0; i < 8; ++i)
    m.Add(i == 5 ? kTeal : "#DCC9A9", Enamel,
          Plate(Field({-0.57f + 0.38f * float(i % 4), i < 4 ? -0.02f : -0.44f}, {0.13f, 0.13f}, 0.04f), 0.04f,
                0.02f, 0.14f));
  pose.turn = 24;
}

void Stopwatch(Model& m, Pose& pose) {
  // The cut starts at z 0.14 and the case ends at 0.24, which leaves a rim 0.1 high. The dial
  // below reaches 0.16 and is a little wider than the recess, so no gap shows around it.
  m.Add(kTeal, Enamel,
        Cut(Disc({0, -0.14f, 0}, 0.88f, 0.24f, 0.12f), Disc({0, -0.14f, 0.34f}, 0.68f, 0.2f, 0.02f), 0.02f));
  m.Add(kPaper, Matte, Disc({0, -0.14f, 0}, 0.7f, 0.16f, 0.02f));
  // The square's lower left corner is (0, -0.14), the middle of the dial, so exactly the upper
  // right quarter of the circle remains.
  m.Draw("#FFD98A", Meet(Circle({0, -0.14f}, 0.6f), Field({0.5f, 0.36f}, {0.5f, 0.5f})));
  m.Add(kCoral, Enamel,
        Join(Rod({0, -0.14f, 0.24f}, {0, 0.34f, 0.24f}, 0.06f), Ball({0, -0.14f, 0.24f}, 0.1f)));
  m.Add(kGold, Metal,
        Join(Rod({0, 0.74f, 0}, {0, 0.94f, 0}, 0.11f), Box({0, 1.02f, 0}, {0.24f, 0.1f, 0.16f}, 0.07f)));
  m.Add(kGold, Metal, Rod({0.58f, 0.56f, 0}, {0.72f, 0.7f, 0}, 0.1f));
  pose.turn = 22;
}

void Hourglass(Model& m, Pose& pose) {
  // Glass and sand share this shape. The two eggs stop 0.02 short of the middle, and the soft join
  // closes the neck.
  auto Bulbs = [](float wide) {
    return Join(Egg({0, -0.5f, 0}, {wide, 0.48f, wide}), Egg({0, 0.5f, 0}, {wide, 0.48f, wide}), 0.16f);
  };
  m.Add("#CDE9F5", Glass, Bulbs(0.52f));
  // The sand is the same form, 0.02 wider than the glass, kept only where the two boxes are: below
  // -0.5 and between 0.22 and 0.5.
  m.Add(kGold, Matte,
        Meet(Bulbs(0.54f), Join(Box({0, -0.9f, 0}, {1, 0.4f, 1}, 0), Box({0, 0.36f, 0}, {1, 0.14f, 1}, 0)),
             0.03f));
  for (float y : {-0.94f, 0.94f}) m.Add(kCoral, Enamel, Lathe(Field({0, y}, {0.72f, 0.12f}, 0.07f)));
  m.Add(kWood, Enamel, Around(Rod({0, -0.9f, 0.62f}, {0, 0.9f, 0.62f}, 0.07f), 3));
  pose = {.turn = 30, .pitch = 12};
}

void Ballot(Model& m, Pose& pose) {
  m.Add(kPaper, Matte, Turned(Box({0, 0.62f, 0}, {0.42f, 0.5f, 0.04f}, 0.03f), {0, 0, 6}));
  m.Draw(kTeal, CheckSign({0, 0.72f}, 0.5f));
  m.Add(kBlue, Enamel, Box({0, -0.42f, 0}, {0.86f, 0.58f, 0.6f}, 0.08f));
  // The slot is wider and deeper than the paper, whose foot at 0.12 stands inside the lid.
  m.Add("#55B4F5", Enamel,
        Cut(Box({0, 0.2f, 0}, {0.94f, 0.1f, 0.68f}, 0.06f), Box({0, 0.3f, 0}, {0.54f, 0.2f, 0.08f}, 0.02f)));
  m.Add(kPaper, Enamel, PuffyStar(0.38f, {0, -0.42f, 0.62f}, 0.4f));
  pose = {.turn = 28, .pitch = 18};
}

// Medals on a ribbon for the first three.
void AddPrize(Model& m, Pose& pose, int place) {
  // Indexed with place - 1, so place must be 1, 2 or 3.
  constexpr const char* metals[] = {kGold, "#D3DDE4", "#E29A6C"};
  for (float side : {-1.f, 1.f})
    m.Add(side < 0 ? kTeal : "#2CC4B5", Matte,
          Turned(Box({side * 0.3f, 0.72f, -0.06f}, {0.22f, 0.56f, 0.06f}, 0.03f), {0, 0, side * -22},
                 {side * 0.3f, 0.4f, 0}));
  m.Add(
      metals[place - 1], Metal,
      Cut(Disc({0, -0.3f, 0.04f}, 0.74f, 0.17f, 0.07f), Disc({0, -0.3f, 0.3f}, 0.56f, 0.17f, 0.02f), 0.02f));
  // The numerals share one height, from about 0.14 down to -0.6. Moved by -0.06 below, their
  // middle comes to about -0.29, next to the medal's centre at -0.3.
  Solid one = Join(Stroke({{-0.16f, 0}, {0.04f, 0.14f}, {0.04f, -0.6f}}, 0.085f),
                   Stroke({{-0.14f, -0.6f}, {0.22f, -0.6f}}, 0.08f));
  Solid two = Stroke(
      {{-0.2f, 0}, {-0.1f, 0.12f}, {0.1f, 0.12f}, {0.2f, 0}, {0.16f, -0.2f}, {-0.2f, -0.6f}, {0.24f, -0.6f}},
      0.08f);
  Solid three = Stroke({{-0.18f, 0.08f},
                        {0.02f, 0.14f},
                        {0.18f, 0.02f},
                        {0.14f, -0.14f},
                        {-0.04f, -0.22f},
                        {0.16f, -0.32f},
                        {0.2f, -0.48f},
                        {0.02f, -0.62f},
                        {-0.2f, -0.56f}},
                       0.08f);
  m.Add(kPaper, Enamel,
        Moved(Plate(place == 1   ? one
                    : place == 2 ? two
                                 : three,
                    0.12f, 0.03f),
              {0, -0.06f, 0.08f}));
  pose.turn = 20;
}

std::map<std::string, Things::Make> Prizes() {
  std::map<std::string, Things::Make> prizes;
  // place is captured by copy, so each builder keeps its own number after the loop has moved on.
  for (int place = 1; place <= 3; ++place)
    prizes[fmt::format("place_{}", place)] = [place](Model& m, Pose& pose) { AddPrize(m, pose, place); };
  return prizes;
}

const Things prizes{Prizes()};
const Things table{{{"cards", Cards},
                     {"puzzle", Puzzle},
                     {"thumbup", ThumbUp},
                     {"thumbdown", ThumbDown},
                     {"handshake", Handshake},
                     {"clapping", Clapping},
                     {"chart", Chart},
                     {"calendar", Calendar},
                     {"stopwatch", Stopwatch},
                     {"hourglass", Hourglass},
                     {"ballot", Ballot}}};

}  // namespace
}  // namespace content::things
