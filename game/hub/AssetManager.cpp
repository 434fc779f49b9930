/*
 * Sorts the downloaded bundles by their names and finds assets in them. ProcessAssetBundle either
 * notes in an index which slot holds each asset, or takes sprites, sounds and tables out at once.
 * A later lookup goes from the asset's name to its slot, from there to the bundle that
 * AssetBundleLoader holds, and loads the asset from it. Slot numbers are thus shared with the
 * loader, and an entry is of use only while its bundle stays there. Sprites and materials found
 * this way are kept in a list of recent use, and clearing up frees what nobody holds any more.
 */
#include "hub/AssetManager.h"

#include <malloc.h>
#include <algorithm>
#include <list>

#include "core/GameQueries.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneLoader.h"
#include "house/FloorTypeID.h"
#include "hub/AssetBundleLoader.h"
#include "hub/Atlas.h"
#include "hub/AudioManager.h"
#include "hub/ContentTables.h"
#include "hub/Pictures.h"
#include "hub/QualityManager.h"

namespace casmora {
namespace {

constexpr std::string_view kTemplate = "tpl", kMaterial = "mat";

// Limits two things: how many recent assets are held, and how many may drop out before a clearing
// up.
size_t poolSize = 64;

struct AssetPath {
  std::string base, extension;

  explicit AssetPath(const std::string& path) {
    // Without a slash, rfind gives npos, and adding 1 wraps to 0, so the whole text is the file
    // name.
    std::string file = path.substr(path.rfind('/') + 1);
    // "props/lamp.tpl" gives the base "lamp" and the extension "tpl". With more dots only the
    // first two parts count: "lamp.old.tpl" has the extension "old" and would not pass as a
    // template.
    std::vector<std::string> parts = Split(file, ".");
    base = parts[0];
    if (parts.size() > 1) extension = parts[1];
  }
};

}  // namespace

struct AssetManager::Running {
  Index maps, floorTiles, furniture, largeImages, materials, textures, walls, photoFrames, techTreeIcons,
      postCards, worldMaps, lots, templates, cityFanfares, houseRushImages, anchoredPropSystem,
      neighborhoodHouseLOD, fakeHouses, lutMaterials, announcementSprites;
  std::set<size_t> taken;  // slots; the first lessons need them before the game does
  // Filled together with floorTiles, so an id found in one is also in the other.
  std::map<std::string, std::string, std::less<>> floorTilesIDToName;

  // Pointers to const void let sprites and materials share one list while each entry still keeps
  // its asset alive.
  std::list<std::shared_ptr<const void>> recentlyUsed;
  size_t unusedObjects = 0;  // that have left it since the last clearing up
};

AssetManager::AssetManager() : running_(std::make_unique<Running>()) {}
// Defined here, where Running is complete, because the unique_ptr has to be able to delete it.
AssetManager::~AssetManager() = default;

DESCRIBE(AssetManager) {}

void AssetManager::SetPoolSizes(size_t objects) {
  poolSize = objects;
}

void AssetManager::OnCreate() {
  // After a scene has loaded, what only the previous one used can go.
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
  // The list has to be emptied first, as its pointers would keep the assets in use while
  // FreeUnused runs.
  running_->recentlyUsed.clear();
  FreeUnused();
  malloc_trim(0);  // they leave holes among what stays: only now the system gets these back
}

// What a bundle is follows from the first of these words that its name contains.
struct AssetManager::Kind {
  std::string_view word;
  std::function<void(AssetManager&, const Bundle&, size_t slot)> process;

  // The index is given as a pointer to a member, since the table of kinds is static and the
  // manager is known only when a bundle is processed. An empty extension lets every file in.
  static Kind Indexed(std::string_view word, Index Running::*index, std::string_view extension = "") {
    return {word, [index, extension](AssetManager& m, const Bundle& bundle, size_t slot) {
              m.IndexAll(bundle, slot, (*m.running_).*index, extension);
            }};
  }
  // For pictures that are taken out at once and looked up in a map, with no slot needed
  // afterwards.
  static Kind Pictures(std::string_view word, Sprites AssetManager::*sprites) {
    return {word, [sprites](AssetManager& m, const Bundle& bundle, size_t slot) {
              m.TakeSprites(bundle, slot, m.*sprites);
            }};
  }
  static Kind Read(std::string_view word, void (AssetManager::*read)(const Bundle&)) {
    return {word, [read](AssetManager& m, const Bundle& bundle, size_t) { (m.*read)(bundle); }};
  }
  static Kind Table(std::string_view word, void (ContentTables::*read)(const Bundle&)) {
    return {word,
            [read](AssetManager&, const Bundle& bundle, size_t) { (The<ContentTables>().*read)(bundle); }};
  }
};

const std::vector<AssetManager::Kind>& AssetManager::Kinds() {
  using M = AssetManager;
  // The order decides. "vanilla-texture-wallpaper" contains "texture" and "wall" and goes to the
  // textures because that word comes first. "images-large" has to stand before "images", and
  // "shared" before "city", or "vanilla-shared-city" would be read as a table of cities. A new
  // word has to be checked against the bundle names that later words are meant to catch.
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
         // Filled like the other indexes; GetTechTreeIcons looks here.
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
      Kind::Table("city", &ContentTables::ReadCities),
      Kind::Read("audio", &M::TakeAudio),
      Kind::Table("neighbortexts", &ContentTables::ReadNeighborhoods),
      Kind::Table("hashcheck", &ContentTables::ReadHashCheck),
      Kind::Indexed("house-rush", &Running::houseRushImages),
      Kind::Table("spreadsheets", &ContentTables::ReadSpreadsheets),
      Kind::Table("neighbor-map", &ContentTables::ReadDistributions),
      Kind::Indexed("anchoredpropsystem", &Running::anchoredPropSystem),
      Kind::Indexed("houselod", &Running::neighborhoodHouseLOD),
      Kind::Indexed("fake-houses", &Running::fakeHouses),
      Kind::Indexed("lut-mat", &Running::lutMaterials),
      Kind::Indexed("announcements", &Running::announcementSprites),
  };
  return kinds;
}

void AssetManager::ProcessAssetBundle(const BundlePtr& bundle, size_t slot) {
  // The bundle is checked before the slot is marked, so an empty slot can still be processed once
  // its bundle has arrived. A slot that is marked is not processed again.
  if (!bundle || !running_->taken.insert(slot).second) return;
  auto kind = std::ranges::find_if(
      Kinds(), [&](const Kind& one) { return bundle->Name().find(one.word) != std::string::npos; });
  // A bundle that fits no word is passed over without a message, though its slot counts as taken.
  if (kind != Kinds().end()) Guarded(bundle->Name(), [&] { kind->process(*this, *bundle, slot); });
}

void AssetManager::IndexAll(const Bundle& bundle, size_t slot, Index& index, std::string_view extension) {
  for (const std::string& path : bundle.AssetPaths()) {
    AssetPath asset(path);
    if (!extension.empty() && asset.extension != extension) continue;
    // Names are kept as the bundle spells them, while Find lower-cases what it looks for. An asset
    // listed with capitals would not be found.
    bool isNew = index.emplace(asset.base, slot).second;  // the first one stays
    if (!isNew && &index == &running_->furniture) log::Warning("Duplicate furniture: {}", path);
  }
}

void AssetManager::IndexFloors(const Bundle& bundle, size_t slot) {
  for (const std::string& path : bundle.AssetPaths()) {
    if (AssetPath(path).extension != kTemplate) continue;
    // Floors are looked up by the id inside the template and not by file name, so each template
    // has to be loaded here to read it.
    Object* tile = bundle.Files().FindTemplate(AssetPath(path).base);
    FloorTypeID* floor = tile ? tile->Get<FloorTypeID>() : nullptr;
    // The name is stored only if the id was new, so slot and name come from the same bundle when
    // two share an id.
    if (floor && running_->floorTiles.emplace(floor->id, slot).second)
      running_->floorTilesIDToName[floor->id] = tile->name;
  }
}

void AssetManager::TakeSprites(const Bundle& bundle, size_t slot, Sprites& sprites) {
  // If two sprites have the same name, the first one stays.
  for (const SpritePtr& sprite : bundle.Files().Sprites()) sprites.emplace(sprite->name, sprite);
  // The map now holds the sprites, so the bundle can go. Nothing may use the bundle after this
  // line, since the slot may have held the last pointer to it.
  if (auto* loader = AssetBundleLoader::S()) loader->Release(slot);
}

void AssetManager::TakeFlags(const Bundle& bundle, size_t slot) {
  Sprites flags;
  TakeSprites(bundle, slot, flags);
  for (const auto& [name, sprite] : flags) {
    // The flag is renamed, so a copy is made and the bundle's own sprite keeps its name. "South
    // Korea" becomes "southkorea", and that is how a flag has to be looked up.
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
    // Files in which no sound is found are left out.
    if (SoundPtr clip = bundle.Files().FindSound(name)) clips.emplace_back(name, clip);
  }
  AudioManager::S()->LoadAudio(clips);
}

AssetSet* AssetManager::SetOf(const Index& index, std::string_view name) const {
  auto place = index.find(name);
  AssetBundleLoader* loader = AssetBundleLoader::S();
  // The result is null if the name is unknown, there is no loader, the slot lies beyond its list,
  // or the bundle has been released. Callers need only this one check.
  if (place == index.end() || !loader || place->second >= loader->AssetBundles().size()) return nullptr;
  const BundlePtr& bundle = loader->AssetBundles()[place->second];
  return bundle ? &bundle->Files() : nullptr;
}

// The member function passed as find decides what kind of asset is loaded. A name that is in no
// index gives null without a message; an error is logged only if the name is listed and loading
// fails.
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
  // Without whenMissing the caller gets null and nothing more is logged.
  if (!found && whenMissing) log::Error("{}{}", whenMissing, name);
  return found;
}

SpritePtr AssetManager::FindSprite(const Index& index, std::string_view name) {
  SpritePtr found = Find(index, name, &AssetSet::FindSprite);
  // Objects from templates are not remembered in this way; only sprites and materials are.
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
  // Taking the asset out before putting it in front keeps each one in the list once, with the
  // latest use first.
  running_->recentlyUsed.remove(used);
  running_->recentlyUsed.push_front(std::move(used));
  if (running_->recentlyUsed.size() <= poolSize) return;
  running_->recentlyUsed.pop_back();
  // With a pool size of 64, the 65th different asset pushes out the oldest. The 65th one pushed
  // out starts a clearing up, which sets the count back to 0. Freeing in batches spares a search
  // for unused assets at each change.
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
  // These are template objects; the materials themselves come from GetMaterials, which uses the
  // index of textures.
  return FindObject(running_->materials, name);
}
Object* AssetManager::GetWorldMaps(std::string_view name) {
  return FindObject(running_->worldMaps, name);
}

Object* AssetManager::GetFloorTiles(std::string_view floorId) {
  // Unlike the other names, a floor id is compared exactly, capitals included.
  AssetSet* set = SetOf(running_->floorTiles, floorId);
  // The second lookup can't miss, because IndexFloors stores a name for each id it adds.
  return set ? set->FindTemplate(running_->floorTilesIDToName.find(floorId)->second) : nullptr;
}

Object* AssetManager::GetFurnitures(std::string_view name) {
  // An empty name stands for the default piece, which Find looks up as "default".
  return FindObject(running_->furniture, name.empty() ? "Default" : name, "Failed to find prop: ");
}

bool AssetManager::FurnitureExists(std::string_view name) const {
  // Asks the index alone and loads nothing, so GetFurnitures can still return null if the bundle
  // has been released.
  return running_->furniture.contains(ToLower(name));
}

Object* AssetManager::GetCityFanfares(int cityId) {
  // An id outside the list throws. A negative one becomes a huge number in the cast and throws
  // too.
  return GetCityFanfares(Atlas::CityNames().at(static_cast<size_t>(cityId)));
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
  // The index of textures holds only files with the extension "mat", so what it leads to are
  // materials.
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
// As the city looks at this time of the year.
SpritePtr AssetManager::GetPostcards(std::string_view name) {
  const std::string city(name);
  // Under snow, "oslo" is looked up as "oslo_winter". If there is no such card the result is null;
  // the plain one is not tried.
  return FindSprite(running_->postCards, Atlas::IsUnderSnow(city) ? city + "_winter" : city);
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
    // Each image in the index is loaded and remembered, even those that don't match, and this can
    // push other assets out of the recent list.
    SpritePtr sprite = FindSprite(running_->houseRushImages, name);
    // Compared with the sprite's own name, so capitals in the prefix count, unlike in the lookups
    // by name.
    if (sprite && sprite->name.starts_with(prefix)) icons.push_back(sprite);
  }
  if (icons.empty()) log::Error("Assets starting with {} could not be loaded!", prefix);
  return icons;
}

HousePtr AssetManager::GetFakeHouse(std::string_view name) {
  std::string key = ToLower(name);
  AssetSet* set = SetOf(running_->fakeHouses, key);
  auto text = set ? set->FindText(key) : std::nullopt;
  // A house that is not listed, a released bundle and a missing text all end here.
  if (!text) {
    log::Error("Failed to find fake house: {}", name);
    return nullptr;
  }
  auto house = TryReadRecord<HouseDataInstance>(JSONObject::Parse(*text), "HouseDataInstance");
  if (!house) return nullptr;
  // The stored house is fitted to the player's present number of workers before anyone sees it.
  house->SyncNumberOfWorkers(GameQueries::Get().totalWorkersCount());
  // Each call reads the text anew and gives out a house of its own, so changes to one don't reach
  // the next.
  return std::make_shared<HouseDataInstance>(std::move(*house));
}

std::optional<std::string> AssetManager::GetTemplateText(std::string_view name) {
  std::string key = ToLower(name);
  AssetSet* set = SetOf(running_->templates, key);
  // Empty when the template is unknown or its bundle is gone; nothing is logged.
  return set ? set->FindText(key) : std::nullopt;
}

// ---- For those who only want a picture

const Pictures::Sprites& Pictures::Images() {
  // This is the manager's own map and not a copy, so pictures from bundles processed later appear
  // in it too.
  return The<AssetManager>().images;
}
const Pictures::Sprites& Pictures::Emojis() {
  return The<AssetManager>().emojis;
}
const Pictures::Sprites& Pictures::Avatars() {
  return The<AssetManager>().avatars;
}
const Pictures::Sprites& Pictures::GuildInsignias() {
  return The<AssetManager>().guildInsignias;
}
const Pictures::Sprites& Pictures::WorldFlags() {
  return The<AssetManager>().worldFlags;
}
SpritePtr Pictures::GetLargeImages(std::string_view name) {
  // Goes through the manager, so pictures fetched this way also count as recently used.
  return The<AssetManager>().GetLargeImages(name);
}
SpritePtr Pictures::GetTechTreeIcons(std::string_view name) {
  return The<AssetManager>().GetTechTreeIcons(name);
}
SpritePtr Pictures::GetAnnouncementSprites(std::string_view name) {
  return The<AssetManager>().GetAnnouncementSprites(name);
}
SpritePtr Pictures::GetPostcards(std::string_view name) {
  return The<AssetManager>().GetPostcards(name);
}
SpritePtr Pictures::GetPhotoFrames(std::string_view name) {
  return The<AssetManager>().GetPhotoFrames(name);
}
SpritePtr Pictures::GetHouseRushImages(std::string_view name) {
  return The<AssetManager>().GetHouseRushImages(name);
}
std::vector<SpritePtr> Pictures::GetHouseRushIcons(std::string_view prefix) {
  return The<AssetManager>().GetHouseRushIcons(prefix);
}

}  // namespace casmora
