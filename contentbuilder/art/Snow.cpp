#include "contentbuilder/art/Snow.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

constexpr float kThick = 0.22f, kLowest = 1.7f, kSteepest = 0.4f, kNarrowest = 0.25f, kRidge = 0.87f,
                kGentle = 0.1f, kUnseen = 0.5f;

using Edge = std::array<size_t, 2>;

// Faces that meet at their corners. Snow goes over their common edges and ends at all others, and at ridges.
class Blanket {
 public:
  void Add(const Vector3& a, const Vector3& b, const Vector3& c) {
    const Vector3 up = (c - a).Cross(b - a).Normalized();
    const std::array<size_t, 3> face{Number(a, up), Number(b, up), Number(c, up)};
    for (size_t i = 0; i < 3; ++i) {
      const size_t from = face[i], to = face[(i + 1) % 3];
      const Vector3 along = corners_[to] - corners_[from];
      const Vector3 inward = (corners_[face[(i + 2) % 3]] - corners_[from]);
      const Vector3 across = inward - along * (inward.Dot(along) / std::max(along.Dot(along), 1e-6f));
      edges_[{from, to}] = across.Normalized();
      Join(from, to);
    }
    faces_.push_back(face);
  }

  void Draw(Shape& snow, float most, bool onDormers) {
    std::map<size_t, Measures> measures;
    for (const auto& face : faces_) {
      const auto& [a, b, c] = face;
      measures[Root(a)].area += (corners_[c] - corners_[a]).Cross(corners_[b] - corners_[a]).Length() / 2;
    }
    std::vector<Vector3> shifts(corners_.size());
    for (const auto& [edge, inward] : edges_) {
      if (!IsRim(edge)) continue;
      measures[Root(edge[0])].around += (corners_[edge[1]] - corners_[edge[0]]).Length();
      for (size_t corner : edge) shifts[corner] = Both(shifts[corner], inward);
    }
    auto Bare = [&](size_t corner) {
      const Measures& found = measures[Root(corner)];
      return onDormers ? std::min(most, 0.5f * found.area / found.around) : most;
    };
    auto Top = [&](size_t corner) {
      return corners_[corner] + shifts[corner] * Bare(corner) + Vector3{0, kThick, 0};
    };
    auto Foot = [&](size_t corner) { return corners_[corner] + shifts[corner] * (Bare(corner) * 0.6f); };
    auto HoldsSnow = [&](size_t corner) {
      const Measures& found = measures[Root(corner)];
      return 2 * found.area > std::max(1.05f, 2 * Bare(corner)) * found.around && found.area > 3;
    };
    for (const auto& [a, b, c] : faces_)
      if (HoldsSnow(a)) snow.Face(std::array{Top(a), Top(b), Top(c)});
    for (const auto& [edge, inward] : edges_)
      if (const auto& [a, b] = edge; IsRim(edge) && HoldsSnow(a)) {
        snow.Quad(Foot(a), Foot(b), Top(b), Top(a));
        if (inward.y > kGentle && most > kUnseen) Slip(snow, Top(a), Top(b), inward * Bare(a));
      }
  }

 private:
  struct Measures {
    float area = 0, around = 0;
  };

  // Above eaves it hangs down in waves.
  static void Slip(Shape& snow, const Vector3& from, const Vector3& to, const Vector3& inward) {
    constexpr float wave = 2.2f;
    const Vector3 along = to - from;
    const int count = int(along.Length() / wave);
    for (int i = 0; i < count; ++i) {
      const float deep = 0.35f + 0.5f * Noise::Random(unsigned(i), unsigned(along.Length() * 10));
      std::array<Vector3, 5> edge;
      constexpr std::array<Vector2, 5> curve = {{{0, 0}, {0.14f, 0.7f}, {0.5f, 1}, {0.86f, 0.7f}, {1, 0}}};
      for (size_t k = 0; k < edge.size(); ++k)
        edge[k] = from + along * ((float(i) + curve[k].x) / float(count)) - inward * (deep * curve[k].y);
      snow.Face(edge);
      for (size_t k = 0; k + 1 < edge.size(); ++k) {
        const Vector3 below = Vector3{0, -kThick, 0} - inward * 0.1f;
        snow.Quad(edge[k] + below, edge[k + 1] + below, edge[k + 1], edge[k]);
      }
    }
  }

  size_t Number(const Vector3& at, const Vector3& up) {
    for (size_t i = 0; i < corners_.size(); ++i)
      if ((corners_[i] - at).Length() < 0.02f && ups_[i].Dot(up) > kRidge) return i;
    corners_.push_back(at);
    ups_.push_back(up);
    parents_.push_back(parents_.size());
    return corners_.size() - 1;
  }

  size_t Root(size_t corner) const {
    while (parents_[corner] != corner) corner = parents_[corner];
    return corner;
  }
  void Join(size_t a, size_t b) { parents_[Root(a)] = Root(b); }

  bool IsRim(const Edge& edge) const { return !edges_.contains({edge[1], edge[0]}); }

  // As far from this edge as from the one before.
  static Vector3 Both(const Vector3& before, const Vector3& inward) {
    if (before == Vector3()) return inward;
    const Vector3 sum = before + inward;
    return sum / std::max(0.5f, 1 + before.Dot(inward));
  }

  std::vector<Vector3> corners_, ups_;
  std::vector<size_t> parents_;
  std::vector<std::array<size_t, 3>> faces_;
  std::map<Edge, Vector3> edges_;
};

}  // namespace

Shape SnowOn(const Shape& building, float bare, bool onDormers) {
  Shape snow;
  snow.Of("#F7F5F0");
  for (const Part& part : building.parts) {
    Blanket blanket;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vector3 &a = part.corners[i].position, &b = part.corners[i + 1].position,
                    &c = part.corners[i + 2].position;
      const Vector3 across = (c - a).Cross(b - a);
      const bool isUp = across.Normalized().y > kSteepest;
      const float longest = std::max({(b - a).Length(), (c - b).Length(), (a - c).Length()});
      const bool isRim = across.Length() < kNarrowest * longest;  // rounded off
      if (isUp && !isRim && std::min({a.y, b.y, c.y}) > kLowest) blanket.Add(a, b, c);
    }
    blanket.Draw(snow, bare, onDormers);
  }
  SmoothNormals(snow, 35);
  return snow;
}

}  // namespace content
