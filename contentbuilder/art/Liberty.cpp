/*
 * Models a robed figure with a crown, a raised torch and a tablet out of simple solids, and
 * returns it as one mesh. The parts go one by one into a single Model, each with its colour,
 * around an origin that lies inside the robe. Only then is the whole sculpted, simplified and
 * moved up to its place.
 */
#include "contentbuilder/art/Liberty.h"

#include <cmath>

#include "contentbuilder/art/Sculpture.h"
#include "contentbuilder/art/Simplify.h"

namespace content {

// With a large head and crown, which are all that one sees of it from afar.
Shape LibertyFigure() {
  using namespace clay;
  constexpr std::string_view copper = "#86BFAA", shade = "#4F8473";
  Model figure;
  Solid robe =
      Join(Rod({0, -2.2f, 0}, {0, -0.4f, 0}, 0.85f, 0.6f), Egg({0, 0.1f, 0}, {0.74f, 0.5f, 0.5f}), 0.2f);
  // Nine folds 0.7 apart come to 6.3, almost exactly a full turn of 6.283, so they ring the robe
  // evenly.
  for (int i = 0; i < 9; ++i) {
    const float angle = 0.7f * float(i), x = std::sin(angle), z = std::cos(angle);
    robe = Join(robe, Rod({x * 0.95f, -2.5f, z * 0.95f}, {x * 0.5f, 0, z * 0.5f}, 0.17f, 0.08f), 0.08f);
  }
  figure.Add(copper, Finish::Matte, Cut(robe, Box({0, -3.6f, 0}, {2, 1, 2}, 0)));
  figure.Add(copper, Finish::Matte, Ball({0, 1.02f, 0.05f}, 0.56f));
  figure.Add("#6FA893", Finish::Matte, Mirrored(Egg({0.2f, 1.08f, 0.54f}, {0.1f, 0.045f, 0.06f})));
  figure.Add(copper, Finish::Matte, Egg({0, 0.98f, 0.6f}, {0.07f, 0.14f, 0.08f}));
  figure.Add("#6FA893", Finish::Matte, Egg({0, 0.77f, 0.53f}, {0.14f, 0.035f, 0.06f}));
  figure.Add(shade, Finish::Matte, Egg({0, 0.98f, -0.14f}, {0.6f, 0.6f, 0.5f}));
  Solid crown = clay::Lathe(Field({0.52f, 1.4f}, {0.07f, 0.13f}, 0.04f));
  // The rays fan out from -1.35 to 1.35; the fourth has angle 0 and points straight up.
  for (int i = 0; i < 7; ++i) {
    const float angle = -1.35f + 0.45f * float(i), x = std::sin(angle), y = std::cos(angle);
    crown = Join(crown,
                 Rod({x * 0.5f, 1.4f + y * 0.1f, 0.2f}, {x * 1.05f, 1.45f + y * 0.75f, 0.28f}, 0.1f, 0.05f),
                 0.03f);
  }
  figure.Add(copper, Finish::Matte, crown);
  figure.Add(copper, Finish::Matte,
             Join(Rod({-0.6f, 0.25f, 0}, {-1.2f, 1.3f, 0.1f}, 0.22f, 0.17f),
                  Rod({-1.2f, 1.35f, 0.1f}, {-1.28f, 1.95f, 0.1f}, 0.12f, 0.24f), 0.06f));
  figure.Add("#E9B949", Finish::Matte, Egg({-1.3f, 2.35f, 0.1f}, {0.27f, 0.42f, 0.27f}));
  figure.Add(copper, Finish::Matte, Rod({0.62f, 0.25f, 0}, {0.78f, -0.35f, 0.45f}, 0.21f));
  figure.Add(shade, Finish::Matte, Turned(Box({0.62f, 0, 0.68f}, {0.3f, 0.46f, 0.08f}, 0.04f), {0, 12, -12}));
  Shape shape = Sculpture(figure, 12);
  Simplify(shape, 1700);
  // The flame ends at 2.35 + 0.42 = 2.77, which becomes 2.77 * 1.5 + 3.8, or about 8.
  return shape.Moved({0, 3.8f, 0}, 0, 1.5f);
}

}  // namespace content
