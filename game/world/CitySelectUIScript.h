#pragma once
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/MenuUIScript.h"
#include "ui/widgets/ButtonSwipeControlsScript.h"

namespace casmora {

// Postcards of all cities in a row, one at a time. A tap on one travels there.
class CitySelectUIScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void Turn(int cards);  // bound in the template

  Ref<ScrollView> cityScrollContainer;
  Ref<Object> postcard;  // copied for each city
  Ref<ButtonSwipeControlsScript> swipe;
  Ref<Button> previous, next;

 private:
  void SetupCityScrollContainer();
  void SetupLockAndHouseCounts(int index);
  void Swipe(float way);  // pixels
  void OnCardTapped(int index);
  float PositionOf(int index) const;
  Task SnapToPosition();

  std::vector<Ref<Object>> postcards_;  // by level
  int currentCityIndex_ = 0;
  TaskHandle snap_;
};

}  // namespace casmora
