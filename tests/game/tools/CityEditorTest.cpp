/*
 * Checks that the city editor and the tech tree write back what they read, and that the references
 * between their records stay right through edits. The city tests drive a single editor inside the
 * NeighborhoodTool scene: LoadCity fills its city and its list of neighborhoods,
 * ChooseNeighborhood picks the current one, and later calls build on that state. The tree tests
 * need no scene, just a session and a tree that has been loaded. An empty result from these calls
 * means success, otherwise it holds the reason for the refusal.
 */
#include "tests/game/tools/ToolScene.h"
#include "tools/DesignerFiles.h"
#include "tools/city/NeighborhoodBuilderScript.h"
#include "tools/city/TechTree.h"

namespace casmora {
namespace {

using DesignerFiles::kCities, DesignerFiles::kNeighborhoods, DesignerFiles::kTechTree;

// Both sides of a comparison go through the same parsing and printing, so they are compared by
// content and not by the layout of the file.
std::string TextOf(const DesignerFiles::Kind& kind, const std::string& name) {
  return JSONObject::Parse(DesignerFiles::Read(kind, name)).ToText();
}

class CityEditorTest : public ToolScene {
 protected:
  void SetUp() override {
    ToolScene::SetUp();
    OpenWithContent("NeighborhoodTool");
  }
  static NeighborhoodBuilderScript& Editor() { return *NeighborhoodBuilderScript::S(); }
};

TEST_F(CityEditorTest, EveryCityIsSavedAsItWasLoaded) {
  const std::vector<std::string> names = DesignerFiles::Names(kCities);
  EXPECT_GE(names.size(), 20u);
  for (const std::string& name : names) {
    const std::string before = TextOf(kCities, name);
    ASSERT_EQ(Editor().LoadCity(name), std::nullopt);
    ASSERT_EQ(Editor().SaveCity(name), std::nullopt);
    EXPECT_TRUE(DesignerFiles::IsSaved(kCities, name));
    EXPECT_EQ(TextOf(kCities, name), before);
    // Has to come before the loop below, which saves these same files.
    for (const std::string& file : Editor().GetCity().neighborhoods)
      EXPECT_FALSE(DesignerFiles::IsSaved(kNeighborhoods, file)) << "nothing of it has changed";
    // Runs over a copy, because SaveNeighborhood can add to the editor's own list, as Elm_Hill
    // does in the next test.
    for (const auto& one : std::vector(Editor().Neighborhoods())) {
      const std::string neighborhood = TextOf(kNeighborhoods, one.file);
      ASSERT_EQ(Editor().SaveNeighborhood(one.file, one.record), std::nullopt);
      EXPECT_EQ(TextOf(kNeighborhoods, one.file), neighborhood);
    }
  }
}

TEST_F(CityEditorTest, LotsBelongToTheCurrentNeighborhood) {
  ASSERT_EQ(Editor().LoadCity("waco"), std::nullopt);
  // From here on the edits belong to the copy, while its neighborhoods are still the files of
  // waco.
  ASSERT_EQ(Editor().SaveCity("copy"), std::nullopt);
  EXPECT_FALSE(DesignerFiles::IsSaved(kNeighborhoods, "waco_1")) << "it belongs to waco";
  Editor().ChooseNeighborhood(1);
  const int second = Editor().Neighborhoods()[1].record.neighborhoodID;
  // The lot gets the house and also the ID of the current neighborhood, here the one at index 1.
  ASSERT_EQ(Editor().AssignHouse(3, "House07"), std::nullopt);
  EXPECT_EQ(Editor().GetCity().houses[3].houseTemplateFileName, "House07");
  EXPECT_EQ(Editor().GetCity().houses[3].neighborhoodID, second);
  // File names are compared without regard to case, so WACO_1 counts as waco_1.
  EXPECT_EQ(Editor().AddNeighborhood("WACO_1"), "Current neighborhood already present!");

  const size_t lots = Editor().GetCity().houses.size();
  // Removes the current neighborhood. Its lots stay in the city but lose its ID, and nothing is
  // current afterwards, so the same AssignHouse as above is now refused.
  ASSERT_EQ(Editor().RemoveNeighborhood(), std::nullopt);
  EXPECT_EQ(Editor().GetCity().houses.size(), lots);
  for (const House& house : Editor().GetCity().houses) EXPECT_NE(house.neighborhoodID, second);
  EXPECT_EQ(Editor().AssignHouse(3, "House07"), "Not currently selecting a city's neighborhood!");

  // An unknown file name adds a neighborhood at the end of the list. The record passed in has only
  // a name; the editor fills in the ID and the city.
  ASSERT_EQ(Editor().SaveNeighborhood("Elm_Hill", {.neighborhoodName = "Elm Hill"}), std::nullopt);
  EXPECT_EQ(Editor().Neighborhoods().back().record.neighborhoodID, 67) << "higher than all others";
  EXPECT_EQ(Editor().Neighborhoods().back().record.neighborhoodCityName, "Waco");

  // A city file with only two lots is filled up to the full number on loading.
  City cut = Editor().GetCity();
  cut.houses.resize(2);
  ASSERT_EQ(DesignerFiles::Save(kCities, "copy", cut), std::nullopt);
  ASSERT_EQ(Editor().LoadCity("copy"), std::nullopt);
  EXPECT_EQ(Editor().GetCity().houses.size(), lots) << "the others are free";
}

class TechTreeTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    ASSERT_EQ(tree_.Load(), std::nullopt);
  }
  TechTree tree_;
};

TEST_F(TechTreeTest, IsSavedAsItWasLoaded) {
  const std::string before = TextOf(kTechTree, "techTree");
  ASSERT_EQ(tree_.Save(), std::nullopt);
  ASSERT_TRUE(DesignerFiles::IsSaved(kTechTree, "techTree"));
  EXPECT_EQ(TextOf(kTechTree, "techTree"), before);
}

TEST_F(TechTreeTest, LinksFollowEveryChange) {
  const std::string category = tree_.New();
  EXPECT_NE(tree_.NewChild(category), std::nullopt) << "its id has no levels";
  EXPECT_EQ(tree_.Rename(category, "PAM02001"), "Duplicate ID found!");
  EXPECT_EQ(tree_.Rename(category, " "), "ID can't be blank!");
  ASSERT_EQ(tree_.Rename(category, "GAR00000"), std::nullopt);
  ASSERT_EQ(tree_.Rename("GAR00000", "GAR00009"), std::nullopt);
  // New IDs count on from the parent: GAR00009 gives GAR00010, and that gives GAR00011. Both keep
  // GAR00009 as their category.
  ASSERT_EQ(tree_.NewChild("GAR00009"), std::nullopt);
  ASSERT_EQ(tree_.NewChild("GAR00010"), std::nullopt);
  EXPECT_EQ(tree_.Find("GAR00011")->categoryID, "GAR00009");
  EXPECT_NE(tree_.Link("GAR00011", "GAR00009"), std::nullopt) << "a circle";

  ASSERT_EQ(tree_.Link("GAR00010", "PAM02001"), std::nullopt);
  // The third value, 3, reaches the child GAR00011 as its prereqTier.
  tree_.SetFacts("GAR00010", {"Beds", 2, 3, 0});
  EXPECT_EQ(tree_.Find("GAR00011")->prereqTier, 3);
  // The two are GAR00010 and GAR00011, which hangs from it alone and goes with it.
  const size_t others = tree_.Abilities().size() - 2;
  tree_.Delete("GAR00010");
  EXPECT_EQ(tree_.Abilities().size(), others) << "PAM02001 is reached from elsewhere";
  EXPECT_TRUE(tree_.UnlockedBy("GAR00009").empty());
}

}  // namespace
}  // namespace casmora
