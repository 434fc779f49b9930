// What rooms are built from: floor tiles, walls with their windows and doorways, and doors.
#include <fmt/format.h>

#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/Textures.h"

namespace content {
namespace {

constexpr std::string_view kGhost = "art/ghost";  // its material
constexpr float kThick = 0.1f;                    // half a wall
constexpr float kLowWall = 0.6f;

Prefab Drawn(std::string name, const Shape& shape, std::string_view layer, std::string_view material = {}) {
  Prefab object{.name = std::move(name), .layer = std::string(layer), .shape = shape};
  if (!material.empty()) object.materials = {std::string(material)};
  return object;
}

// ---- floors

struct Hole {
  float left, right, back, front;
};

// The boards, with an opening above a stair.
Shape Floor(float width, float depth, std::string_view material, std::optional<Hole> hole) {
  Shape floor;
  floor.Of(material);
  auto Part = [&](float left, float right, float back, float front) {
    if (right - left < 0.01f || front - back < 0.01f) return;
    FaceToward(floor, {{left, 0, back}, {left, 0, front}, {right, 0, front}, {right, 0, back}},
               Vector3::Up());
  };
  float x = width / 2, z = depth / 2;
  if (!hole) {
    Part(-x, x, -z, z);
    return floor;
  }
  Part(-x, hole->left, -z, z);
  Part(hole->right, x, -z, z);
  Part(hole->left, hole->right, -z, hole->back);
  Part(hole->left, hole->right, hole->front, z);
  return floor;
}

Shape Foundation(float width, float depth) {
  Shape foundation;
  foundation.Of("#A39A8E").Box({-width / 2, -0.45f, -depth / 2}, {width / 2, -0.02f, depth / 2});
  return foundation;
}

constexpr Hole kStairHole{0.05f, 1.4f, -2.75f, 0.55f};

Shape Stairs() {
  constexpr int steps = 14;
  Shape stairs;
  for (int i = 0; i < steps; ++i) {
    float rise = storeyHeight / steps, run = 0.24f, z = 0.6f - run * float(i), y = rise * float(i + 1);
    stairs.Of("#F7F1E6").Box({kStairHole.left + 0.1f, 0, z - run}, {kStairHole.right - 0.1f, y - 0.05f, z});
    stairs.Of("#B98152").Box({kStairHole.left + 0.05f, y - 0.05f, z - run},
                             {kStairHole.right - 0.05f, y, z + 0.03f});
  }
  stairs.Of("#B98152").Beam({kStairHole.left + 0.08f, 1.05f, 0.6f}, {kStairHole.left + 0.08f, 3.9f, -2.7f},
                            0.07f, 0.07f);
  for (int i = 0; i < steps; i += 2) {
    float share = float(i) / steps, z = 0.5f - 3.3f * share, low = storeyHeight * share;
    stairs.Of("#F7F1E6").Box({kStairHole.left + 0.06f, low, z - 0.02f},
                             {kStairHole.left + 0.1f, low + 1.05f, z + 0.02f});
  }
  return stairs;
}

Prefab Tile(const std::string& name, float width, float depth, const std::string& material) {
  bool stair = name.ends_with("Stair"), open = name.ends_with("Open");
  std::optional<Hole> hole = open ? std::optional(kStairHole) : std::nullopt;
  Prefab tile{.name = name, .tag = "Marker", .layer = "Floor"};
  tile.components.push_back({{"type", "FloorTypeID"}, {"id", name}});
  tile.AddBox({{-width / 2, -0.1f, -depth / 2}, {width / 2, 0, depth / 2}});
  Prefab top = Drawn("Floor_Top", Floor(width, depth, "floor", hole), "Floor", material);
  top.Add(Drawn("Floor_Foundation", Foundation(width, depth), "Floor"));
  tile.Add(top);
  Prefab ghost = Drawn("ghost", Floor(width, depth, kGhost, hole), "Floor", kGhost);
  ghost.active = false;
  Shape below;
  below.Of(kGhost).Box({-width / 2, -0.45f, -depth / 2}, {width / 2, -0.02f, depth / 2});
  ghost.Add(Drawn("Floor_Foundation", below, "Floor", kGhost));
  tile.Add(ghost);
  if (stair) tile.Add(Drawn("Stairs", Stairs(), "Floor"));
  if (open) {
    Shape rail;
    Railing(rail, {kStairHole.left, 0, kStairHole.back}, {kStairHole.left, 0, kStairHole.front}, "#F7F1E6",
            false);
    Railing(rail, {kStairHole.left, 0, kStairHole.front}, {kStairHole.right, 0, kStairHole.front}, "#F7F1E6",
            false);
    tile.Add(Drawn("Railing", rail, "Floor"));
  }
  return tile;
}

// ---- walls

struct Side {
  const char* name;
  float turn;
};
constexpr std::array<Side, 4> kSides = {{{"north", 0}, {"east", 90}, {"south", 180}, {"west", 270}}};

// One long face, looking towards +z, with a doorway when the wall has one.
Shape LongFace(int length, float height, bool door, std::string_view material) {
  Shape face;
  face.Of(material);
  float half = float(length) / 2 + kThick, way = kDoorWidth / 2;
  auto Part = [&](float left, float right, float low, float high) {
    if (high > low)
      face.Quad({left, low, kThick}, {left, high, kThick}, {right, high, kThick}, {right, low, kThick});
  };
  if (!door) {
    Part(-half, half, 0, height);
    return face;
  }
  Part(-half, -way, 0, height);
  Part(way, half, 0, height);
  Part(-way, way, kDoorHeight, height);
  return face;
}

Shape EndFace(int length, float height, std::string_view material) {
  Shape face;
  float end = float(length) / 2 + kThick;
  face.Of(material);
  face.Quad({-kThick, 0, end}, {-kThick, height, end}, {kThick, height, end}, {kThick, 0, end});
  return face;
}

// Skirting boards, the cap that shows when one looks in from above, frames of doors and windows.
Shape Woodwork(const WallPiece& wall, float height) {
  Shape wood;
  float half = float(wall.length) / 2 + kThick, way = kDoorWidth / 2;
  bool door = wall.kind == WallPiece::Kind::Door;
  wood.Of("#E9DFCF");
  if (door && height < kDoorHeight) {
    wood.Box({-half, height - 0.01f, -kThick}, {-way, height + 0.02f, kThick});
    wood.Box({way, height - 0.01f, -kThick}, {half, height + 0.02f, kThick});
  } else {
    wood.Box({-half, height - 0.01f, -kThick}, {half, height + 0.02f, kThick});
  }
  wood.Of(kTrim);
  constexpr float deep = kThick + 0.025f, skirting = 0.14f;
  if (door) {
    wood.Box({-half + 0.2f, 0, -deep}, {-way, skirting, deep});
    wood.Box({way, 0, -deep}, {half - 0.2f, skirting, deep});
    float top = std::min(height, kDoorHeight);
    for (float side : {-1.f, 1.f}) {
      float edge = side * way, out = side * (way + 0.11f);
      wood.Box({std::min(edge, out), 0, -deep - 0.01f}, {std::max(edge, out), top, deep + 0.01f});
    }
    if (height > kDoorHeight)
      wood.Box({-way - 0.14f, kDoorHeight, -deep - 0.02f}, {way + 0.14f, kDoorHeight + 0.12f, deep + 0.02f});
  } else {
    wood.Box({-half + 0.2f, 0, -deep}, {half - 0.2f, skirting, deep});
  }
  if (wall.kind != WallPiece::Kind::Window || height < 2) return wood;
  for (const Opening& opening : WindowsIn(wall.length)) {
    Shape window;
    Window(window, opening, kTrim, false);
    wood.Add(window, {-opening.at, 0, kThick}, 0);
    wood.Add(window, {-opening.at, 0, -kThick}, 180);
  }
  return wood;
}

Prefab WallGroup(const WallPiece& wall, const std::string& name, float height, bool shown) {
  Prefab group{.name = name, .layer = "Wall"};
  bool door = wall.kind == WallPiece::Kind::Door;
  for (const Side& side : kSides) {
    bool isLong = int(side.turn) % 180 == 0;
    Prefab face =
        Drawn(side.name,
              isLong ? LongFace(wall.length, height, door, "wall") : EndFace(wall.length, height, "wall"),
              "Wall", "PAM02L1_c0");
    face.turn = side.turn;
    if (isLong) {
      Shape dirt;
      float half = float(wall.length) / 2 - 0.1f, low = door ? kDoorHeight + 0.15f : 0.15f,
            high = std::min(height, storeyHeight) - 0.05f;
      if (high > low) {
        dirt.Of("wall_dirt");
        dirt.Quad({-half, low, kThick + 0.012f}, {-half, high, kThick + 0.012f},
                  {half, high, kThick + 0.012f}, {half, low, kThick + 0.012f});
        Prefab stains = Drawn("Wall_Dirt", dirt, "Wall", "art/wall_dirt");
        stains.castsShadow = false;
        face.Add(stains);
      }
    }
    group.Add(face);
  }
  group.Add(Drawn("Woodwork", Woodwork(wall, height), "Wall"));
  if (!shown) {
    for (Prefab& child : group.children) {
      child.hidden = true;
      for (Prefab& dirt : child.children) dirt.hidden = true;
    }
  }
  return group;
}

Shape Extension(int length, std::string_view material) {
  Shape below;
  float half = float(length) / 2 + kThick;
  below.Of(material).Box({-half, -0.45f, -kThick}, {half, 0, kThick});
  return below;
}

Prefab Wall(const WallPiece& piece) {
  Prefab wall{.name = piece.Object(), .tag = "Wall", .layer = "Wall"};
  Json full = Json::array(), half = Json::array(), ghostFull = Json::array(), ghostHalf = Json::array();
  Prefab ghost{.name = "ghost", .layer = "Wall", .active = false};
  Prefab ghosts{.name = "Full", .layer = "Wall"}, lowGhosts{.name = "Half", .layer = "Wall"};
  for (size_t i = 0; i < kSides.size(); ++i) {
    full.push_back(fmt::format("Full/{}", kSides[i].name));
    half.push_back(fmt::format("Half/{}", kSides[i].name));
    bool isLong = i % 2 == 0;
    for (bool low : {false, true}) {
      float height = low ? kLowWall : storeyHeight;
      std::string name = fmt::format("side{}{}", i, low ? " 1" : "");
      Prefab face = Drawn(name,
                          isLong ? LongFace(piece.length, height, piece.kind == WallPiece::Kind::Door, kGhost)
                                 : EndFace(piece.length, height, kGhost),
                          "Wall", kGhost);
      face.turn = kSides[i].turn;
      (low ? lowGhosts : ghosts).Add(face);
      (low ? ghostHalf : ghostFull).push_back(fmt::format("ghost/{}/{}", low ? "Half" : "Full", name));
    }
  }
  wall.components.push_back({{"type", "Wall"},
                             {"wallpaper", full},
                             {"wallpaperHalf", half},
                             {"ghostWall", ghostFull},
                             {"ghostWallHalf", ghostHalf}});
  float end = float(piece.length) / 2;
  wall.AddBox({{-end, 0, -kThick}, {end, storeyHeight, kThick}});
  wall.Add(WallGroup(piece, "Full", storeyHeight, true));
  wall.Add(WallGroup(piece, "Half", kLowWall, false));
  wall.Add(Drawn("extension", Extension(piece.length, "#A39A8E"), "Wall"));
  ghost.Add(ghosts);
  ghost.Add(lowGhosts);
  ghost.Add(Drawn("extension", Extension(piece.length, kGhost), "Wall", kGhost));
  wall.Add(ghost);
  return wall;
}

// Water marks below the ceiling, cracks and bare patches, on a clear ground.
engine::Image DrawDirt() {
  Surface surface{.size = 256, .rough = 0.1f, .cloud = 0.3f, .worn = 1, .seed = 21};
  engine::Image image = DrawSurface(surface);
  for (size_t i = 0; i < image.pixels.size(); i += 4) {
    uint8_t* pixel = &image.pixels[i];
    int dark = std::clamp(215 - pixel[2], 0, 150);
    pixel[3] = uint8_t(dark);
    pixel[0] = 126, pixel[1] = 104, pixel[2] = 82;
  }
  return image;
}

// ---- doors

struct Panel {
  float left, right, low, high;
  bool glass = false;
};

Shape DoorLeaf(int level, std::string_view material) {
  static const std::array<std::vector<Panel>, 6> kPanels = {{
      {{-0.36f, 0.36f, 0.25f, 1.0f}, {-0.36f, 0.36f, 1.15f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.9f}, {0.05f, 0.36f, 0.2f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.25f}, {0.05f, 0.36f, 0.2f, 1.25f}, {-0.36f, 0.36f, 1.45f, 1.9f, true}},
      {{-0.36f, 0.36f, 0.2f, 1.9f, true}},
      {{-0.36f, -0.05f, 0.2f, 0.75f},
       {0.05f, 0.36f, 0.2f, 0.75f},
       {-0.36f, -0.05f, 0.87f, 1.5f},
       {0.05f, 0.36f, 0.87f, 1.5f},
       {-0.36f, -0.05f, 1.62f, 1.92f},
       {0.05f, 0.36f, 1.62f, 1.92f}},
      {{-0.36f, 0.36f, 0.2f, 0.7f},
       {-0.36f, -0.13f, 0.85f, 1.9f, true},
       {-0.1f, 0.1f, 0.85f, 1.9f, true},
       {0.13f, 0.36f, 0.85f, 1.9f, true}},
  }};
  Shape door;
  constexpr float half = kDoorWidth / 2 - 0.01f, thick = 0.03f;
  door.Of(material).Box({-half, 0.01f, -thick}, {half, kDoorHeight - 0.01f, thick});
  for (const Panel& p : kPanels[size_t(level - 1)]) {
    if (p.glass) {
      door.Of("#A9D0DC").Box({p.left, p.low, -thick - 0.004f}, {p.right, p.high, thick + 0.004f});
      continue;
    }
    door.Of(material).SoftBox({p.left, p.low, -thick - 0.018f}, {p.right, p.high, thick + 0.018f}, 0.03f);
  }
  door.Of(level < 5 ? "#B9BEC2" : "#D9AE55");
  for (float side : {-1.f, 1.f}) {
    door.Ball({-half + 0.1f, 1.02f, side * 0.085f}, {0.04f, 0.04f, 0.03f}, 8);
    door.Box({-half + 0.07f, 0.92f, side > 0 ? thick : -thick - 0.02f},
             {-half + 0.13f, 1.12f, side > 0 ? thick + 0.02f : -thick});
  }
  return door;
}

Prefab Door(const Lists& lists, const std::string& name, std::string_view object, int level) {
  const Skill& skill = lists.SkillWithId("CAR03");
  Prefab door{.name = name, .tag = "Furniture", .layer = "Furniture"};
  door.components.push_back(Renovation(lists, object));
  door.components.push_back({{"type", "RenovationMaterialRoot"}});
  door.AddBox({{-kDoorWidth / 2, 0, -0.08f}, {kDoorWidth / 2, kDoorHeight, 0.08f}});
  AddSurfaces(door, DoorLeaf(level, skill.id), {{skill.id, skill.Material(level, 0)}},
              {{skill.id, skill.Surface(level)}});
  door.AddAnchor("Anchor", {{-0.5f, 0.5f, -0.2f}, {0.5f, 1.8f, 0.2f}});
  return door;
}

// ---- recipes

void Write(MadeFiles& files, const Prefab& prefab, std::string_view bundle) {
  for (auto& file : WritePrefab(prefab, bundle)) files.push_back(std::move(file));
}

void AddRooms(const Lists& lists, Recipes& recipes) {
  std::map<std::string, WallPiece> walls;
  std::map<std::string, Vector2> tiles{{"FloorTile1x1", {1, 1}}};
  for (const Plan& plan : lists.plans) {
    for (const WallPiece& wall : Walls(plan)) walls.emplace(wall.Object(), wall);
    for (const PlanRoom& room : plan.rooms) tiles[FloorTile(plan, room)] = {float(room.width), roomDepth};
  }
  // The designers' tool places any length.
  for (int length = 1; length <= 8; ++length) {
    for (auto [kind, shortest] :
         {std::pair{WallPiece::Kind::Plane, 1}, {WallPiece::Kind::Window, 3}, {WallPiece::Kind::Door, 2}}) {
      WallPiece wall{.kind = kind, .length = length};
      if (length >= shortest) walls.emplace(wall.Object(), wall);
    }
  }
  for (const auto& [name, piece] : walls) {
    recipes.push_back(
        {.name = "wall-pieces/" + name, .version = "wall 1", .make = [piece = piece](const Made&) {
           return WritePrefab(Wall(piece), "wall-pieces");
         }});
  }
  std::string floor = lists.SkillWithId("TIL01").Material(1, 0);
  for (const auto& [name, size] : tiles) {
    recipes.push_back({.name = "floor-tiles/" + name,
                       .version = "tile 1",
                       .make = [name = name, size = size, floor](const Made&) {
                         return WritePrefab(Tile(name, size.x, size.y, floor), "floor-tiles");
                       }});
  }
  recipes.push_back({.name = "doors", .version = "door 1", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (int level = 1; level <= int(lists.SkillWithId("CAR03").levels.size()); ++level) {
                         Write(files,
                               Door(lists, fmt::format("Front_0_Door{:02}", level), "frontdoor", level),
                               "furniture-exterior");
                         Write(files, Door(lists, fmt::format("IN_0_Door_A_{:02}", level), "indoor", level),
                               "furniture-interior");
                       }
                       return files;
                     }});
  recipes.push_back(
      {.name = "common materials", .version = "common 1", .make = [](const Made&) {
         return MadeFiles{
             {"resources/art/palette_picture.png", engine::EncodePng(DrawPalette())},
             {"resources/art/palette.mat",
              Json{{"shader", "Lit"}, {"_MainTex", "art/palette_picture"}}.dump()},
             {"resources/art/ghost.mat", Json{{"shader", "Unlit"}, {"_Color", "#BFE3F2"}}.dump()},
             {"resources/art/wall_dirt_picture.png", engine::EncodePng(DrawDirt())},
             {"resources/art/wall_dirt.mat",
              Json{{"shader", "Lit"}, {"_MainTex", "art/wall_dirt_picture"}, {"keywords", {"_BLENDED"}}}
                  .dump()}};
       }});
}

const RecipeBook rooms{AddRooms};

}  // namespace
}  // namespace content
