/*
 * Hair is built as solids over an egg-shaped skull and given to the bust through AddHair, while
 * bands, metal and glass go straight to its model. Most styles start with a cap and lay locks or
 * curls over it. AddLocks blends between two ways of directions and lifts, OnScalp turns these
 * into points, and Tress bends a tapering solid through them; AddCurls places curls that Curled
 * unites. Both solids can also be narrowed to the pieces that matter near a place, which keeps
 * hair of many pieces quick to evaluate.
 */
#include "contentbuilder/art/people/Hair.h"

#include <algorithm>
#include <cmath>

namespace content::people {
namespace {

Solid Lock(const std::vector<Vector3>& way, float thick, float end, float soft = 0.06f) {
  Solid lock = Ball(way[0], thick);
  for (size_t i = 1; i < way.size(); ++i) {
    auto Thick = [&](size_t at) { return thick + (end - thick) * float(at) / float(way.size() - 1); };
    lock = Join(lock, Rod(way[i - 1], way[i], Thick(i - 1), Thick(i)), soft);
  }
  return lock;
}

// The place at a share t of it is from + along * t - bend * t * (1 - t), a quadratic curve. Its
// ends must differ, as perAlong divides by the squared length.
struct Strand {  // a short piece of a tress, with an even bend
  Vector3 from, along, bend;
  float share, shareEnd;  // of the whole that lies before its ends
  float perAlong = 1 / along.Dot(along);

  float Nearest(const Vector3& p) const {  // as if it were straight
    return std::clamp((p - from).Dot(along) * perAlong, 0.f, 1.f);
  }
  float SquaredAway(const Vector3& p) const {
    const Vector3 gap = p - from - along * Nearest(p);
    return gap.Dot(gap);
  }
};

// Carved strands run along the side of a lock that looks away from the head.
float Carved(const Vector3& gap, const Vector3& ahead, const Vector3& at) {
  // This is the middle of the skull as in OnScalp; change both together. With its part along the
  // lock removed, out points straight away from the head, at angle 0.
  const Vector3 along = ahead.Normalized(), from = at - Vector3{0, 0.37f, -0.02f},
                out = (from - along * from.Dot(along)).Normalized(), across = along.Cross(out);
  const float angle = std::atan2(gap.Dot(across), gap.Dot(out));
  // Five ridges go around the lock: the value is 0.3 at 0, 72 and 144 degrees to either side and
  // -0.7 in the creases between. One crease faces the head, where the angle jumps from 180 to -180
  // degrees; both give the same value, so no seam arises.
  return std::abs(std::cos(2.5f * angle)) - 0.7f;
}

Solid Tress(std::vector<Strand> all, float thick, float carved) {
  const auto strands = std::make_shared<const std::vector<Strand>>(std::move(all));
  auto Away = [=](const Vector3& p) {
    const Strand* nearest = &strands->front();
    float least = 1e9f;
    if (strands->size() > 1)
      for (const Strand& strand : *strands)
        if (const float away = strand.SquaredAway(p); away < least) least = away, nearest = &strand;
    const auto& [from, along, bend, share, shareEnd, perAlong] = *nearest;
    float way = nearest->Nearest(p);
    auto Gap = [&] { return p - from - along * way + bend * (way * (1 - way)); };
    const Vector3 ahead = along - bend * (1 - 2 * way);
    // One Newton step leads from the straight guess to the nearest place on the bent strand. The
    // slope has a lower bound, because inside a sharp bend it could reach zero or turn negative,
    // and the step would leap away.
    const float slope = std::max(ahead.Dot(ahead) - 2 * Gap().Dot(bend), 0.3f * ahead.Dot(ahead));
    way = std::clamp(way + Gap().Dot(ahead) / slope, -0.25f, 1.25f);
    const float all = share + (shareEnd - share) * way;
    const Vector3 across = Gap();
    // Before carving, the radius is 0.62 of thick at the root, about 0.82 a little past a third of
    // the way, and 0.22 at the tip.
    const float wide = thick * (0.62f + 1.1f * all - 1.5f * all * all), gap = across.Length();
    // Carving shifts the surface by only a small part of the width, so farther out it is skipped
    // and its atan2 saved.
    if (carved == 0 || gap > 2 * wide) return 0.9f * (gap - wide);
    return 0.85f * (gap - wide * (1 + carved * Carved(across, ahead, p)));
  };
  // Keeps the strands that can matter within reach of a place. If the nearest is 0.3 away and
  // reach is 0.1, it is at most 0.4 from a point in range, while a strand over 0.5 away stays
  // farther than that, so dropping it changes nothing. An empty Solid is the answer when all would
  // stay.
  return {Away, [=](const Vector3& at, float reach) {
            float nearest = 1e9f;
            for (const Strand& strand : *strands) nearest = std::min(nearest, strand.SquaredAway(at));
            const float farthest = std::sqrt(nearest) + 2 * reach;
            auto IsNear = [&](const Strand& strand) { return strand.SquaredAway(at) <= farthest * farthest; };
            const auto count = std::ranges::count_if(*strands, IsNear);
            if (count == std::ssize(*strands)) return Solid();
            std::vector<Strand> near;
            near.reserve(size_t(count));
            std::ranges::copy_if(*strands, std::back_inserter(near), IsNear);
            return Tress(std::move(near), thick, carved);
          }};
}

// Follows the points in one soft curve, thickest in its middle, and ends in a tip.
Solid Tress(const std::vector<Vector3>& way, float thick, float carved = 0) {
  // There must be two points or more: the mirrored points below need a sample next to each end.
  constexpr int steps = 6;
  std::vector<Vector3> curve;
  for (size_t i = 0; i + 1 < way.size(); ++i) {
    const Vector3 &from = way[i], &to = way[i + 1], before = i > 0 ? way[i - 1] : from,
                  after = i + 2 < way.size() ? way[i + 2] : to;
    for (int step = 0; step < steps; ++step) {
      const float t = float(step) / steps, u = 1 - t;
      // These are cubic Hermite weights, with half the distance between a point's neighbours as
      // its slope (Catmull-Rom), so the samples pass through the given points. At an end, the
      // point itself stands in for the missing neighbour.
      const Vector3 bend = (to - before) * (t * u * u) - (after - from) * (t * t * u);
      curve.push_back(from * (u * u * (1 + 2 * t)) + to * (t * t * (3 - 2 * t)) + bend * 0.5f);
    }
  }
  curve.push_back(way.back());
  // A mirrored point beyond each end lets the strands, which run between midpoints, cover the ends
  // too.
  curve.push_back(way.back() * 2 - curve[curve.size() - 2]);
  curve.insert(curve.begin(), way[0] * 2 - curve[1]);
  std::vector<Strand> strands;
  const float count = float(curve.size() - 2);
  for (size_t i = 1; i + 1 < curve.size(); ++i) {
    // Each sample pulls the curve between the midpoints beside it. Neighbouring strands share a
    // place and a direction there, so there is no kink. Three points give 13 samples and 13
    // strands, each with 1/13 of the whole.
    const Vector3 from = (curve[i - 1] + curve[i]) / 2, to = (curve[i] + curve[i + 1]) / 2;
    strands.push_back({from, to - from, from + to - curve[i] * 2, float(i - 1) / count, float(i) / count});
  }
  return Tress(std::move(strands), thick, carved);
}

// Over the skull, in this direction from its middle.
Vector3 OnScalp(const Vector3& direction, float lift) {
  // Only the direction counts, not its length. The lift is added to all three half sizes: {0, 1,
  // 0} with a lift of 0.1 comes to a height of 0.37 + 0.65 + 0.1 = 1.12. A negative lift lies
  // below the scalp.
  return Vector3{0, 0.37f, -0.02f} +
         direction.Normalized() * (Vector3{0.67f, 0.65f, 0.62f} + Vector3::One() * lift);
}

struct Bend {  // where a lock passes, over the skull
  Vector3 direction;
  float lift;
};
using Way = std::vector<Bend>;

// Locks side by side, from the first to the last.
void AddLocks(Bust& b, const Way& first, const Way& last, int count, float thick, float soft = 0.03f) {
  // Both ways need the same number of bends, as they are blended bend by bend. The fourth of 7
  // locks has a share of 0.5; a single lock follows the first way, since the divisor is at least
  // 1.
  Solid all;
  for (int i = 0; i < count; ++i) {
    const float share = float(i) / float(std::max(count - 1, 1));
    std::vector<Vector3> way;
    for (size_t at = 0; at < first.size(); ++at)
      way.push_back(OnScalp(first[at].direction + (last[at].direction - first[at].direction) * share,
                            first[at].lift + (last[at].lift - first[at].lift) * share));
    const Solid lock = Tress(way, thick * (i % 2 ? 0.84f : 1), b.isFine ? 0.12f : 0);
    all = all ? Join(all, lock, soft) : lock;
  }
  b.AddHair(all);
}

Way Opposite(Way way) {
  for (Bend& bend : way) bend.direction.x *= -1;
  return way;
}

struct Curl {  // rolled up, with the end of the lock in its middle, which looks to where it grows
  // The spiral lies in the plane of x and y, at right angles to outward. An outward along {0.3,
  // 0.9, 0.2} won't do, as the product would be zero.
  Curl(const Vector3& at, const Vector3& outward, float size, float turns = 1)
      : at(at),
        x(outward.Cross({0.3f, 0.9f, 0.2f}).Normalized()),
        y(outward.Cross(x).Normalized()),
        size(size),
        turns(turns) {}

  float Ball(const Vector3& p) const { return (p - at).Length() - size; }
  float operator()(const Vector3& p) const {
    const Vector3 q = (p - at) / size;
    // The sine follows a spiral: its peak shifts with the distance from the axis, by 6.5 * turns
    // up to the rim, a little over a full turn when turns is 1. Where atan2 jumps by a full circle
    // the sine stays the same.
    const float right = q.Dot(x), up = q.Dot(y), away = std::hypot(right, up),
                groove = std::sin(std::atan2(up, right) + 6.5f * turns * away);
    // The winding moves the surface by up to 7% of the size. It fades towards the axis, where the
    // angle has no meaning: at a tenth of the size, 0.3 of it is left.
    return 0.85f * size * (q.Length() - 1 - 0.07f * groove * std::min(3 * away, 1.f));
  }

  Vector3 at, x, y;
  float size, turns;
};

// Only the curl whose plain ball is nearest is worked out in full; for the others a distance is
// enough. The list must not be empty, because the nearest is read without a check.
Solid Curled(std::vector<Curl> curls) {
  auto Nearest = [](const std::vector<Curl>& curls, const Vector3& p) {
    return *std::ranges::min_element(curls, {}, [&](const Curl& curl) { return curl.Ball(p); });
  };
  return {[=](const Vector3& p) { return Nearest(curls, p)(p); },
          [=](const Vector3& at, float reach) {
            // By the same reasoning as in Tress, a curl farther than this can't become the nearest
            // within reach. The nearest itself passes, so the shorter list has at least one curl.
            const float farthest = Nearest(curls, at).Ball(at) + 2 * reach;
            std::vector<Curl> near;
            for (const Curl& curl : curls)
              if (curl.Ball(at) <= farthest) near.push_back(curl);
            return Curled(std::move(near));
          }};
}

// Spread evenly over the head, down to some height, and no lower on the forehead than the hairline; so much
// higher on its top.
void AddCurls(Bust& b, int count, float low, float lift, float size, float top = 0) {
  std::vector<Curl> curls;
  for (int i = 0; i < count; ++i) {
    // Equal steps in height with turns of 2.4, about the golden angle, spread points evenly over a
    // ball, here from the top down to a height of about -0.7. count is the number of places tried,
    // not of curls made.
    const float up = 1 - 1.7f * (float(i) + 0.5f) / float(count), out = std::sqrt(1 - up * up),
                angle = 2.4f * float(i);
    const Vector3 direction{std::sin(angle) * out, up, std::cos(angle) * out},
        at = OnScalp(direction, lift + top * std::max(up, 0.f));
    // In front the limit is 0.76, or 0.788 with a top of 0.14. Some place has to pass, as Curled
    // needs a curl.
    if (at.y < low || (at.z > 0.2f && at.y < 0.76f + 0.2f * top)) continue;
    curls.emplace_back(at, direction, size * (0.88f + 0.06f * float(i * 7 % 5)));
  }
  b.AddHair(Curled(std::move(curls)), Matte);
}

void AddBand(Bust& b, const char* color, Vector3 at, float radius, Vector3 turn = {}) {
  b.model.Add(color, Enamel, Moved(Turned(Lathe(Circle({radius, 0}, 0.05f)), turn), at));
}

}  // namespace

void Cropped(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.22f, 0.05f));
}

void Parted(Bust& b) {
  b.AddHair(b.Cap(0.76f, 0.1f, 0.06f));
  AddLocks(b, {{{-0.5f, 0.8f, -0.5f}, 0}, {{0.2f, 1, -0.6f}, 0.08f}, {{0.9f, 0.5f, -0.4f}, 0.02f}},
           {{{-0.42f, 0.7f, 0.6f}, 0.02f}, {{0.1f, 0.8f, 0.75f}, 0.13f}, {{0.8f, 0.42f, 0.42f}, 0.04f}}, 7,
           0.19f);
  AddLocks(b, {{{-0.5f, 0.8f, -0.4f}, 0}, {{-0.9f, 0.3f, -0.3f}, 0.02f}},
           {{{-0.48f, 0.7f, 0.5f}, 0}, {{-0.9f, 0.3f, 0.26f}, 0.02f}}, 5, 0.14f);
}

// Combed up from the forehead and back.
void Quiff(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.12f, 0.06f));
  // The locks start with a negative lift, so their roots are sunk below the scalp. At the second
  // bend the lift grows from 0.03 in the first way to 0.24 in the last, which raises the hair on
  // one side.
  AddLocks(b,
           {{{-0.72f, 0.5f, 0.5f}, -0.08f},
            {{-0.6f, 0.85f, 0.5f}, 0.03f},
            {{-0.5f, 1, 0}, 0.04f},
            {{-0.3f, 0.7f, -0.7f}, 0.02f}},
           {{{0.6f, 0.5f, 0.5f}, -0.08f},
            {{0.66f, 0.8f, 0.62f}, 0.24f},
            {{0.6f, 1, 0}, 0.2f},
            {{0.4f, 0.7f, -0.7f}, 0.04f}},
           9, 0.19f, 0.04f);
}

void Pompadour(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.14f, 0.06f));
  AddLocks(b,
           {{{-0.62f, 0.5f, 0.6f}, -0.08f},
            {{-0.4f, 0.85f, 0.85f}, 0.2f},
            {{0.1f, 1, 0.3f}, 0.26f},
            {{0.3f, 0.8f, -0.7f}, 0.06f}},
           {{{0.62f, 0.46f, 0.5f}, -0.08f},
            {{0.72f, 0.66f, 0.6f}, 0.14f},
            {{0.85f, 0.7f, 0}, 0.12f},
            {{0.7f, 0.5f, -0.6f}, 0.02f}},
           7, 0.22f, 0.05f);
}

void Spikes(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.1f, 0.08f));
  for (float back : {0.f, 0.4f, 0.8f}) {
    const float wide = 0.7f - 0.1f * back;
    AddLocks(b,
             {{{-wide, 0.62f, 0.62f - back}, -0.07f},
              {{-wide, 0.9f, 0.66f - back}, 0.1f},
              {{-wide - 0.1f, 1, 0.5f - back}, 0.3f}},
             {{{wide, 0.62f, 0.56f - back}, -0.07f},
              {{wide, 0.9f, 0.6f - back}, 0.14f},
              {{wide + 0.24f, 1, 0.46f - back}, 0.36f}},
             7, 0.22f);
  }
}

void Mop(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0, 0.1f));
  const Way beside{{{-0.3f, 1, -0.5f}, 0.05f}, {{-0.9f, 0.5f, -0.4f}, 0.12f}, {{-1, -0.1f, -0.2f}, 0.06f}},
      before{{{-0.3f, 1, 0.2f}, 0.05f}, {{-0.9f, 0.5f, 0.35f}, 0.12f}, {{-1, -0.05f, 0.25f}, 0.05f}};
  AddLocks(b, beside, before, 4, 0.2f);
  AddLocks(b, Opposite(beside), Opposite(before), 4, 0.2f);
  AddLocks(b, {{{0.1f, 1, -0.1f}, 0.1f}, {{-0.6f, 0.8f, 0.55f}, 0.16f}, {{-0.75f, 0.32f, 0.6f}, 0.05f}},
           {{{0.3f, 1, -0.1f}, 0.1f}, {{0.75f, 0.8f, 0.45f}, 0.18f}, {{0.85f, 0.3f, 0.42f}, 0.06f}}, 7, 0.2f);
}

void SlickedBack(Bust& b) {
  b.AddHair(b.Cap(0.78f, 0.1f, 0.05f));
  const Way left{{{-0.82f, 0.4f, 0.42f}, -0.08f},
                 {{-0.8f, 0.75f, 0.2f}, 0},
                 {{-0.6f, 0.85f, -0.4f}, 0},
                 {{-0.3f, 0.5f, -0.8f}, 0}},
      middle{{{0, 0.62f, 0.74f}, -0.07f},
             {{0, 0.95f, 0.6f}, 0.08f},
             {{0, 1, -0.2f}, 0.08f},
             {{0, 0.5f, -0.8f}, 0.02f}};
  // Both halves end in the same middle way, whose x is 0, so two equal locks cover the seam
  // between them.
  AddLocks(b, left, middle, 8, 0.15f, 0.01f);
  AddLocks(b, Opposite(left), middle, 8, 0.15f, 0.01f);
}

void Fringe(Bust& b) {
  b.AddHair(b.Cap(0.72f, 0.08f, 0.1f));
  const Way left{{{-0.25f, 1, -0.2f}, 0.05f}, {{-0.85f, 0.7f, 0.4f}, 0.1f}, {{-0.95f, 0.2f, 0.3f}, 0.06f}};
  Way middle{{{0, 1, -0.2f}, 0.05f}, {{0, 0.7f, 0.6f}, 0.1f}, {{0, 0.33f, 0.8f}, 0.05f}};
  AddLocks(b, left, middle, 6, 0.17f);
  AddLocks(b, Opposite(left), middle, 6, 0.17f);
}

void BaldOnTop(Bust& b) {
  Solid ring = Cut(b.Cap(0.9f, 0, 0.07f), Box({0, 1.46f, 0}, {2, 0.94f, 2}, 0), 0.1f);
  b.AddHair(Join(ring, Mirrored(Egg({0.64f, 0.42f, -0.1f}, {0.14f, 0.17f, 0.24f})), 0.08f));
}

void Pixie(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.04f, 0.08f));
  AddLocks(b, {{{-0.4f, 0.8f, -0.5f}, 0.02f}, {{0.3f, 0.9f, -0.6f}, 0.12f}, {{0.9f, 0.1f, -0.4f}, 0.06f}},
           {{{-0.42f, 0.8f, 0.5f}, 0.04f}, {{0.2f, 0.8f, 0.75f}, 0.15f}, {{0.85f, 0.2f, 0.45f}, 0.05f}}, 7,
           0.2f);
  AddLocks(b, {{{-0.4f, 0.8f, -0.4f}, 0}, {{-0.95f, 0, -0.4f}, 0.04f}},
           {{{-0.44f, 0.8f, 0.45f}, 0}, {{-0.95f, 0, 0.3f}, 0.04f}}, 5, 0.17f);
}

// Falls from a parting to both sides, and ends so far down and out.
void AddFall(Bust& b, float down, float out, float outAtBack, int count, float thick) {
  // OnScalp evens out the length of a direction, so down only turns the ends lower, and out
  // carries them away. The front ends at a height of about -0.22 in Bob (0.8, 0.24) and about
  // -0.73 in Straight (1.4, 0.66).
  const Way front{{{-0.26f, 1, 0.42f}, 0.02f},
                  {{0.42f, 0.85f, 0.6f}, 0.1f},
                  {{1, 0.12f, 0.3f}, 0.1f},
                  {{0.85f, -down, 0.34f}, out}},
      back{{{-0.26f, 1, -0.5f}, 0.02f},
           {{0.5f, 0.8f, -0.6f}, 0.1f},
           {{0.8f, 0.1f, -0.75f}, 0.14f},
           {{0.6f, -down, -0.5f}, outAtBack}};
  Way left = Opposite(front), leftBack = Opposite(back);
  // Mirroring alone would start this side at 0.26, far from the other's -0.26, with no common
  // parting. The second bend in front is moved too, as the way down from the parting is shorter
  // here.
  left[0].direction.x = leftBack[0].direction.x = -0.3f;
  left[1].direction = {-0.72f, 0.75f, 0.5f};
  AddLocks(b, front, back, count, thick);
  AddLocks(b, left, leftBack, count, thick);
}

void Bob(Bust& b) {
  const Solid back = Egg({0, 0, -0.2f}, {0.74f, 0.42f, 0.52f}), face = Egg({0, 0, 0.8f}, {0.66f, 0.8f, 0.8f});
  b.AddHair(Join(b.Cap(0.9f, 0, 0.08f), Cut(back, face, 0.06f), 0.1f));
  AddFall(b, 0.8f, 0.24f, 0.2f, 6, 0.25f);
}

// Locks sweep over the forehead and fall to both sides, in, out and in again.
void Waves(Bust& b) {
  b.AddHair(Join(b.Cap(0.9f, -0.1f, 0.08f), Egg({0, -0.05f, -0.36f}, {0.56f, 0.62f, 0.24f}), 0.1f));
  const Way front{{{-0.4f, 1, 0.36f}, 0.03f}, {{0.3f, 0.82f, 0.7f}, 0.16f},   {{0.96f, 0.3f, 0.44f}, 0.1f},
                  {{1, -0.2f, 0.3f}, 0.18f},  {{0.72f, -0.72f, 0.34f}, 0.2f}, {{0.86f, -1.05f, 0.34f}, 0.6f},
                  {{0.5f, -1.1f, 0.5f}, 0.7f}},
      back{{{-0.4f, 1, -0.5f}, 0.03f}, {{0.5f, 0.9f, -0.5f}, 0.14f},    {{0.95f, 0.25f, -0.6f}, 0.16f},
           {{1, -0.2f, -0.5f}, 0.32f}, {{0.76f, -0.72f, -0.3f}, 0.36f}, {{0.86f, -1.05f, -0.2f}, 0.74f},
           {{0.6f, -1.1f, 0}, 0.84f}};
  Way left = Opposite(front), leftBack = Opposite(back);
  left[0].direction.x = leftBack[0].direction.x = -0.44f;
  left[1].direction = {-0.78f, 0.74f, 0.5f};
  AddLocks(b, front, back, 6, 0.23f, 0.015f);
  AddLocks(b, left, leftBack, 6, 0.23f, 0.015f);
}

void Straight(Bust& b) {
  b.AddHair(Join(b.Cap(0.9f, 0, 0.08f), Box({0, -0.16f, -0.3f}, {0.62f, 0.66f, 0.18f}, 0.18f), 0.1f));
  AddFall(b, 1.4f, 0.66f, 0.7f, 7, 0.22f);
}

void Shaggy(Bust& b) {
  b.AddHair(b.Cap(0.9f, -0.2f, 0.08f));
  AddFall(b, 0.9f, 0.42f, 0.3f, 6, 0.2f);
}

// Plaited, so that it looks like beads on a string.
Solid Plait(const std::vector<Vector3>& way, float thick) {
  Solid plait;
  // What is left of a step at a corner carries over, so beads keep their spacing. With a thick of
  // 0.1 they are 0.115 apart: a stretch of 0.3 has them at 0, 0.115 and 0.23, and the next starts
  // at 0.045. A thick of 0 would never leave the inner loop.
  float ahead = 0;
  for (size_t i = 1; i < way.size(); ++i) {
    const Vector3 along = way[i] - way[i - 1];
    for (; ahead < along.Length(); ahead += 1.15f * thick) {
      const Solid bead = Ball(way[i - 1] + along.Normalized() * ahead, thick);
      plait = plait ? Join(plait, bead, 0.012f) : bead;
    }
    ahead -= along.Length();
  }
  return plait;
}

// From a parting in the middle to both sides.
void Locks(Bust& b) {
  b.AddHair(b.Cap(0.76f, 0, 0.07f));
  for (int i = 0; i < 15; ++i) {
    // Angle 0 is the front. The 15 locks go around the back from 0.95 to 5.33, which is 0.95 short
    // of a full circle, so the face is equally free on both sides.
    float angle = 0.95f + float(i) * 0.313f, x = std::sin(angle), z = std::cos(angle);
    const std::vector<Vector3> way{{x * 0.2f, 1, z * 0.2f},
                                   {x * 0.62f, 0.76f, z * 0.56f},
                                   {x * 0.8f, 0.2f, z * 0.68f - 0.04f},
                                   {x * 0.78f, -0.3f - 0.1f * float(i % 2), z * 0.6f - 0.04f}};
    b.AddHair(b.isFine ? Plait(way, 0.115f) : Lock(way, 0.12f, 0.1f));
    if (i % 3 == 1) AddBand(b, "#FFCB3D", {x * 0.79f, -0.1f, z * 0.63f - 0.04f}, 0.09f);
  }
  if (!b.isFine) return;
  for (int i = 0; i < 3; ++i) {
    const float back = 0.14f * float(i);
    b.AddHair(Mirrored(Plait({{0.06f, 0.93f + 0.04f * float(i), 0.46f - 1.6f * back},
                              {0.34f, 0.87f + 0.03f * float(i), 0.46f - 1.3f * back},
                              {0.62f, 0.56f, 0.36f - back},
                              {0.74f, 0.1f, 0.3f - back}},
                             0.11f)));
  }
}

void Curls(Bust& b) {
  b.AddHair(b.Cap(0.76f, b.woman ? -0.1f : 0.15f, b.woman ? 0.07f : 0.05f), Matte);
  if (b.woman) return AddCurls(b, 120, -0.2f, 0.16f, 0.16f);
  b.AddHair(Cut(Egg({0, 0.72f, -0.04f}, {0.66f, 0.47f, 0.62f}), Box({0, -0.3f, 0}, {2, 1, 2}, 0)), Matte);
  // Curls may sit as low as 0.66, just under the cut edge of the egg at 0.7, and so cover it.
  AddCurls(b, 150, 0.66f, 0.05f, 0.125f, 0.14f);
}

void SmallCurls(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0, 0.08f), Matte);
  AddCurls(b, 100, 0.16f, 0.07f, 0.14f);
}

// A cloud of small curls around a round body of hair, which leaves the face free.
void Afro(Bust& b) {
  const Vector3 middle{0, 0.52f, -0.1f}, half{0.88f, 0.76f, 0.74f};
  const Solid face = Egg({0, 0.08f, 0.72f}, {0.62f, 0.7f, 0.86f});
  b.AddHair(Cut(Egg(middle, half), face, 0.1f), Matte);
  if (!b.isFine) return;
  constexpr int count = 330;
  std::vector<Curl> curls;
  for (int i = 0; i < count; ++i) {
    const float up = 1 - 1.8f * (float(i) + 0.5f) / count, out = std::sqrt(1 - up * up),
                angle = 2.4f * float(i);
    const Vector3 direction{std::sin(angle) * out, up, std::cos(angle) * out}, at = middle + direction * half;
    // A Solid is positive outside itself, so this keeps the middles of the curls out of the
    // opening for the face.
    if (face(at) > 0.02f) curls.emplace_back(at, direction, 0.098f + 0.008f * float(i * 7 % 5));
  }
  b.AddHair(Curled(std::move(curls)), Matte);
}

void RoundBob(Bust& b) {
  Solid face = Egg({0, 0.02f, 0.8f}, {0.64f, 0.72f, 0.84f});
  b.AddHair(Cut(Egg({0, 0.36f, -0.1f}, {0.88f, 0.78f, 0.8f}), face, 0.1f));
}

// Combed from the hairline up and back to where it is tied.
void AddCombedBack(Bust& b, const Vector3& knot) {
  // The knot is a direction like those of other bends, not a place. In Bun, {0.05, 1, -0.12} comes
  // out near {0.04, 1.05, -0.10}, while bun and band have places of their own; move them together.
  const Way left{{{-0.85f, 0.1f, 0.3f}, -0.07f}, {{-0.8f, 0.8f, 0.2f}, 0.06f}, {knot, 0.04f}};
  Way middle{{{0, 0.6f, 0.72f}, -0.07f}, {{0, 1, 0.5f}, 0.08f}, {knot, 0.04f}};
  AddLocks(b, left, middle, 8, 0.15f, 0.01f);
  AddLocks(b, Opposite(left), middle, 8, 0.15f, 0.01f);
}

// Over the forehead to one side.
void AddSweptFringe(Bust& b) {
  AddLocks(b, {{{-0.36f, 0.85f, 0.4f}, 0.06f}, {{0.3f, 0.8f, 0.6f}, 0.16f}, {{0.92f, 0.2f, 0.3f}, 0.06f}},
           {{{-0.4f, 0.8f, 0.55f}, 0.06f}, {{0.1f, 0.62f, 0.72f}, 0.13f}, {{0.84f, 0.16f, 0.46f}, 0.05f}}, 3,
           0.2f);
  AddLocks(b, {{{-0.36f, 0.85f, 0.42f}, 0.05f}, {{-0.92f, 0.16f, 0.3f}, 0.05f}},
           {{{-0.42f, 0.8f, 0.54f}, 0.05f}, {{-0.86f, 0.2f, 0.42f}, 0.04f}}, 2, 0.16f);
}

void Bun(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0, 0.06f));
  AddCombedBack(b, {0.05f, 1, -0.12f});
  AddSweptFringe(b);
  b.AddHair(Curl({0.05f, 1.12f, -0.1f}, {0.2f, 0.5f, 0.8f}, 0.25f, 1.4f));
  AddBand(b, "#1FA99C", {0.04f, 1, -0.08f}, 0.2f);
}

void TopKnot(Bust& b) {
  b.AddHair(b.Cap(0.76f, 0.16f, 0.05f));
  AddCombedBack(b, {0.06f, 1, -0.14f});
  b.AddHair(Curl({0.06f, 1.13f, -0.12f}, {0.2f, 0.5f, 0.8f}, 0.19f, 1.2f));
  AddBand(b, "#FF6F5E", {0.05f, 1.02f, -0.1f}, 0.14f);
}

void TwoBuns(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.04f, 0.07f));
  const Way before{{{0, 0.75f, 0.6f}, 0.02f}, {{0.6f, 0.62f, 0.6f}, 0.1f}, {{0.95f, 0.2f, 0.28f}, 0.03f}},
      behind{{{0, 0.8f, -0.5f}, 0.02f}, {{0.5f, 0.8f, -0.5f}, 0.1f}, {{0.7f, 0.7f, -0.2f}, 0.03f}};
  AddLocks(b, before, behind, 6, 0.19f);
  AddLocks(b, Opposite(before), Opposite(behind), 6, 0.19f);
  b.AddHair(Mirrored(Curl({0.54f, 1.06f, -0.06f}, {0.1f, 0.3f, 0.9f}, 0.26f, 1.4f)));
}

void Ponytail(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.04f, 0.06f));
  AddCombedBack(b, {0.6f, 0.8f, -0.4f});
  AddSweptFringe(b);
  for (float aside : {-0.06f, 0.f, 0.06f})
    b.AddHair(Tress({{0.56f, 0.92f, -0.3f},
                     {0.84f + aside, 0.86f, -0.3f - aside},
                     {0.94f + aside, 0.46f, -0.26f + aside},
                     {0.8f + 1.4f * aside, 0.04f, -0.2f}},
                    0.17f));
  AddBand(b, "#FF6F5E", {0.58f, 0.92f, -0.3f}, 0.16f, {0, 0, -60});
}

void Pigtails(Bust& b) {
  b.AddHair(b.Cap(0.74f, 0.04f, 0.07f));
  AddSweptFringe(b);
  const Way back{{{0, 0.9f, -0.3f}, 0.02f}, {{0.7f, 0.7f, -0.3f}, 0.08f}, {{0.95f, -0.1f, -0.1f}, 0.05f}},
      front{{{0, 1, 0.3f}, 0.02f}, {{0.7f, 0.7f, 0.2f}, 0.08f}, {{0.95f, -0.1f, 0.1f}, 0.05f}};
  AddLocks(b, back, front, 4, 0.19f);
  AddLocks(b, Opposite(back), Opposite(front), 4, 0.19f);
  for (float side : {-1.f, 1.f}) {
    // The balls are 0.22 apart in height and shrink from 0.16 to 0.115. Two neighbouring radii add
    // up to more than the distance, so they hang together.
    for (int i = 0; i < 4; ++i)
      b.AddHair(Ball({side * (0.82f + 0.03f * float(i % 2)), 0.08f - 0.22f * float(i), 0.06f},
                     0.16f - 0.015f * float(i)));
    AddBand(b, "#1FB0A2", {side * 0.82f, -0.7f, 0.06f}, 0.07f);
    b.AddHair(Egg({side * 0.83f, -0.8f, 0.06f}, {0.08f, 0.1f, 0.08f}));
  }
}

// Wound so low that it touches the ears, in folds that meet above the forehead.
void Turban(Bust& b) {
  // This hair has its own colour, because AddHair would give it that of the cloth.
  b.model.Add("#3A2A26", Combed, b.Cap(0.72f, 0.04f, 0.045f));
  const Vector3 middle{0, 0.62f, -0.06f}, half{0.72f, 0.6f, 0.7f};
  Solid cloth = Cut(Egg(middle, half), Egg({0, 0.14f, 0.62f}, {0.74f, 0.58f, 0.66f}), 0.06f);
  cloth = Cut(cloth, Box({0, -0.66f, 0}, {2, 1, 2}, 0), 0.06f);
  for (int fold = 0; fold < 5; ++fold) {
    std::vector<Vector3> way;
    for (int i = 0; i <= 8; ++i) {
      // Each fold starts in front, sinks until the angle is 1.6 and then runs level: the lowest
      // goes from 0.72 to 0.38. The egg's width at that height is out, and max avoids the root of
      // a negative number for a fold above its top.
      const float angle = float(i) * 0.28f, slope = std::clamp(1 - angle / 1.6f, 0.f, 1.f),
                  up = 0.38f + 0.12f * float(fold) + 0.34f * slope * slope,
                  out = std::sqrt(std::max(1 - std::pow((up - middle.y) / half.y, 2.f), 0.f));
      way.push_back({std::sin(angle) * half.x * out, up, middle.z + std::cos(angle) * half.z * out});
    }
    cloth = Join(cloth, Mirrored(Lock(way, 0.1f, 0.11f, 0)), 0.02f);
  }
  b.AddHair(cloth, Matte);
  b.model.Add("#FFCB3D", Metal, Egg({0, 0.92f, 0.69f}, {0.1f, 0.13f, 0.1f}));
}

void Headscarf(Bust& b) {
  Solid face = Egg({0, 0.14f, 0.8f}, {0.57f, 0.62f, 0.6f});
  Solid cloth =
      Join(Egg({0, 0.36f, -0.04f}, {0.8f, 0.76f, 0.72f}), Egg({0, -0.14f, 0.04f}, {0.66f, 0.5f, 0.6f}), 0.1f);
  cloth = Join(cloth, Egg({0, -0.72f, 0.04f}, {0.7f, 0.26f, 0.54f}), 0.2f);
  cloth = Join(cloth, Mirrored(Egg({0.68f, 0.18f, -0.02f}, {0.2f, 0.3f, 0.22f})), 0.16f);
  // The fold below the chin is joined after the face is cut out, so the cut does not touch it.
  b.AddHair(
      Join(Cut(cloth, face, 0.06f),
           Lock({{0.6f, -0.3f, 0.36f}, {0, -0.62f, 0.6f}, {-0.5f, -0.66f, 0.46f}}, 0.12f, 0.16f), 0.02f),
      Matte);
}

// In locks that run towards a point below the chin.
void Beard(Bust& b) {
  // Layer gets the region that stays free of hair: above 0.3, behind -0.1 and around the mouth.
  const Solid above = [](const Vector3&p) { return 0.4f * (0.3f - p.y); },  // thin at the ears
      behind = Box({0, 0, -1.1f}, {2, 2, 1}, 0),
              mouth = Join(Egg({0, 0.12f, 0.72f}, {0.5f, 0.4f, 0.92f}),
                           Egg({0, 0.26f, 0.72f}, {0.6f, 0.3f, 0.95f}), 0.1f),
              hair = b.Layer(Join(Join(above, behind, 0.1f), mouth, 0.1f), 0.085f);
  // The sine makes 26 waves around the point {0, -1}, so the grooves close up towards it. As 26 is
  // a whole number, there is no seam where atan2 jumps.
  b.AddHair(
      [=](const Vector3& p) { return 0.8f * (hair(p) + 0.013f * std::sin(26 * std::atan2(p.x, p.y + 1))); });
}

// In two locks a side, with free lips below.
void Moustache(Bust& b) {
  // Unlike the rolled Curl above, this lays flat points onto the face and runs a tress through
  // them. They begin at x = 0.01, less than the tress's radius there, so the mirrored halves meet.
  auto Curl = [&](const std::vector<Vector2>& line) {
    std::vector<Vector3> way;
    for (Vector2 at : line) way.push_back(b.OnFace(at));
    return Tress(way, 0.062f);
  };
  b.AddHair(Mirrored(Join(Curl({{0.01f, -0.025f}, {0.16f, 0.005f}, {0.31f, 0.02f}, {0.38f, 0.1f}}),
                          Curl({{0.01f, -0.05f}, {0.16f, -0.03f}, {0.3f, -0.03f}, {0.38f, 0.03f}}), 0.01f)));
}

// It lies on the chin, in soft locks that run together below it.
void Goatee(Bust& b) {
  // The minus sign below turns this egg inside out, so everything but the chin is kept free.
  const Solid chin = Egg({0, -0.5f, 0.56f}, {0.27f, 0.25f, 0.5f}),
              hair = b.Layer([=](const Vector3&p) { return -chin(p); }, 0.09f);
  b.AddHair(
      [=](const Vector3& p) { return 0.8f * (hair(p) + 0.008f * std::sin(26 * std::atan2(p.x, p.y + 1))); });
  Moustache(b);
}

void Earrings(Bust& b) {
  b.model.Add("#FFC93C", Metal,
              Mirrored(Join(Ball({0.75f, 0, 0.05f}, 0.06f), Ball({0.77f, -0.14f, 0.06f}, 0.1f), 0.03f)));
}

void Ribbon(Bust& b) {
  for (float side : {-1.f, 1.f})
    b.model.Add("#FFC93C", Enamel,
                Turned(Egg({0.36f + side * 0.17f, 1.06f, 0.42f}, {0.17f, 0.13f, 0.09f}), {0, 0, side * 16},
                       {0.36f, 1.06f, 0.42f}));
  b.model.Add("#EDA02B", Enamel, Ball({0.36f, 1.06f, 0.46f}, 0.075f));
}

void Spectacles(Bust& b, const char* color, const Frame& frame) {
  for (float side : {-1.f, 1.f}) {
    Vector3 at = b.OnFace({side * 0.28f, 0.24f}) + Vector3{0, 0, 0.07f};
    auto OnNose = [&](Solid solid) { return Moved(Turned(std::move(solid), {0, side * 20, 0}), at); };
    Solid field = Turned(Field({}, frame.half, frame.round), {0, 0, side * frame.tilt});
    // The rim is 0.05 wide, but the glass is taken in by only 0.04 and so reaches into it: with
    // the default frame the rim goes from 0.18 to 0.23 and the glass to 0.19.
    b.model.Add(color, Enamel, OnNose(Plate(Cut(field, Grown(field, -0.05f)), 0.035f, 0.03f)));
    if (frame.lens) b.model.Add(frame.lens, Glass, OnNose(Plate(Grown(field, -0.04f), 0.02f)));
    const Vector3 end = b.woman ? Vector3{0.53f, 0.28f, 0.42f} : Vector3{0.68f, 0.28f, 0.14f};  // below hair
    b.model.Add(color, Enamel, Rod({side * 0.49f, 0.28f, 0.5f}, {side * end.x, end.y, end.z}, 0.024f));
  }
  b.model.Add(color, Enamel,
              Rod(b.OnFace({-0.08f, 0.27f}) + Vector3{0, 0, 0.05f},
                  b.OnFace({0.08f, 0.27f}) + Vector3{0, 0, 0.05f}, 0.028f));
}

}  // namespace content::people
