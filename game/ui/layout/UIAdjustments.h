// Fit the interface to the shape of the screen, and to what it has to show.
#pragma once
#include "core/Engine.h"
#include "engine/ui/RectTransform.h"

namespace casmora {

// Keeps an element of the HUD clear of a notch.
class UIButtonAdjustment : public Component {
 public:
  enum class UITYPE { HUDLeft, HUDRight, HUDBottom };
  enum class TestFlip { None, Left, Right };
  enum class Orientation { LandscapeLeft, LandscapeRight };  // where the upper edge of the device points

  void Initialize();
  void AdjustUIElements(bool forceAdjust = false);
  void ToggleUIAdjustment(bool enable);

  UITYPE uITYPE = UITYPE::HUDLeft;
  float adjustment = 110;
  float bottomAdjustment = 50;
  static inline Orientation orientation = Orientation::LandscapeLeft;  // a phone tells when it is turned
  static inline TestFlip globalTestFlip = TestFlip::None;              // for developers

 protected:
  void OnStart() override { Initialize(); }
  void OnUpdate() override;

 private:
  bool initialized_ = false, setup_ = false;
  Vector2 startingPosition_;
  Orientation currentOrientation_ = Orientation::LandscapeLeft;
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

// Beside the grid of a list. A few cards grow until they fill it.
class TallRows : public Component {
 public:
  float tallest = 400;

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  float lowest_ = 0;  // as in the template
};

// Beside a grid with a fixed number of rows. Its cells share the whole width.
class WideColumns : public Component {
 protected:
  void OnLateUpdate() override;
};

}  // namespace casmora
