#pragma once
#include <string>

#include "core/GameEvents.h"
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Belongs to the timer of a contractor's job: what he does, for how long, and how to end it earlier, with
// hearts, an advert, a mini-game or the partner's help. The JobTimers open and close it.
class RenovationRushUIScript : public Component {
 public:
  void OnHeartsButtonTapped();
  void OnVideoButtonTapped() { WatchVideo(index_); }
  void OnMiniGameButtonTapped();
  void OnRavurerButtonTapped();
  void WatchVideo(int slot);  // without the panel too
  void Close();
  int Slot() const { return index_; }  // of the job that it shows; -1 while it is closed

  Ref<CMAnimUIObjectScript> rushAnimUIObject;  // all that is seen
  Ref<UIImage> jobPicture;
  Ref<CMTextUIHelper> jobText, timeText;
  Ref<Button> heartsButton, videoButton, miniGameButton, ravurerButton;
  Ref<CMTextUIHelper> heartsCostText, videoTimeReduction, videosRemainingText, miniGameCostText, ravurerText;

 protected:
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void Setup(int slot);
  void FitWays();
  void ShowRushUI();
  void HideRushUI();
  void ShowTime();
  void Refresh();
  void RefreshVideo();
  void UpdateRavurerButton();
  void OnAdRewarded(const EventParam& advert);

  int index_ = -1;     // the contractor's slot; -1: the panel is closed
  std::string skill_;  // that the job trains
  float timer_ = 0;    // seconds since the last refresh
};

}  // namespace casmora
