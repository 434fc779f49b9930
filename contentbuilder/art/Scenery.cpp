#include "contentbuilder/art/Scenery.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Landmarks.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Plants.h"

namespace content {
namespace {

constexpr std::array kTrees = {"oak",    "maple",   "poplar",        "pine",  "snowPine", "cypress", "palm",
                               "acacia", "blossom", "japaneseMaple", "birch", "beech",    "cactus"};
constexpr int kTreeShapes = 2, kPeople = 8, kChildren = 2;

struct Car {
  const char* paint;
  float length, height;  // of the body
  float back, front;     // of the cabin: shares of the length
  float roof;
  bool taxi = false;
};
constexpr std::array<Car, 7> kCars = {{{"#EE5A4A", 3.7f, 1.05f, -0.3f, 0.22f, 1.72f},
                                       {"#FFC93A", 4, 1, -0.26f, 0.2f, 1.65f, true},
                                       {"#4FA9E6", 3.7f, 1.05f, -0.47f, 0.2f, 1.75f},
                                       {"#58BE93", 4.1f, 1, -0.28f, 0.2f, 1.65f},
                                       {"#FFF6E8", 4.1f, 1.2f, -0.47f, 0.2f, 2},
                                       {"#9B6BD6", 3.5f, 1.05f, -0.46f, 0.24f, 1.78f},
                                       {"#2FB3A6", 4.5f, 1.25f, -0.49f, 0.36f, 2.35f}}};

void AddWheels(Shape& car, float side, float along, float radius) {
  for (float x : {-side, side}) {
    for (float z : {-along, along}) {
      Shape wheel;
      wheel.Of("#3F3A3A").Lathe(
          {},
          std::array<Vector2, 4>{
              {{radius * 0.9f, -0.13f}, {radius, -0.08f}, {radius, 0.12f}, {radius * 0.6f, 0.16f}}},
          10);
      wheel.Of("#F1ECE2").Lathe({}, std::array<Vector2, 2>{{{radius * 0.6f, 0.15f}, {0, 0.19f}}}, 8);
      car.Add(wheel,
              engine::Placement({x, radius, z}, engine::Quaternion::FromEuler({0, 0, x < 0 ? 90.f : 270.f}),
                                Vector3::One()));
    }
  }
}

// A soft dark patch, since what moves throws no shadow.
void AddShadow(Shape& car, float half, float length) {
  car.Of("art/soft_shadow")
      .PictureQuad({-half, 0.03f, -length}, {half, 0.03f, -length}, {half, 0.03f, length},
                   {-half, 0.03f, length});
}

// As wood and tin would have it: a round body, a cabin with glass on all sides, large wheels.
Shape DrawCar(const Car& car) {
  constexpr float half = 0.92f, low = 0.3f;
  const float end = car.length / 2, back = car.length * car.back, front = car.length * car.front;
  Shape shape;
  shape.Of(car.paint).SoftBox({-half, low, -end}, {half, car.height, end}, 0.2f);
  // The cabin narrows towards its roof.
  constexpr float narrow = 0.16f;
  const float sill = car.height - 0.04f, top = car.roof - 0.14f,
              rear = back + (car.back < -0.4f ? 0.12f : 0.5f), nose = front - 0.55f;
  auto Ring = [&](float inset, float height, float from, float to) {
    float x = half - 0.06f - inset;
    return std::array<Vector3, 4>{{{-x, height, from}, {x, height, from}, {x, height, to}, {-x, height, to}}};
  };
  auto Walls = [&](const std::array<Vector3, 4>& foot, const std::array<Vector3, 4>& rim) {
    for (size_t i = 0; i < 4; ++i) {
      size_t next = (i + 1) % 4;
      FaceToward(shape, {foot[i], foot[next], rim[next], rim[i]},
                 (foot[i] + foot[next]) * 0.5f - Vector3{0, foot[i].y, (back + front) / 2});
    }
  };
  auto foot = Ring(0, sill, back, front), rim = Ring(narrow, top, rear, nose);
  shape.Of("#5E8CA3");
  Walls(foot, rim);
  shape.Of(car.paint).SoftBox({-half + narrow, top - 0.02f, rear - 0.06f},
                              {half - narrow, car.roof, nose + 0.08f}, 0.08f);
  for (float x : {-half + 0.07f, half - 0.07f}) {  // posts between the windows
    float inner = x * (1 - narrow / half), middle = (rear + nose) / 2;
    shape.Beam({x, sill, middle}, {inner, top, middle}, 0.09f, 0.12f);
  }
  shape.Of("#F1ECE2").SoftBox({-half - 0.02f, low + 0.02f, end - 0.1f},
                              {half + 0.02f, low + 0.26f, end + 0.08f}, 0.05f);
  shape.SoftBox({-half - 0.02f, low + 0.02f, -end - 0.08f}, {half + 0.02f, low + 0.26f, -end + 0.1f}, 0.05f);
  for (float x : {-0.62f, 0.62f}) {
    shape.Of("#FFE9A8").Ball({x, car.height - 0.34f, end - 0.02f}, {0.17f, 0.17f, 0.08f}, 6);
    shape.Of("#D8372F").Box({x - 0.16f, car.height - 0.42f, -end - 0.02f},
                            {x + 0.16f, car.height - 0.24f, -end + 0.1f});
  }
  if (car.taxi) shape.Of("#FFFDF6").SoftBox({-0.3f, car.roof, -0.3f}, {0.3f, car.roof + 0.22f, 0}, 0.05f);
  AddWheels(shape, half - 0.06f, end * 0.62f, 0.42f);
  AddShadow(shape, 1.45f, end + 0.55f);
  return shape;
}

Shape DrawBus() {
  Shape bus;
  constexpr float half = 1.2f, length = 4.3f;
  bus.Of("#FFC93A").SoftBox({-half, 0.4f, -length}, {half, 2.95f, length}, 0.24f);
  bus.Of("#F4EFE6").Box({-half - 0.01f, 0.95f, -length + 0.3f}, {half + 0.01f, 1.15f, length - 0.3f});
  bus.Of("#6F9DB3");
  for (int i = 0; i < 6; ++i) {
    float z = -length + 0.45f + 1.28f * float(i);
    bus.Box({-half - 0.015f, 1.45f, z}, {half + 0.015f, 2.4f, z + 1.02f});
  }
  bus.Box({-half + 0.25f, 1.3f, -length - 0.015f}, {half - 0.25f, 2.5f, length + 0.015f});
  AddWheels(bus, half - 0.06f, length - 1.3f, 0.5f);
  AddShadow(bus, half + 0.6f, length + 0.6f);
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

// With a balloon on a string.
Shape DrawChild(unsigned seed) {
  constexpr std::array clothes = {"#FF6F5E", "#FFCB3D"}, balloons = {"#1FB0A2", "#EE3B37"};
  constexpr std::array skins = {"#F2C9A5", "#A9714B"}, hairs = {"#8A3F2B", "#2E2622"};
  const size_t look = seed % 2;
  Shape child;
  child.Of("#3D5A73");
  for (float x : {-0.08f, 0.08f})
    child.Lathe({x, 0, 0}, std::array<Vector2, 2>{{{0.08f, 0}, {0.07f, 0.4f}}}, 6);
  child.Of(clothes[look])
      .Lathe({0, 0.34f, 0}, std::array<Vector2, 4>{{{0.2f, 0}, {0.17f, 0.3f}, {0.07f, 0.4f}, {0, 0.4f}}}, 9);
  child.Beam({0.15f, 0.64f, 0}, {0.3f, 0.84f, 0.08f}, 0.08f, 0.08f);
  child.Beam({-0.16f, 0.64f, 0}, {-0.24f, 0.4f, 0.05f}, 0.08f, 0.08f);
  child.Of(skins[look]).Ball({0, 0.92f, 0}, {0.2f, 0.21f, 0.2f}, 9);
  child.Of(hairs[look]).Ball({0, 1, -0.04f}, {0.21f, 0.18f, 0.2f}, 8);
  child.Of("#FBF7EF").Beam({0.3f, 0.86f, 0.08f}, {0.4f, 1.62f, 0.08f}, 0.018f, 0.018f);
  child.Of(balloons[look]).Ball({0.41f, 1.86f, 0.08f}, {0.22f, 0.27f, 0.22f}, 10);
  return child;
}

Shape DrawLampPost() {
  Shape lamp;
  lamp.Of("#4B5A5E").Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.14f, 0.3f}, {0.06f, 0.4f}, {0.05f, 3.1f}}}, 5);
  lamp.Of("#FFE9A8").Lathe({0, 3.1f, 0}, std::array<Vector2, 3>{{{0.12f, 0}, {0.2f, 0.36f}, {0, 0.38f}}}, 5);
  lamp.Of("#4B5A5E").Lathe({0, 3.46f, 0}, std::array<Vector2, 2>{{{0.25f, 0}, {0, 0.2f}}}, 5);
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

// Behind each lot, as the land has it.
Shape DrawFence(std::string_view kind) {
  Shape fence;
  constexpr float half = 12.4f;
  if (kind == "wall") {
    fence.Of("#FFF6E6").Box({-half, 0, -0.16f}, {half, 0.95f, 0.16f});
    fence.Of("#CF7048").Box({-half, 0.95f, -0.24f}, {half, 1.08f, 0.24f});
    return fence;
  }
  if (kind == "railings") {
    fence.Of("#A4573F").Box({-half, 0, -0.14f}, {half, 0.45f, 0.14f});
    fence.Of("#3F4A52").Box({-half, 0.95f, -0.04f}, {half, 1.03f, 0.04f});
    for (float x = -half; x <= half; x += 1.55f)
      fence.Box({x - 0.05f, 0.45f, -0.05f}, {x + 0.05f, 1.2f, 0.05f});
    return fence;
  }
  if (kind == "bamboo") {
    fence.Of("#CDB072").Box({-half, 0.1f, -0.05f}, {half, 1.15f, 0.05f});
    fence.Of("#7A5A3C");
    for (float y : {0.35f, 0.95f}) fence.Box({-half, y, -0.09f}, {half, y + 0.1f, 0.09f});
    for (float x = -half; x <= half; x += 3.1f) fence.Box({x - 0.09f, 0, -0.11f}, {x + 0.09f, 1.3f, 0.11f});
    return fence;
  }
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

}  // namespace

std::vector<std::string> SceneryNames() {
  std::vector<std::string> names{"lamp",   "bench",  "hydrant", "mailbox",
                                 "market", "hearts", "voting",  "hedge"};
  for (const char* fence : {"pickets", "wall", "railings", "bamboo"})
    names.push_back(fmt::format("fence_{}", fence));
  for (const std::string& style : StyleNames()) {
    for (int i = 0; i < kNeighbours; ++i) names.push_back(fmt::format("neighbour_{}_{}", style, i));
  }
  for (const Land& land : Lands()) {
    for (int i = 0; i < kOutskirts; ++i)
      if (!DrawOutskirts(land, i).Empty()) names.push_back(fmt::format("outskirts_{}_{}", land.name, i));
  }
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
  for (int i = 0; i < kChildren; ++i) names.push_back(fmt::format("child_{}", i));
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
  if (name.starts_with("fence_")) return DrawFence(name.substr(6));
  if (name.starts_with("neighbour_")) return DrawNeighbour(name.substr(10, last - 10), number);
  if (name.starts_with("outskirts_")) return DrawOutskirts(LandNamed(name.substr(10, last - 10)), number);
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
  if (name.starts_with("child_")) return DrawChild(unsigned(number));
  if (name.starts_with("car_"))
    return size_t(number) == kCars.size() ? DrawBus() : DrawCar(kCars.at(size_t(number)));
  throw std::runtime_error("no scenery " + name);
}

}  // namespace content
