// What houses are put together from. Everything that stands at a wall is drawn with its back at z = 0,
// looking towards +z, and is then turned into place.
#pragma once
#include <algorithm>
#include <array>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content {

// Parts that players renew carry the skill's id as their material.
inline constexpr std::string_view kWall = "PAM01", kSiding = "PAM05", kRoof = "PAM03", kFrame = "CAR04",
                                  kPaving = "TIL02", kGarden = "SPE02";

struct Area {
  float left, back, right, front;  // x and z

  float Width() const { return right - left; }
  float Depth() const { return front - back; }
  float MiddleX() const { return (left + right) / 2; }
  float MiddleZ() const { return (back + front) / 2; }
  Area Grown(float by) const { return {left - by, back - by, right + by, front + by}; }
  bool Overlaps(const Area& o) const {
    return left < o.right && o.left < right && back < o.front && o.back < front;
  }
  bool Overlaps(const std::vector<Area>& others) const {
    return std::ranges::any_of(others, [this](const Area& other) { return Overlaps(other); });
  }
};
inline Area AreaAround(const Vector3& middle, float x, float z) {
  return {middle.x - x, middle.z - z, middle.x + x, middle.z + z};
}

inline constexpr std::string_view kTrim = "#FBF7EF";

// A face that looks about this way, whatever the order of its corners.
void FaceToward(Shape& shape, std::vector<Vector3> corners, const Vector3& direction);
// Upright, looking towards +z: plain or covered by a picture.
void FrontFace(Shape& shape, const Vector2& low, const Vector2& high, float z);
void FrontPicture(Shape& shape, const Vector2& low, const Vector2& high, float z);
// On the floor, between its corners at the back on the left and in front on the right.
void FloorPicture(Shape& shape, const Vector2& back, const Vector2& front, float y);

// A board of any outline: its upper side of one material, edges and underside of another.
void Slab(Shape& shape, std::vector<Vector3> top, float thickness, std::string_view material,
          std::string_view edge);

void Plate(Shape& shape, const Area& area, float height, std::string_view color);
void Plate(Shape& shape, const Area& area, float height, const Color& color);

// A picture of light or shade on the ground.
void LayOnGround(Shape& shape, std::string_view material, const Vector3& middle, float halfWidth,
                 float halfDepth);

// The soft darkness below what stands in a room: it lies over rugs too.
void FootShade(Shape& shape, const Vector3& foot, float width, float depth);

// Around a tower, so that its boards and shingles are as large as those of the house.
void WrapTexture(Part& part, const Vector3& axis, float radius);

struct Roof {
  Area area;       // that the walls below it cover
  float eave = 3;  // where it rests on them
  float rise = 2.4f;
  bool alongX = true;  // the ridge; else it runs towards the street
  float overhang = 0.6f, gableOverhang = 0.5f;
  std::string_view gable = kSiding;  // the triangle of wall below it
  std::string_view trim = kTrim;
  std::string_view material = kRoof;
  bool isHipped = false;
  bool isThick = false;  // as a toy's, for those that are seen from near

  float Ridge() const { return eave + rise; }
  float HalfLength() const { return (alongX ? area.Width() : area.Depth()) / 2; }  // of the ridge's side
  float HalfSpan() const { return (alongX ? area.Depth() : area.Width()) / 2; }
  float Slope() const { return rise / HalfSpan(); }
  float Edge() const { return eave - Slope() * overhang; }  // the height of its lower end
};
// A thick layer of shingles, round at its free edges, with boards below these. The others meet a wall or more
// roof. Edges begin at the corners of the same number.
void ThickRoof(Shape& roofing, const std::vector<Vector3>& top, const std::vector<bool>& free,
               std::string_view material = kRoof, std::string_view trim = kTrim);
// Rims and ridges are smooth: within one shingle's middle, whatever the roof is made of.
void Calm(std::vector<Vertex>& corners, size_t first = 0);
// Round tiles over the line where two slopes meet.
void RidgeCap(Shape& roofing, const Vector3& from, const Vector3& to, std::string_view material = kRoof);
// Lays rows of shingles, each a little darker below the next one, on all large slopes of plain colour.
void AddCourses(Shape& building);
void GableRoof(Shape& roofing, Shape& walls, const Roof& roof);
void HipRoof(Shape& roofing, const Roof& roof);
// Hipped, its corners turned up; the ridge along x. From afar nobody sees it from below.
void CurvedRoof(Shape& roofing, const Roof& roof, bool far);
void LeanRoof(Shape& roofing, const Roof& roof);  // down towards +z, from a wall
void FlatRoof(Shape& roofing, const Roof& roof, float parapet);

struct Opening {
  float width, height, sill;
  int panes = 1;
  float at = 0;          // how far right of the wall's middle, seen from its front
  bool isWhole = false;  // without a bar across
};
std::vector<Opening> WindowsIn(int wallLength);
std::vector<Opening> WindowsBesideDoor(int wallLength);
inline constexpr float kDoorWidth = 1.1f, kDoorHeight = 2.15f;
inline constexpr int kCoralDoor = 7;  // of the doors' palette

struct GlassTones {
  std::string_view low = "#668B9B", high = "#BAE5F2";  // the sky lies in its upper half
};
void Pane(Shape& shape, const Vector2& low, const Vector2& high, float z);
void Window(Shape& shape, const Opening& opening, std::string_view frame, bool far);
void Shutters(Shape& shape, const Opening& opening, std::string_view color, bool far);

struct Masonry {
  std::array<std::string_view, 4> colors = {"#D9C4A8", "#CBB294", "#E6D6BE", "#BFA688"};
  float row = 0.25f, least = 0.38f, most = 0.7f;  // how high and how wide they are
};
inline constexpr Masonry kBricks{{"#D9775A", "#C9634A", "#E28A68", "#BF5C46"}, 0.2f, 0.4f, 0.44f};
// Round at their edges, in rows before a wall that begins there and looks out that way.
void LayStones(Shape& shape, const Vector3& from, const Vector3& along, float high, const Vector3& out,
               const Masonry& stones = {});
// All around a pillar.
void LayStones(Shape& shape, const Area& foot, float low, float high, const Masonry& stones = {});

enum class Post { Tapered, Round, Turned, Square };
void PorchPost(Shape& shape, const Vector3& foot, float height, Post kind, std::string_view color, bool far);
void Railing(Shape& shape, const Vector3& from, const Vector3& to, std::string_view color, bool far,
             float height = 0.9f);
void Steps(Shape& shape, const Vector3& topMiddle, float width, float drop,
           std::string_view color);  // down to +z
void AddParasol(Shape& shape, const Vector3& foot, float height, float wide, std::string_view color);

}  // namespace content
