/*
 * Dresses a place for the season and the holiday named in the title data. For each of the two it
 * spawns a group of props from the catalogue, then changes the place itself: objects are switched
 * on or off by their names, and shared materials are swapped for winter or evening ones. The names
 * of objects and paints in the content must therefore match the strings here exactly.
 */
#include "world/HolidayPropSpawner.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "hub/Atlas.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/TitleData.h"

namespace casmora {

DESCRIBE(HolidayPropSpawner) {}

namespace {

constexpr const char *kPaint = "art/palette", *kPaintInEvening = "art/palette_evening",
                     *kGarden = "art/garden", *kGardenInEvening = "art/garden_evening";
// Day and evening paints share one winter paint, and the pairs are applied in this order. When
// snow is taken away the day pairs come first, so things return to their day look, and the evening
// pairs find nothing left to change.
constexpr std::pair<const char*, const char*> kSeasons[] = {
    {kPaint, "art/palette_winter"},
    {kGarden, "art/garden_winter"},
    {kPaintInEvening, "art/palette_winter"},
    {kGardenInEvening, "art/garden_winter"},
    {"art/ground_shade", "art/ground_shade_winter"}};  // summer's, winter's

constexpr std::array kParts = {"Scenery", "Lots", "Landmarks"};  // of a city

// A city that the atlas doesn't know gets no snow.
bool AllowsSnow(const std::string& name) {
  auto city = Atlas::Cities().find(name);
  return city != Atlas::Cities().end() && city->second.allowSnow;
}

bool AllowsSnow() {
  auto neighborhood = Atlas::Neighborhoods().find(Place::NeighborhoodID());
  return neighborhood != Atlas::Neighborhoods().end() &&
         AllowsSnow(neighborhood->second.neighborhoodCityName);
}

void Repaint(const Object& things, const char* before, const char* after) {
  const MaterialPtr from = Assets::FindMaterial(before), to = Assets::FindMaterial(after);
  // If either material is missing nothing is changed, so no renderer ends up with an empty one.
  if (!from || !to) return;
  for (Renderer* thing : things.GetAllInChildren<Renderer>(true)) {
    auto materials = thing->Materials();
    std::ranges::replace(materials, from, to);
    thing->SetMaterials(std::move(materials));
  }
}

void LightLamps(const Object& city) {
  if (Object* lamps = city.Child("Scenery/Lamplight")) lamps->SetActive(true);
}

// What people put out and wear for it takes the place of what belongs to summer.
void Decorate(const Object& city, const std::string& holiday) {
  // Only the things inside are switched off, not the group itself. One of them that bears the
  // holiday's name can thus be switched on again by the loop below, which has to come second.
  if (const Object* summer = city.Child("Scenery/Summer"))
    for (const Renderer* thing : summer->GetAllInChildren<Renderer>(true)) thing->Owner()->SetActive(false);
  for (const char* part : kParts)
    if (const Object* things = city.Child(part))
      for (const Renderer* thing : things->GetAllInChildren<Renderer>(true)) {
        if (thing->Owner()->name == holiday) thing->Owner()->SetActive(true);
        if (thing->Owner()->name == "Summer") thing->Owner()->SetActive(false);
      }
}

// A holiday that brings a light of its own is an evening, and lamps are lit.
void SetHour(const Object& holiday, const Object& city) {
  const auto* own = holiday.GetInChildren<DirectionalLight>();
  if (!own) return;
  // The holiday's group already hangs below the city, so this search finds its light as well and
  // must spare it.
  for (const DirectionalLight* light : city.GetAllInChildren<DirectionalLight>(true))
    if (light != own) light->Owner()->SetActive(false);
  Repaint(city, kPaint, kPaintInEvening);
  LightLamps(city);
}

// What people do in summer, they do elsewhere.
void CoverWithSnow(const Object& city) {
  for (const char* part : kParts)
    if (const Object* things = city.Child(part)) HolidayPropSpawner::SetSnow(*things, true);
  if (Object* summer = city.Child("Scenery/Summer")) summer->SetActive(false);
  LightLamps(city);
}

}  // namespace

void HolidayPropSpawner::OnStart() {
  // An object named "new_york" looks for its props under "newyork".
  CheckAndSpawnHolidayProps(Replace(Owner()->name, "_", ""), *Owner());
}

std::vector<Object*> HolidayPropSpawner::CheckAndSpawnHolidayProps(const std::string& id, Object& parent) {
  std::vector<Object*> spawned;
  for (const char* key : {"Season", "Holiday"}) {
    std::string value(Trim(ReadTitleDataText(key)));
    bool isSnow = std::string_view(key) == "Season" && value == "winter";
    // Where snow isn't allowed the whole winter season is skipped, its props included. Other
    // seasons and holidays are not held back by this.
    if (value.empty() || value == "none" || (isSnow && !AllowsSnow())) continue;
    // The names in the content have a capital: "winter" becomes "Winter". The cast is needed
    // because toupper must not get a negative value.
    value[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(value[0])));
    // Without a new group, because it exists already or the catalogue has none, neither the hour
    // nor the decorations change. Snow is laid all the same.
    if (Object* group = SpawnProps(id + "_" + value + "_Props", parent)) {
      spawned.push_back(group);
      SetHour(*group, parent);
      if (std::string_view(key) == "Holiday") Decorate(parent, value);
    }
    if (isSnow) CoverWithSnow(parent);
  }
  return spawned;
}

bool HolidayPropSpawner::IsUnderSnow(const std::string& city) {
  return Atlas::IsUnderSnow(city);
}

void HolidayPropSpawner::SetSnow(const Object& things, bool isThere) {
  for (const Renderer* thing : things.GetAllInChildren<Renderer>(true)) {
    if (thing->Owner()->name == "Snow") thing->Owner()->SetActive(isThere);
    if (thing->Owner()->name == "Summer") thing->Owner()->SetActive(!isThere);
  }
  for (const auto& [summer, winter] : kSeasons)
    isThere ? Repaint(things, summer, winter) : Repaint(things, winter, summer);
}

void HolidayPropSpawner::LightLamps(const Object& things, bool areLit) {
  for (const Renderer* thing : things.GetAllInChildren<Renderer>(true)) {
    if (thing->Owner()->name == "Lamplight") thing->Owner()->SetActive(areLit);
    if (thing->Owner()->name == "Daylight") thing->Owner()->SetActive(!areLit);
  }
  // Winter paints are in neither pair, so things under snow keep theirs while the lamps change.
  for (const auto& [day, evening] : {std::pair{kPaint, kPaintInEvening}, {kGarden, kGardenInEvening}})
    areLit ? Repaint(things, day, evening) : Repaint(things, evening, day);
}

Object* HolidayPropSpawner::SpawnProps(const std::string& propName, Object& parent) {
  // The name given to the copy is also the mark by which a later call sees that the parent has
  // this group. Renaming the copy would let a second one in.
  std::string copy = propName + "(Clone)";
  const Object* group = parent.Child(copy) ? nullptr : Catalogue::FindFurniture(propName);
  if (!group) return nullptr;
  Object* spawned = Instantiate(*group, &parent);
  spawned->name = copy;
  return spawned;
}

}  // namespace casmora
