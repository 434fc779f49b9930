// What towns are painted with.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/land/PaintedShade.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/paint/Textures.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

// Of the market and the squad's house, in the tiles that each style lays.
struct BrightRoofs {
  // The style completes the name of the roof tiles that MakeStyleMaterials draws, and the names of
  // both materials made from this row.
  const char *style, *market, *club;
};
// The count has to equal the number of rows: if it were larger, the rest would hold null pointers.
// SquadHouse asks for a club roof by style, so each style a city uses there needs a row.
constexpr std::array<BrightRoofs, 12> kBrightRoofs = {{{"wood", "#25C4B4", "#AA7BE2"},
                                                       {"adobe", "#D98E62", "#F2B84C"},
                                                       {"logs", "#3FB07A", "#FF9A4A"},
                                                       {"bricks", "#38B8D8", "#AA7BE2"},
                                                       {"pastel", "#FF7D5C", "#4FC8F0"},
                                                       {"creole", "#2FB88A", "#FFB23C"},
                                                       {"british", "#4F86D0", "#3FAE9A"},
                                                       {"riviera", "#FF7A48", "#8C82E8"},
                                                       {"hansa", "#F0604A", "#4FB59A"},
                                                       {"nordic", "#4C86CC", "#FFB93C"},
                                                       {"japan", "#3F659C", "#C8503E"},
                                                       {"snow", "#F2604A", "#4C9EE0"}}};

std::pair<std::string, std::string> Material(std::string_view name, const Json& look) {
  return {fmt::format("resources/{}.mat", name), look.dump()};
}

std::pair<std::string, std::string> Painted(std::string_view name, std::string_view color,
                                            std::string_view texture) {
  // The picture is shared and the color tints it, so one texture serves many materials.
  return Material(name, {{"shader", "Lit"}, {"_Color", color}, {"_MainTex", texture}});
}

// Strongest in its middle, and gone at its edges.
engine::Image SoftSpot(const std::array<uint8_t, 3>& color, float strength) {
  constexpr int size = 64;
  engine::Image spot(size, size);
  auto Away = [](int at) {
    // Distance from the middle, with 0.5 added to measure from pixel centres. It stays 0 for the
    // inner 12 pixels and reaches 0.975 at the outermost, where 31.5 / 32 * 1.6 - 0.6.
    return std::clamp(std::abs(float(at) - size / 2 + 0.5f) / (size / 2) * 1.6f - 0.6f, 0.f, 1.f);
  };
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      const float light = std::max(0.f, 1 - std::hypot(Away(x), Away(y)));
      // The color is written even where alpha ends up 0, so that filtering the picture does not
      // blend another color into its rim.
      std::ranges::copy(color, spot.At(x, y));
      // A smooth step softens both ends of the fade. At the middle of an edge, light is 0.025 and
      // alpha 170 * 0.0018 = 0.3, which is cut to 0. Strength is the highest alpha and must not
      // exceed 255.
      spot.At(x, y)[3] = uint8_t(strength * (light * light * (3 - 2 * light)));
    }
  return spot;
}

}  // namespace

// No pictures are written here: these materials borrow the walls and roofs that MakeStyleMaterials
// makes, so the styles named have to be built too, and both have to keep the same naming of
// textures. Without a color, the homes have to bring their own.
MadeFiles MakeHomeMaterials() {
  MadeFiles files;
  for (const auto& [material, style, skill] : {std::tuple{homes::kHomeBricks, "bricks", kWall},
                                               {homes::kHomeBoards, "wood", kWall},
                                               {homes::kHomeLogs, "logs", kWall},
                                               {homes::kHomeShingles, "bricks", kRoof},
                                               {homes::kHomeTiles, "riviera", kRoof},
                                               {homes::kHomeSheets, "snow", kRoof}})
    files.push_back(
        Material(material, {{"shader", "Lit"}, {"_MainTex", fmt::format("art/far_{}_{}", style, skill)}}));
  return files;
}

MadeFiles MakeStyleMaterials(const std::string& name) {
  constexpr int small = 32;
  const land::BuildingStyle& style = land::StyleNamed(name);
  MadeFiles files;
  auto Add = [&](std::string_view skill, const Surface& surface, const std::vector<std::string>& colors,
                 float quiet = 0) {
    // Materials refer to the texture by this name, while the file adds the folder and ending
    // around it.
    const std::string texture = fmt::format("art/far_{}_{}", name, skill);
    files.emplace_back("resources/" + texture + ".png", engine::EncodePng(DrawSurface(surface)));
    // One picture is drawn per skill, and each color adds a material numbered by its position, so
    // reordering a style's colors changes what a given number shows.
    for (size_t i = 0; i < colors.size(); ++i)
      files.push_back(Painted(FarMaterial(name, skill, i), land::Quiet(colors[i], quiet), texture));
  };
  // Walls and roofs are toned down by Quiet, while siding, frames and paving pass 0.
  Add(kWall, style.wall, style.walls, 0.45f);
  Add(kRoof, style.roof, style.roofs, 0.4f);
  // Siding repeats the pattern of the wall in a texture and color of its own.
  Add(kSiding, style.wall, {style.siding});
  Add(kFrame, {.size = small}, {style.frame});
  Add(kPaving, {.pattern = "speckle", .size = 128, .vary = 0.06f}, {"#FFDDA8"});
  return files;
}

MadeFiles MakeStones() {
  constexpr std::string_view texture = "art/stones";
  const Surface stones{.pattern = "tiles",
                       .columns = 4,
                       .rows = 6,
                       .shift = 0.5f,
                       .gap = 0.012f,
                       .gapLight = 0.9f,
                       .vary = 0.05f,
                       .rough = 0.03f,
                       .cloud = 0.08f};
  MadeFiles files{{fmt::format("resources/{}.png", texture), engine::EncodePng(DrawSurface(stones))},
                  Painted(land::kPlazaStones, "#FBD2A0", texture)};
  // Lands differ in the tint alone; the stones are drawn once, in light tones that leave the color
  // to the material.
  for (const land::Land& land : land::Lands())
    files.push_back(Painted(land::StonesOf(land), land.paving, texture));
  return files;
}

MadeFiles MakeRoofsAndLights() {
  auto Tiles = [](std::string_view style) { return fmt::format("art/far_{}_{}", style, kRoof); };
  // It has neither color nor texture, so the shapes that wear it, such as the bulbs in AddLamps,
  // supply the color.
  MadeFiles files{Material(kGlow, {{"shader", "Unlit"}})};
  // SquadHouse looks for the purple one by name to replace it with the club roof of the city's
  // style, so renaming it would leave all clubs purple.
  for (const auto& [name, color] :
       {std::pair{"teal", "#25C4B4"}, {"coral", "#FF7D6C"}, {"blue", "#3FAAF6"}, {"purple", "#AA7BE2"}})
    files.push_back(Painted(fmt::format("art/shingles_{}", name), color, Tiles(kUsualStyle)));
  // Each row yields two materials, such as art/shingles_market_wood and art/shingles_club_wood,
  // over the tiles of that style.
  for (const auto& [style, market, club] : kBrightRoofs)
    for (const auto& [name, color] : {std::pair{"market", market}, {"club", club}})
      files.push_back(Painted(fmt::format("art/shingles_{}_{}", name, style), color, Tiles(style)));
  // Half of the light that is left: snow mirrors more of the sky.
  for (const auto& [season, color] : {std::pair{"", "#465973"}, {"_winter", "#556271"}})
    files.push_back(Material(fmt::format("{}{}", land::kGroundShade, season),
                             {{"shader", "Unlit"}, {"_Color", color}, {"keywords", {"_LIGHT"}}}));
  // The empty array is black. At their middle, the shadow covers 110 of 255, about 43 percent, and
  // the light 170, about 67 percent.
  for (const auto& [name, picture, color, strength] :
       {std::tuple{"art/soft_shadow", "art/soft_shadow", std::array<uint8_t, 3>{}, 110.f},
        {"art/snowlight", "art/snowlight_picture", {255, 212, 146}, 170.f}}) {
    files.emplace_back(fmt::format("resources/{}.png", picture),
                       engine::EncodePng(SoftSpot(color, strength)));
    // The fade lies in the alpha of the picture, so the material needs _BLENDED to show soft edges
    // instead of a square.
    files.push_back(Material(name, {{"shader", "Unlit"}, {"_MainTex", picture}, {"keywords", {"_BLENDED"}}}));
  }
  return files;
}

}  // namespace content::towns
