#include "tutorial/ingame/IG_MS_StagingMixAndMatch.h"

#include "backend/operations/UserData.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "tutorial/ingame/Furnishing.h"

namespace casmora {

DESCRIBE(IG_MS_StagingMixAndMatch) {}

namespace {

using namespace furnishing;

// Of the whole room
std::string Style() {
  constexpr int kStyle = 10'000;  // in a collection's number
  return StagingPieces::NameOfStyle(Page().ShownLook().collection / kStyle);
}

// With the number of houses that the player has sold by then.
void Remember() {
  PlayerProfile().stagingMixMatchTutorial = PlayerProfile().numHousesFlipped;
  CloudStorageDataManager::UpdateTutorial("stagingMixMatchTutorial");
}

}  // namespace

bool IG_MS_StagingMixAndMatch::CheckMilestoneStart() {
  const auto& progress = The<PlayerProgress>();
  return progress.IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         PlayerProfile().stagingMixMatchTutorial == 0 && IsIn("House") && OwnsHouseHere() &&
         progress.GetAvailableWorkersCount() > 0 && IsUntouched();
}

// The first piece that the player has in another style too
void IG_MS_StagingMixAndMatch::ChoosePiece() {
  const auto& rows = Page().stagingButtons;
  for (size_t i = 0; i < rows.size(); ++i) {
    if (rows[i]->setArrow->IsActiveSelf()) continue;  // several pieces
    piece_ = rows[i]->Owner()->name;
    const auto others = StagingPieces::FindAlternatives(piece_);
    const auto other = std::ranges::find_if(
        others, [](const std::string& one) { return StagingPieces::StyleNameOf(one) != Style(); });
    if (other == others.end()) continue;
    other_ = *other;
    return ScrollTo(piece_);
  }
  End();
}

TutorialMilestone::Words IG_MS_StagingMixAndMatch::About(const char* key) {
  return [this, key] {
    return GameTextManager::GetTextStatic(key, key, GameTextManager::GameTextType::dialogue, Style(),
                                          StagingPieces::NameOf(piece_), StagingPieces::StyleNameOf(other_));
  };
}

TutorialMilestone::Script IG_MS_StagingMixAndMatch::Steps() {
  const auto card = [] { return Page().mixAndMatchCard; };
  const auto piece = [this] { return Row(piece_); };
  const auto other = [this] { return Row(other_); };
  const auto color = [this] { return SecondColor(other_); };
  const auto place = [this] { return PlaceButton(other_); };
  const auto room = [] { return The<PlayerProgress>().GetCurrentStagingItemCap(); };
  const auto capacity = [room] {
    constexpr const char* kKey = "tutorial_stagingMM_legacy_11";
    return GameTextManager::GetTextStatic(kKey, kKey, GameTextManager::GameTextType::dialogue, room());
  };
  return {
      /* 0 */ {Say(Lisendra, HAPPY, "tutorial_stagingMM_legacy_1")},
      /* 1 */ {Say(Lisendra, EXCITED, "tutorial_stagingMM_legacy_2")},
      /* 2 */ {PointAt(card)},
      /* 3 */ {Press(card), Freeze(1)},
      /* 4 */ {[this] { ChoosePiece(); }, Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_3")},
      /* 5 */ {Say(Corvane, HAPPY, About("tutorial_stagingMM_legacy_4"))},
      /* 6 */ {PointAt(piece)},
      /* 7 */ {Press(piece), Freeze(0.5f)},
      /* 8 */ {[this] { ScrollTo(other_); }, Freeze(0.75f)},
      /* 9 */ {PointAt(other)},
      /* 10 */ {Press(other), Freeze(1.5f)},
      /* 11 */ {Say(Corvane, EXCITED, About("tutorial_stagingMM_legacy_5"))},
      /* 12 */ {Say(Lisendra, HAPPY, "tutorial_stagingMM_legacy_6")},
      /* 13 */ {Say(Lisendra, HAPPY, "tutorial_stagingMM_legacy_7")},
      /* 14 */ {[this] { ScrollTo(other_); }, Freeze(0.5f)},
      /* 15 */ {PointAt(color)},
      /* 16 */ {Press(color), PointAt(place)},
      /* 17 */ {Press(place), Freeze(0.5f)},
      /* 18 */ {Say(Lisendra, TRIUMPH, "tutorial_stagingMM_legacy_8")},
      /* 19 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_9")},
      /* 20 */ {Frame([] { return Page().neighborhoodInfo->buttonBase; })},
      /* 21 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_10")},
      /* 22 */ {Say(Lisendra, HAPPY, capacity)},
      /* 23 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_12")},
      /* 24 */ {SayTogether(Lisendra, EXCITED, "tutorial_stagingMM_legacy_13")},
      /* 25 */ {Remember},
  };
}

}  // namespace casmora
