/*
 * Hands out places on the floor of a room, as rectangles that must not overlap. The constructor
 * notes what the furniture covers, and each place that is found joins what is taken, so the order
 * of calls decides who gets the better one; whatever is to be kept free has to be noted before
 * anything is placed. Most searches try places in a fixed order and take the first that is free,
 * while Open compares the whole floor. The room is only referred to and has to outlive this
 * object.
 */
#include "contentbuilder/art/rooms/FreeFloor.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Items.h"

namespace content::rooms {
namespace {

constexpr float kStep = 0.1f;

// One sees the lamp, the television and the wardrobe's doors.
struct Seen {
  // A piece has to match both; then its area grows by deep towards the front, so that nothing
  // stands before it.
  std::string_view kind, place;
  float deep;
};
constexpr std::array<Seen, 3> kSeen = {
    {{"LR", "beside", 1}, {"LR", "opposite", 1.3f}, {"BDR", "side", 1.2f}}};

}  // namespace

FreeFloor::FreeFloor(const furniture::RoomShell& shell, const std::vector<Placed>& placed, const Style& style)
    : FreeFloor(shell) {
  for (const Placed& piece : placed) {
    // Stands with another piece and needs no floor of its own.
    if (piece.belongsTo >= 0) continue;
    const std::string& place = piece.item->place;
    Area area = GroundBelow(piece, style);
    for (const Seen& seen : kSeen)
      if (shell.kind == seen.kind && place == seen.place) area.front += seen.deep;
    (place == "below" ? rugs_ : place == "hung" ? hung_ : taken_).push_back(area);
  }
  // Counter and island of a kitchen are not among the placed pieces. The 9 just means the whole
  // width.
  if (shell.kind != "KT") return;
  taken_.push_back({-9, -9, 9, -shell.deep + furniture::kCounterDepth});
  taken_.push_back({-furniture::kIslandWidth / 2, furniture::kIslandBack, furniture::kIslandWidth / 2,
                    furniture::kIslandFront});
}

std::optional<Vector3> FreeFloor::Open(float radius, float apart, float onRugs) {
  constexpr float way = 0.05f;
  // The thing may reach onto rugs by onRugs. It needs 0.05 more than its radius, but apart is not
  // asked for, only kept free afterwards: a radius of 0.4 needs 0.45, and with 0.3 apart it takes
  // 0.7 to each side.
  const auto [best, widest] = Widest(onRugs);
  if (widest < radius + way) return std::nullopt;
  taken_.push_back(AreaAround(best, radius + apart, radius + apart));
  return best;
}

std::optional<Vector3> FreeFloor::Corner(float radius) {
  // Corners at the back come first, and of each pair the one on the seen side.
  for (const float z : {-1.f, 1.f})
    for (const float x : {shell_.seen, -shell_.seen})
      if (const Vector3 at{x * (shell_.half - radius), 0, z * (shell_.deep - radius)}; Take(at, radius))
        return at;
  return std::nullopt;
}

std::optional<Vector3> FreeFloor::FarBack(float radius) {
  constexpr float nearest = 0.9f;
  for (float z = radius - shell_.deep; z <= shell_.deep - radius; z += kStep)
    for (float side : {shell_.seen, -shell_.seen}) {
      // Only the seen side of a room without fires is searched up to the front; elsewhere it ends
      // at 0.9.
      if ((side != shell_.seen || !shell_.fires.empty()) && z > nearest) continue;
      const Vector3 at{side * (shell_.half - radius), 0, z};
      const Area area = AreaAround(at, radius, radius);
      // Take comes last, as it notes the area at once; a place refused for another reason must not
      // stay taken.
      if (!area.Overlaps(shell_.bright) && !area.Overlaps(hung_) && Take(area)) return at;
    }
  return std::nullopt;
}

std::optional<Vector3> FreeFloor::ForSomebody() {
  constexpr float shoulders = 0.42f, middle = 0.75f;
  // Goes from the walls towards the middle, but no closer to it than 0.75. In a room with a half
  // of 1.5 only 0.66 is left, and that is tried alone.
  const float widest = shell_.half - 2 * shoulders;
  for (float z = shell_.deep - 2 * shoulders; z > -shell_.deep; z -= kStep)
    for (float x = widest; x >= std::min(middle, widest); x -= kStep)
      for (float side : {-shell_.seen, shell_.seen})
        if (const Vector3 at{side * x, 0, z}; Take(at, shoulders)) return at;
  return std::nullopt;
}

bool FreeFloor::Take(const Vector3& at, float radius) {
  return Take(AreaAround(at, radius, radius));
}

bool FreeFloor::Take(const Area& area) {
  if (area.Overlaps(taken_)) return false;
  taken_.push_back(area);
  return true;
}

bool FreeFloor::InTheOpen(Shape& all, const Shape& thing, float radius, float apart) {
  const std::optional<Vector3> place = Open(radius, apart);
  if (place) all.Add(thing, *place);
  return place.has_value();
}

void FreeFloor::InCorner(Shape& all, const Shape& thing, float radius) {
  if (const std::optional<Vector3> place = Corner(radius)) all.Add(thing, *place);
}

bool FreeFloor::Exactly(Shape& all, const Shape& thing, const Vector3& at, float radius) {
  const bool isFree = Take(at, radius);
  if (isFree) all.Add(thing, at);
  return isFree;
}

std::optional<float> FreeFloor::AtWall(Shape& all, const Shape& thing, float side) {
  // It will be turned, so its depth counts across the room and its width along the wall.
  const Vector3 half = thing.Extent().Size() * 0.5f;
  const float x = side * (shell_.half - half.z);
  for (float z = shell_.deep - half.x - kStep; z > half.x - shell_.deep; z -= kStep) {
    if (!Take(AreaAround({x, 0, z}, half.z, half.x))) continue;
    Shape shaded = thing;
    FootShade(shaded, {}, std::min(2 * half.x, 1.f), std::min(2 * half.z, 0.5f));
    all.Add(shaded, {x, 0, z}, furniture::TurnAt(side));
    return z;
  }
  return std::nullopt;
}

void FreeFloor::AtFoot(Shape& all, const Shape& thing, const Placed& bed, const Style& style) {
  constexpr float gap = 0.14f;
  const engine::Quaternion turned = engine::Quaternion::FromEuler({0, bed.turn, 0});
  // Turning may make these negative, hence std::abs below. They are the true extents for quarter
  // turns.
  const Vector3 size = thing.Extent().Size(), half = turned * size * 0.5f;
  // From middle to middle: a bed 2 long and a thing 0.5 deep are 1 + 0.25 + 0.14 = 1.39 apart.
  const float away = (furniture::ItemShape(*bed.item, style).Extent().Size().z + size.z) / 2 + gap,
              x = std::abs(half.x), z = std::abs(half.z);
  const Vector3 at = bed.at + turned * Vector3{0, 0, away};
  const bool isInside = std::abs(at.x) + x <= shell_.half && std::abs(at.z) + z <= shell_.deep;
  if (isInside && Take(AreaAround(at, x, z))) all.Add(thing, at, bed.turn);
}

void FreeFloor::KeepFreeBefore(const Placed& piece) {
  constexpr float wide = 0.95f;
  taken_.push_back({piece.at.x - wide, piece.at.z, piece.at.x + wide, shell_.deep});
}

void FreeFloor::KeepKitchenClear() {
  taken_.push_back({-9, -shell_.deep, 9, furniture::kIslandZ});
}

void FreeFloor::KeepViewClear() {
  taken_.push_back({-1.2f, -0.6f, 1.2f, shell_.deep});
}

std::pair<Vector3, float> FreeFloor::Widest(float onRugs) const {
  // A copy, since the rugs count only for this search.
  std::vector<Area> taken = taken_;
  for (const Area& rug : rugs_) taken.push_back(rug.Grown(-onRugs));
  Vector3 best;
  float widest = 0;
  for (float x = -shell_.half; x < shell_.half; x += kStep)
    for (float z = -shell_.deep; z < shell_.deep; z += kStep) {
      float reach = std::min(shell_.half - std::abs(x), shell_.deep - std::abs(z));
      // Distance to the nearest point of each rectangle, and 0 within it: 0.3 beside and 0.4
      // behind a corner makes 0.5. With no free place widest stays 0, which Open turns down.
      for (const Area& other : taken)
        reach = std::min(reach, std::hypot(std::max({other.left - x, x - other.right, 0.f}),
                                           std::max({other.back - z, z - other.front, 0.f})));
      if (reach > widest) widest = reach, best = {x, 0, z};
    }
  return {best, widest};
}

}  // namespace content::rooms
