// Avatar parts, ready faces, and the hosts who guide through the first houses.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/people/Avatars.h"
#include "contentbuilder/art/people/Hosts.h"
#include "contentbuilder/art/people/Portraits.h"
#include "contentbuilder/art/people/Standing.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/things/Things.h"
#include "engine/base/Enum.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"

namespace content::pictures {
namespace {

// The drawing has 256 units and as many pixels, so one unit is one pixel.
std::string Drawn(const std::string& content) {
  return engine::EncodePng(DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">{}</svg>)", content), 256,
      256));
}

// On a round ground; "bust_<name>" without one, for pictures of rooms, and "table_<name>" behind
// a table.
MadeFiles MakePortrait(const people::PortraitName& person) {
  // The bust is drawn once and serves twice, as a file of its own and embedded in the round
  // picture. The circle leaves 2 pixels free at the edge. The bust is shrunk to 236 and ends at 20
  // + 236 = 256, so it meets the lower edge without a gap.
  const std::string
      bust = engine::EncodePng(people::DrawPortrait(person.name)),
      framed = fmt::format(
          R"-(<clipPath id="c"><circle cx="128" cy="128" r="126"/></clipPath><g clip-path="url(#c)"><rect width="256" height="256" fill="{}"/><image x="10" y="20" width="236" height="236" href="data:image/png;base64,{}"/></g>)-",
          person.ground, engine::ToBase64(bust));
  return {{fmt::format("avatars/{}.png", person.name), Drawn(framed)},
          {fmt::format("avatars/bust_{}.png", person.name), bust},
          {fmt::format("images-common/table_{}.png", person.name),
           engine::EncodePng(people::DrawAtTable(person.name))}};
}

// Half as many tones look the same and need a fifth less room. There are many of these pictures.
void MergeTones(engine::Image& image) {
  // Odd values go up to the next even one: 1 becomes 2 and 3 becomes 4. The sum is an int, so 255
  // gives 256 and not 0, and is then held at 255. Full opacity therefore stays full.
  for (uint8_t& value : image.pixels) value = uint8_t(std::min((value + 1) / 2 * 2, 255));
}

// One recipe makes a picture for each mood that the outfit has. Outfit and mood are in lower case
// in the path, unlike in the name of the recipe.
MadeFiles MakeHost(const std::string& host, people::Outfit outfit) {
  MadeFiles files;
  for (people::Mood mood : people::MoodsIn(outfit)) {
    engine::Image picture = people::DrawHost(host, outfit, mood);
    MergeTones(picture);
    files.emplace_back(
        fmt::format("resources/ui/sprites/tutorial/expressions/{}/{}/{}.png", host,
                    engine::ToLower(engine::EnumName(outfit)), engine::ToLower(engine::EnumName(mood))),
        engine::EncodePng(picture));
  }
  return files;
}

// Both the sprites of MakeStanding and the cup pictures of AddStanding get their names here, so
// that a sprite finds its texture.
std::string CupOf(people::Temper temper, int place) {
  return fmt::format("cup_{}_{}", engine::ToLower(engine::EnumName(temper)), place);
}

// From head to foot, with the cups for each place that fit his hands; and with a pole.
MadeFiles MakeStanding(const std::string& name) {
  MadeFiles files;
  auto Add = [&](const std::string& kind, const engine::Image& picture) {
    files.emplace_back(fmt::format("images-large/{}_{}.png", kind, name), engine::EncodePng(picture));
  };
  Add("winner", people::DrawWinner(name));
  Add("bearer", people::DrawBearer(name));
  Add("bearer_glad", people::DrawGladFace(name));
  // These hold no picture, only the name of a cup that people of the same temper share. Nine cups
  // are enough for everybody.
  for (int place = 1; place <= 3; ++place)
    files.emplace_back(fmt::format("images-large/winner_{}_cup_{}.sprite", name, place),
                       Json{{"texture", CupOf(people::TemperOf(name), place)}}.dump());
  return files;
}

void AddStanding(Recipes& recipes) {
  for (const people::PortraitName& person : people::PortraitNames())
    recipes.push_back(
        {.name = fmt::format("images-large/winner_{}.png", person.name),
         .code = things::kCode,
         .make = [name = std::string(person.name)](const Made&) { return MakeStanding(name); }});
  // Tempers are listed by hand. A new one has to be added here too, or the sprites of its people
  // name a cup that nobody draws.
  for (people::Temper temper : {people::Temper::Proud, people::Temper::Shy, people::Temper::Merry})
    for (int place = 1; place <= 3; ++place) {
      // The first place has no number in its name: trophy_profit, then trophy_profit_2 and
      // trophy_profit_3.
      const std::string trophy = place == 1 ? "trophy_profit" : fmt::format("trophy_profit_{}", place),
                        file = "images-large/" + CupOf(temper, place) + ".png";
      recipes.push_back({.name = file, .code = things::kCode, .make = [=](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(people::DrawCup(temper, trophy))}};
                         }});
    }
}

void AddPeople(Recipes& recipes) {
  std::vector<std::string> parts = people::AvatarPartNames();
  // Beards and moods are drawn by the same function and go into the same folder as the other
  // parts, so they simply join the list.
  for (const auto& more : {people::BeardNames(), people::MoodNames()})
    parts.insert(parts.end(), more.begin(), more.end());
  for (const std::string& part : parts) {
    std::string file = "avatars/" + part + ".png";
    // Captured by copy, because the names in this loop are gone when the recipe runs.
    recipes.push_back({.name = file, .code = things::kCode, .make = [=](const Made&) {
                         return MadeFiles{{file, engine::EncodePng(people::DrawAvatarPart(part))}};
                       }});
  }
  for (const std::string& part : people::FigurePartNames())
    recipes.push_back({.name = "figure/" + part, .code = things::kCode, .make = [=](const Made&) {
                         // Figure parts are meshes and not pictures; the name of the recipe is not
                         // the path of a file here.
                         return MadeFiles{
                             WriteMesh(people::DrawFigurePart(part), "shared-art", "figure_" + part)};
                       }});
  for (const people::PortraitName& person : people::PortraitNames())
    recipes.push_back({.name = fmt::format("avatars/{}.png", person.name),
                       .settings = person.ground,
                       .code = things::kCode,
                       .make = [=](const Made&) { return MakePortrait(person); }});
  AddStanding(recipes);
  // Static, so that the recipe can use it without a capture after this function has returned.
  static constexpr auto atTable = "resources/ui/sprites/scenes/host_table.png";
  recipes.push_back({.name = atTable, .code = things::kCode, .make = [](const Made&) {
                       return MadeFiles{{atTable, engine::EncodePng(people::DrawHostAtTable("Lisendra"))}};
                     }});
  // One recipe for each host and outfit, so each pair can be made by itself.
  for (const std::string& host : people::HostNames())
    for (people::Outfit outfit : people::OutfitsOf(host))
      recipes.push_back({.name = fmt::format("resources/{}_{}", host, engine::EnumName(outfit)),
                         .code = things::kCode,
                         .standsAlone = true,
                         .make = [=](const Made&) { return MakeHost(host, outfit); }});
}

// Registers these recipes when the program starts; nothing else in here calls AddPeople.
const RecipeBook everybody{AddPeople};

}  // namespace
}  // namespace content::pictures
