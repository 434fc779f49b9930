// Walls, roofs and fences of the lands.
#include <map>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Colors.h"

namespace content::land {
namespace {

// Designated initialisers have to follow the order in which Surface declares its fields, and a
// field left out keeps its default there. So kPlaster, the one "plain" pattern here, names no rows
// or gaps, while the "tiles" ones differ in how they are divided. These surfaces are shared by
// several styles: a change to kPlaster shows in adobe, pastel, creole and riviera alike.
const Surface kBoards{
    .pattern = "tiles", .size = 128, .rows = 7, .gap = 0.006f, .gapLight = 0.82f, .edge = 0.06f},
    kPlaster{.pattern = "plain", .size = 128, .rough = 0.06f, .cloud = 0.06f},
    kBricks{.pattern = "tiles",
            .size = 128,
            .columns = 5,
            .rows = 12,
            .shift = 0.5f,
            .gap = 0.014f,
            .gapLight = 1.1f,
            .vary = 0.22f,
            .rough = 0.06f},
    kLogs{.pattern = "tiles",
          .size = 128,
          .rows = 6,
          .gap = 0.012f,
          .gapLight = 0.5f,
          .edge = 0.24f,
          .grain = 0.04f},
    kShingles{.pattern = "tiles",
              .size = 128,
              .columns = 3,
              .rows = 3,
              .shift = 0.5f,
              .gap = 0.008f,
              .gapLight = 0.7f,
              .overlap = 0.2f,
              .vary = 0.1f,
              .rough = 0.03f},
    kSlates{.pattern = "tiles",
            .size = 128,
            .columns = 4,
            .rows = 5,
            .shift = 0.5f,
            .gap = 0.01f,
            .gapLight = 0.74f,
            .overlap = 0.15f,
            .vary = 0.1f},
    kPantiles{.pattern = "tiles",
              .size = 128,
              .columns = 3,
              .rows = 5,
              .gap = 0.03f,
              .gapLight = 0.72f,
              .edge = 0.2f,
              .vary = 0.07f,
              .upright = true},
    kSheets{.pattern = "tiles",
            .size = 128,
            .rows = 5,
            .gap = 0.03f,
            .gapLight = 1,
            .edge = 0.16f,
            .upright = true};

// The gaps are the drawing here: they are wider than those of the other surfaces and have the
// lowest gapLight, 0.3, so they stand for the wood, and the tiles for the panels between. Only
// "japan" uses it.
const Surface kLattice{// posts and rails of dark wood
                       .pattern = "tiles", .size = 128,      .columns = 3,  .rows = 2,
                       .gap = 0.035f,      .gapLight = 0.3f, .rough = 0.03f};

// Built once, on the first call, and kept until the program ends, so references into it stay
// valid. The surfaces above must be set up by then, which rules out calls from initialisers that
// may run before them. Styles that name no fence, such as "wood" and "logs", keep the default of
// BuildingStyle. A new style needs a key of its own, since a map keeps just one entry for each.
const std::map<std::string, BuildingStyle>& Styles() {
  static const std::map<std::string, BuildingStyle> styles = {
      {"wood",
       {.walls = {"#FFE9D6", "#A9DEC5", "#A2D2F2", "#F9BBA5", "#FFE095", "#CFBCF0"},
        .roofs = {"#7FA6C4", "#8BB0C8", "#7499BC", "#E6B965"},
        .siding = "#EFEAE0",
        .frame = "#FBF7EF",
        .wall = kBoards,
        .roof = kShingles}},
      {"adobe",
       {.walls = {"#FFF3DE", "#EBC6A0", "#FFE6BC", "#FFE9C4", "#F0CF9E"},
        .roofs = {"#DDA27C", "#D39A78", "#E2AE88", "#EBD9BA"},
        .siding = "#DDA47A",
        .frame = "#3F9C97",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"logs",
       {.walls = {"#D29F6C", "#B2C8A0", "#E0B280", "#A5C6CE", "#F0D3A4"},
        .roofs = {"#7FA894", "#8FB39C", "#74A090", "#C29A6E"},
        .siding = "#A87D55",
        .frame = "#F4EFE6",
        .wall = kLogs,
        .roof = kShingles}},
      {"bricks",
       {.walls = {"#DB8468", "#F7E2B8", "#C96F58", "#EBB183", "#B9D3CE"},
        .roofs = {"#8FA9D8", "#9CB4DC", "#86A0CE", "#DDA98A"},
        .siding = "#D9C9B0",
        .frame = "#FBF7EF",
        .wall = kBricks,
        .roof = kSlates,
        .fence = "railings"}},
      {"pastel",
       {.walls = {"#F8B592", "#8ED8C0", "#FFE9BE", "#F58F8C", "#8CC8EE", "#FFD266"},
        .roofs = {"#86C0C2", "#94CBC8", "#7DB6BE", "#DE8C6B"},
        .siding = "#FFF8EC",
        .frame = "#FFFFFF",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"creole",
       {.walls = {"#FF8A70", "#FFCB5C", "#6FCBC8", "#FFA6BC", "#C2B4EE", "#9AD89C"},
        .roofs = {"#84C4AE", "#90CCB4", "#7ABAA8", "#E88A62"},
        .siding = "#FFF8EC",
        .frame = "#FFFFFF",
        .wall = kPlaster,
        .roof = kSlates,
        .fence = "railings"}},
      {"british",
       {.walls = {"#CF705A", "#EFC587", "#BF614B", "#FBEFD6", "#DD9C72"},
        .roofs = {"#86A9CC", "#93B4D2", "#7A9EC4", "#C29DB6"},
        .siding = "#F4EFE6",
        .frame = "#FFFFFF",
        .wall = kBricks,
        .roof = kSlates,
        .fence = "railings"}},
      {"riviera",
       {.walls = {"#FFEBC0", "#FFD68F", "#FBB995", "#D9EBDD", "#FAC6B4"},
        .roofs = {"#DB7147", "#E08456", "#D06A44", "#E8B27A"},
        .siding = "#FFF3DC",
        .frame = "#3E86B5",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"hansa",
       {.walls = {"#F3DFA8", "#B9664E", "#F4EBD8", "#DDB88A", "#C9D8CB"},
        .roofs = {"#B2533B", "#A64D38", "#BE6046", "#7DA898"},
        .siding = "#F1E4CC",
        .frame = "#FFFFFF",
        .wall = kBricks,
        .roof = kPantiles,
        .fence = "railings"}},
      {"nordic",
       {.walls = {"#E0452E", "#FFBE38", "#E0452E", "#4E9FC2", "#D03A28"},
        .roofs = {"#86A0C2", "#92ABCA", "#7B96BA", "#B98D73"},
        .siding = "#F6F1E6",
        .frame = "#FFFFFF",
        .wall = kBoards,
        .roof = kSlates}},
      {"japan",
       {.walls = {"#FFF8EA", "#8A5A3E", "#FFF3DE", "#75492F", "#FFF8EA"},
        .roofs = {"#4A6079", "#3F5874", "#5A6F80"},
        .siding = "#6E4C39",
        .frame = "#4A3228",
        .wall = kLattice,
        .roof = kPantiles,
        .fence = "plaster"}},
      {"snow",
       {.walls = {"#FFE6C9", "#BFDDF0", "#FBD99E", "#BFE3CB"},
        .roofs = {"#C9584A", "#D2665A", "#BE5044", "#E2E8EB"},
        .siding = "#FFFFFF",
        .frame = "#6B5546",
        .wall = kBoards,
        .roof = kSheets}}};
  return styles;
}

}  // namespace

// Deepens a colour by multiplying it with a mix of white and itself. A share of 0 leaves it as it
// is, and a share of 1 squares each channel. A channel of 0.5 becomes 0.5 * 0.75 = 0.375 at a
// share of 0.5, and 0.25 at 1. Channels near 1 hardly change, so the colour grows darker and
// stronger, not greyer.
std::string Quiet(const std::string& color, float share) {
  // Text that is no colour does not fail here but counts as a default Color, so a typing error
  // shows only in the picture.
  const Color full = Color::Parse(color).value_or(Color{});
  return HexOf(full * engine::Lerp(Color::White(), full, share));
}

// An unknown name makes at() throw std::out_of_range; there is no style to fall back on. The
// reference points into the one map, so nothing is copied.
const BuildingStyle& StyleNamed(const std::string& name) {
  return Styles().at(name);
}

// The names come in the order of the map, which is alphabetical and not that of the list above:
// "adobe" is first and "wood" last. Code that picks a style by its index gets other ones as soon
// as a name is added.
std::vector<std::string> StyleNames() {
  std::vector<std::string> names;
  for (const auto& [name, style] : Styles()) names.push_back(name);
  return names;
}

}  // namespace content::land
