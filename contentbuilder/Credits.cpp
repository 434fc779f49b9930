// Who made what the game is made of, to be read under its options.
#include <fmt/format.h>

#include <regex>
#include <set>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/shapes/Archive.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;

namespace {

const fs::path packFolder = "/usr/share/sweethome3d/furniture";
// The short names are the prefixes in the recipes and go into a regular expression as they are, so
// they must not hold characters with a special meaning there.
const std::map<std::string, std::string> packs = {{"bs0", "BlendSwap-CC-0.sh3f"},
                                                  {"bsb", "BlendSwap-CC-BY.sh3f"},
                                                  {"kl", "KatorLegaz.sh3f"},
                                                  {"re", "Reallusion.sh3f"},
                                                  {"sc", "Scopia.sh3f"}};

// The models of a pack that the recipes use: "bed1" of "sc/bed1".
std::set<std::string> UsedModels(const std::string& pack, const std::string& recipes) {
  std::set<std::string> names;
  // Searches the plain text of the recipes instead of the parsed JSON, so a model counts wherever
  // its quoted name stands.
  const std::regex model("\"" + pack + "/([^\"]+)\"");
  for (std::sregex_iterator at(recipes.begin(), recipes.end(), model), end; at != end; ++at)
    names.insert((*at)[1]);
  return names;
}

// The catalogue numbers its models: "model#7=/bed1/bed1.obj", "creator#7=…".
std::set<std::string> Authors(const std::string& pack, const std::string& recipes) {
  const std::set<std::string> used = UsedModels(pack, recipes);
  const Archive archive((packFolder / packs.at(pack)).string());
  // An archive without this catalogue yields no authors, and CreditsText then leaves the pack out.
  const std::string catalogue = archive.Read("PluginFurnitureCatalog.properties").value_or("");
  static const std::regex entry("(model|creator)#([0-9]+)=([^\r\n]*)");
  // Both maps go by the catalogue's number, so that a model finds its creator whatever the order
  // of the lines.
  std::map<std::string, std::string> creators, models;
  for (std::sregex_iterator at(catalogue.begin(), catalogue.end(), entry), end; at != end; ++at)
    ((*at)[1] == "model" ? models : creators)[(*at)[2]] = engine::Trim((*at)[3].str());
  std::set<std::string> authors;
  // The file name without its ending is what the recipes use: "/bed1/bed1.obj" gives "bed1". The
  // set names an author of several models once and sorts the names.
  for (const auto& [number, path] : models)
    if (used.contains(fs::path(path).stem())) authors.insert(creators[number]);
  return authors;
}

// An entry with a "pack" gets its authors from that pack's catalogue, any other must list them
// itself. Each entry becomes a block of title, authors and licence, with the address, if there is
// one, after the licence on the same line.
std::string CreditsText(const Json& list, const std::string& recipes) {
  std::string text;
  for (const Json& entry : list) {
    const std::set<std::string> authors = entry.contains("pack")
                                              ? Authors(entry["pack"], recipes)
                                              : entry.at("authors").get<std::set<std::string>>();
    // This is the case for a pack of which the recipes use no model.
    if (authors.empty()) continue;
    text += fmt::format("<b>{}</b>\n{}\n{}", entry.at("title").get<std::string>(),
                        engine::Join({authors.begin(), authors.end()}, ", "),
                        entry.at("licence").get<std::string>());
    if (entry.contains("address")) text += ", " + entry["address"].get<std::string>();
    text += "\n\n";
  }
  return text;
}

void AddCredits(Recipes& recipes) {
  const fs::path list = RecipeFolder().parent_path() / "credits.json",
                 models = RecipeFolder() / "models.json";
  // The sources name all that the recipe reads: the two JSON files and, added below, the packs
  // with their catalogues.
  Recipe recipe = {.name = "resources/ui/credits.txt", .sources = {list, models}};
  for (const auto& [pack, file] : packs) recipe.sources.push_back(packFolder / file);
  // Copies both paths, because the function is kept in the recipe and the local variables are gone
  // once AddCredits returns.
  recipe.make = [=](const Made&) {
    return MadeFiles{{"resources/ui/credits.txt", CreditsText(ReadJson(list), ReadFile(models))}};
  };
  recipes.push_back(std::move(recipe));
}

// Nothing here reads this constant, but it must stay: its constructor takes AddCredits, which no
// other line of the file mentions.
const RecipeBook credits{AddCredits};

}  // namespace
}  // namespace content
