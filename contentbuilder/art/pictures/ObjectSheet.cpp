/*
 * Photographs built content and writes it as sheets of small pictures in rows. The archives are
 * first read into one store of files, keyed by bundle and name; then a function for each subject
 * turns the lists, or the names in that store, into shots. Saving takes the shots one by one
 * against that store and copies them into a single image. Rooms and houses get their actors from
 * the same code that other pictures of interiors can use.
 */
#include "contentbuilder/art/pictures/ObjectSheet.h"

#include <fmt/format.h>

#include <algorithm>

#include "contentbuilder/Bundles.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/art/pictures/Interiors.h"
#include "contentbuilder/art/shapes/Studio.h"
#include "engine/assets/Archive.h"
#include "engine/base/SourceFile.h"

namespace content::pictures {
namespace {

namespace fs = std::filesystem;

Made ReadContent(const fs::path& content) {
  Made made;
  auto Take = [&](const fs::path& archive, const std::string& bundle) {
    const engine::Archive files(archive);
    // Keys have the form that actors use for their files, the bundle, a slash and the name, so
    // that the studio finds a prefab by it.
    for (const std::string& name : files.Files()) made.Add(bundle + "/" + name, *files.Read(name));
  };
  Take(content / "Resources", std::string(packedFiles));
  for (const auto& bundle : fs::directory_iterator(content / "AssetBundles" / "Android")) {
    if (bundle.path().filename() != "Android") Take(bundle.path(), bundle.path().filename());
  }
  return made;
}

// Pictures side by side, in rows.
void Save(const fs::path& file, const Made& made, std::vector<Shot> shots, int columns) {
  if (shots.empty()) return;
  // Fewer shots than columns make a narrower sheet. Rows are rounded up: 30 shots in 14 columns
  // need 43 / 14, which is 3.
  columns = std::min(columns, int(shots.size()));
  // The first shot sets the size of the cells, so the shots of one sheet have to be equally large.
  const int width = shots[0].width, height = shots[0].height;
  engine::Image sheet(width * columns, height * ((int(shots.size()) + columns - 1) / columns));
  for (size_t i = 0; i < shots.size(); ++i) {
    shots[i].background = {0.749f, 0.890f, 0.949f, 1};
    const engine::Image picture = Studio::Take(made, shots[i]);
    for (int y = 0; y < height; ++y) {
      // Copied line by line, with four bytes to a pixel. In 14 columns, shot 16 goes to column 2
      // of row 1.
      std::copy_n(picture.At(0, y), width * 4,
                  sheet.At(int(i) % columns * width, int(i) / columns * height + y));
    }
  }
  WriteFile(file, engine::EncodePng(sheet));
}

std::vector<Shot> Materials(const Lists& lists) {
  std::vector<Shot> shots;
  for (const Skill& skill : lists.skills) {
    for (int level = 1; level <= int(skill.levels.size()); ++level) {
      // Two shots to a level, new and worn side by side. The colour changes with the level, so
      // that the sheet shows several of them.
      for (const std::string& material :
           {skill.Material(level, level % colorCount), skill.WornMaterial(level)}) {
        shots.push_back(
            {.actors = {{.file = "resources/art/wall_sample.tpl", .materials = {{"Surface", material}}}}});
      }
    }
  }
  return shots;
}

std::vector<Shot> Furniture(const Made& made) {
  std::vector<Shot> shots;
  for (const std::string& name : made.Names("furniture-")) {
    // Interior pieces are all taken, but of the other bundles only names with these two endings,
    // so that variants do not fill the sheet.
    bool item = name.starts_with("furniture-interior") || name.ends_with("_a_001.tpl") ||
                name.ends_with("_b_002.tpl");
    if (item && name.ends_with(".tpl") && name.find("staging_") == std::string::npos)
      shots.push_back({.actors = {{.file = name}}});
  }
  return shots;
}

std::vector<Shot> Houses(const Lists& lists) {
  std::vector<Shot> shots;
  for (bool worn : {false, true}) {
    for (const Plan& plan : lists.plans) {
      shots.push_back(
          {.actors = HouseActors(lists, plan, worn), .width = 480, .height = 360, .yaw = -28, .pitch = 16});
      // The frame grows with the house: 3 units are free on either side, and two floors give a top
      // of 8.5, which leaves room for the roof.
      shots.back().view =
          engine::Bounds{{-3, -0.5f, -1}, {float(plan.Width()) + 3, float(plan.Floors()) * 3 + 2.5f, 16}};
    }
  }
  return shots;
}

std::vector<Shot> Rooms(const Lists& lists, bool worn) {
  std::vector<Shot> shots;
  for (const Plan& plan : lists.plans) {
    for (int room = 1; room <= int(plan.rooms.size()); ++room) {
      // Rooms count from 1 here and in RoomActors, but from 0 in the plan. Rooms 1, 2 and 3 get
      // levels 2, 3 and 1, which shows them all on one sheet.
      shots.push_back({.actors = RoomActors(lists, plan, room, {.level = worn ? 0 : 1 + room % 3}),
                       .width = 360,
                       .height = 270,
                       .yaw = RoomYaw(plan.rooms[size_t(room - 1)]),
                       .pitch = 40});
      shots.back().view = RoomBounds(plan, room);
    }
  }
  return shots;
}

}  // namespace

void DrawObjectSheets(const fs::path& content, const fs::path& folder) {
  // Read at the first call and kept until the program ends.
  static const Made made = ReadContent(content);
  const Lists lists = Lists::Load(engine::SourceFile("content/lists"));
  Save(folder / "materials.png", made, Materials(lists), 14);
  Save(folder / "furniture.png", made, Furniture(made), 14);
  Save(folder / "houses.png", made, Houses(lists), 4);
  Save(folder / "rooms.png", made, Rooms(lists, false), 5);
  Save(folder / "rooms-run-down.png", made, Rooms(lists, true), 5);
  std::vector<Shot> cities;
  for (const City& city : lists.cities) {
    cities.push_back({.actors = {{.file = "neighborhood-maps/" + city.key + ".tpl"}},
                      .width = 640,
                      .height = 400,
                      .yaw = 40,
                      .pitch = 30});
    // One frame for all cities, so that their sizes can be compared.
    cities.back().view = engine::Bounds{{-70, 0, -60}, {70, 10, 60}};
  }
  Save(folder / "cities.png", made, std::move(cities), 3);
}

}  // namespace content::pictures
