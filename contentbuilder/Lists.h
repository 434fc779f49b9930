// The source lists, content/lists/: each skill, style, city, item, colour and floor plan is written down
// once.
#pragma once
#include <array>
#include <filesystem>
#include <map>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/Craft.h"

namespace content {

constexpr int colorCount = 8;  // of every material; the last one is the seasonal colour

struct Palette {
  std::string name;
  std::array<std::string, colorCount> colors;  // "#RRGGBB"
};

// How a skill's levels, materials and colours are spread over rows of the family table.
enum class Layout {
  Dense,      // one row, a material a level
  Worn,       // the same, with the run-down look as first material
  Sets,       // a row a level, each with objects of its own; row 0 is the run-down set
  Piecemeal,  // row 0 run down, row 1 with all levels; a level adds pieces
};

struct Skill {
  std::string id;          // "CAR01"
  std::string name;        // "Countertops"
  std::string capability;  // as the price table calls it
  int tier = 1;
  bool atStart = false;    // new players own it
  bool fromStore = false;  // bought, never opened by a level
  std::string successor;   // skill that level 3 opens
  Layout layout = Layout::Dense;
  int collection = 0;                // number of level 1's family row
  std::vector<std::string> levels;   // names of the materials or sets, level 1 first
  std::vector<std::string> looks;    // of each level: cabinets have doors "AA" and "BB", all else one look ""
  std::vector<std::string> objects;  // keys of the objects that it renovates: "ktcountertops"
  std::string palette;
  std::map<std::string, std::string> palettes;  // of levels that have one of their own, by name
  int price = 0;                                // small, level 1
  int timeClass = 1, capitalClass = 1;

  std::string Ability(int level) const;                            // "CAR01003"; 0 is the skill itself
  std::string Material(int level, int color, int look = 0) const;  // "CAR01L3_c0", "CAR02L3_cabAAc0"
  std::string WornMaterial(int level) const;                       // "CAR01L3_c_Dil"
  const std::string& PaletteOf(int level) const;
  std::string MaterialType(int level, int look = 0) const;  // "Tile", "Painted Shaker"

  // Name of an object's parts that take the colour: "PAM01_Surface". Where a level has objects of its own,
  // that level's: "ELE01L3_Surface", "CAR02L3AA_Surface"; level 0 is the run-down set.
  std::string Surface(int level = 1, int look = 0) const;

  // Doors are never run down: their first set is level 1's.
  bool HasWornSet() const {
    return layout == Layout::Piecemeal || (layout == Layout::Sets && collection == 1);
  }
};

struct Style {
  int number = 0;     // = collection number of its staging sets
  std::string skill;  // "SCL01"
  std::string name;   // "Traditional"
  int tier = 1;
  bool atStart = false, fromStore = false;
  std::string successor;
  std::string wall, floor;  // materials that suit it, for the pictures in the shop
  std::map<std::string, std::vector<std::string>> colors;  // of its own, by palette
  Craft craft;

  std::string Suffix() const;  // of its items: "_A_001"
  std::string Ability(int level) const;

  // Its own colours come first, then those of the palette; the seasonal one stays last.
  std::string Color(const Palette& palette, int color) const;
  std::string Material(std::string_view palette,
                       int color) const;  // "SCL01L1_c0"; the level counts the palettes
  std::string WornMaterial(std::string_view palette) const;
  std::string Accents() const;  // another material, "accents_01"
  std::string GlazedAccents() const;
};

// What an item of a staging set can be coloured like, in the order of Style::Material's levels.
constexpr std::array<std::string_view, 4> itemPalettes = {"cloth", "wood", "metal", "garden"};

// The first piece of a room stands at the "wall" and leads: others "beside" it, "opposite" or in the "middle"
// before it, and "around" or "below" that one. "side" is another wall, "on" the piece before it in the list.
// What finds no room is left out.
struct Item {
  int number = 0;     // prop id = number + style with three digits
  std::string room;   // "BDR"
  std::string thing;  // "Bed"
  std::string name;   // for players
  std::string place;  // wall, beside, side, opposite, middle, below, around, corner, on, hung, counter
  int count = 1;      // chairs around a table
  std::string group;  // kinds that may stand in for each other
  std::string palette;
  // Of the partner's shop, by the style's skill: a product that this piece comes with, and those that the
  // piece's page leads to, one for each colour.
  std::map<std::string, std::string> products;
  std::map<std::string, std::vector<std::string>> sold;

  bool IsDecor() const { return place == "on"; }           // belongs to the item before it
  std::string Base() const { return room + "_" + thing; }  // "BDR_Bed"
  std::string ObjectName(const Style& style) const { return Base() + style.Suffix(); }  // "BDR_Bed_A_001"
  std::string PropId(const Style& style) const;                                         // "1001"
  std::string ProductId(const Style& style) const;  // empty when nobody sells the real thing
};

// A set of furniture that a room has one of: its name, the skill that renews it, and its objects' names.
struct FurnitureSet {
  std::string name;    // "Cabinets"
  std::string skill;   // none for staging
  std::string object;  // "KT_0_Cabinets_{size}_", followed by the collection's number
};

// Another kind of room that a room can be staged as.
struct RoomSwap {
  std::string
      id;  // "PLAYROOM002", with the style that its picture shows; none when the room can't be swapped
  std::string type;   // "playroom"
  std::string name;   // "Playroom"
  std::string items;  // "PR"
};

struct RoomKind {
  std::string code;                // "BDR", as in room names
  std::string type;                // "bedroom", key of its name
  std::string name;                // "Bedroom"
  std::string word;                // "bed", as in "level i (bed)"
  std::string items;               // the items' room code: "HW" in a hallway
  std::vector<FurnitureSet> sets;  // in the order that house records count on: only ever add at the end
  std::vector<std::string> sizes;  // of its staging sets: "5x6"
  RoomSwap swap;
};

struct City {
  int index = 0;
  std::string key;          // "kansas_city"
  std::string name;         // "Kansas City"
  std::string map;          // "worldmap"
  float x = 0, y = 0;       // share of the map's width and height from the lower left
  std::string land, homes;  // and how people build there
  bool snow = false;
  std::vector<std::string> landmarks;        // object names
  std::array<std::string, 3> neighborhoods;  // names for players
  std::vector<int> houses;                   // numbers of the plans

  int PriceIn(int neighborhood) const;  // about what a house costs there; neighbourhoods count from 0
};

constexpr int arrangementCount = 3;

struct PlanRoom {
  std::string kind;    // RoomKind::code
  int width = 0;       // all are 6 deep
  int x = 0;           // left edge
  bool front = false;  // front row: z 6 to 12, towards the street; back row: z 0 to 6
  int floor = 0;
  int arrangement = 0;    // of its furniture, see StagingLayout.h
  bool isTurned = false;  // its fireplace is at the other side, and so one looks at the other wall

  std::string Size() const { return std::to_string(width) + "x6"; }
};

struct Plan {
  int number = 0;
  std::string name;             // "Elm Cottage"
  std::string style;            // "craftsman"
  std::set<std::string> lands;  // where it stands; empty: everywhere
  std::vector<PlanRoom> rooms;  // floor by floor, front row first; room 1 of the house is the first

  std::string File() const;  // "House01"
  std::string Code() const;  // "H01", in the names of its exterior pieces
  int Width() const;
  int Floors() const { return rooms.back().floor + 1; }
};

struct Landmark {
  std::string object;  // "Waco_Suspension_Bridge"
  std::string name;    // "Waco Suspension Bridge"
  std::string text;    // what its sign tells
};

// Who makes some of the materials. His name in players' languages stands in texts/*/sponsorship.json.
struct Sponsor {
  std::string brand, retailer;         // the second one is mostly empty
  std::vector<std::string> materials;  // levels of skills: "PAM02004"
};

struct Prices {
  std::map<std::string, int> skills;  // small, level 1
  std::vector<float> levels;          // factor of a skill's price by level
  int stagingItem = 0;
  std::vector<float> sizeGeneral, sizeSquareFootage, design;  // factors by room size, by level above 4
  std::vector<std::vector<float>> familySize;                 // by room size, then family size
  std::vector<int64_t> capitalMilestones;
};

struct Lists {
  std::vector<Palette> palettes;
  std::vector<Skill> skills;  // without the staging styles
  std::vector<Style> styles;
  std::vector<RoomKind> rooms;
  std::vector<Item> items;
  std::vector<City> cities;
  std::vector<Plan> plans;
  std::vector<Landmark> landmarks;
  std::vector<Sponsor> sponsors;
  Prices prices;

  // Each throws with the wrong name when there is none.
  const Palette& PaletteNamed(std::string_view name) const;
  const Skill& SkillWithId(std::string_view id) const;
  const RoomKind& Room(std::string_view code) const;
  std::vector<const Item*> ItemsOf(std::string_view itemRoom) const;

  static Lists Load(const std::filesystem::path& folder);  // throws ListError
};

// Of every material that a skill or style can show, the run-down ones too.
std::set<std::string> MaterialNames(const Lists& lists);

// A mistake in a source file: says where, and what is wrong there.
struct ListError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

}  // namespace content
