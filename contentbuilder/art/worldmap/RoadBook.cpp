// The land that the road to the next city runs through, the towns at its ends, and the road itself, in pieces
// that fit together: where somebody has driven it is paved with gold.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Studio.h"
#include "contentbuilder/art/towns/Countryside.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

// ---- The land, with a lawn for the road in front

Shape DrawLawn() {
  // Small squares, because the meadow's colour is set at the corners and blended between them;
  // large ones would lose its pattern. The last row ends at 14.5, a little past the near edge.
  constexpr float half = 90, far = -110, near = 14, step = 1.5f;
  Shape lawn;
  lawn.Of("#8CCB5E");
  for (float x = -half; x < half; x += step)
    for (float z = far; z < near; z += step)
      FaceToward(lawn, {{x, 0, z}, {x + step, 0, z}, {x + step, 0, z + step}, {x, 0, z + step}},
                 Vector3::Up());
  for (Vertex& corner : lawn.parts[0].corners) corner.color = houses::MeadowAt(corner.color, corner.position);
  return lawn;
}

// Heaps on a flat foot, in the sun above and blue below.
Shape DrawCloud() {
  struct Heap {
    float x, y, z, size;
  };
  constexpr float foot = -2.6f;
  constexpr std::array<Heap, 8> heaps = {{{-15, -1.6f, 0, 3.6f},
                                          {-9.5f, 0.4f, 0, 5},
                                          {-3, 3, 0, 6.6f},
                                          {4, 1.6f, 0, 6},
                                          {10, 0, 0, 4.8f},
                                          {15.5f, -1.4f, 0, 3.4f},
                                          {-6, -1, 3.5f, 4.4f},
                                          {7.5f, -1.2f, 3.5f, 4}}};
  // Read without a check, so these two must remain valid colours.
  const Color shade = *Color::Parse("#7FA8DC"), sunny = *Color::Parse("#FFFDF6");
  Shape cloud;
  cloud.Of("#FFFFFF");
  for (const Heap& heap : heaps)
    cloud.Ball({heap.x, heap.y, heap.z}, {heap.size, 0.9f * heap.size, heap.size}, 20);
  for (Vertex& corner : cloud.parts[0].corners) {
    // Kept aside, as the colour needs the ball's true normal and the normal is replaced below. The
    // colour also reads the height before the foot is cut flat, or the underside would lose its
    // range.
    const Vector3 out = corner.normal;
    // At height 0, a normal straight up gives 1.05 and is fully sunny, and one straight down gives
    // -0.15 and is fully in shade. Faces towards +x are a little lighter.
    corner.color = engine::Lerp(
        shade, sunny, std::clamp(0.45f + 0.6f * out.y + 0.3f * out.x + 0.05f * corner.position.y, 0.f, 1.f));
    corner.position.y = std::max(corner.position.y, foot);
    corner.normal = (out * 0.3f + Vector3::Up()).Normalized();  // light comes through it from all sides
  }
  scenery::DropBacks(cloud);
  return cloud;
}

// The evening sun lies where the road runs; woods behind it and what grows in front stand in deep shade.
void LightLand(Shape& land) {
  constexpr Color sunny{1.1f, 1.04f, 0.84f, 1}, shade{0.72f, 0.8f, 0.78f, 1}, far{0.86f, 0.94f, 0.86f, 1};
  // How far a value has come from one bound to the other. The bounds may run downwards, as they do
  // for depth: from -44 to -90, a z of -67 gives 0.5.
  auto Share = [](float from, float to, float at) { return std::clamp((at - from) / (to - from), 0.f, 1.f); };
  for (Part& part : land.parts)
    for (Vertex& corner : part.corners) {
      const float z = corner.position.z;
      const Color behind = engine::Lerp(shade, far, Share(-44, -90, z));
      // More green than red is taken for foliage or grass; other corners keep their colour. Full
      // sun lies from z -15 to 0. It fades to the shade behind at -25 and to that in front at 7,
      // so z -20 is half of each.
      if (corner.color.g > corner.color.r)  // blossoms and autumn leaves shine
        corner.color = corner.color *
                       engine::Lerp(engine::Lerp(sunny, behind, Share(-15, -25, z)), shade, Share(0, 7, z));
    }
}

// Order decides what the evening light touches: lawn, hills, woods, trees and leaves are added
// before LightLand, blossoms and clouds after it, so these keep their own colours.
Shape DrawLand() {
  Shape land = DrawLawn();
  for (int i = 0; i < towns::kHillRanges; ++i)
    land.Add(towns::DrawHills("#86C35F"), Vector3{0, 0, 40}, 360.f * float(i) / towns::kHillRanges);
  land.Add(towns::DrawWoods(), {0, 0, -52});
  constexpr std::array trees = {"oak", "blossom", "oak", "birch", "maple"};
  // Whole-number division makes the groups of three, 13 apart, with 3.4 between their trees. Tree
  // 4 is the second of group 1 and stands at x -27.6; the last, tree 21, begins a group alone at
  // 47.
  for (unsigned i = 0; i < 22; ++i)  // in small groups
    land.Add(land::Tree(trees[i % trees.size()], i, 12),
             {-44 + 13 * float(i / 3) + 3.4f * float(i % 3), 0, -22 - 9 * Noise::Random(i, 3)}, 40 * float(i),
             0.8f + 0.3f * Noise::Random(i, 4));
  // Flowers in front, where the road leaves room for them.
  Shape leaves, blossoms;
  // The vectors are just carriers here, for x, z and size. Leaves and blossoms grow in separate
  // shapes so that they can be lit apart.
  for (unsigned i = 0; const auto& [x, z, size] : {Vector3{-11.6f, 6.8f, 1.7f},
                                                   {-14.2f, 5.6f, 2},
                                                   {-17, 4.4f, 2.2f},
                                                   {-18.4f, 6.8f, 1.8f},
                                                   {1.6f, 6.8f, 1.5f},
                                                   {-0.8f, 7, 1.7f},
                                                   {18.6f, 4.6f, 1.9f},
                                                   {16.4f, 6.8f, 1.7f},
                                                   {19.6f, 1.4f, 1.5f}})
    land::AddHydrangea(leaves, blossoms, {x, 0, z}, size, i++);
  for (unsigned i = 0; const auto& [x, z] : {Vector2{13.4f, 6.2f}, {-8.8f, 6.8f}, {4.8f, -12}})
    land::AddLavender(leaves, blossoms, {x, 0, z}, {1.8f, 1.5f, 1}, i++);
  // Must come before LightLand, which multiplies whatever colour it finds.
  for (Part& part : leaves.parts)  // as light as all else there
    for (Vertex& corner : part.corners)
      corner.color = engine::Lerp(corner.color, *Color::Parse("#A6DC72"), 0.4f);
  land.Add(leaves);
  LightLand(land);
  land.Add(blossoms);
  // Here the three numbers are x, height and size; the clouds hang behind the lawn, which ends at
  // -110.
  for (const auto& [x, y, size] : {Vector3{-40, 14, 0.6f}, {2, 17, 0.7f}, {50, 13, 0.5f}})
    land.Add(DrawCloud(), {x, y, -130}, 0, size);
  return land;
}

// ---- The towns at its ends, each on a hill of its own

struct Hill {
  // Half the width, half the depth, and the height of an oval hill around the origin.
  float half, deep, high;

  float HeightAt(float x, float z) const {  // flat above, and soft towards its foot
    // The eighth power keeps the top nearly level until close to the rim. On a hill 1.2 high,
    // halfway out is still 1.19, and at 0.9 of the way it is about 0.39. Outside the oval the
    // distance is held at 1, so the height is 0.
    const float away = std::min(std::hypot(x / half, z / deep), 1.f), slope = 1 - std::pow(away, 8.f);
    return high * slope * slope;
  }
  Vector3 FootAt(float x, float z) const { return {x, HeightAt(x, z), z}; }
};

// Lays the hill's height over a round net and lights it by its slope. The innermost ring shrinks
// to a point, so its faces have two corners in one place.
Shape Draw(const Hill& hill) {
  constexpr int rings = 24, sides = 64;
  constexpr float step = 0.05f;
  auto At = [&](int ring, int side) {
    // The root crowds the rings towards the rim, where the hill falls: the first lies at 0.20 of
    // the way out, the last but one at 0.98.
    const float away = std::sqrt(float(ring) / rings),
                angle = 2 * std::numbers::pi_v<float> * float(side) / sides;
    return hill.FootAt(hill.half * away * std::cos(angle), hill.deep * away * std::sin(angle));
  };
  Shape grass;
  grass.Of("#8CCB5E");
  for (int ring = 0; ring < rings; ++ring)
    for (int side = 0; side < sides; ++side)
      FaceToward(grass, {At(ring, side), At(ring + 1, side), At(ring + 1, side + 1), At(ring, side + 1)},
                 Vector3::Up());
  for (Vertex& corner : grass.parts[0].corners) {
    // Slope is taken a little further in than the corner itself. On the rim it would be level, and
    // the edge would be lit like the top.
    const Vector3 at = corner.position * 0.96f;  // the rim has no slope of its own
    corner.normal = Vector3{hill.HeightAt(at.x - step, at.z) - hill.HeightAt(at.x + step, at.z), 2 * step,
                            hill.HeightAt(at.x, at.z - step) - hill.HeightAt(at.x, at.z + step)}
                        .Normalized();
    corner.color = houses::MeadowAt(corner.color, corner.position);
  }
  return grass;
}

// Shared by buildings and green, which are drawn as separate shapes and meet only because both
// stand on this same hill.
constexpr Hill kTownHill{18, 11, 1.2f};

// The sight in the middle with four dwellings around it, without the ground, so that the green can
// be treated apart from them in winter.
Shape DrawBuildings(const City& city) {
  constexpr float turn = 22, widest = 23, highest = 17;
  Shape town, sight = city.landmarks.empty() ? landmarks::DrawSight(city.key)
                                             : landmarks::DrawLandmark(city.landmarks[0]);
  scenery::TakeLawn(sight, true);
  AddCourses(sight);
  const Vector3 size = sight.Extent().Size();
  // The tighter of two limits wins. A sight 20 wide, 10 high and 20 deep counts as 24 across, so
  // it gets 23 / 24 = 0.96 and not the 1.7 its height would allow. Depth weighs more since the
  // turn brings it into view.
  town.Add(sight, kTownHill.FootAt(0, 1), turn,
           std::min(widest / std::max(size.x, size.z * 1.2f), highest / size.y));
  // The count goes up with each house, so the four differ in the number they are drawn from.
  for (unsigned i = 0; const auto& [x, z] : {Vector2{-12.4f, -1.5f}, {12.4f, -1.5f}, {-6, -6}, {6.4f, -6}})
    town.Add(Dwelling(city, land::LandNamed(city.land).style, i++), kTownHill.FootAt(x, z), turn, 0.72f);
  return town;
}

Shape DrawGreen(const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  Shape green = Draw(kTownHill);
  // The count is used several times in one call, so it is raised only after it; raising it among
  // the arguments would leave their order open. The land needs at least one kind of tree for the
  // remainder.
  for (unsigned i = 0;
       const auto& [x, z] : {Vector2{-15.6f, 1}, {15.4f, 1.4f}, {-9.6f, -6.4f}, {10.4f, -6.4f}, {0, -8}})
    green.Add(land::Tree(land.trees[i % land.trees.size()], i, 10), kTownHill.FootAt(x, z), 50 * float(i),
              0.8f),
        ++i;
  return green;
}

// ---- The road

constexpr float kWay = 12, kSwing = 2.2f;  // from one sign to the next; how far it swings aside between them
// Half the paved width, and the kerb that lies outside it: together the road is 4.28 wide.
constexpr float kHalf = 1.8f, kKerb = 0.34f;

// The name becomes part of the file name; the other three are colours as text, parsed while the
// road is drawn.
struct Paving {
  const char *name, *stone, *gap, *kerb;
};

// Where something lies that is so far along the road, aside from its middle and above the ground.
using Course = std::function<Vector3(float along, float aside, float high)>;

// Stretched to any length, a piece still fits the next one.
Vector3 OnPiece(float along, float aside, float high) {
  // One full wave for each piece. At 0 and at 12 the road is back in its middle and runs straight
  // on, so neighbours join without a kink; at 6 it is 2.2 aside, towards -z.
  const float angle = 2 * std::numbers::pi_v<float> * along / kWay;
  return {along, high, aside - 0.5f * kSwing * (1 - std::cos(angle))};
}

// From one town through the land to the next. ProgressionRoadItem.cpp knows how it runs in the picture.
class Winding {
 public:
  // Draws a smooth curve through the bends and notes how long it is up to each point. The first
  // and last bend only steer: the road starts at the second and stops one step short of the last
  // but one, 8 spans of 24 points.
  Winding() {
    constexpr std::array<Vector2, 11> bends = {{{43, -28},
                                                {28.8f, -19.6f},
                                                {17.8f, -6.9f},
                                                {9, 0.6f},
                                                {3.9f, -2.2f},
                                                {-1.8f, -12.5f},
                                                {-5.6f, -6.2f},
                                                {-8.1f, 0.6f},
                                                {-12.9f, -4.1f},
                                                {-19.9f, -17.2f},
                                                {-26.6f, -35.6f}}};
    constexpr int steps = 24;
    for (size_t i = 1; i + 2 < bends.size(); ++i)
      for (int step = 0; step < steps; ++step) {
        const float t = float(step) / steps;
        const Vector2 a = bends[i - 1], b = bends[i], c = bends[i + 1], d = bends[i + 2];
        // A Catmull-Rom curve: it passes through b at t 0 and c at t 1, with directions taken from
        // the neighbours, so the spans join smoothly.
        const Vector2 at = (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) +
                            (b * 3 - a - c * 3 + d) * (t * t * t)) *
                           0.5f;
        // The first point adds no length, as the list already starts with 0. So both lists stay
        // equally long.
        if (!points_.empty()) length_.push_back(length_.back() + (at - points_.back()).Length());
        points_.push_back(at);
      }
  }
  float Length() const { return length_.back(); }
  // Finds the two points around a distance and goes straight between them, then steps aside at a
  // right angle. The y of the flat points becomes z in space.
  Vector3 At(float along, float aside, float high) const {
    // Held to real pairs of points, so a distance before the start or past the end carries on
    // straight along the nearest piece. DrawRoad needs that, as it begins two rows early.
    const size_t next = size_t(std::ranges::upper_bound(length_, along) - length_.begin()),
                 i = std::clamp<size_t>(next, 1, points_.size() - 1);
    const Vector2 step = points_[i] - points_[i - 1], way = step * (1 / step.Length()),
                  at = points_[i - 1] + way * (along - length_[i - 1]);
    const Vector2 place{at.x - way.y * aside, at.y + way.x * aside};
    // A place that falls inside the road is pushed below the ground, where the lawn at height 0
    // covers it; one that is already deeper stays so.
    return {place.x, LiesInside(place, std::abs(aside)) ? std::min(high, -0.05f) : high, place.y};
  }

 private:
  // In sharp bends the inner kerb would cross the road.
  bool LiesInside(const Vector2& place, float aside) const {
    // A place should be no closer to any point of the middle than it lies aside. If one is closer
    // by more than this, the bend has folded the place back over the road. The margin allows for
    // the curve being made of short straight pieces.
    constexpr float kSpare = 0.12f;
    return std::ranges::any_of(
        points_, [&](const Vector2& middle) { return (place - middle).Length() < aside - kSpare; });
  }

  // Same index in both: the length is the distance along the road to that point.
  std::vector<Vector2> points_;
  std::vector<float> length_{0};
};

// A stone between two distances along the road and two across it, its edges bevelled.
void AddStone(Shape& road, const Course& course, const Vector2& from, const Vector2& to, float low,
              float high, float bevel) {
  // Four corners in order around the stone, drawn in by the bevel. Each goes through the course on
  // its own, so the stone bends with the road.
  auto Ring = [&](float in, float y) {
    return std::array{course(from.x + in, from.y + in, y), course(to.x - in, from.y + in, y),
                      course(to.x - in, to.y - in, y), course(from.x + in, to.y - in, y)};
  };
  // Foot and edge stand straight above each other; only the top is drawn in. The underside gets no
  // face.
  const std::array foot = Ring(0, low), edge = Ring(0, high - bevel), top = Ring(bevel, high);
  FaceToward(road, {top.begin(), top.end()}, Vector3::Up());
  const Vector3 middle = (top[0] + top[2]) * 0.5f;
  for (size_t i = 0; i < 4; ++i) {
    const size_t next = (i + 1) % 4;
    // Points from the middle of the top to the side in question, then is tilted upwards, so both
    // the bevel and the wall below are told which way is outside, however the course has turned
    // them.
    Vector3 out = (edge[i] + edge[next]) * 0.5f - middle;
    out.y = 0.5f * out.Length();
    // With a bevel of 0, edge and top coincide and this face has no area.
    FaceToward(road, {edge[i], edge[next], top[next], top[i]}, out);
    FaceToward(road, {foot[i], foot[next], edge[next], edge[i]}, out);
  }
}

// Builds the road row by row along the course: a low slab that shows as gaps, two kerbs, and four
// lanes of stones. The slab ends at 0.06 and the stones at 0.14, so the gaps lie deeper.
Shape DrawRoad(const Paving& paving, const Course& course, int rows) {
  constexpr int lanes = 4, again = 16;
  constexpr float length = kWay / again, gap = 0.05f;
  Shape road;
  // Two rows too many at both ends, so that the picture's edges cut through paving and the shifted
  // lanes leave no hole there.
  for (int row = -2; row < rows + 2; ++row) {
    const float from = length * float(row), to = from + length;
    road.Of(paving.gap);
    AddStone(road, course, {from, -kHalf}, {to, kHalf}, -0.1f, 0.06f, 0);
    road.Of(paving.kerb);
    for (float side : {-kHalf - kKerb, kHalf})
      AddStone(road, course, {from, side}, {to - 0.02f, side + kKerb}, -0.1f, 0.34f, 0.07f);
    for (int lane = 0; lane < lanes; ++lane) {
      // Every second lane is shifted by half a stone, 0.375, so that the joints don't line up. The
      // shade repeats after 16 rows, one whole piece: row -1 looks like row 15 and row 16 like row
      // 0, so pieces match where they meet. Adding 16 first keeps the remainder from being
      // negative.
      const float wide = 2 * kHalf / lanes, left = -kHalf + wide * float(lane),
                  shift = lane % 2 ? length / 2 : 0,
                  light = 0.9f + 0.16f * Noise::Random(unsigned((row + again) % again), unsigned(lane));
      road.Of(*Color::Parse(paving.stone) * Color{light, light, light, 1});
      AddStone(road, course, {from + shift + gap, left + gap}, {to + shift - gap, left + wide - gap}, 0,
               0.14f, 0.05f);
    }
  }
  return road;
}

// Appends a recipe that holds the shot as a function, so nothing is drawn until the recipe is
// made. Callers adjust it afterwards through recipes.back(), which must happen before the next one
// is added.
void AddPicture(Recipes& recipes, const std::string& file, std::function<Shot()> shot) {
  recipes.push_back({.name = file,
                     .uses = {"resources/art/palette.mat"},
                     .onMainThread = true,
                     .make = [file, shot = std::move(shot)](const Made& made) {
                       return MadeFiles{{file, engine::EncodePng(Studio::Take(made, shot()))}};
                     }});
}

const std::string kScenes = "resources/ui/sprites/scenes/";

// In winter their roofs are cleared, so that one knows them by their colours.
void AddTown(const City& city, bool isWinter, Recipes& recipes) {
  const std::string season = isWinter ? "_winter" : "";
  // The city is held by reference, so the lists it comes from must live until the picture has been
  // made. The season is copied.
  AddPicture(recipes, "images-large/city_sight_" + city.key + season + ".png", [&city, isWinter] {
    Shot shot{.shapes = {DrawBuildings(city)},
              .width = 1008,
              .height = 700,
              .yaw = 0,
              .pitch = 14,
              .fieldOfView = 0,
              .room = 1,
              .view = engine::Bounds{{-18, -2.7f, 0}, {18, 22.3f, 0}}};
    (isWinter ? shot.underSnow : shot.shapes).push_back(DrawGreen(city));
    return shot;
  });
  // Tells the recipes of different lands and landmarks apart, as both decide what is drawn.
  recipes.back().settings = fmt::format("{} {} town 5", city.land, fmt::join(city.landmarks, " "));
  recipes.back().rows = {};
  if (isWinter) recipes.back().uses.emplace_back("resources/art/palette_winter.mat");
}

void AddTowns(const Lists& lists, Recipes& recipes) {
  for (const City& city : lists.cities) {
    AddTown(city, false, recipes);
    // A second picture, under a name of its own, for cities that have snow.
    if (city.snow) AddTown(city, true, recipes);
  }
}

// The land and both winding roads go through this one view and size, so that a road laid over the
// land falls into place. A change here moves them all together.
Shot OfLand(Shape shape) {
  return {.shapes = {std::move(shape)},
          .width = 1176,
          .height = 508,
          .yaw = 0,
          .pitch = 12,
          .fieldOfView = 30,
          .room = 1,
          .view = engine::Bounds{{-22, 0, 0}, {22, 12, 0}}};
}

void AddRoad(Recipes& recipes) {
  AddPicture(recipes, kScenes + "land.png", [] {
    Shot shot = OfLand(DrawLand());
    shot.background = *Color::Parse("#4FA8EE");
    return shot;
  });
  recipes.back().settings = "land 8";
  for (const Paving& paving : {Paving{"road", "#B4BCC6", "#7C8896", "#F3E9D6"},
                               Paving{"road_done", "#FFC640", "#D08420", "#FFF3CE"}}) {
    // The paving is copied into the function, as the loop's own is gone by the time the shot is
    // taken.
    AddPicture(recipes, kScenes + paving.name + ".png", [paving] {
      // The road swings from 0 to -2.2, so its middle is at -1.1. The view is exactly one piece
      // wide, and 16 rows of 0.75 fill those 12 units.
      constexpr float middle = -kSwing / 2;
      return Shot{.shapes = {DrawRoad(paving, OnPiece, 16)},
                  .width = 576,
                  .height = 256,
                  .yaw = 0,
                  .pitch = 40,
                  .fieldOfView = 0,
                  .room = 1,
                  .view = engine::Bounds{{0, 0, middle}, {kWay, 0, middle}}};
    });
    AddPicture(recipes, kScenes + "winding_" + paving.name + ".png", [paving] {
      // Enlarges the whole paving, lengths included, so the stones keep their proportions: the
      // road becomes about 5.8 wide with its kerbs.
      constexpr float kWide = 1.35f;
      const Winding winding;
      return OfLand(DrawRoad(
          paving,
          [&](float along, float aside, float high) {
            return winding.At(along * kWide, aside * kWide, high * kWide);
          },
          int(winding.Length() / 0.75f / kWide)));
    });
    recipes.back().settings = "winding 5";
  }
}

// The two lists of recipes are handed over by these objects, which exist from the start of the
// program; nothing else here calls AddRoad or AddTowns.
const RecipeBook road{AddRoad};
const RecipeBook townsOnRoad{AddTowns};

}  // namespace
}  // namespace content::worldmap
