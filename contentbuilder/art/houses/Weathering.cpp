/*
 * Builds damage on a house's outside as Shapes: bare boards and a hanging one on painted walls, a
 * railing with gaps, bricks under fallen plaster, and earthy tones near the ground. For walls, one
 * side at a time proposes random places where the wall is even, and those that meet openings or
 * earlier patches are dropped. Patches are modelled facing +z and only then turned and moved to
 * their place. Seeds come from arguments and loop counters, not from state kept between calls.
 */
#include "contentbuilder/art/houses/Weathering.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "contentbuilder/art/houses/Patches.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::houses {
namespace {

constexpr float kBoard = 0.4f;  // as high as those that walls are first made of

// One side of a house.
class Facade {
 public:
  // Keeps the triangles of the material whose normals lie within about 8 degrees of this side's
  // direction, as the cosine must reach 0.99. They are stored in coordinates of the side: x along
  // it, y up, z outwards. Without such a part nothing is kept, and Anywhere finds no place.
  Facade(const Shape& walls, std::string_view material, float turn)
      : out_(engine::Quaternion::FromEuler({0, turn, 0}) * Vector3::Forward()),
        across_(engine::Quaternion::FromEuler({0, turn, 0}) * Vector3::Right()) {
    constexpr float straight = 0.99f;
    const Part* part = walls.Find(material);
    for (size_t i = 0; part && i + 2 < part->corners.size(); i += 3) {
      const Vertex* corner = &part->corners[i];
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position;
      if ((c - a).Cross(b - a).Normalized().Dot(out_) < straight) continue;
      // Started from a real corner, so that the default bounds do not count as wall.
      if (faces_.empty()) extent_ = {Flat(a), Flat(a)};
      for (const Vector3& point : {a, b, c}) extent_.Include(Flat(point));
      faces_.push_back({Flat(a), Flat(b), Flat(c)});
    }
  }

  // Somewhere on it, if so much of the wall around is even.
  std::optional<Vector3> Anywhere(float wide, float high, unsigned seed) const {
    // The height snaps to whole boards, since a patch needs its middle on a joint: 1.3 becomes
    // 1.2.
    const float x = engine::Lerp(extent_.min.x, extent_.max.x, Noise::Random(seed, 84)),
                y = kBoard *
                    std::round(engine::Lerp(extent_.min.y, extent_.max.y, Noise::Random(seed, 85)) / kBoard);
    const std::optional<float> depth = DepthAt(x, y);
    if (!depth) return std::nullopt;
    // Middle, edges and corners of the wanted rectangle must share one depth; a gap in the wall
    // gives none and so differs too.
    for (float right : {-0.5f, 0.f, 0.5f})
      for (float up : {-0.5f, 0.f, 0.5f})
        if (DepthAt(x + right * wide, y + up * high) != depth) return std::nullopt;
    return across_ * x + out_ * *depth + Vector3{0, y, 0};
  }

 private:
  Vector3 Flat(const Vector3& at) const { return {at.Dot(across_), at.y, at.Dot(out_)}; }

  // Where several faces lie over each other, the one farthest out counts, as it hides the rest.
  std::optional<float> DepthAt(float x, float y) const {
    std::optional<float> depth;
    for (const auto& [a, b, c] : faces_)
      if (IsWithin({a.x, a.y}, {b.x, b.y}, {c.x, c.y}, {x, y}))
        depth = std::max(depth.value_or(a.z), std::round(a.z * 100) / 100);
    return depth;
  }

  Vector3 out_, across_;
  std::vector<std::array<Vector3, 3>> faces_;
  Bounds extent_;
};

// It hangs by its last nail.
void LooseBoard(Shape& all, float wide) {
  all.Of("#54443A");
  AddRectangle(all, kOnWall, {-wide / 2, 0.02f}, {wide / 2, kBoard - 0.02f}, 0.016f);
  all.Of("#94745A");
  for (float x : {-0.32f, 0.05f, 0.38f})
    AddRectangle(all, kOnWall, {x * wide, 0.02f}, {x * wide + 0.1f, kBoard - 0.02f}, 0.02f);
  // Modelled with its upper right corner at the origin, so that the turn swings it about the end
  // with the nail.
  Shape board;
  board.Of("#C3B29A").SoftBox({-wide, -0.32f, 0.03f}, {0, 0, 0.09f}, 0.015f);
  board.Of("#5B5048").Ball({-0.1f, -0.16f, 0.09f}, {0.03f, 0.03f, 0.02f}, 5);
  all.Add(board, engine::Placement({wide / 2, kBoard - 0.04f, 0}, engine::Quaternion::FromEuler({0, 0, 24}),
                                   Vector3::One()));
}

bool Touch(const Bounds& a, const Bounds& b) {
  return a.min.x < b.max.x && b.min.x < a.max.x && a.min.y < b.max.y && b.min.y < a.max.y &&
         a.min.z < b.max.z && b.min.z < a.max.z;
}

}  // namespace

// Each board has lost its own, in long tongues with torn ends. At their edges one sees the undercoat.
Shape PeeledPaint(float wide, float high, unsigned seed) {
  constexpr float thick = 0.04f, joint = 0.035f;
  constexpr unsigned teeth = 4;  // at each end of a board
  constexpr std::array woods = {"#C6A884", "#B89A78", "#CFB390"};
  // Boards are counted from the middle to either side, at least one each: a height of 1.8 gives
  // 2.25 + 0.5, so two above and two below.
  const int rows = std::max(1, int(high / kBoard / 2 + 0.5f));
  const float torn = std::min(0.17f, 0.15f * wide);
  Shape all;
  for (int row = -rows; row < rows; ++row) {
    const unsigned number = 20 * seed + unsigned(row + rows);
    // The outline bulges. With two boards a side, the inner ones get 0.98 of half the width and
    // the outer ones 0.78, before chance shortens them.
    const float low = float(row) * kBoard, up = (float(row) + 0.5f) / float(rows),
                usual = 0.5f * wide * std::sqrt(1 - 0.7f * up * up),
                aside = 0.3f * wide * (Noise::Random(number, 13) - 0.5f);
    // Depends only on side and tooth within a board, so both layers get the same tears and each
    // quad ends where the next begins.
    auto End = [&](float side, unsigned tooth) {
      const float reach = usual * (0.6f + 0.4f * Noise::Random(number, side < 0 ? 11 : 12));
      return aside + side * (reach - torn * Noise::Random(number, tooth + (side < 0 ? 20 : 30)));
    };
    // A positive "in" draws the left ends and the top edge back, which leaves the layer below
    // visible there.
    auto Layer = [&](std::string_view color, float in, float lift) {
      all.Of(color);
      for (unsigned tooth = 0; tooth < teeth; ++tooth) {
        const float from = low + kBoard * float(tooth) / teeth,
                    to = std::min(low + kBoard * float(tooth + 1) / teeth, low + kBoard - in);
        FaceToward(
            all,
            {kOnWall.Beside(End(-1, tooth) + in, from, lift), kOnWall.Beside(End(1, tooth), from, lift),
             kOnWall.Beside(End(1, tooth + 1), to, lift), kOnWall.Beside(End(-1, tooth + 1) + in, to, lift)},
            kOnWall.up);
      }
    };
    Layer("#FBEFD8", 0, 0.012f);
    // The numbers of neighbours differ by one, so two boards next to each other never get the same
    // wood.
    Layer(woods[number % woods.size()], thick, 0.018f);
    all.Of("#9C8266");
    AddRectangle(all, kOnWall, {End(-1, 0), low}, {End(1, 0), low + joint}, 0.024f);
  }
  return all;
}

// Draws places at random for each side on its own and keeps those that fit, until it has enough or
// the tries run out. A crowded side may get fewer, or none.
Shape PeeledWalls(const Shape& walls, std::string_view material, const std::vector<Bounds>& openings) {
  constexpr unsigned tries = 300;
  Shape all;
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    const Facade facade(walls, material, turn);
    std::vector<Bounds> taken = openings;
    const unsigned most = turn < 180 ? 4 : 2;  // who comes along the street sees two sides
    for (unsigned i = 0, done = 0; i < tries && done < most; ++i) {
      const unsigned seed = i + 300 * unsigned(turn);
      // The second find on a side becomes the loose board. It claims three boards of height,
      // because its free end hangs below its own row.
      const bool isBoard = done == 1;
      const float size = engine::Lerp(3.2f, 1.2f, float(i) / tries),  // the largest that finds room
          wide = isBoard ? 1.5f : size * (1.5f + Noise::Random(seed, 86)),
                  high = isBoard ? 1.2f : size * (0.6f + 0.6f * Noise::Random(seed, 87));
      const std::optional<Vector3> at = facade.Anywhere(wide, high, seed);
      if (!at) continue;
      const bool isAcross = turn == 0 || turn == 180;
      // The box is 0.6 thick across the wall, so that openings slightly before or behind the
      // surface still count as in the way.
      const Vector3 half{isAcross ? wide / 2 : 0.3f, high / 2, isAcross ? 0.3f : wide / 2};
      const Bounds place{*at - half, *at + half};
      if (std::ranges::any_of(taken, [&](const Bounds& other) { return Touch(other, place); })) continue;
      Shape patch;
      if (isBoard)
        LooseBoard(patch, 1.3f);
      else
        patch = PeeledPaint(wide, high, seed);
      all.Add(patch, *at, turn);
      taken.push_back(place);
      ++done;
    }
  }
  return all;
}

Shape BrokenRailing(const Vector3& from, const Vector3& to, std::string_view color) {
  constexpr float high = 0.9f, low = 0.14f, apart = 0.24f, sags = 0.12f, leans = 0.2f;
  const Vector3 along = to - from, way = along.Normalized(), up{0, high, 0}, foot{0, low, 0};
  // A length of 3 makes 12 gaps and at most 11 balusters, as the ends get none.
  const int bars = int(along.Length() / apart);
  Shape all;
  if (bars < 2) return all;
  const Vector3 middle = from + along * 0.55f + up - Vector3{0, sags, 0};
  all.Of(color).Beam(from + up, middle, 0.12f, 0.08f);
  all.Beam(middle, to + up, 0.12f, 0.08f);
  all.Beam(from + foot, to + foot, 0.07f, 0.07f);
  for (int i = 1; i < bars; ++i) {
    // Below 0.4 the baluster is gone, above 0.85 its top is shifted along the railing. Railings
    // with the same number of gaps break alike.
    const float luck = Noise::Random(unsigned(i), unsigned(bars) + 90);
    if (luck < 0.4f) continue;
    const Vector3 at = from + along * (float(i) / float(bars)), aside = way * (luck > 0.85f ? leans : 0);
    all.Beam(at + foot, at + aside + up - Vector3{0, 0.5f * sags, 0}, 0.05f, 0.05f);
  }
  return all;
}

// Multiplies a tone into the colours, full at 0 and gone at 1.2; halfway up it is (0.9, 0.875,
// 0.83). Heights are the shape's own, so call it while the ground is at y = 0, and only once, as a
// second call soils it again.
void SoilFeet(Shape& shape) {
  constexpr Color soiled{0.8f, 0.75f, 0.66f, 1};
  constexpr float high = 1.2f;
  for (Part& part : shape.parts)
    for (Vertex& corner : part.corners)
      corner.color =
          corner.color * engine::Lerp(soiled, Color::White(), std::clamp(corner.position.y / high, 0.f, 1.f));
}

Shape BareBricks(float wide, float high, unsigned seed) {
  constexpr float row = 0.19f, brick = 0.44f, joint = 0.035f;
  constexpr std::array bricks = {"#C4785A", "#B5674C", "#D08B69"};
  Shape all;
  all.Of("#FBF1DF");  // the plaster's edge, still fresh
  AddBlotch(all, kOnWall, 0.58f * wide, 0.58f * high, 0.012f, seed);
  all.Of("#A98A74");
  AddBlotch(all, kOnWall, 0.52f * wide, 0.52f * high, 0.02f, seed);
  for (int i = 0; float(i) * row < 0.84f * high; ++i) {
    // Rows follow an ellipse. In a low hole the middle of the top row may lie beyond its end,
    // hence the clamp before the root.
    const float low = float(i) * row - 0.42f * high, up = (low + row / 2) / (0.5f * high),
                half = 0.42f * wide * std::sqrt(std::max(0.f, 1 - up * up)) +
                       0.08f * Noise::Random(seed, unsigned(i));
    // Odd rows start half a brick later, so that joints do not line up. Bricks are cut at the
    // edge, and slivers under 0.1 are dropped.
    for (float left = -wide + (i % 2 ? brick / 2 : 0); left < half; left += brick) {
      const float from = std::max(left, -half), to = std::min(left + brick - joint, half);
      if (to - from < 0.1f) continue;
      all.Of(bricks[size_t(Noise::Random(seed + unsigned(i), unsigned((left + wide) * 10)) * 2.99f)]);
      AddRectangle(all, kOnWall, {from, low}, {to, low + row - joint}, 0.03f);
    }
  }
  all.Of("#8F7D6B");  // cracks run on from it
  for (float side : {-1.f, 1.f}) {
    // Both cracks use the same draws with the signs turned: one climbs from the upper right, the
    // other descends from the lower left.
    Vector3 from{side * 0.42f * wide, side * 0.34f * high, 0.012f};
    for (unsigned i = 0; i < 4; ++i) {
      const Vector3 to = from + Vector3{side * (0.1f + 0.16f * Noise::Random(seed, i + 30)),
                                        side * (i % 2 ? 0.07f : 0.24f), 0};
      all.Beam(from, to, 0.035f, 0.02f);
      from = to;
    }
  }
  return all;
}

}  // namespace content::houses
