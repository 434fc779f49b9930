/*
 * Teaches the player to exchange one piece of a room for the same kind in another style. There are
 * two scripts: one for the first house with the partner's present, which goes on into the decor
 * lesson, and one for all others. ChoosePiece fills piece_ and other_ in the middle of either
 * script, and the later texts, rows and buttons are worked out from them. Finish records the
 * lesson in the profile, from which UpdateFinished sets the key on the device.
 */
#include "tutorial/ingame/IG_MS_StagingMixAndMatch.h"

#include "backend/operations/UserData.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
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
  // Whole division drops the rest of the number: collection 30002 gives style 3.
  return StagingPieces::NameOfStyle(Page().ShownLook().collection / kStyle);
}

// Returns a function, so the text about the present is made when the line is spoken.
auto WithPresent(const char* key) {
  return [key] { return AboutPresent(key); };
}

}  // namespace

bool IG_MS_StagingMixAndMatch::IsFTUE() {
  // Present() may be null, so it is tested before its propID is read. Callers that got true may
  // use the present without a test of their own.
  return PlayerProgress::HouseLvl() == 0 && Present() && PlayerStagingProps().contains(Present()->propID);
}

void IG_MS_StagingMixAndMatch::UpdateFinished() {
  // Follows the profile in both directions: a profile that holds 0 sets the key back to 0.
  Preferences::SetInt(MilestoneKeyString(), PlayerProfile().stagingMixMatchTutorial > 0 ? 1 : 0);
}

bool IG_MS_StagingMixAndMatch::CheckMilestoneStart() {
  // ChoosePieces stands last and runs only in the first house, once the room is known to be a
  // bedroom. IsFTUE has by then made sure that there is a present to take the id from.
  return PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         PlayerProfile().stagingMixMatchTutorial == 0 && IsIn("House") && OwnsHouseHere() &&
         PlayerProgress::GetAvailableWorkersCount() > 0 && IsUntouched() &&
         (!IsFTUE() || (IsBedroom() && ChoosePieces(Present()->id)));
}

// The first piece that the player has in another style too
void IG_MS_StagingMixAndMatch::ChoosePiece() {
  const auto& rows = Page().stagingButtons;
  for (size_t i = 0; i < rows.size(); ++i) {
    // Set before the tests because the test below compares it. Rows that are passed over leave
    // their name here until the next one overwrites it.
    piece_ = rows[i]->Owner()->name;
    // Passes over a row whose set arrow is showing and, in the first house, the piece named by
    // single_.
    const bool isSet = rows[i]->setArrow->IsActiveSelf(), willGo = IsFTUE() && piece_ == single_;
    if (isSet || willGo) continue;
    const auto others = StagingPieces::FindAlternatives(piece_);
    // Compares with the style of the whole room, not with that of the piece. If the first row is a
    // set, the second has no alternative and the third has one in another style, the third is
    // chosen.
    const auto other = std::ranges::find_if(
        others, [](const std::string& one) { return StagingPieces::StyleNameOf(one) != Style(); });
    if (other == others.end()) continue;
    other_ = *other;
    return ScrollTo(piece_);
  }
  // No row has a piece to exchange, so the lesson ends here instead of pointing at nothing.
  End();
}

// The names are put in when the line is spoken. Lines made with About must therefore come after
// the step that calls ChoosePiece.
TutorialMilestone::Words IG_MS_StagingMixAndMatch::About(const char* key) {
  return [this, key] {
    return GameTexts::GetTextStatic(key, key, GameTexts::GameTextType::dialogue, Style(),
                                    StagingPieces::NameOf(piece_), StagingPieces::StyleNameOf(other_));
  };
}

// With the number of houses that the player has sold by then.
void IG_MS_StagingMixAndMatch::Finish() {
  // CheckMilestoneStart takes 0 as not yet taught, and UpdateFinished takes a number above 0 as
  // finished. After three sales the profile holds 3.
  PlayerProfile().stagingMixMatchTutorial = PlayerProfile().numHousesFlipped;
  CloudStorageDataManager::UpdateTutorial("stagingMixMatchTutorial");
  // In the first house the decor lesson is part of the same script, so its own ending is run as
  // well.
  if (IsFTUE()) DecorLesson::Finish();  // which comes later to all others
}

TutorialMilestone::Script IG_MS_StagingMixAndMatch::Steps() {
  const auto card = [] { return Page().mixAndMatchCard; };
  const auto showCard = [] {  // it stands below all that the room has
    Page().stagingSelectionScrollPanel->ScrollTo(*RectTransform::Of(*Page().mixAndMatchCard));
  };
  // This and the next three functions read piece_ and other_ when their step runs. Both names are
  // chosen only after the script has been built, so finding the rows and buttons here would be too
  // early.
  const auto piece = [this] { return Row(piece_); };
  const auto other = [this] { return Row(other_); };
  const auto color = [this] { return SecondColor(other_); };
  const auto place = [this] { return PlaceButton(other_); };
  const auto count = [] { return Page().neighborhoodInfo->buttonBase; };
  // The cap is read when the line is spoken, so the number is the one that holds at that moment.
  const auto capacity = [] {
    constexpr const char* kKey = "tutorial_stagingMM_legacy_11";
    return GameTexts::GetTextStatic(kKey, kKey, GameTexts::GameTextType::dialogue,
                                    PlayerProgress::GetCurrentStagingItemCap());
  };
  // Decided once, while the script is built; the steps themselves don't switch between the two
  // forms.
  if (IsFTUE()) {
    // Step 5 chooses the pieces that the steps after it use. Step 9 scrolls to the other piece
    // before step 10 points at it, and the color is pressed before the place button is pointed at.
    const Script exchange = {
        /* 0 */ {Say(Lisendra, TRIUMPH, "tutorial_stagingMM_decor_ftue_1")},
        /* 1 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_decor_ftue_2")},
        /* 2 */ {Say(Corvane, EXCITED, "tutorial_stagingMM_decor_ftue_3")},
        /* 3 */ {showCard, PointAt(card)},
        /* 4 */ {Press(card), Freeze(1)},
        /* 5 */ {[this] { ChoosePiece(); }, Say(Corvane, EXPLAINING, "tutorial_stagingMM_decor_ftue_4")},
        /* 6 */ {Say(Corvane, HAPPY, About("tutorial_stagingMM_decor_ftue_5"))},
        /* 7 */ {PointAt(piece)},
        /* 8 */ {Press(piece), Freeze(0.5f)},
        /* 9 */ {[this] { ScrollTo(other_); }, Freeze(0.5f)},
        /* 10 */ {PointAt(other)},
        /* 11 */ {Press(other), Freeze(0.5f)},
        /* 12 */ {PointAt(color)},
        /* 13 */ {Press(color), PointAt(place)},
        /* 14 */ {Press(place), Freeze(0.5f)},
        /* 15 */ {Say(Corvane, EXCITED, About("tutorial_stagingMM_decor_ftue_6"))},
        /* 16 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_decor_ftue_7")},
        /* 17 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_decor_ftue_9")},
        /* 18 */ {Frame(count)},
        /* 19 */ {FrameOnly(count), Say(Corvane, HAPPY, "tutorial_stagingMM_decor_ftue_8")},
        /* 20 */ {Say(Lisendra, EXPLAINING, "tutorial_stagingMM_decor_ftue_11")},
        /* 21 */ {Say(Lisendra, EXPLAINING, "tutorial_stagingMM_decor_ftue_12")},
    };
    // AddDecor gets the exchange, three lines for the hosts and the present's id, and what it
    // returns is the whole script. That is why the list above has no step that calls Finish.
    return AddDecor(exchange, Say(Corvane, WORRIED, "tutorial_stagingMM_decor_ftue_14"),
                    Say(Lisendra, HAPPY, WithPresent("tutorial_stagingMM_decor_ftue_15")),
                    SayTogether(Corvane, HAPPY, WithPresent("tutorial_stagingMM_decor_ftue_16")),
                    Present()->id);
  }
  // The same exchange with more talk around it. Here the hosts speak between choosing the other
  // piece and its color, so step 14 scrolls back to its row. Finish has a step of its own at the
  // end, as no decor lesson follows.
  return {
      /* 0 */ {Say(Lisendra, HAPPY, "tutorial_stagingMM_legacy_1")},
      /* 1 */ {Say(Lisendra, EXCITED, "tutorial_stagingMM_legacy_2")},
      /* 2 */ {showCard, PointAt(card)},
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
      /* 20 */ {Frame(count)},
      /* 21 */ {FrameOnly(count), Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_10")},
      /* 22 */ {Say(Lisendra, HAPPY, capacity)},
      /* 23 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_legacy_12")},
      /* 24 */ {SayTogether(Lisendra, EXCITED, "tutorial_stagingMM_legacy_13")},
      /* 25 */ {[this] { Finish(); }},
  };
}

}  // namespace casmora
