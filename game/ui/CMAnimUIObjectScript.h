#pragma once
#include <functional>
#include <memory>
#include <string>

#include "core/Engine.h"
#include "engine/animation/Animator.h"

namespace casmora {

// Sits on an animated part of the interface and tells when its animation is over: when the end state is
// reached, or at the latest after the time-out.
class CMAnimUIObjectScript : public Component {
 public:
  using AnimationEventCallback = std::function<void()>;
  enum class AppearType {
    Button_HangingDrop,
    Button_Pop,
    Button_Flip,
    Panel_Pop,
    Side_Slide,
    Dialogue_Slide,
    Tab_Slide,
    Fade,
    None,
  };
  using DisappearType = AppearType;

  static constexpr float maxCallbackTime = 3;

  // An inactive object and one of the type None call back at once.
  void PlayObjectAppearAnim(AnimationEventCallback callback = {}, float callbackTime = maxCallbackTime);
  void PlayObjectDisappearAnim(AnimationEventCallback callback = {}, float callbackTime = maxCallbackTime);

  // These never call back while the object is inactive.
  void PlayTappedAnimation(AnimationEventCallback callback = {}, float callbackTime = maxCallbackTime);
  void PlayScaleUpAnimation(AnimationEventCallback callback = {}, float callbackTime = maxCallbackTime);
  void PlayScaleDownAnimation(AnimationEventCallback callback = {}, float callbackTime = maxCallbackTime);

  void OnTapped() { PlayTappedAnimation({}, 0); }  // bound to every button as "PlayTappedAnimation"

  // Calls back with the next state, or after the time: with the usual time-out, after the state's own length.
  void PlayObjectCustomAnim(const std::string& stateName, AnimationEventCallback callback = {},
                            const std::string& nextStateName = "", float callbackTime = maxCallbackTime);

  void PlayIdleAnimation() { PlayLoop("StandBy"); }
  void PlayHandTapAnimation() { PlayLoop("TutorialHandTap"); }
  void PlayHandTapFlippedAnimation() { PlayLoop("TutorialHandTapFlipped"); }
  void PlayHandTapFlippedInversedAnimation() { PlayLoop("TutorialHandTapFlippedInversed"); }
  void PlayHandHoldAnimation() { PlayLoop("TutorialHandHold"); }

  void InvokeAnimationCallback();  // for clips that end the wait themselves

  Object* GetUIComponent();

  Ref<Object> UIComponent;  // the animated content; without one, the first child of the first child
  AppearType currentAppearType = AppearType::None;
  DisappearType currentDisappearType = DisappearType::None;
  Ref<Animator> currentAnimator;

 private:
  using Pending = std::shared_ptr<AnimationEventCallback>;

  void PlayPair(const std::string& startState, const std::string& endState, AnimationEventCallback callback,
                float callbackTime);
  void PlayLoop(const std::string& state);
  Animator* GetAnimator();
  void BeginWait(AnimationEventCallback callback, const std::string& endState, float callbackTime);
  Task AnimationEndCallback(Pending pending, std::string endState, float callbackTime);
  static void Finish(const Pending& pending);

  Pending currentCallback_;
};

}  // namespace casmora
