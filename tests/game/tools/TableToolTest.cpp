#include "tools/TableTool.h"

#include "tests/game/tools/ToolScene.h"
#include "tools/DesignerFiles.h"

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
    EXPECT_EQ(tool.message->GetText(), "Saved " + name);
    ASSERT_TRUE(DesignerFiles::IsSaved(kSpreadsheets, name));
    EXPECT_EQ(DesignerFiles::Read(kSpreadsheets, name), before);
  }
}

}  // namespace
}  // namespace casmora
