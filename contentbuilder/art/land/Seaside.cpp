// All that stands and swims where a town ends at the sea.
#include <array>
#include <cmath>

#include "contentbuilder/art/land/ShoreParts.h"
#include "contentbuilder/art/paint/Noise.h"

namespace content::land {
namespace {

// Furnishes the seaside: it gathers the drawings of beach and water in one table, built on first
// use, and places things by name in a Prefab. SeasideNames and DrawSeaside read that table, while
// AddSeaside fills the scenery, first with what every shore has and then with fishermen for the
// nordic style or a bathing beach for the others. Depths along z come mostly from ShoreAt and
// DunesAt, so things follow the curves of the ground. If a name occurs twice, the first drawing
// stays.
const Drawings& All() {
  static const Drawings all = [] {
    Drawings things{{"shore_surf", Surf}};
    for (const Drawings& some : {OnSand(), InWater()}) things.insert(some.begin(), some.end());
    return things;
  }();
  return all;
}

void Put(Prefab& scenery, const std::string& name, const Vector3& at, float turn = 0, float size = 1) {
  scenery.Add(Thing(name, at, turn, size)).castsShadow = false;
}

void PutMoving(Prefab& scenery, const std::string& name, const std::string& part, std::string_view controller,
               const Vector3& at, float turn = 0) {
  // The outer node holds place, turn and Animator; the picture hangs below it at the origin under
  // the name in part. Motion of the child thus leaves the place of the whole alone.
  Prefab moved = Thing(name, {});
  moved.name = part, moved.castsShadow = false;
  scenery
      .Add({.name = name,
            .at = at,
            .turn = turn,
            .components = {{{"type", "Animator"}, {"controller", controller}}}})
      .Add(std::move(moved));
}

// The offset counts from the place, and several rows may name the same place.
struct Company {
  std::string_view place, person;
  Vector3 at;
  float turn;
};
constexpr std::array<Company, 15> kCompany = {
    {{"shore_sunshades_0", "shore_guest_0", {1.9f, 0.05f, 0.4f}, 14},
     {"shore_sunshades_1", "shore_guest_1", {-1.7f, 0.05f, -0.3f}, 200},
     {"shore_sunshades_2", "shore_guest_0", {-1.7f, 0.05f, -0.5f}, -12},
     {"shore_sunshades_3", "person_3", {-1.9f, 0, 1}, 60},
     {"shore_sunshades_3", "shore_guest_0", {1.9f, 0.05f, 0.4f}, 14},
     {"shore_castle", "child_0", {-2.2f, 0, 0.6f}, 100},
     {"shore_castle", "shore_guest_1", {2.2f, 0, -0.9f}, 280},
     {"shore_volleyball", "shore_guest_2", {-1.2f, 0, 2.4f}, 180},
     {"shore_volleyball", "shore_guest_3", {0.8f, 0, -2.2f}, 10},
     {"shore_volleyball", "child_1", {2, 0, 4}, 190},
     {"shore_tower", "shore_guest_2", {1.2f, 2.42f, -1.3f}, 180},
     {"shore_surfboards", "person_6", {-3.4f, 0, -0.6f}, 60},
     {"shore_pier", "child_0", {0.6f, kDeck, -15}, 60},
     {"shore_pier", "person_3", {1.2f, kDeck, -8}, 40},
     {"shore_pier", "person_6", {3.5f, kDeck, -27}, 50}}};

void PutWithCompany(Prefab& scenery, const std::string& name, const Vector3& at) {
  constexpr float size = 1.25f;
  Put(scenery, name, at);
  // Offsets are added as they are, neither turned nor scaled, which fits because the place itself
  // is put without a turn. A place that occurs twice on the beach brings the same company each
  // time.
  for (const Company& guest : kCompany)
    if (guest.place == name) Put(scenery, std::string(guest.person), at + guest.at, guest.turn, size);
}

void AddPier(Prefab& scenery, float x) {
  // Water lies towards -z, so the pier starts 2 up the sand. The wheel's hub is 5.5 beyond the
  // pier's far end, 30.5 from its start.
  const float land = ShoreAt(x) + 2;
  PutWithCompany(scenery, "shore_pier", {x, 0, land});
  PutMoving(scenery, "shore_wheel", "Cars", "UI/World/Wheel", {x, kHub, land - kPierLength - 5.5f});
}

void AddBeach(Prefab& scenery) {
  constexpr float pier = -30;
  AddPier(scenery, pier);
  constexpr std::array<std::string_view, 12> beach = {
      "sunshades_0", "castle",      "sunshades_1", "sunshades_2", "volleyball", "sunshades_3",
      "tower",       "sunshades_0", "surfboards",  "sunshades_1", "castle",     "sunshades_2"};
  for (unsigned i = 0; i < 20; ++i) {  // with quiet sand between them
    const float x = -160 + 16.6f * float(i);
    // The pier stands at -30, so the stop at x = -27.2 is left out, together with its swimmer.
    if (std::abs(x - pier) < 5.5f) continue;
    // The room is never negative: the shore comes up to -90.9 at most and the dunes down to -85.6,
    // which still leaves 0.1.
    const float sand = ShoreAt(x) + 3.2f, room = DunesAt(x) - 2 - sand;
    PutWithCompany(scenery, "shore_" + std::string(beach[i % beach.size()]),
                   {x, 0, sand + room * (0.3f + 0.5f * Noise::Random(i, 84))});
    if (i % 2) continue;
    // The swimmer is moved sideways, so the shore must be asked at the new x for the distance to
    // hold.
    const float swims = x + 9 * Noise::Random(i, 85), away = 3 + 8 * Noise::Random(i, 86);
    Put(scenery, "shore_swimmer_" + std::to_string(i % kSwimmers), {swims, 0, ShoreAt(swims) - away},
        30 + 40 * Noise::Random(i, 87), 1.8f);
  }
  for (float x : {-128.f, -54.f, 36.f, 122.f}) Put(scenery, "shore_huts", {x, 0, DunesAt(x) + 1});
  for (unsigned i = 0; i < 34; ++i) {
    const float x = -150 + 9 * float(i) + 3 * Noise::Random(i, 86);
    // Two palms on the beach side of the boards, then a bench on them.
    if (i % 3)
      Put(scenery, "tree_palm_" + std::to_string(i % 2), {x, 0, kBoardwalk - 2.9f}, float(i * 70));
    else
      Put(scenery, "bench", {x, 0, kBoardwalk + 1}, 180);
  }
}

void AddFishermen(Prefab& scenery, const Land& land) {
  for (unsigned i = 0; i < 17; ++i) {
    const float x = -150 + 19 * float(i) + 5 * Noise::Random(i, 87);
    if (i % 3) Put(scenery, "shore_boathouse", {x, 0, ShoreAt(x) + 2});
    // Takes the first three kinds of tree, so a land in this style needs at least that many.
    for (unsigned k = 0; k < 3; ++k)
      Put(scenery, "tree_" + land.trees[k] + "_" + std::to_string(k % 2),
          {x + 7 * float(k) - 5, 0, -80 - 5 * Noise::Random(i, 88 + k)}, float(i * 70 + k * 40));
  }
}

}  // namespace

std::vector<std::string> SeasideNames() {
  std::vector<std::string> names;
  for (const auto& [name, draw] : All()) names.push_back(name);
  return names;
}

// An unknown name throws, as at() does; each call draws anew.
Shape DrawSeaside(const std::string& name) {
  return All().at(name)();
}

void AddSeaside(Prefab& scenery, const Land& land) {
  // The foam is already drawn in the coordinates of the ground, so it stays at the origin.
  Put(scenery, "shore_surf", {});
  for (unsigned i = 0; i < 14; ++i) {
    const float x = -160 + 24 * float(i) + 8 * Noise::Random(i, 81);
    // i / 4 shifts the order by one after every four boats: 0 1 2 3, then 1 2 3 0. Three rows, 15
    // apart, keep neighbours from lining up.
    PutMoving(scenery, "shore_sails_" + std::to_string((i + i / 4) % 4), "Boat", "UI/World/Sail",
              {x, 0, ShoreAt(x) - 20 - 15 * float(i % 3) - 8 * Noise::Random(i, 82)},
              -30 + 60 * Noise::Random(i, 83));
  }
  for (float x : {-118.f, -64.f, 30.f, 96.f}) Put(scenery, "shore_rowing", {x, 0, ShoreAt(x) + 2.6f}, 60);
  if (land.style == "nordic")
    AddFishermen(scenery, land);
  else
    AddBeach(scenery);
}

}  // namespace content::land
