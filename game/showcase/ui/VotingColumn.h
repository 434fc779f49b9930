#pragma once
#include "engine/ui/CanvasGroup.h"
#include "showcase/VotingPictures.h"
#include "showcase/ui/VotingSnapshot.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// One of the two houses between which the player chooses: its owner, three pictures, and the vote for it.
class VotingColumn : public Component {
 public:
  void Setup(const VotingHouse& house, std::function<void()> vote, std::function<void(HouseCameraType)> show);
  void Show(HouseCameraType view, const VotingPictures::Views* pictures);  // one of them large
  void SetInteractable(bool interactable);
  void EndVote();  // the result takes the place of the button

  // The result: how many people agree, or what the vote has earned.
  Task ShowShare(float share, std::string praise);
  void ShowRewards(int64_t elbowGrease, int64_t clout);

  Ref<AvatarSelectButtonUIScript> PlayerAvatar, PartnerAvatar;
  Ref<CMTextUIHelper> UsernameText, PlaceText;
  std::vector<Ref<VotingSnapshot>> snapshots;  // the large one first
  Ref<Button> VoteButton;
  Ref<CanvasGroup> resultShare, resultRewards;
  Ref<CMTextUIHelper> resultPercentageText, resultCorrectFeedback;
  Ref<CMTextUIHelper> VotingRewardElbowGreaseText, VotingRewardReputationText;

 private:
  VotingHouse house_;
};

}  // namespace casmora
