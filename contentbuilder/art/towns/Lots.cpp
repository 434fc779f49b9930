// Lots along the streets, each with a house for sale and the home that stands there otherwise.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/scenery/SideYards.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

// Builds one lot: a house for sale, the home that takes its place otherwise, and the yard, fence
// and trees around them. Lot puts these under one prefab whose origin is a corner of the house
// plan, with x running along its width and z from 0 at the back to houseDepth at the front.
// PlaceOfLot turns a lot's number into its position and direction. Which yard, home or tree
// appears follows from the lot's number and city.index, so lots differ while a rebuild repeats
// them.
const Plan& PlanOf(const Lists& lists, const City& city, int lot) {
  // Cities list plans from 1. A 0 would become a huge index, at which at() throws.
  return lists.plans.at(size_t(city.houses.at(size_t(lot)) - 1));
}

// Beside the square, where one looks first.
bool HasSideYard(int lot) {
  // Comparing floats exactly works because z is copied unchanged from the table in PlaceOfLot. Of
  // 24 lots, this leaves 9, 11, 15, 17, 19 and 21.
  return std::abs(PlaceOfLot(lot).z) == 32 && lot % 2;
}

scenery::SideYard SideYardOf(const City& city, int number) {
  const std::string& style = land::LandNamed(city.land).style;
  if (style == "adobe") return scenery::SideYard::Pool;
  const bool isWarm = style == "pastel" || style == "riviera";
  const std::array kinds = {isWarm ? scenery::SideYard::Pool : scenery::SideYard::Flowers,
                            scenery::SideYard::Lavender, scenery::SideYard::Flowers};
  // Number 10 gives 10 % 3 = 1, lavender. Where it is not warm, flowers fill two of the three
  // entries and so come up twice as often.
  return kinds[size_t(number) % kinds.size()];
}

// Where children have built or skated.
Prefab WinterYard(const City& city, int number, const Vector3& at, float size) {
  struct Place {
    std::string_view thing;
    Vector3 at;
    float turn, size;
  };
  constexpr std::string_view snowman = "holiday_snowman";
  static const std::array<std::pair<scenery::SideYard, std::vector<Place>>, 3> yards = {
      {{scenery::SideYard::Snowmen,
        {{snowman, {-0.7f, 0, -1.6f}, 12, 1.3f},
         {snowman, {1.1f, 0, -0.5f}, 40, 1.05f},
         {snowman, {0, 0, 1.1f}, 30, 0.7f}}},
       {scenery::SideYard::Rink,
        {{"child_0", {-0.5f, 0.1f, 1.5f}, 40, 1.25f}, {"child_1", {0.6f, 0.1f, -1.9f}, 200, 1.25f}}},
       {scenery::SideYard::Igloo, {{"child_1", {1.2f, 0, 2.2f}, 20, 1.25f}}}}};
  // Lots with side yards are odd, so halving gives neighbours successive kinds: in city 0, lots 9
  // and 11 give 4 and 5, a rink and an igloo.
  const auto& [kind, things] = yards[size_t(number / 2 + city.index) % yards.size()];
  Prefab yard = Thing(fmt::format("side_yard_{}", int(kind)), at, 0, size);
  // It starts inactive because it lies in the same spot as the yard that AddSideYard names Summer.
  yard.name = "Snow", yard.active = false;
  for (const Place& place : things) {
    yard.Add(Thing(std::string(place.thing), place.at, place.turn, place.size));
    if (place.thing != snowman) Dress(yard.children.back(), city);
  }
  return yard;
}

void AddSideYard(Prefab& house, const City& city, int number, const Vector3& at, float size) {
  Prefab& yard =
      house.Add(Thing(fmt::format("side_yard_{}", int(SideYardOf(city, number + city.index))), at, 0, size));
  yard.castsShadow = false;
  if (!city.snow) return;
  yard.name = "Summer";
  house.Add(WinterYard(city, number, at, size));
}

// Somebody or something on the ridge, or life on a flat roof.
void AddRoofGuest(Prefab& house, const City& city, const Plan& plan, int lot) {
  const std::optional<Vector3> ridge = RidgeOf(plan);
  if (!ridge) return;
  if (plan.style == "adobe") {
    house.Add(InSeason(city, Thing("terrace", *ridge, PlaceOfLot(lot).turned ? 180 : 0)));
  } else if (const int guest = (lot + city.index) % 6; guest < scenery::kRoofGuests) {
    house.Add(Thing(fmt::format("roof_{}", guest), *ridge, float(lot * 40))).castsShadow = false;
  }
}

// One that players know by its type, with what belongs to its plan.
Prefab ForSale(const Lists& lists, const City& city, int lot) {
  const Plan& plan = PlanOf(lists, city, lot);
  const float middle = float(plan.Width()) / 2;
  Prefab house{.name = "House"};
  AddFarHouse(house, lists, plan, StyleIn(city), lot + city.index);
  if (city.snow) {
    house.Add(Snow("art/snow_" + plan.Code()));
    house.Add(Lamplight({middle, houses::kLawn + 0.08f, houseDepth / 2}, middle + 5, houseDepth / 2 + 5));
  }
  AddGalleries(house, city, plan, lot, PlaceOfLot(lot).turned);
  if (HasSideYard(lot)) {
    // The yard is centred in the strip between the lot's edge and 0.6 beside the house, and scaled
    // to fill it up to 1.15. A plan must be narrow enough to keep room above zero.
    const float wall = middle + 0.6f, room = houses::kLotHalfWidth - wall;
    AddSideYard(house, city, lot, {middle - wall - room / 2, houses::kLawn, 5},
                std::min(room / scenery::kSideYard, 1.15f));
  }
  AddRoofGuest(house, city, plan, lot);
  return house;
}

// Stands there while nothing is for sale. What is higher than the lot's own box keeps taps from the houses
// behind.
Prefab Home(const City& city, int lot, float middle, float boxed) {
  constexpr float half = 7, deep = 5, reach = 6;
  const LotPlace place = PlaceOfLot(lot);
  // Rows at -62, -32, 32 and 62 become 0, 1, 3 and 4, and columns 0 to 5. A lot at x = -14, z = 32
  // has row 3 and column 2, so its kind is (11 + city.index) % kHomes.
  const int row = int(place.z + 62) / 30, column = int(place.x + 70) / 28;  // so that neighbours differ
  Prefab home = Dwelling("home", city, (3 * row + column + city.index) % homes::kHomes,
                         {middle, houses::kLawn, houseDepth / 2}, 0);
  home.name = "Home", home.active = false;
  // Cutting four characters takes "art/" off the mesh name, which leaves the name that DrawScenery
  // knows. The extra box begins where the lot's own one ends.
  if (const Bounds extent = scenery::DrawScenery(home.mesh.substr(4)).Extent(); extent.max.y > boxed)
    home.AddBox({{extent.min.x, boxed, -deep}, {extent.max.x, extent.max.y, deep}});
  if (city.snow) {
    home.Add(Snow("art/snow_" + home.mesh.substr(4)));
    home.Add(Lamplight({0, 0.08f, 0}, half + reach, deep + reach));
  }
  home.Add(Thing(fmt::format("shrubs_{}", size_t(row + column) % scenery::kShrubs), {10.6f, 0, 0.4f}));
  // The home's origin is the middle of the lot, so this sets the yard flush with the lot's edge at
  // full size.
  if (HasSideYard(lot))
    AddSideYard(home, city, lot, {-houses::kLotHalfWidth + scenery::kSideYard / 2, 0, -1}, 1);
  return home;
}

// Those of the land stand together in every second garden, and leave the lawns between them free.
void AddTrees(Prefab& lot, const City& city, int number, float middle) {
  auto Tree = [&](int shape) { return TreeOf(land::LandNamed(city.land), size_t(number / 2), shape); };
  const unsigned seed = unsigned(city.index * 100 + number * 2);
  // The turn looks random but repeats: lot 3 of city 1 has seed 106, and 106 * 77 % 360 = 242.
  const float turn = float(seed * 77 % 360);
  if (city.key == "new_orleans") {  // old oaks shade its streets
    lot.Add(Thing(fmt::format("tree_oak_{}", seed % 2),
                  {middle - houses::kLotHalfWidth + 2.2f, houses::kLawn, houseDepth + 3}, turn, 1.3f));
  } else if (number % 2) {  // one at the street
    lot.Add(
        Thing(Tree(1), {middle + houses::kLotHalfWidth - 2, houses::kLawn, houseDepth + 2.6f}, turn, 0.95f));
  } else {
    // Cutting size to a whole number also picks the shape: 1.15 gives shape 1, while 0.8 and 0.65
    // give shape 0.
    for (const auto& [x, z, size] : {std::tuple{0.f, 0.f, 1.15f}, {2.6f, 2.4f, 0.8f}, {-2.2f, 3.2f, 0.65f}})
      lot.Add(Thing(Tree(int(size)), {middle - houses::kLotHalfWidth + 1.6f + x, houses::kLawn, z - 1},
                    turn + 90 * x, size));
  }
}

}  // namespace

// Each neighbourhood has two columns of four lots; its friends live behind the houses for sale. None of these
// turns its back on who arrives.
LotPlace PlaceOfLot(int lot) {
  constexpr std::array<float, 4> rows = {32, -32, 62, -62};
  constexpr std::array<int, 8> order = {0, 1, 2, 3, 6, 5, 4, 7};  // column first, then row
  // The first nine lots are three to a neighbourhood, in places 5 to 7 of the order, and the other
  // fifteen are five to each, in places 0 to 4. Lot 4 has block 1 and number 6, so place 4: x =
  // -14, z = 62, turned. Lot numbers have to stay below 24, or a fourth neighbourhood would begin.
  int block = lot < 9 ? lot / 3 : (lot - 9) / 5, number = lot < 9 ? 5 + lot % 3 : (lot - 9) % 5;
  int place = order[size_t(number)];
  float x = -70 + 28 * float(block * 2 + place % 2), z = rows[size_t(place / 2)];
  return {x, z, z == 62};
}

Prefab Lot(const Lists& lists, const City& city, int number) {
  const Plan& plan = PlanOf(lists, city, number);
  const LotPlace place = PlaceOfLot(number);
  const float middle = float(plan.Width()) / 2, side = place.turned ? -1.f : 1.f,
              boxed = storeyHeight * float(plan.Floors()) + 3;
  // The prefab turns about its corner, so the offsets change sign with side to bring the middle of
  // the house to the place. Subtracting kLawn puts the lawn at a height of 0.04.
  Prefab lot{.name = std::to_string(number),
             .tag = "Structure",
             .at = {place.x - side * middle, 0.04f - houses::kLawn, place.z - side * houseDepth / 2},
             .turn = place.turned ? 180.f : 0.f};
  lot.AddBox({{-1, houses::kLawn, -1}, {float(plan.Width()) + 1, boxed, houseDepth + 1}});
  lot.Add(PriceTag(plan));
  lot.Add(ForSale(lists, city, number));
  // Home itself stands at kLawn, so the top of the lot's box is passed relative to that.
  lot.Add(Home(city, number, middle, boxed - houses::kLawn));
  lot.Add(
      Thing("fence_" + land::StyleNamed(land::LandNamed(city.land).style).fence,
            {middle, houses::kLawn, place.z == -32 ? houses::kLotFront - 0.3f : houses::kLotBack + 0.3f}));
  lot.Add(InSeason(city, Thing(fmt::format("backyard_{}", BackyardOf(city, number * 3 + city.index)),
                               {middle + (number % 2 ? 4.5f : -4.5f), houses::kLawn, -2.6f},
                               number % 3 == 0 ? 180.f : 0.f)));
  AddTrees(lot, city, number, middle);
  return lot;
}

}  // namespace content::towns
