// The roofs of all buildings.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content {
namespace {

// Gable, hip and lean roofs lift their outline by this above the heights that the Roof gives. The
// triangle of a gable wall goes up to r.Ridge() alone and so ends below the top of the slopes.
constexpr float kThick = 0.2f;

// An outline that has moved inwards where its edges are free.
std::vector<Vector3> DrawnIn(const std::vector<Vector3>& corners, const std::vector<bool>& free, float by) {
  // Edge i runs from corner i to the next, and free[i] belongs to it. Each corner takes the one
  // step that brings it awayA in from the edge before it and awayB in from the edge after it, so
  // beside a fixed edge it slides along that edge. Neighbouring edges must not be parallel, or
  // both becomes 0.
  const size_t count = corners.size();
  const Vector3 up = (corners[2] - corners[0]).Cross(corners[1] - corners[0]).Normalized();
  auto Inward = [&](size_t edge) {
    const Vector3 in = up.Cross(corners[(edge + 1) % count] - corners[edge]).Normalized();
    // The corner after the edge tells where the inside is, so the outline may run either way
    // round, but it has to be convex.
    return in.Dot(corners[(edge + 2) % count] - corners[edge]) < 0 ? -in : in;
  };
  std::vector<Vector3> inner;
  for (size_t i = 0; i < count; ++i) {
    const size_t before = (i + count - 1) % count;
    const Vector3 a = Inward(before), b = Inward(i);
    // The weights solve for a step that measures awayA along a and awayB along b. At a right angle
    // share is 0 and each weight is just its own distance; with share 0.5 and 0.13 on both sides
    // each weight is 0.065 / 0.75, about 0.087.
    const float awayA = free[before] ? by : 0, awayB = free[i] ? by : 0, share = a.Dot(b),
                both = 1 - share * share;
    inner.push_back(corners[i] + a * ((awayA - share * awayB) / both) + b * ((awayB - share * awayA) / both));
  }
  return inner;
}

// Draws as if every ridge ran along x; roofs towards the street are the same, turned by a quarter.
Vector3 Lay(const Roof& roof, float along, float height, float across) {
  // Exchanging x and z mirrors an outline, so the same list of corners runs the other way round
  // when alongX is false. The faces made from it therefore go through FaceToward with a direction,
  // and do not rely on the order of corners.
  float x = roof.area.MiddleX(), z = roof.area.MiddleZ();
  return roof.alongX ? Vector3{x + along, height, z + across} : Vector3{x + across, height, z + along};
}

}  // namespace

// All corners from first on get one and the same point of the texture, so their faces show an even
// tone without a pattern. Whatever spreads a texture over them has to come earlier, or it undoes
// this.
void Calm(std::vector<Vertex>& corners, size_t first) {
  for (size_t i = first; i < corners.size(); ++i) corners[i].uv = {0.167f, 0.036f};  // where it is lightest
}

// Needs one flag in free for each edge of top. A free edge gets a rounded rim, a side and a board
// below; a fixed one, where another slope joins, stays in place and open.
void ThickRoof(Shape& roofing, const std::vector<Vector3>& top, const std::vector<bool>& free,
               std::string_view material, std::string_view trim) {
  constexpr float round = 0.13f, thick = 0.3f, back = 0.08f, wide = 0.16f, board = 0.22f;
  Vector3 middle;
  for (const Vector3& corner : top) middle += corner / float(top.size());
  // The way in is measured within the slope, the way down straight along y.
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
      // From the middle of the roof to the middle of the edge, kept level: times 1 it points
      // outwards, times -1 back under the roof, and 0 stands for a face seen from below.
      Vector3 away = (top[i] + top[next]) * 0.5f - middle;
      away.y = 0;
      FaceToward(shape, {a[i], a[next], b[next], b[i]}, outward == 0 ? -Vector3::Up() : away * outward);
    }
  };
  // The covering is a shape of its own, so that SmoothNormals rounds only its rim and leaves alone
  // the trim and whatever roofing already holds.
  Shape layer;
  layer.Of(material);
  FaceToward(layer, Lowered(round, 0), Vector3::Up());
  // So many corners belong to the upper face, which keeps its texture; Calm takes only the rim and
  // side that follow.
  const size_t rim = layer.parts[0].corners.size();
  Around(layer, Lowered(round, 0), Lowered(0, round), 1);
  Around(layer, Lowered(0, round), Lowered(0, thick), 1);
  Calm(layer.parts[0].corners, rim);
  SmoothNormals(layer, 70);
  roofing.Add(layer);
  roofing.Of(trim);
  FaceToward(roofing, Lowered(0, thick), -Vector3::Up());
  // The board hangs from 0.3 to 0.52 below the top, 0.08 in from the edge and 0.16 wide: its outer
  // side, its lower side, then its inner side back up to the underside.
  Around(roofing, Lowered(back, thick), Lowered(back, thick + board), 1);
  Around(roofing, Lowered(back, thick + board), Lowered(back + wide, thick + board), 0);
  Around(roofing, Lowered(back + wide, thick + board), Lowered(back + wide, thick), -1);
}

// Of round tiles, each with its lip over the next.
void RidgeCap(Shape& roofing, const Vector3& from, const Vector3& to, std::string_view material) {
  // Half a round in section, x to the side and y up, with the ridge line at 0. Its feet reach 0.14
  // below that line, down onto both slopes.
  constexpr std::array<Vector2, 5> round = {
      {{-0.25f, -0.14f}, {-0.16f, 0.07f}, {0, 0.13f}, {0.16f, 0.07f}, {0.25f, -0.14f}}};
  constexpr float length = 0.95f, lip = 1.2f;
  // The line may slope, as on hips, but not stand upright, because side would then have no length.
  const Vector3 along = to - from, side = Vector3::Up().Cross(along).Normalized();
  // Rounds to whole tiles and stretches them to fit: a ridge of 5 gives int(5.26 + 0.5) = 5 tiles,
  // each 1 long. Even the shortest ridge gets one.
  const int tiles = std::max(1, int(along.Length() / length + 0.5f));
  for (int tile = 0; tile < tiles; ++tile) {
    const Vector3 start = from + along * (float(tile) / float(tiles)), end = start + along / float(tiles);
    Shape cap;
    cap.Of(material);
    std::vector<Vector3> rim;
    for (size_t i = 0; i < round.size(); ++i) {
      const Vector3 here = side * round[i].x + Vector3{0, round[i].y, 0};
      // The far end is 1.2 times as large as the near end of the next tile, which starts inside
      // it. Callers run hips from the top down, so the upper tile covers the lower.
      rim.push_back(end + here * lip);
      if (i == 0) continue;
      const Vector3 last = side * round[i - 1].x + Vector3{0, round[i - 1].y, 0};
      FaceToward(cap, {start + last, end + last * lip, end + here * lip, start + here},
                 here + last + Vector3{0, 0.2f, 0});
    }
    SmoothNormals(cap, 80);
    // Closes the far end. It comes after smoothing, so that the edge of the lip stays sharp.
    FaceToward(cap, rim, along);
    Calm(cap.parts[0].corners);
    roofing.Add(cap);
  }
}

namespace {

// What of it is higher than that, or lower.
std::vector<Vertex> CutAt(const std::vector<Vertex>& face, float height, bool isAbove) {
  // Walks around a convex face and keeps the corners on the wanted side. One that lies exactly at
  // the height is kept for both sides, and since only a true change of sign adds a point, it is
  // not doubled. The result may be empty.
  std::vector<Vertex> cut;
  for (size_t i = 0; i < face.size(); ++i) {
    const Vertex &from = face[i], &to = face[(i + 1) % face.size()];
    const float start = from.position.y - height, end = to.position.y - height;
    if (start == 0 || (start > 0) == isAbove) cut.push_back(from);
    if (start * end < 0) {
      Vertex between = from;
      // With the cut at 2, an edge from 1 to 4 has start -1 and end 2, so the new point lies a
      // third of the way along. It takes normal, uv and color from the corner before it.
      between.position = from.position + (to.position - from.position) * (start / (start - end));
      cut.push_back(between);
    }
  }
  return cut;
}

}  // namespace

void AddCourses(Shape& building) {
  constexpr float least = 14, row = 1.1f, covered = 0.84f;
  for (Part& part : building.parts) {
    if (part.material != kPlain) continue;
    // Cutting changes the number of corners, so the part is built anew and replaced at the end.
    std::vector<Vertex> laid;
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      const std::vector<Vertex> face(&part.corners[i], &part.corners[i] + 3);
      const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position,
                    across = (b - a).Cross(c - a);
      // This is the upright share of the normal: 1 on level ground, 0 on a wall. Only slopes
      // between 0.3 and 0.97 get rows. The length of across is twice the area, so triangles below
      // an area of 7 stay whole, as do undersides.
      const float steep = std::abs(across.y) / std::max(across.Length(), 0.001f);
      if (across.Length() < least || steep < 0.3f || steep > 0.97f || face[0].normal.y < 0) {
        laid.insert(laid.end(), face.begin(), face.end());
        continue;
      }
      // A row is 1.1 wide along the slope, and this is how high it climbs: at steep 0.8 the root
      // is 0.6, which makes 0.66.
      const float high = row * std::sqrt(1 - steep * steep), top = std::max({a.y, b.y, c.y});
      // Rows start at whole multiples of high, not at the lowest corner, so that they meet across
      // triangles of the same slope.
      for (float low = std::floor(std::min({a.y, b.y, c.y}) / high) * high; low < top; low += high) {
        std::vector<Vertex> course = CutAt(CutAt(face, low, true), low + high, false);
        for (Vertex& corner : course) {
          // Full light at the lower edge of a row, 0.84 at its upper one. Rows share no corners,
          // so the next begins at full light again and the step between them shows.
          const float light = engine::Lerp(1, covered, (corner.position.y - low) / high);
          corner.color = corner.color * Color{light, light, light, 1};
        }
        // A piece with fewer than three corners, as where a row only touches a tip, adds nothing.
        for (size_t k = 2; k < course.size(); ++k)
          laid.insert(laid.end(), {course[0], course[k - 1], course[k]});
      }
    }
    part.corners = std::move(laid);
  }
}

void GableRoof(Shape& roofing, Shape& walls, const Roof& r) {
  const float length = r.HalfLength(), half = r.HalfSpan(), end = length + r.gableOverhang,
              low = half + r.overhang, edge = r.Edge() + kThick, ridge = r.Ridge() + kThick;
  // Each turn makes one of the two slopes and, independent of it, the gable wall at one end.
  for (float side : {-1.f, 1.f}) {
    const std::vector<Vector3> slopeCorners{Lay(r, -end, edge, side * low), Lay(r, end, edge, side * low),
                                            Lay(r, end, ridge, 0), Lay(r, -end, ridge, 0)};
    if (r.isThick)
      ThickRoof(roofing, slopeCorners, {true, true, false, true}, r.material, r.trim);
    else
      Slab(roofing, slopeCorners, kThick, r.material, r.trim);
    // The difference leaves only the direction along the ridge, whichever way the roof lies.
    Vector3 out = Lay(r, side, 0, 0) - Lay(r, 0, 0, 0);
    walls.Of(r.gable);
    FaceToward(walls,
               {Lay(r, side * length, r.eave, -half), Lay(r, side * length, r.eave, half),
                Lay(r, side * length, r.Ridge(), 0)},
               out);
  }
  if (r.isThick) RidgeCap(roofing, Lay(r, -end + 0.05f, ridge, 0), Lay(r, end - 0.05f, ridge, 0), r.material);
}

void HipRoof(Shape& roofing, const Roof& r) {
  // The ridge is shorter than the house by its half span at each end: with length 6 and half 4 it
  // runs from -2 to 2, and the hips go at 45 degrees seen from above. If the house is no longer
  // than wide, top is 0 and four triangles meet in a point.
  const float length = r.HalfLength(), half = r.HalfSpan(), end = length + r.overhang,
              low = half + r.overhang, top = std::max(0.f, length - half), edge = r.Edge() + kThick,
              ridge = r.Ridge() + kThick;
  for (float side : {-1.f, 1.f}) {
    std::vector<Vector3> slopeCorners{Lay(r, -end, edge, side * low), Lay(r, end, edge, side * low),
                                      Lay(r, top, ridge, 0)};
    // Without a ridge this corner would be the same as the one before it, and an edge without
    // length has no inward direction.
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
      // Stops 3% short of the corner of the eaves.
      RidgeCap(roofing, above, engine::Lerp(below, above, 0.03f), r.material);
    }
  }
  if (r.isThick && top > 0) RidgeCap(roofing, Lay(r, -top, ridge, 0), Lay(r, top, ridge, 0), r.material);
}

void CurvedRoof(Shape& roofing, const Roof& r, bool far) {
  constexpr int kSteps = 3;
  constexpr float kLift = 0.9f;
  constexpr std::string_view kBoards = "#A98662";
  const Area low = r.area.Grown(r.overhang);
  // Half the length of the ridge, which runs along x here whatever r.alongX says; at 0 the roof
  // ends in a point.
  const float ridge = std::max(low.Width() - low.Depth(), 0.f) / 2;
  // Eaves are straight in the middle of a side, and turn up towards its corners, where "out" is 1.
  const std::vector<float> bends = far ? std::vector<float>{0, 1} : std::vector<float>{0, 0.5f, 0.8f, 1};
  // A point on the way from the eave, 0, to the ridge, 1.
  auto At = [&](float up, float x, float z, float out) {
    // From eave to ridge the outline shrinks to the ridge line. The curve hangs below a straight
    // slope, at half way 0.34 of the rise instead of 0.5. The lift is 0.9 at a corner of the eave,
    // only 0.11 half way to it, and gone at the ridge.
    const float half = low.Width() / 2 + (ridge - low.Width() / 2) * up, depth = low.Depth() / 2 * (1 - up),
                curve = up * (0.35f + 0.65f * up), lift = kLift * out * out * out * (1 - up) * (1 - up);
    return Vector3{low.MiddleX() + x * half, r.eave - 0.2f + (r.rise + 0.2f) * curve + lift,
                   low.MiddleZ() + z * depth};
  };
  for (auto [along, side] :
       {std::pair{Vector2{1, 0}, Vector2{0, 1}}, {{1, 0}, {0, -1}}, {{0, 1}, {1, 0}}, {{0, 1}, {-1, 0}}})
    for (float end : {-1.f, 1.f}) {
      // Each side is drawn as two halves, from its middle, where out is 0, to the corner at end,
      // where it is 1.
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
          // On sides that narrow to a point the two upper corners are one, and the second triangle
          // would have no area.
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
      // One normal, that of the straight slope, serves the whole side, so the pattern does not
      // jump where the curve bends. The tiles are still a shape of their own here, since this
      // overwrites the uv of a whole part.
      SpreadTexture(tiles.parts[0], Vector3{side.x * r.rise, run, side.y * r.rise}.Normalized());
      roofing.Add(tiles);
    }
  roofing.Of(r.trim).SoftBox({low.MiddleX() - ridge - 0.3f, r.Ridge() - 0.1f, low.MiddleZ() - 0.22f},
                             {low.MiddleX() + ridge + 0.3f, r.Ridge() + 0.32f, low.MiddleZ() + 0.22f}, 0.08f);
}

void LeanRoof(Shape& roofing, const Roof& r) {
  const Area& a = r.area;
  // The slope goes on past the wall, so the eave drops below r.eave: a rise of 1.5 over a depth of
  // 3 with an overhang of 0.4 lowers it by 0.2. The high side is always at a.back, without regard
  // to r.alongX.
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
  // Hard boxes only touch, so that no faces lie in each other; soft ones have bevelled ends, which
  // would leave notches if they merely touched.
  const float end = r.isThick ? 0 : wide;  // soft ones overlap at the corners
  Rim({a.left, low, a.back + end}, {a.left + wide, high, a.front - end});
  Rim({a.right - wide, low, a.back + end}, {a.right, high, a.front - end});
}

// Lays the texture around an upright axis: u is the way around at the given radius, v the distance
// from the circle of that radius at the height of axis, which also fits a cone that narrows
// upwards.
void WrapTexture(Part& part, const Vector3& axis, float radius) {
  for (size_t i = 0; i < part.corners.size(); i += 3) {
    Vertex* corners = &part.corners[i];
    Vector3 middle;
    for (int corner : {0, 1, 2}) middle += (corners[corner].position - axis) / 3.f;
    // Angles are taken relative to the middle of the face. If that is at 3.1 and a corner at -3.1,
    // the turn of -6.2 becomes 0.08, and the face does not stretch back over the whole texture.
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

}  // namespace content
