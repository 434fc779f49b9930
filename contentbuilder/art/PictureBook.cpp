// Icons and the pictures that the user interface is made of.
#include <fmt/format.h>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Icons.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/Svg.h"

namespace content {
namespace {

// A string is taken without its quotes, which dump would keep; a number such as 12 becomes the
// text 12.
std::string Text(const Json& value) {
  return value.is_string() ? value.get<std::string>() : value.dump();
}

// Each icon is copied into its function, because the book it comes from is gone when this returns.
// The icon's whole description also serves as settings.
void AddIcons(const Lists&, Recipes& recipes) {
  const Json book = RecipeFile("icons");
  for (const auto& [folder, icons] : book.items()) {
    for (const auto& [name, icon] : icons.items()) {
      std::string file = folder + "/" + name + ".png";
      recipes.push_back({.name = file,
                         .version = "icon 1",
                         .settings = icon.dump(),
                         .sources = IconSources(),
                         .make = [file, icon = icon](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(DrawIcon(Icons(), icon))}};
                         }});
    }
  }
}

void AddPicture(const std::string& name, const Json& picture, Recipes& recipes) {
  std::filesystem::path source =
      RecipeFolder() / "pictures" / (picture.at("svg").get<std::string>() + ".svg");
  // So "/shop/door" gives shop/door, and "door" gives resources/ui/sprites/ui/door.
  std::string file = name[0] == '/' ? name.substr(1) : "resources/ui/sprites/ui/" + name;  // "/" and a bundle
  recipes.push_back(
      {.name = file + ".png",
       .version = "picture 1",
       .settings = picture.dump(),
       .sources = {source},
       .make = [=](const Made&) {
         std::map<std::string, std::string> values;
         // Every entry of the picture, even its size, can fill a placeholder of the same name in
         // the SVG.
         for (const auto& [word, value] : picture.items()) values[word] = Text(value);
         int width = picture.at("size")[0], height = picture.at("size")[1];
         MadeFiles files{
             {file + ".png", engine::EncodePng(DrawSvg(FillIn(ReadFile(source), values), width, height))}};
         // Only pictures with borders get a second file, which carries them.
         if (picture.contains("borders"))
           files.emplace_back(file + ".sprite", Json{{"borders", picture["borders"]}}.dump());
         return files;
       }});
}

void AddPictures(const Lists&, Recipes& recipes) {
  const Json book = RecipeFile("pictures");
  for (const auto& [name, picture] : book.at("pictures").items()) {
    // An entry with tones or each is only a pattern, from which the loops below make one picture
    // per word or tone.
    if (!picture.contains("tones") && !picture.contains("each")) AddPicture(name, picture, recipes);
    for (const std::string& word : picture.value("each", std::vector<std::string>())) {
      Json one = picture;
      // The list gives way to a single word, which then fills both the name and the SVG.
      one["each"] = word;
      AddPicture(FillIn(name, {{"each", word}}), one, recipes);
    }
    for (const std::string& tone : picture.value("tones", std::vector<std::string>())) {
      Json toned = picture;
      toned.erase("tones");
      // The tone's entries are laid over the picture's own and replace those with equal keys.
      toned.update(book.at("tones").at(tone));
      AddPicture(FillIn(name, {{"tone", tone}}), toned, recipes);
    }
  }
}

// Each book hands its function over on construction; neither function is called here.
const RecipeBook icons{AddIcons};
const RecipeBook pictures{AddPictures};

}  // namespace
}  // namespace content
