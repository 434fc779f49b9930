/*
 * Checks the compact text in which changed furniture is stored, and the tables that lead from a
 * skill level to its collection and material name. Both are plain functions and need no game
 * world.
 */
#include "renovation/StagingOverwrites.h"

#include <gtest/gtest.h>

#include "core/SkillIds.h"

namespace casmora::GameUtility {
namespace {

TEST(StagingOverwrites, RemembersPieceColourAndStyle) {
  Overwrites overwrites;
  SetOverwriteItem(overwrites, "12001", 2, "12003", 0);
  SetOverwriteItem(overwrites, "14001", 2, "14003", 4);  // chairs are changed together
  SetOverwriteItem(overwrites, "13001", -1, "", 1);
  // The key is the first two digits of the piece plus its index, which is dropped for -1 and for
  // chairs. The value is piece and colour, where SetOverwriteItem leaves out colour 0.
  EXPECT_EQ(overwrites, (Overwrites{{"12|2", "12003"}, {"13", "|1"}, {"14", "14003|4"}}));

  // The end of the piece number is its style. Both pieces end in 003, so only style 3 is unmixed;
  // "|1" names no piece and does not count.
  EXPECT_FALSE(IsThereMixedStagingStyleOverwrites(overwrites, 3));
  EXPECT_TRUE(IsThereMixedStagingStyleOverwrites(overwrites, 1));
  UpdateSameStagingStyleOverwrites(overwrites, 3, 0);
  EXPECT_EQ(overwrites, (Overwrites{{"12|2", "12003|0"}, {"13", "|1"}, {"14", "14003|0"}}));

  EXPECT_TRUE(IsItemRestricted("hallway", "HW_FloorPlants_A_001"));
  EXPECT_FALSE(IsItemRestricted("bedroom", "HW_FloorPlants_A_001"));
}

TEST(SkillIds, CollectionAndMaterialOfALevel) {
  struct {
    const char *skill, *room, *material;
    int level, collection;
  } cases[] = {
      {"CAR01", "", "CAR01004", 4, 4},
      {"CAR02", "", "CAR02003", 3, 6},
      {"CAR03", "", "CAR03001Door Paint Over", 1, 0},
      {"SEA02", "kitchen", "SEA02009Level IX (Kitchen)", 9, 14},
      {"SPE02", "", "SPE02006Level VI", 2, 2},
  };
  // The collection is not simply the level: CAR02 at level 3 gives 6. The number in a material's
  // name can differ as well, as SPE02 at level 2 shows.
  for (const auto& test : cases) {
    EXPECT_EQ(GetSkillCollectionNum(test.skill, test.level), test.collection) << test.skill;
    EXPECT_EQ(GetSkillLevelMaterialName(test.skill, test.level, test.room), test.material);
  }
}

}  // namespace
}  // namespace casmora::GameUtility
