/*
 * Draws townspeople and what they wear over their clothes from one table of persons. Solids are
 * modelled in the units of the bust, as for a grown-up; what lies below the neck is then stretched
 * to the person's build, bent at the hips and cut into triangles. Heads are sculpted apart and set
 * on the neck afterwards, so one head serves for any stance. Metres come in last, when the
 * finished shape is scaled and put on the ground or a seat. In a model x runs to the left, in a
 * shape the other way, hence the many changes of sign.
 */
#include "contentbuilder/art/Townspeople.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Clothes.h"
#include "contentbuilder/art/Figures.h"
#include "contentbuilder/art/Hair.h"
#include "contentbuilder/art/Hands.h"
#include "contentbuilder/art/Once.h"
#include "contentbuilder/art/Sculpture.h"

namespace content {
namespace {

enum class Age { Toddler, Child, Grown, Old };
enum class Below { Trousers, Shorts, Skirt, Dress, Coat };

// One row of the table. Hair and clothes are functions that add their parts to the bust, so the
// table holds no solids itself.
struct Person {
  bool woman;
  Age age;
  const char *skin, *hair;
  Hairstyle style;
  Clothes wear;
  const char* color;
  Below below;
  const char *lower, *shoes;
  // Called after the hair is made; null when there is nothing to add. A hat that needs shorter
  // hair cuts it in here.
  void (*worn)(Bust&) = nullptr;
  // Below the neck, beside others of his age. Nobody has his neighbour's outline.
  float wide = 1, tall = 1;
  float belly = 0;  // less than 0: broad shoulders
};

constexpr auto kJeans = "#4A74A8", kNavy = "#3D5A86", kSand = "#D9B98A", kBrown = "#8A5A3A",
               kLinen = "#FFF1DA", kLeather = "#C08A55", kTeal = "#1FB0A2", kCoral = "#FF6F5E",
               kGold = "#FFCB3D", kPurple = "#9B6BD6", kInk = "#33231E", kHem = "#A9C8E6";

// The hat is a template argument, so that the result is a plain function that fits in
// Person::worn.
template <void (*Hat)(Bust&)>
void Under(Bust& b) {
  CutHair(b);
  Hat(b);
}
void Glasses(Bust& b) {
  Spectacles(b, "#C99A3A");
}
// So that one sees the face from above.
template <void (*Hat)(Bust&), int degrees>
void PushedBack(Bust& b) {
  CutHair(b);
  // Marks where the hat begins, so that the head and hair before it stay upright.
  const size_t first = b.model.parts.size();
  Hat(b);
  for (size_t i = first; i < b.model.parts.size(); ++i) {
    Model::Part& part = b.model.parts[i];
    part.solid = Turned(part.solid, {-degrees, 0, 0}, {0, 0.5f, 0});
    // Paints lie in the model's space, not on their part, so they must turn with it or they would
    // slip off the hat.
    for (Model::Paint& paint : part.paints)
      paint.figure = Turned(paint.figure, {-degrees, 0, 0}, {0, 0.5f, 0});
  }
}
// At the back, since one often sees her from there.
void HairBow(Bust& b) {
  b.model.Add(kGold, Matte, Mirrored(Egg({0.22f, 0.62f, -0.9f}, {0.26f, 0.17f, 0.12f})));
}
void FiremansHelmet(Bust& b) {
  CutHair(b);
  HardHat(b, "#EE3B37", kGold);
}
void BakersHat(Bust& b) {
  CutHair(b);
  b.model.Add("#FFFDF6", Matte, Lathe(Field({0, 0}, {0.72f, 0.22f}, 0.06f), {0, 0.84f, -0.04f}));
  b.model.Add("#FFFDF6", Matte, Egg({0, 1.34f, -0.08f}, {0.92f, 0.42f, 0.86f}));
}
void LongBeard(Bust& b) {
  Glasses(b);
  b.AddHair(Egg({0, -0.56f, 0.42f}, {0.36f, 0.5f, 0.2f}), Matte);
  b.AddHair(Mirrored(Egg({0.16f, -0.05f, 0.62f}, {0.2f, 0.07f, 0.1f})), Matte);
}
void ForWinter(Bust& b) {
  Under<WoollyHat>(b);
  Scarf(b);
}

// In the order of Who.
constexpr std::array<Person, 28> kPeople = {{
    {false, Age::Grown, "#F2BA90", "#6A422C", Quiff, Jacket, "#F0A24A", Below::Coat, kNavy, kLeather,
     PushedBack<PeakedCap, 9>, 0.96f, 1.18f, -0.3f},
    {true, Age::Grown, "#DDA274", "#94442C", RoundBob, Jacket, kTeal, Below::Dress, kGold, kCoral, HairBow,
     1.3f, 0.9f, 0.5f},
    {false, Age::Grown, "#A56E48", "#33272A", Curls, Stripes, kGold, Below::Trousers, kJeans, kLinen, nullptr,
     1.14f, 1.1f, -0.8f},
    {false, Age::Old, "#F2BA90", "#E4E0DA", BaldOnTop, Jacket, "#5F7FA8", Below::Trousers, kSand, kBrown,
     LongBeard, 0.96f, 0.92f, 0.4f},
    {false, Age::Grown, "#DDA274", "#33272A", Cropped, Dungarees, kPurple, Below::Trousers, kJeans, kLeather,
     PushedBack<HardHat, 11>, 0.96f, 1.24f, -0.4f},
    {true, Age::Old, "#F8C29C", "#DAD7D4", Bob, Apron, "#7FB650", Below::Dress, "#F29BAF", kBrown,
     PushedBack<SunHat, 26>, 1.24f, 0.9f, 0.6f},
    {true, Age::Grown, "#8F5C40", "#33262A", Afro, RollNeck, "#FF9DB6", Below::Dress, kPurple, kLinen,
     Earrings, 1, 1.06f},
    {true, Age::Grown, "#F8C29C", "#E2A13F", Bun, Shirt, "#559FCB", Below::Dress, kCoral, kLinen, nullptr,
     0.96f, 1.14f},
    {true, Age::Child, "#DDA274", "#A8482C", Pigtails, Dots, kGold, Below::Dress, kCoral, kTeal, nullptr,
     0.96f, 1.08f},
    {false, Age::Child, "#8F5C40", "#33262A", SmallCurls, Hoodie, kTeal, Below::Shorts, kNavy, kCoral},
    {false, Age::Toddler, "#F2BA90", "#DDA848", Mop, Hoodie, kGold, Below::Shorts, kJeans, kTeal},
    {true, Age::Old, "#F0BD8E", "#D9D5D1", Bun, Jacket, "#B8547E", Below::Dress, "#7E8CA8", kBrown, Earrings,
     1.16f, 0.86f, 0.4f},
    {false, Age::Grown, "#F0BD8E", "#C07A3E", Parted, Dungarees, kCoral, Below::Trousers, kJeans, kLeather,
     nullptr, 1.3f, 1.06f, -0.8f},
    {false, Age::Grown, "#8F5C40", "#33262A", Cropped, Apron, kCoral, Below::Trousers, kNavy, kLinen,
     PushedBack<PeakedCap, 9>, 1.24f, 0.94f, 0.8f},
    {false, Age::Grown, "#F2BA90", "#6A422C", Cropped, Jacket, "#D8372F", Below::Trousers, kNavy, kGold,
     FiremansHelmet, 1.1f, 1.1f, -0.8f},
    {true, Age::Grown, "#DDA274", "#33272A", Curls, Apron, kPurple, Below::Trousers, kJeans, kCoral,
     Under<PaintersCap>},
    {true, Age::Grown, "#F8C29C", "#94442C", RoundBob, Shirt, "#FF9DB6", Below::Dress, kTeal, kLinen,
     PushedBack<SunHat, 20>, 0.96f, 1.16f},
    {false, Age::Grown, "#E2A87C", "#6A422C", Cropped, Dungarees, kGold, Below::Trousers, kJeans, kLeather,
     PushedBack<HardHat, 11>, 1, 1},
    {true, Age::Child, "#F8C29C", "#A8482C", Pigtails, Jumper, kTeal, Below::Trousers, kPurple, kBrown,
     ForWinter},
    {false, Age::Child, "#8F5C40", "#33262A", SmallCurls, Jumper, "#2E9FF0", Below::Trousers, kJeans, kGold,
     ForWinter},
    {false, Age::Grown, "#F2BA90", "#C07A3E", Parted, Jumper, kGold, Below::Coat, kNavy, kBrown, ForWinter, 1,
     1.16f},
    {false, Age::Grown, "#F0BD8E", "#33272A", Spikes, Hoodie, "#2E9FF0", Below::Shorts, kNavy, kCoral,
     Headphones, 0.92f, 1.2f, -0.4f},
    {true, Age::Grown, "#F8C29C", "#B5502E", Waves, Dots, kCoral, Below::Skirt, kNavy, kGold,
     PushedBack<SunHat, 20>, 1, 1.04f},
    {false, Age::Grown, "#DDA274", "#5A3A2A", Parted, Jumper, "#5FAE6A", Below::Trousers, kNavy, kBrown,
     Beard},
    {true, Age::Grown, "#E2A87C", "#33262A", TwoBuns, Jacket, kGold, Below::Shorts, kTeal, kLinen, nullptr,
     0.96f, 0.86f},
    {false, Age::Grown, "#F2BA90", "#DDA848", Cropped, Apron, kTeal, Below::Trousers, kJeans, kBrown,
     BakersHat, 1.34f, 0.94f, 1},
    {true, Age::Grown, "#A56E48", "#FF9DB6", Headscarf, Shirt, kPurple, Below::Dress, kTeal, kGold, nullptr,
     0.96f, 1.1f},
    {true, Age::Toddler, "#F8C29C", "#C8552E", TwoBuns, Dots, "#FF9DB6", Below::Dress, "#FF9DB6", kTeal},
}};

// Throws for a Who beyond the end of the table, so a new person needs a row at the matching place.
const Person& PersonOf(Who who) {
  return kPeople.at(size_t(who));
}

// ---- Measures. Figures are modelled below their bust, which stays as large as it is.

struct Build {
  float wide, tall;  // of what is below the neck
  float size;        // metres a unit
  // Stretches the head on its own, as wide and tall stop at the neck.
  Vector3 head = Vector3::One();
};
// Heights in units of the bust: the neck is the fixed point of all stretching, and the feet are
// where a grown-up's soles lie.
constexpr float kNeck = -0.5f, kHips = -1.85f, kFeet = -2.5f;

Build BuildOf(const Person& person) {
  // Both lists follow the order of Age.
  constexpr std::array<Build, 4> ages = {
      {{0.94f, 0.56f, 0.44f}, {0.92f, 0.68f, 0.48f}, {1.06f, 1, 0.58f}, {1.06f, 0.92f, 0.56f}}};
  constexpr std::array<float, 4> heads = {1.14f, 1.12f, 1.1f, 1.1f};
  // Somebody grown-up with wide 1.3 and tall 0.9 has a body of 1.378 by 0.9. The root of 1.3 / 0.9
  // is about 1.2 and is held at 1.11, so the head becomes 1.22 wide but only 1.04 high.
  const Build& build = ages[size_t(person.age)];
  // Heads follow the body a little.
  const float round = std::clamp(std::sqrt(person.wide / person.tall), 0.93f, 1.11f);
  return {build.wide * person.wide, build.tall * person.tall, build.size,
          Vector3{round, 1 / std::sqrt(round), round} * heads[size_t(person.age)]};
}

float SoleOf(const Build& build) {
  return kNeck + (kFeet - kNeck) * build.tall;
}

// A point of the figure, modelled as grown-up; x runs to the left in a model.
Vector3 Fitted(const Vector3& at, const Build& build) {
  return {at.x * build.wide, kNeck + (at.y - kNeck) * build.tall, at.z * build.wide};
}
// Moves the neck to the origin and back around the scaling, so that a body meets its head at any
// size. It must match the version for points above, or limbs would miss the trunk.
Solid Fitted(const Solid& solid, const Build& build) {
  const Vector3 neck{0, kNeck, 0};
  return Moved(Scaled(Moved(solid, -neck), {build.wide, build.tall, build.wide}), neck);
}

// From metres above the ground to units of the model: x changes sides, and the height counts from
// this person's own soles.
Vector3 InModel(const Vector3& metres, const Build& build) {
  return Vector3{-metres.x, metres.y, metres.z} / build.size + Vector3{0, SoleOf(build), 0};
}

Vector3 BendOf(const Stance& stance) {
  return {stance.lean, 0, stance.sway};
}
Solid Leant(Solid solid, const Stance& stance, const Build& build) {
  const Vector3 bend = BendOf(stance);
  // Somebody upright gets the solid back as it is, without a turn that would be worked out again
  // for each point.
  if (bend == Vector3()) return solid;
  return Turned(std::move(solid), bend, Fitted({0, kHips, 0}, build));
}
// The same bend about the same hips as for solids; shoulders and neck are found with it, so the
// two must agree.
Vector3 Leant(const Vector3& at, const Stance& stance, const Build& build) {
  const Vector3 hips = Fitted(Vector3{0, kHips, 0}, build);
  return hips + engine::Quaternion::FromEuler(BendOf(stance)) * (at - hips);
}

// ---- Parts

struct Triangles {
  int head, body, arm, leg;
};
constexpr Triangles TrianglesOf(Seen seen) {
  // How many triangles the head, body, arm and leg may have; the last line serves whatever isn't
  // named before, such as people seen from afar.
  if (seen == Seen::FromNear) return {2600, 1300, 500, 300};
  if (seen == Seen::CloseUp) return {2600, 1700, 360, 300};
  if (seen == Seen::InGroup) return {1500, 480, 300, 200};
  return {270, 210, 120, 70};
}

// One solid for all of somebody's hair.
Model WithWholeHair(const Bust& b) {
  Model model;
  const Color hair = Color::Parse(b.hair).value();
  // An index, not a pointer, because adding parts may move them in memory.
  std::optional<size_t> first;
  for (const Model::Part& part : b.model.parts) {
    // Joined into the first part of that colour. Parts with paints stay apart, as joining takes
    // only the solid and would lose them.
    if (first && part.color == hair && part.paints.empty()) {
      Solid& whole = model.parts[*first].solid;
      whole = Join(whole, part.solid);
      continue;
    }
    if (!first && part.color == hair) first = model.parts.size();
    model.parts.push_back(part);
  }
  return model;
}

// Eyes are what one looks for: from afar they are large, and dark with nothing but light in them.
void AddEyesFromAfar(Shape& head, const Bust& b) {
  for (const float side : {-1.f, 1.f}) {
    const Vector3 at = b.OnFace(b.EyeAt(side));
    // Adds a flat oval in front of the face. Starting half a step round makes four corners an
    // upright square, not one standing on its tip. The share of x in the depth lets the eye follow
    // the curve of the face.
    auto Add = [&](const char* color, const Vector2& middle, const Vector2& half, int corners, float lift) {
      std::vector<Vector3> edge;
      for (int i = 0; i < corners; ++i) {
        const float angle = 6.2832f * (float(i) + 0.5f) / float(corners),
                    x = middle.x + half.x * std::cos(angle);
        edge.push_back(
            {-at.x - x, at.y + middle.y + half.y * std::sin(angle), at.z + lift - 0.3f * side * x});
      }
      FaceToward(head.Of(color), edge, {-0.3f * side, 0, 1});
    };
    Add(kInk, {}, {0.15f, 0.18f}, 8, 0.05f);
    // Lies 0.02 in front of the dark oval, so the two don't fight for the same depth. It sits on
    // the same side in both eyes, as one light would make it.
    Add("#FFFFFF", {-0.05f, 0.07f}, {0.07f, 0.07f}, 4, 0.07f);
  }
}

// Nobody has his neighbour's face.
struct Character {
  HeadShape head;
  Face face;
};
// Chosen by Who modulo 9, so nine people in a row have different faces, and the tenth begins again
// with the first.
constexpr std::array<Character, 9> kCharacters = {
    {{{.jaw = 0.54f, .chin = 0.07f, .nose = {0.09f, 0.075f}, .ears = 1.1f, .form = Nose::Long},
      {0.05f, -0.05f, Eyes::Open, Mouth::Grin}},
     {{.jaw = 0.67f, .nose = {0.085f, 0.075f}, .form = Nose::Button, .mouth = 1.1f},
      {0.08f, -0.04f, Eyes::Smiling, Mouth::Laugh}},
     {{.jaw = 0.64f, .chin = 0.02f, .chinWide = 0.26f, .nose = {0.1f, 0.08f}, .brows = 1.3f, .mouth = 1.1f},
      {0.07f, -0.06f, Eyes::Open, Mouth::Laugh, 0.03f}},
     {{.jaw = 0.64f, .chin = 0.02f, .nose = {0.105f, 0.09f}, .ears = 1.25f, .form = Nose::Button},
      {0.04f, -0.06f, Eyes::Open, Mouth::Grin, 0, 0.08f}},
     {{.jaw = 0.52f, .chin = 0.06f, .nose = {0.09f, 0.08f}, .form = Nose::Long},
      {0.07f, -0.05f, Eyes::Open, Mouth::Laugh, 0.05f, 0.1f}},
     {{.jaw = 0.5f,
       .chinWide = 0.15f,
       .cheeks = 1.1f,
       .nose = {0.08f, 0.07f},
       .eyes = 1.08f,
       .form = Nose::Button},
      {0.08f, -0.03f, Eyes::Open, Mouth::Laugh}},
     {{.jaw = 0.7f, .chin = -0.02f, .nose = {0.095f, 0.072f}, .form = Nose::Broad, .mouth = 1.1f},
      {0.05f, -0.04f, Eyes::Smiling, Mouth::Grin}},
     {{.jaw = 0.56f, .chin = 0.04f, .nose = {0.085f, 0.07f}, .mouth = 1.1f},
      {0.09f, -0.07f, Eyes::Open, Mouth::Laugh, 0.02f, 0.1f}},
     {{.jaw = 0.6f, .nose = {0.085f, 0.075f}, .form = Nose::Button, .apart = 0.01f},
      {0.06f, -0.06f, Eyes::Open, Mouth::Laugh}}}};

Shape DrawHead(Who who, Seen seen) {
  const Person& person = PersonOf(who);
  const Character& character = kCharacters[size_t(who) % kCharacters.size()];
  HeadShape shape = character.head;
  if (!person.woman) shape.jaw += 0.03f;
  // Children keep the jaw of their character but lose its chin and nose. This has to come after
  // the character is copied, or it would be overwritten.
  if (person.age == Age::Toddler || person.age == Age::Child) {
    shape.chin = 0, shape.form = Nose::Button;
    shape.nose = {0.085f, 0.075f};
  }
  // Multiplies what the character has: eyes of 1.08 become about 1.4 in a child.
  shape.eyes *= person.age == Age::Child ? 1.3f : 1.18f;
  shape.brows *= person.age != Age::Old ? 1.15f : person.woman ? 1.4f : 1.7f;
  Bust b(person.woman, person.skin, person.hair, shape);
  b.Blush();
  b.Show(character.face.eyes, character.face.mouth, character.face.aside);
  // With a headscarf the hair's colour is that of the cloth, so the brows are brown instead.
  b.ShowBrows(character.face, person.style == Headscarf ? kBrown : person.hair);
  if (seen != Seen::FromAfar) MakeUp(b);
  // Marks where the hair begins, so that the cut below spares the face.
  const size_t hair = b.model.parts.size();
  person.style(b);
  if (seen == Seen::FromAfar)  // few triangles would let it show on cheeks
    for (size_t i = hair; i < b.model.parts.size(); ++i)
      b.model.parts[i].solid = Cut(b.model.parts[i].solid, Egg({0, 0.1f, 0.9f}, {0.58f, 0.52f, 0.75f}));
  // Comes after that cut, so a beard or spectacles in front of the face aren't cut away with the
  // hair.
  if (person.worn) person.worn(b);
  if (seen != Seen::FromAfar) return FineSculpture(b.model, TrianglesOf(seen).head, 40);
  // Found by finish and colour alone: anything else that is matte and in kInk would vanish from
  // afar as well.
  std::erase_if(b.model.parts, [](const Model::Part& part) {
    return part.finish == Matte && part.color == Color::Parse(kInk).value();  // lids
  });
  // Only a face that had such parts gets the large eyes below, so smiling eyes aren't opened by
  // it.
  const bool hasOpenEyes =
      std::erase_if(b.model.parts, [](const Model::Part& part) { return part.finish == Eye; }) > 0;
  std::erase_if(b.model.parts[0].paints, [](const Model::Paint& paint) {  // ragged in few triangles
    return paint.color == Color::Parse(kLips).value();
  });
  Shape head = Sculpture(WithWholeHair(b), 14, TrianglesOf(seen).head);
  // Added as flat faces after the sculpture, so they aren't lost when it is reduced to few
  // triangles.
  if (hasOpenEyes) AddEyesFromAfar(head, b);
  return head;
}

Shape HeadOf(Who who, Seen seen) {
  // A head depends on nothing but these two, so it is drawn once and shared by all stances.
  static Once<std::pair<Who, Seen>, Shape> heads;
  return heads.Get({who, seen}, [&] { return DrawHead(who, seen); });
}

constexpr float kToesOut = 14;
constexpr Vector3 kHip{0.27f, -1.78f, 0};

Vector3 Shoulder(const Person& person) {
  // Broad shoulders stand further out: 0.5 from the middle at a belly of -0.8, and 0.32 at a belly
  // of 1.
  return {0.42f - 0.1f * person.belly, -0.9f, 0};
}

// Under a coat the legs are covered too.
bool HasTrousers(const Person& person) {
  return person.below == Below::Trousers || person.below == Below::Coat;
}

void AddLeg(Bust& b, const Person& person, const Build& build, float side, const Stance& stance, Seen seen) {
  // Each foot takes half the stride, in opposite directions, and a positive one puts the right
  // foot ahead. Dividing by the size turns metres into units, and dividing by wide cancels what
  // Fitted multiplies z by later. A stride of 0.58 at a size of 0.58 and a wide of 1 gives 0.5
  // ahead and 0.5 behind.
  const float ahead = -side * stance.stride / build.size / build.wide / 2;
  const bool isOnSeat = stance.seat > 0, hasTrousers = HasTrousers(person);
  const Vector3 hip{side * kHip.x, kHip.y, 0}, foot{hip.x, -2.26f, 0}, knee{hip.x * 1.1f, -1.82f, 0.56f},
      ankle = isOnSeat      ? foot + Vector3{0, 0, 0.64f}
              : stance.sits ? Vector3{hip.x * 1.2f, -1.84f, 0.66f}
                            : foot + Vector3{0, std::abs(ahead) * 0.1f, ahead};
  // Less than 0 lifts the toes, more than 0 lifts the heel. So the front foot lands on its heel,
  // the back one pushes off, and somebody on the ground points his toes up.
  const float toes = isOnSeat ? 0.f : stance.sits ? -70.f : ahead > 0 ? -12.f : ahead < 0 ? 22.f : 0.f;
  // The box cuts the egg off flat at kFeet, the height that SoleOf counts from.
  const Solid shoe =
      Cut(Egg({hip.x, -2.4f, 0.12f}, {0.24f, 0.2f, 0.37f}), Box({0, -3.45f, 0}, {2, 0.95f, 2}, 0));
  b.model.Add(hasTrousers ? person.lower : person.skin, Matte,
              Fitted(isOnSeat ? Join(Rod(hip, knee, 0.22f, 0.2f), Rod(knee, ankle, 0.2f, 0.19f), 0.03f)
                              : Rod(hip, ankle, 0.22f, 0.19f),
                     build));
  // Turns the foot about its ankle at rest, then carries it to where the leg ends. The other way
  // round, it would swing about a point it has already left.
  auto OnFoot = [&](const Solid& solid) {
    return Fitted(Moved(Turned(solid, {toes, side * kToesOut, 0}, foot), ankle - foot), build);
  };
  b.model.Add(person.shoes, Matte, OnFoot(shoe));
  if (seen == Seen::FromAfar) return;
  // A sole in another colour than the shoe. This compares pointers, not text, so the table must
  // say kLinen and not spell the colour out.
  b.model.Add(person.shoes == kLinen ? kCoral : kLinen, Matte,
              OnFoot(Meet(Grown(shoe, 0.035f), Box({0, -2.47f, 0}, {2, 0.055f, 2}, 0.02f))));
  if (hasTrousers)
    b.model.Add(kHem, Matte, OnFoot(Rod(foot + Vector3{0, 0.06f, 0}, foot + Vector3{0, 0.1f, 0}, 0.25f)));
}

// Widens from the waist down to its hem, in a few thick folds.
Solid Bell(float waist, const Vector2& hem) {
  const Solid bell = clay::Lathe(Outline({{0, waist}, {0.46f, waist}, hem, {0, hem.y}}, 0.05f));
  return [=](const Vector3& p) {
    // 0 at the waist and 1 at the hem, so the folds start flat and deepen on their way down.
    const float down = std::clamp((waist - p.y) / (waist - hem.y), 0.f, 1.f);
    // Seven folds go round the body. They make the value change faster than the true distance
    // does, and 0.9 takes some of that back.
    return 0.9f * (bell(p) - 0.05f * down * std::cos(7 * std::atan2(p.x, p.z)));
  };
}

void AddBelow(Bust& b, const Person& person, const Build& build, bool sits, Seen seen) {
  auto Add = [&](const char* color, const Solid& solid) { b.model.Add(color, Matte, Fitted(solid, build)); };
  switch (person.below) {
    case Below::Trousers:
      // The legs themselves are the trousers.
      return;
    case Below::Shorts:
      return Add(person.lower, Mirrored(Rod({0.25f, -1.74f, 0}, {0.28f, -1.98f, 0}, 0.27f, 0.27f)));
    case Below::Coat:
      // Only the skirts of the coat are left out; the rest comes with the clothes.
      if (sits) return;
      return Add(person.color, Bell(-1.2f, {0.74f, -2.1f}));
    case Below::Skirt:
    case Below::Dress:
      break;
  }
  // Somebody seated gets a flat lap over his thighs, as the bell would hang straight down through
  // the seat.
  if (sits) return Add(person.lower, Egg({0, -1.8f, 0.26f}, {0.66f, 0.26f, 0.62f}));
  const Vector2 hem = person.below == Below::Dress ? Vector2{0.8f, -2.36f} : Vector2{0.74f, -2.1f};
  const Solid bell = Bell(-1.45f, hem);
  Add(person.lower, bell);
  if (seen != Seen::FromAfar)
    Add(kLinen, Meet(Grown(bell, 0.035f), Field({0, hem.y + 0.13f}, {2, 0.06f}), 0.02f));
}

void AddArm(Bust& b, const Person& person, const Build& build, float side, const Vector3& shoulder,
            const Vector3& hand, bool isOpen) {
  // Arms grow with the height of the body and thicken with its width.
  const float length = 1.02f * build.tall, thick = build.wide;
  const Vector3 way = hand - shoulder, along = way.Normalized();
  // Both halves of the arm are equally long, so this is how far the elbow lies off the line from
  // shoulder to hand. At a length of 1 and a hand 0.6 away it is 0.4, since 0.3 and 0.4 make 0.5.
  // A hand out of reach gives 0: the arm is straight and gets as long as it must.
  const float slack = std::sqrt(std::max(length * length - way.Dot(way), 0.f)) / 2;
  Vector3 out{side * 0.8f, -0.5f, -0.5f};
  // Takes away what runs along the arm, so that the elbow goes square to it: outward, down and
  // back. The hand must not lie on the shoulder, as there would be no direction then.
  out -= along * out.Dot(along);
  const Vector3 elbow = (shoulder + hand) / 2 + out.Normalized() * slack,
                forearm = (hand - elbow).Normalized(), wrist = hand - forearm * (0.16f * thick);
  // Under an apron the sleeves are of linen and only the cuffs have its colour; otherwise it is
  // the other way round.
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
  // Set before the clothes are made, so that they can allow for legs and belly.
  b.hasLegs = true, b.belly = person.belly;
  b.model.parts.clear();  // the head is a shape of its own
  person.wear(b, person.color);
  // Must come before legs and arms are added: those are fitted as they are made and would be
  // stretched twice. The skirt and legs don't lean, as the bend is at the hips.
  for (Model::Part& part : b.model.parts) part.solid = Leant(Fitted(part.solid, build), stance, build);
  AddBelow(b, person, build, stance.sits, seen);
  for (float side : {-1.f, 1.f}) {
    // Somebody walking is drawn without legs, and an arm is drawn only where the stance says where
    // its hand is.
    if (!stance.walks) AddLeg(b, person, build, side, stance, seen);
    const std::optional<Vector3>& hand = side > 0 ? stance.left : stance.right;
    if (!hand) continue;
    const Vector3 shoulder = Fitted(Shoulder(person) * Vector3{side, 1, 1}, build);
    // The shoulder leans with the trunk, but the hand doesn't: it is given in metres from the
    // ground and stays where it was asked for.
    AddArm(b, person, build, side, Leant(shoulder, stance, build), InModel(*hand, build), false);
  }
  return b.model;
}

// Feet of tall people lie lower than a sculpture may reach.
Shape SculptureOf(Model model, const Build& build, int triangles) {
  constexpr float lowest = -2.6f;
  // At a tall of 1.24 the soles lie at -2.98, so the model is raised by 0.38 and the finished
  // shape lowered again. Shorter people aren't moved.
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

Shape OnNeck(const Shape& head, const Stance& stance, const Build& build) {
  const Vector3 neck{0, kNeck, 0};
  // Two steps, so that the head turns and grows about its neck and not about its middle.
  Shape loose, turned;
  loose.Add(head, -neck);
  const Vector3 at = Leant(neck, stance, build);
  // The head takes on only 0.4 of the body's lean: at 20 degrees it bends by 8 and still looks
  // ahead.
  turned.Add(loose, engine::Placement({-at.x, at.y, at.z},
                                      engine::Quaternion::FromEuler(
                                          {stance.nod + stance.lean * 0.4f, stance.turn, -stance.tilt}),
                                      build.head));
  return turned;
}

// In towns the sun stands behind those who look at the camera, and colours pale from afar.
void Brighten(Shape& person) {
  constexpr float light = 1.06f, strong = 1.12f;
  for (Part& part : person.parts)
    for (Vertex& corner : part.corners) {
      // Moves the channels away from their mean for stronger colours, and stops at 0.
      const float grey = (corner.color.r + corner.color.g + corner.color.b) / 3;
      for (float* channel : {&corner.color.r, &corner.color.g, &corner.color.b})
        *channel = std::max(grey + (*channel - grey) * strong, 0.f);
      // The same factor for all three channels keeps the hue. It is smaller where the brightest
      // would pass 1: at 0.98 only about 1.02 is left. The 0.01 keeps black from dividing by zero.
      const float most = std::max({corner.color.r, corner.color.g, corner.color.b, 0.01f}),
                  own = std::min(light, 1 / most);
      corner.color = corner.color * Color{own, own, own, 1};
    }
}

Shape Standing(const Shape& person, const Stance& stance, const Build& build) {
  // Somebody sitting rests on what is just below his hips, anybody else on his soles. That height
  // is brought to the seat's, which may be 0 for the ground.
  const float lowest = stance.sits ? Fitted(Vector3{0, kHips - 0.2f, 0}, build).y : SoleOf(build);
  return person.Moved({0, stance.seat - lowest * build.size, 0}, 0, build.size);
}

// From a point modelled as grown-up to metres above this person's soles, for somebody upright.
Vector3 InMetres(const Vector3& at, Who who) {
  const Build build = BuildOf(PersonOf(who));
  return (Fitted(at, build) - Vector3{0, SoleOf(build), 0}) * build.size;
}

// ---- A hat that hides whatever somebody has on his head

struct HatSize {
  // In units of the head, like the measures below; the tilt is in degrees.
  Vector3 at;  // the middle of its rim
  float tilt, half, high;
  bool isOverBrim;
};

// Tries two tilts on the finished head and keeps the one whose rim sits lower. On a tie the
// smaller tilt stays, as it comes first.
HatSize FittingHat(Who who) {
  constexpr float rim = 0.6f, back = -0.04f, wide = 0.98f;
  // Higher than any rim found below, so the first try is always taken.
  HatSize best{.at = {0, 9, 0}};
  for (const float tilt : {8.f, 22.f}) {
    const engine::Quaternion upright = engine::Quaternion::FromEuler({tilt, 0, 0});
    HatSize size{{0, rim, 0}, tilt, 0.9f, 0.5f, false};
    std::vector<Vector2> outline;  // how far from the middle, how high
    const Shape head = HeadOf(who, Seen::CloseUp);
    for (const Part& part : head.parts)
      for (const Vertex& corner : part.corners) {
        // Turns the head instead of the hat, so that the rim is level while measuring.
        const Vector3 p = upright * (corner.position - Vector3{0, 0.5f, back});
        outline.push_back({std::hypot(p.x, p.z), p.y + 0.5f});
      }
    // A brim is whatever reaches further out than 0.98 between these heights; the rim goes just
    // above it.
    for (const Vector2& p : outline)
      if (p.x > wide && p.y > 0.45f && p.y < 1.15f)
        size.at.y = std::max(size.at.y, p.y + 0.02f), size.isOverBrim = true;
    // A second pass, because only the final rim tells which points are left for the hat to cover.
    for (const Vector2& p : outline)
      if (p.y > size.at.y) {
        size.half = std::max(size.half, p.x + 0.07f);
        size.high = std::max(size.high, p.y - size.at.y + 0.08f);
      }
    if (size.at.y < best.at.y) best = size;
  }
  // Turns the middle of the rim back from the level position to the head's own.
  best.at = Vector3{0, 0.5f, back} +
            engine::Quaternion::FromEuler({-best.tilt, 0, 0}) * Vector3{0, best.at.y - 0.5f, 0};
  return best;
}

}  // namespace

Shape DrawPerson(Who who, const Stance& stance, Seen seen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Shape shape = DrawBody(person, stance, seen);
  shape.Add(OnNeck(HeadOf(who, seen), stance, build));
  // The finest view keeps the colours as they were chosen.
  if (seen != Seen::FromNear) Brighten(shape);
  // Last, since the parts before are joined in units of the bust.
  return Standing(shape, stance, build);
}

Shape DrawWarmClothes(Who who, const Stance& stance) {
  constexpr std::array colors = {kCoral, kTeal, kGold, kPurple};
  constexpr std::array bareheaded = {Who::Shopper, Who::Father, Who::Grandfather, Who::Boy};
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.model.parts.clear();
  // The hat below takes the next colour in the list, so it never matches the scarf.
  Scarf(b, colors[size_t(who) % colors.size()]);
  if (std::ranges::find(bareheaded, who) != bareheaded.end()) {
    const size_t scarf = b.model.parts.size();
    WoollyHat(b, colors[(size_t(who) + 1) % colors.size()]);
    constexpr Vector3 middle{0, 0.5f, 0};
    for (size_t i = scarf; i < b.model.parts.size(); ++i) {  // it goes over all of the hair
      Solid& hat = b.model.parts[i].solid;
      hat = Moved(Scaled(Moved(hat, -middle), Vector3::One() * 1.16f), middle);
    }
  }
  // Goes through the same neck and ground as DrawPerson, so with the same stance it fits over that
  // person.
  return Standing(OnNeck(Sculpture(b.model, 14, 170), stance, build), stance, build);
}

// Makes only the hat and cape, placed like the person they belong to.
Shape DrawCostume(Who who, const Stance& stance) {
  struct Costume {
    std::string_view cloth, band;
    float brim, tip;  // how wide its hat is, and how high
  };
  constexpr std::array<Costume, 4> costumes = {{{"#7A4BDC", "#FF9430", 1.42f, 1.75f},  // witches
                                                {"#FF8A24", "#4F9A44", 0, 0.62f},      // pumpkins
                                                {"#3F62D8", "#FFD23C", 1.3f, 1.6f},    // wizards
                                                {"#E5323A", "#3A2A4A", 0, 0.5f}}};     // devils
  const Build build = BuildOf(PersonOf(who));
  const HatSize size = FittingHat(who);
  // Over a brim only costumes 0 and 2 will do, as they have brims themselves: the fifth Who
  // counted from 0 gets 0, the sixth gets 2. Others go round all four.
  const size_t number = size.isOverBrim ? size_t(who) / 2 % 2 * 2 : size_t(who) % costumes.size();
  const auto& [cloth, band, brim, tip] = costumes[number];
  const float half = size.half;
  Shape hat;
  if (brim > 0)
    hat.Of(cloth).Lathe({}, std::array<Vector2, 3>{{{half, -0.02f}, {brim * half, 0}, {half, 0.1f}}}, 16);
  hat.Of(band).Lathe({}, std::array<Vector2, 2>{{{half, 0}, {0.98f * half, 0.24f}}}, 14);
  // The dome must clear what is on the head, and the peak must clear the dome. A tip of 0.5 over a
  // dome of 0.7 would end at 0.74, so it is raised to 0.86.
  const float dome = std::max(size.high, 0.24f), peak = std::max(dome + 0.16f, 0.24f + tip);
  hat.Of(cloth).Lathe({},
                      std::array<Vector2, 5>{{{0.98f * half, 0.24f},
                                              {0.98f * half, engine::Lerp(0.24f, dome, 0.5f)},
                                              {0.66f * half, dome},
                                              {0.24f * half, engine::Lerp(dome, peak, 0.55f)},
                                              {0, peak}}},
                      14);
  for (Part& part : hat.parts)
    for (Vertex& corner : part.corners)  // its tip bends back
      corner.position.z -= 0.2f * std::pow(std::max(corner.position.y - dome, 0.f), 2.f);
  // True only for the last costume. Its horns come after the bend and so stay straight.
  if (tip < 0.55f)
    for (const float side : {-1.f, 1.f})
      hat.Of("#FFD23C").Lathe({0.55f * half * side, 0.6f * dome, 0},
                              std::array<Vector2, 2>{{{0.2f, 0}, {0, 0.7f}}}, 7);
  Shape worn;
  worn.Add(hat,
           engine::Placement(size.at, engine::Quaternion::FromEuler({-size.tilt, 0, 0}), Vector3::One()));
  // Uses the neck like a head does, so the hat follows each nod and turn.
  Shape costume = OnNeck(worn, stance, build), cape;
  constexpr int folds = 12;
  constexpr Vector2 neck{0.62f, -0.62f}, hem{1.25f, -2.15f};
  auto At = [&](int fold, const Vector2& end) {  // around his back
    // Runs from -200 to 20 degrees, which is around the back and a little forward at both ends.
    // Every other edge is drawn in to 0.93, which makes the folds.
    const float angle = engine::Radians(-200 + 220 * float(fold) / folds),
                away = end.x * (fold % 2 ? 1 : 0.93f);
    return Leant(Fitted(Vector3{away * std::cos(angle), end.y, away * std::sin(angle)}, build), stance,
                 build);
  };
  // Each fold is drawn twice, facing outward in the cloth's colour and inward in the band's, so
  // that the cape can be seen from inside.
  for (int fold = 0; fold < folds; ++fold)
    for (const float side : {-1.f, 1.f})
      FaceToward(cape.Of(side > 0 ? cloth : band),
                 {At(fold, neck), At(fold + 1, neck), At(fold + 1, hem), At(fold, hem)},
                 Vector3{At(fold, hem).x, 0, At(fold, hem).z} * side);
  costume.Add(cape);
  return Standing(costume, stance, build);
}

Shape DrawArm(Who who, const Vector3& hand, Seen seen, bool isOpen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.model.parts.clear();
  // The right arm, with its shoulder at the origin; the hand is given in metres from there.
  AddArm(b, person, build, -1, {}, Vector3{-hand.x, hand.y, hand.z} / build.size, isOpen);
  return Sculpture(b.model, 14, TrianglesOf(seen).arm).Moved({}, 0, build.size);
}

Shape DrawLeg(Who who, Seen seen) {
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  b.model.parts.clear();
  AddLeg(b, person, build, 1, {}, seen);
  // Brings the hip to the origin, so that the leg can swing about it. Adding x does this because
  // the shape has it on the other side than the model.
  return SculptureOf(b.model, build, TrianglesOf(seen).leg)
      .Moved(Fitted(kHip, build) * Vector3{1, -1, 1} * build.size, 0, build.size);
}

// Where the shoulder lies on the upright person, for an arm that is drawn apart.
Vector3 ShoulderOf(Who who) {
  return InMetres(Shoulder(PersonOf(who)), who);
}

Vector3 HipOf(Who who) {
  return InMetres(kHip, who);
}

}  // namespace content
