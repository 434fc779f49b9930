// Houses from floor plans: where walls, windows, doors and furniture stand. The template documents and the
// models of a house are both made from this, so that they fit.
//
// A house lies at x 0 … width and z 0 … 12; the street is at +z. A storey is 3 high.
#pragma once
#include "contentbuilder/Lists.h"
#include "engine/base/Math.h"

namespace content {

constexpr float storeyHeight = 3, roomDepth = 6, houseDepth = 12;

struct WallPiece {
  enum class Kind { Plane, Window, Door };

  Kind kind = Kind::Plane;
  int length = 0;
  engine::Vector3 position;   // middle of its foot
  float turn = 0;             // 0: runs along x; 90: runs along z
  int ahead = 0, behind = 0;  // number of the room that its front and back face look into; 0 is outside

  bool isJoinedLeft = false, isJoinedRight = false;  // the same wall goes on there, without a corner

  std::string Object() const;  // "HOUSE_WindowWall_05", and "LR" when it is joined left and right
  bool IsOutside() const { return ahead == 0 || behind == 0; }
};

// The front door is the first outside piece with a door; there is just one.
std::vector<WallPiece> Walls(const Plan& plan);
const WallPiece& FrontDoor(const std::vector<WallPiece>& walls);

// Where the objects of a furniture set stand. Their own frame is:
//   Cabinets, Countertops, Staging   origin in the middle of the room's floor; the outer wall lies at -z
//   Appliances                       origin at the foot of the outer wall, where the cabinets end; they reach
//   to +x
//                                    and +z
//   Plumbing, Fireplace              origin at the foot of a side wall, in its middle; the wall lies at -z
//   Lighting                         origin in the middle of the ceiling
//   Door                             origin at the foot of the door's middle; +z is its front, outside the
//   room
// A staging set is already turned for its row and stands unturned. Its name tells from where one looks into
// the room, so that the beds and sofas at the outer wall are seen from the front: "South" in the front row.
struct Place {
  engine::Vector3 position;
  float turn = 0;
};
Place PlaceOf(const Plan& plan, int room, const FurnitureSet& set);  // room counts from 1

// The side wall that one looks at on entering a room, in the frame above: -1 lies at -x. Televisions,
// dressers and pictures belong there.
constexpr float seenSide = 1;
bool IsOnOtherSide(const Plan& plan, int room);  // the bath or fireplace: then one looks at that wall
float SeenSideOf(const PlanRoom& room);

constexpr float applianceWidth = 2;  // that much of a kitchen's outer wall is left free of cabinets

// An object that a player can choose for a furniture set, wall or floor, and what the choice is called.
struct Collection {
  std::string name;
  std::string object;
};

// Of a room's set: "Dilapidated" with "KT_0_Cabinets_5x6_00", "Stock" with "KT_0_Cabinets_5x6_01" …
std::vector<Collection> Collections(const Lists& lists, const PlanRoom& room, const FurnitureSet& set);

// The eleven exterior sets of a house. House records count on their order.
struct ExteriorSet {
  std::string type;
  std::vector<Collection> collections;
};
std::vector<ExteriorSet> ExteriorSets(const Lists& lists, const Plan& plan);

// What every room's walls and floor can be covered with. Each has a skill of its own.
struct Cover {
  std::string name, object, skill;
};
inline const std::array<Cover, 3> wallCovers = {{{"Paint", "IN_0_Paint01", "PAM02"},
                                                 {"Wallpaper", "IN_0_Wallpaper01", "PAM04"},
                                                 {"Paneling", "IN_0_Paneling01", "PAM06"}}};
inline const Cover floorCover = {"Flooring", "IN_0_Flooring01", "TIL01"};

// "Tile5x6", "Tile3x6Stair", or "Tile3x6Open" above a stair.
std::string FloorTile(const Plan& plan, const PlanRoom& room);

}  // namespace content
