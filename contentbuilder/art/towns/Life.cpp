// Who walks and stands in town.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {
namespace {

// Puts lamps, benches, flower beds, people who stand and people who walk into a city's scenery.
// AddStreetLife runs the steps, and the flower beds alone go into the separate summer prefab.
// Whoever stands is picked by Crowd::Next, which takes earlier picks into account, so one Crowd
// has to pass through the steps that place standing people. Walkers come from a fixed list instead
// and loop along two paths.
Prefab Walking(int number, const City& city, const Vector3& at, float turn) {
  Prefab person{.name = "Walker",
                .at = at,
                .turn = turn,
                .scale = Vector3::One() * kTownsman,
                .components = {{{"type", "Animator"}, {"controller", "UI/World/Walk"}}}};
  Prefab& body = person.Add(Thing(fmt::format("person_{}", number), {}));
  body.name = "Body";
  // This blended dark spot takes the place of the cast shadows that are turned off for all parts
  // below.
  body.materials.emplace_back("art/soft_shadow");
  for (float side : {-1.f, 1.f}) {
    // Both legs use one mesh; multiplying the hip's x by side mirrors its place.
    Prefab& leg =
        person.Add(Thing(fmt::format("leg_{}", number),
                         people::HipOf(scenery::kTownspeople[size_t(number)]) * Vector3{side, 1, 1}));
    leg.name = side < 0 ? "Left" : "Right";
  }
  for (Prefab& part : person.children) part.castsShadow = false;
  // Index 0 is the body because it was added first; a part added before it would be dressed
  // instead.
  Dress(person.children[0], city);
  return person;
}

// Up and down both promenades, at one speed, and each on one of them.
void AddWalkers(Prefab& scenery, const City& city) {
  // The lanes lie 0.6 to either side of 14.4, at 13.8 and 15. The corners are ordered so that the
  // far lane leads towards negative x and the near one back.
  constexpr float end = 78, apart = 0.6f, middle = 14.4f;
  for (float side : {-1.f, 1.f}) {
    const std::string path = side < 0 ? "Promenade0" : "Promenade1";
    const float near = side * (middle - apart), far = side * (middle + apart);
    scenery.Add(Path(path, {{end, 0.07f, near}, {end, 0.07f, far}, {-end, 0.07f, far}, {-end, 0.07f, near}}));
    for (int i = side < 0 ? 0 : 1; i < int(scenery::kWalkers.size()); i += 2) {
      const bool isBack = i / 2 % 2 == 1;
      // Walkers on one promenade start 44 apart, as i steps by 2. In city 5, walker 3 starts at
      // -56 + 66 + 3 = 13.
      const float x = -56 + 22 * float(i) + 3 * float(city.index % 4);
      Prefab& walker = scenery.Add(Walking(scenery::kWalkers[size_t(i)], city,
                                           {x, 0.07f, isBack ? far : near}, isBack ? 270.f : 90.f));
      // Corner 0 lies ahead on the near lane and corner 2 on the far one, which has to agree with
      // the turn given above.
      walker.components.push_back(MoveOn(path, isBack ? 2 : 0, 1.05, 0.2));
    }
  }
}

// Their light is all in one with that before front doors, which is quick to draw. The game switches it on.
void AddLamps(Prefab& scenery, const City& city, const std::vector<Vector3>& places) {
  constexpr float reach = 4.6f, ground = 0.06f;
  const bool areLanterns = StyleIn(city) == "japan";
  Shape bulbs;
  for (const Vector3& at : places) {
    scenery.Add(Thing(areLanterns ? "lamp_japan" : "lamp", at));
    if (areLanterns)
      bulbs.Of("#FF9A48").Ball(at + Vector3{0.75f, 2.72f, 0}, {0.56f, 0.68f, 0.56f}, 9);
    else
      bulbs.Of("#FFE28C").Ball(at + Vector3{0, 3.3f, 0}, {0.32f, 0.32f, 0.32f}, 7);
  }
  // This has to come before any light is laid on the ground, since those patches join the same
  // shape and need to keep kLamplight.
  for (Part& part : bulbs.parts) part.material = kGlow;
  for (const Vector3& at : places)
    if (std::abs(at.z) > land::kStreetZ / 2)  // the sun outshines the others
      LayOnGround(bulbs, kLamplight, at + Vector3{0, ground, 0}, reach, reach);
  for (int lot = 0; lot < int(city.houses.size()); ++lot) {
    const LotPlace home = PlaceOfLot(lot);
    // The front is at +z, or at -z for a turned house, so the light falls 2.6 beyond the front
    // wall.
    const float door = home.z + (home.turned ? -1.f : 1.f) * (houseDepth / 2 + 2.6f);
    LayOnGround(bulbs, kLamplight, {home.x, 0.15f, door}, 8, 6);
  }
  scenery.Add({.name = "Lamplight",
               .active = false,
               .shape = bulbs,
               .materials = MaterialsOf(bulbs),
               .castsShadow = false});
}

// Lamps along the streets and, beside benches, along the promenades.
void AddLampsAndBenches(Prefab& scenery, const City& city) {
  std::vector<Vector3> lamps;
  for (float side : {-1.f, 1.f})
    for (int i = 0; i < 7; ++i) {
      const float x = -84 + 28 * float(i);
      for (float edge : {-1.f, 1.f})
        lamps.push_back({x, 0.07f, side * land::kStreetZ + edge * (land::kStreetHalf + 0.5f)});
      if (i % 2 == 0) continue;  // the square stays calm between them
      scenery.Add(Thing("bench", {x + 9, 0.05f, side * 17.6f}, side > 0 ? 180 : 0));
      lamps.push_back({x + 12.5f, 0.05f, side * 13});
    }
  AddLamps(scenery, city, lamps);
}

// Where neither stories nor trees hide them, and across the streets.
void AddPassersby(Prefab& scenery, const City& city, Crowd& crowd) {
  constexpr float edge = 16.2f, street = land::kStreetZ + land::kStreetHalf + 0.6f;
  constexpr std::array<Vector2, 9> places = {{{-45.5f, -edge},
                                              {2.5f, -edge},
                                              {49.5f, -edge},
                                              {-77.2f, edge},
                                              {-29.7f, edge},
                                              {17.7f, edge},
                                              {65.2f, edge},
                                              {12, -street},
                                              {-18, street}}};
  // Each city gets its own range of seeds, such as 2001 to 2009 for city 2, so its turns are the
  // same in each build.
  unsigned seed = unsigned(city.index) * 1000;
  int number = city.index;
  for (const Vector2& place : places) {
    const Vector3 at{place.x, 0.07f, place.y};
    const float turn = kTowardsCamera + (80 * Noise::Random(++seed, 1) - 40);
    // Three of the nine places go to children: in city 0 the first, fourth and seventh.
    const bool isChild = ++number % 3 == 1;
    const std::optional<int> person = isChild ? crowd.Next(at, kPlaying) : crowd.Next(at);
    // A place stays empty rather than show somebody twice within sight.
    if (!person) continue;
    // Child meshes count from 0, so the numbers in kPlaying have to be consecutive.
    Dress(scenery.Add(isChild ? Thing(fmt::format("child_{}", *person - kPlaying[0]), at, turn, kTownsman)
                              : Resting(*person, at, turn)),
          city);
  }
}

}  // namespace

Prefab Resting(int number, const Vector3& at, float turn, float size) {
  Prefab person = Thing(fmt::format("person_{}", number), at, turn, size);
  if (scenery::kTownspeople[size_t(number)] != people::Who::Neighbour) return person;
  Prefab& arm = person.Add(Thing("arm_waving", people::ShoulderOf(people::Who::Neighbour)));
  arm.castsShadow = false;
  arm.components.push_back({{"type", "Animator"}, {"controller", "UI/World/Wave"}});
  return person;
}

std::optional<int> Crowd::Next(const Vector3& at, std::span<const int> of) {
  constexpr float inSight = 56;
  std::optional<int> next;
  for (float farthest = inSight; int person : of) {
    // Whoever does not stand yet counts as 112 away, the most possible. Others count by their
    // nearest double, so with doubles at 60 and 90 it is 60, which is still beyond the 56 in
    // sight.
    float away = 2 * inSight;
    for (const auto& [who, place] : standing_)
      if (who == person) away = std::min(away, (place - at).Length());
    // The comparison is strict, so on a tie the earlier in the list wins, and exactly 56 is too
    // near.
    if (away > farthest) farthest = away, next = person;
  }
  if (next) Stand(*next, at);
  return next;
}

void AddStreetLife(Prefab& scenery, Prefab& summer, const City& city, Crowd& crowd) {
  AddLampsAndBenches(scenery, city);
  // Four beds in a row share a kind: in city 2, bed 5 gets (1 + 2) % 4 = 3.
  for (int number = 0; const Vector2& bed : FlowerBeds(city))
    summer.Add(Thing(fmt::format("flowerbed_{}", (number++ / 4 + city.index) % 4), {bed.x, 0.03f, bed.y}));
  AddPassersby(scenery, city, crowd);
  AddWalkers(scenery, city);
}

}  // namespace content::towns
