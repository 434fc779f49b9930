// Avatar parts, ready faces, and the hosts who guide through the first houses.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Avatars.h"
#include "contentbuilder/art/Hosts.h"
#include "contentbuilder/art/Portraits.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/StandingPeople.h"
#include "contentbuilder/art/Svg.h"
#include "contentbuilder/art/Things.h"
#include "engine/base/Enum.h"
#include "engine/base/SourceFile.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"

namespace content {
namespace {

// The view box is as large as the picture, so one unit of the content is one pixel.
std::string Drawn(const std::string& content) {
  return engine::EncodePng(DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">{}</svg>)", content), 256,
      256));
}

// On a round ground; "bust_<name>" without one, for pictures of rooms, and "table_<name>" behind
// a table.
MadeFiles MakePortrait(const PortraitName& person) {
  // The bust is encoded once, and used both as a file of its own and inside the framed picture.
  // The circle's radius of 126 leaves 2 pixels free at the edge, and the bust, at 20 + 236 = 256,
  // reaches the bottom, where the circle clips it. The longer delimiter of the raw string is
  // needed because the text itself contains a bracket followed by a quote, which would end a plain
  // one.
  const std::string
      bust = engine::EncodePng(DrawPortrait(person.name)),
      framed = fmt::format(
          R"-(<clipPath id="c"><circle cx="128" cy="128" r="126"/></clipPath><g clip-path="url(#c)"><rect width="256" height="256" fill="{}"/><image x="10" y="20" width="236" height="236" href="data:image/png;base64,{}"/></g>)-",
          person.ground, engine::ToBase64(bust));
  return {
      {fmt::format("avatars/{}.png", person.name), Drawn(framed)},
      {fmt::format("avatars/bust_{}.png", person.name), bust},
      {fmt::format("images-common/table_{}.png", person.name), engine::EncodePng(DrawAtTable(person.name))}};
}

// Half as many tones look the same and need a fifth less room. There are many of these pictures.
void MergeTones(engine::Image& image) {
  // Rounds odd values up to even ones: 7 becomes 8, and 8 stays. The sum is an int, so 255 + 1
  // does not wrap to 0 but gives 256, which is cut back to 255. Both ends of the range therefore
  // keep their values.
  for (uint8_t& value : image.pixels) value = uint8_t(std::min((value + 1) / 2 * 2, 255));
}

// Makes one picture for each mood of the outfit. The paths contain the names of the enum values in
// lower case, so renaming a value moves its files.
MadeFiles MakeHost(const std::string& host, Outfit outfit) {
  MadeFiles files;
  for (Mood mood : MoodsIn(outfit)) {
    engine::Image picture = DrawHost(host, outfit, mood);
    MergeTones(picture);
    files.emplace_back(
        fmt::format("resources/ui/sprites/tutorial/expressions/{}/{}/{}.png", host,
                    engine::ToLower(engine::EnumName(outfit)), engine::ToLower(engine::EnumName(mood))),
        engine::EncodePng(picture));
  }
  return files;
}

// MakeStanding writes this name into its sprites and AddStanding makes the pictures under it, so
// both have to take it from here to match.
std::string CupOf(Temper temper, int place) {
  return fmt::format("cup_{}_{}", engine::ToLower(engine::EnumName(temper)), place);
}

// From head to foot, with the cups for each place that fit his hands; and with a pole.
MadeFiles MakeStanding(const std::string& name) {
  MadeFiles files;
  auto Add = [&](const std::string& kind, const engine::Image& picture) {
    files.emplace_back(fmt::format("images-large/{}_{}.png", kind, name), engine::EncodePng(picture));
  };
  Add("winner", DrawWinner(name));
  Add("bearer", DrawBearer(name));
  Add("bearer_glad", DrawGladFace(name));
  // These files hold no picture, only the name of a cup's texture. As it depends on temper and
  // place, people of equal temper share their cups.
  for (int place = 1; place <= 3; ++place)
    files.emplace_back(fmt::format("images-large/winner_{}_cup_{}.sprite", name, place),
                       Json{{"texture", CupOf(TemperOf(name), place)}}.dump());
  return files;
}

// Adds a recipe for each person and one for each cup. Sources starts as a copy of the models, so
// the files added here do not count for the recipes that AddPeople makes from the same list.
void AddStanding(const std::vector<std::filesystem::path>& models, Recipes& recipes) {
  std::vector<std::filesystem::path> sources = models;
  for (const char* file : {"Portraits.cpp", "StandingPeople.cpp", "WholeBody.cpp"})
    sources.push_back(engine::SourceFile("contentbuilder/art") / file);
  for (const PortraitName& person : PortraitNames())
    recipes.push_back(
        {.name = fmt::format("images-large/winner_{}.png", person.name),
         .version = "standing 1",
         .sources = sources,
         .make = [name = std::string(person.name)](const Made&) { return MakeStanding(name); }});
  // Three tempers and three places make nine cups. The first place takes the trophy without a
  // number, the second trophy_profit_2.
  for (Temper temper : {Temper::Proud, Temper::Shy, Temper::Merry})
    for (int place = 1; place <= 3; ++place) {
      const std::string trophy = place == 1 ? "trophy_profit" : fmt::format("trophy_profit_{}", place),
                        file = "images-large/" + CupOf(temper, place) + ".png";
      // Each cup has its own copy of the list, so that it depends on the sources of its own trophy
      // and not on those of the other two.
      std::vector<std::filesystem::path> all = sources;
      std::ranges::copy(ThingSources({trophy}), std::back_inserter(all));
      recipes.push_back({.name = file, .version = "cup 1", .sources = all, .make = [=](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(DrawCup(temper, trophy))}};
                         }});
    }
}

// Gathers the recipes for avatar parts, figures, portraits, standing people and hosts. Nothing is
// drawn yet: each recipe keeps a function that captures copies of what it needs, as the loop
// variables are gone by the time it is called.
void AddPeople(Recipes& recipes) {
  // All are made again whenever their models change.
  std::vector<std::filesystem::path> models;
  for (const char* file : {"Avatars.cpp", "Bust.cpp", "Clay.cpp", "Clothes.cpp", "Hair.cpp", "Hands.cpp",
                           "Hosts.cpp", "Photograph.cpp"})
    models.push_back(engine::SourceFile("contentbuilder/art") / file);
  std::vector<std::string> parts = AvatarPartNames();
  // Beards and moods are drawn by the same function as the other parts. Both lists must have the
  // same type to stand in one braced list.
  for (const auto& more : {BeardNames(), MoodNames()}) parts.insert(parts.end(), more.begin(), more.end());
  for (const std::string& part : parts) {
    std::string file = "avatars/" + part + ".png";
    recipes.push_back({.name = file, .version = "avatar 6", .sources = models, .make = [=](const Made&) {
                         return MadeFiles{{file, engine::EncodePng(DrawAvatarPart(part))}};
                       }});
  }
  // Copied once models is complete; what is appended here concerns the figures alone. The
  // portraits do the same below.
  std::vector<std::filesystem::path> figures = models;
  for (const char* file : {"Figures.cpp", "Sculpture.cpp"})
    figures.push_back(engine::SourceFile("contentbuilder/art") / file);
  // The recipe's name is only a label here, as the file comes from WriteMesh.
  for (const std::string& part : FigurePartNames())
    recipes.push_back(
        {.name = "figure/" + part, .version = "figure 10", .sources = figures, .make = [=](const Made&) {
           return MadeFiles{WriteMesh(DrawFigurePart(part), "shared-art", "figure_" + part)};
         }});
  std::vector<std::filesystem::path> portraits = models;
  for (const char* file : {"AtTable.cpp", "Portraits.cpp"})
    portraits.push_back(engine::SourceFile("contentbuilder/art") / file);
  // Named after one of the three files that MakePortrait returns. The ground is part of the
  // settings because it goes into the picture, but comes from the list of names.
  for (const PortraitName& person : PortraitNames())
    recipes.push_back({.name = fmt::format("avatars/{}.png", person.name),
                       .version = "portrait 4",
                       .settings = person.ground,
                       .sources = portraits,
                       .make = [=](const Made&) { return MakePortrait(person); }});
  AddStanding(models, recipes);
  // Being static, it can be used in the function below without being captured.
  static constexpr auto atTable = "resources/ui/sprites/scenes/host_table.png";
  recipes.push_back({.name = atTable, .version = "host 1", .sources = models, .make = [](const Made&) {
                       return MadeFiles{{atTable, engine::EncodePng(DrawHostAtTable("Lisendra"))}};
                     }});
  // One recipe covers all moods of a host in one outfit, so its name is not that of any file it
  // makes.
  for (const std::string& host : HostNames())
    for (Outfit outfit : OutfitsOf(host))
      recipes.push_back({.name = fmt::format("resources/{}_{}", host, engine::EnumName(outfit)),
                         .version = "host 9",
                         .sources = models,
                         .standsAlone = true,
                         .make = [=](const Made&) { return MakeHost(host, outfit); }});
}

// Nothing here calls AddPeople directly; it is handed over when this object is constructed.
const RecipeBook people{AddPeople};

}  // namespace
}  // namespace content
