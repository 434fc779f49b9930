/*
 * Models a statue with a torch, a tablet and a crown from solids of clay. The body and the head
 * are separate models, turned into shapes and simplified one by one, and then the head is
 * enlarged, tilted and set on the neck. At the end the whole is scaled and raised, so that it
 * stands near y 0 for whoever places it.
 */
#include "contentbuilder/art/landmarks/Liberty.h"

#include <cmath>
#include <tuple>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::landmarks {
namespace {

using namespace clay;

constexpr std::string_view kCopper = "#62C6A6", kLight = "#8FE3C4", kShade = "#35897A";

// Deep folds, and a cloth that runs from one shoulder to the other hip.
void AddRobe(Model& figure) {
  // Takes away what hangs below y -2.6. The rods of the robe end around there with round tips, and
  // the cut gives them one flat hem.
  const Solid ground = Box({0, -3.6f, 0}, {2, 1, 2}, 0);
  // A dark core beneath the folds, which shows in the gaps between them.
  figure.Add(kShade, Finish::Matte, Cut(Rod({0, -2.4f, 0}, {0, -0.3f, 0}, 0.98f, 0.55f), ground));
  Solid folds =
      Join(Egg({0, 0.1f, 0}, {0.76f, 0.5f, 0.52f}), Rod({0, -0.5f, 0}, {0, 0, 0}, 0.56f, 0.5f), 0.2f);
  // Ten folds, 36 degrees apart, run from a wide circle at the hem to a narrow oval at the waist.
  for (int i = 0; i < 10; ++i) {
    const float angle = 0.628f * float(i), x = std::sin(angle), z = std::cos(angle);
    folds =
        Join(folds, Rod({x * 0.98f, -2.6f, z * 0.98f}, {x * 0.48f, -0.1f, z * 0.42f}, 0.23f, 0.12f), 0.05f);
  }
  figure.Add(kCopper, Finish::Matte, Cut(folds, ground));
  // Each part of the sash starts at the point and thickness where the last one ended, so that no
  // step shows.
  figure.Add(kLight, Finish::Matte,
             Join(Join(Rod({0.6f, 0.3f, 0.12f}, {0.1f, -0.35f, 0.58f}, 0.2f, 0.22f),
                       Rod({0.1f, -0.35f, 0.58f}, {-0.62f, -1, 0.45f}, 0.22f, 0.2f), 0.1f),
                  Rod({-0.62f, -1, 0.45f}, {-0.75f, -1.9f, 0.5f}, 0.2f, 0.12f), 0.1f));
}

// With large calm eyes and a smile for whoever arrives.
void AddHead(Model& figure) {
  constexpr std::string_view skin = "#7CD9BA", dark = "#1F5A52";
  Solid face = Join(Egg({0, 1.07f, 0.06f}, {0.49f, 0.55f, 0.52f}),
                    Egg({0, 0.72f, 0.18f}, {0.28f, 0.26f, 0.33f}), 0.2f);
  face = Join(face, Mirrored(Ball({0.25f, 0.86f, 0.36f}, 0.15f)), 0.12f);  // cheeks
  face = Join(face, Rod({0, 1.14f, 0.55f}, {0, 0.93f, 0.64f}, 0.035f, 0.07f), 0.06f);
  figure.Add(skin, Finish::Matte, face);
  // White, pupil and glint lie in layers, each reaching further forward: to z 0.58, 0.60 and 0.63.
  // A part moved back would sink into the one below it.
  figure.Add("#FFFFFF", Finish::Matte, Mirrored(Egg({0.205f, 1.06f, 0.51f}, {0.135f, 0.135f, 0.07f})));
  figure.Add(dark, Finish::Matte, Mirrored(Egg({0.19f, 1.05f, 0.565f}, {0.09f, 0.12f, 0.035f})));
  figure.Add("#FFFFFF", Finish::Matte, Mirrored(Ball({0.225f, 1.1f, 0.595f}, 0.036f)));
  Solid lids = Join(Rod({0.08f, 1.19f, 0.56f}, {0.2f, 1.215f, 0.545f}, 0.024f, 0.03f),
                    Rod({0.2f, 1.215f, 0.545f}, {0.375f, 1.1f, 0.45f}, 0.03f, 0.024f), 0.03f);
  Solid brows = Join(Rod({0.1f, 1.375f, 0.51f}, {0.23f, 1.38f, 0.48f}, 0.028f, 0.034f),
                     Rod({0.23f, 1.38f, 0.48f}, {0.38f, 1.29f, 0.39f}, 0.034f, 0.02f), 0.03f);
  figure.Add(dark, Finish::Matte, Mirrored(lids));
  figure.Add("#37917C", Finish::Matte, Mirrored(brows));
  Solid smile = Mirrored(Rod({0.07f, 0.735f, 0.545f}, {0.18f, 0.8f, 0.5f}, 0.042f, 0.03f));
  figure.Add("#C9604F", Finish::Matte, Join(smile, Egg({0, 0.725f, 0.54f}, {0.12f, 0.055f, 0.055f}), 0.03f));
  Solid hair = Egg({0, 1.16f, -0.14f}, {0.62f, 0.6f, 0.52f});
  for (const auto& [x, y, size] : {std::tuple{0.3f, 1.44f, 0.17f},
                                   {0.47f, 1.26f, 0.17f},
                                   {0.54f, 1.02f, 0.16f},
                                   {0.5f, 0.78f, 0.15f},
                                   {0.42f, 0.56f, 0.13f}})
    hair = Join(hair, Mirrored(Ball({x, y, 0.16f}, size)), 0.05f);  // waves around the face
  figure.Add("#3E9C86", Finish::Matte, hair);
  Solid crown = clay::Lathe(Field({0.55f, 1.42f}, {0.08f, 0.14f}, 0.04f));
  for (int i = 0; i < 7; ++i) {
    // Seven rays fan out evenly from -1.38 to 1.38, with the fourth upright at 0. Their feet are
    // close together in height and their tips far apart.
    const float angle = -1.38f + 0.46f * float(i), x = std::sin(angle), y = std::cos(angle);
    crown = Join(crown,
                 Rod({x * 0.52f, 1.4f + y * 0.12f, 0.2f}, {x * 1.2f, 1.45f + y * 0.92f, 0.26f}, 0.13f, 0.05f),
                 0.03f);
  }
  figure.Add("#FFCB4A", Finish::Matte, crown);
}

}  // namespace

// With a large head and crown, which are all that one sees of it from afar.
Shape LibertyFigure() {
  // Two models, because each gets its own numbers in Sculpture and Simplify, and because the head
  // is moved as a whole.
  Model figure, head;
  AddRobe(figure);
  figure.Add(kCopper, Finish::Matte, Rod({-0.58f, 0.25f, 0}, {-1.14f, 1.4f, 0.1f}, 0.25f, 0.19f));
  figure.Add(kLight, Finish::Matte,
             Join(Rod({-1.16f, 1.45f, 0.1f}, {-1.24f, 2.05f, 0.1f}, 0.13f, 0.2f),
                  Egg({-1.25f, 2.14f, 0.1f}, {0.36f, 0.12f, 0.36f}), 0.05f));
  figure.Add("#FFB52E", Finish::Matte,
             Join(Ball({-1.26f, 2.48f, 0.1f}, 0.3f),
                  Rod({-1.26f, 2.5f, 0.1f}, {-1.2f, 3.05f, 0.1f}, 0.24f, 0.04f), 0.1f));
  figure.Add(kCopper, Finish::Matte, Rod({0.64f, 0.25f, 0}, {0.8f, -0.35f, 0.45f}, 0.23f));
  figure.Add(kLight, Finish::Matte,
             Turned(Box({0.66f, 0, 0.72f}, {0.34f, 0.52f, 0.1f}, 0.04f), {0, 12, -12}));
  AddHead(head);
  Shape shape = Sculpture(figure, 14), face = Sculpture(head, 26);
  Simplify(shape, 1500);
  Simplify(face, 2600);
  const engine::Quaternion proud = engine::Quaternion::FromEuler({-20, 0, 0});
  constexpr Vector3 neck{0, 0.6f, 0};
  constexpr float large = 1.14f;
  // Turns and enlarges the head around the neck and not around 0. A point p goes to position +
  // proud * (p * large), so with this position the neck itself stays at y 0.6 and the head doesn't
  // come off the body.
  shape.Add(face, engine::Placement(neck - proud * (neck * large), proud, Vector3::One() * large));
  // The hem at -2.6 becomes -3.9 at this scale, and 3.8 lifts it to -0.1, so that it sinks
  // slightly into what it stands on.
  return shape.Moved({0, 3.8f, 0}, 0, 1.5f);
}

}  // namespace content::landmarks
