// Recipes of towns: their maps, the streets that one visits there, and all that these are set up from.
#include <fmt/format.h>

#include <array>
#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/towns/Countryside.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/RoomGarden.h"
#include "engine/base/SourceFile.h"

namespace content::towns {
namespace {

// Recipes take their name from the same folder that WriteMesh is given, so where a recipe makes a
// single mesh, both bear the same name.
std::string InArt(std::string_view name) {
  return fmt::format("{}/{}", kArt, name);
}

// Those that every city uses.
struct Mesh {
  const char* name;
  Shape (*draw)();
};
// The size has to follow the rows. Too many rows do not compile, but too few leave entries with a
// null name and a null function, which the loop in AddCities would still turn into recipes.
constexpr std::array<Mesh, 10> kMeshes = {{{"side_garden", DrawSideGarden},
                                           {"side_snow", DrawSideSnow},
                                           {"tufts", houses::DrawTufts},
                                           {"snow_drifts", houses::DrawSnowDrifts},
                                           {"verge", DrawVerge},
                                           {"flower_beds", DrawBorders},
                                           {"winter_beds", DrawWinterBorders},
                                           {"snow_field", houses::DrawSnowField},
                                           {"room_snow", DrawRoomSnow},
                                           {"leafy_hedge", DrawRoomHedge}}};

// What stands far behind the houses of a street.
MadeFiles MakeOutlooks() {
  // One recipe makes all of these files, so asking for a single hill draws the groves and
  // landmarks too.
  MadeFiles files;
  for (size_t kind = 0; kind < kGroveKinds; ++kind)
    files.push_back(WriteMesh(DrawGrove(kind), kArt, fmt::format("grove_{}", kind)));
  // Only the first pair spells out its type; the others in braces take theirs from it, so it has
  // to stay in front.
  for (const auto& [name, crop] : {std::pair{"groves", Crop::Groves},
                                   {"apples", Crop::Apples},
                                   {"vines", Crop::Vines},
                                   {"wheat", Crop::Wheat},
                                   {"woods", Crop::Woods}})
    files.push_back(WriteMesh(DrawHill(crop), kArt, fmt::format("hill_{}", name)));
  for (const auto& [name, draw] : {std::pair{"church", &DrawChurch},
                                   {"windmill", &DrawWindmill},
                                   {"villa", &DrawVilla},
                                   {"lake", &DrawLake},
                                   {"mesa", &DrawMesa}})
    files.push_back(WriteMesh(draw(), kArt, name));
  return files;
}

MadeFiles MakeMeadows() {
  return {WriteMesh(houses::DrawMeadows(houses::kFreshGrass), kArt, "meadows"),
          WriteMesh(houses::DrawKerbs(houses::kFreshGrass), kArt, "kerbs_meadows")};
}

MadeFiles MakeDesert() {
  // One sand colour goes to the ground, its dunes and the kerbs, so that they match where they
  // meet. The hills have a redder tone of their own.
  constexpr std::string_view sand = "#FCD2A2";
  return {WriteMesh(houses::DrawMeadows(sand, DrawDunes(sand)), kArt, "desert"),
          WriteMesh(houses::DrawKerbs(sand), kArt, "kerbs_desert"),
          WriteMesh(DrawHills("#F0AE8C"), kArt, "hills_desert")};
}

struct Files {
  // Names the recipe, not a file: unlike a Mesh, one entry can make several files, each named
  // where it is written.
  const char* name;
  MadeFiles (*make)();
};
constexpr std::array<Files, 6> kFiles = {{{"outlooks", MakeOutlooks},
                                          {"meadows", MakeMeadows},
                                          {"desert", MakeDesert},
                                          {"homes", MakeHomeMaterials},
                                          {"stones", MakeStones},
                                          {"shingles", MakeRoofsAndLights}}};

// From afar, for towns, and whole for lots that events add to them.
void AddHouses(const Lists& lists, Recipes& recipes) {
  // The functions run later and hold references to the lists and to the plan inside them. The
  // lists must therefore outlive the recipes, and their plans must not be added to or moved in the
  // meantime.
  for (const Plan& plan : lists.plans)
    recipes.push_back({.name = InArt("far_" + plan.Code()),
                       .settings = plan.style,
                       .sources = {engine::SourceFile("content/lists/plans/" + plan.File() + ".txt")},
                       .make = [&lists, &plan](const Made&) { return MakeFarHouse(lists, plan); }});
  // A single recipe for all plans: the files of each house are moved into one list, so they are
  // made together or not at all.
  recipes.push_back({.name = "houselod", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (const Plan& plan : lists.plans)
                         for (auto& file : WritePrefab(WholeHouse(lists, plan), "houselod"))
                           files.push_back(std::move(file));
                       return files;
                     }});
}

// The small things of a city, and the snow on them.
void AddThings(const Lists& lists, Recipes& recipes) {
  // Collected before the loop below, since one snowy city is enough for its homes to need snow,
  // even if other cities without snow use the same ones.
  std::set<std::string> snowy;  // homes where snow falls
  for (const City& city : lists.cities)
    if (city.snow) snowy.insert(city.homes);
  for (const std::string& name : scenery::SceneryNames()) {
    const bool isHome = name.starts_with("home_") || name.starts_with("neighbour_");
    // The name is copied into the function, as the loop's own reference is gone by the time a
    // recipe runs.
    recipes.push_back({.name = InArt(name), .make = [name](const Made&) {
                         return MadeFiles{WriteMesh(scenery::DrawScenery(name), kArt, name)};
                       }});
    // The kind stands between the first and the last underscore: "neighbour_old_town_3" gives
    // "old_town". With a single underscore the length wraps round to a huge number, and substr
    // then takes all the rest, so "home_brick" gives "brick".
    const size_t kind = name.find('_') + 1;
    // Skips the snow alone, for the plain mesh already has its recipe. Testing isHome first lets
    // other things through, whatever their names look like.
    if (isHome && !snowy.contains(name.substr(kind, name.rfind('_') - kind))) continue;
    if (IsUnderSnow(name))
      recipes.push_back({.name = InArt("snow_" + name), .make = [name](const Made&) {
                           return MadeFiles{WriteMesh(SnowOnScenery(name), kArt, "snow_" + name)};
                         }});
  }
}

void AddCities(const Lists& lists, Recipes& recipes) {
  constexpr std::string_view streets = "resources/prefabs", maps = "neighborhood-maps";
  for (const City& city : lists.cities)
    recipes.push_back({.name = fmt::format("{}/street_{}", streets, city.key),
                       .settings = city.land + city.homes,
                       .make = [&city](const Made&) { return WritePrefab(Street(city), streets, kArt); }});
  // Held by reference, like the cities: the entries of Lands() have to stay in place until the
  // recipes have run.
  for (const land::Land& land : land::Lands())
    recipes.push_back({.name = InArt("lawn_" + land.name), .make = [&land](const Made&) {
                         return MadeFiles{WriteMesh(DrawRoomLawn(land), kArt, "lawn_" + land.name)};
                       }});
  for (const Mesh& mesh : kMeshes)
    recipes.push_back({.name = InArt(mesh.name), .make = [&mesh](const Made&) {
                         return MadeFiles{WriteMesh(mesh.draw(), kArt, mesh.name)};
                       }});
  for (const Files& files : kFiles)
    recipes.push_back({.name = InArt(files.name), .make = [&files](const Made&) { return files.make(); }});
  for (const std::string& style : land::StyleNames())
    recipes.push_back(
        {.name = InArt("far_" + style), .make = [style](const Made&) { return MakeStyleMaterials(style); }});
  AddHouses(lists, recipes);
  AddThings(lists, recipes);
  for (const City& city : lists.cities)
    recipes.push_back(
        {.name = fmt::format("{}/{}", maps, city.key),
         .settings = Json(city.houses).dump() + Json(city.landmarks).dump() + city.land + city.homes,
         .make = [&lists, &city](const Made&) { return WritePrefab(Town(lists, city), maps); }});
}

// Hands AddCities over when the program starts. Nothing else here calls it, so without this object
// none of these recipes would exist.
const RecipeBook cities{AddCities};

}  // namespace
}  // namespace content::towns
