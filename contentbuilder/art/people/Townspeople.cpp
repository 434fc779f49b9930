/*
 * Builds people as light triangle shapes, from clay parts in model units to a figure in metres.
 * Parts are designed for one standard body; Fitted stretches them to a person's build around the
 * neck, and Leant bends the upper body around the hips. DrawPerson sculpts the body, sets the head
 * on its neck, and lets Standing scale it and put it on the floor or a seat. Arms and legs that
 * move are drawn apart, each with its joint at 0, and ShoulderOf and HipOf tell where that joint
 * belongs. In the model x runs the other way than in the finished shape, so signs change wherever
 * the two meet.
 */
#include "contentbuilder/art/people/Townspeople.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/people/Hands.h"
#include "contentbuilder/art/people/TownspeopleParts.h"

namespace content::people {
namespace {

constexpr float kNeck = -0.5f, kHips = -1.85f, kFeet = -2.5f;
constexpr float kToesOut = 14;
constexpr Vector3 kHip{0.27f, -1.78f, 0};
constexpr auto kHem = "#A9C8E6";

// Only the part below the neck stretches: with tall 1 the soles are at -2.5, with 0.56 at -1.62.
float SoleOf(const Build& build) {
  return kNeck + (kFeet - kNeck) * build.tall;
}

// Undoes what Standing does to somebody on his feet. Hands are therefore counted from standing
// soles even when he sits, and then move along with the body.
Vector3 InModel(const Vector3& metres, const Build& build) {
  return Vector3{-metres.x, metres.y, metres.z} / build.size + Vector3{0, SoleOf(build), 0};
}

Vector3 BendOf(const Stance& stance) {
  return {stance.lean, 0, stance.sway};
}

// ---- Parts

struct Triangles {
  int body, arm, leg;
};
constexpr Triangles TrianglesOf(Seen seen) {
  // From near the arm gets more triangles than close up, and the body fewer.
  if (seen == Seen::FromNear) return {1300, 500, 300};
  if (seen == Seen::CloseUp) return {1700, 360, 300};
  if (seen == Seen::InGroup) return {480, 300, 200};
  return {210, 120, 70};
}

// A belly draws the shoulders in: 0.5 puts them at 0.37 instead of 0.42.
Vector3 Shoulder(const Person& person) {
  return {0.42f - 0.1f * person.belly, -0.9f, 0};
}

bool HasTrousers(const Person& person) {
  return person.below == Garment::Trousers || person.below == Garment::Coat;
}

void AddLeg(Bust& b, const Person& person, const Build& build, float side, const Stance& stance, Seen seen) {
  // The stride is in metres and shared by both feet, the right one (side -1) ahead and the left
  // one back. It is divided by `wide` because Fitted multiplies depth by it again: 0.58 metres at
  // size 0.58 move each foot 0.29 metres.
  const float ahead = -side * stance.stride / build.size / build.wide / 2;
  // A seat height above 0 bends the knees. Sitting with seat 0 means on the ground, with straight
  // legs in front and toes up.
  const bool isOnSeat = stance.seat > 0, hasTrousers = HasTrousers(person);
  const Vector3 hip{side * kHip.x, kHip.y, 0}, foot{hip.x, -2.26f, 0}, knee{hip.x * 1.1f, -1.82f, 0.56f},
      ankle = isOnSeat      ? foot + Vector3{0, 0, 0.64f}
              : stance.sits ? Vector3{hip.x * 1.2f, -1.84f, 0.66f}
                            : foot + Vector3{0, std::abs(ahead) * 0.1f, ahead};
  // Negative lifts the toes, positive the heel: the front foot lands on its heel, the back one
  // pushes off.
  const float toes = isOnSeat ? 0.f : stance.sits ? -70.f : ahead > 0 ? -12.f : ahead < 0 ? 22.f : 0.f;
  const Solid shoe =
      Cut(Egg({hip.x, -2.4f, 0.12f}, {0.24f, 0.2f, 0.37f}), Box({0, -3.45f, 0}, {2, 0.95f, 2}, 0));
  b.model.Add(hasTrousers ? person.lower : person.skin, Matte,
              Fitted(isOnSeat ? Join(Rod(hip, knee, 0.22f, 0.2f), Rod(knee, ankle, 0.2f, 0.19f), 0.03f)
                              : Rod(hip, ankle, 0.22f, 0.19f),
                     build));
  auto OnFoot = [&](const Solid& solid) {
    // Shoe, rim and hem are made for a foot standing below the hip, turned about that ankle and
    // only then carried to the real one, so they stay together in any pose.
    return Fitted(Moved(Turned(solid, {toes, side * kToesOut, 0}, foot), ankle - foot), build);
  };
  b.model.Add(person.shoes, Matte, OnFoot(shoe));
  if (seen == Seen::FromAfar) return;
  // Linen shoes get a coral rim, since a linen one would not show. The string_view compares the
  // text; two plain pointers would compare addresses.
  b.model.Add(std::string_view(person.shoes) == kLinen ? kCoral : kLinen, Matte,
              OnFoot(Meet(Grown(shoe, 0.035f), Box({0, -2.47f, 0}, {2, 0.055f, 2}, 0.02f))));
  if (hasTrousers)
    b.model.Add(kHem, Matte, OnFoot(Rod(foot + Vector3{0, 0.06f, 0}, foot + Vector3{0, 0.1f, 0}, 0.25f)));
}

// Widens from the waist down to its hem, in a few thick folds.
Solid Bell(float waist, const Vector2& hem) {
  const Solid bell = clay::Lathe(Outline({{0, waist}, {0.46f, waist}, hem, {0, hem.y}}, 0.05f));
  return [=](const Vector3& p) {
    const float down = std::clamp((waist - p.y) / (waist - hem.y), 0.f, 1.f);
    return 0.9f * (bell(p) - 0.05f * down * std::cos(7 * std::atan2(p.x, p.z)));
  };
}

void AddBelow(Bust& b, const Person& person, const Build& build, bool sits, Seen seen) {
  auto Add = [&](const char* color, const Solid& solid) { b.model.Add(color, Matte, Fitted(solid, build)); };
  switch (person.below) {
    case Garment::Trousers:
      // AddLeg has already coloured the whole leg.
      return;
    case Garment::Shorts:
      return Add(person.lower, Mirrored(Rod({0.25f, -1.74f, 0}, {0.28f, -1.98f, 0}, 0.27f, 0.27f)));
    case Garment::Coat:
      if (sits) return;
      return Add(person.color, Bell(-1.2f, {0.74f, -2.1f}));
    case Garment::Skirt:
    case Garment::Dress:
      break;
  }
  // A bell would hang through the seat, so whoever sits gets a rounded lap instead.
  if (sits) return Add(person.lower, Egg({0, -1.8f, 0.26f}, {0.66f, 0.26f, 0.62f}));
  const Vector2 hem = person.below == Garment::Dress ? Vector2{0.8f, -2.36f} : Vector2{0.74f, -2.1f};
  const Solid bell = Bell(-1.45f, hem);
  Add(person.lower, bell);
  if (seen != Seen::FromAfar)
    Add(kLinen, Meet(Grown(bell, 0.035f), Field({0, hem.y + 0.13f}, {2, 0.06f}), 0.02f));
}

// Finds the elbow from shoulder and hand, in units that are already fitted. Both halves of the arm
// are equally long: with length 1.02 and the hand 0.8 away, the elbow lies 0.316 beside the
// middle, and each half measures 0.51. A hand beyond reach leaves no slack, so the arm is straight
// and stretches to it. Hand and shoulder must not coincide.
void AddArm(Bust& b, const Person& person, const Build& build, float side, const Vector3& shoulder,
            const Vector3& hand, bool isOpen) {
  const float length = 1.02f * build.tall, thick = build.wide;
  const Vector3 way = hand - shoulder, along = way.Normalized();
  const float slack = std::sqrt(std::max(length * length - way.Dot(way), 0.f)) / 2;
  Vector3 out{side * 0.8f, -0.5f, -0.5f};
  // Takes away the part that runs along the arm; only a sideways shift keeps both halves equal.
  out -= along * out.Dot(along);
  const Vector3 elbow = (shoulder + hand) / 2 + out.Normalized() * slack,
                forearm = (hand - elbow).Normalized(), wrist = hand - forearm * (0.16f * thick);
  // Under an apron the sleeves are linen and the cuffs take the colour; otherwise it is the
  // reverse.
  const bool isLinen = person.wear == Apron;
  b.model.Add(isLinen ? kLinen : person.color, Matte,
              Join(Rod(shoulder, elbow, 0.19f * thick, 0.17f * thick),
                   Rod(elbow, wrist, 0.17f * thick, 0.15f * thick), 0.06f));
  b.model.Add(isLinen ? person.color : kLinen, Matte,
              Rod(wrist - forearm * 0.02f, wrist + forearm * 0.03f, 0.195f * thick));
  b.model.Add(person.skin, Skin,
              isOpen ? OpenHand(hand, forearm, side, thick) : Fist(hand, forearm, side, thick));
}

Model BodyOf(const Person& person, const Stance& stance, Seen seen) {
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.hasLegs = true, b.belly = person.belly;
  b.model.parts.clear();  // the head is a shape of its own
  person.wear(b, person.color);
  // Runs before legs and arms are added, so that only the clothes of the upper body lean. The legs
  // stay on the ground.
  for (Model::Part& part : b.model.parts) part.solid = Leant(Fitted(part.solid, build), stance, build);
  AddBelow(b, person, build, stance.sits, seen);
  for (float side : {-1.f, 1.f}) {
    if (!stance.walks) AddLeg(b, person, build, side, stance, seen);
    const std::optional<Vector3>& hand = side > 0 ? stance.left : stance.right;
    if (!hand) continue;
    const Vector3 shoulder = Fitted(Shoulder(person) * Vector3{side, 1, 1}, build);
    // The shoulder leans with the body but the hand does not, so a hand stays at the place the
    // stance names, however far he bends.
    AddArm(b, person, build, side, Leant(shoulder, stance, build), InModel(*hand, build), false);
  }
  return b.model;
}

// Feet of tall people lie lower than a sculpture may reach.
Shape SculptureOf(Model model, const Build& build, int triangles) {
  constexpr float lowest = -2.6f;
  // With tall 1.1 the soles are at -2.7, so all is lifted by 0.1 for the sculpting and lowered
  // again afterwards. Others are not lifted.
  const Vector3 lift{0, std::max(lowest - SoleOf(build), 0.f), 0};
  for (Model::Part& part : model.parts) {
    part.solid = Moved(part.solid, lift);
    for (Model::Paint& paint : part.paints) paint.figure = Moved(paint.figure, lift);
  }
  return Sculpture(model, 14, triangles).Moved(-lift);
}

Shape DrawBody(const Person& person, const Stance& stance, Seen seen) {
  return SculptureOf(BodyOf(person, stance, seen), BuildOf(person), TrianglesOf(seen).body);
}

// In towns the sun stands behind those who look at the camera, and colours pale from afar.
void Brighten(Shape& person) {
  // Colours move away from their grey first, then get lighter, but no channel passes 1: (0.9, 0.6,
  // 0.3) becomes (0.936, 0.6, 0.264) and then about (0.99, 0.64, 0.28). The 0.01 below keeps black
  // from dividing by 0.
  constexpr float light = 1.06f, strong = 1.12f;
  for (Part& part : person.parts)
    for (Vertex& corner : part.corners) {
      const float grey = (corner.color.r + corner.color.g + corner.color.b) / 3;
      for (float* channel : {&corner.color.r, &corner.color.g, &corner.color.b})
        *channel = std::max(grey + (*channel - grey) * strong, 0.f);
      const float most = std::max({corner.color.r, corner.color.g, corner.color.b, 0.01f}),
                  own = std::min(light, 1 / most);
      corner.color = corner.color * Color{own, own, own, 1};
    }
}

// Keeps the sign of x: a joint given at +x comes out on the right side of the finished person.
Vector3 InMetres(const Vector3& at, Who who) {
  const Build build = BuildOf(PersonOf(who));
  return (Fitted(at, build) - Vector3{0, SoleOf(build), 0}) * build.size;
}

}  // namespace

Build BuildOf(const Person& person) {
  // Both tables are indexed by the value of the person's age and must keep its order. The columns
  // are wide, tall and size.
  constexpr std::array<Build, 4> ages = {
      {{0.94f, 0.56f, 0.44f}, {0.92f, 0.68f, 0.48f}, {1.06f, 1, 0.58f}, {1.06f, 0.92f, 0.56f}}};
  constexpr std::array<float, 4> heads = {1.14f, 1.12f, 1.1f, 1.1f};
  // Wide 1.21 and tall 1 give 1.1: a head 1.1 times as wide and 0.95 times as high, before the
  // factor for the age.
  const Build& build = ages[size_t(person.age)];
  // Heads follow the body a little.
  const float round = std::clamp(std::sqrt(person.wide / person.tall), 0.93f, 1.11f);
  return {build.wide * person.wide, build.tall * person.tall, build.size,
          Vector3{round, 1 / std::sqrt(round), round} * heads[size_t(person.age)]};
}

Vector3 Fitted(const Vector3& at, const Build& build) {
  return {at.x * build.wide, kNeck + (at.y - kNeck) * build.tall, at.z * build.wide};
}

// Must do to a solid just what the function above does to a point, or hands and shoulders would
// miss the clothes.
Solid Fitted(const Solid& solid, const Build& build) {
  const Vector3 neck{0, kNeck, 0};
  return Moved(Scaled(Moved(solid, -neck), {build.wide, build.tall, build.wide}), neck);
}

Vector3 Leant(const Vector3& at, const Stance& stance, const Build& build) {
  const Vector3 hips = Fitted(Vector3{0, kHips, 0}, build);
  return hips + engine::Quaternion::FromEuler(BendOf(stance)) * (at - hips);
}

Solid Leant(Solid solid, const Stance& stance, const Build& build) {
  const Vector3 bend = BendOf(stance);
  // Upright people are spared a turn that would be worked out for every point asked about.
  if (bend == Vector3()) return solid;
  return Turned(std::move(solid), bend, Fitted(Vector3{0, kHips, 0}, build));
}

Shape OnNeck(const Shape& head, const Stance& stance, const Build& build) {
  const Vector3 neck{0, kNeck, 0};
  Shape loose, turned;
  // Brings the neck to 0 first, so that scaling and turning leave it in place. The head takes only
  // 0.4 of the lean: at 20 degrees it tips by 8 and stays more upright than the body.
  loose.Add(head, -neck);
  const Vector3 at = Leant(neck, stance, build);
  turned.Add(loose, engine::Placement({-at.x, at.y, at.z},
                                      engine::Quaternion::FromEuler(
                                          {stance.nod + stance.lean * 0.4f, stance.turn, -stance.tilt}),
                                      build.head));
  return turned;
}

Shape Standing(const Shape& person, const Stance& stance, const Build& build) {
  // Sitting people rest on a point 0.2 below the hips, standing ones on their soles. The shape is
  // scaled first, so the shift is in metres: an adult with soles at -2.5 and size 0.58 rises by
  // 1.45.
  const float lowest = stance.sits ? Fitted(Vector3{0, kHips - 0.2f, 0}, build).y : SoleOf(build);
  return person.Moved({0, stance.seat - lowest * build.size, 0}, 0, build.size);
}

Shape DrawPerson(Who who, const Stance& stance, Seen seen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Shape shape = DrawBody(person, stance, seen);
  shape.Add(OnNeck(HeadOf(who, seen), stance, build));
  // Comes after the head was added, so that face and body change alike.
  if (seen != Seen::FromNear) Brighten(shape);
  return Standing(shape, stance, build);
}

// The hand is given in metres from the shoulder, not from the floor, because the shoulder is at 0
// here.
Shape DrawArm(Who who, const Vector3& hand, Seen seen, bool isOpen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.model.parts.clear();
  AddArm(b, person, build, -1, {}, Vector3{-hand.x, hand.y, hand.z} / build.size, isOpen);
  return Sculpture(b.model, 14, TrianglesOf(seen).arm).Moved({}, 0, build.size);
}

Shape DrawLeg(Who who, Seen seen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.model.parts.clear();
  AddLeg(b, person, build, 1, {}, seen);
  // Brings the hip to 0, so the leg can swing about it. Only y changes its sign: x is already
  // reversed in the sculpture, so adding it cancels out.
  return SculptureOf(b.model, build, TrianglesOf(seen).leg)
      .Moved(Fitted(kHip, build) * Vector3{1, -1, 1} * build.size, 0, build.size);
}

Vector3 ShoulderOf(Who who) {
  return InMetres(Shoulder(PersonOf(who)), who);
}

Vector3 HipOf(Who who) {
  return InMetres(kHip, who);
}

}  // namespace content::people
