// What the mini-games are played with: boards, crane and saw, cards and the table for them.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// ---- Carpentry. The game lays boards on each other by the height of their fronts; above that one sees their
// tops. They are stretched between their ends.

constexpr float kLength = 3, kPixels = 512 / kLength;  // of a board; of a unit
constexpr float kFront = 64, kTop = 20;                // pixels

Pose BoardPose() {
  constexpr float height = kFront + kTop;
  return {.width = 512,
          .height = int(height),
          .turn = 0,
          .pitch = 16,
          .view = {-kLength / 2, -height / kPixels / 2, kLength, height / kPixels}};
}

// Seen a little from the right, so that each shows its sawn end.
constexpr float kAside = 0.24f;
Solid BoardSolid() {
  const float pitch = engine::Radians(BoardPose().pitch);
  const Vector3 half{kLength / 2 - 0.055f, kFront / kPixels / std::cos(pitch) / 2,
                     kTop / kPixels / std::sin(pitch) / 2};
  return Bent(
      Box({}, half, 0.09f),
      [](const Vector3& p) {
        return Vector3{p.x + kAside * p.z, p.y, p.z};
      },
      0.9f);
}

// The sun lies on it.
void AddTop(Model& m, const char* color, Finish finish) {
  m.Add(color, finish, Meet(Grown(BoardSolid(), 0.005f), Box({0, 1.16f, 0}, {2, 1, 1}, 0)));
}

void AddEnd(Model& m, const char* color, Finish finish) {
  const Solid end = [](const Vector3& p) { return 0.9f * (kLength / 2 - 0.075f - p.x - kAside * p.z); };
  m.Add(color, finish, Meet(Grown(BoardSolid(), 0.004f), end));
}

struct Wood {
  const char *color, *grain, *edge;  // its bevels are lighter than its front
  const char* paint;                 // that its ends were dipped into
  float step, bow;                   // from ring to ring; how much they curve along the board
  std::vector<Vector2> knots;
};

// Each is sawn from another part of a tree: its rings run straight, meet in pointed arches, or around knots.
void Board(Model& m, Pose& pose, const Wood& wood) {
  m.Add(wood.color, Matte, BoardSolid());
  const Solid rings = [=](const Vector3& p) {
    float across = p.y + wood.bow * p.x * p.x + 0.012f * std::sin(2.6f * p.x + 9 * wood.step);
    for (const Vector2& knot : wood.knots) {
      const Vector2 to = p.XY() - knot;
      across += (to.y < 0 ? -0.07f : 0.07f) * std::exp(-30 * to.x * to.x - 90 * to.y * to.y);
    }
    return std::abs(across - wood.step * std::round(across / wood.step)) - 0.16f * wood.step;
  };
  m.Draw(wood.grain, rings, 0.02f);
  for (const Vector2& knot : wood.knots) {
    m.Draw(wood.grain, Moved(Scaled(Circle({}, 0.045f), {1.7f, 1, 1}), {knot, 0}), 0.02f);
    m.Draw("#5A3018", Moved(Scaled(Circle({}, 0.018f), {1.7f, 1, 1}), {knot, 0}), 0.02f);
  }
  m.Draw(wood.edge, Field({0, 0.2f}, {2, 0.07f}), 0.035f);
  m.Draw(wood.grain, Field({0, -0.3f}, {2, 0.13f}), 0.1f);  // in the shade of its own front
  AddTop(m, "#FFE6BC", Matte);
  const Solid ends = [](const Vector3& p) { return 0.9f * (1.22f - std::abs(p.x + kAside * p.z)); };
  m.Add(wood.paint, Enamel, Meet(Grown(BoardSolid(), 0.008f), ends, 0.01f));
  pose = BoardPose();
}

// Painted, so that it looks like a reward.
void MilestoneBoard(Model& m, Pose& pose) {
  m.Add(kGold, Enamel, BoardSolid());
  for (float x : {-1.4f, -1.24f, 1.18f, 1.34f})
    m.Draw(kTeal, Turned(Field({x, 0}, {0.04f, 1}), {0, 0, -24}, {x, 0, 0}), 0.01f);
  AddTop(m, "#FFE58A", Enamel);
  AddEnd(m, "#F7A21B", Enamel);
  pose = BoardPose();
}

// Its beam runs away from the viewer.
void Trestle(Model& m, Pose& pose) {
  for (float back : {-0.6f, 0.f})
    for (float side : {-1.f, 1.f})
      m.Add(back < 0 ? "#A8683C" : "#DE9F5C", Matte,
            Turned(Box({side * 0.66f, -0.06f, back}, {0.2f, 0.92f, 0.14f}, 0.06f), {0, 0, side * 20},
                   {side * 0.66f, 0.7f, back}));
  m.Add("#C07E44", Matte, Box({0, -0.3f, 0.06f}, {0.96f, 0.13f, 0.1f}, 0.05f));
  m.Add("#F0BC7A", Matte, Box({0, 0.7f, -0.26f}, {1.14f, 0.24f, 0.56f}, 0.08f));
  m.Add(kCoral, Enamel, Box({0, 0.68f, 0.3f}, {0.9f, 0.11f, 0.04f}, 0.04f));
  for (float x : {-0.72f, 0.72f}) m.Add(kGold, Metal, Ball({x, 0.68f, 0.34f}, 0.07f));
  pose = {.width = 320, .height = 200, .turn = 0, .pitch = 8, .view = {-1.6f, -1, 3.2f, 2}};
}

void Blade(Model& m, Pose& pose) {
  constexpr int count = 16;
  std::vector<Vector2> teeth;
  for (int i = 0; i < count; ++i) {
    const float from = 6.2832f * float(i) / count, to = from + 0.3f;
    teeth.push_back(Vector2{std::sin(from), std::cos(from)} * 1.1f);
    teeth.push_back(Vector2{std::sin(to), std::cos(to)} * 0.86f);
  }
  m.Add(kSteel, Metal, Plate(Outline(std::move(teeth), 0.02f), 0.07f, 0.03f));
  m.Add(kCoral, Enamel, Disc({0, 0, 0.06f}, 0.46f, 0.1f, 0.06f));
  m.Add(kSteel, Metal, Disc({0, 0, 0.14f}, 0.15f, 0.1f, 0.05f));
  pose = {.turn = 0, .pitch = 0};
}

// The crane's bar is stretched like the boards that it carries; its pulley sits on the middle.
void CraneBar(Model& m, Pose& pose) {
  m.Add(kCoral, Enamel, Box({}, {1.5f, 0.17f, 0.2f}, 0.1f));
  m.Draw(
      "#FFF4E2",
      [](const Vector3& p) {
        const float at = (p.x + 0.6f * p.y) / 0.42f;
        return 0.3f * (std::abs(at - std::round(at)) - 0.25f);
      },
      0.01f);
  for (float x : {-1.36f, 1.36f}) m.Add(kGold, Enamel, Box({x, 0, 0.02f}, {0.13f, 0.18f, 0.2f}, 0.08f));
  pose = {.width = 320, .height = 40, .turn = 0, .pitch = 8, .view = {-1.52f, -0.19f, 3.04f, 0.38f}};
}

void CraneHub(Model& m, Pose& pose) {
  m.Add(kGold, Enamel, Box({0, 0, 0}, {0.8f, 0.8f, 0.3f}, 0.22f));
  m.Add(kDarkSteel, Metal,
        Cut(Disc({0, 0.02f, 0.3f}, 0.56f, 0.08f, 0.05f), Disc({0, 0.02f, 0.4f}, 0.42f, 0.1f, 0.03f)));
  pose = {.width = 128, .height = 128, .turn = 0, .pitch = 8};
}

// It hangs from the beam and reaches below the right end of what it holds.
void CraneClaw(Model& m, Pose& pose) {
  auto At = [](float way) { return Vector3{0.42f * std::sin(3.3f * way), 0.72f * std::cos(3.14f * way), 0}; };
  constexpr int steps = 20;
  Solid claw = Ball(At(0), 0.19f);
  for (int i = 0; i < steps; ++i)
    claw = Join(claw, Rod(At(float(i) / steps), At(float(i + 1) / steps), 0.17f));
  m.Add(kSteel, Metal, claw);
  m.Add(kCoral, Enamel, Rod({-0.08f, -0.72f, 0.02f}, {0.12f, -0.69f, 0.02f}, 0.2f));  // grips softly
  m.Add(kGold, Enamel, Disc({0, 0.7f, 0.2f}, 0.25f, 0.1f, 0.06f));
  m.Add(kDarkSteel, Metal, Disc({0, 0.7f, 0.3f}, 0.1f, 0.06f, 0.04f));
  pose = {.width = 96, .height = 128, .turn = 0, .pitch = 10, .view = {-0.72f, -0.96f, 1.44f, 1.92f}};
}

void Lamp(Model& m, Pose& pose) {
  m.Add("#FFFFFF", Enamel, Ball({}, 0.8f));
  pose = {.width = 64, .height = 64, .turn = 0, .pitch = 0};
}

// ---- House Rush

Pose CardPose() {
  return {.width = 192, .height = 192, .turn = 0, .pitch = 0, .view = {-1.02f, -1.02f, 2.04f, 2.04f}};
}

void CardFace(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Box({}, {1, 1, 0.16f}, 0.14f));
  m.Draw("#FFF4DC", Field({}, {0.82f, 0.82f}, 0.14f), 0.02f);
  pose = CardPose();
}

// Five times five hollows.
void CardTable(Model& m, Pose& pose) {
  constexpr float step = 0.572f, half = 0.262f;
  const Solid hollow = Box({}, {half, half, 0.1f}, 0.06f);
  const Solid hollows = [=](const Vector3& p) {
    auto Near = [](float at) { return at - step * std::clamp(std::round(at / step), -2.f, 2.f); };
    return hollow({Near(p.x), Near(p.y), p.z - 0.23f});
  };
  m.Add(kWood, Enamel, Cut(Box({}, {1.55f, 1.55f, 0.22f}, 0.1f), Box({}, {1.44f, 1.44f, 1}, 0.08f)));
  m.Add("#FBE6C6", Matte, Cut(Box({}, {1.5f, 1.5f, 0.17f}, 0.05f), hollows, 0.02f));
  m.Draw(
      "#FFFAF0",
      [=](const Vector3& p) {
        return hollows({p.x, p.y, 0.23f}) + 0.012f;
      },
      0.01f);
  pose = {.width = 640,
          .height = 640,
          .turn = 0,
          .pitch = 0,
          .view = {-1.56f, -1.56f, 3.12f, 3.12f},
          .light = {.sun = {0.8f, 0.74f, 0.66f}}};
}

// The homes and trees of its village sleep in moonlight, each in a tone of the night, a lamp behind the
// windows, until somebody calls there.
void Sleeping(Model& m, Pose& pose, const std::string& thing, const char* night) {
  const engine::Color tone = *engine::Color::Parse(night);
  auto InMoonlight = [&tone](engine::Color& color) {
    const float bright = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
    const float lit = 0.14f + 0.54f * bright;
    color = {0.34f * color.r + lit * tone.r, 0.34f * color.g + lit * tone.g,
             0.1f + 0.34f * color.b + lit * tone.b};
  };
  Things::All().at(thing)(m, pose);
  for (Model::Part& part : m.parts) {
    if (part.finish == Glass || part.finish == Glow) {
      part.finish = Glow, part.color = *engine::Color::Parse("#FFD070");
      continue;
    }
    part.finish = Matte;
    InMoonlight(part.color);
    for (Model::Paint& paint : part.paints) InMoonlight(paint.color);
  }
  pose.width = pose.height = 224;
  pose.light = {.sun = {0.92f, 0.92f, 1}, .sky = {0.42f, 0.46f, 0.66f}, .ground = {0.5f, 0.36f, 0.4f}};
}

void WakingHome(Model& m, Pose& pose, const std::string& home) {
  Things::All().at(home)(m, pose);
  for (Model::Part& part : m.parts)
    if (part.finish == Glass) part.finish = Glow, part.color = *engine::Color::Parse("#FFDF7A");
  pose.width = pose.height = 224;
  pose.light = {.sun = {0.74f, 0.6f, 0.42f}, .sky = {0.4f, 0.46f, 0.62f}, .ground = {0.62f, 0.46f, 0.3f}};
}

std::map<std::string, Things::Make> Series() {
  static const std::vector<Wood> woods = {
      {"#E6AA66", "#C48445", "#F8D49A", kTeal, 0.085f, 0.07f, {}},
      {"#D08B55", "#AC6A3A", "#F4C193", kGold, 0.06f, 0.01f, {{0.62f, 0.02f}}},
      {"#FBE3BA", "#E2BD88", "#FFF0CF", kCoral, 0.075f, -0.05f, {{-0.8f, 0.05f}}},
      {"#BD7C50", "#98592F", "#E9B58C", kBlue, 0.07f, 0.05f, {}},
      {"#E09468", "#BB6C42", "#FACBA2", kPurple, 0.05f, 0, {{-0.35f, -0.03f}, {0.95f, 0.06f}}}};
  std::map<std::string, Things::Make> series;
  for (size_t i = 0; i < woods.size(); ++i)
    series[fmt::format("board_{}", i)] = [i](Model& m, Pose& pose) { Board(m, pose, woods[i]); };
  const std::map<std::string, const char*> nights = {
      {"house", "#4C7BF0"},        {"home_tower", "#9C5CE0"}, {"shop", "#2FA9C8"},     {"house_2", "#C85FAE"},
      {"home_cottage", "#5C8CFF"}, {"house_3", "#8A74F4"},    {"home_town", "#3CB2B0"}};
  for (const auto& [home, night] : nights) {
    series["sleeping_" + home] = [=](Model& m, Pose& pose) { Sleeping(m, pose, home, night); };
    series["waking_" + home] = [=](Model& m, Pose& pose) { WakingHome(m, pose, home); };
  }
  for (const std::string tree : {"tree", "pine"})
    series["sleeping_" + tree] = [=](Model& m, Pose& pose) { Sleeping(m, pose, tree, "#3E8FC4"); };
  return series;
}

const Things series{Series()};
const Things table{{{"board_milestone", MilestoneBoard},
                     {"trestle", Trestle},
                     {"blade", Blade},
                     {"crane_bar", CraneBar},
                     {"crane_hub", CraneHub},
                     {"crane_claw", CraneClaw},
                     {"crane_lamp", Lamp},
                     {"card_face", CardFace},
                     {"card_table", CardTable}}};

}  // namespace
}  // namespace content::things
