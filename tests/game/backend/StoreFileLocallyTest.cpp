/*
 * Checks that a document kept on the device is used at once when it fits the wanted version, and
 * comes from the server when the file is of no use. The result lands in a field of LoginManager,
 * so the test empties that field and watches when it fills again.
 */
#include "backend/StoreFileLocally.h"

#include "backend/LoginManager.h"
#include "core/GameTextManager.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

using StoreFileLocallyTest = Session;

TEST_F(StoreFileLocallyTest, AsksTheServerOnlyForWhatItDoesNotHave) {
  constexpr auto kRoad = StoreFileLocally::InfoType::HouseProgressionRoad;
  SignIn();
  Object::Create("Texts")->Add<GameTextManager>();  // documents come in the player's language
  auto& road = LoginManager::S()->houseProgressionRoadGeneralInfo;
  size_t tiers = road.size();
  ASSERT_GT(tiers, 0u);
  std::string version = LoginManager::S()
                            ->accountInfo.userData.Object("houseProgressionRoad")
                            .Object("generalInfo")
                            .Text("versionNumber");
  road.clear();
  StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(kRoad, version);
  EXPECT_EQ(road.size(), tiers) << "at once, from the device";

  // The first file breaks off in the middle, the second is whole JSON but has version 0 and no
  // content. With both the list is still empty right after the read, and the tiers come later.
  for (const char* broken : {"{\"versionNumber\":", R"({"versionNumber":"0","content":{}})"}) {
    Files::Write(folder_ / "HouseProgressionRoad", broken);
    road.clear();
    StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(kRoad, version);
    EXPECT_TRUE(road.empty());
    EXPECT_TRUE(Until([&] { return road.size() == tiers; })) << broken;
  }
}

TEST_F(StoreFileLocallyTest, TellsThePlayerWhenThereAreNoTexts) {
  DialogScreen dialogs;
  Start();
  Object::Create("Texts")->Add<GameTextManager>();
  // An empty document stands for an answer without texts. It brings up the dialog before the call
  // returns, and isn't kept as a file.
  StoreFileLocally::WriteInfoToLocalAndStoreInVariable(JSONObject(), StoreFileLocally::InfoType::GameText,
                                                       "2");
  EXPECT_EQ(dialogs.Shown(), DialogType::Disconnect);
  EXPECT_FALSE(Files::Read(folder_ / "GameText")) << "the next start asks again";
}

}  // namespace
}  // namespace casmora
