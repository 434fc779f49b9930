// What rooms are built from: floor tiles, walls and doors.
#pragma once
#include <string>
#include <string_view>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::rooms {

inline constexpr float kThick = 0.07f;                       // half a wall

Prefab Tile(const std::string& name, float width, float depth, const std::string& material);

// ---- stairs

Prefab StairHall();    // the flight, with what stands beside and below it
Shape StairWell();     // its end, seen from the floor where it comes up
Shape StairRailing();  // around that opening

// ---- walls

Prefab Wall(const WallPiece& piece);
// Where paper came off one of its sides, or a picture hung; x is that of the side.
struct WallMark {
  unsigned kind;  // of paper
  bool isPicture;
  float x, low, wide, tall;
};
std::vector<WallMark> Marks(const WallPiece& wall, bool isBack);
Shape Dirt(const WallPiece& wall, bool isBack);
engine::Image DrawDirt();  // its picture

// ---- doors

Prefab Door(const Lists& lists, const std::string& name, std::string_view object, int level);

// ---- light and shade that stand beside a thing as objects of their own

Prefab ShadeBelow(const Vector3& at, float width, float depth);
Prefab LampGlow(const Vector3& at, const Vector2& size, float turn = 0, float tilt = 0);

}  // namespace content::rooms
