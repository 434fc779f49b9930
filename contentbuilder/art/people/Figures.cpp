/*
 * Builds standing figures in pieces: the body with its legs, a head or its hair, a sleeve and a
 * hand. The body is dressed by the same functions as a bust, then shortened, and gets a skirt or
 * trousers, a belt and shoes. Pieces are modelled in the bust's units, and Standing comes after
 * sculpting to turn them into metres with the soles on the ground. Arms have their shoulder at the
 * origin, so OnShoulder takes the lift of Standing back.
 */
#include "contentbuilder/art/people/Figures.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/people/Hands.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::people {
namespace {

constexpr auto kLinen = "#FFF1DA", kTeal = "#1FB0A2", kCoral = "#FF6F5E", kNavy = "#3D5A86",
               kLeather = "#B4713F", kHem = "#8FB2DA", kDenim = "#4A74A8";

// A large head on a sturdy body. The bust's own torso is a little longer.
constexpr float kSize = 0.52f;  // metres a unit
constexpr float kNeck = -0.5f, kTorso = 0.82f, kSole = -2.33f;

Solid OnHips(const Solid& torso) {
  const Vector3 neck{0, kNeck, 0};
  // The neck stays where it is and heights shrink towards it: y = -1.86 becomes -0.5 - 0.82 *
  // 1.36, about -1.62. What was measured on the long torso has to go through here too.
  return Moved(Scaled(Moved(torso, -neck), {1, kTorso, 1}), neck);
}

// The sun is strong and golden where they stand, and would bleach them.
Shape Standing(const Shape& part) {
  // The soles are 2.33 * 0.52, about 1.21 metres, below the origin, and are lifted to 0.
  Shape figure = part.Moved({0, -kSole * kSize, 0}, 0, kSize);
  for (Part& piece : figure.parts)
    for (Vertex& corner : piece.corners) corner.color = corner.color * Color{0.92f, 0.94f, 0.95f, 1};
  return figure;
}

// Hair goes on below the skin, where it would show on a head of another shape.
void DropWithin(Shape& hair, const Solid& head) {
  // The x of a shape runs against that of the solids, so its sign is turned before asking the
  // head. The head is in the bust's units, hence this comes before Standing.
  TakeFacesWithin(hair, [&](const Vertex& v) {
    return head({-v.position.x, v.position.y, v.position.z}) < 0;
  });
}

// ---- Below the waist

void AddLeg(Bust& b, const char* cloth, const char* shoes, bool hasTrousers, float side) {
  const bool rests = side > 0;
  // The resting foot is further out and in front, and its knee is pushed forward by 0.12, so that
  // leg bends while the other stays almost straight.
  const Vector3 hip{side * 0.25f, -1.55f, 0}, foot{rests ? 0.43f : -0.22f, kSole + 0.22f, rests ? 0.14f : 0},
      knee = (hip + foot) / 2 + Vector3{0, 0.02f, rests ? 0.12f : 0};
  auto OnFoot = [&](const Solid& solid) { return Turned(solid, {0, rests ? 34.f : -10.f, 0}, foot); };
  // The box cuts the shoe flat 0.05 above kSole, which leaves room for the sole grown around it.
  const Solid shoe = Cut(Join(Egg(foot + Vector3{0, -0.06f, 0.2f}, {0.26f, 0.2f, 0.32f}),
                              Egg(foot + Vector3{0, -0.01f, -0.05f}, {0.22f, 0.24f, 0.24f}), 0.1f),
                         Box({0, kSole - 0.95f, 0}, {2, 1, 2}, 0));
  const float wide = hasTrousers ? 0.23f : 0.17f;
  // Both halves of the leg are equally wide at the knee, 0.24 with trousers, so there is no step
  // between them.
  b.model.Add(cloth, Matte,
              Join(Rod(hip, knee, 0.25f, (wide + 0.25f) / 2),
                   Rod(knee, foot + Vector3{0, 0.08f, 0}, (wide + 0.25f) / 2, wide), 0.06f));
  b.model.Add(shoes, Enamel, OnFoot(shoe));
  b.model.Add(kLinen, Matte,
              OnFoot(Meet(Grown(shoe, 0.04f), Box({0, kSole + 0.05f, 0}, {2, 0.055f, 2}, 0.03f), 0.02f)));
  if (!hasTrousers) return;
  b.model.Add(kHem, Matte,
              Moved(Lathe(Field({0.17f, 0}, {0.1f, 0.07f}, 0.06f)), foot + Vector3{0, 0.13f, 0}));
  // Two laces, the second 0.05 higher and 0.1 further back, up the slope of the shoe.
  for (float up : {0.f, 0.1f})
    b.model.Add(kLinen, Matte,
                OnFoot(Rod(foot + Vector3{-0.09f, 0.11f + up / 2, 0.3f - up},
                           foot + Vector3{0.09f, 0.11f + up / 2, 0.3f - up}, 0.032f)));
}

// One leg carries the figure, the other rests a little further out.
void AddLegs(Bust& b, const char* cloth, const char* shoes, bool hasTrousers) {
  for (float side : {-1.f, 1.f}) AddLeg(b, cloth, shoes, hasTrousers, side);
}

// Widens from the waist down to its hem, in a few thick folds.
Solid Bell(float waist, const Vector2& hem) {
  const Solid bell = Lathe(Outline({{0, waist}, {0.62f, waist}, hem, {0, hem.y}}, 0.05f));
  return [=](const Vector3& p) {
    const float down = std::clamp((waist - p.y) / (waist - hem.y), 0.f, 1.f);
    // The folds grow from nothing at the waist to 0.05 at the hem. Their number must be whole, or
    // they would not meet at the back, where the angle jumps from one end of its range to the
    // other.
    return 0.85f * (bell(p) - 0.05f * down * std::cos(9 * std::atan2(p.x, p.z)));
  };
}

// A hem in ribs, and the pocket of a hoodie.
void AddKnitting(Bust& b, Clothes wear, const char* color) {
  if (wear != Jumper && wear != RollNeck && wear != Hoodie) return;
  auto Add = [&](const Solid& figure) {
    b.model.Add(color, Matte, Meet(Grown(b.Torso(), 0.045f), figure, 0.03f));
    // The part just added is darkened to 86 percent, so that ribs and pocket stand out from cloth
    // of the same colour.
    Color& cloth = b.model.parts.back().color;
    cloth = cloth * Color{0.86f, 0.86f, 0.86f, 1};
  };
  Add(Field({0, -1.86f}, {2, 0.11f}));
  if (wear == Hoodie)
    Add(Meet(Outline({{-0.3f, -1.66f}, {-0.2f, -1.3f}, {0.2f, -1.3f}, {0.3f, -1.66f}}, 0.04f),
             Box({0, 0, 1}, {2, 3, 1}, 0)));
}

void AddBelt(Bust& b, const Solid& body, const char* leather) {
  constexpr float waist = -1.21f;
  b.model.Add(leather, Matte, Meet(Grown(body, 0.05f), Field({0, waist}, {2, 0.062f}), 0.02f));
  float front = 1;
  // Walks from z = 1 towards the body, each time by the distance that is left, until it rests on
  // the belly. So the buckle fits every build.
  for (int i = 0; i < 30; ++i) front -= body({0, waist, front});
  b.model.Add("#FFCB3D", Enamel, Box({0, waist, front + 0.05f}, {0.1f, 0.09f, 0.04f}, 0.03f));
}

bool IsFormal(Clothes wear) {
  // Clothes not named here count as formal, new ones too: they bring a belt, a skirt for women and
  // a belly for men.
  return wear != Dungarees && wear != Hoodie && wear != Jumper;
}

}  // namespace

void MakeUp(Bust& b) {
  constexpr float kIris = 0.84f;
  const Color lips = Color::Parse(kLips).value(), skin = b.model.parts[0].color;
  // The head must be the first part. Its lips are found by their exact colour and brought down to
  // 40 percent of the way from skin to kLips.
  for (Model::Paint& paint : b.model.parts[0].paints)
    if (paint.color == lips)
      paint.color = {engine::Lerp(skin.r, lips.r, 0.4f), engine::Lerp(skin.g, lips.g, 0.4f),
                     engine::Lerp(skin.b, lips.b, 0.4f), 1};
  // Relies on the eye at side -1 coming before the other one in the model.
  for (float side = -1; Model::Part & part : b.model.parts) {
    if (part.finish == Matte && !b.woman) part.solid = Grown(part.solid, 0.008f);  // lids
    if (part.finish != Eye) continue;
    const Vector3 middle{b.EyeAt(side), 0};
    std::erase_if(part.paints,
                  [](const Model::Paint& paint) { return paint.soft > 0.07f; });  // below the lid
    // Shrinks what is painted on the eye about the eye's own middle, so the gaze stays. A second
    // call would shrink it again, to 0.71, so a Bust goes through here once.
    for (Model::Paint& paint : part.paints)
      paint.figure = Moved(Scaled(Moved(paint.figure, -middle), {kIris, kIris, 1}), middle);
    side = 1;
  }
}

Shape OnFigure(Bust& part, int triangles) {
  // The first part tells what the model is: skin means a head, anything else is taken for hair.
  // The model must not be empty.
  const Model::Part& first = part.model.parts[0];
  const bool isHead = first.finish == Skin,
             isCurled = first.finish == Matte && first.color == Color::Parse(part.hair).value();
  if (isHead) MakeUp(part);
  // Curls are round without the grooves in them.
  Shape shape = FineSculpture(part.model, isCurled ? 2 * triangles : triangles,
                              isCurled ? 34
                              : isHead ? 60
                                       : 48);
  if (!isHead) DropWithin(shape, part.head);
  return Standing(shape);
}

Shape DrawFigureBody(bool woman, Clothes wear, const char* color) {
  Bust b(woman, kLinen, kLinen);
  // Both have to be set before wear runs, as the clothes are cut to this torso.
  b.hasLegs = true;
  b.belly = woman ? 0 : IsFormal(wear) ? 0.5f : -0.2f;
  // Drops what the bust came with; it is needed for its torso alone.
  b.model.parts.clear();
  wear(b, color);
  AddKnitting(b, wear, color);
  for (Model::Part& part : b.model.parts) {
    // After AddKnitting, whose ribs and pocket sit on the long torso, and before belt, skirt and
    // legs, which are placed at their final heights.
    part.solid = OnHips(part.solid);
    for (Model::Paint& paint : part.paints) paint.figure = OnHips(paint.figure);
  }
  if (woman && IsFormal(wear)) {
    const char* skirt = wear == Dots ? kCoral : wear == Stripes || wear == Jacket ? kNavy : kTeal;
    const Solid bell = Bell(-1.26f, {0.82f, -1.78f});
    b.model.Add(skirt, Matte, bell);
    b.model.Add(kLinen, Matte, Meet(Grown(bell, 0.035f), Field({0, -1.69f}, {2, 0.05f}), 0.02f));
    // Fourteen beads, 0.4488 radians or a fourteenth of a turn apart. Each starts outside and
    // moves inwards until it touches the skirt, as the folds make its width differ all round.
    for (int i = 0; i < 14; ++i) {
      const Vector3 out{std::sin(0.4488f * float(i)), 0, std::cos(0.4488f * float(i))};
      Vector3 at = out * 1.1f + Vector3{0, -1.52f, 0};
      for (int step = 0; step < 30; ++step) at -= out * bell(at);
      b.model.Add(wear == Dots ? kLinen : "#FFCB3D", Matte, Ball(at, 0.062f));
    }
    // The belt reaches down to -1.272 and so covers the upper edge of the skirt at -1.26.
    AddBelt(b, OnHips(b.Torso()), kLeather);
    AddLegs(b, kLinen, wear == Dots ? kTeal : kCoral, false);
  } else {
    if (IsFormal(wear)) AddBelt(b, OnHips(b.Torso()), kLeather);
    AddLegs(b, wear == Dungarees ? kDenim : kNavy, woman ? kCoral : kLeather, true);
  }
  return Standing(FineSculpture(b.model, 3800));
}

// ---- Arms

constexpr Vector3 kElbow{0.07f, 0.42f, -0.06f}, kWrist{0, 0.84f, 0};

Shape OnShoulder(const Model& arm, int triangles) {
  return Standing(FineSculpture(arm, triangles)).Moved({0, kSole * kSize, 0});
}

Shape DrawFigureSleeve(bool woman, Clothes wear, const char* color) {
  Bust b(woman, kLinen, kLinen);
  b.model.parts.clear();
  const bool isLinen = wear == Apron;
  AddSleeve(b, isLinen ? kLinen : color, isLinen ? color : kLinen, {}, kElbow, kWrist - Vector3{0, 0.08f, 0});
  // Keeps the colour AddSleeve gave the cuff, but makes it a level band around the wrist.
  b.model.parts.back().solid = Moved(Lathe(Field({0.1f, 0}, {0.1f, 0.065f}, 0.05f)), kWrist);
  return OnShoulder(b.model, 500);
}

Shape DrawFigureHand(const char* skin) {
  Model model;
  // The rod lengthens the hand downwards, to about 0.74 on the arm, so that it ends inside the
  // sleeve and no gap shows at the cuff.
  const Solid hand = Join(Waving(), Rod({0, 0.1f, 0}, {0, -0.1f, 0}, 0.18f), 0.08f);
  model.Add(skin, Skin, Moved(Scaled(hand, Vector3::One() * 0.62f), kWrist + Vector3{0, 0.07f, 0}));
  return OnShoulder(model, 900);
}

}  // namespace content::people
