#include "tutorial/TutorialMilestone.h"

#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

namespace casmora {

DESCRIBE(TutorialMilestone) {
  Field("RequireStep", &TutorialMilestone::RequireStep);
}

namespace {

// Where the player sees it, in pixels.
Rect PlaceOf(const Object& object) {
  if (auto* rect = RectTransform::Of(&object)) {
    const Camera* camera = rect->GetCanvas()->Outermost()->GetCamera();
    auto seen = [&](float x, float y) {
      const Vector3 corner = rect->ToWorld({x, y, 0});
      return camera ? camera->WorldToScreen(corner).point : corner.XY();
    };
    const Rect own = rect->GetRect();
    const Vector2 low = seen(own.x, own.y), size = seen(own.Right(), own.Top()) - low;
    return {low.x, low.y, size.x, size.y};
  }
  constexpr float kFinger = 160;  // a thing of the world
  const Camera* camera = Camera::Main();
  if (!camera) return {};
  auto* collider = object.Get<BoxCollider>();
  const Vector3 middle = collider ? collider->WorldBounds().Center() : object.GetTransform()->Position();
  const Vector2 seen = camera->WorldToScreen(middle).point;
  return {seen.x - kFinger / 2, seen.y - kFinger / 2, kFinger, kFinger};
}

}  // namespace

LessonTarget::LessonTarget(const char* path) : find_([path] { return World::FindObject(path); }) {}

void TutorialMilestone::Init() {
  Script script = Steps();
  steps_ = std::move(script.steps);
  first_ = script.first;
  currentStep = first_ - 1;
  if (RequireStep == kLast) RequireStep = first_ + static_cast<int>(steps_.size()) - 1;
}

void TutorialMilestone::IncreaseStep() {
  StopAllTasks();
  TutorialDialogueSystem::S()->Hide();
  Overlay().StopPointing();
  Overlay().ShowHint({});
  Overlay().CoverAll(false);
  ++currentStep;
  log::Debug("{} Step: {}", TypeInfo::Of(*this).name, currentStep);
  const int number = currentStep;
  const size_t row = static_cast<size_t>(number - first_);
  if (row >= steps_.size()) return;
  for (const Act& act : steps_[row]) {
    if (currentStep == number) act();  // one of them may have gone on
  }
}

// A lesson never leaves the player behind its pane: it goes to its last step.
void TutorialMilestone::GiveUp(const char* why) {
  log::Error("{} ends at step {}: {}", TypeInfo::Of(*this).name, currentStep, why);
  if (currentStep >= RequireStep) return;
  currentStep = RequireStep - 1;
  IncreaseStep();
}

// ---- What ends a step

TutorialMilestone::Act TutorialMilestone::Talk(Character who, Character shown, Expression face,
                                               const char* key) {
  return [=, this] {
    TutorialDialogueSystem::S()->Speak(
        who, shown, GameTextManager::GetTextStatic(key, key, GameTextManager::GameTextType::dialogue), face,
        TutorialDialogueSystem::Outfit::Default, [this] { IncreaseStep(); });
  };
}

TutorialMilestone::Act TutorialMilestone::Say(Character who, Expression face, const char* key) {
  return Talk(who, who, face, key);
}

TutorialMilestone::Act TutorialMilestone::SayTogether(Character who, Expression face, const char* key) {
  return Talk(who, Character::Both, face, key);
}

TutorialMilestone::Act TutorialMilestone::Point(LessonTarget target, bool withFrame) {
  return [=, this] {
    Ref<Object> object = target.Find();
    if (!object || !object->IsActiveInHierarchy()) return GiveUp("there is nothing to point at");
    Overlay().Block(true);
    Overlay().PointAt([object] { return object ? PlaceOf(*object) : Rect(); }, [this] { IncreaseStep(); },
                      withFrame);
  };
}

TutorialMilestone::Act TutorialMilestone::PointAt(LessonTarget target) {
  return Point(std::move(target), false);
}
TutorialMilestone::Act TutorialMilestone::Frame(LessonTarget target) {
  return Point(std::move(target), true);
}

TutorialMilestone::Act TutorialMilestone::Freeze(float seconds) {
  return [=, this] { StartTask(Pause(seconds)); };
}

Task TutorialMilestone::Pause(float seconds) {
  Overlay().CoverAll(true);
  co_await Seconds(seconds);
  IncreaseStep();
}

TutorialMilestone::Act TutorialMilestone::WaitUntil(std::function<bool()> condition) {
  return [=, this] { StartTask(Wait(condition)); };
}

Task TutorialMilestone::Wait(std::function<bool()> condition) {
  constexpr double kPatience = 10;  // what the pane waits for may never come, as when a purchase fails
  const double start = Clock::UnscaledSeconds();
  auto isStuck = [=, this] { return Overlay().IsBlocking() && Clock::UnscaledSeconds() > start + kPatience; };
  co_await Until([&] { return condition() || isStuck(); });
  condition() ? IncreaseStep() : GiveUp("what it waits for doesn't come");
}

TutorialMilestone::Act TutorialMilestone::Next() {
  return [this] { IncreaseStep(); };
}

// ---- What doesn't

TutorialMilestone::Act TutorialMilestone::Press(LessonTarget target) {
  return [target = std::move(target)] {
    Object* object = target.Find();
    Button* button = object ? object->GetInParents<Button>() : nullptr;
    button ? button->Click() : log::Error("A lesson finds no button to press");
  };
}

TutorialMilestone::Act TutorialMilestone::Block() {
  return [this] { Overlay().Block(true); };
}

TutorialMilestone::Act TutorialMilestone::Hint(const char* key) {
  return [=, this] { Overlay().ShowHint(GameTextManager::GetTextStatic(key, key)); };
}

}  // namespace casmora
