/*
 * Models the seller and the customer as clay figures and photographs each into a flat picture that
 * carries its own size in metres. Parts are appended to one model, and their order matters: the
 * head is built and tilted first, then clothes, arms and whatever is carried follow, so that a
 * bend reaches only what it should. Take comes last, because it shrinks the whole model to fit a
 * photograph and derives the metres from the units used before that.
 */
#include "contentbuilder/art/people/ShopPeople.h"

#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/Hands.h"

namespace content::people {
namespace {

constexpr float kFeet = -2.84f, kSize = 0.56f;      // the soles; metres a unit
constexpr float kSmaller = 0.74f, kHigher = 0.76f;  // what a photograph has room for
constexpr auto kJeans = "#3F6CA6", kLinen = "#FFF1DA", kCoral = "#FF6F5E", kTeal = "#1FB0A2",
               kGold = "#FFCB3D";

using Change = std::function<Solid(Solid)>;

// All that was added since then, with what is drawn on it.
void ChangeSince(Model& m, size_t first, const Change& change) {
  for (size_t i = first; i < m.parts.size(); ++i) {
    m.parts[i].solid = change(m.parts[i].solid);
    // Paint has a figure of its own in the same space, so it must go through the same change or it
    // would stay behind when its part moves.
    for (Model::Paint& paint : m.parts[i].paints) paint.figure = change(paint.figure);
  }
}

Change Bent(const Vector3& degrees, const Vector3& about) {
  return [=](Solid solid) { return Turned(std::move(solid), degrees, about); };
}

// One leg carries him, the other rests on its heel further out.
void AddLegs(Bust& b) {
  auto AddLeg = [&](const Vector3& hip, const Vector3& knee, const Vector3& ankle, float out) {
    b.model.Add(kJeans, Matte, Join(Rod(hip, knee, 0.27f, 0.23f), Rod(knee, ankle, 0.23f, 0.2f), 0.1f));
    b.model.Add("#7FA3CF", Matte, Rod(ankle, ankle + Vector3{0, 0.06f, 0}, 0.225f));
    const Vector3 sole{ankle.x, kFeet, ankle.z};
    // The top of this box lies exactly at kFeet, so the cut leaves the egg with a flat underside.
    const Solid shoe = Cut(Egg(sole + Vector3{0, 0.1f, 0.14f}, {0.23f, 0.22f, 0.37f}),
                           Box(sole - Vector3{0, 1, 0}, {2, 1, 2}, 0));
    b.model.Add("#B9743F", Enamel, Turned(shoe, {0, out, 0}, sole));
    // The rim is the same shoe grown by 0.03, kept only within 0.07 of kFeet. It takes the same
    // turn about the same point as the shoe, or the two would come apart.
    b.model.Add("#7A4A2C", Matte,
                Turned(Meet(Grown(shoe, 0.03f), Box(sole, {2, 0.07f, 2}, 0)), {0, out, 0}, sole));
  };
  AddLeg({-0.24f, -1.8f, 0}, {-0.24f, -2.2f, 0.02f}, {-0.2f, -2.6f, 0}, -14);
  AddLeg({0.28f, -1.78f, 0}, {0.42f, -2.18f, 0.16f}, {0.52f, -2.6f, 0.14f}, 30);
}

constexpr Vector3 kPresent{0.02f, -1.3f, 0.84f}, kHalf{0.44f, 0.33f, 0.28f};

void AddPresent(Model& m) {
  m.Add(kGold, Enamel, Box(kPresent, kHalf, 0.05f));
  // Slightly higher and deeper than the box, by 0.015 on each face, so that the ribbon shows on
  // the front and the top instead of sinking into them.
  m.Add(kTeal, Enamel, Box(kPresent, {0.085f, kHalf.y + 0.015f, kHalf.z + 0.015f}, 0.03f));
  const Vector3 top = kPresent + Vector3{0, kHalf.y + 0.09f, 0};
  m.Add(kTeal, Enamel,
        Join(Ball(top, 0.09f),
             Join(Turned(Egg(top + Vector3{0.2f, 0.05f, 0}, {0.2f, 0.12f, 0.12f}), {0, 0, 20}, top),
                  Turned(Egg(top + Vector3{-0.2f, 0.05f, 0}, {0.2f, 0.12f, 0.12f}), {0, 0, -20}, top)),
             0.03f));
}

// At a side of the present: four fingers reach around its front edge, the thumb lies on top.
Solid Hold(float side) {
  // With side 1 the edge is at 0.46, with side -1 at -0.42, and the front is at 1.12. These follow
  // kPresent and kHalf, but the heights below and some depths are plain numbers, so a present that
  // is moved or resized needs them adjusted too.
  const float edge = side * kHalf.x + kPresent.x, front = kPresent.z + kHalf.z;
  Solid hand = Egg({edge + side * 0.1f, -1.4f, 0.9f}, {0.1f, 0.21f, 0.22f});
  for (int finger = 0; finger < 4; ++finger) {
    // Fingers are stacked upwards from -1.56 to -1.215, within the height of the box. The two
    // outer ones are shorter than the two in the middle.
    const float y = -1.56f + 0.115f * float(finger), reach = finger == 0 || finger == 3 ? 0.14f : 0.19f;
    const Vector3 knuckle{edge + side * 0.07f, y, front};
    hand = Join(hand,
                Join(Rod({edge + side * 0.1f, y, 0.96f}, knuckle, 0.062f),
                     Rod(knuckle, {edge - side * reach, y + 0.02f, front + 0.04f}, 0.06f, 0.052f), 0.02f),
                0.025f);
  }
  return Join(hand,
              Rod({edge + side * 0.09f, -1.26f, 0.86f}, {edge - side * 0.06f, -0.93f, 0.9f}, 0.075f, 0.06f),
              0.05f);
}

// Changes the model it is given, so call it once, after the last part was added. The edges are
// given in units from before the shrinking; a point at height y ends up at (y + 0.76) * 0.74, and
// the view is converted the same way.
Portrait Take(Bust& b, Pose pose, float wide, float bottom, float top) {
  ChangeSince(b.model, 0, [](Solid solid) {
    return Scaled(Moved(std::move(solid), {0, kHigher, 0}), {kSmaller, kSmaller, kSmaller});
  });
  pose.view = {-wide / 2 * kSmaller, (bottom + kHigher) * kSmaller, wide * kSmaller,
               (top - bottom) * kSmaller};
  // The width follows from the height so that pixels stay square: the seller has 480 * 3.5 / 3.4,
  // cut to 494.
  pose.width = int(float(pose.height) * wide / (top - bottom));
  pose.pitch = 4;
  pose.rim = -2.6f;
  return {Photograph(b.model, pose), wide * kSize, (bottom - kFeet) * kSize, (top - kFeet) * kSize};
}

}  // namespace

void AddArm(Bust& b, const char* skin, const char* cloth, const char* cuff, const Vector3& elbow,
            const Vector3& wrist) {
  // An elbow at exactly x = 0 counts as the negative side. Elbow and wrist must differ, as the
  // direction of the hand comes from the line between them.
  const float side = elbow.x > 0 ? 1.f : -1.f;
  const Vector3 along = (wrist - elbow).Normalized();
  AddSleeve(b, cloth, cuff, {side * 0.42f, -0.9f, 0}, elbow, wrist);
  b.model.Add(skin, Skin,
              Join(Rod(wrist, wrist + along * 0.16f, 0.1f),
                   OpenHand(wrist + along * 0.16f, along, side, 1.08f), 0.06f));
}

Portrait DrawSeller() {
  constexpr auto skin = "#F2C096";
  Bust b(true, skin, "#B04A2A",
         {.jaw = 0.5f,
          .chin = 0.02f,
          .chinWide = 0.13f,
          .nose = {0.07f, 0.062f},
          .eyes = 1.06f,
          .form = Nose::Button});
  b.isFine = true;
  b.Blush();
  b.Show({0.05f, 0, Eyes::Open, Mouth::Laugh});
  Bun(b);
  Earrings(b);
  // Only the head is in the model by now, so only the head tilts, about a point at the neck. Parts
  // added below stay upright.
  ChangeSince(b.model, 0, Bent({4, 0, -7}, {0, -0.5f, 0}));
  b.hasLegs = true;
  Apron(b, kTeal);
  b.model.Add(kCoral, Matte,
              Moved(Turned(clay::Lathe(Field({0.33f, 0}, {0.11f, 0.1f}, 0.09f)), {12, 0, 0}), {0, -0.6f, 0}));
  b.model.Add(kCoral, Matte,
              Join(Ball({0, -0.72f, 0.45f}, 0.09f),
                   Mirrored(Rod({0.05f, -0.74f, 0.46f}, {0.2f, -0.88f, 0.48f}, 0.06f, 0.1f)), 0.04f));
  // She waves with one hand and shows the way with the other.
  AddArm(b, skin, kLinen, kTeal, {-0.9f, -1.04f, 0.1f}, {-1.08f, -0.6f, 0.18f});
  AddArm(b, skin, kLinen, kTeal, {0.86f, -1.22f, 0.16f}, {1.22f, -0.98f, 0.4f});
  // The lower edge at -1.9 is far above kFeet, so no legs are added. The picture starts (-1.9 +
  // 2.84) * 0.56 = 0.53 metres above the floor.
  return Take(b, {.height = 480, .turn = 20}, 3.5f, -1.9f, 1.5f);
}

Portrait DrawCustomer() {
  constexpr auto skin = "#F6C8A0";
  Bust b(false, skin, "#7A4A2C",
         {.jaw = 0.6f,
          .chin = 0.03f,
          .chinWide = 0.2f,
          .nose = {0.088f, 0.074f},
          .brows = 1.3f,
          .mouth = 1.08f});
  b.isFine = true;
  b.Blush();
  b.Show({0.05f, 0, Eyes::Open, Mouth::Laugh});
  Parted(b);
  ChangeSince(b.model, 0, Bent({2, 0, 6}, {0, -0.5f, 0}));
  b.hasLegs = true;
  // Remembers where the head ends, so that clothes, arms, hands and present can lean as one piece
  // later.
  const size_t body = b.model.parts.size();
  Stripes(b, kCoral);
  for (float side : {-1.f, 1.f}) {
    AddSleeve(b, kCoral, kLinen, {side * 0.44f, -0.9f, 0}, {side * 0.86f, -1.36f, 0.24f},
              {side * 0.64f, -1.42f, 0.72f});
    b.model.Add(skin, Skin, Hold(side));
  }
  AddPresent(b.model);
  // Must stay between the present and the legs: earlier, the present would slip out of his hands;
  // later, his legs would lean too and his soles would leave the floor.
  ChangeSince(b.model, body, Bent({0, 0, -4}, {0, -0.6f, 0}));
  AddLegs(b);
  // The view begins 0.06 below kFeet because the rims of the shoes reach lower than the soles.
  return Take(b, {.height = 640, .turn = -12}, 2.5f, kFeet - 0.06f, 1.32f);
}

}  // namespace content::people
