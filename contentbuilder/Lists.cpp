/*
 * Reads the JSON and text files of one folder into a Lists, and builds from its entries the names
 * and prices that other code looks up. Lists::Load calls one reader per file. Prices go into the
 * reading of skills and plans into the reading of cities, so those two come first. Entries with
 * many members pass through a Row, which turns a missing, mistyped or unknown member into a
 * ListError that names the entry. The member functions after the readers compute ids, material
 * names and prices from what was loaded and change nothing.
 */
#include "contentbuilder/Lists.h"

#include <fmt/format.h>
#include <algorithm>
#include <cmath>
#include <map>
#include <set>
#include <sstream>

#include "contentbuilder/Files.h"
#include "contentbuilder/Houses.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;

namespace {

// One object of a list. Each member must be asked for, so that a misspelt one is found.
class Row {
 public:
  // Keeps a reference to the JSON, not a copy, so the JSON must outlive the Row. The text in where
  // begins each error message.
  Row(const Json& json, std::string where) : json_(json), where_(std::move(where)) {
    if (!json.is_object()) throw ListError(where_ + ": an object expected");
  }

  // For members that must be there. Reading is left to the overload with a default, which also
  // notes the name for End.
  template <typename T>
  T Get(const char* name) {
    if (!json_.contains(name)) throw ListError(fmt::format("{}: \"{}\" is missing", where_, name));
    return Get(name, T());
  }

  // For optional members: absent is returned just when the name isn't there. A member that is
  // there with the wrong type is an error and isn't replaced by the default.
  template <typename T>
  T Get(const char* name, T absent) {
    asked_.insert(name);
    if (!json_.contains(name)) return absent;
    try {
      return json_[name].get<T>();
    } catch (const Json::exception&) {
      // The JSON library's own message wouldn't tell which entry of which file is wrong, so its
      // exception becomes a ListError with the place and the offending value.
      throw ListError(fmt::format("{}: \"{}\" can't be {}", where_, name, json_[name].dump()));
    }
  }

  // The words stand in the order of the enumeration.
  template <typename Kind>
  Kind OneOf(const char* name, std::initializer_list<std::string_view> words) {
    // The position of the word becomes the enumerator's value: the third word gives the enumerator
    // with value 2. Whoever adds to or reorders the enumeration must change the list of words in
    // the same way, as the compiler can't notice a difference.
    const auto word = std::ranges::find(words, Get<std::string>(name));
    if (word == words.end()) throw ListError(fmt::format("{}: no such \"{}\"", where_, name));
    return static_cast<Kind>(word - words.begin());
  }

  // Call this after the last Get: a name that hasn't been asked for by then counts as misspelt.
  // Optional members must be asked for too, even where their value isn't needed.
  void End() const {
    for (const auto& [name, value] : json_.items())
      if (!asked_.contains(name)) throw ListError(fmt::format("{}: nothing is called \"{}\"", where_, name));
  }

 private:
  const Json& json_;
  std::string where_;
  std::set<std::string> asked_;
};

// Finds the first element whose member equals the name and returns a reference into the range, so
// the result lives as long as the element does. The member is a pointer to member that
// std::ranges::find applies to each element. A const range gives a const reference.
template <typename Range>
auto& Named(Range& range, auto member, std::string_view name, std::string_view kind) {
  auto found = std::ranges::find(range, name, member);
  if (found == std::ranges::end(range)) throw ListError(fmt::format("no {} \"{}\"", kind, name));
  return *found;
}

std::vector<Palette> ReadPalettes(const fs::path& file) {
  const Json json = ReadJson(file);
  std::vector<Palette> palettes;
  for (const auto& [name, colors] : json.items()) {
    // Checked before the conversion to an array of fixed size, so that a wrong count is reported
    // with the palette's name and both numbers.
    if (colors.size() != colorCount)
      throw ListError(
          fmt::format("palettes.json: {} has {} colours, not {}", name, colors.size(), colorCount));
    palettes.push_back({name, colors.get<std::array<std::string, colorCount>>()});
  }
  return palettes;
}

std::vector<Skill> ReadSkills(const fs::path& file, const Prices& prices) {
  static const std::map<std::string, Layout> layouts = {{"dense", Layout::Dense},
                                                        {"worn", Layout::Worn},
                                                        {"sets", Layout::Sets},
                                                        {"piecemeal", Layout::Piecemeal}};
  std::vector<Skill> skills;
  for (const Json& json : ReadJson(file)) {
    const std::string where = "skills.json: " + json.value("id", "a skill without id");
    Row row(json, where);
    Skill skill;
    skill.id = row.Get<std::string>("id");
    skill.name = row.Get<std::string>("name");
    skill.capability = row.Get<std::string>("capability");
    skill.tier = row.Get("tier", 1);
    skill.atStart = row.Get("start", false);
    skill.fromStore = row.Get("store", false);
    skill.successor = row.Get("successor", std::string());
    skill.levels = row.Get<std::vector<std::string>>("levels");
    // Without "looks" there is a single look with an empty name. Code that goes through the looks
    // then runs once, and Material leaves out the "cab" part.
    skill.looks = row.Get("looks", std::vector<std::string>{""});
    skill.objects = row.Get<std::vector<std::string>>("objects");
    skill.palette = row.Get<std::string>("palette");
    skill.palettes = row.Get("palettes", std::map<std::string, std::string>());
    skill.timeClass = row.Get("timeClass", 1);
    skill.capitalClass = row.Get("capitalClass", 1);
    const auto layout = layouts.find(row.Get<std::string>("layout"));
    if (layout == layouts.end()) throw ListError(where + ": no such layout");
    skill.layout = layout->second;
    // The default depends on the layout, so the layout must be known by now: 1 for sets, 0 for the
    // other layouts.
    skill.collection = row.Get("collection", skill.layout == Layout::Sets ? 1 : 0);
    // The values are dropped. Asking for them keeps End from rejecting their names, and their
    // types are checked all the same.
    row.Get("shown", std::array<int, 2>());  // these two are for the game
    row.Get("material", std::string());
    row.End();
    // A skill that has no entry in prices.json is no error; it keeps the price that a new Skill
    // has.
    if (auto price = prices.skills.find(skill.id); price != prices.skills.end()) skill.price = price->second;
    skills.push_back(std::move(skill));
  }
  return skills;
}

// Takes its Row by value because it asks for everything and ends it here. The word lists below
// must stay in the order of the enumerations in Craft; a new word belongs where its enumerator
// stands.
Craft ReadCraft(Row row) {
  Craft craft;
  craft.modern = row.Get("modern", false);
  craft.legs = row.OneOf<Craft::Legs>(
      "legs", {"post", "turned", "splayed", "steel", "base", "curved", "logs", "pegs", "spools"});
  craft.front = row.OneOf<Craft::Front>("front", {"plain", "framed", "planks", "louvres", "grid", "cane",
                                                  "crossed", "arched", "colours", "moons", "iron", "panes"});
  craft.seat = row.OneOf<Craft::Seat>(
      "seat", {"soft", "rolled", "boxy", "wooden", "platform", "logs", "cane", "carved", "skirted"});
  craft.crest =
      row.OneOf<Craft::Crest>("crest", {"flat", "camel", "wings", "swan", "shell", "pipes", "logs", "gable",
                                        "slats", "fan", "arches", "round", "torii", "wave"});
  craft.rug =
      row.OneOf<Craft::Rug>("rug", {"diamonds", "stripes", "checks", "mats", "plain", "rings", "flower"});
  craft.lamp =
      row.OneOf<Craft::Lamp>("lamp", {"shade", "tripod", "lantern", "dome", "globe", "bell", "lighthouse",
                                      "storm", "jug", "mica", "woven", "urn", "mushroom", "stones"});
  craft.plant = row.OneOf<Craft::Plant>(
      "plant", {"leafy", "spears", "monstera", "topiary", "palm", "cactus", "fir", "sunflowers", "fern",
                "banana", "olive", "coins", "bonsai", "orchid"});
  row.End();
  return craft;
}

std::vector<Style> ReadStyles(const fs::path& file) {
  std::vector<Style> styles;
  for (const Json& json : ReadJson(file)) {
    Row row(json, "styles.json: " + json.value("skill", "a style without skill"));
    Style style;
    // Numbers count from 1 in the order of the file. Suffix, PropId and Accents build names from
    // them, so a new style belongs at the end: put in between, it would rename those after it.
    style.number = static_cast<int>(styles.size()) + 1;
    style.skill = row.Get<std::string>("skill");
    style.name = row.Get<std::string>("name");
    style.tier = row.Get("tier", 1);
    style.atStart = row.Get("start", false);
    style.fromStore = row.Get("store", false);
    style.successor = row.Get("successor", std::string());
    style.wall = row.Get<std::string>("wall");
    style.floor = row.Get<std::string>("floor");
    // The default is the value that the new Style already has, so leaving out "colors" changes
    // nothing.
    style.colors = row.Get("colors", style.colors);
    // The Row refers to a temporary copy of "craft". That copy lives until the end of this
    // statement, and so until ReadCraft has returned; a Row kept in a variable here would be left
    // with a dangling reference.
    style.craft = ReadCraft({row.Get<Json>("craft"), "styles.json: " + style.skill});
    row.End();
    styles.push_back(std::move(style));
  }
  return styles;
}

std::vector<RoomKind> ReadRooms(const fs::path& file) {
  const Json json = ReadJson(file);
  // The furniture sets are read first and by name, since the kinds of rooms below refer to them by
  // name. Each kind gets copies, so several can share a set.
  std::map<std::string, FurnitureSet> sets;
  for (const auto& [name, set] : json.at("sets").items()) {
    Row row(set, "rooms.json: " + name);
    sets[name] = {name, row.Get("skill", std::string()), row.Get<std::string>("object")};
    row.End();
  }
  std::vector<RoomKind> rooms;
  for (const Json& kind : json.at("kinds")) {
    const std::string where = "rooms.json: " + kind.value("code", "a room without code");
    Row row(kind, where);
    RoomKind room;
    room.code = row.Get<std::string>("code");
    room.type = row.Get<std::string>("type");
    room.name = row.Get<std::string>("name");
    room.word = row.Get<std::string>("word");
    // Needs the code that was read above: a room without "items" uses the items listed under its
    // own code.
    room.items = row.Get("items", room.code);
    room.sizes = row.Get<std::vector<std::string>>("sizes");
    // The order in the file is kept, and it matters: the lesson houses name a set by its position
    // in this list, counted from 0. Reordering a room's sets would make them point at other
    // furniture.
    for (const std::string& set : row.Get<std::vector<std::string>>("sets")) {
      if (!sets.contains(set)) throw ListError(fmt::format("{}: no furniture set \"{}\"", where, set));
      room.sets.push_back(sets[set]);
    }
    // The swap is looked for before json is indexed, because operator[] on a const JSON object
    // must not be given a missing key. "swaps" itself has to be in the file, if only as an empty
    // object.
    if (json.at("swaps").contains(room.code)) {
      Row swap(json["swaps"][room.code], where + ", swap");
      room.swap = {swap.Get<std::string>("id"), swap.Get<std::string>("type"), swap.Get<std::string>("name"),
                   swap.Get<std::string>("items")};
      swap.End();
    }
    row.End();
    rooms.push_back(std::move(room));
  }
  return rooms;
}

std::vector<Item> ReadItems(const fs::path& file) {
  std::vector<Item> items;
  for (const Json& json : ReadJson(file)) {
    const std::string where = "items.json: " + json.value("item", "an item without name");
    Row row(json, where);
    const std::vector<std::string> parts = engine::Split(row.Get<std::string>("item"), "_");
    // The name is cut at each underscore, so "KT_Stool" gives the room KT and the thing Stool,
    // while "KT_Bar_Stool" is refused.
    if (parts.size() != 2) throw ListError(where + " is not <ROOM>_<Thing>");
    Item item;
    item.room = parts[0];
    item.thing = parts[1];
    item.number = row.Get<int>("number");
    item.name = row.Get<std::string>("name");
    item.place = row.Get<std::string>("place");
    item.count = row.Get("count", 1);
    item.group = row.Get("group", std::string());
    item.palette = row.Get<std::string>("palette");
    item.products = row.Get("products", item.products);
    item.sold = row.Get("sold", item.sold);
    row.End();
    items.push_back(std::move(item));
  }
  return items;
}

constexpr int housesInCity = 24;

// Every third house is one that only this land builds.
std::vector<int> HousesOf(const City& city, const std::vector<Plan>& plans) {
  // Every land's plans go into one of two lists: plans without lands are usual, and those that
  // name this city's land are its own. Plans of other lands are left out. There must be at least
  // one usual plan, as its list is the divisor below.
  std::vector<int> usual, own, houses;
  for (const Plan& plan : plans) {
    if (plan.lands.empty()) usual.push_back(plan.number);
    if (plan.lands.contains(city.land)) own.push_back(plan.number);
  }
  // Own plans are taken in turn at k = 0, 3, 6 …, so two of them alternate. The others step
  // through the usual ones from a start that differs by city: with ten usual plans and city index
  // 1, k = 1 gives (5 + 3) % 10 = 8 and k = 2 gives (5 + 6) % 10 = 1. A land without own plans
  // takes usual ones at every place.
  for (size_t k = 0; k < housesInCity; ++k)
    houses.push_back(k % 3 == 0 && !own.empty()
                         ? own[k / 3 % own.size()]
                         : usual[(5 * static_cast<size_t>(city.index) + 3 * k) % usual.size()]);
  return houses;
}

std::vector<City> ReadCities(const fs::path& file, const std::vector<Plan>& plans) {
  const Json json = ReadJson(file);
  const auto names = json.at("neighborhoods").get<std::vector<std::string>>();
  std::vector<City> cities;
  for (const Json& entry : json.at("cities")) {
    const std::string where = "cities.json: " + entry.value("key", "a city without key");
    Row row(entry, where);
    City city;
    // Counts from 0 in the order of the file. The price, the neighborhoods and the choice of
    // houses all follow from it, so moving a city in the file changes these for it and for those
    // it passes.
    city.index = static_cast<int>(cities.size());
    city.key = row.Get<std::string>("key");
    city.name = row.Get<std::string>("name");
    city.map = row.Get<std::string>("map");
    const auto at = row.Get<std::array<float, 2>>("at");
    city.x = at[0];
    city.y = at[1];
    city.land = row.Get<std::string>("land");
    city.homes = row.Get<std::string>("homes");
    city.snow = row.Get("snow", false);
    city.landmarks = row.Get("landmarks", std::vector<std::string>());
    std::array<std::string, 3> drawn;
    // Spreads the names over the cities without chance, so that each build gives the same ones.
    // With 20 names, city index 2 draws 6, 13 and 20 % 20 = 0.
    for (size_t m = 0; m < drawn.size(); ++m) drawn[m] = names.at((city.index * 3 + m * 7) % names.size());
    city.neighborhoods = row.Get("neighborhoods", drawn);
    // HousesOf reads the city's index and land, so both must be set before. It runs even when the
    // file lists the houses itself, as the default is worked out before the call.
    city.houses = row.Get("houses", HousesOf(city, plans));
    row.End();
    cities.push_back(std::move(city));
  }
  return cities;
}

// "front LR6 KT5": a row of rooms from left to right.
void ReadPlanRow(std::istringstream& words, bool front, int floor, const std::string& where, Plan& plan) {
  // Each row starts again at the left wall, and a room begins where the one before it ended: "LR6
  // KT5" puts LR at 0 with width 6 and KT at 6 with width 5.
  int x = 0;
  for (std::string word; words >> word;) {
    const size_t digits = word.find_first_of("0123456789");
    // The first digit parts the code from the width. At position 0 there is no code; without any
    // digit there is no width.
    if (digits == 0 || digits == std::string::npos)
      throw ListError(where + ": \"" + word + "\" is not <ROOM><width>");
    const int width = std::stoi(word.substr(digits));
    // Rooms are appended in the order of the file. Their place in this list plus 1 is the room
    // number that functions such as IsOnOtherSide take.
    plan.rooms.push_back({word.substr(0, digits), width, x, front, floor});
    x += width;
  }
}

Plan ReadPlan(const fs::path& file) {
  const std::string where = file.filename().string();
  Plan plan;
  // Skips the five letters of "House": "House07" gives 7.
  plan.number = std::stoi(file.stem().string().substr(5));
  std::istringstream lines(ReadFile(file));
  // Each "front" line opens a new storey, so the first is 0. A "back" line joins the storey opened
  // last and therefore has to follow its front.
  int floor = -1;
  for (std::string line; std::getline(lines, line);) {
    std::istringstream words(line);
    std::string first;
    if (!(words >> first)) continue;
    // Everything after the first word, trimmed, so that a name may hold spaces. The other lines
    // take their words from the stream, which already stands behind the first one.
    const std::string rest(engine::Trim(std::string_view(line).substr(line.find(first) + first.size())));
    if (first == "name")
      plan.name = rest;
    else if (first == "style")
      plan.style = rest;
    else if (first == "lands")
      for (std::string land; words >> land;) plan.lands.insert(land);
    else if (first == "front")
      ReadPlanRow(words, true, ++floor, where, plan);
    else if (first == "back")
      ReadPlanRow(words, false, floor, where, plan);
    else
      throw ListError(fmt::format("{}: a line can't begin with \"{}\"", where, first));
  }
  if (plan.rooms.empty()) throw ListError(where + ": a house without rooms");
  // Neither rooms of a house nor houses in a row are furnished alike.
  std::map<std::string, int> count;
  // Counts each kind of room by itself and starts one further with each house. If arrangementCount
  // were 3, the two bedrooms of house 3 would get (2 + 0) % 3 = 2 and (2 + 1) % 3 = 0.
  for (PlanRoom& room : plan.rooms)
    if (room.kind == "LR" || room.kind == "BDR" || room.kind == "DR")
      room.arrangement = (plan.number - 1 + count[room.kind]++) % arrangementCount;
  // The same furniture would leave half of these empty: what stands in one's way in one stands aside in
  // another.
  for (size_t i = 0; i < plan.rooms.size(); ++i) {
    // This loop needs the whole plan, so it can't be merged into the reading of rows. A bath's
    // arrangement is the answer as a number, 0 or 1; a hallway above a stair gets 2.
    PlanRoom& room = plan.rooms[i];
    if (room.kind == "BTH") room.arrangement = IsOnOtherSide(plan, static_cast<int>(i) + 1);
    if (room.kind == "LR") room.isTurned = IsOnOtherSide(plan, static_cast<int>(i) + 1);
    if (room.kind == "HALLWAY" && FloorTile(plan, room).ends_with("Open")) room.arrangement = 2;
  }
  return plan;
}

// Reads House01.txt, House02.txt and so on up to the first number without a file. The numbers must
// have no gap, or the plans behind it are left out. Thus plan n stands at position n - 1.
std::vector<Plan> ReadPlans(const fs::path& folder) {
  std::vector<Plan> plans;
  for (int n = 1; fs::exists(folder / fmt::format("House{:02}.txt", n)); ++n)
    plans.push_back(ReadPlan(folder / fmt::format("House{:02}.txt", n)));
  return plans;
}

// Each landmark is a key with a list of texts, of which the first two are taken; with fewer than
// two, at() throws.
std::vector<Landmark> ReadLandmarks(const fs::path& file) {
  const Json json = ReadJson(file);
  std::vector<Landmark> landmarks;
  for (const auto& [object, texts] : json.items())
    landmarks.push_back({object, texts.at(0).get<std::string>(), texts.at(1).get<std::string>()});
  return landmarks;
}

// The retailer may be missing and is then empty; the materials must be there.
std::vector<Sponsor> ReadSponsors(const fs::path& file) {
  const Json json = ReadJson(file);
  std::vector<Sponsor> sponsors;
  for (const auto& [brand, row] : json.items())
    sponsors.push_back(
        {brand, row.value("retailer", ""), row.at("materials").get<std::vector<std::string>>()});
  return sponsors;
}

// Nothing here has a default: a price list with a member missing stops the loading.
Prices ReadPrices(const fs::path& file) {
  const Json json = ReadJson(file);
  Row row(json, "prices.json");
  Prices prices;
  prices.skills = row.Get<std::map<std::string, int>>("skills");
  prices.levels = row.Get<std::vector<float>>("levels");
  prices.stagingItem = row.Get<int>("stagingItem");
  prices.sizeGeneral = row.Get<std::vector<float>>("sizeGeneral");
  prices.sizeSquareFootage = row.Get<std::vector<float>>("sizeSquareFootage");
  prices.design = row.Get<std::vector<float>>("design");
  prices.familySize = row.Get<std::vector<std::vector<float>>>("familySize");
  prices.capitalMilestones = row.Get<std::vector<int64_t>>("capitalMilestones");
  row.End();
  return prices;
}

// Skill and level make one id, the level filled up to three digits: "PAM02" at level 1 gives
// "PAM02001".
std::string AbilityOf(const std::string& skill, int level) {
  return fmt::format("{}{:03}", skill, level);
}

// A palette's place in itemPalettes, counted from 1, serves as the level in a style's material
// names. Reordering itemPalettes would therefore rename materials.
int PaletteLevel(std::string_view palette) {
  auto found = std::ranges::find(itemPalettes, palette);
  if (found == itemPalettes.end())
    throw ListError(fmt::format("no item can have the palette \"{}\"", palette));
  return static_cast<int>(found - itemPalettes.begin()) + 1;
}

}  // namespace

std::string Skill::Ability(int level) const {
  return AbilityOf(id, level);
}

// Levels count from 1, colours and looks from 0. "PAM02" at level 1 with colour 3 gives
// "PAM02L1_c3"; a look called "X" would make it "PAM02L1_cabXc3".
std::string Skill::Material(int level, int color, int look) const {
  const std::string& variant = looks.at(look);
  return fmt::format("{}L{}_{}c{}", id, level, variant.empty() ? "" : "cab" + variant, color);
}

// The game gets there from any colour's name: it takes off the last character, and the letters of a cabinet's
// door.
const std::string& Skill::PaletteOf(int level) const {
  // A palette given for this level's name goes before the skill's common one. The result refers
  // into the skill, and a level outside 1 … levels.size() throws.
  const auto own = palettes.find(levels.at(static_cast<size_t>(level - 1)));
  return own == palettes.end() ? palette : own->second;
}

// There is one worn material per level for all looks, so it has "cab" without a look's name. Only
// the first look is examined, and there must be one.
std::string Skill::WornMaterial(int level) const {
  return fmt::format("{}L{}_{}c_Dil", id, level, looks[0].empty() ? "" : "cab");
}

std::string Skill::MaterialType(int level, int look) const {
  return levels.at(level - 1) + (look == 0 ? "" : " Shaker");
}

// Skills of another layout have one surface for all levels and looks. With sets, level 0 is
// allowed too; it has no look, so the look isn't read there.
std::string Skill::Surface(int level, int look) const {
  if (layout != Layout::Sets) return id + "_Surface";
  return fmt::format("{}L{}{}_Surface", id, level, level == 0 ? "" : looks.at(look));
}

std::string Style::Suffix() const {
  return fmt::format("_{}_{:03}", static_cast<char>('A' + number - 1), number);
}

std::string Style::Ability(int level) const {
  return AbilityOf(skill, level);
}

// A style's own colours come first and push the palette's back, but the last colour stays in its
// place. With two own colours, 0 and 1 are the style's, 2 is the palette's colour 0, and
// colorCount - 1 is still the palette's last.
std::string Style::Color(const Palette& palette, int color) const {
  const auto own = colors.find(palette.name);
  if (own == colors.end() || color == colorCount - 1) return palette.colors.at(color);
  const int count = static_cast<int>(own->second.size());
  return color < count ? own->second.at(color) : palette.colors.at(color - count);
}

std::string Style::Material(std::string_view palette, int color) const {
  return fmt::format("{}L{}_c{}", skill, PaletteLevel(palette), color);
}

std::string Style::WornMaterial(std::string_view palette) const {
  return fmt::format("{}L{}_c_Dil", skill, PaletteLevel(palette));
}

std::string Style::Accents() const {
  return fmt::format("accents_{:02}", number);
}

std::string Style::GlazedAccents() const {
  return Accents() + "_glazed";
}

// The style's number takes the last three digits: item 12 in style 3 gives "12003".
std::string Item::PropId(const Style& style) const {
  return fmt::format("{}{:03}", number, style.number);
}

// Empty when the item has no product for this style's skill.
std::string Item::ProductId(const Style& style) const {
  auto product = products.find(style.skill);
  return product == products.end() ? "" : product->second;
}

int City::PriceIn(int neighborhood) const {
  // The second city starts at 84 and each one after costs 1.32 times as much, rounded to whole
  // thousands. The first city doesn't follow this curve; its 60 is set below.
  const auto later = static_cast<int>(std::lround(84 * std::pow(1.32, index - 1)));  // in thousands
  const int percent = 90 + 10 * neighborhood;
  // Thousands times 1000, times percent / 100, comes to 10 * percent and so stays in whole
  // numbers. City index 2 has 111, which makes 111 * 10 * 90 = 99,900 in neighborhood 0 and
  // 111,000 in neighborhood 1.
  return (index == 0 ? 60 : later) * 10 * percent;
}

std::string Plan::File() const {
  return fmt::format("House{:02}", number);
}
std::string Plan::Code() const {
  return fmt::format("H{:02}", number);
}

int Plan::Width() const {
  int width = 0;
  // The right end of the longest row, over all storeys; rows may differ in length. A plan without
  // rooms has width 0.
  for (const PlanRoom& room : rooms) width = std::max(width, room.x + room.width);
  return width;
}

const Palette& Lists::PaletteNamed(std::string_view name) const {
  return Named(palettes, &Palette::name, name, "palette");
}
const Skill& Lists::SkillWithId(std::string_view id) const {
  return Named(skills, &Skill::id, id, "skill");
}
const RoomKind& Lists::Room(std::string_view code) const {
  return Named(rooms, &RoomKind::code, code, "room");
}

// The pointers lead into this Lists, in the order of its items. They hold while it lives and its
// items aren't added to or removed.
std::vector<const Item*> Lists::ItemsOf(std::string_view itemRoom) const {
  std::vector<const Item*> found;
  for (const Item& item : items)
    if (item.room == itemRoom) found.push_back(&item);
  return found;
}

// Must go through the same levels, looks and colours as the Material functions accept: levels from
// 1, the others from 0. Worn materials are added once per level, outside the loop over looks,
// because their names don't depend on it.
std::set<std::string> MaterialNames(const Lists& lists) {
  std::set<std::string> names;
  for (const Skill& skill : lists.skills)
    for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level) {
      names.insert(skill.WornMaterial(level));
      for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look)
        for (int color = 0; color < colorCount; ++color) names.insert(skill.Material(level, color, look));
    }
  for (const Style& style : lists.styles)
    for (std::string_view palette : itemPalettes) {
      names.insert(style.WornMaterial(palette));
      for (int color = 0; color < colorCount; ++color) names.insert(style.Material(palette, color));
    }
  return names;
}

// The first error in a file ends the loading with an exception, so a caller gets a complete Lists
// or none.
Lists Lists::Load(const fs::path& folder) {
  Lists lists;
  lists.prices = ReadPrices(folder / "prices.json");
  lists.palettes = ReadPalettes(folder / "palettes.json");
  lists.skills = ReadSkills(folder / "skills.json", lists.prices);
  lists.styles = ReadStyles(folder / "styles.json");
  lists.rooms = ReadRooms(folder / "rooms.json");
  lists.items = ReadItems(folder / "items.json");
  lists.plans = ReadPlans(folder / "plans");
  lists.cities = ReadCities(folder / "cities.json", lists.plans);
  lists.landmarks = ReadLandmarks(folder / "landmarks.json");
  lists.sponsors = ReadSponsors(folder / "sponsors.json");
  return lists;
}

}  // namespace content
