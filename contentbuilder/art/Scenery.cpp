#include "contentbuilder/art/Scenery.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Landmarks.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Sources.h"

namespace content {
namespace {

constexpr std::array kTrees = {"oak",    "maple",   "poplar",        "pine",  "snowPine", "cypress", "palm",
                               "acacia", "blossom", "japaneseMaple", "birch", "beech",    "cactus"};
constexpr int kTreeShapes = 2, kPeople = 8;

struct Car {
  const char *model, *paintMaterial, *color;
  int triangles = 420;
  bool hollow = true;  // its inside can't be seen
};
constexpr std::array<Car, 7> kCars = {{{"kl/concept-sedan-01v1", "Car", "#E9644F"},
                                       {"kl/concept-sedan-01v1", "Car", "#F5B83D"},
                                       {"kl/concept-sedan-02", "PAINT_lt_blue", "#6FB3D9"},
                                       {"kl/concept-sedan-02", "PAINT_lt_blue", "#7CC29B"},
                                       {"sc/suv", "firstcolor", "#F4EFE6"},
                                       {"sc/suv", "firstcolor", "#8C6FA8"},
                                       {"sc/van", "firstcolor", "#5E9BA3", 600, false}}};

Shape DrawCar(size_t number) {
  const Car& car = kCars.at(number);
  ModelRecipe recipe{
      .source = car.model, .colors = {{car.paintMaterial, car.color}}, .triangles = car.triangles};
  if (car.hollow) recipe.drop = {"Interior", "interior", "CAR_interior_beige", "shadeless_black"};
  return Models().Read(recipe);
}

Shape DrawBus() {
  Shape bus;
  constexpr float half = 1.25f, length = 4.6f;
  bus.Of("#F5B83D").SoftBox({-half, 0.4f, -length}, {half, 2.95f, length}, 0.16f);
  bus.Of("#F4EFE6").Box({-half - 0.01f, 0.95f, -length + 0.2f}, {half + 0.01f, 1.1f, length - 0.2f});
  bus.Of("#7FB0C4");
  for (int i = 0; i < 7; ++i) {
    float z = -length + 0.5f + 1.24f * float(i);
    bus.Box({-half - 0.015f, 1.45f, z}, {half + 0.015f, 2.4f, z + 1.02f});
  }
  bus.Box({-half + 0.15f, 1.3f, -length - 0.015f}, {half - 0.15f, 2.5f, length + 0.015f});
  for (float x : {-half + 0.1f, half - 0.1f}) {
    for (float z : {-length + 1.4f, length - 1.4f}) {
      Shape wheel;
      wheel.Of("#3A3836").Lathe({}, std::array<Vector2, 3>{{{0.48f, -0.15f}, {0.48f, 0.15f}, {0, 0.15f}}},
                                12);
      wheel.Of("#C9CED1").Lathe({}, std::array<Vector2, 2>{{{0.24f, 0.16f}, {0, 0.16f}}}, 10);
      bus.Add(wheel,
              engine::Placement({x, 0.48f, z}, engine::Quaternion::FromEuler({0, 0, x < 0 ? 90.f : 270.f}),
                                Vector3::One()));
    }
  }
  return bus;
}

// Round people in bright clothes.
Shape DrawPerson(unsigned seed) {
  constexpr std::array skins = {"#F2C9A5", "#D9A077", "#A9714B", "#7B4F35", "#F7D9BF"};
  constexpr std::array clothes = {"#F2786B", "#2BA59A", "#F5B83D", "#559FCB",
                                  "#9C7BB5", "#7FA650", "#F4EFE6", "#E59AA8"};
  constexpr std::array hairs = {"#4A3728", "#2E2622", "#B9824B", "#D9B25E", "#8A3F2B", "#B9B2A8"};
  constexpr std::array trousers = {"#3D5A73", "#5B4A3F", "#6C7A80", "#8C7A5E"};
  bool skirt = seed % 2 == 0;
  Shape person;
  person.Of(skirt ? skins[seed % 5] : trousers[seed % 4]);
  for (float x : {-0.09f, 0.09f})
    person.Lathe({x, 0.05f, 0}, std::array<Vector2, 2>{{{0.065f, 0}, {0.08f, 0.75f}}}, 6);
  person.Of("#4A3728");
  for (float x : {-0.09f, 0.09f}) person.SoftBox({x - 0.07f, 0, -0.08f}, {x + 0.07f, 0.09f, 0.14f}, 0.03f);
  person.Of(clothes[(seed * 3) % 8]);
  if (skirt) person.Lathe({0, 0.5f, 0}, std::array<Vector2, 2>{{{0.27f, 0}, {0.15f, 0.42f}}}, 9);
  person.Lathe({0, 0.76f, 0},
               std::array<Vector2, 5>{{{0.17f, 0}, {0.16f, 0.2f}, {0.2f, 0.5f}, {0.08f, 0.6f}, {0, 0.6f}}},
               9);
  for (float side : {-1.f, 1.f})
    person.Beam({side * 0.2f, 1.25f, 0}, {side * (0.27f + 0.03f * float(seed % 3)), 0.82f, 0.05f}, 0.09f,
                0.09f);
  person.Of(skins[seed % 5]).Ball({0, 1.55f, 0}, {0.17f, 0.19f, 0.17f}, 9);
  person.Of(hairs[seed % 6]).Ball({0, 1.61f, -0.035f}, {0.185f, 0.17f, 0.18f}, 8);
  if (skirt) person.Ball({0, 1.47f, -0.1f}, {0.17f, 0.2f, 0.1f}, 7);
  return person.Moved({}, 0, 1.05f);
}

Shape DrawLampPost() {
  Shape lamp;
  lamp.Of("#4B5A5E").Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.14f, 0.3f}, {0.06f, 0.4f}, {0.05f, 3.1f}}}, 7);
  lamp.Of("#FFE9A8").Lathe({0, 3.1f, 0}, std::array<Vector2, 3>{{{0.12f, 0}, {0.2f, 0.36f}, {0, 0.38f}}}, 7);
  lamp.Of("#4B5A5E").Lathe({0, 3.46f, 0}, std::array<Vector2, 2>{{{0.25f, 0}, {0, 0.2f}}}, 7);
  return lamp;
}

Shape DrawBench() {
  Shape bench;
  for (float z : {-0.2f, 0.f, 0.2f})
    bench.Of("#B98152").Box({-0.8f, 0.42f, z - 0.08f}, {0.8f, 0.47f, z + 0.08f});
  for (float y : {0.62f, 0.82f}) bench.Box({-0.8f, y, -0.32f}, {0.8f, y + 0.13f, -0.28f});
  for (float x : {-0.7f, 0.65f})
    bench.Of("#4B5A5E").Box({x, 0, -0.3f}, {x + 0.06f, 0.95f, -0.24f}),
        bench.Box({x, 0, -0.3f}, {x + 0.06f, 0.42f, 0.26f});
  return bench;
}

// What people keep behind their houses.
Shape DrawBackyard(int kind) {
  Shape yard;
  if (kind == 0) {  // a pool
    yard.Of("#E7D8C0").SoftBox({-3, 0, -1.7f}, {3, 0.12f, 1.7f}, 0.04f);
    yard.Of("#6CC4DE").Box({-2.5f, 0.1f, -1.25f}, {2.5f, 0.14f, 1.25f});
    yard.Of("#F2786B").Lathe({0.9f, 0.14f, 0.3f},
                             std::array<Vector2, 4>{{{0.22f, 0}, {0.42f, 0}, {0.42f, 0.12f}, {0.22f, 0.12f}}},
                             8);
    yard.Of("#FFFDF6").SoftBox({-1.5f, 0.12f, -1.65f}, {-0.4f, 0.35f, -1.3f}, 0.05f);
  } else if (kind == 1) {  // vegetables
    for (int row = 0; row < 3; ++row) {
      float z = -1 + float(row);
      yard.Of("#7C5A43").SoftBox({-2.2f, 0, z - 0.35f}, {2.2f, 0.16f, z + 0.35f}, 0.05f);
      constexpr std::array greens = {"#6FA04A", "#8FBF4F", "#5F9148"};
      for (int i = 0; i < 8; ++i)
        yard.Of(greens[size_t(row)]).Ball({-1.9f + 0.54f * float(i), 0.24f, z}, {0.2f, 0.18f, 0.2f}, 5);
    }
  } else if (kind == 2) {  // a trampoline
    yard.Of("#2B5F8A").Lathe({0, 0.5f, 0}, std::array<Vector2, 3>{{{1.7f, 0}, {1.7f, 0.1f}, {1.35f, 0.1f}}},
                             14);
    yard.Of("#3A3F45").Lathe({0, 0.59f, 0}, std::array<Vector2, 2>{{{1.36f, 0}, {0, 0}}}, 14);
    for (int leg = 0; leg < 6; ++leg) {
      float x = std::cos(float(leg) * 1.047f) * 1.6f, z = std::sin(float(leg) * 1.047f) * 1.6f;
      yard.Of("#8E979C").Box({x - 0.04f, 0, z - 0.04f}, {x + 0.04f, 0.5f, z + 0.04f});
    }
  } else if (kind == 3) {  // a shed and firewood
    yard.Of("#C4694F").Box({-1.1f, 0, -0.9f}, {1.1f, 1.8f, 0.9f});
    yard.Of("#FFFDF6").Box({-0.4f, 0, 0.9f}, {0.4f, 1.5f, 0.94f});
    GableRoof(yard, yard,
              {.area = {-1.1f, -0.9f, 1.1f, 0.9f},
               .eave = 1.8f,
               .rise = 0.7f,
               .overhang = 0.2f,
               .gableOverhang = 0.2f,
               .gable = "#C4694F",
               .material = "#6C7A80"});
    for (int i = 0; i < 6; ++i)
      yard.Of(i % 2 ? "#A9794F" : "#C2925F")
          .Beam({1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), -0.5f},
                {1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), 0.5f}, 0.24f, 0.24f);
  } else {  // washing on the line
    for (float x : {-2.f, 2.f}) yard.Of("#B98152").Box({x - 0.05f, 0, -0.05f}, {x + 0.05f, 1.9f, 0.05f});
    yard.Of("#FFFDF6").Box({-2, 1.78f, -0.01f}, {2, 1.8f, 0.01f});
    constexpr std::array colors = {"#F2786B", "#FFFDF6", "#559FCB", "#F5B83D", "#FFFDF6"};
    for (int i = 0; i < 5; ++i)
      yard.Of(colors[size_t(i)])
          .Box({-1.8f + 0.75f * float(i), i % 2 ? 0.7f : 1.05f, -0.02f},
               {-1.25f + 0.75f * float(i), 1.78f, 0.02f});
  }
  return yard;
}

Shape DrawFence() {
  Shape fence;
  constexpr float half = 12.4f;
  for (float y : {0.25f, 0.65f}) fence.Of("#FBF7EF").Box({-half, y, -0.03f}, {half, y + 0.09f, 0.03f});
  fence.Of("#FFFDF6");
  for (float x = -half; x <= half; x += 0.62f) {
    for (float side : {-1.f, 1.f}) {
      FaceToward(fence,
                 {{x - 0.08f, 0, 0.06f},
                  {x + 0.08f, 0, 0.06f},
                  {x + 0.08f, 0.95f, 0.06f},
                  {x - 0.08f, 0.95f, 0.06f}},
                 {0, 0, side});
    }
  }
  for (Part& part : fence.parts) {
    for (Vertex& corner : part.corners) corner.normal = Vector3::Up();  // white from all sides
  }
  return fence;
}

Shape DrawHydrant() {
  Shape hydrant;
  hydrant.Of("#E9644F").Lathe(
      {},
      std::array<Vector2, 6>{
          {{0.17f, 0}, {0.17f, 0.06f}, {0.12f, 0.08f}, {0.12f, 0.5f}, {0.14f, 0.52f}, {0, 0.7f}}},
      8);
  hydrant.Beam({-0.22f, 0.36f, 0}, {0.22f, 0.36f, 0}, 0.11f, 0.11f);
  return hydrant;
}

Shape DrawMailbox() {
  Shape box;
  box.Of("#A9794F").Box({-0.05f, 0, -0.05f}, {0.05f, 0.95f, 0.05f});
  box.Of("#559FCB").SoftBox({-0.13f, 0.95f, -0.25f}, {0.13f, 1.25f, 0.25f}, 0.06f);
  box.Of("#E9644F").Box({0.13f, 1.1f, 0}, {0.15f, 1.4f, 0.05f});
  return box;
}

const std::map<std::string, Land>& Lands() {
  static const std::map<std::string, Land> lands = [] {
    std::map<std::string, Land> all;
    for (Land land : std::initializer_list<Land>{
             {"prairie", "#A9C96F", "#C6CB77", "#EADCBD", {"oak", "oak", "poplar", "maple"}, 70, "river"},
             {"plains", "#A4C96E", "#D9C877", "#E6DDC9", {"oak", "poplar", "birch"}, 60, "fields"},
             {"desert", "#E0C58F", "#D3B078", "#E9C8A2", {"cactus", "acacia", "cactus"}, 50, "mesas"},
             {"mountains", "#97C073", "#86B06A", "#DDD8CC", {"pine", "pine", "birch"}, 90, "mountains"},
             {"gardens",
              "#9DC26E",
              "#C3CE84",
              "#DCD3C2",
              {"japaneseMaple", "blossom", "pine"},
              90,
              "mountains"},
             {"coast", "#A5CB74", "#E9D9A8", "#F2E4C6", {"cypress", "oak", "palm"}, 60, "sea"},
             {"forest", "#8DBB6A", "#7CAB5F", "#D9D4C7", {"pine", "pine", "oak"}, 130, "mountains"},
             {"lake", "#9CC96E", "#8FBF68", "#E3DBCB", {"oak", "poplar", "birch"}, 70, "lake"},
             {"river", "#9CC96E", "#8FBF68", "#E3D3BF", {"oak", "maple", "poplar"}, 70, "river"},
             {"palms", "#A9CF76", "#F0DFAE", "#F4DFC8", {"palm", "palm", "cypress"}, 60, "sea"}}) {
      all[land.name] = land;
    }
    return all;
  }();
  return lands;
}

struct Ground {
  Shape& shape;

  void Plate(float left, float right, float back, float front, float height, std::string_view color) {
    shape.Of(color);
    FaceToward(shape,
               {{left, height, back}, {left, height, front}, {right, height, front}, {right, height, back}},
               Vector3::Up());
  }
  void Blob(const Vector3& at, float width, float depth, std::string_view color, unsigned seed) {
    std::vector<Vector3> edge;
    for (int i = 0; i < 18; ++i) {
      float angle = float(i) / 18 * 6.283f, away = 0.86f + 0.28f * Noise::Random(seed, unsigned(i));
      edge.push_back(at + Vector3{std::cos(angle) * width * away, 0, std::sin(angle) * depth * away});
    }
    shape.Of(color);
    for (size_t i = 0; i < edge.size(); ++i)
      FaceToward(shape, {at, edge[i], edge[(i + 1) % edge.size()]}, Vector3::Up());
  }
};

constexpr float kFar = 420;

// Where the wind touches the water.
void Ripples(Ground& ground, float back, float front, int count, unsigned seed) {
  for (unsigned i = 0; i < unsigned(count); ++i) {
    float x = -200 + 400 * Noise::Random(seed, i + 200),
          z = back + (front - back) * Noise::Random(seed, i + 300),
          length = 3 + 5 * Noise::Random(seed, i + 400);
    ground.Plate(x, x + length, z, z + 0.35f, 0.08f, "#B4DFE9");
  }
}

void Ridge(Shape& shape, float z, float height, std::string_view color, bool snow, unsigned seed) {
  for (int i = 0; i < 11; ++i) {
    float x = -300 + 60 * float(i) + 26 * Noise::Random(seed, unsigned(i)),
          tall = height * (0.6f + 0.6f * Noise::Random(seed, unsigned(i) + 30)), wide = tall * 1.35f;
    float back = z + 24 * Noise::Random(seed, unsigned(i) + 60);
    Vector3 foot{x, -1, back};
    shape.Of(color).Lathe(
        foot,
        std::array<Vector2, 3>{
            {{wide, 0}, {wide * 0.5f, tall * 0.55f}, {snow ? wide * 0.3f : 0, snow ? tall * 0.74f : tall}}},
        8);
    if (snow)
      shape.Of("#F7FAFB").Lathe(
          foot,
          std::array<Vector2, 3>{{{wide * 0.33f, tall * 0.7f}, {wide * 0.14f, tall * 0.92f}, {0, tall}}}, 8);
  }
}

// Soft hills close the view wherever no sea does.
void Hills(Shape& shape, const Land& land, unsigned seed) {
  Color near = Color::Parse(land.ground).value_or(Color{}), sky{0.75f, 0.89f, 0.95f};
  for (unsigned i = 0; i < 34; ++i) {
    float angle = float(i) / 34 * 6.283f + Noise::Random(seed, i) * 0.1f, away = i % 2 ? 330.f : 390.f;
    if (land.feature == "sea" && std::sin(angle) < -0.15f) continue;
    shape.Of(engine::Lerp(near, sky, i % 2 ? 0.25f : 0.5f));
    shape.Ball({std::cos(angle) * away, -2, std::sin(angle) * away},
               {62, 15 + 16 * Noise::Random(seed, i + 40), 62}, 12);
  }
}

void Feature(Shape& shape, const Land& land, unsigned seed) {
  Ground ground{shape};
  constexpr std::string_view water = "#7CC3DB", shallow = "#A8DCE6", sand = "#F0DFAE";
  if (land.feature == "river") {
    for (int i = -9; i < 9; ++i) {
      auto Middle = [&](int k) { return -104 - 7 * std::sin(float(k) * 0.55f + float(seed)); };
      float x = 34 * float(i), next = 34 * float(i + 1);
      for (auto [half, color, high] :
           {std::tuple{15.f, sand, 0.01f}, {12.5f, shallow, 0.03f}, {10.5f, water, 0.05f}}) {
        shape.Of(color);
        FaceToward(shape,
                   {{x, high, Middle(i) - half},
                    {x, high, Middle(i) + half},
                    {next, high, Middle(i + 1) + half},
                    {next, high, Middle(i + 1) - half}},
                   Vector3::Up());
      }
    }
    Ripples(ground, -108, -98, 50, seed);
  } else if (land.feature == "sea") {
    ground.Plate(-kFar, kFar, -kFar, -84, 0.01f, sand);
    ground.Plate(-kFar, kFar, -kFar, -95, 0.03f, shallow);
    ground.Plate(-kFar, kFar, -kFar, -102, 0.05f, water);
    Ripples(ground, -190, -104, 90, seed);
    for (unsigned i = 0; i < 7; ++i) {  // sails
      float x = -150 + 48 * float(i), z = -130 - 60 * Noise::Random(seed, i);
      shape.Of("#FFFDF6");
      for (float side : {1.f, -1.f})
        FaceToward(shape, {{x, 0.8f, z}, {x + 3, 0.8f, z}, {x, 6, z}}, {0, 0, side});
      shape.Of("#C4694F").SoftBox({x - 1.4f, 0, z - 0.6f}, {x + 3.2f, 0.8f, z + 0.6f}, 0.3f);
    }
  } else if (land.feature == "lake") {
    ground.Blob({-20, 0.01f, -150}, 150, 62, sand, seed);
    ground.Blob({-20, 0.03f, -150}, 145, 58, shallow, seed);
    ground.Blob({-20, 0.05f, -150}, 139, 53, water, seed);
    Ripples(ground, -175, -115, 40, seed);
  } else if (land.feature == "mountains") {
    Ridge(shape, -240, 44, "#8CA095", true, seed);
    Ridge(shape, 250, 40, "#8CA095", true, seed + 3);
  } else if (land.feature == "mesas") {
    for (unsigned i = 0; i < 9; ++i) {
      float x = -200 + 50 * float(i), tall = 12 + 14 * Noise::Random(seed, i),
            wide = 15 + 13 * Noise::Random(seed, i + 9), z = i % 2 ? 150.f : -160.f;
      shape.Of("#C98B5E").Lathe({x, -1, z}, std::array<Vector2, 2>{{{wide * 1.35f, 0}, {wide, tall * 0.5f}}},
                                9);
      shape.Of("#D69B6C").Lathe(
          {x, -1, z}, std::array<Vector2, 3>{{{wide * 0.92f, tall * 0.5f}, {wide * 0.86f, tall}, {0, tall}}},
          9);
    }
  } else {
    constexpr std::array colors = {"#E3CF7A", "#B9D07A", "#D9B95F", "#9CC56B"};
    for (int i = 0; i < 16; ++i) {
      float x = -190 + 50 * float(i % 8), z = i < 8 ? 98.f : -150.f;
      ground.Plate(x, x + 45, z, z + 48, 0.02f, colors[size_t(i * 7 + int(seed)) % 4]);
    }
  }
}

}  // namespace

std::vector<std::string> SceneryNames() {
  std::vector<std::string> names{"lamp",   "bench",  "hydrant", "mailbox", "market",
                                 "hearts", "voting", "fence",   "hedge"};
  for (int i = 0; i < kBackyards; ++i) names.push_back(fmt::format("backyard_{}", i));
  for (int i = 0; i < 4; ++i) {
    names.push_back(fmt::format("club_{}", i));
    names.push_back(fmt::format("park_{}", i));
    names.push_back(fmt::format("flowerbed_{}", i));
  }
  for (const char* tree : kTrees) {
    for (int i = 0; i < kTreeShapes; ++i) names.push_back(fmt::format("tree_{}_{}", tree, i));
  }
  for (int i = 0; i < kPeople; ++i) names.push_back(fmt::format("person_{}", i));
  for (size_t i = 0; i <= kCars.size(); ++i) names.push_back(fmt::format("car_{}", i));
  return names;
}

Shape DrawScenery(const std::string& name) {
  size_t last = name.rfind('_');
  int number = last == std::string::npos ? 0 : std::atoi(name.c_str() + last + 1);
  if (name == "lamp") return DrawLampPost();
  if (name == "bench") return DrawBench();
  if (name == "hydrant") return DrawHydrant();
  if (name == "mailbox") return DrawMailbox();
  if (name == "fence") return DrawFence();
  if (name == "hedge") return Hedge(15, 1.1f);
  if (name.starts_with("flowerbed_")) return FlowersFromAfar(unsigned(number), 4, 1.3f);
  if (name.starts_with("backyard_")) return DrawBackyard(number);
  if (name == "market") return Market();
  if (name == "hearts") return HeartsHouse();
  if (name == "voting") return VotingOffice();
  if (name.starts_with("club_")) return ClubHouse(number);
  if (name.starts_with("park_")) return Park(number);
  if (name.starts_with("tree_")) return Tree(name.substr(5, last - 5), unsigned(number * 7 + 1), 6);
  if (name.starts_with("person_")) return DrawPerson(unsigned(number));
  if (name.starts_with("car_")) return size_t(number) == kCars.size() ? DrawBus() : DrawCar(size_t(number));
  throw std::runtime_error("no scenery " + name);
}

const Land& LandNamed(const std::string& name) {
  auto land = Lands().find(name);
  if (land == Lands().end()) throw std::runtime_error("no land " + name);
  return land->second;
}

Shape DrawLand(const Land& land, unsigned seed) {
  Shape shape;
  Ground ground{shape};
  ground.Plate(-kFar, kFar, -kFar, kFar, 0, land.ground);
  for (unsigned i = 0; i < 26; ++i) {
    float x = -200 + 400 * Noise::Random(seed, i),
          z = (i % 2 ? 1 : -1) * (92 + 90 * Noise::Random(seed, i + 50));
    ground.Blob({x, 0.006f, z}, 12 + 14 * Noise::Random(seed, i + 90), 8 + 9 * Noise::Random(seed, i + 70),
                land.patch, seed + i);
  }
  Feature(shape, land, seed);
  Hills(shape, land, seed);

  // Two streets through the rows of houses, joined at their ends.
  constexpr std::string_view asphalt = "#98A2A7", kerb = "#E2DCCF", line = "#FBF7EF";
  float edge = kStreetHalf + kPavement, outer = kStreetX + edge;
  for (float z : {-kStreetZ, kStreetZ}) {
    ground.Plate(-outer, outer, z - edge, z + edge, 0.07f, kerb);
    ground.Plate(-outer + kPavement, outer - kPavement, z - kStreetHalf, z + kStreetHalf, 0.09f, asphalt);
    for (float x = -84; x < 84; x += 5) ground.Plate(x, x + 2.4f, z - 0.09f, z + 0.09f, 0.11f, line);
  }
  for (float x : {-kStreetX, kStreetX}) {
    ground.Plate(x - edge, x + edge, -kStreetZ + kStreetHalf, kStreetZ - kStreetHalf, 0.08f, kerb);
    ground.Plate(x - kStreetHalf, x + kStreetHalf, -kStreetZ, kStreetZ, 0.095f, asphalt);
    for (float z = -42; z < 40; z += 5) ground.Plate(x - 0.09f, x + 0.09f, z, z + 2.4f, 0.11f, line);
  }
  // Pedestrians cross where the promenade and the middle of the square lead on.
  for (float side : {-1.f, 1.f}) {
    for (int stripe = 0; stripe < 5; ++stripe) {
      float at = -2.6f + 1.2f * float(stripe);
      for (float z : {-15.f, 15.f}) {
        float x = side * kStreetX + at;
        ground.Plate(x, x + 0.6f, z - 1.5f, z + 1.5f, 0.115f, line);
      }
      for (float x : {-28.5f, 28.5f}) {
        float z = side * kStreetZ + at;
        ground.Plate(x - 1.5f, x + 1.5f, z, z + 0.6f, 0.115f, line);
      }
    }
  }

  // The square: a promenade on both sides, and freshly mown lawns between the paths that join them.
  constexpr std::string_view lawn = "#9FCB68", mown = "#93C25E", border = "#CDBE9E";
  ground.Plate(-84, 84, -20, 20, 0.02f, lawn);
  for (float z : {-15.f, 15.f}) {
    ground.Plate(-85.6f, 85.6f, z - 1.9f, z + 1.9f, 0.045f, border);
    ground.Plate(-85.6f, 85.6f, z - 1.65f, z + 1.65f, 0.06f, land.paving);
  }
  for (int i = -1; i < 8; ++i) {
    float path = kFirstPath + kBetweenPaths * float(i);
    float left = std::max(path + 1.2f, -84.f), right = std::min(path + kBetweenPaths - 1.2f, 84.f);
    float stripe = (right - left) / 9;
    for (int k = 1; k < 9; k += 2)
      ground.Plate(left + stripe * float(k), left + stripe * float(k + 1), -13, 13, 0.03f, mown);
    if (i < 0) continue;
    ground.Plate(path - 1.2f, path + 1.2f, -13.2f, 13.2f, 0.04f, border);
    ground.Plate(path - 1, path + 1, -13.4f, 13.4f, 0.055f, land.paving);
  }
  return shape;
}

}  // namespace content
