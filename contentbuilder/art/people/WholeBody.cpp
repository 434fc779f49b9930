/*
 * Builds a standing body out of solids, which are functions that answer how far a point is from a
 * surface and can be joined, cut and bent. DressBody, AddLegs and AddArm append finished parts to
 * the model of a Bust, while the hands come back as bare solids for the caller to colour and add.
 * Left or right is read from the sign of x at the ankle, elbow or wrist, so a limb has to be posed
 * on its own side. Arms and legs may be added before or after DressBody, which reshapes only the
 * parts it has added itself.
 */
#include "contentbuilder/art/people/WholeBody.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/people/Hands.h"

namespace content::people {
namespace {

// TownspeopleParts.h declares another kLinen with a different colour in the enclosing namespace.
// Including it here would make the name ambiguous in the functions below.
constexpr auto kLinen = "#FFF8EC";

// The steps must run from high to low; beyond either end the nearest value holds. Between two
// steps the change eases in and out: halfway from 1.38 at -0.86 to 0.95 at -1.4 it gives 1.165.
float Blend(const std::array<Vector2, 5>& steps, float at) {  // height, value; from above
  if (at >= steps.front().x) return steps.front().y;
  for (size_t i = 1; i < steps.size(); ++i)
    if (at >= steps[i].x) {
      const float share = (steps[i - 1].x - at) / (steps[i - 1].x - steps[i].x);
      return engine::Lerp(steps[i - 1].y, steps[i].y, share * share * (3 - 2 * share));
    }
  return steps.back().y;
}

// The torso of a figure is round like an egg. This one has shoulders and a waist.
Solid Shaped(const Solid& solid, bool woman) {
  // Both tables begin and end at 1, so the neck and the lower edge keep their width, while
  // shoulders widen and the waist narrows between them.
  const std::array<Vector2, 5> wide =
      woman ? std::array<Vector2, 5>{{{-0.6f, 1}, {-0.86f, 1.24f}, {-1.4f, 0.82f}, {-1.8f, 0.98f}, {-2, 1}}}
            : std::array<Vector2, 5>{{{-0.6f, 1}, {-0.86f, 1.38f}, {-1.4f, 0.95f}, {-1.8f, 0.98f}, {-2, 1}}};
  return Bent(
      solid,
      [=](const Vector3& p) {
        // The mapping goes backward, from a point of the result to one of the unshaped solid,
        // hence the divisions: dividing x by 1.38 makes the shoulders wider. Depth shrinks to 0.9
        // from height -0.85 downward, which flattens the chest.
        const float deep = 1 - 0.4f * std::clamp(-0.6f - p.y, 0.f, 0.25f);
        return Vector3{p.x / Blend(wide, p.y), p.y, p.z / deep};
      },
      0.72f);
}

// Heel, toe and instep flow together, then a box whose top is 0.05 above the sole cuts them flat
// below.
Solid ShoeOn(const Vector3& sole) {
  return Cut(Join(Join(Egg(sole + Vector3{0, 0.12f, -0.04f}, {0.19f, 0.24f, 0.2f}),
                       Egg(sole + Vector3{0, 0.09f, 0.26f}, {0.21f, 0.16f, 0.25f}), 0.12f),
                  Rod(sole + Vector3{0, 0.24f, 0.02f}, sole + Vector3{0, 0.12f, 0.2f}, 0.14f), 0.08f),
             Box(sole - Vector3{0, 0.95f, 0}, {2, 1, 2}, 0));
}

void AddShoe(Model& m, const Leg& leg, const char* color) {
  // Any heel of 0 or more means a lifted foot, even a level one; the default of -1 means standing.
  const bool isUp = leg.heel >= 0;
  // A standing shoe is set on the ground whatever the height of its ankle, while a lifted one
  // hangs 0.32 below it.
  const Vector3 sole{leg.ankle.x, isUp ? leg.ankle.y - 0.32f : kSoles, leg.ankle.z};
  const float out = std::copysign(1.f, leg.ankle.x) * leg.out;
  // Every piece of the shoe must pass through here, or laces and sole would come apart from it.
  // The toe is turned outward about the sole first, and only then is the foot tipped about the
  // ankle.
  auto Set = [&](Solid solid) {
    solid = Turned(std::move(solid), {0, out, 0}, sole);
    return isUp ? Turned(std::move(solid), {leg.heel, 0, 0}, leg.ankle) : solid;
  };
  const Solid shoe = ShoeOn(sole);
  m.Add(color, Enamel, Set(shoe));
  // The rubber sole is the shoe grown by 0.035 inside a slab from -0.01 to 0.1, so it stands out
  // all round; the cap over the toe stands out by 0.016.
  m.Add(kLinen, Enamel,
        Set(Join(Meet(Grown(shoe, 0.035f), Box(sole + Vector3{0, 0.045f, 0}, {2, 0.055f, 2}, 0), 0.02f),
                 Meet(Grown(shoe, 0.016f), Egg(sole + Vector3{0, 0, 0.5f}, {0.3f, 0.16f, 0.18f}), 0.02f),
                 0.01f)));
  // The second lace is higher and farther back than the first, as the instep rises.
  for (float up : {0.f, 0.085f})
    m.Add(kLinen, Matte,
          Set(Rod(sole + Vector3{-0.09f, 0.235f + 0.7f * up, 0.27f - up},
                  sole + Vector3{0.09f, 0.235f + 0.7f * up, 0.27f - up}, 0.027f)));
}

}  // namespace

void DressBody(Bust& b, Clothes wear, const char* color) {
  const size_t first = b.model.parts.size();
  // Legs and belly are set before wear is called, so that the garment is built with them.
  b.hasLegs = true;
  b.belly = b.woman ? 0 : -0.1f;
  wear(b, color);
  for (size_t i = first; i < b.model.parts.size(); ++i) {
    Model::Part& part = b.model.parts[i];
    // Knitting comes before shaping, so that the stitches bend with the body. The garment is
    // recognised by its function, so a wrapper around Jumper would not be knitted.
    if (wear == Jumper || wear == RollNeck) part.solid = Knitted(part.solid);
    part.solid = Shaped(part.solid, b.woman);
    for (Model::Paint& paint : part.paints) paint.figure = Shaped(paint.figure, b.woman);
  }
}

void AddLegs(Bust& b, const Below& below, const PairOfLegs& legs) {
  // The seat, to which both legs are joined, so that trousers become one solid without seams. With
  // a skirt it is not used.
  Solid trousers = Egg({0, -1.86f, 0}, {0.5f, 0.3f, 0.4f});
  for (const Leg& leg : legs) {
    const float side = std::copysign(1.f, leg.ankle.x);
    const Vector3 hip{side * 0.22f, -1.95f, 0};
    const Solid whole = Join(Rod(hip, leg.knee, 0.25f, 0.2f), Rod(leg.knee, leg.ankle, 0.2f, 0.18f), 0.08f);
    if (!below.isSkirt) {
      trousers = Join(trousers, whole, 0.07f);
      b.model.Add(below.cloth, Matte,
                  Moved(Lathe(Field({0.13f, 0}, {0.1f, 0.075f}, 0.05f)), leg.ankle + Vector3{0, -0.02f, 0}));
      Color& hem = b.model.parts.back().color;
      hem = engine::Lerp(hem, Color::White(), 0.22f);
    } else {
      b.model.Add(kLinen, Matte,
                  Join(Rod(hip, leg.knee, 0.17f, 0.15f), Rod(leg.knee, leg.ankle, 0.15f, 0.125f), 0.06f));
    }
    AddShoe(b.model, leg, below.shoes);
  }
  if (!below.isSkirt) return b.model.Add(below.cloth, Matte, trousers);
  constexpr float waist = -1.52f, hem = -2.5f;
  const Solid bell = Lathe(Outline({{0, waist}, {0.5f, waist}, {0.78f, hem}, {0, hem}}, 0.05f));
  const Solid skirt = [=](const Vector3& p) {
    // Folds grow from nothing at the waist to 0.045 at the hem. Their number has to be whole: the
    // angle jumps by a full turn behind the body, where the wave must meet itself.
    const float down = std::clamp((waist - p.y) / (waist - hem), 0.f, 1.f);
    return 0.8f * (bell(p) - 0.045f * down * std::cos(9 * std::atan2(p.x, p.z)));
  };
  b.model.Add(below.cloth, Matte, skirt);
  b.model.Add(kLinen, Matte, Meet(Grown(skirt, 0.03f), Field({0, hem + 0.13f}, {2, 0.05f}), 0.02f));
}

// The sign of the elbow's x decides from which shoulder the sleeve starts.
void AddArm(Bust& b, const char* cloth, const char* cuff, const Arm& arm) {
  const float side = std::copysign(1.f, arm.elbow.x);
  AddSleeve(b, cloth, cuff, {side * 0.54f, -0.93f, 0}, arm.elbow, arm.wrist);
}

Solid Grip(const Vector3& at, const Vector3& upwards, const Arm& arm, float radius, float size) {
  // What is left of the forearm's direction once its share along the held thing is taken away. The
  // forearm must not run parallel to that thing, or nothing is left to give a direction.
  const Vector3 up = upwards.Normalized(), forearm = (arm.wrist - arm.elbow).Normalized(),
                across = (forearm - up * forearm.Dot(up)).Normalized();
  Vector3 front = up.Cross(across);
  // The cross product points forward for one hand and backward for the other; the fingers must
  // close on the viewer's side in both cases.
  if (front.z < 0) front = front * -1;
  const Vector3 palm = at - across * (radius + 0.1f * size) - front * (0.02f * size);
  Solid hand = Join(Rod(palm - up * (0.12f * size), palm + up * (0.12f * size), 0.125f * size),
                    Rod(arm.wrist, palm, 0.11f * size), 0.08f * size);
  for (int finger = 0; finger < 4; ++finger) {
    // Fingers go from top to bottom, from 0.177 above the middle to 0.177 below it. The last is
    // the little finger, thinner and shorter. Size scales the hand alone, while radius belongs to
    // the thing it holds.
    const Vector3 here = at + up * (0.118f * size * (1.5f - float(finger)));
    const float thick = (finger == 3 ? 0.058f : 0.066f) * size, reach = finger == 3 ? 0.7f : 1.f;
    const Vector3 knuckle = here - across * (radius + 0.05f * size) + front * (radius * 0.5f + 0.06f * size),
                  middle = here + front * (radius + 0.05f * size) + across * (0.25f * radius * reach),
                  tip = here + across * ((radius + 0.035f * size) * reach) + front * (radius * 0.35f);
    hand = Join(
        hand, Join(Rod(knuckle, middle, thick, thick), Rod(middle, tip, thick, 0.85f * thick), 0.02f * size),
        0.022f * size);
  }
  // The thumb closes above the fingers, bending at 0.3 where the topmost finger lies at 0.177.
  const Vector3 root = palm + up * (0.17f * size) + front * (0.05f * size),
                bend = at + up * (0.3f * size) + front * (radius + 0.03f * size) - across * (0.4f * radius),
                end = at + up * (0.25f * size) + front * (radius + 0.06f * size) + across * (0.5f * radius);
  return Join(hand,
              Join(Rod(root, bend, 0.08f * size, 0.072f * size), Rod(bend, end, 0.072f * size, 0.062f * size),
                   0.02f * size),
              0.03f * size);
}

Solid Cradle(const Vector3& foot, float radius, const Arm& arm) {
  const float side = std::copysign(1.f, arm.wrist.x);
  const Vector3 palm = foot + Vector3{side * 0.06f, -0.1f, 0.02f};
  Solid hand = Join(Rod(arm.wrist, palm + Vector3{side * 0.12f, 0, 0}, 0.11f),
                    Egg(palm, {radius + 0.02f, 0.1f, radius}), 0.06f);
  for (int finger = 0; finger < 4; ++finger) {
    // Finds the rim of the round foot at each finger. The outermost finger is 0.2006 from the
    // middle, so a smaller radius would put the root of a negative number here.
    const float x = 0.118f * (float(finger) - 1.7f) * side, deep = std::sqrt(radius * radius - x * x);
    const Vector3 edge = foot + Vector3{x, -0.06f, deep + 0.035f};
    hand = Join(hand,
                Join(Rod(palm + Vector3{0.6f * x, -0.02f, 0.1f}, edge, 0.066f),
                     Rod(edge, edge + Vector3{0, 0.13f, 0.012f}, 0.064f, 0.055f), 0.02f),
                0.022f);
  }
  const Vector3 thumb = foot + Vector3{side * (radius + 0.04f), -0.06f, 0.06f};
  return Join(hand, Rod(thumb, thumb + Vector3{-side * 0.02f, 0.2f, 0.05f}, 0.078f, 0.062f), 0.04f);
}

// Fingers lie on the belly, and the thumb points back.
Solid OnHip(const Arm& arm) {
  const float side = std::copysign(1.f, arm.wrist.x);
  const Vector3 palm = arm.wrist + Vector3{-side * 0.1f, -0.06f, 0.05f};
  Solid hand = Join(Rod(arm.wrist, palm, 0.11f, 0.12f), Egg(palm, {0.14f, 0.15f, 0.1f}), 0.06f);
  for (int finger = 0; finger < 4; ++finger) {
    // Lower fingers also point farther down: the first sinks by about 0.014 along its length and
    // the last by 0.097, so they spread like a fan.
    const float low = 0.11f * (float(finger) - 1.3f);
    const Vector3 from = palm + Vector3{-side * 0.05f, -low, 0.05f};
    hand = Join(hand, Rod(from, from + Vector3{-side * 0.2f, -0.05f - 0.25f * low, 0.07f}, 0.062f, 0.055f),
                0.02f);
  }
  return hand;
}

Solid Greeting(const Arm& arm) {
  const Vector3 along = (arm.wrist - arm.elbow).Normalized();
  // The forearm's angle from upright in degrees, seen from the front; how far it points forward
  // does not count.
  const float side = std::copysign(1.f, arm.wrist.x), lean = -std::atan2(along.x, along.y) * 57.3f;
  Solid hand = Join(Waving(), Rod({0, 0.1f, 0}, {0, -0.1f, 0}, 0.17f), 0.08f);
  // Mirrors the hand for the other side. It is captured by copy, as the new solid replaces the
  // very variable it is made from.
  if (side < 0) hand = [hand](const Vector3& p) { return hand({-p.x, p.y, p.z}); };
  // Scaling and turning happen around 0, where the hand is modelled, so moving it to the wrist has
  // to come last.
  return Moved(Turned(Scaled(std::move(hand), Vector3::One() * 0.7f), {0, 0, lean}),
               arm.wrist + along * 0.06f);
}

}  // namespace content::people
