/*
 * Checks the lists from which the content is built, each by itself and against the others. Run
 * picks a Check for each kind of entry, and all of them report to the same Mistakes and go on, so
 * one run shows as many faults as it can. Entries refer to each other by name or id, and most
 * checks are lookups of such names. The sets of skill ids, objects and room codes are members
 * because they must outlast the call for a single entry.
 */
#include <algorithm>
#include <regex>
#include <set>

#include "contentbuilder/Check.h"
#include "contentbuilder/Houses.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "engine/base/Math.h"
#include "engine/base/Strings.h"

namespace content {

namespace {

// Their place in this list is part of saved games: it is the number of their staging sets.
const std::vector<std::string> styleSkills = {"SCL01", "SCO01", "SCO03", "SCL03", "SCL04", "SCO04", "SAV01",
                                              "SAV03", "SAV02", "SNE02", "SNE03", "SNE01", "SEA01", "SEA02"};

// Skills that the game keeps out of its tree.
const std::set<std::string> reservedSkills = {"CAR05", "CAR06", "TIL03", "SPE03"};

// Some rules of the game know these by number.
const std::map<std::string, int> fixedItems = {
    {"DR_Chair", 14}, {"DR_Tableware", 19}, {"HW_ArtPiece", 49}, {"HW_FloorPlants", 50}};

const std::set<std::string> places = {"wall",   "beside", "side", "opposite", "middle", "below",
                                      "around", "corner", "on",   "hung",     "counter"};
const std::set<std::string> lands = {"prairie", "plains",  "desert", "mountains", "gardens",
                                     "coast",   "forest",  "lake",   "river",     "palms",
                                     "british", "riviera", "danube", "fjord",     "snowland"};

class ListCheck {
 public:
  ListCheck(const Lists& lists, Mistakes& mistakes) : lists_(lists), mistakes_(mistakes) {}

  void Run() {
    for (const Palette& palette : lists_.palettes) Check(palette);
    for (const Skill& skill : lists_.skills) Check(skill);
    for (const auto& [id, price] : lists_.prices.skills)
      if (!Has(lists_.skills, &Skill::id, id)) mistakes_.Add("prices.json", "no skill is called {}", id);
    CheckStyles();
    for (const RoomKind& room : lists_.rooms) Check(room);
    CheckItems();
    CheckCities();
    for (const Sponsor& sponsor : lists_.sponsors) Check(sponsor);
    for (const Plan& plan : lists_.plans) Check(plan);
  }

 private:
  // The member pointer tells the search what to compare, so the same function finds a skill by its
  // id and a palette by its name.
  template <typename Range, typename Member>
  static bool Has(const Range& range, Member member, const std::string& name) {
    return std::ranges::find(range, name, member) != std::ranges::end(range);
  }

  // The caller's set decides how far uniqueness reaches: a member set covers the whole run, a
  // local one a single list.
  template <typename Key>
  void Unique(const std::string& where, std::set<Key>& known, const Key& key) {
    if (!known.insert(key).second) mistakes_.Add(where, "{} occurs twice", key);
  }

  // Table cells hold lists: their separators can't be part of a name.
  void CheckWords(const std::string& where, const std::string& words) {
    if (words.empty()) mistakes_.Add(where, "has no name");
    if (words.find_first_of(",|()_") != std::string::npos)
      mistakes_.Add(where, "\"{}\" holds one of the signs , | ( ) _", words);
  }

  void CheckPalette(const std::string& where, const std::string& palette) {
    if (!Has(lists_.palettes, &Palette::name, palette))
      mistakes_.Add(where, "there is no palette \"{}\"", palette);
  }

  void Check(const Palette& palette) {
    // The length is tested beside the parser, so that a colour is accepted in the seven-character
    // form alone.
    for (const std::string& color : palette.colors)
      if (color.size() != 7 || !engine::Color::Parse(color))
        mistakes_.Add("palettes.json: " + palette.name, "\"{}\" is not #RRGGBB", color);
  }

  void Check(const Skill& skill) {
    const std::string where = "skills.json: " + skill.id;
    Unique(where, skillIds_, skill.id);
    // The whole id must match, three capitals and two digits: "PAM1" and "PAM001" are both
    // refused.
    if (!std::regex_match(skill.id, std::regex("[A-Z]{3}[0-9]{2}")))
      mistakes_.Add(where, "is not like PAM01");
    if (reservedSkills.contains(skill.id)) mistakes_.Add(where, "is reserved");
    CheckWords(where, skill.name);
    for (const std::string& level : skill.levels) CheckWords(where, level);
    CheckPalette(where, skill.palette);
    for (const auto& [level, palette] : skill.palettes) {
      // Palettes for single levels are keyed by the level's name, so renaming a level means
      // renaming its key here, too.
      if (!std::ranges::count(skill.levels, level)) mistakes_.Add(where, "has no level \"{}\"", level);
      CheckPalette(where, palette);
    }
    if (skill.price <= 0) mistakes_.Add(where, "has no price in prices.json");
    // Each level needs its own factor and its own material; spare ones give no message. A skill
    // without an entry in the materials recipe counts as having none, so its first level is
    // already one too many.
    if (skill.levels.size() > lists_.prices.levels.size())
      mistakes_.Add(where, "has more levels than prices.json has factors");
    if (skill.levels.size() > materials_.value(skill.id, Json::array()).size())
      mistakes_.Add(where, "has more levels than recipes/materials.json has materials");
    if (!skill.successor.empty()) {
      // The successor must be in the list and be neither fromStore nor atStart.
      auto next = std::ranges::find(lists_.skills, skill.successor, &Skill::id);
      if (next == lists_.skills.end())
        mistakes_.Add(where, "is followed by {}, which is no skill", skill.successor);
      else if (next->fromStore || next->atStart)
        mistakes_.Add(where, "can't open {}", skill.successor);
    }
    // An object may belong to one skill only, and objects_ is kept over all skills to find a
    // second owner.
    for (const std::string& object : skill.objects) {
      Unique(where, objects_, object);
      if (object != engine::ToLower(object))
        mistakes_.Add(where, "object \"{}\" is not in lower case", object);
    }
  }

  void CheckStyles() {
    std::vector<std::string> skills;
    const std::set<std::string> materials = MaterialNames(lists_);
    for (const Style& style : lists_.styles) {
      const std::string where = "styles.json: " + style.skill;
      skills.push_back(style.skill);
      CheckWords(where, style.name);
      if (!style.successor.empty() && !Has(lists_.styles, &Style::skill, style.successor))
        mistakes_.Add(where, "is followed by {}, which is no style", style.successor);
      for (const std::string& material : {style.wall, style.floor})
        if (!materials.contains(material)) mistakes_.Add(where, "{} is no material", material);
    }
    // Comparing whole lists finds a swapped, added, dropped or renamed style alike. A new style
    // therefore needs its entry in styleSkills as well, at the same place.
    if (skills != styleSkills)
      mistakes_.Add("styles.json", "the order must stay {}", engine::Join(styleSkills, " "));
  }

  void Check(const RoomKind& room) {
    const std::string where = "rooms.json: " + room.code;
    Unique(where, roomCodes_, room.code);
    for (const FurnitureSet& set : room.sets)
      if (!set.skill.empty() && !Has(lists_.skills, &Skill::id, set.skill))
        mistakes_.Add(where, "{} need {}, which is no skill", set.name, set.skill);
    // A room without sizes has no staging sets, so it may lack items.
    if (!room.sizes.empty() && lists_.ItemsOf(room.items).empty())
      mistakes_.Add(where, "has staging sets, but items.json has no item {}_…", room.items);
  }

  void CheckItems() {
    std::set<std::string> names;
    std::set<int> numbers;
    // The room of the item before, empty for the first one.
    std::string room;
    const Json models = RecipeFile("models").at("items");
    for (const Item& item : lists_.items) {
      const std::string where = "items.json: " + item.Base();
      Unique(where, names, item.Base());
      Unique(where, numbers, item.number);
      CheckWords(where, item.name);
      if (!std::ranges::count(itemPalettes, item.palette))
        mistakes_.Add(where, "no item can have the palette \"{}\"", item.palette);
      if (!places.contains(item.place)) mistakes_.Add(where, "there is no place \"{}\"", item.place);
      // Decor needs an item of the same room directly before it, so the order of items.json
      // matters. An item's own room is stored at the end of the loop, after this test.
      if (item.IsDecor() && item.room != room)
        mistakes_.Add(where, "stands on the item before it, but is the first");
      // An item may also belong to the room that a kind is swapped for, not just to the kind
      // itself.
      auto hasItems = [&](const RoomKind& kind) {
        return kind.items == item.room || kind.swap.items == item.room;
      };
      if (!std::ranges::any_of(lists_.rooms, hasItems))
        mistakes_.Add(where, "there is no room {}", item.room);
      CheckModels(item.Base(), models.value(item.Base(), Json::array()));
      // Here an item with the wrong number is found, such as DR_Chair with 15 instead of 14. The
      // loop after this one finds fixed items that are left out.
      if (auto fixed = fixedItems.find(item.Base());
          fixed != fixedItems.end() && fixed->second != item.number)
        mistakes_.Add(where, "must have the number {}", fixed->second);
      room = item.room;
    }
    for (const auto& [name, number] : fixedItems)
      if (!names.contains(name)) mistakes_.Add("items.json", "{} with number {} is missing", name, number);
  }

  void CheckModels(const std::string& item, const Json& looks) {
    const std::string where = "recipes/models.json: " + item;
    if (looks.empty()) mistakes_.Add(where, "is missing");
    // A look without a model of its own is passed over; an empty text from Fault means there is
    // nothing to report.
    for (const Json& look : looks)
      if (look.contains("model"))
        if (const std::string fault = Models().Fault(look["model"].get<std::string>()); !fault.empty())
          mistakes_.Add(where, "{}", fault);
  }

  void CheckCities() {
    const std::vector<std::string> maps = {"worldmap", "europemap", "asiamap"};  // as the player travels
    auto map = maps.begin();
    std::set<std::string> keys, names;
    for (const City& city : lists_.cities) {
      const std::string where = "cities.json: " + city.key;
      // The search starts at the map of the city before, so the maps can go forward but not back:
      // after a city on "europemap", "asiamap" is accepted and "worldmap" is reported. A wrong map
      // doesn't move the place, so later cities are still measured against the last good one.
      if (auto own = std::find(map, maps.end(), city.map); own != maps.end())
        map = own;
      else
        mistakes_.Add(where, "no map \"{}\" may follow here", city.map);
      Unique(where, keys, city.key);
      Unique(where, names, city.name);
      // "New Town" must have the key "new_town".
      if (city.key != engine::ToLower(engine::Replace(city.name, " ", "_")))
        mistakes_.Add(where, "is not \"{}\" in lower case, with _ for blanks", city.name);
      if (!lands.contains(city.land)) mistakes_.Add(where, "there is no land \"{}\"", city.land);
      // The place is a fraction of the map's width and height, with both edges allowed.
      if (city.x < 0 || city.x > 1 || city.y < 0 || city.y > 1)
        mistakes_.Add(where, "lies outside of its map");
      if (city.houses.size() != housesInCity)
        mistakes_.Add(where, "{} houses, not {}", city.houses.size(), housesInCity);
      // Houses are numbered from 1, so the number of plans is itself a valid house.
      for (int house : city.houses)
        if (house < 1 || house > static_cast<int>(lists_.plans.size()))
          mistakes_.Add(where, "there is no plan of house {}", house);
      for (const std::string& landmark : city.landmarks)
        if (!Has(lists_.landmarks, &Landmark::object, landmark))
          mistakes_.Add(where, "landmarks.json has no {}", landmark);
    }
  }

  void Check(const Sponsor& sponsor) {
    for (const std::string& material : sponsor.materials) {
      const bool exists = std::ranges::any_of(lists_.skills, [&](const Skill& skill) {
        // What follows the length of the skill's id is read as the level. The minimum keeps substr
        // from throwing when the material is shorter than the id, and text that is no number gives
        // 0, which is refused. Comparing with Ability at the end makes sure that the id in front
        // and the form of the number fit, too.
        const int level = std::atoi(material.substr(std::min(material.size(), skill.id.size())).c_str());
        return level > 0 && level <= int(skill.levels.size()) && material == skill.Ability(level);
      });
      if (!exists) mistakes_.Add("sponsors.json: " + sponsor.brand, "no skill has the level {}", material);
    }
  }

  void Check(const Plan& plan) {
    const std::string where = plan.File() + ".txt";
    if (plan.name.empty() || plan.style.empty()) mistakes_.Add(where, "needs a name and a style");
    std::map<std::pair<int, bool>, int> widths;
    for (const PlanRoom& room : plan.rooms) {
      // Each room overwrites the entry of its row, so the right edge of the last one remains.
      // Rooms must be listed from left to right: one at 0 with width 4 and then one at 4 with
      // width 5 make a row of 9.
      widths[{room.floor, room.front}] = room.x + room.width;
      // A room kind without sizes may have whatever width the plan gives it.
      auto kind = std::ranges::find(lists_.rooms, room.kind, &RoomKind::code);
      if (kind == lists_.rooms.end())
        mistakes_.Add(where, "there is no room {}", room.kind);
      else if (!kind->sizes.empty() && !std::ranges::count(kind->sizes, room.Size()))
        mistakes_.Add(where, "no {} can be {} wide", room.kind, room.width);
    }
    for (const auto& [row, width] : widths)
      if (width != plan.Width())
        mistakes_.Add(where, "the {} row of floor {} is {} wide, not {}", row.second ? "front" : "back",
                      row.first, width, plan.Width());
    // A row gets an entry only when it has a room, so a plan of three floors must end with six
    // entries.
    if (static_cast<int>(widths.size()) != 2 * plan.Floors())
      mistakes_.Add(where, "each floor needs a front and a back row");
    auto livingRoom = [](const PlanRoom& room) { return room.kind == "LR" && room.front && room.floor == 0; };
    // Two such rooms are as wrong as none.
    if (std::ranges::count_if(plan.rooms, livingRoom) != 1)
      mistakes_.Add(where, "needs one living room in the front row of floor 0, for the front door");
  }

  const Lists& lists_;
  Mistakes& mistakes_;
  // Read once, when the check is set up, since the check of each skill looks into it.
  const Json materials_ = RecipeFile("materials");
  std::set<std::string> skillIds_, objects_, roomCodes_;
};

}  // namespace

void CheckLists(const Lists& lists, Mistakes& mistakes) {
  ListCheck(lists, mistakes).Run();
}

}  // namespace content
