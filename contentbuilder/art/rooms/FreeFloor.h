// Finds room for what nobody needs and everybody likes.
#pragma once
#include <optional>
#include <vector>

#include "contentbuilder/art/rooms/StagingLayout.h"

namespace content::rooms {

// Whatever finds its place takes it from all that comes later.
class FreeFloor {
 public:
  explicit FreeFloor(const furniture::RoomShell& shell) : shell_(shell), taken_(shell.taken) {}
  FreeFloor(const furniture::RoomShell& shell, const std::vector<Placed>& placed, const Style& style);

  // Where most of the floor is free, if the thing leaves a way around it. Others keep away from it.
  std::optional<Vector3> Open(float radius, float apart = 0, float onRugs = 0);
  std::optional<Vector3> Corner(float radius);
  // At a side wall, as far back as possible: whatever is tall hides nothing there.
  std::optional<Vector3> FarBack(float radius);
  // For somebody who stands there a while: as near as possible to those who look in, so that nothing hides
  // him, and beside whoever stands in the room.
  std::optional<Vector3> ForSomebody();
  bool Take(const Vector3& at, float radius);  // if nothing else is there

  bool InTheOpen(Shape& all, const Shape& thing, float radius, float apart = 0);
  void InCorner(Shape& all, const Shape& thing, float radius);
  bool Exactly(Shape& all, const Shape& thing, const Vector3& at, float radius);
  // With its back to a side wall, as near as possible to who looks in. Returns how far along.
  std::optional<float> AtWall(Shape& all, const Shape& thing, float side);
  // At the end of a bed, where a rug may lie already.
  void AtFoot(Shape& all, const Shape& thing, const Placed& bed, const Style& style);

  void KeepFreeBefore(const Placed& piece);  // what the room is about
  void KeepKitchenClear();                   // who cooks walks between stove and island
  void KeepViewClear();                      // who stands in the room has buttons there

 private:
  bool Take(const Area& area);
  std::pair<Vector3, float> Widest(float onRugs) const;

  const furniture::RoomShell& shell_;
  std::vector<Area> taken_, hung_, rugs_;  // what stands at a wall may stand on a rug
};

}  // namespace content::rooms
