// Rows of the content's metadata tables. Lists stand in one cell: "a,b", or "a,b|c" for lists of lists.
#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/RenovationType.h"

namespace casmora {

struct MetaDataBase {
  std::string id;

  // One listing serves both directions: a reader fills the fields from the row and a writer takes
  // them from it. Members::reads tells the two apart at compile time where they must differ. The
  // quoted names are the table's columns, so changing one loses touch with existing tables.
  template <typename Members>
  void List(Members& members) {
    members("ID", id);
  }
};

// A renovatable object by its name's key: which family of materials it takes, and which ability it needs.
struct MetaDataRow : MetaDataBase {
  std::string metaTypeID;
  bool pieceMeal = false;
  bool isStaging = false;
  bool replaceFirst = false;
  RenovationType::Size size = RenovationType::Size::Small;
  std::string renovationCapability;
  std::string requiredUnlockedID;
  std::vector<int> replaceLevels;

  template <typename Members>
  void List(Members& members) {
    // List is a template and not virtual, and this one hides the one in the base. Without the
    // explicit call the row's ID would be neither read nor written.
    MetaDataBase::List(members);
    members("MetaTypeID", metaTypeID);
    members.AsText("PieceMeal", pieceMeal);
    members.AsText("IsStaging", isStaging);
    members.AsText("ReplaceFirst", replaceFirst);
    members.ByName("Size", size);
    members("RenovationCapability", renovationCapability);
    members("RequiredUnlockedID", requiredUnlockedID);
    members.Commas("ReplaceLevels", replaceLevels, false);
  }
};

// The outer list of renovationMaterialIDs goes by material and the inner one by colour. A cell
// "a,b|c" gives {{"a","b"},{"c"}}, so [0][1] is "b" and [1][0] is "c". The groups may differ in
// length, so check the inner size before using a colour's index.
struct MetaDataPropRow : MetaDataBase {
  std::string propID;
  std::vector<std::vector<std::string>> renovationMaterialIDs;  // by material, then colour
  std::vector<std::string> colorIDs;
  std::vector<std::string> groupIDs;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members("PropID", propID);
    members.Groups("RenovationMaterialIDs", renovationMaterialIDs);
    members.Commas("ColorIDs", colorIDs, false);
    members.Commas("GroupIDs", groupIDs, false);
  }
};

struct MetaDataRoomRow : MetaDataBase {
  std::string roomType;
  std::vector<std::string> swappableTypes;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members("RoomType", roomType);
    members.Commas("SwappableTypes", swappableTypes);
  }
};

struct MetaDataSponsorshipRow : MetaDataBase {
  std::string brand;
  std::string sponsorBrand;
  std::vector<std::string> productIDs;
  std::vector<std::string> productColorIDs;
  bool showBrandIcon = false;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members("Brand", brand);
    members("SponsorBrand", sponsorBrand);
    members.Commas("ProductIDs", productIDs);
    members.Commas("ProductColorIDs", productColorIDs);
    if constexpr (Members::reads) {
      // "TRUE", "True" and "true" all switch the icon on. Any other word, such as "yes" or "1",
      // and an empty cell leave it off without an error.
      showBrandIcon = ToLower(members.object.Text("ShowBrandIcon")) == "true";
    } else {
      members("ShowBrandIcon", showBrandIcon);
    }
  }
};

// The spreadsheet editor's forms; the game does not read them.
struct MetaDataBuilderRow : MetaDataBase {
  std::string suiteName;
  std::string renoCapability;
  int baseLevel = 0;
  std::string baseMaterial;
  std::string baseRequiredID;
  std::vector<std::string> materialTypes;
  std::vector<std::string> requiredIDs;
  std::vector<std::vector<std::string>> colorIDs;
  std::vector<int> levels;
  std::vector<std::vector<std::string>> materialIDs;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members("SuiteName", suiteName);
    members("RenoCapability", renoCapability);
    members("BaseLevel", baseLevel);
    members("BaseMaterial", baseMaterial);
    members("BaseRequiredID", baseRequiredID);
    members.Commas("MaterialTypes", materialTypes);
    members.Commas("RequiredIDs", requiredIDs);
    members.Groups("ColorIDs", colorIDs);
    // Groups works on lists of lists of text, so each level is wrapped in a list of its own: {1,
    // 3} becomes {{"1"}, {"3"}}. The same steps run in both directions; on writing they give back
    // the levels they began with.
    std::vector<std::vector<std::string>> parts;
    for (int level : levels) parts.push_back({std::to_string(level)});
    members.Groups("Levels", parts);
    // The levels must be emptied before they are filled from the parts. Otherwise writing {1, 3}
    // would leave {1, 3, 1, 3} in the row.
    levels.clear();
    // A part "3,4" gives level 3. A part with no entry at all makes at(0) throw std::out_of_range,
    // so the row fails to read instead of getting a made-up level.
    for (const auto& part : parts)
      levels.push_back(JSONValue(part.at(0)).As<int>());  // only the first of a part counts
    members.Groups("MaterialIDs", materialIDs);
  }
};

struct MetaDataStarterRow : MetaDataBase {
  int level = 0;
  std::string metaID;
  bool pieceMeal = false;
  bool isStaging = false;
  bool replaceFirst = false;
  RenovationType::Size size = RenovationType::Size::Small;
  std::string renoCapability;
  std::string baseMaterial;
  std::string requiredUnlockedID;
  std::string assetBundle;
  // Stays as groups of text, unlike the whole numbers that the builder row makes of its "Levels"
  // column, so every entry of a group is kept here.
  std::vector<std::vector<std::string>> levels;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members("Level", level);
    members("MetaID", metaID);
    members.AsText("PieceMeal", pieceMeal);
    members.AsText("IsStaging", isStaging);
    members.AsText("ReplaceFirst", replaceFirst);
    // Reading takes the cell's text through ParseRoomSize, while writing puts down the size by its
    // name. A change to the spelling of sizes has to suit both branches.
    if constexpr (Members::reads) {
      size = ParseRoomSize(members.object.Text("Size"));
    } else {
      members.ByName("Size", size);
    }
    members("RenoCapability", renoCapability);
    members("BaseMaterial", baseMaterial);
    members("RequiredUnlockedID", requiredUnlockedID);
    members("AssetBundle", assetBundle);
    members.Groups("Levels", levels);
  }
};

}  // namespace casmora
