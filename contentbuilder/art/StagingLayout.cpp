#include "contentbuilder/art/StagingLayout.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Items.h"

namespace content {
namespace {

constexpr float kWall = 0.12f;  // from the room's edge to the wall's face
constexpr float kGap = 0.06f;
constexpr float kDoorRoom = 0.8f;

struct Ground {
  float left, right, back, front;

  bool Overlaps(const Ground& o) const {
    return left < o.right && o.left < right && back < o.front && o.back < front;
  }
};

class Room {
 public:
  Room(const std::string& kind, int width, int look)
      : half_(float(width) / 2 - kWall), deep_(roomDepth / 2 - kWall), width_(width), look_(look) {
    // Doors can be in the middle of the inner wall and of the side walls.
    constexpr float way = 0.65f;
    taken_ = {{-way, way, deep_ - kDoorRoom, deep_ + 1}};
    for (float side : {-1.f, 1.f}) {
      float wall = side * half_, room = side * (half_ - kDoorRoom);
      taken_.push_back({std::min(wall, room), std::max(wall, room), -way, way});
    }
    // What skills bring stands at a side wall, at either of them.
    float along = kind == "BTH" ? 9 : kind == "LR" ? 1.05f : 0, away = kind == "BTH" ? 0.88f : 0.8f;
    for (float side : {-1.f, 1.f}) {
      float wall = side * (half_ + 1), room = side * (half_ - away);
      if (along > 0) taken_.push_back({std::min(wall, room), std::max(wall, room), -along, along});
    }
    if (kind != "KT") return;
    taken_.push_back({-9, 9, -9, -deep_ + kCounterDepth + 0.1f});
    taken_.push_back({-kIslandWidth / 2, kIslandWidth / 2, kIslandZ - 0.35f, kIslandZ + 0.35f});
  }

  void Place(const Item& item) {
    Vector3 size = SizeOf(item);
    if (item.IsDecor()) return PlaceOn(item, size);
    if (item.place == "counter") return PlaceOnCounter(item, size);
    if (item.place == "hung") return Hang(item);
    if (item.place == "below") return Put(item, {0, 0, MiddleOf(placed_.empty() ? -1 : 0)}, 0);
    if (item.place == "around") return PlaceAround(item, size);
    if (item.place == "middle") return PlaceInMiddle(item, size);
    for (const auto& [at, turn] : Spots(item.place, size)) {
      if (HidesWindow(at, size)) continue;
      if (TryPut(item, at, turn, size)) return;
    }
  }

  std::vector<Placed> placed_;

 private:
  Vector3 SizeOf(const Item& item) const { return ItemShape(item.Base(), look_).Extent().Size(); }

  static Ground Under(const Vector3& at, float turn, const Vector3& size) {
    bool across = std::lround(turn / 90) % 2 != 0;
    float x = (across ? size.z : size.x) / 2, z = (across ? size.x : size.z) / 2;
    return {at.x - x, at.x + x, at.z - z, at.z + z};
  }

  bool TryPut(const Item& item, const Vector3& at, float turn, const Vector3& size) {
    Ground ground = Under(at, turn, size);
    if (ground.left < -half_ - 0.01f || ground.right > half_ + 0.01f || ground.back < -deep_ - 0.01f ||
        ground.front > deep_ + 0.01f)
      return false;
    if (std::ranges::any_of(taken_, [&](const Ground& other) { return ground.Overlaps(other); }))
      return false;
    taken_.push_back(ground);
    Put(item, at, turn);
    return true;
  }

  void Put(const Item& item, const Vector3& at, float turn, int belongsTo = -1) {
    placed_.push_back({&item, at, turn, belongsTo});
  }

  // Nothing tall stands before the windows of the outer wall.
  bool HidesWindow(const Vector3& at, const Vector3& size) const {
    if (size.y < 1.3f || at.z > -deep_ + size.z) return false;
    return std::ranges::any_of(WindowsIn(width_), [&](const Opening& window) {
      return std::abs(at.x - window.at) < (window.width + size.x) / 2;
    });
  }

  struct Spot {
    Vector3 at;
    float turn;
  };
  // Good places along the walls, best first.
  std::vector<Spot> Spots(const std::string& place, const Vector3& size) const {
    std::vector<Spot> spots;
    float back = -deep_ + size.z / 2 + 0.02f, front = deep_ - size.z / 2 - 0.02f,
          side = half_ - size.z / 2 - 0.02f;
    auto Along = [&](float z, float turn) {
      for (float step = 0; step < 2 * half_; step += 0.1f) {
        for (float sign : {1.f, -1.f}) spots.push_back({{sign * step, 0, z}, turn});
      }
    };
    auto AtSides = [&](bool fromBack) {
      for (float step = 0; step < 2 * deep_; step += 0.1f) {
        float z = -deep_ + size.x / 2 + 0.05f + step;
        if (!fromBack) z = -z;
        for (float sign : {1.f, -1.f}) spots.push_back({{sign * side, 0, z}, sign > 0 ? 270.f : 90.f});
      }
    };
    if (place == "wall") {
      Along(back, 0);
      AtSides(true);
    } else if (place == "opposite") {
      Along(front, 180);
      AtSides(false);
    } else {  // corners
      float x = half_ - size.x / 2 - 0.05f;
      for (float z : {back + 0.03f, front - 0.03f}) {
        for (float sign : {-1.f, 1.f}) spots.push_back({{sign * x, 0, z}, 0});
      }
      AtSides(true);
      AtSides(false);
      for (float step = 0; step < x; step += 0.02f) {
        for (float sign : {1.f, -1.f}) spots.push_back({{sign * (x - step), 0, back}, 0});
      }
    }
    return spots;
  }

  // A little in front of the main piece.
  float MiddleOf(int) const {
    if (placed_.empty() || placed_[0].item->place != "wall") return 0;
    return std::min(0.5f, placed_[0].at.z + SizeOf(*placed_[0].item).z / 2 + 0.55f);
  }

  void PlaceInMiddle(const Item& item, const Vector3& size) {
    float z = MiddleOf(0) + (placed_.empty() ? 0 : size.z / 2 - 0.1f);
    for (float step : {0.f, 0.15f, 0.3f, -0.2f, 0.5f, -0.4f, 0.8f}) {
      if (TryPut(item, {0, 0, z + step}, 0, size)) return;
    }
  }

  void PlaceAround(const Item& item, const Vector3& size) {
    auto table = std::ranges::find_if(placed_, [](const Placed& p) { return p.item->place == "middle"; });
    if (table == placed_.end() && item.room == "KT") {  // at the island
      for (float x : {-0.45f, 0.45f}) {
        if (TryPut(item, {x, 0, kIslandZ + 0.4f + size.z / 2}, 180, size)) return;
      }
      return;
    }
    if (table == placed_.end()) {
      for (const auto& [at, turn] : Spots("corner", size)) {
        if (TryPut(item, at, turn, size)) return;
      }
      return;
    }
    Vector3 center = table->at, half = SizeOf(*table->item) * 0.5f;
    if (item.count == 1) {  // beside the table, turned towards it
      for (float sign : {1.f, -1.f}) {
        for (float step : {0.45f, 0.3f, 0.6f, 0.15f}) {
          if (TryPut(item, center + Vector3{sign * (half.x + size.z / 2 + step), 0, 0.15f},
                     sign > 0 ? 270 : 90, size))
            return;
        }
      }
      return;
    }
    // Two on each long side, their seats half below the table.
    for (int i = 0; i < item.count; ++i) {
      float sign = i % 2 ? 1.f : -1.f, share = item.count <= 2 ? 0 : (i / 2 ? 0.5f : -0.5f);
      Put(item, center + Vector3{share * half.x, 0, sign * (half.z + size.z * 0.22f)}, sign > 0 ? 180 : 0);
    }
  }

  void PlaceOn(const Item& item, const Vector3& size) {
    auto base = std::ranges::find_if(placed_.rbegin(), placed_.rend(), [](const Placed& p) {
      return p.belongsTo < 0 && p.item->place != "around";
    });
    if (base == placed_.rend()) return;
    int number = int(placed_.rend() - base) - 1;
    const Placed on = *base;
    Vector3 below = SizeOf(*on.item);
    engine::Quaternion turned = engine::Quaternion::FromEuler({0, on.turn, 0});
    for (int i = 0; i < item.count; ++i) {
      Vector3 at{0, below.y, 0};
      float turn = on.turn;
      if (item.count > 1) {
        float sign = i % 2 ? 1.f : -1.f;
        at.x = (i / 2 ? 0.25f : -0.25f) * below.x;
        at.z = sign * (below.z / 2 - size.z / 2 - 0.04f);
        turn += sign > 0 ? 0 : 180;
      }
      Put(item, on.at + turned * at, turn, number);
    }
  }

  void PlaceOnCounter(const Item& item, const Vector3& size) {
    float left = -half_ + 0.2f + size.x / 2, wall = -roomDepth / 2 + 0.1f;
    // The sink lies in the middle of the counter.
    float sink = (-half_ + half_ - applianceWidth) / 2;
    for (float x = left; x < half_ - applianceWidth - size.x / 2; x += 0.05f) {
      Ground ground{x - size.x / 2 - 0.04f, x + size.x / 2 + 0.04f, -19, -18};
      if (std::abs(x - sink) < 0.36f + size.x / 2) continue;
      if (std::ranges::any_of(taken_, [&](const Ground& other) { return ground.Overlaps(other); })) continue;
      taken_.push_back(ground);
      return Put(item, {x, kCounterHeight, wall + 0.1f + size.z / 2}, 0);
    }
  }

  void Hang(const Item& item) {
    int hung = int(std::ranges::count_if(placed_, [](const Placed& p) { return p.item->place == "hung"; }));
    float side = hung % 2 ? 1.f : -1.f;
    float low = ItemShape(item.Base(), look_).Extent().min.y;
    Put(item, {side * half_, 1.65f + (low < -0.5f ? 0.15f : 0), -1.5f}, side > 0 ? 270 : 90);
  }

  float half_, deep_;
  int width_, look_;
  std::vector<Ground> taken_;
};

}  // namespace

std::vector<Placed> Furnish(const std::vector<const Item*>& items, const std::string& roomKind, int roomWidth,
                            int look) {
  Room room(roomKind, roomWidth, look);
  for (const Item* item : items) room.Place(*item);
  return std::move(room.placed_);
}

}  // namespace content
