/*
 * Provides coroutines that change a value over several frames and apply it to a transform, a
 * graphic, a text or an action of the caller. Most of the Lerp functions hand their target and a
 * small setter to MoveTarget, which adds the test of the target and the interpolation to the frame
 * loop in Move. LerpNumberText and ForceScrollUp run loops of their own, and the last two
 * functions wait before they call an action.
 */
#include "ui/AnimationUtils.h"

#include "core/GameUtility.h"

namespace casmora::AnimationUtils {
namespace {

// Shows the start in the frame in which it begins, then each step on the way, then exactly the end. `show`
// gives false when its target is gone.
Task Move(std::function<bool(float share)> show, float duration) {
  if (!show(0)) co_return;
  // With a duration of 1 and frames of 0.4 the shares are 0, 0.4 and 0.8; at 1.2 the loop ends and
  // the line after it shows 1. A duration of 0 skips the loop, and with it the division.
  for (float elapsed = 0; elapsed < duration; elapsed += Clock::Delta()) {
    if (!show(elapsed / duration)) co_return;
    co_await NextFrame();
  }
  show(1);
}

template <typename Target, typename Apply>
Task MoveTarget(Ref<Target> target, float start, float end, float duration, Apply apply) {
  // This is no coroutine itself, and its parameters are gone when Move resumes, so the closure
  // must hold copies.
  return Move(
      [=](float share) {
        if (!target) return false;
        // From 10 to 20, a share of 0.25 gives 12.5. At 1 the end is passed on as it is, since the
        // sum could miss it by rounding.
        apply(*target, share == 1 ? end : start + share * (end - start));
        return true;
      },
      duration);
}

}  // namespace

Task LerpFloatWithAction(LerpFloatAction action, float startValue, float endValue, float duration) {
  return Move(
      [=](float share) {
        // No target is tested here, so the move runs its full time, and whatever the action refers
        // to must last as long.
        action(share == 1 ? endValue : startValue + share * (endValue - startValue));
        return true;
      },
      duration);
}

Task LerpScale(Ref<Transform> transform, float startScale, float endScale, float duration) {
  return MoveTarget(transform, startScale, endScale, duration, [](Transform& target, float scale) {
    target.SetLocalScale({scale, scale, scale});
  });
}

Task LerpRotationZ(Ref<Transform> transform, float startRotationZ, float endRotationZ, float duration) {
  // x and y are read once and written back with each new z, so changes that others make to them
  // during the turn are lost. The zero angles for a missing transform are not applied, as
  // MoveTarget stops first.
  Vector3 angles = transform ? transform->LocalEuler() : Vector3();
  return MoveTarget(transform, startRotationZ, endRotationZ, duration, [angles](Transform& target, float z) {
    target.SetLocalEuler({angles.x, angles.y, z});
  });
}

Task LerpAlpha(Ref<CanvasGroup> canvasGroup, float start, float end, float duration) {
  return MoveTarget(canvasGroup, start, end, duration,
                    [](CanvasGroup& target, float alpha) { target.alpha = alpha; });
}

Task LerpWidth(Ref<RectTransform> rectTransform, float startWidth, float endWidth, float duration) {
  return MoveTarget(rectTransform, startWidth, endWidth, duration,
                    [](RectTransform& target, float width) { target.SetWidth(width); });
}

Task LerpFill(Ref<UIImage> image, float startFill, float endFill, float duration) {
  return MoveTarget(image, startFill, endFill, duration,
                    [](UIImage& target, float fill) { target.SetFillAmount(fill); });
}

Task LerpScrollNormalized(Ref<ScrollView> scrollRect, float startValue, float endValue, float duration,
                          bool horizontal) {
  return MoveTarget(
      scrollRect, startValue, endValue, duration, [horizontal](ScrollView& target, float position) {
        horizontal ? target.SetHorizontalPosition(position) : target.SetVerticalPosition(position);
      });
}

Task LerpColor(Ref<Graphic> image, Color startColor, Color endColor, float duration) {
  // MoveTarget interpolates floats only, so it runs from 0 to 1 here and the result is the share
  // between the two colours.
  return MoveTarget(image, 0, 1, duration, [=](Graphic& target, float share) {
    target.SetColor(share == 1 ? endColor : Lerp(startColor, endColor, share));
  });
}

Task LerpTimeText(Ref<CMTextUIHelper> targetText, float startTime, float endTime, float duration,
                  bool withSeconds) {
  return MoveTarget(
      targetText, startTime, endTime, duration, [withSeconds](CMTextUIHelper& target, float time) {
        // A negative float must not be cast to an unsigned type, so it is raised to 0 first.
        // Fractions are cut off: 1999.5 becomes 1999.
        auto ms = static_cast<uint64_t>(std::max(time, 0.0f));
        target.SetText(withSeconds ? GameUtility::FormatTimeWithSeconds(ms) : GameUtility::FormatTime(ms));
      });
}

Task LerpVerticalScroll(Ref<RectTransform> content, float targetPositionY, float duration) {
  // The positions below are read from content, so without it a task is returned that ends at once.
  if (!content) return Move([](float) { return false; }, 0);
  Vector2 start = content->AnchoredPosition();
  // The sign is turned and the scale applied: a target of -200 at a scale of 0.5 gives 100. Start
  // and end are fixed here, so later changes to the scale don't alter the path.
  Vector2 end{content->LocalPosition().x, -targetPositionY * content->LocalScale().y};
  return MoveTarget(content, 0, 1, duration, [=](RectTransform& target, float share) {
    target.SetAnchoredPosition(start + (end - start) * share);
  });
}

Task LerpNumberText(float startValue, float endValue, Ref<CMTextUIHelper> targetText, float time, float delay,
                    float stepScale, std::string numberFormatting) {
  auto show = [=](float value) {
    // A missing text is passed over, but the task still runs to its end.
    if (targetText) targetText->SetText(FormatValue(value).ToText(numberFormatting));
  };
  show(startValue);
  co_await Seconds(delay);
  // Length and step are both multiplied by stepScale, so the real time stays the same: 2 seconds
  // at a scale of 3 make a length of 6, covered at 3 per second. A length of 0 skips the loop and
  // its division.
  float scaledTime = time * stepScale;
  for (float timer = 0; timer < scaledTime;) {
    // The limit keeps the last step from running past endValue.
    timer = std::min(timer + Clock::Delta() * stepScale, scaledTime);
    show(startValue + timer * (endValue - startValue) / scaledTime);
    co_await NextFrame();
  }
  show(endValue);
}

Task ForceScrollUp(Ref<ScrollView> scrollRect, float time) {
  constexpr float kTop = 0.99f;
  co_await NextFrame();
  for (float timer = 0; scrollRect; timer += Clock::Delta()) {
    // Time alone doesn't end this: the view must also still be at the top a frame after it was put
    // there. If something keeps moving it down, the loop goes on until it stays or the view is
    // gone.
    if (timer >= time && scrollRect->VerticalPosition() >= kTop) co_return;
    scrollRect->SetVerticalPosition(1);
    co_await NextFrame();
  }
}

Task ActionDelayed(Action action, float time) {
  co_await Seconds(time);
  // An empty action is allowed; the task is then a mere wait.
  if (action) action();
}

Task WaitForCondition(Action action, AnimCondition condition) {
  Wait wait = Until(std::move(condition));
  co_await wait;
  if (action) action();
}

}  // namespace casmora::AnimationUtils
