/*
 * Plays animator states on an interface object and calls back once when they are over. The appear
 * and disappear calls choose a pair of states by type; the first is played, and a task then checks
 * every frame for the second or for the time-out. Waits may overlap, each with its own callback,
 * while currentCallback_ points to that of the latest. A clip can also end that latest wait early
 * through InvokeAnimationCallback.
 */
#include "ui/CMAnimUIObjectScript.h"

#include "engine/render/Graphics.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/Button.h"
#include "ui/effects/PanelParts.h"
#include "ui/effects/WayHome.h"

namespace casmora {

// A button gives way under the finger at once, and springs back.
class ButtonPress : public Component, public IPointerDown, public IPointerUp {
 public:
  void OnPointerDown(const PointerEvent&) override {
    if (Get<Button>()->CanInteract()) Get<Animator>()->Play("Button_Pressed");
  }
  void OnPointerUp(const PointerEvent&) override {
    // Only a button still in the pressed state springs back. One that could not be pressed, or
    // that has begun another animation since, is left alone.
    if (Get<Animator>()->IsIn("Button_Pressed")) Get<Animator>()->Play("Button_Tapped");
  }
};

DESCRIBE(ButtonPress) {}

DESCRIBE(CMAnimUIObjectScript) {
  Field("UIComponent", &CMAnimUIObjectScript::UIComponent).Optional();
  Field("currentAppearType", &CMAnimUIObjectScript::currentAppearType);
  Field("currentDisappearType", &CMAnimUIObjectScript::currentDisappearType);
  Field("currentAnimator", &CMAnimUIObjectScript::currentAnimator).Optional();
  // The name leads to OnTapped, which takes no arguments and passes a time of 0, so nothing is
  // waited for.
  Action("PlayTappedAnimation", &CMAnimUIObjectScript::OnTapped);
  Action("PlayIdleAnimation", &CMAnimUIObjectScript::PlayIdleAnimation);
  Action("InvokeAnimationCallback", &CMAnimUIObjectScript::InvokeAnimationCallback);
}

namespace {

// The first state is played; reaching the second tells that the animation is over.
struct AnimClips {
  const char* startAnim;
  const char* endAnim;
};

// By type; None has neither.
constexpr AnimClips appearAnimClips[] = {
    {"Button_HangingDropIn", "Button_HangingDropInEnd"},
    {"Button_PopIn", "Idle"},
    {"Button_FlipIn", "Button_FlipInEnd"},
    {"Panel_PopIn", "Idle"},
    {"Side_SlideIn", "Side_SlideInEnd"},
    {"Dialogue_SlideIn", "Dialogue_SlideInEnd"},
    {"Tab_SlideIn", "Tab_SlideInEnd"},
    {"FadeIn", "FadeInEnd"},
};
// Rows must follow the order of AppearType, which both tables share: Panel_Pop is 3 and finds
// Panel_PopOut here, Panel_PopIn above. None is 8, one past the last row, so callers must turn it
// away before they index.
constexpr AnimClips disappearAnimClips[] = {
    {"Button_HangingDropOut", "Button_HangingDropOutEnd"},
    {"Button_PopOut", "Hide"},
    {"Button_FlipOut", "Button_FlipOutEnd"},
    {"Panel_PopOut", "Hide"},
    {"Side_SlideOut", "Side_SlideOutEnd"},
    {"Dialogue_SlideOut", "Dialogue_SlideOutEnd"},
    {"Tab_SlideOut", "Tab_SlideOutEnd"},
    {"FadeOut", "FadeOutEnd"},
};

constexpr int kWideScreen = 2436;  // pixels

}  // namespace

void CMAnimUIObjectScript::PlayObjectAppearAnim(AnimationEventCallback callback, float callbackTime) {
  Arrival::Of(*Owner()).Come();
  // The disappear type decides even here, so that this Come pairs with the Go in
  // PlayObjectDisappearAnim.
  if (currentDisappearType == DisappearType::Panel_Pop) WayHome::Of(*Owner()).Come();
  if (!Owner()->IsActiveInHierarchy() || currentAppearType >= AppearType::None) {
    // Called before this method returns, so callers must be ready for the callback during their
    // own call.
    if (callback) callback();
    return;
  }
  if (currentAppearType == AppearType::Panel_Pop) PanelParts::Of(*Owner()).Come();
  const AnimClips& clips = appearAnimClips[static_cast<int>(currentAppearType)];
  // At exactly this width, Side_Slide plays Side_SlideInWide and waits for Side_SlideInEndWide.
  // Both names need the suffix, or the wait would run to its time-out.
  bool wide = currentAppearType == AppearType::Side_Slide && Graphics::Width() == kWideScreen;
  std::string form = wide ? "Wide" : "";
  PlayPair(clips.startAnim + form, clips.endAnim + form, std::move(callback), callbackTime);
}

void CMAnimUIObjectScript::PlayObjectDisappearAnim(AnimationEventCallback callback, float callbackTime) {
  // Checked for itself, since an object of type None that is active must still report its going.
  if (Owner()->IsActiveInHierarchy()) Arrival::Of(*Owner()).Go();
  if (!Owner()->IsActiveInHierarchy() || currentDisappearType >= DisappearType::None) {
    if (callback) callback();
    return;
  }
  if (currentDisappearType == DisappearType::Panel_Pop) WayHome::Of(*Owner()).Go();
  const AnimClips& clips = disappearAnimClips[static_cast<int>(currentDisappearType)];
  PlayPair(clips.startAnim, clips.endAnim, std::move(callback), callbackTime);
}

void CMAnimUIObjectScript::PlayTappedAnimation(AnimationEventCallback callback, float callbackTime) {
  PlayPair("Button_Tapped", "StandBy", std::move(callback), callbackTime);
}

void CMAnimUIObjectScript::PlayScaleUpAnimation(AnimationEventCallback callback, float callbackTime) {
  PlayPair("Tab_ScaleUp", "Tab_scaleUpDone", std::move(callback), callbackTime);
}

void CMAnimUIObjectScript::PlayScaleDownAnimation(AnimationEventCallback callback, float callbackTime) {
  PlayPair("Tab_ScaleDown", "Tab_scaleDownDone", std::move(callback), callbackTime);
}

void CMAnimUIObjectScript::PlayObjectCustomAnim(const std::string& stateName, AnimationEventCallback callback,
                                                const std::string& nextStateName, float callbackTime) {
  Animator* animator = GetAnimator();
  // Nothing is played and the callback is dropped, also when there is no animator. PlayPair
  // differs: without one it still waits out the time and calls back.
  if (!animator || !Owner()->IsActiveInHierarchy()) return;
  animator->Play(stateName);
  // The default of 3 serves as a mark for the state's own length, so passing 3 explicitly means
  // the same, while 2 means 2. With an empty next state only the time ends the wait.
  BeginWait(std::move(callback), nextStateName,
            callbackTime == maxCallbackTime ? animator->StateLength() : callbackTime);
}

void CMAnimUIObjectScript::PlayPair(const std::string& startState, const std::string& endState,
                                    AnimationEventCallback callback, float callbackTime) {
  if (!Owner()->IsActiveInHierarchy()) return;
  if (Animator* animator = GetAnimator()) animator->Play(startState);
  BeginWait(std::move(callback), endState, callbackTime);
}

void CMAnimUIObjectScript::PlayLoop(const std::string& state) {
  Animator* animator = GetAnimator();
  // Starts no wait and cancels none: a callback still pending comes with its end state or its
  // time-out.
  if (animator && animator->IsActiveAndEnabled()) animator->Play(state);
}

void CMAnimUIObjectScript::BeginWait(AnimationEventCallback callback, const std::string& endState,
                                     float callbackTime) {
  // A new shared function for each wait. The task of an earlier wait holds its own, which this
  // assignment does not touch.
  currentCallback_ = std::make_shared<AnimationEventCallback>(std::move(callback));
  StartTask(AnimationEndCallback(currentCallback_, endState, callbackTime));
}

// Each wait keeps its own callback: a tap on a panel that is just closing must not lose the end of the
// closing.
Task CMAnimUIObjectScript::AnimationEndCallback(Pending pending, std::string endState, float callbackTime) {
  // Unscaled time, so the wait ends even while game time stands still. The task keeps its
  // arguments by value because they must outlive the caller across frames. If the animator goes
  // away meanwhile, only the time ends the loop.
  for (float elapsed = 0; elapsed < callbackTime; elapsed += Clock::UnscaledDelta()) {
    if (!endState.empty() && currentAnimator && currentAnimator->IsIn(endState)) break;
    co_await NextFrame();
  }
  Finish(pending);
}

void CMAnimUIObjectScript::InvokeAnimationCallback() {
  if (currentCallback_) Finish(currentCallback_);
}

void CMAnimUIObjectScript::Finish(const Pending& pending) {
  // Emptied before the call, so a callback runs once even if both the clip and the task finish the
  // same wait. It may start a new animation from inside.
  if (auto callback = std::exchange(*pending, nullptr)) callback();
}

Animator* CMAnimUIObjectScript::GetAnimator() {
  // Looked up again if the animator was destroyed; the result is null when the object has none.
  if (!currentAnimator) currentAnimator = Get<Animator>();
  return currentAnimator.Get();
}

Object* CMAnimUIObjectScript::GetUIComponent() {
  // Both levels are checked first, so an object without a grandchild gives null and is searched
  // again next time.
  if (!UIComponent && Owner()->ChildCount() > 0 && Owner()->Child(0)->ChildCount() > 0) {
    UIComponent = Owner()->Child(0)->Child(0);
  }
  return UIComponent.Get();
}

}  // namespace casmora
