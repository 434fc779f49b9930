/*
 * Places boxes on a canvas through anchors, pivot, offsets and size delta, and compares the
 * outcome with pixels on the screen. Boxes start pinned to the lower left corner by the fixture's
 * Box, and a test then changes the setting it is about. Geometry is read straight after a setter,
 * while after a new screen size a frame runs first.
 */
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

class RectTransformTest : public UITest {};

TEST_F(RectTransformTest, AnchorsPlaceIt) {
  // In the second row the anchor lies at 960, 540 and the pivot takes off half the size, 50 and
  // 25, which gives 910, 515. Where the anchors are apart, the size delta is added to the span
  // between them: 1920 - 20 = 1900.
  const struct {
    Vector2 min, max, pivot, position, size;
    Rect expected;  // on the screen
  } cases[] = {
      {{0, 0}, {0, 0}, {0, 0}, {10, 20}, {100, 50}, {10, 20, 100, 50}},
      {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {0, 0}, {100, 50}, {910, 515, 100, 50}},
      {{1, 1}, {1, 1}, {1, 1}, {-5, -5}, {100, 50}, {1815, 1025, 100, 50}},
      {{0, 0}, {1, 1}, {0.5f, 0.5f}, {0, 0}, {-20, -40}, {10, 20, 1900, 1040}},
      {{0, 0}, {0.5f, 1}, {0, 0.5f}, {0, 0}, {0, 0}, {0, 0, 960, 1080}},
  };
  for (const auto& one : cases) {
    RectTransform* box = Box("box", canvas, {});
    box->SetAnchors(one.min, one.max);
    box->SetPivot(one.pivot);
    box->SetAnchoredPosition(one.position);
    box->SetSizeDelta(one.size);
    Vector3 corner = box->ToWorld(box->GetRect().Min());
    EXPECT_EQ((Rect{corner.x, corner.y, box->Width(), box->Height()}), one.expected);
  }
}

TEST_F(RectTransformTest, WorldPositionIsTheScreenPixel) {
  Graphics::Resize(1280, 720);
  Frames(1);
  RectTransform* box = Box("box", canvas, {300, 150, 30, 30});
  EXPECT_FLOAT_EQ(canvas->ScaleFactor(), 720 / 1080.0f);
  // The scale is 2/3, so 300, 150 in canvas units is 200, 100 in pixels.
  EXPECT_EQ(box->Position(), Vector3(200, 100));

  // Copied to a canvas with other units it is still the same place.
  auto* other = Object::Create("Other")->Add<Canvas>();
  other->SetReferenceResolution({2048, 1536});
  RectTransform* copy = Box("copy", other, {0, 0, 10, 10});
  copy->SetPosition(box->Position());
  EXPECT_NEAR((copy->Position() - box->Position()).Length(), 0, 1e-3f);
  EXPECT_NEAR(copy->AnchoredPosition().x, 200 / other->ScaleFactor(), 1e-3f);
}

TEST_F(RectTransformTest, OtherScreensGiveMoreRoom) {
  Graphics::Resize(2400, 1080);
  Frames(1);
  EXPECT_EQ(canvas->GetRect().Size(), (Vector2{2400, 1080}));
  Graphics::Resize(960, 720);
  Frames(1);
  // The smaller ratio sets the scale: 960 / 1920 = 0.5 against 720 / 1080 = 0.67. The height is
  // then 720 / 0.5 = 1440 units.
  EXPECT_EQ(canvas->GetRect().Size(), (Vector2{1920, 1440}));
  EXPECT_EQ(canvas->ScaleFactor(), 0.5f);
}

TEST_F(RectTransformTest, OffsetsAndSizesKeepTheAnchors) {
  RectTransform* box = Box("box", canvas, {100, 100, 200, 200});
  box->SetAnchors({0, 0}, {1, 0});
  box->SetOffsetMin({10, 20});
  box->SetOffsetMax({-30, 70});
  // The anchors span the full width, so 1920 - 10 - 30 = 1880 remains; both sit on the lower edge,
  // so the height is 70 - 20 = 50.
  EXPECT_EQ(box->GetRect().Size(), (Vector2{1880, 50}));
  EXPECT_EQ(box->ToWorld(box->GetRect().Min()), Vector3(10, 20));
  box->SetWidth(500);
  EXPECT_FLOAT_EQ(box->Width(), 500);
  EXPECT_EQ(box->AnchorMax(), (Vector2{1, 0}));
}

TEST_F(RectTransformTest, ChildrenFollowTheirParentAtOnce) {
  RectTransform* parent = Box("parent", canvas, {0, 0, 100, 100});
  RectTransform* child = Box("child", parent, {0, 0, 0, 0});
  child->SetAnchors({0, 0}, {1, 1});
  EXPECT_FLOAT_EQ(child->Width(), 100);
  parent->SetWidth(300);
  parent->SetAnchoredPosition({50, 0});
  EXPECT_FLOAT_EQ(child->Width(), 300);
  EXPECT_EQ(child->Position(), Vector3(50, 0));
  // Another parent, keeping the place on the screen.
  child->SetAnchors({0, 0}, {0, 0});
  child->Owner()->SetParent(canvas->Owner());
  EXPECT_EQ(child->Position(), Vector3(50, 0));
}

TEST_F(RectTransformTest, RightBeforeAnythingWasActive) {
  Object* holder = Object::Create("holder");
  holder->SetActive(false);
  auto* hidden = Object::Create("Hidden", holder)->Add<RectTransform>();
  // The canvas is added below an inactive holder and no frame runs, so the sizes must not depend
  // on anything having been activated.
  hidden->Owner()->Add<Canvas>();
  RectTransform* box = Box("box", hidden, {5, 5, 0, 0});
  box->SetAnchors({0, 0}, {1, 1});
  EXPECT_FLOAT_EQ(box->Width(), 1920);
  EXPECT_EQ(box->Position(), Vector3(5, 5));
}

}  // namespace
}  // namespace engine
