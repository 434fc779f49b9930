/*
 * Checks the table editor of the TableTool scene: saving keeps a table as it was, edits are
 * checked against the type of their column, unsaved edits outlive the window, and the filter
 * follows an edit. The tests choose a table by its index, edit cells by row and column, save, and
 * read the spreadsheet files back. Opening the scene again stands for closing and reopening the
 * window.
 */
#include "tools/TableTool.h"

#include "tests/game/tools/ToolScene.h"
#include "tools/DesignerFiles.h"
#include "tools/ToolWindow.h"

namespace casmora {
namespace {

using DesignerFiles::kSpreadsheets;

class TableToolTest : public ToolScene {};

TEST_F(TableToolTest, EveryTableIsSavedAsItWasLoaded) {
  Open("TableTool");
  auto& tool = *World::FindFirst<TableTool>();
  for (int index : {1, 2, 3, 4, 5, 0}) {
    tool.table->SetValue(index);
    const std::string name = tool.table->CaptionText();
    SCOPED_TRACE(name);
    const std::string before = DesignerFiles::Read(kSpreadsheets, name);
    tool.Save();
    EXPECT_EQ(ToolWindow::S()->message->GetText(), "Saved " + name);
    ASSERT_TRUE(DesignerFiles::IsSaved(kSpreadsheets, name));
    // The exact text is compared, without parsing it first, so the layout of the file counts too.
    EXPECT_EQ(DesignerFiles::Read(kSpreadsheets, name), before);
  }
}

TEST_F(TableToolTest, WhatWasNotSavedIsOfferedAgain) {
  Open("TableTool");
  // Looks the tool up on each call, because opening the scene again replaces it and a kept
  // reference would dangle.
  auto idOf = [](size_t row) { return World::FindFirst<TableTool>()->sheet->rows[row]->cells[0]->GetText(); };
  const std::string id = idOf(0);
  // The ID of another row is refused, which leaves row 0 free for the edit that follows.
  EXPECT_THROW(World::FindFirst<TableTool>()->Edit(0, "ID", idOf(1)), std::invalid_argument);
  World::FindFirst<TableTool>()->Edit(0, "ID", "another");

  Open("TableTool");
  // The table first shows what was saved. The unsaved edit comes back only when the question is
  // answered with yes.
  EXPECT_EQ(idOf(0), id);
  ASSERT_TRUE(ToolWindow::S()->question->IsActiveSelf());
  ToolWindow::S()->yes->onClick.Raise();
  EXPECT_EQ(idOf(0), "another");
  World::FindFirst<TableTool>()->Save();

  Open("TableTool");
  EXPECT_EQ(idOf(0), "another");
  // Once saved, there is nothing left to offer.
  EXPECT_FALSE(ToolWindow::S()->question->IsActiveSelf());
}

TEST_F(TableToolTest, RefusesWhatItsRecordCannotHold) {
  struct Case {
    int table;
    const char *column, *refused, *accepted;
  };
  Open("TableTool");
  auto& tool = *World::FindFirst<TableTool>();
  // Each column gets one text that its type can't hold and one that it can. Lists differ in their
  // separator: ReplaceLevels takes commas and Levels takes bars, while a color needs its leading
  // #.
  for (const auto& [table, column, refused, accepted] :
       {Case{0, "Size", "Mediumx", "XLarge"}, Case{0, "PieceMeal", "x", "true"},
        Case{0, "ReplaceLevels", "1,x", "1,2"}, Case{1, "ColorIDs", "12AB34", "#12AB34"},
        Case{1, "Levels", "x", "1|2"}}) {
    tool.table->SetValue(table);
    SCOPED_TRACE(column);
    EXPECT_THROW(tool.Edit(0, column, refused), std::exception);
    EXPECT_NO_THROW(tool.Edit(0, column, accepted));
  }
}

TEST_F(TableToolTest, AnEditedRowIsFilteredAnew) {
  Open("TableTool");
  auto& tool = *World::FindFirst<TableTool>();
  tool.table->SetValue(5);
  tool.sheet->FilterContent("PAM02002");
  ASSERT_EQ(tool.sheet->rows.size(), 1u);
  // Raised through the cell, as typing would do. The new ID no longer matches the filter, so the
  // row disappears from view.
  tool.sheet->rows[0]->cells[0]->onEndEdit.Raise("PAM02009");
  EXPECT_EQ(tool.sheet->rows.size(), 0u);
  // Saving writes the whole table, including the row that the filter now hides.
  tool.Save();
  const auto saved = JSONObject::Parse(DesignerFiles::Read(kSpreadsheets, "MetaDataSponsorshipTable"));
  const JSONObject row = saved.Objects("MetaDataSponsorshipTable").at(0);
  EXPECT_EQ(row.Text("ID"), "PAM02009");
  EXPECT_EQ(row.Get<JSONValue>("ShowBrandIcon"), JSONValue(false)) << "no text, unlike other flags";
}

}  // namespace
}  // namespace casmora
