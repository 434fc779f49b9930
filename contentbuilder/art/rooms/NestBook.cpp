// A bird's nest at the end of a mantelpiece. Nobody has lit a fire there for long.
#include <cmath>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::rooms {

using namespace clay;

namespace {

// Models a nest with two eggs and a bird from simple solids and writes it as a mesh. Nest gathers
// coloured solids in a Model, Sculpture turns that into a Shape, and Simplify reduces it before it
// is moved and scaled. AddNest wraps this in a recipe, so the work is done only when the recipe is
// made.
Shape Nest() {
  constexpr std::string_view feathers = "#5AA9D9", wings = "#3F86BB";
  Model nest;
  Solid bowl = Cut(Egg({0, -0.72f, 0}, {1, 0.45f, 1}), Egg({0, -0.36f, 0}, {0.74f, 0.36f, 0.74f}), 0.08f);
  for (int i = 0; i < 9; ++i) {  // twigs
    // Each twig spans 0.9 radians but starts 0.7 after the last, so neighbours overlap. Nine of
    // them reach 6.5 radians, just over a full turn. Their heights repeat after three: -0.78,
    // -0.62, -0.46.
    const float angle = 0.7f * float(i), next = angle + 0.9f, high = i % 3 * 0.16f - 0.78f;
    bowl = Join(bowl,
                Rod({0.95f * std::cos(angle), high, 0.95f * std::sin(angle)},
                    {0.95f * std::cos(next), high + 0.14f, 0.95f * std::sin(next)}, 0.07f),
                0.04f);
  }
  nest.Add("#A87F50", Finish::Matte, bowl);
  for (float x : {-0.3f, 0.26f})
    nest.Add("#CDE9EC", Finish::Enamel,
             Turned(Egg({x, -0.42f, 0.42f}, {0.17f, 0.23f, 0.17f}), {0, 0, x * 60}));
  nest.Add(feathers, Finish::Matte,
           Join(Join(Egg({0, -0.12f, -0.25f}, {0.44f, 0.42f, 0.52f}), Ball({0, 0.44f, 0}, 0.33f), 0.2f),
                Rod({0, 0, -0.7f}, {0, 0.3f, -1.05f}, 0.13f, 0.09f), 0.12f));
  for (float side : {-1.f, 1.f}) {
    nest.Add(wings, Finish::Matte,
             Turned(Egg({side * 0.42f, -0.06f, -0.36f}, {0.1f, 0.25f, 0.42f}), {12, 0, 0}));
    nest.Add("#2F2622", Finish::Enamel, Ball({side * 0.15f, 0.52f, 0.27f}, 0.062f));
    // The glint moves by -0.02 on both sides, not mirrored, as if one light shone on both eyes.
    nest.Add("#FFFFFF", Finish::Enamel, Ball({side * 0.15f - 0.02f, 0.545f, 0.32f}, 0.022f));
  }
  nest.Add("#FFB13D", Finish::Enamel, Egg({0, 0.42f, 0.36f}, {0.08f, 0.06f, 0.14f}));
  Shape shape = Sculpture(nest, 11);
  Simplify(shape, 1300);
  return shape.Moved({0, 0.25f, 0}, 0, 0.23f);
}

void AddNest(const Lists&, Recipes& recipes) {
  recipes.push_back({.name = "resources/art/nest", .make = [](const Made&) {
                       return MadeFiles{WriteMesh(Nest(), "resources/art", "nest")};
                     }});
}

const RecipeBook nest{AddNest};

}  // namespace
}  // namespace content::rooms
