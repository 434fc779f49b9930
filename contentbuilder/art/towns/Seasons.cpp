// What snow, Christmas, Halloween and the evening change in towns.
#include <algorithm>
#include <map>

#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

constexpr SnowDepth kSnowOnLandmarks{
    .bare = 0.85f, .thick = 0.6f, .step = 1.5f, .wave = 0.25f, .narrowest = 0.75f};

bool IsCommonBuilding(std::string_view name) {
  return name.starts_with("market_") || name == "hearts" || name == "voting" || name.starts_with("club_");
}

// What takes a thing's place then, if anything does.
struct OtherSeasons {
  std::string winter, halloween;
};

// The order decides: cafés and flowerbeds return early, then the general rule for planters is set,
// and what inSnow names replaces the winter last. So planter_sunflowers in a snowy town first
// keeps itself and then becomes planter_fir, with a pumpkin for Halloween. An empty name means
// that nothing takes its place.
OtherSeasons SeasonsOf(const City& city, std::string_view thing) {
  static const std::map<std::string_view, std::string> inSnow = {{"backyard_0", "holiday_snowman"},
                                                                 {"backyard_1", "holiday_holly"},
                                                                 {"story_3", "holiday_snowman"},
                                                                 {"planter_sunflowers", "planter_fir"}};
  if (thing.starts_with("cafe_") || thing == "terrace") return {"cafe_2", "cafe_2"};
  if (thing.starts_with("flowerbed_")) return {city.snow ? "holiday_holly" : "", ""};
  OtherSeasons others;
  if (thing.starts_with("planter_"))
    others = {city.snow ? std::string(thing) : "planter_poinsettia", "holiday_pumpkin"};
  if (thing == "story_3") others = {"story_7", "cafe_2"};  // from a picnic to presents, or to a fire
  if (const auto winter = inSnow.find(thing); city.snow && winter != inSnow.end())
    others.winter = winter->second;
  return others;
}

}  // namespace

bool IsUnderSnow(std::string_view name) {
  return IsCommonBuilding(name) || name.starts_with("neighbour_") || name.starts_with("home_") ||
         name.starts_with("park_") || name == "shore_boathouse";
}

Shape SnowOnScenery(const std::string& name) {
  Shape building = scenery::DrawScenery(name);
  // Awnings are told by their slope: a normal whose y lies between 0.9 and 0.97 leans about 14 to
  // 26 degrees. The test matches flatter and steeper faces.
  if (IsCommonBuilding(name))
    for (Part& part : building.parts)
      if (part.material == kPlain)  // only on awnings
        TakeFaces(part, [](const Vertex* face) { return face->normal.y <= 0.9f || face->normal.y >= 0.97f; });
  return SnowOn(building, kSnowFromAfar);
}

// It starts hidden and casts no shadow, so it serves for other things too: Lamplight gives it
// another material and Dress another name.
Prefab Snow(const std::string& mesh) {
  return {.name = "Snow",
          .active = false,
          .mesh = mesh,
          .materials = {std::string(kPlain)},
          .castsShadow = false};
}

// Works through a whole tree. A thing that already has a Snow child is left alone with all below
// it, so a second call doesn't pile up more.
void CoverWithSnow(Prefab& thing) {
  const bool isSwept = thing.name.ends_with("_Bridge"),
             wearsItsOwn = thing.name == "Mt_Rainier" || thing.name == "Snow" ||
                           std::ranges::find(thing.children, "Snow", &Prefab::name) != thing.children.end();
  if (isSwept || wearsItsOwn) return;
  for (Prefab& child : thing.children) CoverWithSnow(child);
  // A drawn shape gets snow made for it here. A thing that only names a mesh refers to another
  // one, such as art/snow_hearts for art/hearts, which has to exist for each name that IsUnderSnow
  // accepts.
  if (!thing.shape.Empty()) {
    Prefab snow = Snow();
    snow.shape = SnowOn(thing.shape, kSnowOnLandmarks);
    if (!snow.shape.Empty()) thing.Add(std::move(snow));
  } else if (thing.mesh.starts_with("art/") && IsUnderSnow(thing.mesh.substr(4))) {
    thing.Add(Snow("art/snow_" + thing.mesh.substr(4)));
  }
}

// The name stays Snow, so this pool goes with the snow; LightLamps switches on only what is called
// Lamplight.
Prefab Lamplight(const Vector3& at, float half, float deep) {
  constexpr std::string_view light = "art/snowlight";
  Prefab pool = Snow();
  pool.at = at;
  LayOnGround(pool.shape, light, {}, half, deep);
  pool.materials = {std::string(light)};
  return pool;
}

Prefab InSeason(const City& city, Prefab thing) {
  const auto& [winter, halloween] = SeasonsOf(city, thing.name);
  if (winter.empty() && halloween.empty()) return thing;
  // The group takes over name, place, turn and scale. The thing itself goes into it as Summer with
  // none of these, as they would otherwise count twice.
  Prefab place{.name = thing.name, .at = thing.at, .turn = thing.turn, .scale = thing.scale};
  for (const auto& [season, name] :
       {std::pair{city.snow ? "Snow" : "Christmas", winter}, {"Halloween", halloween}}) {
    if (name.empty()) continue;
    Prefab& other = place.Add(Thing(name, {}));
    other.name = season, other.active = false;
    if (name == "holiday_pumpkin")
      other.materials = {std::string(kPlain), std::string(kGlow), std::string(kLamplight)};
  }
  thing.name = "Summer", thing.at = {}, thing.turn = 0, thing.scale = Vector3::One();
  place.Add(std::move(thing));
  return place;
}

Prefab& AddSeasons(Prefab& scene, const City& city, const std::string& name, const std::string& summer,
                   const std::string& snow, const Vector3& at) {
  Prefab& place = scene.Add({.name = name, .at = at});
  if (!summer.empty()) place.Add(Thing(summer, {})).name = "Summer";
  if (city.snow && !snow.empty()) {
    Prefab& winter = place.Add(Thing(snow, {}));
    winter.name = "Snow", winter.active = false;
  }
  return place;
}

// Only direct children change, not the place itself or what lies deeper.
Prefab& WithoutShadows(Prefab& place) {
  for (Prefab& thing : place.children) thing.castsShadow = false;
  return place;
}

void Dress(Prefab& person, const City& city) {
  const std::string who = person.mesh.substr(4);
  if (city.snow) person.Add(Snow("art/warm_" + who));
  person.Add(Snow("art/costume_" + who)).name = "Halloween";
}

void LightLamps(Prefab& town) {
  // Materials left empty are filled in from the shape first, or there would be no plain one to
  // replace. Hidden children are changed too, so a season switched on later fits the evening.
  if (town.materials.empty()) town.materials = MaterialsOf(town.shape);
  std::ranges::replace(town.materials, std::string(kPlain), std::string("art/palette_evening"));
  if (town.name == "Lamplight") town.active = true;
  for (Prefab& part : town.children) LightLamps(part);
}

}  // namespace content::towns
