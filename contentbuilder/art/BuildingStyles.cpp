// Walls, roofs and fences of the lands.
#include <map>

#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Paint.h"

namespace content {
namespace {

// These are shared between styles, so a change to one reaches several lands: kPlaster covers the
// walls of adobe, pastel, creole and riviera, kPantiles five roofs. Fields left out keep their
// defaults, and those given must stay in the order in which Surface declares them, or the
// initialisers do not compile.
const Surface kBoards{
    .pattern = "tiles", .size = 128, .rows = 9, .gap = 0.006f, .gapLight = 0.62f, .edge = 0.1f},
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
              .vary = 0.09f,
              .rough = 0.03f},
    kSlates{.pattern = "tiles",
            .size = 128,
            .columns = 4,
            .rows = 5,
            .shift = 0.5f,
            .gap = 0.01f,
            .gapLight = 0.78f,
            .overlap = 0.1f,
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

// Only the walls of japan use this one, so it can be changed without touching another style.
const Surface kLattice{// posts and rails of dark wood
                       .pattern = "tiles", .size = 128,      .columns = 3,  .rows = 2,
                       .gap = 0.035f,      .gapLight = 0.3f, .rough = 0.03f};

// The table is built on the first call and lives until the program ends, so references into it
// stay valid. It reads the surfaces above, which must be ready by then; a global in another source
// file should not ask for a style while it is being initialised. Styles that name no fence, such
// as wood and logs, keep the default of that field. A colour may stand in a list twice, as in
// nordic and japan, which gives it more weight wherever one is picked evenly by index.
const std::map<std::string, BuildingStyle>& Styles() {
  static const std::map<std::string, BuildingStyle> styles = {
      {"wood",
       {.walls = {"#FFE9D6", "#A9DEC5", "#A2D2F2", "#F9BBA5", "#FFE095", "#CFBCF0"},
        .roofs = {"#84BFB9", "#E99474", "#8FAADC", "#E6B965", "#95C07C"},
        .siding = "#EFEAE0",
        .frame = "#FBF7EF",
        .wall = kBoards,
        .roof = kShingles}},
      {"adobe",
       {.walls = {"#FFF3DE", "#F2AE88", "#FFD79A", "#FFE3B0", "#F5B877"},
        .roofs = {"#F0D2A0", "#F6E4C6", "#E8957A", "#E6C08E"},
        .siding = "#DDA47A",
        .frame = "#3F9C97",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"logs",
       {.walls = {"#D29F6C", "#B2C8A0", "#E0B280", "#A5C6CE", "#F0D3A4"},
        .roofs = {"#8FB39C", "#B58A66", "#8AA5B5", "#C29A6E"},
        .siding = "#A87D55",
        .frame = "#F4EFE6",
        .wall = kLogs,
        .roof = kShingles}},
      {"bricks",
       {.walls = {"#DB8468", "#F7E2B8", "#C96F58", "#EBB183", "#B9D3CE"},
        .roofs = {"#8FB4D0", "#DDA98A", "#9CC7AE", "#A9A6DA"},
        .siding = "#D9C9B0",
        .frame = "#FBF7EF",
        .wall = kBricks,
        .roof = kSlates,
        .fence = "railings"}},
      {"pastel",
       {.walls = {"#F8B592", "#8ED8C0", "#FFE9BE", "#F58F8C", "#8CC8EE", "#FFD266"},
        .roofs = {"#E9A183", "#F5D79A", "#DE8C6B", "#A9D0CC"},
        .siding = "#FFF8EC",
        .frame = "#FFFFFF",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"creole",
       {.walls = {"#FF8A70", "#FFCB5C", "#6FCBC8", "#FFA6BC", "#C2B4EE", "#9AD89C"},
        .roofs = {"#6F93C8", "#5FB0A2", "#E88A62", "#8FA6C0"},
        .siding = "#FFF8EC",
        .frame = "#FFFFFF",
        .wall = kPlaster,
        .roof = kSlates,
        .fence = "railings"}},
      {"british",
       {.walls = {"#CF705A", "#EFC587", "#BF614B", "#FBEFD6", "#DD9C72"},
        .roofs = {"#86A9CC", "#A3BFB0", "#C29DB6"},
        .siding = "#F4EFE6",
        .frame = "#FFFFFF",
        .wall = kBricks,
        .roof = kSlates,
        .fence = "railings"}},
      {"riviera",
       {.walls = {"#FFEBC0", "#FFD68F", "#FBB995", "#D9EBDD", "#FAC6B4"},
        .roofs = {"#DB7147", "#E8B27A", "#CC6340", "#C98C74"},
        .siding = "#FFF3DC",
        .frame = "#3E86B5",
        .wall = kPlaster,
        .roof = kPantiles,
        .fence = "wall"}},
      {"hansa",
       {.walls = {"#F3DFA8", "#B9664E", "#F4EBD8", "#DDB88A", "#C9D8CB"},
        .roofs = {"#B2533B", "#9C4734", "#7DA898"},
        .siding = "#F1E4CC",
        .frame = "#FFFFFF",
        .wall = kBricks,
        .roof = kPantiles,
        .fence = "railings"}},
      {"nordic",
       {.walls = {"#E0452E", "#FFBE38", "#E0452E", "#4E9FC2", "#D03A28"},
        .roofs = {"#86A0C2", "#B98D73", "#9CC078"},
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
        .roofs = {"#C9584A", "#4C7FA8", "#5A917B", "#E2E8EB"},
        .siding = "#FFFFFF",
        .frame = "#6B5546",
        .wall = kBoards,
        .roof = kSheets}}};
  return styles;
}

}  // namespace

// Multiplies a colour by a mix of white and itself, so share sets how much it deepens: 0 gives it
// back unchanged, 1 multiplies it by itself in full. Text that is no colour counts as a default
// Color instead of failing.
std::string Quiet(const std::string& color, float share) {
  const Color full = Color::Parse(color).value_or(Color{});
  // A channel of 0.5 with a share of 0.5 is multiplied by 0.75 and ends at 0.375. Channels at 0 or
  // 1 stay where they are, so strong colours keep their hue while the middle tones get darker.
  return HexOf(full * engine::Lerp(Color::White(), full, share));
}

// The name has to match a key exactly, including its lower case; at throws std::out_of_range for
// others and never adds an entry. The reference points into the shared table, so nothing is copied
// and the caller must not free it.
const BuildingStyle& StyleNamed(const std::string& name) {
  return Styles().at(name);
}

// The names come in the order of the map, which is alphabetical, from adobe to wood, and not as
// the styles are written above. A new style therefore shifts the places of those after it, which
// matters to a caller that picks by index. Each name can be handed to StyleNamed.
std::vector<std::string> StyleNames() {
  std::vector<std::string> names;
  for (const auto& [name, style] : Styles()) names.push_back(name);
  return names;
}

}  // namespace content
