// Leagues, seasons, and what events and the partner's shop are about.
#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Models what stands for contests, seasons and shopping: trophies, medals, podiums, tokens, a door
// leaf and things from the post. Makers that come in several metals take the metal as a further
// argument, and Prizes binds it to get functions of the common form. The others go straight into
// the table at the end. Flat shapes become solid mostly in two ways, by Plate, which gives them
// thickness, and by Lathe, which spins them round the upright axis. Where layers lie on one
// another, each stands out a little more than the one beneath, so that its colour shows.
constexpr const char* kMetals[] = {kGold, "#D3DDE4", "#E29A6C"};

// ---- Trophies, for the first three of each kind of event. All stand on the same foot.

void AddFoot(Model& m, Pose& pose, const char* metal) {
  // The foot stands on the same level for each trophy and its stem ends at -0.2. Whatever is put
  // on it has to reach down at least that far, as the house (-0.3), the star's rod (-0.4) and the
  // shield (-0.4) do.
  m.Add(kDarkWood, Enamel, Lathe(Field({0, -1.02f}, {0.6f, 0.2f}, 0.07f)));
  m.Add(metal, Metal, Box({0, -1.02f, 0.58f}, {0.28f, 0.1f, 0.05f}, 0.04f));
  m.Add(metal, Metal,
        Lathe(Join(Field({0, -0.74f}, {0.4f, 0.08f}, 0.05f), Field({0, -0.5f}, {0.12f, 0.3f}, 0.04f), 0.2f)));
  // Set here for all three trophies, which leave the pose alone afterwards.
  pose = {.turn = 22, .pitch = 12};
}

void ProfitTrophy(Model& m, Pose& pose, const char* metal) {
  AddFoot(m, pose, metal);
  m.Add(metal, Metal, Box({0, 0.1f, 0}, {0.56f, 0.4f, 0.42f}, 0.07f));
  // The roof juts out over the walls: 0.52 deep against 0.42, and 0.82 wide against 0.56.
  m.Add(metal, Metal, Plate(Outline({{-0.82f, 0.42f}, {0.82f, 0.42f}, {0, 1.12f}}, 0.08f), 0.52f, 0.08f));
  m.Add(metal, Metal, Box({0.44f, 0.96f, -0.1f}, {0.13f, 0.3f, 0.13f}, 0.05f));
  // Centred at z 0.46 with half a thickness of 0.05, so it begins inside the wall, whose front is
  // at 0.42, and ends at 0.51.
  m.Add(kPaper, Enamel, Plate(Moved(DollarSign(0.34f), {0, 0.1f, 0}), 0.05f, 0.03f, 0.46f));
}

void CloutTrophy(Model& m, Pose& pose, const char* metal) {
  AddFoot(m, pose, metal);
  m.Add(metal, Metal,
        Join(PuffyStar(0.92f, {0, 0.42f, 0}, 0.8f), Rod({0, -0.4f, 0}, {0, 0.2f, 0}, 0.12f), 0.06f));
  m.Add(kRed, Enamel, HeartSolid(0.3f, {0, 0.38f, 0.4f}));
}

void SquadTrophy(Model& m, Pose& pose, const char* metal) {
  AddFoot(m, pose, metal);
  // The upper edge from right to left; the loop then carries on from the left corner.
  std::vector<Vector2> edge{{0.74f, 1}, {0, 1.2f}, {-0.74f, 1}};
  // 0.19635 is a sixteenth of pi, so the seventeen points make half a circle: from (-0.74, 0.34)
  // through (0, -0.40) to (0.74, 0.34), back under the first corner.
  for (int i = 0; i <= 16; ++i)
    edge.push_back({-0.74f * std::cos(float(i) * 0.19635f), 0.34f - 0.74f * std::sin(float(i) * 0.19635f)});
  const Solid shield = Outline(std::move(edge), 0.04f);
  // The three plates are all centred on z 0 and differ in half thickness, 0.2, 0.24 and 0.31. Each
  // is smaller than the one before but stands out further, so it shows as a raised inlay.
  m.Add(metal, Metal, Plate(shield, 0.2f, 0.08f));
  m.Add(kPurple, Enamel, Plate(Grown(shield, -0.14f), 0.24f, 0.05f));
  m.Add(kPaper, Enamel, Plate(Moved(HouseSign(0.42f), {0, 0.4f, 0}), 0.31f, 0.05f));
}

// A place in a ranking; its number is written on it.
void Place(Model& m, Pose& pose, const char* metal) {
  // A lying ring of fourteen balls, tipped up to make the scalloped rim. The balls' centres lie
  // just within the disc's edge at 0.98, so about half of each shows.
  m.Add(metal, Metal, Turned(Around(Ball({0, 0, 0.94f}, 0.17f), 14), {90, 0, 0}));
  m.Add(metal, Metal, Disc({}, 0.98f, 0.17f, 0.08f));
  m.Add(metal, Enamel, Egg({0, 0, 0.12f}, {0.76f, 0.76f, 0.16f}));
  pose = {.turn = 0, .pitch = 6};
}

// For the first three; trophies and medals are laid over it.
void Podium(Model& m, Pose& pose) {
  // From left to right: the second place, the first, the third. Half is half of a step's height.
  constexpr struct {
    float half;
    const char *paint, *gap;
  } kSteps[] = {{0.42f, "#2FB8AA", "#1C8F86"}, {0.66f, "#FF7565", "#D9493F"}, {0.26f, "#2FB8AA", "#1C8F86"}};
  for (int i = 0; i < 3; ++i) {
    const auto& [half, paint, gap] = kSteps[i];
    // All steps stand on -0.8 and end at twice their half above it: 0.04, 0.52 and -0.28. They are
    // 1 wide and 1.02 apart, which leaves a narrow slit between them.
    const float x = 1.02f * float(i - 1), top = 2 * half - 0.8f;
    m.Add(paint, Enamel, Box({x, half - 0.8f, 0}, {0.5f, half, 0.5f}, 0.07f));
    m.Draw(
        gap,
        [x](const Vector3& p) {  // between its planks
          constexpr float plank = 0.25f;
          const float at = (p.x - x) / plank;
          // The distance to the nearest of three seams, less half a seam's width. At 0.3 from the
          // middle, at is 1.2, the nearest seam is 1, and the result is 0.2 * 0.25 - 0.007 =
          // 0.043. Clamping keeps seams off the step's edges, where at is 2 or -2.
          return std::abs(at - std::clamp(std::round(at), -1.f, 1.f)) * plank - 0.007f;
        },
        0.006f);
    m.Add(kGold, Metal, Box({x, top - 0.02f, 0}, {0.57f, 0.06f, 0.57f}, 0.05f));
    m.Add("#FFE3AE", Enamel, Box({x, top + 0.04f, 0}, {0.51f, 0.04f, 0.51f}, 0.03f));
  }
  m.Add(kGold, Metal, Plate(Moved(HouseSign(0.24f), {0, 0.1f, 0}), 0.05f, 0.04f, 0.54f));
  // The view has the proportions of the picture, 3.2 to 1.76 like 640 to 352. Change both
  // together, or the podium is stretched or cropped.
  pose = {.width = 640, .height = 352, .turn = 0, .pitch = 16, .view = {-1.6f, -0.96f, 3.2f, 1.76f}};
}

// The same for squads, low and wide: their names stand on it, in the metal's own frame.
void SquadPodium(Model& m, Pose& pose) {
  // Each step names its own x, as they are not listed from left to right: the left one, the right
  // one, then the middle one.
  constexpr struct {
    float x, half;
    const char* metal;
  } kSteps[] = {{-1, 0.25f, "#C9D6E2"}, {1, 0.21f, "#E9A06A"}, {0, 0.31f, "#FFC52E"}};
  for (const auto& [x, half, metal] : kSteps) {
    // Every step stands on -0.66. The middle one is not only the tallest but also comes forward by
    // 0.16.
    const float top = 2 * half - 0.66f, z = x == 0 ? 0.16f : 0;
    m.Add("#FFF3DC", Enamel, Lathe(Field({0, half - 0.66f}, {0.46f, half}, 0.04f), {x, 0, z}));
    m.Add(metal, Metal,
          Join(Lathe(Field({0, top}, {0.49f, 0.06f}, 0.05f), {x, 0, z}),
               Lathe(Field({0, -0.64f}, {0.48f, 0.05f}, 0.04f), {x, 0, z})));
    m.Add(metal, Enamel, Lathe(Field({0, top + 0.05f}, {0.41f, 0.02f}, 0.02f), {x, 0, z}));
  }
  pose = {.width = 924, .height = 440, .turn = 0, .pitch = 12, .view = {-1.62f, -0.91f, 3.24f, 1.543f}};
}

// What waits along the road stands on it.
void Stand(Model& m, Pose& pose) {
  // Three rounds stacked with a slight overlap, so that no gap shows: this one ends at 0.04, the
  // gold begins at -0.03 and the top at 0.03. The widest is 1.36 to each side and just fits the
  // view's 1.4.
  m.Add(kTeal, Enamel, Lathe(Field({0, -0.38f}, {1.26f, 0.42f}, 0.1f)));
  m.Add(kGold, Metal, Lathe(Field({0, 0.02f}, {1.32f, 0.05f}, 0.05f)));
  m.Add(kPaper, Enamel, Lathe(Field({0, 0.1f}, {1.36f, 0.07f}, 0.06f)));
  pose = {.width = 420, .height = 210, .turn = 0, .pitch = 10, .view = {-1.4f, -0.98f, 2.8f, 1.4f}};
}

// ---- What is counted, and when

void ProfitToken(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel, Disc({}, 1, 0.2f, 0.09f));
  m.Add(kGold, Metal, Ring({0, 0, 0.12f}, 0.86f, 0.11f));
  m.Add(kGold, Metal, Plate(Moved(HouseSign(0.62f), {0, 0.02f, 0}), 0.28f, 0.07f));
  // In the same teal as the disc, so the sign looks like a hole in the golden house.
  m.Add(kTeal, Enamel, Plate(Moved(DollarSign(0.24f), {0, -0.12f, 0}), 0.32f, 0.03f));
  pose.turn = 24;
}

void Crown(Model& m, Pose& pose) {
  // A tube with a wall from 0.72 to 0.92. What is cut out is taller than the tube, which leaves
  // both ends open.
  const Solid round = Lathe(Cut(Field({0, 0}, {0.92f, 1.4f}), Field({0, 0}, {0.72f, 1.5f})));
  Solid points = Box({0, -0.56f, 0}, {1.5f, 0.26f, 1.5f}, 0);
  // Six triangles stand on a low band. They are 0.3 deep to each side of 0.82, which is more than
  // the wall, so that Meet can carve the crown's whole outline out of the tube.
  points =
      Join(points,
           Around(Plate(Outline({{-0.44f, -0.4f}, {0.44f, -0.4f}, {0, 0.62f}}, 0.04f), 0.3f, 0, 0.82f), 6));
  m.Add(kGold, Metal, Meet(round, points, 0.06f));
  // Repeated six times like the points and placed at their tips' height, so each ball sits on a
  // point. The blue stones below follow the same rule; a change of the count has to be made in all
  // three.
  m.Add(kGold, Metal, Around(Ball({0, 0.62f, 0.82f}, 0.15f), 6));
  m.Add(kCoral, Enamel, Lathe(Circle({0.84f, -0.68f}, 0.17f)));
  m.Add(kBlue, Glass, Around(Ball({0, -0.28f, 0.92f}, 0.14f), 6));
  pose = {.turn = 16, .pitch = 18};
}

// An insignia stands amid them: two twigs that a ribbon holds together.
void Laurels(Model& m, Pose& pose) {
  m.Add("#E0A22E", Enamel, Mirrored(Plate(Stroke(Arc({}, {0.94f, 0.94f}, -86, 30), 0.05f), 0.05f, 0.02f)));
  for (int i = 0; i < 13; ++i) {
    // The angle is in radians, measured clockwise from the top, and runs from 3.3, just past the
    // bottom, to 1.5 at the side. Even leaves grow outside the twig and odd ones inside, leaning
    // the other way.
    const float angle = 3.3f - 0.15f * float(i), lean = i % 2 ? 62.f : -14.f, away = i % 2 ? 0.82f : 1.02f;
    const Vector3 at{away * std::sin(angle), away * std::cos(angle), 0.03f * float(i % 2)};
    m.Add(i % 2 ? "#FFE27A" : kGold, Enamel,
          Mirrored(Turned(Egg(at, {0.2f, 0.085f, 0.06f}), {0, 0, -57.3f * angle + lean}, at)));
  }
  m.Add(
      kCoral, Enamel,
      Join(Egg({0, -0.96f, 0.16f}, {0.1f, 0.12f, 0.1f}),
           Mirrored(Turned(Egg({0.2f, -0.9f, 0.12f}, {0.19f, 0.13f, 0.08f}), {0, 0, 20}, {0.1f, -0.94f, 0})),
           0.03f));
  pose = {.turn = 0, .pitch = 0};
}

void League(Model& m, Pose& pose) {
  for (int i = 0; i < 6; ++i) {
    const float angle = 3.5f - 0.42f * float(i);
    const Vector3 at{1.02f * std::sin(angle), 1.02f * std::cos(angle), 0};
    // Laid along the circle as in Laurels, with the same lean for each leaf.
    m.Add(kLeaf, Enamel, Mirrored(Turned(Egg(at, {0.3f, 0.14f, 0.09f}), {0, 0, -57.3f * angle + 24}, at)));
  }
  m.Add(kGold, Metal,
        Plate(Outline({{-0.62f, 0.72f}, {0, 0.9f}, {0.62f, 0.72f}, {0.6f, -0.2f}, {0, -0.8f}, {-0.6f, -0.2f}},
                      0.1f),
              0.16f, 0.07f));
  m.Add(kPurple, Enamel,
        Plate(Outline(
                  {{-0.5f, 0.62f}, {0, 0.76f}, {0.5f, 0.62f}, {0.48f, -0.16f}, {0, -0.64f}, {-0.48f, -0.16f}},
                  0.06f),
              0.21f, 0.05f));
  m.Add(kPaper, Enamel, PuffyStar(0.44f, {0, 0.1f, 0.24f}, 0.4f));
  pose.turn = 18;
}

// Spring, summer, autumn and winter on one wheel.
void Season(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Disc({}, 1.06f, 0.14f, 0.07f));
  struct Quarter {
    const char* color;
    float x, y;
  };
  for (const auto& [color, x, y] :
       {Quarter{"#8FD66B", -1, 1}, {kGold, 1, 1}, {"#F4812F", 1, -1}, {"#6FC3F5", -1, -1}})
    m.Add(color, Enamel, Plate(Meet(Circle({}, 0.94f), Field({x, y}, {0.955f, 0.955f})), 0.2f, 0.05f));
  // Five petals in a lying ring, tipped to face the front. They are moved only afterwards, because
  // Around and the turn both work about the origin.
  const Solid petals = Turned(Around(Egg({0, 0, 0.15f}, {0.1f, 0.07f, 0.15f}), 5), {-90, 0, 0});
  m.Add("#FF8FB0", Enamel, Moved(petals, {-0.42f, 0.42f, 0.24f}));
  m.Add(kGold, Enamel, Ball({-0.42f, 0.42f, 0.28f}, 0.09f));
  m.Add("#FFF3BE", Enamel, Moved(Plate(Star(8, 0.34f, 0.2f, 0.03f), 0.08f, 0.04f), {0.42f, 0.42f, 0.2f}));
  m.Add("#FFE0A6", Enamel,
        Moved(Plate(Join(Turned(Scaled(Circle({}, 0.24f), {0.62f, 1.2f, 1}), {0, 0, -40}),
                         Stroke({{-0.3f, -0.3f}, {0, 0}}, 0.045f)),
                    0.08f, 0.04f),
              {0.44f, -0.42f, 0.2f}));
  Solid flake = Stroke({{0, -0.3f}, {0, 0.3f}}, 0.055f);
  // The right side is worked out from the single stroke before flake is replaced. Three strokes at
  // 0, 60 and -60 degrees give the six arms.
  flake = Join(flake, Join(Turned(flake, {0, 0, 60}), Turned(flake, {0, 0, -60})));
  m.Add("#FFFFFF", Enamel, Moved(Plate(flake, 0.08f, 0.04f), {-0.42f, -0.42f, 0.2f}));
  pose.turn = 20;
}

// ---- Shopping with the partner

void Parcel(Model& m, Pose& pose) {
  m.Add("#DDA668", Matte, Box({0, -0.1f, 0}, {0.88f, 0.68f, 0.72f}, 0.05f));
  // The tape is 0.015 larger than the box at its front and top, so that the two surfaces do not
  // coincide.
  m.Add(kTeal, Matte,
        Join(Box({0, -0.1f, 0}, {0.16f, 0.695f, 0.735f}, 0.03f),
             Box({0, 0.5f, 0}, {0.16f, 0.1f, 0.735f}, 0.02f)));
  m.Add(kPaper, Matte, Box({0.5f, -0.28f, 0.72f}, {0.24f, 0.2f, 0.03f}, 0.02f));
  m.Add(kCoral, Enamel, Plate(Moved(HouseSign(0.17f), {0.5f, -0.28f, 0}), 0.03f, 0.02f, 0.76f));
  pose = {.turn = 32, .pitch = 22};
}

void CreditCard(Model& m, Pose& pose) {
  // The card behind. Its front is at -0.10 and the other card's back at -0.08, so they do not run
  // into each other.
  m.Add("#7FC4E6", Enamel,
        Moved(Turned(Box({}, {1.02f, 0.66f, 0.06f}, 0.06f), {0, 0, 16}), {0.08f, 0.2f, -0.16f}));
  // Turns each piece of the front card about the same point. The places below can thus be given as
  // if the card lay straight; a new detail must go through Put as well, or it will sit askew.
  auto Put = [](Solid solid) { return Turned(solid, {0, 0, -6}); };
  m.Add(kBlue, Enamel, Put(Plate(Field({}, {1.05f, 0.68f}, 0.14f), 0.08f, 0.04f)));
  m.Add(kGold, Metal, Put(Box({-0.62f, 0.08f, 0.08f}, {0.22f, 0.17f, 0.04f}, 0.04f)));
  m.Add(kPaper, Enamel,
        Put(Plate(Join(Field({-0.3f, -0.36f}, {0.54f, 0.06f}, 0.05f),
                       Field({0.62f, -0.36f}, {0.18f, 0.06f}, 0.05f)),
                  0.03f, 0.02f, 0.08f)));
  m.Add(kCoral, Enamel, Put(HeartSolid(0.24f, {0.66f, 0.3f, 0.1f})));
  pose.turn = 22;
}

void Receipt(Model& m, Pose& pose) {
  Solid paper = Field({0, 0.06f}, {0.68f, 1.02f}, 0.04f);
  // Five notches, 0.27 apart, make the torn edge. The triangles begin at -1.1, below the paper's
  // end at -0.96, so each cuts right through the edge and leaves teeth between.
  for (int i = -2; i <= 2; ++i)
    paper = Cut(paper, Outline({{0.27f * float(i) - 0.13f, -1.1f},
                                {0.27f * float(i) + 0.13f, -1.1f},
                                {0.27f * float(i), -0.82f}}));
  m.Add(kPaper, Matte, Plate(paper, 0.07f, 0.04f));
  for (float y : {0.72f, 0.42f, 0.12f}) {
    m.Add("#C9B595", Enamel, Plate(Field({-0.16f, y}, {0.34f, 0.065f}, 0.05f), 0.03f, 0.02f, 0.07f));
    m.Add(kTeal, Enamel, Plate(Field({0.42f, y}, {0.12f, 0.065f}, 0.05f), 0.03f, 0.02f, 0.07f));
  }
  m.Add(kGold, Enamel, Disc({0.2f, -0.42f, 0.08f}, 0.36f, 0.1f, 0.05f));
  m.Add(kInk, Enamel, Plate(Moved(CheckSign({-0.01f, 0}, 0.34f), {0.2f, -0.42f, 0}), 0.04f, 0.02f, 0.19f));
  pose = {.turn = 24, .lean = 6};
}

void Mailbox(Model& m, Pose& pose) {
  m.Add(kWood, Matte, Box({0, -0.82f, 0}, {0.12f, 0.5f, 0.12f}, 0.04f));
  // An arch between two depths: Plate wants half the thickness and the middle, so -0.78 to 0.66
  // becomes 0.72 and -0.06. The size narrows the shape but leaves the straight sides' height as it
  // is.
  auto Bow = [](float size, float from, float to) {
    return Plate(Join(Circle({0, 0.3f}, 0.5f * size), Field({0, 0}, {0.5f * size, 0.34f}, 0.04f)),
                 (to - from) / 2, 0.06f, (to + from) / 2);
  };
  m.Add(kBlue, Enamel, Bow(1, -0.78f, 0.66f));
  // The door starts inside the box and ends at 0.76, which is 0.10 in front of it.
  m.Add("#57B5F8", Enamel, Bow(0.86f, 0.5f, 0.76f));
  m.Add(kGold, Enamel, Ball({0, 0.5f, 0.8f}, 0.08f));
  m.Add(kPaper, Enamel, HeartSolid(0.24f, {0, 0.12f, 0.78f}));
  m.Add(kRed, Enamel,
        Join(Box({0.54f, 0.5f, 0.1f}, {0.05f, 0.44f, 0.07f}, 0.03f),
             Box({0.56f, 0.82f, -0.04f}, {0.05f, 0.14f, 0.22f}, 0.03f)));
  pose = {.turn = 40, .pitch = 16};
}

// Half of a double door, hinged on the left; it opens before a new house. Somebody has left the light on.
void DoorLeaf(Model& m, Pose& pose) {
  constexpr float kMiddle = -0.04f, kPane = 0.5f, kKnocker = -0.06f, kPanel = -0.56f;
  const Vector3 pane{kMiddle, kPane, 0.1f};
  Solid leaf = Box({}, {0.9f, 1.02f, 0.12f}, 0.05f);
  // Sinks a recess for the window and one for the panel. The cutting box begins at z 0.06 and the
  // leaf's face is at 0.12, so both are 0.06 deep.
  for (auto [y, half] : {std::pair{kPane, 0.37f}, {kPanel, 0.29f}})
    leaf = Cut(leaf, Box({kMiddle, y, 0.14f}, {0.64f, half, 0.08f}, 0.05f), 0.03f);
  m.Add(kCoral, Enamel, leaf);
  m.Add("#FF8A74", Enamel, Box({kMiddle, kPanel, 0.08f}, {0.5f, 0.17f, 0.1f}, 0.07f));
  m.Add("#FFC53D", Glow, Box({kMiddle, kPane, 0.05f}, {0.56f, 0.3f, 0.05f}, 0.04f));
  // A film as large as the glass. The slanting glints are met with it, which trims them at the
  // window's edge although their bars are much longer.
  const Solid light = Box(pane, {0.55f, 0.29f, 0.004f}, 0);
  for (auto [x, half] : {std::pair{-0.14f, 0.09f}, {0.12f, 0.04f}}) {
    const Vector3 at{x, kPane, 0.1f};
    m.Add("#FFE58A", Glow, Meet(light, Turned(Box(at, {half, 1, 0.01f}, 0), {0, 0, -35}, at)));
  }
  // The bars are longer than the opening, 0.33 against 0.29 and 0.59 against 0.55, so their ends
  // vanish in the frame added next.
  m.Add(kPaper, Enamel,
        Join(Box(pane, {0.035f, 0.33f, 0.04f}, 0.02f), Box(pane, {0.59f, 0.035f, 0.04f}, 0.02f)));
  m.Add(kPaper, Enamel,
        Cut(Box(pane, {0.63f, 0.37f, 0.05f}, 0.05f), Box(pane, {0.55f, 0.29f, 0.2f}, 0.04f), 0.02f));
  m.Add(kGold, Metal,
        Join(Disc({kMiddle, kKnocker + 0.11f, 0.14f}, 0.08f, 0.05f),
             Ring({kMiddle, kKnocker - 0.04f, 0.2f}, 0.14f, 0.034f)));
  m.Add(kGold, Metal, Ball({0.74f, -0.06f, 0.2f}, 0.08f));
  m.Add(kGold, Metal, Box({0, -0.94f, 0.12f}, {0.8f, 0.05f, 0.03f}, 0.02f));
  // Seen straight on, and the view is 0.03 tighter than the leaf on each side. The rounded outer
  // edge is cropped, so the door fills its picture.
  pose = {.width = 640, .height = 720, .turn = 0, .pitch = 0, .view = {-0.87f, -0.99f, 1.74f, 1.98f}};
}

std::map<std::string, Things::Make> Prizes() {
  std::map<std::string, Things::Make> prizes;
  for (int place = 1; place <= 3; ++place) {
    auto Of = [&](const char* name, void (*make)(Model&, Pose&, const char*)) {
      // Only the first place has the plain name; the others end in _2 and _3. The stored function
      // holds copies of the maker and the metal, as it is used after the loop and Prizes are done.
      prizes[place == 1 ? name : fmt::format("{}_{}", name, place)] =
          [make, metal = kMetals[place - 1]](Model& m, Pose& pose) { make(m, pose, metal); };
    };
    Of("trophy_profit", ProfitTrophy);
    Of("trophy_clout", CloutTrophy);
    Of("trophy_squad", SquadTrophy);
    Of("medal", Place);
  }
  return prizes;
}

// Twelve entries, four things in three metals. Like the table below, it does its work by being
// constructed.
const Things prizes{Prizes()};
const Things table{{{"profittoken", ProfitToken},
                     {"podium", Podium},
                     {"squadpodium", SquadPodium},
                     {"laurels", Laurels},
                     {"stand", Stand},
                     {"crown", Crown},
                     {"league", League},
                     {"season", Season},
                     {"doorleaf", DoorLeaf},
                     {"parcel", Parcel},
                     {"creditcard", CreditCard},
                     {"receipt", Receipt},
                     {"mailbox", Mailbox}}};

}  // namespace
}  // namespace content::things
