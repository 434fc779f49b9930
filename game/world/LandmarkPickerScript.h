#pragma once
#include <vector>

#include "engine/ui/Button.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/hud/SceneScreen.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// Leads to one landmark, with a mark while something waits there.
class LandmarkButtonScript : public Component {
 public:
  void Show(LandmarkType landmark);  // nothing for a locked one
  void UpdateNotification();
  bool IsNotificationActive() const;

  LandmarkType landmarkType = LandmarkType::none;
  Ref<Button> button;
  Ref<UIImage> icon;
  Ref<UINotification> notification;

 protected:
  void OnCreate() override;
};

// The way to the landmarks of a city: one button that opens a row with all of them.
class LandmarkPickerScript : public Component {
 public:
  void ToggleSidebar(bool show);
  void OnToggleButtonTapped() { ToggleSidebar(!expanded_); }  // bound in the template

  Ref<CMAnimUIObjectScript> sidebarAnimUIObject;
  Ref<Object> backgroundTap;  // closes the row
  Ref<UINotification> notification;
  std::vector<Ref<LandmarkButtonScript>> landmarks;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void UpdateUnlockedLandmarks();
  void UpdatePickerNotification();

  bool expanded_ = false;
};

// While a landmark's menu is open, two buttons lead to its neighbours in a ring of four.
class LandmarkNavigationUI : public Component {
 public:
  // At the opening of a landmark's menu; the buttons hang at its edges.
  static void Setup(LandmarkType landmark, const Component& menu);
  static void Hide();  // at its closing

  Ref<LandmarkButtonScript> left, right;

 private:
  static LandmarkNavigationUI* Find();
};

}  // namespace casmora
