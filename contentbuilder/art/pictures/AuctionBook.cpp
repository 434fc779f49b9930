// A bidding war: arms with which buyers lift their price, on the grid of their faces, and the auctioneer.
#include <fmt/format.h>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/people/Avatars.h"
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/Hands.h"
#include "contentbuilder/art/people/ShopPeople.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// ---- The buyers' left arms. They hold a sign above their heads, by its lower edge.

constexpr Vector3 kElbow{-0.9f, -0.1f, 0.12f}, kWrist{-0.82f, 0.78f, 0.06f};

// Sleeve and hand are photographed by the same camera, and both are built from kElbow and kWrist,
// so their pictures line up when laid over each other. Changing a view, turn or size for one alone
// would part the hand from its cuff.
engine::Image DrawArm(const Model& model) {
  return Photograph(model, {.width = 320,
                            .height = 320,
                            .turn = 17,
                            .pitch = 4,
                            .view = {-1.19f, -0.97f, 2.38f, 2.38f},
                            .light = people::kGolden});
}

engine::Image DrawSleeve(bool woman, const char* color) {
  // Paper stands in for skin and hair, since the Bust's own parts are cleared at once and it is
  // kept for its torso.
  people::Bust b(woman, kPaper, kPaper);
  b.model.parts.clear();
  b.model.Add(color, Matte, b.Torso());
  // Comes after the torso and before the sleeve, so that the torso is the only part it finds.
  b.model.LayBelow();
  people::AddSleeve(b, color, "#FFF8EC", {woman ? -0.5f : -0.6f, -0.95f, 0.02f}, kElbow, kWrist);
  return DrawArm(b.model);
}

// Four fingers lie before the board, the thumb is behind it.
engine::Image DrawHand(const char* skin) {
  const Vector3 palm = kWrist + Vector3{0, 0.2f, 0};
  Solid hand = Join(Rod(kWrist, palm, 0.11f), Egg(palm, {0.23f, 0.15f, 0.13f}), 0.06f);
  for (int finger = 0; finger < 4; ++finger) {
    // The four are 0.116 apart, from -0.174 to 0.174, and the two in the middle are 0.05 longer.
    // Further down, the tips lean outward by 0.12 of that distance, so that the fingers spread
    // slightly.
    const float aside = 0.116f * (float(finger) - 1.5f), longer = finger == 0 || finger == 3 ? 0 : 0.05f;
    const Vector3 knuckle = palm + Vector3{aside, 0.07f, 0.14f};
    hand =
        Join(hand,
             Join(Rod(palm + Vector3{aside, -0.03f, 0.05f}, knuckle, 0.07f),
                  Rod(knuckle, knuckle + Vector3{aside * 0.12f, 0.2f + longer, 0.03f}, 0.07f, 0.062f), 0.03f),
             0.018f);
  }
  Model model;
  model.Add(skin, Skin, std::move(hand));
  return DrawArm(model);
}

// ---- The auctioneer behind his desk

constexpr auto kHisSkin = "#F2BF98", kHisCoat = "#1B9C92", kLinen = "#FFF8EC";

// Upright above the hand.
void AddGavel(Model& m, const Vector3& hand, float lean) {
  // The gavel is modelled with the hand at 0, then leant and moved as a whole.
  auto Held = [&](Solid solid) { return Moved(Turned(std::move(solid), {0, 0, lean}), hand); };
  // A lathe turns around the upright axis, so head and rings are first laid crosswise and lifted
  // to 0.78. The head's radius of 0.24 reaches down to 0.54, well over the end of the handle at
  // 0.7.
  auto Across = [&](Solid solid) { return Held(Moved(Turned(std::move(solid), {0, 0, 90}), {0, 0.78f, 0})); };
  m.Add("#D99F62", Enamel, Held(Rod({0, -0.26f, 0}, {0, 0.7f, 0}, 0.08f, 0.065f)));
  m.Add("#9C5230", Enamel, Across(Lathe(Field({0, 0}, {0.24f, 0.38f}, 0.07f))));
  for (float end : {-0.23f, 0.23f})
    m.Add(kGold, Metal, Across(Lathe(Field({0, end}, {0.27f, 0.055f}, 0.03f))));
}

void AddDesk(Model& m) {
  m.Add("#D99F62", Enamel, Box({0, -2.1f, 0.62f}, {0.98f, 0.5f, 0.3f}, 0.08f));
  // Its depth of 0.92 is the front of the box, at 0.62 + 0.3; the sign stands 0.04 before that.
  m.Add(kCream, Enamel, Plate(Field({0, -2.12f}, {0.76f, 0.3f}, 0.1f), 0.03f, 0.02f, 0.92f));
  m.Add(kTeal, Enamel, Moved(Plate(HouseSign(0.22f), 0.03f, 0.02f), {0, -2.12f, 0.96f}));
  m.Add("#A9683A", Enamel, Box({0, -1.6f, 0.66f}, {1.14f, 0.08f, 0.46f}, 0.05f));
  // The block rests on the desk top at -1.52 and ends at -1.40, where the gavel comes down; see
  // the pose in Auctioneer.
  m.Add("#9C5230", Enamel, Lathe(Field({0, 0}, {0.36f, 0.06f}, 0.04f), {0.1f, -1.46f, 0.78f}));
  m.Add(kGold, Metal, Lathe(Field({0, 0}, {0.38f, 0.025f}, 0.02f), {0.1f, -1.48f, 0.78f}));
}

void Auctioneer(Model& m, Pose& pose, bool strikes) {
  people::Bust b(false, kHisSkin, "#EDE8E0",
                 {.jaw = 0.64f,
                  .chinWide = 0.24f,
                  .nose = {0.1f, 0.085f},
                  .ears = 1.2f,
                  .brows = 1.6f,
                  .form = people::Nose::Button});
  b.isFine = true;
  b.Blush();
  b.Show({0.07f, 0, strikes ? people::Eyes::Smiling : people::Eyes::Open, people::Mouth::Laugh, 0.04f});
  people::BaldOnTop(b);
  people::Moustache(b);
  // Set before the jacket is put on, so that the jacket is built for a figure with legs.
  b.hasLegs = true;
  people::Jacket(b, kHisCoat);
  // The struck pose has to meet the block. The hand comes to about (-0.80, -1.02, 0.80), and a
  // lean of -90 lays the handle sideways, which puts the gavel's head near x = -0.02, upright.
  // With 0.38 of it below the hand it ends at -1.40, just on the block. Moving the arm, the gavel
  // or the desk means checking this again.
  const Vector3 elbow = strikes ? Vector3{-1, -1.16f, 0.3f} : Vector3{-1, -0.72f, 0.1f},
                wrist = strikes ? Vector3{-0.86f, -1.06f, 0.66f} : Vector3{-1.06f, -0.02f, 0.3f},
                along = (wrist - elbow).Normalized(), hand = wrist + along * 0.16f;
  people::AddSleeve(b, kHisCoat, kLinen, {-0.42f, -0.9f, 0}, elbow, wrist);
  // The fist sits 0.16 beyond the wrist along the forearm, and the short rod closes the gap
  // between them.
  b.model.Add(kHisSkin, Skin, Join(Rod(wrist, hand, 0.1f), people::Fist(hand, along, -1, 1.2f), 0.06f));
  people::AddArm(b, kHisSkin, kHisCoat, kLinen, {0.92f, -1.1f, 0.2f}, {1.2f, -0.7f, 0.4f});
  AddGavel(b.model, hand, strikes ? -90.f : 24.f);
  AddDesk(b.model);
  constexpr float size = 0.56f;
  // Everything above is in the measures of the Bust and is scaled here together. The desk's lower
  // end at -2.6 comes to about -1.04, below the view's edge at -0.94, so the picture shows no end
  // of it.
  Put(m, std::move(b.model), {.at = {0, 0.42f, 0}, .size = size});
  pose = {.width = 640, .height = 640, .turn = 0, .pitch = 8, .view = {-1.06f, -0.94f, 2.12f, 2.12f}};
}

void AddAuction(Recipes& recipes) {
  // Nothing is drawn yet: each recipe keeps a copy of its file name and of draw, and calls it when
  // it is made. What draw needs must therefore be captured by value, as the loops below have moved
  // on by then.
  auto Add = [&](const std::string& file, auto draw) {
    recipes.push_back({.name = file, .code = things::kCode, .make = [=](const Made&) {
                         return MadeFiles{{file, engine::EncodePng(draw())}};
                       }});
  };
  for (bool woman : {false, true}) {
    const char sex = woman ? 'F' : 'M';
    // Numbers follow the order of the lists and start again for each sex and kind, so the third
    // skin for men becomes Hand_M_02.png. Inserting a colour in the middle of a list shifts the
    // names of all that follow.
    int number = 0;
    for (const char* skin : people::AvatarSkins(woman))
      Add(fmt::format("avatars/Hand_{}_{:02}.png", sex, number++), [=] { return DrawHand(skin); });
    number = 0;
    for (const char* color : people::AvatarSleeves(woman))
      Add(fmt::format("avatars/Sleeve_{}_{:02}.png", sex, number++),
          [=] { return DrawSleeve(woman, color); });
  }
  for (bool strikes : {false, true})
    Add(strikes ? "images-large/moment_sold.png" : "images-large/moment_auctioneer.png", [=] {
      Model model;
      Pose pose;
      Auctioneer(model, pose, strikes);
      return Photograph(model, pose);
    });
}

// Hands AddAuction over while the program starts; nothing else here calls it.
const RecipeBook auction{AddAuction};

}  // namespace
}  // namespace content::pictures
