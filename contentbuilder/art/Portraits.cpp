/*
 * Models people from a table of features and photographs them, either as head and shoulders or
 * with folded arms on a table. A name is looked up in the table, its row becomes a bust with skin,
 * face, hair, things worn and clothes, and Take turns that bust into a picture. The order in which
 * a bust is put together matters: what is there before the head is scaled and tilted goes along
 * with it, and what comes later stays level. A name that isn't in the table gives a wooden figure
 * without a face.
 */
#include "contentbuilder/art/Portraits.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/Clothes.h"
#include "contentbuilder/art/Hair.h"
#include "contentbuilder/art/Hands.h"
#include "contentbuilder/art/things/Common.h"

namespace content {
namespace {

// Rows of the table are filled by position, so a new field belongs at the end, with a default, or
// all rows have to change.
struct Person {
  const char *name, *ground, *skin, *hair;
  Hairstyle style;
  Face face;
  const char* iris;
  HeadShape head;
  Vector2 size;      // of the head: how wide, how high
  float turn, tilt;  // of the head, in degrees
  Clothes wear;
  const char* clothes;
  // Does nothing unless a row says otherwise, so that it can be called without a check.
  void (*worn)(Bust&) = [](Bust&) {};
  Vector2 gaze = {};
  // Null means no marks on the skin.
  void (Bust::*mark)(const char* color) = nullptr;
  const char* cloth = nullptr;  // around the head

  // Decided by the first letter of the name: renaming a row can change its body.
  bool IsWoman() const { return name[0] == 'f'; }
};

// Short names for the rows, and what Modelled compares with to choose the colour of the marks.
constexpr auto kFreckles = &Bust::AddFreckles, kWrinkles = &Bust::AddWrinkles;

// Low on the nose, so that he looks over them.
void ReadingGlasses(Bust& b) {
  // Whatever is added from here on belongs to the spectacles, so that only they slide down and the
  // head stays where it is.
  const size_t first = b.model.parts.size();
  Spectacles(b, "#C99A3A", {{0.21f, 0.17f}, 0.17f});
  for (size_t i = first; i < b.model.parts.size(); ++i)
    b.model.parts[i].solid = Moved(b.model.parts[i].solid, {0, -0.09f, 0.05f});
}

// PortraitNames offers the people in this order, and DrawPortrait finds them by the name in the
// first field.
const Person kPeople[] = {
    {"male_1",
     "#BFE3F2",
     "#F3C09C",
     "#6A422C",
     Parted,
     {0.07f, -0.03f, Eyes::Open, Mouth::Teeth, 0.05f, 0.05f},
     "#4478A2",
     {.jaw = 0.57f,
      .nose = {0.078f, 0.066f},
      .ears = 1.3f,
      .eyes = 1.04f,
      .brows = 1.1f,
      .form = Nose::Button},
     {1, 0.97f},
     17,
     6,
     Jumper,
     kTeal},
    {"male_2",
     "#FFE2B8",
     "#A86C48",
     "#3A2A26",
     SmallCurls,
     {0.08f, -0.02f, Eyes::Smiling, Mouth::Laugh, 0, 0.04f},
     "",
     {.jaw = 0.52f, .chin = 0.08f, .nose = {0.094f, 0.068f}, .form = Nose::Broad},
     {0.93f, 1.03f},
     17,
     -7,
     Jacket,
     "#44597A",
     [](Bust& b) { Spectacles(b, "#3B3B44"); }},
    {"male_3",
     "#CFE8D5",
     "#F6C6AA",
     "#E4E0DA",
     BaldOnTop,
     {0.1f, -0.05f, Eyes::Open, Mouth::Smile, 0, 0.03f},
     "#5E86A8",
     {.jaw = 0.62f,
      .nose = {0.098f, 0.084f},
      .ears = 1.35f,
      .eyes = 0.94f,
      .brows = 1.8f,
      .form = Nose::Button,
      .lids = 0.02f},
     {1.02f, 0.98f},
     -15,
     4,
     Shirt,
     "#5FA8DC",
     ReadingGlasses,
     {0, 0.015f},
     kWrinkles},
    {"male_4",
     "#F7CFC8",
     "#C58A5C",
     "#3E2A20",
     Turban,
     {0.0f, -0.01f, Eyes::Open, Mouth::Beam, 0, 0.02f},
     "#8A4B22",
     {.jaw = 0.6f, .chin = 0.06f, .nose = {0.09f, 0.078f}, .brows = 1.3f, .form = Nose::Long, .lids = 0.02f},
     {1, 1},
     15,
     -3,
     RollNeck,
     "#7FA650",
     Beard,
     {},
     nullptr,
     "#4F7FC4"},
    {"male_5",
     "#DCD3EE",
     "#DDA274",
     "#2F2628",
     Pompadour,
     {0.06f, -0.03f, Eyes::Wink, Mouth::Grin, 0.06f, 0.12f},
     "#6A4426",
     {.jaw = 0.55f,
      .chin = 0.05f,
      .chinWide = 0.22f,
      .nose = {0.09f, 0.076f},
      .brows = 1.3f,
      .form = Nose::Long},
     {0.95f, 1.02f},
     17,
     -8,
     Hoodie,
     "#E8604F",
     Moustache},
    {"male_6",
     "#F9EDC4",
     "#BC7E56",
     "#2B2224",
     Cropped,
     {0, 0, Eyes::Open, Mouth::Tongue, 0, 0.05f},
     "#6A4426",
     {.jaw = 0.66f,
      .chin = -0.03f,
      .cheeks = 1.08f,
      .nose = {0.076f, 0.064f},
      .ears = 1.15f,
      .eyes = 1.12f,
      .form = Nose::Button,
      .apart = 0.012f},
     {1.06f, 0.95f},
     -16,
     -7,
     Dungarees,
     kGold,
     PeakedCap,
     {-0.02f, 0.01f},
     kFreckles},
    {"male_7",
     "#C9E6E3",
     "#F3C09C",
     "#DDA848",
     Shaggy,
     {0.1f, 0, Eyes::Open, Mouth::Smirk, 0.06f, 0.05f},
     "#4478A2",
     {.jaw = 0.58f, .chin = 0.04f, .chinWide = 0.22f, .nose = {0.086f, 0.074f}},
     {0.97f, 1},
     14,
     7,
     Stripes,
     "#3D5A86",
     [](Bust& b) {
       Spectacles(b, "#26262C", {{0.22f, 0.17f}, 0.12f, 0, "#22303C"});
     }},
    {"male_8",
     "#F2D9E4",
     "#DDA274",
     "#C4C1BE",
     SlickedBack,
     {0.06f, -0.03f, Eyes::Smiling, Mouth::Smile, 0, 0.04f},
     "",
     {.jaw = 0.64f,
      .chin = 0.03f,
      .chinWide = 0.22f,
      .cheeks = 1.06f,
      .nose = {0.1f, 0.084f},
      .ears = 1.2f,
      .brows = 1.6f,
      .form = Nose::Long,
      .mouth = 1.15f},
     {1.03f, 1},
     -16,
     6,
     Shirt,
     kPurple,
     [](Bust& b) { Scarf(b); },
     {},
     kWrinkles},
    {"female_1",
     "#BFE3F2",
     "#FBC9AA",
     "#A8482C",
     Bob,
     {0.07f, -0.04f, Eyes::Open, Mouth::Shy, 0, 0.06f},
     "#5E8A42",
     {.jaw = 0.5f,
      .chin = 0.02f,
      .chinWide = 0.13f,
      .nose = {0.068f, 0.06f},
      .eyes = 1.1f,
      .form = Nose::Button,
      .mouth = 1.2f},
     {0.97f, 1},
     17,
     8,
     Stripes,
     kCoral,
     [](Bust&) {},
     {0.03f, 0.02f},
     kFreckles},
    {"female_2",
     "#FFE2B8",
     "#AE724E",
     "#33262A",
     Afro,
     {0.07f, 0, Eyes::Open, Mouth::Laugh, 0.03f, 0.06f},
     "#8A4B22",
     {.jaw = 0.58f,
      .chinWide = 0.2f,
      .nose = {0.082f, 0.064f},
      .brows = 1.1f,
      .form = Nose::Broad,
      .slant = 0.03f,
      .mouth = 1.06f},
     {1, 0.97f},
     17,
     -5,
     Dots,
     kTeal,
     Earrings},
    {"female_3",
     "#CFE8D5",
     "#D39A6C",
     "#DAD7D4",
     SmallCurls,
     {0.07f, -0.05f, Eyes::Smiling, Mouth::Beam, 0, 0.04f},
     "",
     {.jaw = 0.66f, .cheeks = 1.1f, .nose = {0.088f, 0.076f}, .brows = 1.3f, .form = Nose::Button},
     {1.05f, 0.95f},
     -15,
     -6,
     Jacket,
     "#B8547E",
     [](Bust& b) {
       Spectacles(b, "#E8604F");
       Pearls(b);
     },
     {},
     kWrinkles},
    {"female_4",
     "#F7CFC8",
     "#F0BD8E",
     "#4A3026",
     Headscarf,
     {0.03f, -0.03f, Eyes::Open, Mouth::Smile, 0, 0.03f},
     "#6A4630",
     {.jaw = 0.56f, .chin = 0.02f, .nose = {0.074f, 0.06f}, .eyes = 1.08f, .apart = 0.005f, .slant = 0.03f},
     {1, 1},
     14,
     -5,
     Jumper,
     "#F4B93A",
     [](Bust&) {},
     {-0.02f, 0},
     nullptr,
     "#8C74C8"},
    {"female_5",
     "#DCD3EE",
     "#F8CCB2",
     "#C8693A",
     Pigtails,
     {0.07f, -0.03f, Eyes::Wink, Mouth::Tongue, 0.05f, 0.08f},
     "#3F86B4",
     {.jaw = 0.63f,
      .chin = -0.03f,
      .cheeks = 1.08f,
      .nose = {0.068f, 0.058f},
      .eyes = 1.14f,
      .form = Nose::Button,
      .apart = 0.01f},
     {1.05f, 0.95f},
     17,
     8,
     Dungarees,
     "#FFF8EC",
     [](Bust&) {},
     {},
     kFreckles},
    {"female_6",
     "#F9EDC4",
     "#B98058",
     "#5A3826",
     Waves,
     {0.08f, -0.01f, Eyes::Open, Mouth::Rosy, 0.05f, 0.08f},
     "#A8682A",
     {.jaw = 0.52f, .chin = 0.06f, .nose = {0.078f, 0.066f}, .lids = 0.025f, .slant = 0.035f},
     {0.97f, 1.02f},
     -14,
     6,
     RollNeck,
     kPurple,
     Flower},
    {"female_7",
     "#C9E6E3",
     "#F0BD8E",
     "#2F2628",
     TwoBuns,
     {0.1f, 0.02f, Eyes::Closed, Mouth::Cheer, 0, 0.04f},
     "",
     {.jaw = 0.6f, .cheeks = 1.05f, .nose = {0.072f, 0.06f}, .form = Nose::Button},
     {1.03f, 0.96f},
     15,
     -9,
     Hoodie,
     "#6FB65A",
     Headphones},
    {"female_8",
     "#F2D9E4",
     "#AE724E",
     "#3A2828",
     Locks,
     {0.08f, 0, Eyes::Open, Mouth::Grin, 0.07f, 0.1f},
     "#7A4A2A",
     {.jaw = 0.54f, .chin = 0.05f, .nose = {0.084f, 0.066f}, .eyes = 0.96f, .form = Nose::Broad},
     {0.96f, 1.02f},
     -15,
     -6,
     Shirt,
     "#F29BAF",
     [](Bust& b) {
       Spectacles(b, "#1F8F86", {{0.22f, 0.18f}, 0.1f});
     },
     {-0.02f, 0}}};

// About the neck.
Solid Held(const Person& person, const Solid& solid) {
  // The neck is moved to the origin, scaled there and moved back, so that it stays in place while
  // the head grows away from it. With a height of 1.03 a point at 0.5 goes to (0.5 + 0.5) * 1.03 -
  // 0.5 = 0.53. The depth is left alone.
  constexpr Vector3 neck{0, -0.5f, 0};
  return Turned(Moved(Scaled(Moved(solid, -neck), {person.size.x, person.size.y, 1}), neck),
                {0, 0, person.tilt}, {0, -0.45f, 0});
}

Bust Modelled(const Person& person) {
  // Skin, face, hair and things worn are put on an upright head of plain size first; Held brings
  // them into their pose together.
  Bust b(person.IsWoman(), person.skin, person.hair, person.head);
  b.isFine = true;
  b.iris = person.iris;
  b.gaze = person.gaze;
  b.Blush();
  if (person.mark) (b.*person.mark)(person.mark == kFreckles ? "#D0835A" : "#B47850");
  b.Show(person.face);
  // Where the parts of the hairstyle begin. Among those the matte ones are the cloth of a turban
  // or headscarf and get its colour; what was there before keeps its own.
  const size_t style = b.model.parts.size();
  person.style(b);
  if (person.cloth)
    for (size_t i = style; i < b.model.parts.size(); ++i)
      if (b.model.parts[i].finish == Matte) b.model.parts[i].color = Color::Parse(person.cloth).value();
  // Before the cap is put on, so that the cutting meets only what is there so far and not the cap
  // itself.
  if (person.worn == PeakedCap) CutHair(b);
  person.worn(b);
  // Everything up to here belongs to the head. The paint on a part has a figure of its own, which
  // must go along, or face and freckles would stay behind when the head tilts.
  for (Model::Part& part : b.model.parts) {
    part.solid = Held(person, part.solid);
    for (Model::Paint& paint : part.paints) paint.figure = Held(person, paint.figure);
  }
  // Clothes come after the tilt, so the shoulders stay level. The index keeps the knitting below
  // off the head.
  const size_t clothes = b.model.parts.size();
  person.wear(b, person.clothes);
  if (person.wear == Jumper || person.wear == RollNeck)
    for (size_t i = clothes; i < b.model.parts.size(); ++i)
      b.model.parts[i].solid = Knitted(b.model.parts[i].solid);
  return b;
}

constexpr auto kStranger = "avatar_question", kBoard = "#EBCB9B";

// A wooden figure that has no face yet.
Bust Stranger() {
  constexpr auto ink = "#A9773F";
  // Skin and hair have the same colour, so that the figure looks cut from one piece of wood.
  Bust b(true, kBoard, kBoard);
  // Replaces the first part, which has to be the head that the constructor made, by an egg joined
  // to a neck.
  b.model.parts[0].solid = Join(Egg({0, 0.3f, 0}, {0.66f, 0.72f, 0.62f}),
                                Rod({0, -0.2f, -0.1f}, {0, -0.64f, -0.08f}, 0.22f, 0.27f), 0.1f);
  std::vector<Vector2> hook;
  // The hook of a question mark, clockwise on a circle of radius 0.2 around (0, 0.6), where angle
  // 0 is the top. It runs from -1.5, at the left, to 2.46, at the lower right; then two points
  // lead it straight down the middle.
  for (int i = 0; i <= 12; ++i) {
    float angle = -1.5f + float(i) * 0.33f;
    hook.push_back({0.2f * std::sin(angle), 0.6f + 0.2f * std::cos(angle)});
  }
  hook.insert(hook.end(), {{0, 0.36f}, {0, 0.3f}});
  b.model.Draw(ink, Stroke(hook, 0.06f));
  b.model.Draw(ink, Circle({0, 0.12f}, 0.085f));  // the nose is its dot
  b.Dress(kTeal);
  return b;
}

// Keeps skin and clothes beside the bust, because DrawAtTable has to make arms to match.
struct Sitter {
  Bust bust;
  const char *skin, *clothes;
  float turn;
};

Sitter SitterNamed(const std::string& name) {
  // The name is compared as text, since one side is a std::string. No match is no error: any
  // unknown name gets the stranger, not just his own.
  const auto* person = std::ranges::find(kPeople, name, &Person::name);
  if (person == std::end(kPeople)) return {Stranger(), kBoard, kTeal, 17};
  return {Modelled(*person), person->skin, person->clothes, person->turn};
}

// The view is a square, as is the picture; another shape would stretch the figure.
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

std::vector<PortraitName> PortraitNames() {
  // The stranger comes first, before all people of the table.
  std::vector<PortraitName> names{{kStranger, "#DDCBAE"}};
  for (const Person& person : kPeople) names.push_back({person.name, person.ground});
  return names;
}

engine::Image DrawPortrait(const std::string& name, int size) {
  // As wide to the left as to the right of the middle: -1.19 and -1.19 + 2.38 = 1.19.
  return Take(SitterNamed(name), size, {-1.19f, -0.97f, 2.38f, 2.38f});
}

engine::Image DrawAtTable(const std::string& name, int size) {
  Sitter sitter = SitterNamed(name);
  Bust& b = sitter.bust;
  // Before the arms are added, so that only the body ends at the table and the arms stay whole.
  for (Model::Part& part : b.model.parts) part.solid = Cut(part.solid, Box({0, -2.14f, 0}, {3, 1, 3}, 0));
  for (float side : {-1.f, 1.f}) {
    const bool isAbove = side > 0;
    // Each arm starts on its own side and ends 0.12 beyond the middle, so that the two cross. One
    // wrist lies 0.1 higher and less far ahead than the other, or they would run into each other.
    const Vector3 elbow{side * 0.88f, -1.08f, 0.3f},
        wrist{-side * 0.12f, isAbove ? -1 : -1.1f, isAbove ? 0.62f : 0.78f},
        along = (wrist - elbow).Normalized();
    // The shoulders of women are narrower, so their sleeves begin closer to the middle.
    AddSleeve(b, sitter.clothes, "#FFF8EC", {side * (b.woman ? 0.54f : 0.62f), -0.92f, -0.02f}, elbow, wrist);
    // The hand follows the direction of the forearm. Wrist and fist are joined into one solid, so
    // that no seam shows between them.
    b.model.Add(
        sitter.skin, Skin,
        Join(Rod(wrist, wrist + along * 0.14f, 0.1f), Fist(wrist + along * 0.16f, along, side, 1.1f), 0.06f));
  }
  // Wider than a portrait, as elbows at 0.88 with their sleeves need room on both sides.
  return Take(sitter, size, {-1.33f, -1.32f, 2.66f, 2.66f});
}

}  // namespace content
