// Fit the interface to the shape of the screen.
#pragma once
#include "engine/ui/RectTransform.h"

namespace casmora {

// Keeps an element of the HUD clear of a notch.
class UIButtonAdjustment : public Component {
 public:
  enum class UITYPE { HUDLeft, HUDRight, HUDBottom };
  enum class TestFlip { None, Left, Right };

  void Initialize();
  void AdjustUIElements(bool forceAdjust = false);
  void ToggleUIAdjustment(bool enable);

  UITYPE uITYPE = UITYPE::HUDLeft;
  float adjustment = 110;
  float bottomAdjustment = 50;
  static inline TestFlip globalTestFlip = TestFlip::None;  // for developers

 protected:
  void OnStart() override { Initialize(); }
  void OnUpdate() override;

 private:
  bool initialized_ = false, setup_ = false;
  Vector3 startingPosition_;
  int currentOrientation_ = 0;
  TestFlip testFlip_ = TestFlip::None, currentTestFlip_ = TestFlip::None;
};

// Another scale for long, usual and nearly square screens.
class UIScaleAdjustment : public Component {
 public:
  enum class TestScale { None, iPhoneX, iPad, Standard };

  void UpdateScale();
  void SetScale();

  float iPhoneXScale = 1, iPadScale = 1, standardScale = 1;
  TestScale testScale = TestScale::None;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  float currentNewScale_ = 1;
};

}  // namespace casmora
