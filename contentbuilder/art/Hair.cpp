/*
 * Shapes hairstyles, head coverings and things worn on the head out of soft solids, and adds them
 * to a bust. Many styles start from the bust's own cap, join locks, eggs or balls to it, cut the
 * face or a parting free, and pass the result to AddHair, while coloured extras go straight to
 * b.model. Lock chains tapering rods from point to point; Tress lays a smooth curve and blends
 * many short strands along it. The bust is the one state that the functions share. In its space y
 * points up, z out of the face, and x to both sides from zero.
 */
#include "contentbuilder/art/Hair.h"

#include <algorithm>
#include <cmath>

namespace content {
namespace {

// Balls in rings about the head, one ring for each height, that leave the face free.
void AddCurls(Bust& b, int rows, float low, float away, float size) {
  // With low at 0.3 the rows lie at heights 0.98, 0.68, 0.38 and 0.08.
  for (int row = 0; row < rows; ++row)
    for (int i = 0; i < 11; ++i) {
      // Eleven steps of 0.571 make one full turn of about 6.28. The 0.3 for each row is about half
      // a step, so the balls of one row sit over the gaps of the next. The first row stays 0.4
      // from the middle to close the crown.
      float angle = float(i) * 0.571f + float(row) * 0.3f, high = 0.98f - low * float(row),
            out = row == 0 ? 0.4f : away;
      Vector3 at{std::sin(angle) * out, high, std::cos(angle) * out * 0.9f - 0.06f};
      // Only rows below 0.66 lose their front balls, so the upper ones still reach the forehead.
      if (at.z > 0.2f && high < 0.66f) continue;
      b.AddHair(Ball(at, size), Matte);
    }
}

// Needs at least one point, as the first one starts the solid. Thickness runs evenly from thick to
// end by the number of the point, not by the distance covered: four points from 0.2 to 0.1 get
// 0.2, 0.167, 0.133 and 0.1. Points set close together therefore taper faster.
Solid Lock(const std::vector<Vector3>& way, float thick, float end, float soft = 0.06f) {
  Solid lock = Ball(way[0], thick);
  for (size_t i = 1; i < way.size(); ++i) {
    auto Thick = [&](size_t at) { return thick + (end - thick) * float(at) / float(way.size() - 1); };
    // Both rods that meet in a point have the same thickness there, so no step shows at the joint.
    lock = Join(lock, Rod(way[i - 1], way[i], Thick(i - 1), Thick(i)), soft);
  }
  return lock;
}

struct Strand {  // a short piece of a tress
  Vector3 from, along;
  float share, shareEnd;  // of the whole that lies before its ends
};

// The first function gives the distance to the surface, below zero inside; the second gives a
// smaller tress that is good for one neighbourhood only. Both hold their own copy of the strands,
// so the solid does not depend on the caller's list.
Solid Tress(std::vector<Strand> strands, float thick) {
  constexpr float soft = 0.03f;
  auto Away = [thick](const Strand& strand, const Vector3& p) {
    const Vector3 away = p - strand.from;
    // The nearest point of the strand, as a share of its length kept between its ends. The strand
    // must not have zero length, for its square is the divisor.
    const float way = std::clamp(away.Dot(strand.along) / strand.along.Dot(strand.along), 0.f, 1.f);
    const Vector3 gap = away - strand.along * way;
    const float share = strand.share + (strand.shareEnd - strand.share) * way;
    // The radius is 0.62 of thick at the root, grows to about 0.82 a little past a third of the
    // way, and falls to 0.22 at the tip. So thick itself is never reached.
    return std::sqrt(gap.Dot(gap)) - thick * (0.62f + 1.1f * share - 1.5f * share * share);
  };
  return {[=](const Vector3& p) {
            // Only a start value, which must lie well above real distances so that the first
            // strand replaces it without any blending.
            float nearest = 9;
            for (const Strand& strand : strands) {
              // Two strands blend only while their distances differ by less than soft. Where they
              // are equal the surface swells by soft / 4, or 0.0075, which hides the joints
              // between strands.
              const float here = Away(strand, p), near = std::max(soft - std::abs(nearest - here), 0.f);
              nearest = std::min(nearest, here) - near * near / (4 * soft);
            }
            // The changing radius makes the value climb a little faster than a true distance
            // would. Scaling it down counters that and leaves the surface, where it is zero, in
            // its place.
            return 0.9f * nearest;
          },
          [=](const Vector3& at, float reach) {
            float nearest = 9;
            for (const Strand& strand : strands) nearest = std::min(nearest, Away(strand, at));
            // Within reach of the point, a strand can come nearer by about reach while the nearest
            // one moves off by as much, hence twice reach. Adding soft keeps those that could
            // still blend. The nearest strand itself passes the test, so the smaller tress is not
            // empty, and the strands stay in order, which matters since they are blended one after
            // another.
            std::vector<Strand> near;
            for (const Strand& strand : strands)
              if (Away(strand, at) < nearest + 2 * reach + soft) near.push_back(strand);
            return Tress(std::move(near), thick);
          }};
}

// Follows the points in one soft curve, thickest in its middle, and ends in a tip.
Solid Tress(const std::vector<Vector3>& way, float thick) {
  // Strands for each gap between two points: six points have five gaps, which makes 45 strands.
  constexpr int steps = 9;
  std::vector<Vector3> curve;
  for (size_t i = 0; i + 1 < way.size(); ++i) {
    // The neighbours on both sides set the direction of the curve at a point, so it passes from
    // one gap to the next without a kink. At the two ends, where one is lacking, the end point
    // stands in for it.
    const Vector3 &from = way[i], &to = way[i + 1], before = i > 0 ? way[i - 1] : from,
                  after = i + 2 < way.size() ? way[i + 2] : to;
    for (int step = 0; step < steps; ++step) {
      const float t = float(step) / steps, u = 1 - t;
      // At t = 0 both parts are zero and the curve is exactly at from, so it runs through the
      // given points and not just near them.
      const Vector3 bend = (to - before) * (t * u * u) - (after - from) * (t * t * u);
      curve.push_back(from * (u * u * (1 + 2 * t)) + to * (t * t * (3 - 2 * t)) + bend * 0.5f);
    }
  }
  // The steps stop short of t = 1, as the next gap begins there, so the last point has to be added
  // by hand.
  curve.push_back(way.back());
  std::vector<Strand> strands;
  // Shares count strands, not length. With 45 strands the tenth runs from 9/45 to 10/45.
  const float count = float(curve.size() - 1);
  for (size_t i = 1; i < curve.size(); ++i)
    strands.push_back({curve[i - 1], curve[i] - curve[i - 1], float(i - 1) / count, float(i) / count});
  return Tress(std::move(strands), thick);
}

// A ring of 0.05 thickness about its own middle. It is turned before it is moved, so the tilt does
// not shift it away from at.
void AddBand(Bust& b, const char* color, Vector3 at, float radius, Vector3 turn = {}) {
  b.model.Add(color, Enamel, Moved(Turned(Lathe(Circle({radius, 0}, 0.05f)), turn), at));
}

}  // namespace

void Cropped(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.22f, 0.05f));
}

void Parted(Bust& b) {
  Solid over = Join(Lock({{-0.3f, 0.86f, 0.36f}, {0.14f, 0.96f, 0.36f}, {0.56f, 0.74f, 0.24f}}, 0.16f, 0.15f),
                    Egg({0.04f, 0.86f, -0.04f}, {0.62f, 0.28f, 0.56f}), 0.12f);
  // The thin rod carves the parting. It is cut last, so the groove goes through the cap and the
  // hair laid over it alike.
  b.AddHair(Cut(Join(b.Cap(0.7f, 0.1f), over, 0.1f), Rod({-0.4f, 0.96f, 0.6f}, {-0.34f, 1.16f, -0.2f}, 0.05f),
                0.05f));
}

void Quiff(Bust& b) {
  // Two rods rather than a Lock, because a Lock can only grow or shrink evenly, and this one is
  // thickest where they meet, at 0.23.
  Solid quiff = Join(Rod({-0.44f, 0.82f, 0.3f}, {0.2f, 1, 0.42f}, 0.16f, 0.23f),
                     Rod({0.2f, 1, 0.42f}, {0.5f, 0.84f, 0.22f}, 0.23f, 0.16f), 0.1f);
  b.AddHair(Join(b.Cap(0.68f, 0.12f), quiff, 0.12f));
}

void Spikes(Bust& b) {
  Solid hair = b.Cap(0.7f);
  for (int i = 0; i < 9; ++i) {
    // Nine spikes in three rows of three, the row coming from the whole-number division. Number 5
    // has side 1 and back 1: it rises from (0.34, 0.8, 0) to (0.56, 1.06, 0.08), so it leans
    // outward and forward.
    float side = float(i % 3 - 1), back = float(i / 3);
    hair = Join(hair,
                Rod({side * 0.34f, 0.8f, 0.36f - 0.36f * back},
                    {side * 0.5f + 0.06f, 1.16f - 0.1f * std::abs(side), 0.5f - 0.42f * back}, 0.2f, 0.04f),
                0.06f);
  }
  b.AddHair(hair);
}

void Pompadour(Bust& b) {
  Solid wave = Lock({{0.5f, 0.82f, 0.26f}, {0, 1.02f, 0.42f}, {-0.44f, 0.9f, 0.34f}}, 0.17f, 0.21f);
  b.AddHair(Join(b.Cap(0.7f, 0.14f), wave, 0.14f));
}

void Mop(Bust& b) {
  Solid hair = Join(b.Cap(0.68f, 0, 0.1f), Egg({0, 0.84f, -0.04f}, {0.72f, 0.34f, 0.64f}), 0.1f);
  for (int i = 0; i < 5; ++i) {
    // The square of side lowers the roots of the outer locks and draws their ends back round the
    // forehead: the middle one ends at z 0.55, the outermost at 0.31. The small blend of 0.03
    // keeps the locks apart to the eye.
    float side = float(i - 2);
    hair = Join(hair,
                Lock({{side * 0.16f, 1 - 0.05f * side * side, 0.16f},
                      {side * 0.25f + 0.04f, 0.92f, 0.48f - 0.05f * side * side},
                      {side * 0.27f + 0.1f, 0.68f, 0.55f - 0.06f * side * side}},
                     0.19f, 0.07f),
                0.03f);
  }
  b.AddHair(Join(hair, Mirrored(Lock({{0.6f, 0.7f, 0.1f}, {0.72f, 0.32f, 0.1f}}, 0.18f, 0.08f)), 0.06f));
}

void SlickedBack(Bust& b) {
  Solid hair = b.Cap(0.76f, 0.08f, 0.06f);
  for (int i = -2; i <= 2; ++i) {
    // Each lock runs from the forehead over the crown to the back. The outer ones lie lower to
    // follow the round of the head: 0.79 at the crown instead of 1.03.
    float side = float(i);
    hair = Join(hair,
                Lock({{side * 0.2f, 0.86f - 0.03f * side * side, 0.42f},
                      {side * 0.24f, 1.03f - 0.06f * side * side, 0.08f},
                      {side * 0.2f, 0.84f, -0.4f}},
                     0.13f, 0.1f),
                0.04f);
  }
  b.AddHair(hair);
}

void Fringe(Bust& b) {
  b.AddHair(b.Cap(0.68f, 0.08f, 0.14f));
}

void BaldOnTop(Bust& b) {
  // The box is far wider than the head, so only its underside shapes the hair. The tufts by the
  // ears are joined after the cut and are not trimmed by it.
  Solid ring = Cut(b.Cap(0.9f, 0, 0.07f), Box({0, 1.46f, 0}, {2, 0.94f, 2}, 0), 0.1f);
  b.AddHair(Join(ring, Mirrored(Egg({0.64f, 0.42f, -0.1f}, {0.14f, 0.17f, 0.24f})), 0.08f));
}

void Pixie(Bust& b) {
  Solid over =
      Lock({{-0.4f, 0.94f, 0.16f}, {-0.04f, 0.96f, 0.44f}, {0.36f, 0.8f, 0.42f}, {0.68f, 0.44f, 0.14f}}, 0.2f,
           0.1f);
  b.AddHair(Join(b.Cap(0.72f, 0.04f, 0.09f), over, 0.14f));
}

void Bob(Bust& b) {
  const Solid side = Mirrored(Lock({{0.62f, 0.62f, -0.06f},
                                    {0.75f, 0.2f, -0.02f},
                                    {0.74f, -0.12f, 0.06f},
                                    {0.58f, -0.3f, 0.2f}},
                                   0.2f, 0.13f, 0.1f)),
              back = Egg({0, 0, -0.16f}, {0.78f, 0.42f, 0.56f});
  Solid fringe = Join(Egg({-0.24f, 0.72f, 0.42f}, {0.5f, 0.2f, 0.2f}),
                      Egg({0.42f, 0.7f, 0.34f}, {0.28f, 0.22f, 0.22f}), 0.06f);
  // Only the back is cut by the face. Cutting the finished hair would also take the lower part of
  // the fringe, which reaches into this egg.
  const Solid face = Egg({0, 0, 0.8f}, {0.66f, 0.8f, 0.8f});
  b.AddHair(
      Join(Join(Join(b.Cap(0.66f, 0, 0.1f), Cut(back, face, 0.06f), 0.1f), side, 0.08f), fringe, 0.08f));
}

// Large locks fall from a parting to both sides.
void Waves(Bust& b) {
  b.AddHair(b.Cap(0.74f, -0.3f, 0.09f));
  for (float side : {-1.f, 1.f}) {
    // Takes its points by value because it changes them twice. Mirroring starts at the second
    // point, so the locks of both sides spring from the same parting, a little off the middle. A
    // thinner tress then lies on the first: at thick 0.36 it is moved by 0.06 outward and upward
    // and 0.19 forward, and is 0.22 thick.
    auto Fall = [&](std::vector<Vector3> way, float thick) {
      for (size_t i = 1; i < way.size(); ++i) way[i].x *= side;
      b.AddHair(Tress(way, thick));
      for (Vector3& at : way) at = at + Vector3{side * 0.05f, 0.05f, 0.16f} * (thick / 0.3f);
      b.AddHair(Tress(way, 0.62f * thick));
    };
    Fall({{-0.14f, 0.84f, -0.2f},
          {0.44f, 0.76f, -0.26f},
          {0.64f, 0.34f, -0.24f},
          {0.62f, -0.1f, -0.2f},
          {0.56f, -0.5f, -0.1f},
          {0.64f, -0.86f, 0}},
         0.36f);
    Fall({{-0.16f, 0.86f, 0.1f},
          {0.36f, 0.8f, 0.1f},
          {0.64f, 0.44f, 0.06f},
          {0.72f, 0, 0.02f},
          {0.66f, -0.36f, 0.06f},
          {0.82f, -0.66f, 0.12f},
          {0.74f, -0.94f, 0.16f}},
         0.33f);
    Fall({{-0.14f, 0.86f, 0.36f},
          {0.24f, 0.8f, 0.42f},
          {0.56f, 0.5f, 0.32f},
          {0.74f, 0.14f, 0.2f},
          {0.66f, -0.2f, 0.22f},
          {0.7f, -0.5f, 0.28f},
          {0.54f, -0.72f, 0.36f}},
         0.24f);
  }
}

void Straight(Bust& b) {
  Solid curtain = Mirrored(Lock({{0.6f, 0.6f, 0}, {0.72f, 0.1f, 0.02f}, {0.68f, -0.8f, 0.1f}}, 0.17f, 0.16f)),
        back = Box({0, -0.16f, -0.3f}, {0.66f, 0.7f, 0.2f}, 0.2f),
        parting =
            Mirrored(Lock({{0, 0.94f, 0.32f}, {0.34f, 0.8f, 0.42f}, {0.62f, 0.46f, 0.22f}}, 0.12f, 0.1f));
  b.AddHair(Join(Join(Join(b.Cap(0.76f, 0, 0.09f), curtain, 0.1f), back, 0.1f), parting, 0.1f));
}

void Shaggy(Bust& b) {
  Solid side = Mirrored(
      Lock({{0.6f, 0.66f, 0.06f}, {0.76f, 0.16f, 0.02f}, {0.66f, -0.3f, 0}, {0.8f, -0.46f, 0}}, 0.2f, 0.07f));
  // Both locks start beside each other at one side of the crown. The very small blend leaves a
  // crease between them as the parting.
  Solid parting =
      Join(Lock({{0.12f, 1, 0.32f}, {-0.34f, 0.86f, 0.44f}, {-0.64f, 0.5f, 0.3f}}, 0.17f, 0.1f),
           Lock({{0.14f, 1, 0.32f}, {0.46f, 0.82f, 0.38f}, {0.66f, 0.5f, 0.28f}}, 0.17f, 0.1f), 0.02f);
  b.AddHair(Join(Join(b.Cap(0.72f, -0.3f, 0.09f), side, 0.08f), parting, 0.06f));
}

void Locks(Bust& b) {
  b.AddHair(b.Cap(0.7f, 0, 0.08f));
  for (int i = 0; i < 15; ++i) {
    // Angle zero is the front. The locks go from 0.95 to 5.33, which is 0.95 short of a full turn,
    // so the gap left for the face is even on both sides.
    float angle = 0.95f + float(i) * 0.313f, x = std::sin(angle), z = std::cos(angle);
    b.AddHair(Lock({{x * 0.2f, 1, z * 0.2f},
                    {x * 0.62f, 0.76f, z * 0.56f},
                    {x * 0.8f, 0.2f, z * 0.68f - 0.04f},
                    {x * 0.78f, -0.3f - 0.1f * float(i % 2), z * 0.6f - 0.04f}},
                   0.12f, 0.1f));
    // Locks 1, 4, 7, 10 and 13 wear a band. Its place lies on the last piece of the lock, so it
    // has to move along if those points change.
    if (i % 3 == 1) AddBand(b, "#FFCB3D", {x * 0.79f, -0.1f, z * 0.63f - 0.04f}, 0.09f);
  }
}

void Curls(Bust& b) {
  b.AddHair(b.Cap(0.68f, b.woman ? -0.1f : 0.15f), Matte);
  // With two rows the lowest is at 0.68, above the limit for the face, so no ball is left out;
  // with four, the lower two are open in front.
  AddCurls(b, b.woman ? 4 : 2, 0.3f, b.woman ? 0.72f : 0.6f, b.woman ? 0.24f : 0.19f);
}

void SmallCurls(Bust& b) {
  b.AddHair(b.Cap(0.7f, 0, 0.08f), Matte);
  AddCurls(b, 4, 0.25f, 0.68f, 0.17f);
}

void Afro(Bust& b) {
  Solid face = Egg({0, 0.1f, 0.72f}, {0.66f, 0.68f, 0.86f});
  b.AddHair(Cut(Egg({0, 0.54f, -0.08f}, {0.96f, 0.8f, 0.8f}), face, 0.1f), Matte);
}

void RoundBob(Bust& b) {
  Solid face = Egg({0, 0.02f, 0.8f}, {0.64f, 0.72f, 0.84f});
  b.AddHair(Cut(Egg({0, 0.36f, -0.1f}, {0.88f, 0.78f, 0.8f}), face, 0.1f));
}

void Bun(Bust& b) {
  Solid fringe = Join(Egg({-0.3f, 0.76f, 0.4f}, {0.42f, 0.2f, 0.22f}),
                      Egg({0.38f, 0.72f, 0.36f}, {0.3f, 0.24f, 0.22f}), 0.06f);
  b.AddHair(Join(b.Cap(0.66f, 0), fringe, 0.08f));
  b.AddHair(Ball({0.05f, 1.11f, -0.1f}, 0.25f));
  // At this height the ball is about 0.21 wide from its middle, so a ring of 0.2 sits right on it.
  // Move or resize both together.
  AddBand(b, "#1FA99C", {0.04f, 0.97f, -0.08f}, 0.2f);
}

void TopKnot(Bust& b) {
  b.AddHair(b.Cap(0.76f, 0.16f, 0.05f));
  b.AddHair(Egg({0.06f, 1.12f, -0.12f}, {0.2f, 0.18f, 0.2f}));
  AddBand(b, "#FF6F5E", {0.05f, 1, -0.1f}, 0.14f);
}

void TwoBuns(Bust& b) {
  Solid fringe =
      Mirrored(Lock({{0.02f, 0.96f, 0.34f}, {0.36f, 0.78f, 0.42f}, {0.6f, 0.46f, 0.3f}}, 0.14f, 0.07f));
  b.AddHair(Join(b.Cap(0.72f, 0.04f), fringe, 0.05f));
  b.AddHair(Mirrored(Ball({0.54f, 1.06f, -0.06f}, 0.25f)));
}

void Ponytail(Bust& b) {
  Solid fringe = Lock({{-0.4f, 0.9f, 0.26f}, {0.1f, 0.88f, 0.46f}, {0.58f, 0.6f, 0.32f}}, 0.16f, 0.1f);
  b.AddHair(Join(b.Cap(0.72f, 0.04f), fringe, 0.08f));
  b.AddHair(Lock({{0.56f, 0.92f, -0.3f}, {0.82f, 0.84f, -0.3f}, {0.9f, 0.5f, -0.26f}, {0.8f, 0.14f, -0.2f}},
                 0.2f, 0.07f));
  // Sits near the first point of the tail, tilted to the side on which the tail leaves the head.
  AddBand(b, "#FF6F5E", {0.55f, 0.9f, -0.3f}, 0.17f, {0, 0, -60});
}

void Pigtails(Bust& b) {
  Solid fringe = Join(Egg({-0.24f, 0.72f, 0.42f}, {0.46f, 0.18f, 0.2f}),
                      Egg({0.38f, 0.72f, 0.36f}, {0.3f, 0.18f, 0.2f}), 0.04f);
  b.AddHair(Join(b.Cap(0.68f, 0.04f), fringe, 0.06f));
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < 4; ++i)
      b.AddHair(Ball({side * (0.82f + 0.03f * float(i % 2)), 0.08f - 0.22f * float(i), 0.06f},
                     0.16f - 0.015f * float(i)));
    AddBand(b, "#1FB0A2", {side * 0.82f, -0.7f, 0.06f}, 0.07f);
    b.AddHair(Egg({side * 0.83f, -0.8f, 0.06f}, {0.08f, 0.1f, 0.08f}));
  }
}

void Turban(Bust& b) {
  const Vector3 middle{0, 0.72f, -0.05f}, half{0.8f, 0.54f, 0.74f};
  // The opening is cut before the folds are laid on, so they run unbroken across the forehead.
  Solid cloth = Cut(Egg(middle, half), Egg({0, 0.2f, 0.66f}, {0.62f, 0.5f, 0.6f}), 0.06f);
  for (int fold = 0; fold < 3; ++fold) {  // from the ears up to the middle of the forehead
    std::vector<Vector3> way;
    for (int i = 0; i <= 5; ++i) {
      // Puts the points on the surface of the egg: out is how wide it still is at height up, as a
      // share of its half width. The first point of the middle fold has up 0.99, so out is 0.87
      // and z is 0.59. The limit at zero keeps the root valid if a fold should rise above the egg.
      float angle = float(i) * 0.3f, up = 0.44f + 0.19f * float(fold) + 0.36f * (1 - std::sin(angle)),
            out = std::sqrt(std::max(1 - std::pow((up - middle.y) / half.y, 2.f), 0.f));
      way.push_back({std::sin(angle) * half.x * out, up, middle.z + std::cos(angle) * half.z * out});
    }
    cloth = Join(cloth, Mirrored(Lock(way, 0.11f, 0.14f, 0)), 0.02f);
  }
  b.AddHair(cloth, Matte);
  b.model.Add("#FFCB3D", Metal, Egg({0, 0.9f, 0.72f}, {0.11f, 0.14f, 0.1f}));
}

void Headscarf(Bust& b) {
  Solid face = Egg({0, 0.14f, 0.8f}, {0.57f, 0.62f, 0.6f});
  Solid cloth =
      Join(Egg({0, 0.36f, -0.04f}, {0.8f, 0.76f, 0.72f}), Egg({0, -0.14f, 0.04f}, {0.66f, 0.5f, 0.6f}), 0.1f);
  cloth = Join(cloth, Egg({0, -0.72f, 0.04f}, {0.7f, 0.26f, 0.54f}), 0.2f);
  cloth = Join(cloth, Mirrored(Egg({0.68f, 0.18f, -0.02f}, {0.2f, 0.3f, 0.22f})), 0.16f);
  // The lock under the chin is joined after the face is cut out, so it stays whole.
  b.AddHair(
      Join(Cut(cloth, face, 0.06f),
           Lock({{0.6f, -0.3f, 0.36f}, {0, -0.62f, 0.6f}, {-0.5f, -0.66f, 0.46f}}, 0.12f, 0.16f), 0.02f),
      Matte);
}

void Beard(Bust& b) {
  Solid below = Box({0, -0.5f, 0.3f}, {0.9f, 0.66f, 0.5f}, 0.1f),
        mouth = Egg({0, 0.2f, 0.72f}, {0.84f, 0.46f, 0.92f});
  // Growing the head itself makes the beard follow the jaw of this bust, so b.head must have its
  // final form by now. Meet keeps the part in the box, and the last cut frees the mouth.
  b.AddHair(Cut(Meet(Grown(b.head, 0.07f), below, 0.08f), mouth, 0.06f));
}

void Earrings(Bust& b) {
  b.model.Add("#FFC93C", Metal,
              Mirrored(Join(Ball({0.75f, 0, 0.05f}, 0.06f), Ball({0.77f, -0.14f, 0.06f}, 0.1f), 0.03f)));
}

void Ribbon(Bust& b) {
  for (float side : {-1.f, 1.f})
    b.model.Add("#FFC93C", Enamel,
                Turned(Egg({0.36f + side * 0.17f, 0.98f, 0.36f}, {0.17f, 0.13f, 0.09f}), {0, 0, side * 16},
                       {0.36f, 0.98f, 0.36f}));
  b.model.Add("#EDA02B", Enamel, Ball({0.36f, 0.98f, 0.4f}, 0.075f));
}

void Spectacles(Bust& b, const char* color, const Frame& frame) {
  for (float side : {-1.f, 1.f}) {
    Vector3 at = b.OnFace({side * 0.28f, 0.24f}) + Vector3{0, 0, 0.07f};
    // Turns before it moves, so that each glass follows the curve of the face about its own
    // middle.
    auto OnNose = [&](Solid solid) { return Moved(Turned(std::move(solid), {0, side * 20, 0}), at); };
    Solid field = Turned(Field({}, frame.half, frame.round), {0, 0, side * frame.tilt});
    // The rim is the field less the same field shrunk by 0.05. The lens is shrunk by only 0.04, so
    // it reaches 0.01 into the rim and no gap shows.
    b.model.Add(color, Enamel, OnNose(Plate(Cut(field, Grown(field, -0.05f)), 0.035f, 0.03f)));
    // A frame without a lens colour has a null pointer here and stays empty.
    if (frame.lens) b.model.Add(frame.lens, Glass, OnNose(Plate(Grown(field, -0.04f), 0.02f)));
    b.model.Add(color, Enamel, Rod({side * 0.49f, 0.28f, 0.5f}, {side * 0.68f, 0.28f, 0.14f}, 0.024f));
  }
  b.model.Add(color, Enamel,
              Rod(b.OnFace({-0.08f, 0.27f}) + Vector3{0, 0, 0.05f},
                  b.OnFace({0.08f, 0.27f}) + Vector3{0, 0, 0.05f}, 0.028f));
}

}  // namespace content
