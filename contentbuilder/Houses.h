// Houses from floor plans: where walls, windows, doors and furniture stand. The template documents and the models
// of a house are both made from this, so that they fit.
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
  engine::Vector3 position;  // middle of its foot
  float turn = 0;            // 0: runs along x; 90: runs along z
  int ahead = 0, behind = 0;  // number of the room that its front and back face look into; 0 is outside

  std::string Object() const;  // "HOUSE_WindowWall_05"
  bool IsOutside() const { return ahead == 0 || behind == 0; }
};

// The front door is the first outside piece with a door; there is just one.
std::vector<WallPiece> Walls(const Plan& plan);
const WallPiece& FrontDoor(const std::vector<WallPiece>& walls);

// Where the objects of a furniture set stand. Their own frame is:
//   Cabinets, Countertops, Staging   origin in the middle of the room's floor; the outer wall lies at -z
//   Appliances                       origin at the foot of the outer wall, where the cabinets end; they reach to +x
//                                    and +z
//   Plumbing, Fireplace              origin at the foot of a side wall, in its middle; the wall lies at -z
//   Lighting                         origin in the middle of the ceiling
//   Door                             origin at the foot of the door's middle; +z is its front, outside the room
// A staging set with "North" in its name is already turned for the front row and stands unturned.
struct Place {
  engine::Vector3 position;
  float turn = 0;
};
Place PlaceOf(const Plan& plan, int room, const FurnitureSet& set);  // room counts from 1

constexpr float applianceWidth = 2;  // that much of a kitchen's outer wall is left free of cabinets

// Name of a room's object of a set: "KT_0_Cabinets_5x6_03", "BDR_5x6_Staging_South00".
std::string FurnitureObject(const PlanRoom& room, const FurnitureSet& set, int collection);

// The floor tile of a room: "Tile5x6", "Tile3x6Stair", or "Tile3x6Open" above a stair.
std::string FloorTile(const Plan& plan, const PlanRoom& room);

// The eleven exterior sets of a house with the objects of their collections, in the order that house records
// count on.
struct ExteriorSet {
  std::string type;
  std::vector<std::pair<std::string, std::string>> collections;  // name, object
};
std::vector<ExteriorSet> ExteriorSets(const Lists& lists, const Plan& plan);

}  // namespace content
