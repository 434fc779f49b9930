/*
 * Builds leaves and flowers out of plain triangles with a colour and a normal at each corner.
 * AddFoliage sets up a Foliage for a group of lumps and draws them one by one, as leafy rows or as
 * smooth clumps, depending on the number of sides. Both ways get their corners from Corner, which
 * shades them by height, slope and nearness to other lumps, and both leave out triangles buried in
 * a neighbour. AddBlossoms then scatters flowers over the corners of finished leaves. AddBlade and
 * AddFrond stand apart and stretch a single leaf along a spine.
 */
#include "contentbuilder/art/land/Foliage.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr int kRound = 15;                   // sides of smooth clumps before the sky
constexpr int kLeafy = 10, kRoundTips = 12;  // and from where on leaves are seen, and their tips

// Never so light that it would become another tone.
Color Lit(const Color& color, float light) {
  // For a colour of 0.5, 0.8, 0.4 the light stops at 1 / 0.8 = 1.25, which gives 0.625, 1, 0.5.
  // Cutting each channel at 1 by itself would shift the hue.
  light = std::min(light, 1 / std::max({color.r, color.g, color.b}));
  return {color.r * light, color.g * light, color.b * light, 1};
}

// Round clumps of leaves that meet in dark folds.
class Foliage {
 public:
  // Keeps a reference to lumps, which therefore has to outlive this object, and reads the first
  // one, so the list must not be empty. An open group stops at 0.72 of the way down and has no
  // underside.
  Foliage(const std::vector<Lump>& lumps, const Color& color, bool isOpen)
      : lumps_(lumps), color_(color), lowest_(isOpen ? 0.72f * kPi : kPi) {
    extent_ = {lumps[0].at, lumps[0].at};
    for (const Lump& lump : lumps) {
      extent_.Include(lump.at - lump.radii - Vector3{lump.straight, 0, 0});
      extent_.Include(lump.at + lump.radii + Vector3{lump.straight, 0, 0});
    }
  }

  void AddClump(Shape& shape, const Lump& lump, int sides) const {
    const float slim = sides < kRound ? 1 : std::clamp(1.25f * lump.radii.y / lump.radii.x, 1.f, 1.8f);
    // A closed lump as high as it is wide, with 15 sides, gets 1.25 * 15 / 2, so 9 rings.
    const int rings = std::max(3, int(std::lround(slim * float(sides) * lowest_ / (2 * kPi))));
    std::vector<std::vector<Vertex>> corners;
    for (int ring = 0; ring <= rings; ++ring) {
      const float down = lowest_ * float(ring) / float(rings), wide = std::sin(down);
      // A ring at a pole is a single corner. This also keeps pow away from the sine of pi, which
      // can come out just below 0 and would give no number.
      const int count = wide < 0.01f ? 1 : std::max(5, int(std::lround(float(sides) * std::pow(wide, 0.7f))));
      std::vector<Vertex>& row = corners.emplace_back();
      for (int i = 0; i < count; ++i) {
        // Odd rings are turned by half a step, and Share below has to use the same shift.
        const float around = 2 * kPi * (float(i) + 0.5f * float(ring % 2)) / float(count);
        row.push_back(Corner(lump, lump.at + Toward(down, around) * lump.radii));
      }
    }
    std::vector<Vertex>& faces = PlainPart(shape);
    // Goes around both rings at once, and always takes the shorter way across.
    for (size_t ring = 1; ring < corners.size(); ++ring) {
      const std::vector<Vertex>&upper = corners[ring - 1], &lower = corners[ring];
      // A pole counts as 0 steps, so the walk moves along the other ring alone and makes a fan.
      // Otherwise rings of 5 and 6 corners give 11 triangles, one for each step on either ring.
      const size_t above = upper.size() == 1 ? 0 : upper.size(), below = lower.size() == 1 ? 0 : lower.size();
      auto Share = [](size_t i, size_t count, size_t ring) {
        return count ? (float(i) + 0.5f * float(ring % 2)) / float(count) : 0;
      };
      for (size_t i = 0, j = 0; i < above || j < below;) {
        const Vertex &a = upper[i % upper.size()], &b = lower[j % lower.size()];
        const bool isBelow =
            i >= above || (j < below && Share(j + 1, below, ring) <= Share(i + 1, above, ring - 1));
        const Vertex& next = isBelow ? lower[++j % lower.size()] : upper[++i % upper.size()];
        // One visible corner is enough to keep a triangle, so surfaces run a little into each
        // other and the folds stay closed.
        if (!IsHidden(lump, a) || !IsHidden(lump, b) || !IsHidden(lump, next))
          faces.insert(faces.end(), {a, b, next});
      }
    }
  }

  // Rows of them hang over each other, dark where they grow and light at their tips, below one smooth cap.
  void AddLeaves(Shape& shape, const Lump& lump, int sides) const {
    constexpr float perRow = 0.95f, perLeaf = 0.8f, cap = 0.25f;  // which is so much wider than a row
    const bool isHedge = lump.straight > 0, isRound = sides >= kRoundTips;
    // The place of the lump seeds its unevenness, so neighbours differ but the same lump comes out
    // the same each time. The value half is the straight part measured in mean radii, as Around
    // expects it.
    const float slim = isHedge ? 1.2f : std::clamp(lump.radii.y / lump.radii.x, 0.8f, 1.8f),
                first = 5 * lump.at.x + 3 * lump.at.z, lowest = Lowest(lump),
                half = 2 * lump.straight / (lump.radii.x + lump.radii.z);
    const int rows = std::max(2, int(std::lround(slim * perRow * float(sides) * lowest / (2 * kPi))));
    const float apart = lowest / (float(rows) + cap);
    const Vector3 lean = Vector3{std::sin(first), 0, std::cos(1.7f * first)} * 0.28f;
    std::vector<Vertex>& faces = PlainPart(shape);
    auto Add = [&](const Vertex& a, const Vertex& b, const Vertex& c) {
      if (!IsHidden(lump, a) || !IsHidden(lump, b) || !IsHidden(lump, c))
        faces.insert(faces.end(), {a, b, c});
    };
    for (int row = 0; row < rows; ++row) {
      const float from = float(row), wide = std::pow(std::sin(apart * (from + 0.5f + cap)), 0.8f);
      // The second term adds leaves for the straight sides of a hedge, in proportion to their
      // share of the way around.
      const int count =
          std::max(row ? 5 : 7, int(std::lround(perLeaf * float(sides) * (wide + 2 * half / kPi))));
      auto At = [&](float place, float down, float away, float light) {
        // Each row is turned by a further 0.87 of a leaf, so leaves do not line up below each
        // other.
        const auto [turn, along] = Around((place + 0.87f * from) / float(count) + first, half);
        const Vector3 out = Toward(std::clamp((down + cap) * apart, 0.f, 0.97f * kPi), turn),
                      middle = lump.at + Vector3{along * lump.straight, 0, 0};
        Vertex corner =
            Corner(lump, middle + (isHedge ? Clipped(out) : (out + lean * out.y).Normalized()) * lump.radii);
        // Normal and colour were taken on the surface, before this moves the corner in or out, so
        // lifted tips are shaded like the clump they belong to.
        corner.position = middle + (corner.position - middle) * away;
        const float depth = isHedge ? 0.6f : 1 - 0.7f * std::max(corner.normal.y, 0.f);
        corner.color = Lit(corner.color, engine::Lerp(1, light, depth));
        return corner;
      };
      auto Stalk = [&](float place) {
        // In the first row, down becomes 0 after the cap is added, so in a round clump all stalks
        // meet at the top.
        return row ? At(place, from - 0.34f, 0.9f, 0.84f) : At(place, -cap, 1, 1);
      };
      auto Notch = [&](float place) {
        return row ? At(place, from + 0.72f, 0.96f, 0.88f) : At(place, from + 0.94f, 0.96f, 0.98f);
      };
      for (int i = 0; i < count; ++i) {
        // Tips reach about 1.22 rows down and so hang over the stalks of the next row. With fewer
        // than 12 sides blunt is 0, both tips fall together, and the triangle between them is left
        // out.
        const float at = float(i), uneven = std::sin(2.7f * at + 3 * from + first),
                    low = from + 1.22f + (isHedge ? 0.26f : 0.12f) * uneven,
                    light = 1.1f + 0.055f * std::sin(4.1f * at + from), blunt = isRound ? 0.15f : 0;
        const Vertex stalk = Stalk(at), right = Notch(at + 0.5f),
                     tip = At(at + 0.1f * uneven - blunt, low, 1.05f, light),
                     other = At(at + 0.1f * uneven + blunt, low, 1.05f, light);
        Add(stalk, Notch(at - 0.5f), tip);
        if (isRound) Add(stalk, tip, other);
        Add(stalk, other, right);
        // Closes the gap between two stalks. In the first row of a round clump they are one point
        // and there is nothing to close, but in a hedge they lie spread along its ridge.
        if (row || isHedge) Add(stalk, right, Stalk(at + 1));
      }
    }
  }

 private:
  static std::vector<Vertex>& PlainPart(Shape& shape) {
    // Takes the first part whatever its material, so callers hand in a shape that is empty or
    // holds only leaves.
    if (shape.parts.empty()) shape.parts.push_back({std::string(kPlain), {}});
    return shape.parts[0].corners;
  }

  static Vector3 Toward(float down, float around) {
    return {std::sin(down) * std::cos(around), std::cos(down), std::sin(down) * std::sin(around)};
  }

  // Once around both ends of a clump and its straight sides: the direction, and where along it, -1 to 1.
  static std::pair<float, float> Around(float share, float half) {
    // Lengths are in radii: two half circles and two sides of 2 * half. With half = 2 the whole is
    // about 14.28, so a share of 0.25 is 3.57, which is 0.43 past the first end: on the +z side,
    // at 1 - 0.43 / 2 = 0.79. Shares below 0 or above 1 wrap around.
    const float whole = 2 * kPi + 4 * half;
    float way = (share - std::floor(share)) * whole;
    if (way < kPi) return {way - kPi / 2, half > 0 ? 1 : 0};
    way -= kPi;
    if (way < 2 * half) return {kPi / 2, 1 - way / half};
    way -= 2 * half;
    // Without straight sides this has to catch everything left, as the last line divides by half.
    if (way < kPi || half == 0) return {way + kPi / 2, half > 0 ? -1 : 0};
    return {1.5f * kPi, (way - kPi) / half - 1};
  }

  // Nothing grows below the ground.
  float Lowest(const Lump& lump) const {
    const float share = lump.at.y / lump.radii.y;
    // The ground is at y = 0. A middle at half the radius gives acos(-0.5), 120 degrees from the
    // top, just where the surface meets it. Lumps wholly above the ground, or with their middle
    // below it, keep the full range.
    return share < 0 || share > 1 ? lowest_ : std::min(lowest_, std::acos(-share));
  }

  // Nearly as square as a box.
  static Vector3 Clipped(const Vector3& out) {
    constexpr float square = 0.75f;
    // A power below 1 pushes values towards 1: a slope of 0.71, 0.71 becomes 0.77, 0.77. The lower
    // limit avoids dividing by 0 straight above the middle.
    const float wide = std::hypot(out.x, out.z), wider = std::pow(wide, square) / std::max(wide, 0.001f);
    return {out.x * wider, std::copysign(std::pow(std::abs(out.y), square), out.y), out.z * wider};
  }

  static Vector3 FromMiddle(const Lump& lump, const Vector3& p) {
    const Vector3 away = p - lump.at;
    // Measures from the nearest point of the straight middle line, so a hedge is treated as an
    // ellipsoid drawn out along x. The value straight must not be negative, or the clamp has no
    // valid range.
    return {away.x - std::clamp(away.x, -lump.straight, lump.straight), away.y, away.z};
  }

  Vertex Corner(const Lump& lump, const Vector3& at) const {
    const Vector3 out = FromMiddle(lump, at), squared = lump.radii * lump.radii,
                  normal = Vector3{out.x / squared.x, out.y / squared.y, out.z / squared.z}.Normalized();
    return {at, normal, {}, Painted(lump, at, normal)};
  }

  // How deep within the others: 0 on the surface, 1 in the middle.
  float Depth(const Lump& lump, const Vector3& p) const {
    float deepest = -1;
    for (const Lump& other : lumps_) {
      // Compared by address, so lump has to be the element of lumps_ itself; a copy would count as
      // buried in its own original. With no other lump the result is -1, which means neither fold
      // nor hiding.
      if (&other == &lump) continue;
      const Vector3 away = FromMiddle(other, p),
                    share{away.x / other.radii.x, away.y / other.radii.y, away.z / other.radii.z};
      deepest = std::max(deepest, 1 - share.Length());
    }
    return deepest;
  }

  bool IsHidden(const Lump& lump, const Vertex& corner) const { return Depth(lump, corner.position) > 0.08f; }

  // The sun lies on what looks up, and little of it gets between the clumps.
  Color Painted(const Lump& lump, const Vector3& at, const Vector3& normal) const {
    // A free top that looks straight up gets 0.62 + 0.2 + 0.38 = 1.2, and the same spot in a fold
    // 0.9 * 0.3 = 0.27 less. Folds begin to darken before the surfaces touch, from a depth of -0.3
    // on.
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
  // Collected in a shape of its own, because PlainPart writes into the first part, which in the
  // caller's shape may be of another material.
  Shape all;
  for (const Lump& lump : lumps) {
    if (hasLeaves && sides >= kLeafy)
      foliage.AddLeaves(all, lump, sides);
    else
      foliage.AddClump(all, lump, sides);
  }
  shape.Add(all);
}

void AddBlossom(Shape& shape, const Vector3& at, const Vector3& facing, float size, const Color& color) {
  constexpr int petals = 6;
  // Where facing is nearly vertical, its cross product with Up would vanish, so Right takes its
  // place. As facing has length 1, up needs no scaling.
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
  // Normals spread from the middle, so that the flat petals look rounded.
  for (Vertex& corner : flower.parts[0].corners)
    corner.normal = ((corner.position - at) / size + facing * 0.8f).Normalized();
  shape.Add(flower);
}

void AddBlossoms(Shape& shape, const Shape& leaves, const Color& color, float size, int apart) {
  std::vector<Vector3> taken;
  // Triangles repeat their corners, so each position counts once, and those that look sideways or
  // down are passed over. With apart = 3 the first, fourth and seventh get a flower; it must not
  // be 0. The leaves must not be the shape that grows here, or the loop would lose its place.
  for (int number = 0; const Vertex& corner : leaves.parts.at(0).corners) {
    const bool isTaken = std::ranges::find(taken, corner.position) != taken.end();
    if (isTaken || corner.normal.y < 0.1f) continue;
    taken.push_back(corner.position);
    if (number++ % apart == 0) AddBlossom(shape, corner.position, corner.normal, size, color);
  }
}

void AddBlade(Shape& shape, const Blade& blade, const Color& color) {
  const auto& [spine, half] = blade;
  // The spine needs two points or more, with ends that differ in x or z, since side is the level
  // direction across it. The list half needs a width for each point.
  const Vector3 out = spine.back() - spine.front(), side = Vector3{-out.z, 0, out.x}.Normalized();
  auto Corner = [&](size_t i, float aside) {
    const Vector3 along = spine[std::min(i + 1, spine.size() - 1)] - spine[i ? i - 1 : 0];
    Vector3 up = side.Cross(along).Normalized();
    if (up.y < 0) up = -up;
    const float share = float(i) / float(spine.size() - 1);
    return Vertex{spine[i] + side * (half[i] * aside),
                  (up + side * (0.7f * aside)).Normalized(),
                  {},
                  Lit(color, 0.78f + 0.3f * share)};
  };
  Shape leaf;
  std::vector<Vertex>& faces = leaf.parts.emplace_back(Part{std::string(kPlain), {}}).corners;
  auto Add = [&](const Vertex& a, const Vertex& b, const Vertex& c) {
    // Each triangle is added in both directions, so the leaf can be seen from either side.
    faces.insert(faces.end(), {a, b, c, a, c, b});
  };
  for (size_t i = 1; i < spine.size(); ++i) {
    const Vertex a = Corner(i - 1, -1), b = Corner(i - 1, 1), c = Corner(i, 1), d = Corner(i, -1);
    // Where the width is 0 both edges meet, and the triangle resting on that end would have no
    // area. A pointed tip is thus closed by one triangle.
    if (half[i - 1] > 0) Add(a, b, c);
    if (half[i] > 0) Add(a, c, d);
  }
  shape.Add(leaf);
}

// Both halves hang down from the rib, so that one lies in the light and the other in shade.
void AddFrond(Shape& shape, const Blade& blade, const Color& color) {
  const auto& [spine, half] = blade;
  const Vector3 out = spine.back() - spine.front(), side = Vector3{-out.z, 0, out.x}.Normalized();
  Shape leaf;
  std::vector<Vertex>& faces = leaf.parts.emplace_back(Part{std::string(kPlain), {}}).corners;
  auto Add = [&](const Vertex& a, const Vertex& b, const Vertex& c) {
    faces.insert(faces.end(), {a, b, c, a, c, b});
  };
  for (const float way : {-1.f, 1.f}) {
    // Here aside runs from 0 at the rib to 1 at the rim, which hangs 0.4 of the width lower. Each
    // half has its own corners along the rib, with normals leaning to its own side, so the crease
    // stays sharp.
    auto Corner = [&](size_t i, float aside) {
      const Vector3 along = spine[std::min(i + 1, spine.size() - 1)] - spine[i ? i - 1 : 0];
      Vector3 up = side.Cross(along).Normalized();
      if (up.y < 0) up = -up;
      const float share = float(i) / float(spine.size() - 1);
      return Vertex{spine[i] + (side * way - up * 0.4f) * (half[i] * aside),
                    (up + side * (0.8f * way)).Normalized(),
                    {},
                    Lit(color, (0.72f + 0.32f * share) * (way > 0 ? 1.06f : 0.92f) * (1 + 0.08f * aside))};
    };
    for (size_t i = 1; i < spine.size(); ++i) {
      const Vertex a = Corner(i - 1, 0), b = Corner(i - 1, 1), c = Corner(i, 1), d = Corner(i, 0);
      if (half[i - 1] > 0) Add(a, b, c);
      if (half[i] > 0) Add(a, c, d);
    }
  }
  shape.Add(leaf);
}

}  // namespace content::land
