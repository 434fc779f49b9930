// What rooms are built from: floor tiles, walls with their windows and doorways, and doors.
#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/rooms/Parts.h"

namespace content::rooms {
namespace {

// Turns the plans and skill lists into recipes that write prefabs of walls, floor tiles and doors.
// Walls and floors are first gathered in maps by name, so that a piece which several rooms share
// is written once, and each name then becomes a recipe of its own. Doors have a single recipe that
// returns the files of all levels together. The recipe books at the end hold these three
// functions. Recipes run after the functions have returned, so they copy what came from local
// maps.
void AddWalls(const Lists& lists, Recipes& recipes) {
  std::map<std::string, WallPiece> walls;
  for (const Plan& plan : lists.plans)
    for (const WallPiece& wall : Walls(plan)) walls.emplace(wall.Object(), wall);
  // The designers' tool places any length.
  for (const auto& [kind, shortest] :
       {std::pair{WallPiece::Kind::Plane, 1}, {WallPiece::Kind::Window, 3}, {WallPiece::Kind::Door, 2}})
    for (int length = shortest; length <= 8; ++length) {
      const WallPiece wall{.kind = kind, .length = length};
      // A name that a plan has already brought stays as it is, for emplace does not overwrite.
      walls.emplace(wall.Object(), wall);
    }
  for (const auto& [name, piece] : walls)
    recipes.push_back({.name = "wall-pieces/" + name, .make = [piece = piece](const Made&) {
                         return WritePrefab(Wall(piece), "wall-pieces");
                       }});
}

void AddFloors(const Lists& lists, Recipes& recipes) {
  const std::string floor = lists.SkillWithId("TIL01").Material(1, 0);
  // The smallest tile is there even if no plan uses it.
  std::map<std::string, Vector2> tiles{{"FloorTile1x1", {1, 1}}};
  for (const Plan& plan : lists.plans)
    for (const PlanRoom& room : plan.rooms) tiles[FloorTile(plan, room)] = {float(room.width), roomDepth};
  for (const auto& [name, size] : tiles)
    recipes.push_back({.name = "floor-tiles/" + name, .make = [name = name, size = size, floor](const Made&) {
                         return WritePrefab(Tile(name, size.x, size.y, floor), "floor-tiles");
                       }});
}

void AddDoors(const Lists& lists, Recipes& recipes) {
  // The lists are held by reference and read when the recipe runs, so they must outlive it.
  recipes.push_back({.name = "doors", .make = [&lists](const Made&) {
                       MadeFiles files;
                       auto Write = [&](const Prefab& door, std::string_view bundle) {
                         std::ranges::move(WritePrefab(door, bundle), std::back_inserter(files));
                       };
                       // Levels count from 1: level 3 gives Front_0_Door03 and IN_0_Door_A_03.
                       // DoorLeaf has panels for six levels, so a longer skill needs more of them
                       // there.
                       for (int level = 1; level <= int(lists.SkillWithId("CAR03").levels.size()); ++level) {
                         Write(Door(lists, fmt::format("Front_0_Door{:02}", level), "frontdoor", level),
                               "furniture-exterior");
                         Write(Door(lists, fmt::format("IN_0_Door_A_{:02}", level), "indoor", level),
                               "furniture-interior");
                       }
                       return files;
                     }});
}

const RecipeBook walls{AddWalls}, floors{AddFloors}, doors{AddDoors};

}  // namespace
}  // namespace content::rooms
