#include "tools/city/NeighborhoodBuilderScript.h"

#include <set>

#include "core/The.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "tools/DesignerFiles.h"

namespace casmora {
namespace {

using Listed = NeighborhoodBuilderScript::ListedNeighborhood;

int NextNeighborhoodId() {
  int highest = -1;
  for (const std::string& file : DesignerFiles::Names(DesignerFiles::kNeighborhoods)) {
    const auto record = DesignerFiles::Load<Neighborhood>(DesignerFiles::kNeighborhoods, file);
    if (record) highest = std::max(highest, record->neighborhoodID);
  }
  return highest + 1;
}

}  // namespace

DESCRIBE(NeighborhoodBuilderScript) {}

size_t NeighborhoodBuilderScript::LotsOf(const std::string& mapID) {
  const Object* map = The<AssetManager>().GetMaps(mapID);
  const Object* lots = map ? map->Child("Lots") : nullptr;
  return lots ? static_cast<size_t>(lots->ChildCount()) : 0;
}

std::vector<std::string> NeighborhoodBuilderScript::MapNames() {
  std::set<std::string> names;
  for (const auto& [name, city] : Atlas::Cities()) names.insert(city.mapID);
  return {names.begin(), names.end()};
}

void NeighborhoodBuilderScript::ChooseNeighborhood(int index) {
  current_ = index;
  changed.Raise();
}

const Listed* NeighborhoodBuilderScript::NeighborhoodOf(const House& house) const {
  const auto found = std::ranges::find_if(neighborhoods_, [&](const ListedNeighborhood& one) {
    return one.record.neighborhoodID == house.neighborhoodID;
  });
  return found == neighborhoods_.end() ? nullptr : &*found;
}

// ---- Documents

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::LoadCity(const std::string& filename) {
  const auto city = DesignerFiles::Load<City>(DesignerFiles::kCities, filename);
  if (!city) return filename + " can't be read";
  if (auto failure = Edit(*city, filename)) return failure;
  saved_ = ToText();
  return std::nullopt;
}

std::string NeighborhoodBuilderScript::Unsaved() const {
  std::string text = ToText();
  return text == saved_ ? "" : text;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::TakeUp(const std::string& unsaved) {
  const auto document = DesignerFiles::Parse<City>(unsaved, "unsaved city");
  if (!document) return "the file can't be read";
  if (auto failure = Edit(document->record, document->name)) return failure;
  saved_.clear();
  return std::nullopt;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::Edit(const City& city,
                                                                   const std::string& filename) {
  const std::vector<std::string> maps = MapNames();
  if (std::ranges::find(maps, city.mapID) == maps.end()) return "there is no map " + city.mapID;
  std::vector<ListedNeighborhood> neighborhoods;
  for (const std::string& file : city.neighborhoods) {
    const auto record = DesignerFiles::Load<Neighborhood>(DesignerFiles::kNeighborhoods, file);
    if (!record) return fmt::format("its neighbourhood {} can't be read", file);
    neighborhoods.push_back({file, *record});
  }
  city_ = city;
  city_.houses.resize(std::max(city.houses.size(), LotsOf(city.mapID)));  // what the file lacks is free
  cityFileName_ = filename;
  neighborhoods_ = std::move(neighborhoods);
  ChooseNeighborhood(neighborhoods_.empty() ? -1 : 0);
  return std::nullopt;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::SaveCity(const std::string& filename) {
  if (city_.mapID.empty()) return "No map base instantiated!";
  const std::string file = ToLower(filename);
  for (ListedNeighborhood& one : neighborhoods_) {
    // A copy of the city leaves them to the first one, whose file names its texts.
    if (one.record.neighborhoodCityName == city_.cityName && !one.record.neighborhoodCityNameId.empty())
      continue;
    Neighborhood renamed = one.record;
    renamed.neighborhoodCityName = city_.cityName;
    renamed.neighborhoodCityNameId = file;
    if (auto failure = DesignerFiles::Save(DesignerFiles::kNeighborhoods, one.file, renamed)) return failure;
    one.record = std::move(renamed);
  }
  if (auto failure = DesignerFiles::Save(DesignerFiles::kCities, file, city_)) return failure;
  cityFileName_ = file;
  saved_ = ToText();
  changed.Raise();
  return std::nullopt;
}

void NeighborhoodBuilderScript::ResetNeighborhood(const std::string& mapID) {
  city_ = {.mapID = mapID, .cityName = "New city", .neighborhoods = {}, .houses = {}};
  city_.houses.resize(LotsOf(mapID));
  cityFileName_.clear();
  saved_ = ToText();
  neighborhoods_.clear();
  ChooseNeighborhood(-1);
}

void NeighborhoodBuilderScript::SetCity(const std::string& name, int level, bool allowSnow) {
  city_.cityName = name;
  city_.level = level;
  city_.allowSnow = allowSnow;
  changed.Raise();
}

// ---- Lots

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::AssignHouse(size_t lot,
                                                                          const std::string& houseTemplate) {
  if (current_ < 0) return "Not currently selecting a city's neighborhood!";
  const int id = neighborhoods_.at(static_cast<size_t>(current_)).record.neighborhoodID;
  city_.houses.at(lot) = {houseTemplate, id};
  changed.Raise();
  return std::nullopt;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::ClearHouse(size_t lot) {
  city_.houses.at(lot) = {};
  changed.Raise();
  return std::nullopt;
}

// ---- Neighbourhoods

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::AddNeighborhood(const std::string& file) {
  if (std::ranges::any_of(neighborhoods_, [&](const auto& one) { return EqualIgnoringCase(one.file, file); }))
    return "Current neighborhood already present!";
  const auto record = DesignerFiles::Load<Neighborhood>(DesignerFiles::kNeighborhoods, file);
  if (!record) return file + " can't be read";
  neighborhoods_.push_back({file, *record});
  city_.neighborhoods.push_back(file);
  ChooseNeighborhood(static_cast<int>(neighborhoods_.size()) - 1);
  return std::nullopt;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::RemoveNeighborhood() {
  if (current_ < 0) return "Current neighborhood not found in city!";
  const int id = neighborhoods_.at(static_cast<size_t>(current_)).record.neighborhoodID;
  for (House& house : city_.houses)
    if (house.neighborhoodID == id) house = {};
  neighborhoods_.erase(neighborhoods_.begin() + current_);
  city_.neighborhoods.erase(city_.neighborhoods.begin() + current_);
  ChooseNeighborhood(-1);
  return std::nullopt;
}

NeighborhoodBuilderScript::Failure NeighborhoodBuilderScript::SaveNeighborhood(const std::string& file,
                                                                               Neighborhood record) {
  const std::string name = ToLower(file);
  const auto listed = std::ranges::find_if(
      neighborhoods_, [&](const auto& one) { return EqualIgnoringCase(one.file, name); });
  if (listed == neighborhoods_.end()) {
    if (!DesignerFiles::Read(DesignerFiles::kNeighborhoods, name).empty())
      return fmt::format("there is a neighbourhood {} already: add it to the city", name);
    record.neighborhoodID = NextNeighborhoodId();
    record.neighborhoodCityName = city_.cityName;
    record.neighborhoodCityNameId = cityFileName_;
  }
  if (auto failure = DesignerFiles::Save(DesignerFiles::kNeighborhoods, name, record)) return failure;
  if (listed == neighborhoods_.end()) return AddNeighborhood(name);
  listed->record = std::move(record);
  changed.Raise();
  return std::nullopt;
}

}  // namespace casmora
