// Materials: one nearly white texture for each level of a skill, coloured by the palettes.
#include <fmt/format.h>

#include <array>
#include <map>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/paint/Textures.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "engine/base/Strings.h"

namespace content::rooms {
namespace {

// Builds recipes for ".mat" files and for the PNG pictures they name, all in one folder. Each Add
// function handed to a RecipeBook at the end reads its part of the "materials" recipe, gathers
// MaterialFile records and turns them into text with Write, mostly by way of AddFiles. Surfaces go
// through AddTextures, which draws a new and a worn picture for each name. A material finds its
// picture by name alone, so a suffix such as "_worn" has to be the same on both sides.
const std::string kFolder = "texture-house/";

struct MaterialFile {
  std::string name, color, texture;
  float gloss = 0;
  bool isPalette = false;
};

// Gives the path and the text of one material. The texture stays a bare name without folder or
// ending, and gloss and keywords are left out unless they are set.
std::pair<std::string, std::string> Write(const MaterialFile& material) {
  Json file{{"shader", "Lit"}, {"_Color", material.color}, {"_MainTex", material.texture}};
  if (material.gloss > 0) file["_Gloss"] = material.gloss;
  if (material.isPalette) file["keywords"] = {"_PALETTE"};
  return {kFolder + material.name + ".mat", file.dump()};
}

// The surface as new and run down.
void AddTextures(const std::string& name, const Json& surface, Recipes& recipes) {
  // One name gives two recipes, such as "surface_wood.png" and "surface_wood_worn.png". Their
  // settings are equal, so only the name tells them apart.
  for (bool worn : {false, true}) {
    std::string file = kFolder + name + (worn ? "_worn" : "") + ".png";
    // The lambda keeps copies of the surface and the file name, because both end with this call
    // while the recipe stays in the list.
    recipes.push_back({.name = file, .settings = surface.dump(), .rows = {}, .make = [=](const Made&) {
                         const bool isRuined = worn && surface.contains("old");  // beyond stains
                         Surface look = ReadSurface(isRuined ? surface.at("old") : surface);
                         // Rooms have stains of their own, which go when somebody moves in.
                         const bool isPlain = look.pattern == "plain" ||
                                              look.pattern == "speckle";  // they would be all that one sees
                         // A surface with an "old" entry keeps the wear which that entry gives.
                         // The others get 0.3 if they are shaded or have a plain or speckled
                         // pattern, where stains stand out, and 0.7 if not.
                         if (worn && !isRuined) look.worn = look.shade > 0 || isPlain ? 0.3f : 0.7f;
                         return MadeFiles{{file, engine::EncodePng(DrawSurface(look))}};
                       }});
  }
}

// The texts are written here, not when the recipe is made. Every path and text also goes into the
// settings, so a change to any one material changes the settings of its group.
void AddFiles(const std::string& name, std::vector<MaterialFile> materials, Recipes& recipes) {
  MadeFiles files;
  std::string settings;
  for (const MaterialFile& material : materials) {
    files.push_back(Write(material));
    settings += files.back().first + files.back().second;
  }
  recipes.push_back(
      {.name = kFolder + name, .settings = settings, .rows = {}, .make = [=](const Made&) { return files; }});
}

// Run-down houses keep most of the colour of their walls: towns and rooms would look grey.
std::string OldPaint(const Palette& palette, int color = 0) {
  const std::string& paint = palette.colors[size_t(color)];
  // For stone the colour asked for does not matter: its worn look always comes from entry 7 of the
  // palette, which must therefore have at least eight.
  if (palette.name == "stone") return Faded(palette.colors[7], 0.1f);  // once white
  const bool isFriendly = palette.name == "facade" || palette.name == "paint";
  // Roofs keep their paint as it is, facades and painted walls fade by 0.12, and all the rest by
  // the default of Faded.
  return palette.name == "roof" ? paint : isFriendly ? Faded(paint, 0.12f) : Faded(paint);
}

// One recipe of materials for each skill, and a pair of textures for each of its levels. Looks and
// colours share the texture of their level and differ in name and paint.
void AddSkillMaterials(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("materials");
  for (const Skill& skill : lists.skills) {
    const Palette& palette = lists.PaletteNamed(skill.palette);
    std::vector<MaterialFile> files;
    for (size_t level = 1; level <= skill.levels.size(); ++level) {
      // Two palettes are at work: new paint comes from that of the level, old paint from that of
      // the whole skill, so a run-down surface looks the same whichever palette the level has.
      const Palette& own = lists.PaletteNamed(skill.PaletteOf(int(level)));
      // Levels count from 1 and the entries from 0, so the book needs at least as many entries as
      // the skill has levels.
      const Json& surface = book.at(skill.id).at(level - 1);
      std::string texture = fmt::format("surface_{}l{}", skill.id, level);
      AddTextures(texture, surface, recipes);
      float gloss = surface.value("gloss", 0.f);
      for (int look = 0; look < int(skill.looks.size()); ++look) {
        for (int color = 0; color < colorCount; ++color) {
          const std::string& paint = own.colors[size_t(color)];
          files.push_back({skill.Material(int(level), color, look), paint, texture, gloss});
          // Facades and roofs get a "_Dil" twin at each level, the paint palette at the first one
          // only.
          const bool isInside = palette.name == "paint" && level == 1;
          // The new entry is complete before push_back can move the vector, so reading
          // files.back() inside it is fine. It has to follow the line that adds the new material,
          // whose name it extends.
          if (palette.name == "facade" || palette.name == "roof" || isInside)  // how pretty it once was
            files.push_back({files.back().name + "_Dil", OldPaint(palette, color), texture + "_worn"});
        }
      }
      // One worn material for the level, whatever the look or colour. Of all palettes only stone
      // keeps its gloss when worn.
      files.push_back({skill.WornMaterial(int(level)), OldPaint(palette, palette.name == "paint" ? 2 : 0),
                       texture + "_worn", palette.name == "stone" ? gloss : 0});
    }
    AddFiles(skill.id, files, recipes);
  }
}

// On these, strong grain would look like dirt, and thick threads like wicker.
bool IsPale(const std::string& paint) {
  // The weakest channel decides, so a bright but strong colour is not pale: with 1, 0.9 and 0.5
  // the 0.5 is below 0.62.
  const Color color = Color::Parse(paint).value();
  return std::min({color.r, color.g, color.b}) > 0.62f;
}

// Textures are made once for each kind of item and shared by all styles, which bring only their
// colours. So they are added before the loop over styles, not in it.
void AddStyleMaterials(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("materials").at("staging");
  for (std::string_view kind : itemPalettes)
    AddTextures("surface_" + std::string(kind), book.at(std::string(kind)), recipes);
  // std::less<> lets find take a string_view without making a string of it. Kinds that are not
  // listed here keep their usual texture however pale they are.
  const std::map<std::string, std::string, std::less<>> pale = {{"cloth", "surface_pale_cloth"},
                                                                {"wood", "surface_painted_wood"}};
  AddTextures(pale.at("cloth"), book.at("pale cloth"), recipes);
  AddTextures(pale.at("wood"), book.at("painted wood"), recipes);
  for (const Style& style : lists.styles) {
    std::vector<MaterialFile> files;
    for (std::string_view kind : itemPalettes) {
      const Palette& palette = lists.PaletteNamed(kind);
      std::string texture = "surface_" + std::string(kind);
      const float gloss = book.at(std::string(kind)).value("gloss", 0.f);
      for (int color = 0; color < colorCount; ++color) {
        const std::string paint = style.Color(palette, color);
        // A pale paint changes the texture only; the gloss stays that of the kind.
        const auto light = IsPale(paint) ? pale.find(kind) : pale.end();
        files.push_back(
            {style.Material(kind, color), paint, light == pale.end() ? texture : light->second, gloss});
      }
      // Worn items come in the first colour of the style alone, on the usual worn texture even
      // where that colour is pale.
      files.push_back({style.WornMaterial(kind), Faded(style.Color(palette, 0)), texture + "_worn"});
    }
    AddFiles(style.skill, files, recipes);
  }
}

// A cushion, a book, the curtains: furnished rooms have accents, which each style has in colours of its own,
// and then its wood and its metal.
engine::Image DrawAccents(const std::vector<std::string>& colors) {
  // Matched by position with the colours of a style: the first replaces coral, the last brass. A
  // style therefore needs five colours, or at() throws.
  constexpr std::array<std::string_view, 5> tones = {furniture::kCoral, furniture::kYellow, furniture::kTeal,
                                                     furniture::kOak, furniture::kBrass};
  constexpr std::array<std::string_view, 3> paleTones = {furniture::kPaleCoral, furniture::kPaleYellow,
                                                         furniture::kPaleTeal};
  const Color cream = Color::Parse(furniture::kCream).value();
  std::vector<std::pair<Color, Color>> repainted;
  for (size_t i = 0; i < tones.size(); ++i) {
    const Color color = Color::Parse(colors.at(i)).value();
    repainted.emplace_back(Color::Parse(tones[i]).value(), color);
    // The first three tones also have a pale variant, halfway between the style's colour and
    // cream, which makes eight pairs in all.
    if (i < paleTones.size())
      repainted.emplace_back(Color::Parse(paleTones[i]).value(), engine::Lerp(color, cream, 0.5f));
  }
  return DrawPalette(repainted);
}

void AddAccents(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("materials").at("accents");
  for (const Style& style : lists.styles) {
    const auto colors = book.at(style.skill).get<std::vector<std::string>>();
    // Used twice, as the name of the PNG and as the texture of both materials.
    const std::string picture = style.Accents() + "_palette";
    recipes.push_back(
        {.name = kFolder + style.Accents(),
         .settings = engine::Join(colors, " "),
         .rows = {},
         .make = [=, name = style.Accents()](const Made&) {
           // One recipe makes three files: the picture, a dull material and a glazed one. The
           // second is a copy of the first, so it shares picture, white colour and palette
           // keyword.
           MaterialFile accents{.name = name, .color = "#FFFFFF", .texture = picture, .isPalette = true},
               glazed = accents;
           glazed.name += "_glazed", glazed.gloss = 0.9f;
           return MadeFiles{{kFolder + picture + ".png", engine::EncodePng(DrawAccents(colors))},
                            Write(accents),
                            Write(glazed)};
         }});
  }
}

// Frames of doors and windows, skirting boards: white, or as dark as a style likes them. The first one is
// that of rooms without furniture.
void AddWoodwork(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("materials").at("woodwork");
  // Number 00 is fixed here; style 3 would become "woodwork_03". A style that the book does not
  // mention gets white.
  std::vector<MaterialFile> files{{"woodwork_00", "#FFFFFF"}};
  for (const Style& style : lists.styles)
    files.push_back({fmt::format("woodwork_{:02}", style.number), book.value(style.skill, "#FFFFFF")});
  // The entries above give only name and colour; what they have in common is filled in here,
  // before AddFiles writes them.
  for (MaterialFile& file : files) file.texture = "art/palette_picture", file.isPalette = true;
  AddFiles("woodwork", files, recipes);
}

// Nothing here calls the four functions directly: they are reached through these objects.
const RecipeBook skills{AddSkillMaterials};
const RecipeBook styles{AddStyleMaterials};
const RecipeBook accents{AddAccents};
const RecipeBook woodwork{AddWoodwork};

}  // namespace
}  // namespace content::rooms
