/*
 * Drives a scroll view with simulated fingers and the wheel, and reads the result from the
 * anchored position of its content. The fixture builds a view 200 high over content 1000 high, so
 * 800 units can be scrolled unless a test changes the height. Movement after a release takes
 * frames, so tests run some before they look; positions set from code are read at once.
 */
#include "engine/ui/Mask.h"
#include "engine/ui/RecyclingList.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

class ScrollTest : public UITest {
 protected:
  ScrollTest() {
    view = Widget<ScrollView>("view", canvas, {0, 0, 200, 200});
    content = Box("content", view, {0, 0, 200, 1000});
    // Content hangs from the upper edge of the view with its pivot there too. Its anchored y is
    // therefore the distance scrolled: 0 at the top, 800 at the end.
    content->SetAnchors({0, 1}, {1, 1});
    content->SetPivot({0, 1});
    content->SetAnchoredPosition({0, 0});
    content->SetSizeDelta({0, 1000});
    view->content = content;
  }

  // Over several frames, without a flick at the end.
  static void Drag(Vector2 from, Vector2 to, bool release = true) {
    Press(from);
    for (int i = 1; i <= 10; ++i) Move(from + (to - from) * (static_cast<float>(i) / 10));
    // The finger rests for 20 frames, 0.4 seconds, so that its earlier speed is gone when it
    // lifts. With release set to false it stays down, and the caller has to call Release.
    Frames(20);
    if (release) Release(to);
  }

  ScrollView* view;
  RectTransform* content;
};

TEST_F(ScrollTest, PositionsCountFromTheLowerEnd) {
  EXPECT_FLOAT_EQ(view->VerticalPosition(), 1);
  view->SetVerticalPosition(0.25f);
  // Position 1 is the top, so 0.25 means three quarters of the way down: 0.75 * 800 = 600.
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, 600);
  content->SetAnchoredPosition({0, 800});
  EXPECT_NEAR(view->VerticalPosition(), 0, 1e-5f);
  EXPECT_EQ(view->HorizontalPosition(), 0);
  content->SetHeight(50);
  // Content shorter than the view has no distance to divide by; it counts as being at the top.
  EXPECT_EQ(view->VerticalPosition(), 1);
}

TEST_F(ScrollTest, PulledPastTheEndItSwingsBack) {
  std::vector<float> told;
  view->onChange.Add([&](Vector2 position) { told.push_back(position.y); });
  view->SetVerticalPosition(0);
  Drag({100, 20}, {100, 180}, false);
  EXPECT_LT(view->VerticalPosition(), -0.02f);
  EXPECT_LT(content->AnchoredPosition().y, 800 + 160);  // less than the finger
  Release({100, 180});
  Frames(60);
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, 800);
  // Listeners hear the positions beyond the end as well, not just values from 0 to 1.
  EXPECT_LT(*std::min_element(told.begin(), told.end()), -0.02f);

  view->movement = ScrollView::Movement::Clamped;
  Drag({100, 20}, {100, 180}, false);
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, 800);
  Release({100, 180});

  view->movement = ScrollView::Movement::Free;
  content->SetAnchoredPosition({0, 2000});
  Frames(10);
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, 2000);
}

TEST_F(ScrollTest, ItComesToRestOnWholeRowsAndAtTheEnd) {
  view->row = 300;
  Drag({100, 5}, {100, 195});
  Frames(60);
  // A drag of 190 is past the middle of a 300 row, so it settles on the next one. From 760 the
  // nearest row would start at 900, but the content ends at 800 and stops there.
  EXPECT_NEAR(content->AnchoredPosition().y, 300, 0.5f);
  content->SetAnchoredPosition({0, 760});
  Frames(60);
  EXPECT_NEAR(content->AnchoredPosition().y, 800, 0.5f);
}

TEST_F(ScrollTest, ItFadesWhereItGoesOn) {
  view->Owner()->Add<Mask>();
  content->Owner()->Add<UIImage>();
  // Takes a height in screen pixels and turns it into canvas units, in which the quads are kept.
  // The lowest alpha counts, so an opaque corner at the same height cannot hide a faded one. With
  // no corner there the answer is 1.
  auto alphaAt = [this](float height) {
    const float y = canvas->GetRectTransform()->ToLocal({0, height}).y;
    float alpha = 1;
    for (const QuadBatch& batch : canvas->Batches())
      for (const Quad& quad : batch.quads)
        for (const QuadCorner& corner : quad.corners)
          if (std::abs(corner.position.y - y) < 0.1f) alpha = std::min(alpha, corner.color.a);
    return alpha;
  };
  Frames(1);
  EXPECT_FLOAT_EQ(alphaAt(0), 0);
  EXPECT_FLOAT_EQ(alphaAt(200), 1);
  view->SetVerticalPosition(0);
  Frames(1);
  EXPECT_FLOAT_EQ(alphaAt(0), 1);
  EXPECT_FLOAT_EQ(alphaAt(200), 0);
  content->SetHeight(150);  // all of it is in sight
  Frames(1);
  EXPECT_FLOAT_EQ(alphaAt(0) * alphaAt(200), 1);
}

TEST_F(ScrollTest, AFlickGoesOnUntilItIsHeld) {
  // So tall that the flick cannot reach the end and be stopped by it.
  content->SetHeight(100000);
  Press({100, 20});
  for (float y = 40; y <= 180; y += 20) Move({100, y});
  Release({100, 180});
  float after = content->AnchoredPosition().y;
  Frames(10);
  EXPECT_GT(content->AnchoredPosition().y, after + 20);
  Press({100, 100});
  after = content->AnchoredPosition().y;
  Frames(10);
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, after);
  Release({100, 100});
  PointerInput::Wheel({100, 100}, -1);
  Frames(1);
  EXPECT_GT(content->AnchoredPosition().y, after);
}

TEST_F(ScrollTest, SidewaysDragsGoToTheOuterView) {
  auto* pages = Widget<ScrollView>("pages", canvas, {0, 0, 200, 200});
  pages->horizontal = true;
  pages->vertical = false;
  pages->content = Box("strip", pages, {0, 0, 600, 200});
  view->Owner()->SetParent(pages->content->Owner(), Keep::LocalPlace);
  Drag({150, 100}, {50, 90});
  // The finger goes 100 to the left and 10 down, so the outer view takes the drag and the inner
  // one must not move at all.
  EXPECT_LT(pages->content->AnchoredPosition().x, -80);
  EXPECT_FLOAT_EQ(content->AnchoredPosition().y, 0);
}

TEST_F(ScrollTest, LongListsUseFewObjects) {
  auto* list = view->Owner()->Add<RecyclingList>();
  list->rowTemplate = Box("row", canvas, {0, 0, 200, 50})->Owner();
  int count = 10000, made = 0;
  std::map<Object*, int> shows;
  list->rowCount = [&] { return count; };
  list->onNewView = [&](Object&) { ++made; };
  list->showRow = [&](int row, Object& object) { shows[&object] = row; };
  list->Reload();
  EXPECT_FLOAT_EQ(content->Height(), 500000);
  for (int i = 0; i < 50; ++i) {
    // Each step jumps about 10200 units, some 200 rows, so no row stays in sight from one step to
    // the next and the views have to be reused. Four rows of 50 fill the view.
    view->SetVerticalPosition(1 - static_cast<float>(i) / 49);
    Frames(1);
  }
  EXPECT_LE(made, 8);
  EXPECT_EQ(list->ViewCount(), made);

  list->ScrollTo(5000);
  Object* row = list->ViewOf(5000);
  ASSERT_NE(row, nullptr);
  EXPECT_EQ(shows[row], 5000);
  EXPECT_EQ(list->RowOf(*row), 5000);
  RectTransform* place = RectTransform::Of(row);
  // Row 5000 is at the top of the view: its lower corner is at 200 - 50 = 150. No frame runs after
  // ScrollTo, so the row has to be there at once.
  EXPECT_EQ(place->ToWorld(place->GetRect().Min()), Vector3(0, 150));
  EXPECT_EQ(list->ViewOf(0), nullptr);

  count = 2;
  list->Reload();
  Frames(1);
  EXPECT_EQ(view->VerticalPosition(), 1);
  EXPECT_NE(list->ViewOf(1), nullptr);
  EXPECT_EQ(list->ViewOf(2), nullptr);
}

}  // namespace
}  // namespace engine
