/*
 * Finds assets that something asks for but nothing makes. The constructor first lists the made
 * files by kind and name, then follows the paths inside templates, scenes and materials. Run goes
 * the other way: it works out from the lists and house documents which assets the game will ask
 * for, and looks each up with Need. Both ways share one set of names already reported.
 */
#include <map>
#include <set>

#include "contentbuilder/Bundles.h"
#include "contentbuilder/Check.h"
#include "contentbuilder/Houses.h"
#include "contentbuilder/Tables.h"
#include "engine/base/Strings.h"

namespace content {

using engine::ToLower;

namespace {

class FileCheck {
 public:
  FileCheck(const Lists& lists, const Documents& documents, const Made& made, Mistakes& mistakes)
      : lists_(lists), documents_(documents), mistakes_(mistakes) {
    // Two passes are needed: a template may name a file that comes later, so the references must
    // be complete before paths are checked.
    for (const auto& [file, bytes] : made.All()) Add(file);
    for (const auto& [file, bytes] : made.All())
      if (file.ends_with(".tpl") || file.ends_with(".scene") || file.ends_with(".mat"))
        CheckForm(file, bytes);
  }

  void Run() {
    CheckHouses();
    for (const std::string& material : MaterialNames(lists_)) Need("texture", material, "mat");
    CheckIcons();
    for (const City& city : lists_.cities) {
      Need("neighborhood", city.key, "tpl");
      Need("cfanfares", city.name, "tpl");
      Need("postcard", city.name, "png");
      Need("worldmap", city.map, "tpl");
    }
  }

 private:
  // The game finds an asset by the last part of its path up to the first ".", within all bundles of a kind.
  void Add(const std::string& file) {
    const std::string bundle = file.substr(0, file.find('/'));
    // This comes before the return for packed files, so that they can be referred to by path
    // although they get no entry by name.
    for (std::string& reference : ReferencesTo(file)) references_.insert(std::move(reference));
    if (bundle == packedFiles) return;
    const std::string_view kind = KindOf(bundle);
    if (kind.empty()) return mistakes_.Add(file, "no kind of bundle is called \"{}\"", bundle);
    const std::string name = file.substr(file.rfind('/') + 1);
    const size_t dot = name.find('.');
    // "Ab.x.png" becomes "ab.png": the part up to the first dot, then the last extension.
    const std::string asset = ToLower(name.substr(0, dot) + name.substr(name.rfind('.')));
    // The first file keeps the name, and the message shows it. Only the kind "shared" may hold a
    // name twice.
    if (!files_[std::string(kind)].emplace(asset, file).second && kind != "shared")
      mistakes_.Add(file, "{} has the same name", files_[std::string(kind)][asset]);
  }

  void CheckForm(const std::string& file, const std::string& bytes) {
    try {
      CheckPaths(file, Json::parse(bytes));
    } catch (const Json::parse_error& error) {
      mistakes_.Add(file, "{}", error.what());
    }
  }

  // What a template, scene or material is put together from must be somewhere.
  void CheckPaths(const std::string& file, const Json& value) {
    static const std::set<std::string> members = {"use",      "mesh",   "materials",
                                                  "_MainTex", "sprite", "texture"};
    auto check = [&](const Json& path) {
      if (!path.is_string() || path.get_ref<const std::string&>().empty()) return;
      const std::string& name = path.get_ref<const std::string&>();
      // Names are compared in lower case. Only missing ones get into asked_, so a path used by
      // many files is reported once, for the first of them.
      if (!references_.contains(ToLower(name)) && asked_.insert(name).second)
        mistakes_.Add(file, "nothing makes \"{}\"", name);
    };
    if (value.is_object())
      for (const auto& [name, member] : value.items()) {
        if (members.contains(name) && member.is_array())
          for (const Json& path : member) check(path);
        else if (members.contains(name))
          check(member);
      }
    // Goes down into objects and lists alike, so paths are found at whatever depth they stand.
    if (value.is_structured())
      for (const Json& member : value) CheckPaths(file, member);
  }

  void Need(const std::string& kind, const std::string& name, const char* extension) {
    // The extension must be given in lower case, as Add lowers the stored names whole. A kind
    // without files gets an empty list here, so everything asked of it is missing.
    const std::string asset = ToLower(name) + "." + extension;
    if (!files_[kind].contains(asset) && asked_.insert(kind + "/" + asset).second)
      mistakes_.Add(kind, "nothing makes {}.{}", name, extension);
  }

  void CheckHouses() {
    for (const auto& [file, json] : documents_) {
      if (!file.starts_with("templates/")) continue;
      // A house document has its content in its first member, so its name isn't needed here.
      const Json& house = *json.begin();
      for (const std::string wall : house.at("wallID")) Need("wall", wall, "tpl");
      for (const Json& room : house.at("rooms")) {
        for (const std::string tile : room.at("roomTileID")) Need("floor", tile, "tpl");
        for (const Json& set : room.at("props"))
          for (const Json& collection : set.at("collections"))
            NeedFurniture(collection.value("furnitureIndex", ""));
      }
    }
    CheckSwaps();
    for (const Cover& cover : wallCovers) Need("material", cover.object, "tpl");
    Need("material", floorCover.object, "tpl");
    for (const Item& item : lists_.items)
      for (const Style& style : lists_.styles) Need("furniture", item.ObjectName(style), "tpl");
  }

  // "PLAYROOM002_BDR_5x6_Staging_South": the staging set of a room that became another kind of room.
  void CheckSwaps() {
    for (const Plan& plan : lists_.plans)
      for (const PlanRoom& room : plan.rooms) {
        const RoomKind& kind = lists_.Room(room.kind);
        for (const FurnitureSet& set : kind.sets) {
          if (kind.swap.id.empty() || set.name != "Staging") continue;
          // The last two characters, the number of the collection, are cut off. The set needs at
          // least one collection, since the first is taken without a test.
          const std::string object = Collections(lists_, room, set).front().object;
          Need("furniture", kind.swap.id + "_" + object.substr(0, object.size() - 2), "tpl");
        }
      }
  }

  // All styles of a staging set share one object, "…01"; "…00" is the bare room.
  void NeedFurniture(std::string name) {
    if (name.empty()) return;
    // "X_Staging07" becomes "X_Staging01", while "X_Staging00" stays as it is.
    if (name.find("Staging") != std::string::npos && !name.ends_with("00"))
      name.replace(name.size() - 2, 2, "01");
    Need("furniture", name, "tpl");
  }

  void CheckIcons() {
    auto need = [&](const std::string& icon) { Need("techtreeicons", icon, "png"); };
    for (const Skill& skill : lists_.skills) {
      need(skill.id);
      // Levels count from 1. A skill with three levels asks for four icons: its own and one for
      // each level.
      for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level) need(skill.Ability(level));
    }
    need(stagingSkill);
    for (const Style& style : lists_.styles) {
      need(style.skill);
      for (int level = 1; level <= stagingLevels; ++level) need(style.Ability(level));
      for (const Item& item : lists_.items) need(item.ObjectName(style));
    }
    for (const Plan& plan : lists_.plans) need("house_" + plan.style);
    need("house_default");
    // A room kind without sizes asks for no icon.
    for (const RoomKind& room : lists_.rooms)
      if (!room.sizes.empty()) need("room_" + room.type);
  }

  const Lists& lists_;
  const Documents& documents_;
  Mistakes& mistakes_;
  std::map<std::string, std::map<std::string, std::string>> files_;  // by kind, then name with extension
  std::set<std::string> references_;
  std::set<std::string> asked_;
};

}  // namespace

void CheckFiles(const Lists& lists, const Documents& documents, const Made& made, Mistakes& mistakes) {
  FileCheck(lists, documents, made, mistakes).Run();
}

}  // namespace content
