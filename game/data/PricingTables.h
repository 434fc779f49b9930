// Rows of the designers' tables behind prices, job times and appraisals.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/RenovationType.h"

namespace casmora {

using Multipliers = std::map<std::string, float>;  // "J0", "A3", "F2": a kind of buyer and its class

// Every column that the row itself does not name.
Multipliers ReadMultipliers(const JSONObject& row, std::initializer_list<std::string_view> named);

// One row per skill and level, with as many multiplier columns as the table happens to have. The
// multipliers are kept by column name, so a new kind of buyer needs no new field.
struct AppraiseSkillMultiplierRow {
  std::string renoCapability;
  int level = 0;
  Multipliers multipliers;

  // Joins skill and level with a comma: "Tiling" at level 3 gives "Tiling,3". Lookups must build
  // the key in the same way.
  std::string Key() const { return renoCapability + "," + std::to_string(level); }

  template <typename Members>
  void List(Members& members) {
    members("RC", renoCapability);
    members("L", level);
    if constexpr (Members::reads) {
      // Must name every column that has a field of its own. One that is left out would be read as
      // a multiplier as well, and a text column would then be taken for a number.
      multipliers = ReadMultipliers(members.object, {"RC", "L"});
    } else {
      for (const auto& [name, value] : multipliers) members(name, value);
    }
  }
};

// Both have the columns and the key of the skill row, but being types of their own they can't be
// mistaken for each other in a list.
struct AppraiseBudgetMultiplierRow : AppraiseSkillMultiplierRow {};
struct AppraiseStagingMultiplierRow : AppraiseSkillMultiplierRow {};

struct AppraiseFamilySizeMultiplierRow {
  RenovationType::Size size = RenovationType::Size::Small;
  Multipliers multipliers;

  template <typename Members>
  void List(Members& members) {
    if constexpr (Members::reads) {
      size = ParseRoomSize(members.object.Text("S"));
      // The size column is left out here because it holds a word and is read just above.
      multipliers = ReadMultipliers(members.object, {"S"});
    } else {
      members.ByName("S", size);
      for (const auto& [name, value] : multipliers) members(name, value);
    }
  }
};

// By room size, and for the design by level from 5 on.
struct AppraiseCapitalMultipliers {
  std::vector<float> sizeGeneralMultipliers;
  std::vector<float> sizeSqFootageMultipliers;
  std::vector<float> designMultipliers;

  template <typename Members>
  void List(Members& members) {
    members("SizeGeneral", sizeGeneralMultipliers);
    members("SizeSqFootage", sizeSqFootageMultipliers);
    members("Design", designMultipliers);
  }
};

// What a renovation costs before any multiplier.
struct RCToBCRow {
  RenovationType::Size size = RenovationType::Size::Small;
  std::string renoCapability;
  std::string material;
  std::string renoName;
  int capitalCurrency = 0;

  std::string Name() const;  // for players, in their language
  // The three parts are joined without a separator: Small, "Staging" and "oak" give
  // "SmallStagingoak". Case counts, so anyone who builds such a key must write the material as
  // this row holds it.
  std::string Key() const { return std::string(EnumName(size)) + renoCapability + material; }

  template <typename Members>
  void List(Members& members) {
    if constexpr (Members::reads) {
      size = ParseRoomSize(Replace(members.object.Text("S"), "-", ""));  // "X-Large"
    } else {
      members.ByName("S", size);
    }
    members("RC", renoCapability);
    members("M", material);
    // Has to follow the two columns above, since it tests the one and changes the other. After a
    // read, "Oak" under Staging is held as "oak" and enters Key() that way; other skills keep
    // their material as written.
    if (renoCapability == "Staging") material = ToLower(material);
    members("N", renoName);
    if constexpr (Members::reads) {
      std::string price = members.object.Text("CC");
      // An empty cell, or one with any character besides digits and minus signs, such as "n/a" or
      // "12.5", gives a price of 0 instead of a failed row. "1200" passes and is read as 1200.
      bool isNumber = !price.empty() && price.find_first_not_of("-0123456789") == std::string::npos;
      capitalCurrency = isNumber ? members.object.template Get<int>("CC") : 0;
    } else {
      members("CC", capitalCurrency);
    }
  }
};

struct RenovationClassRow {
  std::string id;  // a skill's
  int timeClass = 0;
  int capitalClass = 0;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("TimeClass", timeClass);
    members("CapitalClass", capitalClass);
  }
};

// From which floor area on a room counts as medium, large and extra large.
struct RoomSizeThresholdRow {
  std::string room;
  std::vector<int> sizes;

  template <typename Members>
  void List(Members& members) {
    members("R", room);
    // S holds a comma list of numbers here, whereas in the cost and family size rows it holds the
    // name of a size.
    members.Commas("S", sizes);
  }
};

// How run-down the houses of a neighbourhood are, and what work costs there.
struct ProblemAreasScalingRow {
  int neighborhoodID = -1;
  std::vector<std::string> techCanBeProblem;
  int maxProblemAreas = 0;
  int maxImprovements = 0;
  int chance = 0;  // percent
  float constructionPenalty = 1;
  float stagingPenalty = 1;

  template <typename Members>
  void List(Members& members) {
    members("N", neighborhoodID);
    members.Commas("T", techCanBeProblem);
    members("M", maxProblemAreas);
    members("I", maxImprovements);
    // The table holds a share and the field a percentage: 25 is written as 0.25.
    float share = static_cast<float>(chance) / 100;
    members("C", share);
    // The cast cuts off fractions, so a share of 0.255 gives 25. When writing, chance is left
    // alone and doesn't go through the float and back.
    if constexpr (Members::reads) chance = static_cast<int>(share * 100);
    // Both penalties share one cell, construction first: "1.5,2" gives 1.5 for construction and 2
    // for staging. The order here must match the order in which they are taken out below.
    std::vector<float> penalties = {constructionPenalty, stagingPenalty};
    members.Commas("P", penalties);
    // A list with fewer than two values makes at() throw std::out_of_range, so a half-filled pair
    // is not accepted.
    constructionPenalty = penalties.at(0);
    stagingPenalty = penalties.at(1);
  }
};

struct SponsorshipRow {
  std::string id;
  std::string sponsorshipIcon;
  std::string sponsorship;
  std::string link;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("I", sponsorshipIcon);
    members("T", sponsorship);
    members("L", link);
  }
};

// All three columns are plain text, so the row needs no conversion and reads and writes in the
// same way.
struct CapitalProgressionRow {
  std::string id;
  std::string description;
  std::string fullDescription;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("Description", description);
    members("FullDescription", fullDescription);
  }
};

}  // namespace casmora
