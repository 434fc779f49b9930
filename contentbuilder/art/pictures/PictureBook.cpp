// Icons and the pictures that the user interface is made of.
#include <fmt/format.h>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/things/Icons.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {
namespace {

// Turns three lists into recipes, each of which makes its files when its make function is run.
// AddThings goes through the known things, while AddIcons and AddPictures read their entries from
// recipe files in JSON. Some icons point at the pictures that AddThings writes, so both use the
// folder in kThings. AddPictures spreads an entry over its words or tones, and AddPicture fills an
// SVG with the result, where strings go in bare and other values as JSON text.
std::string Text(const Json& value) {
  return value.is_string() ? value.get<std::string>() : value.dump();
}

const std::string kThings = "ui/sprites/things/";

void AddThings(Recipes& recipes) {
  for (const std::string& name : things::ThingNames()) {
    std::string file = "resources/" + kThings + name + ".png";
    recipes.push_back({.name = file, .code = things::kCode, .standsAlone = true, .make = [=](const Made&) {
                         return MadeFiles{{file, things::ThingPicture(name)}};
                       }});
  }
}

// What is packed with the program and shows just a thing is a second name for its picture.
bool IsThing(const std::string& folder, const Json& icon) {
  return folder.starts_with("resources/") && icon.size() == 1 && icon.at("icon").is_string();
}

void AddIcons(Recipes& recipes) {
  const Json book = RecipeFile("icons");
  for (const auto& [folder, icons] : book.items()) {
    for (const auto& [name, icon] : icons.items()) {
      std::string file = folder + "/" + name + ".png";
      if (IsThing(folder, icon)) {
        // The texture name leaves out "resources/" and ".png": an icon of a thing named coin gets
        // "ui/sprites/things/coin", and AddThings writes that picture to
        // "resources/ui/sprites/things/coin.png".
        std::string sprite = Json{{"texture", kThings + icon["icon"].get<std::string>()}}.dump();
        // Swaps the three letters after the dot, so "coin.png" turns into "coin.sprite". This has
        // to happen before the recipe copies file, both as its name and into make.
        file.replace(file.size() - 3, 3, "sprite");
        recipes.push_back({.name = file, .settings = sprite, .make = [=](const Made&) {
                             return MadeFiles{{file, sprite}};
                           }});
        continue;
      }
      // The icon is a reference into book, which is gone once AddIcons returns, so make keeps a
      // copy of its own.
      recipes.push_back({.name = file,
                         .settings = icon.dump(),
                         .code = things::kCode,
                         .standsAlone = true,
                         .make = [file, icon = icon](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(things::DrawIcon(icon))}};
                         }});
    }
  }
}

// The words of a picture fill the places of their names in its SVG, and "things" are links to theirs; the
// first is "thing" as well.
void AddPicture(const std::string& name, const Json& picture, Recipes& recipes) {
  const std::filesystem::path source =
      RecipeFolder() / "pictures" / (picture.at("svg").get<std::string>() + ".svg");
  const std::string file =
      name[0] == '/' ? name.substr(1) : "resources/ui/sprites/ui/" + name;  // "/" and a bundle
  const auto things = picture.value("things", std::vector<std::string>());
  Recipe recipe{.name = file + ".png", .settings = picture.dump(), .make = [=](const Made&) {
                  // Later words win: a thing's link replaces a word of the same name, and "thing"
                  // is set last. A list such as the size goes in as text too, like "[64,64]".
                  std::map<std::string, std::string> values;
                  for (const auto& [word, value] : picture.items()) values[word] = Text(value);
                  for (const std::string& thing : things) values[thing] = things::ThingLink(thing);
                  if (!things.empty()) values["thing"] = things::ThingLink(things[0]);
                  int width = picture.at("size")[0], height = picture.at("size")[1];
                  MadeFiles files{{file + ".png", engine::EncodePng(DrawSvg(FillIn(ReadFile(source), values),
                                                                            width, height))}};
                  if (picture.contains("borders"))
                    files.emplace_back(file + ".sprite", Json{{"borders", picture["borders"]}}.dump());
                  return files;
                }};
  if (!things.empty()) recipe.code = things::kCode;
  recipe.sources.push_back(source);
  recipes.push_back(std::move(recipe));
}

void AddPictures(Recipes& recipes) {
  const Json book = RecipeFile("pictures");
  for (const auto& [name, picture] : book.at("pictures").items()) {
    // An entry with neither list makes one picture under its name as it stands. One with both gets
    // a picture for each word and one for each tone, not their combinations.
    if (!picture.contains("tones") && !picture.contains("each")) AddPicture(name, picture, recipes);
    for (const std::string& word : picture.value("each", std::vector<std::string>())) {
      Json one = picture;
      one["each"] = word;
      AddPicture(FillIn(name, {{"each", word}}), one, recipes);
    }
    for (const std::string& tone : picture.value("tones", std::vector<std::string>())) {
      Json toned = picture;
      toned.erase("tones");
      // The tone's values replace those of the same name in the picture. The name of the tone goes
      // into the file name but isn't added to the words.
      toned.update(book.at("tones").at(tone));
      AddPicture(FillIn(name, {{"tone", tone}}), toned, recipes);
    }
  }
}

const RecipeBook singleThings{AddThings};
const RecipeBook icons{AddIcons};
const RecipeBook drawings{AddPictures};

}  // namespace
}  // namespace content::pictures
