#include "hub/AssetManager.h"

#include <algorithm>
#include <list>

#include "core/Cities.h"
#include "core/GameQueries.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Lists.h"
#include "data/Record.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneLoader.h"
#include "house/FloorTypeID.h"
#include "hub/Abilities.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AudioManager.h"
#include "hub/QualityManager.h"

namespace casmora {
namespace {

constexpr std::string_view kTemplate = "tpl", kMaterial = "mat";

size_t poolSize = 64;

struct AssetPath {
  std::string base, extension;

  explicit AssetPath(const std::string& path) {
    std::string file = path.substr(path.rfind('/') + 1);
    std::vector<std::string> parts = Split(file, ".");
    base = parts[0];
    if (parts.size() > 1) extension = parts[1];
  }
};

// A document holds its record under its own name.
template <typename T>
std::optional<T> ReadNamed(const TextAsset& document) {
  if (document.text.empty()) return std::nullopt;
  try {
    return ReadRecord<T>(JSONObject::Parse(document.text).Object(document.name));
  } catch (const std::exception& error) {
    log::Error("{}: {}", document.name, error.what());
    return std::nullopt;
  }
}

using ReadDocument = std::function<void(const JSONObject& document, const std::string& name)>;

template <typename Row>
ReadDocument Rows(std::function<void(Row)> take) {
  return [take](const JSONObject& document, const std::string& name) {
    for (const JSONObject& object : document.Objects(name)) {
      if (auto row = TryReadRecord<Row>(object, name + " row")) take(std::move(*row));
    }
  };
}

std::string WithoutCloneMark(std::string_view objectName) {
  std::string name = ToLower(objectName);
  constexpr std::string_view kMark = "(clone)";
  if (name.find(kMark) != std::string::npos) name.resize(name.size() - kMark.size());
  return name;
}

}  // namespace

struct AssetManager::Running {
  Index maps, floorTiles, furniture, largeImages, materials, textures, walls, photoFrames, techTreeIcons,
      postCards, worldMaps, lots, templates, cityFanfares, houseRushImages, anchoredPropSystem,
      neighborhoodHouseLOD, fakeHouses, lutMaterials, announcementSprites;
  std::set<size_t> taken;  // slots; the first lessons need them before the game does
  std::map<std::string, std::string, std::less<>> floorTilesIDToName;

  Table<MetaDataPropRow> metaDataPropTable;
  std::map<std::string, std::string, std::less<>> propNameById;
  std::map<std::string, std::vector<std::string>, std::less<>> propGroups;
  std::map<std::string, std::string, std::less<>> colors;
  Table<MetaDataSponsorshipRow> metaDataSponsorshipTable;
  Table<MetaDataRoomRow> metaDataRoomTable;
  std::vector<std::string> restrictedAbilities = {"CAR05", "CAR06", "TIL03", "SPE03"};

  std::list<std::shared_ptr<const void>> recentlyUsed;
  size_t unusedObjects = 0;  // that have left it since the last clearing up
};

AssetManager::AssetManager() : running_(std::make_unique<Running>()) {}
AssetManager::~AssetManager() = default;

DESCRIBE(AssetManager) {}

std::optional<std::string> MetaDataType::WhyInvalid(const MetaDataType& existing) const {
  for (size_t group = 0; group < colorIDs.size(); ++group) {
    for (size_t i = 0; i < colorIDs[group].size(); ++i) {
      const std::string& color = colorIDs[group][i];
      bool stood = group < existing.colorIDs.size() && i < existing.colorIDs[group].size() &&
                   existing.colorIDs[group][i] == color;
      if (!stood && !Color::Parse(color)) return "Invalid Color ID " + color + " in " + id;
    }
  }
  return std::nullopt;
}

void AssetManager::SetPoolSizes(size_t objects) {
  poolSize = objects;
}

void AssetManager::OnCreate() {
  cityNames.resize(Cities::cityNameIds.size());
  SceneLoader::loaded.Add([this](const std::string&) { UnloadUnusedAssets(); }, this);
  Outside::Listen(
      News::LowMemory,
      [this](const JSONObject&) {
        log::Warning("AssetManager :: Low Memory triggered on {} MB RAM", Device::Facts().memoryMegabytes);
        QualityManager::wasLowMemoryTriggered = true;
        UnloadUnusedAssets();
      },
      this);
}

void AssetManager::FreeUnused() {
  running_->unusedObjects = 0;
  Assets::FreeUnused();
}

void AssetManager::UnloadUnusedAssets() {
  running_->recentlyUsed.clear();
  FreeUnused();
}

// What a bundle is follows from the first of these words that its name contains.
struct AssetManager::Kind {
  std::string_view word;
  std::function<void(AssetManager&, const Bundle&, size_t slot)> process;

  static Kind Indexed(std::string_view word, Index Running::*index, std::string_view extension = "") {
    return {word, [index, extension](AssetManager& m, const Bundle& bundle, size_t slot) {
              m.IndexAll(bundle, slot, (*m.running_).*index, extension);
            }};
  }
  static Kind Pictures(std::string_view word, Sprites AssetManager::*sprites) {
    return {word, [sprites](AssetManager& m, const Bundle& bundle, size_t slot) {
              m.TakeSprites(bundle, slot, m.*sprites);
            }};
  }
  static Kind Read(std::string_view word, void (AssetManager::*read)(const Bundle&)) {
    return {word, [read](AssetManager& m, const Bundle& bundle, size_t) { (m.*read)(bundle); }};
  }
};

const std::vector<AssetManager::Kind>& AssetManager::Kinds() {
  using M = AssetManager;
  static const std::vector<Kind> kinds = {
      {"shared", [](M&, const Bundle&, size_t) {}},  // only what the others use
      Kind::Indexed("neighborhood", &Running::maps),
      {"floor", [](M& m, const Bundle& bundle, size_t slot) { m.IndexFloors(bundle, slot); }},
      Kind::Indexed("furniture", &Running::furniture, kTemplate),
      Kind::Indexed("images-large", &Running::largeImages),
      Kind::Pictures("images", &M::images),
      Kind::Indexed("material", &Running::materials),
      Kind::Indexed("texture", &Running::textures, kMaterial),
      Kind::Indexed("wall", &Running::walls),
      Kind::Indexed("photoframes", &Running::photoFrames),
      Kind::Pictures("emoji", &M::emojis),
      Kind::Pictures("avatar", &M::avatars),
      Kind::Pictures("guild-insignias", &M::guildInsignias),
      {"worldflags", [](M& m, const Bundle& bundle, size_t slot) { m.TakeFlags(bundle, slot); }},
      {"techtreeicons",
       [](M& m, const Bundle& bundle, size_t slot) {
         m.IndexAll(bundle, slot, m.running_->techTreeIcons);
         // The first icon makes the large texture for all. No menu should wait for that.
         bundle.Files().FindSprite(AssetPath(bundle.AssetPaths().at(0)).base);
       }},
      Kind::Indexed("postcard", &Running::postCards),
      Kind::Indexed("worldmap", &Running::worldMaps),
      {"scenes", [](M&, const Bundle&, size_t) {}},  // the scene loader finds them by name
      Kind::Indexed("lottypes", &Running::lots),
      Kind::Indexed("templates", &Running::templates),
      Kind::Indexed("cfanfares", &Running::cityFanfares),
      Kind::Read("city", &M::ReadCities),
      Kind::Read("audio", &M::TakeAudio),
      Kind::Read("neighbortexts", &M::ReadNeighborhoods),
      Kind::Read("hashcheck", &M::ReadHashCheck),
      Kind::Indexed("house-rush", &Running::houseRushImages),
      Kind::Read("spreadsheets", &M::ReadSpreadsheets),
      Kind::Read("neighbor-map", &M::ReadDistributions),
      Kind::Indexed("anchoredpropsystem", &Running::anchoredPropSystem),
      Kind::Indexed("houselod", &Running::neighborhoodHouseLOD),
      Kind::Indexed("fake-houses", &Running::fakeHouses),
      Kind::Indexed("lut-mat", &Running::lutMaterials),
      Kind::Indexed("announcements", &Running::announcementSprites),
  };
  return kinds;
}

void AssetManager::ProcessAssetBundle(const BundlePtr& bundle, size_t slot) {
  if (!bundle || !running_->taken.insert(slot).second) return;
  auto kind = std::ranges::find_if(
      Kinds(), [&](const Kind& one) { return bundle->Name().find(one.word) != std::string::npos; });
  if (kind != Kinds().end()) Guarded(bundle->Name(), [&] { kind->process(*this, *bundle, slot); });
}

void AssetManager::IndexAll(const Bundle& bundle, size_t slot, Index& index, std::string_view extension) {
  for (const std::string& path : bundle.AssetPaths()) {
    AssetPath asset(path);
    if (!extension.empty() && asset.extension != extension) continue;
    bool isNew = index.emplace(asset.base, slot).second;  // the first one stays
    if (!isNew && &index == &running_->furniture) log::Warning("Duplicate furniture: {}", path);
  }
}

void AssetManager::IndexFloors(const Bundle& bundle, size_t slot) {
  for (const std::string& path : bundle.AssetPaths()) {
    if (AssetPath(path).extension != kTemplate) continue;
    Object* tile = bundle.Files().FindTemplate(AssetPath(path).base);
    FloorTypeID* floor = tile ? tile->Get<FloorTypeID>() : nullptr;
    if (floor && running_->floorTiles.emplace(floor->id, slot).second)
      running_->floorTilesIDToName[floor->id] = tile->name;
  }
}

void AssetManager::TakeSprites(const Bundle& bundle, size_t slot, Sprites& sprites) {
  for (const SpritePtr& sprite : bundle.Files().Sprites()) sprites.emplace(sprite->name, sprite);
  if (auto* loader = AssetBundleLoader::S()) loader->Release(slot);
}

void AssetManager::TakeFlags(const Bundle& bundle, size_t slot) {
  Sprites flags;
  TakeSprites(bundle, slot, flags);
  for (const auto& [name, sprite] : flags) {
    auto flag = std::make_shared<Sprite>(*sprite);
    flag->name = ToLower(Replace(name, " ", ""));
    worldFlags.emplace(flag->name, flag);
  }
}

void AssetManager::TakeAudio(const Bundle& bundle) {
  if (!AudioManager::S()) return;
  std::vector<std::pair<std::string, SoundPtr>> clips;
  for (const std::string& path : bundle.AssetPaths()) {
    std::string name = AssetPath(path).base;
    if (SoundPtr clip = bundle.Files().FindSound(name)) clips.emplace_back(name, clip);
  }
  AudioManager::S()->LoadAudio(clips);
}

void AssetManager::ReadCities(const Bundle& bundle) {
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto city = ReadNamed<City>(document);
    if (!city || cities.contains(city->cityName)) continue;
    if (city->level >= 1 && city->level <= static_cast<int>(cityNames.size())) {
      cityNames[static_cast<size_t>(city->level - 1)] = city->cityName;
    }
    std::string name = city->cityName;
    cities.emplace(name, std::move(*city));
  }
}

void AssetManager::ReadNeighborhoods(const Bundle& bundle) {
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto neighborhood = ReadNamed<Neighborhood>(document);
    if (!neighborhood) continue;
    neighborhood->neighborhoodKey = document.name;
    if (!neighborhoodNames.emplace(document.name, neighborhood->neighborhoodID).second) continue;
    neighborhoods.emplace(neighborhood->neighborhoodID, std::move(*neighborhood));
  }
}

void AssetManager::ReadDistributions(const Bundle& bundle) {
  auto documents = bundle.Files().Texts();
  if (documents.empty() || documents[0].text.empty()) return;
  JSONObject groups = JSONObject::Parse(documents[0].text);
  for (const std::string& group : groups.Names()) {
    JSONObject distributions = groups.Object(group);
    for (const std::string& name : distributions.Names()) {
      neighborMap[group][name] = distributions.Get<std::vector<int>>(name);
    }
  }
}

void AssetManager::ReadHashCheck(const Bundle& bundle) {
  auto documents = bundle.Files().Texts();
  if (documents.empty()) return;
  documents[0].name = "hashcheck";
  hashCheck = ReadNamed<HashCheck>(documents[0]);
}

void AssetManager::ReadSpreadsheets(const Bundle& bundle) {
  const std::map<std::string, ReadDocument> tables = {
      {"techTree", [this](const JSONObject& document, const std::string&) { ReadSkillTree(document); }},
      {"AppraiseCapitalMultipliers",
       [this](const JSONObject& document, const std::string& name) {
         bool wrapped = document.IsObject(name);
         capitalMultipliers =
             ReadRecord<AppraiseCapitalMultipliers>(wrapped ? document.Object(name) : document);
       }},
      {"CapitalProgression",
       [this](const JSONObject& document, const std::string& name) {
         for (const JSONObject& row : document.Objects(name)) {
           uint64_t threshold = row.Get<uint64_t>("Threshold");
           auto& known = capitalProgressThresholdList;
           if (std::ranges::find(known, threshold) == known.end()) known.push_back(threshold);
         }
       }},
      {"MetaDataRoomTable", Rows<MetaDataRoomRow>([this](MetaDataRoomRow row) {
         running_->metaDataRoomTable.Add(ToLower(row.id), row);
       })},
      {"Renovationclasses",
       Rows<RenovationClassRow>([this](RenovationClassRow row) { tableRenoClasses.Add(row.id, row); })},
      {"Sponsorship",
       Rows<SponsorshipRow>([this](SponsorshipRow row) { tableSponsorship.Add(ToLower(row.id), row); })},
      {"MetaDataTable",
       Rows<MetaDataRow>([this](MetaDataRow row) { metaDataTable.Add(ToLower(row.id), row); })},
      {"RCtoBCTable", Rows<RCToBCRow>([this](RCToBCRow row) { tableRCToBC.Add(row.Key(), row); })},
      {"AppraiseFamilySizeMultipliers",
       Rows<AppraiseFamilySizeMultiplierRow>(
           [this](AppraiseFamilySizeMultiplierRow row) { familySizeMultipliers[row.size] = row; })},
      {"MetaDataPropTable", Rows<MetaDataPropRow>([this](MetaDataPropRow row) { AddProp(row); })},
      {"AppraiseStagingMultipliers",
       Rows<AppraiseStagingMultiplierRow>(
           [this](AppraiseStagingMultiplierRow row) { stagingMultipliers[row.Key()] = row; })},
      {"AppraiseBudgetMultipliers",
       Rows<AppraiseBudgetMultiplierRow>(
           [this](AppraiseBudgetMultiplierRow row) { budgetMultipliers[row.Key()] = row; })},
      {"MetaDataSponsorshipTable", Rows<MetaDataSponsorshipRow>([this](MetaDataSponsorshipRow row) {
         running_->metaDataSponsorshipTable.Add(ToLower(row.id), row);
       })},
      {"MetaDataTypeTable", Rows<MetaDataType>([this](MetaDataType row) { AddType(row); })},
      {"Roomsizethreshold", Rows<RoomSizeThresholdRow>([this](RoomSizeThresholdRow row) {
         tableRoomSizeThreshold.Add(row.room, row);
       })},
  };
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto table = tables.find(document.name);
    if (table == tables.end() || document.text.empty()) continue;
    Guarded(document.name, [&] { table->second(JSONObject::Parse(document.text), document.name); });
  }
}

void AssetManager::ReadSkillTree(const JSONObject& document) {
  for (const std::string& text : ReadRecord<ListJson>(document).list) {
    auto object = JSONObject::TryParse(text);
    auto ability = object ? TryReadRecord<Ability>(*object, "Ability") : std::nullopt;
    if (ability && !IsAbilityRestricted(ability->id)) abilities.emplace(ability->id, *ability);
  }
}

void AssetManager::AddProp(MetaDataPropRow row) {
  std::string name = ToLower(row.id);
  if (!running_->metaDataPropTable.Add(name, row)) return;
  if (!row.propID.empty()) running_->propNameById.emplace(row.propID, name);
  if (row.propID.ends_with("000")) return;  // never offered as a choice
  running_->propGroups[GameUtility::GetFurnitureBaseName(row.id)].push_back(name);
  for (const std::string& group : row.groupIDs) running_->propGroups[ToLower(group)].push_back(name);
}

void AssetManager::AddType(MetaDataType type) {
  for (size_t i = 0; i < std::min(type.requiredIDs.size(), type.colorIDs.size()); ++i) {
    for (size_t j = 0; j < type.colorIDs[i].size(); ++j) {
      running_->colors.emplace(fmt::format("{}{:03}", type.requiredIDs[i], j), type.colorIDs[i][j]);
    }
  }
  std::string id = type.id;
  metaDataTypeTable.Add(id, std::move(type));
}

AssetSet* AssetManager::SetOf(const Index& index, std::string_view name) const {
  auto place = index.find(name);
  AssetBundleLoader* loader = AssetBundleLoader::S();
  if (place == index.end() || !loader || place->second >= loader->AssetBundles().size()) return nullptr;
  const BundlePtr& bundle = loader->AssetBundles()[place->second];
  return bundle ? &bundle->Files() : nullptr;
}

template <typename Asset>
Asset AssetManager::Find(const Index& index, std::string_view name,
                         Asset (AssetSet::*find)(std::string_view)) {
  std::string key = ToLower(name);
  AssetSet* set = SetOf(index, key);
  if (!set) return nullptr;
  Asset found = (set->*find)(key);
  if (!found) log::Error("{} is listed in its bundle but can't be loaded!", name);
  return found;
}

Object* AssetManager::FindObject(const Index& index, std::string_view name, const char* whenMissing) {
  Object* found = Find(index, name, &AssetSet::FindTemplate);
  if (!found && whenMissing) log::Error("{}{}", whenMissing, name);
  return found;
}

SpritePtr AssetManager::FindSprite(const Index& index, std::string_view name) {
  SpritePtr found = Find(index, name, &AssetSet::FindSprite);
  if (found) Remember(found);
  return found;
}

MaterialPtr AssetManager::FindMaterial(const Index& index, std::string_view name) {
  MaterialPtr found = Find(index, name, &AssetSet::FindMaterial);
  if (found) Remember(found);
  return found;
}

// What was used last stays loaded; the rest goes with the next clearing up.
void AssetManager::Remember(std::shared_ptr<const void> used) {
  running_->recentlyUsed.remove(used);
  running_->recentlyUsed.push_front(std::move(used));
  if (running_->recentlyUsed.size() <= poolSize) return;
  running_->recentlyUsed.pop_back();
  if (++running_->unusedObjects > poolSize) FreeUnused();
}

Object* AssetManager::GetMaps(std::string_view name) {
  return FindObject(running_->maps, name, "Could not find map in any asset bundles: ");
}
Object* AssetManager::GetLots(std::string_view name) {
  return FindObject(running_->lots, name);
}
Object* AssetManager::GetWalls(std::string_view name) {
  return FindObject(running_->walls, name);
}
Object* AssetManager::GetMaterialObject(std::string_view name) {
  return FindObject(running_->materials, name);
}
Object* AssetManager::GetWorldMaps(std::string_view name) {
  return FindObject(running_->worldMaps, name);
}

Object* AssetManager::GetFloorTiles(std::string_view floorId) {
  AssetSet* set = SetOf(running_->floorTiles, floorId);
  return set ? set->FindTemplate(running_->floorTilesIDToName.find(floorId)->second) : nullptr;
}

Object* AssetManager::GetFurnitures(std::string_view name) {
  return FindObject(running_->furniture, name.empty() ? "Default" : name, "Failed to find prop: ");
}

bool AssetManager::FurnitureExists(std::string_view name) const {
  return running_->furniture.contains(ToLower(name));
}

Object* AssetManager::GetCityFanfares(int cityId) {
  return GetCityFanfares(cityNames.at(static_cast<size_t>(cityId)));
}
Object* AssetManager::GetCityFanfares(std::string_view name) {
  return FindObject(running_->cityFanfares, name, "Failed to find prop: ");
}
Object* AssetManager::GetAnchoredPropSystemObject(std::string_view name) {
  return FindObject(running_->anchoredPropSystem, name, "Failed to find prop: ");
}
Object* AssetManager::GetNeighborhoodHouseLODObject(std::string_view name) {
  return FindObject(running_->neighborhoodHouseLOD, name, "Failed to find prop: ");
}

MaterialPtr AssetManager::GetMaterials(std::string_view name) {
  return FindMaterial(running_->textures, name);
}
MaterialPtr AssetManager::GetLutMaterial(std::string_view name) {
  return FindMaterial(running_->lutMaterials, name);
}

SpritePtr AssetManager::GetTechTreeIcons(std::string_view name) {
  return FindSprite(running_->techTreeIcons, name);
}
SpritePtr AssetManager::GetHouseRushImages(std::string_view name) {
  return FindSprite(running_->houseRushImages, name);
}
SpritePtr AssetManager::GetPostcards(std::string_view name) {
  return FindSprite(running_->postCards, name);
}
SpritePtr AssetManager::GetPhotoFrames(std::string_view name) {
  return FindSprite(running_->photoFrames, name);
}
SpritePtr AssetManager::GetAnnouncementSprites(std::string_view name) {
  return FindSprite(running_->announcementSprites, name);
}
SpritePtr AssetManager::GetLargeImages(std::string_view name) {
  return FindSprite(running_->largeImages, name);
}

std::vector<SpritePtr> AssetManager::GetHouseRushIcons(std::string_view prefix) {
  std::vector<SpritePtr> icons;
  for (const auto& [name, slot] : running_->houseRushImages) {
    SpritePtr sprite = FindSprite(running_->houseRushImages, name);
    if (sprite && sprite->name.starts_with(prefix)) icons.push_back(sprite);
  }
  if (icons.empty()) log::Error("Assets starting with {} could not be loaded!", prefix);
  return icons;
}

HousePtr AssetManager::GetFakeHouse(std::string_view name) {
  std::string key = ToLower(name);
  AssetSet* set = SetOf(running_->fakeHouses, key);
  auto text = set ? set->FindText(key) : std::nullopt;
  if (!text) {
    log::Error("Failed to find fake house: {}", name);
    return nullptr;
  }
  auto house = TryReadRecord<HouseDataInstance>(JSONObject::Parse(*text), "HouseDataInstance");
  if (!house) return nullptr;
  house->SyncNumberOfWorkers(GameQueries::Get().totalWorkersCount());
  return std::make_shared<HouseDataInstance>(std::move(*house));
}

std::optional<std::string> AssetManager::GetTemplateText(std::string_view name) {
  std::string key = ToLower(name);
  AssetSet* set = SetOf(running_->templates, key);
  return set ? set->FindText(key) : std::nullopt;
}

const MetaDataRow* AssetManager::GetMetaData(std::string_view objectName) const {
  std::vector<std::string> words = Split(objectName, "_");
  if (words.size() < 3) return nullptr;
  bool shift = words.size() >= 4 && words[1].find_first_of("0123456789") != 0;
  size_t middle = shift ? 2 : 1;
  std::string last = words[middle + 1];
  last.erase(last.find_last_not_of("0123456789") + 1);
  std::string first = ToLower(words[0]), end = ToLower(last);
  const MetaDataRow* row = metaDataTable.Find(first + ToLower(words[middle]) + end);
  return row ? row : metaDataTable.Find(first + end);
}

const MetaDataType* AssetManager::GetMetaDataType(std::string_view typeId, int collectionNum,
                                                  RenovationType::Size size, int& skipNum) const {
  constexpr int kMostSkipped = 2;
  std::string prefix = Split(typeId, "_")[0];
  char letter = EnumName(size)[0];
  while (true) {
    if (auto* type = metaDataTypeTable.Find(fmt::format("{}_{}_{:02}", prefix, letter, collectionNum)))
      return type;
    if (auto* type = metaDataTypeTable.Find(fmt::format("{}_{:02}", prefix, collectionNum))) return type;
    if (skipNum >= kMostSkipped) return nullptr;
    ++skipNum;
    ++collectionNum;
  }
}

std::optional<std::string> AssetManager::GetMetaDataColorHex(std::string_view skillName, int level,
                                                             int colorIndex) const {
  auto color = running_->colors.find(fmt::format("{}{:03}{:03}", skillName, level, colorIndex));
  return color == running_->colors.end() ? std::nullopt : std::optional(color->second);
}

const MetaDataPropRow* AssetManager::GetMetaDataProp(std::string_view objectName) const {
  return running_->metaDataPropTable.Find(WithoutCloneMark(objectName));
}

const MetaDataPropRow* AssetManager::GetMetaDataPropByPropId(std::string_view propId) const {
  auto name = running_->propNameById.find(propId);
  return name == running_->propNameById.end() ? nullptr : running_->metaDataPropTable.Find(name->second);
}

std::vector<std::string> AssetManager::GetMetaDataPropNamesByGroup(std::string_view groupName) const {
  auto group = running_->propGroups.find(ToLower(groupName));
  return group == running_->propGroups.end() ? std::vector<std::string>() : group->second;
}

const MetaDataSponsorshipRow* AssetManager::GetMetaDataSponsorship(std::string_view id) const {
  return running_->metaDataSponsorshipTable.Find(ToLower(id));
}

const MetaDataRoomRow* AssetManager::GetMetaDataRoom(std::string_view roomId) const {
  return running_->metaDataRoomTable.Find(ToLower(roomId));
}

const Ability* FindAbility(const std::string& id) {
  const auto& abilities = The<AssetManager>().abilities;
  auto found = abilities.find(id);
  return found == abilities.end() ? nullptr : &found->second;
}

bool AssetManager::IsAbilityRestricted(std::string_view abilityID) const {
  return std::ranges::find(running_->restrictedAbilities, abilityID.substr(0, 5)) !=
         running_->restrictedAbilities.end();
}

bool AssetManager::UnrestrictAbility(std::string_view abilityID) {
  return std::erase(running_->restrictedAbilities, std::string(abilityID.substr(0, 5))) > 0;
}

}  // namespace casmora
