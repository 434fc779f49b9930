/*
 * Gives a seated figure its arms for one of several actions, as solids added to the model of a
 * Bust. PutArmsOnTable picks the pose; Sitter builds an arm from shoulder to cuff and sets a hand
 * at the wrist. What one raised hand holds is modelled in that hand's own space and moved with it,
 * while what both hands hold is modelled right where it stands, before the chest. A side is 1 or
 * -1 and multiplies x, so one set of numbers serves both arms.
 */
#include "contentbuilder/art/people/AtTable.h"

#include <cmath>
#include <functional>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Hands.h"

namespace content::people {
namespace {

constexpr auto kCuff = "#FFF8EC";

// Its wrist lies at the middle, fingers reach to the right, and their tips bend away from the viewer.
Solid LooseHand() {
  Solid hand = Join(Box({0.15f, 0, 0}, {0.15f, 0.15f, 0.08f}, 0.08f),
                    Rod({-0.1f, 0, 0}, {0.1f, 0, 0}, 0.1f, 0.12f), 0.05f);
  for (int finger = 0; finger < 4; ++finger) {
    // Fingers lie 0.086 apart, from 0.125 down to -0.133, the first 0.02 and the last 0.05
    // shorter. Each is two rods, the second falling to z = -0.07.
    const float up = 0.125f - 0.086f * float(finger), length = finger == 0   ? -0.02f
                                                               : finger == 3 ? -0.05f
                                                                             : 0.f;
    hand = Join(
        std::move(hand),
        Join(Rod({0.24f, up, 0.03f}, {0.4f + length, up * 0.95f, 0.05f}, 0.056f, 0.053f),
             Rod({0.4f + length, up * 0.95f, 0.05f}, {0.49f + length, up * 0.9f, -0.07f}, 0.053f, 0.046f),
             0.02f),
        0.015f);
  }
  // The thumb leaves towards positive y; AddHand counts on that when it measures along its own
  // thumb direction.
  return Join(std::move(hand),
              Join(Rod({0.06f, 0.1f, 0.02f}, {0.18f, 0.22f, 0.05f}, 0.065f, 0.058f),
                   Rod({0.18f, 0.22f, 0.05f}, {0.31f, 0.235f, 0.03f}, 0.058f, 0.048f), 0.02f),
              0.04f);
}

// Around a stick that stands upright before its palm; like those of Hands.h.
Solid Gripping() {
  Solid hand = Box({0.02f, 0.22f, 0}, {0.24f, 0.27f, 0.12f}, 0.12f);
  for (int i = 0; i < 4; ++i) {
    const float up = 0.42f - 0.135f * float(i);
    hand = Join(std::move(hand),
                Rod({-0.2f + 0.02f * float(i), up, 0.15f}, {0.13f, up, 0.18f}, 0.088f, 0.08f), 0.02f);
  }
  return Join(std::move(hand),
              Join(Rod({0.16f, 0.42f, 0.02f}, {0.1f, 0.55f, 0.14f}, 0.1f, 0.09f),
                   Rod({0.1f, 0.55f, 0.14f}, {-0.08f, 0.53f, 0.2f}, 0.09f, 0.075f), 0.03f),
              0.04f);
}

using Change = std::function<Solid(Solid)>;

void AddChanged(Model& m, const Model& things, const Change& change) {
  // Takes a copy of each part, so things stays as it was. The painted figures go through the same
  // change, or they would stay behind when the solid moves.
  for (Model::Part part : things.parts) {
    part.solid = change(part.solid);
    for (Model::Paint& paint : part.paints) paint.figure = change(paint.figure);
    m.parts.push_back(std::move(part));
  }
}

// ---- What they hold, in the place of the stick

void AddMug(Model& m) {
  const Vector3 middle{-0.46f, 0.24f, 0.1f};
  m.Add(kCoral, Enamel,
        Join(Cut(Lathe(Field({}, {0.31f, 0.33f}, 0.06f), middle),
                 Lathe(Field({0, 0.3f}, {0.25f, 0.36f}), middle)),
             Ring({-0.16f, 0.24f, 0.1f}, 0.2f, 0.055f)));
  // Slightly wider than the hollow, 0.26 against 0.25, so that no slit shows between drink and
  // wall.
  m.Add("#7A4A2C", Enamel, Lathe(Field({0, 0.2f}, {0.26f, 0.02f}), middle));
}

void AddBrush(Model& m) {
  m.Add(kTeal, Enamel, Rod({0, -0.34f, 0.08f}, {0, 0.7f, 0.08f}, 0.06f, 0.09f));
  m.Add(kSteel, Metal, Box({0, 0.84f, 0.08f}, {0.2f, 0.11f, 0.09f}, 0.04f));
  m.Add("#F3DDB4", Matte, Box({0, 1.06f, 0.08f}, {0.18f, 0.17f, 0.075f}, 0.04f));
  m.Add(kCoral, Enamel, Box({0, 1.24f, 0.08f}, {0.2f, 0.12f, 0.095f}, 0.08f));
}

void AddIce(Model& m) {
  m.Add("#E2A65A", Matte, Rod({0, -0.2f, 0.08f}, {0, 0.6f, 0.08f}, 0.05f, 0.2f));
  m.Add("#FFF3DC", Enamel,
        Join(Ball({0, 0.84f, 0.08f}, 0.29f), Lathe(Circle({0.2f, 0.7f}, 0.08f), {0, 0, 0.08f}), 0.04f));
  m.Add("#FF8FAE", Enamel,
        Join(Ball({0, 1.17f, 0.08f}, 0.25f), Lathe(Circle({0.17f, 1.04f}, 0.07f), {0, 0, 0.08f}), 0.04f));
  m.Add(kRed, Enamel, Ball({0.03f, 1.46f, 0.08f}, 0.09f));
}

void AddTulip(Model& m) {
  m.Add("#5FA446", Enamel, Rod({0, -0.3f, 0.08f}, {0, 0.9f, 0.08f}, 0.045f));
  m.Add("#74BE4C", Enamel,
        Join(Turned(Egg({0.2f, 0.68f, 0.08f}, {0.08f, 0.3f, 0.05f}), {0, 0, -28}, {0.2f, 0.68f, 0.08f}),
             Turned(Egg({-0.18f, 0.74f, 0.08f}, {0.08f, 0.26f, 0.05f}), {0, 0, 28}, {-0.18f, 0.74f, 0.08f})));
  m.Add(kGold, Enamel,
        Join(Egg({0, 1.1f, 0.14f}, {0.17f, 0.27f, 0.16f}),
             Mirrored(
                 Turned(Egg({0.14f, 1.13f, 0.06f}, {0.13f, 0.28f, 0.14f}), {0, 0, -12}, {0.14f, 1.1f, 0}))));
}

// ---- What both hands hold, before the chest

constexpr Vector3 kHeld{0, -0.88f, 0.95f};

// Stands at kHeld in the figure's space, since Hold adds it to the model without moving it; the
// house and the book are placed in the same way.
void AddBowl(Model& m) {
  m.Add(kTeal, Enamel,
        Cut(Lathe(Field({}, {0.29f, 0.25f}, 0.1f), kHeld), Lathe(Field({0, 0.3f}, {0.23f, 0.34f}), kHeld)));
  m.Draw(kCuff, Field({0, kHeld.y}, {1, 0.07f}), 0.01f);
  m.Add("#B5662E", Enamel, Lathe(Field({0, 0.16f}, {0.24f, 0.02f}), kHeld));
}

void AddHouse(Model& m) {
  constexpr float foot = -1.14f, eaves = -0.76f, ridge = -0.48f, half = 0.33f, z = 0.95f;
  m.Add("#FFF4E0", Enamel,
        Plate(Outline({{-half, foot}, {half, foot}, {half, eaves}, {0, ridge}, {-half, eaves}}), 0.24f, 0.02f,
              z));
  m.Draw(kBlue, Circle({0, ridge - 0.17f}, 0.075f));
  m.Add(kCoral, Enamel, Box({0, -0.97f, z + 0.24f}, {0.09f, 0.17f, 0.03f}, 0.02f));
  m.Add("#C94F3D", Enamel, Box({0.21f, ridge, z - 0.04f}, {0.065f, 0.12f, 0.065f}, 0.02f));
  m.Add(kTeal, Enamel,
        Plate(Stroke({{-0.47f, eaves - 0.04f}, {0, ridge + 0.06f}, {0.47f, eaves - 0.04f}}, 0.065f), 0.32f,
              0.04f, z));
}

// Its back shows.
void AddBook(Model& m) {
  auto Half = [](const Vector3& half, float out, float ahead) {
    // Turns a flat half by 20 degrees around the spine at x = 0 before it is mirrored, so covers
    // and pages open alike on both sides.
    return Turned(Box({out, -0.76f, 0.98f + ahead}, half, 0.02f), {0, -20, 0}, {0, -0.76f, 0.98f});
  };
  m.Add(kCoral, Enamel, Mirrored(Half({0.24f, 0.31f, 0.025f}, 0.24f, 0)));
  m.Add(kPaper, Matte, Mirrored(Half({0.22f, 0.29f, 0.05f}, 0.23f, -0.07f)));
  m.Add(kGold, Enamel, Rod({0, -1.04f, 1}, {0, -0.48f, 1}, 0.04f));
}

class Sitter {
 public:
  // Keeps the reference and both pointers as they are, so what they refer to must outlive the
  // Sitter.
  Sitter(Bust& b, const char* skin, const char* clothes) : b_(b), skin_(skin), clothes_(clothes) {}

  void Rest(float side) {
    const Vector3 wrist{side * 0.12f, -1.05f, 0.84f};
    AddArm(side, {side * 0.94f, -1.06f, 0.3f}, wrist);
    AddHand(wrist, {-side, -0.03f, 0.12f}, {0, 0.35f, 1});
  }

  // One hand lies on the other arm, whose own is below this one.
  void Fold(float side) {
    // This arm gets no hand: its wrist ends at the other forearm, whose own wrist lies 0.08 higher
    // and 0.28 further forward.
    AddArm(-side, {-side * 0.94f, -1.06f, 0.3f}, {side * 0.3f, -1.06f, 0.56f});
    const Vector3 wrist{-side * 0.14f, -0.98f, 0.84f};
    AddArm(side, {side * 0.94f, -1.06f, 0.34f}, wrist);
    AddHand(wrist, {-side, -0.1f, -0.16f}, {0, 0.35f, 1});
  }

  // The head leans on it.
  void Prop(float side) {
    const Vector3 elbow{side * 0.92f, -1.08f, 0.46f}, wrist{side * 0.68f, -0.72f, 0.6f};
    AddArm(side, elbow, wrist);
    // Fingers point up and the back of the hand faces outwards, which turns the palm to the head.
    AddHand(wrist, {-side * 0.55f, 1, -0.05f}, {side * 0.3f, 0, 1});
  }

  void Listen(float side) {
    const Vector3 elbow{side * 1.02f, -1.06f, 0.3f}, wrist{side * 1.06f, -0.4f, 0.34f};
    AddArm(side, elbow, wrist);
    AddHand(wrist, {-side * 0.35f, 1, -0.1f}, {side * 0.5f, 0, 1});
  }

  void Lift(float side, const Solid& hand, void (*add)(Model&) = nullptr, float out = 1.02f) {
    const Vector3 wrist{side * out, -0.56f, 0.34f};
    AddArm(side, {side * 0.98f, -1.06f, 0.24f}, wrist);
    Model things;
    // The short rod closes the gap between hand and cuff. It is joined before the change, as its
    // numbers belong to the hand's space.
    things.Add(skin_, Skin, Join(hand, Rod({0, 0.1f, 0}, {0, -0.04f, 0}, 0.17f), 0.08f));
    if (add) add(things);
    AddChanged(b_.model, things, [=](Solid solid) {
      solid = Turned(Scaled(std::move(solid), Vector3::One() * 0.72f), {0, 14, -12});
      // Mirrors after turning, so that the tilt is mirrored too, and before moving, because wrist
      // already holds the side.
      if (side < 0) solid = Bent(std::move(solid), [](const Vector3& p) { return Vector3{-p.x, p.y, p.z}; });
      return Moved(std::move(solid), wrist + Vector3{side * 0.02f, 0.06f, 0.02f});
    });
  }

  // From both sides, so far from the middle.
  void Hold(float half, void (*add)(Model&)) {
    for (const float side : {-1.f, 1.f}) {
      // Wrists stand 0.2 outside half: the bowl's 0.27 puts them at 0.47, with the fingers running
      // inwards and ahead.
      const Vector3 elbow{side * 0.96f, -1.04f, 0.3f}, wrist{side * (half + 0.2f), -0.98f, 0.9f};
      AddArm(side, elbow, wrist);
      AddHand(wrist, {-side * 0.62f, 0.12f, 0.78f}, {side * 0.78f, 0, 0.62f});
    }
    add(b_.model);
  }

 private:
  // The forearm is thickest below the elbow, and thin at the wrist.
  void AddArm(float side, const Vector3& elbow, const Vector3& wrist) {
    const Vector3 shoulder{side * (b_.woman ? 0.54f : 0.62f), -0.92f, -0.02f},
        along = (wrist - elbow).Normalized(), muscle = elbow + (wrist - elbow) * 0.35f;
    b_.model.Add(
        clothes_, Matte,
        Join(Rod(shoulder, elbow, 0.2f, 0.15f),
             Join(Rod(elbow, muscle, 0.15f, 0.175f), Rod(muscle, wrist, 0.175f, 0.125f), 0.04f), 0.05f));
    // Thicker than the end of the sleeve, 0.145 against 0.125, so it stands out around the wrist
    // and covers the place where the hand begins.
    b_.model.Add(kCuff, Matte, Rod(wrist - along * 0.03f, wrist + along * 0.03f, 0.145f));
  }

  void AddHand(const Vector3& wrist, Vector3 along, Vector3 back) {
    along = along.Normalized();
    // Takes out the share that lies along the fingers, so callers may give a rough direction. It
    // must not be parallel to along, or nothing is left to normalize.
    back = (back - along * back.Dot(along)).Normalized();
    Vector3 thumb = back.Cross(along);
    // Keeps the thumb on top for both sides; the flip turns the hand into its mirror image, so no
    // separate mirroring is needed.
    if (thumb.y < 0) thumb = -thumb;
    // The middle of LooseHand lies 0.1 ahead of where its first rod starts, so this puts that
    // start at the wrist.
    const Vector3 start = wrist + along * 0.1f;
    // The function goes from the figure's space back to the hand's: it measures how far a point
    // lies along each of the three axes.
    b_.model.Add(skin_, Skin, Bent(LooseHand(), [=](const Vector3& p) {
                   const Vector3 way = p - start;
                   return Vector3{way.Dot(along), way.Dot(thumb), way.Dot(back)};
                 }));
  }

  Bust& b_;
  const char *const skin_, *const clothes_;
};

}  // namespace

void PutArmsOnTable(Bust& b, const char* skin, const char* clothes, Doing doing, float side) {
  Sitter sitter(b, skin, clothes);
  // Hold and Fold set both arms and return at once; Rest would add a third. The other poses set
  // the arm at side, and Rest then lays the opposite one on the table.
  switch (doing) {
    case Doing::WarmsHands:
      return sitter.Hold(0.27f, AddBowl);
    case Doing::HoldsHouse:
      return sitter.Hold(0.36f, AddHouse);
    case Doing::Reads:
      return sitter.Hold(0.4f, AddBook);
    case Doing::FoldsArms:
      return sitter.Fold(side);
    case Doing::LeansOnHand:
      sitter.Prop(side);
      break;
    case Doing::Listens:
      sitter.Listen(side);
      break;
    case Doing::Waves:
      sitter.Lift(side, Waving());
      break;
    case Doing::Points:
      sitter.Lift(side, Pointing(), nullptr, 1.14f);  // free of the hair
      break;
    case Doing::Wins:
      sitter.Lift(side, Winning());
      break;
    case Doing::Praises:
      sitter.Lift(side, Praising());
      break;
    case Doing::LiftsMug:
      sitter.Lift(side, Gripping(), AddMug);
      break;
    case Doing::LiftsBrush:
      sitter.Lift(side, Gripping(), AddBrush);
      break;
    case Doing::LiftsIce:
      sitter.Lift(side, Gripping(), AddIce);
      break;
    case Doing::LiftsTulip:
      sitter.Lift(side, Gripping(), AddTulip);
      break;
  }
  sitter.Rest(-side);
}

}  // namespace content::people
