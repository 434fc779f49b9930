#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

struct ProgressionRoadReward;
struct ProgressionRoadUserTierInfo;

// How far the player is on a city's road: first to the next city, then on the road of its houses.
class OverworldProgressBar : public Component {
 public:
  void SetupOverworldBar();                  // of the present city, in its neighbourhood
  void SetupNeighborhoodBar(int cityIndex);  // on the map of cities
  static std::string LeftToNextCity(int cityIndex);

  Ref<CMTextUIHelper> ProgressText, DescriptionText;
  Ref<UIImage> ProgressBarFillAmount;
  Ref<Object> NotificationBadgeObject;
  Ref<UIImage> RewardImage;
  Ref<ImageColorHelper> PanelBackground;
  Ref<Button> ProgressButton;

 private:
  void Setup(bool isNeighborhood, int cityIndex);
  void SetupFallback();
  void SetupCollect();
  void SetText(const std::string& text);
  void SetReward(const ProgressionRoadReward& reward);
  void SetCityReward();
  void OnMapBarTapped(bool isCityRoad, int cityIndex) const;
};

}  // namespace casmora
