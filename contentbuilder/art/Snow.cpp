#include "contentbuilder/art/Snow.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <set>
#include <utility>

#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

constexpr float kThick = 0.36f, kLowest = 1.7f, kSteepest = 0.4f, kNarrowest = 0.25f, kSameSlope = 0.87f,
                kGentle = 0.1f;

using Edge = std::array<size_t, 2>;

// Faces that meet at their corners. Snow goes on over ridges and ends before all other edges of the roof.
class Blanket {
 public:
  void Add(const Vector3& a, const Vector3& b, const Vector3& c) {
    const Vector3 up = (c - a).Cross(b - a).Normalized();
    const std::array<size_t, 3> face{Number(a, up), Number(b, up), Number(c, up)};
    for (size_t i = 0; i < 3; ++i) {
      const size_t from = face[i], to = face[(i + 1) % 3];
      const Vector3 along = corners_[to].at - corners_[from].at;
      const Vector3 inward = (corners_[face[(i + 2) % 3]].at - corners_[from].at);
      const Vector3 across = inward - along * (inward.Dot(along) / std::max(along.Dot(along), 1e-6f));
      edges_[{from, to}] = across.Normalized();
      ridges_.insert({corners_[from].place, corners_[to].place});
      Join(from, to);
    }
    faces_.push_back(face);
  }

  void Draw(Shape& snow, float most) {
    for (const auto& [a, b, c] : faces_)
      corners_[Root(a)].area +=
          (corners_[c].at - corners_[a].at).Cross(corners_[b].at - corners_[a].at).Length() / 2;
    for (const auto& [edge, inward] : edges_) {
      if (!IsRim(edge)) continue;
      Corner& roof = corners_[Root(edge[0])];
      roof.around += (corners_[edge[1]].at - corners_[edge[0]].at).Length();
      ++roof.edges;
      for (size_t corner : edge) {
        Corner& end = corners_[corner];
        end.isOnStraight = end.shift.Dot(inward) > 0.97f;
        end.shift = Both(end.shift, inward);
      }
    }
    // Both sides of a ridge go back along it.
    for (const auto& [edge, inward] : edges_) {
      if (!IsRidge(edge)) continue;
      const Vector3 along = (corners_[edge[1]].at - corners_[edge[0]].at).Normalized();
      for (const auto& [corner, way] : {std::pair{edge[0], along}, {edge[1], -along}}) {
        Corner& end = corners_[corner];
        const float share = way.Dot(end.shift.Normalized());
        if (end.isOnRidge || share < 0.5f) continue;
        end.isOnRidge = true;
        end.shift = way / share;
      }
    }
    for (const auto& [a, b, c] : faces_)
      if (const Depth depth = DepthOf(a, most); depth.soft > 0)
        snow.Face(std::array{Top(a, depth), Top(b, depth), Top(c, depth)});
    for (const auto& [edge, inward] : edges_)
      if (const Depth depth = DepthOf(edge[0], most); depth.soft > 0 && IsRim(edge))
        AddRim(snow, edge, inward, depth);
  }

 private:
  struct Corner {
    Vector3 at, up;
    size_t place, parent;  // the first corner there, and one of the same roof
    Vector3 shift;         // as the snow goes back from the edges
    float area = 0, around = 0, edges = 0;
    bool isOnRidge = false, isOnStraight = false;
  };
  struct Depth {
    float bare, soft;  // how wide the roof is free, and the snow becomes thinner
  };

  // Small roofs, such as those of dormers, keep more of it. Nothing lies on what is round, such as cushions.
  Depth DepthOf(size_t corner, float most) const {
    const Corner& roof = corners_[Root(corner)];
    const float half = 2 * roof.area / std::max(roof.around, 0.1f);
    const bool holdsSnow = half > 1.05f && roof.area > 3 && roof.around > 0.45f * roof.edges;
    return {std::min(most, half / 4), holdsSnow ? std::min(0.7f, 0.4f * half) : 0};
  }

  Vector3 Top(size_t corner, const Depth& depth) const {
    return corners_[corner].at + corners_[corner].shift * (depth.bare + depth.soft) + Vector3{0, kThick, 0};
  }

  // How much of the bare edge there is at a corner. Short edges in one line make waves as well.
  static float Share(const Corner& corner) {
    return corner.isOnStraight ? 0.6f + 0.4f * std::sin(2.6f * (corner.at.x + corner.at.z)) : 1;
  }

  // It ends in waves, which reach farthest above eaves.
  void AddRim(Shape& snow, const Edge& edge, const Vector3& inward, const Depth& depth) const {
    constexpr float round = 0.14f;
    const float wave = depth.bare < 1 ? 4 : 2.1f;  // few on what is small or far away
    constexpr std::array<Vector2, 3> curve = {{{0, 0}, {0.22f, 0.85f}, {0.7f, 0.9f}}};
    const Corner &from = corners_[edge[0]], &to = corners_[edge[1]];
    const Vector3 a = from.at + from.shift * (depth.bare * Share(from)),
                  b = to.at + to.shift * (depth.bare * Share(to));
    const int waves = int(std::lround((b - a).Length() / wave)), count = std::max(1, waves),
              steps = std::max(1, waves * int(curve.size())), half = (steps + 1) / 2;
    const float reach =
        depth.bare * std::min({inward.y > kGentle ? 0.7f : 0.45f, 0.9f * Share(from), 0.9f * Share(to)});
    const Vector3 low{0, 0.05f, 0}, high{0, kThick * 0.8f, 0}, first = Top(edge[0], depth),
                                                               last = Top(edge[1], depth);
    Vector3 foot, shoulder;
    for (int i = 0; i <= steps; ++i) {
      const bool isEnd = i == steps;
      const Vector2 bend = isEnd ? Vector2() : curve[size_t(i) % curve.size()];
      const unsigned number = isEnd ? unsigned(count) : unsigned(i) / unsigned(curve.size());
      const float far =
          reach * bend.y * (0.3f + 0.7f * Noise::Random(number, unsigned((b - a).Length() * 10)));
      const Vector3 back = i == 0  ? from.shift
                           : isEnd ? to.shift
                                   : inward,
                    at = a + (b - a) * ((float(number) + bend.x) / float(count)) - inward * far,
                    nextFoot = at + low, nextShoulder = at + back * round + high;
      if (i > 0) {
        snow.Quad(foot, nextFoot, nextShoulder, shoulder);
        snow.Face(std::array{shoulder, nextShoulder, i <= half ? first : last});
        if (i == half) snow.Face(std::array{nextShoulder, last, first});
      }
      foot = nextFoot, shoulder = nextShoulder;
    }
  }

  size_t Number(const Vector3& at, const Vector3& up) {
    size_t place = corners_.size();
    for (size_t i = 0; i < corners_.size(); ++i) {
      if ((corners_[i].at - at).Length() >= 0.02f) continue;
      if (corners_[i].up.Dot(up) > kSameSlope) return i;
      place = std::min(place, i);
    }
    corners_.push_back({.at = at, .up = up, .place = place, .parent = corners_.size()});
    if (place < corners_.size() - 1) Join(place, corners_.size() - 1);
    return corners_.size() - 1;
  }

  size_t Root(size_t corner) const {
    while (corners_[corner].parent != corner) corner = corners_[corner].parent;
    return corner;
  }
  void Join(size_t a, size_t b) { corners_[Root(a)].parent = Root(b); }

  bool IsRidge(const Edge& edge) const {
    return !edges_.contains({edge[1], edge[0]}) &&
           ridges_.contains({corners_[edge[1]].place, corners_[edge[0]].place});
  }
  bool IsRim(const Edge& edge) const { return !edges_.contains({edge[1], edge[0]}) && !IsRidge(edge); }

  // As far from this edge as from the one before.
  static Vector3 Both(const Vector3& before, const Vector3& inward) {
    if (before == Vector3()) return inward;
    const Vector3 sum = before + inward;
    return sum / std::max(0.5f, 1 + before.Dot(inward));
  }

  std::vector<Corner> corners_;
  std::vector<std::array<size_t, 3>> faces_;
  std::map<Edge, Vector3> edges_;
  std::set<Edge> ridges_;  // between places
};

}  // namespace

Shape SnowOn(const Shape& building, float bare) {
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
    blanket.Draw(snow, bare);
  }
  SmoothNormals(snow, 75);
  for (Part& part : snow.parts)  // light gets into it from all sides
    for (Vertex& corner : part.corners) corner.normal = (corner.normal * 2 + Vector3::Up()).Normalized();
  return snow;
}

}  // namespace content
