#pragma once
#include "engine/ui/ScrollView.h"
#include "progression/ProgressionRoadItem.h"
#include "progression/RewardManager.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// The road of one city: what the houses that the player sells there bring him, up to the next city.
class ProgressionRoadMenuUIScript : public HudMenuScript, public HudPopup<CityRoad> {
 public:
  void Setup(const CityRoad& road) override;

  void OnLeftArrowTapped() { OnArrowTapped(-1); }  // bound in the template
  void OnRightArrowTapped() { OnArrowTapped(1); }
  void OnHelpTapped();

  Ref<CMTextUIHelper> cityName, descriptionText, seasonTimerText;
  Ref<CMTextUIHelper> hint;  // the same in the sky above a winding road
  Ref<UIImage> cityPicture;
  Ref<RectTransform> Home, start;  // of the road, with that city
  Ref<UIImage> driven;             // of a winding road
  Ref<Object> winding, homeRoad;
  Ref<Object> board, hintSign;  // tell what to do on a straight road, and on a winding one
  Ref<Object> seasonTimer, helpButton, leftArrow, rightArrow, blocker;
  Ref<CanvasGroup> roadGroup;
  Ref<ScrollView> scroll;
  Rows<ProgressionRoadStop> stops;

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ChooseRoad(bool forceCityProgression);
  void ShowRoad(const ProgressionRoad& road);

  void OnCardTapped(ProgressionRoadItem& card, bool isPremium);
  void TakeCard(int city, Vector2 from, const ProgressionRoadReward& card, const JSONObject& answer);
  void OnCollectReward(const RewardManager::ReturnReward& reward);

  Task ChangeToHouseRoad();
  void KeepStill(bool still);  // nothing can be tapped

  void OnArrowTapped(int direction);
  void ShowArrows();
  float PositionOfCurrent() const;

  void UpdateSeasonTimer();
  void ChangeSeason();

  int city_ = 0;
  ProgressionRoad road_;
  bool isCollecting_ = false, isStill_ = false;
  TaskHandle change_, scrolling_;
};

}  // namespace casmora
