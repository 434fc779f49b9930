// What one sees through the windows of rooms: gardens in the morning sun, out of focus, in summer and in
// snow. And mirrors.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <functional>

#include "contentbuilder/Files.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Garden.h"
#include "contentbuilder/art/clay/Stage.h"

namespace content::rooms {

using namespace clay;

namespace {

// The layout is the same for each row in AddViews, so a new season needs a row of colors and no
// drawing code. isEvening adds lanterns, reddens the sun and changes the haze.
struct Season {
  const char *name, *sky, *horizon, *hills, *lawn, *sunnyLawn;
  Leaves leaves, blossoms;
  bool isEvening = false;
};

// Its left edge goes on at the right one, since it is repeated along the walls.
constexpr float kWide = 3.2f, kHigh = 0.6f;

void Repeat(float x, const std::function<void(float x)>& add) {
  for (const float at : {x, x - std::copysign(kWide, x)})
    if (std::abs(at) < kWide / 2 + 0.4f) add(at);
}

engine::Image DrawGarden(const Season& season) {
  Model m;
  m.Add(season.sky, Glow, Box({0, 0, -0.6f}, {2, 2, 0.02f}, 0));
  m.Draw(season.horizon, Field({0, -1}, {3, 1.05f}), 0.24f);
  std::vector<Solid> hills;
  for (const float x : {-1.2f, 0.4f})
    Repeat(x, [&](float at) { hills.push_back(Egg({at, -0.16f, -0.5f}, {0.7f, 0.26f, 0.03f})); });
  m.Add(season.hills, Glow, All(hills, 0.1f));
  const Solid ground = Turned(Box({0, -0.5f, 0.4f}, {3, 0.4f, 2}, 0), {10, 0, 0}, {0, -0.1f, 0});
  m.Add(season.lawn, Matte, ground);
  // Three whole waves fit into kWide, so the sunny stripes meet at both edges; a fraction in place
  // of the 3 would show a seam.
  m.Draw(
      season.sunnyLawn, [](const Vector3& p) { return std::sin(p.x * 6.2832f * 3 / kWide + 4 * p.z) * 0.1f; },
      0.08f);
  // Counted up outside Repeat, so that a tree or bush and its twin beyond the edge share a seed
  // and look alike.
  uint64_t seed = 0;
  for (const auto& [x, z, size] : {std::tuple{-1.42f, -0.1f, 0.4f},
                                   {-0.72f, -0.3f, 0.29f},
                                   {-0.2f, 0, 0.36f},
                                   {0.42f, -0.3f, 0.27f},
                                   {0.82f, -0.1f, 0.4f},
                                   {1.3f, -0.34f, 0.28f}}) {
    ++seed;
    Repeat(x, [&](float at) { AddLeafyTree(m, OnGround(ground, at, z), size, season.leaves, seed); });
  }
  // 16 bushes over 3.2 stand 0.2 apart, from -1.5 to 1.5, which leaves the same gap across the
  // edge. An even number also keeps the two leaf colors alternating there.
  constexpr int bushes = 16;
  for (int i = 0; i < bushes; ++i) {
    ++seed;
    Repeat((float(i) + 0.5f) * kWide / bushes - kWide / 2, [&](float at) {
      AddBush(m, OnGround(ground, at, 0.3f), 0.1f + 0.025f * float(i * 2 % 3), season.leaves[size_t(i % 2)],
              season.blossoms[size_t(i % 3)], seed);
    });
  }
  if (season.isEvening)  // lanterns along the way
    for (int i = 0; i < 8; ++i)
      Repeat(0.4f * float(i) - 1.55f, [&](float at) {
        // Eight steps of 0.4 make up kWide: the first lantern, at -1.55, comes again at 1.65, just
        // one step after the last at 1.25.
        m.Add("#FFDF9A", Glow, Ball({at, 0.03f + 0.03f * float(i % 2), 0.32f}, 0.026f));
      });
  const Vector3 sun = season.isEvening ? Vector3{1.3f, 1.02f, 0.8f} : Vector3{1.1f, 0.98f, 0.76f};
  // The view must be exactly kWide across, or the edges won't meet. 768 / 3.2 and 144 / 0.6 both
  // give 240 pixels to a unit, so change size and view together.
  return Photograph(m, {.width = 768,
                        .height = 144,
                        .turn = 0,
                        .pitch = 6,
                        .view = {-kWide / 2, -0.24f, kWide, kHigh},
                        .light = {.sun = sun}});
}

// As the eye sees it that looks at the room, with the sun in the air.
engine::Image OutOfFocus(const engine::Image& sharp, bool isEvening) {
  constexpr int reach = 3;
  const std::array<float, 3> sunny =
      isEvening ? std::array<float, 3>{255, 176, 120} : std::array<float, 3>{255, 248, 214};
  const float haze = isEvening ? 0.12f : 0.3f;
  engine::Image soft(sharp.width, sharp.height);
  for (int y = 0; y < sharp.height; ++y)
    for (int x = 0; x < sharp.width; ++x) {
      std::array<int, 4> sum{};
      int count = 0;
      for (int down = -reach; down <= reach; ++down)
        for (int along = -reach; along <= reach; ++along) {
          // The + 1 rounds the disc to 37 pixels: 3 across and 1 down still counts, 3 and 2
          // doesn't.
          if (down * down + along * along > reach * reach + 1) continue;
          // Sideways it wraps round, so the blur keeps the edges matching; adding the width first
          // keeps the remainder from being negative. Above and below, the outermost row counts
          // again.
          const uint8_t* pixel =
              sharp.At((x + along + sharp.width) % sharp.width, std::clamp(y + down, 0, sharp.height - 1));
          for (size_t c = 0; c < 4; ++c) sum[c] += pixel[c];
          ++count;
        }
      // By day a mean red of 100 becomes 100 + 0.3 * 155 = 146.5, cut to 146.
      for (size_t c = 0; c < 3; ++c)
        soft.At(x, y)[c] = uint8_t(engine::Lerp(float(sum[c]) / float(count), sunny[c], haze));
      soft.At(x, y)[3] = uint8_t(sum[3] / count);
    }
  return soft;
}

// Lets a little of the wall through on which it hangs, so that they belong together.
void AddMirror(Recipes& recipes) {
  recipes.push_back(
      {.name = "resources/art/mirror.mat", .make = [](const Made&) {
         return MadeFiles{
             {"resources/art/mirror.mat",
              Json{{"shader", "Unlit"}, {"_Color", "#FFFFFFC8"}, {"keywords", {"_BLENDED"}}}.dump()}};
       }});
}

void AddViews(Recipes& recipes) {
  for (const Season& season : {Season{"garden",
                                      "#9EDCFA",
                                      "#FFF6DC",
                                      "#B5DFC4",
                                      "#8CCB5A",
                                      "#C3E77C",
                                      {"#4E9C4C", "#74BC50", "#B0DE66"},
                                      {"#FF8FA6", "#FFFFFF", "#FFD552"}},
                               Season{"garden_evening",
                                      "#FFB284",
                                      "#FFDD9C",
                                      "#C696B4",
                                      "#86B870",
                                      "#A8C070",
                                      {"#4A8A60", "#6BA65C", "#C8BC66"},
                                      {"#F28A92", "#FFE3BE", "#FFC552"},
                                      true},
                               Season{"garden_winter",
                                      "#86C2F6",
                                      "#FFE6CC",
                                      "#B4CDF0",
                                      "#CFE0FA",
                                      "#FFFBF4",
                                      {"#3E7F86", "#74AEB4", "#FFFFFF"},
                                      {"#FFFFFF", "#E9707A", "#FFFFFF"}}}) {
    const std::string file = fmt::format("resources/art/{}", season.name);
    // Copies the season and the file name, because the recipe outlives this turn of the loop.
    recipes.push_back(
        {.name = file + ".mat", .make = [=](const Made&) {
           // The material names its picture without resources/ and .png, so both names must change
           // together.
           return MadeFiles{
               {file + "_picture.png", engine::EncodePng(OutOfFocus(DrawGarden(season), season.isEvening))},
               {file + ".mat",
                Json{{"shader", "Unlit"}, {"_MainTex", fmt::format("art/{}_picture", season.name)}}.dump()}};
         }});
  }
}

// AddViews and AddMirror are local to this file and reach the outside only through these objects.
const RecipeBook views{AddViews};
const RecipeBook mirror{AddMirror};

}  // namespace
}  // namespace content::rooms
