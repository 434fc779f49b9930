#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "data/City.h"
#include "data/MetaDataType.h"
#include "data/PricingTables.h"
#include "data/ProgressionTables.h"
#include "engine/assets/Bundles.h"

namespace casmora {

struct Template;

// All tables that came with the content. Who only looks something up finds it in Abilities.h, Atlas.h and
// Catalogue.h.
class ContentTables : public Component {
 public:
  void ReadCities(const Bundle& bundle);
  void ReadNeighborhoods(const Bundle& bundle);
  void ReadDistributions(const Bundle& bundle);
  void ReadHashCheck(const Bundle& bundle);
  void ReadSpreadsheets(const Bundle& bundle);

  // Records, each by its id.
  std::map<std::string, City> cities;  // by name
  std::vector<std::string> cityNames;  // by level, from 1
  std::map<int, Neighborhood> neighborhoods;
  std::map<std::string, int> neighborhoodNames;  // document → id
  using Distributions = std::map<std::string, std::vector<int>>;
  std::map<std::string, Distributions> neighborMap;  // what kinds of buyers there are
  std::map<std::string, Ability> abilities;
  std::map<std::string, std::shared_ptr<const Template>> templates;  // the houses asked for so far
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
  std::map<std::string, std::string, std::less<>> colors;  // of their materials
  Table<MetaDataPropRow> metaDataPropTable;
  std::map<std::string, std::string, std::less<>> propNameById;
  std::map<std::string, std::vector<std::string>, std::less<>> propGroups;
  Table<MetaDataSponsorshipRow> metaDataSponsorshipTable;
  Table<MetaDataRoomRow> metaDataRoomTable;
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
  void ReadSkillTree(const JSONObject& document);
  void AddProp(MetaDataPropRow row);
  void AddType(MetaDataType type);
};

}  // namespace casmora
