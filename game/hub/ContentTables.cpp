/*
 * Fills the content tables from the text documents of bundles and answers simple lookups on them.
 * The Read methods take one bundle apiece and add to what is already there, so that for most
 * tables the first entry under a key stays. ReadSpreadsheets picks a reader by the document's
 * name, and most of these go through Rows, which turns a taker of one row into a reader of a whole
 * document. Abilities, FindAbility and the Atlas functions at the end read the same component
 * through The and hand out references or pointers into it, not copies.
 */
#include "hub/ContentTables.h"

#include <algorithm>
#include <array>
#include <functional>

#include "core/Cities.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/Lists.h"
#include "data/Record.h"
#include "hub/Abilities.h"
#include "hub/Atlas.h"
#include "hub/TitleData.h"

namespace casmora {

DESCRIBE(ContentTables) {}

namespace {

// A document holds its record under its own name.
template <typename T>
std::optional<T> ReadNamed(const TextAsset& document) {
  // An empty document gives nothing without a word in the log.
  if (document.text.empty()) return std::nullopt;
  try {
    // An exception from parsing or reading ends here as a log line and an empty result, so that
    // one damaged document doesn't end the caller's loop over the others.
    return ReadRecord<T>(JSONObject::Parse(document.text).Object(document.name));
  } catch (const std::exception& error) {
    log::Error("{}: {}", document.name, error.what());
    return std::nullopt;
  }
}

using ReadDocument = std::function<void(const JSONObject& document, const std::string& name)>;

// Rows reach the taker in document order. That order decides between duplicates: Table::Add keeps
// the first row of an id, while the multiplier maps filled with [] keep the last.
template <typename Row>
ReadDocument Rows(std::function<void(Row)> take) {
  return [take](const JSONObject& document, const std::string& name) {
    for (const JSONObject& object : document.Objects(name)) {
      if (auto row = TryReadRecord<Row>(object, name + " row")) take(std::move(*row));
    }
  };
}

// Skills that players can't learn yet.
bool IsRestricted(std::string_view abilityID) {
  // The first five characters decide, so "CAR05" bars "CAR05001" as well. An id shorter than that
  // is compared whole.
  constexpr std::array<std::string_view, 4> kSkills = {"CAR05", "CAR06", "TIL03", "SPE03"};
  return std::ranges::find(kSkills, abilityID.substr(0, 5)) != kSkills.end();
}

}  // namespace

void ContentTables::OnCreate() {
  // Makes one empty place for each city name id. ReadCities writes into these places by level and
  // doesn't add any, so this has to come first.
  cityNames.resize(Cities::cityNameIds.size());
}

void ContentTables::ReadCities(const Bundle& bundle) {
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto city = ReadNamed<City>(document);
    // The first document of a city name counts. A later one is dropped before it can touch
    // cityNames.
    if (!city || cities.contains(city->cityName)) continue;
    // Levels start at 1, so a city of level 3 goes to place 2. A city whose level has no place
    // here is still kept in cities.
    if (city->level >= 1 && city->level <= static_cast<int>(cityNames.size())) {
      cityNames[static_cast<size_t>(city->level - 1)] = city->cityName;
    }
    // The key is copied before the city is moved away, as it is a part of that city.
    std::string name = city->cityName;
    cities.emplace(name, std::move(*city));
  }
}

void ContentTables::ReadNeighborhoods(const Bundle& bundle) {
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto neighborhood = ReadNamed<Neighborhood>(document);
    if (!neighborhood) continue;
    // The document's name becomes the key, whatever the record itself says.
    neighborhood->neighborhoodKey = document.name;
    if (!neighborhoodNames.emplace(document.name, neighborhood->neighborhoodID).second) continue;
    neighborhoods.emplace(neighborhood->neighborhoodID, std::move(*neighborhood));
  }
}

// Reads the first document of the bundle: groups, in them named lists of numbers. A list known by
// the same group and name is replaced, and the others stay.
void ContentTables::ReadDistributions(const Bundle& bundle) {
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

void ContentTables::ReadHashCheck(const Bundle& bundle) {
  auto documents = bundle.Files().Texts();
  if (documents.empty()) return;
  // ReadNamed looks for the record under the document's name, so the name is set to the key that
  // the record has. This changes the local list.
  documents[0].name = "hashcheck";
  hashCheck = ReadNamed<HashCheck>(documents[0]);
}

void ContentTables::ReadSpreadsheets(const Bundle& bundle) {
  // Table::Find compares ids exactly. Tables filled through ToLower must therefore be asked in
  // lower case, while Renovationclasses, RCtoBCTable, MetaDataTypeTable and Roomsizethreshold keep
  // the spelling of their rows.
  const std::map<std::string, ReadDocument> tables = {
      {"techTree", [this](const JSONObject& document, const std::string&) { ReadSkillTree(document); }},
      {"AppraiseCapitalMultipliers",
       [this](const JSONObject& document, const std::string& name) {
         // The record may lie under the document's name or be the document itself; both forms are
         // read.
         bool wrapped = document.IsObject(name);
         capitalMultipliers =
             ReadRecord<AppraiseCapitalMultipliers>(wrapped ? document.Object(name) : document);
       }},
      {"CapitalProgression",
       [this](const JSONObject& document, const std::string& name) {
         for (const JSONObject& row : document.Objects(name)) {
           uint64_t threshold = row.Get<uint64_t>("Threshold");
           auto& known = capitalProgressThresholdList;
           // A threshold that is already known isn't added again, so reading the same table twice
           // changes nothing. The order is that of first appearance, not of size.
           if (std::ranges::find(known, threshold) == known.end()) known.push_back(threshold);
         }
       }},
      {"MetaDataRoomTable",
       Rows<MetaDataRoomRow>([this](MetaDataRoomRow row) { metaDataRoomTable.Add(ToLower(row.id), row); })},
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
         metaDataSponsorshipTable.Add(ToLower(row.id), row);
       })},
      {"MetaDataTypeTable", Rows<MetaDataType>([this](MetaDataType row) { AddType(row); })},
      {"Roomsizethreshold", Rows<RoomSizeThresholdRow>([this](RoomSizeThresholdRow row) {
         tableRoomSizeThreshold.Add(row.room, row);
       })},
  };
  for (const TextAsset& document : bundle.Files().Texts()) {
    auto table = tables.find(document.name);
    // Documents without a reader are passed over silently, as are empty ones.
    if (table == tables.end() || document.text.empty()) continue;
    Guarded(document.name, [&] { table->second(JSONObject::Parse(document.text), document.name); });
  }
}

// Every entry of the list is itself a JSON text and is parsed separately. Entries that can't be
// read are left out, and so are restricted skills, for which FindAbility then gives null.
void ContentTables::ReadSkillTree(const JSONObject& document) {
  for (const std::string& text : ReadRecord<ListJson>(document).list) {
    auto object = JSONObject::TryParse(text);
    auto ability = object ? TryReadRecord<Ability>(*object, "Ability") : std::nullopt;
    if (ability && !IsRestricted(ability->id)) abilities.emplace(ability->id, *ability);
  }
}

void ContentTables::AddProp(MetaDataPropRow row) {
  std::string name = ToLower(row.id);
  // A repeated id ends here, before its name could enter the groups a second time.
  if (!metaDataPropTable.Add(name, row)) return;
  if (!row.propID.empty()) propNameById.emplace(row.propID, name);
  // Such a prop can still be found by its name and its propID, which were entered above.
  if (row.propID.ends_with("000")) return;  // never offered as a choice
  propGroups[GameUtility::GetFurnitureBaseName(row.id)].push_back(name);
  for (const std::string& group : row.groupIDs) propGroups[ToLower(group)].push_back(name);
}

// Enters the type's colors under the required id and a three-digit index: the second color of
// "CAR01" is found under "CAR01001". Lists of unequal length are read as far as both go. A key
// that is already there keeps its color.
void ContentTables::AddType(MetaDataType type) {
  for (size_t i = 0; i < std::min(type.requiredIDs.size(), type.colorIDs.size()); ++i) {
    for (size_t j = 0; j < type.colorIDs[i].size(); ++j) {
      colors.emplace(fmt::format("{}{:03}", type.requiredIDs[i], j), type.colorIDs[i][j]);
    }
  }
  // Add takes the id by reference and the row by value. Without this copy the id would refer to a
  // string that has been moved from.
  std::string id = type.id;
  metaDataTypeTable.Add(id, std::move(type));
}

// ---- For those who look something up

const std::map<std::string, Ability>& Abilities() {
  return The<ContentTables>().abilities;
}

// Null for an unknown id. The pointer leads into a std::map, whose entries stay in place when
// others are added.
const Ability* FindAbility(const std::string& id) {
  auto found = Abilities().find(id);
  return found == Abilities().end() ? nullptr : &found->second;
}

const std::map<std::string, City>& Atlas::Cities() {
  return The<ContentTables>().cities;
}

// The season is looked up last, and just for a known city that allows snow.
bool Atlas::IsUnderSnow(const std::string& city) {
  auto found = Cities().find(city);
  return found != Cities().end() && found->second.allowSnow && Trim(ReadTitleDataText("Season")) == "winter";
}

// Halloween makes it evening in any city, even one that the tables don't know.
bool Atlas::IsEvening(const std::string& city) {
  auto found = Cities().find(city);
  return (found != Cities().end() && found->second.isEvening) ||
         Trim(ReadTitleDataText("Holiday")) == "halloween";
}

// The city of level n is at n - 1; a level without a city has an empty name.
const std::vector<std::string>& Atlas::CityNames() {
  return The<ContentTables>().cityNames;
}

const std::map<int, Neighborhood>& Atlas::Neighborhoods() {
  return The<ContentTables>().neighborhoods;
}

}  // namespace casmora
