/*
 * Checks that WriteJSON returns true on failure, that reading ignores the case of a name, and that
 * refused names leave no file behind.
 */
#include "tools/FileManager.h"

#include <gtest/gtest.h>

#include "tests/engine/storage/TemporaryFolder.h"

namespace casmora {
namespace {

TEST(FileManagerTest, SaysWhenNothingWasWritten) {
  engine::TemporaryFolder data;
  const Files::Path folder = FileManager::SAVE_TEMPLATE_FOLDER_PATH();
  EXPECT_FALSE(FileManager::WriteJSON(folder, "House1", "{}"));
  EXPECT_EQ(FileManager::ReadJSON(folder, "house1"), "{}");
  // Refused are an empty name, path separators and dots, wherever they stand.
  for (const char* name : {"", "../House2", "Old/House2", ".House2", "House2.old"})
    EXPECT_TRUE(FileManager::WriteJSON(folder, name, "{}")) << name;
  EXPECT_TRUE(FileManager::WriteJSON(folder / "House1.json", "House2", "{}"));  // a file isn't a folder
  EXPECT_EQ(FileManager::ReadSaveFileNames(folder), std::vector<std::string>{"House1"});
}

}  // namespace
}  // namespace casmora
