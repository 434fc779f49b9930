#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "data/HousePtr.h"
#include "engine/assets/Bundles.h"
#include "hub/Pictures.h"

namespace casmora {

// Knows where everything lies that came with the content bundles. Texts and small pictures are read at once,
// all else when it is asked for.
class AssetManager : public Component {
 public:
  using Index = std::map<std::string, size_t, std::less<>>;  // name → slot of its bundle
  using Sprites = Pictures::Sprites;

  AssetManager();
  ~AssetManager() override;

  static void SetPoolSizes(size_t objects);  // how much of what was used lately stays loaded

  // A word in the bundle's name tells what it holds.
  void ProcessAssetBundle(const BundlePtr& bundle, size_t slot);

  // Templates to make copies of; null when there is none.
  Object* GetMaps(std::string_view name);
  Object* GetLots(std::string_view name);
  Object* GetFloorTiles(std::string_view floorId);
  Object* GetFurnitures(std::string_view name);  // the fallback "Default" without a name
  bool FurnitureExists(std::string_view name) const;
  Object* GetWalls(std::string_view name);
  Object* GetMaterialObject(std::string_view name);
  Object* GetWorldMaps(std::string_view name);
  Object* GetCityFanfares(int cityId);
  Object* GetCityFanfares(std::string_view name);
  Object* GetAnchoredPropSystemObject(std::string_view name);
  Object* GetNeighborhoodHouseLODObject(std::string_view name);

  MaterialPtr GetMaterials(std::string_view name);
  MaterialPtr GetLutMaterial(std::string_view name);

  SpritePtr GetTechTreeIcons(std::string_view name);
  SpritePtr GetHouseRushImages(std::string_view name);
  std::vector<SpritePtr> GetHouseRushIcons(std::string_view prefix);
  SpritePtr GetPostcards(std::string_view name);
  SpritePtr GetPhotoFrames(std::string_view name);
  SpritePtr GetAnnouncementSprites(std::string_view name);
  SpritePtr GetLargeImages(std::string_view name);
  HousePtr GetFakeHouse(std::string_view name);
  std::optional<std::string> GetTemplateText(std::string_view name);  // of a house

  // Pictures by name.
  Sprites images, emojis, avatars, guildInsignias, worldFlags;

 protected:
  void OnCreate() override;

 private:
  struct Kind;
  static const std::vector<Kind>& Kinds();

  void IndexAll(const Bundle& bundle, size_t slot, Index& index, std::string_view extension = "");
  void IndexFloors(const Bundle& bundle, size_t slot);
  void TakeSprites(const Bundle& bundle, size_t slot, Sprites& sprites);
  void TakeFlags(const Bundle& bundle, size_t slot);
  void TakeAudio(const Bundle& bundle);

  AssetSet* SetOf(const Index& index, std::string_view name) const;
  template <typename Asset>
  Asset Find(const Index& index, std::string_view name, Asset (AssetSet::*find)(std::string_view));
  Object* FindObject(const Index& index, std::string_view name, const char* whenMissing = nullptr);
  SpritePtr FindSprite(const Index& index, std::string_view name);
  MaterialPtr FindMaterial(const Index& index, std::string_view name);
  void Remember(std::shared_ptr<const void> used);
  void FreeUnused();
  void UnloadUnusedAssets();

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
