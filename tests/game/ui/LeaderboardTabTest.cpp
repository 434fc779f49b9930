/*
 * Fills one leaderboard row several times and reads back its badge, name and icons. SetUp puts the
 * resources, the account and the services in place before it makes the row from its template under
 * a canvas. The tests then call Setup on that one row, so whatever an earlier player left behind
 * would show.
 */
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Canvas.h"
#include "hub/Account.h"
#include "hub/AssetManager.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"
#include "ui/menus/LeaderboardTabScript.h"

namespace casmora {
namespace {

class LeaderboardTabTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    Object::Create("Hub")->Add<ManagerScript>();
    The<Account>().userName = "Ann";
    // An empty sprite is enough, because the test compares pointers and not pictures.
    The<AssetManager>().images["silver"] = silver_;
    Object* services = Object::Create("Services");
    services->Add<GameTextManager>();
    services->Add<LoginManager>()->SetEnabled(false);  // nobody signs in
    Object* screen = Object::Create("Screen");
    screen->Add<Canvas>();
    row_ = Instantiate(*Assets::FindTemplate("UI/Menu/LeaderboardTab"), screen)->Get<LeaderboardTabScript>();
  }
  void TearDown() override {
    // The session is taken down first, while the resources are still set.
    Session::TearDown();
    Assets::SetResources(Assets::NoFiles());
  }

  SpritePtr silver_ = std::make_shared<Sprite>();
  LeaderboardTabScript* row_ = nullptr;
};

TEST_F(LeaderboardTabTest, TheBadgeTellsTheRank) {
  constexpr Color kWhite{1, 1, 1, 1}, kBest{1, 180 / 255.0f, 148 / 255.0f, 1},
      kGrey{178 / 255.0f, 178 / 255.0f, 178 / 255.0f, 1};
  // The limits lie close together: rank 6 still has the special color and rank 7 is grey. An extra
  // entry of rank 2 keeps its medal but shows "-". Rank 0 shows its number, while -3 shows "-".
  struct Case {
    int rank;
    bool isExtra;
    const char* label;
    Color color;
  };
  // From a medal to a plain badge and back: rows are used again for other players.
  for (const Case& one :
       {Case{2, false, "2", kWhite}, Case{6, false, "6", kBest}, Case{7, false, "7", kGrey},
        Case{2, true, "-", kWhite}, Case{0, false, "0", kGrey}, Case{-3, false, "-", kGrey}}) {
    SCOPED_TRACE(one.rank);
    row_->Setup({"somebody", "Bea", "", one.isExtra}, EventType::profitLadderEvent, one.rank);
    EXPECT_EQ(row_->rankingText->GetText(), one.label);
    EXPECT_EQ(row_->rankingImage->GetColor(), one.color);
    // Checks both directions: rank 2 must have the medal, and the other ranks must have lost it
    // again.
    EXPECT_EQ(row_->rankingImage->GetSprite() == silver_, one.rank == 2);
  }
}

TEST_F(LeaderboardTabTest, ThePlayerFindsHimself) {
  row_->Setup({"somebody", "Bea", "", false}, EventType::cloutLadderEvent, 1);
  EXPECT_EQ(row_->usernameText->GetText(), "Bea");
  EXPECT_TRUE(row_->cloutIcon->IsActiveSelf());
  EXPECT_FALSE(row_->profitIcon->IsActiveSelf());
  // The ID decides here: with the player's own one, the row takes the name from the account and
  // ignores the older name in the record.
  row_->Setup({LoginManager::S()->PlayerID(), "an older name", "", false}, EventType::cloutLadderEvent, 1);
  EXPECT_EQ(row_->usernameText->GetText(), "Ann");
}

}  // namespace
}  // namespace casmora
