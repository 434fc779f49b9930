/*
 * Turns the plan of a house into a list of actors, which are prefab files with a place, a turn and
 * materials, ready to be photographed. For a room the floor comes first, then the walls that touch
 * it, then its furniture; a set without a skill is dressed in the wanted style straight after it
 * is added, because that step edits the last actor in the list. The box of the room gives the
 * middle from which low walls are judged, and the side from which the room is seen decides both
 * the low side walls and the yaw. A house from outside is built separately, from its exterior
 * sets.
 */
#include "contentbuilder/art/pictures/Interiors.h"

#include <fmt/format.h>

#include <cmath>
#include <map>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/rooms/StagingLayout.h"
#include "contentbuilder/art/rooms/Trimmings.h"

namespace content::pictures {

namespace {

// Wall and floor that people like in a kind of room.
Decoration Suiting(const std::string& kind) {
  static const std::map<std::string, std::pair<const char*, const char*>> looks = {
      {"LR", {"PAM06L3_c2", "TIL01L4_c0"}},  {"KT", {"PAM02L2_c1", "TIL01L3_c3"}},
      {"BDR", {"PAM04L1_c3", "TIL01L4_c3"}}, {"BTH", {"PAM06L1_c3", "TIL01L3_c4"}},
      {"DR", {"PAM06L3_c4", "TIL01L4_c1"}},  {"LD", {"PAM06L1_c2", "TIL01L1_c4"}}};
  const auto look = looks.find(kind);
  // A kind that is not listed gets this pair instead of an error.
  if (look == looks.end()) return {.wall = "PAM06L3_c0", .floor = "TIL01L4_c0"};
  return {.wall = look->second.first, .floor = look->second.second};
}

// A set comes with the items of the first style. The last actor is one.
void Restyle(const Lists& lists, const PlanRoom& room, const std::string& items, int number,
             std::vector<Actor>& actors) {
  // Styles count from 1, so number 1 is the first style, and at() throws for 0 or for a number
  // past the end.
  const Style &first = lists.styles.front(), &style = lists.styles.at(size_t(number - 1));
  const float turn = room.front ? 180 : 0;
  const engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
  // An index is kept rather than a reference, because Add grows the list and may move its actors
  // in memory.
  const size_t set = actors.size() - 1;
  const engine::Vector3 middle = actors[set].at;
  const furniture::RoomShell shell = furniture::ShellOf(lists, room);
  // Furnished in the first style whatever was asked for, so that the places and the names to hide
  // match what the set brings along.
  const std::vector<rooms::Placed> placed = rooms::Furnish(lists.ItemsOf(items), shell, first);
  // Places are relative to the middle of the set. In a front room the half turn takes {1, 0, 2} to
  // {-1, 0, -2}, and the piece itself is turned by the same 180 degrees.
  auto Add = [&](const std::string& object, const engine::Vector3& at, float ownTurn,
                 const engine::Vector3& scale) {
    actors.push_back({.file = "furniture-staging/" + object + ".tpl",
                      .at = middle + around * at,
                      .turn = ownTurn + turn,
                      .scale = scale});
  };
  for (const signatures::SignaturePlace& place : rooms::Trimmings(shell, items, placed, first).signatures)
    Add(place.ObjectName(style), place.at, place.turn, place.scale);
  // Both refer into the same list, so equal addresses mean style 1. Its items are in the set
  // already and only the signatures above had to be added.
  if (&style == &first) return;
  for (const char* name : {"Fixed", "Hung", "Opposite"}) actors[set].materials[name] = style.Accents();
  for (const rooms::Placed& piece : placed) {
    // The piece of the first style is hidden by its name, and its counterpart takes the same place
    // at full size.
    actors[set].hidden.push_back(piece.item->ObjectName(first));
    Add(piece.item->ObjectName(style), piece.at, piece.turn, engine::Vector3::One());
  }
}

}  // namespace

engine::Bounds RoomBounds(const Plan& plan, int number) {
  const PlanRoom& room = plan.rooms.at(size_t(number - 1));
  // Back rooms reach from z 0 to roomDepth and front rooms from there to twice that.
  float back = room.front ? roomDepth : 0, low = float(room.floor) * storeyHeight;
  return {{float(room.x), low, back}, {float(room.x + room.width), low + storeyHeight, back + roomDepth}};
}

float RoomYaw(const PlanRoom& room) {
  // Where SeenSideOf gives 1, a back room has a yaw of -35 and a front room one of 145.
  return (room.front ? 180.f : 0.f) - 35 * SeenSideOf(room);
}

std::vector<Actor> RoomActors(const Lists& lists, const Plan& plan, int number, const Decoration& wanted) {
  const PlanRoom& room = plan.rooms.at(size_t(number - 1));
  const bool worn = wanted.level == 0;
  Decoration decoration = Suiting(room.kind);
  // The order matters: a wall or floor that was asked for wins even over the run-down look.
  if (worn) decoration = {.wall = "PAM02L1_c_Dil", .floor = "TIL01L4_c_Dil"};
  if (!wanted.wall.empty()) decoration.wall = wanted.wall;
  if (!wanted.floor.empty()) decoration.floor = wanted.floor;
  engine::Bounds bounds = RoomBounds(plan, number);
  // Centred in x and z but at the bottom in y, so that the floor lies at the height of its storey.
  engine::Vector3 middle{bounds.Center().x, bounds.min.y, bounds.Center().z};
  std::vector<Actor> actors{{.file = "floor-tiles/" + FloorTile(plan, room) + ".tpl",
                             .at = middle,
                             .materials = {{"Floor_Top", decoration.floor}}}};
  if (worn) actors.back().hidden = {"Runner"};
  // Low are the walls that the camera looks over.
  auto IsLow = [&](const engine::Vector3& at, float turn) {
    // Front rooms are mirrored, so that one test serves both. An odd number of quarter turns marks
    // a side wall, which is judged by x; others are judged by z. A turn of -90 gives a remainder
    // of -1, which counts as odd too.
    const engine::Vector3 away = (at - middle) * (room.front ? -1.f : 1.f);
    return std::lround(turn / 90) % 2 ? away.x * SeenSideOf(room) < 0 : away.z > 0;
  };
  for (const WallPiece& wall : Walls(plan)) {
    // A wall piece knows the room on either side of it; one that borders this room on neither side
    // is left out.
    if (wall.ahead != number && wall.behind != number) continue;
    const bool isLow = IsLow(wall.position, wall.turn);
    Actor actor{.file = "wall-pieces/" + wall.Object() + ".tpl", .at = wall.position, .turn = wall.turn};
    for (const char* side : {"north", "south", "east", "west"}) actor.materials[side] = decoration.wall;
    // These assignments replace the lists, so the dirt has to be pushed after them.
    if (isLow) actor.hidden = {"Full"}, actor.shown = {"Half"};
    if (worn) actor.shown.push_back("Wall_Dirt");
    actors.push_back(actor);
  }
  const RoomKind& kind = lists.Room(room.kind);
  for (const FurnitureSet& set : kind.sets) {
    if (set.name == "Lighting") continue;
    std::vector<Collection> collections = Collections(lists, room, set);
    // Without a skill there are two choices, the first for level 0 and the second for the rest.
    // With a skill the level is capped: of four collections, level 5 gets index 3.
    const size_t most = set.skill.empty() ? 1 : collections.size() - 1,
                 choice = std::min(most, size_t(wanted.level));
    Place place = PlaceOf(plan, number, set);
    // Doors are tested like walls, so that none stands at full height in a wall that is cut to
    // half.
    if (set.name == "Door" && IsLow(place.position, place.turn)) continue;
    std::string bundle = set.skill.empty() ? "furniture-staging/" : "furniture-interior/",
                object = collections[choice].object;
    if (set.skill.empty() && wanted.isSwapped)
      object = kind.swap.id + "_" + object.substr(0, object.size() - 2);
    actors.push_back({.file = bundle + object + ".tpl", .at = place.position, .turn = place.turn});
    if (set.name == "Fireplace" && !worn)
      actors.push_back({.file = "furniture-staging/" +
                                signatures::SignaturePlace{.kind = "Mantel"}.ObjectName(
                                    lists.styles.at(size_t(wanted.style - 1))) +
                                ".tpl",
                        .at = place.position + engine::Vector3{0, furniture::kMantelHeight, 0},
                        .turn = place.turn});
    if (set.skill.empty()) actors.back().hidden.push_back("Opposite");  // with its wall
    if (set.skill.empty() && !worn)
      Restyle(lists, room, wanted.isSwapped ? kind.swap.items : kind.items, wanted.style, actors);
  }
  return actors;
}

std::vector<Actor> HouseActors(const Lists& lists, const Plan& plan, bool worn) {
  std::vector<Actor> actors;
  engine::Vector3 door = FrontDoor(Walls(plan)).position;
  for (const ExteriorSet& set : ExteriorSets(lists, plan)) {
    if (set.type == "Initial Set" || set.type == "Collectible_Tree") continue;
    bool yard = set.type == "Yard_Props", isDoor = set.type == "Door";
    // Worn houses take the first collection throughout. Otherwise the yard takes the second and
    // the door the fifth.
    size_t choice = yard ? !worn : isDoor ? (worn ? 0 : 4) : 0;
    Actor actor{.file = "furniture-exterior/" + set.collections[choice].object + ".tpl"};
    if (isDoor) {
      const Skill& doors = lists.SkillWithId("CAR03");
      actor.at = door;
      // Levels of a skill count from 1 and collections from 0, hence the 1 added: index 4 is level
      // 5.
      actor.materials[doors.Surface(int(choice) + 1)] = doors.Material(int(choice) + 1, kCoralDoor);
    }
    if (worn) {
      for (const char* skill : {"PAM01", "PAM03", "PAM05", "CAR04", "TIL02"}) {
        actor.materials[std::string(skill) + "_Surface"] = lists.SkillWithId(skill).WornMaterial(1);
      }
    }
    actors.push_back(actor);
  }
  return actors;
}

}  // namespace content::pictures
