/*
 * Turns the name of a part, such as "Hair_F_03", into a picture for layering or into a mesh for a
 * whole figure. Tables hold the looks, men in row 0 and women in row 1, so a bool picks the row
 * and the digits in a name pick the column; moving an entry changes what its name means. PartName
 * takes a name apart, MakeHead or Wearer builds the Bust that carries the part, a function from
 * the tables adds to its model, and Photograph or OnFigure makes the result. Measures of a face
 * must be in the HeadShape before the Bust exists, because the constructor builds the head from
 * them.
 */
#include "contentbuilder/art/people/Avatars.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Figures.h"
#include "contentbuilder/art/people/Hair.h"

namespace content::people {
namespace {

// kBrows serves where the hair is cloth or there is none, kBeard where a name brings no hair
// colour of its own.
constexpr auto kBrows = "#4A3026", kBeard = "#5E3D2B", kShirt = "#FFF8EC";

// ---- Eyes and mouths

constexpr float kAside = 0.06f;  // smiles rise a little to one side

// Works at two moments: Shape before the Bust is made, Show afterwards. The iris is read for eyes
// that AddEye draws, so it has no effect where both eyes are smiling strokes, and with a wink it
// colours one eye.
struct Expression {
  Eyes eyes;
  Mouth mouth;
  const char* iris = "#8A4B22";
  float size = 1, apart = 0, lids = 0, slant = 0, wide = 1;  // as in HeadShape

  // Overwrites these five measures whatever the head had in them, so a caller's own changes to
  // them have to come later, as in MakeHead. Size and distance shape the balls in the head as well
  // as the eyes drawn on them, which keeps the two together.
  void Shape(HeadShape& head) const {
    head.eyes = size, head.apart = apart, head.lids = lids, head.slant = slant, head.mouth = wide;
  }
  // The iris has to be set first, since Show parses it while adding the eyes. Brows are not shown
  // here; they come with the hair.
  void Show(Bust& b) const {
    b.iris = iris;
    b.Show(eyes, mouth, kAside);
  }
};
// Values left out at the end keep the defaults of Expression. The third number after the iris is
// lids: 0.01 puts the upper lid of an open eye at 0.145 instead of 0.155 above its middle.
constexpr Expression kFaces[2][6] = {{{Eyes::Open, Mouth::Beam, "#4478A2", 1, 0.005f},
                                      {Eyes::Smiling, Mouth::Laugh, ""},
                                      {Eyes::Open, Mouth::Teeth, "#6A8644", 1, 0, 0.01f},
                                      {Eyes::Wink, Mouth::Cheer},
                                      {Eyes::Open, Mouth::Laugh, "#8A4B22", 1.08f, 0.01f},
                                      {Eyes::Open, Mouth::Smile, "#A8682A", 1, 0, 0.015f}},
                                     {{Eyes::Open, Mouth::Cheer, "#668A46", 1.06f, 0.005f},
                                      {Eyes::Open, Mouth::Laugh, "#8A4B22", 1, 0, 0, 0.02f},
                                      {Eyes::Smiling, Mouth::Beam, ""},
                                      {Eyes::Wink, Mouth::Grin, "#4478A2", 1.04f, 0.01f},
                                      {Eyes::Open, Mouth::Rosy, "#A8682A", 1.04f, 0, 0.01f, 0.03f},
                                      {Eyes::Open, Mouth::Shy, "#6A4630", 1.1f, 0.01f, 0, 0, 1.15f}}};

// Of those who have just bought a house, in the order of their heads.
constexpr Expression kJoy[] = {{Eyes::Open, Mouth::Laugh, "#4478A2"},
                               {Eyes::Smiling, Mouth::Laugh, "", 1, 0, 0, 0, 1.1f},
                               {Eyes::Open, Mouth::Grin, "#8A4B22", 1, 0, 0, 0, 1.1f},
                               {Eyes::Open, Mouth::Laugh, "#8A4B22", 1.06f, 0.01f},
                               {Eyes::Smiling, Mouth::Grin, "", 1, 0, 0, 0, 1.1f},
                               {Eyes::Open, Mouth::Cheer, "#6A8644", 1, 0, 0, 0, 1.1f}};

// ---- Heads

using Mark = void (Bust::*)(const char* color);
// Named so that MakeHead can both call them through a pointer and tell wrinkles from freckles by
// comparing it.
constexpr Mark kFreckles = &Bust::AddFreckles, kWrinkles = &Bust::AddWrinkles;
// "mark" is the colour handed to "add", so it shows on those heads that have freckles or wrinkles.
struct HeadLook {
  const char *skin, *blush, *mark;
  HeadShape shape;
  Mark add = nullptr;
};
// Oval, broad, long, round, narrow, and old with red cheeks; then a heart, an oval, a grandmother's, a long,
// a broad and a round one.
constexpr HeadLook kHeads[2][6] = {
    {{"#F3C09C", "#F0695A", "#D98C66", {.jaw = 0.57f, .chin = 0.03f, .nose = {0.085f, 0.07f}, .ears = 1.1f}},
     {"#DDA274",
      "#E0664C",
      "#C58754",
      {.jaw = 0.63f, .chin = 0.03f, .chinWide = 0.22f, .nose = {0.095f, 0.078f}, .form = Nose::Long},
      kWrinkles},
     {"#C58A5C",
      "#CF5F42",
      "#8F5630",
      {.jaw = 0.52f, .chin = 0.08f, .nose = {0.085f, 0.075f}, .form = Nose::Long}},
     {"#BC7E56",
      "#CC5A40",
      "#8A5434",
      {.jaw = 0.67f, .chin = -0.02f, .nose = {0.088f, 0.075f}, .ears = 1.1f, .form = Nose::Button}},
     {"#A86C48",
      "#B84E36",
      "#6A3C28",
      {.jaw = 0.54f, .chin = 0.07f, .nose = {0.092f, 0.068f}, .form = Nose::Broad}},
     {"#F6C6AA",
      "#F0695A",
      "#E0A088",
      {.jaw = 0.64f, .nose = {0.092f, 0.078f}, .ears = 1.2f, .form = Nose::Button},
      kWrinkles}},
    {{"#FBC9AA",
      "#F0695A",
      "#E08F62",
      {.jaw = 0.5f, .chin = 0.02f, .chinWide = 0.13f, .nose = {0.07f, 0.062f}, .form = Nose::Button},
      kFreckles},
     {"#F0BD8E", "#EA6A55", "#C98655", {.jaw = 0.57f, .chin = 0.03f, .nose = {0.076f, 0.062f}}},
     {"#D39A6C",
      "#D8624A",
      "#B87E50",
      {.jaw = 0.66f, .nose = {0.084f, 0.072f}, .form = Nose::Button},
      kWrinkles},
     {"#B98058", "#C95C42", "#8A5636", {.jaw = 0.52f, .chin = 0.07f, .nose = {0.08f, 0.065f}}},
     {"#AE724E",
      "#BE523A",
      "#744430",
      {.jaw = 0.6f, .chinWide = 0.2f, .nose = {0.082f, 0.064f}, .form = Nose::Broad}},
     {"#F8CCB2",
      "#F0695A",
      "#DE9C80",
      {.jaw = 0.64f, .chin = -0.03f, .nose = {0.072f, 0.062f}, .form = Nose::Button}}}};

// Without a face this is the bare head for the layered pictures, which get eyes and brows from
// other layers. With one, the head is reshaped for a figure, but the caller still has to show the
// face on the result.
Bust MakeHead(bool woman, int number, const Expression* face = nullptr) {
  const HeadLook& look = kHeads[woman][number];
  // A copy, because the table is constant and the changes below are for this head alone.
  HeadShape shape = look.shape;
  if (face) {  // one looks down on a rounder chin, and at features that are clear from afar
    // A chin of 0.08 shrinks to 0.048, and one of -0.02 to -0.012, so long and short chins both
    // move towards the middle. The width is raised to at least 0.24 and is not reduced if it is
    // greater.
    shape.chin *= 0.6f, shape.chinWide = std::max(shape.chinWide, 0.24f);
    face->Shape(shape);
    // Has to follow Shape, which assigns the size: 1.06 becomes about 1.19. The other way round
    // the enlargement would be lost.
    shape.eyes *= 1.12f;
  }
  Bust b(woman, look.skin, kBrows, shape);
  b.Blush(look.blush);
  // Wrinkles are left out when there is a face, while freckles stay.
  if (look.add && !(face && look.add == kWrinkles)) (b.*look.add)(look.mark);
  return b;
}

// ---- Clothes

struct ClothesLook {
  // Adds a garment to the Bust. Its address also tells DrawAvatarPart which clothes are knitted.
  Clothes wear;
  const char* color;
};
// AvatarSleeves hands out these colours in the same order, so that an index means the same garment
// there and in names such as "Body_M_00".
constexpr ClothesLook kClothes[2][8] = {{{Jumper, kTeal},
                                         {Shirt, "#5FA8DC"},
                                         {Stripes, "#3D5A86"},
                                         {Dungarees, kGold},
                                         {Jacket, "#44597A"},
                                         {Hoodie, "#E8604F"},
                                         {RollNeck, "#7FA650"},
                                         {Shirt, kPurple}},
                                        {{Stripes, kCoral},
                                         {Jumper, "#F4B93A"},
                                         {Dungarees, kShirt},
                                         {Dots, kTeal},
                                         {Jacket, "#B8547E"},
                                         {RollNeck, kPurple},
                                         {Shirt, "#F29BAF"},
                                         {Hoodie, "#6FB65A"}}};

// ---- Hair

struct HairLook {
  // A style takes nothing but the Bust, so the colour reaches it through the Bust that Wearer
  // makes.
  Hairstyle style;
  const char* color;
  // "bushy" scales the thickness of both brows, whereas "raised" lifts just the one at negative x.
  // A negative tilt lifts the ends at the nose and lowers the outer ones.
  float bushy = 1, raised = 0, tilt = -0.01f;  // the brows

  // Here the colour is that of the cloth, so neither brows nor beards may take it.
  bool IsCloth() const { return style == Turban || style == Headscarf; }
  // Adds up the three channels without weights. Beards beside such dark hair get no colour of
  // their own in BeardNames.
  bool IsDark() const {
    const engine::Color c = engine::Color::Parse(color).value();
    return c.r + c.g + c.b < 1;
  }
  // A blue turban would otherwise come with blue brows.
  const char* Brows() const { return IsCloth() ? kBrows : color; }
};
constexpr HairLook kHairs[2][12] = {{{Parted, "#6A422C", 1.2f, 0, -0.035f},
                                     {Pompadour, "#2F2628", 1.25f, 0.05f},
                                     {BaldOnTop, "#E4E0DA", 1.7f, 0, -0.04f},
                                     {Mop, "#C8693A", 0.9f},
                                     {SmallCurls, "#3A2A26", 1.1f, 0.05f},
                                     {Fringe, "#2B2528", 0.8f},
                                     {SlickedBack, "#B9B7B6", 1.5f, 0, -0.02f},
                                     {Shaggy, "#DDA848", 1, 0.04f},
                                     {Turban, "#4F7FC4", 1.2f, 0, -0.02f},
                                     {Spikes, "#4A3026", 1.2f, 0.05f},
                                     {TopKnot, "#5B3A28", 1.2f, 0.06f},
                                     {Cropped, "#2B2224", 1.2f, 0, -0.03f}},
                                    {{Bob, "#A8482C", 0.9f, 0, -0.03f},
                                     {Waves, "#5A3826", 1.1f, 0.06f, -0.01f},
                                     {Bun, "#E2A13F"},
                                     {Afro, "#33262A", 1.1f, 0.03f},
                                     {SmallCurls, "#DAD7D4", 1.3f, 0, -0.04f},
                                     {Ponytail, "#7A4A2C", 1, 0.05f},
                                     {Straight, "#2A2428", 1.1f},
                                     {Headscarf, "#8C74C8", 1.1f, 0, -0.03f},
                                     {Pixie, "#D9D5D1"},
                                     {Pigtails, "#C8693A", 1, 0.05f, -0.03f},
                                     {Locks, "#3A2828", 1.2f},
                                     {TwoBuns, "#2F2628", 1.15f, 0, -0.04f}}};

// ---- Faces. Brows are the hair's, and don't move.

void ShowBrows(Bust& b, const HairLook& hair) {
  // Below cloth the brows sit 0.03 lower than below hair.
  b.ShowBrows({.brow = hair.IsCloth() ? 0.01f : 0.04f, .tilt = hair.tilt, .raised = hair.raised},
              hair.Brows());
}

// Hers and his may differ while the lids and the drop are shared. The name is the last piece of
// "Mood_F_angry" and is looked up again when that is drawn.
struct MoodLook {
  const char* name;
  Expression hers, his;
  float lids = 0;  // how much lower they are towards the nose; less than 0: higher
  const char* drop = nullptr;
};
constexpr MoodLook kMoods[] = {{"smirk", {Eyes::Open, Mouth::Laugh}, {Eyes::Open, Mouth::Beam}},
                               {"shock", {Eyes::Wide, Mouth::Round}, {Eyes::Wide, Mouth::Wavy}},
                               {"relief", {Eyes::Open, Mouth::Beam}, {Eyes::Narrow, Mouth::Smile}},
                               {"sad", {Eyes::Open, Mouth::Sad}, {Eyes::Open, Mouth::Sad}, -0.07f, "#7CCBF2"},
                               {"weary", {Eyes::Narrow, Mouth::Sad}, {Eyes::Narrow, Mouth::Flat}, -0.06f},
                               {"angry", {Eyes::Open, Mouth::Sad}, {Eyes::Open, Mouth::Sad}, 0.09f},
                               {"triumph", {Eyes::Smiling, Mouth::Laugh}, {Eyes::Wide, Mouth::Laugh}},
                               {"thinking", {Eyes::Narrow, Mouth::Wavy}, {Eyes::Narrow, Mouth::Smirk}},
                               {"yawning", {Eyes::Closed, Mouth::Round}, {Eyes::Closed, Mouth::Round}},
                               {"sleepy", {Eyes::Closed, Mouth::Flat}, {Eyes::Closed, Mouth::Flat}}};

// Takes just the eyes and the mouth from the Expression. Its iris and measures are not applied, so
// these eyes keep the iris and the shape that the Bust already has.
void ShowMood(Bust& b, const MoodLook& mood) {
  constexpr auto ink = "#33231E";
  const Expression& face = b.woman ? mood.hers : mood.his;
  b.Show(face.eyes, face.mouth);
  // Multiplying by the side mirrors the slope. With 0.09 for "angry" the line at the right runs
  // from y 0.25 at x 0.12, beside the nose, up to 0.43 at x 0.4; at the left the end beside the
  // nose is the low one too.
  for (float side : {-1.f, 1.f})
    if (mood.lids != 0)
      b.Raise(ink, Bow({side * 0.26f, 0.34f}, 0.14f, 0.015f, side * mood.lids), 0.024f, 0.024f);
  // A large ball with a tiny one above it, softly joined into a drop. It hangs on one cheek only.
  if (mood.drop)
    b.model.Add(mood.drop, Glass,
                Join(Ball(b.OnFace({0.34f, -0.03f}), 0.065f), Ball(b.OnFace({0.33f, 0.08f}), 0.015f), 0.12f));
}

// ---- What they wear on it

constexpr bool kGrows[] = {true, true, false, false, false, true};  // of the men's
// The first row runs parallel to kGrows: entries 0, 1 and 5 are hair and take its colour, the
// others are things to wear. Change both together.
constexpr void (*kAccessories[2][6])(Bust&) = {{Beard, Moustache, PeakedCap, WoollyHat, Scarf, Goatee},
                                               {Earrings, Flower, Headphones, Ribbon, Pearls, SunHat}};

struct Glasses {
  const char* color;
  Frame frame = {};
};
// Entries without a frame use the default one.
constexpr Glasses kGlasses[2][4] = {{{"#3B3B44"},
                                     {"#6A3E26", {{0.22f, 0.18f}, 0.06f}},
                                     {"#26262C", {{0.22f, 0.17f}, 0.12f, 0, "#22303C"}},
                                     {"#C99A3A"}},
                                    {{"#E8604F"},
                                     {"#7E55B8", {{0.22f, 0.16f}, 0.15f, 14}},
                                     {"#D9556B", {{0.21f, 0.19f}, 0.18f, 0, "#5A2C48"}},
                                     {"#1F8F86", {{0.22f, 0.18f}, 0.1f}}}};

// All layers share this pose, and its view is as wide as it is high, like the picture. A change
// for one part alone would shift it against the others.
constexpr Pose PoseOf(int size) {
  return {.width = size,
          .height = size,
          .turn = 17,
          .pitch = 4,
          .view = {-1.19f, -0.97f, 2.38f, 2.38f},
          .rim = 1.9f,
          .light = kGolden};
}

}  // namespace

// The pointers are to string literals, so they stay valid after the vector is gone.
std::vector<const char*> AvatarSkins(bool woman) {
  std::vector<const char*> skins;
  for (const HeadLook& look : kHeads[woman]) skins.push_back(look.skin);
  return skins;
}

std::vector<const char*> AvatarSleeves(bool woman) {
  std::vector<const char*> colors;
  for (const ClothesLook& clothes : kClothes[woman]) colors.push_back(clothes.color);
  return colors;
}

std::vector<std::string> AvatarPartNames() {
  // In the order of kAvatarLayers, by which it is indexed below; a new layer needs its count at
  // the same place. The counts come from the men's rows, and the women's are equally long: 6, 8,
  // 12, 6, 6 and 4 make 84 names for both.
  const std::array counts = {std::size(kHeads[0]), std::size(kClothes[0]),     std::size(kHairs[0]),
                             std::size(kFaces[0]), std::size(kAccessories[0]), std::size(kGlasses[0])};
  std::vector<std::string> names;
  for (size_t layer = 0; layer < kAvatarLayers.size(); ++layer)
    for (char sex : {'F', 'M'})
      for (size_t i = 0; i < counts[layer]; ++i)
        names.push_back(fmt::format("{}_{}_{:02}", kAvatarLayers[layer], sex, i));
  return names;
}

// A beard in the colour of a man's hair: "with_Hair_M_02_Accessory_M_00".
constexpr std::string_view kWithHair = "with_Hair_M_";

// Hair that is cloth or dark is passed over; beside it a beard keeps kBeard. Each remaining hair
// is paired with the three accessories that grow.
std::vector<std::string> BeardNames() {
  std::vector<std::string> names;
  for (size_t hair = 0; hair < std::size(kHairs[0]); ++hair)
    for (size_t i = 0; i < std::size(kGrows); ++i)
      if (kGrows[i] && !kHairs[0][hair].IsCloth() && !kHairs[0][hair].IsDark())
        names.push_back(fmt::format("{}{:02}_Accessory_M_{:02}", kWithHair, hair, i));
  return names;
}

std::vector<std::string> MoodNames() {
  std::vector<std::string> names;
  for (char sex : {'F', 'M'})
    for (const MoodLook& mood : kMoods) names.push_back(fmt::format("Mood_{}_{}", sex, mood.name));
  return names;
}

// Takes its name by value because it cuts off the front. A name has to be a part, an underscore,
// one letter, an underscore and the rest; where digits are expected, std::stoi throws if there are
// none.
struct PartName {
  explicit PartName(std::string name) {
    if (name.starts_with(kWithHair)) {
      // For "with_Hair_M_02_Accessory_M_00" the text behind the prefix starts with "02_", and stoi
      // stops at the underscore with 2. The 3 below are those two digits and their underscore, so
      // "Accessory_M_00" is left and is read like any other name.
      grown = kHairs[0][std::stoi(name.substr(kWithHair.size()))].color;
      name.erase(0, kWithHair.size() + 3);
    }
    const size_t end = name.find('_');
    // Skips the underscore, the letter and the next underscore: "Hair_F_03" gives "Hair" and "03".
    part = name.substr(0, end), which = name.substr(end + 3);
    woman = name.at(end + 1) == 'F';
    // A mood ends in a word, which stoi would reject. It is found by "which" instead.
    number = part == "Mood" ? 0 : std::stoi(which);
  }

  // Callers unpack this struct by position, so these fields must keep their order.
  std::string part, which;
  bool woman;
  int number;
  const char* grown = kBeard;  // the colour of a beard
};

// Whom hair and what else belongs to a head fits; a beard reaches around every jaw.
Bust Wearer(const PartName& name, float leastBrows = 0) {
  const auto& [part, which, woman, number, grown] = name;
  HeadShape shape;
  // The table's brows unless they are thinner than the caller allows: with a least of 1.6, 0.8
  // becomes 1.6 and 1.7 stays.
  if (part == "Hair") shape.brows = std::max(leastBrows, kHairs[woman][number].bushy);
  // The balls in the head need the size and distance of these very eyes, or the whites would not
  // lie on them.
  if (part == "Eyes") kFaces[woman][number].Shape(shape);
  if (part == "Accessory" && !woman && kGrows[number])
    shape.jaw = kAccessories[0][number] == Beard ? 0.64f : 0.54f, shape.chin = 0.07f;
  // The colour has to be right at this point, since styles and beards get only the Bust.
  return Bust(woman, "#E8B48C", part == "Hair" ? kHairs[woman][number].color : grown, shape);
}

// The tests on "part" exclude each other, so one layer is drawn in a call. Names come from
// AvatarPartNames, BeardNames or MoodNames.
engine::Image DrawAvatarPart(const std::string& name, int size) {
  const PartName whole(name);
  const auto& [part, which, woman, number, grown] = whole;

  // The head is the one layer that shows skin, so it needs no wearer below it.
  if (part == "Head") return Photograph(MakeHead(woman, number).model, PoseOf(size));
  Bust b = Wearer(whole);
  b.isFine = true;
  if (part == "Hair") {
    // Hair may fall on the shoulders, so it gets a clothed torso to lie on.
    b.model.Add(kShirt, Matte, Join(b.Torso(), Neckband(0.08f)));
  } else if (part != "Body") {  // the neck is under clothes
    // The box reaches up to y -0.45 and takes away what is left of the neck below that.
    b.model.parts[0].solid = Cut(b.model.parts[0].solid, Box({0, -1.45f, 0}, {2, 1, 2}, 0));
  }
  // Divides the wearer from the layer: what is in the model now lies below, and what is added from
  // here on is the part itself.
  b.model.LayBelow();
  if (part == "Body") {
    const ClothesLook& clothes = kClothes[woman][number];
    // Remembers where the garment starts, so that the knitting below leaves the wearer's skin
    // alone.
    const size_t first = b.model.parts.size();
    clothes.wear(b, clothes.color);
    if (clothes.wear == Jumper || clothes.wear == RollNeck)
      for (size_t i = first; i < b.model.parts.size(); ++i)
        b.model.parts[i].solid = Knitted(b.model.parts[i].solid);
  }
  if (part == "Hair") {
    // Hair and brows share a picture, and thereby a colour.
    kHairs[woman][number].style(b);
    ShowBrows(b, kHairs[woman][number]);
  }
  if (part == "Eyes") kFaces[woman][number].Show(b);
  // "which" must be a name in kMoods, as the entry found is read at once.
  if (part == "Mood") ShowMood(b, *std::ranges::find(kMoods, which, &MoodLook::name));
  if (part == "Accessory") kAccessories[woman][number](b);
  if (part == "Glasses") Spectacles(b, kGlasses[woman][number].color, kGlasses[woman][number].frame);
  return Photograph(b.model, PoseOf(size));
}

// ---- From head to foot

constexpr std::string_view kHat = "hat_", kCut = "cut_", kArm = "arm_";

bool IsHat(void (*accessory)(Bust&)) {
  // WoollyHat is overloaded, and a comparison cannot choose between overloads without the cast.
  return accessory == PeakedCap || accessory == static_cast<void (*)(Bust&)>(WoollyHat) ||
         accessory == SunHat;
}

// Hair comes twice, whole and cut for below a hat; bodies and heads come again as "arm_", for
// sleeves and hands. Before the beards that makes 72 plain parts, 24 cut ones and 28 for arms. A
// hat is listed under its longer name alone.
std::vector<std::string> FigurePartNames() {
  std::vector<std::string> names;
  for (const std::string& name : AvatarPartNames()) {
    if (name.starts_with("Eyes")) continue;  // all of them laugh
    const auto [part, which, woman, number, grown] = PartName(name);
    if (part == "Hair") names.push_back(std::string(kCut) + name);
    if (part == "Body" || part == "Head") names.push_back(std::string(kArm) + name);
    const bool isHat = part == "Accessory" && IsHat(kAccessories[woman][number]);
    names.push_back((isHat ? std::string(kHat) : "") + name);
  }
  std::ranges::copy(BeardNames(), std::back_inserter(names));
  return names;
}

Shape DrawFigurePart(const std::string& name) {
  // The three prefixes are equally long, four characters, which is why the size of kCut serves for
  // all of them below.
  const bool isCut = name.starts_with(kCut), isHat = name.starts_with(kHat), isArm = name.starts_with(kArm);
  const PartName whole(isCut || isHat || isArm ? name.substr(kCut.size()) : name);
  const auto& [part, which, woman, number, grown] = whole;

  if (part == "Body") {
    const ClothesLook& clothes = kClothes[woman][number];
    return (isArm ? DrawFigureSleeve : DrawFigureBody)(woman, clothes.wear, clothes.color);
  }
  if (part == "Head" && isArm) return DrawFigureHand(kHeads[woman][number].skin);
  if (part == "Head") {
    // Men and women with the same number share an entry of kJoy. The face is part of this mesh,
    // and its brows follow with the hair.
    const Expression& face = kJoy[number];
    Bust b = MakeHead(woman, number, &face);
    face.Show(b);
    return OnFigure(b, 4200);
  }
  Bust b = Wearer(whole, 1.6f);  // thin brows would break
  // Removes the wearer's skin from the mesh. The Bust keeps its head as a solid of its own, so
  // hair, brows and glasses still find the face.
  b.model.parts.clear();
  if (part == "Hair") {
    const Hairstyle style = kHairs[woman][number].style;
    // What these styles tie up or crop would vanish below a hat, so a round bob takes their place.
    const bool isTied = style == Bun || style == TwoBuns || style == Ponytail || style == Pixie;
    (isCut && isTied ? RoundBob : style)(b);  // one would see nothing of it below a hat
    if (isCut) {
      CutHair(b);
      // Runs before the brows are added, so that neither the cutting nor this removal touches
      // them.
      std::erase_if(b.model.parts,
                    [](const Model::Part& piece) { return piece.finish == Metal; });  // a jewel
    }
    ShowBrows(b, kHairs[woman][number]);
  }
  if (part == "Accessory") kAccessories[woman][number](b);
  if (part == "Glasses") Spectacles(b, kGlasses[woman][number].color, kGlasses[woman][number].frame);
  return OnFigure(b, part == "Hair" ? 2800 : 700);
}

}  // namespace content::people
