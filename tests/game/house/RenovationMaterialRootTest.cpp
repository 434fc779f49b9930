/*
 * Builds a small staging set by hand, a table with two equal chairs and a shelf with two different
 * vases, and checks how its root walks, numbers and counts them. SetupOriginalItemInfo runs once
 * the items are in place and before the walks that read its names and indices.
 */
#include "house/RenovationMaterialRoot.h"

#include <gtest/gtest.h>

namespace casmora {
namespace {

TEST(RenovationMaterialRootTest, WalksItsPieces) {
  Object* set = Object::Create("Set");
  auto piece = [set](const char* name) { return Ref<Object>(Object::Create(name, set)); };
  auto* root = set->Add<RenovationMaterialRoot>();
  root->stagingItems = {{piece("DR_Table_A_001"), {piece("DR_Chair_A_001"), piece("DR_Chair_A_001")}, {}, {}},
                        {piece("DR_Shelf_A_001"), {piece("DR_Vase_B_002"), piece("DR_Vase_A_001")}, {}, {}}};
  root->SetupOriginalItemInfo();

  auto walk = [root](bool basesFirst, bool each) {
    std::string names;
    root->DoActionPerItem(
        [&names](const Object*, const OriginalItemInfo& info) {
          // Drops the first three characters and keeps two: DR_Table_A_001 becomes Ta.
          names += fmt::format("{}{} ", info.itemName.substr(3, 2), info.itemIndex);
        },
        basesFirst, each);
    return names;
  };
  EXPECT_EQ(walk(false, false), "Ta0 Ch0 Sh0 Va0 Va0 ") << "chairs are changed together";
  // Equal names are numbered 0 and 1, while the vases differ in name and are both 0.
  EXPECT_EQ(walk(true, true), "Ta0 Sh0 Ch0 Ch1 Va0 Va0 ");

  const StagingItem& shelf = root->stagingItems[1];
  EXPECT_TRUE(shelf.Contains(shelf.decorItems[0].Get()));
  EXPECT_FALSE(shelf.Contains(root->stagingItems[0].baseItem.Get()));
  EXPECT_EQ(root->GetStagingItemIndex(*shelf.decorItems[1]), 1) << "the second vase, whatever its style";
  shelf.baseItem->SetActive(false);
  EXPECT_EQ(root->GetNumberOfStagingItems().active, 4);
  // Six pieces count as five because the equal chairs count once.
  EXPECT_EQ(root->GetNumberOfStagingItems().all, 5);
  World::Clear();
}

}  // namespace
}  // namespace casmora
