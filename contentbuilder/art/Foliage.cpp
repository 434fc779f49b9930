#include "contentbuilder/art/Foliage.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "contentbuilder/art/Building.h"

namespace content {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;

// Never so light that it would become another tone.
Color Lit(const Color& color, float light) {
  light = std::min(light, 1 / std::max({color.r, color.g, color.b}));
  return {color.r * light, color.g * light, color.b * light, 1};
}

class Foliage {
 public:
  Foliage(const std::vector<Lump>& lumps, const Color& color) : lumps_(lumps), color_(color) {
    extent_ = {lumps[0].at, lumps[0].at};
    for (const Lump& lump : lumps) {
      extent_.Include(lump.at - lump.radii);
      extent_.Include(lump.at + lump.radii);
    }
  }

  // Seen from its middle, at an angle from straight above.
  Vertex Corner(float down, float around) const {
    const Vector3 middle = extent_.Center(), way = Vector3{std::sin(down) * std::cos(around), std::cos(down),
                                                           std::sin(down) * std::sin(around)} *
                                                   extent_.Size() * 0.5f;
    constexpr int steps = 40;
    float inside = 0, outside = 1.5f;
    for (int i = steps; i > 0 && !inside; --i) {
      const float away = 1.5f * float(i) / steps;
      (Thickness(middle + way * away) > 0 ? inside : outside) = away;
    }
    for (int i = 0; i < 12; ++i) {
      const float between = (inside + outside) / 2;
      (Thickness(middle + way * between) > 0 ? inside : outside) = between;
    }
    const Vector3 at = middle + way * inside, normal = Outward(at);
    return {at, normal, {}, Painted(at, normal)};
  }

 private:
  // More than 0 within the leaves. Lumps flow into each other.
  float Thickness(const Vector3& p) const {
    constexpr float firm = 13;
    float sum = 0;
    for (const Lump& lump : lumps_) {
      const Vector3 away = p - lump.at,
                    share{away.x / lump.radii.x, away.y / lump.radii.y, away.z / lump.radii.z};
      sum += std::exp(firm * (1 - share.Length()));
    }
    return std::log(sum) / firm;
  }

  Vector3 Outward(const Vector3& p) const {
    const float e = 0.02f * extent_.Size().x;
    return Vector3{Thickness(p - Vector3{e, 0, 0}) - Thickness(p + Vector3{e, 0, 0}),
                   Thickness(p - Vector3{0, e, 0}) - Thickness(p + Vector3{0, e, 0}),
                   Thickness(p - Vector3{0, 0, e}) - Thickness(p + Vector3{0, 0, e})}
        .Normalized();
  }

  // The sun lies on what looks up, and little of it gets between the lumps.
  Color Painted(const Vector3& at, const Vector3& normal) const {
    const float height = (at.y - extent_.min.y) / extent_.Size().y, near = 0.16f * extent_.Size().x,
                fold = std::clamp(Thickness(at + normal * near) + 0.3f, 0.f, 0.3f),
                light = 0.66f + 0.3f * height + 0.18f * normal.y - 1.1f * fold;
    return Lit(color_, light);
  }

  const std::vector<Lump>& lumps_;
  const Color color_;
  Bounds extent_;
};

}  // namespace

void AddFoliage(Shape& shape, const std::vector<Lump>& lumps, const Color& color, int sides, bool isOpen) {
  const Foliage foliage(lumps, color);
  const float lowest = isOpen ? 0.74f * kPi : kPi;
  const int rings = std::max(3, int(std::lround(float(sides) * lowest / (2 * kPi))));
  std::vector<std::vector<Vertex>> corners;
  for (int ring = 0; ring <= rings; ++ring) {
    const float down = lowest * float(ring) / float(rings), wide = std::sin(down);
    const int count = wide < 0.01f ? 1 : std::max(5, int(std::lround(float(sides) * std::pow(wide, 0.7f))));
    std::vector<Vertex>& row = corners.emplace_back();
    for (int i = 0; i < count; ++i)
      row.push_back(foliage.Corner(down, 2 * kPi * (float(i) + 0.5f * float(ring % 2)) / float(count)));
  }
  Shape leaves;
  std::vector<Vertex>& faces = leaves.parts.emplace_back(Part{std::string(kPlain), {}}).corners;
  // Goes around both rings at once, and always takes the shorter way across.
  for (size_t ring = 1; ring < corners.size(); ++ring) {
    const std::vector<Vertex>&upper = corners[ring - 1], &lower = corners[ring];
    const size_t above = upper.size() == 1 ? 0 : upper.size(), below = lower.size() == 1 ? 0 : lower.size();
    auto Share = [](size_t i, size_t count, size_t ring) {
      return count ? (float(i) + 0.5f * float(ring % 2)) / float(count) : 0;
    };
    for (size_t i = 0, j = 0; i < above || j < below;) {
      const Vertex &a = upper[i % upper.size()], &b = lower[j % lower.size()];
      const bool isBelow =
          i >= above || (j < below && Share(j + 1, below, ring) <= Share(i + 1, above, ring - 1));
      const Vertex& next = isBelow ? lower[++j % lower.size()] : upper[++i % upper.size()];
      faces.insert(faces.end(), {a, b, next});
    }
  }
  shape.Add(leaves);
}

void AddBlossom(Shape& shape, const Vector3& at, const Vector3& facing, float size, const Color& color) {
  constexpr int petals = 6;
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
  for (Vertex& corner : flower.parts[0].corners)
    corner.normal = ((corner.position - at) / size + facing * 0.8f).Normalized();
  shape.Add(flower);
}

void AddBlossoms(Shape& shape, const Shape& leaves, const Color& color, float size, int apart) {
  std::vector<Vector3> taken;
  for (int number = 0; const Vertex& corner : leaves.parts.at(0).corners) {
    const bool isTaken = std::ranges::find(taken, corner.position) != taken.end();
    if (isTaken || corner.normal.y < 0.1f) continue;
    taken.push_back(corner.position);
    if (number++ % apart == 0) AddBlossom(shape, corner.position, corner.normal, size, color);
  }
}

void AddBlade(Shape& shape, const Blade& blade, const Color& color) {
  const auto& [spine, half] = blade;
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
