#pragma once
#include "showcase/VotingPictures.h"
#include "showcase/ui/VotingColumn.h"
#include "showcase/ui/VotingSetRewardFanfare.h"
#include "ui/hud/HudMenuScript.h"

namespace casmora {

// Two houses side by side: the player votes for the nicer one, and learns how many people think like him.
class VotingUIScript : public HudMenuScript {
 public:
  // Bound in the template
  void OnCloseButtonTapped();
  void OnContinueButtonTapped();

  Ref<VotingPictures> pictures;
  std::vector<Ref<VotingColumn>> columns;
  Ref<RectTransform> stage;  // both columns, as wide as the screen allows
  Ref<Button> resultContinueButton;
  Ref<CMTextUIHelper> ProgressText, DailySetsText;
  std::vector<Ref<Object>> stars;  // of the set, lit one after the other

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void SetupPair();
  void ShowView(HouseCameraType view);
  void VoteOnHouse(size_t house);
  void TakeAnswer(size_t liked, const JSONObject& answer);
  Task ShowResult(size_t liked, float share, int64_t elbowGrease, int64_t clout);
  void ShowProgress() const;
  void FitScreen();
  std::string PickRandomFeedbackText();
  void Leave();

  std::vector<VotingHouse> pair_;
  HouseCameraType view_ = HouseCameraType::Exterior;
  bool isReady_ = false;  // all pictures are on the screen
  bool hasVoted_ = false;
  bool hasLeft_ = false;
  size_t lastTextIndex_ = 0;
  Ref<VotingSetRewardFanfare> fanfare_;  // of the set that has ended
};

}  // namespace casmora
