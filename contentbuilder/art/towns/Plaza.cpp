// What people do around the landmark in the middle of a town, wherever it leaves room for them.
#include <fmt/format.h>

#include <array>
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {
namespace {

// PlaceFor refuses whatever ends up farther than this from the landmark along x, or from zero
// along z.
constexpr float kHalf = land::kBetweenPaths - 2.6f, kDeep = 11.8f;

// The place is an offset from the landmark along x, and a plain z. A city may have several
// entries, as kyoto has, and each of them is gathered.
struct Custom {
  std::string_view city, name;
  Vector2 place;
  float radius;
  bool isForSnow = false;
};
constexpr std::array<Custom, 6> kCustoms = {{{"phoenix", "ride", {8, 9}, 2.4f},
                                             {"san_diego", "surfers", {2, 4.5f}, 1.9f},
                                             {"kyoto", "tea", {-2, 9}, 2.4f},
                                             {"kyoto", "bridge", {-13.4f, 5}, 3.2f},
                                             {"new_york", "hot_dogs", {13.5f, 9}, 2.2f},
                                             {"oslo", "skiers", {9, 9}, 2.4f, true}}};

// Finds a free place for all of them near to where they should be; places are seen from the landmark.
class PlazaLife {
 public:
  PlazaLife(Prefab& scenery, const City& city)
      : scenery_(scenery),
        city_(city),
        middle_(land::LandNamed(city.land).LandmarkPlace()),
        square_(city, true) {}

  // The square may offer another place than the wished one. It counts only within the plaza and at
  // most 3.5 away from the wish: as far as distance goes, a shift by 3 holds and one by 4 is
  // dropped. Callers then add nothing, so whatever they put here may be absent.
  std::optional<Vector3> PlaceFor(const Vector2& wish, float radius) {
    constexpr float farthest = 3.5f;
    const Vector2 wished{middle_ + wish.x, wish.y};
    const std::optional<Vector2> at = square_.Take(wished, radius);
    if (!at || std::abs(at->x - middle_) > kHalf || std::abs(at->y) > kDeep) return {};
    if ((*at - wished).Length() > farthest) return {};
    return Vector3{at->x, 0.13f, at->y};
  }

  void Put(const std::string& thing, const Vector2& wish, float radius, float turn = 0) {
    if (const auto at = PlaceFor(wish, radius)) scenery_.Add(InSeason(city_, Thing(thing, *at, turn)));
  }

  // The costume is added to the musicians and not to the scenery, so it shares their place and
  // turn. Its name makes the game show it at Halloween.
  void Play(const std::string& music, const Vector2& wish, float radius) {
    if (const auto at = PlaceFor(wish, radius))
      scenery_.Add(Thing(music, *at, kTowardsCamera, 1.24f)).Add(Snow("art/costume_" + music)).name =
          "Halloween";
  }

  // What only this city does, some of it only in snow.
  void Gather(const Custom& custom) {
    const auto at = PlaceFor(custom.place, custom.radius);
    if (!at) return;
    Prefab people = Thing(fmt::format("custom_{}", custom.name), *at, kTowardsCamera, 1.2f);
    // These start switched off because the game itself shows what is called "Snow". All other
    // customs are there from the start and get dressed for the season instead.
    if (custom.isForSnow)
      people.name = "Snow", people.active = false;
    else
      Dress(people, city_);
    scenery_.Add(std::move(people));
  }

  // Friends who carry or give something, and who stands beside them.
  void Meet(int friends, const Vector2& wish, float radius, std::initializer_list<Prefab> others) {
    const auto at = PlaceFor(wish, radius);
    if (!at) return;
    const auto turned = engine::Quaternion::FromEuler({0, kTowardsCamera, 0});
    // Places of the others are meant within the group: scaled like the people, turned with the
    // group and then moved to it. One at x -1.3 stands 1.3 * 1.36 = 1.77 from the group's middle,
    // and its turn of 16 becomes 51.
    auto Come = [&](Prefab person) {
      person.at = *at + turned * person.at * kTownsman;
      person.turn += kTowardsCamera;
      Dress(scenery_.Add(std::move(person)), city_);
    };
    Come(Thing(fmt::format("group_{}", friends), {}, 0, kTownsman));
    for (const Prefab& other : others) Come(other);
  }

  void AddStroller(unsigned seed, Crowd& crowd) {
    // Where Random gives 0.5 throughout, the wish is the landmark's own x and z 7.5, and the
    // person looks straight towards the camera.
    const auto at =
        PlaceFor({kHalf * (2 * Noise::Random(seed, 71) - 1), 4 + 7 * Noise::Random(seed, 72)}, 1.4f);
    // The crowd can be asked only once there is a place, since its answer depends on where that
    // is. It may have nobody left, and then the place stays empty.
    const auto person = at ? crowd.Next(*at) : std::nullopt;
    if (!person) return;
    const float turn = kTowardsCamera + 110 * (Noise::Random(seed, 73) - 0.5f);
    Dress(scenery_.Add(Resting(*person, *at, turn)), city_);
  }

 private:
  Prefab& scenery_;
  const City& city_;
  const float middle_;
  Square square_;
};

}  // namespace

// The order of calls decides who gets room: the stage and the city's own customs choose first, and
// strollers have to fit into what is left.
void AddPlazaLife(Prefab& scenery, const City& city, Crowd& crowd) {
  PlazaLife plaza(scenery, city);
  // Such a bridge brings a stage, but costs the second group of friends and one café, and moves
  // another café to the left. The test for an empty list has to come before landmarks[0].
  const bool hasBridge = !city.landmarks.empty() && city.landmarks.size() <= 3 &&
                         city.landmarks[0].ends_with("_Bridge"),  // a large one
      isBeach = land::LandNamed(city.land).plaza == "beach";
  const std::string planter = PlanterOf(city);
  if (hasBridge) plaza.Play("stage", {14.7f, 9.4f}, 2.6f);
  for (const Custom& custom : kCustoms)
    if (custom.city == city.key) plaza.Gather(custom);
  for (const float x : {-kHalf + 1, kHalf - 1})
    for (const float z : {-kDeep + 1, kDeep - 1}) plaza.Put(planter, {x, z}, 1);
  if (city.key == "new_orleans") plaza.Play("band", {13, 2}, 3.9f);

  // Cities with an odd index are mirrored: for index 3 the first group wishes for x 11 and the
  // second for x -6.
  const float front = isBeach ? 4 : 9.5f, radius = isBeach ? 1.5f : 2, side = city.index % 2 ? -1.f : 1.f;
  plaza.Meet(0, {-11 * side, front}, radius,
             {Resting(7, {-1.3f, 0, 0}, 16), Thing("child_0", {1.2f, 0, 0.4f}, -26, kTownsman)});
  if (!isBeach && !hasBridge) plaza.Meet(1, {6 * side, front}, radius, {Resting(3, {-1.6f, 0, -0.2f}, 20)});
  // Friends were chosen by number and not through the crowd, so it has to hear of them before
  // strollers ask for somebody. They are entered even if Meet found no room.
  for (int person : {7, kPlaying[0], 3})
    crowd.Stand(person, {land::LandNamed(city.land).LandmarkPlace(), 0, 9.5f});

  if (isBeach)
    for (const float x : {-14.5f, 10.f, 14.5f})
      plaza.Put(x < 12 ? "shore_sunshades_0" : "shore_sunshades_1", {x, 4}, 1.3f);
  if (!hasBridge) plaza.Put("cafe_0", {9.5f, 9}, 2, 20);
  plaza.Put("cafe_1", {hasBridge ? -8 : 4.5f, 9.5f}, 2, 80);
  plaza.Put("cafe_0", {-10, 9}, 2, 50);
  for (const float x : {-4.f, 0.f}) plaza.Put(planter, {x, kDeep - 1}, 1);
  // Twenty seeds are set aside for each city, so that neighbours in the list don't share any:
  // index 3 uses 60 and 61.
  for (unsigned i = 0; i < 2; ++i) plaza.AddStroller(unsigned(city.index) * 20 + i, crowd);
}

}  // namespace content::towns
