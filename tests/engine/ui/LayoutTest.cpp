/*
 * Builds small trees of boxes, lets layout groups and fitters arrange them and compares the
 * resulting places with sums that can be done by hand. Places are measured from the parent's upper
 * left corner with y going down, the direction in which columns and grids fill. Asking for a place
 * or a size straight after a change already gives the new arrangement, except where a child was
 * moved by hand.
 */
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

// Wants the same area at any width, as a text does.
class Paragraph : public Component, public ILayoutSize {
 public:
  float area = 0;
  LayoutSize GetLayoutSize(Axis axis) const override {
    // The width has to be settled before the height is asked for, since the height is the area
    // divided by it.
    float width = axis == Axis::Vertical ? RectTransform::Of(*this)->Width() : 0;
    return {0, axis == Axis::Horizontal ? area : area / width};
  }
};

class LayoutTest : public UITest {
 protected:
  // From the upper left corner of the parent.
  static Rect PlaceOf(const RectTransform* child) {
    // Rectangles count upwards from their lower edge, so the distance between the two top edges
    // gives the y.
    const RectTransform* parent = child->ParentRect();
    Rect rect = child->RectIn(*parent), all = parent->GetRect();
    return {rect.x - all.x, all.Top() - rect.Top(), rect.width, rect.height};
  }
};

TEST_F(LayoutTest, ColumnWithPaddingAndSpacing) {
  RectTransform* list = Box("list", canvas, {0, 0, 200, 500});
  auto* layout = list->Owner()->Add<VerticalLayout>();
  layout->SetPadding({10, 0, 0, 20});
  layout->SetSpacing(5);
  RectTransform* a = Box("a", list, {0, 0, 50, 30});
  RectTransform* b = Box("b", list, {0, 0, 60, 40});
  RectTransform* c = Box("c", list, {0, 0, 60, 40});
  EXPECT_EQ(PlaceOf(a), (Rect{10, 20, 50, 30}));
  // Top padding 20, then 30 + 5 for a and 40 + 5 for b, makes 100. Hidden, b gives up its spacing
  // as well as its height, which leaves 55.
  EXPECT_EQ(PlaceOf(c), (Rect{10, 100, 60, 40}));

  b->SetActive(false);  // takes no room
  EXPECT_EQ(PlaceOf(c), (Rect{10, 55, 60, 40}));
  c->Owner()->SetAsFirstSibling();
  EXPECT_EQ(PlaceOf(a), (Rect{10, 65, 50, 30}));
  a->SetHeight(100);
  layout->SetAlignment(Alignment::BottomRight);
  // With no padding at the right and the bottom, a ends in the corner: 200 - 50 = 150 and 500 -
  // 100 = 400.
  EXPECT_EQ(PlaceOf(a), (Rect{150, 400, 50, 100}));
}

TEST_F(LayoutTest, WidthIsSharedByWish) {
  RectTransform* row = Box("row", canvas, {0, 0, 400, 100});
  auto* layout = row->Owner()->Add<HorizontalLayout>();
  layout->SetControlsWidth(true);
  layout->SetAlignment(Alignment::Top);
  LayoutElement* cells[3];
  RectTransform* places[3];
  for (int i = 0; i < 3; ++i) {
    places[i] = Box("cell", row, {0, 0, 10, 10});
    cells[i] = places[i]->Owner()->Add<LayoutElement>();
    cells[i]->SetMinWidth(50);
    cells[i]->SetPreferredWidth(100);
  }
  cells[2]->SetFlexibleWidth(1);
  // The preferred widths add up to 300 of 400, and the 100 left over go to the one cell that is
  // flexible.
  EXPECT_EQ(PlaceOf(places[2]), (Rect{200, 0, 200, 10}));
  // The least widths add up to 150 and the preferred ones to 300. At 225 each cell gets half of
  // its own difference: 50 + 25 = 75.
  row->SetWidth(225);  // half way from the least to the preferred widths
  EXPECT_EQ(PlaceOf(places[1]), (Rect{75, 0, 75, 10}));
}

TEST_F(LayoutTest, ContentGrowsWithItsTexts) {
  RectTransform* content = Box("content", canvas, {0, 0, 100, 0});
  auto* layout = content->Owner()->Add<VerticalLayout>();
  layout->SetControlsHeight(true);
  layout->SetControlsWidth(true);
  content->Owner()->Add<SizeFitter>()->SetVertical(SizeFitter::Fit::Preferred);
  RectTransform* bubble = Box("bubble", content, {0, 0, 0, 0});
  auto* text = bubble->Owner()->Add<Paragraph>();
  text->area = 2000;
  // The area is a plain field, so the layout hears of the change only through this call. A new
  // width, as set below, is noticed without it.
  bubble->MarkLayout();
  // 2000 / 100 = 20, and after the width is halved 2000 / 50 = 40.
  EXPECT_FLOAT_EQ(content->Height(), 20);
  content->SetWidth(50);
  EXPECT_FLOAT_EQ(content->Height(), 40);
  text->area = 5000;
  bubble->MarkLayout();
  EXPECT_FLOAT_EQ(content->Height(), 100);
  EXPECT_EQ(PlaceOf(bubble), (Rect{0, 0, 50, 100}));
}

TEST_F(LayoutTest, Grids) {
  // The step from cell to cell is 110 across and 60 down. Two rows for five cells mean three
  // columns, so the fifth comes second in the second row, or on top of the third column when
  // filled downwards. With neither number given the width decides: four cells take 430, and the
  // fifth starts a new row.
  const struct {
    int columns, rows;
    bool byColumns;
    Vector2 fifth;
  } cases[] = {
      {3, 0, false, {110, 60}}, {0, 2, false, {110, 60}}, {0, 2, true, {220, 0}}, {0, 0, false, {0, 60}}};
  for (const auto& one : cases) {
    RectTransform* box = Box("grid", canvas, {0, 0, 430, 300});
    auto* grid = box->Owner()->Add<GridLayout>();
    grid->SetCellSize({100, 50});
    grid->SetSpacing({10, 10});
    grid->SetColumns(one.columns);
    grid->SetRows(one.rows);
    grid->SetByColumns(one.byColumns);
    RectTransform* cells[5];
    for (auto& cell : cells) cell = Box("cell", box, {7, 7, 7, 7});
    EXPECT_EQ(PlaceOf(cells[4]), (Rect{one.fifth.x, one.fifth.y, 100, 50}));
    // Columns win over a number of rows set before: five cells in two columns need three rows, 3 *
    // 50 + 2 * 10 = 170.
    grid->SetColumns(2);
    box->Owner()->Add<SizeFitter>()->SetVertical(SizeFitter::Fit::Preferred);
    EXPECT_FLOAT_EQ(box->Height(), 170);
  }
}

TEST_F(LayoutTest, TheLastRowOfAGridCanBeAlignedByItself) {
  RectTransform* box = Box("grid", canvas, {0, 0, 430, 300});
  auto* grid = box->Owner()->Add<GridLayout>();
  grid->SetCellSize({100, 50});
  grid->SetSpacing({10, 10});
  grid->SetColumns(2);
  grid->SetAlignment(Alignment::Top);
  grid->SetAlignsLastRow(true);
  RectTransform* cells[4];
  for (auto& cell : cells) cell = Box("cell", box, {7, 7, 7, 7});
  // A full row is 210 wide, so (430 - 210) / 2 = 110. Alone in its row, a cell is centred by
  // itself at (430 - 100) / 2 = 165, while the row above stays.
  EXPECT_EQ(PlaceOf(cells[2]).x, 110);  // it is full
  cells[3]->Owner()->SetActive(false);
  EXPECT_EQ(PlaceOf(cells[2]), (Rect{165, 60, 100, 50}));
  EXPECT_EQ(PlaceOf(cells[0]).x, 110);
}

TEST_F(LayoutTest, MovedChildrenReturnWithTheNextLayout) {
  RectTransform* row = Box("row", canvas, {0, 0, 400, 100});
  row->Owner()->Add<HorizontalLayout>();
  RectTransform* card = Box("card", row, {0, 0, 100, 100});
  RectTransform* free = Box("free", row, {70, 0, 100, 100});
  free->Owner()->Add<LayoutElement>()->SetIgnoresLayout(true);
  EXPECT_EQ(PlaceOf(card).x, 0);
  // Moving a child does not ask for a new layout, so code may animate it. It stays at 200 until
  // something rebuilds the row.
  card->SetAnchoredPosition({200, 0});
  Frames(1);
  EXPECT_EQ(PlaceOf(card).x, 200);
  row->RebuildNow();
  EXPECT_EQ(PlaceOf(card).x, 0);
  EXPECT_EQ(PlaceOf(free).x, 70);
}

TEST_F(LayoutTest, ProportionsAreKept) {
  RectTransform* frame = Box("frame", canvas, {0, 0, 400, 100});
  RectTransform* picture = Box("picture", frame, {0, 0, 10, 10});
  auto* aspect = picture->Owner()->Add<AspectFitter>();
  aspect->SetRatio(2);
  // The order counts: the last mode keeps the width it finds, here the 400 left by CoverParent,
  // and not the 10 that the picture began with.
  const std::pair<AspectFitter::Mode, Vector2> cases[] = {{AspectFitter::Mode::FitInParent, {200, 100}},
                                                          {AspectFitter::Mode::CoverParent, {400, 200}},
                                                          {AspectFitter::Mode::WidthGivesHeight, {400, 200}}};
  for (const auto& [mode, size] : cases) {
    aspect->SetMode(mode);
    EXPECT_EQ(picture->GetRect().Size(), size);
  }
}

}  // namespace
}  // namespace engine
