// What people can change about their looks, each without anybody who wears it.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"

namespace content::things {

using namespace clay;

namespace {

// Shared by the looks that are worn and by the face, so that they match in size, angle and light.
constexpr Pose kSmall{
    .width = 112, .height = 112, .turn = 15, .pitch = 5, .rim = 1.9f, .light = people::kGolden};

// Makes a bust, drops its parts and lets "wear" add the piece alone. The bust stays as the
// measure: its head and torso can still be asked for. Clearing has to come before "wear", or the
// piece would be lost too. The colour is kept as a pointer, so it must outlive the table, as a
// literal does.
Things::Make Worn(const char* color, void (*wear)(people::Bust&)) {
  return [=](Model& m, Pose& pose) {
    people::Bust b(true, "#F0BD8E", color);
    b.model.parts.clear();
    wear(b);
    m = b.model;
    pose = kSmall;
  };
}

void Face(Model& m, Pose& pose) {
  people::Bust b(true, "#F0BD8E", "#8A5A3A", {.nose = {0.076f, 0.065f}, .form = people::Nose::Button});
  b.Blush();
  b.Show({0.04f, -0.03f, people::Eyes::Open, people::Mouth::Grin});
  // Cuts the first part off below y -0.6, with a soft edge. This needs the bust's own parts in
  // their order, so Face cannot go through Worn, which clears them.
  b.model.parts[0].solid = Cut(b.model.parts[0].solid, Box({0, -1.6f, 0}, {2, 1, 2}, 0), 0.1f);
  m = b.model;
  pose = kSmall;
}

void Hair(people::Bust& b) {
  // Worn has cleared the parts, so a head is put back for the face and the hair to sit on.
  b.model.Add("#F3CDA6", Skin, Grown(b.head, 0.01f));
  b.Blush();
  b.Show({0.04f, 0, people::Eyes::Closed, people::Mouth::Smile});
  people::Waves(b);
}

void Shirt(people::Bust& b) {
  b.hasLegs = true;
  const Solid sleeves = Mirrored(Rod({0.4f, -0.86f, 0}, {0.8f, -1.1f, 0.02f}, 0.24f, 0.27f));
  // Egg and balls hollow out the neck and the ends of the sleeves, so the empty shirt shows
  // openings where a body would be.
  b.model.Add(
      kCoral, Matte,
      Cut(Join(b.Torso(), sleeves, 0.08f),
          Join(Egg({0, -0.56f, 0.04f}, {0.3f, 0.24f, 0.34f}), Mirrored(Ball({1.02f, -1.24f, 0.04f}, 0.24f))),
          0.03f));
  for (float down : {1.08f, 1.32f}) b.model.Draw(kPaper, Field({0, -down}, {0.62f, 0.05f}), 0.01f);
}

// A canvas on a table, its ground half painted. Whoever is drawn there lies over it.
void Easel(Model& m, Pose& pose) {
  constexpr const char* wood = "#D08F52";
  m.Add(wood, Matte,
        Join(Mirrored(Rod({0.3f, 1.3f, -0.4f}, {0.92f, -1.3f, -0.3f}, 0.085f)),
             Rod({0, 1.4f, -0.4f}, {0, -0.6f, -0.4f}, 0.09f), 0.03f));
  m.Add("#FFF9EC", Glow, Box({0, 0.3f, 0}, {1.2f, 1.06f, 0.07f}, 0.05f));
  // In broad strokes, up to the margin.
  Solid strokes;
  // The strokes are 0.3 wide and at most 0.28 apart, so they overlap and leave no bare canvas
  // between them. Their ends differ to look painted by hand. Only the first entry spells out the
  // tuple; the list takes its type from it.
  for (const auto& [y, left, right] : {std::tuple{1.08f, -0.72f, 0.94f},
                                       {0.8f, -1, 0.86f},
                                       {0.52f, -0.9f, 1.02f},
                                       {0.24f, -1.02f, 0.9f},
                                       {-0.04f, -0.94f, 1},
                                       {-0.32f, -1.02f, 0.92f},
                                       {-0.56f, -0.9f, 0.98f}}) {
    const Solid stroke = Stroke({{left, y - 0.03f}, {right, y + 0.03f}}, 0.15f);
    // A solid that is still empty tests as false; the first stroke is taken as it is, since there
    // is nothing to join it with.
    strokes = strokes ? Join(strokes, stroke) : stroke;
  }
  m.Draw("#8FD8EE", strokes);
  for (const float y : {0.94f, 0.38f, -0.18f})
    m.Draw("#B9E9F5", Stroke({{-0.7f, y - 0.02f}, {0.66f, y + 0.02f}}, 0.035f), 0.03f);
  m.Add(wood, Matte, Box({0, -0.84f, 0.08f}, {1.06f, 0.08f, 0.16f}, 0.05f));
  m.Add(wood, Matte, Box({0, 1.38f, 0.03f}, {0.2f, 0.1f, 0.1f}, 0.05f));
  pose = {.width = 352, .height = 352, .turn = 0, .pitch = 6, .view = {-1.48f, -1.46f, 2.96f, 2.96f}};
}

// Worn takes a plain function pointer, so the lambda for the glasses must not capture anything.
const Things looks{
    {{"look_hair", Worn("#8A4B2C", Hair)},
     {"look_head", Face},
     {"look_clothes", Worn(kCoral, Shirt)},
     {"look_glasses", Worn(kCoral,
                           [](people::Bust& b) {
                             people::Spectacles(b, kCoral, {{0.23f, 0.21f}, 0.18f, 0, "#4A3A68"});
                           })},
     {"look_hat", Worn(kCoral, people::SunHat)},
     {"look_easel", Easel}}};

}  // namespace
}  // namespace content::things
