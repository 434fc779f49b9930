/*
 * Builds a person's head and torso as solids and puts eyes, mouth, brows and clothes on them. A
 * constructor makes the head from a HeadShape and adds it to the model; the methods then paint on
 * that or add parts of their own. Many of them find their depth by walking from the front to the
 * head or the torso, so flat coordinates are enough to place a feature. What is painted on the
 * skin has to come before eyes and brows, which are new parts in the model. The torso is made
 * afresh from the current fields whenever it is asked for.
 */
#include "contentbuilder/art/people/Bust.h"

#include <cmath>

namespace content::people {
namespace {

constexpr auto kInk = "#33231E";

// Where somebody meets it who comes from the front.
Vector3 On(const Solid& solid, Vector2 at) {
  // Starts in front of the face and goes back by the distance to the solid each time; x and y stay
  // as given. Seen at the middle of a ball of radius 0.74, the first step is 0.46 and lands on it.
  // Beside the solid there is nothing to meet, and the result is merely where 40 steps end.
  Vector3 point{at, 1.2f};
  for (int i = 0; i < 40; ++i) point.z -= solid(point);
  return point;
}

// Eyes are balls in the head; what one sees of them lies between two lids.
constexpr Vector2 kEye{0.255f, 0.235f};
// The radius before HeadShape scales it. The head and AddEye both use it, so that skin and white
// share one ball.
constexpr float kEyeSize = 0.2f;

Solid HeadOf(const HeadShape& shape) {
  // The jaw's egg sinks by 0.6 of this and grows by 0.4 of it, so its lower end drops by the full
  // amount and its upper end hardly moves: a chin of 0.08 takes the lower end from -0.4 to -0.48,
  // the upper one from 0.44 to 0.424.
  const float low = shape.chin;
  Solid head = Join(Egg({0, 0.37f, -0.02f}, {0.67f, 0.65f, 0.62f}),
                    Egg({0, 0.02f - 0.6f * low, 0.04f}, {shape.jaw, 0.42f + 0.4f * low, 0.5f}), 0.2f);
  // The tip of the chin sinks by the same amount as the jaw's lower end and so stays on it.
  head = Join(head, Egg({0, -0.31f - low, 0.34f}, {shape.chinWide, 0.12f, 0.16f}), 0.2f);
  head = Join(head, Mirrored(Egg({0.3f, -0.02f, 0.32f}, Vector3{0.24f, 0.2f, 0.24f} * shape.cheeks)), 0.16f);
  // Soft hollows for the eyes. They are cut before WithEyes sets the balls in, which would
  // otherwise be cut as well.
  head = Cut(head, Mirrored(Egg({0.25f, 0.25f, 0.72f}, {0.2f, 0.17f, 0.2f})), 0.16f);
  return head;
}

Solid WithEyes(Solid head, float depth, const HeadShape& shape = {}) {
  // "depth" is how far forward the balls' centres lie. AddEye must use the same value, or its
  // whites would sink into the skin or float before it.
  return Join(std::move(head), Mirrored(Ball({kEye.x + shape.apart, kEye.y, depth}, kEyeSize * shape.eyes)),
              0.03f);
}

// A bridge runs softly into the face, its tip is round.
Solid WithNose(const Solid& face, const HeadShape& shape) {
  const auto [x, y] = shape.nose;
  // A button has no bridge, just a tip on the face.
  if (shape.form == Nose::Button)
    return Join(face, Egg({0, 0.085f, 0.64f}, {1.1f * x, 1.1f * y, 0.1f}), 0.08f);
  // A long nose has its tip this much lower and further out: at y 0.045 and z 0.665 instead of
  // 0.07 and 0.64.
  const float low = shape.form == Nose::Long ? 0.025f : 0;
  const Solid bridged =
                  Join(face, Rod({0, 0.3f, 0.5f}, {0, 0.12f - low, 0.58f + low}, 0.4f * x, 0.7f * x), 0.14f),
              nose = Join(bridged, Egg({0, 0.07f - low, 0.64f + low}, {1.12f * x, y, 0.1f}), 0.07f);
  // A broad one gets a nostril on either side as well.
  if (shape.form != Nose::Broad) return nose;
  return Join(nose, Mirrored(Egg({x, 0.055f, 0.6f}, {0.55f * x, 0.65f * y, 0.08f})), 0.06f);
}

// A layer so thick, which ends without an edge where something begins.
Solid Thinned(const Solid& below, const Solid& end, float thick) {
  // Inside "end" the share is 0 and the surface lies 0.03 below the skin, out of sight. From 0.16
  // outside it the share is 1 and the layer is "thick" high. Between them the root follows a
  // quarter circle, which makes the rim round: halfway it is at 0.87 of the rise. The factor 0.9
  // does not move the surface, where the value is 0; it only shortens the steps of those who walk
  // towards it.
  return {[=](const Vector3& p) {
            constexpr float sunk = 0.03f, way = 0.16f;
            const float share = std::clamp(end(p) / way, 0.f, 1.f);
            return 0.9f * (below(p) + sunk - (thick + sunk) * std::sqrt(share * (2 - share)));
          },
          [=](const Vector3& at, float reach) {
            // Narrows both solids to the neighbourhood and layers them again, so the result is the
            // same surface there.
            return Thinned(below.Near(at, reach), end.Near(at, reach), thick);
          }};
}

// From the corner at the nose to the other one, which lies a little higher; it rises so much between them.
std::vector<Vector2> Lid(Vector2 eye, float side, float rise, float size, float slant) {
  constexpr int steps = 12;
  std::vector<Vector2> lid;
  for (int i = 0; i <= steps; ++i) {
    // Runs from -1 at the nose to 1 at the outer corner on both sides of the face, since "side"
    // mirrors x. The power 2.4 makes the lid flatter in the middle than a parabola: halfway out it
    // still has 81% of its rise. At the corners the rise is 0, so an upper and a lower lid meet
    // exactly.
    const float share = 2 * float(i) / steps - 1;
    lid.push_back(eye + Vector2{side * 0.165f * share,
                                rise * (1 - std::pow(std::abs(share), 2.4f)) + (0.014f + slant) * share} *
                            size);
  }
  return lid;
}

}  // namespace

// A parabola from "-half" to "half" with its top in the middle; a negative rise hangs down like a
// smile. The tilt lowers the first end and lifts the last one. A negative "half" reverses the
// direction, which brows and open mouths use. "steps" must be above 0, and gives one point more
// than that.
std::vector<Vector2> Bow(Vector2 at, float half, float rise, float tilt, int steps) {
  std::vector<Vector2> line;
  for (int i = 0; i <= steps; ++i) {
    float share = 2 * float(i) / float(steps) - 1;
    line.push_back(at + Vector2{share * half, rise * (1 - share * share) + tilt * share});
  }
  return line;
}

// A plain ball with eyes, without nose, ears or neck. The eyes lie further forward than in a
// person's head, because a ball has no hollows for them.
Bust::Bust(const char* color)
    : woman(false),
      hair("#6A422C"),
      depth(0.54f),
      shape(),
      head(WithEyes(Ball({0, 0.16f, 0}, 0.74f), depth)) {
  model.Add(color, Enamel, head);
}

// Building "head" reads the member "depth", so "depth" must be declared before "head" in the
// class: members are initialised in that order.
Bust::Bust(bool woman, const char* skin, const char* hair, const HeadShape& shape)
    : woman(woman), hair(hair), depth(0.36f), shape(shape), head(WithEyes(HeadOf(shape), depth, shape)) {
  // Nose, ears and neck go into the model but not into "head". OnFace and the layers for hair
  // therefore follow the face as if there were no nose.
  Solid whole = WithNose(head, shape);
  const Solid ear = Cut(Egg({0.7f, 0.16f, -0.04f}, Vector3{0.1f, 0.18f, 0.12f} * shape.ears),
                        Egg({0.77f, 0.17f, 0.05f}, Vector3{0.06f, 0.11f, 0.07f} * shape.ears), 0.04f);
  whole = Join(whole, Mirrored(ear), 0.05f);
  whole = Join(whole, Rod({0, -0.2f, -0.1f}, {0, -0.64f, -0.08f}, 0.22f, 0.27f), 0.1f);
  model.Add(skin, Skin, whole);
}

void Bust::Blush(const char* color) {
  // Without a colour the last part in the model decides, so this has to be called while that is
  // still the skin. Red below 0.7 gets the deeper blush.
  if (!color) color = model.parts.back().color.r < 0.7f ? "#C25A40" : "#F0695A";
  for (float side : {-1.f, 1.f})
    for (auto [radius, soft] : {Vector2{0.23f, 0.34f}, {0.1f, 0.26f}})
      model.Draw(color, Scaled(Circle({side * 0.42f, 0.01f}, radius), {1, 0.8f, 1}), soft);
}

void Bust::AddFreckles(const char* color) {
  for (float side : {-1.f, 1.f})
    for (Vector2 at : {Vector2{0.3f, 0.06f}, {0.4f, 0.1f}, {0.38f, -0.01f}, {0.48f, 0.04f}, {0.2f, 0.03f}})
      model.Draw(color, Circle({side * at.x, at.y}, 0.022f), 0.012f);
}

// Beside the mouth, and where eyes laugh.
void Bust::AddWrinkles(const char* color) {
  for (float side : {-1.f, 1.f}) {
    model.Draw(color, Stroke({{side * 0.27f, 0}, {side * 0.33f, -0.05f}, {side * 0.345f, -0.13f}}, 0.014f),
               0.03f);
    // Two short lines fan out from each eye: they start 0.07 apart and end 0.154 apart.
    for (float up : {-0.035f, 0.035f})
      model.Draw(color, Stroke({{side * 0.47f, 0.22f + up}, {side * 0.55f, 0.22f + 2.2f * up}}, 0.01f),
                 0.035f);
  }
}

void Bust::Show(const Face& face) {
  // Eyes and mouth first, then brows in the colour of the Bust's own hair.
  Show(face.eyes, face.mouth, face.aside);
  ShowBrows(face, hair);
}

void Bust::Show(Eyes eyes, Mouth mouth, float aside) {
  // A wink closes the eye at positive x.
  auto IsSmiling = [&](float side) { return eyes == Eyes::Smiling || (eyes == Eyes::Wink && side > 0); };
  for (float side : {-1.f, 1.f}) {
    // Closed and smiling eyes are strokes on the skin, the one sagging and the other arched. They
    // and the mouth are done before AddEye adds parts to the model.
    const float at = side * (0.26f + shape.apart);
    if (IsSmiling(side)) model.Draw(kInk, Stroke(Bow({at, 0.2f}, 0.11f, 0.1f, 0, 12), 0.03f));
    if (eyes == Eyes::Closed) model.Draw(kInk, Stroke(Bow({at, 0.25f}, 0.11f, -0.07f, 0, 12), 0.03f));
  }
  Draw(mouth, aside);
  for (float side : {-1.f, 1.f})
    if (!IsSmiling(side) && eyes != Eyes::Closed)
      AddEye(side, eyes, mouth == Mouth::Grin || mouth == Mouth::Laugh);
}

// White, with an iris that is darkest at its edge and below the lid, and bright where light leaves it.
void Bust::AddEye(float side, Eyes eyes, bool isGlad) {
  // "lids" acts here alone, so wide and narrow eyes ignore it. For the lower lid gladness comes
  // before width: a wide eye over a laughing mouth gets 0.105, not 0.17.
  const float up = eyes == Eyes::Wide     ? 0.19f
                   : eyes == Eyes::Narrow ? 0.08f
                                          : 0.155f - shape.lids,
              down = isGlad               ? 0.105f
                     : eyes == Eyes::Wide ? 0.17f
                                          : 0.14f;
  const float size = shape.eyes, slant = shape.slant;
  // The pupil moves up a little when the lower lid does. The gaze is not scaled with the eye.
  const Vector2 at = EyeAt(side), pupil = at + gaze + Vector2{0.01f, isGlad ? 0.025f : 0.01f} * size;
  std::vector<Vector2> lashes = Lid(at, side, up, size, slant), lower = Lid(at, side, -down, size, slant),
                       edge = lashes;
  // The lower lid goes back to the nose without its two ends, which are the same points as the
  // upper lid's. 13 and 11 points make a closed outline.
  edge.insert(edge.end(), lower.rbegin() + 1, lower.rend() - 1);
  // The white is 0.008 larger than the ball in the head, so that it lies just over the skin, and
  // the outline leaves only what is between the lids.
  model.Add("#FFFAF2", Eye, Meet(Ball({at, depth}, kEyeSize * size + 0.008f), Outline(edge), 0.012f));
  const Color own = Color::Parse(iris).value();
  // Paints on the part added last, which is the white. Later paints cover earlier ones, hence the
  // order below: dark rim, iris, light, pupil, shadow, gleams.
  auto Draw = [&](const Color& color, Solid figure, float soft) {
    model.parts.back().paints.push_back({std::move(figure), color, soft});
  };
  auto Round = [&](Vector2 aside, float radius) { return Circle(pupil + aside * size, radius * size); };
  auto DrawIris = [&](float light, Solid figure, float soft) {
    // Stops at 1, since 1.55 times a bright channel would exceed it.
    auto Lit = [=](float value) { return std::min(value * light, 1.f); };
    Draw({Lit(own.r), Lit(own.g), Lit(own.b), 1}, std::move(figure), soft);
  };
  DrawIris(0.3f, Round({}, 0.148f), 0.012f);
  DrawIris(1, Round({0, -0.008f}, 0.134f), 0.035f);
  // Two circles overlap in the lower half of the iris, which leaves the bright patch there.
  DrawIris(1.55f, Meet(Round({}, 0.122f), Round({0, -0.12f}, 0.106f)), 0.06f);
  Draw(Color::Parse("#1C1212").value(), Round({}, 0.084f), 0.015f);
  // All but the eye's outline moved down by 0.05: within the white that is a band along the upper
  // lid, its shadow.
  Draw(Color::Parse("#4A2E30").value(), Cut(Circle(at, 0.4f), Moved(Outline(edge), {0, -0.05f, 0})), 0.08f);
  Draw(Color::White(), Round({-0.05f, 0.058f}, 0.054f), 0.01f);
  Draw(Color::White(), Round({0.056f, -0.054f}, 0.025f), 0.01f);
  if (woman) {
    // The last two points give way to a flick that rises beyond the outer corner. "edge" was
    // copied earlier, so the white keeps its shape.
    lashes.resize(lashes.size() - 2);
    lashes.push_back(at + Vector2{side * 0.165f, 0.088f + slant} * size);
    lashes.push_back(at + Vector2{side * 0.215f, 0.115f + slant} * size);
  }
  Raise(kInk, lashes, 0.01f, woman ? 0.024f : 0.018f);
}

void Bust::ShowBrows(const Face& face, const char* color) {
  // Half the width also takes the sign of the side, so that both brows start at the nose, where
  // they are thickest, and thin out from there.
  for (float side : {-1.f, 1.f})
    Raise(color,
          Bow({side * (0.27f + shape.apart), 0.5f + face.brow + (side < 0 ? face.raised : 0)}, side * 0.135f,
              0.05f, face.tilt - 0.01f),
          shape.brows * (woman ? 0.032f : 0.046f), shape.brows * (woman ? 0.012f : 0.02f));
}

// A string of rods along the face, joined into one part. The line needs at least two points. The
// thickness changes evenly from point to point: from 0.01 to 0.024 over 13 points, the seventh has
// 0.017.
void Bust::Raise(const char* color, const std::vector<Vector2>& line, float half, float halfAtEnd) {
  Solid string;
  const float count = float(line.size() - 1);
  for (size_t i = 1; i < line.size(); ++i) {
    auto Half = [&](size_t at) { return half + (halfAtEnd - half) * float(at) / count; };
    // The rods' axes lie on the surface, so about half of each is sunk into the face and leaves no
    // gap.
    const Solid piece = Rod(OnFace(line[i - 1]), OnFace(line[i]), Half(i - 1), Half(i));
    string = string ? Join(string, piece) : piece;
  }
  model.Add(color, Matte, string);
}

Vector3 Bust::OnFace(Vector2 at) const {
  return On(head, at);
}

Vector2 Bust::EyeAt(float side) const {
  return {side * (kEye.x + shape.apart), kEye.y};
}

// Depends on the legs, the belly and the shrug as they are now, so set those first.
Vector3 Bust::OnChest(Vector2 at) const {
  return On(Torso(), at);
}

// "line" is the height at which the cap ends over the face, "down" the one everywhere else. The
// box before the face leans a little, and the layer is sunk wherever either box is.
Solid Bust::Cap(float line, float down, float thick) const {
  const Solid face =
      Turned(Box({0, line - 0.85f, 0.75f}, {1.2f, 0.85f, 0.72f}, 0.25f), {-9, 0, 0}, {0, line, 0.6f});
  return Layer(Join(face, Box({0, down - 1, 0}, {2, 1, 2}, 0), 0.1f), thick);
}

Solid Bust::Layer(const Solid& end, float thick) const {
  return Thinned(head, end, thick);
}

Solid Bust::Torso() const {
  // Turns the whole torso about a point at the neck, so that one shoulder rises and the other
  // falls.
  if (shrug != 0) return Turned(Upright(), {0, 0, shrug}, {0, -0.6f, 0});
  return Upright();
}

Solid Bust::Upright() const {
  if (hasLegs) {
    // A larger belly draws the shoulders together and widens the waist: at 1, "half" goes from
    // 0.32 to 0.18 and a man's waist from 0.6 to 0.68.
    const float half = 0.32f - 0.14f * belly, waist = (woman ? 0.56f : 0.6f) + 0.08f * belly;
    const Solid shoulders = Rod({-half, -0.84f, -0.02f}, {half, -0.84f, -0.02f}, 0.23f),
                body = Join(
                    shoulders,
                    Egg({0, -1.42f - 0.06f * belly, 0.08f * belly}, {waist, 0.78f, 0.5f + 0.12f * belly}),
                    0.3f);
    // Cuts flat at y -1.9; the egg would reach to -2.2 or lower.
    return Cut(body, Box({0, -2.9f, 0}, {2, 1, 2}, 0), 0.08f);
  }
  float wide = woman ? 0.5f : 0.62f;
  Solid body = Join(Rod({-wide, -0.95f, -0.06f}, {wide, -0.95f, -0.06f}, 0.32f),
                    Egg({0, -1.1f, 0}, {0.66f, 0.66f, 0.46f}), 0.18f);
  // Hollows the top of the torso around the neck.
  return Cut(body, Egg({0, -0.42f, 0.06f}, {0.3f, 0.2f, 0.4f}), 0.04f);
}

Solid Bust::Collar(float thick) const {
  // A ring that tapers upwards, tilted with the neck. It is joined to the torso first, so that the
  // collar passes from chest to neck without a step.
  const Solid band = Moved(
                  Turned(
                      Lathe(Outline({{0.2f, -0.2f}, {0.42f, -0.2f}, {0.32f, 0.06f}, {0.27f, 0.06f}}, 0.02f)),
                      {10, 0, 0}),
                  {0, -0.56f, 0.01f}),
              inFront = Box({0, 0, 1}, {2, 3, 1}, 0), behind = Box({0, 0.37f, -1}, {0.44f, 1, 1}, 0),
              wings = Mirrored(Outline(
                  {{0.025f, -0.66f}, {0.13f, -0.42f}, {0.5f, -0.3f}, {0.37f, -0.64f}, {0.2f, -0.8f}}, 0.03f));
  // Grows torso and ring outwards, then keeps just the two wings in front and a band behind.
  return Meet(Grown(Join(Torso(), band, 0.1f), 0.75f * thick), Join(Meet(wings, inFront), behind, 0.03f),
              0.03f);
}

void Bust::Dress(const char* clothes) {
  // Nothing of it shows between collar and neck.
  model.Add(clothes, Matte, Cut(Torso(), Egg({0, -0.5f, 0.02f}, {0.33f, 0.15f, 0.33f}), 0.03f));
  model.Add("#FFF8EC", Matte, Collar());
}

void Bust::Draw(Mouth mouth, float aside) {
  // Wraps a figure so that it is stretched sideways and sheared: with "aside" at 0.06, a point at
  // x 0.2 is 0.012 higher and one at -0.2 as much lower. The inner function copies what it uses,
  // because the paint outlives this call.
  auto Paint = [&, wide = shape.mouth](const char* color, const Solid& figure, float soft) {
    model.Draw(
        color,
        [=](const Vector3& p) {
          return figure({p.x / wide, p.y - aside * p.x, p.z});
        },
        soft);
  };
  auto Line = [&](const std::vector<Vector2>& points) {
    // The soft lip lies slightly lower than the dark line, which is painted over it.
    Paint(kLips, Moved(Stroke(points, 0.045f), {0, -0.025f, 0}), 0.045f);
    Paint("#6E2A26", Stroke(points, 0.018f), 0.012f);
  };
  // Cheeks fold where a smile ends.
  auto Dimples = [&](Vector2 end) {
    for (float side : {-1.f, 1.f})
      Paint(kLips,
            Stroke({{side * (end.x - 0.01f), end.y + 0.045f},
                    {side * (end.x + 0.025f), end.y},
                    {side * (end.x + 0.012f), end.y - 0.045f}},
                   0.012f),
            0.02f);
  };
  // Closed mouths, the tongue and the round one return from here. The others share the open shape
  // below.
  switch (mouth) {
    case Mouth::Smile:
      Line(Bow({0, -0.11f}, 0.19f, -0.08f, 0, 12));
      return Dimples({0.19f, -0.1f});
    case Mouth::Smirk:
      Line(Bow({0.05f, -0.1f}, 0.18f, -0.06f, 0.055f, 12));
      return Paint(kLips, Stroke({{0.235f, 0.01f}, {0.275f, -0.04f}, {0.265f, -0.09f}}, 0.014f), 0.02f);
    case Mouth::Shy:
      Line(Bow({0.02f, -0.11f}, 0.145f, -0.07f, 0.015f, 12));
      return Dimples({0.16f, -0.1f});
    case Mouth::Tongue: {
      // A radius of 9 in depth makes the egg nearly a column, so the curve of the face does not
      // change its outline. The tongue is painted before the line of the mouth, which crosses its
      // upper end.
      const Solid tip =
          Meet(Egg({0.07f, -0.2f, 0}, {0.075f, 0.12f, 9}), Field({0, -0.5f}, {1, 0.325f}), 0.01f);
      Paint("#A8423E", Grown(tip, 0.014f), 0.012f);
      Paint("#F4857E", tip, 0.02f);
      Paint("#D9625E", Stroke({{0.07f, -0.19f}, {0.07f, -0.25f}}, 0.008f), 0.016f);
      Line(Bow({0.01f, -0.09f}, 0.2f, -0.09f, 0, 12));
      return Dimples({0.2f, -0.08f});
    }
    case Mouth::Flat:
      return Line({{-0.12f, -0.12f}, {0.12f, -0.12f}});
    case Mouth::Sad:
      return Line(Bow({0, -0.17f}, 0.13f, 0.07f, 0, 12));
    case Mouth::Wavy: {
      std::vector<Vector2> wave;
      // 33 points from x -0.144 to 0.144, with nearly three waves between them.
      for (int i = -16; i <= 16; ++i)
        wave.push_back({float(i) * 0.009f, -0.14f + 0.018f * std::sin(float(i) * 0.55f)});
      return Line(wave);
    }
    case Mouth::Round: {
      const Solid open = Scaled(Circle({0, -0.15f}, 0.085f), {1, 1.25f, 1});
      Paint(kLips, Grown(open, 0.035f), 0.04f);
      Paint("#4E1718", open, 0.012f);
      return Paint("#E8706A", Meet(open, Circle({0, -0.3f}, 0.12f)), 0.04f);
    }
    default:
      break;
  }
  // Open, from one raised corner to the other.
  const auto [half, deep] = mouth == Mouth::Laugh   ? Vector2{0.23f, 0.23f}
                            : mouth == Mouth::Beam  ? Vector2{0.225f, 0.135f}
                            : mouth == Mouth::Cheer ? Vector2{0.165f, 0.19f}
                            : mouth == Mouth::Rosy  ? Vector2{0.195f, 0.135f}
                            : mouth == Mouth::Teeth ? Vector2{0.225f, 0.155f}
                                                    : Vector2{0.21f, 0.16f};
  constexpr float top = -0.065f;
  // Runs from the right corner to the left one and sags 0.05 in the middle.
  std::vector<Vector2> edge, lip = Bow({0, top}, -half, -0.05f);
  for (int i = 0; i <= 14; ++i) {
    // 14 times 0.2244 is pi, so the lower edge goes from the left corner down to "deep" and up to
    // the right one. There the upper lip takes over and closes the outline.
    const float angle = float(i) * 0.2244f;
    edge.push_back({-half * std::cos(angle), top - deep * std::sin(angle)});
  }
  edge.insert(edge.end(), lip.begin(), lip.end());
  const Solid open = Outline(edge, 0.02f);
  if (mouth == Mouth::Rosy)
    Paint("#D9605A", Join(Grown(open, 0.03f), Moved(open, {0, -0.03f, 0}), 0.04f), 0.022f);
  else
    Paint(kLips, Grown(open, 0.026f), 0.03f);
  Paint("#5A1A1C", open, 0.012f);
  // Clenched teeth fill the opening, with a line between the rows, so there is no tongue to paint.
  if (mouth == Mouth::Teeth) {
    Paint("#FFFCF4", Grown(open, -0.014f), 0.015f);
    Paint("#C9A9A0", Meet(Stroke(Bow({0, top - 0.085f}, 0.24f, -0.045f, 0, 10), 0.006f), Grown(open, -0.02f)),
          0.012f);
    return Dimples({half + 0.02f, top + 0.01f});
  }
  // The tongue's top is 0.07 above the lowest point of the mouth, however deep that is.
  Paint("#F07C76", Meet(open, Circle({0, top - 0.07f - deep}, 0.14f)), 0.03f);
  // A laugh is deep enough for the full 0.11, which ends the teeth at -0.175; a beam gets 0.76 of
  // its 0.135 and ends them at about -0.168.
  const float low = top - std::min(0.11f, 0.76f * deep);  // where the teeth end
  const Solid teeth = Meet(Grown(open, -0.008f), Circle({0, low + 0.375f}, 0.375f));
  // The grey is painted first and the white a little higher over it, so that a thin shadow stays
  // along the lower edge.
  Paint("#C9A9A0", teeth, 0.01f);
  Paint("#FFFCF4", Moved(teeth, {0, 0.012f, 0}), 0.015f);
  Dimples({half + 0.02f, top + 0.01f});
}

}  // namespace content::people
