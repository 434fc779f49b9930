/*
 * Runs a lesson from its table. Init takes the table and stands just before the first step;
 * IncreaseStep clears away what the old step showed and runs the acts of the next. Most other
 * functions build acts, which do nothing until their step comes; some of these start a task or
 * hand out Then, and so lead back to IncreaseStep. OnUpdate watches for a player who is stuck.
 */
#include "tutorial/TutorialMilestone.h"

#include "tutorial/TutorialDialogueSystem.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(TutorialMilestone) {}

namespace {

Button* ButtonOf(const LessonTarget& target) {
  Object* object = target.Find();
  return object ? object->GetInParents<Button>() : nullptr;
}

// The player taps a hidden button, and sees the one below it answer.
void ShowTap(const LessonTarget& target) {
  const Button* button = ButtonOf(target);
  if (auto* motion = button ? button->Get<CMAnimUIObjectScript>() : nullptr) motion->OnTapped();
}

}  // namespace

const std::string& TutorialMilestone::MilestoneKeyString() const {
  return TypeInfo::Of(*this).name;
}

// Nine steps numbered from 0 give currentStep −1 and RequireStep −1 + 9 = 8.
void TutorialMilestone::Init() {
  Script script = Steps();
  steps_ = std::move(script.steps);
  first_ = script.first;
  currentStep = first_ - 1;
  RequireStep = currentStep + static_cast<int>(steps_.size());
  outfit_ = Outfit::Default;
}

void TutorialMilestone::IncreaseStep() {
  if (steps_.empty()) return;  // something of a lesson that is over has ended
  // GoOnAfter and Wait don't compare step numbers as Then does, so one left running would end the
  // wrong step.
  StopAllTasks();
  TutorialDialogueSystem::S()->Hide();
  Overlay().StopPointing();
  Overlay().ShowHint({});
  Overlay().CoverAll(false);
  stuck_ = 0;
  const int number = ++currentStep;
  log::Debug("{} Step: {}", MilestoneKeyString(), number);
  // A copy, because steps_ may be cleared while these acts run: below for the last step, or by an
  // act that goes on to it.
  const Step acts = steps_[static_cast<size_t>(number - first_)];
  if (number == RequireStep) steps_.clear();
  for (const Act& act : acts) {
    if (currentStep == number) act();  // one of them may have gone on
  }
}

void TutorialMilestone::OnUpdate() {
  constexpr float kPatience = 10, kSearches = 4;
  const bool isStuck = !steps_.empty() && Overlay().IsDeadEnd() && !TutorialDialogueSystem::S()->IsSpeaking();
  // From 3.9 to 4.1 seconds BringIntoView is called, from 4.1 to 4.3 not again; a frame in which
  // the player isn't stuck starts the count at 0.
  const float before = std::exchange(stuck_, isStuck ? stuck_ + Clock::UnscaledDelta() : 0);
  if (before < kSearches && stuck_ >= kSearches) BringIntoView();
  if (stuck_ > kPatience) GiveUp();
}

void TutorialMilestone::GiveUp() {
  log::Error("{} ends at step {}: nothing can be tapped", MilestoneKeyString(), currentStep);
  End();
}

// Leaves out the steps between, so the last one has to make up for them. Needs RequireStep, hence
// Init.
void TutorialMilestone::End() {
  currentStep = *RequireStep - 1;
  IncreaseStep();
}

// ---- What ends a step

TutorialMilestone::Words::Words(const char* key)
    : make_([key] { return GameTexts::GetTextStatic(key, key, GameTexts::GameTextType::dialogue); }) {}

// To be called when the step runs, not while the table is built, for it keeps the number of that
// moment. Made in step 5, it goes on once; a second call finds 6 and does nothing.
std::function<void()> TutorialMilestone::Then() {
  return [self = Ref(this), step = currentStep] {
    if (self && self->currentStep == step) self->IncreaseStep();
  };
}

// Outfit and pointed place are read when the act runs, so in a step Wear and the pointing acts
// stand before the words.
TutorialMilestone::Act TutorialMilestone::Talk(Character who, Character shown, Expression face, Words words,
                                               Half half) {
  return [=, this] {
    TutorialDialogueSystem::S()->Speak(who, shown, words.Get(), face, outfit_, Then(), Overlay().PointsAt(),
                                       half);
  };
}

TutorialMilestone::Act TutorialMilestone::Say(Character who, Expression face, Words words, Half half) {
  return Talk(who, who, face, std::move(words), half);
}

TutorialMilestone::Act TutorialMilestone::SayTogether(Character who, Expression face, Words words) {
  return Talk(who, Character::Both, face, std::move(words));
}

TutorialMilestone::Act TutorialMilestone::Point(LessonTarget target, TutorialUIScript::Sign sign,
                                                bool takesTap) {
  return [=, this] {
    std::function<void()> onTap;
    if (takesTap) {
      Overlay().Block(true);
      onTap = [target, next = Then()] {
        ShowTap(target);
        next();
      };
    }
    Overlay().PointAt([target]() mutable { return target.Place(); }, sign, std::move(onTap));
  };
}

TutorialMilestone::Act TutorialMilestone::PointAt(LessonTarget target) {
  return Point(std::move(target), TutorialUIScript::Sign::Hand, true);
}
TutorialMilestone::Act TutorialMilestone::Frame(LessonTarget target) {
  return Point(std::move(target), TutorialUIScript::Sign::Frame, true);
}

// With the pane up and no hidden button this counts as being stuck, so more than ten seconds would
// end the lesson. Pass has no pane and may last longer.
TutorialMilestone::Act TutorialMilestone::Freeze(float seconds) {
  return [=, this] {
    Overlay().CoverAll(true);
    StartTask(GoOnAfter(seconds));
  };
}

TutorialMilestone::Act TutorialMilestone::Pass(float seconds) {
  return [=, this] { StartTask(GoOnAfter(seconds)); };
}

Task TutorialMilestone::GoOnAfter(float seconds) {
  co_await Seconds(seconds);
  IncreaseStep();
}

TutorialMilestone::Act TutorialMilestone::WaitUntil(std::function<bool()> condition) {
  return [=, this] { StartTask(Wait(condition)); };
}

Task TutorialMilestone::Wait(std::function<bool()> condition) {
  co_await Until(std::move(condition));
  IncreaseStep();
}

TutorialMilestone::Act TutorialMilestone::Next() {
  return [this] { IncreaseStep(); };
}

// ---- What doesn't

TutorialMilestone::Act TutorialMilestone::Press(LessonTarget target) {
  return [target = std::move(target)] {
    Button* button = ButtonOf(target);
    button ? button->Click() : log::Error("A lesson finds no button to press");
  };
}

TutorialMilestone::Act TutorialMilestone::Block() {
  return [this] { Overlay().Block(true); };
}

// Stands after PointAt in a step, since that puts the pane up.
TutorialMilestone::Act TutorialMilestone::LookAround() {
  return [this] { Overlay().Block(false); };
}

// IncreaseStep clears the hint; to keep it, the next step gives it again.
TutorialMilestone::Act TutorialMilestone::Hint(const char* key) {
  return [=, this] { Overlay().ShowHint(GameTexts::GetTextStatic(key, key)); };
}

TutorialMilestone::Act TutorialMilestone::Confetti() {
  return [this] { Overlay().ThrowConfetti(); };
}

TutorialMilestone::Act TutorialMilestone::Wear(Outfit outfit) {
  return [=, this] { outfit_ = outfit; };
}

TutorialMilestone::Act TutorialMilestone::FrameOnly(LessonTarget target) {
  return Point(std::move(target), TutorialUIScript::Sign::Frame, false);
}
TutorialMilestone::Act TutorialMilestone::HandOnly(LessonTarget target) {
  return Point(std::move(target), TutorialUIScript::Sign::Hand, false);
}
TutorialMilestone::Act TutorialMilestone::HoldAt(LessonTarget target) {
  return Point(std::move(target), TutorialUIScript::Sign::HoldingHand, false);
}

}  // namespace casmora
