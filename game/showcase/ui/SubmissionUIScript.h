#pragma once
#include <map>
#include <optional>

#include "engine/ui/RawImage.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UIImage.h"
#include "house/camera/HouseCamera.h"
#include "showcase/HouseViews.h"
#include "showcase/ui/PreviewUI.h"
#include "showcase/ui/SubmitAnte.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// One of the three pictures that a showcase needs: leads to its view, and shows it once it is taken.
class SubmissionCriteria : public Component {
 public:
  void Setup(HouseCameraType view, std::function<void()> go);
  void SetPicture(TexturePtr picture);
  void SetSelected(bool selected);

  Ref<Button> button;
  Ref<RawImage> photo;
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> label;
  Ref<Object> CompleteIcon, selectedFrame;
};

// Moves the camera for as long as a finger rests on it.
class HoldButton : public Component, public engine::IPointerDown, public engine::IPointerUp {
 public:
  void OnPointerDown(const engine::PointerEvent& event) override;
  void OnPointerUp(const engine::PointerEvent& event) override;

  float turn = 0, pan = 0;  // degrees and units a second

 protected:
  void OnUpdate() override;
  void OnDisable() override { isDown_ = false; }

 private:
  bool isDown_ = false;
};

// The photo mode of the house: three pictures, then a wager, and other players vote on it.
class SubmissionUIScript : public MenuUIScript {
 public:
  // Bound in the template
  void OnCaptureButtonTapped();
  void OnPreviewButtonTapped();
  void OnSubmitButtonTapped();
  void OnCloseButtonTapped();
  void SubmitHouse();
  void Step(int move);  // to the next floor or room

  std::vector<Ref<SubmissionCriteria>> criteria;
  Ref<Slider> UpDownSlider, TiltSlider, FOVSlider;
  Ref<Object> closeUpControls;  // sliders that only a camera at eye level has
  Ref<RectTransform> captureArea, leftGroupArea, rightGroupArea, desk;
  Ref<CanvasGroup> captureFlash;
  Ref<Object> blocker, stepper;
  Ref<CMTextUIHelper> stepperText;
  Ref<Button> CaptureButton, PreviewButton, submitButton;
  Ref<PreviewUI> SubmitPreview;
  Ref<SubmitAnte> AnteMenuPopup;

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  struct Shot {
    TexturePtr picture;
    HouseCamera::Stand stand;  // to come back to
    HouseCameraData pose;
  };

  void GoTo(HouseCameraType view);
  void OnArrived();
  void ResetSliders();
  void Frame();
  void Refresh();
  Task Flash();
  void SetPhotoMode(bool isOn);
  void FitScreen();

  std::map<HouseCameraType, Shot> shots_;
  std::optional<HouseCameraType> shown_;  // where the camera rests
  float side_ = 0;                        // of the picture on the screen
  float usualView_ = 20;                  // degrees that the camera sees before anybody zooms
  bool isSubmitting_ = false;
};

}  // namespace casmora
