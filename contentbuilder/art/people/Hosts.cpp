/*
 * Builds the clay figures of the people in kHosts and photographs them. Figure does the work in a
 * fixed order: head with face, hair and extras, scaling of what is there so far, then clothes,
 * arms, apron and outfit. Part counts taken between these steps tell later loops which parts
 * belong to what, so moving a step changes what gets scaled, textured or cut. HostFigure hands out
 * the model, DrawHost lifts, lights and crops it for a mood, and DrawHostAtTable shows it cut off
 * at a table top.
 */
#include "contentbuilder/art/people/Hosts.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/Hands.h"

namespace content::people {
namespace {

// Of the house that they stand before.
constexpr Light kSunny{
    .sun = {0.85f, 0.71f, 0.5f}, .sky = {0.56f, 0.55f, 0.55f}, .ground = {0.7f, 0.56f, 0.43f}, .height = 32};

// Figure reads this with size_t(mood), so the rows must keep the order of the enumerators: Nervous
// is 6 and gets the seventh row. MoodsIn takes the size of this array as the number of moods.
constexpr std::array<Face, 12> kFaces = {{{0.02f, -0.035f, Eyes::Open, Mouth::Grin},   // happy
                                          {-0.02f, 0.04f, Eyes::Open, Mouth::Smile},   // determined
                                          {-0.04f, 0.08f, Eyes::Narrow, Mouth::Sad},   // annoyed
                                          {0.02f, 0, Eyes::Smiling, Mouth::Laugh},     // congratulatory
                                          {0.04f, -0.035f, Eyes::Wide, Mouth::Laugh},  // excited
                                          {0.03f, -0.04f, Eyes::Open, Mouth::Grin},    // explaining
                                          {0.03f, -0.07f, Eyes::Open, Mouth::Wavy},    // nervous
                                          {0.01f, -0.045f, Eyes::Open, Mouth::Shy},    // serious
                                          {0.07f, 0, Eyes::Wide, Mouth::Round},        // surprised
                                          {0.02f, 0, Eyes::Smiling, Mouth::Laugh},     // triumph
                                          {0.05f, -0.09f, Eyes::Open, Mouth::Sad},     // worried
                                          {0.09f, 0, Eyes::Wide, Mouth::Round}}};      // wow

void Pencil(Bust& b) {
  b.model.Add("#FFC93C", Enamel, Rod({-0.76f, 0.7f, 0.2f}, {-0.82f, 0.4f, -0.3f}, 0.05f));
  b.model.Add("#F5D3AC", Matte, Rod({-0.757f, 0.71f, 0.22f}, {-0.745f, 0.77f, 0.32f}, 0.048f, 0.012f));
}

// A white cap and dungarees, both with dabs of paint, and a brush behind the ear.
void DressForPaint(Bust& b) {
  CutHair(b);
  PaintersCap(b);
  // The three rods of the brush share this sign and nearly the same starting point, so handle,
  // metal and bristles stay in one line on either side of the head.
  const float side = b.woman ? 0.8f : -0.8f;
  b.model.Add("#D99F62", Enamel, Rod({side, 0.5f, 0.1f}, {side * 0.94f, 0.06f, -0.3f}, 0.05f));
  b.model.Add("#D2DCE4", Metal, Rod({side, 0.5f, 0.1f}, {side * 1.02f, 0.62f, 0.2f}, 0.07f));
  b.model.Add("#FF6F5E", Matte,
              Rod({side * 1.02f, 0.64f, 0.22f}, {side * 1.04f, 0.84f, 0.36f}, 0.09f, 0.04f));
  // The straps are slices of a torso grown by 0.03, so they follow its curves. The bib is taken
  // from one grown by 0.04 and therefore lies over them where they meet.
  for (float x : {-0.34f, 0.34f})
    b.model.Add("#3F7FB5", Matte, Meet(Grown(b.Torso(), 0.03f), Box({x, -1, 0}, {0.1f, 1, 2}, 0)));
  b.model.Add("#3F7FB5", Matte, Meet(Grown(b.Torso(), 0.04f), Box({0, -1.5f, 1}, {0.46f, 0.52f, 1}, 0.06f)));
}

// A hard hat and a vest that is seen from far away.
void DressForWood(Bust& b) {
  CutHair(b);
  HardHat(b);
  // The box cut out of the front leaves the vest open in the middle. The stripes come from a torso
  // grown by 0.05, more than the 0.035 of the vest, or they would vanish inside it.
  b.model.Add("#FF8A3C", Matte, Cut(Grown(b.Torso(), 0.035f), Box({0, -1, 1}, {0.2f, 1, 1.1f}, 0.04f)));
  for (float x : {-0.42f, 0.42f})
    b.model.Add("#FFF3BE", Matte, Meet(Grown(b.Torso(), 0.05f), Box({x, -1, 0}, {0.07f, 1, 2}, 0)));
}

// A tape measure about the neck and a pencil, for whoever furnishes.
void DressForPatterns(Bust& b) {
  b.model.Add("#FFCB3D", Matte,
              Moved(Turned(Lathe(Field({}, {0.48f, 0.07f}, 0.05f)), {12, 0, 0}), {0, -0.62f, 0}));
  for (float side : {-1.f, 1.f}) {
    b.model.Add("#FFCB3D", Matte,
                Meet(Grown(b.Torso(), 0.05f),
                     Turned(Box({side * 0.3f, -1.1f, 1}, {0.085f, 0.5f, 1}, 0.02f), {0, 0, side * 6})));
    // Five marks down the tape, from y = -0.76 to -0.76 - 0.44 = -1.2.
    for (int i = 0; i < 5; ++i)
      b.model.Draw("#4A3728", Field({side * 0.3f, -0.76f - 0.11f * float(i)}, {0.05f, 0.014f}));
  }
  Pencil(b);
}

// Indexed by Outfit, so the order must match that enum. Default has a function that does nothing,
// which lets Figure call the entry without asking.
constexpr std::array<void (*)(Bust&), 4> kOutfits = {[](Bust&) {}, DressForPaint, DressForWood,
                                                     DressForPatterns};

// Carries the sign of those who renovate.
void WorkApron(Bust& b) {
  constexpr auto cloth = "#1FA99C";
  b.model.Add(cloth, Matte, Meet(Grown(b.Torso(), 0.03f), Mirrored(Box({0.34f, -1, 0}, {0.08f, 1, 2}, 0))));
  b.model.Add(cloth, Matte,
              Meet(Grown(b.Torso(), 0.045f), Box({0, -1.56f, 1}, {0.46f, 0.54f, 1}, 0.08f), 0.03f));
  b.model.Draw("#FFF8EC", Moved(HouseSign(0.2f), {0, -1.32f, 0}));
  for (float x : {-0.34f, 0.34f})
    b.model.Add("#FFCB3D", Enamel, Ball(b.OnChest({x, -1.12f}) + Vector3{0, 0, 0.03f}, 0.06f));
}

// What sets one host apart. Figure runs style and worn before it scales the head by size, so what
// they add is scaled too, while wear comes later and keeps its measure. Besides the head, tilt
// also turns the arms, through Bust::shrug, and sets the lean of the pose.
struct Host {
  const char* name;
  bool woman;
  const char *skin, *hair, *iris;
  Hairstyle style;
  Clothes wear;
  const char* clothes;
  void (*worn)(Bust&);
  Solid (*gesture)();
  float tilt;   // of the head, clockwise
  Mouth smile;  // when happy
  HeadShape head;
  Vector2 size = {1, 1};  // of the head: how wide, how high
  bool hasApron = false;  // unless he is dressed for something
  bool hasFreckles = false;
};
// DrawHost derives the side from the position in this array, so a host put in the middle swaps the
// side of those after it. OutfitsOf knows two of the names by heart.
constexpr std::array<Host, 8> kHosts = {  // every other one stands on the left
    {{"Vorrel",
      false,
      "#F0BD92",
      "#6A422C",
      "#8A5A22",
      Quiff,
      Dungarees,
      "#1FA99C",
      Pencil,
      Praising,
      6,
      Mouth::Beam,
      {.jaw = 0.6f,
       .chin = 0.03f,
       .chinWide = 0.2f,
       .nose = {0.088f, 0.074f},
       .brows = 1.4f,
       .mouth = 1.08f}},
     {"Perrix",
      true,
      "#FACBAC",
      "#E2A13F",
      "#3E8A78",
      Bun,
      Shirt,
      "#FF7565",
      Earrings,
      Waving,
      -5,
      Mouth::Laugh,
      {.jaw = 0.5f,
       .chin = 0.02f,
       .chinWide = 0.13f,
       .nose = {0.07f, 0.062f},
       .eyes = 1.06f,
       .brows = 0.9f,
       .form = Nose::Button,
       .slant = 0.02f},
      {0.97f, 1}},
     {"Corvane",
      false,
      "#A56E48",
      "#463430",
      "#A85F26",
      Curls,
      Shirt,
      "#559FCB",
      [](Bust& b) { Spectacles(b, "#E0A93C"); },
      Praising,
      6,
      Mouth::Beam,
      {.jaw = 0.54f,
       .chin = 0.07f,
       .nose = {0.092f, 0.07f},
       .ears = 1.1f,
       .brows = 1.2f,
       .form = Nose::Broad},
      {0.94f, 1}},
     {"Lisendra",
      true,
      "#E2A87C",
      "#6A4230",
      "#B06A2A",
      Waves,
      RollNeck,
      "#F5B83D",
      Earrings,
      Waving,
      -5,
      Mouth::Laugh,
      {.jaw = 0.56f,
       .chin = 0.03f,
       .cheeks = 1.05f,
       .nose = {0.078f, 0.065f},
       .eyes = 1.03f,
       .brows = 1.15f,
       .slant = 0.03f},
      {1, 1},
      true},
     {"Ovessa",
      true,
      "#9A6440",
      "#4A3230",
      "#8A4B22",
      Curls,
      Jacket,
      "#9C7BB5",
      Earrings,
      Pointing,
      -5,
      Mouth::Grin,
      {.jaw = 0.66f, .chin = -0.02f, .nose = {0.09f, 0.068f}, .form = Nose::Broad, .mouth = 1.08f},
      {1.05f, 0.97f}},
     {"Ulvey",
      false,
      "#F6CBB0",
      "#C07A3E",
      "#3F78A8",
      SlickedBack,
      RollNeck,
      "#3D5A73",
      Beard,
      Waving,
      5,
      Mouth::Smile,
      {.jaw = 0.66f,
       .chin = 0.04f,
       .chinWide = 0.24f,
       .nose = {0.09f, 0.075f},
       .brows = 1.4f,
       .form = Nose::Button}},
     {"Tavik",
      false,
      "#D9A077",
      "#453636",
      "#7A4A20",
      Spikes,
      Hoodie,
      "#7FA650",
      [](Bust& b) { Spectacles(b, "#5E7F96"); },
      Winning,
      8,
      Mouth::Smirk,
      {.jaw = 0.5f,
       .chin = 0.09f,
       .chinWide = 0.15f,
       .nose = {0.085f, 0.075f},
       .ears = 1.1f,
       .form = Nose::Long},
      {0.92f, 1}},
     {"Oslen",
      true,
      "#F8CBAE",
      "#94442C",
      "#4F8A4A",
      Bob,
      Stripes,
      "#4A6E8C",
      Ribbon,
      Waving,
      5,
      Mouth::Grin,
      {.jaw = 0.62f,
       .chin = -0.03f,
       .nose = {0.074f, 0.064f},
       .eyes = 1.07f,
       .form = Nose::Button,
       .apart = 0.01f},
      {1.04f, 0.96f},
      false,
      true}}};

// Such a mood lifts the left arm in the gesture of the host and overrides two values of its face
// in Figure. With the others, Determined among them, the arm hangs down.
bool IsCheerful(Mood mood) {
  using enum Mood;
  constexpr std::array cheerful = {Happy, Congratulatory, Excited, Explaining, Triumph, Wow};
  return std::ranges::find(cheerful, mood) != cheerful.end();
}

// Others lay their face over one of these.
bool IsWhole(Mood mood) {
  // Happy is cheerful and Serious is not, so there is one whole picture with the arm lifted and
  // one with it hanging.
  return mood == Mood::Happy || mood == Mood::Serious;
}

// The right hand rests on the hip, or on a table. The left one hangs down, or says what he feels.
void AddArms(Bust& b, const Host& host, bool isCheerful, bool isAtTable) {
  // Parts from here on are the arms, which the loop at the end turns together.
  const size_t first = b.model.parts.size();
  auto AddArm = [&](float side, const Vector3& elbow, const Vector3& wrist) {
    // A rolled sleeve ends 45% of the way from elbow to wrist: at the table, from (-0.84, -1.12,
    // 0.34) towards (0.1, -1.12, 0.8), that is about (-0.42, -1.12, 0.55). Other sleeves reach the
    // wrist, and the bare rod below shrinks to its round end.
    const Vector3 end = host.wear == Shirt ? elbow + (wrist - elbow) * 0.45f : wrist;  // rolled up
    AddSleeve(b, host.clothes, "#FFF8EC", {side * 0.42f, -0.9f, 0}, elbow, end);
    b.model.Add(host.skin, Skin, Rod(end, wrist, 0.135f, 0.125f));
  };
  const Vector3 elbow = isAtTable ? Vector3{-0.84f, -1.12f, 0.34f} : Vector3{-0.9f, -1.3f, -0.04f},
                wrist = isAtTable ? Vector3{0.1f, -1.12f, 0.8f} : Vector3{-0.66f, -1.66f, 0.26f},
                along = (wrist - elbow).Normalized();
  AddArm(-1, elbow, wrist);
  b.model.Add(host.skin, Skin, Fist(wrist + along * 0.08f, along, -1, 1.1f));
  if (isCheerful) {
    // Hides the right wrist of the same name; the hand below belongs to this one.
    const Vector3 wrist{1.14f, -0.54f, 0.3f};
    AddArm(1, {0.94f, -1.1f, 0.12f}, wrist);
    // The gestures stand upright above a wrist at the origin, so a short stump joined there closes
    // the gap to the forearm. Scaling and turning come before the move, or they would carry the
    // hand away from the wrist.
    const Solid hand = Join(host.gesture(), Rod({0, 0.1f, 0}, {0, -0.04f, 0}, 0.17f), 0.08f);
    b.model.Add(host.skin, Skin,
                Moved(Turned(Scaled(hand, Vector3::One() * 0.8f), {0, 14, -12}),
                      wrist + Vector3{0.02f, 0.06f, 0.02f}));
  } else {
    // No hand is added here. DrawHost's lift of 0.28 brings this wrist from -1.8 to -1.52, below
    // the lower edge of its view at -1.44, the shrug left aside.
    AddArm(1, {0.76f, -1.34f, 0}, {0.72f, -1.8f, 0.2f});
  }
  for (size_t i = first; i < b.model.parts.size(); ++i)
    b.model.parts[i].solid = Turned(b.model.parts[i].solid, {0, 0, b.shrug}, {0, -0.6f, 0});
}

// Throws for an unknown name. The reference points into kHosts itself, and DrawHost relies on that
// to find the position of the host.
const Host& HostNamed(std::string_view name) {
  auto host = std::ranges::find(kHosts, name, &Host::name);
  if (host == kHosts.end()) throw std::runtime_error("no host " + std::string(name));
  return *host;
}

// Works through one Bust from head to outfit. The counts split its parts: below `clothes` is the
// head, up to `arms` the clothes, up to `others` the arms, and the rest is apron and outfit.
Model Figure(const Host& host, Outfit outfit, Mood mood, bool isAtTable = false) {
  Bust bust(host.woman, host.skin, host.hair, host.head);
  bust.isFine = true;
  bust.iris = host.iris;
  bust.shrug = host.tilt;
  bust.hasLegs = true;
  bust.Blush();
  if (host.hasFreckles) bust.AddFreckles("#D98C66");
  Face face = kFaces[size_t(mood)];
  if (mood == Mood::Happy) face.mouth = host.smile;
  if (IsCheerful(mood)) face.raised = 0.05f, face.aside = 0.12f;
  bust.Show(face);
  host.style(bust);
  host.worn(bust);
  const size_t clothes = bust.model.parts.size();
  constexpr Vector3 neck{0, -0.5f, 0};
  // Scales about the neck, so that the head stays on it. With Ovessa's size {1.05, 0.97} the point
  // (0.4, 0.5) goes to x = 0.42 and y = -0.5 + 1 * 0.97 = 0.47.
  auto Sized = [&](const Solid& solid) {
    return Moved(Scaled(Moved(solid, -neck), {host.size.x, host.size.y, 1}), neck);
  };
  // The painted figures need the same scaling as the solids, or the features would slip on the
  // face. The clothes must not be there yet.
  for (Model::Part& part : bust.model.parts) {
    part.solid = Sized(part.solid);
    for (Model::Paint& paint : part.paints) paint.figure = Sized(paint.figure);
  }
  host.wear(bust, host.clothes);
  const size_t arms = bust.model.parts.size();
  AddArms(bust, host, IsCheerful(mood), isAtTable);
  const size_t others = bust.model.parts.size();
  for (size_t i = clothes; i < bust.model.parts.size(); ++i) {
    Model::Part& part = bust.model.parts[i];
    // Parts of another colour, such as skin, stay smooth. A roll neck is knitted wherever its
    // colour appears, sleeves included; other clothes get folds in their first part alone.
    if (part.color != Color::Parse(host.clothes).value()) continue;
    if (host.wear == RollNeck)
      part.solid = Knitted(part.solid);
    else if (i == clothes)
      part.solid = Folded(part.solid);
  }
  if (host.hasApron && outfit == Outfit::Default) WorkApron(bust);
  kOutfits[size_t(outfit)](bust);
  if (isAtTable) {
    // Turned by the same angle and about the same point as the arms in AddArms. The arms are left
    // out of the cut because one of them lies on the table.
    const Solid below = Turned(Box({0, -2.16f, 0}, {3, 1, 3}, 0), {0, 0, bust.shrug}, {0, -0.6f, 0});
    for (size_t i = 0; i < bust.model.parts.size(); ++i)
      if (i < arms || i >= others) bust.model.parts[i].solid = Cut(bust.model.parts[i].solid, below);
  }
  // The model is a member of a local, which a plain return would copy.
  return std::move(bust.model);
}

}  // namespace

std::vector<std::string> HostNames() {
  std::vector<std::string> names;
  for (const Host& host : kHosts) names.push_back(host.name);
  return names;
}

// A name that is not known gets the default outfit here instead of an exception.
std::vector<Outfit> OutfitsOf(std::string_view host) {
  if (host != "Corvane" && host != "Lisendra") return {Outfit::Default};
  return {Outfit::Default, Outfit::PaintMixing, Outfit::Carpentry, Outfit::Concentration};
}

std::vector<Mood> MoodsIn(Outfit outfit) {
  using enum Mood;
  if (outfit != Outfit::Default) return {Happy, Excited, Explaining, Nervous, Serious, Triumph};
  std::vector<Mood> all;
  // Works because Mood counts from 0 without gaps and has one row for each value in kFaces.
  for (size_t i = 0; i < kFaces.size(); ++i) all.push_back(Mood(i));
  return all;
}

Model HostFigure(std::string_view name, Outfit outfit, Mood mood) {
  return Figure(HostNamed(name), outfit, mood);
}

engine::Image DrawHost(std::string_view name, Outfit outfit, Mood mood) {
  // Has to be a reference, since the side comes from its address: Vorrel at position 0 gets -1,
  // Perrix at 1 gets 1. Rim and light are multiplied by it.
  const Host& host = HostNamed(name);
  constexpr int width = 440, height = 460;
  // The height follows from the pixels, 3.02 * 460 / 440 = 3.157, so that nothing is stretched.
  constexpr float wide = 3.02f, high = wide * height / width;
  constexpr float lift = 0.28f;  // so that the hips lie in what can be photographed
  constexpr engine::Rect whole{-1.36f, -1.72f + lift, wide, high};
  // Every other one stands on the left, where his picture is mirrored: the sun lies on the same side of both.
  const float side = (&host - kHosts.data()) % 2 ? 1.f : -1.f;
  Pose pose{.width = width,
            .height = height,
            .turn = 17,
            .pitch = 4,
            .lean = host.tilt,
            .view = whole,
            .rim = 2.6f * side,
            .light = kSunny};
  pose.light.aside *= side;
  if (!IsWhole(mood)) {  // just the face, as UI/FirstRun/Host lays it over the whole picture
    // The part has the scale of the whole: 198 of 440 pixels are 0.45 of the width, 184 of 460 are
    // 0.4 of the height. Multiplying before dividing matters, as 9 / 20 is 0 in integers.
    pose.width = width * 9 / 20;
    pose.height = height * 2 / 5;
    pose.view = {whole.x + 0.225f * wide, whole.y + 0.42f * high, 0.45f * wide, 0.4f * high};
  }
  Model figure;
  Put(figure, HostFigure(name, outfit, mood), {.at = {0, lift, 0}});
  // The middle of a part is kept beside its solid and has to rise by the same lift.
  for (Model::Part& part : figure.parts) part.middle.y += lift;
  return Photograph(figure, pose);
}

// The mood is Happy, so the left hand makes its gesture while the right arm rests on the table.
// The light is not mirrored here, whichever side the host has.
engine::Image DrawHostAtTable(std::string_view name) {
  const Host& host = HostNamed(name);
  return Photograph(Figure(host, Outfit::Default, Mood::Happy, true), {.width = 444,
                                                                       .height = 400,
                                                                       .turn = 17,
                                                                       .pitch = 4,
                                                                       .lean = host.tilt,
                                                                       .view = {-1.36f, -1.36f, 3.02f, 2.72f},
                                                                       .rim = 2,
                                                                       .light = kSunny});
}

}  // namespace content::people
