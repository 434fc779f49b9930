// How pictures, meshes, materials, sounds and everything else that needs work come into the content.
//
// A book of recipes names what it wants made; the builder makes what changed, on all cores, and packs it:
//
//   void AddIcons(const Lists& lists, Recipes& recipes) {
//     recipes.push_back({.name = "techtreeicons/pam01.png", .settings = "f:paintbrush", .sources = {iconSet},
//                        .make = [=](const Made&) { return Draw(...); }});
//   }
//   const RecipeBook icons{AddIcons};
#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/Assets.h"

namespace content {

struct Lists;

// The finished files by name. A name is the bundle, then the path within it: "techtreeicons/pam01.png". What
// is packed with the program has "resources" in the bundle's place:
// "resources/ui/sprites/misc/icon_props.png". Letter case makes no difference. docs/assets.md tells what each
// kind of file holds.
class Made {
 public:
  const std::string* Find(std::string_view name) const;
  std::vector<std::string> Names(std::string_view start = "") const;  // sorted

  // The files of one bundle as the game will see them, for drawing with the engine.
  std::shared_ptr<engine::AssetSet> Bundle(std::string_view bundle) const;

  // A second file of the same name is an error.
  void Add(std::string name, std::string bytes);

  struct IgnoringCase {
    using is_transparent = void;
    bool operator()(std::string_view a, std::string_view b) const;
  };
  const std::map<std::string, std::string, IgnoringCase>& All() const { return files_; }

 private:
  std::map<std::string, std::string, IgnoringCase> files_;
};

// How other files can name this one, in lower case: by its path without extension, or by its last part alone.
std::vector<std::string> ReferencesTo(const std::string& file);

using MadeFiles = std::vector<std::pair<std::string, std::string>>;  // name, bytes

// The result of a recipe is kept for as long as everything named here stays the same.
struct Recipe {
  std::string name;      // what it makes, for messages; a recipe may make more files than this one
  std::string settings;  // all that shapes the result beside these, as text
  std::vector<std::filesystem::path> sources;  // files that it reads

  // The code that draws it, and rows of the lists that it reads beside its settings, by how their names
  // begin: "art/people/" in contentbuilder/; "items/BDR_", "styles". The usual "" is all of them, which is
  // always right; the fewer, the less is made anew after a change.
  std::vector<std::string> code{""}, rows{""};

  // Names of finished files that it reads, "furniture-staging/bdr_bed_a_001.tpl". Such recipes wait until all
  // others are done. Whatever a template, material or sprite file names in turn counts as well.
  std::vector<std::string> uses;

  // No other recipe uses what it makes, so that it can be made while the main thread draws those that wait.
  bool standsAlone = false;

  // Runs on the main thread, one at a time: whatever draws with the engine or builds objects.
  bool onMainThread = false;

  std::function<MadeFiles(const Made&)> make;  // throws with a reason when it can't
};
using Recipes = std::vector<Recipe>;

// Books are found by being there: a constant in a source file is enough.
struct RecipeBook {
  explicit RecipeBook(void (*add)(const Lists& lists, Recipes& recipes));
  explicit RecipeBook(void (*add)(Recipes& recipes));  // its recipes read no row
  static void AddAll(const Lists& lists, Recipes& recipes);
};

}  // namespace content
