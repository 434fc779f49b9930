// Snow on the roofs of houses that one stands before: one soft blanket over all slopes of a roof, which is
// round along ridges and eaves and fills the valleys between two roofs.
#include <algorithm>
#include <array>
#include <cfloat>
#include <cmath>
#include <numbers>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Snow.h"
#include "contentbuilder/art/shapes/SnowySlopes.h"

namespace content {
namespace {

constexpr float kThick = 0.52f, kRound = 0.95f;  // it is so far from its edge until it is as thick
constexpr float kPiece = 0.6f;                   // of its edge, which may vanish below another roof
constexpr float kMeet = 0.9f;                    // what is less high above another flows into it

class Blanket {
 public:
  // What hangs together.
  explicit Blanket(std::vector<const Slope*> slopes, const std::vector<Slope>& all)
      : slopes_(std::move(slopes)), extent_{slopes_[0]->middle, slopes_[0]->middle}, roof_{extent_} {
    for (const Slope& slope : all)
      for (const Vector3& corner : slope.outline) roof_.Include(corner);
    for (const Slope* slope : slopes_)
      for (size_t i = 0; i < slope->outline.size(); ++i) {
        const Vector3 &from = slope->outline[i], &to = slope->After(i);
        extent_.Include(from);
        if (IsShared(from, to)) continue;
        const float bare = BareAt(*slope, from, to);
        const int pieces = int((to - from).Length() / kPiece) + 1;
        for (int piece = 0; piece < pieces; ++piece) {
          const Vector3 start = engine::Lerp(from, to, float(piece) / float(pieces)),
                        stop = engine::Lerp(from, to, float(piece + 1) / float(pieces));
          (IsBuried(start, stop, all) ? buried_ : ends_).push_back({Flat(start), Flat(stop), bare});
        }
      }
  }

  // Where others leave the roof free, it has an end of its own after all.
  void Settle(const std::vector<Blanket>& others) {
    constexpr float bare = 0.2f;
    for (const End& end : buried_) {
      const Vector3 middle = (end.from + end.to) * 0.5f;
      const bool isCovered = std::ranges::any_of(others, [&](const Blanket& other) {
        return other.slopes_ != slopes_ && other.Inside(middle.x, middle.z) > 0;
      });
      if (!isCovered) ends_.push_back({end.from, end.to, std::min(end.bare, bare)});
    }
  }

  const Bounds& Extent() const { return extent_; }
  float Narrowest() const {  // of what it leaves free
    float least = FLT_MAX;
    for (const End& end : ends_) least = std::min(least, end.bare);
    return least;
  }

  // How far within its edge, seen from above.
  float Inside(float x, float z) const {
    constexpr float least = 0.36f;  // even where another roof lies above it
    if (!Covers(x, z)) return -1;
    const Vector3 at{x, 0, z};
    float nearest = std::min({x - roof_.min.x, roof_.max.x - x, z - roof_.min.z, roof_.max.z - z}) - least;
    for (const End& end : ends_) {
      const Vector3 way = end.to - end.from;
      const float share = std::clamp((at - end.from).Dot(way) / std::max(way.Dot(way), 1e-6f), 0.f, 1.f);
      nearest = std::min(nearest, (at - end.from - way * share).Length() - end.bare * Wave(x, z));
    }
    return nearest;
  }

  float Height(float x, float z) const {
    constexpr float edge = 0.05f, aboveShingles = 0.07f;
    const float in = Inside(x, z), share = std::clamp(in / kRound, 0.f, 1.f);
    if (in < -edge) return Roof(x, z) + std::max(in, -0.3f);
    return engine::Lerp(Roof(x, z), SoftRoof(x, z), share) + aboveShingles +
           (kThick + 0.1f * std::sin(0.7f * x + 0.4f * z)) * std::sqrt(1 - (1 - share) * (1 - share));
  }

  bool Covers(float x, float z) const {
    return std::ranges::any_of(slopes_, [&](const Slope* slope) { return slope->Covers({x, 0, z}); });
  }

 private:
  struct End {
    Vector3 from, to;  // on the ground
    float bare;
  };

  static Vector3 Flat(const Vector3& at) { return {at.x, 0, at.z}; }

  // In round lobes, each as wide as a large window.
  static float Wave(float x, float z) { return 0.95f + 0.2f * std::sin(1.7f * (x + 0.4f * z)); }

  bool IsShared(const Vector3& from, const Vector3& to) const {
    return std::ranges::any_of(slopes_, [&](const Slope* slope) { return slope->HasSide(to, from); });
  }

  // The end of a smaller roof lies in the snow of a larger one.
  bool IsBuried(const Vector3& from, const Vector3& to, const std::vector<Slope>& all) const {
    constexpr float near = 0.12f, deep = 1.5f;
    const Vector3 middle = (from + to) * 0.5f;
    return std::ranges::any_of(all, [&](const Slope& other) {
      if (std::ranges::find(slopes_, &other) != slopes_.end() || !other.Covers(middle)) return false;
      const float above = other.At(middle.x, middle.z).y - middle.y;
      return above > -near && above < deep;
    });
  }

  // It slides off at eaves, and lies almost to the end of gables.
  static float BareAt(const Slope& slope, const Vector3& from, const Vector3& to) {
    constexpr float level = 0.1f, flat = 0.98f, eave = 1.1f, most = 0.28f;
    const Vector3 along = (to - from).Normalized(), in = along.Cross(slope.up).Normalized();
    float deep = 0;
    for (const Vector3& corner : slope.outline) deep = std::max(deep, (corner - from).Dot(in));
    const bool isGable = std::abs(along.y) > level, isTop = (from.y + to.y) / 2 > slope.middle.y + level;
    const float bare = isGable || isTop ? 0.55f : slope.up.y > flat ? 0.6f : eave;
    return std::min(bare, most * deep);
  }

  float Roof(float x, float z) const {
    const Slope* nearest = slopes_[0];
    float least = FLT_MAX;
    for (const Slope* slope : slopes_)
      if (const float away = slope->Away({x, 0, z}); away < least) least = away, nearest = slope;
    return nearest->At(x, z).y;
  }

  // Without the edges that slopes have in common.
  float SoftRoof(float x, float z) const {
    constexpr int around = 6;
    constexpr float reach = 0.55f;
    float sum = Roof(x, z);
    for (int i = 0; i < around; ++i) {
      const float angle = 2 * std::numbers::pi_v<float> * float(i) / around;
      sum += Roof(x + reach * std::cos(angle), z + reach * std::sin(angle));
    }
    return sum / (around + 1);
  }

  std::vector<const Slope*> slopes_;
  std::vector<End> ends_, buried_;
  Bounds extent_, roof_;  // its own, and that of the whole house
};

std::vector<Blanket> Blankets(const std::vector<Slope>& slopes) {
  std::vector<Blanket> blankets;
  std::vector<const Slope*> left;
  for (const Slope& slope : slopes) left.push_back(&slope);
  while (!left.empty()) {
    std::vector<const Slope*> together{left.back()};
    left.pop_back();
    for (size_t i = 0; i < together.size(); ++i)
      std::erase_if(left, [&](const Slope* slope) {
        const Slope& known = *together[i];
        for (size_t side = 0; side < known.outline.size(); ++side)
          if (slope->HasSide(known.After(side), known.outline[side])) {
            together.push_back(slope);
            return true;
          }
        return false;
      });
    blankets.emplace_back(std::move(together), slopes);
  }
  const std::vector<Blanket> first = blankets;
  for (Blanket& blanket : blankets) blanket.Settle(first);
  return blankets;
}

class Snowfall {
 public:
  explicit Snowfall(std::vector<Blanket> blankets) : blankets_(std::move(blankets)) {}

  Shape Draw() const {
    Shape snow;
    snow.parts.push_back({std::string(kPlain), {}});
    for (const Blanket& blanket : blankets_) {
      Draw(snow.parts[0].corners, blanket);
      AddPaws(snow, blanket);
    }
    return snow;
  }

 private:
  struct Point {
    Vertex snow;
    float above;   // the roof
    bool isBelow;  // another blanket
  };

  // Where two meet, it has filled the valley, and both have the same surface.
  float HeightOf(const Blanket& blanket, float x, float z) const {
    constexpr float soft = kMeet, whole = 0.5f;
    const float own = blanket.Height(x, z), in = blanket.Inside(x, z);
    float height = own;
    for (const Blanket& other : blankets_) {
      if (&other == &blanket || !other.Covers(x, z)) continue;
      const float beside = other.Height(x, z), near = std::max(soft - std::abs(beside - own), 0.f) / soft,
                  together = std::max(beside, own) + near * near * soft / 4;
      if (near > 0)
        height =
            std::max(height, engine::Lerp(own, together, Rise(0, whole, std::min(other.Inside(x, z), in))));
    }
    return height;
  }

  // What one sees from above, so that light goes on from one to the next, and what looks out from below
  // another has its light.
  float Surface(const Blanket& blanket, float x, float z) const {
    const float own = HeightOf(blanket, x, z);
    float height = own;
    for (const Blanket& other : blankets_)
      if (&other != &blanket && other.Covers(x, z) && other.Inside(x, z) > 0)
        height = std::max(height, HeightOf(other, x, z));
    return height;
  }

  // What lies a little outside moves onto the edge, so that it is round however wide the cells are.
  Point At(const Blanket& blanket, float x, float z) const {
    constexpr float step = 0.45f, near = 0.05f, outside = 0.7f;
    const float away = -blanket.Inside(x, z);
    const bool isEdge = away > 0 && away < outside;
    if (isEdge) {
      const Vector3 in = Vector3{blanket.Inside(x + near, z) - blanket.Inside(x - near, z), 0,
                                 blanket.Inside(x, z + near) - blanket.Inside(x, z - near)}
                             .Normalized();
      x += away * in.x, z += away * in.z;
    }
    const float height = HeightOf(blanket, x, z);
    const Vector3 normal = Vector3{Surface(blanket, x - step, z) - Surface(blanket, x + step, z), 2 * step,
                                   Surface(blanket, x, z - step) - Surface(blanket, x, z + step)}
                               .Normalized();
    const float in = blanket.Inside(x, z);
    const float own = blanket.Height(x, z);
    float deep = in;  // in the shade of its edge, but not where it goes on as another
    bool isBelow = false;
    for (const Blanket& other : blankets_) {
      if (&other == &blanket || !other.Covers(x, z)) continue;
      const float beside = other.Height(x, z), inside = other.Inside(x, z);
      if (beside > own - kMeet) deep = std::max(deep, inside);
      if (inside > 0 && beside > own) isBelow = true;
    }
    constexpr Color lip{0.7f, 0.82f, 1, 1}, top{0.985f, 0.99f, 1, 1};
    // Light comes through it from all sides.
    return {{{x, height, z},
             engine::Lerp(normal, Vector3::Up(), 0.4f).Normalized(),
             {},
             engine::Lerp(lip, top, Rise(-0.1f, 0.55f, deep))},
            isEdge ? 0 : in,
            isBelow};
  }

  void Draw(std::vector<Vertex>& faces, const Blanket& blanket) const {
    constexpr float usual = 0.3f, least = 0.15f;
    const Bounds& extent = blanket.Extent();
    const Vector3 size = extent.Size();
    const float cell = std::clamp(0.65f * blanket.Narrowest(), least, usual);
    const int columns = std::max(8, int(size.x / cell)), rows = std::max(8, int(size.z / cell));
    std::vector<Point> points;
    for (int row = 0; row <= rows; ++row)
      for (int column = 0; column <= columns; ++column)
        points.push_back(At(blanket, extent.min.x + size.x * float(column) / float(columns),
                            extent.min.z + size.z * float(row) / float(rows)));
    auto Add = [&](const Point& a, const Point& b, const Point& c) {
      if (std::max({a.above, b.above, c.above}) > 0.02f && !(a.isBelow && b.isBelow && c.isBelow))
        faces.insert(faces.end(), {a.snow, b.snow, c.snow});
    };
    for (int row = 0; row < rows; ++row)
      for (int column = 0; column < columns; ++column) {
        const Point* a = &points[size_t(row * (columns + 1) + column)];
        const Point &b = a[1], &c = a[columns + 1], &d = a[columns + 2];
        if (std::abs(a->snow.position.y - d.snow.position.y) <
            std::abs(b.snow.position.y - c.snow.position.y)) {
          Add(*a, b, d);
          Add(*a, d, c);
        } else {
          Add(*a, b, c);
          Add(b, d, c);
        }
      }
  }

  // A cat has walked along the front.
  void AddPaws(Shape& snow, const Blanket& blanket) const {
    constexpr float least = 7, step = 0.85f, aside = 0.2f, inside = 2, pad = 0.15f, toe = 0.075f, from = 0.9f,
                    tall = 1.6f;  // seen from the street they are low
    const Bounds& extent = blanket.Extent();
    if (extent.Size().x < least) return;
    snow.Of("#A9C4EC");
    for (int i = 0; float(i) * step < extent.Size().x; ++i) {
      const float x = extent.max.x - step * float(i), z = extent.max.z - inside + (i % 2 ? aside : -aside);
      if (blanket.Inside(x, z) < from || MeetsAnother(blanket, x, z) || !IsEven(blanket, x, z)) continue;
      for (const auto& [ahead, across, radius] :
           {Vector3{0, 0, pad}, {0.2f, -0.16f, toe}, {0.28f, 0, toe}, {0.2f, 0.16f, toe}}) {
        std::vector<Vector3> rim;
        for (int corner = 0; corner < 7; ++corner) {
          const float angle = 0.8976f * float(corner), right = x - ahead + radius * std::cos(angle),
                      front = z + tall * (across + radius * std::sin(angle));
          rim.push_back({right, HeightOf(blanket, right, front) + 0.05f, front});
        }
        FaceToward(snow, rim, Vector3::Up());
      }
    }
  }

  // Elsewhere half of a paw would lie below the snow.
  bool IsEven(const Blanket& blanket, float x, float z) const {
    constexpr float reach = 0.6f, most = 0.02f;
    const float around = HeightOf(blanket, x - reach, z) + HeightOf(blanket, x + reach, z) +
                         HeightOf(blanket, x, z - reach) + HeightOf(blanket, x, z + reach);
    return std::abs(around / 4 - HeightOf(blanket, x, z)) < most;
  }

  bool MeetsAnother(const Blanket& blanket, float x, float z) const {
    return std::ranges::any_of(blankets_, [&](const Blanket& other) {
      return &other != &blanket && other.Inside(x, z) > -0.5f &&
             other.Height(x, z) > blanket.Height(x, z) - kMeet;
    });
  }

  std::vector<Blanket> blankets_;
};

}  // namespace

Shape SnowOnRoof(const Shape& roof) {
  constexpr float narrowest = 0.35f, steepest = 0.28f;
  const std::vector<Slope> slopes = SnowySlopes(roof, steepest, narrowest);
  return Snowfall(Blankets(slopes)).Draw();
}

}  // namespace content
