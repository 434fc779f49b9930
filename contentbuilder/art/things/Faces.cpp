// Balls with a face, which say how somebody feels.
#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Bust.h"

namespace content::things {

using namespace clay;

namespace {

// Makes balls with faces and lists them by feeling. Feeling takes a colour, a face and, if wanted,
// a function that adds something more, and returns a maker for the table at the end. When that
// maker runs, it builds a Bust, lets it blush and show the face, calls the extra function and only
// then copies the finished model out. The functions in between are such extras: tears, hearts,
// glasses and a hat.
Things::Make Feeling(const char* color, const people::Face& face, void (*add)(people::Bust&) = nullptr) {
  // Keeps copies of all three arguments. The face arrives as a reference to a temporary that is
  // gone by the time a picture is made.
  return [=](Model& m, Pose& pose) {
    people::Bust ball(color);
    // Counts on the ball being the first part of a new Bust, so this must come before anything
    // else is added.
    ball.model.parts.front().finish = Skin;
    ball.Blush();
    ball.Show(face);
    if (add) add(ball);
    // Replaces whatever the model held before, so an extra added to the ball after this line would
    // be lost.
    m = ball.model;
    pose = {.turn = 0, .pitch = 4};
  };
}

void AddTear(people::Bust& ball, Vector2 at, float size, float lean) {
  const Vector3 foot = ball.OnFace(at);
  // A rod that is thick at the foot and a tenth as thick at its tip has the shape of a drop. It
  // leans about its foot, which therefore stays on the face; a positive lean tips it to the left.
  ball.model.Add("#49B4F6", Glass,
                 Turned(Rod(foot, foot + Vector3{0, 1.7f * size, 0}, size, 0.1f * size), {0, 0, lean}, foot));
}

void LaughTears(people::Bust& ball) {
  // The sign of the lean follows the side, so both tips point inwards and the thick ends outwards,
  // as if the tears flew off.
  for (float side : {-1.f, 1.f}) AddTear(ball, {side * 0.58f, 0.02f}, 0.16f, side * 24);
}

void OneTear(people::Bust& ball) {
  AddTear(ball, {0.36f, -0.16f}, 0.15f, 0);
}

void Sweat(people::Bust& ball) {
  AddTear(ball, {0.5f, 0.5f}, 0.15f, 8);
}

void Hearts(people::Bust& ball) {
  for (float side : {-1.f, 1.f})
    ball.model.Add(kRed, Enamel,
                   Turned(HeartSolid(0.28f, {side * 0.28f, 0.27f, 0.72f}), {0, side * 14, side * -6},
                          {side * 0.29f, 0.29f, 0.72f}));
}

void Sunglasses(people::Bust& ball) {
  // One lens is outlined and mirrored. The bridge runs 0.66 to each side, past the lenses' 0.56,
  // so its ends also serve as the temples.
  const Solid glasses =
                  Mirrored(Outline({{0.05f, 0.4f}, {0.56f, 0.42f}, {0.5f, 0.12f}, {0.16f, 0.1f}}, 0.07f)),
              bridge = Field({0, 0.38f}, {0.66f, 0.045f}, 0.03f);
  ball.model.Add("#3A3358", Enamel, Plate(Join(glasses, bridge, 0.04f), 0.06f, 0.05f, 0.82f));
  // Not mirrored, so that both streaks slant the same way. They start about 0.15 from the left
  // edge of their lens.
  for (float side : {-0.42f, 0.2f})
    ball.model.Draw("#8E86C8", Stroke({{side, 0.2f}, {side + 0.1f, 0.36f}}, 0.028f), 0.02f);
}

void PartyHat(people::Bust& ball) {
  const Vector3 foot{0.3f, 0.72f, 0.1f}, tip{0.62f, 1.36f, 0.1f};
  const Solid cone = Rod(foot, tip, 0.38f, 0.05f);
  ball.model.Add(kPurple, Enamel, cone);
  // A slab across the cone, met with a slightly grown cone, leaves a band that stands out by
  // 0.015. The slab is turned by -27 degrees because the hat leans so: it goes 0.32 aside on 0.64
  // upwards.
  for (float share : {0.15f, 0.55f})
    ball.model.Add(kGold, Enamel,
                   Meet(Grown(cone, 0.015f), Turned(Box(foot + (tip - foot) * share, {1, 0.07f, 1}, 0.02f),
                                                    {0, 0, -27}, foot + (tip - foot) * share)));
  ball.model.Add(kCoral, Matte, Ball(tip, 0.15f));
  const char* colors[] = {kTeal, kCoral, kBlue, kRed};
  const Vector3 bits[] = {
      {-0.72f, 0.86f, 0.3f}, {-0.3f, 1.16f, 0.2f}, {-0.98f, 0.42f, 0.2f}, {0.98f, 0.62f, 0.3f}};
  // Colours and places are read by the same index, so both lists need four entries.
  for (int i = 0; i < 4; ++i)
    ball.model.Add(colors[i], Enamel,
                   Turned(Box(bits[i], {0.1f, 0.1f, 0.04f}, 0.03f), {20, 30, 35.f * float(i + 1)}, bits[i]));
}

constexpr auto kYellow = "#FFC93C";

// Sad, crying and angry share eyes and mouth; their numbers, the colour and the tear tell them
// apart. The hearts and the glasses lie over closed eyes. Fields left out at the end of a face
// keep their defaults.
const Things faces{
    {{"face_smirk", Feeling(kYellow, {0.02f, 0.05f, people::Eyes::Narrow, people::Mouth::Smirk, 0.04f})},
     {"face_shock", Feeling(kYellow, {0.12f, 0, people::Eyes::Wide, people::Mouth::Round})},
     {"face_relief", Feeling(kYellow, {0.05f, -0.03f, people::Eyes::Smiling, people::Mouth::Grin})},
     {"face_sad", Feeling(kYellow, {0.05f, -0.09f, people::Eyes::Open, people::Mouth::Sad})},
     {"face_weary", Feeling(kYellow, {0.02f, -0.09f, people::Eyes::Closed, people::Mouth::Sad})},
     {"face_angry", Feeling("#FF6A55", {-0.04f, 0.1f, people::Eyes::Open, people::Mouth::Sad})},
     {"face_triumph", Feeling(kYellow, {0, 0.08f, people::Eyes::Smiling, people::Mouth::Grin})},
     {"face_thinking", Feeling(kYellow, {0.06f, 0.02f, people::Eyes::Open, people::Mouth::Flat})},
     {"face_yawning", Feeling(kYellow, {0.09f, -0.03f, people::Eyes::Closed, people::Mouth::Round})},
     {"face_sleepy", Feeling(kYellow, {0.02f, -0.03f, people::Eyes::Closed, people::Mouth::Flat})},
     {"face_smile", Feeling(kYellow, {0.05f, 0, people::Eyes::Open, people::Mouth::Beam})},
     {"face_wink", Feeling(kYellow, {0.05f, 0, people::Eyes::Wink, people::Mouth::Grin, 0.05f, 0.06f})},
     {"face_tears",
      Feeling(kYellow, {0.06f, -0.04f, people::Eyes::Smiling, people::Mouth::Laugh}, LaughTears)},
     {"face_crying", Feeling(kYellow, {0.05f, -0.1f, people::Eyes::Open, people::Mouth::Sad}, OneTear)},
     {"face_sweat", Feeling(kYellow, {0.05f, -0.04f, people::Eyes::Smiling, people::Mouth::Grin}, Sweat)},
     {"face_love", Feeling(kYellow, {0.16f, 0, people::Eyes::Closed, people::Mouth::Laugh}, Hearts)},
     {"face_cool",
      Feeling(kYellow, {0.08f, 0.02f, people::Eyes::Closed, people::Mouth::Grin, 0, 0.05f}, Sunglasses)},
     {"face_party", Feeling(kYellow, {0.04f, 0, people::Eyes::Smiling, people::Mouth::Laugh}, PartyHat)},
     {"face_happy", Feeling(kYellow, {0.03f, 0, people::Eyes::Smiling, people::Mouth::Laugh})}}};

}  // namespace
}  // namespace content::things
