#include "contentbuilder/art/StagingLayout.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Items.h"

namespace content {
namespace {

constexpr float kPlaster = 0.12f;  // from the room's edge to the wall's face

constexpr float kNarrow = 2;  // one looks across such a room
constexpr float kWide = 3.5f;

constexpr float kDiagonal = 45, kInCorner = 1.5f;  // so much of both walls takes what stands across a corner
constexpr float kAskew = 32;  // towards whoever looks into the room, who would see only an end of it

Ground Under(const Vector3& at, float turn, const Vector3& size) {
  if (const float away = std::abs(std::remainder(turn, 90.f)); away == kDiagonal || away == kAskew) {
    const float angle = engine::Radians(turn), along = std::abs(std::cos(angle)),
                across = std::abs(std::sin(angle)), x = (size.x * along + size.z * across) / 2,
                z = (size.x * across + size.z * along) / 2;
    return {at.x - x, at.x + x, at.z - z, at.z + z};
  }
  const bool across = std::lround(turn / 90) % 2 != 0;
  const float x = (across ? size.z : size.x) / 2, z = (across ? size.x : size.z) / 2;
  return {at.x - x, at.x + x, at.z - z, at.z + z};
}

class Room {
 public:
  Room(const RoomShell& shell, const Style& style)
      : half_(shell.half), deep_(shell.deep), style_(style), shell_(shell), taken_(shell.taken) {
    for (const Opening& window : shell.windows) middle_ += window.at / float(shell.windows.size());
    if (!shell.fires.empty()) KeepCornerFree();
    if (shell.kind != "KT") return;
    taken_.push_back({-9, 9, -9, -deep_ + kCounterDepth + 0.1f});
    taken_.push_back({-kIslandWidth / 2, kIslandWidth / 2, kIslandZ - 0.4f, kIslandZ + 0.4f});
  }

  void Place(const Item& item) {
    const Vector3 size = SizeOf(item);
    if (item.IsDecor()) return PlaceOn(item, size);
    if (item.place == "counter") return PlaceOnCounter(item, size);
    if (item.place == "hung") return Hang(item);
    if (item.place == "below") {
      const float turn = placed_.empty() ? 0 : placed_[0].turn;
      return Put(item, Inside(Below(), turn, size), turn);
    }
    if (item.place == "around") return PlaceAround(item, size);
    if (item.place == "middle") return PlaceInMiddle(item, size);
    if (item.place == "opposite" && corner_ != 0) return PutInCorner(item, size);
    constexpr float leaves = 0.85f;  // of a plant may hang over what stands beside it
    const Vector3 foot = item.place == "corner" ? size * leaves : size;
    for (bool allowed : {false, true}) {  // to hide a window or the fire
      for (const auto& [at, turn] : Spots(item.place, size)) {
        if (!allowed && (HidesWindow(at, turn, size) || HidesFire(at, size))) continue;
        if (TryPut(item, at, turn, foot)) return;
      }
    }
  }

  std::vector<Placed> placed_;

 private:
  Vector3 SizeOf(const Item& item) const { return ItemShape(item, style_).Extent().Size(); }

  bool TryPut(const Item& item, const Vector3& at, float turn, const Vector3& size) {
    const Ground ground = Under(at, turn, size);
    if (ground.left < -half_ - 0.01f || ground.right > half_ + 0.01f || ground.back < -deep_ - 0.01f ||
        ground.front > deep_ + 0.01f)
      return false;
    if (std::ranges::any_of(taken_, [&](const Ground& other) { return ground.Overlaps(other); }))
      return false;
    taken_.push_back(ground);
    Put(item, at, turn);
    return true;
  }

  // One beside the windows, best behind the fire: who looks into the room sees a television there.
  void KeepCornerFree() {
    for (const float side : {shell_.fires[0], -shell_.fires[0]}) {
      const float x = side * (half_ - kInCorner / 2);
      const Ground corner{x - kInCorner / 2, x + kInCorner / 2, -deep_, kInCorner - deep_};
      if (std::ranges::any_of(taken_, [&](const Ground& other) { return corner.Overlaps(other); })) continue;
      taken_.push_back(corner);
      corner_ = side;
      return;
    }
  }

  void PutInCorner(const Item& item, const Vector3& size) {
    const float reach = Under({}, kDiagonal, size).right + 0.02f;
    Put(item, {corner_ * (half_ - reach), 0, reach - deep_}, -corner_ * kDiagonal);
  }

  void Put(const Item& item, const Vector3& at, float turn, int belongsTo = -1) {
    placed_.push_back({&item, at, turn, belongsTo});
  }

  bool HidesWindow(const Vector3& at, float turn, const Vector3& size) const {
    const Ground ground = Under(at, turn, size);
    return size.y > 1.5f &&
           std::ranges::any_of(shell_.bright, [&](const Ground& other) { return ground.Overlaps(other); });
  }

  // Who looks into the room sees it past whatever stands in the corner before it.
  bool HidesFire(const Vector3& at, const Vector3& size) const {
    constexpr float reach = 1.4f;  // from the wall
    return size.y > 1 && at.z > 0 &&
           std::ranges::any_of(shell_.fires, [&](float side) { return half_ - at.x * side < reach; });
  }

  // The first piece of a room leads the others: they stand before it and beside it.
  Vector3 Led(float aside, float ahead) const {
    return placed_[0].at + engine::Quaternion::FromEuler({0, placed_[0].turn, 0}) * Vector3{aside, 0, ahead};
  }

  struct Spot {
    Vector3 at;
    float turn;
  };
  // Good places along the walls, best first.
  std::vector<Spot> Spots(const std::string& place, const Vector3& size) const {
    std::vector<Spot> spots;
    // Curtains hang behind the head of a bed.
    const bool isLeadingSofa = shell_.kind == "LR" && place == "wall";
    const float behindSofa = half_ > kWide ? 0.8f : 0.3f;  // so that the room is full, not just its wall
    const float gap = isLeadingSofa ? behindSofa : shell_.kind == "BDR" && place == "wall" ? 0.24f : 0.02f;
    const float back = -deep_ + size.z / 2 + gap, side = half_ - size.z / 2 - 0.02f,
                end = deep_ - size.x / 2 - 0.04f, corner = half_ - size.x / 2 - 0.05f;
    auto Along = [&](float from) {
      for (float step = 0; step < 2 * half_; step += 0.1f) {
        for (float sign : {1.f, -1.f}) spots.push_back({{from + sign * step, 0, back}, 0});
      }
    };
    auto AskewAtSide = [&](float sign) {
      const float turn = 180 + sign * (90 + kAskew);
      const Ground ground = Under({}, turn, size);
      for (float step = 0; step < deep_; step += 0.1f)
        spots.push_back(
            {{sign * (half_ - ground.right - 0.02f), 0, deep_ - ground.front - 0.04f - step}, turn});
    };
    auto AtSide = [&](float sign, float from) {
      for (float step = 0; step < 2 * end; step += 0.1f)
        spots.push_back({{sign * side, 0, from > 0 ? end - step : step - end}, sign > 0 ? 270.f : 90.f});
    };
    if (place == "beside" && !placed_.empty()) {
      const Vector3 first = SizeOf(*placed_[0].item);
      const float away = (first.x + size.x) / 2 + 0.05f, behind = (size.z - first.z) / 2;
      const float nearer = corner_ == 0 ? -shell_.seen : -corner_;  // away from a television
      for (float sign : {nearer, -nearer})
        for (float further : {0.f, 0.35f})  // past a fireplace
          if (further == 0 || shell_.kind == "LR")
            spots.push_back({Led(sign * away, behind - further), placed_[0].turn});
      std::ranges::stable_sort(spots, {}, [](const Spot& spot) { return std::round(spot.at.z); });
      if (shell_.kind == "LR" && placed_[0].turn != 0) spots.resize(2);  // one looks past it at the sofa
    }
    // Between a television in a corner and the door a bookcase needs its place too.
    const int arrangement = corner_ == 0 ? shell_.arrangement : 0;
    if (place == "wall" && placed_.empty() && arrangement == 1) {
      const float from = shell_.kind == "BDR" ? -0.1f : 0;  // a dresser stands before it
      for (float step = 0; step < end; step += 0.1f)
        for (float sign : {1.f, -1.f})
          spots.push_back({{shell_.seen * side, 0, from + sign * step}, 180 + 90 * shell_.seen});
    }
    if (place == "wall" && placed_.empty() && arrangement == 2) Along(-shell_.seen * corner);
    // Who sits along one wall looks at the next.
    if (place == "opposite" && shell_.arrangement == 1 && !placed_.empty() && placed_[0].turn != 0)
      Along(-shell_.seen * corner);
    // In a small bedroom the wardrobe needs its place beside the bed.
    const bool isTight = shell_.kind == "BDR" && half_ < 2.5f && placed_.empty();
    if (place == "wall" || place == "beside") Along(isTight ? middle_ - 0.25f * shell_.seen : middle_);
    if (place == "corner") {
      const float far = deep_ - size.z / 2 - 0.05f;
      auto AtBothSides = [&](float z) {
        for (float x : {-shell_.seen, shell_.seen})
          spots.push_back({{x * corner, 0, z}, z > 0 ? 180.f : 0.f});
      };
      AtBothSides(-far);
      // Away from the lamps beside a bed below the windows, but not as near as the corners before it.
      const float from = shell_.arrangement == 0 ? 1.2f : 0;
      for (float z = from; shell_.half > kNarrow && shell_.arrangement != 1 && z < far; z += 0.1f)
        AtBothSides(z);
      AtBothSides(far);
      for (float step = 0; step < 2 * corner; step += 0.05f) spots.push_back({{corner - step, 0, back}, 0});
    }
    if (shell_.kind == "BDR" && place == "opposite")
      for (const float sign : {shell_.seen, -shell_.seen}) AskewAtSide(sign);
    // Beside the window one sees its doors.
    if (shell_.kind == "BDR" && place == "side")
      for (const float sign : {shell_.seen, -shell_.seen})
        for (float step = 0; step < corner; step += 0.05f)
          spots.push_back({{sign * (corner + 0.03f - step), 0, back}, 0});
    // Where one sees the books, not just an end of their case.
    if (place == "side" && shell_.kind == "LR") Along(middle_);
    // A television would hide the fire.
    const bool isAcross = place == "opposite" && !shell_.fires.empty();
    const float from = place == "opposite" ? 1.f : -1.f, first = isAcross ? -shell_.seen : shell_.seen;
    auto IntoTheRoom = [&] {
      for (float step = 0; step < deep_; step += 0.1f) spots.push_back({{0, 0, back + step}, 0});
    };
    if (isLeadingSofa) IntoTheRoom();  // one sees it from its front
    for (float sign : {first, -first}) AtSide(sign, from);
    const bool isSofa = place == "wall" && shell_.kind == "LR";  // nobody wants to see its back
    for (float step = 0; !isSofa && step < 2 * corner; step += 0.1f)
      spots.push_back({{corner - step, 0, deep_ - size.z / 2 - 0.02f}, 180});
    IntoTheRoom();
    return spots;
  }

  // Moved away from walls that it would go through.
  Vector3 Inside(const Vector3& at, float turn, const Vector3& size) const {
    const Ground ground = Under({}, turn, size);
    const float x = std::max(half_ - ground.right, 0.f), z = std::max(deep_ - ground.front, 0.f);
    return {std::clamp(at.x, -x, x), at.y, std::clamp(at.z, -z, z)};
  }

  // A rug reaches below the table, or out from under the bed.
  Vector3 Below() const {
    for (const Placed& piece : placed_)
      if (piece.item->place == "middle") {
        const float ahead = shell_.kind == "LR" ? 0.4f : 0;  // it fills the front of the floor
        return {piece.at.x, 0, piece.at.z + ahead};
      }
    if (shell_.kind == "HALLWAY") return {shell_.hasStair ? 0.65f : 0, 0, shell_.hasStair ? -0.4f : 0.3f};
    if (placed_.empty()) return {};
    return Led(0, SizeOf(*placed_[0].item).z * 0.42f);
  }

  void PlaceInMiddle(const Item& item, const Vector3& size) {
    const bool isLed = !placed_.empty() && placed_[0].item->place == "wall";
    const float away = isLed ? (SizeOf(*placed_[0].item).z + size.z) / 2 + 0.35f : 0,
                first = isLed                     ? placed_[0].turn
                        : shell_.arrangement == 1 ? 90.f
                                                  : 0.f;
    // In a laundry it would stand in everybody's way, and view.
    if (shell_.kind == "LD" && TryPut(item, {-0.85f * shell_.seen, 0, 1.35f}, 90, size)) return;
    for (float aside : {0.f, -0.2f, 0.2f, -0.4f}) {
      for (float step : {0.f, 0.15f, 0.3f, -0.2f, 0.5f, -0.4f, 0.8f, -0.8f, 1.2f}) {
        for (float turn : {first, first + 90})
          if (TryPut(item, isLed ? Led(aside, away + step) : Vector3{aside, 0, step}, turn, size)) return;
      }
    }
  }

  // Turned towards the table, and a little towards whoever looks at the sofa. With ease, it also leaves the
  // way in free and some air to its neighbours, as other styles are wider.
  bool PlaceBeside(const Placed& table, const Item& item, const Vector3& size, bool withEase,
                   const std::vector<float>& sides) {
    const Vector3 half = SizeOf(*table.item) * 0.5f;
    const float ahead = withEase ? 0.3f : 0.1f;
    constexpr float kOpen = 24;
    for (float side : sides) {
      const float turn = table.turn + side, reach = (side == 0 ? half.x : half.z) + size.z / 2;
      const engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
      for (float step : {0.3f, 0.2f, 0.45f, 0.1f}) {
        for (float sign : {-1.f, 1.f}) {
          const Vector3 at = table.at + around * Vector3{sign * (reach + step), 0, ahead};
          const float open = side == 0 ? kOpen : 0, facing = turn + (sign > 0 ? 270 + open : 90 - open);
          if (withEase && !HasEase(at, facing, size)) continue;
          if (TryPut(item, at, facing, size)) return true;
        }
      }
    }
    return false;
  }

  bool HasEase(const Vector3& at, float turn, const Vector3& size) const {
    constexpr float air = 0.15f;
    const Ground ground = Under(at, turn, size + Vector3{2 * air, 0, 2 * air});
    auto Overlaps = [&](const Ground& other) { return ground.Overlaps(other); };
    return std::ranges::none_of(taken_, Overlaps) && std::ranges::none_of(shell_.ways, Overlaps);
  }

  void PlaceAround(const Item& item, const Vector3& size) {
    auto table = std::ranges::find_if(placed_, [](const Placed& p) { return p.item->place == "middle"; });
    if (table == placed_.end()) {  // at the island
      TryPut(item, {0, 0, kIslandZ + 0.45f + size.z / 2}, 180, size);
      return;
    }
    const Placed middle = *table;
    const Vector3 half = SizeOf(*middle.item) * 0.5f;
    const engine::Quaternion turned = engine::Quaternion::FromEuler({0, middle.turn, 0});
    if (item.count == 1) {
      // Nobody wants to see its back.
      for (bool withEase : {true, false})
        if (PlaceBeside(middle, item, size, withEase, {0})) return;
      for (const float side : shell_.fires) {
        constexpr float turn = 60;
        const Vector3 at{side * (half_ - size.x / 2 - 0.1f), 0, 1.1f + size.x / 2};
        if (TryPut(item, at, side > 0 ? -turn : turn, size)) return;
      }
      for (bool withEase : {true, false})
        if (PlaceBeside(middle, item, size, withEase, {90, 270})) return;
      return;
    }
    // Two on each long side, their seats half below the table.
    for (int i = 0; i < item.count; ++i) {
      const float sign = i % 2 ? 1.f : -1.f, share = item.count <= 2 ? 0 : (i / 2 ? 0.5f : -0.5f);
      Put(item, middle.at + turned * Vector3{share * half.x, 0, sign * (half.z + size.z * 0.22f)},
          middle.turn + (sign > 0 ? 180 : 0));
    }
  }

  void PlaceOn(const Item& item, const Vector3& size) {
    auto base = std::ranges::find_if(placed_.rbegin(), placed_.rend(), [](const Placed& p) {
      return p.belongsTo < 0 && p.item->place != "around";
    });
    if (base == placed_.rend()) return;
    const int number = int(placed_.rend() - base) - 1;
    const Placed on = *base;
    const Vector3 below = SizeOf(*on.item);
    const engine::Quaternion turned = engine::Quaternion::FromEuler({0, on.turn, 0});
    for (int i = 0; i < item.count; ++i) {
      Vector3 at{0, below.y, 0};
      float turn = on.turn;
      if (item.count > 1) {
        const float sign = i % 2 ? 1.f : -1.f;
        at.x = (i / 2 ? 0.25f : -0.25f) * below.x;
        at.z = sign * (below.z / 2 - size.z / 2 - 0.04f);
        turn += sign > 0 ? 0 : 180;
      }
      Put(item, on.at + turned * at, turn, number);
    }
  }

  void PlaceOnCounter(const Item& item, const Vector3& size) {
    const float left = -half_ + 0.2f + size.x / 2, wall = -roomDepth / 2 + 0.1f;
    // The sink lies in the middle of the counter.
    const float sink = (-half_ + half_ - applianceWidth) / 2;
    for (float x = left; x < half_ - applianceWidth - size.x / 2; x += 0.05f) {
      const Ground ground{x - size.x / 2 - 0.04f, x + size.x / 2 + 0.04f, -19, -18};
      if (std::abs(x - sink) < 0.36f + size.x / 2) continue;
      if (std::ranges::any_of(taken_, [&](const Ground& other) { return ground.Overlaps(other); })) continue;
      taken_.push_back(ground);
      return Put(item, {x, kCounterHeight, wall + 0.1f + size.z / 2}, 0);
    }
  }

  // At the wall that one looks at, clear of its door or window.
  void Hang(const Item& item) {
    const auto hung = std::ranges::count_if(placed_, [](const Placed& p) { return p.item->place == "hung"; });
    const float low = ItemShape(item, style_).Extent().min.y;
    const bool isNear = hung % 2 || shell_.kind == "BTH";  // at the other end is the shower
    Put(item, {shell_.seen * half_, 1.7f + (low < -0.5f ? 0.15f : 0), isNear ? 1.95f : -1.95f},
        180 + 90 * shell_.seen);
  }

  float half_, deep_, middle_ = 0;
  float corner_ = 0;  // the side of the one that is kept free
  const Style& style_;
  const RoomShell& shell_;
  std::vector<Ground> taken_;
};

}  // namespace

RoomShell ShellOf(const Lists& lists, const PlanRoom& room) {
  RoomShell shell{.kind = room.kind,
                  .seen = SeenSideOf(room),
                  .arrangement = room.arrangement,
                  .half = float(room.width) / 2 - kPlaster,
                  .deep = roomDepth / 2 - kPlaster};
  const float sign = room.front ? -1 : 1;
  auto Around = [](const Vector3& at, float along, float reach, bool side) {
    const float x = side ? reach : along, z = side ? along : reach;
    return Ground{at.x - x, at.x + x, at.z - z, at.z + z};
  };
  for (const Plan& plan : lists.plans) {
    for (int number = 1; number <= int(plan.rooms.size()); ++number) {
      const PlanRoom& other = plan.rooms[size_t(number - 1)];
      if (other.kind != room.kind || other.width != room.width || other.front != room.front ||
          other.arrangement != room.arrangement || other.isTurned != room.isTurned)
        continue;
      const Vector3 middle = PlaceOf(plan, number, {.name = "Staging"}).position;
      auto Own = [&](const Vector3& at) {
        return Vector3{(at.x - middle.x) * sign, 0, (at.z - middle.z) * sign};
      };
      shell.windows.clear();
      for (const WallPiece& wall : Walls(plan)) {
        if (wall.ahead != number && wall.behind != number) continue;
        const Vector3 at = Own(wall.position);
        const bool side = wall.turn == 90;
        if (wall.kind == WallPiece::Kind::Door) {
          shell.taken.push_back(Around(at, 0.62f, 0.85f, side));
          shell.ways.push_back(Around(at, 0.62f, 2.2f, side));
        }
        if (wall.kind != WallPiece::Kind::Window) continue;
        for (Opening window : WindowsIn(wall.length)) {
          const Vector3 away = side ? Vector3{0, 0, window.at} : Vector3{window.at, 0, 0};
          shell.bright.push_back(Around(at + away, window.width / 2 + 0.1f, 0.9f, side));
          window.at += at.x;
          if (!side) shell.windows.push_back(window);
        }
      }
      for (const FurnitureSet& set : lists.Room(room.kind).sets) {
        if (set.name == "Fireplace")
          shell.fires.push_back(std::copysign(1.f, Own(PlaceOf(plan, number, set).position).x));
        if (set.name == "Plumbing" || set.name == "Fireplace")
          shell.taken.push_back(Around(Own(PlaceOf(plan, number, set).position),
                                       set.name == "Plumbing" ? 9 : 1.05f, 1.05f, true));
      }
      if (!FloorTile(plan, other).ends_with("Open")) continue;
      shell.hasStair = true;
      shell.taken.push_back({-1.5f, 0, -1.5f, 2});
    }
  }
  return shell;
}

Ground GroundBelow(const Placed& piece, const Style& style) {
  return Under(piece.at, piece.turn, ItemShape(*piece.item, style).Extent().Size());
}

std::vector<Placed> Furnish(const std::vector<const Item*>& items, const RoomShell& shell,
                            const Style& style) {
  Room room(shell, style);
  for (const Item* item : items) room.Place(*item);
  auto IsPlaced = [&](const Item* item) {
    return std::ranges::find(room.placed_, item, &Placed::item) != room.placed_.end();
  };
  if (shell.arrangement == 0 || std::ranges::all_of(items, IsPlaced)) return std::move(room.placed_);
  RoomShell usual = shell;
  usual.arrangement = 0;
  return Furnish(items, usual, style);
}

}  // namespace content
