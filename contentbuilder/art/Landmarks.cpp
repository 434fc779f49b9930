#include "contentbuilder/art/Landmarks.h"

#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

constexpr std::string_view kStone = "#E4DCCB", kMarble = "#F4EFE6", kBrick = "#B9664E", kGlass = "#8FC0D2",
                           kGreen = "#7DB3A0", kSlate = "#6C7A80", kIron = "#5B666C", kGold = "#E9B949",
                           kWater = "#7CC3DB", kGrass = "#9CC56B";

// A body with rows of windows on all sides.
void Body(Shape& s, const Vector3& foot, const Vector3& size, std::string_view color, int floors, int windows,
          std::string_view glass = kGlass) {
  Vector3 half{size.x / 2, 0, size.z / 2};
  s.Of(color).Box(foot - half, foot + Vector3{half.x, size.y, half.z});
  s.Of(glass);
  auto Side = [&](float length, float away, float turn, int count) {
    Shape panes;
    panes.Of(glass);
    float step = length / float(count), high = size.y / float(floors);
    for (int f = 0; f < floors; ++f) {
      for (int i = 0; i < count; ++i) {
        float x = -length / 2 + step * (float(i) + 0.5f), y = high * float(f);
        FaceToward(panes,
                   {{x - step * 0.27f, y + high * 0.25f, away},
                    {x + step * 0.27f, y + high * 0.25f, away},
                    {x + step * 0.27f, y + high * 0.8f, away},
                    {x - step * 0.27f, y + high * 0.8f, away}},
                   {0, 0, 1});
      }
    }
    s.Add(panes, foot, turn);
  };
  int across = std::max(1, int(std::lround(float(windows) * size.z / size.x)));
  Side(size.x, half.z + 0.02f, 0, windows);
  Side(size.x, half.z + 0.02f, 180, windows);
  Side(size.z, half.x + 0.02f, 90, across);
  Side(size.z, half.x + 0.02f, 270, across);
}

void Pyramid(Shape& s, const Vector3& foot, float width, float depth, float height, std::string_view color) {
  Vector3 top = foot + Vector3{0, height, 0}, half{width / 2, 0, depth / 2};
  std::array<Vector3, 4> corners{
      {{-half.x, 0, -half.z}, {half.x, 0, -half.z}, {half.x, 0, half.z}, {-half.x, 0, half.z}}};
  s.Of(color);
  for (size_t i = 0; i < 4; ++i) {
    Vector3 a = foot + corners[i], b = foot + corners[(i + 1) % 4];
    FaceToward(s, {a, b, top}, (corners[i] + corners[(i + 1) % 4]) + Vector3{0, 0.1f, 0});
  }
}

void Dome(Shape& s, const Vector3& foot, float radius, std::string_view color, float drum = 1,
          std::string_view lantern = kGold) {
  s.Of(kMarble).Lathe(foot,
                      std::array<Vector2, 4>{{{radius * 1.05f, 0},
                                              {radius * 0.98f, 0.2f},
                                              {radius * 0.98f, drum},
                                              {radius * 1.06f, drum + 0.15f}}},
                      14);
  std::vector<Vector2> curve;
  for (int i = 0; i <= 6; ++i)
    curve.push_back({radius * std::cos(float(i) * 0.2618f),
                     drum + 0.15f + radius * 1.05f * std::sin(float(i) * 0.2618f)});
  curve.back().x = 0;
  s.Of(color).Lathe(foot, curve, 14);
  s.Of(lantern).Lathe(foot + Vector3{0, drum + radius * 1.15f, 0},
                      std::array<Vector2, 4>{{{radius * 0.14f, 0},
                                              {radius * 0.14f, radius * 0.3f},
                                              {radius * 0.05f, radius * 0.42f},
                                              {0, radius * 0.8f}}},
                      8);
}

// Steps, columns and a gable: half of the world's public buildings.
void Temple(Shape& s, const Vector3& foot, float width, float depth, float height, int columns,
            std::string_view color, std::string_view roof = kSlate) {
  for (int step = 0; step < 3; ++step) {
    float more = 0.4f * float(3 - step);
    s.Of("#D8D0C0").Box(foot + Vector3{-width / 2 - more, 0.2f * float(step), -depth / 2 - more},
                        foot + Vector3{width / 2 + more, 0.2f * float(step + 1), depth / 2 + 1.2f + more});
  }
  Vector3 floor = foot + Vector3{0, 0.6f, 0};
  Body(s, floor, {width, height, depth}, color, 1, columns);
  for (int i = 0; i < columns; ++i) {
    float x = -width / 2 + 0.35f + (width - 0.7f) * float(i) / float(columns - 1);
    s.Of(kMarble).Cylinder(floor + Vector3{x, 0, depth / 2 + 0.9f}, 0.24f, height, 8);
  }
  s.Of(kMarble).Box(floor + Vector3{-width / 2 - 0.2f, height, -depth / 2 - 0.2f},
                    floor + Vector3{width / 2 + 0.2f, height + 0.45f, depth / 2 + 1.3f});
  GableRoof(
      s, s,
      {.area = {floor.x - width / 2, floor.z - depth / 2, floor.x + width / 2, floor.z + depth / 2 + 1.2f},
       .eave = floor.y + height + 0.35f,
       .rise = width * 0.17f,
       .alongX = false,
       .overhang = 0.2f,
       .gableOverhang = 0.1f,
       .gable = color,
       .trim = kMarble,
       .material = roof});
}

void Spire(Shape& s, const Vector3& foot, float width, float height, float roof, std::string_view wall,
           std::string_view color, int floors = 3) {
  Body(s, foot, {width, height, width}, wall, floors, 1, "#6F8FA0");
  Pyramid(s, foot + Vector3{0, height, 0}, width * 1.12f, width * 1.12f, roof, color);
  s.Of(kGold).Box(foot + Vector3{-0.04f, height + roof - 0.2f, -0.04f},
                  foot + Vector3{0.04f, height + roof + 0.6f, 0.04f});
}

void Clock(Shape& s, const Vector3& at, float radius, float turn) {
  Shape clock;
  clock.Of("#FFFDF6").Lathe({}, std::array<Vector2, 3>{{{radius, 0}, {radius, 0.06f}, {0, 0.06f}}}, 14);
  clock.Of("#4A3728").Box({-0.04f, 0.06f, -radius * 0.7f}, {0.04f, 0.08f, 0});
  clock.Box({0, 0.06f, -0.04f}, {radius * 0.5f, 0.08f, 0.04f});
  s.Add(clock,
        engine::Placement(
            at, engine::Quaternion::FromEuler({0, turn, 0}) * engine::Quaternion::FromEuler({90, 0, 0}),
            Vector3::One()));
}

void Lawn(Shape& s, float width, float depth, std::string_view color = kGrass) {
  s.Of(color).SoftBox({-width / 2, -0.2f, -depth / 2}, {width / 2, 0.06f, depth / 2}, 0.05f);
}

struct BridgeLook {
  std::string_view tower, deck, cable;
  int towers = 2;
  float height = 8;
  bool arches = true;
};
// Over a strip of water, along x.
Shape Bridge(const BridgeLook& look) {
  Shape s;
  constexpr float half = 11;
  s.Of("#C9B98F").SoftBox({-half, -0.2f, -4}, {half, 0.05f, 4}, 0.05f);
  s.Of(kWater).Box({-half + 2.5f, -0.1f, -4.05f}, {half - 2.5f, 0.09f, 4.05f});
  constexpr float deck = 2.2f;
  for (float side : {-1.f, 1.f})
    s.Of(kStone).Prism(std::array<Vector2, 3>{{{side < 0 ? -half : half - 3, 0},
                                               {side < 0 ? -half + 3 : half, 0},
                                               {side < 0 ? -half + 3 : half - 3, deck}}},
                       -1.2f, 1.2f);
  s.Of(look.deck).Box({-half + 3, deck - 0.25f, -1.3f}, {half - 3, deck, 1.3f});
  s.Of("#F4EFE6").Box({-half + 3, deck, -0.06f}, {half - 3, deck + 0.02f, 0.06f});
  float first = look.towers == 2 ? 4.2f : 0;
  for (float x : {-first, first}) {
    for (float z : {-1.45f, 1.45f})
      s.Of(look.tower).Box({x - 0.5f, 0, z - 0.42f}, {x + 0.5f, look.height, z + 0.42f});
    s.Box({x - 0.45f, look.height * 0.72f, -1.2f}, {x + 0.45f, look.height - 0.1f, 1.2f});
    if (look.arches) s.Of(kStone).Box({x - 0.62f, look.height, -2}, {x + 0.62f, look.height + 0.35f, 2});
    if (look.towers == 1) break;
  }
  for (float z : {-1.45f, 1.45f}) {
    auto Cable = [&](float from, float to, float fromY, float toY, float sag) {
      Vector3 last{from, fromY, z};
      for (int i = 1; i <= 8; ++i) {
        float share = float(i) / 8;
        Vector3 next{from + (to - from) * share,
                     fromY + (toY - fromY) * share - sag * 4 * share * (1 - share), z};
        s.Of(look.cable).Beam(last, next, 0.12f, 0.12f);
        if (i < 8 && next.y > deck + 0.3f)
          s.Box({next.x - 0.03f, deck, z - 0.03f}, {next.x + 0.03f, next.y, z + 0.03f});
        last = next;
      }
    };
    Cable(-half + 3, -first, deck + 0.2f, look.height - 0.2f, 1);
    if (look.towers == 2)
      Cable(-first, first, look.height - 0.2f, look.height - 0.2f, look.height - deck - 1);
    Cable(first, half - 3, look.height - 0.2f, deck + 0.2f, 1);
  }
  return s;
}

void Plane(Shape& s, const Vector3& at, float turn) {
  Shape plane;
  plane.Of("#8FA3AD").SoftBox({-0.12f, 0.1f, -0.7f}, {0.12f, 0.34f, 0.7f}, 0.05f);
  plane.Box({-0.7f, 0.2f, -0.15f}, {0.7f, 0.25f, 0.2f});
  plane.Box({-0.28f, 0.25f, -0.7f}, {0.28f, 0.29f, -0.5f});
  s.Add(plane, at, turn);
}

void FerrisWheel(Shape& s, const Vector3& foot, float radius) {
  Vector3 hub = foot + Vector3{0, radius + 1.2f, 0};
  for (float side : {-1.f, 1.f}) {
    s.Of(kMarble).Beam(foot + Vector3{side * radius * 0.5f, 0, -0.5f}, hub, 0.22f, 0.22f);
    s.Beam(foot + Vector3{side * radius * 0.5f, 0, 0.5f}, hub, 0.22f, 0.22f);
  }
  constexpr int cabins = 12;
  constexpr std::array colors = {"#F2786B", "#F5B83D", "#2BA59A", "#559FCB"};
  for (int i = 0; i < cabins; ++i) {
    auto Point = [&](int k) {
      return hub + Vector3{std::cos(float(k) * 0.5236f) * radius, std::sin(float(k) * 0.5236f) * radius, 0};
    };
    s.Of(kMarble).Beam(hub, Point(i), 0.08f, 0.08f);
    s.Beam(Point(i), Point(i + 1), 0.12f, 0.12f);
    s.Of(colors[size_t(i) % 4])
        .SoftBox(Point(i) + Vector3{-0.32f, -0.7f, -0.3f}, Point(i) + Vector3{0.32f, -0.15f, 0.3f}, 0.08f);
  }
}

void Mountain(Shape& s, const Vector3& foot, float radius, float height, unsigned seed) {
  s.Of("#7E8B86").Lathe(foot,
                        std::array<Vector2, 4>{{{radius, 0},
                                                {radius * 0.62f, height * 0.38f},
                                                {radius * 0.34f, height * 0.66f},
                                                {radius * 0.3f, height * 0.7f}}},
                        11);
  s.Of("#F7FAFB").Lathe(foot,
                        std::array<Vector2, 4>{{{radius * 0.37f, height * 0.64f},
                                                {radius * 0.3f, height * 0.7f},
                                                {radius * 0.1f, height * 0.95f},
                                                {0, height}}},
                        11);
  for (unsigned i = 0; i < 9; ++i) {
    float angle = float(i) * 0.7f + float(seed);
    s.Add(Tree("pine", seed + i, 6),
          foot + Vector3{std::cos(angle) * radius * 0.95f, 0, std::sin(angle) * radius * 0.95f}, 0, 0.35f);
  }
}

void Statue(Shape& s, const Vector3& foot, float height, std::string_view color) {
  float h = height;
  s.Of(color).Lathe(foot,
                    std::array<Vector2, 5>{{{h * 0.17f, 0},
                                            {h * 0.13f, h * 0.45f},
                                            {h * 0.11f, h * 0.6f},
                                            {h * 0.13f, h * 0.74f},
                                            {h * 0.05f, h * 0.8f}}},
                    10);
  s.Ball(foot + Vector3{0, h * 0.88f, 0}, {h * 0.07f, h * 0.08f, h * 0.07f}, 8);
}

void Fountain(Shape& s, const Vector3& foot) {
  s.Of(kStone).Lathe(foot, std::array<Vector2, 4>{{{1.6f, 0}, {1.7f, 0.45f}, {1.45f, 0.45f}, {1.45f, 0.25f}}},
                     16);
  s.Of(kWater).Lathe(foot, std::array<Vector2, 2>{{{1.5f, 0.32f}, {0, 0.32f}}}, 16);
  s.Of(kStone).Lathe(
      foot, std::array<Vector2, 5>{{{0.18f, 0.3f}, {0.14f, 1.1f}, {0.7f, 1.35f}, {0.6f, 1.35f}, {0, 1.25f}}},
      12);
  s.Of("#D6EEF5").Ball(foot + Vector3{0, 1.6f, 0}, {0.12f, 0.4f, 0.12f}, 6);
}

using Drawing = std::function<Shape()>;

const std::map<std::string, Drawing, std::less<>>& Drawings() {
  static const std::map<std::string, Drawing, std::less<>> drawings = {
      {"Waco_Suspension_Bridge",
       [] {
         return Bridge({"#C98B5E", "#B98152", kIron});
       }},
      {"Coronado_Bridge",
       [] {
         return Bridge({"#7FB2CC", "#6FA3BF", "#7FB2CC", 2, 4.2f, false});
       }},
      {"Manhattan_Bridge",
       [] {
         return Bridge({"#6E9DB8", "#7B8C96", "#6E9DB8", 2, 8.5f, false});
       }},
      {"Brooklyn_Bridge",
       [] {
         return Bridge({"#C2A585", "#A98660", kIron, 2, 8.5f, true});
       }},
      {"Crescent_City_Connection",
       [] {
         return Bridge({kIron, "#7B8C96", kIron, 2, 6.5f, false});
       }},
      {"Baylor_University",
       [] {
         Shape s;
         Lawn(s, 21, 12);
         for (float x : {-6.3f, 6.3f}) {
           Body(s, {x, 0, 0}, {6.2f, 4, 5}, kBrick, 2, 5);
           HipRoof(s, {.area = {x - 3.1f, -2.5f, x + 3.1f, 2.5f},
                       .eave = 4,
                       .rise = 1.3f,
                       .overhang = 0.3f,
                       .material = "#7C8A80"});
         }
         Temple(s, {0, 0, 0}, 6, 5, 3.9f, 6, kBrick, "#7C8A80");
         Body(s, {0, 5, -0.5f}, {2.6f, 3.4f, 2.6f}, kBrick, 1, 1);
         Clock(s, {0, 7.4f, 0.82f}, 0.62f, 0);
         Dome(s, {0, 8.4f, -0.5f}, 1.25f, kGold, 0.5f);
         return s;
       }},
      {"Nelson_Atkins_Museum",
       [] {
         Shape s;
         Lawn(s, 21, 14);
         Body(s, {0, 0, -3}, {18, 3.6f, 4.5f}, kStone, 1, 13);
         Temple(s, {0, 0, -2.4f}, 7, 5, 4.2f, 6, kStone);
         for (float x : {-6.5f, 5.8f}) {  // shuttlecocks on the lawn
           Shape cock;
           cock.Of("#F2786B").Ball({0, 0.35f, 0}, {0.4f, 0.35f, 0.4f}, 8);
           cock.Of("#FFFDF6").Lathe({0, 0.5f, 0}, std::array<Vector2, 2>{{{0.3f, 0}, {0.95f, 1.5f}}}, 9);
           cock.Lathe({0, 0.5f, 0}, std::array<Vector2, 2>{{{0.9f, 1.5f}, {0.25f, 0.05f}}}, 9);
           s.Add(cock, engine::Placement({x, 0.1f, 4.2f}, engine::Quaternion::FromEuler({0, x * 20, 24}),
                                         Vector3::One()));
         }
         return s;
       }},
      {"Liberty_Memorial",
       [] {
         Shape s;
         Lawn(s, 18, 12);
         for (float x : {-6.f, 6.f}) Temple(s, {x, 0, 0}, 3.6f, 3.2f, 2.4f, 4, kStone);
         s.Of(kStone).Lathe(
             {0, 0, 0},
             std::array<Vector2, 6>{
                 {{2.2f, 0}, {2.1f, 0.8f}, {1.15f, 0.9f}, {0.9f, 10.5f}, {1.05f, 10.8f}, {0, 10.9f}}},
             12);
         s.Of("#F5A53D").Lathe({0, 10.8f, 0}, std::array<Vector2, 3>{{{0.3f, 0}, {0.6f, 0.5f}, {0, 1.9f}}},
                               8);
         return s;
       }},
      {"Heard_Museum",
       [] {
         Shape s;
         Lawn(s, 19, 13, "#DCC48F");
         Body(s, {0, 0, -3.2f}, {15, 3.4f, 4}, "#E7C9A0", 1, 9);
         HipRoof(s, {.area = {-7.5f, -5.2f, 7.5f, -1.2f},
                     .eave = 3.4f,
                     .rise = 1.2f,
                     .overhang = 0.4f,
                     .material = "#C4694F"});
         for (float x : {-6.f, 6.f}) Body(s, {x, 0, 1.2f}, {3, 3, 4.6f}, "#E7C9A0", 1, 2);
         for (int i = 0; i < 5; ++i)
           s.Of("#F2DDBB").Box({-3.9f + 1.9f * float(i), 0, -0.7f}, {-3.6f + 1.9f * float(i), 2.6f, -0.3f});
         s.Box({-4.4f, 2.5f, -0.8f}, {4.4f, 2.9f, -0.2f});
         Fountain(s, {0, 0, 2.6f});
         for (float x : {-3.f, 3.4f}) s.Add(Tree("cactus", unsigned(x + 9)), {x, 0, 4.2f});
         return s;
       }},
      {"ASU_SkySong",
       [] {
         Shape s;
         Lawn(s, 18, 13, "#DCC48F");
         Body(s, {-5.5f, 0, -3}, {6, 5, 4.5f}, "#C98F6B", 3, 5);
         Body(s, {5.5f, 0, -3}, {6, 5, 4.5f}, "#C98F6B", 3, 5);
         for (int i = 0; i < 4; ++i) {
           float x = -4.5f + 3 * float(i);
           Vector3 tip{x, 7.2f - float(i % 2) * 1.4f, 1.5f};
           s.Of("#FFFDF6");
           for (float d : {-1.8f, 1.8f}) {
             for (float face : {1.f, -1.f})
               FaceToward(s, {tip, {x + d, 3, 4.4f}, {x + d, 3.3f, -0.8f}}, Vector3{d, 1, 0} * face);
           }
           s.Of(kIron).Cylinder({x, 0, 1.5f}, 0.09f, tip.y, 6);
         }
         return s;
       }},
      {"Heritage_Park_The_Monument",
       [] {
         Shape s;
         Lawn(s, 17, 11);
         s.Of(kStone).SoftBox({-7, 0, -1.2f}, {7, 1.6f, 1.2f}, 0.08f);
         s.SoftBox({-1.5f, 0, -1.5f}, {1.5f, 7.2f, 1.5f}, 0.12f);
         for (float x : {-5.5f, -2.9f, 2.9f, 5.5f}) Statue(s, {x, 1.6f, 0}, 2, "#8C6F52");
         for (float x : {-0.7f, 0.f, 0.7f}) Statue(s, {x, 7.2f, 0}, 2.1f, "#8C6F52");
         for (float x : {-7.f, 7.f}) s.Add(Tree("pine", unsigned(x + 20), 7), {x, 0, -3.5f}, 0, 0.8f);
         return s;
       }},
      {"USS_Midway_Museum",
       [] {
         Shape s;
         s.Of(kWater).SoftBox({-11, -0.2f, -4.5f}, {11, 0.08f, 4.5f}, 0.05f);
         Shape hull;
         hull.Of("#8B979E").Prism(
             std::array<Vector2, 6>{{{-8.5f, 0}, {8, 0}, {10, 2.2f}, {10, 2.6f}, {-9.3f, 2.6f}, {-9.3f, 2}}},
             -1.7f, 1.7f);
         s.Add(hull);
         s.Of("#6F7B82").Box({-9.6f, 2.6f, -2.3f}, {10.2f, 2.85f, 2.3f});
         s.Of("#FFFDF6").Box({-9, 2.86f, -0.06f}, {9.6f, 2.88f, 0.06f});
         Body(s, {1.2f, 2.85f, -1.6f}, {3.4f, 2.2f, 1.1f}, "#A9B3B8", 2, 4);
         s.Of("#A9B3B8").Cylinder({1.2f, 5, -1.6f}, 0.12f, 2.2f, 6);
         for (float x : {-7.5f, -5.5f, -3.5f, 5.f, 7.2f}) Plane(s, {x, 2.88f, x > 0 ? 1.1f : 0.9f}, 40);
         return s;
       }},
      {"Coronado_Hotel",
       [] {
         Shape s;
         Lawn(s, 20, 12);
         Body(s, {-1.5f, 0, -1}, {13, 4.6f, 6}, kMarble, 3, 12);
         HipRoof(
             s,
             {.area = {-8, -4, 5, 2}, .eave = 4.6f, .rise = 2.2f, .overhang = 0.4f, .material = "#C4574A"});
         s.Of(kMarble).Lathe({6.5f, 0, 0.5f}, std::array<Vector2, 2>{{{2.8f, 0}, {2.8f, 5.4f}}}, 14);
         s.Of(kGlass).Lathe({6.5f, 3.6f, 0.5f}, std::array<Vector2, 2>{{{2.83f, 0}, {2.83f, 0.9f}}}, 14);
         s.Of("#C4574A").Lathe({6.5f, 5.3f, 0.5f},
                               std::array<Vector2, 4>{{{3.3f, 0}, {1.6f, 2.6f}, {0.9f, 3.4f}, {0, 5}}}, 14);
         for (float x : {-5.5f, -1.5f, 2.5f}) {
           s.Of(kMarble).Box({x - 0.7f, 4.6f, 0.4f}, {x + 0.7f, 5.9f, 1.9f});
           Pyramid(s, {x, 5.9f, 1.15f}, 1.8f, 1.8f, 1.1f, "#C4574A");
         }
         for (float x : {-8.5f, 9.f}) s.Add(Tree("palm", unsigned(x + 20), 7), {x, 0, 4}, 0, 0.9f);
         return s;
       }},
      {"MoPop",
       [] {
         Shape s;
         Lawn(s, 18, 12);
         s.Of("#A6588F").Ball({-4.6f, 1.8f, 0}, {3.8f, 3.1f, 3.2f}, 12);
         s.Of("#E0B23F").Ball({0, 2.4f, -0.6f}, {3.4f, 3.6f, 3.0f}, 12);
         s.Of("#6FA8C9").Ball({4.4f, 1.7f, 0.3f}, {3.6f, 2.8f, 3.1f}, 12);
         s.Of("#C9CED1").Ball({1.4f, 1.4f, 2.2f}, {2.4f, 2, 2}, 12);
         s.Of("#D95B4D").Ball({6.8f, 1.1f, 1.8f}, {1.7f, 1.6f, 1.6f}, 10);
         s.Of("#3F4A52").Box({0.4f, 0, 3.8f}, {2.4f, 1.6f, 4.25f});
         return s;
       }},
      {"Mt_Rainier",
       [] {
         Shape s;
         Mountain(s, {0, -0.2f, 0}, 9.5f, 11, 3);
         Mountain(s, {6.5f, -0.2f, 2.5f}, 4.5f, 5, 5);
         return s;
       }},
      {"Adler_Planetarium",
       [] {
         Shape s;
         Lawn(s, 16, 14);
         s.Of("#C9B6A2").Lathe({},
                               std::array<Vector2, 8>{{{6, 0},
                                                       {6, 1.6f},
                                                       {4.7f, 1.6f},
                                                       {4.7f, 3},
                                                       {3.6f, 3},
                                                       {3.6f, 4.2f},
                                                       {3.2f, 4.2f},
                                                       {0, 4.2f}}},
                               12);
         SmoothNormals(s, 20);
         Dome(s, {0, 4.2f, 0}, 2.9f, kGreen, 0.4f, kGreen);
         s.Of("#D8D0C0").Box({-1.3f, 0, 5}, {1.3f, 0.5f, 8});
         return s;
       }},
      {"Navy_Pier",
       [] {
         Shape s;
         s.Of(kWater).SoftBox({-11, -0.2f, -5}, {11, 0.06f, 5}, 0.05f);
         s.Of("#C9B6A2").Box({-10.5f, 0, -2.6f}, {10, 0.7f, 2.6f});
         Body(s, {-6.5f, 0.7f, 0}, {6, 2.4f, 3.6f}, kBrick, 1, 6);
         for (float x : {-9.2f, -3.8f}) Spire(s, {x, 0.7f, 1}, 1.3f, 4, 1.5f, kBrick, kGreen, 2);
         FerrisWheel(s, {2.6f, 0.7f, 0}, 3.9f);
         Dome(s, {8, 0.7f, 0}, 1.7f, kSlate, 1.2f);
         return s;
       }},
      {"Statue_Of_Liberty",
       [] {
         Shape s;
         s.Of(kWater).SoftBox({-8, -0.2f, -8}, {8, 0.05f, 8}, 0.05f);
         s.Of(kGrass).Lathe({}, std::array<Vector2, 3>{{{6.4f, 0}, {6, 0.4f}, {0, 0.4f}}}, 11);
         s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{4.6f, 0.4f}, {4.4f, 1.4f}, {0, 1.4f}}}, 10);
         Body(s, {0, 1.4f, 0}, {3, 3.4f, 3}, kStone, 1, 2);
         Statue(s, {0, 4.8f, 0}, 6.2f, kGreen);
         s.Of(kGreen).Beam({0.5f, 9.4f, 0}, {1.3f, 11.6f, 0.2f}, 0.42f, 0.42f);
         s.Of(kGold).Ball({1.4f, 12.1f, 0.2f}, {0.34f, 0.5f, 0.34f}, 8);
         s.Of(kGreen).Box({-0.95f, 8.1f, 0.5f}, {-0.35f, 9.1f, 0.75f});
         for (int i = 0; i < 7; ++i) {
           float angle = 0.45f + 0.375f * float(i);
           s.Beam({0, 10.5f, 0.1f}, {std::cos(angle) * 0.95f, 10.5f + std::sin(angle) * 0.95f, 0.1f}, 0.1f,
                  0.1f);
         }
         return s;
       }},
      {"Central_Park",
       [] {
         Shape s;
         Lawn(s, 20, 16);
         s.Of(kWater).Lathe({-3, 0.02f, 1}, std::array<Vector2, 3>{{{4.2f, 0.05f}, {4, 0.08f}, {0, 0.08f}}},
                            13);
         s.Of("#D9C7A3").Box({2.6f, 0, -8}, {4, 0.1f, 8});
         s.Of(kStone).Prism(
             std::array<Vector2, 5>{{{-6.5f, 0}, {-3, 0}, {-3.6f, 0.9f}, {-4.8f, 1.3f}, {-6, 0.9f}}}, 0.3f,
             1.7f);
         constexpr std::array<std::array<float, 2>, 9> places = {{{-8.5f, -6},
                                                                  {-5, -6.2f},
                                                                  {-1.5f, -5.6f},
                                                                  {6.5f, -5.5f},
                                                                  {8.5f, -1},
                                                                  {6.2f, 2.5f},
                                                                  {8.3f, 6},
                                                                  {-8.6f, 6.2f},
                                                                  {0.6f, 6.3f}}};
         constexpr std::array kinds = {"oak",   "maple", "beech", "oak", "blossom",
                                       "maple", "oak",   "birch", "oak"};
         for (size_t i = 0; i < places.size(); ++i)
           s.Add(Tree(kinds[i], unsigned(i), 6), {places[i][0], 0, places[i][1]}, 0, 0.85f);
         return s;
       }},
      {"St_Louis_Cathedral",
       [] {
         Shape s;
         Lawn(s, 14, 13);
         Body(s, {0, 0, -1.5f}, {7, 5, 9}, kMarble, 2, 4);
         GableRoof(s, s,
                   {.area = {-3.5f, -6, 3.5f, 3},
                    .eave = 5,
                    .rise = 2.2f,
                    .alongX = false,
                    .gable = kMarble,
                    .material = kSlate});
         Spire(s, {0, 0, 3}, 2.2f, 7.6f, 4.4f, kMarble, kSlate);
         for (float x : {-3.1f, 3.1f}) Spire(s, {x, 0, 3}, 1.7f, 5.8f, 3.2f, kMarble, kSlate);
         Clock(s, {0, 6.6f, 4.12f}, 0.55f, 0);
         return s;
       }},
      {"Jackson_Square",
       [] {
         Shape s;
         Lawn(s, 16, 16);
         for (float turn : {0.f, 45.f, 90.f, 135.f}) {
           Shape path;
           path.Of("#E2D2B0").Box({-0.7f, 0, -7.6f}, {0.7f, 0.1f, 7.6f});
           s.Add(path, {}, turn);
         }
         s.Of(kStone).SoftBox({-1.1f, 0, -1.1f}, {1.1f, 2.2f, 1.1f}, 0.1f);
         s.Of("#5E7F76").SoftBox({-0.35f, 2.9f, -0.9f}, {0.35f, 3.6f, 0.9f}, 0.15f);  // the general's horse
         for (float x : {-0.25f, 0.2f}) s.Box({x, 2.2f, -0.7f}, {x + 0.1f, 3, -0.55f});
         s.Beam({0, 3.4f, 0.7f}, {0, 4.3f, 1.3f}, 0.3f, 0.35f);
         Statue(s, {0, 3.4f, 0}, 1.6f, "#5E7F76");
         for (int i = 0; i < 8; ++i) {
           float angle = 0.39f + float(i) * 0.785f;
           s.Add(i % 2 ? Tree("oak", unsigned(i), 6) : FlowersFromAfar(unsigned(i), 1.8f, 1.2f),
                 {std::cos(angle) * 5, 0.05f, std::sin(angle) * 5}, 0, i % 2 ? 0.65f : 1);
         }
         for (float z : {-7.9f, 7.9f}) Railing(s, {-7.9f, 0, z}, {7.9f, 0, z}, "#3F4A52", true, 1);
         return s;
       }},
      {"Cape_Florida_Light",
       [] {
         Shape s;
         Lawn(s, 14, 12, "#EBD9A8");
         s.Of("#FFFDF6").Lathe({}, std::array<Vector2, 2>{{{1.7f, 0}, {1.05f, 9}}}, 14);
         s.Of("#3F4A52").Lathe(
             {0, 9, 0}, std::array<Vector2, 4>{{{1.5f, 0}, {1.5f, 0.25f}, {0.8f, 0.25f}, {0.8f, 0.3f}}}, 14);
         s.Of("#FFE9A8").Cylinder({0, 9.3f, 0}, 0.75f, 1.2f, 10);
         s.Of("#C4574A").Lathe({0, 10.5f, 0}, std::array<Vector2, 2>{{{1.05f, 0}, {0, 0.95f}}}, 12);
         Body(s, {4, 0, -1}, {3.4f, 2, 2.8f}, "#FFFDF6", 1, 3);
         GableRoof(s, s,
                   {.area = {2.3f, -2.4f, 5.7f, 0.4f},
                    .eave = 2,
                    .rise = 1.2f,
                    .overhang = 0.3f,
                    .gable = "#FFFDF6",
                    .material = "#C4574A"});
         for (float x : {-4.5f, -2.6f, 5.4f})
           s.Add(Tree("palm", unsigned(x + 12), 7), {x, 0, x > 0 ? 3 : -2.5f});
         return s;
       }},
      {"Freedom_Tower_Miami",
       [] {
         Shape s;
         Lawn(s, 15, 12);
         Body(s, {0, 0, 0}, {11, 3.4f, 7}, "#F1D59A", 2, 10);
         Body(s, {0, 3.4f, 0}, {4.6f, 6.4f, 4.6f}, "#F1D59A", 5, 4);
         Body(s, {0, 9.8f, 0}, {3, 2.6f, 3}, "#F7E4B8", 2, 2);
         Dome(s, {0, 12.4f, 0}, 1.2f, "#C98B5E", 0.5f);
         return s;
       }},
      {"Vizcaya_Museum_And_Gardens",
       [] {
         Shape s;
         Lawn(s, 19, 15);
         Body(s, {0, 0, -3.5f}, {11, 4, 5}, "#F4E3C3", 2, 8);
         HipRoof(s, {.area = {-5.5f, -6, 5.5f, -1},
                     .eave = 4,
                     .rise = 1.2f,
                     .overhang = 0.45f,
                     .material = "#C9764F"});
         for (float x : {-5.f, 5.f}) {
           Body(s, {x, 0, -3.5f}, {2.6f, 5.4f, 5.6f}, "#F4E3C3", 2, 2);
           Pyramid(s, {x, 5.4f, -3.5f}, 3.2f, 6.2f, 1.1f, "#C9764F");
         }
         Fountain(s, {0, 0, 3.4f});
         for (float x : {-6.f, -3.2f, 3.2f, 6.f})
           s.Add(Hedge(1.9f), {x, 0.05f, 3.4f}),
               s.Add(Tree("cypress", unsigned(x + 9), 6), {x, 0, 6}, 0, 0.6f);
         return s;
       }},
      {"Palace_Of_WestMinster",
       [] {
         Shape s;
         Lawn(s, 21, 10);
         constexpr std::string_view sand = "#DFC38E";
         Body(s, {0, 0, 0}, {15, 3.8f, 4.4f}, sand, 3, 18);
         GableRoof(s, s,
                   {.area = {-7.5f, -2.2f, 7.5f, 2.2f},
                    .eave = 3.8f,
                    .rise = 1.2f,
                    .overhang = 0.1f,
                    .gable = sand,
                    .material = kSlate});
         for (int i = 0; i < 8; ++i) Pyramid(s, {-7 + 2 * float(i), 3.8f, 2.2f}, 0.4f, 0.4f, 1.2f, sand);
         Body(s, {8.4f, 0, 0.6f}, {2, 9, 2}, sand, 6, 2);
         s.Of(sand).Box({7.2f, 9, -0.6f}, {9.6f, 11.2f, 1.8f});
         for (float turn : {0.f, 90.f, 180.f, 270.f}) {
           engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
           Clock(s, Vector3{8.4f, 10.1f, 0.6f} + around * Vector3{0, 0, 1.21f}, 0.85f, turn);
         }
         Pyramid(s, {8.4f, 11.2f, 0.6f}, 2.5f, 2.5f, 3.4f, kSlate);
         Body(s, {-8.2f, 0, 0}, {2.8f, 8, 2.8f}, sand, 5, 3);
         for (float x : {-9.5f, -6.9f}) {
           for (float z : {-1.3f, 1.3f}) Pyramid(s, {x, 8, z}, 0.6f, 0.6f, 1.6f, sand);
         }
         return s;
       }},
      {"St_Pauls_Cathedral",
       [] {
         Shape s;
         Lawn(s, 15, 14);
         Body(s, {0, 0, -1.5f}, {8, 4.6f, 10}, kStone, 2, 5);
         Temple(s, {0, 0, 2.6f}, 5, 2, 4.2f, 6, kStone);
         for (float x : {-3.8f, 3.8f}) {
           Body(s, {x, 0, 3.4f}, {1.9f, 6.2f, 1.9f}, kStone, 3, 1);
           Dome(s, {x, 6.2f, 3.4f}, 0.85f, kSlate, 0.6f);
         }
         Dome(s, {0, 4.6f, -1.5f}, 3, "#8CA3A8", 2.6f);
         return s;
       }},
      {"Westminster_Abbey",
       [] {
         Shape s;
         Lawn(s, 13, 15);
         Body(s, {0, 0, -1.5f}, {5, 5.4f, 10}, kStone, 2, 3);
         GableRoof(s, s,
                   {.area = {-2.5f, -6.5f, 2.5f, 3.5f},
                    .eave = 5.4f,
                    .rise = 1.9f,
                    .alongX = false,
                    .gable = kStone,
                    .material = kSlate});
         for (float x : {-2.3f, 2.3f}) {
           Body(s, {x, 0, 4}, {2.2f, 9.4f, 2.2f}, kStone, 4, 1);
           for (float a : {-0.9f, 0.9f}) {
             for (float b : {-0.9f, 0.9f}) Pyramid(s, {x + a, 9.4f, 4 + b}, 0.45f, 0.45f, 1.3f, kStone);
           }
         }
         s.Of("#7A5A42").Box({-0.6f, 0, 5}, {0.6f, 1.9f, 5.15f});
         return s;
       }},
      {"The_Custom_House",
       [] {
         Shape s;
         Lawn(s, 21, 11);
         Body(s, {0, 0, -1}, {17, 3.6f, 5}, kMarble, 2, 15);
         Temple(s, {0, 0, -0.4f}, 5, 4.4f, 3.7f, 4, kMarble);
         Dome(s, {0, 5, -1}, 1.5f, kGreen, 2.2f);
         return s;
       }},
      {"St_Marys_Pro_Cathedral",
       [] {
         Shape s;
         Lawn(s, 13, 13);
         Temple(s, {0, 0, -0.5f}, 8, 8, 4.6f, 6, kStone);
         return s;
       }},
      {"General_Post_Office",
       [] {
         Shape s;
         Lawn(s, 20, 10);
         Body(s, {0, 0, -1}, {16, 4.8f, 4.6f}, kStone, 3, 13);
         Temple(s, {0, 0, -0.2f}, 6, 4, 4.9f, 6, kStone);
         for (float x : {-2.6f, 0.f, 2.6f}) Statue(s, {x, 6.6f, 2.8f}, 1.3f, kGreen);
         s.Of(kIron).Cylinder({0, 6.5f, -1}, 0.06f, 3.4f, 6);
         s.Of("#6FAE5E").Box({0, 9, -1.02f}, {0.5f, 9.7f, -0.98f}),
             s.Of("#FFFDF6").Box({0.5f, 9, -1.02f}, {1, 9.7f, -0.98f}),
             s.Of("#F59A4B").Box({1, 9, -1.02f}, {1.5f, 9.7f, -0.98f});
         return s;
       }},
  };
  return drawings;
}

void Awning(Shape& s, float left, float right, float high, float back, float front, std::string_view color) {
  int stripes = std::max(2, int((right - left) / 0.5f));
  for (int i = 0; i < stripes; ++i) {
    float a = left + (right - left) * float(i) / float(stripes),
          b = left + (right - left) * float(i + 1) / float(stripes);
    std::string_view stripe = i % 2 ? "#FFFDF6" : color;
    Slab(s, {{a, high - 0.7f, front}, {b, high - 0.7f, front}, {b, high, back}, {a, high, back}}, 0.08f,
         stripe, stripe);
  }
}

}  // namespace

Shape DrawLandmark(std::string_view name) {
  auto drawing = Drawings().find(name);
  if (drawing == Drawings().end()) throw std::runtime_error("no landmark " + std::string(name));
  return drawing->second();
}

std::vector<std::string> LandmarkNames() {
  std::vector<std::string> names;
  for (const auto& [name, drawing] : Drawings()) names.push_back(name);
  return names;
}

Shape Market() {
  Shape s;
  Lawn(s, 17, 14, "#DCCDAE");
  Body(s, {0, 0, -2.4f}, {12, 3.8f, 5}, "#F4E3C3", 1, 7);
  GableRoof(s, s,
            {.area = {-6, -4.9f, 6, 0.1f},
             .eave = 3.8f,
             .rise = 2.2f,
             .overhang = 0.6f,
             .gable = "#F4E3C3",
             .material = "#2BA59A"});
  Awning(s, -5.8f, 5.8f, 3, 0.1f, 1.8f, "#F2786B");
  constexpr std::array<std::string_view, 3> cloths = {"#F5B83D", "#2BA59A", "#F2786B"};
  constexpr std::array<std::string_view, 4> goods = {"#E9644F", "#8FB94A", "#F5B83D", "#A9709E"};
  for (int stall = 0; stall < 3; ++stall) {
    float x = -4.8f + 4.8f * float(stall);
    for (float px : {-1.3f, 1.3f}) {
      for (float pz : {3.2f, 4.9f})
        s.Of("#B98152").Box({x + px - 0.06f, 0, pz - 0.06f}, {x + px + 0.06f, 2.3f, pz + 0.06f});
    }
    Awning(s, x - 1.5f, x + 1.5f, 2.9f, 3, 5.3f, cloths[size_t(stall)]);
    s.Of("#B98152").SoftBox({x - 1.2f, 0.4f, 3.8f}, {x + 1.2f, 0.95f, 4.8f}, 0.04f);
    for (int i = 0; i < 10; ++i) {
      s.Of(goods[size_t(i + stall) % 4])
          .Ball({x - 1 + 0.22f * float(i), 1.03f, 4.1f + 0.3f * float(i % 2)}, {0.13f, 0.12f, 0.13f}, 5);
    }
  }
  return s;
}

Shape HeartsHouse() {
  Shape s;
  Lawn(s, 13, 12);
  Body(s, {0, 0, -0.5f}, {8, 3.6f, 6}, "#FFF3E8", 1, 5);
  HipRoof(
      s, {.area = {-4, -3.5f, 4, 2.5f}, .eave = 3.6f, .rise = 1.9f, .overhang = 0.6f, .material = "#E8806F"});
  s.Of("#F2786B").Box({-0.7f, 0, 2.5f}, {0.7f, 2.2f, 2.62f});
  s.Of("#E0493F");
  // A heart: two rounds and a point.
  Vector3 at{0, 7.4f, -0.5f};
  for (float side : {-1.f, 1.f}) s.Ball(at + Vector3{side * 0.62f, 0.35f, 0}, {0.85f, 0.85f, 0.5f}, 12);
  s.Lathe(at + Vector3{0, -1.45f, 0},
          std::array<Vector2, 4>{{{0, 0}, {0.75f, 0.8f}, {1.22f, 1.5f}, {0.6f, 1.9f}}}, 12);
  s.Of(kMarble).Cylinder({0, 5.2f, -0.5f}, 0.12f, 1, 8);
  for (float x : {-4.6f, 4.6f})
    s.Add(FlowersFromAfar(unsigned(x + 9), 1.2f, 3), {x, 0.05f, 3.4f}),
        s.Add(Tree("blossom", unsigned(x + 7), 6), {x, 0, -4}, 0, 0.7f);
  return s;
}

Shape VotingOffice() {
  Shape s;
  Lawn(s, 14, 12, "#DCCDAE");
  Temple(s, {0, 0, -1}, 7.6f, 5, 3.8f, 5, "#E7EEF0", "#559FCB");
  // The ballot box before it is as large as a cart.
  s.Of("#559FCB").SoftBox({3.9f, 0, 2.8f}, {6, 1.7f, 4.3f}, 0.08f);
  s.Of("#2F4858").Box({4.4f, 1.68f, 3.45f}, {5.5f, 1.72f, 3.65f});
  s.Of("#FFFDF6").Box({4.6f, 1.6f, 3.5f}, {5.3f, 2.5f, 3.6f});
  s.Of("#F5B83D").Ball({4.95f, 0.9f, 4.3f}, {0.36f, 0.36f, 0.06f}, 10);
  return s;
}

Shape ClubHouse(int look) {
  Shape s;
  Lawn(s, 14, 13);
  float width = 5 + 1.3f * float(look), height = look < 2 ? 3.2f : 5.6f;
  constexpr std::array<std::string_view, 4> walls = {"#D9B98C", "#E7D8C0", "#CFE0D4", "#F4EFE6"},
                                            roofs = {"#A87444", "#C4694F", "#2BA59A", "#3D5A73"};
  Body(s, {0, 0, -1}, {width, height, 5}, walls[size_t(look)], look < 2 ? 1 : 2, 3 + look);
  GableRoof(s, s,
            {.area = {-width / 2, -3.5f, width / 2, 1.5f},
             .eave = height,
             .rise = 2.2f,
             .overhang = 0.5f,
             .gable = walls[size_t(look)],
             .material = roofs[size_t(look)]});
  s.Of("#7A4E2D").Box({-0.6f, 0, 1.5f}, {0.6f, 2.1f, 1.62f});
  Awning(s, -1.6f, 1.6f, 2.9f, 1.5f, 2.7f, "#F5B83D");
  if (look >= 1) {
    for (float x : {-width / 2 - 0.8f, width / 2 + 0.8f}) {
      s.Of(kMarble).Cylinder({x, 0, 2.4f}, 0.07f, 4.6f, 6);
      s.Of("#F2786B").Box({x, 3.6f, 2.38f}, {x + 1.1f, 4.4f, 2.42f});
    }
  }
  if (look >= 2) Spire(s, {width / 2 - 1, 0, -2}, 2, 8, 2.4f, walls[size_t(look)], roofs[size_t(look)]);
  if (look == 3) {
    Spire(s, {-width / 2 + 1, 0, -2}, 2, 8, 2.4f, walls[3], roofs[3]);
    Fountain(s, {0, 0, 4.4f});
  }
  return s;
}

Shape Park(int kind) {
  Shape s;
  Lawn(s, 16, 20, "#9FCB6C");
  if (kind % 4 == 0) {  // a pond with ducks
    s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{5.2f, 0.06f}, {5, 0.16f}, {4.8f, 0.1f}}}, 15);
    s.Of(kWater).Lathe({}, std::array<Vector2, 2>{{{4.9f, 0.1f}, {0, 0.1f}}}, 15);
    Fountain(s, {0, 0, 0});
    for (int i = 0; i < 4; ++i) {
      float angle = float(i) * 1.7f;
      s.Of("#FFFDF6").Ball({std::cos(angle) * 3.3f, 0.22f, std::sin(angle) * 3.3f}, {0.26f, 0.16f, 0.2f}, 7);
      s.Of("#F5B83D").Ball({std::cos(angle) * 3.3f + 0.24f, 0.42f, std::sin(angle) * 3.3f},
                           {0.11f, 0.11f, 0.11f}, 6);
    }
  } else if (kind % 4 == 1) {  // a playground
    s.Of("#EBD9A8").Lathe({}, std::array<Vector2, 2>{{{6.4f, 0.09f}, {0, 0.09f}}}, 14);
    for (float x : {-3.4f, -0.6f}) {
      for (float z : {-0.9f, 0.9f}) s.Of("#2BA59A").Beam({x, 0, z}, {x, 2.6f, 0}, 0.13f, 0.13f);
    }
    s.Beam({-3.5f, 2.6f, 0}, {-0.5f, 2.6f, 0}, 0.13f, 0.13f);
    for (float x : {-2.7f, -1.4f}) {
      for (float d : {-0.25f, 0.25f}) s.Of(kIron).Beam({x + d, 0.7f, 0}, {x + d, 2.6f, 0}, 0.03f, 0.03f);
      s.Of("#F2786B").Box({x - 0.3f, 0.64f, -0.15f}, {x + 0.3f, 0.72f, 0.15f});
    }
    for (float x : {1.4f, 2.8f}) {
      for (float z : {-0.7f, 0.7f})
        s.Of("#B98152").Box({x - 0.08f, 0, z - 0.08f}, {x + 0.08f, 2.9f, z + 0.08f});
    }
    s.Of("#F5B83D").Box({1.3f, 1.5f, -0.8f}, {2.9f, 1.62f, 0.8f});
    Pyramid(s, {2.1f, 2.9f, 0}, 2.1f, 2.1f, 0.9f, "#F2786B");
    Slab(s, {{1.7f, 1.6f, 0.8f}, {2.5f, 1.6f, 0.8f}, {2.5f, 0.2f, 3.6f}, {1.7f, 0.2f, 3.6f}}, 0.1f, "#559FCB",
         "#397AA2");
  } else if (kind % 4 == 2) {  // a band stand
    s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{3.3f, 0}, {3.3f, 0.6f}, {0, 0.6f}}}, 8);
    for (int i = 0; i < 8; ++i)
      s.Of(kMarble).Cylinder({std::cos(float(i) * 0.785f) * 2.8f, 0.6f, std::sin(float(i) * 0.785f) * 2.8f},
                             0.11f, 2.7f, 6);
    s.Of(kMarble).Lathe({0, 3.2f, 0}, std::array<Vector2, 3>{{{0, 0}, {3.4f, 0}, {3.4f, 0.25f}}}, 8);
    s.Of("#2BA59A").Lathe({0, 3.4f, 0}, std::array<Vector2, 3>{{{3.6f, 0}, {1.2f, 1.2f}, {0, 2.1f}}}, 8);
    s.Of(kGold).Ball({0, 5.6f, 0}, {0.16f, 0.24f, 0.16f}, 8);
  } else {  // beds of roses
    for (float x : {-4.2f, 0.f, 4.2f}) {
      for (float z : {-4.4f, 0.f, 4.4f})
        s.Add(FlowersFromAfar(unsigned(x * 3 + z + 40), 2.9f, 2.6f), {x, 0.05f, z});
    }
  }
  for (float x : {-6.4f, 6.4f}) {
    for (float z : {-7.4f, 7.4f})
      s.Add(Tree(kind % 2 ? "oak" : "blossom", unsigned(x + z + 30), 6), {x, 0, z}, 0, 0.72f);
  }
  return s;
}

}  // namespace content
