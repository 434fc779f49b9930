/*
 * Lists the models that make up a scene, with their places, materials and the parts to hide or
 * show. RoomActors does it for one room, with floor, walls and furniture, and cuts down the walls
 * that stand in the camera's way. HouseActors does it for the outside, either worn or done up.
 * Both take the layout from the plan and the choice of objects from the lists.
 */
#include "contentbuilder/art/Interiors.h"

#include <fmt/format.h>

#include "contentbuilder/Houses.h"

namespace content {

engine::Bounds RoomBounds(const Plan& plan, int number) {
  // Rooms count from 1. Number 0 wraps to a huge index, so at() throws for it as for one that is
  // too high.
  const PlanRoom& room = plan.rooms.at(size_t(number - 1));
  // Back rooms reach from 0 to roomDepth, front rooms from there to twice that.
  float back = room.front ? roomDepth : 0, low = float(room.floor) * storeyHeight;
  return {{float(room.x), low, back}, {float(room.x + room.width), low + storeyHeight, back + roomDepth}};
}

std::vector<Actor> RoomActors(const Lists& lists, const Plan& plan, int number,
                              const Decoration& decoration) {
  const PlanRoom& room = plan.rooms.at(size_t(number - 1));
  engine::Bounds bounds = RoomBounds(plan, number);
  engine::Vector3 middle{bounds.Center().x, bounds.min.y, bounds.Center().z};
  std::vector<Actor> actors{{.file = "floor-tiles/" + FloorTile(plan, room) + ".tpl",
                             .at = middle,
                             .materials = {{"Floor_Top", decoration.floor}}}};
  for (const WallPiece& wall : Walls(plan)) {
    if (wall.ahead != number && wall.behind != number) continue;
    // The camera looks in from the inner side, over its wall and the one on its left.
    bool towardsCamera =
        room.front ? wall.position.z < bounds.min.z + 0.1f : wall.position.z > bounds.max.z - 0.1f;
    bool left = room.front ? wall.position.x < bounds.min.x + 0.1f : wall.position.x > bounds.max.x - 0.1f;
    Actor actor{.file = "wall-pieces/" + wall.Object() + ".tpl", .at = wall.position, .turn = wall.turn};
    // Named on all four sides, so the one that faces this room has the material whichever way the
    // piece is turned.
    for (const char* side : {"north", "south", "east", "west"}) actor.materials[side] = decoration.wall;
    if (towardsCamera || (wall.turn == 90 && left)) actor.hidden = {"Full"}, actor.shown = {"Half"};
    // Must come after the line above, which replaces the whole list.
    actor.hidden.push_back("Wall_Dirt");
    actors.push_back(actor);
  }
  for (const FurnitureSet& set : lists.Room(room.kind).sets) {
    if (set.name == "Lighting" || (set.skill.empty() && !decoration.staged)) continue;
    std::vector<Collection> collections = Collections(lists, room, set);
    // Staging takes the second collection. For a skill the level is the index, held at the last
    // one: level 6 with four collections gives 3. The list must not be empty, or size() - 1 wraps.
    size_t wanted = set.skill.empty() ? 1 : std::min(collections.size() - 1, size_t(decoration.level));
    Place place = PlaceOf(plan, number, set);
    std::string bundle = set.skill.empty() ? "furniture-staging/" : "furniture-interior/";
    actors.push_back(
        {.file = bundle + collections[wanted].object + ".tpl", .at = place.position, .turn = place.turn});
  }
  return actors;
}

std::vector<Actor> HouseActors(const Lists& lists, const Plan& plan, bool worn) {
  std::vector<Actor> actors;
  engine::Vector3 door = FrontDoor(Walls(plan)).position;
  for (const ExteriorSet& set : ExteriorSets(lists, plan)) {
    if (set.type == "Initial Set" || set.type == "Collectible_Tree") continue;
    bool yard = set.type == "Yard_Props", isDoor = set.type == "Door";
    // Yard props use the first collection when worn and the second when not, doors the first or
    // the fifth; other sets stay with the first.
    size_t choice = yard ? !worn : isDoor ? (worn ? 0 : 4) : 0;
    Actor actor{.file = "furniture-exterior/" + set.collections[choice].object + ".tpl"};
    // Just the door is moved to its place; the others keep the default position.
    if (isDoor) actor.at = door;
    if (worn) {
      for (const char* skill : {"PAM01", "PAM03", "PAM05", "CAR04", "TIL02"}) {
        actor.materials[std::string(skill) + "_Surface"] = lists.SkillWithId(skill).WornMaterial(1);
      }
    }
    actors.push_back(actor);
  }
  return actors;
}

}  // namespace content
