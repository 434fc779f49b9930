/*
 * Builds the game's spreadsheets from the lists: what can be renovated, with which materials, at
 * what price, and what a buyer pays back for it. AddTables has a function build the rows of a
 * table and stores them under the table's name. Rows of different tables refer to each other by
 * text alone, such as family ids and names of material types, so both sides have to spell these
 * the same way. Within a cell, Group joins values by commas and Groups joins such groups by bars.
 */
#include <fmt/format.h>
#include <algorithm>
#include <cmath>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Houses.h"
#include "contentbuilder/Tables.h"
#include "engine/base/Strings.h"

namespace content {

using engine::Join;
using Texts = std::vector<std::string>;

namespace {

// In the order of lists.prices.familySize, which FamilySizeTable reads by the same index; it
// throws if a size has no entry there.
constexpr std::array<const char*, 4> sizes = {"Small", "Medium", "Large", "XLarge"};
constexpr int topLevel = 6;  // of any construction skill

Texts Repeated(const std::string& text, int count) {
  return Texts(count, text);
}

// One material for each color, in the order of the color numbers, to line up with the colors of a
// palette.
Texts MaterialsOf(const Skill& skill, int level, int look = 0) {
  Texts names;
  for (int color = 0; color < colorCount; ++color) names.push_back(skill.Material(level, color, look));
  return names;
}

std::string Group(const Texts& items) {
  return Join(items, ",");
}
// Takes what Group has joined already: two levels of two colors read "a,b|c,d".
std::string Groups(const Texts& groups) {
  return Join(groups, "|");
}

// One row of the family table, filled a material at a time.
struct Family {
  // Parallel lists: entry n of each describes the same material, so Add extends them all at once.
  // Colors and materials hold a joined group for each entry.
  Texts types, abilities, colors, levels, materials;

  void Add(const std::string& type, const std::string& ability, const Texts& colorIds, int level,
           const Texts& materialIds) {
    types.push_back(type);
    abilities.push_back(ability);
    colors.push_back(Group(colorIds));
    levels.push_back(std::to_string(level));
    materials.push_back(Group(materialIds));
  }

  // Types and abilities have a single value for each entry, so commas divide the entries; in the
  // other cells bars do. Levels 0, 1 and 2 read "0|1|2".
  Json Row(const std::string& id) const {
    return {{"ID", id},
            {"MaterialTypes", Group(types)},
            {"RequiredIDs", Group(abilities)},
            {"ColorIDs", Groups(colors)},
            {"Levels", Groups(levels)},
            {"MaterialIDs", Groups(materials)}};
  }
};

std::string FamilyId(const std::string& type, int collection) {
  return fmt::format("{}_{:02}", type, collection);
}

class FamilyTable {
 public:
  // A room adds a staging family for itself if it has sizes, and one for its swap if it has a
  // swap. ObjectTable builds the same "STG" ids to point at them, so the two must change together.
  explicit FamilyTable(const Lists& lists) : lists_(lists) {
    for (const Skill& skill : lists.skills) AddSkill(skill);
    for (const RoomKind& room : lists.rooms) {
      if (!room.sizes.empty()) AddStaging("STG" + room.code, room.word);
      if (!room.swap.id.empty()) AddStaging("STG" + room.swap.items, room.swap.type);
    }
  }

  Json rows = Json::array();

 private:
  void Add(const Family& family, const std::string& type, int collection) {
    rows.push_back(family.Row(FamilyId(type, collection)));
  }

  void AddSkill(const Skill& skill) {
    auto colorsOf = [&](const std::string& name) {
      const auto& palette = lists_.PaletteNamed(name).colors;
      return Texts(palette.begin(), palette.end());
    };
    const Texts colors = colorsOf(skill.palette);
    const int levels = static_cast<int>(skill.levels.size());
    // The worn material is the same whatever the color, but is repeated to give each color its
    // entry.
    const Texts worn = Repeated(skill.WornMaterial(1), colorCount);

    if (skill.HasWornSet()) {
      // The worn set is a family of its own, with number 0 and level 0, though it asks for the
      // ability of level 1.
      Family family;
      family.Add("Dilapidated", skill.Ability(1), colors, 0, worn);
      Add(family, skill.id, 0);
    }
    if (skill.layout == Layout::Sets) {
      // Each level and look becomes a collection of its own, numbered on from skill.collection:
      // starting at 1 with two looks, level 1 takes 1 and 2, level 2 takes 3 and 4.
      int collection = skill.collection;
      for (int level = 1; level <= levels; ++level)
        for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look) {
          Family family;
          family.Add(skill.MaterialType(level, look), skill.Ability(level), colors, level,
                     MaterialsOf(skill, level, look));
          Add(family, skill.id, collection++);
        }
      return;
    }
    // In the other layouts one family holds all levels, each with its own palette. Layout::Worn
    // puts the worn state in front as level 0.
    Family family;
    if (skill.layout == Layout::Worn) family.Add("", skill.Ability(1), colors, 0, worn);
    for (int level = 1; level <= levels; ++level)
      family.Add(skill.MaterialType(level), skill.Ability(level), colorsOf(skill.PaletteOf(level)), level,
                 MaterialsOf(skill, level));
    if (skill.layout == Layout::Piecemeal) return Add(family, skill.id, 1);
    // Houses ask for the number of the collection, skill screens for a level and then for number 1.
    Add(family, skill.id, skill.collection);
    Add(family, skill.id, skill.collection + 1);
  }

  void AddStaging(const std::string& type, const std::string& roomWord) {
    // Number 0 is the family without a style: one entry of level 0, its other cells empty.
    Family bare;
    bare.Add("", "", {""}, 0, {""});
    Add(bare, type, 0);
    for (const Style& style : lists_.styles) {
      Texts colors;
      for (int color = 0; color < colorCount; ++color)
        colors.push_back(style.Color(lists_.PaletteNamed("cloth"), color));
      Family family;
      for (int level = 1; level <= stagingLevels; ++level)
        family.Add(StagingMaterialType(level, roomWord), style.Ability(level), colors, level, {});
      // The family was given no materials, so this cell holds only the bars between levels, "||"
      // for three of them, until it is emptied below.
      Json row = family.Row(FamilyId(type, style.number));
      row["MaterialIDs"] = "";  // items name their own
      rows.push_back(row);
    }
  }

  const Lists& lists_;
};

Json ObjectRow(const std::string& id, const std::string& family, bool piecemeal, bool staging,
               const std::string& size, const std::string& capability, const std::string& ability) {
  // MetaTypeID is a family id without its collection number: "PAM01" for the families "PAM01_01"
  // and "PAM01_02". Truth values are written as text, not as JSON booleans.
  return {{"ID", id},
          {"MetaTypeID", family},
          {"PieceMeal", piecemeal ? "TRUE" : "FALSE"},
          {"IsStaging", staging ? "TRUE" : "FALSE"},
          {"ReplaceFirst", "FALSE"},
          {"Size", size},
          {"RenovationCapability", capability},
          {"RequiredUnlockedID", ability},
          {"ReplaceLevels", ""}};
}

Json ObjectTable(const Lists& lists) {
  Json rows = Json::array();
  for (const Skill& skill : lists.skills)
    for (const std::string& object : skill.objects) {
      // The outside has no room whose size could count.
      const bool outside = object.starts_with("ex") || object.starts_with("front");
      rows.push_back(ObjectRow(object, skill.id, skill.layout == Layout::Piecemeal, false,
                               outside ? "Small" : "Medium", skill.capability, skill.Ability(0)));
    }
  auto addStaging = [&](const std::string& object, const std::string& family) {
    // The object's name is put in lower case: an id of ABC gives "abcstaging".
    rows.push_back(
        ObjectRow(engine::ToLower(object) + "staging", family, true, true, "Medium", "Staging", "STG00001"));
  };
  for (const RoomKind& room : lists.rooms) {
    if (!room.sizes.empty()) addStaging(room.code, "STG" + room.code);
    if (!room.swap.id.empty()) addStaging(room.swap.id, "STG" + room.swap.items);
  }
  return rows;
}

// Each of `materials` is a group already joined by commas, while `colors` are single ids. That is
// why one goes through Groups and the other through Group.
Json SurfaceRow(const std::string& id, const std::string& propId, const Texts& materials, const Texts& colors,
                const std::string& group) {
  return {{"ID", id},
          {"PropID", propId},
          {"RenovationMaterialIDs", Groups(materials)},
          {"ColorIDs", Group(colors)},
          {"GroupIDs", group}};
}

bool IsCover(const Skill& skill) {
  return skill.id == floorCover.skill || std::ranges::count(wallCovers, skill.id, &Cover::skill) > 0;
}

void AddSurfaces(const Skill& skill, Json& rows) {
  constexpr const char* noProp = "000";
  const std::string worn = Group(Repeated(skill.WornMaterial(1), colorCount));
  const int levels = static_cast<int>(skill.levels.size());
  if (skill.layout != Layout::Sets) {
    // One row carries all levels, divided by bars. With Layout::Worn the worn group comes first,
    // so level n stands at place n, counted from 0, just as in the family's row; without it level
    // 1 stands at place 0.
    Texts materials;
    if (skill.layout == Layout::Worn) materials.push_back(worn);
    for (int level = 1; level <= levels; ++level) materials.push_back(Group(MaterialsOf(skill, level)));
    rows.push_back(SurfaceRow(skill.Surface(), noProp, materials, {}, ""));
    return;
  }
  // In sets each level and look has a surface of its own, as it has a family of its own in
  // FamilyTable.
  if (skill.HasWornSet()) rows.push_back(SurfaceRow(skill.Surface(0), noProp, {worn}, {}, ""));
  for (int level = 1; level <= levels; ++level)
    for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look)
      rows.push_back(
          SurfaceRow(skill.Surface(level, look), noProp, {Group(MaterialsOf(skill, level, look))}, {}, ""));
}

Json SurfaceTable(const Lists& lists) {
  Json rows = Json::array();
  for (const Skill& skill : lists.skills)
    if (!IsCover(skill)) AddSurfaces(skill, rows);
  for (const Item& item : lists.items)
    for (const Style& style : lists.styles) {
      // Material n and color n come from the same number in the item's palette, so both lists are
      // filled in one loop to stay in step.
      Texts materials, colors;
      for (int color = 0; color < colorCount; ++color) {
        materials.push_back(style.Material(item.palette, color));
        colors.push_back(style.Color(lists.PaletteNamed(item.palette), color));
      }
      rows.push_back(
          SurfaceRow(item.ObjectName(style), item.PropId(style), {Group(materials)}, colors, item.group));
    }
  return rows;
}

Json RoomTable(const Lists& lists) {
  Json rows = Json::array();
  for (const RoomKind& room : lists.rooms) {
    // The swap is named in one direction: the room names it, while the swap's own row names none.
    rows.push_back({{"ID", room.code}, {"RoomType", room.type}, {"SwappableTypes", room.swap.id}});
    if (!room.swap.id.empty())
      rows.push_back({{"ID", room.swap.id}, {"RoomType", room.swap.type}, {"SwappableTypes", ""}});
  }
  return rows;
}

int PriceAt(const Lists& lists, const Skill& skill, int level) {
  // Rounds to the nearest 50: 1000 at a factor of 1.33 is 1330, or 26.6 fifties, which becomes 27
  // and so 1350. Levels count from 1, and `at` throws if there is no factor for one.
  return static_cast<int>(std::lround(skill.price * lists.prices.levels.at(level - 1) / 50)) * 50;
}

Json PriceTable(const Lists& lists) {
  Json rows = Json::array();
  auto add = [&](const std::string& capability, const std::string& material, const std::string& name,
                 int price) {
    rows.push_back({{"S", "Small"}, {"RC", capability}, {"M", material}, {"N", name}, {"CC", price}});
  };
  for (const Skill& skill : lists.skills) {
    // The worn state has a price too, that of level 1, in a row without a material.
    if (skill.layout == Layout::Worn) add(skill.capability, "", skill.name, PriceAt(lists, skill, 1));
    for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level)
      for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look) {
        const std::string type = skill.MaterialType(level, look);
        add(skill.capability, type, type, PriceAt(lists, skill, level));
      }
  }
  const int price = lists.prices.stagingItem;
  for (const Item& item : lists.items) add("Staging", engine::ToLower(item.Base()), item.name, price);
  auto addLevels = [&](const std::string& word) {
    for (int level = 1; level <= stagingLevels; ++level)
      add("Staging", StagingMaterialType(level, word), "Level " + Roman(level), price);
  };
  auto addRoom = [&](const std::string& id, const std::string& name, const std::string& itemRoom) {
    // A whole room costs as much as its items together: 12 items at 200 make 2400.
    add("Staging", engine::ToLower(id), name, static_cast<int>(lists.ItemsOf(itemRoom).size()) * price);
  };
  for (const RoomKind& room : lists.rooms) {
    if (!room.sizes.empty()) addLevels(room.word);
    // Only a room with a swap gets rows for the room as a whole, one for itself and one for the
    // swap.
    if (room.swap.id.empty()) continue;
    addLevels(room.swap.type);
    addRoom(room.code, room.name, room.items);
    addRoom(room.swap.id, room.swap.name, room.swap.items);
  }
  return rows;
}

Json ClassTable(const Lists& lists) {
  constexpr int byRooms = 3, bySize = 1;  // staging takes less time in a house of many rooms
  Json rows = Json::array();
  for (const Skill& skill : lists.skills)
    rows.push_back({{"ID", skill.id}, {"TimeClass", skill.timeClass}, {"CapitalClass", skill.capitalClass}});
  rows.push_back({{"ID", stagingSkill}, {"TimeClass", byRooms}, {"CapitalClass", bySize}});
  for (const Style& style : lists.styles)
    rows.push_back({{"ID", style.skill}, {"TimeClass", byRooms}, {"CapitalClass", bySize}});
  return rows;
}

Json RoomSizeTable(const Lists& lists) {
  Json rows = Json::array();
  for (const RoomKind& room : lists.rooms) rows.push_back({{"R", room.code}, {"S", "25,37,60"}});
  return rows;
}

// What a buyer pays back for work: most when its level fits the purse.
Json BudgetTable() {
  Json rows = Json::array();
  for (int tier = 1; tier <= 3; ++tier)
    for (int level = 1; level <= topLevel; ++level) {
      // Tier 1 fits purse level - 1, tier 2 two purses higher, tier 3 always the last purse. At
      // level 3 in tier 1 the best is 2, and J0 to J4 read 1.34, 1.47, 1.6, 1.47 and 1.34. Four
      // steps away the floor of 1.15 takes over, as 160 - 52 is only 108. The best may lie beyond
      // the purses: level 6 in tier 2 gives 7, so J4, the nearest, gets 1.21.
      const int best = tier == 3 ? 4 : level - 1 + (tier == 2 ? 2 : 0);
      Json row = {{"RC", fmt::format("Tier{}", tier)}, {"L", level}};
      for (int purse = 0; purse < 5; ++purse)
        row[fmt::format("J{}", purse)] = std::max(115, 160 - 13 * std::abs(best - purse)) / 100.0;
      rows.push_back(row);
    }
  return rows;
}

Json StagingTable() {
  Json rows = Json::array();
  for (int level = 1; level <= stagingLevels; ++level) {
    Json row = {{"RC", "Staging"}, {"L", level}};
    for (int taste = 0; taste < 5; ++taste) row[fmt::format("A{}", taste)] = 1.2;
    rows.push_back(row);
  }
  return rows;
}

double Exact(float value) {
  // The product is a double, so the float's error is rounded away before the value is written.
  // Digits past the third decimal are lost with it.
  return std::round(value * 1000.0) / 1000;
}  // 1.2, not 1.2000000476

Json Numbers(const std::vector<float>& values) {
  Json list = Json::array();
  for (float value : values) list.push_back(Exact(value));
  return list;
}

Json FamilySizeTable(const Lists& lists) {
  Json rows = Json::array();
  for (size_t size = 0; size < sizes.size(); ++size) {
    Json row = {{"S", sizes[size]}};
    for (size_t f = 0; f < lists.prices.familySize.at(size).size(); ++f)
      row[fmt::format("F{}", f)] = Exact(lists.prices.familySize[size][f]);
    rows.push_back(row);
  }
  return rows;
}

Json SponsorTable(const Lists& lists) {
  Json rows = Json::array();
  for (const Sponsor& sponsor : lists.sponsors)
    for (const std::string& material : sponsor.materials)
      rows.push_back({{"ID", material}, {"Brand", sponsor.brand}, {"SponsorBrand", sponsor.retailer}});
  for (const Item& item : lists.items)
    for (const Style& style : lists.styles) {
      // Products are filed under the style's skill, and an item with none in this style gets no
      // row. They follow the color numbers, so three products are paired with the first three
      // colors.
      const auto sold = item.sold.find(style.skill);
      if (sold == item.sold.end()) continue;
      Texts colors;
      for (size_t color = 0; color < sold->second.size(); ++color)
        colors.push_back(style.Color(lists.PaletteNamed(item.palette), static_cast<int>(color)));
      rows.push_back({{"ID", item.ObjectName(style)},
                      {"Brand", "Ravurer"},
                      {"SponsorBrand", ""},
                      {"ProductIDs", Group(sold->second)},
                      {"ProductColorIDs", Group(colors)}});
    }
  return rows;
}

Json MilestoneTable(const Lists& lists) {
  Json rows = Json::array({{{"Threshold", 0}}});  // before the first goal
  for (int64_t capital : lists.prices.capitalMilestones) rows.push_back({{"Threshold", capital}});
  return rows;
}

}  // namespace

// Knows 0 to 9, with 0 as empty text; other numbers, negative ones too, make `at` throw.
std::string Roman(int number) {
  static constexpr std::array<const char*, 10> roman = {"",  "I",  "II",  "III",  "IV",
                                                        "V", "VI", "VII", "VIII", "IX"};
  return roman.at(number);
}

// Level 2 with "Kitchen" gives "level ii (kitchen)". FamilyTable and PriceTable both call this
// with the same words for a room and its swap, which keeps their rows alike to the letter.
std::string StagingMaterialType(int level, const std::string& roomWord) {
  return fmt::format("level {} ({})", engine::ToLower(Roman(level)), engine::ToLower(roomWord));
}

void AddTables(const Lists& lists, Documents& documents) {
  // The name serves twice, for the file and for the one key inside it, under which the rows stand.
  auto add = [&](const std::string& name, Json rows) {
    documents["spreadsheets/" + name + ".json"] = {{name, std::move(rows)}};
  };
  add("MetaDataTable", ObjectTable(lists));
  add("MetaDataTypeTable", FamilyTable(lists).rows);
  add("MetaDataPropTable", SurfaceTable(lists));
  add("MetaDataRoomTable", RoomTable(lists));
  add("MetaDataSponsorshipTable", SponsorTable(lists));
  // Has no rows, but the document is still made, with an empty array.
  add("Sponsorship", Json::array());
  add("RCtoBCTable", PriceTable(lists));
  add("Renovationclasses", ClassTable(lists));
  add("Roomsizethreshold", RoomSizeTable(lists));
  add("AppraiseBudgetMultipliers", BudgetTable());
  add("AppraiseStagingMultipliers", StagingTable());
  add("AppraiseFamilySizeMultipliers", FamilySizeTable(lists));
  add("CapitalProgression", MilestoneTable(lists));
  // Holds three lists of numbers under keys of their own instead of rows, so it doesn't go through
  // `add`.
  documents["spreadsheets/AppraiseCapitalMultipliers.json"] = {
      {"SizeGeneral", Numbers(lists.prices.sizeGeneral)},
      {"SizeSqFootage", Numbers(lists.prices.sizeSquareFootage)},
      {"Design", Numbers(lists.prices.design)}};
}

}  // namespace content
