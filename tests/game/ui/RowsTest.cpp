/*
 * Checks that lists follow the data they are filled with. A plain list uses its rows again, a long
 * one has rows just for a small part of its entries, and an answer bound to a destroyed object is
 * dropped. The fixture makes a list from a template, puts a label into its content as the sample
 * row, and records taps in a string.
 */
#include "ui/Rows.h"

#include "core/WhileAlive.h"
#include "tests/game/ui/KitTest.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {
namespace {

class RowsTest : public KitTest {
 protected:
  // A list of the kit with a label as its sample row.
  Rows<CMTextUIHelper> AddList(std::string_view kind) {
    auto* list = Show<RectTransform>(kind);
    // A fixed height limits how many rows are in sight, which the long list's row count depends
    // on.
    list->SetSizeDelta({400, 600});
    Object* content = list->Owner()->Child("Viewport/Content");
    return Rows<CMTextUIHelper>(
        Instantiate(*Assets::FindTemplate("UI/Kit/Label"), content)->Get<CMTextUIHelper>());
  }
  void Fill(Rows<CMTextUIHelper>& rows, const std::vector<std::string>& words) {
    rows.Fill(words, [this](CMTextUIHelper& row, const std::string& word) {
      row.SetText(word);
      // A row that is used again has its button already. SetTap must then replace the old action,
      // or a tap would also report the earlier word.
      if (!row.Get<Button>()) row.Owner()->Add<Button>();
      SetTap(*row.Get<Button>(), [this, word] { tapped += word; });
    });
  }

  std::string tapped;
};

TEST_F(RowsTest, RowsFollowWhatTheyShow) {
  Rows<CMTextUIHelper> rows = AddList("UI/Kit/ScrollList");
  Fill(rows, {"a", "b", "c"});
  Fill(rows, {"d", "e"});
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_FALSE(rows.Sample()->IsActiveAndEnabled());
  EXPECT_EQ(rows[1]->GetText(), "e");
  rows[1]->Get<Button>()->Click();
  EXPECT_EQ(tapped, "e") << "what the row did before is forgotten";
  Object* content = rows.Sample()->Owner()->Parent();
  // The sample and the three rows of the first fill make four; the second fill takes two of them
  // and leaves one spare.
  EXPECT_EQ(content->ChildCount(), 4) << "rows are used again";
  EXPECT_EQ(content->Child(1), rows[0]->Owner());
}

TEST_F(RowsTest, ALongListHasRowsForWhatIsInSight) {
  Rows<CMTextUIHelper> rows = AddList("UI/Kit/LongList");
  std::vector<std::string> words;
  for (int i = 0; i < 1000; ++i) words.push_back(std::to_string(i));
  Fill(rows, words);
  words.clear();  // the list keeps its own
  Frames(2);
  EXPECT_EQ(rows.size(), 1000u);
  EXPECT_EQ(rows[0]->GetText(), "0");
  // An entry without a row gives null, so callers must check before they use it.
  EXPECT_EQ(rows[900], nullptr);
  auto* list = rows.Sample()->GetInParents<RecyclingList>();
  list->ScrollTo(900);
  ASSERT_NE(rows[900], nullptr);
  EXPECT_EQ(rows[900]->GetText(), "900");
  // Counted after the jump: rows from the top of the list must not pile up next to those around
  // entry 900.
  EXPECT_LT(list->ViewCount(), 60);
}

TEST_F(RowsTest, ALateAnswerForWhatIsGoneIsDropped) {
  auto* label = Show<CMTextUIHelper>("UI/Kit/Label");
  int answers = 0;
  // The counter itself lives on to the end of the test; it is the label's life that decides
  // whether the call goes through.
  std::function<void(const std::string&)> answer = WhileAlive(label, [&] { ++answers; });
  answer("first");
  Destroy(label->Owner());
  answer("second");
  EXPECT_EQ(answers, 1);
}

}  // namespace
}  // namespace casmora
