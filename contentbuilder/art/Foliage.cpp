/*
 * Builds bushes, blossoms and single leaf blades as triangles whose colors already hold their
 * light and shade. For foliage, each lump becomes an ellipsoid of rings; corners are darkened by
 * how near they come to the other lumps, and triangles buried in those are dropped. Blossoms can
 * then be set on the corners of such a shape, while blades are built along a spine of points. Each
 * function makes its piece in a shape of its own and adds it to the caller's at the end.
 */
#include "contentbuilder/art/Foliage.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "contentbuilder/art/Building.h"

namespace content {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr int kNear = 12, kRound = 15;  // sides of clumps that have leaves, and of those before the sky

// Never so light that it would become another tone.
Color Lit(const Color& color, float light) {
  // All channels shrink together, so the hue stays: {0.8, 0.4, 0.2} with a light of 1.5 is held at
  // 1.25 and gives {1, 0.5, 0.25}.
  light = std::min(light, 1 / std::max({color.r, color.g, color.b}));
  return {color.r * light, color.g * light, color.b * light, 1};
}

// Smooth round clumps of leaves that meet in dark folds.
class Foliage {
 public:
  // Keeps a reference to the lumps, so they must outlive this object, and there has to be at least
  // one. An open clump ends at 0.72 of the way down, about 130 degrees from the top, and has no
  // underside.
  Foliage(const std::vector<Lump>& lumps, const Color& color, bool isOpen)
      : lumps_(lumps), color_(color), lowest_(isOpen ? 0.72f * kPi : kPi) {
    // Starts at a lump rather than at zero, or foliage far from the origin would count the empty
    // space up to it as height.
    extent_ = {lumps[0].at, lumps[0].at};
    for (const Lump& lump : lumps) {
      extent_.Include(lump.at - lump.radii);
      extent_.Include(lump.at + lump.radii);
    }
  }

  void AddClump(Shape& shape, const Lump& lump, int sides) const {
    // Only finely divided clumps get more rings for being tall. With 16 sides, equal radii and a
    // closed bottom, that is 1.25 * 16 / 2 = 10 rings; 12 sides give 6.
    const float slim = sides < kRound ? 1 : std::clamp(1.25f * lump.radii.y / lump.radii.x, 1.f, 1.8f);
    const int rings = std::max(3, int(std::lround(slim * float(sides) * lowest_ / (2 * kPi))));
    std::vector<std::vector<Vertex>> corners;
    for (int ring = 0; ring <= rings; ++ring) {
      const float down = lowest_ * float(ring) / float(rings), wide = std::sin(down);
      // A pole is a single corner. Elsewhere the count shrinks more slowly than the ring itself,
      // so that small rings stay round: at half the width, 12 sides become 7, not 6.
      const int count = wide < 0.01f ? 1 : std::max(5, int(std::lround(float(sides) * std::pow(wide, 0.7f))));
      std::vector<Vertex>& row = corners.emplace_back();
      for (int i = 0; i < count; ++i) {
        // Every other ring is turned by half a step, so that corners don't line up in columns.
        const float around = 2 * kPi * (float(i) + 0.5f * float(ring % 2)) / float(count);
        row.push_back(Corner(lump, lump.at + Toward(down, around) * lump.radii));
      }
    }
    std::vector<Vertex>& faces = PlainPart(shape);
    // Goes around both rings at once, and always takes the shorter way across.
    for (size_t ring = 1; ring < corners.size(); ++ring) {
      const std::vector<Vertex>&upper = corners[ring - 1], &lower = corners[ring];
      // A pole counts no steps, so only the other ring moves on and the triangles form a fan
      // around it.
      const size_t above = upper.size() == 1 ? 0 : upper.size(), below = lower.size() == 1 ? 0 : lower.size();
      // How far around the circle a corner lies; has to use the same half step as the corners
      // above.
      auto Share = [](size_t i, size_t count, size_t ring) {
        return count ? (float(i) + 0.5f * float(ring % 2)) / float(count) : 0;
      };
      // Each pass moves on by one corner in one ring and makes one triangle: rings of 5 and 7
      // corners give 12. The remainders lead back to the first corner and close the ring.
      for (size_t i = 0, j = 0; i < above || j < below;) {
        const Vertex &a = upper[i % upper.size()], &b = lower[j % lower.size()];
        const bool isBelow =
            i >= above || (j < below && Share(j + 1, below, ring) <= Share(i + 1, above, ring - 1));
        const Vertex& next = isBelow ? lower[++j % lower.size()] : upper[++i % upper.size()];
        // A triangle goes only if all its corners are hidden; those that cross a fold stay, or
        // there would be gaps along it.
        if (!IsHidden(lump, a) || !IsHidden(lump, b) || !IsHidden(lump, next))
          faces.insert(faces.end(), {a, b, next});
      }
    }
  }

  // A few lie on its sides, a breath darker, as if painted. Its top may be under snow.
  void AddLeaves(Shape& shape, const Lump& lump) const {
    constexpr int leaves = 7;
    constexpr float golden = 2.399963f, lift = 0.03f;
    std::vector<Vertex>& faces = PlainPart(shape);
    const float size = 0.2f * (lump.radii.x + lump.radii.y);
    for (int i = 0; i < leaves; ++i) {
      // Heights go from about 66 to 97 degrees from the top, so the crown stays bare. The golden
      // angle spreads the leaves around, and the clump's own place turns them differently in each.
      const float down = std::acos(0.4f - 0.6f * float(i) / leaves), around = golden * float(i) + lump.at.x,
                  turn = 0.7f * std::sin(7.3f * float(i));
      const Vertex middle = Corner(lump, lump.at + Toward(down, around) * lump.radii);
      // Stricter than IsHidden: a leaf already goes when its middle comes near another clump, as
      // it would stick into it.
      if (Depth(lump, middle.position) > -0.2f) continue;
      // The vector is almost straight down but slightly tilted, so that the product doesn't vanish
      // where the surface looks straight up or down. `fall` then runs down along the surface.
      const Vector3 side = Vector3{0.01f, -1, 0.02f}.Cross(middle.normal).Normalized(),
                    fall = middle.normal.Cross(side), along = fall * std::cos(turn) + side * std::sin(turn),
                    aside = side * std::cos(turn) - fall * std::sin(turn);
      auto At = [&](float far, float wide) {
        const Vector3 out = middle.position + (along * far + aside * wide) * size - lump.at,
                      share{out.x / lump.radii.x, out.y / lump.radii.y, out.z / lump.radii.z};
        // Brings the point back onto the ellipsoid, 3% outside, so the leaf bends with the clump
        // and doesn't flicker against it.
        Vertex corner = Corner(lump, lump.at + out * ((1 + lift) / share.Length()));
        corner.color = Lit(corner.color, 0.93f);
        return corner;
      };
      const Vertex stalk = At(-0.42f, 0), left = At(-0.12f, -0.28f), tip = At(0.5f, 0),
                   right = At(-0.12f, 0.28f);
      faces.insert(faces.end(), {stalk, left, tip, stalk, tip, right});
    }
  }

 private:
  static std::vector<Vertex>& PlainPart(Shape& shape) {
    // Takes the first part for the plain one, which holds as long as the shape starts out empty,
    // as in AddFoliage.
    if (shape.parts.empty()) shape.parts.push_back({std::string(kPlain), {}});
    return shape.parts[0].corners;
  }

  static Vector3 Toward(float down, float around) {
    return {std::sin(down) * std::cos(around), std::cos(down), std::sin(down) * std::sin(around)};
  }

  Vertex Corner(const Lump& lump, const Vector3& at) const {
    // On an ellipsoid the normal is the offset divided by the squared radii; the plain offset
    // would lean wrongly on flat or tall lumps.
    const Vector3 out = at - lump.at, squared = lump.radii * lump.radii,
                  normal = Vector3{out.x / squared.x, out.y / squared.y, out.z / squared.z}.Normalized();
    return {at, normal, {}, Painted(lump, at, normal)};
  }

  // How deep within the others: 0 on the surface, 1 in the middle.
  float Depth(const Lump& lump, const Vector3& p) const {
    float deepest = -1;
    for (const Lump& other : lumps_) {
      // Compares addresses: the lump must be an element of `lumps_`, since a copy would be taken
      // for another lump at the same place.
      if (&other == &lump) continue;
      const Vector3 away = p - other.at,
                    share{away.x / other.radii.x, away.y / other.radii.y, away.z / other.radii.z};
      deepest = std::max(deepest, 1 - share.Length());
    }
    return deepest;
  }

  // Corners a little below another surface still count as visible, so that the clumps run into
  // each other in the folds.
  bool IsHidden(const Lump& lump, const Vertex& corner) const { return Depth(lump, corner.position) > 0.08f; }

  // The sun lies on what looks up, and little of it gets between the clumps.
  Color Painted(const Lump& lump, const Vector3& at, const Vector3& normal) const {
    // The fold starts to darken 0.3 of a radius before the other lump and is full at its surface,
    // where it takes 0.27. A free top reaches 0.62 + 0.2 + 0.38 = 1.2, which Lit may cut down.
    const float height = (at.y - extent_.min.y) / extent_.Size().y,
                fold = std::clamp(Depth(lump, at) + 0.3f, 0.f, 0.3f),
                light = 0.62f + 0.2f * height + 0.38f * normal.y - 0.9f * fold;
    return Lit(color_, light);
  }

  const std::vector<Lump>& lumps_;
  const Color color_;
  const float lowest_;
  Bounds extent_;
};

}  // namespace

void AddFoliage(Shape& shape, const std::vector<Lump>& lumps, const Color& color, int sides, bool isOpen,
                bool hasLeaves) {
  const Foliage foliage(lumps, color, isOpen);
  Shape all;
  for (const Lump& lump : lumps) {
    foliage.AddClump(all, lump, sides);
    if (hasLeaves && sides >= kNear) foliage.AddLeaves(all, lump);
  }
  shape.Add(all);
}

void AddBlossom(Shape& shape, const Vector3& at, const Vector3& facing, float size, const Color& color) {
  constexpr int petals = 6;
  // `facing` has length 1. If it is nearly vertical, another axis has to serve, as its product
  // with the upward one would be close to zero.
  const Vector3 side =
                    facing.Cross(std::abs(facing.y) > 0.9f ? Vector3::Right() : Vector3::Up()).Normalized(),
                up = facing.Cross(side);
  std::vector<Vector3> rim;
  for (int i = 0; i < petals; ++i) {
    const float angle = 2 * kPi * float(i) / petals;
    rim.push_back(at + (side * std::cos(angle) + up * std::sin(angle) - facing * 0.2f) * size);
  }
  Shape flower;
  flower.Of(color);
  for (size_t i = 0; i < petals; ++i)
    FaceToward(flower, {at + facing * (0.45f * size), rim[i], rim[(i + 1) % petals]}, facing);
  // The rim's normals become `side + 0.6 * facing` and the middle's just `facing`, so the six flat
  // petals are shaded as one round flower.
  for (Vertex& corner : flower.parts[0].corners)
    corner.normal = ((corner.position - at) / size + facing * 0.8f).Normalized();
  shape.Add(flower);
}

void AddBlossoms(Shape& shape, const Shape& leaves, const Color& color, float size, int apart) {
  std::vector<Vector3> taken;
  // Throws if the leaves have no parts; `apart` must be at least 1. Triangles share corners, so
  // each place is counted once, and only if it looks upward a little. An `apart` of 3 takes the
  // first, fourth and seventh of them.
  for (int number = 0; const Vertex& corner : leaves.parts.at(0).corners) {
    const bool isTaken = std::ranges::find(taken, corner.position) != taken.end();
    if (isTaken || corner.normal.y < 0.1f) continue;
    taken.push_back(corner.position);
    if (number++ % apart == 0) AddBlossom(shape, corner.position, corner.normal, size, color);
  }
}

void AddPlumpBlade(Shape& shape, const Blade& blade, const Color& color) {
  constexpr float thick = 0.55f;
  constexpr std::array<Vector2, 3> around = {{{-1, 0}, {0, thick}, {1, 0}}};  // flat below
  const auto& [spine, half] = blade;
  // Level and across the blade, so the spine needs two points or more and mustn't end straight
  // above its start. `half` holds half the width at each of them.
  const Vector3 out = spine.back() - spine.front(), side = Vector3{-out.z, 0, out.x}.Normalized();
  auto Corner = [&](size_t i, size_t corner) {
    // The direction between both neighbours; at the ends the point itself stands in for the
    // missing one.
    const Vector3 along = spine[std::min(i + 1, spine.size() - 1)] - spine[i ? i - 1 : 0];
    Vector3 up = side.Cross(along).Normalized();
    if (up.y < 0) up = -up;
    const Vector3 away = side * around[corner % around.size()].x + up * around[corner % around.size()].y;
    return Vertex{spine[i] + away * half[i],
                  (away + up * 0.5f).Normalized(),
                  {},
                  Lit(color, 0.74f + 0.36f * float(i) / float(spine.size() - 1))};
  };
  Shape leaf;
  std::vector<Vertex>& faces = leaf.parts.emplace_back(Part{std::string(kPlain), {}}).corners;
  auto Add = [&](const Vertex& a, const Vertex& b, const Vertex& c) {
    // Turns the triangle around if it looks against the sum of its corners' normals, so callers
    // needn't mind the order.
    const Vector3 across = (c.position - a.position).Cross(b.position - a.position);
    if (across.Dot(a.normal + b.normal + c.normal) < 0)
      faces.insert(faces.end(), {a, c, b});
    else
      faces.insert(faces.end(), {a, b, c});
  };
  for (size_t i = 1; i < spine.size(); ++i)
    for (size_t corner = 0; corner < around.size(); ++corner) {
      const Vertex a = Corner(i - 1, corner), b = Corner(i - 1, corner + 1), c = Corner(i, corner + 1),
                   d = Corner(i, corner);
      // Where the width is 0 both corners of that end fall together, and the triangle between them
      // would have no area.
      if (half[i - 1] > 0) Add(a, b, c);
      if (half[i] > 0) Add(a, c, d);
    }
  shape.Add(leaf);
}

void AddBlade(Shape& shape, const Blade& blade, const Color& color) {
  const auto& [spine, half] = blade;
  const Vector3 out = spine.back() - spine.front(), side = Vector3{-out.z, 0, out.x}.Normalized();
  auto Corner = [&](size_t i, float aside) {
    const Vector3 along = spine[std::min(i + 1, spine.size() - 1)] - spine[i ? i - 1 : 0];
    Vector3 up = side.Cross(along).Normalized();
    if (up.y < 0) up = -up;
    const float share = float(i) / float(spine.size() - 1);
    // The normals lean outward at both edges, which makes the flat blade look arched.
    return Vertex{spine[i] + side * (half[i] * aside),
                  (up + side * (0.7f * aside)).Normalized(),
                  {},
                  Lit(color, 0.78f + 0.3f * share)};
  };
  Shape leaf;
  std::vector<Vertex>& faces = leaf.parts.emplace_back(Part{std::string(kPlain), {}}).corners;
  auto Add = [&](const Vertex& a, const Vertex& b, const Vertex& c) {
    // Once in each order, so that it can be seen from both sides; its underside has the light of
    // its top.
    faces.insert(faces.end(), {a, b, c, a, c, b});
  };
  for (size_t i = 1; i < spine.size(); ++i) {
    const Vertex a = Corner(i - 1, -1), b = Corner(i - 1, 1), c = Corner(i, 1), d = Corner(i, -1);
    if (half[i - 1] > 0) Add(a, b, c);
    if (half[i] > 0) Add(a, c, d);
  }
  shape.Add(leaf);
}

}  // namespace content
