#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// "3/10" and a bar that shows it.
class UIProgressBar : public Component {
 public:
  void SetText(const std::string& text);
  void SetFillPercentage(float fraction);
  virtual void SetProgress(float value, float maxValue, const std::string& format = "N0");
  Task LerpProgress(float startValue, float endValue, float maxValue, float duration,
                    std::string format = "N0");

  Ref<UIImage> ProgressBarImage;
  Ref<CMTextUIHelper> ProgressBarText;
  Ref<Object> FullSign;  // in place of the numbers, once there is no way left

 protected:
  static float Share(float value, float maxValue);
};

// Turns its image with the progress.
class UIProgressBarRing : public UIProgressBar {
 public:
  void SetProgress(float value, float maxValue, const std::string& format = "N0") override;
};

// Has a marker that rides on the bar.
class UIProgressBarVertical : public UIProgressBar {
 public:
  void SetProgress(float value, float maxValue, const std::string& format = "N0") override;

  Ref<RectTransform> ProgressBarIndicator;
};

}  // namespace casmora
