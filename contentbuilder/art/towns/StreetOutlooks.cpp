// What closes the view behind the houses of a street.
#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/towns/Countryside.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

constexpr unsigned kHillsInRange = 3, kFirstBehind = 4, kBehind = 3;  // ranges behind the house

// Three hills side by side.
void AddRange(Prefab& scene, const std::string& name, unsigned range, const std::string& hill, float tall = 1,
              float farther = 0) {
  constexpr float apart = 15;  // degrees around the street
  Prefab& hills = scene.Add(name);
  for (unsigned i = range * kHillsInRange; i < (range + 1) * kHillsInRange; ++i) {
    const float bearing = apart * (float(i) + 0.5f), angle = engine::Radians(bearing),
                away = farther + (i % kHillsInRange == 1 ? 118.f : 152.f),
                size = 0.88f + 0.3f * Noise::Random(i, 34);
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
  static const std::vector<Outlook> outlooks = {
      {"hill_groves",
       0.72f,
       0,
       {-78, -58, -22, 14, 33, 52},
       {Thing("church", {-10, 0, -92}, 12, 0.86f), Thing("church", {-84, 0, -78}, 40, 0.62f)}},
      {"hill_apples", 0.78f, 0, {-70, -20, 22, 44, 63}, {Thing("windmill", {-78, 3, -84}, 35, 0.74f)}},
      {"hill_woods",
       0.74f,
       36,
       {-76, 10, 36, 56},
       {Thing("lake", {-48, 0, -94}, 26), Thing("shore_sails_0", {-82, 0, -68.5f}, 200)}},
      {"hill_wheat",
       0.54f,
       0,
       {-62, -20, 20, 48, 66},
       {Thing("windmill", {-15, 0, -96}, 12, 0.72f), Thing("windmill", {-82, 0, -86}, 45, 0.74f)}},
      {"hill_vines",
       0.82f,
       0,
       {-66, -22, 24, 56},
       {Thing("villa", {-18, 6, -116}, 14, 0.66f), Thing("villa", {-88, 6, -92}, 40, 0.56f)}}};
  return outlooks;
}

}  // namespace

void AddOutlooks(Prefab& scene, float middle) {
  for (unsigned range = 0; range < kHillRanges; ++range)
    if (range < kFirstBehind || range >= kFirstBehind + kBehind)
      AddRange(scene, fmt::format("Hills{}", range), range, "hill_groves");
  for (size_t number = 0; number < Outlooks().size(); ++number) {
    const Outlook& outlook = Outlooks()[number];
    const std::string name = fmt::format("_Outlook{}", number);
    for (unsigned range = kFirstBehind; range < kFirstBehind + kBehind; ++range)
      AddRange(scene, "Hills" + name, range, outlook.hills, outlook.tall, outlook.away);
    WithoutShadows(scene.Add({.name = "Sights" + name, .children = outlook.sights}));
    Prefab woods{.name = "Woods" + name};
    for (size_t i = 0; i < outlook.groves.size(); ++i)
      woods.Add(
          Thing(fmt::format("grove_{}", (i + number) % kGroveKinds), {middle + outlook.groves[i], 0, -50}));
    scene.Add(WithoutShadows(woods));
  }
}

// Red rocks between dunes. These come in pieces, since whatever is between the house and the eye makes way.
void AddDesertOutlooks(Prefab& scene) {
  for (int i = 0; i < kHillRanges; ++i) {
    Prefab& dunes = scene.Add(Thing("hills_desert", {}, 360.f * float(i) / kHillRanges,
                                    0.85f + 0.3f * Noise::Random(unsigned(i), 34)));
    dunes.name = fmt::format("Hills{}", i);
    dunes.castsShadow = false;
  }
  auto Add = [&](const char* outlook, std::initializer_list<Prefab> rocks) {
    WithoutShadows(scene.Add({.name = outlook, .children = rocks}));
  };
  Add("Sights_Outlook03", {Thing("mesa", {-22, 0, -108}, 14, 0.8f)});
  Add("Sights_Outlook14", {Thing("mesa", {-82, 0, -86}, 220, 0.9f)});
  Add("Sights_Outlook2",
      {Thing("mesa", {-86, 0, -82}, -90, 0.74f), Thing("mesa", {-14, 0, -102}, 90, 0.74f)});
}

}  // namespace content::towns
