#include "contentbuilder/art/rooms/StagingLayout.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Items.h"

namespace content::rooms {
namespace {

constexpr float kDiagonal = 45, kInCorner = 1.5f;  // so much of both walls takes what stands across a corner
constexpr float kAskew = 32;  // towards whoever looks into the room, who would see only an end of it

Area Under(const Vector3& at, float turn, const Vector3& size) {
  if (const float away = std::abs(std::remainder(turn, 90.f)); away == kDiagonal || away == kAskew) {
    const float angle = engine::Radians(turn), along = std::abs(std::cos(angle)),
                across = std::abs(std::sin(angle));
    return AreaAround(at, (size.x * along + size.z * across) / 2, (size.x * across + size.z * along) / 2);
  }
  const bool isAcross = std::lround(turn / 90) % 2 != 0;
  return isAcross ? AreaAround(at, size.z / 2, size.x / 2) : AreaAround(at, size.x / 2, size.z / 2);
}

struct Spot {
  Vector3 at;
  float turn;
};

// Places for something of a size along the walls of a room, the best first.
class Spots {
 public:
  Spots(const furniture::RoomShell& shell, const Vector3& size, float gap)
      : half_(shell.half), deep_(shell.deep), size_(size), back_(-shell.deep + size.z / 2 + gap) {}

  // So far from the middle that it stands in a corner.
  float Corner() const { return half_ - size_.x / 2 - 0.05f; }

  void Add(const Vector3& at, float turn) { all.push_back({at, turn}); }
  // To both sides from there, at the outer wall.
  void AlongOuterWall(float from) {
    for (float step = 0; step < 2 * half_; step += 0.1f)
      for (float sign : {1.f, -1.f}) Add({from + sign * step, 0, back_}, 0);
  }
  void FromCorner(float side, float reach, float nearer = 0) {
    for (float step = 0; step < reach; step += 0.05f) Add({side * (Corner() + nearer - step), 0, back_}, 0);
  }
  void AlongSide(float side, bool isFromFront) {
    const float end = End();
    for (float step = 0; step < 2 * end; step += 0.1f)
      Add({side * Beside(), 0, isFromFront ? end - step : step - end}, side > 0 ? 270.f : 90.f);
  }
  // To both sides from there.
  void AlongSideFrom(float side, float from) {
    for (float step = 0; step < End(); step += 0.1f)
      for (float sign : {1.f, -1.f}) Add({side * Beside(), 0, from + sign * step}, furniture::TurnAt(side));
  }
  void AskewAtSide(float side) {
    const float turn = 180 + side * (90 + kAskew);
    const Area area = Under({}, turn, size_);
    for (float step = 0; step < deep_; step += 0.1f)
      Add({side * (half_ - area.right - 0.02f), 0, deep_ - area.front - 0.04f - step}, turn);
  }
  void AlongFront() {
    for (float step = 0; step < 2 * Corner(); step += 0.1f)
      Add({Corner() - step, 0, deep_ - size_.z / 2 - 0.02f}, 180);
  }
  void IntoTheRoom() {
    for (float step = 0; step < deep_; step += 0.1f) Add({0, 0, back_ + step}, 0);
  }

  std::vector<Spot> all;

 private:
  float Beside() const { return half_ - size_.z / 2 - 0.02f; }
  float End() const { return deep_ - size_.x / 2 - 0.04f; }

  const float half_, deep_;
  const Vector3 size_;
  const float back_;
};

class Room {
 public:
  Room(const furniture::RoomShell& shell, const Style& style)
      : half_(shell.half), deep_(shell.deep), style_(style), shell_(shell), taken_(shell.taken) {
    for (const Opening& window : shell.windows) middle_ += window.at / float(shell.windows.size());
    if (!shell.fires.empty()) KeepCornerFree();
    if (shell.kind != "KT") return;
    taken_.push_back({-9, -9, 9, -deep_ + furniture::kCounterDepth + 0.1f});
    taken_.push_back(AreaAround({0, 0, furniture::kIslandZ}, furniture::kIslandWidth / 2, 0.4f));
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
    const std::vector<Spot> spots = SpotsFor(item.place, size);
    // Better before a window than before the pillows of a bed that stands at a side.
    const bool isBesideBed =
        shell_.kind == "BDR" && item.place == "opposite" && !placed_.empty() && placed_[0].turn != 0;
    for (bool allowed : {false, true}) {  // to hide a window or the fire
      for (const auto& [at, turn] : spots) {
        if (!allowed && !isBesideBed && (HidesWindow(at, turn, size) || HidesFire(at, size))) continue;
        if (TryPut(item, at, turn, foot)) return;
      }
    }
  }

  bool Has(const Item* item) const {
    return std::ranges::find(placed_, item, &Placed::item) != placed_.end();
  }
  std::vector<Placed> TakeAll() { return std::move(placed_); }

 private:
  Vector3 SizeOf(const Item& item) const { return furniture::ItemShape(item, style_).Extent().Size(); }

  bool TryPut(const Item& item, const Vector3& at, float turn, const Vector3& size) {
    const Area area = Under(at, turn, size);
    if (area.left < -half_ - 0.01f || area.right > half_ + 0.01f || area.back < -deep_ - 0.01f ||
        area.front > deep_ + 0.01f || area.Overlaps(taken_))
      return false;
    taken_.push_back(area);
    Put(item, at, turn);
    return true;
  }

  // One beside the windows, best behind the fire: who looks into the room sees a television there.
  void KeepCornerFree() {
    for (const float side : {shell_.fires[0], -shell_.fires[0]}) {
      const float x = side * (half_ - kInCorner / 2);
      const Area corner{x - kInCorner / 2, -deep_, x + kInCorner / 2, kInCorner - deep_};
      if (corner.Overlaps(taken_)) continue;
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
    return size.y > 1.5f && Under(at, turn, size).Overlaps(shell_.bright);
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

  // How far away from the outer wall.
  float GapBehind(const std::string& place) const {
    if (place == "wall" && shell_.kind == "LR")
      return shell_.IsWide() ? 0.8f : 0.3f;  // so that the room is full, not just its wall
    return place == "wall" && shell_.kind == "BDR" ? 0.24f : 0.02f;  // curtains hang behind the head of a bed
  }

  std::vector<Spot> SpotsFor(const std::string& place, const Vector3& size) const {
    Spots spots(shell_, size, GapBehind(place));
    const bool isSofa = place == "wall" && shell_.kind == "LR", isOpposite = place == "opposite";
    if (place == "wall") AddAtWall(spots);
    if (place == "beside") AddBeside(spots, size);
    if (place == "corner") AddInCorner(spots, size);
    if (place == "side") AddAtSide(spots);
    if (isOpposite) AddOpposite(spots);
    if (isSofa) spots.IntoTheRoom();                            // one sees it from its front
    const bool isAcross = isOpposite && !shell_.fires.empty();  // a television would hide the fire
    const float first = isAcross ? -shell_.seen : shell_.seen;
    for (float side : {first, -first}) spots.AlongSide(side, isOpposite);
    if (!isSofa) spots.AlongFront();  // nobody wants to see its back
    spots.IntoTheRoom();
    return std::move(spots.all);
  }

  void AddAtWall(Spots& spots) const {
    // Between a television in a corner and the door a bookcase needs its place too.
    const int arrangement = corner_ == 0 && placed_.empty() ? shell_.arrangement : 0;
    const bool isBed = shell_.kind == "BDR";
    if (arrangement == 1) spots.AlongSideFrom(shell_.seen, isBed ? -0.1f : 0);  // a dresser stands before it
    if (arrangement == 2) spots.AlongOuterWall(-shell_.seen * spots.Corner());
    // In a small bedroom the wardrobe needs its place beside the bed.
    const bool isTight = isBed && half_ < 2.5f && placed_.empty();
    spots.AlongOuterWall(isTight ? middle_ - 0.25f * shell_.seen : middle_);
  }

  void AddBeside(Spots& spots, const Vector3& size) const {
    if (!placed_.empty()) {
      const Vector3 first = SizeOf(*placed_[0].item);
      const float away = (first.x + size.x) / 2 + 0.05f, behind = (size.z - first.z) / 2;
      const float nearer = corner_ == 0 ? -shell_.seen : -corner_;  // away from a television
      for (float sign : {nearer, -nearer})
        for (float further : {0.f, 0.35f})  // past a fireplace
          if (further == 0 || shell_.kind == "LR")
            spots.Add(Led(sign * away, behind - further), placed_[0].turn);
      std::ranges::stable_sort(spots.all, {}, [](const Spot& spot) { return std::round(spot.at.z); });
      if (shell_.kind == "LR" && placed_[0].turn != 0) spots.all.resize(2);  // one looks past it at the sofa
    }
    spots.AlongOuterWall(middle_);
  }

  void AddInCorner(Spots& spots, const Vector3& size) const {
    const float far = deep_ - size.z / 2 - 0.05f;
    auto AtBothSides = [&](float z) {
      for (float x : {-shell_.seen, shell_.seen}) spots.Add({x * spots.Corner(), 0, z}, z > 0 ? 180.f : 0.f);
    };
    AtBothSides(-far);
    // Away from the lamps beside a bed below the windows, but not as near as the corners before it.
    const float from = shell_.arrangement == 0 ? 1.2f : 0;
    for (float z = from; !shell_.IsNarrow() && shell_.arrangement != 1 && z < far; z += 0.1f) AtBothSides(z);
    AtBothSides(far);
    spots.FromCorner(1, 2 * spots.Corner());
  }

  void AddAtSide(Spots& spots) const {
    if (shell_.kind == "BDR")  // beside the window one sees its doors
      for (const float side : {shell_.seen, -shell_.seen}) spots.FromCorner(side, spots.Corner(), 0.03f);
    // Where one sees the books, not just an end of their case.
    if (shell_.kind == "LR") spots.AlongOuterWall(middle_);
  }

  void AddOpposite(Spots& spots) const {
    // Who sits along one wall looks at the next.
    if (shell_.arrangement == 1 && !placed_.empty() && placed_[0].turn != 0)
      spots.AlongOuterWall(-shell_.seen * spots.Corner());
    if (shell_.kind == "BDR")
      for (const float side : {shell_.seen, -shell_.seen}) spots.AskewAtSide(side);
  }

  // Moved away from walls that it would go through.
  Vector3 Inside(const Vector3& at, float turn, const Vector3& size) const {
    const Area area = Under({}, turn, size);
    const float x = std::max(half_ - area.right, 0.f), z = std::max(deep_ - area.front, 0.f);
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
    const Area area = Under(at, turn, size + Vector3{2 * air, 0, 2 * air});
    return !area.Overlaps(taken_) && !area.Overlaps(shell_.ways);
  }

  void PlaceAround(const Item& item, const Vector3& size) {
    auto table = std::ranges::find_if(placed_, [](const Placed& p) { return p.item->place == "middle"; });
    if (table == placed_.end())  // at the island
      TryPut(item, {0, 0, furniture::kIslandZ + 0.45f + size.z / 2}, 180, size);
    else if (item.count == 1)
      PlaceArmchair(Placed(*table), item, size);
    else
      PlaceChairs(Placed(*table), item, size);
  }

  // Nobody wants to see its back.
  void PlaceArmchair(const Placed& table, const Item& item, const Vector3& size) {
    for (bool withEase : {true, false})
      if (PlaceBeside(table, item, size, withEase, {0})) return;
    for (const float side : shell_.fires) {
      constexpr float turn = 60;
      const Vector3 at{side * (half_ - size.x / 2 - 0.1f), 0, 1.1f + size.x / 2};
      if (TryPut(item, at, side > 0 ? -turn : turn, size)) return;
    }
    for (bool withEase : {true, false})
      if (PlaceBeside(table, item, size, withEase, {90, 270})) return;
  }

  // Two on each long side, their seats half below the table.
  void PlaceChairs(const Placed& table, const Item& item, const Vector3& size) {
    const Vector3 half = SizeOf(*table.item) * 0.5f;
    const engine::Quaternion turned = engine::Quaternion::FromEuler({0, table.turn, 0});
    for (int i = 0; i < item.count; ++i) {
      const float sign = i % 2 ? 1.f : -1.f, share = item.count <= 2 ? 0 : (i / 2 ? 0.5f : -0.5f);
      Put(item, table.at + turned * Vector3{share * half.x, 0, sign * (half.z + size.z * 0.22f)},
          table.turn + (sign > 0 ? 180 : 0));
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
    constexpr float sink = -applianceWidth / 2;  // in the middle of the counter
    for (float x = left; x < half_ - applianceWidth - size.x / 2; x += 0.05f) {
      const Area area{x - size.x / 2 - 0.04f, -19, x + size.x / 2 + 0.04f, -18};  // beside the floor
      if (std::abs(x - sink) < 0.36f + size.x / 2 || area.Overlaps(taken_)) continue;
      taken_.push_back(area);
      return Put(item, {x, furniture::kCounterHeight, wall + 0.1f + size.z / 2}, 0);
    }
  }

  // At the wall that one looks at, clear of its door or window.
  void Hang(const Item& item) {
    const auto hung = std::ranges::count_if(placed_, [](const Placed& p) { return p.item->place == "hung"; });
    const float low = furniture::ItemShape(item, style_).Extent().min.y;
    const bool isNear = hung % 2 || shell_.kind == "BTH";  // at the other end is the shower
    Put(item, {shell_.seen * half_, 1.7f + (low < -0.5f ? 0.15f : 0), isNear ? 1.95f : -1.95f},
        furniture::TurnAt(shell_.seen));
  }

  float half_, deep_, middle_ = 0;
  float corner_ = 0;  // the side of the one that is kept free
  const Style& style_;
  const furniture::RoomShell& shell_;
  std::vector<Area> taken_;
  std::vector<Placed> placed_;
};

}  // namespace

Area GroundBelow(const Placed& piece, const Style& style) {
  return Under(piece.at, piece.turn, furniture::ItemShape(*piece.item, style).Extent().Size());
}

std::vector<Placed> Furnish(const std::vector<const Item*>& items, const furniture::RoomShell& shell,
                            const Style& style) {
  Room room(shell, style);
  for (const Item* item : items) room.Place(*item);
  const bool isWhole = std::ranges::all_of(items, [&](const Item* item) { return room.Has(item); });
  if (isWhole || shell.arrangement == 0) return room.TakeAll();
  furniture::RoomShell usual = shell;
  usual.arrangement = 0;
  return Furnish(items, usual, style);
}

}  // namespace content::rooms
