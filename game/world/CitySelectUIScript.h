#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/widgets/ButtonSwipeControlsScript.h"

namespace casmora {

// Postcards of all cities in a row, one at a time. A tap on one travels there.
class CitySelectUIScript : public MenuUIScript {
 public:
  void Turn(int cards);  // bound in the template

  Ref<ScrollView> cityScrollContainer;
  Rows<Object> postcards;  // by level
  Ref<ButtonSwipeControlsScript> swipe;
  Ref<Button> previous, next;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void SetupPostcard(Object& card, int index);
  void Swipe(float way);  // pixels
  void OnCardTapped(int index);
  float PositionOf(int index) const;
  Task SnapToPosition();

  int currentCityIndex_ = 0;
  TaskHandle snap_;
};

}  // namespace casmora
