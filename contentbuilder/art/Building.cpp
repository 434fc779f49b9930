/*
 * Builds the outsides of houses from coloured faces. The drawing functions add to the Shape they
 * are handed, in the material last set with Of, so Of comes before the faces it colours.
 * FaceToward turns flat pieces to the wanted side, which lets callers list corners in either
 * direction. Gable, hip and lean roofs work out the corners of their slopes and pass them to Slab
 * or, if isThick is set, to ThickRoof; CurvedRoof makes its own faces. Where there is a flag
 * called far, it picks a plainer version with fewer faces.
 */
#include "contentbuilder/art/Building.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Simplify.h"

namespace content {

// Adds one face that is seen from the side direction points to. The normal comes from the first
// three corners, so these must not lie on one line. If it points away from direction, the corners
// are reversed, which is why they are passed by value. Only the sign counts: direction needs no
// unit length, but at a right angle to the normal it decides nothing.
void FaceToward(Shape& shape, std::vector<Vector3> corners, const Vector3& direction) {
  Vector3 normal = (corners[2] - corners[0]).Cross(corners[1] - corners[0]);
  if (normal.Dot(direction) < 0) std::reverse(corners.begin(), corners.end());
  shape.Face(corners);
}

// The rim is turned away from the average of the top corners, which holds for convex outlines.
// Thickness is measured straight down, not at right angles to a slope, and must be above zero
// because down also tells which way the underside looks.
void Slab(Shape& shape, std::vector<Vector3> top, float thickness, std::string_view material,
          std::string_view edge) {
  const Vector3 down{0, -thickness, 0};
  Vector3 middle;
  for (const Vector3& corner : top) middle += corner / float(top.size());
  shape.Of(material);
  FaceToward(shape, top, Vector3::Up());
  shape.Of(edge);
  std::vector<Vector3> bottom;
  for (const Vector3& corner : top) bottom.push_back(corner + down);
  FaceToward(shape, bottom, down);
  for (size_t i = 0; i < top.size(); ++i) {
    const Vector3 &a = top[i], &b = top[(i + 1) % top.size()];
    FaceToward(shape, {a, b, b + down, a + down}, (a + b) * 0.5f - middle);
  }
}

namespace {

void LayFlat(Shape& shape, const Area& a, float height) {
  FaceToward(shape,
             {{a.left, height, a.back},
              {a.left, height, a.front},
              {a.right, height, a.front},
              {a.right, height, a.back}},
             Vector3::Up());
}

}  // namespace

void Plate(Shape& shape, const Area& area, float height, std::string_view color) {
  LayFlat(shape.Of(color), area, height);
}

void Plate(Shape& shape, const Area& area, float height, const Color& color) {
  LayFlat(shape.Of(color), area, height);
}

// Lays a frame around foot that is darkest at the foot and fades outwards to color. With foot from
// 0 to 4 and wide 1 the lines are at -1, 0, 4 and 5; of the nine cells between them the middle
// one, under the house, is left out.
void ContactShade(Shape& ground, const Area& foot, float height, const Color& color, float wide) {
  const std::array<float, 4> x{foot.left - wide, foot.left, foot.right, foot.right + wide},
      z{foot.back - wide, foot.back, foot.front, foot.front + wide};
  Shape ring;
  ring.Of(color);
  for (size_t i = 0; i < 3; ++i) {
    for (size_t k = 0; k < 3; ++k) {
      if (i == 1 && k == 1) continue;
      std::vector<Vector3> corners{{x[i], height, z[k]},
                                   {x[i], height, z[k + 1]},
                                   {x[i + 1], height, z[k + 1]},
                                   {x[i + 1], height, z[k]}};
      if (i != k) std::ranges::rotate(corners, corners.begin() + 1);  // cut towards the house's corner
      FaceToward(ring, corners, Vector3::Up());
    }
  }
  // Corners on the inner lines lose about a third of their brightness and those on the outer ones
  // keep it, which makes the gradient. The strict comparison works because positions come straight
  // from x and z.
  for (Vertex& corner : ring.parts[0].corners) {
    bool near = corner.position.x > x[0] && corner.position.x < x[3] && corner.position.z > z[0] &&
                corner.position.z < z[3];
    if (near) corner.color = color * Color{0.68f, 0.68f, 0.68f, 1};
  }
  ground.Add(ring);
}

// The shadow reaches 0.13 beyond each side, so a foot of 0.5 by 0.5 gets a square of 0.76. The
// small lift keeps it out of the plane of the floor.
void FootShade(Shape& shape, const Vector3& foot, float width, float depth) {
  constexpr float around = 0.13f, overRugs = 0.034f;
  const float x = width / 2 + around, z = depth / 2 + around, y = foot.y + overRugs;
  shape.Of("art/soft_shadow")
      .PictureQuad({foot.x - x, y, foot.z - z}, {foot.x + x, y, foot.z - z}, {foot.x + x, y, foot.z + z},
                   {foot.x - x, y, foot.z + z});
}

namespace {

constexpr float kThick = 0.2f;

// An outline that has moved inwards where its edges are free.
std::vector<Vector3> DrawnIn(const std::vector<Vector3>& corners, const std::vector<bool>& free, float by) {
  // free[i] belongs to the edge from corner i to the next, so both lists must be equally long. The
  // outline has to be flat and convex, without two edges in a row in the same line.
  const size_t count = corners.size();
  const Vector3 up = (corners[2] - corners[0]).Cross(corners[1] - corners[0]).Normalized();
  auto Inward = [&](size_t edge) {
    const Vector3 in = up.Cross(corners[(edge + 1) % count] - corners[edge]).Normalized();
    return in.Dot(corners[(edge + 2) % count] - corners[edge]) < 0 ? -in : in;
  };
  std::vector<Vector3> inner;
  for (size_t i = 0; i < count; ++i) {
    const size_t before = (i + count - 1) % count;
    const Vector3 a = Inward(before), b = Inward(i);
    // Solves for the one shift that moves the corner by awayA across the edge before it and by
    // awayB across the edge after it. At a square corner share is 0, so two free edges with by =
    // 0.13 give 0.13 along each. With only one free, the corner slides along the other edge.
    // Parallel neighbours would make both zero.
    const float awayA = free[before] ? by : 0, awayB = free[i] ? by : 0, share = a.Dot(b),
                both = 1 - share * share;
    inner.push_back(corners[i] + a * ((awayA - share * awayB) / both) + b * ((awayB - share * awayA) / both));
  }
  return inner;
}

// Draws as if every ridge ran along x; roofs towards the street are the same, turned by a quarter.
Vector3 Lay(const Roof& roof, float along, float height, float across) {
  // Swapping x and z mirrors the points and so reverses the order of corners; FaceToward evens
  // this out later.
  float x = roof.area.MiddleX(), z = roof.area.MiddleZ();
  return roof.alongX ? Vector3{x + along, height, z + across} : Vector3{x + across, height, z + along};
}

}  // namespace

// One and the same texture spot for all corners from first on gives these faces a single tone
// instead of a pattern.
void Calm(std::vector<Vertex>& corners, size_t first) {
  for (size_t i = first; i < corners.size(); ++i) corners[i].uv = {0.167f, 0.036f};  // where it is lightest
}

// Builds a covering 0.3 thick with a rounded rim, and a trim board below its free edges. An edge
// that is not free meets another slope or a wall, so the outline is not drawn in there and gets
// neither rim nor board.
void ThickRoof(Shape& roofing, const std::vector<Vector3>& top, const std::vector<bool>& free,
               std::string_view material, std::string_view trim) {
  constexpr float round = 0.13f, thick = 0.3f, back = 0.08f, wide = 0.16f, board = 0.22f;
  Vector3 middle;
  for (const Vector3& corner : top) middle += corner / float(top.size());
  auto Lowered = [&](float in, float down) {
    std::vector<Vector3> outline = DrawnIn(top, free, in);
    for (Vector3& corner : outline) corner.y -= down;
    return outline;
  };
  // All around between two outlines, seen from outside, from below or from inside.
  auto Around = [&](Shape& shape, const std::vector<Vector3>& a, const std::vector<Vector3>& b,
                    float outward) {
    for (size_t i = 0; i < top.size(); ++i) {
      if (!free[i]) continue;
      const size_t next = (i + 1) % top.size();
      Vector3 away = (top[i] + top[next]) * 0.5f - middle;
      away.y = 0;
      FaceToward(shape, {a[i], a[next], b[next], b[i]}, outward == 0 ? -Vector3::Up() : away * outward);
    }
  };
  Shape layer;
  layer.Of(material);
  FaceToward(layer, Lowered(round, 0), Vector3::Up());
  // Marks where the top face ends, so that Calm changes just the rim added after it and the top
  // keeps its pattern.
  const size_t rim = layer.parts[0].corners.size();
  // First a bevel from 0.13 inside down to the true edge 0.13 lower, then straight down to 0.3;
  // smoothing makes both look round. The layer is a shape of its own, so what roofing already
  // holds is not smoothed along with it.
  Around(layer, Lowered(round, 0), Lowered(0, round), 1);
  Around(layer, Lowered(0, round), Lowered(0, thick), 1);
  Calm(layer.parts[0].corners, rim);
  SmoothNormals(layer, 70);
  roofing.Add(layer);
  roofing.Of(trim);
  FaceToward(roofing, Lowered(0, thick), -Vector3::Up());
  // The board hangs from 0.3 to 0.52 below the top, 0.08 in from the edge: outer side, underside,
  // then the inner side, which looks back to the house.
  Around(roofing, Lowered(back, thick), Lowered(back, thick + board), 1);
  Around(roofing, Lowered(back, thick + board), Lowered(back + wide, thick + board), 0);
  Around(roofing, Lowered(back + wide, thick + board), Lowered(back + wide, thick), -1);
}

// Of round tiles, each with its lip over the next.
void RidgeCap(Shape& roofing, const Vector3& from, const Vector3& to, std::string_view material) {
  constexpr std::array<Vector2, 5> round = {
      {{-0.25f, -0.14f}, {-0.16f, 0.07f}, {0, 0.13f}, {0.16f, 0.07f}, {0.25f, -0.14f}}};
  constexpr float length = 0.95f, lip = 1.2f;
  const Vector3 along = to - from, side = Vector3::Up().Cross(along).Normalized();
  // Rounds to whole tiles and stretches them to fit: 3.2 gives 3 tiles of about 1.07, and a short
  // ridge still gets one. from and to must not lie straight above each other, or side has no
  // direction.
  const int tiles = std::max(1, int(along.Length() / length + 0.5f));
  for (int tile = 0; tile < tiles; ++tile) {
    const Vector3 start = from + along * (float(tile) / float(tiles)), end = start + along / float(tiles);
    Shape cap;
    cap.Of(material);
    std::vector<Vector3> rim;
    for (size_t i = 0; i < round.size(); ++i) {
      const Vector3 here = side * round[i].x + Vector3{0, round[i].y, 0};
      // The end of a tile is 1.2 times as big as its start, so it juts over the next one. The lips
      // therefore look towards to, and swapping the ends turns them round.
      rim.push_back(end + here * lip);
      if (i == 0) continue;
      const Vector3 last = side * round[i - 1].x + Vector3{0, round[i - 1].y, 0};
      FaceToward(cap, {start + last, end + last * lip, end + here * lip, start + here},
                 here + last + Vector3{0, 0.2f, 0});
    }
    SmoothNormals(cap, 80);
    FaceToward(cap, rim, along);
    Calm(cap.parts[0].corners);
    roofing.Add(cap);
  }
}

namespace {

// What of it is higher than that, or lower.
std::vector<Vertex> CutAt(const std::vector<Vertex>& face, float height, bool isAbove) {
  std::vector<Vertex> cut;
  for (size_t i = 0; i < face.size(); ++i) {
    const Vertex &from = face[i], &to = face[(i + 1) % face.size()];
    const float start = from.position.y - height, end = to.position.y - height;
    if (start == 0 || (start > 0) == isAbove) cut.push_back(from);
    // An edge that crosses the height gets a new corner there: from 1 above to 3 below, it lies 1
    // / (1 + 3) = 0.25 of the way. Only the position is blended; the rest is taken from the edge's
    // start.
    if (start * end < 0) {
      Vertex between = from;
      between.position = from.position + (to.position - from.position) * (start / (start - end));
      cut.push_back(between);
    }
  }
  return cut;
}

}  // namespace

// Paints rows onto big sloping faces of plain material by cutting them into level strips, each
// darker towards its upper edge, where the next row seems to cover it. Corners are read in threes,
// and normals must be set beforehand.
void AddCourses(Shape& building) {
  constexpr float least = 14, row = 1.1f, covered = 0.84f;
  for (Part& part : building.parts) {
    if (part.material != kPlain) continue;
    std::vector<Vertex> laid;
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      const std::vector<Vertex> face(&part.corners[i], &part.corners[i] + 3);
      const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position,
                    across = (b - a).Cross(c - a);
      const float steep = std::abs(across.y) / std::max(across.Length(), 0.001f);
      // The cross product is twice as long as the area, so triangles under 7 stay whole. steep is
      // 1 for level faces and 0 for walls. Its upper bound also keeps high from nearing zero,
      // which would make the strips endlessly many.
      if (across.Length() < least || steep < 0.3f || steep > 0.97f || face[0].normal.y < 0) {
        laid.insert(laid.end(), face.begin(), face.end());
        continue;
      }
      // Turns a row of 1.1 along the slope into its height: with steep at 0.8 that is 1.1 * 0.6 =
      // 0.66. Starting at a multiple of high lets the rows of faces with equal pitch meet.
      const float high = row * std::sqrt(1 - steep * steep), top = std::max({a.y, b.y, c.y});
      for (float low = std::floor(std::min({a.y, b.y, c.y}) / high) * high; low < top; low += high) {
        std::vector<Vertex> course = CutAt(CutAt(face, low, true), low + high, false);
        for (Vertex& corner : course) {
          const float light = engine::Lerp(1, covered, (corner.position.y - low) / high);
          corner.color = corner.color * Color{light, light, light, 1};
        }
        // A strip of a triangle is convex, so a fan from its first corner fills it; fewer than
        // three corners add nothing.
        for (size_t k = 2; k < course.size(); ++k)
          laid.insert(laid.end(), {course[0], course[k - 1], course[k]});
      }
    }
    part.corners = std::move(laid);
  }
}

// In one pass side picks both a slope across the ridge and the gable wall at one end along it. The
// slope's corners run eave, gable end, ridge, gable end, and the free flags follow that order:
// only the ridge is shared.
void GableRoof(Shape& roofing, Shape& walls, const Roof& r) {
  const float length = r.HalfLength(), half = r.HalfSpan(), end = length + r.gableOverhang,
              low = half + r.overhang, edge = r.Edge() + kThick, ridge = r.Ridge() + kThick;
  for (float side : {-1.f, 1.f}) {
    const std::vector<Vector3> slopeCorners{Lay(r, -end, edge, side * low), Lay(r, end, edge, side * low),
                                            Lay(r, end, ridge, 0), Lay(r, -end, ridge, 0)};
    if (r.isThick)
      ThickRoof(roofing, slopeCorners, {true, true, false, true}, r.material, r.trim);
    else
      Slab(roofing, slopeCorners, kThick, r.material, r.trim);
    Vector3 out = Lay(r, side, 0, 0) - Lay(r, 0, 0, 0);
    walls.Of(r.gable);
    FaceToward(walls,
               {Lay(r, side * length, r.eave, -half), Lay(r, side * length, r.eave, half),
                Lay(r, side * length, r.Ridge(), 0)},
               out);
  }
  if (r.isThick) RidgeCap(roofing, Lay(r, -end + 0.05f, ridge, 0), Lay(r, end - 0.05f, ridge, 0), r.material);
}

// The ridge stops half a span short of each end, so the hips run at 45 degrees in plan: a half
// length of 5 and a half span of 3 leave a ridge from -2 to 2. If the house is no longer than its
// span, top is 0 and all slopes meet in a point.
void HipRoof(Shape& roofing, const Roof& r) {
  const float length = r.HalfLength(), half = r.HalfSpan(), end = length + r.overhang,
              low = half + r.overhang, top = std::max(0.f, length - half), edge = r.Edge() + kThick,
              ridge = r.Ridge() + kThick;
  for (float side : {-1.f, 1.f}) {
    std::vector<Vector3> slopeCorners{Lay(r, -end, edge, side * low), Lay(r, end, edge, side * low),
                                      Lay(r, top, ridge, 0)};
    // Without a ridge this corner would repeat the one before it, and DrawnIn cannot take an edge
    // of no length.
    if (top > 0) slopeCorners.push_back(Lay(r, -top, ridge, 0));
    const std::vector<Vector3> endCorners{Lay(r, side * end, edge, -low), Lay(r, side * end, edge, low),
                                          Lay(r, side * top, ridge, 0)};
    for (const std::vector<Vector3>& corners : {slopeCorners, endCorners}) {
      if (!r.isThick) {
        Slab(roofing, corners, kThick, r.material, r.trim);
        continue;
      }
      std::vector<bool> free(corners.size());
      free[0] = true;  // only at its eave
      ThickRoof(roofing, corners, free, r.material, r.trim);
    }
    if (!r.isThick) continue;
    for (float across : {-1.f, 1.f}) {
      const Vector3 above = Lay(r, side * top, ridge, 0), below = Lay(r, side * end, edge, across * low);
      // Runs from the ridge downwards so that the lips point downhill, and stops 3 percent short
      // of the eave's corner.
      RidgeCap(roofing, above, engine::Lerp(below, above, 0.03f), r.material);
    }
  }
  if (r.isThick && top > 0) RidgeCap(roofing, Lay(r, -top, ridge, 0), Lay(r, top, ridge, 0), r.material);
}

// Makes a hipped roof that is flatter at the eaves than at the ridge and sweeps up at its corners.
// The ridge runs along x, whatever alongX says; a house deeper than wide ends in a point.
void CurvedRoof(Shape& roofing, const Roof& r, bool far) {
  constexpr int kSteps = 3;
  constexpr float kLift = 0.9f;
  constexpr std::string_view kBoards = "#A98662";
  const Area low = r.area.Grown(r.overhang);
  const float ridge = std::max(low.Width() - low.Depth(), 0.f) / 2;
  // Eaves are straight in the middle of a side, and turn up towards its corners, where "out" is 1.
  const std::vector<float> bends = far ? std::vector<float>{0, 1} : std::vector<float>{0, 0.5f, 0.8f, 1};
  // A point on the way from the eave, 0, to the ridge, 1.
  auto At = [&](float up, float x, float z, float out) {
    // up shrinks the outline towards the ridge. curve bends the slope: a third of the way gives
    // about 0.19 of the height, two thirds 0.52. lift raises the eave by 0.9 where out is 1 but
    // only 0.11 at 0.5, and is gone at the ridge.
    const float half = low.Width() / 2 + (ridge - low.Width() / 2) * up, depth = low.Depth() / 2 * (1 - up),
                curve = up * (0.35f + 0.65f * up), lift = kLift * out * out * out * (1 - up) * (1 - up);
    return Vector3{low.MiddleX() + x * half, r.eave - 0.2f + (r.rise + 0.2f) * curve + lift,
                   low.MiddleZ() + z * depth};
  };
  for (auto [along, side] :
       {std::pair{Vector2{1, 0}, Vector2{0, 1}}, {{1, 0}, {0, -1}}, {{0, 1}, {1, 0}}, {{0, 1}, {-1, 0}}})
    for (float end : {-1.f, 1.f}) {
      // Each side is drawn in two halves, from its middle to a corner, in places from -1 to 1:
      // side (0, 1), along (1, 0) and end -1 give (-0.5, 1) for out = 0.5.
      auto PlaceOf = [&](float out) { return side + along * (end * out); };
      auto Point = [&](float up, float out) { return At(up, PlaceOf(out).x, PlaceOf(out).y, out); };
      auto AtWall = [&](float out) {  // where the boards below the eave end
        const Vector2 place = PlaceOf(out);
        return Vector3{r.area.MiddleX() + place.x * r.area.Width() / 2, r.eave - 0.12f,
                       r.area.MiddleZ() + place.y * r.area.Depth() / 2};
      };
      const Vector3 away{side.x, 1, side.y}, down{0, -0.28f, 0};
      Shape tiles;
      tiles.Of(r.material);
      for (size_t bend = 1; bend < bends.size(); ++bend) {
        const float in = bends[bend - 1], out = bends[bend];
        for (int step = 0; step < kSteps; ++step) {
          const float from = float(step) / kSteps, to = float(step + 1) / kSteps;
          FaceToward(tiles, {Point(from, in), Point(from, out), Point(to, out)}, away);
          // On the short ends both points fall together at the ridge, and this triangle would have
          // no area.
          if (!(Point(to, in) == Point(to, out)))
            FaceToward(tiles, {Point(from, in), Point(to, out), Point(to, in)}, away);
        }
        roofing.Of(r.trim);
        FaceToward(roofing, {Point(0, in), Point(0, out), Point(0, out) + down, Point(0, in) + down},
                   {side.x, 0, side.y});
        if (far) continue;
        roofing.Of(kBoards);
        FaceToward(roofing, {Point(0, in) + down, Point(0, out) + down, AtWall(out), AtWall(in)}, down);
      }
      // Rows of shingles run on over its bends.
      const float run = low.Depth() / 2;
      // One normal, that of the mean slope, serves all faces of this side. Half the depth is the
      // run of the short ends too, as the ridge of a house wider than deep stops that far from
      // them.
      SpreadTexture(tiles.parts[0], Vector3{side.x * r.rise, run, side.y * r.rise}.Normalized());
      roofing.Add(tiles);
    }
  roofing.Of(r.trim).SoftBox({low.MiddleX() - ridge - 0.3f, r.Ridge() - 0.1f, low.MiddleZ() - 0.22f},
                             {low.MiddleX() + ridge + 0.3f, r.Ridge() + 0.32f, low.MiddleZ() + 0.22f}, 0.08f);
}

// Lays the texture round an upright axis: u follows the arc at radius, v is the distance from the
// circle of that radius at the axis's height. On a cone of radius 2 and height 3 the tip gets
// hypot(3, 2) = 3.6, the length of its slope, before dividing by kTextureSpan.
void WrapTexture(Part& part, const Vector3& axis, float radius) {
  for (size_t i = 0; i < part.corners.size(); i += 3) {
    Vertex* corners = &part.corners[i];
    Vector3 middle;
    for (int corner : {0, 1, 2}) middle += (corners[corner].position - axis) / 3.f;
    // Corners are measured from the middle of their face. With the middle at 3.1 and a corner at
    // -3.1, remainder turns -6.2 into 0.08, so the corner goes on at 3.18 and the texture does not
    // run back through a whole turn.
    const float way = std::atan2(middle.z, middle.x);
    for (int corner : {0, 1, 2}) {
      const Vector3 at = corners[corner].position - axis;
      const float away = std::hypot(at.x, at.z), turn = std::atan2(at.z, at.x) - way;
      // Past the seam one goes on; the tip lies over the middle of its face.
      const float angle = away < 0.01f ? 0 : std::remainder(turn, 6.2832f);
      corners[corner].uv = Vector2{(way + angle) * radius, std::hypot(at.y, away - radius)} / kTextureSpan;
    }
  }
}

// One slope, high at the back and falling towards the front; alongX plays no part. It goes on
// beyond the wall at the same pitch: a rise of 1 over a depth of 2 with an overhang of 0.4 ends
// 0.2 lower. The depth must not be zero.
void LeanRoof(Shape& roofing, const Roof& r) {
  const Area& a = r.area;
  float slope = r.rise / a.Depth(), edge = r.eave - slope * r.overhang + kThick, top = r.Ridge() + kThick;
  const std::vector<Vector3> corners{{a.left - r.gableOverhang, edge, a.front + r.overhang},
                                     {a.right + r.gableOverhang, edge, a.front + r.overhang},
                                     {a.right + r.gableOverhang, top, a.back},
                                     {a.left - r.gableOverhang, top, a.back}};
  if (r.isThick)
    ThickRoof(roofing, corners, {true, true, false, true}, r.material, r.trim);
  else
    Slab(roofing, corners, kThick * 0.8f, r.material, r.trim);
}

// The plate is as thick as it is raised, so its underside rests at r.eave. A parapet of zero or
// less leaves just the plate.
void FlatRoof(Shape& roofing, const Roof& r, float parapet) {
  Area a = r.area.Grown(r.overhang);
  Slab(roofing,
       {{a.left, r.eave + 0.3f, a.back},
        {a.right, r.eave + 0.3f, a.back},
        {a.right, r.eave + 0.3f, a.front},
        {a.left, r.eave + 0.3f, a.front}},
       0.3f, r.material, r.trim);
  if (parapet <= 0) return;
  roofing.Of(r.trim);
  float low = r.eave + 0.3f, high = low + parapet;
  constexpr float wide = 0.28f;
  auto Rim = [&](const Vector3& min, const Vector3& max) {
    if (r.isThick)
      roofing.SoftBox(min, max, 0.09f);
    else
      roofing.Box(min, max);
  };
  Rim({a.left, low, a.back}, {a.right, high, a.back + wide});
  Rim({a.left, low, a.front - wide}, {a.right, high, a.front});
  const float end = r.isThick ? 0 : wide;  // soft ones overlap at the corners
  Rim({a.left, low, a.back + end}, {a.left + wide, high, a.front - end});
  Rim({a.right - wide, low, a.back + end}, {a.right, high, a.front - end});
}

// Below 8 there is one window, from 8 on two, at 0.235 of the length from the middle: 2.35 either
// way for 10. Whole-number division makes the fourth value 2 for lengths 4 and 5, and 3 for 6 and
// 7.
std::vector<Opening> WindowsIn(int length) {
  if (length < 4) return {{1.0f, 1.35f, 0.85f, 1}};
  if (length < 8) return {{length == 4 ? 1.3f : length == 5 ? 1.7f : 2.0f, 1.4f, 0.85f, 2 + length / 6}};
  const float away = float(length) * 0.235f;
  return {{1.5f, 1.4f, 0.85f, 2, -away}, {1.5f, 1.4f, 0.85f, 2, away}};
}

// away lies halfway between the door's edge, with 0.25 to spare, and the wall's end, which centres
// each window in what a door in the middle leaves.
std::vector<Opening> WindowsBesideDoor(int length) {
  if (length < 5) return {};
  float away = (kDoorWidth / 2 + 0.25f + float(length) / 2) / 2, width = length < 8 ? 1.0f : 1.4f;
  return {{width, 1.4f, 0.85f, length < 8 ? 1 : 2, -away}, {width, 1.4f, 0.85f, length < 8 ? 1 : 2, away}};
}

// Darker towards its lower edge, as the sky is that it mirrors.
void Pane(Shape& shape, const Vector2& low, const Vector2& high, float z, const Glass& glass) {
  Shape pane;
  pane.Of(glass.low);
  FaceToward(pane, {{low.x, low.y, z}, {high.x, low.y, z}, {high.x, high.y, z}, {low.x, high.y, z}},
             {0, 0, 1});
  for (Vertex& corner : pane.parts[0].corners)
    if (corner.position.y == high.y) corner.color = Color::Parse(glass.high).value_or(Color{});
  shape.Add(pane);
}

// Stands on a wall at z = 0 and looks towards +z, with x = 0 in its middle. From afar, small steps
// in z decide what covers what: rim 0.02, glass 0.03, bars 0.045. Keep that order when changing a
// depth.
void Window(Shape& shape, const Opening& o, std::string_view frame, bool far, const Glass& glass) {
  float half = o.width / 2, low = o.sill, high = o.sill + o.height;
  float middle = (low + high) / 2;
  Pane(shape, {-half, low}, {half, high}, 0.03f, glass);
  shape.Of(frame);
  const float wide = far ? 0.15f : 0.19f;
  if (far) {  // a light rim behind the glass, and bars before it
    auto Flat = [&](float left, float bottom, float right, float top, float z) {
      FaceToward(shape, {{left, bottom, z}, {right, bottom, z}, {right, top, z}, {left, top, z}}, {0, 0, 1});
    };
    constexpr float thin = 0.055f, before = 0.045f;
    Flat(-half - wide, low - wide, half + wide, high + wide, 0.02f);
    Flat(-half, middle - thin, half, middle + thin, before);
    if (o.width > 0.7f) Flat(-thin, low, thin, high, before);
    return;
  }
  constexpr float deep = 0.17f, soft = 0.05f, bar = 0.05f;
  shape.SoftBox({-half - wide, low, 0}, {-half, high, deep}, soft);
  shape.SoftBox({half, low, 0}, {half + wide, high, deep}, soft);
  shape.SoftBox({-half - wide - 0.07f, high, 0}, {half + wide + 0.07f, high + wide + 0.05f, deep + 0.05f},
                soft);
  shape.SoftBox({-half - wide - 0.05f, low - wide, 0}, {half + wide + 0.05f, low, deep + 0.1f}, soft);
  // Three panes in a width of 2 put the bars at about -0.33 and 0.33; a single pane gets none.
  for (int i = 1; i < o.panes; ++i) {
    float x = -half + o.width * float(i) / float(o.panes);
    shape.Box({x - bar, low, 0.02f}, {x + bar, high, 0.1f});
  }
  if (!o.isWhole) shape.Box({-half, middle - bar * 0.8f, 0.02f}, {half, middle + bar * 0.8f, 0.09f});
}

// from has to match the width of the frame in Window, hence the same 0.15 and 0.19. A window 1
// wide gets shutters of 0.36; from about 1.39 on they stay at 0.5.
void Shutters(Shape& shape, const Opening& o, std::string_view color, bool far) {
  float width = std::min(0.5f, o.width * 0.36f), from = o.width / 2 + (far ? 0.15f : 0.19f);
  if (far) {  // one board behind the window
    // The board lies behind the rim that Window puts at 0.02, so its middle is hidden and a
    // shutter shows on each side.
    const float away = from + width, low = o.sill - 0.15f, high = o.sill + o.height + 0.15f, lift = 0.009f;
    FaceToward(shape.Of(color),
               {{-away, low, lift}, {away, low, lift}, {away, high, lift}, {-away, high, lift}}, {0, 0, 1});
    return;
  }
  for (float side : {-1.f, 1.f}) {
    float near = side * from, away = side * (from + width);
    shape.Of(color).SoftBox({std::min(near, away), o.sill - 0.05f, 0},
                            {std::max(near, away), o.sill + o.height + 0.05f, 0.09f}, 0.03f);
    Color dark = Color::Parse(color).value_or(Color::White()) * Color{0.84f, 0.84f, 0.84f, 1};
    shape.Of(dark);
    for (float row : {0.08f, 0.54f}) {
      shape.Box({std::min(near, away) + 0.08f, o.sill + o.height * row, 0.05f},
                {std::max(near, away) - 0.08f, o.sill + o.height * (row + 0.38f), 0.105f});
    }
  }
}

void FlowerBox(Shape& shape, float width, unsigned seed) {
  shape.Of("#9A6B45").SoftBox({-width / 2, -0.24f, 0.1f}, {width / 2, 0, 0.4f}, 0.03f);
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFFFFF", "#D9649A"};
  shape.Of("#6A9C48").SoftBox({-width / 2 + 0.02f, -0.02f, 0.12f}, {width / 2 - 0.02f, 0.12f, 0.39f}, 0.06f);
  // A width of 1.1 gives 5 flowers 0.22 apart, the first at -0.44. Under 0.2 there are none, and
  // the division by count is not reached.
  int count = int(width / 0.2f);
  for (int i = 0; i < count; ++i) {
    float x = (float(i) + 0.5f) / float(count) * width - width / 2,
          lift = 0.04f * float((i * 7 + int(seed)) % 3);
    shape.Of(colors[size_t(i + int(seed)) % colors.size()])
        .Ball({x, 0.13f + lift, 0.27f}, {0.07f, 0.06f, 0.07f}, 4);
  }
}

void LayStones(Shape& shape, const Vector3& from, const Vector3& along, float high, const Vector3& out,
               const Masonry& stones) {
  constexpr float joint = 0.02f, round = 0.05f, lift = 0.045f;
  const float length = along.Length();
  const Vector3 way = along / length;
  // Rounds to whole rows and stretches them to fill the height: 1 with rows of 0.3 gives 3 of
  // 0.33. along needs a length above zero, as way divides by it.
  const int rows = std::max(1, int(std::lround(high / stones.row)));
  const float row = high / float(rows);
  // Comes from the place alone, so a wall gets the same stones on each run.
  unsigned seed = unsigned(std::abs(from.x * 7 + from.z * 13) + 11);
  for (int number = 0; number < rows; ++number) {
    const float low = row * float(number) + joint, top = row * float(number + 1) - joint;
    for (float at = 0; at < length - 0.01f;) {
      float next = at + engine::Lerp(stones.least, stones.most, Noise::Random(++seed, 1));
      // Odd rows start with a short stone, so that their first joint is not in line with that of
      // the rows next to them.
      if (at == 0 && number % 2) next = at + 0.6f * stones.least;
      // A rest too small for a stone of its own goes to this one, as does any excess: with least =
      // 0.4, less than 0.24. Setting next to length is also what ends the row.
      if (length - next < 0.6f * stones.least) next = length;
      auto Rim = [&](float in, float away) {
        const float left = at + joint + in, right = next - joint - in;
        auto At = [&](float x, float y) { return from + way * x + Vector3{0, y, 0} + out * away; };
        return std::array{At(left, low + in), At(right, low + in), At(right, top - in), At(left, top - in)};
      };
      const std::array<Vector3, 4> foot = Rim(0, 0.005f), face = Rim(round, lift);
      Shape stone;
      stone.Of(stones.colors[size_t(Noise::Random(seed, 2) * 3.99f)]);
      FaceToward(stone, {face.begin(), face.end()}, out);
      for (size_t i = 0; i < 4; ++i) {
        const size_t other = (i + 1) % 4;
        FaceToward(stone, {foot[i], foot[other], face[other], face[i]}, out);
      }
      SmoothNormals(stone, 80);
      shape.Add(stone);
      at = next;
    }
  }
}

// Covers the front and both sides; the back gets no stones.
void LayStones(Shape& shape, const Area& foot, float low, float high, const Masonry& stones) {
  LayStones(shape, {foot.left, low, foot.front}, {foot.Width(), 0, 0}, high - low, {0, 0, 1}, stones);
  LayStones(shape, {foot.right, low, foot.back}, {0, 0, foot.Depth()}, high - low, {1, 0, 0}, stones);
  LayStones(shape, {foot.left, low, foot.back}, {0, 0, foot.Depth()}, high - low, {-1, 0, 0}, stones);
}

// height must leave room for the fixed parts. The tapered post runs from 1.08 to height - 0.1, and
// the last kind has one ring at 1.5 and the next at height - 0.6, so it needs more than 2.1 to
// rise in order.
void PorchPost(Shape& shape, const Vector3& foot, float height, Post kind, std::string_view color, bool far) {
  int sides = far ? 6 : 12;
  if (kind == Post::Tapered) {
    float pier = 1.0f;
    shape.Of("#A89C8C").Box(foot + Vector3{-0.3f, 0, -0.3f}, foot + Vector3{0.3f, pier, 0.3f});
    if (!far)
      LayStones(shape, Area{foot.x - 0.3f, foot.z - 0.3f, foot.x + 0.3f, foot.z + 0.3f}, foot.y,
                foot.y + pier);
    shape.Of("#D6CEC0").Box(foot + Vector3{-0.35f, pier, -0.35f}, foot + Vector3{0.35f, pier + 0.08f, 0.35f});
    Shape post;  // a square post that narrows upwards is a lathe of four sides
    post.Of(color).Lathe({}, std::array<Vector2, 2>{{{0.3f, pier + 0.08f}, {0.2f, height - 0.1f}}}, 4);
    SmoothNormals(post, 10);
    shape.Add(post, foot, 45);
    shape.Of(color).Box(foot + Vector3{-0.2f, height - 0.1f, -0.2f}, foot + Vector3{0.2f, height, 0.2f});
    return;
  }
  if (kind == Post::Square) {
    shape.Of(color).Box(foot + Vector3{-0.11f, 0, -0.11f}, foot + Vector3{0.11f, height, 0.11f});
    if (!far) shape.Box(foot + Vector3{-0.16f, height - 0.16f, -0.16f}, foot + Vector3{0.16f, height, 0.16f});
    return;
  }
  shape.Of(color);
  if (kind == Post::Round) {
    shape.Lathe(foot, std::array<Vector2, 2>{{{0.2f, 0.12f}, {0.16f, height - 0.14f}}}, sides);
  } else {
    shape.Lathe(foot,
                std::array<Vector2, 8>{{{0.09f, 0.1f},
                                        {0.09f, 0.7f},
                                        {0.13f, 0.78f},
                                        {0.07f, 0.95f},
                                        {0.1f, 1.5f},
                                        {0.07f, height - 0.6f},
                                        {0.12f, height - 0.45f},
                                        {0.08f, height - 0.1f}}},
                far ? 4 : 8);
  }
  float wide = kind == Post::Round ? 0.25f : 0.13f;
  shape.Box(foot + Vector3{-wide, 0, -wide}, foot + Vector3{wide, 0.12f, wide});
  shape.Box(foot + Vector3{-wide, height - 0.14f, -wide}, foot + Vector3{wide, height, wide});
}

void Railing(Shape& shape, const Vector3& from, const Vector3& to, std::string_view color, bool far,
             float height) {
  Vector3 along = to - from;
  float length = along.Length();
  if (length < 0.3f) return;
  shape.Of(color);
  shape.Beam(from + Vector3{0, height, 0}, to + Vector3{0, height, 0}, 0.12f, 0.08f);
  shape.Beam(from + Vector3{0, 0.14f, 0}, to + Vector3{0, 0.14f, 0}, 0.07f, 0.07f);
  int bars = far ? 0 : int(length / 0.24f);
  // Leaves both ends free: a length of 2.5 gives 10 parts and 9 bars, 0.25 apart.
  for (int i = 1; i < bars; ++i) {
    Vector3 at = from + along * (float(i) / float(bars));
    shape.Box(at + Vector3{-0.025f, 0.14f, -0.025f}, at + Vector3{0.025f, height, 0.025f});
  }
}

// count is the number of rises, and the floor at top takes the last one, so one box fewer is
// drawn: a drop of 0.5 gives 3 rises and boxes 0.17 and 0.33 below top. Each box reaches down to
// the ground and 0.3 further out than the one above it.
void Steps(Shape& shape, const Vector3& top, float width, float drop, std::string_view color) {
  int count = std::max(1, int(std::lround(drop / 0.17f)));
  shape.Of(color);
  for (int i = 0; i < count - 1; ++i) {
    float high = top.y - drop * float(i + 1) / float(count);
    shape.Box({top.x - width / 2, top.y - drop, top.z},
              {top.x + width / 2, high, top.z + 0.3f * float(i + 1)});
  }
}

// height is that of the shaft alone; the cap and the taller pot bring the whole to height + 0.42.
void Chimney(Shape& shape, const Vector3& foot, float height, std::string_view color) {
  shape.Of(color).Box(foot + Vector3{-0.45f, 0, -0.35f}, foot + Vector3{0.45f, height, 0.35f});
  shape.Of("#D9CFC2").Box(foot + Vector3{-0.54f, height, -0.44f},
                          foot + Vector3{0.54f, height + 0.14f, 0.44f});
  shape.Of("#8C4F3E").Box(foot + Vector3{-0.3f, height + 0.14f, -0.14f},
                          foot + Vector3{-0.04f, height + 0.42f, 0.14f});
  shape.Box(foot + Vector3{0.06f, height + 0.14f, -0.14f}, foot + Vector3{0.32f, height + 0.34f, 0.14f});
}

}  // namespace content
