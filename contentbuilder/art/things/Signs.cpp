// Signs and messages.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

void News(Model& m, Pose& pose) {
  // A second paper behind, moved aside and tilted, so that its edge peeks out.
  m.Add(kTeal, Matte, Turned(Box({0.14f, 0, -0.14f}, {0.8f, 1, 0.07f}, 0.05f), {0, 0, -7}));
  m.Add("#C99A62", Matte, Box({0, 0, -0.03f}, {0.86f, 1.04f, 0.1f}, 0.06f));
  // The page is 0.07 smaller on each side than the brown sheet under it, which leaves a border,
  // and its face at 0.09 lies just in front of that sheet's 0.07.
  m.Add(kPaper, Matte, Box({}, {0.79f, 0.97f, 0.09f}, 0.05f));
  // Print is centred on the face of the page at z 0.09, so half its depth is sunk and it reaches
  // 0.12. The house below is centred on that height and so lies upon the picture.
  auto Print = [&](const char* color, Vector2 at, Vector2 half) {
    m.Add(color, Enamel, Plate(Field(at, half, 0.03f), 0.03f, 0.015f, 0.09f));
  };
  Print(kInk, {0, 0.72f}, {0.62f, 0.11f});
  Print("#7CCBF2", {-0.3f, 0.2f}, {0.32f, 0.3f});
  m.Add(kCoral, Enamel, Plate(Moved(HouseSign(0.25f), {-0.3f, 0.16f, 0}), 0.03f, 0.015f, 0.12f));
  // The short lines begin at x 0.13, to the right of the picture, which ends at 0.02; the long
  // ones below run the full width of the headline.
  for (float y : {0.42f, 0.2f, -0.02f}) Print("#BFA98A", {0.37f, y}, {0.24f, 0.05f});
  for (float y : {-0.32f, -0.54f, -0.76f}) Print("#BFA98A", {0, y}, {0.62f, 0.05f});
  pose.turn = 26;
}

void Letter(Model& m, Pose& pose) {
  m.Add("#F7B24E", Matte, Box({}, {1.07f, 0.76f, 0.14f}, 0.08f));
  m.Add("#FFD98C", Matte, Box({0, 0, 0.08f}, {0.99f, 0.68f, 0.1f}, 0.05f));
  // Each layer ends further forward than the last: 0.14, 0.18, then 0.23 for the flap. The seal
  // covers the flap's tip at y -0.14.
  m.Add("#FFEBBC", Matte,
        Plate(Outline({{-0.95f, 0.66f}, {0.95f, 0.66f}, {0, -0.14f}}, 0.07f), 0.08f, 0.05f, 0.15f));
  m.Add(kRed, Enamel, HeartSolid(0.34f, {0, -0.06f, 0.28f}));
  pose.turn = 24;
}

void Warning(Model& m, Pose& pose) {
  Solid sign = Outline({{-0.85f, -0.62f}, {0.85f, -0.62f}, {0, 0.82f}}, 0.22f);
  m.Add(kGold, Enamel, Plate(sign, 0.18f, 0.1f));
  // The mark is thicker than the sign, 0.24 against 0.18, and so stands out by 0.06.
  m.Add(kInk, Enamel,
        Plate(Join(Stroke({{0, 0.3f}, {0, -0.12f}}, 0.115f), Circle({0, -0.44f}, 0.13f)), 0.24f, 0.05f));
  pose.turn = 22;
}

void Bell(Model& m, Pose& pose) {
  // Half of the bell's outline, with its first and last points on the axis, so the turned body is
  // closed.
  m.Add(kGold, Metal,
        Lathe(Outline({{0, -0.5f}, {0.72f, -0.5f}, {0.5f, -0.2f}, {0.44f, 0.3f}, {0.24f, 0.62f}, {0, 0.68f}},
                      0.1f)));
  m.Add(kBrass, Metal, Ball({0, -0.72f, 0}, 0.2f));
  // The ring's lowest point, 0.9 - 0.15 - 0.07 = 0.68, just meets the top of the bell.
  m.Add(kRed, Enamel, Ring({0, 0.9f, 0}, 0.15f, 0.07f));
  pose.lean = 14;
}

void Update(Model& m, Pose& pose) {
  // One arrow is made twice, half a turn apart. The arc covers 110 degrees, so 70 remain at each
  // side for the heads. RoomSwap puts a house in the middle, where the stroke leaves a radius of
  // about 0.54 free.
  for (float turn : {0.f, 180.f}) {
    Solid arrow = Join(Stroke(Arc({}, {0.74f, 0.74f}, 33, 143), 0.2f),
                       Outline({{-0.5f, 1.1f}, {-0.92f, 0.1f}, {0.02f, 0.36f}}, 0.09f));
    m.Add(turn > 0 ? kTeal : kBlue, Enamel, Plate(Turned(arrow, {0, 0, turn}), 0.22f, 0.12f));
  }
  pose.turn = 20;
}

void Undo(Model& m, Pose& pose) {
  // The head stands across the arc's upper end, near x -0.17 and y 0.42, and points left.
  m.Add(kTeal, Enamel,
        Plate(Join(Stroke(Arc({0.1f, -0.14f}, {0.62f, 0.62f}, -69, 116), 0.23f),
                   Outline({{-0.16f, 0.86f}, {-1.06f, 0.16f}, {-0.1f, -0.36f}}, 0.1f)),
              0.24f, 0.13f));
  pose.turn = 20;
}

void Bolt(Model& m, Pose& pose) {
  m.Add(kGold, Enamel, Plate(BoltSign(1), 0.24f, 0.1f));
  pose.turn = 26;
}

void Fire(Model& m, Pose& pose) {
  // The main tongue and two smaller ones at the sides have a tighter blend each time, 0.3 and then
  // 0.12, so the side tongues stay distinct.
  Solid flame = Join(Ball({0, -0.3f, 0}, 0.6f), Rod({0, 0, 0}, {0.12f, 0.95f, 0}, 0.42f, 0.04f), 0.3f);
  flame = Join(flame, Rod({0.4f, -0.2f, 0}, {0.58f, 0.42f, 0}, 0.26f, 0.03f), 0.12f);
  flame = Join(flame, Rod({-0.38f, -0.2f, 0}, {-0.56f, 0.28f, 0}, 0.26f, 0.03f), 0.12f);
  m.Add("#FF7A2E", Enamel, Scaled(flame, {1, 1, 0.8f}));
  auto Tongue = [](float size) {  // without an end in z
    Solid tongue =
        Join(Circle({0, -0.32f}, 0.5f), Outline({{-0.3f, 0}, {0.3f, 0}, {0.1f, 0.74f}}, 0.04f), 0.2f);
    // Scaling works about the origin, and the shift then brings y -0.5 back to where it was. The
    // smaller figures so shrink towards the foot of the flame: at 0.42 the shift is -0.29.
    return Moved(Scaled(tongue, {size, size, 1}), {0, -0.5f * (1 - size), 0});
  };
  m.Draw("#FFC63B", Tongue(0.78f));
  m.Draw("#FFF3BE", Tongue(0.42f));
  pose.turn = 8;
}

// A tongue of fire that bends aside and back.
Solid Tongue(const Vector2& foot, const Vector2& bend, const Vector2& tip, float thick) {
  // Both rods have the same thickness at the bend, so they meet without a step, and the wide blend
  // rounds the elbow. A foot of 0.46 gives about 0.26 there and 0.06 at the tip.
  return Join(Rod(Vector3{foot, 0}, Vector3{bend, 0}, thick, 0.56f * thick),
              Rod(Vector3{bend, 0}, Vector3{tip, 0}, 0.56f * thick, 0.06f), 0.24f);
}

// One of several that burn side by side, of the same clay as the fire above.
void Burn(Model& m, Pose& pose, const Solid& whole) {
  auto Heart = [whole](float size) -> Solid {  // without an end in z
    // Shrinks the flame about the point 0, -1, near its foot: at 0.74 a tip at y 1.1 comes down to
    // about 0.55. With z held at 0, each depth sees the middle section. Multiplying by `size`
    // turns the value back into a distance at the new scale. `whole` is copied because the solid
    // may outlive the reference.
    return [=](const Vector3& p) { return size * whole({p.x / size, (p.y + 1) / size - 1, 0}); };
  };
  m.Add("#FF6B22", Enamel, whole);
  m.Draw("#FFC22E", Heart(0.74f));
  m.Draw("#FFFADC", Heart(0.42f));
  // Replaces the whole pose; what is not named here, the sun among it, takes its default.
  pose = {.turn = 8, .pitch = 4, .light = {.sky = {0.62f, 0.6f, 0.56f}, .ground = {0.9f, 0.78f, 0.6f}}};
}

// Like its two variants below, this flame stands at about y -1.1 and has its tip at 1.1. Burn
// shrinks the inner flames towards y -1, so a flame with a higher foot would show them slipping
// out below.
void Flame(Model& m, Pose& pose) {
  Burn(m, pose,
       Join(Egg({0, -0.46f, 0}, {0.62f, 0.66f, 0.5f}), Tongue({-0.04f, 0}, {0.16f, 0.52f}, {0, 1.1f}, 0.46f),
            0.34f));
}

void ForkedFlame(Model& m, Pose& pose) {
  const Solid tongues = Join(Tongue({0.2f, -0.2f}, {0.44f, 0.4f}, {0.2f, 1.1f}, 0.44f),
                             Tongue({-0.34f, -0.3f}, {-0.56f, 0.1f}, {-0.4f, 0.56f}, 0.34f), 0.1f);
  Burn(m, pose, Join(Egg({0, -0.5f, 0}, {0.8f, 0.6f, 0.5f}), tongues, 0.24f));
}

void CurlingFlame(Model& m, Pose& pose) {
  const Solid tongues = Join(Tongue({0, -0.1f}, {-0.3f, 0.4f}, {0.14f, 1.1f}, 0.42f),
                             Tongue({0.3f, -0.4f}, {0.52f, -0.06f}, {0.42f, 0.3f}, 0.26f), 0.1f);
  Burn(m, pose, Join(Egg({0, -0.56f, 0}, {0.56f, 0.54f, 0.5f}), tongues, 0.24f));
}

void Done(Model& m, Pose& pose) {
  // The second disc sinks a floor from 0.2 to 0.12 and leaves a rim. The check mark reaches 0.24
  // and stands above both. Info uses the same dish and must change along with it.
  m.Add(kTeal, Enamel, Cut(Disc({}, 1, 0.2f, 0.09f), Disc({0, 0, 0.28f}, 0.82f, 0.16f, 0.02f), 0.02f));
  m.Add(kPaper, Enamel, Plate(CheckSign({-0.02f, -0.02f}, 0.95f), 0.24f, 0.06f));
  pose.turn = 22;
}

void Info(Model& m, Pose& pose) {
  m.Add(kBlue, Enamel, Cut(Disc({}, 1, 0.2f, 0.09f), Disc({0, 0, 0.28f}, 0.82f, 0.16f, 0.02f), 0.02f));
  m.Add(kPaper, Enamel,
        Plate(Join(Stroke({{0, 0.06f}, {0, -0.42f}}, 0.14f), Circle({0, 0.42f}, 0.16f)), 0.24f, 0.06f));
  pose.turn = 22;
}

void Question(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel, Plate(QuestionSign(1), 0.2f, 0.1f));
  pose.turn = 22;
}

void Alert(Model& m, Pose& pose) {
  // The stroke ends at y -0.41 with its rounding and the dot begins at -0.6, which keeps a clear
  // gap between them.
  m.Add(kRed, Enamel, Join(Rod({0, 0.78f, 0}, {0, -0.25f, 0}, 0.28f, 0.16f), Ball({0, -0.84f, 0}, 0.24f)));
  pose.lean = 10;
}

// A work glove of soft leather with a knitted cuff, set off from any ground by a thin bright rim: its own
// outline, seen behind it.
void Hand(Model& m, Pose& pose) {
  constexpr auto leather = "#2FB3A5";
  // The pose comes first because the direction to the eye is worked out from it; changing it later
  // would push the rim at the end the wrong way.
  pose = {.turn = -16, .pitch = 12, .lean = -14};
  const float turn = engine::Radians(pose.turn), pitch = engine::Radians(pose.pitch);
  // A vector of length one from the hand to the viewer, here about -0.27, 0.21, 0.94. The lean
  // plays no part in it.
  const Vector3 toEye{std::sin(turn) * std::cos(pitch), std::sin(pitch), std::cos(turn) * std::cos(pitch)};
  // Long and slim, so that nobody takes it for a thumb; it bends a little at its joints.
  auto Crease = [](const Solid& finger, const Vector3& at, float radius) {
    // A thin ring round the finger presses in a fold. Its inner edge, 0.225 - 0.026 = 0.199 at the
    // middle joint, barely touches the finger, so it is the soft blend that makes the dent. The
    // radius has to follow the finger's thickness at that joint.
    return Cut(finger, Lathe(Circle({radius, 0}, 0.026f), at), 0.05f);
  };
  const Vector3 knuckle{-0.24f, -0.04f, 0.08f}, middle{-0.27f, 0.4f, 0.14f}, last{-0.3f, 0.7f, 0.1f},
      tip{-0.31f, 0.93f, 0.02f};
  Solid pointing = Join(Join(Rod(knuckle, middle, 0.225f, 0.195f), Rod(middle, last, 0.2f, 0.175f), 0.02f),
                        Rod(last, tip, 0.178f, 0.155f), 0.02f);
  pointing = Crease(Crease(pointing, middle, 0.225f), last, 0.205f);
  // `all` gathers the shape for the rim. The model gets palm and pointing finger from it now,
  // before the other fingers are joined to it.
  Solid all = Join(Egg({0.1f, -0.24f, -0.04f}, {0.54f, 0.42f, 0.32f}), pointing, 0.08f);
  m.Add(leather, Skin, all);
  auto AddFinger = [&](const Vector3& from, const Vector3& bend, const Vector3& end, float thick) {
    const Solid finger = Join(Rod(from, bend, thick), Rod(bend, end, thick, 0.94f * thick), 0.03f);
    // Each finger goes to the model by itself, so it is not blended into the palm, and into `all`
    // as well. Without the second step it would have no rim.
    m.Add(leather, Skin, finger);
    all = Join(all, finger);
  };
  for (int i = 0; i < 3; ++i) {
    // The square lets the last finger drop most: `down` is 0.12, 0.165 and 0.3, as in a closed
    // fist.
    const float x = 0.13f + 0.25f * float(i), down = 0.12f + 0.045f * float(i * i);
    AddFinger({x, 0.24f - down, 0.02f}, {x, 0.2f - down, 0.32f}, {x - 0.01f, -0.08f - 0.5f * down, 0.36f},
              0.168f - 0.008f * float(i));
  }
  // The thumb lies across the folded fingers: it ends at z 0.52, in front of their 0.36.
  AddFinger({-0.3f, -0.42f, 0.14f}, {-0.14f, -0.36f, 0.46f}, {0.2f, -0.3f, 0.52f}, 0.165f);
  auto Knit = [](const Solid& s) -> Solid {
    return [=](const Vector3& p) {
      // Moves the axis to x 0.1, under the middle of the palm, and flattens the cuff to 0.8 of its
      // depth. The value is scaled by the same 0.8, so it does not exceed the real distance.
      const Vector3 at{p.x - 0.1f, p.y, p.z / 0.8f};
      // The cosine raises 22 ribs round the cuff, 0.014 high.
      return 0.8f * s(at) - 0.014f * std::cos(22 * std::atan2(at.x, at.z));
    };
  };
  const Solid cuff = Knit(Lathe(Field({0, -0.68f}, {0.47f, 0.2f}, 0.1f))),
              rolled = Knit(Lathe(Field({0, -0.92f}, {0.56f, 0.15f}, 0.14f)));
  m.Add(kCoral, Matte, cuff);
  m.Add("#FFF8EA", Matte, rolled);
  // The whole glove, grown by 0.045 and pushed 0.7 straight away from the eye. The hand hides all
  // but its border. A push in another direction would show more of it on one side.
  m.Add("#FFFFFF", Glow, Moved(Grown(Join(all, Join(cuff, rolled)), 0.045f), toEye * -0.7f));
}

void Note(Model& m, Pose& pose) {
  m.Add(kPurple, Enamel,
        Plate(Join(Stroke({{-0.36f, -0.6f}, {-0.36f, 0.7f}, {0.6f, 0.92f}, {0.6f, -0.4f}}, 0.1f),
                   Stroke({{-0.36f, 0.52f}, {0.6f, 0.74f}}, 0.13f)),
              0.12f, 0.08f));
  for (Vector3 at : {Vector3{-0.58f, -0.66f, 0}, {0.38f, -0.46f, 0}})
    m.Add(kPurple, Enamel, Turned(Egg(at, {0.34f, 0.25f, 0.22f}), {0, 0, 20}, at));
  pose.turn = 22;
}

void Speaker(Model& m, Pose& pose) {
  // A quarter turn lays the lathe's axis along x: the wide end, at y 0 in the profile, faces
  // right, and the narrow one comes to x -0.56, inside the box behind it.
  auto Across = [](Solid solid) { return Turned(std::move(solid), {0, 0, 90}); };
  m.Add(kTeal, Enamel, Across(Lathe(Outline({{0, 0}, {0.8f, 0}, {0.36f, 0.56f}, {0, 0.56f}}, 0.08f))));
  m.Add(kPaper, Enamel, Across(Lathe(Circle({0.76f, 0}, 0.09f))));
  m.Add(kCoral, Enamel, Ball({-0.1f, 0, 0}, 0.3f));
  m.Add(kGold, Enamel, Box({-0.72f, 0, 0}, {0.24f, 0.36f, 0.34f}, 0.1f));
  for (float size : {0.52f, 0.88f}) {
    m.Add(kGold, Enamel, Plate(Stroke(Arc({0.14f, 0}, {size, size}, -48, 48), 0.095f), 0.1f, 0.08f));
  }
  pose.turn = 24;
}

void Megaphone(Model& m, Pose& pose) {
  // Turned by 78 degrees and not 90, the mouth points right and a little upwards.
  auto Across = [](Solid solid) { return Turned(solid, {0, 0, -78}); };
  m.Add(
      kCoral, Enamel,
      Across(Lathe(Outline({{0, -0.5f}, {0.26f, -0.5f}, {0.3f, -0.1f}, {0.68f, 0.72f}, {0, 0.5f}}, 0.06f))));
  m.Add(kPaper, Enamel, Across(Lathe(Circle({0.7f, 0.74f}, 0.09f))));
  m.Add(kGold, Enamel, Across(Lathe(Field({0, -0.66f}, {0.24f, 0.14f}, 0.08f))));
  m.Add(kInk, Enamel, Rod({-0.1f, -0.3f, 0}, {-0.2f, -0.84f, 0}, 0.13f, 0.12f));
  pose.turn = -24;
}

void Chat(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel,
        Plate(Join(Field({0, 0.16f}, {0.98f, 0.66f}, 0.36f),
                   Outline({{-0.6f, -0.3f}, {-0.1f, -0.42f}, {-0.66f, -0.86f}}, 0.05f), 0.06f),
              0.2f, 0.12f));
  for (float x : {-0.46f, 0.f, 0.46f})
    m.Add(kPaper, Enamel, Scaled(Ball({x, 0.16f, 0.38f}, 0.15f), {1, 1, 0.5f}));
  pose.turn = 20;
}

void Target(Model& m, Pose& pose) {
  m.Add(kRed, Enamel, Disc({}, 0.98f, 0.16f, 0.08f));
  // From the outside in, the radii are 0.73, 0.48 and 0.23, in paper, red and paper.
  for (int ring = 1; ring < 4; ++ring)
    m.Draw(ring % 2 ? kPaper : kRed, Circle({}, 0.98f - 0.25f * float(ring)));
  m.Add(kWood, Matte, Rod({0, 0, 0.16f}, {0.62f, 0.5f, 1}, 0.05f));
  // The tail of the arrow starts on the line of its shaft and runs on a little beyond its end.
  // Both have to move together.
  m.Add(kTeal, Enamel, Rod({0.5f, 0.4f, 0.84f}, {0.68f, 0.55f, 1.08f}, 0.13f, 0.1f));
  pose.turn = 20;
}

// One room takes another's place.
void RoomSwap(Model& m, Pose& pose) {
  // Update also sets the pose, which is kept here.
  Update(m, pose);
  m.Add(kCoral, Enamel, Plate(HouseSign(0.36f), 0.2f, 0.06f));
}

void Flag(Model& m, Pose&) {
  m.Add(kWood, Enamel, Rod({-0.66f, -1.04f, 0}, {-0.66f, 0.96f, 0}, 0.11f));
  m.Add(kGold, Metal, Ball({-0.66f, 1.04f, 0}, 0.19f));
  // The wind moves the cloth more, the further it is from the pole.
  const Solid cloth = Plate(Field({0.2f, 0.34f}, {0.84f, 0.52f}, 0.12f), 0.11f, 0.08f);
  m.Add(kCoral, Enamel, [cloth](const Vector3& p) {
    // The wave is zero at the pole, so the cloth stays fastened. It grows up to one unit away and
    // then keeps its height of 0.11, over roughly one full swing along the cloth.
    const float away = p.x + 0.66f, wave = 0.11f * std::min(away, 1.f) * std::sin(3.9f * away);
    // The shift in depth is 1.6 times the one in height. The factor 0.85 makes up for the bent
    // space, where the value changes faster than a distance.
    return 0.85f * cloth({p.x, p.y + wave, p.z - 1.6f * wave});
  });
}

const Things table{{{"news", News}, {"flag", Flag},     {"letter", Letter},       {"warning", Warning},
                     {"bell", Bell}, {"update", Update}, {"undo", Undo},           {"bolt", Bolt},
                     {"fire", Fire}, {"flame", Flame},   {"flame_2", ForkedFlame}, {"flame_3", CurlingFlame},
                     {"done", Done}, {"info", Info},     {"question", Question},   {"alert", Alert},
                     {"hand", Hand}, {"note", Note},     {"speaker", Speaker},     {"megaphone", Megaphone},
                     {"chat", Chat}, {"target", Target}, {"roomswap", RoomSwap}}};

}  // namespace
}  // namespace content::things
