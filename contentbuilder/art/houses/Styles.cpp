// The types of houses, and what each was first built of.
#include <map>

#include "contentbuilder/art/houses/Parts.h"

namespace content::houses {
namespace {

constexpr int kPlaster = 3, kMetal = 2;  // clay has no boards, and flat roofs no shingles
// Trims that are colours in themselves, while the adobe's trim names kWall and so follows its
// walls.
constexpr std::string_view kRust = "#B5654A", kDarkWood = "#6E4C39";

// Made at the first call and never changed after that, so references into it stay good for the
// rest of the run. The keys only point at their text, which is why they have to be literals.
const std::map<std::string_view, HouseStyle>& Styles() {
  // A field that is left out keeps the default of HouseStyle, and those given must follow the
  // order of its declaration. A finish is a colour and then a material: {2, kMetal} is colour 2 in
  // metal. Some zeros switch things off: without a band there is no siding below the windows, and
  // with a corner of 0 AddShell sets no corner boards.
  static const std::map<std::string_view, HouseStyle> styles = {
      {"craftsman",
       {.draw = DrawCraftsman,
        .wall = {1},
        .roof = {2},
        .accent = "#F47D6C",
        .band = 0.5f,
        .post = Post::Tapered,
        .shutters = ShutterPlaces::All,
        .hasHighEaves = true,
        .skylights = {{2.5f, 0.27f}, {4.3f, 0.27f}}}},
      {"ranch",
       {.draw = DrawRanch,
        .wall = {2},
        .accent = "#C4694F",
        .band = 0.85f,
        .shutters = ShutterPlaces::All,
        .hasHighEaves = true,
        .skylights = {{2.4f, 0.66f}, {4.2f, 0.66f}}}},
      {"colonial",
       {.draw = DrawColonial,
        .wall = {1},
        .roof = {4},
        .accent = "#3D5A73",
        .post = Post::Round,
        .shutters = ShutterPlaces::All}},
      {"victorian",
       {.draw = DrawVictorian,
        .wall = {4},
        .roof = {4},
        .siding = {4},
        .accent = "#7A4E7E",
        .post = Post::Turned,
        .besideDrive = 1.4f,
        .skylights = {{2.6f, 0.5f, true}, {4.6f, 0.5f, true}}}},
      {"farmhouse",
       {.draw = DrawFarmhouse,
        .roof = {1},
        .accent = "#4C7F86",
        .shutters = ShutterPlaces::HighSides,
        .besideDrive = 2.6f,
        .care = {AddClimber}}},
      {"modern",
       {.draw = DrawModern,
        .roof = {2, kMetal},
        .accent = "#E0A43B",
        .corner = 0,
        .fence = "fence_slats",
        .isModern = true,
        .leavesPool = true,
        .sideShade = 0.3f,
        .quilt = -0.25f,  // beside its solar panels
        .wear = {WearWalls},
        .care = {AddRoofMeadow}}},
      {"condo",
       {.draw = DrawCondo,
        .wall = {2},
        .roof = {2, kMetal},
        .accent = "#2F6F73",
        .band = 0.9f,
        .hasAwnings = true,
        .trim = kRust,
        .corner = 0.75f,
        .fence = "fence_railings",
        .isModern = true,
        .quilt = std::nullopt,
        .wear = {WearWalls, HangQuiltOverParapet}}},
      {"adobe",
       {.draw = DrawAdobe,
        .wall = {4, kPlaster},
        .accent = "#2F9C97",
        .band = 0.6f,
        .shutters = ShutterPlaces::All,
        .trim = kWall,
        .corner = 0.08f,
        .fence = "fence_wall",
        .wear = {AddFallenPlaster},
        .care = {AddRoofBed, AddBougainvillea}}},
      {"machiya",
       {.draw = DrawMachiya,
        .roof = {4},
        .siding = {1},
        .accent = "#B5443A",
        .band = 0.85f,
        .trim = kDarkWood,
        .corner = 0.16f,
        .fence = "fence_bamboo",
        .hasLanterns = true}}};
  return styles;
}

// Gives the colour and material a part of the house has before anything else is chosen. Walls,
// roof and siding come from the style; frames and the garden start the same for every style.
Finish FirstFinish(const Plan& plan, std::string_view skill) {
  constexpr int white = 5, flowers = 4;
  // Looked up before the skill is tested, so an unknown style throws even for a frame, which takes
  // nothing from it.
  const HouseStyle& style = StyleOf(plan);
  if (skill == kWall) return style.wall;
  if (skill == kRoof) return style.roof;
  if (skill == kSiding) return style.siding;
  if (skill == kFrame) return {white};
  // A skill that is not named here gets colour 0 and the default material, without an error. A new
  // skill that should start otherwise needs a line above.
  return {skill == kGarden ? flowers : 0};
}

}  // namespace

// The reference leads into the table itself, so callers may keep it and need not copy the style.
const HouseStyle& StyleOf(const Plan& plan) {
  const auto found = Styles().find(plan.style);
  // A plan with a misspelt style stops here with its name, and does not become some default house.
  if (found == Styles().end()) throw ListError("no house style " + plan.style);
  return found->second;
}

// Colour and material are two halves of the same finish. Both go through FirstFinish, so that they
// can't disagree about a skill, and both throw for an unknown style.
int FirstColor(const Plan& plan, std::string_view skill) {
  return FirstFinish(plan, skill).color;
}

int FirstMaterial(const Plan& plan, std::string_view skill) {
  return FirstFinish(plan, skill).material;
}

}  // namespace content::houses
