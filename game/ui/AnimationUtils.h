// Motions that screens start on one of their own components: each moves one value from its start to its end,
// a step every frame, and ends quietly when its target is gone.
#pragma once
#include <functional>
#include <string>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora::AnimationUtils {

using LerpFloatAction = std::function<void(float)>;
using AnimCondition = std::function<bool()>;
using Action = std::function<void()>;

Task LerpFloatWithAction(LerpFloatAction action, float startValue, float endValue, float duration);
Task LerpScale(Ref<Transform> transform, float startScale, float endScale, float duration);
Task LerpRotationZ(Ref<Transform> transform, float startRotationZ, float endRotationZ, float duration);
Task LerpAlpha(Ref<CanvasGroup> canvasGroup, float start, float end, float duration);
Task LerpWidth(Ref<RectTransform> rectTransform, float startWidth, float endWidth, float duration);
Task LerpColor(Ref<Graphic> image, Color startColor, Color endColor, float duration);
Task LerpFill(Ref<UIImage> image, float startFill, float endFill, float duration);
Task LerpScrollNormalized(Ref<ScrollView> scrollRect, float startValue, float endValue, float duration,
                          bool horizontal = false);
Task LerpVerticalScroll(Ref<RectTransform> content, float targetPositionY, float duration);
Task LerpTimeText(Ref<CMTextUIHelper> targetText, float startTime, float endTime, float duration,
                  bool withSeconds = false);  // milliseconds
Task LerpNumberText(float startValue, float endValue, Ref<CMTextUIHelper> targetText, float time,
                    float delay = 0, float stepScale = 1, std::string numberFormatting = "N0");

Task ForceScrollUp(Ref<ScrollView> scrollRect, float time);  // while the layout keeps pushing it down
Task ActionDelayed(Action action, float time);
Task WaitForCondition(Action action, AnimCondition condition);

inline Wait WaitQuarterSecond() {
  return Seconds(0.25f);
}
inline Wait WaitThirdSecond() {
  return Seconds(0.33f);
}
inline Wait WaitHalfSecond() {
  return Seconds(0.5f);
}
inline Wait WaitOneSecond() {
  return Seconds(1);
}

}  // namespace casmora::AnimationUtils
