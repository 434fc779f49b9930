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
#include "data/City.h"
#include "data/HouseData.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/ProgressionTables.h"
#include "engine/assets/Bundles.h"

namespace casmora {

// A family of materials: what a surface can be made of, at which skill level, in which colours.
struct MetaDataType : MetaDataBase {
  std::vector<std::string> materialTypes;
  std::vector<std::string> requiredIDs;
  std::vector<std::vector<std::string>> colorIDs;
  std::vector<int> levels;
  std::vector<std::vector<std::string>> materialIDs;

  // Colours must be ones that can be shown, or stand there already. Gives the reason when they are not.
  std::optional<std::string> WhyInvalid(const MetaDataType& existing) const;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members.Commas("MaterialTypes", materialTypes);
    members.Commas("RequiredIDs", requiredIDs);
    members.Groups("ColorIDs", colorIDs);
    std::vector<std::vector<std::string>> entries;
    for (int level : levels) entries.push_back({std::to_string(level)});
    members.Groups("Levels", entries);
    levels.clear();
    for (const auto& entry : entries)
      levels.push_back(JSONValue(entry.at(0)).As<int>());  // the first of each counts
    members.Groups("MaterialIDs", materialIDs);
  }
};

// Knows where everything lies that came with the content bundles. Texts and small pictures are read at once,
// all else when it is asked for.
class AssetManager : public Component {
 public:
  using Index = std::map<std::string, size_t, std::less<>>;  // name → slot of its bundle
  using Sprites = std::map<std::string, SpritePtr, std::less<>>;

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

  // The table row of an object by its name: "KT_0_Cabinets_5x6_01" → "ktcabinets".
  const MetaDataRow* GetMetaData(std::string_view objectName) const;
  // Tries up to three collection numbers; skipNum counts those that were missing.
  const MetaDataType* GetMetaDataType(std::string_view typeId, int collectionNum, RenovationType::Size size,
                                      int& skipNum) const;
  std::optional<std::string> GetMetaDataColorHex(std::string_view skillName, int level, int colorIndex) const;
  const MetaDataPropRow* GetMetaDataProp(std::string_view objectName) const;
  const MetaDataPropRow* GetMetaDataPropByPropId(std::string_view propId) const;
  std::vector<std::string> GetMetaDataPropNamesByGroup(std::string_view groupName) const;
  const MetaDataSponsorshipRow* GetMetaDataSponsorship(std::string_view id) const;
  const MetaDataRoomRow* GetMetaDataRoom(std::string_view roomId) const;

  bool IsAbilityRestricted(std::string_view abilityID) const;
  bool UnrestrictAbility(std::string_view abilityID);

  // Pictures by name.
  Sprites images, emojis, avatars, guildInsignias, worldFlags;

  // Records, each by its id.
  std::map<std::string, City> cities;  // by name
  std::vector<std::string> cityNames;  // by level, from 1
  std::map<int, Neighborhood> neighborhoods;
  std::map<std::string, int> neighborhoodNames;  // document → id
  using Distributions = std::map<std::string, std::vector<int>>;
  std::map<std::string, Distributions> neighborMap;  // what kinds of buyers there are
  std::map<std::string, Ability> abilities;
  std::vector<uint64_t> capitalProgressThresholdList;
  std::optional<HashCheck> hashCheck;

  // Designers' tables, in their order. The first row of an id counts.
  template <typename Row>
  struct Table {
    std::vector<Row> rows;
    std::map<std::string, size_t, std::less<>> places;

    bool Add(const std::string& id, Row row) {
      if (!places.emplace(id, rows.size()).second) return false;
      rows.push_back(std::move(row));
      return true;
    }
    const Row* Find(std::string_view id) const {
      auto place = places.find(id);
      return place == places.end() ? nullptr : &rows[place->second];
    }
  };
  Table<MetaDataRow> metaDataTable;
  Table<MetaDataType> metaDataTypeTable;
  Table<SponsorshipRow> tableSponsorship;
  Table<RCToBCRow> tableRCToBC;
  Table<RenovationClassRow> tableRenoClasses;
  Table<RoomSizeThresholdRow> tableRoomSizeThreshold;
  AppraiseCapitalMultipliers capitalMultipliers;
  std::map<RenovationType::Size, AppraiseFamilySizeMultiplierRow> familySizeMultipliers;
  std::map<std::string, AppraiseBudgetMultiplierRow> budgetMultipliers;
  std::map<std::string, AppraiseStagingMultiplierRow> stagingMultipliers;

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
  void ReadCities(const Bundle& bundle);
  void ReadNeighborhoods(const Bundle& bundle);
  void ReadDistributions(const Bundle& bundle);
  void ReadHashCheck(const Bundle& bundle);
  void ReadSpreadsheets(const Bundle& bundle);
  void ReadSkillTree(const JSONObject& document);
  void AddProp(MetaDataPropRow row);
  void AddType(MetaDataType type);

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
