// Who lives in town, and what each looks like.
#include <array>

#include "contentbuilder/art/people/TownspeopleParts.h"

namespace content::people {
namespace {

// Person::worn is a plain function pointer that takes nothing but the Bust, so a hat cannot be
// handed over as an argument. As a template argument it gives each hat a function of its own that
// fits the table.
template <void (*Hat)(Bust&)>
void Under(Bust& b) {
  // Hair is cut before the hat is added, so the cut finds none of the hat's parts yet.
  CutHair(b);
  Hat(b);
}
// Spectacles wants a colour, which a function in the worn column cannot take, so the rim's colour
// is settled here.
void Glasses(Bust& b) {
  Spectacles(b, "#C99A3A");
}
// So that one sees the face from above.
template <void (*Hat)(Bust&), int degrees>
void PushedBack(Bust& b) {
  CutHair(b);
  // Counted after the haircut and before the hat: parts from this index on belong to the hat. That
  // holds only as long as Hat appends its parts at the end.
  const size_t first = b.model.parts.size();
  Hat(b);
  // Only the hat tips; face and hair, which come earlier in the list, keep their place.
  // PushedBack<SunHat, 26> turns each part by -26 degrees about the x axis, around a point at
  // height 0.5 inside the head.
  for (size_t i = first; i < b.model.parts.size(); ++i) {
    Model::Part& part = b.model.parts[i];
    part.solid = Turned(part.solid, {-degrees, 0, 0}, {0, 0.5f, 0});
    // Paints have figures of their own in the same space as the solid. If they did not turn with
    // it by the same angle and pivot, a pattern would stay where the hat used to be.
    for (Model::Paint& paint : part.paints)
      paint.figure = Turned(paint.figure, {-degrees, 0, 0}, {0, 0.5f, 0});
  }
}
// At the back, since one often sees her from there.
void HairBow(Bust& b) {
  // One loop is modelled at x = 0.22 and mirrored. Being 0.26 wide to either side, each reaches
  // 0.04 past the middle, so the two meet without a knot. The face looks toward positive z, so
  // -0.9 is behind the head.
  b.model.Add(kGold, Matte, Mirrored(Egg({0.22f, 0.62f, -0.9f}, {0.26f, 0.17f, 0.12f})));
}
// The form of HardHat that takes colours does not fit the parameter of Under, so the haircut is
// spelled out here.
void FiremansHelmet(Bust& b) {
  CutHair(b);
  HardHat(b, "#EE3B37", kGold);
}
// The band stands around height 0.84 and reaches up to about 1.06, while the puff above it begins
// at about 0.92. Keep that overlap when moving either of them, or a gap opens between them.
void BakersHat(Bust& b) {
  CutHair(b);
  b.model.Add("#FFFDF6", Matte, Lathe(Field({0, 0}, {0.72f, 0.22f}, 0.06f), {0, 0.84f, -0.04f}));
  b.model.Add("#FFFDF6", Matte, Egg({0, 1.34f, -0.08f}, {0.92f, 0.42f, 0.86f}));
}
// It belongs in the worn column rather than in a hairstyle: DrawHead cuts hair away from the face
// of distant heads before it calls worn, so the beard escapes that cut. No hair is cut here, as
// there is no hat.
void LongBeard(Bust& b) {
  Glasses(b);
  b.AddHair(Egg({0, -0.56f, 0.42f}, {0.36f, 0.5f, 0.2f}), Matte);
  b.AddHair(Mirrored(Egg({0.16f, -0.05f, 0.62f}, {0.2f, 0.07f, 0.1f})), Matte);
}
// Under cuts the hair and puts on the hat; the scarf comes last and is untouched by the haircut.
void ForWinter(Bust& b) {
  Under<WoollyHat>(b);
  Scarf(b);
}

// Values follow the order of the fields in Person. A line may stop early, and the rest takes its
// defaults: Boy ends with his shoes, so he wears nothing extra and has wide 1, tall 1 and belly 0.
// Where measures follow but nothing is worn, nullptr has to hold the place, as for Father. The
// order of lines is free, since PersonOf searches by who. With Headscarf the hair colour is that
// of the cloth, which is why DrawHead gives Mother brown brows instead of pink ones.
constexpr Person kPeople[] = {
    {Who::DogOwner, false, Age::Grown, "#F2BA90", "#6A422C", Quiff, Jacket, "#F0A24A", Garment::Coat, kNavy,
     kLeather, PushedBack<PeakedCap, 9>, 0.96f, 1.18f, -0.3f},
    {Who::Shopper, true, Age::Grown, "#DDA274", "#94442C", RoundBob, Jacket, kTeal, Garment::Dress, kGold,
     kCoral, HairBow, 1.3f, 0.9f, 0.5f},
    {Who::Father, false, Age::Grown, "#A56E48", "#33272A", Curls, Stripes, kGold, Garment::Trousers, kJeans,
     kLinen, nullptr, 1.14f, 1.1f, -0.8f},
    {Who::Grandfather, false, Age::Old, "#F2BA90", "#E4E0DA", BaldOnTop, Jacket, "#5F7FA8", Garment::Trousers,
     kSand, kBrown, LongBeard, 0.96f, 0.92f, 0.4f},
    {Who::Roofer, false, Age::Grown, "#DDA274", "#33272A", Cropped, Dungarees, kPurple, Garment::Trousers,
     kJeans, kLeather, PushedBack<HardHat, 11>, 0.96f, 1.24f, -0.4f},
    {Who::Gardener, true, Age::Old, "#F8C29C", "#DAD7D4", Bob, Apron, "#7FB650", Garment::Dress, "#F29BAF",
     kBrown, PushedBack<SunHat, 26>, 1.24f, 0.9f, 0.6f},
    {Who::Singer, true, Age::Grown, "#8F5C40", "#33262A", Afro, RollNeck, "#FF9DB6", Garment::Dress, kPurple,
     kLinen, Earrings, 1, 1.06f},
    {Who::Neighbour, true, Age::Grown, "#F8C29C", "#E2A13F", Bun, Shirt, "#559FCB", Garment::Dress, kCoral,
     kLinen, nullptr, 0.96f, 1.14f},
    {Who::Girl, true, Age::Child, "#DDA274", "#A8482C", Pigtails, Dots, kGold, Garment::Dress, kCoral, kTeal,
     nullptr, 0.96f, 1.08f},
    {Who::Boy, false, Age::Child, "#8F5C40", "#33262A", SmallCurls, Hoodie, kTeal, Garment::Shorts, kNavy,
     kCoral},
    {Who::Toddler, false, Age::Toddler, "#F2BA90", "#DDA848", Mop, Hoodie, kGold, Garment::Shorts, kJeans,
     kTeal},
    {Who::Grandmother, true, Age::Old, "#F0BD8E", "#D9D5D1", Bun, Jacket, "#B8547E", Garment::Dress,
     "#7E8CA8", kBrown, Earrings, 1.16f, 0.86f, 0.4f},
    {Who::Mover, false, Age::Grown, "#F0BD8E", "#C07A3E", Parted, Dungarees, kCoral, Garment::Trousers,
     kJeans, kLeather, nullptr, 1.3f, 1.06f, -0.8f},
    {Who::IceCreamMan, false, Age::Grown, "#8F5C40", "#33262A", Cropped, Apron, kCoral, Garment::Trousers,
     kNavy, kLinen, PushedBack<PeakedCap, 9>, 1.24f, 0.94f, 0.8f},
    {Who::Fireman, false, Age::Grown, "#F2BA90", "#6A422C", Cropped, Jacket, "#D8372F", Garment::Trousers,
     kNavy, kGold, FiremansHelmet, 1.1f, 1.1f, -0.8f},
    {Who::Painter, true, Age::Grown, "#DDA274", "#33272A", Curls, Apron, kPurple, Garment::Trousers, kJeans,
     kCoral, Under<PaintersCap>},
    {Who::Lady, true, Age::Grown, "#F8C29C", "#94442C", RoundBob, Shirt, "#FF9DB6", Garment::Dress, kTeal,
     kLinen, PushedBack<SunHat, 20>, 0.96f, 1.16f},
    {Who::Contractor, false, Age::Grown, "#E2A87C", "#6A422C", Cropped, Dungarees, kGold, Garment::Trousers,
     kJeans, kLeather, PushedBack<HardHat, 11>, 1, 1},
    {Who::SnowGirl, true, Age::Child, "#F8C29C", "#A8482C", Pigtails, Jumper, kTeal, Garment::Trousers,
     kPurple, kBrown, ForWinter},
    {Who::SnowBoy, false, Age::Child, "#8F5C40", "#33262A", SmallCurls, Jumper, "#2E9FF0", Garment::Trousers,
     kJeans, kGold, ForWinter},
    {Who::SnowFather, false, Age::Grown, "#F2BA90", "#C07A3E", Parted, Jumper, kGold, Garment::Coat, kNavy,
     kBrown, ForWinter, 1, 1.16f},
    {Who::Runner, false, Age::Grown, "#F0BD8E", "#33272A", Spikes, Hoodie, "#2E9FF0", Garment::Shorts, kNavy,
     kCoral, Headphones, 0.92f, 1.2f, -0.4f},
    {Who::Florist, true, Age::Grown, "#F8C29C", "#B5502E", Waves, Dots, kCoral, Garment::Skirt, kNavy, kGold,
     PushedBack<SunHat, 20>, 1, 1.04f},
    {Who::Reader, false, Age::Grown, "#DDA274", "#5A3A2A", Parted, Jumper, "#5FAE6A", Garment::Trousers,
     kNavy, kBrown, Beard},
    {Who::Photographer, true, Age::Grown, "#E2A87C", "#33262A", TwoBuns, Jacket, kGold, Garment::Shorts,
     kTeal, kLinen, nullptr, 0.96f, 0.86f},
    {Who::Baker, false, Age::Grown, "#F2BA90", "#DDA848", Cropped, Apron, kTeal, Garment::Trousers, kJeans,
     kBrown, BakersHat, 1.34f, 0.94f, 1},
    {Who::Mother, true, Age::Grown, "#A56E48", "#FF9DB6", Headscarf, Shirt, kPurple, Garment::Dress, kTeal,
     kGold, nullptr, 0.96f, 1.1f},
    {Who::LittleSister, true, Age::Toddler, "#F8C29C", "#C8552E", TwoBuns, Dots, "#FF9DB6", Garment::Dress,
     "#FF9DB6", kTeal},
};

// Nobody has his neighbour's face.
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

}  // namespace

// The reference points into the constant table, so it stays valid for the whole run and callers
// need no copy.
const Person& PersonOf(Who who) {
  // It searches rather than indexes, so the table need not follow the order of Who; of two lines
  // for the same person the first would win.
  const auto* person = std::ranges::find(kPeople, who, &Person::who);
  // A new Who without a line still compiles and is noticed only here, when somebody asks for that
  // person.
  if (person == std::end(kPeople)) throw std::invalid_argument("somebody in town has no line in kPeople");
  return *person;
}

// Nine faces serve everybody in turn: values 0, 9 and 18 share the first one, while values next to
// each other differ. Reordering Who or changing the number of faces therefore gives people other
// faces. DrawHead varies its own copy further by sex and age.
const Character& CharacterOf(Who who) {
  return kCharacters[size_t(who) % kCharacters.size()];
}

}  // namespace content::people
