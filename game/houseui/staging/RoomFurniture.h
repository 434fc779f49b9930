#pragma once
#include <map>
#include <string>

#include "data/Renovation.h"
#include "house/RenovationMaterialRoot.h"
#include "houseui/staging/StagingItemButton.h"

namespace casmora {

// A piece of furniture by its number in the set, or decor that stands on it.
struct RoomPiece {
  size_t item = 0;
  int decor = -1;

  bool operator==(const RoomPiece&) const = default;
};

// The furniture of a room, as the house shows it while the player chooses or a contractor works.
class RoomFurniture {
 public:
  using Status = StagingItemButton::Status;

  RoomFurniture() = default;
  RoomFurniture(const IRenovation& place, bool isInWork);  // remembers what stands there now

  const RenovationMaterialRoot* Root() const;  // null when the room has none
  Object* ObjectOf(const RoomPiece& piece) const;
  const OriginalItemInfo& OriginalOf(const RoomPiece& piece) const;
  bool IsThere(const RoomPiece& piece) const { return ObjectOf(piece)->IsActiveSelf(); }
  Status StatusOf(const RoomPiece& piece) const;
  int ColorOf(const RoomPiece& piece, const IRenovation& look) const;  // its own, or that of the room
  RenovationMaterialRoot::ItemCount Count() const;  // at most as many as the player's skill allows
  bool IsFull() const;

 private:
  int room_ = 0, set_ = 0;
  bool isInWork_ = false;
  std::map<std::string, std::string> before_;  // by place in the set
};

}  // namespace casmora
