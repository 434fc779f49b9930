/*
 * Checks widgets and effects one at a time: counters, progress bars, typed dialogues, growing
 * grids, room for a notch, pivots and flying particles. Where something changes over time, a test
 * starts it, runs frames and then reads the widget back. The UIMaterialTest cases at the end need
 * no scene, as they call static functions on plain data.
 */
#include "engine/ui/LayoutGroup.h"
#include "tests/game/ui/KitTest.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"
#include "ui/effects/UIMaterial.h"
#include "ui/effects/UIParticleSystem.h"
#include "ui/layout/LayoutExtensions.h"
#include "ui/layout/UIAdjustments.h"
#include "ui/widgets/CurrencyDisplay.h"
#include "ui/widgets/DialogueSystem.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {
namespace {

TEST_F(KitTest, CountersEndAtTheLastAmount) {
  auto* counter = Show<CurrencyDisplay>("UI/Kit/Counter");
  counter->SetCurrency(1000);
  counter->SetCurrency(1001, true);  // a single one needs no second
  Frames(1);
  EXPECT_EQ(counter->GetCurrencyDisplayed(), 1001);
  counter->SetCurrency(9000, true, "Collect");
  EXPECT_TRUE(counter->CurrencyAnimator->IsIn("Collect"));
  Pass(0.5f);
  // The wide range proves that the number is on its way without fixing the curve it follows.
  EXPECT_GT(counter->GetCurrencyDisplayed(), 2000);
  EXPECT_LT(counter->GetCurrencyDisplayed(), 9000);
  counter->SetCurrency(500, true, "Collect");
  // A falling amount plays its own animation, even though the call names "Collect".
  EXPECT_TRUE(counter->CurrencyAnimator->IsIn("RemoveCurrency"));
  Pass(2);
  EXPECT_EQ(counter->GetCurrencyDisplayed(), 500);
  EXPECT_FALSE(counter->Owner()->Child("AddCurrency(Clone)"));  // the differences have flown away
  counter->SetCurrency(498, true);
  counter->SetCurrency(500, true);  // the server has taken nothing
  Pass(2);
  EXPECT_EQ(counter->GetCurrencyDisplayed(), 500);

  counter->SetCurrency(12345, true);
  // Switched off in the middle of counting, the counter must jump to its end. No frame runs before
  // the text is read.
  counter->SetActive(false);
  counter->SetMax(15000);
  counter->SetShowMaxText(true);
  EXPECT_EQ(counter->CurrencyText->GetText(), "12,345 / 15K");
  // The amount is now above the maximum, and the text leaves the maximum out.
  counter->SetMax(12000);
  EXPECT_EQ(counter->CurrencyText->GetText(), "12,345");
}

TEST_F(KitTest, BarsShowTheirShare) {
  auto* bar = Show<UIProgressBar>("UI/Kit/Bar");
  bar->SetProgress(3, 10);
  EXPECT_EQ(bar->ProgressBarText->GetText(), "3/10");
  EXPECT_FLOAT_EQ(bar->ProgressBarImage->FillAmount(), 0.3f);
  // A total of zero gives an empty bar and not a division by zero.
  bar->SetProgress(0, 0);
  EXPECT_FLOAT_EQ(bar->ProgressBarImage->FillAmount(), 0);
  bar->StartTask(bar->LerpProgress(0, 1, 1, 0.5f));
  // A little longer than the half second that the run takes.
  Pass(0.6f);
  EXPECT_EQ(bar->ProgressBarText->GetText(), "1/1");
}

TEST_F(KitTest, DialoguesAreTypedLineByLine) {
  auto* box = Show<DialogueSystem>("UI/DialogueBox");
  auto text = [box] { return box->Child("Dialogue/Text")->Get<CMTextUIHelper>()->GetText(); };
  // The first word of each line is the speaker and the rest is what is said, so the first line
  // reads "Hi you".
  box->Setup("Mister_Oak Hi you\nAnn Bye");
  Pass(0.35f);
  EXPECT_EQ(text(), "Hi");
  // Next completes a line that is still being typed; on a complete line it goes on to the
  // following one, and after the last it leaves the text empty.
  box->Next();
  EXPECT_EQ(text(), "Hi you");
  box->Next();
  Pass(2);
  EXPECT_EQ(text(), "Bye");
  box->Next();
  EXPECT_EQ(text(), "");
}

TEST_F(KitTest, AFewCardsGrowUntilTheyFillTheirList) {
  auto* list = Box("List", canvas, {0, 0, 500, 900});
  auto* grid = Box("Grid", list, {0, 0, 500, 900})->Owner()->Add<GridLayout>();
  grid->SetCellSize({240, 260});
  grid->SetSpacing({10, 10});
  grid->Owner()->Add<TallRows>();
  // Two columns of 240 with a gap of 10 fit into 500. Six cards make three rows: 900 less two gaps
  // is 880, a third of it each. Four cards could have (900 - 10) / 2 = 445 but stop at 400. Twelve
  // would get about 142 and keep their 260.
  for (auto [cards, height] : {std::pair(2, 400.0f), {4, 400.0f}, {6, 880.0f / 3}, {12, 260.0f}}) {
    while (grid->Owner()->ChildCount() < cards) Box("Card", RectTransform::Of(*grid), {0, 0, 10, 10});
    Frames(2);
    EXPECT_NEAR(grid->CellSize().y, height, 0.01f) << cards;
  }
}

TEST_F(KitTest, ButtonsMakeRoomForANotch) {
  auto* button = Box("Button", canvas, {20, 20, 100, 100})->Owner()->Add<UIButtonAdjustment>();
  auto left = [button] { return RectTransform::Of(*button)->AnchoredPosition().x; };
  Graphics::Resize(2436, 1125);
  Frames(1);
  // The button moves from 20 to 130 when the notch is on its side, and stands at 20 again once the
  // screen is turned.
  EXPECT_EQ(left(), 130);
  UIButtonAdjustment::orientation = UIButtonAdjustment::Orientation::LandscapeRight;
  Frames(1);
  EXPECT_EQ(left(), 20);
  // The orientation is static and would carry over into later tests.
  UIButtonAdjustment::orientation = UIButtonAdjustment::Orientation::LandscapeLeft;
}

TEST_F(KitTest, ANewPivotMovesNothing) {
  RectTransform* box = Box("Box", canvas, {100, 100, 300, 200});
  // With a scale of 2 and a turn of 30 degrees, a shift counted in the box's own units would be
  // too short and point the wrong way.
  box->SetLocalScale({2, 2, 1});
  box->SetLocalEuler({0, 0, 30});
  Vector3 center = box->WorldCenter();
  RectTransformExtensions::SetPivot(*box, {0.5f, 1});
  EXPECT_LT((box->WorldCenter() - center).Length(), 0.01f);
}

TEST_F(KitTest, ParticlesLandOnTheirTarget) {
  auto* manager = canvas->Owner()->Add<UIParticleManager>();
  auto* counter = Object::Create("Counter", canvas->Owner())->Add<RectTransform>();
  counter->SetPosition({1600, 900, 0});
  manager->SpawnParticle(ParticleType::CAPITAL, {200, 200}, counter);
  auto* system = manager->GetInChildren<ParticleSystem>();
  Pass(0.1f);
  ASSERT_FALSE(system->particles.empty());
  EXPECT_LT(system->particles[0].position.Length(), 400);
  // Positions count from the start of the flight: the target at (1600, 900) less (200, 200) is
  // (1400, 700). That is about 1565 away, so 2000 is above any distance on the direct way.
  float nearest = 2000;
  for (int frame = 0; frame < 60; ++frame) {
    // 0.02 * 60 is 1.2, which runs one frame, so the loop looks at each frame of one second.
    Pass(0.02f);
    for (const Particle& particle : system->particles)
      nearest = std::min(nearest, (particle.position - Vector3(1400, 700)).Length());
  }
  EXPECT_LT(nearest, 200);                           // less than its way in one frame
  EXPECT_NE(counter->LocalScale(), Vector3::One());  // it gives way
  Pass(4);
  // The particle system removes itself when it is done.
  EXPECT_FALSE(manager->GetInChildren<ParticleSystem>());
}

TEST(UIMaterialTest, CutsEachQuadIntoPieces) {
  Quad quad;
  // The corners go around the quad from (0, 0), so corners 0 and 2 lie opposite each other. Three
  // pieces of a width of 30 are 10 wide each, and the middle one reaches from 10 to 20.
  quad.corners[1].position = {0, 10};
  quad.corners[2].position = {30, 10};
  quad.corners[3].position = {30, 0};
  std::vector<Quad> pieces;
  UIMaterial::TessellateQuad(quad, 3, 1, pieces);
  ASSERT_EQ(pieces.size(), 3u);
  EXPECT_EQ(pieces[1].corners[0].position, Vector3(10, 0));
  EXPECT_EQ(pieces[1].corners[2].position, Vector3(20, 10));
}

TEST(UIMaterialTest, BlendStylesCanBeReadBack) {
  Material material;
  for (BlendType type : {BlendType::Opaque, BlendType::Cutout, BlendType::StandardAlpha,
                         BlendType::SoftAdditive, BlendType::Multiplicative, BlendType::Dither}) {
    // The two factors passed in are the same for all styles, so what is read back can only come
    // from the type.
    ExtendedMaterial::UpdateBlendType(type, material, BlendFactor::One, BlendFactor::One);
    auto factor = [&material](const char* name) { return static_cast<BlendFactor>(material.GetFloat(name)); };
    EXPECT_EQ(ExtendedMaterial::GetBlendType(material, factor("_SrcBlend"), factor("_DstBlend")), type);
  }
}

}  // namespace
}  // namespace casmora
