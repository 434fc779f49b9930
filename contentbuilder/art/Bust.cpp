/*
 * Builds a figure's head and upper body out of solids that blend into one another. The
 * constructors join the skull with what belongs to it and add the result to model, but keep the
 * skull by itself in head. Eyes, lids and brows are placed by walking onto head from the front, so
 * nose and ears do not disturb them. Clothes are cut out of Torso(), which depends on woman,
 * hasLegs and shrug, so a change to those takes effect only if it is made before Dress or OnChest.
 */
#include "contentbuilder/art/Bust.h"

#include <cmath>

namespace content {
namespace {

constexpr auto kInk = "#33231E";

// Where somebody meets it who comes from the front.
Vector3 On(const Solid& solid, Vector2 at) {
  // Starts at z = 1.2, in front of the solid, and goes back by the distance that the solid
  // reports. For a ball of radius 0.74 around the axis the first step is 0.46 and the later ones
  // are 0. A miss is not reported, so at has to lie over the solid.
  Vector3 point{at, 1.2f};
  for (int i = 0; i < 40; ++i) point.z -= solid(point);
  return point;
}

}  // namespace

std::vector<Vector2> Bow(Vector2 at, float half, float rise, float tilt, int steps) {
  std::vector<Vector2> line;
  for (int i = 0; i <= steps; ++i) {
    // Share runs from -1 to 1, so rise counts fully in the middle and not at the ends, while tilt
    // lifts the right end and lowers the left. Steps has to be above 0, and the line gets one
    // point more than that.
    float share = 2 * float(i) / float(steps) - 1;
    line.push_back(at + Vector2{share * half, rise * (1 - share * share) + tilt * share});
  }
  return line;
}

Bust::Bust(const char* color) : woman(false), hair("#6A422C"), head(Ball({0, 0.16f, 0}, 0.74f)) {
  model.Add(color, Enamel, head);
}

Bust::Bust(bool woman, const char* skin, const char* hair, const HeadShape& shape)
    : woman(woman),
      hair(hair),
      head(Join(Egg({0, 0.34f, 0}, {0.68f, 0.68f, 0.62f}),
                Egg({0, 0.08f - shape.chin, 0.06f}, {shape.jaw, 0.5f, 0.55f}), 0.22f)) {
  Solid whole = Join(head, Egg({0, 0.12f, 0.64f}, {shape.nose.x, shape.nose.y, 0.09f}), 0.06f);
  whole = Join(whole, Mirrored(Egg({0.69f, 0.18f, -0.02f}, Vector3{0.1f, 0.16f, 0.09f} * shape.ears)), 0.04f);
  whole = Join(whole, Rod({0, -0.3f, -0.04f}, {0, -0.6f, -0.06f}, 0.23f, 0.26f), 0.08f);
  model.Add(skin, Skin, whole);
}

void Bust::Blush(const char* color) {
  for (float side : {-1.f, 1.f})
    model.Draw(color, Scaled(Circle({side * 0.43f, 0.02f}, 0.17f), {1, 0.8f, 1}), 0.2f);
}

void Bust::Show(const Face& face) {
  Show(face.eyes, face.mouth);
  ShowBrows(face, hair);
}

void Bust::Show(Eyes eyes, Mouth mouth) {
  auto IsSmiling = [&](float side) { return eyes == Eyes::Smiling || (eyes == Eyes::Wink && side > 0); };
  for (float side : {-1.f, 1.f}) {
    if (IsSmiling(side)) model.Draw(kInk, Stroke(Bow({side * 0.26f, 0.2f}, 0.11f, 0.1f, 0, 12), 0.03f));
    if (eyes == Eyes::Closed)
      model.Draw(kInk, Stroke(Bow({side * 0.26f, 0.25f}, 0.11f, -0.07f, 0, 12), 0.03f));
  }
  Draw(mouth);
  for (float side : {-1.f, 1.f}) {
    const Vector2 eye{side * 0.26f, 0.24f};
    if (IsSmiling(side) || eyes == Eyes::Closed) continue;
    const float open = eyes == Eyes::Wide ? 1.16f : eyes == Eyes::Narrow ? 0.6f : 1;
    const bool isGlad = mouth == Mouth::Grin || mouth == Mouth::Laugh;
    const Vector3 at = OnFace(eye);
    Solid ball = Egg(at - Vector3{0, 0, 0.02f}, {0.133f, 0.17f * open, 0.06f});
    if (isGlad) ball = Cut(ball, Circle({at.x, at.y - 0.35f * open}, 0.25f), 0.015f);  // cheeks lift the lids
    model.Add(kInk, Glass, ball);
    // Scaled moves the centre along with the circle, so y is divided by open beforehand. At 0.24
    // with open = 0.6 that is (0.24 - 0.027) / 0.6 = 0.355, which comes out at 0.213 again.
    model.Draw(iris, Scaled(Circle({at.x, (at.y - 0.045f * open) / open}, 0.1f), {1, open, 1}), 0.06f);
    model.Add("#FFFFFF", Glow, Ball(at + Vector3{-0.04f, 0.062f * open, 0.024f}, 0.042f));
    model.Add("#FFFFFF", Glow, Ball(at + Vector3{0.045f, -0.04f * open, 0.028f}, 0.018f));
    std::vector<Vector2> lid = Bow(eye + Vector2{0, 0.09f * open}, 0.138f, 0.1f * open, 0, 8);
    // Bow runs from left to right, so the outer corner, where the lash goes, is the last point on
    // the right and the first on the left.
    if (woman) lid.insert(side > 0 ? lid.end() : lid.begin(), eye + Vector2{side * 0.185f, 0.115f * open});
    Raise(kInk, lid, woman ? 0.018f : 0.013f);
  }
}

void Bust::ShowBrows(const Face& face, const char* color) {
  for (float side : {-1.f, 1.f})
    Raise(color,
          Bow({side * 0.27f, 0.48f + face.brow + (side < 0 ? face.raised : 0)}, 0.12f, 0.06f,
              side * (face.tilt - 0.025f)),
          woman ? 0.024f : 0.036f);
}

void Bust::Raise(const char* color, const std::vector<Vector2>& line, float half) {
  // Needs two points or more, since the first two are read unchecked.
  Solid string = Rod(OnFace(line[0]), OnFace(line[1]), half);
  for (size_t i = 2; i < line.size(); ++i)
    string = Join(string, Rod(OnFace(line[i - 1]), OnFace(line[i]), half));
  model.Add(color, Matte, string);
}

Vector3 Bust::OnFace(Vector2 at) const {
  return On(head, at);
}

Vector3 Bust::OnChest(Vector2 at) const {
  return On(Torso(), at);
}

Solid Bust::Cap(float line, float down, float thick) const {
  // The box ends at line and leaves the face free below it; the second one takes away whatever of
  // the cap hangs lower than down.
  Solid face =
      Turned(Box({0, line - 0.85f, 0.75f}, {1.2f, 0.85f, 0.72f}, 0.25f), {-9, 0, 0}, {0, line, 0.6f});
  return Cut(Grown(head, thick), Join(face, Box({0, down - 1, 0}, {2, 1, 2}, 0)), 0.06f);
}

Solid Bust::Torso() const {
  if (shrug != 0) return Turned(Upright(), {0, 0, shrug}, {0, -0.6f, 0});
  return Upright();
}

Solid Bust::Upright() const {
  if (hasLegs) {
    const Solid shoulders = Rod({-0.32f, -0.84f, -0.02f}, {0.32f, -0.84f, -0.02f}, 0.23f),
                body = Join(shoulders, Egg({0, -1.42f, 0}, {woman ? 0.56f : 0.6f, 0.78f, 0.5f}), 0.3f);
    return Cut(body, Box({0, -2.9f, 0}, {2, 1, 2}, 0), 0.08f);
  }
  float wide = woman ? 0.5f : 0.62f;
  Solid body = Join(Rod({-wide, -0.95f, -0.06f}, {wide, -0.95f, -0.06f}, 0.32f),
                    Egg({0, -1.1f, 0}, {0.66f, 0.66f, 0.46f}), 0.18f);
  return Cut(body, Egg({0, -0.42f, 0.06f}, {0.3f, 0.2f, 0.4f}), 0.04f);
}

Solid Bust::Collar(float thick) const {
  Solid ring = Scaled(Lathe(Circle({0.31f, 0}, thick)), {1.06f, 1, 1.02f});
  return Moved(Turned(Cut(ring, Box({0, 0, 0.4f}, {0.1f, 0.3f, 0.3f}, 0.04f), 0.03f), {14, 0, 0}),
               {0, -0.56f, 0.01f});
}

void Bust::Dress(const char* clothes) {
  // Nothing of it shows between collar and neck.
  model.Add(clothes, Matte, Cut(Torso(), Egg({0, -0.5f, 0.02f}, {0.33f, 0.15f, 0.33f}), 0.03f));
  model.Add("#FFF8EC", Matte, Collar());
}

void Bust::Draw(Mouth mouth) {
  auto Line = [&](std::vector<Vector2> points) { model.Draw("#8E3B32", Stroke(std::move(points), 0.022f)); };
  if (mouth == Mouth::Smile) return Line(Bow({0, -0.08f}, 0.17f, -0.08f, 0, 12));
  if (mouth == Mouth::Smirk)
    return Line({{-0.14f, -0.13f}, {0.02f, -0.14f}, {0.12f, -0.1f}, {0.19f, -0.03f}});
  if (mouth == Mouth::Flat) return Line({{-0.12f, -0.12f}, {0.12f, -0.12f}});
  if (mouth == Mouth::Sad) return Line(Bow({0, -0.17f}, 0.13f, 0.07f, 0, 12));
  if (mouth == Mouth::Wavy) {
    std::vector<Vector2> wave;
    for (int i = -8; i <= 8; ++i)
      wave.push_back({float(i) * 0.02f, -0.12f + 0.024f * std::sin(float(i) * 1.2f)});
    return Line(wave);
  }
  Solid open = Scaled(Circle({0, -0.125f}, 0.085f), {1, 1.25f, 1});
  float deep = mouth == Mouth::Laugh ? 0.23f : 0.15f, half = mouth == Mouth::Laugh ? 0.23f : 0.2f;
  if (mouth != Mouth::Round) {
    // A negative half lets the lip run from right to left. The edge goes from the left corner down
    // and round to the right one, as 14 * 0.2244 is about pi, and the lip leads back from there,
    // so the outline does not cross itself.
    std::vector<Vector2> edge, lip = Bow({0, -0.04f}, -half, -0.06f);
    for (int i = 0; i <= 14; ++i) {
      const float angle = float(i) * 0.2244f;
      edge.push_back({-half * std::cos(angle), -0.04f - deep * std::sin(angle)});
    }
    edge.insert(edge.end(), lip.begin(), lip.end());
    open = Outline(edge, 0.024f);
  }
  model.Draw("#7E2A28", open);
  model.Draw("#F2766B", Meet(open, Circle({0, mouth == Mouth::Round ? -0.28f : -0.11f - deep}, 0.11f)));
  if (mouth != Mouth::Round) model.Draw("#FFFDF8", Meet(Grown(open, -0.012f), Circle({0, 0.2f}, 0.35f)));
}

}  // namespace content
