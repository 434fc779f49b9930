// What passes by on the way to the next city, and the balloons that rise there.
#include <functional>
#include <span>
#include <string>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// Sets small clay scenes and turns each into a picture: a verge with things standing on it, a bank
// that can be repeated sideways, and a bunch of balloons. The verge and the bank come in a green
// and a snowy form, chosen by one flag. Each scene function fills an empty model and a pose, which
// the recipe then photographs and encodes.
struct Stop {
  const char* thing;
  Vector2 at;  // x, z
  float size, turn = 0;
};
constexpr Stop kSummerStops[] = {{"tree", {-1.28f, -0.1f}, 0.4f},
                                 {"sunflower", {-0.98f, 0.2f}, 0.17f, 10},
                                 {"sunflower", {-0.84f, 0.1f}, 0.21f},
                                 {"sunflower", {-0.68f, 0.22f}, 0.16f, -10},
                                 {"shop", {-0.24f, 0}, 0.33f, 14},
                                 {"mailbox", {0.2f, 0.24f}, 0.17f, 20},
                                 {"tree_grown", {0.56f, -0.06f}, 0.42f},
                                 {"gnome", {0.88f, 0.24f}, 0.15f, 10},
                                 {"home_cottage", {1.24f, -0.06f}, 0.34f, 8}};
constexpr Stop kWinterStops[] = {
    {"pine", {-1.3f, -0.1f}, 0.42f},       {"pine", {-1.02f, 0.14f}, 0.25f},
    {"snowman", {-0.7f, 0.2f}, 0.23f, 10}, {"shop", {-0.24f, 0}, 0.33f, 14},
    {"mailbox", {0.2f, 0.24f}, 0.17f, 20}, {"pine", {0.5f, -0.1f}, 0.44f},
    {"pine", {0.78f, 0.12f}, 0.27f},       {"home_cottage", {1.22f, -0.06f}, 0.34f, 8}};

void AddVerge(Model& m, Pose& pose, bool isCold) {
  const Solid ground = Box({0, -0.56f, 0.1f}, {1.6f, 0.12f, 0.5f}, 0.1f);
  // The two lists differ in length, so one is made a span and the other converts to it.
  for (const Stop& stop : isCold ? std::span<const Stop>(kWinterStops) : kSummerStops) {
    Model thing = Thing(stop.thing);
    // Snow is fitted to the thing in its own units, so it must be added before the thing is scaled
    // and placed. The limit covers the pine of 0.25 but leaves out the snowman of 0.23.
    if (isCold && stop.size > 0.24f) thing.Add("#F6FBFF", Matte, SnowOn(thing, 0.1f));
    // A thing's foot is taken to be 0.93 below its center. It lands at -0.46, slightly sunk into
    // the ground, whose top is at -0.44.
    Put(m, std::move(thing),
        {.at = {stop.at.x, -0.46f + 0.93f * stop.size, stop.at.y}, .size = stop.size, .turn = stop.turn});
  }
  m.Add(isCold ? "#F6FBFF" : "#8FC558", Matte, ground);
  pose = {.width = 1280, .height = 400, .turn = 0, .pitch = 6, .view = {-1.6f, -0.56f, 3.2f, 1}};
}

// Along the road; it begins anew after each unit.
void Bank(Model& m, Pose& pose, bool isCold) {
  const char* ground = isCold ? "#F6FBFF" : "#8FC558";
  Solid bank = Box({0, -0.2f, 0}, {1.6f, 0.27f, 0.2f}, 0.06f);
  // The picture is one unit wide, so each bump is repeated a unit to either side. The one at -0.36
  // reaches -0.53, beyond the left edge, and its copy at 0.64 comes in at 0.47 on the right.
  // Without the copies a seam would show.
  for (int i = -1; i <= 1; ++i)
    for (const auto& [x, size] : {Vector2{-0.36f, 0.17f}, {-0.06f, 0.12f}, {0.24f, 0.19f}})
      bank = Join(bank, Egg({x + float(i), 0.05f, 0.05f}, {size, 0.05f, 0.14f}), 0.04f);
  m.Add(ground, Matte, bank);
  for (const auto& [x, color] : {std::pair{-0.36f, "#FFFFFF"}, {-0.02f, "#FF8FA8"}, {0.3f, kGold}})
    for (const Vector2 at : {Vector2{-0.045f, 0.05f}, {0, 0.068f}, {0.042f, 0.046f}, {-0.008f, 0.03f}})
      if (!isCold) m.Add(color, Matte, Egg({x + at.x, at.y, 0.2f}, {0.017f, 0.014f, 0.012f}));
  pose = {.width = 640, .height = 96, .turn = 0, .pitch = 0, .view = {-0.5f, -0.02f, 1, 0.15f}};
}

void Balloons(Model& m, Pose& pose) {
  struct Balloon {
    const char* color;
    Vector3 at;
    float size;
  };
  const Vector3 hand{0, -1.3f, 0};
  for (const auto& [color, at, size] : {Balloon{kTeal, {-0.42f, 0.36f, -0.1f}, 0.42f},
                                        {kGold, {0.44f, 0.46f, -0.16f}, 0.4f},
                                        {kCoral, {0.04f, 0.72f, 0.24f}, 0.46f}}) {
    // The knot hangs just under the balloon, whose lowest point is 1.1 sizes down, and 6% nearer
    // the middle, as if pulled towards the hand. For the first balloon it is at about (-0.395,
    // -0.119).
    const Vector3 foot = at - Vector3{0.06f * at.x, 1.14f * size, 0};
    m.Add(kPaper, Matte, Rod(foot, hand, 0.022f));
    m.Add(color, Enamel,
          Join(Join(Egg(at, {size, size * 1.1f, size}), Ball(at - Vector3{0, 0.8f * size, 0}, 0.3f * size),
                    0.3f * size),
               Ball(foot, 0.07f), 0.04f));
  }
  pose = {.width = 320, .height = 440, .turn = 0, .pitch = 0, .view = {-1, -1.4f, 2, 2.75f}};
}

void Add(Recipes& recipes, const std::string& name, std::function<void(Model&, Pose&)> make) {
  const std::string file = "images-large/moment_" + name + ".png";
  recipes.push_back(
      {.name = file, .code = things::kCode, .make = [file, make = std::move(make)](const Made&) {
         // Model and pose are new for each run, so running a recipe again adds nothing twice.
         Model model;
         Pose pose;
         make(model, pose);
         return MadeFiles{{file, engine::EncodePng(Photograph(model, pose))}};
       }});
}

void AddWayside(Recipes& recipes) {
  // Summer files have no suffix: moment_bank.png stands beside moment_bank_winter.png. The
  // balloons have no season and are added once, after the loop.
  for (bool isCold : {false, true}) {
    const std::string season = isCold ? "_winter" : "";
    Add(recipes, "wayside" + season, [=](Model& m, Pose& pose) { AddVerge(m, pose, isCold); });
    Add(recipes, "bank" + season, [=](Model& m, Pose& pose) { Bank(m, pose, isCold); });
  }
  Add(recipes, "balloons", Balloons);
}

const RecipeBook wayside{AddWayside};

}  // namespace
}  // namespace content::pictures
