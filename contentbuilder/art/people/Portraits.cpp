/*
 * Models the heads and busts of the people in kPeople and photographs them, alone or sitting at a
 * table. Head builds face, hair and extras and then sizes and tilts them together; Modelled adds
 * the clothes afterwards, so the body stays upright. SitterNamed bundles a bust with what its
 * picture needs, and Take photographs it for DrawPortrait and DrawAtTable. ModelHead stops before
 * the clothes and returns the means to add them. A name that is not found gives the wooden
 * stranger instead of an error.
 */
#include "contentbuilder/art/people/Portraits.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/AtTable.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"

namespace content::people {
namespace {

// One row of kPeople. The defaults let a row leave out what it does not need: worn then does
// nothing and can be called unasked, while mark and cloth are null and Head tests them first.
struct Person {
  const char *name, *ground, *skin, *hair;
  Hairstyle style;
  Face face;
  const char* iris = "";
  HeadShape head;
  Vector2 size;      // of the head: how wide, how high
  float turn, tilt;  // of the head, in degrees
  Clothes wear;
  const char* clothes;
  void (*worn)(Bust&) = [](Bust&) {};
  Vector2 gaze = {};
  void (Bust::*mark)(const char* color) = nullptr;
  const char* cloth = nullptr;     // around the head
  Doing doing = Doing::FoldsArms;  // at a table

  // The name decides: "female_1" starts with f, "male_1" does not. Renaming a person can thus
  // change the build of the bust and the glad mouth.
  bool IsWoman() const { return name[0] == 'f'; }
};

// Names for the two member functions, so that rows can store one and Head can compare it to choose
// the colour.
constexpr auto kFreckles = &Bust::AddFreckles, kWrinkles = &Bust::AddWrinkles;

// Low on the nose, so that he looks over them.
void ReadingGlasses(Bust& b) {
  // Remembers where the parts of the glasses begin, since Spectacles appends them to those of the
  // head, which must not move along.
  const size_t first = b.model.parts.size();
  Spectacles(b, "#C99A3A", {{0.21f, 0.17f}, 0.17f});
  for (size_t i = first; i < b.model.parts.size(); ++i)
    b.model.parts[i].solid = Moved(b.model.parts[i].solid, {0, -0.09f, 0.05f});
}

// PortraitNames lists them in this order. Within a row the fields must follow the order in Person,
// as designated initialisers demand.
const Person kPeople[] = {
    {.name = "male_1",
     .ground = "#BFE3F2",
     .skin = "#F3C09C",
     .hair = "#6A422C",
     .style = Parted,
     .face = {0.07f, -0.03f, Eyes::Open, Mouth::Teeth, 0.05f, 0.05f},
     .iris = "#4478A2",
     .head = {.jaw = 0.57f,
              .nose = {0.078f, 0.066f},
              .ears = 1.3f,
              .eyes = 1.04f,
              .brows = 1.1f,
              .form = Nose::Button},
     .size = {1, 0.97f},
     .turn = 17,
     .tilt = 6,
     .wear = Jumper,
     .clothes = kTeal,
     .doing = Doing::Praises},
    {.name = "male_2",
     .ground = "#FFE2B8",
     .skin = "#A86C48",
     .hair = "#3A2A26",
     .style = SmallCurls,
     .face = {0.08f, -0.02f, Eyes::Smiling, Mouth::Laugh, 0, 0.04f},
     .head = {.jaw = 0.52f, .chin = 0.08f, .nose = {0.094f, 0.068f}, .form = Nose::Broad},
     .size = {0.93f, 1.03f},
     .turn = 17,
     .tilt = -7,
     .wear = Jacket,
     .clothes = "#44597A",
     .worn = [](Bust& b) { Spectacles(b, "#3B3B44"); },
     .doing = Doing::LiftsMug},
    {.name = "male_3",
     .ground = "#CFE8D5",
     .skin = "#F6C6AA",
     .hair = "#E4E0DA",
     .style = BaldOnTop,
     .face = {0.1f, -0.05f, Eyes::Open, Mouth::Smile, 0, 0.03f},
     .iris = "#5E86A8",
     .head = {.jaw = 0.62f,
              .nose = {0.098f, 0.084f},
              .ears = 1.35f,
              .eyes = 0.94f,
              .brows = 1.8f,
              .form = Nose::Button,
              .lids = 0.02f},
     .size = {1.02f, 0.98f},
     .turn = -15,
     .tilt = 4,
     .wear = Shirt,
     .clothes = "#5FA8DC",
     .worn = ReadingGlasses,
     .gaze = {0, 0.015f},
     .mark = kWrinkles,
     .doing = Doing::Reads},
    {.name = "male_4",
     .ground = "#F7CFC8",
     .skin = "#C58A5C",
     .hair = "#3E2A20",
     .style = Turban,
     .face = {0.0f, -0.01f, Eyes::Open, Mouth::Beam, 0, 0.02f},
     .iris = "#8A4B22",
     .head = {.jaw = 0.6f,
              .chin = 0.06f,
              .nose = {0.09f, 0.078f},
              .brows = 1.3f,
              .form = Nose::Long,
              .lids = 0.02f},
     .size = {1, 1},
     .turn = 15,
     .tilt = -3,
     .wear = RollNeck,
     .clothes = "#7FA650",
     .worn = Beard,
     .cloth = "#4F7FC4",
     .doing = Doing::LiftsBrush},
    {.name = "male_5",
     .ground = "#DCD3EE",
     .skin = "#DDA274",
     .hair = "#2F2628",
     .style = Pompadour,
     .face = {0.06f, -0.03f, Eyes::Wink, Mouth::Grin, 0.06f, 0.12f},
     .iris = "#6A4426",
     .head = {.jaw = 0.55f,
              .chin = 0.05f,
              .chinWide = 0.22f,
              .nose = {0.09f, 0.076f},
              .brows = 1.3f,
              .form = Nose::Long},
     .size = {0.95f, 1.02f},
     .turn = 17,
     .tilt = -8,
     .wear = Hoodie,
     .clothes = "#E8604F",
     .worn = Moustache,
     .doing = Doing::LeansOnHand},
    {.name = "male_6",
     .ground = "#F9EDC4",
     .skin = "#BC7E56",
     .hair = "#2B2224",
     .style = Cropped,
     .face = {0, 0, Eyes::Open, Mouth::Tongue, 0, 0.05f},
     .iris = "#6A4426",
     .head = {.jaw = 0.66f,
              .chin = -0.03f,
              .cheeks = 1.08f,
              .nose = {0.076f, 0.064f},
              .ears = 1.15f,
              .eyes = 1.12f,
              .form = Nose::Button,
              .apart = 0.012f},
     .size = {1.06f, 0.95f},
     .turn = -16,
     .tilt = -7,
     .wear = Dungarees,
     .clothes = kGold,
     .worn = PeakedCap,
     .gaze = {-0.02f, 0.01f},
     .mark = kFreckles,
     .doing = Doing::LiftsIce},
    {.name = "male_7",
     .ground = "#C9E6E3",
     .skin = "#F3C09C",
     .hair = "#DDA848",
     .style = Shaggy,
     .face = {0.1f, 0, Eyes::Open, Mouth::Smirk, 0.06f, 0.05f},
     .iris = "#4478A2",
     .head = {.jaw = 0.58f, .chin = 0.04f, .chinWide = 0.22f, .nose = {0.086f, 0.074f}},
     .size = {0.97f, 1},
     .turn = 14,
     .tilt = 7,
     .wear = Stripes,
     .clothes = "#3D5A86",
     .worn =
         [](Bust& b) {
           Spectacles(b, "#26262C", {{0.22f, 0.17f}, 0.12f, 0, "#22303C"});
         }},
    {.name = "male_8",
     .ground = "#F2D9E4",
     .skin = "#DDA274",
     .hair = "#C4C1BE",
     .style = SlickedBack,
     .face = {0.06f, -0.03f, Eyes::Smiling, Mouth::Smile, 0, 0.04f},
     .head = {.jaw = 0.64f,
              .chin = 0.03f,
              .chinWide = 0.22f,
              .cheeks = 1.06f,
              .nose = {0.1f, 0.084f},
              .ears = 1.2f,
              .brows = 1.6f,
              .form = Nose::Long,
              .mouth = 1.15f},
     .size = {1.03f, 1},
     .turn = -16,
     .tilt = 6,
     .wear = Shirt,
     .clothes = kPurple,
     .worn = [](Bust& b) { Scarf(b); },
     .mark = kWrinkles,
     .doing = Doing::LiftsTulip},
    {.name = "female_1",
     .ground = "#BFE3F2",
     .skin = "#FBC9AA",
     .hair = "#A8482C",
     .style = Bob,
     .face = {0.07f, -0.04f, Eyes::Open, Mouth::Shy, 0, 0.06f},
     .iris = "#5E8A42",
     .head = {.jaw = 0.5f,
              .chin = 0.02f,
              .chinWide = 0.13f,
              .nose = {0.068f, 0.06f},
              .eyes = 1.1f,
              .form = Nose::Button,
              .mouth = 1.2f},
     .size = {0.97f, 1},
     .turn = 17,
     .tilt = 8,
     .wear = Stripes,
     .clothes = kCoral,
     .gaze = {0.03f, 0.02f},
     .mark = kFreckles,
     .doing = Doing::LeansOnHand},
    {.name = "female_2",
     .ground = "#FFE2B8",
     .skin = "#AE724E",
     .hair = "#33262A",
     .style = Afro,
     .face = {0.07f, 0, Eyes::Open, Mouth::Laugh, 0.03f, 0.06f},
     .iris = "#8A4B22",
     .head = {.jaw = 0.58f,
              .chinWide = 0.2f,
              .nose = {0.082f, 0.064f},
              .brows = 1.1f,
              .form = Nose::Broad,
              .slant = 0.03f,
              .mouth = 1.06f},
     .size = {1, 0.97f},
     .turn = 17,
     .tilt = -5,
     .wear = Dots,
     .clothes = kTeal,
     .worn = Earrings,
     .doing = Doing::Waves},
    {.name = "female_3",
     .ground = "#CFE8D5",
     .skin = "#D39A6C",
     .hair = "#DAD7D4",
     .style = SmallCurls,
     .face = {0.07f, -0.05f, Eyes::Smiling, Mouth::Beam, 0, 0.04f},
     .head = {.jaw = 0.66f, .cheeks = 1.1f, .nose = {0.088f, 0.076f}, .brows = 1.3f, .form = Nose::Button},
     .size = {1.05f, 0.95f},
     .turn = -15,
     .tilt = -6,
     .wear = Jacket,
     .clothes = "#B8547E",
     .worn =
         [](Bust& b) {
           // A row holds one function for extras, so two of them are wrapped in a lambda.
           Spectacles(b, "#E8604F");
           Pearls(b);
         },
     .mark = kWrinkles,
     .doing = Doing::WarmsHands},
    {.name = "female_4",
     .ground = "#F7CFC8",
     .skin = "#F0BD8E",
     .hair = "#4A3026",
     .style = Headscarf,
     .face = {0.03f, -0.03f, Eyes::Open, Mouth::Smile, 0, 0.03f},
     .iris = "#6A4630",
     .head = {.jaw = 0.56f,
              .chin = 0.02f,
              .nose = {0.074f, 0.06f},
              .eyes = 1.08f,
              .apart = 0.005f,
              .slant = 0.03f},
     .size = {1, 1},
     .turn = 14,
     .tilt = -5,
     .wear = Jumper,
     .clothes = "#F4B93A",
     .gaze = {-0.02f, 0},
     .cloth = "#8C74C8",
     .doing = Doing::HoldsHouse},
    {.name = "female_5",
     .ground = "#DCD3EE",
     .skin = "#F8CCB2",
     .hair = "#C8693A",
     .style = Pigtails,
     .face = {0.07f, -0.03f, Eyes::Wink, Mouth::Tongue, 0.05f, 0.08f},
     .iris = "#3F86B4",
     .head = {.jaw = 0.63f,
              .chin = -0.03f,
              .cheeks = 1.08f,
              .nose = {0.068f, 0.058f},
              .eyes = 1.14f,
              .form = Nose::Button,
              .apart = 0.01f},
     .size = {1.05f, 0.95f},
     .turn = 17,
     .tilt = 8,
     .wear = Dungarees,
     .clothes = "#FFF8EC",
     .mark = kFreckles,
     .doing = Doing::Wins},
    {.name = "female_6",
     .ground = "#F9EDC4",
     .skin = "#B98058",
     .hair = "#5A3826",
     .style = Waves,
     .face = {0.08f, -0.01f, Eyes::Open, Mouth::Rosy, 0.05f, 0.08f},
     .iris = "#A8682A",
     .head = {.jaw = 0.52f, .chin = 0.06f, .nose = {0.078f, 0.066f}, .lids = 0.025f, .slant = 0.035f},
     .size = {0.97f, 1.02f},
     .turn = -14,
     .tilt = 6,
     .wear = RollNeck,
     .clothes = kPurple,
     .worn = Flower,
     .doing = Doing::LeansOnHand},
    {.name = "female_7",
     .ground = "#C9E6E3",
     .skin = "#F0BD8E",
     .hair = "#2F2628",
     .style = TwoBuns,
     .face = {0.1f, 0.02f, Eyes::Closed, Mouth::Cheer, 0, 0.04f},
     .head = {.jaw = 0.6f, .cheeks = 1.05f, .nose = {0.072f, 0.06f}, .form = Nose::Button},
     .size = {1.03f, 0.96f},
     .turn = 15,
     .tilt = -9,
     .wear = Hoodie,
     .clothes = "#6FB65A",
     .worn = Headphones,
     .doing = Doing::Listens},
    {.name = "female_8",
     .ground = "#F2D9E4",
     .skin = "#AE724E",
     .hair = "#3A2828",
     .style = Locks,
     .face = {0.08f, 0, Eyes::Open, Mouth::Grin, 0.07f, 0.1f},
     .iris = "#7A4A2A",
     .head = {.jaw = 0.54f, .chin = 0.05f, .nose = {0.084f, 0.066f}, .eyes = 0.96f, .form = Nose::Broad},
     .size = {0.96f, 1.02f},
     .turn = -15,
     .tilt = -6,
     .wear = Shirt,
     .clothes = "#F29BAF",
     .worn =
         [](Bust& b) {
           Spectacles(b, "#1F8F86", {{0.22f, 0.18f}, 0.1f});
         },
     .gaze = {-0.02f, 0},
     .doing = Doing::Points}};

// About the neck.
Solid Held(const Person& person, const Solid& solid) {
  // The size works from the neck and the tilt about a point slightly above it, so that the head
  // stays on the body.
  constexpr Vector3 neck{0, -0.5f, 0}, pivot{0, -0.45f, 0};
  const float turn = engine::Radians(person.tilt), cos = std::cos(turn), sin = std::sin(turn);
  // Bent gets the way back: for a point of the finished head, the lambda finds the point of the
  // original one. It therefore undoes the tilt first and the size second, and divides where one
  // would expect a product. Without tilt, at a width of 1.05, x = 0.42 looks up x = 0.4, which
  // makes the head wider.
  return Bent(
      solid,
      [=, size = person.size](const Vector3& p) {
        // A positive tilt carries the crown towards negative x. DrawAtTable depends on this sign
        // when it picks the hand that holds the head.
        const Vector3 q = p - pivot,
                      upright = pivot + Vector3{cos * q.x + sin * q.y, cos * q.y - sin * q.x, q.z} - neck;
        return neck + Vector3{upright.x / size.x, upright.y / size.y, upright.z};
      },
      std::min({person.size.x, person.size.y, 1.f}));
}

// Whoever always laughs opens his eyes.
Face GladFace(const Person& person) {
  // The glad face differs from the usual one in its eyes at least: smiling or closed eyes open,
  // and others, a wink included, begin to smile.
  const bool laughs = person.face.eyes == Eyes::Smiling || person.face.eyes == Eyes::Closed;
  if (laughs) return {0.12f, 0, Eyes::Open, Mouth::Laugh, 0, 0.02f};
  return {0.12f, 0, Eyes::Smiling, person.IsWoman() ? Mouth::Laugh : Mouth::Beam, 0, 0.02f};
}

// The order counts. The hair has to follow the first part count, extras come after the hair, and
// the tilt comes last because it takes in what is there by then.
Bust Head(const Person& person, bool isGlad) {
  Bust b(person.IsWoman(), person.skin, person.hair, person.head);
  b.isFine = true;
  b.iris = *person.iris ? person.iris : "#6A4426";
  b.gaze = person.gaze;
  b.Blush();
  if (person.mark) (b.*person.mark)(person.mark == kFreckles ? "#D0835A" : "#B47850");
  b.Show(isGlad ? GladFace(person) : person.face);
  const size_t style = b.model.parts.size();
  person.style(b);
  // Dyes the cloth of a turban or headscarf: among the parts that the hairstyle has just added,
  // the matte ones take the colour of the cloth. Face and skin came earlier and are not touched.
  if (person.cloth)
    for (size_t i = style; i < b.model.parts.size(); ++i)
      if (b.model.parts[i].finish == Matte) b.model.parts[i].color = Color::Parse(person.cloth).value();
  // Hair is cut before the cap goes on. The other extras leave it as it is.
  if (person.worn == PeakedCap) CutHair(b);
  person.worn(b);
  // Solids and painted figures go through the same mapping, or the painted features would stay
  // behind when the head tilts.
  for (Model::Part& part : b.model.parts) {
    part.solid = Held(person, part.solid);
    for (Model::Paint& paint : part.paints) paint.figure = Held(person, paint.figure);
  }
  return b;
}

// The clothes come after Head has tilted its parts, so they keep upright. Jumpers and roll necks
// get their knitting on each part that the clothes added, counted from `clothes`.
Bust Modelled(const Person& person) {
  Bust b = Head(person, false);
  const size_t clothes = b.model.parts.size();
  person.wear(b, person.clothes);
  if (person.wear == Jumper || person.wear == RollNeck)
    for (size_t i = clothes; i < b.model.parts.size(); ++i)
      b.model.parts[i].solid = Knitted(b.model.parts[i].solid);
  return b;
}

// The name is listed by PortraitNames but not looked up: it is missing from kPeople, and that is
// what leads to the stranger.
constexpr auto kStranger = "avatar_question", kBoard = "#EBCB9B";

// A wooden figure that has no face yet.
Bust StrangersHead() {
  constexpr auto ink = "#A9773F";
  Bust b(true, kBoard, kBoard);
  // Replaces the first part that the constructor made with a plain egg on a neck, so it relies on
  // that part being there.
  b.model.parts[0].solid = Join(Egg({0, 0.3f, 0}, {0.66f, 0.72f, 0.62f}),
                                Rod({0, -0.2f, -0.1f}, {0, -0.64f, -0.08f}, 0.22f, 0.27f), 0.1f);
  std::vector<Vector2> hook;
  // Thirteen points go clockwise around (0, 0.6) with radius 0.2. The angle runs from -1.5 to -1.5
  // + 12 * 0.33 = 2.46, that is from about (-0.2, 0.61) over the top to (0.13, 0.44). The two
  // points added afterwards lead down the middle as the stem.
  for (int i = 0; i <= 12; ++i) {
    float angle = -1.5f + float(i) * 0.33f;
    hook.push_back({0.2f * std::sin(angle), 0.6f + 0.2f * std::cos(angle)});
  }
  hook.insert(hook.end(), {{0, 0.36f}, {0, 0.3f}});
  b.model.Draw(ink, Stroke(hook, 0.06f));
  b.model.Draw(ink, Circle({0, 0.12f}, 0.085f));  // the nose is its dot
  return b;
}

Bust Stranger() {
  Bust b = StrangersHead();
  b.Dress(kTeal);
  return b;
}

// A bust with what is needed to photograph it and to add arms in matching colours. It owns its
// bust, so DrawAtTable can cut it without touching anything shared.
struct Sitter {
  Bust bust;
  const char *skin, *clothes;
  float turn, tilt = 0;
  Doing doing = Doing::FoldsArms;
};

// Whatever is not in kPeople becomes the stranger, who faces like most of the others, with no tilt
// and folded arms. The values are given in the order of the fields.
Sitter SitterNamed(const std::string& name) {
  const auto* person = std::ranges::find(kPeople, name, &Person::name);
  if (person == std::end(kPeople)) return {Stranger(), kBoard, kTeal, 17};
  return {Modelled(*person), person->skin, person->clothes, person->turn, person->tilt, person->doing};
}

// Square like the pictures of Take, from -1.19 to 1.19 across and from -0.97 to 1.41 upwards.
constexpr engine::Rect kDownToShoulders{-1.19f, -0.97f, 2.38f, 2.38f};

// The view has to be square, because size serves as both width and height.
engine::Image Take(const Sitter& sitter, int size, const engine::Rect& view) {
  return Photograph(sitter.bust.model, {.width = size,
                                        .height = size,
                                        .turn = sitter.turn,
                                        .pitch = 4,
                                        .view = view,
                                        .rim = 1.9f,
                                        .light = kGolden});
}

}  // namespace

// The stranger comes first, then the people in the order of kPeople.
std::vector<PortraitName> PortraitNames() {
  std::vector<PortraitName> names{{kStranger, "#DDCBAE"}};
  for (const Person& person : kPeople) names.push_back({person.name, person.ground});
  return names;
}

// The head is already sized and tilted, but has no clothes: the function and the colour for them
// are returned beside it. For the stranger isGlad has no effect, as it has no face.
Undressed ModelHead(const std::string& name, bool isGlad) {
  const auto* person = std::ranges::find(kPeople, name, &Person::name);
  if (person == std::end(kPeople)) return {StrangersHead(), kBoard, Shirt, kTeal};
  return {Head(*person, isGlad), person->skin, person->wear, person->clothes};
}

engine::Image DrawPortrait(const std::string& name, int size) {
  return Take(SitterNamed(name), size, kDownToShoulders);
}

engine::Image DrawAtTable(const std::string& name, int size) {
  Sitter sitter = SitterNamed(name);
  Bust& b = sitter.bust;
  // The body is cut off at the table before the arms are put on, or they would be cut as well.
  for (Model::Part& part : b.model.parts) part.solid = Cut(part.solid, Box({0, -2.14f, 0}, {3, 1, 3}, 0));
  // The head leans to a hand that holds it; others are on the side that one sees more of.
  const float seen = sitter.doing == Doing::LeansOnHand ? -sitter.tilt : sitter.turn;
  // With a tilt of 8, female_1 leans towards negative x, so `seen` is -8 and the arm goes to side
  // -1. male_3 reads instead, and his turn of -15 gives -1 too. Zero counts as side 1.
  PutArmsOnTable(b, sitter.skin, sitter.clothes, sitter.doing, seen < 0 ? -1.f : 1.f);
  // Wider than the portrait, 2.72 instead of 2.38, which leaves room for the arms and the edge of
  // the table.
  return Take(sitter, size, {-1.36f, -1.35f, 2.72f, 2.72f});
}

}  // namespace content::people
