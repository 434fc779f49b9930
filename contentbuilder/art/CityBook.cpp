// City maps: 24 lots along two streets, a square with landmarks between them, and the land around. All cities
// follow one rule; trees, land and landmarks tell them apart.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <map>
#include <set>
#include <tuple>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Countryside.h"
#include "contentbuilder/art/Daylight.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Homes.h"
#include "contentbuilder/art/Landmarks.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Meadows.h"
#include "contentbuilder/art/Monuments.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Paint.h"
#include "contentbuilder/art/Panes.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/RoomGarden.h"
#include "contentbuilder/art/Scenery.h"
#include "contentbuilder/art/Shore.h"
#include "contentbuilder/art/SideYards.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Snow.h"
#include "contentbuilder/art/Square.h"
#include "contentbuilder/art/Textures.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

// Maps go to kBundle, and the meshes, pictures and materials that they share to kArt. Prefabs
// refer to the latter as "art/" and a name, without the leading "resources/".
constexpr std::string_view kBundle = "neighborhood-maps", kArt = "resources/art";

// ---- houses from afar

struct FarPiece {
  // Name goes into the names of object and mesh, object selects the renovation, and skill is the
  // material of the one part that is taken out of the shape.
  std::string_view name, object, skill;
  // A pointer to a member, so that one loop can take walls, roofing and the rest out of whatever
  // Exterior it is given.
  Shape Exterior::*shape;
};
constexpr std::array<FarPiece, 5> kFarPieces = {{{"Wall", "exwall", kWall, &Exterior::walls},
                                                 {"Roofing", "exroofing", kRoof, &Exterior::roofing},
                                                 {"Siding", "exsiding", kSiding, &Exterior::siding},
                                                 {"Windows", "exwindows", kFrame, &Exterior::windows},
                                                 {"Driveway", "exdriveway", kPaving, &Exterior::driveway}}};

std::string FarMaterial(std::string_view style, std::string_view skill, size_t color = 0) {
  // AddFarMaterials writes its files under these names and FarLook refers to them, so both count
  // colours from 0 in the order of the style's list. A skill with a single colour uses 0.
  return fmt::format("art/far_{}_{}_{}", style, skill, color);
}

// Houses of the same plan come in several colours along a street.
std::string FarLook(const std::string& style, const Plan& plan, std::string_view skill, int look) {
  const BuildingStyle& colors = StyleNamed(style);
  // Wall and roof step through their lists at different rates, so they do not change together.
  // With five walls and three roofs, plan 4 with look 2 gets wall 14 % 5 = 4 and roof 6 % 3 = 0,
  // and with look 3 wall 2 and roof 1. Neither list may be empty.
  size_t number = size_t(plan.number * 2 + look * 3);
  if (skill == kWall) return FarMaterial(style, skill, number % colors.walls.size());
  if (skill == kRoof) return FarMaterial(style, skill, size_t(plan.number + look) % colors.roofs.size());
  return FarMaterial(style, skill);
}

std::string FarMesh(const Plan& plan, std::string_view piece) {
  // MakeFarHouse writes the mesh under this name, and FarObject, ForSale and WholeHouse refer to
  // it, so a change here reaches both ends.
  return fmt::format("far_{}_{}", plan.Code(), piece);
}

constexpr const char* kUsualStyle = "wood";

Prefab FarObject(const Lists& lists, const Plan& plan, const FarPiece& piece,
                 const std::string& style = kUsualStyle, int look = 0) {
  Prefab object{.name = fmt::format("EX_0_{}_{}_01_LOD", piece.name, plan.Code()), .layer = "Furniture"};
  // The renovation has to stay first: the next two lines write the plan's own colour and material
  // into components[0].
  object.components = {Renovation(lists, piece.object), Json{{"type", "RenovationMaterialRoot"}}};
  object.components[0]["firstColor"] = FirstColor(plan, piece.skill);
  object.components[0]["firstMaterial"] = FirstMaterial(plan, piece.skill);
  // The mesh hangs on a child named after the surface, while the parent carries the components.
  object.Add({.name = lists.SkillWithId(piece.skill).Surface(),
              .layer = "Furniture",
              .mesh = "art/" + FarMesh(plan, piece.name),
              .materials = {FarLook(style, plan, piece.skill, look)}});
  return object;
}

// Whether part of the roof, such as a dormer, stands out there.
bool IsBuiltOver(const Shape& roof, const Vector3& at, const Vector3& up) {
  // A corner counts when it stands between 0.2 and 3 above the slope, measured along up, and less
  // than 3.2 from the point within the slope's plane. Taking the share along up out of away leaves
  // what lies in that plane. The slope's own corners are at height 0 and so do not count.
  constexpr float around = 3.2f, above = 0.2f;
  return std::ranges::any_of(roof.parts, [&](const Part& part) {
    return std::ranges::any_of(part.corners, [&](const Vertex& corner) {
      const Vector3 away = corner.position - at;
      const float height = away.Dot(up);
      return height > above && height < 3 && (away - up * height).Length() < around;
    });
  });
}

// Windows in the two largest slopes.
void AddSkylights(Shape& fixed, const Shape& roofing) {
  const Part* roof = roofing.Find(kRoof);
  if (!roof) return;
  // A copy, because panes are added to fixed while the loop still asks what stands in the way, and
  // the windows of the first side are not to count.
  const Shape body = fixed;
  for (float side : {-1.f, 1.f}) {
    constexpr float least = 20, shallow = 45;
    float largest = least;
    Vector3 middle, up;
    for (size_t i = 0; i + 2 < roof->corners.size(); i += 3) {
      const Vector3 &a = roof->corners[i].position, &b = roof->corners[i + 1].position,
                    &c = roof->corners[i + 2].position;
      // The corners wind so that this product points out of the roof. Its length is twice the
      // triangle's area, so least = 20 stands for an area of 10.
      const Vector3 across = (c - a).Cross(b - a), normal = across.Normalized();
      const float size = across.Length();
      const bool isHigher = (a + b + c).y / 3 >= middle.y;  // of two as large, where snow would lie on it
      // Left out are slopes steeper than 60 degrees, where normal.y is below 0.5, and those
      // flatter than about 8, where it is above 0.99. The sign of x + z sorts the rest into two
      // opposite sides, one for each pass. Triangles within one percent of each other count as
      // equal, and of these the lower wins.
      if (size < largest * 0.99f || (size < largest * 1.01f && isHigher) || normal.y < 0.5f ||
          normal.y > 0.99f || (normal.x + normal.z) * side < 0.1f)
        continue;
      largest = size, middle = (a + b + c) / 3, up = normal;
    }
    // Largest is still 20 if no triangle qualified. A slope of less than about 14 degrees, where
    // normal.y is above 0.97, has to reach 45, more than twice as much.
    if (largest <= least || (up.y > 0.97f && largest < shallow)) continue;
    // Along is level and rise points up the slope, so a pane drawn with them lies in the plane of
    // the roof.
    const Vector3 along = up.Cross(Vector3::Up()).Normalized(), rise = along.Cross(up);
    for (float away : {-1.f, 1.f}) {
      const Vector3 at = middle + along * away;
      if (IsBuiltOver(roofing, at, up) || IsBuiltOver(body, at, up)) continue;
      auto Pane = [&](float x, float y, float lift, std::string_view color) {
        fixed.Of(color);
        FaceToward(fixed,
                   {at + up * lift - along * x - rise * y, at + up * lift + along * x - rise * y,
                    at + up * lift + along * x + rise * y, at + up * lift - along * x + rise * y},
                   up);
      };
      // The trim is 0.14 wider than the glass on each side and 0.03 lower, so it shows as a frame
      // and the two do not flicker into each other. With the middles 2 apart, 0.76 of roof stays
      // between two frames.
      Pane(0.62f, 0.82f, 0.07f, kTrim);
      Pane(0.48f, 0.68f, 0.1f, Glass().high);
    }
  }
}

// Whatever can be tapped keeps so much of its bright roof below the snow, and homes less.
constexpr SnowDepth kFromAfar{.bare = 2.8f,
                              .most = 0.4f,
                              .thick = 0.72f,
                              .step = 1.3f,
                              .wave = 0.4f,
                              .narrowest = 0.4f,
                              .steepest = 0.45f,
                              .isNear = false},
    kOnLandmarks{
        .bare = 0.85f, .thick = 0.6f, .step = 1.5f, .wave = 0.25f, .narrowest = 0.75f, .isNear = false};

MadeFiles MakeFarHouse(const Lists& lists, const Plan& plan) {
  // Parts of the plain material go into one mesh named Fixed, together with the skylights. The
  // pieces of kFarPieces get a mesh and a prefab each, and the roof is drawn once more as snow.
  MadeFiles files;
  Exterior house = DrawExterior(plan, true);
  Shape fixed;
  for (Shape Exterior::*shape : {&Exterior::walls, &Exterior::roofing, &Exterior::siding, &Exterior::windows,
                                 &Exterior::driveway, &Exterior::pillars}) {
    if (const Part* plain = (house.*shape).Find(kPlain)) {
      // Takes the plain part alone out of the shape; the part that can be renovated follows below
      // in a mesh of its own.
      Shape alone;
      alone.parts.push_back(*plain);
      fixed.Add(alone);
    }
  }
  AddSkylights(fixed, house.roofing);
  OpenBelow(fixed);
  files.push_back(WriteMesh(fixed, kArt, FarMesh(plan, "Fixed")));
  Shape roof;
  // Each plan needs a part of kRoof, as the answer of Find is used unchecked. RidgeOf and PriceTag
  // rely on the same.
  roof.parts.push_back(*house.roofing.Find(kRoof));
  files.push_back(WriteMesh(SnowOn(roof, kFromAfar), kArt, "snow_" + plan.Code()));
  for (const FarPiece& piece : kFarPieces) {
    // Stays empty when the house lacks the piece and is written all the same, because FarObject
    // refers to a mesh for each piece. A house without siding thus has an empty Siding mesh.
    Shape surface;
    if (const Part* part = (house.*piece.shape).Find(piece.skill)) surface.parts.push_back(*part);
    files.push_back(WriteMesh(surface, kArt, FarMesh(plan, piece.name)));
    for (auto& file : WritePrefab(FarObject(lists, plan, piece), "furniture-exterior"))
      files.push_back(std::move(file));
  }
  return files;
}

// Of the market and the squad's house, in the tiles that each style lays.
struct BrightRoofs {
  // Style has to be one whose roof picture AddFarMaterials draws. Market and club are the colours
  // laid over that picture.
  const char *style, *market, *club;
};
// Each row yields one material that begins with shingles_market_ and one that begins with
// shingles_club_, with the style's name at the end. SquadHouse asks for the latter by
// StyleIn(city), so a style in which a city builds needs a row here.
constexpr std::array<BrightRoofs, 12> kBrightRoofs = {{{"wood", "#25C4B4", "#AA7BE2"},
                                                       {"adobe", "#FF8A5A", "#F05F9A"},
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

void AddHomeMaterials(Recipes& recipes) {
  recipes.push_back(
      {.name = fmt::format("{}/homes", kArt), .version = "homes 1", .make = [](const Made&) {
         MadeFiles files;
         // No pictures are written here. The materials use those that AddFarMaterials draws for
         // the style and skill in the same row, so a style renamed there has to be renamed here
         // too.
         for (const auto& [material, style, skill] : {std::tuple{kHomeBricks, "bricks", kWall},
                                                      {kHomeBoards, "wood", kWall},
                                                      {kHomeLogs, "logs", kWall},
                                                      {kHomeShingles, "bricks", kRoof},
                                                      {kHomeTiles, "riviera", kRoof},
                                                      {kHomeSheets, "snow", kRoof}})
           files.emplace_back(
               fmt::format("resources/{}.mat", material),
               Json{{"shader", "Lit"}, {"_MainTex", fmt::format("art/far_{}_{}", style, skill)}}.dump());
         return files;
       }});
}

void AddFarMaterials(Recipes& recipes) {
  for (const std::string& name : StyleNames()) {
    const BuildingStyle& style = StyleNamed(name);
    // The function copies name and style, so it does not depend on the loop's references when it
    // runs later.
    recipes.push_back(
        {.name = fmt::format("{}/far_{}", kArt, name),
         .version = "building style 30",
         .make = [=](const Made&) {
           MadeFiles files;
           // One picture per skill, and one material per colour that tints it. The index i becomes
           // the end of the material's name, by which FarLook finds it, so the order of the
           // colours matters.
           auto Add = [&](std::string_view skill, const Surface& surface,
                          const std::vector<std::string>& colors, float quiet = 0) {
             std::string texture = fmt::format("art/far_{}_{}", name, skill);
             files.emplace_back("resources/" + texture + ".png", engine::EncodePng(DrawSurface(surface)));
             for (size_t i = 0; i < colors.size(); ++i) {
               Json material{{"shader", "Lit"}, {"_Color", Quiet(colors[i], quiet)}, {"_MainTex", texture}};
               files.emplace_back(fmt::format("resources/{}.mat", FarMaterial(name, skill, i)),
                                  material.dump());
             }
           };
           constexpr int small = 32;
           Add(kWall, style.wall, style.walls, 0.45f);
           Add(kRoof, style.roof, style.roofs, 0.4f);
           Add(kSiding, style.wall, {style.siding});
           Add(kFrame, {.size = small}, {style.frame});
           Add(kPaving, {.pattern = "speckle", .size = 128, .vary = 0.06f}, {"#FFDDA8"});
           return files;
         }});
  }
  recipes.push_back(
      {.name = fmt::format("{}/stones", kArt), .version = "stones 7", .make = [](const Made&) {
         const Surface stones{.pattern = "tiles",
                              .columns = 4,
                              .rows = 6,
                              .shift = 0.5f,
                              .gap = 0.012f,
                              .gapLight = 0.9f,
                              .vary = 0.05f,
                              .rough = 0.03f,
                              .cloud = 0.08f};
         MadeFiles files{{fmt::format("{}/stones.png", kArt), engine::EncodePng(DrawSurface(stones))}};
         // One picture serves the plaza and the paving of all lands; they differ just in the
         // colour laid over it.
         auto Add = [&](std::string_view material, std::string_view color) {
           Json look{{"shader", "Lit"}, {"_Color", color}, {"_MainTex", "art/stones"}};
           files.emplace_back(fmt::format("resources/{}.mat", material), look.dump());
         };
         Add(kPlazaStones, "#FBD2A0");
         for (const Land& land : Lands()) Add(StonesOf(land), land.paving);
         return files;
       }});
  // What can be tapped has bright roofs, and what moves a soft shadow.
  recipes.push_back(
      {.name = fmt::format("{}/shingles", kArt), .version = "shingles 20", .make = [](const Made&) {
         MadeFiles files;
         // General colours over the roof picture of the usual style. SquadHouse swaps the purple
         // one for that of the city's own style.
         for (auto [name, color] : {std::pair{"teal", "#25C4B4"},
                                    {"coral", "#FF7D6C"},
                                    {"blue", "#3FAAF6"},
                                    {"purple", "#AA7BE2"}}) {
           Json material{{"shader", "Lit"},
                         {"_Color", color},
                         {"_MainTex", fmt::format("art/far_{}_{}", kUsualStyle, kRoof)}};
           files.emplace_back(fmt::format("{}/shingles_{}.mat", kArt, name), material.dump());
         }
         for (const auto& [style, market, club] : kBrightRoofs) {
           for (const auto& [name, color] : {std::pair{"market", market}, {"club", club}}) {
             Json material{{"shader", "Lit"},
                           {"_Color", color},
                           {"_MainTex", fmt::format("art/far_{}_{}", style, kRoof)}};
             files.emplace_back(fmt::format("{}/shingles_{}_{}.mat", kArt, name, style), material.dump());
           }
         }
         constexpr int size = 64;
         engine::Image spot(size, size), glow(size, size);
         for (int y = 0; y < size; ++y) {
           for (int x = 0; x < size; ++x) {
             // Measures how far a row or column is from the middle, with a flat core. Column 31 is
             // half a pixel away and gives 0, as do all within 12 pixels; column 0 gives 31.5 / 32
             // * 1.6 - 0.6 = 0.975. Together with hypot this makes a square with very round
             // corners.
             auto Away = [](int at) {
               return std::clamp(std::abs(float(at) - size / 2 + 0.5f) / (size / 2) * 1.6f - 0.6f, 0.f, 1.f);
             };
             float light = std::max(0.f, 1 - std::hypot(Away(x), Away(y)));
             std::fill_n(spot.At(x, y), 3, uint8_t(0));
             // Level at both ends, so neither the rim nor the core shows an edge. With light = 0.5
             // soft is 0.5 too, and the shadow gets an opacity of 55 out of 255.
             const float soft = light * light * (3 - 2 * light);
             spot.At(x, y)[3] = uint8_t(110 * soft);
             std::ranges::copy(std::array<uint8_t, 4>{255, 212, 146, uint8_t(170 * soft)}, glow.At(x, y));
           }
         }
         files.emplace_back(fmt::format("{}/soft_shadow.png", kArt), engine::EncodePng(spot));
         files.emplace_back(
             fmt::format("{}/soft_shadow.mat", kArt),
             Json{{"shader", "Unlit"}, {"_MainTex", "art/soft_shadow"}, {"keywords", {"_BLENDED"}}}.dump());
         files.emplace_back(fmt::format("{}/snowlight_picture.png", kArt), engine::EncodePng(glow));
         files.emplace_back(
             fmt::format("{}/snowlight.mat", kArt),
             Json{{"shader", "Unlit"}, {"_MainTex", "art/snowlight_picture"}, {"keywords", {"_BLENDED"}}}
                 .dump());
         files.emplace_back(fmt::format("{}/glow.mat", kArt), Json{{"shader", "Unlit"}}.dump());
         return files;
       }});
}

// ---- the map

struct LotPlace {
  float x, z;   // of the house's middle
  bool turned;  // looks towards -z
};

// Each neighbourhood has two columns of four lots; its friends live behind the houses for sale. None of these
// turns its back on who arrives.
LotPlace PlaceOfLot(int lot) {
  // The rows at 32 and -32 stand next to the square, those at 62 and -62 farther out. Other
  // functions compare z with these numbers exactly, which works because the values are handed on
  // unchanged.
  constexpr std::array<float, 4> rows = {32, -32, 62, -62};
  constexpr std::array<int, 8> order = {0, 1, 2, 3, 6, 5, 4, 7};  // column first, then row
  // The first nine lots go three to a block and take the numbers 5 to 7, the rest five to a block
  // with the numbers 0 to 4. Twenty-four lots so fill three blocks of eight, and no place is given
  // twice.
  int block = lot < 9 ? lot / 3 : (lot - 9) / 5, number = lot < 9 ? 5 + lot % 3 : (lot - 9) % 5;
  int place = order[size_t(number)];
  // Lot 0 has number 5 and place 5, which is column 1 and row 2, so x = -42 and z = 62. Lot 9 has
  // place 0 and stands at -70 and 32. Lot 23 is in block 2 with place 6, which gives x = 42 and z
  // = -62.
  float x = -70 + 28 * float(block * 2 + place % 2), z = rows[size_t(place / 2)];
  return {x, z, z == 62};
}

// The middle of what is highest on a house, unless that is the tip of a turret.
std::optional<Vector3> RidgeOf(const Plan& plan) {
  Shape roof;  // without its chimneys
  roof.parts.push_back(*DrawExterior(plan, true).roofing.Find(kRoof));
  const float top = roof.Extent().max.y - 0.05f;
  std::optional<Bounds> ridge;
  // Gathers the corners within 0.05 of the highest one. A ridge leaves at least two that lie
  // apart, the tip of a turret a single point without extent.
  for (const Vertex& corner : roof.parts[0].corners) {
    if (corner.position.y <= top) continue;
    if (!ridge) ridge = {corner.position, corner.position};
    ridge->Include(corner.position);
  }
  // The highest corner itself lies above top, so ridge holds a value as soon as the roof has a
  // corner. The sum of both sides also recognises a ridge that runs along z.
  const bool isWide = ridge->Size().x + ridge->Size().z > 1.5f;
  return isWide ? std::optional(ridge->Center()) : std::nullopt;
}

// Where its sign hangs: close above the highest ridge, whatever towers stand beside it.
Prefab PriceTag(const Plan& plan) {
  constexpr float ridge = 1.8f, below = 1;  // the sign itself hangs higher
  float top = 0;
  const Shape roofing = DrawExterior(plan, true).roofing;
  const std::vector<Vertex>& corners = roofing.Find(kRoof)->corners;
  for (size_t i = 0; i < corners.size(); ++i) {
    // Corners come in threes, so the edge from a triangle's last corner leads back to its first:
    // from 4 to 5, but from 5 to 3.
    const size_t next = i % 3 == 2 ? i - 2 : i + 1;
    const Vector3 &from = corners[i].position, along = corners[next].position - from;
    // A level edge longer than 1.8 is a ridge or an eave, and the highest of them wins. The
    // slanting edges of a pointed tower do not take part.
    if (std::abs(along.y) < 0.05f && along.Length() > ridge) top = std::max(top, from.y);
  }
  // In the measure of the house, which starts at a corner and reaches to its width in x and to
  // houseDepth in z.
  return {.name = "PriceTag_center", .at = {float(plan.Width()) / 2, top - below, houseDepth / 2}};
}

std::string HedgeOf(const Land& land) {
  return land.style == "adobe" ? "hedge_desert" : "hedge";
}

int BackyardOf(const City& city, int number) {
  constexpr int trampoline = 2, koi = kBackyards - 1;
  // The last kind stays out of the rotation. It comes up just in Kyoto, in place of the
  // trampoline, which New Orleans swaps for kind 0.
  const int kind = number % (kBackyards - 1);
  if (kind != trampoline) return kind;
  return city.key == "kyoto" ? koi : city.key == "new_orleans" ? 0 : kind;
}

SideYard SideYardOf(const City& city, int number) {
  const std::string& style = LandNamed(city.land).style;
  if (style == "adobe") return SideYard::Pool;
  const bool isWarm = style == "pastel" || style == "riviera";
  // Where it is warm the turns are pool, lavender, flowers; elsewhere flowers take the pool's turn
  // as well.
  const std::array kinds = {isWarm ? SideYard::Pool : SideYard::Flowers, SideYard::Lavender,
                            SideYard::Flowers};
  return kinds[size_t(number) % kinds.size()];
}

bool IsCommonBuilding(std::string_view name) {
  // The buildings that CommonLandmark and SquadHouse set up. SnowOnScenery treats their plain
  // parts differently from those of homes.
  return name.starts_with("market_") || name == "hearts" || name == "voting" || name.starts_with("club_");
}

bool IsUnderSnow(std::string_view name) {
  // AddCities asks this before it writes a mesh of snow, and CoverWithSnow before it refers to
  // one. Both have to ask the same question, or a prefab would name a mesh that nobody has
  // written.
  return IsCommonBuilding(name) || name.starts_with("neighbour_") || name.starts_with("home_") ||
         name.starts_with("park_") || name == "shore_boathouse";
}

void KeepAwnings(Part& part) {
  std::vector<Vertex> kept;
  // A triangle is judged by its first corner. Normals with y between 0.9 and 0.97 belong to slopes
  // of about 14 to 26 degrees; flat tops, steeper roofs and walls are dropped.
  for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
    const Vertex* corner = &part.corners[i];
    if (corner->normal.y > 0.9f && corner->normal.y < 0.97f) kept.insert(kept.end(), corner, corner + 3);
  }
  part.corners = std::move(kept);
}

Shape SnowOnScenery(const std::string& name) {
  Shape building = DrawScenery(name);
  if (!IsCommonBuilding(name)) return SnowOn(building, kFromAfar);
  // Changes just the copy drawn here. Parts of another material, such as bright shingles, stay
  // whole and get their snow, while of the plain ones the awnings alone do.
  for (Part& part : building.parts)
    if (part.material == kPlain) KeepAwnings(part);
  return SnowOn(building, kFromAfar);
}

// The game shows it in winter.
Prefab Snow(const std::string& mesh) {
  // Starts inactive and under the name Snow, by which CoverWithSnow recognises what already has
  // its own. Callers who need the same inactive thing without a shadow for something else rename
  // it or give it a shape afterwards.
  return {.name = "Snow",
          .active = false,
          .mesh = mesh,
          .materials = {std::string(kPlain)},
          .castsShadow = false};
}

// Light from windows on the snow around them.
Prefab Lamplight(const Vector3& at, float half, float deep) {
  // Built on Snow, so it has the same name and is switched together with it. Half and deep are
  // half sizes: the picture reaches that far to each side of at.
  Prefab light = Snow("");
  light.at = at;
  light.shape.Of("art/snowlight")
      .PictureQuad({-half, 0, -deep}, {half, 0, -deep}, {half, 0, deep}, {-half, 0, deep});
  light.materials = {"art/snowlight"};
  return light;
}

// On all that has a shape of its own, or a mesh among those that lie under snow.
void CoverWithSnow(Prefab& thing) {
  // Returning early leaves out the children too. A thing with a child named Snow counts as
  // finished, so this can be called for a scene that is partly covered, as Street does.
  const bool isSwept = thing.name.ends_with("_Bridge"),
             wearsItsOwn = thing.name == "Mt_Rainier" || thing.name == "Snow" ||
                           std::ranges::find(thing.children, "Snow", &Prefab::name) != thing.children.end();
  if (isSwept || wearsItsOwn) return;
  // Children go first. The snow added below is itself a child, and adding while the loop runs
  // could move the list under it.
  for (Prefab& child : thing.children) CoverWithSnow(child);
  // A shape of its own is covered right here, and an empty result is not added. A shared mesh has
  // its snow in a second mesh: art/hearts leads to art/snow_hearts, as substr(4) drops the "art/".
  if (!thing.shape.Empty()) {
    Prefab snow = Snow("");
    snow.shape = SnowOn(thing.shape, kOnLandmarks);
    if (!snow.shape.Empty()) thing.Add(std::move(snow));
  } else if (thing.mesh.starts_with("art/") && IsUnderSnow(thing.mesh.substr(4))) {
    thing.Add(Snow("art/snow_" + thing.mesh.substr(4)));
  }
}

// What takes a thing's place then, if anything does.
struct OtherSeasons {
  // An empty name means that the thing stays as it is in that season.
  std::string winter, halloween;
};

OtherSeasons SeasonsOf(const City& city, std::string_view thing) {
  static const std::map<std::string_view, std::string> inSnow = {{"backyard_0", "holiday_snowman"},
                                                                 {"backyard_1", "holiday_holly"},
                                                                 {"story_3", "holiday_snowman"},
                                                                 {"planter_sunflowers", "planter_fir"}};
  if (thing.starts_with("cafe_") || thing == "terrace") return {"cafe_2", "cafe_2"};
  if (thing.starts_with("flowerbed_")) return {city.snow ? "holiday_holly" : "", ""};
  OtherSeasons others;
  // Where it snows a planter names itself as its winter version and so stays. Elsewhere it gives
  // way to a poinsettia.
  if (thing.starts_with("planter_"))
    others = {city.snow ? std::string(thing) : "planter_poinsettia", "holiday_pumpkin"};
  if (thing == "story_3") others = {"story_7", "cafe_2"};  // from a picnic to presents, or to a fire
  // Comes last, since it overrides the rules above. With snow, story_3 becomes the snowman and not
  // story_7, and the planter of sunflowers gives way to a fir instead of staying.
  if (const auto winter = inSnow.find(thing); city.snow && winter != inSnow.end())
    others.winter = winter->second;
  return others;
}

// What belongs to summer gives way to something else as soon as there is snow or, where none falls, at
// Christmas; and at Halloween.
Prefab InSeason(const City& city, Prefab thing) {
  const auto& [winter, halloween] = SeasonsOf(city, thing.name);
  // Nothing to swap, so the thing comes back as it is, without a holder around it.
  if (winter.empty() && halloween.empty()) return thing;
  // The holder takes over place, turn and scale, and the versions for the seasons stand at its
  // origin.
  Prefab place{.name = thing.name, .at = thing.at, .turn = thing.turn, .scale = thing.scale};
  // The winter version is called Snow in cities where snow falls and Christmas in the others, so
  // one city has just one of the two names.
  for (const auto& [season, name] :
       {std::pair{city.snow ? "Snow" : "Christmas", winter}, {"Halloween", halloween}}) {
    if (name.empty()) continue;
    Prefab& other = place.Add(Thing(name, {}));
    other.name = season, other.active = false;
    if (name == "holiday_pumpkin") other.materials = {std::string(kPlain), "art/glow", "art/lamplight"};
  }
  // Comes after the holder has copied these values. If thing kept them they would apply twice,
  // once through the holder and once by themselves.
  thing.name = "Summer", thing.at = {}, thing.turn = 0, thing.scale = Vector3::One();
  place.Add(std::move(thing));
  return place;
}

// Two cities may share a land, and yet build differently.
const std::string& StyleIn(const City& city) {
  // Static, since the function hands out a reference that has to outlive the call.
  static const std::string creole = "creole";
  return city.key == "new_orleans" ? creole : LandNamed(city.land).style;
}

std::string PlanterOf(const City& city) {
  static const std::map<std::string_view, std::string_view> planted = {
      {"wood", "sunflowers"}, {"adobe", "cactus"},   {"logs", "fir"},
      {"pastel", "palm"},     {"creole", "blossom"}, {"riviera", "lemons"},
      {"nordic", "fir"},      {"japan", "maple"},    {"snow", "fir"}};
  const auto plant = planted.find(StyleIn(city));
  // Styles that are not in the list, such as bricks or hansa, get the tree.
  return fmt::format("planter_{}", plant == planted.end() ? "tree" : plant->second);
}

// A balcony of cast iron along a wall at z = 0, or above the ground floor a roof on iron posts.
Shape Gallery(float length, bool isHigh, std::string_view color) {
  constexpr std::string_view iron = "#FFF6E4";
  constexpr float deep = 1.9f, thin = 0.1f, rail = 1;
  // A balcony's floor lies at the height of a storey, and its posts go on up to the rail. A porch
  // roof begins at 2.35, and there the posts end.
  const float half = length / 2, floor = isHigh ? storeyHeight : 2.35f;
  Shape s;
  auto Bar = [&](float left, float low, float right, float high, float front) {
    FaceToward(s, {{left, low, front}, {right, low, front}, {right, high, front}, {left, high, front}},
               {0, 0, 1});
  };
  auto Block = [&](const Vector3& low, const Vector3& high) {  // without what nobody sees from above
    Bar(low.x, low.y, high.x, high.y, high.z);
    for (const float x : {low.x, high.x})
      FaceToward(s, {{x, low.y, low.z}, {x, low.y, high.z}, {x, high.y, high.z}, {x, high.y, low.z}},
                 {x == low.x ? -1.f : 1.f, 0, 0});
    FaceToward(
        s,
        {{low.x, high.y, low.z}, {high.x, high.y, low.z}, {high.x, high.y, high.z}, {low.x, high.y, high.z}},
        Vector3::Up());
  };
  // The number of gaps, with one post more than that. A length of 14 gives 5 gaps and posts at -7,
  // -4.2 and so on to 7. Length has to be 2.6 or more, since the loop divides by posts.
  const int posts = int(length / 2.6f);
  s.Of(iron);
  for (int i = 0; i <= posts; ++i) {
    const float x = -half + length * float(i) / float(posts);
    Block({x - thin, kLawn, deep - 2 * thin}, {x + thin, floor + (isHigh ? rail : 0), deep});
    // An end post gets tracery on its inner side alone: at x = half, side 1 leads to half + 1 and
    // fails the test, while side -1 passes.
    for (const float side : {-1.f, 1.f})  // tracery
      if (std::abs(x + side) < half + 0.1f)
        FaceToward(s, {{x, floor, deep}, {x + side * 0.75f, floor, deep}, {x, floor - 0.75f, deep}},
                   {0, 0, 1});
  }
  // A porch is done with its sloping roof, which is 0.65 higher at the wall than in front. What
  // follows is floor, railing and plants of a balcony.
  if (!isHigh) {
    Slab(s,
         {{-half - 0.2f, floor + 0.65f, 0},
          {half + 0.2f, floor + 0.65f, 0},
          {half + 0.2f, floor, deep + 0.25f},
          {-half - 0.2f, floor, deep + 0.25f}},
         0.16f, color, kTrim);
    return s;
  }
  s.Of("#F3DFC0");
  Block({-half - 0.1f, floor - 0.16f, 0}, {half + 0.1f, floor, deep + 0.05f});
  s.Of(iron);
  for (const float y : {0.14f, 0.5f, rail}) Bar(-half, floor + y - thin, half, floor + y, deep);
  for (float x = -half + 0.4f; x < half; x += 0.43f) Bar(x - 0.05f, floor, x + 0.05f, floor + rail, deep);
  // The rails go round both ends back to the wall, while the upright bars above are drawn along
  // the front alone.
  for (const float end : {-1.f, 1.f})
    for (const float y : {0.14f, 0.5f, rail})
      FaceToward(s,
                 {{end * half, floor + y - thin, 0},
                  {end * half, floor + y - thin, deep},
                  {end * half, floor + y, deep},
                  {end * half, floor + y, 0}},
                 {end, 0, 0});
  for (const float x : {-0.62f * half, 0.f, 0.62f * half}) {  // ferns and flowers hang over it
    s.Of("#4F9A4A");
    Block({x - 0.7f, floor + 0.55f, deep - 0.1f}, {x + 0.7f, floor + 1.05f, deep + 0.3f});
    s.Of(color);
    Block({x - 0.55f, floor + 1.05f, deep - 0.05f}, {x + 0.55f, floor + 1.22f, deep + 0.24f});
  }
  return s;
}

// Above the ground floor, with its corners turned up.
Shape LowerRoof(float length) {
  constexpr float high = storeyHeight + 0.75f, low = storeyHeight + 0.1f, deep = 1.4f, lift = 0.6f,
                  edge = 0.3f;
  const float half = length / 2;
  // Seen from the front the eave has four points. The outer two are lifted by 0.6 and reach beyond
  // the wall by the roof's depth, so that the roofs of two adjoining walls meet at the corner.
  const std::array<Vector3, 4> eave = {{{-half - deep, low + lift, deep},
                                        {-half + 1.5f, low, deep},
                                        {half - 1.5f, low, deep},
                                        {half + deep, low + lift, deep}}};
  const std::array<float, 4> wall = {-half, -half + 1.5f, half - 1.5f, half};
  Shape s;
  // Three strips between neighbouring points, each with a slope up to the wall and an edge that
  // hangs 0.3 below the eave. Wall holds the x at which each point of the eave meets the wall, so
  // both lists need the same length.
  for (size_t i = 1; i < eave.size(); ++i) {
    const Vector3 &from = eave[i - 1], &to = eave[i], down{0, -edge, 0};
    FaceToward(s.Of("#4C5A70"), {from, to, {wall[i], high, 0}, {wall[i - 1], high, 0}}, {0, 1, 0.5f});
    FaceToward(s.Of("#E2574A"), {from, to, to + down, from + down}, {0, 0, 1});
  }
  return s;
}

// On the sides of a house that one sees from above.
void AddGalleries(Prefab& lot, const Plan& plan, int number, bool isTurned, bool isCurved) {
  constexpr std::array<std::string_view, 5> colors = {"#D98590", "#EBC67C", "#A795C4", "#7DB8B2", "#E0A17C"};
  constexpr float wall = 0.17f, corner = 0.3f;
  const float width = float(plan.Width());
  const bool isHigh = plan.Floors() > 1;
  // A curved roof goes above the ground floor, so a house without a second floor has no place for
  // it.
  if (isCurved && !isHigh) return;
  auto Put = [&](const Vector3& at, float turn, float length) {
    Prefab& gallery = lot.Add("Gallery");
    gallery.at = at, gallery.turn = turn;
    gallery.shape = isCurved ? LowerRoof(length)
                             : Gallery(length - 2 * corner, isHigh, colors[size_t(number) % colors.size()]);
  };
  // A turned lot is rotated by 180 degrees, so its left wall stands where the others have their
  // right one. Its back then looks the way the others' fronts do, and gets a gallery too if the
  // house is high enough.
  Put({isTurned ? -wall : width + wall, 0, houseDepth / 2}, isTurned ? 270 : 90, houseDepth);
  if (isTurned && isHigh) Put({width / 2, 0, -wall}, 180, width);
}

std::vector<std::string> MaterialsOf(const Shape& shape) {
  // In the order of the parts, one name for each, also where two parts share a material.
  std::vector<std::string> materials;
  for (const Part& part : shape.parts) materials.push_back(part.material);
  return materials;
}

// As people build them there; "neighbour" is one that is seen from afar.
Prefab Dwelling(std::string_view seen, const City& city, int number, const Vector3& at, float turn) {
  // The name is made of seen, the city's way of building and the number, joined by underscores.
  // AddCities takes the middle out again to see where snow falls, so the pattern has to stay the
  // same there.
  const std::string name = fmt::format("{}_{}_{}", seen, city.homes, number);
  Prefab home = Thing(name, at, turn);
  // Drawn here just to learn the materials; the mesh itself is written by a recipe of its own and
  // referred to by name.
  home.materials = MaterialsOf(DrawScenery(name));
  return home;
}

// Whoever is out in the snow has put something on, and at Halloween everybody has.
void Dress(Prefab& person, const City& city) {
  // Needs the very thing that carries the person's mesh: art/person_3 leads to art/warm_person_3
  // and art/costume_person_3. For a walker that is the child called Body.
  const std::string who = person.mesh.substr(4);
  if (city.snow) person.Add(Snow("art/warm_" + who));
  // Snow serves for its inactive state here, and its name is replaced at once.
  person.Add(Snow("art/costume_" + who)).name = "Halloween";
}

// Where children have built or skated.
Prefab WinterYard(const City& city, int number, const Vector3& at, float size) {
  struct Place {
    std::string_view thing;
    Vector3 at;
    float turn, size;
  };
  constexpr std::string_view snowman = "holiday_snowman";
  static const std::array<std::pair<SideYard, std::vector<Place>>, 3> yards = {
      {{SideYard::Snowmen,
        {{snowman, {-0.7f, 0, -1.6f}, 12, 1.3f},
         {snowman, {1.1f, 0, -0.5f}, 40, 1.05f},
         {snowman, {0, 0, 1.1f}, 30, 0.7f}}},
       {SideYard::Rink,
        {{"child_0", {-0.5f, 0.1f, 1.5f}, 40, 1.25f}, {"child_1", {0.6f, 0.1f, -1.9f}, 200, 1.25f}}},
       {SideYard::Igloo, {{"child_1", {1.2f, 0, 2.2f}, 20, 1.25f}}}}};
  // AddSideYard is called for odd lots, so number / 2 is 0, 1 and 2 for lots 1, 3 and 5, and the
  // three kinds take turns.
  const auto& [kind, things] = yards[size_t(number / 2 + city.index) % yards.size()];
  Prefab yard = Thing(fmt::format("side_yard_{}", int(kind)), at, 0, size);
  yard.name = "Snow", yard.active = false;
  for (const Place& place : things) {
    yard.Add(Thing(std::string(place.thing), place.at, place.turn, place.size));
    // Right after Add, while back() is still the child who needs warm clothes and a costume. A
    // snowman has neither.
    if (place.thing != snowman) Dress(yard.children.back(), city);
  }
  return yard;
}

void AddSideYard(Prefab& house, const City& city, int number, const Vector3& at, float size) {
  // Without snow this yard is there all year and keeps its name. With snow it is called Summer and
  // gets a counterpart called Snow in the same place and size.
  house.Add(Thing(fmt::format("side_yard_{}", int(SideYardOf(city, number + city.index))), at, 0, size));
  house.children.back().castsShadow = false;
  if (!city.snow) return;
  // Has to come before the next Add, after which back() is the winter yard.
  house.children.back().name = "Summer";
  house.Add(WinterYard(city, number, at, size));
}

// One that players know by its type, with what belongs to its plan.
Prefab ForSale(const Lists& lists, const City& city, int number) {
  // Cities count plans from 1. Both calls of at() throw if the city has no such lot or the list no
  // such plan.
  const Plan& plan = lists.plans.at(size_t(city.houses.at(size_t(number)) - 1));
  const LotPlace place = PlaceOfLot(number);
  const float middle = float(plan.Width()) / 2;
  Prefab house{.name = "House"};
  // The look is the lot's number plus the city's, so that houses of one plan can differ in colour
  // along a street and from city to city.
  for (const FarPiece& piece : kFarPieces)
    house.Add(FarObject(lists, plan, piece, StyleIn(city), number + city.index));
  house.Add({.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
  if (city.snow) {
    house.Add(Snow("art/snow_" + plan.Code()));
    house.Add(Lamplight({middle, kLawn + 0.08f, houseDepth / 2}, middle + 5, houseDepth / 2 + 5));
  }
  const bool isCurved = StyleIn(city) == "japan";
  if (isCurved || StyleIn(city) == "creole") AddGalleries(house, plan, number, place.turned, isCurved);
  if (std::abs(place.z) == 32 && number % 2) {  // beside the square, where one looks first
    // Measured from the middle of the lot: wall is where the house ends, with 0.6 to spare, and
    // room is what is left up to the lot's edge. The yard goes into the middle of that strip and
    // shrinks with it, but does not grow beyond 1.15.
    const float wall = middle + 0.6f, room = kLotHalfWidth - wall;
    AddSideYard(house, city, number, {middle - wall - room / 2, kLawn, 5}, std::min(room / kSideYard, 1.15f));
  }
  // Empty where the tip of a turret is highest, and then neither a terrace nor a guest is put on
  // the roof.
  const std::optional<Vector3> ridge = RidgeOf(plan);
  if (plan.style == "adobe" && ridge) {
    house.Add(InSeason(city, Thing("terrace", *ridge, place.turned ? 180 : 0)));
  } else if (int guest = (number + city.index) % 6; ridge && guest < kRoofGuests) {
    // Numbers go round in sixes, and a guest comes just for those below kRoofGuests; the other
    // roofs stay empty.
    house.Add(Thing(fmt::format("roof_{}", guest), *ridge, float(number * 40)));
    house.children.back().castsShadow = false;
  }
  return house;
}

// Stands there while nothing is for sale. What is higher than the lot's own box keeps taps from the houses
// behind.
Prefab Home(const City& city, int number, float middle, float boxed) {
  constexpr float half = 7, deep = 5, reach = 6;
  const LotPlace place = PlaceOfLot(number);
  // Rows come out as 0, 1, 3 and 4 for z = -62, -32, 32 and 62, and columns as 0 to 5. Two homes
  // side by side so differ by 1 and two back to back by 2, before the remainder is taken.
  const int row = int(place.z + 62) / 30, column = int(place.x + 70) / 28;  // so that neighbours differ
  Prefab home =
      Dwelling("home", city, (2 * row + column + city.index) % kHomes, {middle, kLawn, houseDepth / 2}, 0);
  home.name = "Home", home.active = false;
  // The lot's box ends at boxed, so a home that rises higher gets a second box from there to its
  // top. Both heights count from the lawn, which is why Lot takes kLawn off before it calls.
  if (const Bounds extent = DrawScenery(home.mesh.substr(4)).Extent(); extent.max.y > boxed)
    home.AddBox({{extent.min.x, boxed, -deep}, {extent.max.x, extent.max.y, deep}});
  if (city.snow) {
    home.Add(Snow("art/snow_" + home.mesh.substr(4)));
    home.Add(Lamplight({0, 0.08f, 0}, half + reach, deep + reach));
  }
  // Given in the home's own measure, which begins on the lawn at the middle of the house. ForSale
  // begins at a corner of the house and therefore adds middle and kLawn.
  if (std::abs(place.z) == 32 && number % 2)
    AddSideYard(home, city, number, {-kLotHalfWidth + kSideYard / 2, 0, -1}, 1);
  return home;
}

Prefab Lot(const Lists& lists, const City& city, int number) {
  const Plan& plan = lists.plans.at(size_t(city.houses.at(size_t(number)) - 1));
  LotPlace place = PlaceOfLot(number);
  float middle = float(plan.Width()) / 2, side = place.turned ? -1.f : 1.f,
        height = storeyHeight * float(plan.Floors());
  // The prefab's origin is a corner of the house, so it is moved back by half its width and depth.
  // For a turned lot both signs flip: a house 10 wide at x = -42 gets -37, and after 180 degrees
  // its middle is at -42 again.
  Prefab lot{.name = std::to_string(number),
             .tag = "Structure",
             .at = {place.x - side * middle, 0.04f - kLawn, place.z - side * houseDepth / 2},
             .turn = place.turned ? 180.f : 0.f};
  const float boxed = height + 3;
  // Reaches 1 beyond the house on each side and 3 above its storeys, to take in the roof. Home
  // gets the same limit, so that its own box goes on where this one ends.
  lot.AddBox({{-1, kLawn, -1}, {float(plan.Width()) + 1, boxed, houseDepth + 1}});
  lot.Add(PriceTag(plan));
  const Land& land = LandNamed(city.land);
  lot.Add(ForSale(lists, city, number));
  lot.Add(Home(city, number, middle, boxed - kLawn));
  // The row at z = -32 looks at the square and has its fence on that side; the others have it
  // behind the house.
  lot.Add(Thing("fence_" + StyleNamed(land.style).fence,
                {middle, kLawn, place.z == -32 ? kLotFront - 0.3f : kLotBack + 0.3f}));
  lot.Add(InSeason(
      city, Thing(fmt::format("backyard_{}", BackyardOf(city, number * 3 + city.index)),
                  {middle + (number % 2 ? 4.5f : -4.5f), kLawn, -2.6f}, number % 3 == 0 ? 180.f : 0.f)));
  // Trees of the land stand together in every second garden, and leave the lawns between them free.
  const unsigned seed = unsigned(city.index * 100 + number * 2);
  const bool hasOak = city.key == "new_orleans";  // old ones shade its streets
  if (hasOak)
    lot.Add(Thing(fmt::format("tree_oak_{}", seed % 2),
                  {middle - kLotHalfWidth + 2.2f, kLawn, houseDepth + 3}, float(seed * 77 % 360), 1.3f));
  if (hasOak) return lot;
  // Odd lots end here with their single tree, and the even ones go on to the group of three.
  if (number % 2) {  // one at the street
    lot.Add(Thing(fmt::format("tree_{}_1", land.trees[size_t(number / 2) % land.trees.size()]),
                  {middle + kLotHalfWidth - 2, kLawn, houseDepth + 2.6f}, float(seed * 77 % 360), 0.95f));
    return lot;
  }
  const std::string& kind = land.trees[size_t(number / 2) % land.trees.size()];
  // int(size) picks the variant of the tree: 1 for the largest at 1.15 and 0 for the two small
  // ones. The turn takes x into account, so that the three do not look alike.
  for (const auto& [x, z, size] : {std::tuple{0.f, 0.f, 1.15f}, {2.6f, 2.4f, 0.8f}, {-2.2f, 3.2f, 0.65f}})
    lot.Add(Thing(fmt::format("tree_{}_{}", kind, int(size)),
                  {middle - kLotHalfWidth + 1.6f + x, kLawn, z - 1}, float(seed * 77 % 360) + 90 * x, size));
  return lot;
}

Json Sparkles(std::string_view color) {
  // At 7 a second, with 1.2 to 2.2 seconds of life, some 8 to 15 sparkles are in the air at a
  // time.
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"rate", 7},
          {"shape", "Box"},
          {"shapeSize", {9, 1, 6}},
          {"life", {{"min", 1.2}, {"max", 2.2}}},
          {"speed", {{"min", 0.8}, {"max", 1.6}}},
          {"size", {{"min", 0.25}, {"max", 0.5}}},
          {"startColors", {color}}};
}

// They sink slowly, all around the house.
Json Flakes() {
  // Prewarm lets the scene begin with the air full of flakes. They grow at the start of their life
  // and shrink at its end, so that none appears or vanishes at full size. With 32 a second for 7
  // to 8 seconds there are about 240 at a time.
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"prewarm", true},
          {"duration", 8},
          {"rate", 32},
          {"shape", "Box"},
          {"shapeSize", {46, 2, 40}},
          {"gravity", 0.45},
          {"life", {{"min", 7}, {"max", 8}}},
          {"speed", {{"min", 0}, {"max", 0.2}}},
          {"size", {{"min", 0.18}, {"max", 0.38}}},
          {"sizeOverLife", {{0, 0}, {0.1, 1}, {0.9, 1}, {1, 0}}},
          {"startColors", {"#FFFFFF"}}};
}

// The game puts the insignia of the player's squad on them.
Json Insignias() {
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"prewarm", true},
          {"duration", 4},
          {"rate", 0.8},
          {"shape", "Box"},
          {"shapeSize", {7, 0.5, 3}},
          {"life", {{"min", 3}, {"max", 4}}},
          {"speed", {{"min", 0.7}, {"max", 1}}},
          {"size", {{"min", 1.5}, {"max", 1.9}}},
          {"sizeOverLife", {{0, 0}, {0.15, 1}, {0.8, 1}, {1, 0}}},
          {"sprite", "UI/Sprites/HUD/squads"}};
}

Prefab Landmark(const std::string& name, float x, std::string_view tag) {
  return {.name = name, .tag = std::string(tag), .at = {x, 0.05f, 0}};
}

// Stands in every city, so all share its mesh.
Prefab CommonLandmark(const std::string& name, const std::string& scenery, float x) {
  constexpr float size = 1.12f;
  Prefab landmark = Landmark(name, x, "SpecialStructure");
  // Scaled through the prefab and not the shape, as the shared mesh is written at its own size.
  // The box is measured without the scale too, since that applies to the whole prefab.
  landmark.scale = Vector3::One() * size;
  Shape shape = DrawScenery(scenery);
  landmark.mesh = "art/" + scenery;
  landmark.materials = MaterialsOf(shape);
  landmark.AddBox(shape.Extent());
  return landmark;
}

// Towers are slimmer than what they stand on, and must not take the taps on what is behind them. Nor does the
// pavement around them those beside it.
void AddTapBoxes(Prefab& landmark) {
  constexpr float step = 0.3f;
  // Splits the landmark at 40 percent of its height. If it is 20 high, the lower box takes 0 to 8
  // and the upper one, as slim as what stands there, 8 to 20. The lower is measured from 0.3 up,
  // which leaves out flat pavement, and is then pulled down to the ground.
  const float middle = landmark.shape.Extent().max.y * 0.4f;
  Bounds foot = landmark.shape.Extent(step), towers = landmark.shape.Extent(middle);
  foot.min.y = 0;
  foot.max.y = towers.min.y = middle;
  landmark.AddBox(foot);
  landmark.AddBox(towers);
}

constexpr float kLargeSight = 1.65f;  // on two places
constexpr float kPath = 2.4f;         // between them and the next

// No larger than its place between the paths. What is long lies along them.
Prefab CityLandmark(const std::string& name, float x, int places = 1, bool isOverRiver = false) {
  Prefab landmark = Landmark(name, x, "Landmark");
  landmark.shape = DrawLandmark(name);
  if (name != "Central_Park") TakeLawn(landmark.shape);    // which is what it is known for
  if (isOverRiver) TakeLawn(landmark.shape, true, 0.14f);  // with its lake
  // Room is what the place leaves between two paths. On a single place a landmark wider than 1.2
  // times that is turned by 90 degrees, so that its long side runs along them; on two places it
  // stays as drawn.
  const float room = kBetweenPaths * float(places) - kPath;
  if (places == 1 && landmark.shape.Extent().Size().x > 1.2f * room)
    landmark.shape = landmark.shape.Moved({}, 90);
  // Shrinks what is too wide, and enlarges on two places alone. With a room of 15 a landmark 20
  // wide gets 0.75, while one 10 wide would have room for 1.5 but stays at 1 on a single place.
  const float size = std::min(places == 1 ? 1 : kLargeSight, room / landmark.shape.Extent().Size().x);
  landmark.shape = landmark.shape.Moved({}, 0, size);
  // After the last change of size, as the boxes are measured on the shape, and before the roads
  // below, which would make them longer.
  AddTapBoxes(landmark);
  // Roads lead on to the promenades.
  if (const float end = landmark.shape.Extent().max.z; name.ends_with("_Bridge") && places == 1)
    for (const float side : {-1.f, 1.f}) {
      // Begins 0.3 inside the bridge, so that no gap shows. On the negative side from is greater
      // than to, hence min and max.
      const float from = side * (end - 0.3f), to = side * 13.4f;
      landmark.shape.Of("#98A2A7").Box({-1.1f, 0, std::min(from, to)}, {1.1f, 0.08f, std::max(from, to)});
    }
  return landmark;
}

Prefab SquadHouse(float x, const std::string& style) {
  Prefab club = Landmark("Guild_House", x, "SpecialStructure");
  std::vector<std::string> looks;
  for (int look = 0; look < 4; ++look) {
    looks.push_back(fmt::format("Look{}", look + 1));
    // Refers into club's children, which the next Add on club may move, so each house is finished
    // within its own turn of the loop.
    Prefab& house = club.Add({.name = looks.back(),
                              .active = look == 0,
                              .mesh = fmt::format("art/club_{}", look),
                              .materials = MaterialsOf(ClubHouse(look))});
    // Swaps the general purple shingles for those in the tiles and colour of the city's style,
    // which have to be in kBrightRoofs.
    std::ranges::replace(house.materials, "art/shingles_purple", "art/shingles_club_" + style);
    // The boxes sit on the club itself and not on the looks, so they are there whichever look is
    // shown. The lawn is taken off first, or taps beside the house would count as well.
    Shape tapped = ClubHouse(look);
    TakeLawn(tapped);
    club.AddBox(tapped.Extent());
    // Add returns what it has added, so Sign becomes a child of Insignia and not of the house. The
    // anchor's component refers to it by name.
    house
        .Add({.name = "Insignia",
              .at = ClubHouseSign(look),
              .components = {{{"type", "GuildInsigniaAnchor"},
                              {"parentObject", "Sign"},
                              {"insigniaImage", "Sign"}}}})
        .Add({.name = "Sign",
              .turn = 180,
              .components = {{{"type", "SpriteRenderer"}, {"size", {2.4, 2.4}}}}});
  }
  // One threshold for each look, in the same order: 0 for Look1, 2 for Look2, 3 for Look3 and 5
  // for Look4.
  club.components.push_back(
      {{"type", "GuildLandmarkScript"}, {"levelBuildings", looks}, {"levelThresholds", {0, 2, 3, 5}}});
  club.Add({.name = "VFX_0", .at = {0, 9, 0}, .active = false, .components = {Insignias()}});
  return club;
}

}  // namespace

// The first landmark takes two places, so that it is seen from every street, unless there are too many.
Prefab Landmarks(const City& city) {
  // One letter for each place on the square: M, H, V and C for the market, the hearts, the voting
  // and the club, and p for places that are free. The first four have to occur, as the result of
  // find is used unchecked.
  const std::string& order = LandNamed(city.land).square;
  auto Place = [&](char what) { return PlaceOnSquare(int(order.find(what))); };
  Prefab all{.name = "Landmarks"};
  const std::string stall = "market_" + StyleIn(city);
  Prefab market = CommonLandmark("Renovation_Station", stall, Place('M'));
  // Measured on the unscaled drawing, because the anchor is a child of the market and shares its
  // scale.
  market.Add({.name = "Market_Anchor", .at = {0, DrawScenery(stall).Extent().max.y, 0}});
  market.Add({.name = "VFX_0", .at = {0, 6, -2}, .components = {Sparkles("#BFEAF5")}});
  all.Add(market);
  Prefab hearts = CommonLandmark("Hearts_Building", "hearts", Place('H'));
  hearts.Add({.name = "VFX_0", .at = {0, 6.5f, 0}, .components = {Sparkles("#FF9C92")}});
  all.Add(hearts);
  Prefab voting = CommonLandmark("Velmar_Realty_Office", "voting", Place('V'));
  voting.Add({.name = "VFX_0", .at = {0, 6.5f, 0}, .components = {Sparkles("#FFE08A")}});
  all.Add(voting);
  all.Add(SquadHouse(Place('C'), StyleIn(city)));
  for (const Vector2& at : {Vector2{-6, -7.4f}, {5.6f, -8}})
    all.Add(Thing(fmt::format("tree_{}_0", LandNamed(city.land).trees[0]), {Place('C') + at.x, 0.03f, at.y},
                  at.x * 40, 0.6f));
  for (float side : {-1.f, 1.f}) {  // its garden
    all.Add(InSeason(city, Thing(fmt::format("flowerbed_{}", city.index % 4),
                                 {Place('C') + side * 2.1f, 0.03f, 5.6f}, 90)));
    all.Add(InSeason(city, Thing(PlanterOf(city), {Place('C') + side * 2.3f, 0.03f, 2.4f})));
    all.Add(InSeason(
        city, Thing(side < 0 ? "cafe_0" : "cafe_1", {Place('C') + side * 5.6f, 0.03f, 4.6f}, side * 40)));
  }

  std::vector<float> places;
  float middle = LandNamed(city.land).LandmarkPlace();
  // With four landmarks or more none is large, and the two places in the middle are used singly.
  // With none the city's sight is drawn instead, and with one to three the first takes both middle
  // places.
  if (city.landmarks.size() > 3) {
    places = {middle - kBetweenPaths / 2, middle + kBetweenPaths / 2};
  } else if (city.landmarks.empty()) {
    Shape sight = DrawSight(city.key).Moved({}, 0, kLargeSight);
    TakeLawn(sight);
    Prefab& place = all.Add({.name = "Sight", .at = {middle, 0.05f, 0}, .shape = std::move(sight)});
    // A child named Snow keeps CoverWithSnow from putting another layer on the sight. It is scaled
    // like the sight, or the two would not fit.
    if (Shape sheltered = SnowOnSight(city.key); city.snow && !sheltered.Empty()) {
      place.Add(Snow("")).shape = sheltered.Moved({}, 0, kLargeSight);
    }
  } else {
    const std::string& plaza = LandNamed(city.land).plaza;
    all.Add(CityLandmark(city.landmarks[0], middle, 2, plaza == "river"));
    if (plaza == "beach") all.children.back().at.z = -4.4f;  // so that the sea has room before it
  }
  // The free places follow behind the two in the middle, if those were added above.
  for (size_t i = 0; i < order.size(); ++i) {
    if (order[i] == 'p') places.push_back(PlaceOnSquare(int(i)));
  }
  // Places holds the two in the middle first and then the free ones, of which the square needs two
  // here. Landmarks 0 and 1 go to the free places, 2 to the right of the middle and 3 to the left.
  if (city.landmarks.size() > 3)  // the first two may be much alike, and the third greets who arrives
    places = {places[2], places[3], places[1], places[0]};
  // The last child is the sight or the large landmark, if there is one; otherwise it belongs to
  // the club's garden and its x differs. The extent is read before Add, which may move the
  // children, so sight must not be used after that.
  const Prefab& sight = all.children.back();
  if (const Bounds extent = sight.shape.Extent(); sight.at.x == middle)
    all.Add({.name = "Sight_Anchor", .at = {middle, extent.max.y, 0}});
  if (city.key == "kansas_city") all.Add(Thing("fountain", {Place('C'), 0.04f, 8.6f}, 0, 2.1f));
  // With one to three landmarks the first already stands in the middle, so counting goes on at 1.
  // More than two places mean that the middle ones are among them and that no landmark stands yet.
  size_t next = places.size() > 2 || city.landmarks.empty() ? 0 : 1;
  // Landmarks come first. When they run out, the last place gets the shop and those before it get
  // parks.
  for (float x : places) {
    if (next < city.landmarks.size()) {
      all.Add(CityLandmark(city.landmarks[next++], x, 1, IsInWater(LandNamed(city.land), x, 0)));
    } else if (x == places.back()) {  // the partner's shop, where there is room for it
      all.Add(CityLandmark("Ravurer", x)).tag = "SpecialStructure";
    } else {
      all.Add(Thing(fmt::format("park_{}", (city.index + int(std::abs(x))) % 4), {x, 0.03f, 0}));
    }
  }
  return all;
}

Prefab Path(const std::string& name, const std::vector<Vector3>& points) {
  Prefab path{.name = name};
  std::vector<std::string> names;
  for (const Vector3& point : points) {
    // The name is made before it is pushed, so counting starts at Point0. The path's component
    // lists the points by these names, and CurrentWayPointID is a position in that list.
    names.push_back(fmt::format("Point{}", names.size()));
    path.Add({.name = names.back(), .at = point});
  }
  path.components.push_back({{"type", "EditorPathScript"}, {"path_objs", names}});
  return path;
}

namespace {

Prefab Car(const std::string& name, const Vector3& at, float turn) {
  Prefab car = Thing(name, at, turn);
  car.materials.emplace_back("art/soft_shadow");
  // Measured by car.name, which is still the name of the drawing here; a car may be renamed only
  // after this.
  car.AddBox(DrawScenery(car.name).Extent());
  car.components.push_back({{"type", "PlaySoundOnTap"}, {"SoundType", "CAR_HONK"}});
  return car;
}

// Cars go round the block, all of a lane at the same speed, so that none runs into another.
void AddTraffic(Prefab& scenery, const City& city) {
  constexpr float lane = 1.6f;
  constexpr int bends = 5;  // points of a corner
  for (int direction : {0, 1}) {
    // Where one keeps left, the two directions change lanes.
    bool isOuter = direction == (LandNamed(city.land).keepsLeft ? 1 : 0);
    float away = isOuter ? lane : -lane, radius = isOuter ? 4.4f : 2.6f;
    std::vector<Vector3> points;
    for (int corner = 0; corner < 4; ++corner) {
      for (int i = 0; i < bends; ++i) {
        // Corner 0 turns from 180 to 270 degrees in steps of 22.5, and each further corner goes on
        // where the last one ended. Side holds the signs of the same corner, so the arc bulges
        // away from the block.
        float angle = engine::Radians(180 + 90 * (float(corner) + float(i) / (bends - 1)));
        Vector3 side{corner == 0 || corner == 3 ? -1.f : 1.f, 0, corner < 2 ? -1.f : 1.f};
        points.push_back(side * Vector3{kStreetX + away - radius, 0, kStreetZ + away - radius} +
                         Vector3{std::cos(angle) * radius, 0.1f, std::sin(angle) * radius});
      }
    }
    // Reversing keeps the five points of a corner together, which the search for the straights
    // below relies on.
    if (direction) std::ranges::reverse(points);
    const std::string pathName = fmt::format("Path{}", direction);
    scenery.Add(Path(pathName, points));
    for (int i = 0; i < 4; ++i) {
      // Each fifth point ends a corner and the one after it begins the next, so the car stands on
      // a straight. For i = 3 that is from point 19 to point 0, thanks to the remainder.
      size_t next = size_t(i + 1) * bends % points.size();
      const Vector3 &from = points[size_t(i + 1) * bends - 1], &to = points[next], along = to - from;
      // Between 0.2 and 0.8 of the straight, clear of the bends, and the same for a city at each
      // build.
      float share = 0.2f + 0.6f * Noise::Random(unsigned(city.index * 8 + i), unsigned(direction));
      const bool isStreetcar = city.key == "new_orleans" && i % 2 == 0;
      // I * 2 + direction runs from 0 to 7, so no kind of car comes twice in a city. Every second
      // car of each lane may be a streetcar instead.
      Prefab car =
          Car(isStreetcar ? "streetcar" : fmt::format("car_{}", (i * 2 + direction + city.index) % 8),
              engine::Lerp(from, to, share), engine::Degrees(std::atan2(along.x, along.z)));
      car.components.push_back({{"type", "MoveOnPathScript"},
                                {"PathToFollow", pathName},
                                {"CurrentWayPointID", next},
                                {"speed", 5 + direction},
                                {"reachDistance", 0.3}});
      scenery.Add(car);
    }
  }
}

// People are larger than their doors: one wants to see their faces.
constexpr float kTownsman = 1.5f, kTowardsCamera = 35;

Prefab Resting(int number, const Vector3& at, float turn, float size = kTownsman) {
  Prefab person = Thing(fmt::format("person_{}", number), at, turn, size);
  // A neighbour's waving arm is a thing of its own at the shoulder, so that the animator can move
  // it without the body. Number has to be a position in kTownspeople.
  if (kTownspeople[size_t(number)] != Who::Neighbour) return person;
  Prefab& arm = person.Add(Thing("arm_waving", ShoulderOf(Who::Neighbour)));
  arm.castsShadow = false;
  arm.components.push_back({{"type", "Animator"}, {"controller", "UI/World/Wave"}});
  return person;
}

Prefab Walking(int number, const City& city, const Vector3& at, float turn) {
  // The animator sits on a holder, with body and legs as children named Body, Left and Right. The
  // scale is on the holder too, so the hips can be given in the drawing's own measure.
  Prefab person{.name = "Walker",
                .at = at,
                .turn = turn,
                .scale = Vector3::One() * kTownsman,
                .components = {{{"type", "Animator"}, {"controller", "UI/World/Walk"}}}};
  Prefab& body = person.Add(Thing(fmt::format("person_{}", number), {}));
  body.name = "Body";
  body.materials.emplace_back("art/soft_shadow");
  for (float side : {-1.f, 1.f}) {
    // One mesh serves as both legs: the hip's x is multiplied by -1 or 1.
    Prefab& leg = person.Add(
        Thing(fmt::format("leg_{}", number), HipOf(kTownspeople[size_t(number)]) * Vector3{side, 1, 1}));
    leg.name = side < 0 ? "Left" : "Right";
  }
  for (Prefab& part : person.children) part.castsShadow = false;
  // children[0] instead of body, as adding the legs may have moved the children. The holder itself
  // would not do, since Dress goes by the mesh and the holder has none.
  Dress(person.children[0], city);
  return person;
}

// Children have the numbers after the last of the townspeople, so that Crowd can keep both in one
// list. Subtracting kPlaying[0] gives the number in child_0 or child_1.
constexpr std::array kPlaying = {int(kTownspeople.size()), int(kTownspeople.size()) + 1};  // child_0 …

// Nobody stands in two places that one sees at once.
class Crowd {
 public:
  // Finds for each candidate the nearest place where that person already stands, and takes the one
  // for whom it is farthest. Whoever stands nowhere counts as 112 away, and among equals the first
  // in the list wins. Nobody comes back if all of them stand within 56.
  std::optional<int> Next(const Vector3& at, std::span<const int> of = kResting) {
    constexpr float inSight = 56;
    std::optional<int> next;
    for (float farthest = inSight; int person : of) {
      float away = 2 * inSight;
      for (const auto& [who, place] : standing_)
        if (who == person) away = std::min(away, (place - at).Length());
      if (away > farthest) farthest = away, next = person;
    }
    // Noted at once, so earlier calls decide who is left for later ones.
    if (next) Stand(*next, at);
    return next;
  }
  // Called directly for people who are placed without asking Next.
  void Stand(int person, const Vector3& at) { standing_.emplace_back(person, at); }

 private:
  std::vector<std::pair<int, Vector3>> standing_;
};

// Up and down both promenades, at one speed, and each on one of them.
void AddWalkers(Prefab& scenery, const City& city) {
  constexpr float end = 78, apart = 0.6f, middle = 14.4f;
  for (float side : {-1.f, 1.f}) {
    const std::string path = side < 0 ? "Promenade0" : "Promenade1";
    const float near = side * (middle - apart), far = side * (middle + apart);
    // A loop of four points: across at x = 78, back along the far side, and across again at -78.
    // Whoever is on the near side looks to 90 degrees and heads for point 0; on the far side it is
    // 270 degrees and point 2.
    scenery.Add(Path(path, {{end, 0.07f, near}, {end, 0.07f, far}, {-end, 0.07f, far}, {-end, 0.07f, near}}));
    // Even walkers take one promenade and odd ones the other, and on each every second one walks
    // back. X grows by 22 for each number, so two on the same promenade start 44 apart.
    for (int i = side < 0 ? 0 : 1; i < int(kWalkers.size()); i += 2) {
      const bool isBack = i / 2 % 2 == 1;
      const float x = -56 + 22 * float(i) + 3 * float(city.index % 4);
      Prefab walker =
          Walking(kWalkers[size_t(i)], city, {x, 0.07f, isBack ? far : near}, isBack ? 270.f : 90.f);
      walker.components.push_back({{"type", "MoveOnPathScript"},
                                   {"PathToFollow", path},
                                   {"CurrentWayPointID", isBack ? 2 : 0},
                                   {"speed", 1.05},
                                   {"reachDistance", 0.2}});
      scenery.Add(walker);
    }
  }
}

// Their light is all in one with that before front doors, which is quick to draw. The game switches it on.
void AddLamps(Prefab& scenery, const City& city, const std::vector<Vector3>& places) {
  constexpr float reach = 3.4f, ground = 0.06f;
  const bool isJapan = StyleIn(city) == "japan";  // where lanterns are of paper
  Shape bulbs;
  for (const Vector3& at : places) {
    scenery.Add(Thing(isJapan ? "lamp_japan" : "lamp", at));
    // The offsets have to match the place of lantern or bulb in the drawings of the two lamps.
    if (isJapan)
      bulbs.Of("#FF9A48").Ball(at + Vector3{0.75f, 2.72f, 0}, {0.56f, 0.68f, 0.56f}, 9);
    else
      bulbs.Of("#FFE28C").Ball(at + Vector3{0, 3.3f, 0}, {0.32f, 0.32f, 0.32f}, 7);
  }
  // Renames all parts there are by now, which are the bulbs. The pools of light come afterwards
  // and so keep art/lamplight.
  for (Part& part : bulbs.parts) part.material = "art/glow";
  auto Light = [&](const Vector3& middle, float wide, float deep) {
    const Vector3 x{wide, 0, 0}, z{0, 0, deep};
    bulbs.Of("art/lamplight").PictureQuad(middle - x - z, middle + x - z, middle + x + z, middle - x + z);
  };
  for (const Vector3& at : places) Light(at + Vector3{0, ground, 0}, reach, reach);
  for (int lot = 0; lot < int(city.houses.size()); ++lot) {
    const LotPlace home = PlaceOfLot(lot);
    // On the ground before the front door, which a turned house has on the side of lower z.
    Light({home.x, 0.15f, home.z + (home.turned ? -1.f : 1.f) * (houseDepth / 2 + 2.6f)}, 8, 6);
  }
  // LightLamps looks for this name to switch the light on in evening cities.
  scenery.Add({.name = "Lamplight",
               .active = false,
               .shape = bulbs,
               .materials = MaterialsOf(bulbs),
               .castsShadow = false});
}

void AddStreetLife(Prefab& scenery, Prefab& summer, const City& city, Crowd& crowd) {
  // Each call of Random takes the next number, so a city comes out alike at every build. A call
  // added in between changes all that follow.
  unsigned seed = unsigned(city.index) * 1000;
  auto Random = [&](float low, float high) { return low + (high - low) * Noise::Random(++seed, 1); };
  std::vector<Vector3> lamps;
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < 7; ++i) {
      // Houses stand at -70, -42, -14 and so on, so these places from -84 to 84 lie halfway
      // between them.
      float x = -84 + 28 * float(i);
      for (float edge : {-1.f, 1.f})
        lamps.push_back({x, 0.07f, side * kStreetZ + edge * (kStreetHalf + 0.5f)});
      if (i % 2 == 0) continue;  // the square stays calm between them
      scenery.Add(Thing("bench", {x + 9, 0.05f, side * 17.6f}, side > 0 ? 180 : 0));
      lamps.push_back({x + 12.5f, 0.05f, side * 13});
    }
  }
  AddLamps(scenery, city, lamps);
  // Four beds in a row share a kind, as number / 4 changes with every fourth one.
  for (int number = 0; const Vector2& bed : FlowerBeds(city))
    summer.Add(Thing(fmt::format("flowerbed_{}", (number++ / 4 + city.index) % 4), {bed.x, 0.03f, bed.y}));
  // Where neither stories nor trees hide them, and across the streets.
  constexpr float edge = 16.2f, street = kStreetZ + kStreetHalf + 0.6f;
  int number = city.index;
  for (const auto& [x, z] : std::initializer_list<std::pair<float, float>>{{-45.5f, -edge},
                                                                           {2.5f, -edge},
                                                                           {49.5f, -edge},
                                                                           {-77.2f, edge},
                                                                           {-29.7f, edge},
                                                                           {17.7f, edge},
                                                                           {65.2f, edge},
                                                                           {12, -street},
                                                                           {-18, street}}) {
    const Vector3 at{x, 0.07f, z};
    // Drawn before it is clear whether somebody comes, so a place left empty does not shift the
    // turns of the others.
    const float turn = kTowardsCamera + Random(-40, 40);
    // Every third one is a child, beginning at a place that depends on the city. The others come
    // from kResting, which is the list that Next uses by itself.
    const bool isChild = ++number % 3 == 1;
    const auto person = isChild ? crowd.Next(at, kPlaying) : crowd.Next(at);
    if (!person) continue;
    scenery.Add(isChild ? Thing(fmt::format("child_{}", *person - kPlaying[0]), at, turn, kTownsman)
                        : Resting(*person, at, turn));
    Dress(scenery.children.back(), city);
  }
  AddWalkers(scenery, city);
}

// Thick over the stones around the landmark, with a way to its door.
Prefab PlazaSnow(const City& city) {
  constexpr float half = kBetweenPaths - 3, deep = 11.6f, way = 1.5f, high = 0.115f;
  constexpr int corners = 44;
  const float middle = LandNamed(city.land).LandmarkPlace();
  Prefab snow = Snow("");
  snow.shape.Of("#F4F9FF");
  for (const float side : {-1.f, 1.f}) {
    // One patch on each side of the way. Its middle is (half + way) / 2 from the landmark's and it
    // is half - way wide, so it reaches from 1.5 to half, and the way between the two is 3 wide.
    const Vector3 heart{middle + side * (half + way) / 2, high + 0.03f, 0};
    auto Edge = [&](int corner) {  // nearly a rectangle
      // The remainder makes corner 44 the same as corner 0, in angle and in noise, so the ring
      // closes.
      const float angle = 6.2832f * float(corner % corners) / corners, x = std::cos(angle),
                  z = std::sin(angle),
                  wave = 0.9f + 0.1f * Noise::Random(unsigned(city.index), unsigned(corner % corners) + 300);
      // The small power pushes values towards 1: at 45 degrees 0.71 becomes 0.89, which fills the
      // ellipse out into a rectangle with round corners. The sign is put back afterwards, since a
      // negative number has no such power.
      auto Full = [&](float part) { return std::copysign(std::pow(std::abs(part), 0.35f), part) * wave; };
      // The edge lies 0.03 lower than the heart, so the snow swells a little towards the middle.
      return heart + Vector3{Full(x) * (half - way) / 2, high - heart.y, Full(z) * deep};
    };
    for (int corner = 0; corner < corners; ++corner)
      FaceToward(snow.shape, {heart, Edge(corner), Edge(corner + 1)}, Vector3::Up());
  }
  return snow;
}

// Somebody went through the snow from the square to the streets, past each house.
Prefab Trails() {
  Prefab snow = Snow("");
  // Seven trails from -84 to 84 on both sides of the square, in two stretches with a break from 42
  // to 52. Away is a whole number from -3 to 3, which the sines turn into another bend for each
  // trail.
  for (float x = -84; x < 90; x += 28)
    for (const auto& [from, to] : {std::pair{22.f, 42.f}, {52.f, 74.f}})
      for (const float side : {-1.f, 1.f}) {
        const float away = x / 28;
        AddFootprints(snow.shape, {x + 1.2f * std::sin(5 * away), 0.06f, side * from},
                      {x + 5 * std::sin(3 * away + side), 0.06f, side * to});
      }
  return snow;
}

// People meet at the landmark, wherever it leaves room for them.
void AddPlazaLife(Prefab& scenery, const City& city, Crowd& crowd) {
  constexpr float half = kBetweenPaths - 2.6f, deep = 11.8f, farthest = 3.5f;
  const float middle = LandNamed(city.land).LandmarkPlace();
  // Remembers what is taken, so the order below is one of rank: what is put first gets the place
  // it wishes for, and later things have to move aside or stay away.
  Square square(city, true);
  auto PlaceFor = [&](const Vector2& wish, float radius) -> std::optional<Vector3> {
    // Take may offer a place other than the one wished for. It is refused when it lies beyond the
    // plaza or more than 3.5 from the wish.
    const std::optional<Vector2> at = square.Take({middle + wish.x, wish.y}, radius);
    if (!at || std::abs(at->x - middle) > half || std::abs(at->y) > deep) return {};
    if ((*at - Vector2{middle + wish.x, wish.y}).Length() > farthest) return {};
    return Vector3{at->x, 0.13f, at->y};
  };
  auto Put = [&](const std::string& name, const Vector2& wish, float radius, float turn) {
    if (const auto at = PlaceFor(wish, radius)) scenery.Add(InSeason(city, Thing(name, *at, turn)));
  };
  // With four landmarks or more none is large, so a bridge that comes first among them does not
  // count here.
  const bool hasBridge = !city.landmarks.empty() && city.landmarks.size() <= 3 &&
                         city.landmarks[0].ends_with("_Bridge");  // a large one
  auto Play = [&](const std::string& music, const Vector2& wish, float radius) {
    const auto at = PlaceFor(wish, radius);
    if (!at) return;
    scenery.Add(Thing(music, *at, kTowardsCamera, 1.4f));
    scenery.children.back().Add(Snow("art/costume_" + music)).name = "Halloween";
  };
  if (hasBridge) Play("stage", {14.7f, 9.4f}, 2.6f);
  for (const float x : {-half + 1, half - 1})
    for (const float z : {-deep + 1, deep - 1}) Put(PlanterOf(city), {x, z}, 1, 0);
  if (city.key == "new_orleans") Play("band", {13, 2}, 3.9f);
  const bool isBeach = LandNamed(city.land).plaza == "beach";
  // Those who carry or give something, and who stands beside them.
  auto Meet = [&](int group, const Vector2& wish, std::initializer_list<Prefab> others) {
    const auto at = PlaceFor(wish, isBeach ? 1.5f : 2);
    if (!at) return;
    const auto turned = engine::Quaternion::FromEuler({0, kTowardsCamera, 0});
    // Takes a copy, whose place is relative to the group. That place is scaled to the size of
    // people and turned like the group before it is moved there.
    auto Come = [&](Prefab person) {
      person.at = *at + turned * person.at * kTownsman;
      person.turn += kTowardsCamera;
      scenery.Add(std::move(person));
      Dress(scenery.children.back(), city);
    };
    Come(Thing(fmt::format("group_{}", group), {}, 0, kTownsman));
    for (const Prefab& other : others) Come(other);
  };
  const float front = isBeach ? 4 : 9.5f;
  Meet(0, {-7.5f, front}, {Resting(7, {-1.3f, 0, 0}, 16), Thing("child_0", {1.2f, 0, 0.4f}, -26, kTownsman)});
  Meet(1, {4.6f, front}, {Resting(3, {-1.6f, 0, -0.2f}, 20)});
  // Those who belong to the two groups above are entered by hand, so that Next does not let them
  // stand nearby a second time. They are entered also when a group found no room, and one place
  // for the three is near enough.
  for (int person : {7, kPlaying[0], 3}) crowd.Stand(person, {middle, 0, 9.5f});
  if (isBeach)
    for (const float x : {-14.5f, 10.f, 14.5f})
      Put(x < 12 ? "shore_sunshades_0" : "shore_sunshades_1", {x, 4}, 1.3f, 0);
  if (!hasBridge) Put("cafe_0", {9.5f, 9}, 2, 20);
  Put("cafe_1", {hasBridge ? -8 : 4.5f, 9.5f}, 2, 80);
  Put("cafe_0", {-10, 9}, 2, 50);
  for (const float x : {-4.f, 0.f}) Put(PlanterOf(city), {x, deep - 1}, 1, 0);
  for (unsigned i = 0; i < 2; ++i) {
    const unsigned seed = unsigned(city.index) * 20 + i;
    // Two more people where there is room in front, at z from 4 to 11. Either the place or the
    // person may be missing, and then nobody is added.
    const auto at =
        PlaceFor({half * (2 * Noise::Random(seed, 71) - 1), 4 + 7 * Noise::Random(seed, 72)}, 1.4f);
    const auto person = at ? crowd.Next(*at) : std::nullopt;
    if (!person) continue;
    const float turn = kTowardsCamera + 110 * (Noise::Random(seed, 73) - 0.5f);
    scenery.Add(Resting(*person, *at, turn));
    Dress(scenery.children.back(), city);
  }
}

// Nobody sits at a table or a pool in the snow.
int GardenOf(const City& city, int number) {
  constexpr int vegetables = 1, washing = 3;
  if (city.snow) return number % 2 ? vegetables : washing;
  // In whole numbers 1 to 6 give 1, 3, 5, 6, 8 and 10 before the remainder, so the kinds do not
  // simply follow one another from house to house.
  return number * 5 / 3 % kGardens;
}

void AddSurroundings(Prefab& scenery, Prefab& summer, const City& city) {
  const Land& land = LandNamed(city.land);
  for (int slice = 0; slice < kOutskirts; ++slice) {
    // Draws the slice just to see whether there is something in it; the prefab then refers to the
    // mesh by name.
    if (DrawOutskirts(land, slice).Empty()) continue;
    scenery.Add(Thing(fmt::format("outskirts_{}_{}", land.name, slice), {}));
    scenery.children.back().castsShadow = false;
  }
  for (int gardens = 0; const Neighbour& house : Neighbours(land)) {
    scenery.Add(Dwelling("neighbour", city, house.kind, {house.x, 0, house.z}, house.turn)).castsShadow =
        false;
    // Each house gets two gardens in the same place: the one of its land, and one of the kinds
    // that change with the count, which starts at 1.
    for (const std::string& garden : {std::string(land.style == "adobe" ? "garden_desert" : "garden_hedges"),
                                      fmt::format("garden_{}", GardenOf(city, ++gardens))})
      scenery.Add(Thing(garden, {house.x, 0, house.z}, house.turn)).castsShadow = false;
  }
  for (const Planted& tree : Woods(land)) {
    scenery.Add(Thing(tree.tree, tree.at, tree.turn, tree.size));
    scenery.children.back().castsShadow = false;
  }
  int number = 0;
  for (float x = -79; x < 80; x += 9.5f) {  // along the promenade
    for (float z : {-18.7f, 18.7f}) {
      // Counts before the test for water, so that a river or the sea leaves gaps without changing
      // what stands elsewhere.
      ++number;
      if (IsInWater(land, x, z)) continue;
      // Places 3, 8 and 13 hold stories 0, 1 and 2, and so on. Number / 2 % 4 is 1 for 2, 3, 10,
      // 11, 18 and 19, but the stories have taken 3 and 18, so the others of these get trees.
      if (number % 5 == 3) {
        const int story = number / 5 % kStoryCount;
        (IsForSummer(story) ? summer : scenery)
            .Add(InSeason(city, Thing(fmt::format("story_{}", story),
                                      {x, 0.05f, z > 0 ? z - 2.6f : z * 0.94f}, 0, 1.15f)));
      } else if (number / 2 % 4 == 1) {  // in pairs
        for (const auto& [beside, size] : {std::pair{-1.6f, 1.05f}, {1.9f, 0.7f}})
          scenery.Add(
              Thing(fmt::format("tree_{}_{}", land.trees[0], int(size)), {x + beside, 0, z}, x * 13, size));
      }
    }
  }
}

// Clover, long grass and daisies. All lie flat in the one shape of the ground.
void AddMeadow(Shape& ground, const Area& area, float height, const Color& lawn, unsigned seed,
               bool isNear = false) {
  constexpr std::string_view daisy = "#FFFDF6";
  constexpr std::array flowers = {daisy, kMeadowFlowers[0], kMeadowFlowers[1], daisy};
  // The counter lives in the function itself and starts at 0, so that one seed stands for one
  // meadow.
  auto Random = [&, number = 0u](float low, float high) mutable {
    return low + (high - low) * Noise::Random(seed, ++number);
  };
  auto Disc = [&](float x, float z, float radius, float lift, int sides) {
    ground.Lathe({x, height + lift, z}, std::array<Vector2, 2>{{{radius, 0}, {0, 0}}}, sides);
  };
  // Five patches, each 0.002 higher than the one before, so that overlapping ones do not flicker.
  // The flowers at 0.012 lie above the highest of them, which is at 0.008.
  for (int i = 0; i < 5; ++i) {
    const float radius = Random(0.9f, 2.1f), x = Random(area.left + radius, area.right - radius),
                z = Random(area.back + radius, area.front - radius);
    const float light = i % 2 ? 1.07f : 0.97f;
    // Ground with more red than green counts as sand. There patches 0, 2 and 4 become green and
    // get flowers, while 1 and 3 are just a little lighter and stay bare.
    const bool isSand = lawn.r > lawn.g, isOasis = isSand && i % 2 == 0;
    Color color = lawn * Color{light, light, light, 1};
    if (isOasis)
      color = engine::Lerp(lawn, {0.6f, 0.78f, 0.4f, 1}, 0.65f);
    else if (i % 2 == 0 && !isNear)  // where it would look like a shadow
      color = ThickGrass(lawn);
    ground.Of(Color{std::min(color.r, 1.f), std::min(color.g, 1.f), color.b, 1});
    Disc(x, z, radius, 0.002f * float(i), isNear ? 18 : 7);
    if (isSand && !isOasis) continue;
    ground.Of(flowers[size_t(i) % flowers.size()]);
    for (int flower = 0; flower < 4; ++flower)
      Disc(x + Random(-radius, radius), z + Random(-radius, radius),
           isNear ? Random(0.07f, 0.12f) : Random(0.15f, 0.22f), 0.012f, isNear ? 5 : 4);
  }
}

// What the wind draws into sand: lines side by side, thin at both ends, and light above dark.
void AddSandRipples(Shape& ground, const Area& area, float height, const Color& sand, unsigned seed) {
  constexpr int groups = 5, lines = 3, pieces = 5;
  for (unsigned group = 0; group < groups; ++group) {
    // Group, group + 10 and group + 20 pick separate numbers for x, z and length. With more than
    // ten groups they would overlap.
    const float x = engine::Lerp(area.left, area.right, Noise::Random(seed, group)),
                z = engine::Lerp(area.back, area.front, Noise::Random(seed, group + 10)),
                length = 3.5f + 3 * Noise::Random(seed, group + 20);
    for (int line = 0; line < 2 * lines; ++line) {
      const float light = line % 2 ? 0.88f : 1.08f, row = float(line / 2);
      ground.Of(Color{std::min(sand.r * light, 1.f), sand.g * light, sand.b * light, 1});
      auto At = [&](int piece, float side) {
        // Along runs from -1 to 1, and half falls to 0 at both ends, which makes them pointed.
        // Lines come in pairs, light and dark 0.24 apart, and the pairs follow each other at 0.95.
        const float along = float(piece) / pieces * 2 - 1, half = 0.17f * (1 - along * along),
                    away = 0.95f * row + 0.24f * float(line % 2) + 0.35f * std::sin(along * 3);
        return Vector3{x + along * length / 2 + 0.5f * row, height, z + away + side * half};
      };
      for (int i = 0; i < pieces; ++i)
        FaceToward(ground, {At(i, -1), At(i + 1, -1), At(i + 1, 1), At(i, 1)}, Vector3::Up());
    }
  }
}

// The wind heaps sand up: light on one side of a bent ridge, dark on the other, and lost in the flat around
// it.
void AddDune(Shape& ground, const Vector3& at, float length, float turn, const Color& sand) {
  constexpr int pieces = 7;
  const Color lit = engine::Lerp(sand, {1, 0.93f, 0.76f, 1}, 0.6f),
              shaded = sand * Color{0.8f, 0.66f, 0.6f, 1};
  Shape dune;
  for (const auto& [side, crest] : {std::pair{-1.f, lit}, {1.f, shaded}}) {
    // Away is 0 on the ridge and 1 at the foot. Thick is 0 at both ends, where the sides run
    // together, and the square of along bends the ridge. The dune lies flat, with y = 0
    // throughout: its colours alone make it look high.
    auto At = [&](int piece, float away) {
      const float along = float(piece) / pieces * 2 - 1, thick = 1 - along * along;
      return Vector3{along * length / 2, 0,
                     0.2f * length * along * along + side * away * thick * length * 0.17f};
    };
    for (int i = 0; i < pieces; ++i) {
      dune.Of(sand);
      FaceToward(dune, {At(i, 0), At(i + 1, 0), At(i + 1, 1), At(i, 1)}, Vector3::Up());
      // FaceToward has just added two triangles, which are the last six corners. Those on the
      // ridge get the light or dark colour and the others stay sand, so the shade fades into the
      // ground. They are found by their place, whatever order they were added in. Of is asked for
      // one colour alone, so parts[0] holds them all.
      for (Vertex* corner = &dune.parts[0].corners.back() - 5; corner <= &dune.parts[0].corners.back();
           ++corner)
        for (const int end : {i, i + 1})
          if ((corner->position - At(end, 0)).Length() < 0.01f) corner->color = crest;
    }
  }
  ground.Add(dune, at, turn);
}

// In the desert only gardens are watered.
void AddOases(Shape& ground, const City& city) {
  constexpr float round = 2.6f, height = 0.034f, half = 13, back = 10.4f, front = 10.2f;
  constexpr std::string_view lawn = "#A6CE68";
  for (int i = 0; i < int(city.houses.size()); ++i) {
    // A turned lot has its front at the lower z, so front and back change places.
    const LotPlace at = PlaceOfLot(i);
    const Area garden{at.x - half, at.z - (at.turned ? front : back), at.x + half,
                      at.z + (at.turned ? back : front)};
    // A lawn with round corners: a plate over the whole depth, two at the sides that stop 2.6
    // short of the corners, and a disc for each corner. At 0.034 it lies above the ripples at 0.03
    // and the dunes at 0.032.
    Plate(ground, {garden.left + round, garden.back, garden.right - round, garden.front}, height, lawn);
    for (const float x : {garden.left, garden.right - round})
      Plate(ground, {x, garden.back + round, x + round, garden.front - round}, height, lawn);
    for (const float x : {garden.left + round, garden.right - round})
      for (const float z : {garden.back + round, garden.front - round})
        ground.Of(lawn).Lathe({x, height, z}, std::array<Vector2, 2>{{{round, 0}, {0, 0}}}, 20);
  }
}

// Ripples and dunes around the houses.
void AddSand(Shape& ground, const City& city) {
  // The land's ground has to be a colour that Parse understands, since the result is used
  // unchecked.
  const Color sand = *Color::Parse(LandNamed(city.land).ground);
  for (int i = 0; i < int(city.houses.size()); ++i) {
    const LotPlace at = PlaceOfLot(i);
    AddSandRipples(ground, {at.x - 10, at.z - 15, at.x + 10, at.z + 15}, 0.03f, sand, unsigned(i));
    // Three dunes for each house, mirrored in z for a turned one. X + 20 gives 11, 29 and 22, so
    // each of the three draws a turn of its own.
    for (const auto& [x, z] : {std::pair{-9.f, 10.5f}, {9.5f, -1.f}, {2.f, -11.f}})
      AddDune(ground, {at.x + x, 0.032f, at.z + z * (at.turned ? -1.f : 1.f)},
              9 + 3 * Noise::Random(unsigned(i), 93), 20 + 25 * Noise::Random(unsigned(i), unsigned(x + 20)),
              sand);
  }
}

// Where people meet it is brightest, at any hour.
Prefab SunOnSquare(const Land& land) {
  constexpr Color warm{1, 0.95f, 0.9f, 0.55f};
  constexpr float wide = 22, deep = 11, high = 0.15f;
  const float front = land.plaza == "river" ? 11.f : 5.f;  // which stays blue
  const float middle = land.LandmarkPlace() + 4;           // and a little towards the market
  Prefab sun{.name = "Sun_on_square", .materials = {"art/lamplight"}, .castsShadow = false};
  sun.shape.Of("art/lamplight")
      .PictureQuad({middle - wide, high, front - deep}, {middle + wide, high, front - deep},
                   {middle + wide, high, front + deep}, {middle - wide, high, front + deep});
  // The picture is tinted through its corners, with an opacity of 0.55.
  for (Vertex& corner : sun.shape.parts[0].corners) corner.color = warm;
  return sun;
}

// Behind all windows.
void LightLamps(Prefab& thing) {
  // Materials that would follow from the shape are written out first, since in an empty list there
  // is nothing to replace.
  if (thing.materials.empty()) thing.materials = MaterialsOf(thing.shape);
  std::ranges::replace(thing.materials, std::string(kPlain), std::string("art/palette_evening"));
  if (thing.name == "Lamplight") thing.active = true;
  for (Prefab& part : thing.children) LightLamps(part);
}

Prefab CityMap(const Lists& lists, const City& city) {
  Prefab map{.name = city.key};
  Prefab lots{.name = "Lots"};
  for (int i = 0; i < int(city.houses.size()); ++i) lots.Add(Lot(lists, city, i));
  map.Add(lots);
  map.Add(Landmarks(city));
  // Snow is put on before AddCourses works on the shapes, so it is made from them as they were
  // drawn. AddCourses then gets the landmarks themselves and not their children.
  if (city.snow) CoverWithSnow(map.children.back());
  for (Prefab& landmark : map.children.back().children) AddCourses(landmark.shape);
  // The camera begins along its diagonal: where there is a sea, it is in sight.
  const float deep = LandNamed(city.land).feature == "sea" ? 116.f : 80.f;
  map.AddAnchor("Neighbourhood_Anchor", {{-98, 0, -deep}, {98, 1, deep}});
  // Means the component that AddAnchor has just added, the last one of the last child, and
  // therefore has to follow it directly.
  map.children.back().components.back().erase("isTrigger");
  map.Add({.name = "GoldenHouseLot",
           .at = kGoldenHouse,
           .components = {{{"type", "GoldenHouseSpawner"}, {"LotsGroup", "Lots"}}}});
  Prefab scenery{.name = "Scenery"};
  const Land& land = LandNamed(city.land);
  Shape ground;
  if (land.style == "adobe") {
    // Sand comes first, then its tones, and the lawns after that, so that PaintTones does not
    // change them.
    AddSand(ground, city);
    PaintTones(ground);
    AddOases(ground, city);
  }
  ground.Add(DrawLand(land, unsigned(city.index)));
  scenery.Add({.name = "Land", .shape = ground, .castsShadow = false});
  AddTraffic(scenery, city);
  Prefab summer{.name = "Summer"};  // which the game takes away in winter
  // One crowd for plaza and streets, so that Next knows who already stands at the plaza when it
  // fills the streets. The plaza goes first and has the first choice.
  Crowd crowd;
  AddPlazaLife(scenery, city, crowd);
  AddStreetLife(scenery, summer, city, crowd);
  if (city.snow) scenery.Add(PlazaSnow(city)), scenery.Add(Trails());
  AddSurroundings(scenery, summer, city);
  scenery.Add(SunOnSquare(land));
  if (land.feature == "sea") AddSeaside(scenery, land);
  // Passes over what has a shape of its own, such as the ground, the lamplight and the snow of the
  // plaza. Summer joins the scenery after this loop, because it is gone when snow lies.
  for (Prefab& thing : scenery.children)
    if (city.snow && thing.shape.Empty()) CoverWithSnow(thing);
  summer.Add(Daylight(city));
  scenery.Add(std::move(summer));
  if (city.snow) scenery.Add(WinterLight(city));  // the first sun counts
  map.Add(scenery);
  // Last, as it goes through the whole map and changes just what is already there.
  if (IsEvening(city)) LightLamps(map);
  return map;
}

// A whole house from afar, for lots that events add to a city.
Prefab WholeHouse(const Lists& lists, const Plan& plan) {
  Prefab house{.name = plan.File() + "_LOD_v01", .tag = "Structure"};
  float width = float(plan.Width()), height = storeyHeight * float(plan.Floors());
  // The same box as in Lot, so that a lot added by an event is tapped like the others.
  house.AddBox({{-1, kLawn, -1}, {width + 1, height + 3, houseDepth + 1}});
  house.Add(PriceTag(plan));
  // Without a style and a look, FarObject takes the usual style and look 0.
  for (const FarPiece& piece : kFarPieces) house.Add(FarObject(lists, plan, piece));
  house.Add({.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
  return house;
}

// Tufts and stones, where nobody mows.
void AddDesertGarden(Shape& ground, const Area& area, unsigned seed) {
  constexpr std::array tufts = {"#A9B573", "#BDBB7C", "#93A86B"}, stones = {"#D9C7A6", "#C4AF90", "#CDBBA0"};
  // Every third one is a stone, and i % 9 / 3 gives 0, 1 and 2 for stones 0, 3 and 6. X, z and
  // size are drawn at i, i + 30 and i + 60, which do not overlap as long as there are 30 or fewer.
  for (unsigned i = 0; i < 16; ++i) {
    const bool isStone = i % 3 == 0;
    const float size = (isStone ? 0.22f : 0.4f) + 0.3f * Noise::Random(seed, i + 60);
    const Vector3 at{engine::Lerp(area.left, area.right, Noise::Random(seed, i)), 0,
                     engine::Lerp(area.back, area.front, Noise::Random(seed, i + 30))};
    ground.Of(isStone ? stones[i % 9 / 3] : tufts[i % 3])
        .Lathe(at, std::array<Vector2, 3>{{{size, 0}, {0.8f * size, 0.4f * size}, {0, 0.62f * size}}}, 9);
  }
}

// Around the house that one visits, where nothing else lies.
Shape DrawDunes(std::string_view color) {
  const Color sand = *Color::Parse(color);
  Shape dunes;
  // Seed goes up with each dune, so each draws its own turn between 20 and 50 degrees.
  for (unsigned seed = 0; const auto& [x, z, length] : {std::tuple{21.f, -3.f, 8.f},
                                                        {25.f, 13.f, 9.f},
                                                        {20.f, 15.f, 6.f},
                                                        {-10.f, -21.f, 12.f},
                                                        {5.f, -18.f, 10.f},
                                                        {16.f, -24.f, 13.f},
                                                        {28.f, -17.f, 11.f},
                                                        {30.f, -28.f, 14.f}})
    AddDune(dunes, {x, 0.008f, z}, length, 20 + 30 * Noise::Random(++seed, 95), sand);
  // Area.left + 50 gives the seeds 68, 36 and 60. At 0.01 the ripples lie above the dunes at
  // 0.008.
  for (const Area& area : {Area{18, -8, 32, 16}, {-14, -34, 10, -15}, {10, -34, 36, -15}})
    AddSandRipples(dunes, area, 0.01f, sand, unsigned(area.left + 50));
  return dunes;
}

// In loose groups, so small that the lawn stays calm.
void AddDaisies(Shape& ground, const Area& area, unsigned seed) {
  constexpr std::array<std::string_view, 3> colors = {"#FFFDF6", kMeadowFlowers[0], kMeadowFlowers[1]};
  constexpr unsigned groups = 4, flowers = 5;
  constexpr float wide = 0.9f, height = 0.02f;
  auto Random = [&, number = 0u](float low, float high) mutable {
    return engine::Lerp(low, high, Noise::Random(seed, ++number));
  };
  for (unsigned group = 0; group < groups; ++group) {
    const float x = Random(area.left + wide, area.right - wide),
                z = Random(area.back + wide, area.front - wide);
    // The groups of one area go through the colours in turn, and the seed decides with which they
    // begin.
    ground.Of(colors[(seed + group) % colors.size()]);
    for (unsigned flower = 0; flower < flowers; ++flower) {
      // Within braces the two numbers are drawn from left to right, so x and z keep theirs
      // whatever the compiler.
      const Vector3 at{x + Random(-wide, wide), height, z + Random(-wide, wide)};
      const float radius = Random(0.06f, 0.11f);
      ground.Lathe(at, std::array<Vector2, 2>{{{radius, 0}, {0, 0.02f}}}, 5);
    }
  }
}

// Flowers and fallen leaves across the street, for the same. They are low enough for who stands behind them.
Shape DrawVerge() {
  constexpr std::array leaves = {"#E8A94A", "#DD8650", "#F2C86A", "#8FB455", "#F4B4BE"};
  constexpr float grass = -kPavement - kVerge / 2, street = 2 * kStreetHalf;
  Shape ground;
  for (unsigned i = 0; i < 110; ++i) {  // most of them along the kerbs
    // Way is pushed towards both ends: 0.25 becomes 0.125 and 0.75 becomes 0.875, so few leaves
    // lie in the middle of the road. They keep 0.3 away from either kerb.
    const float way = Noise::Random(i, 71), x = 80 * Noise::Random(i, 72) - 40,
                z = -kPavement - 0.3f -
                    (street - 0.6f) * (way < 0.5f ? 2 * way * way : 1 - 2 * (1 - way) * (1 - way)),
                turn = 6.2832f * Noise::Random(i, 73), size = 0.13f + 0.06f * Noise::Random(i, 74);
    // A leaf is a diamond: along is half its length, and aside stands at right angles to it and is
    // half as long.
    const Vector3 at{x, 0.07f, z}, along{size * std::cos(turn), 0, size * std::sin(turn)},
        aside{-0.5f * along.z, 0, 0.5f * along.x};
    FaceToward(ground.Of(leaves[i % leaves.size()]), {at - along, at + aside, at + along, at - aside},
               Vector3::Up());
  }
  for (unsigned i = 0; i < 6; ++i) {
    const Vector3 at{-28 + 9.5f * float(i) + 1.5f * Noise::Random(i, 76), 0.05f, grass};
    const float side = i % 2 ? 1.f : -1.f;
    AddLavender(ground, ground, at, {1.5f, 0.9f, 0.55f}, i);
    AddGrasses(ground, ground, at + Vector3{side * 2.1f, 0, 0.1f}, 1, i);
    if (i % 3 == 0) AddGrasses(ground, ground, at + Vector3{side * 2.9f, 0, -0.2f}, 0.75f, i + 1);
    if (i % 3 == 1) ground.Add(FlowerBush(i, {0.6f, 0.5f, 0.5f}, true), at - Vector3{side * 2.3f, 0, 0});
    if (i % 3 == 2) ground.Add(Flowers(40 + i, 2.2f, 0.7f), at - Vector3{side * 2.8f, 0, 0});
  }
  for (unsigned seed = 4; float x : {-6.f, 12.f, 29.f}) AddDaisies(ground, {x, 1.5f, x + 10, 10}, ++seed);
  return ground;
}

// What lies beside a neighbour's house, where its lawn would be bare: a way to a pond among shrubs.
Shape DrawSideGarden() {
  constexpr float fence = -11.8f, radius = 2;
  constexpr Vector3 pond{fence + 3.4f, 0, 5.2f};
  Shape ground;
  for (unsigned seed = 20; float z : {-1.f, 6.5f}) ground.Add(Flowers(++seed, 4.6f, 0.5f), {fence, 0, z}, 90);
  // Stepping stones towards the pond. Their z falls from 14.2 to 8.4, and the pond's rim is at
  // 7.2.
  for (unsigned i = 0; i < 5; ++i)
    ground.Of(i % 2 ? "#DAD0BC" : "#CCC1AC")
        .Lathe({pond.x - 0.6f + 0.35f * std::sin(1.1f * float(i)), 0.03f, 14.2f - 1.45f * float(i)},
               std::array<Vector2, 2>{{{0.46f, 0}, {0, 0.02f}}}, 10);
  ground.Of("#558C8F").Lathe(pond, std::array<Vector2, 2>{{{radius, 0.03f}, {0, 0.035f}}}, 20);
  // Lies 0.01 above the first disc of water, as two at the same height would flicker.
  ground.Of("#6FA5A6").Lathe(pond + Vector3{0.2f, 0.01f, 0.2f},
                             std::array<Vector2, 2>{{{0.7f * radius, 0.03f}, {0, 0.035f}}}, 18);
  for (unsigned i = 0; i < 17; ++i) {
    const float angle = 6.2832f * float(i) / 17, size = 0.3f + 0.16f * Noise::Random(i, 33);
    ground.Of(i % 3 ? "#BDB5A4" : "#A9A292")
        .Ball(pond + Vector3{radius * std::cos(angle), 0.05f, radius * std::sin(angle)},
              {size, 0.6f * size, size}, 6);
  }
  for (const auto& [x, z] : {std::pair{-0.9f, -0.6f}, {-0.3f, -1.1f}, {1.1f, 0.5f}})
    ground.Of("#6FA552").Lathe(pond + Vector3{x, 0.06f, z}, std::array<Vector2, 2>{{{0.32f, 0}, {0, 0.01f}}},
                               9);
  for (const auto& [x, z, size] : {std::tuple{-2.6f, -2.2f, 1.1f},
                                   {-0.6f, -3.3f, 1.3f},
                                   {1.6f, -3.1f, 0.9f},
                                   {3.3f, -1.2f, 1.2f},
                                   {3.4f, 1.6f, 0.8f}})
    ground.Add(Bush(unsigned(10 * size), size, "#6CA552"), pond + Vector3{x, 0, z});
  AddDaisies(ground, {fence, 8, -3, 15}, 31);
  return ground;
}

// The same in winter: somebody went down the lawn on a sledge, past the shrubs.
Shape DrawSideSnow() {
  constexpr std::string_view track = "#AFC5E2", wood = "#C9975E";
  Shape ground;
  // Leads from z = -4 at share 0 to z = 13 at share 1 and sways up to 2 to the side. The sledge
  // stands at Way(1), where the track ends.
  auto Way = [](float share) { return Vector3{-10.8f + 2 * std::sin(2.9f * share), 0.03f, 17 * share - 4}; };
  ground.Of(track);
  for (int i = 0; i < 18; ++i)
    for (float side : {-0.32f, 0.32f}) {
      // Aside is level and at right angles to this piece of the track, so both runners stay 0.32
      // from its middle in the bends too.
      const Vector3 from = Way(float(i) / 18), to = Way(float(i + 1) / 18),
                    aside = Vector3::Up().Cross(to - from).Normalized(), middle = aside * side,
                    half = aside * 0.07f;
      FaceToward(ground, {from + middle - half, from + middle + half, to + middle + half, to + middle - half},
                 Vector3::Up());
    }
  Shape sledge;
  for (float x : {-0.32f, 0.32f}) {
    sledge.Of("#D9503F").Beam({x, 0.12f, -0.8f}, {x, 0.12f, 0.7f}, 0.09f, 0.12f);
    sledge.Beam({x, 0.12f, 0.7f}, {x, 0.5f, 1}, 0.09f, 0.1f);
  }
  for (float z : {-0.65f, -0.3f, 0.05f, 0.4f})
    sledge.Of(wood).SoftBox({-0.45f, 0.34f, z}, {0.45f, 0.42f, z + 0.26f}, 0.02f);
  ground.Add(sledge, Way(1), 18, 0.85f);
  // Adding 9 keeps the seed positive, also for the shrub at z = -2, which gets 7.
  for (const auto& [x, z, size] :
       {std::tuple{-11.9f, 6.f, 0.8f}, {-11.6f, 7.3f, 0.6f}, {-11.8f, -2.f, 0.75f}})
    ground.Add(Bush(unsigned(z + 9), size, "#6CA552"), {x, 0, z});
  return ground;
}

// For those who stand in front of the house. In pieces, since whatever is between the house and the eye makes
// way.
void AddDunes(Prefab& scene) {
  // One mesh, turned a step farther for each range until the circle is full. The names Hills0,
  // Hills1 and so on are those that AddOutlooks gives to its ranges.
  for (int i = 0; i < kHillRanges; ++i) {
    Prefab& dunes = scene.Add(Thing("hills_desert", {}, 360.f * float(i) / kHillRanges,
                                    0.85f + 0.3f * Noise::Random(unsigned(i), 34)));
    dunes.name = fmt::format("Hills{}", i);
    dunes.castsShadow = false;
  }
}

constexpr unsigned kHillsInRange = 3, kFirstBehind = 4, kBehind = 3;  // ranges behind the house

// Three hills side by side.
void AddRange(Prefab& scene, const std::string& name, unsigned range, const std::string& hill, float tall = 1,
              float farther = 0) {
  constexpr float apart = 15;  // degrees around the street
  Prefab& hills = scene.Add(name);
  for (unsigned i = range * kHillsInRange; i < (range + 1) * kHillsInRange; ++i) {
    // Three hills 15 degrees apart make a range of 45 degrees. Ranges 4 to 6 so reach from 180 to
    // 315 degrees, where z is negative, which is behind the house. The middle hill of each range
    // stands nearer than the other two.
    const float bearing = apart * (float(i) + 0.5f), angle = engine::Radians(bearing),
                away = farther + (i % kHillsInRange == 1 ? 118.f : 152.f),
                size = 0.88f + 0.3f * Noise::Random(i, 34);
    // With -90 minus its bearing a hill faces the middle, wherever on the circle it stands.
    Prefab& one = hills.Add(Thing(hill, {away * std::cos(angle), 0, away * std::sin(angle)}, -90 - bearing));
    one.scale = {size, size * tall, size};
    one.castsShadow = false;
  }
}

// What one sees behind a house, from the right to the left as seen from the street.
struct Outlook {
  std::string hills;
  float tall;                 // as a share of these hills' own height
  float away;                 // they stand so much farther
  std::vector<float> groves;  // where they stand in a row
  std::vector<Prefab> sights;
};

const std::vector<Outlook>& Outlooks() {
  // Built once and kept, so callers may hold on to the reference. The position in the list is the
  // outlook's number, which appears in the names of its parts, so the order matters.
  static const std::vector<Outlook> outlooks = {
      {"hill_groves",
       0.9f,
       0,
       {-78, -58, -22, 14, 33, 52},
       {Thing("church", {-10, 0, -92}, 12, 0.86f), Thing("church", {-84, 0, -78}, 40, 0.62f)}},
      {"hill_apples", 1, 0, {-70, -20, 22, 44, 63}, {Thing("windmill", {-78, 3, -84}, 35, 0.66f)}},
      {"hill_firs",
       0.85f,
       46,
       {-76, 10, 36, 56},
       {Thing("lake", {-48, 0, -94}, 26), Thing("shore_sails_3", {-17, 0, -84}, 30),
        Thing("shore_sails_0", {-76, 0, -72}, 200)}},
      {"hill_wheat",
       0.62f,
       0,
       {-62, -20, 20, 48, 66},
       {Thing("windmill", {-15, 0, -96}, 12, 0.8f), Thing("windmill", {-82, 0, -86}, 45, 0.66f)}},
      {"hill_vines",
       1.05f,
       0,
       {-66, -22, 24, 56},
       {Thing("villa", {-18, 6, -116}, 14, 0.66f), Thing("villa", {-88, 6, -92}, 40, 0.56f)}}};
  return outlooks;
}

void AddOutlooks(Prefab& scene, float middle) {
  // Ranges that are not behind the house are the same for all outlooks. They are added once, and
  // their names have no ending.
  for (unsigned range = 0; range < kHillRanges; ++range)
    if (range < kFirstBehind || range >= kFirstBehind + kBehind)
      AddRange(scene, fmt::format("Hills{}", range), range, "hill_groves");
  for (size_t number = 0; number < Outlooks().size(); ++number) {
    const Outlook& outlook = Outlooks()[number];
    // All outlooks go into the one scene and are told apart by the ending of their names. Several
    // digits, as in Neighbours_Outlook0134, mean that a part belongs to several outlooks.
    const std::string name = fmt::format("_Outlook{}", number);
    for (unsigned range = kFirstBehind; range < kFirstBehind + kBehind; ++range)
      AddRange(scene, "Hills" + name, range, outlook.hills, outlook.tall, outlook.away);
    Prefab sights{.name = "Sights" + name, .children = outlook.sights}, woods{.name = "Woods" + name};
    for (size_t i = 0; i < outlook.groves.size(); ++i)
      woods.Add(
          Thing(fmt::format("grove_{}", (i + number) % kGroveKinds), {middle + outlook.groves[i], 0, -50}));
    for (Prefab* part : {&sights, &woods}) {
      for (Prefab& thing : part->children) thing.castsShadow = false;
      scene.Add(std::move(*part));
    }
  }
}

// Red rocks between dunes.
void AddDesertOutlooks(Prefab& scene) {
  AddDunes(scene);
  // Outlooks 0 and 3 share this view, 1 and 4 the next, and 2 has its own, so the desert serves
  // the same five numbers as Outlooks().
  scene.Add("Sights_Outlook03").Add(Thing("mesa", {-22, 0, -108}, 14, 0.8f)).castsShadow = false;
  scene.Add("Sights_Outlook14").Add(Thing("mesa", {-82, 0, -86}, 220, 0.9f)).castsShadow = false;
  Prefab& both = scene.Add("Sights_Outlook2");
  for (float side : {-1.f, 1.f})
    both.Add(Thing("mesa", {-50 + 36 * side, 0, -92 - 10 * side}, 90 * side, 0.74f)).castsShadow = false;
}

// For those who look into rooms: instead of the street a hedge on each side, and a few tree tops.
void AddBackdrop(Prefab& scene, const Land& land, float middle) {
  constexpr float away = 15.6f, length = 14.4f;
  // The same row four times around the middle of the house, turned by 90 degrees each, so that the
  // four enclose it. Each has its own name, Inside0 to Inside3.
  for (int side = 0; side < 4; ++side) {
    Prefab row{
        .name = fmt::format("Inside{}", side), .at = {middle, 0, houseDepth / 2}, .turn = 90.f * float(side)};
    for (float along : {-length, 0.f, length}) row.Add(Thing("leafy_hedge", {along, -0.5f, away + 1.4f}));
    for (unsigned i = 0; i < 4; ++i) {
      // Runs from 0 to 15 over the four sides, so no two trees draw the same numbers.
      const unsigned seed = unsigned(side) * 4 + i;
      row.Add(
          Thing(fmt::format("tree_{}_{}", land.trees[seed % land.trees.size()], kNearTree),
                {-14 + 9 * float(i) + 4 * Noise::Random(seed, 61), 0, away + 0.8f * Noise::Random(seed, 62)},
                float(seed) * 50, 0.42f + 0.2f * Noise::Random(seed, 63)));
    }
    scene.Add(std::move(row));
  }
}

// Around the house that one works on: its street, and neighbours on all sides but behind.
void AddGardens(Prefab& scene, const City& city, const std::vector<float>& lots, float middle) {
  const Land& land = LandNamed(city.land);
  // If the ground's colour cannot be parsed, a default one is used here, unlike in AddSand.
  const Color lawn = Color::Parse(land.ground).value_or(Color{}) * Color{0.97f, 0.99f, 0.95f, 1};
  Shape ground;
  // A lane behind the gardens, and a pond beyond it.
  for (const auto& [size, color, high] :
       {std::tuple{7.f, kSand, 0.02f}, {6.f, "#A8DCE6", 0.025f}, {5.f, "#7CC3DB", 0.03f}})
    ground.Of(color).Lathe({middle + 21, high, -24}, std::array<Vector2, 2>{{{size, 0}, {0, 0}}}, 20);
  ground.Add(DrawParkWay());
  // The wider plate shows as a border of 0.3 along both sides of the lane, as the narrower one
  // lies 0.005 above it.
  Plate(ground, {-200, -12.6f, 200, -9.4f}, 0.03f, "#CDBE9E");
  Plate(ground, {-200, -12.3f, 200, -9.7f}, 0.035f, land.paving);
  const bool isSand = lawn.r > lawn.g;
  for (float x : lots)
    if (isSand)
      AddDesertGarden(ground, {middle + x - 11, kLotBack, middle + x + 11, kLotFront - 1}, unsigned(x + 100));
  for (unsigned seed = unsigned(city.index) * 20; float x : {-28.f, 28.f})
    for (float z : {-1.f, 6.f, 12.5f})
      AddMeadow(ground, {middle + x - 3.2f, z - 3.2f, middle + x + 3.2f, z + 3.2f}, 0.0145f, lawn, ++seed,
                true);
  TopFirst(ground);
  scene.Add({.name = "Gardens", .shape = ground, .castsShadow = false});
  Prefab& lawnInside = scene.Add({.name = "Inside_lawn", .at = {middle, 0, 0}});
  // A holder with the seasons below it: Summer, and where snow falls also Snow, which starts
  // inactive. Beds and ground below follow the same pattern with the same two names.
  lawnInside.Add(Thing("lawn_" + land.name, {})).name = "Summer";
  if (city.snow) {
    Prefab& snow = lawnInside.Add(Thing("room_snow", {}));
    snow.name = "Snow", snow.active = false;
  }
  for (Prefab& season : lawnInside.children) {
    season.castsShadow = false;
    season.materials = {"art/ceiling"};  // its light is painted: no wall throws a shadow there
  }
  Prefab& beds = scene.Add({.name = "Inside_beds", .at = {middle, 0, 0}});
  beds.Add(Thing("flower_beds", {})).name = "Summer";
  if (city.snow) {
    Prefab& snow = beds.Add(Thing("winter_beds", {}));
    snow.name = "Snow", snow.active = false;
  }
  for (Prefab& season : beds.children) season.castsShadow = false;
  for (int number = city.index; float x : lots) {
    ++number;
    scene.Add(Thing("fence_" + StyleNamed(land.style).fence, {middle + x, 0, kLotBack - 0.3f}));
    // On the side away from the house in the middle: to the left for a negative x, otherwise to
    // the right.
    scene.Add(Thing(HedgeOf(land), {middle + x + (x < 0 ? -1.f : 1.f) * (kLotHalfWidth + 0.9f), 0, 3}, 90));
    scene.Add(InSeason(
        city, Thing(fmt::format("backyard_{}", BackyardOf(city, number)), {middle + x + 4, 0, -3.4f})));
    for (float side : {-5.f, 5.f})
      scene.Add(
          InSeason(city, Thing(fmt::format("flowerbed_{}", number % 4), {middle + x + side, 0, 14.4f})));
  }
  scene.Add(Thing("story_5", {middle + 5.2f, 0, -19}, 160));
  for (float x : {-16.f, 2.f, 30.f}) scene.Add(Thing("bench", {middle + x, 0, -13.4f}));
}

Prefab Street(const City& city) {
  const Land& land = LandNamed(city.land);
  constexpr float middle = 6, street = kStreetZ - 26;  // as far in front as on the map
  // The reverse of the shift in Lot. There a house is set onto the ground of the map, while here
  // the ground is brought to a house that stands at its own height.
  Prefab scene{.name = "street_" + city.key, .at = {0, kLawn - 0.04f, 0}};
  const bool isSand = land.name == "desert";
  const std::string field = isSand ? "desert" : "meadows";
  Prefab& ground = scene.Add("Ground");
  ground.Add(Thing(field, {})).name = "Summer";
  if (city.snow) {
    Prefab& snow = ground.Add(Thing("snow_field", {}));
    snow.name = "Snow", snow.active = false;
  }
  for (Prefab& season : ground.children) season.castsShadow = false;
  if (!isSand) {
    Prefab& tufts = scene.Add("Tufts").Add(Thing("tufts", {}));
    tufts.name = "Summer", tufts.castsShadow = false;
  }
  if (city.snow) {
    Prefab& drifts = scene.Add("Drifts").Add(Thing("snow_drifts", {}));
    drifts.name = "Snow", drifts.active = false, drifts.castsShadow = false;
    drifts.Add({.name = "Flakes", .at = {middle, 15, 8}, .components = {Flakes()}});
  }
  Shape road;
  constexpr float edge = kStreetHalf + kPavement;
  // The pavement runs beneath the whole road and shows on both sides of it, as the road lies 0.01
  // higher.
  Plate(road, {-300, street - edge, 300, street + edge}, 0.02f, "#F1DDCA");
  Plate(road, {-300, street - kStreetHalf, 300, street + kStreetHalf}, 0.03f, kStreetStone);
  TopFirst(road);
  scene.Add({.name = "Road", .shape = road, .castsShadow = false});
  scene.Add(Thing("kerbs_" + field, {})).castsShadow = false;
  AddBackdrop(scene, land, middle);
  AddGardens(scene, city, {-56, -28, 28, 56}, middle);
  isSand ? AddDesertOutlooks(scene) : AddOutlooks(scene, middle);
  int number = 0;
  // Four houses in the same row, without 0, where the visited house stands, and then three across
  // the street. Number counts on through both groups, so across begins at 4.
  for (float x : {-56.f, -28.f, 28.f, 56.f, -28.f, 0.f, 28.f}) {
    const bool across = number >= 4;
    // Across the street z is mirrored at the middle of the road: houseDepth / 2 becomes 2 * street
    // - houseDepth / 2, and the turn of 180 degrees lets the house look back.
    Prefab& neighbour = scene.Add(Dwelling(
        "home", city, (number + city.index) % kHomes,
        {middle + x, 0.02f, across ? 2 * street - houseDepth / 2 : houseDepth / 2}, across ? 180.f : 0.f));
    neighbour.name = fmt::format("Neighbour{}", number++);
    if (city.snow) neighbour.Add(Snow("art/snow_" + neighbour.mesh.substr(4)));
    // In the index of the trees 4 * z + 24 comes to 5, 16 and 41. Without the 24 it would be
    // negative for the first two.
    if (!across)  // before the wall that one sees from the house
      for (const auto& [z, size] : {std::pair{-4.6f, 0.62f}, {-1.8f, 0.5f}, {4.4f, 0.42f}})
        neighbour.Add(
            Thing(fmt::format("tree_{}_{}", land.trees[size_t(4 * z + 24) % land.trees.size()], kRoundTree),
                  {9.3f, 0, z}, 50 * z, size));
  }
  Prefab& homes =
      scene.Add(isSand ? "Neighbours" : "Neighbours_Outlook0134");  // beyond the meadows, but no lake
  for (int kind = city.index; float x : {-66.f, -40.f, -10.f, 16.f, 54.f}) {
    const float z = -56 - 14 * Noise::Random(unsigned(++kind), 6);
    homes.Add(Dwelling("neighbour", city, kind % kFarHomes, {x, 0, z}, 0.7f * x)).castsShadow = false;
  }
  // Where i % 3 is 0 stands the tall tree, 0.4 from the grove's point and with size 1.2. The other
  // two stand 2.6 away and are smaller.
  for (size_t i = 0; i < 3 * kGroves.size(); ++i) {  // a tall one, and two beside it
    const size_t grove = i / 3;
    const float turn = 2.1f * float(i) + float(grove), away = i % 3 ? 2.6f : 0.4f;
    scene.Add(Thing(fmt::format("tree_{}_{}", land.trees[(grove + i % 2) % land.trees.size()], kRoundTree),
                    {kGroves[grove].x + away * std::cos(turn), 0, kGroves[grove].y + away * std::sin(turn)},
                    float(i * 40), i % 3 ? 0.72f + 0.1f * float(i % 2) : 1.2f));
  }
  // Ten trees beyond the houses across the street, 16.2 apart but for a shift of up to 3.
  for (int i = 0; i < 30; i += 3) {
    const float x = -78 + 5.4f * float(i) + 3 * Noise::Random(unsigned(i), 1),
                z = 2 * street + 10 + 10 * Noise::Random(unsigned(i), 3);
    scene.Add(Thing(fmt::format("tree_{}_{}", land.trees[size_t(i) % land.trees.size()], kRoundTree),
                    {x, 0, z}, float(i * 40), 0.9f + 0.4f * Noise::Random(unsigned(i), 4)));
  }
  for (float x : {-46.f, -6.f, 34.f})  // none before a front door
    for (float side : {-1.f, 1.f}) {
      Prefab& lamp = scene.Add(Thing("lamp", {x, 0.02f, street + side * (kStreetHalf + 0.5f)}));
      // Here each lamp has an inactive light of its own, with one pool on the ground and one
      // upright at the height of the bulb, while AddLamps puts those of a map into one shape.
      Prefab& light = lamp.Add(Prefab{.name = "Lamplight", .active = false, .castsShadow = false});
      PoolOnGround(light.shape, {0, 0.06f, 0}, 4.5f, 4.5f);
      PoolOnWall(light.shape, {0, 3.3f, -0.2f}, 1.7f, 1.7f);
    }
  for (int i = 0; i < 13; ++i) {  // behind the pavement across it, between the drives
    const float x = -78 + 14 * float(i), z = street + edge + 1.6f;
    // X goes in steps of 14, so odd i give -64, -36, -8, 20 and so on. The test leaves out -8 and
    // 20, which are opposite the house.
    if (i % 2 && std::abs(x) > 25)  // low in front of a house it would stand in its pictures
      scene.Add(Thing(HedgeOf(land), {middle + x, 0, z}, 0, 0.62f));
    if (std::abs(x) > 32)  // or their tops would stand before the garden
      scene.Add(Thing(fmt::format("tree_{}_{}", land.trees[size_t(i) % land.trees.size()], kRoundTree),
                      {middle + x + (i % 2 ? 6.2f : -1.5f), 0, z + 0.6f}, float(i * 70), 0.72f));
  }
  // The side garden has to stay last in this list: the snow below is added to
  // scene.children.back() and so becomes its counterpart for winter.
  for (const auto& [flowers, at] :
       {std::pair{"verge", Vector3{middle, 0, street + edge}}, {"side_garden", {middle + 28, 0, 0}}})
    scene.Add({.name = flowers, .at = at}).Add(Thing(flowers, {})).name = "Summer";
  if (city.snow) {
    Prefab& played = scene.children.back().Add(Thing("side_snow", {}));
    played.name = "Snow", played.active = false;
  }
  // Counts on from the city's number, which gives four different people as long as kResting holds
  // four or more.
  for (size_t number = size_t(city.index); float x : {-44.f, -27.f, 29.f, 46.f}) {  // across the street
    scene.Add(Resting(kResting[++number % kResting.size()], {middle + x, 0.02f, street + kStreetHalf + 0.6f},
                      x < 0 ? 130.f : 230.f, 0.95f));
    Dress(scene.children.back(), city);
  }
  scene.Add(Car("car_2", {-14, 0.03f, street - 1.6f}, 270));
  scene.Add(Car("car_5", {54, 0.03f, street + 0.1f}, 90));
  // Homes along the street have their snow already and are passed over. What this still reaches
  // are meshes deeper down, such as the neighbours beyond the meadows.
  for (Prefab& thing : scene.children)
    if (city.snow && thing.shape.Empty()) CoverWithSnow(thing);
  return scene;
}

void AddCities(const Lists& lists, Recipes& recipes) {
  for (const City& city : lists.cities) {
    // The function keeps a reference to city, and others below one to lists, so lists has to
    // outlive the recipes.
    recipes.push_back(
        {.name = "resources/prefabs/street_" + city.key,
         .version = "street 143",
         .settings = city.land + city.homes,
         .make = [&city](const Made&) { return WritePrefab(Street(city), "resources/prefabs", kArt); }});
  }
  for (const Land& land : Lands()) {
    recipes.push_back({.name = fmt::format("{}/lawn_{}", kArt, land.name),
                       .version = "lawn 37",
                       .make = [&land](const Made&) {
                         return MadeFiles{WriteMesh(DrawRoomLawn(land), kArt, "lawn_" + land.name)};
                       }});
  }
  recipes.push_back(
      {.name = fmt::format("{}/outlooks", kArt), .version = "outlooks 7", .make = [](const Made&) {
         // The names written here have to match those that AddOutlooks and Outlooks() ask for: the
         // groves by number, the hills and the sights by name.
         MadeFiles files;
         for (size_t kind = 0; kind < kGroveKinds; ++kind)
           files.push_back(WriteMesh(DrawGrove(kind), kArt, fmt::format("grove_{}", kind)));
         for (const auto& [name, crop] : {std::pair{"groves", Crop::Groves},
                                          {"apples", Crop::Apples},
                                          {"vines", Crop::Vines},
                                          {"wheat", Crop::Wheat},
                                          {"firs", Crop::Firs}})
           files.push_back(WriteMesh(DrawHill(crop), kArt, fmt::format("hill_{}", name)));
         for (const auto& [name, draw] : {std::pair{"church", &DrawChurch},
                                          {"windmill", &DrawWindmill},
                                          {"villa", &DrawVilla},
                                          {"lake", &DrawLake},
                                          {"mesa", &DrawMesa}})
           files.push_back(WriteMesh(draw(), kArt, name));
         return files;
       }});
  recipes.push_back(
      {.name = fmt::format("{}/side_garden", kArt), .version = "side garden 18", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawSideGarden(), kArt, "side_garden")};
       }});
  recipes.push_back(
      {.name = fmt::format("{}/side_snow", kArt), .version = "side snow 13", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawSideSnow(), kArt, "side_snow")};
       }});
  // Street picks one of these two names for its ground and puts "kerbs_" before it for the kerbs.
  for (const auto& [name, color] : {std::pair{"meadows", std::string(kFreshGrass)}, {"desert", "#FCD2A2"}})
    recipes.push_back(
        {.name = fmt::format("{}/{}", kArt, name), .version = "meadows 31", .make = [=](const Made&) {
           // Name is a plain pointer to characters, so it is compared as a string_view; a bare ==
           // would compare addresses.
           const bool isSand = name == std::string_view("desert");
           MadeFiles files{WriteMesh(DrawMeadows(color, isSand ? DrawDunes(color) : Shape()), kArt, name),
                           WriteMesh(DrawKerbs(color), kArt, fmt::format("kerbs_{}", name))};
           // AddDunes refers to this mesh, and it is called for sandy land alone.
           if (isSand) files.push_back(WriteMesh(DrawHills("#E29C78"), kArt, "hills_desert"));
           return files;
         }});
  recipes.push_back({.name = fmt::format("{}/tufts", kArt), .version = "tufts 12", .make = [](const Made&) {
                       return MadeFiles{WriteMesh(DrawTufts(), kArt, "tufts")};
                     }});
  recipes.push_back(
      {.name = fmt::format("{}/snow_drifts", kArt), .version = "drifts 9", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawSnowDrifts(), kArt, "snow_drifts")};
       }});
  recipes.push_back({.name = fmt::format("{}/verge", kArt), .version = "verge 19", .make = [](const Made&) {
                       return MadeFiles{WriteMesh(DrawVerge(), kArt, "verge")};
                     }});
  recipes.push_back(
      {.name = fmt::format("{}/flower_beds", kArt), .version = "beds 55", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawBorders(), kArt, "flower_beds")};
       }});
  recipes.push_back(
      {.name = fmt::format("{}/winter_beds", kArt), .version = "winter beds 17", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawWinterBorders(), kArt, "winter_beds")};
       }});
  recipes.push_back(
      {.name = fmt::format("{}/snow_field", kArt), .version = "snow field 8", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawSnowField(), kArt, "snow_field")};
       }});
  recipes.push_back(
      {.name = fmt::format("{}/room_snow", kArt), .version = "room snow 17", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawRoomSnow(), kArt, "room_snow")};
       }});
  recipes.push_back(
      {.name = fmt::format("{}/leafy_hedge", kArt), .version = "leafy hedge 14", .make = [](const Made&) {
         return MadeFiles{WriteMesh(DrawRoomHedge(), kArt, "leafy_hedge")};
       }});
  AddFarMaterials(recipes);
  AddHomeMaterials(recipes);
  for (const Plan& plan : lists.plans) {
    recipes.push_back({.name = fmt::format("{}/far_{}", kArt, plan.Code()),
                       .version = "far house 114",
                       .settings = plan.style,
                       .sources = {engine::SourceFile("content/lists/plans/" + plan.File() + ".txt")},
                       .make = [&lists, &plan](const Made&) { return MakeFarHouse(lists, plan); }});
  }
  recipes.push_back({.name = "houselod", .version = "whole house 24", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (const Plan& plan : lists.plans) {
                         for (auto& file : WritePrefab(WholeHouse(lists, plan), "houselod"))
                           files.push_back(std::move(file));
                       }
                       return files;
                     }});
  // Several cities may share one way of building. Collecting these first lets a home get its snow
  // as soon as one city that uses it has snow.
  std::set<std::string> snowy;  // homes where snow falls
  for (const City& city : lists.cities)
    if (city.snow) snowy.insert(city.homes);
  for (const std::string& name : SceneryNames()) {
    const bool isHome = name.starts_with("home_") || name.starts_with("neighbour_");
    const std::string version = isHome                           ? "home 9"
                                : name.starts_with("outskirts_") ? "outskirts"
                                                                 : "scenery 162";
    recipes.push_back(
        {.name = fmt::format("{}/{}", kArt, name), .version = version, .make = [name](const Made&) {
           return MadeFiles{WriteMesh(DrawScenery(name), kArt, name)};
         }});
    // Cuts the middle out of a name: for home_wood_3 kind is 5 and the last underscore is at 9, so
    // four letters remain, which is wood. Searching for the second underscore from the end lets
    // the middle contain one itself.
    const size_t kind = name.find('_') + 1;
    // Skips the snow alone; the recipe for the mesh itself has been added above.
    if (isHome && !snowy.contains(name.substr(kind, name.rfind('_') - kind))) continue;
    if (IsUnderSnow(name))
      recipes.push_back({.name = fmt::format("{}/snow_{}", kArt, name),
                         .version = version + " snow 77",
                         .make = [name](const Made&) {
                           return MadeFiles{WriteMesh(SnowOnScenery(name), kArt, "snow_" + name)};
                         }});
  }
  for (const City& city : lists.cities) {
    recipes.push_back(
        {.name = fmt::format("{}/{}", kBundle, city.key),
         .version = "city 289",
         .settings = Json(city.houses).dump() + Json(city.landmarks).dump() + city.land + city.homes,
         .make = [&lists, &city](const Made&) { return WritePrefab(CityMap(lists, city), kBundle); }});
  }
}

// Hands AddCities over when the program's static objects are made.
const RecipeBook cities{AddCities};

}  // namespace
}  // namespace content
