/*
 * Looks for documents that contradict each other or have the wrong form. CheckForm compares a
 * saved document part by part with a made one of the same kind. CheckDocuments runs through the
 * templates, cities and neighbourhoods, then through the rows of the catalogue tables. House
 * names, neighbourhood ids and price families already seen are kept for the whole run, since
 * clashes show only across documents. Faults go to the shared Mistakes, and nothing is returned.
 */
#include <algorithm>
#include <map>
#include <set>

#include "contentbuilder/Catalogue.h"
#include "contentbuilder/Check.h"
#include "engine/base/Math.h"
#include "engine/base/Strings.h"

namespace content {

namespace {

constexpr int neighborhoodsInCity = 3;  // the server counts on that

// Where in a document a part isn't what it is in a sound one.
void ComparePart(const std::string& file, const std::string& path, const Json& part, const Json& sound,
                 Mistakes& mistakes) {
  // The library calls whole and fractional numbers alike "number", so 1 and 1.5 count as the same
  // type. A part of the wrong type isn't searched further, which spares the follow-up messages.
  if (std::string_view(part.type_name()) != sound.type_name())
    return mistakes.Add(file, "{} is no {}", path, sound.type_name());
  // Just members that both sides have are compared: an extra or a missing member below the top
  // gives no message.
  if (part.is_object()) {
    for (const auto& [name, member] : part.items())
      if (sound.contains(name)) ComparePart(file, path + "/" + name, member, sound[name], mistakes);
  } else if (part.is_array() && !sound.empty()) {
    // The last entry of the sound list is the model for each entry here, so the lists may differ
    // in length. With an empty sound list there is no model, and the entries are passed over.
    for (size_t i = 0; i < part.size(); ++i)
      ComparePart(file, fmt::format("{}/{}", path, i), part[i], sound.back(), mistakes);
  } else if (part.is_string() && sound.get_ref<const std::string&>().starts_with("{")) {  // an ability
    // The text is itself JSON. With exceptions turned off, broken text becomes a discarded value,
    // whose type differs from that of the sound object, so it is reported as "no object" instead
    // of ending the check.
    const auto Parse = [](const Json& text) { return Json::parse(text.get<std::string>(), nullptr, false); };
    ComparePart(file, path, Parse(part), Parse(sound), mistakes);
  }
}

// Ground, plinth and tree are never renovated.
bool IsFixed(const std::string& object) {
  return object == "Collectible_Tree" || object.starts_with("EX_0_Ground_") ||
         object.starts_with("EX_0_Pillars_");
}

class DocumentCheck {
 public:
  DocumentCheck(const Lists& lists, const Documents& documents, Mistakes& mistakes)
      : documents_(documents), catalogue_(documents), materials_(MaterialNames(lists)), mistakes_(mistakes) {
    for (const Plan& plan : lists.plans) styles_.insert(plan.style);
  }

  void Run() {
    for (const auto& [file, json] : documents_) {
      const std::string bundle = file.substr(0, file.find('/'));
      // The name lies between the first slash and the first dot: "templates/ab.json" gives the
      // bundle "templates" and the name "ab". The document's content is the member with that name.
      const std::string name = file.substr(bundle.size() + 1, file.find('.') - bundle.size() - 1);
      try {
        if (bundle == "templates") CheckTemplate(file, json[name]);
        if (bundle == "city") CheckCity(file, json[name]);
        if (bundle == "neighbortexts") CheckNeighborhood(file, json[name]);
      } catch (const Json::exception& error) {
        // A missing member makes at() throw. That ends the check of this document, but the loop
        // goes on with the next one, and the mistakes found before stay.
        mistakes_.Add(file, "{}", error.what());
      }
    }
    CheckTables();
  }

 private:
  void CheckTemplate(const std::string& file, const Json& house) {
    const size_t walls = house.at("wallLocations").size();
    for (const char* list : {"wallRotations", "wallConnectedRooms", "wallID"})
      if (house.at(list).size() != walls)
        mistakes_.Add(file, "{} walls, but \"{}\" has {} entries", walls, list, house[list].size());
    if (house.at("rooms").size() != house.at("roomTypes").size() + 1)
      mistakes_.Add(file, "\"rooms\" must have the exterior and one entry for each room type");
    const std::string style = house.value("style", "");
    // The document's style is lowered for the lookup, but the styles of the plans are stored as
    // they are, so they must be in lower case to match.
    if (!styles_.contains(engine::ToLower(style)))
      mistakes_.Add(file, "players have no word for the style \"{}\", only for {}", style,
                    fmt::join(styles_, ", "));

    std::set<std::string> names;
    for (const Json& type : house["roomTypes"])
      if (!names.insert(type.value("roomName", "")).second)
        mistakes_.Add(file, "two rooms are called {}", type.value("roomName", ""));

    for (size_t i = 0; i < house["rooms"].size(); ++i) {
      const Json& room = house["rooms"][i];
      const std::string where = fmt::format("{}, room {}", file, i);
      const size_t tiles = room.at("roomTiles").size();
      // Room 0 is the exterior, which may do without a floor.
      if (i > 0 && tiles == 0) mistakes_.Add(where, "it has no floor");
      for (const char* list : {"roomTileID", "roomTileRotation"})
        if (room.at(list).size() != tiles)
          mistakes_.Add(where, "{} floor tiles, but \"{}\" has {} entries", tiles, list, room[list].size());
      // One collection with a furniture name, in whichever set, is enough for the exterior.
      if (i == 0 && !HasPieces(room)) mistakes_.Add(file, "nothing of it is seen from outside");
      for (const char* list : {"windowLocation", "doorLocation"})
        for (const Json& at : room.at(list))
          if (!HasWallAt(house["wallLocations"], at))
            mistakes_.Add(where, "no wall stands at {} {}", list, at.dump());
      for (const char* list : {"wallCollection", "floorCollection"})
        CheckCollections(where, room.at(list), "structureIndex");
      for (const Json& set : room.at("props"))
        CheckCollections(where + ", " + set.value("setType", ""), set.at("collections"), "furnitureIndex");
    }
  }

  static bool HasPieces(const Json& room) {
    for (const Json& set : room.at("props"))
      for (const Json& collection : set.at("collections"))
        if (!collection.value("furnitureIndex", "").empty()) return true;
    return false;
  }

  static bool HasWallAt(const Json& walls, const Json& at) {
    return std::ranges::any_of(walls, [&](const Json& wall) {
      // Walls and openings have y and z the other way round: an opening at x 2, y 0, z 3 belongs
      // to the wall at x 2, y 3, z 0. The numbers must be exactly equal.
      return wall.at("x") == at.at("x") && wall.at("z") == at.at("y") && wall.at("y") == at.at("z");
    });
  }

  void CheckCollections(const std::string& where, const Json& collections, const char* member) {
    // The place in the list counts, as it is the collection number with which the family is looked
    // up. Empty names and fixed objects are skipped, but they still take up their number.
    for (size_t i = 0; i < collections.size(); ++i) {
      const std::string object = collections[i].value(member, "");
      if (object.empty() || IsFixed(object)) continue;
      const Json* row = catalogue_.Object(object);
      const Json* family = row ? catalogue_.Family(*row, static_cast<int>(i)) : nullptr;
      if (!row)
        mistakes_.Add(where, "MetaDataTable has no row for {}", object);
      else if (!family)
        mistakes_.Add(where, "MetaDataTypeTable has no row for collection {} of {}", i, object);
      else if (priced_.insert(family).second)
        CheckPrices(*row, *family);
    }
  }

  void CheckPrices(const Json& object, const Json& family) {
    const std::string where = "MetaDataTypeTable: " + family.value("ID", "");
    const std::string capability = object.value("RenovationCapability", "");
    const std::vector<std::string> types = Catalogue::List(family, "MaterialTypes");
    const std::vector<std::string> levels = engine::Split(family.value("Levels", ""), "|");
    if (types.size() != levels.size())
      mistakes_.Add(where, "{} materials, but {} levels", types.size(), levels.size());
    // Materials and levels belong together by position. The shorter list sets the limit, so a
    // difference in length, reported above, can't lead past an end. Level "0" needs no price: with
    // levels "0|1|2", prices are looked up for the second and third material.
    for (size_t i = 0; i < std::min(types.size(), levels.size()); ++i)
      if (levels[i] != "0" && !catalogue_.Price(capability, types[i]))
        mistakes_.Add(where, "RCtoBCTable has no price for {} \"{}\"", capability, types[i]);
  }

  void CheckCity(const std::string& file, const Json& city) {
    const std::string cityName = city.value("name", "");
    // The first file with a name stays in the map, so a third city of that name is reported
    // against the first, too.
    if (const auto [other, isNew] = cities_.emplace(cityName, file); !isNew)
      mistakes_.Add(file, "{} is called {} too, and the game shows only one of them", other->second,
                    cityName);
    std::set<int> ids;
    for (const std::string name : city.at("neighborhoods")) {
      auto document = documents_.find("neighbortexts/" + name + ".json");
      // A neighbourhood that isn't found adds no id, so houses that stand in it are reported below
      // as well.
      if (document == documents_.end() || !document->second.contains(name)) {
        mistakes_.Add(file, "there is no neighbourhood {}", name);
        continue;
      }
      const Json& neighborhood = document->second[name];
      const int id = neighborhood.value("neighborhoodID", 0);
      // Each city level has its own block of three ids: level 1 has 1 to 3, level 2 has 4 to 6.
      const int last = city.value("level", 1) * neighborhoodsInCity;
      if (id > last || id <= last - neighborhoodsInCity)
        mistakes_.Add(file, "houses in {} can't be bought: this city's neighbourhoods have the ids {} to {}",
                      name, last - neighborhoodsInCity + 1, last);
      // An id outside of the block is kept as well, so that its houses don't bring a second
      // message. The set must be full before the lots are checked.
      ids.insert(id);
      if (neighborhood.value("neighborhoodCityName", "") != city.value("name", ""))
        mistakes_.Add(file, "neighbourhood {} belongs to {}", name,
                      neighborhood.value("neighborhoodCityName", ""));
    }
    if (city.at("houses").size() != housesInCity)
      mistakes_.Add(file, "{} houses, but the map has {} lots", city["houses"].size(), housesInCity);
    for (size_t lot = 0; lot < city["houses"].size(); ++lot) {
      const Json& house = city["houses"][lot];
      const std::string plan = house.value("houseTemplateFileName", "");
      if (plan.empty()) {
        mistakes_.Add(file, "lot {} needs a house", lot);
        continue;
      }
      if (!documents_.contains("templates/" + plan + ".json"))
        mistakes_.Add(file, "there is no house {}", plan);
      if (!ids.contains(house.value("neighborhoodID", 0)))
        mistakes_.Add(file, "a house stands in neighbourhood {}, which is not the city's",
                      house.value("neighborhoodID", 0));
    }
  }

  void CheckNeighborhood(const std::string& file, const Json& neighborhood) {
    if (!neighborhood.contains("level")) mistakes_.Add(file, "it needs a level");
    const int id = neighborhood.value("neighborhoodID", 0);
    // An id below 1 is reported without being stored. The set spans all neighbourhood documents,
    // so the second one with an id is the one reported.
    if (id < 1 || !neighborhoodIds_.insert(id).second)
      mistakes_.Add(file, "its id must be above 0 and its own, not {}", id);
    const Json& buyers = documents_.at("neighbor-map/neighbormap.json");
    for (const char* group : {"charFamilySize", "charJob", "charLifestyle", "charAesthetics"})
      if (!buyers.at(group).contains(neighborhood.value(group, "")))
        mistakes_.Add(file, "\"{}\" has no distribution \"{}\"", group, neighborhood.value(group, ""));
  }

  void CheckTables() {
    for (const Json& row : catalogue_.Rows("MetaDataTable")) {
      const std::string where = "MetaDataTable: " + row.value("ID", "");
      CheckAbility(where, row.value("RequiredUnlockedID", ""));
      // Collection 0 stands for the whole row here; the collections that houses really use are
      // looked up in CheckCollections.
      if (!catalogue_.Family(row, 0)) mistakes_.Add(where, "has no family {}", row.value("MetaTypeID", ""));
    }
    for (const Json& row : catalogue_.Rows("MetaDataTypeTable")) {
      const std::string where = "MetaDataTypeTable: " + row.value("ID", "");
      for (const std::string& ability : Catalogue::List(row, "RequiredIDs")) CheckAbility(where, ability);
      CheckMaterials(where, row, "MaterialIDs");
      for (const auto& group : Catalogue::Groups(row, "ColorIDs"))
        for (const std::string& color : group)
          if (!color.empty() && !engine::Color::Parse(color))
            mistakes_.Add(where, "\"{}\" is no colour", color);
    }
    for (const Json& row : catalogue_.Rows("MetaDataPropTable"))
      CheckMaterials("MetaDataPropTable: " + row.value("ID", ""), row, "RenovationMaterialIDs");
  }

  void CheckAbility(const std::string& where, const std::string& ability) {
    // An empty id means that nothing has to be unlocked.
    if (!ability.empty() && !catalogue_.Ability(ability)) mistakes_.Add(where, "techTree has no {}", ability);
  }

  void CheckMaterials(const std::string& where, const Json& row, const char* cell) {
    for (const auto& group : Catalogue::Groups(row, cell))
      for (const std::string& material : group)
        if (!material.empty() && !materials_.contains(material))
          mistakes_.Add(where, "there is no material {}", material);
  }

  const Documents& documents_;
  const Catalogue catalogue_;
  const std::set<std::string> materials_;
  std::set<std::string> styles_;
  Mistakes& mistakes_;
  // Holds the addresses of family rows, so that a family shared by many objects has its prices
  // checked once. This relies on the rows staying where they are during the run.
  std::set<const Json*> priced_;
  std::set<int> neighborhoodIds_;
  std::map<std::string, std::string> cities_;  // their files by name
};

}  // namespace

void CheckForm(const std::string& file, const Json& saved, const Documents& made, Mistakes& mistakes) {
  const size_t slash = file.find('/');
  const bool isTable = file.starts_with("spreadsheets/");
  // A table is compared with the made table of the same name. Another document that wasn't made,
  // such as a new "templates/x.json", takes the first made one at or after "templates" in sorted
  // order as its model.
  const auto like =
      made.contains(file) || isTable ? made.find(file) : made.lower_bound(file.substr(0, slash));
  if (like == made.end()) return;  // a table that the game doesn't know
  for (const auto& [name, sound] : like->second.items()) {
    // A table keeps the member names of its model. In other documents the top member is called
    // like the file: "city/abc.json" needs "abc".
    const std::string top = isTable ? name : file.substr(slash + 1, file.find('.') - slash - 1);
    if (saved.contains(top))
      ComparePart(file, top, saved[top], sound, mistakes);
    else
      mistakes.Add(file, "its top member must be called \"{}\"", top);
  }
}

void CheckDocuments(const Lists& lists, const Documents& documents, Mistakes& mistakes) {
  DocumentCheck(lists, documents, mistakes).Run();
}

}  // namespace content
