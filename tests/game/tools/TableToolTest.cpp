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
    EXPECT_EQ(DesignerFiles::Read(kSpreadsheets, name), before);
  }
}

TEST_F(TableToolTest, WhatWasNotSavedIsOfferedAgain) {
  Open("TableTool");
  auto idOf = [](size_t row) { return World::FindFirst<TableTool>()->sheet->rows[row]->cells[0]->GetText(); };
  const std::string id = idOf(0);
  EXPECT_THROW(World::FindFirst<TableTool>()->Edit(0, "ID", idOf(1)), std::invalid_argument);
  World::FindFirst<TableTool>()->Edit(0, "ID", "another");

  Open("TableTool");
  EXPECT_EQ(idOf(0), id);
  ASSERT_TRUE(ToolWindow::S()->question->IsActiveSelf());
  ToolWindow::S()->yes->onClick.Raise();
  EXPECT_EQ(idOf(0), "another");
  World::FindFirst<TableTool>()->Save();

  Open("TableTool");
  EXPECT_EQ(idOf(0), "another");
  EXPECT_FALSE(ToolWindow::S()->question->IsActiveSelf());
}

}  // namespace
}  // namespace casmora
