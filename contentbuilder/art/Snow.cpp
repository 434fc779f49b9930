#include "contentbuilder/art/Snow.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>
#include <vector>

#include "contentbuilder/art/Noise.h"

namespace content {
namespace {

constexpr Color kInShade{0.8f, 0.87f, 0.97f, 1};                                // towards eaves and valleys
constexpr Color kHollow{0.64f, 0.75f, 0.9f, 1}, kHeap{0.92f, 0.94f, 0.97f, 1};  // seen from near
constexpr float kThick = 0.22f, kLowest = 1.7f, kSteepest = 0.4f;

// Seen from above, in small squares: how high the roofs are, and how far their edges.
class Roofs {
 public:
  // Faces smaller than this belong to dormers, which stick out of the snow.
  Roofs(const Shape& building, float smallest) : smallest_(smallest) {
    for (const Part& part : building.parts)
      for (size_t i = 0; i + 2 < part.corners.size(); i += 3) Collect(&part.corners[i]);
    if (faces_.empty()) return;
    constexpr float margin = kBeyond * kSquare;
    left_ = extent_.min.x - margin, back_ = extent_.min.z - margin;
    columns_ = int((extent_.max.x + margin - left_) / kSquare) + 1;
    rows_ = int((extent_.max.z + margin - back_) / kSquare) + 1;
    heights_.assign(size_t(columns_ * rows_), kNothing);
    for (const Face& face : faces_) Lay(face);
  }

  // One of them, with what is as high beside it. Higher ones hide how it goes on below them.
  struct Roof {
    std::vector<float> height, away;  // from its edge; outside of it less than 0
    float widest = 0, area = 0;
  };

  std::vector<Roof> Each() const {
    std::vector<Roof> roofs;
    std::vector<bool> isDone(heights_.size());
    for (int start = 0; start < int(heights_.size()); ++start) {
      if (isDone[size_t(start)] || heights_[size_t(start)] == kNothing) continue;
      std::vector<int> squares{start};
      isDone[size_t(start)] = true;
      for (size_t i = 0; i < squares.size(); ++i)
        for (int next : Around(squares[i]))
          if (!isDone[size_t(next)] && std::abs(Step(squares[i], next)) < kDrop)
            isDone[size_t(next)] = true, squares.push_back(next);
      roofs.push_back(Measure(squares));
    }
    return roofs;
  }

  float At(const std::vector<float>& field, float x, float z) const {
    const float column = std::clamp((x - left_) / kSquare - 0.5f, 0.f, float(columns_) - 1.01f),
                row = std::clamp((z - back_) / kSquare - 0.5f, 0.f, float(rows_) - 1.01f);
    const int first = int(row) * columns_ + int(column);
    const float highest = std::max({field[size_t(first)], field[size_t(first + 1)],
                                    field[size_t(first + columns_)], field[size_t(first + columns_ + 1)]});
    auto Value = [&](int number) {
      const float value = field[size_t(number)];
      return value == kNothing ? std::max(highest, kLowest) : value;
    };
    const float right = column - std::floor(column), front = row - std::floor(row);
    return engine::Lerp(engine::Lerp(Value(first), Value(first + 1), right),
                        engine::Lerp(Value(first + columns_), Value(first + columns_ + 1), right), front);
  }

  const Bounds& Extent() const { return extent_; }
  bool Empty() const { return faces_.empty(); }

 private:
  static constexpr float kSquare = 0.25f, kNothing = -1000, kDrop = 0.75f;
  static constexpr int kBeyond = 5;  // squares
  using Face = std::array<Vector3, 3>;

  void Collect(const Vertex* corner) {
    const Face face{corner[0].position, corner[1].position, corner[2].position};
    const Vector3 across = (face[2] - face[0]).Cross(face[1] - face[0]);
    const bool isUp = across.Normalized().y > kSteepest;
    if (!isUp || std::min({face[0].y, face[1].y, face[2].y}) <= kLowest) return;
    if (across.Length() < smallest_) return;
    if (faces_.empty()) extent_ = {face[0], face[0]};
    for (const Vector3& at : face) extent_.Include(at);
    faces_.push_back(face);
  }

  void Lay(const Face& face) {
    const auto& [a, b, c] = face;
    const Vector3 up = (c - a).Cross(b - a);
    auto IsBeside = [&](const Vector3& from, const Vector3& to, float x, float z) {
      return (to.x - from.x) * (z - from.z) - (to.z - from.z) * (x - from.x) < -1e-4f;
    };
    auto First = [&](float least, float origin) { return int((least - origin) / kSquare); };
    for (int row = First(std::min({a.z, b.z, c.z}), back_); row <= First(std::max({a.z, b.z, c.z}), back_);
         ++row)
      for (int column = First(std::min({a.x, b.x, c.x}), left_);
           column <= First(std::max({a.x, b.x, c.x}), left_); ++column) {
        const float x = left_ + (float(column) + 0.5f) * kSquare, z = back_ + (float(row) + 0.5f) * kSquare;
        const bool isOut = IsBeside(a, b, x, z) || IsBeside(b, c, x, z) || IsBeside(c, a, x, z),
                   isOutTurned = IsBeside(b, a, x, z) || IsBeside(c, b, x, z) || IsBeside(a, c, x, z);
        if (isOut && isOutTurned) continue;
        float& height = heights_[size_t(row * columns_ + column)];
        height = std::max(height, a.y - (up.x * (x - a.x) + up.z * (z - a.z)) / up.y);
      }
  }

  std::array<int, 4> Around(int square) const {
    return {square - 1, square + 1, square - columns_, square + columns_};
  }
  float Step(int from, int to) const { return heights_[size_t(to)] - heights_[size_t(from)]; }

  struct Edge {
    Vector2 at;
    bool isEave;

    // Snow comes nearer to gables, but never over their ends.
    float Away(float distance) const { return isEave ? distance : 6 * (distance - 0.22f); }
  };

  Vector2 Place(int square) const { return {float(square % columns_), float(square / columns_)}; }

  float Outside(int square, const std::vector<Edge>& edges) const {
    auto Away = [&](const Edge& edge) { return (edge.at - Place(square)).Length(); };
    const auto nearest = std::ranges::min_element(edges, {}, Away);
    return nearest == edges.end() ? -kSquare : nearest->Away(-Away(*nearest) * kSquare);
  }

  // Snow slides off there, and off dormers. At gables it lies almost to the end.
  bool IsEave(int square, int outside) const {
    if (heights_[size_t(outside)] != kNothing) return true;
    constexpr float flat = 0.03f;
    const int out = outside - square, aside = std::abs(out) == 1 ? columns_ : 1;
    auto Rise = [&](int from, int to) {
      const float step = Step(from, to);
      return std::abs(step) < kDrop ? step : 0;
    };
    const float down = Rise(square, square - out), across = std::max(std::abs(Rise(square, square - aside)),
                                                                     std::abs(Rise(square, square + aside)));
    return down > across / 2 || (std::abs(down) < flat && across < flat);
  }

  Roof Measure(const std::vector<int>& squares) const {
    Roof roof{.height = std::vector<float>(heights_.size(), kNothing),
              .away = std::vector<float>(heights_.size(), -1)};
    std::vector<Edge> edges;
    for (int square : squares) {
      roof.height[size_t(square)] = heights_[size_t(square)];
      for (int next : Around(square))
        if (Step(square, next) <= -kDrop)
          edges.push_back({(Place(square) + Place(next)) / 2, IsEave(square, next)});
    }
    for (int square : squares) {
      float nearest = 100;
      for (const Edge& edge : edges)
        nearest = std::min(nearest, edge.Away((edge.at - Place(square)).Length() * kSquare));
      roof.away[size_t(square)] = nearest;
      roof.widest = std::max(roof.widest, nearest);
    }
    roof.area = float(squares.size()) * kSquare * kSquare;
    Widen(roof, squares, edges);
    Soften(roof.height, squares);
    Soften(roof.away, squares);
    return roof;
  }

  // Goes on a little below higher roofs, and beyond its edges in thought.
  void Widen(Roof& roof, std::vector<int> rim, const std::vector<Edge>& edges) const {
    for (int i = 0; i < kBeyond - 1; ++i) {
      std::vector<int> added;
      for (int square : rim)
        for (int next : Around(square)) {
          if (roof.height[size_t(next)] != kNothing) continue;
          const bool isBelow = heights_[size_t(next)] > roof.height[size_t(square)];
          roof.height[size_t(next)] = roof.height[size_t(square)];
          roof.away[size_t(next)] = isBelow ? roof.away[size_t(square)] : Outside(next, edges);
          added.push_back(next);
        }
      rim = std::move(added);
    }
  }

  // Snow rounds ridges and valleys off, but shows where they are.
  void Soften(std::vector<float>& field, const std::vector<int>& squares) const {
    constexpr int around = 1;
    const std::vector<float> hard = field;
    for (int square : squares) {
      float sum = 0;
      for (int row = -around; row <= around; ++row)
        for (int column = -around; column <= around; ++column)
          sum += hard[size_t(square + row * columns_ + column)];
      field[size_t(square)] = sum / ((2 * around + 1) * (2 * around + 1));
    }
  }

  const float smallest_;
  std::vector<Face> faces_;
  Bounds extent_;
  float left_ = 0, back_ = 0;
  int columns_ = 0, rows_ = 0;
  std::vector<float> heights_;
};

class Blanket {
 public:
  Blanket(const Roofs& roofs, const Roofs::Roof& roof, float bare, float step, float thick = kThick)
      : roofs_(roofs), roof_(roof), bare_(std::min(bare, 0.6f * roof.widest)), step_(step), thick_(thick) {}

  void Draw(Shape& snow) const {
    const Bounds& all = roofs_.Extent();
    std::optional<Bounds> covered;
    constexpr float fine = 0.2f;
    for (float x = all.min.x; x < all.max.x; x += fine)
      for (float z = all.min.z; z < all.max.z; z += fine) {
        if (Inside({x, z}) <= 0) continue;
        if (!covered) covered = Bounds{{x, 0, z}, {x, 0, z}};
        covered->Include({x, 0, z});
      }
    if (!covered) return;
    const std::vector<float> columns = Lines(covered->min.x, covered->max.x),
                             rows = Lines(covered->min.z, covered->max.z);
    for (size_t column = 1; column < columns.size(); ++column)
      for (size_t row = 1; row < rows.size(); ++row)
        AddSquare(snow, {columns[column - 1], rows[row - 1]}, {columns[column], rows[row]});
  }

 private:
  // The outermost squares are narrow, so that corners keep their form.
  std::vector<float> Lines(float from, float to) const {
    constexpr float rim = 0.3f, beyond = 0.4f;
    // An even number, so that one lies along the ridge.
    const int count = 2 * std::max(1, int(std::lround((to - from - 2 * rim) / step_ / 2)));
    std::vector<float> lines{from - beyond};
    for (int i = 0; i <= count; ++i)
      lines.push_back(engine::Lerp(from + rim, to - rim, float(i) / float(count)));
    lines.push_back(to + beyond);
    return lines;
  }

  // How far the snow's edge is, which runs in wide waves.
  float Inside(const Vector2& at) const {
    static const Noise waves(5);
    const float wave = waves.At(at / 3.1f, 64);
    return roofs_.At(roof_.away, at.x, at.y) - bare_ * (0.55f + 0.75f * wave);
  }

  static float Heap(const Vector2& at) {
    static const Noise heaps(11);
    return heaps.At(at / 1.7f, 64);
  }

  // As wind and sun have left it: in soft heaps, and low at its edge.
  Vector3 Top(const Vector2& at) const {
    constexpr float rounded = 0.9f;
    const float rounding = IsNear() ? 0.45f : 0;  // wide squares would cut into ridges
    const float out = 1 - std::clamp(Inside(at) / rounded, 0.f, 1.f),
                thick = thick_ * (1 + 0.8f * Heap(at)) * (1 - rounding * out * out);
    return {at.x, roofs_.At(roof_.height, at.x, at.y) + thick, at.y};
  }

  // The full sun would burn out what it falls on, and with it all heaps and ridges.
  Vertex Corner(const Vector2& at) const {
    constexpr float near = 0.4f, steep = 0.9f;
    const Vector3 across = Top(at + Vector2{near, 0}) - Top(at - Vector2{near, 0}),
                  along = Top(at + Vector2{0, near}) - Top(at - Vector2{0, near});
    const Vector3 up = along.Cross(across).Normalized();
    // Of one tone, or its shades would shimmer in all colours.
    const float toRidge = std::clamp(Inside(at) / (0.6f * roof_.widest), 0.f, 1.f);
    const Color color =
        IsNear() ? engine::Lerp(kHollow, kHeap,
                                std::clamp(0.15f + 0.5f * toRidge + 1.3f * (Heap(at) - 0.4f), 0.f, 1.f))
                 : engine::Lerp(kInShade, Color::White(), toRidge);
    return {Top(at), engine::Lerp(Vector3::Up(), up, steep).Normalized(), {}, kSnow * color};
  }

  Vector3 Outward(const Vector2& at) const {
    constexpr float near = 0.3f;
    return Vector3{Inside(at - Vector2{near, 0}) - Inside(at + Vector2{near, 0}), 0,
                   Inside(at - Vector2{0, near}) - Inside(at + Vector2{0, near})}
        .Normalized();
  }

  // Of each square only what lies within the edge.
  void AddSquare(Shape& snow, const Vector2& from, const Vector2& to) const {
    const std::array<Vector2, 4> corners{{from, {to.x, from.y}, to, {from.x, to.y}}};
    std::vector<Vertex> face;
    std::optional<Vector2> leaves, enters;
    for (size_t i = 0; i < corners.size(); ++i) {
      const Vector2 &from = corners[i], &to = corners[(i + 1) % corners.size()];
      const float here = Inside(from), there = Inside(to);
      if (here > 0) face.push_back(Corner(from));
      if ((here > 0) == (there > 0)) continue;
      const Vector2 edge = from + (to - from) * (here / (here - there));
      face.push_back(Corner(edge));
      (here > 0 ? leaves : enters) = edge;
    }
    for (size_t i = 2; i < face.size(); ++i) AddTriangle(snow, face[0], face[i - 1], face[i]);
    if (leaves && enters) AddLip(snow, *leaves, *enters);
  }

  bool IsNear() const { return step_ < 1; }

  // As thick as the snow, and bluer, so that its edge is sharp from afar. From near it is round.
  void AddLip(Shape& snow, const Vector2& from, const Vector2& to) const {
    static const Color rim = kSnow * Color{0.93f, 0.93f, 0.93f, 1}, shade = *Color::Parse("#93BFE6");
    auto Side = [&](const Vector2& at, float down) {
      const Vector3 top = Top(at), out = Outward(at);
      if (down == 0) return Vertex{top, Vector3::Up(), {}, rim};
      const Vector3 foot{at.x, roofs_.At(roof_.height, at.x, at.y) - 0.06f, at.y};
      const float belly = down < 1 ? 0.22f : 0.12f;
      return Vertex{engine::Lerp(top, foot, down) + out * belly,
                    (out + Vector3::Up() * (1.6f - down)).Normalized(),
                    {},
                    engine::Lerp(rim, shade, down)};
    };
    auto Band = [&](float high, float low) {
      AddTriangle(snow, Side(from, high), Side(from, low), Side(to, low));
      AddTriangle(snow, Side(from, high), Side(to, low), Side(to, high));
    };
    if (IsNear()) {
      Band(0, 0.4f);
      Band(0.4f, 1);
    } else {
      Band(0, 1);
    }
  }

  static void AddTriangle(Shape& snow, const Vertex& a, const Vertex& b, const Vertex& c) {
    snow.parts[0].corners.insert(snow.parts[0].corners.end(), {a, b, c});
  }

  const Roofs& roofs_;
  const Roofs::Roof& roof_;
  float bare_, step_, thick_;
};

}  // namespace

Shape SnowOn(const Shape& building, float bare, float step) {
  constexpr float narrowest = 0.55f, smallest = 3, coarse = 2, dormer = 2.4f;
  Shape snow;
  const Roofs roofs(building, dormer);
  if (roofs.Empty()) return snow;
  snow.parts.push_back({std::string(kPlain), {}});
  for (const Roofs::Roof& roof : roofs.Each())
    if (roof.widest > narrowest && roof.area > smallest)
      Blanket(roofs, roof, bare, step, step > coarse ? 2 * kThick : kThick).Draw(snow);
  if (snow.Triangles() == 0) snow.parts.clear();
  return snow;
}

Shape ThickSnow(const Shape& roofing) {
  constexpr float bare = 1.1f, step = 0.5f, thick = 0.5f;
  Shape snow;
  const Roofs roofs(roofing, 0);
  if (roofs.Empty()) return snow;
  snow.parts.push_back({std::string(kPlain), {}});
  for (const Roofs::Roof& roof : roofs.Each()) Blanket(roofs, roof, bare, step, thick).Draw(snow);
  if (snow.Triangles() == 0) snow.parts.clear();
  return snow;
}

}  // namespace content
