/*
 * Maps names to functions that draw scenery, and trims the shapes that come out. Four functions
 * fill one Catalogue, which Things() builds at first use and keeps; filling it draws nothing, it
 * only stores callables. SceneryNames lists the entries, while DrawScenery finds one, draws it and
 * mostly opens it below. Close-ups are not entries of their own: their names carry kCloseUp in
 * front and lead to the same callable with another Seen. The last functions take away faces by
 * direction, height or colour.
 */
#include "contentbuilder/art/scenery/Scenery.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <functional>
#include <map>
#include <stdexcept>
#include <tuple>
#include <type_traits>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/land/Shore.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/scenery/SideYards.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::scenery {
namespace {

// Who draws what. Most things look the same from everywhere, so their functions needn't ask.
class Catalogue {
 public:
  // Gives every drawing the same signature: Seen is passed on if draw accepts it and dropped
  // otherwise. A name added twice silently keeps only the later drawing.
  template <class Draw>
  void Add(std::string name, Draw draw) {
    // The callable is copied into the map, so whatever it holds by reference or view must live as
    // long as the catalogue.
    drawings_[std::move(name)] = [=](people::Seen seen) {
      if constexpr (std::is_invocable_v<Draw, people::Seen>)
        return draw(seen);
      else
        return draw();
    };
  }

  // "car_0", "car_1" …
  template <class Draw>
  void AddEach(std::string_view name, size_t count, Draw draw) {
    for (size_t i = 0; i < count; ++i)
      Add(fmt::format("{}_{}", name, i), [=](people::Seen seen) {
        // The inner lambda always takes Seen, so that Add hands it over; only here is it decided
        // whether draw gets it after its number.
        if constexpr (std::is_invocable_v<Draw, size_t, people::Seen>)
          return draw(i, seen);
        else
          return draw(i);
      });
  }

  const std::map<std::string, std::function<Shape(people::Seen)>>& All() const { return drawings_; }

 private:
  std::map<std::string, std::function<Shape(people::Seen)>> drawings_;
};

// Works on its own copy and takes everything flat and low, whatever its colour.
Shape WithoutLawn(Shape building) {
  TakeLawn(building, true);
  return building;
}

void AddBuildings(Catalogue& all) {
  all.Add("hearts", [] { return WithoutLawn(landmarks::HeartsHouse()); });
  all.Add("voting", landmarks::VotingOffice);
  all.AddEach("club", 4, [](size_t look) { return WithoutLawn(landmarks::ClubHouse(int(look))); });
  // Capturing by value copies the string, although style is a reference here.
  for (const std::string& style : land::StyleNames())
    all.Add("market_" + style, [=] { return landmarks::Market(style); });
  // Gives names such as "home_<kind>_0" and "neighbour_<kind>_0"; only the latter are drawn with
  // isFar set.
  for (const std::string& kind : homes::HomeKinds())
    for (const auto& [seen, count, isFar] :
         {std::tuple{"home", homes::kHomes, false}, {"neighbour", homes::kFarHomes, true}})
      all.AddEach(fmt::format("{}_{}", seen, kind), size_t(count),
                  [=, isFar = isFar](size_t number) { return homes::DrawHome(kind, int(number), isFar); });
  // Each land is captured by reference, not copied, so the list behind land::Lands() has to
  // outlive the catalogue.
  for (const land::Land& land : land::Lands())
    all.AddEach("outskirts_" + land.name, land::kOutskirts,
                [&land](size_t slice) { return land::DrawOutskirts(land, int(slice)); });
}

// With a gap through which neighbours talk.
Shape DrawHedge() {
  Shape hedge;
  hedge.Add(land::TrimmedHedge(5.2f, 1.1f), {-4.6f, 0, 0});
  hedge.Add(land::TrimmedHedge(4.2f, 1.1f), {4.4f, 0, 0});
  return hedge;
}

// In the colours of trees, on which snow lies as it should.
Shape DrawShrubs(size_t number) {
  constexpr std::array leaves = {"#F9B3C8", "#F0913C", "#B2D05C", "#B3525C"};
  constexpr int sides = 10;
  // leaves[number] is not checked when drawing; this and the count given to AddEach keep it in
  // range.
  static_assert(leaves.size() == kShrubs);
  Shape shrubs;
  // The larger bush is the same green in all of them, and only the one before it changes colour
  // with the number.
  land::AddFoliage(shrubs, {{{-0.4f, 0.95f, -0.2f}, {1.85f, 1.55f, 1.6f}}}, *Color::Parse("#7DB84C"), sides);
  land::AddFoliage(shrubs, {{{1.3f, 0.7f, 1}, {1.35f, 1.2f, 1.3f}}}, *Color::Parse(leaves[number]), sides);
  return shrubs;
}

void AddGardens(Catalogue& all) {
  constexpr std::array kinds = {"oak",    "maple",   "poplar",        "pine",  "snowPine", "cypress", "palm",
                                "acacia", "blossom", "japaneseMaple", "birch", "beech",    "cactus"};
  // Indexed by the shape's number: the first two trees are coarse, kNearTree and kRoundTree finer.
  // The assertion below breaks the build if those constants move without this list.
  constexpr std::array details = {6, 6, 11, 12};
  static_assert(kNearTree == 2 && kRoundTree == 3);
  // 13 kinds in four shapes each make 52 names, "tree_oak_0" to "tree_cactus_3".
  for (const char* kind : kinds)
    all.AddEach(fmt::format("tree_{}", kind), details.size(),
                [=](size_t shape) { return land::Tree(kind, land::SeedInTown(shape), details[shape]); });
  all.Add("hedge", DrawHedge);
  all.Add("hedge_desert", DrawStones);
  all.AddEach("shrubs", kShrubs, DrawShrubs);
  // Only a view of the kind is captured, so its characters must stay alive as long as the
  // catalogue.
  for (const std::string_view kind : FenceKinds())
    all.Add(fmt::format("fence_{}", kind), [=] { return DrawFence(kind); });
  all.Add("garden_hedges", land::DrawGardenHedges);
  all.Add("garden_desert", land::DrawDesertGarden);
  all.AddEach("garden", land::kGardens, [](size_t kind) { return land::DrawGarden(int(kind)); });
  all.AddEach("backyard", kBackyards, DrawBackyard);
  // Counting up to kCount gives a new SideYard its name without a change here, but DrawSideYard
  // needs a case for it, or it shows the flowers.
  all.AddEach("side_yard", size_t(SideYard::kCount),
              [](size_t kind) { return DrawSideYard(SideYard(kind)); });
  all.AddEach("park", 4, [](size_t kind) { return landmarks::Park(int(kind)); });
  all.AddEach("flowerbed", 4, [](size_t seed) { return land::FlowersFromAfar(unsigned(seed), 4, 1.3f); });
}

void AddFurniture(Catalogue& all) {
  all.Add("lamp", DrawLampPost);
  all.Add("lamp_japan", DrawPaperLantern);
  all.Add("bench", DrawBench);
  all.Add("cafe_0", [] { return DrawTable("#1FB0A2"); });
  all.Add("cafe_1", [] { return DrawTable("#FFCB3D"); });
  // Numbered by hand, as this third one comes from another function than the two tables.
  all.Add("cafe_2", DrawFireplace);
  for (const std::string_view kind : PlanterKinds())
    all.Add(fmt::format("planter_{}", kind), [=] { return DrawPlanter(kind); });
  // Fountain draws into a shape that it is given, so an empty one is supplied.
  all.Add("fountain", [] {
    Shape fountain;
    landmarks::Fountain(fountain, {});
    return fountain;
  });
  all.Add("terrace", DrawRoofTerrace);
  all.AddEach("roof", kRoofGuests, DrawRoofGuest);
  all.AddEach("car", kVehicles, DrawVehicle);
  all.Add("streetcar", DrawStreetcar);
  for (const std::string& thing : land::SeasideNames())
    all.Add(thing, [=] { return land::DrawSeaside(thing); });
}

void AddPeople(Catalogue& all) {
  all.AddEach("person", kTownspeople.size(), DrawTownsman);
  // The number is an index into kTownspeople, not a position in kWalkers: the fifth walker gets
  // "leg_8", for the Runner.
  for (int walker : kWalkers)
    all.Add(fmt::format("leg_{}", walker),
            [=](people::Seen seen) { return people::DrawLeg(kTownspeople[size_t(walker)], seen); });
  all.Add("arm_waving", DrawWavingArm);
  all.AddEach("child", kChildren, DrawChild);
  all.AddEach("group", kGroups, DrawFriends);
  all.AddEach("story", kAllStories, DrawStory);
  all.Add("band", BrassBand);
  all.Add("stage", OpenStage);
  for (const std::string_view custom : CustomNames()) {
    all.Add(fmt::format("custom_{}", custom), [=](people::Seen seen) { return DrawCustom(custom, seen); });
    for (const auto& [occasion, outfit] :
         {std::pair{"warm", &people::DrawWarmClothes}, {"costume", &people::DrawCostume}})
      all.Add(fmt::format("{}_custom_{}", occasion, custom),
              [=, outfit = outfit] { return DrawClothesAtCustom(custom, outfit); });
  }
  all.Add("contractor", DrawContractor);
  all.Add("contractor_arm", DrawContractorArm);
  // Clothes are things of their own and carry the number of their wearer, so "costume_group_1"
  // goes with "group_1".
  for (const auto& [occasion, outfit] :
       {std::pair{"warm", &people::DrawWarmClothes}, {"costume", &people::DrawCostume}}) {
    all.AddEach(fmt::format("{}_person", occasion), kTownspeople.size(),
                [outfit = outfit](size_t i) { return outfit(kTownspeople[i], StanceOf(i)); });
    all.AddEach(fmt::format("{}_child", occasion), kChildren,
                [outfit = outfit](size_t i) { return outfit(kChildrenInTown[i], StanceOfChild(i)); });
    all.AddEach(fmt::format("{}_group", occasion), kGroups,
                [outfit = outfit](size_t i) { return DrawClothesOfFriends(i, outfit); });
  }
  // Band and stage have costumes but nothing warm, so asking DrawScenery for "warm_band" throws.
  all.Add("costume_band", [] { return DrawClothesOfBand(people::DrawCostume); });
  all.Add("costume_stage", [] { return DrawClothesOnStage(people::DrawCostume); });
}

// A function-local static is initialised once, even when several threads come first together.
const Catalogue& Things() {
  static const Catalogue things = [] {
    Catalogue all;
    AddBuildings(all);
    AddGardens(all);
    AddFurniture(all);
    AddPeople(all);
    return all;
  }();
  return things;
}

}  // namespace

std::vector<std::string> SceneryNames() {
  std::vector<std::string> names;
  for (const auto& [name, draw] : Things().All()) {
    // Whether a slice is empty shows only once it is drawn, so listing the names draws all
    // outskirts. Those left out stay in the catalogue, and DrawScenery still finds them.
    if (name.starts_with("outskirts_") && draw(people::Seen::FromAfar).Empty()) continue;  // over water
    names.push_back(name);
    if (HasCloseUp(name)) names.push_back(std::string(kCloseUp) + name);
  }
  return names;
}

Shape DrawScenery(const std::string& name) {
  const bool isCloseUp = name.starts_with(kCloseUp);
  const auto& things = Things().All();
  // HasCloseUp is not asked here: any known name can be drawn as a close-up once the prefix is cut
  // off.
  const auto thing = things.find(isCloseUp ? name.substr(kCloseUp.size()) : name);
  if (thing == things.end()) throw std::runtime_error("no scenery " + name);
  Shape shape = thing->second(isCloseUp ? people::Seen::CloseUp : people::Seen::FromAfar);
  // From eye level one can look under things, so these keep the faces that OpenBelow would take.
  const bool isAtEyeLevel = name == "contractor" || name.starts_with("car_");
  if (!isAtEyeLevel) OpenBelow(shape);
  return shape;
}

void DropBacks(Shape& shape) {
  // Compared with the z of a face's unit normal: faces turned sideways have 0 and stay, and so do
  // those turned away by up to about 20 degrees.
  constexpr float beside = -0.35f;  // one may stand a little aside
  TakeFaces(shape, [](const Vertex* face) {
    const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position;
    return (c - a).Cross(b - a).Normalized().z <= beside;
  });
}

void OpenBelow(Shape& shape) {
  constexpr float knee = 1;
  // A normal below -0.5 points more than 30 degrees downward, so walls and gentle slopes stay.
  TakeFacesWithin(shape, [](const Vertex& v) { return v.position.y < knee && v.normal.y < -0.5f; });
}

// Without withAllElse only vertices of exactly kGrass count, so a lawn in a slightly different
// green would stay. The height is exclusive: with the default, something at 0.1 can go, and
// something at 0.11 stays.
void TakeLawn(Shape& shape, bool withAllElse, float high) {
  const Color grass = *Color::Parse(landmarks::kGrass);
  TakeFacesWithin(shape,
                  [&](const Vertex& v) { return v.position.y < high && (withAllElse || v.color == grass); });
}

}  // namespace content::scenery
