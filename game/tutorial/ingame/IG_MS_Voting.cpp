/*
 * Accompanies the player through a vote on the voting screen. It starts only in a house, with that
 * screen present and no vote cast yet. The close button is hidden at step 0 and comes back at step
 * 8, so a new way out of the script must also call KeepOpen(false). The screen is searched for at
 * each use, since it may vanish in between.
 */
#include "core/The.h"
#include "liveops/Analytics.h"
#include "showcase/Showcase.h"
#include "showcase/ui/VotingUIScript.h"
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// The first vote between the houses of two players.
class IG_MS_Voting : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_Voting) {}

namespace {

auto* Screen() {
  return World::FindFirst<VotingUIScript>();
}

auto Tell(const char* event) {
  return [event] { Analytics::SendFactsEvent("voting_tutorial", event); };
}

// He stays until he has voted once.
void KeepOpen(bool keep) {
  if (auto* screen = Screen()) screen->Owner()->Child("CloseButton")->SetActive(!keep);
}

bool HasVoted() {
  // A missing screen counts as voted; otherwise step 5 would wait forever once the screen is gone.
  // It also keeps the lesson from starting without one.
  return !Screen() || Screen()->resultContinueButton->IsActiveAndEnabled();
}

}  // namespace

bool IG_MS_Voting::CheckMilestoneStart() {
  return IsIn("House") && IsVotingOnHouses() && Screen() && !HasVoted();
}

TutorialMilestone::Script IG_MS_Voting::Steps() {
  constexpr const char* kSecondPicture = "Stage/First/Upper";
  return {
      /* 0 */ {Tell("start_tutorial"), [] { KeepOpen(true); },
               SayTogether(Lisendra, HAPPY, "votingTutorial_Opportunity")},
      /* 1 */ {Say(Lisendra, HAPPY, "votingTutorial_View")},
      /* 2 */ {PointAt(kSecondPicture)},
      /* 3 */ {Press(kSecondPicture), Tell("swipe_down_photo"), Freeze(1.5f)},
      /* 4 */ {Say(Corvane, HAPPY, "votingTutorial_Decision", Half::Right)},
      /* 5 */ {WaitUntil(HasVoted)},
      /* 6 */ {Tell("complete_vote"), Freeze(1.5f)},
      /* 7 */ {Say(Lisendra, EXPLAINING, "votingTutorial_Rewards")},
      /* 8 */ {[] { KeepOpen(false); }, Tell("end_tutorial")},
  };
}

}  // namespace casmora
