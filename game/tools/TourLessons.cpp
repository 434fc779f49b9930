#include "tools/TourLessons.h"

#include "engine/app/Hands.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Pointer.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/firstrun/TutorialMainManager.h"

namespace casmora {
namespace {

const TutorialMilestone* Current() {
  if (const auto* firstHouse = TutorialMainManager::S()) return firstHouse->CurrentMilestone();
  const auto* lessons = InGameTutorialMainManager::S();
  return lessons ? lessons->CurrentMilestone() : nullptr;
}

// Of all buttons of the lesson the one that a tap would reach; or else what the player is to use himself.
std::optional<Vector2> WhereToTap(const TutorialUIScript& overlay) {
  for (Button* button : overlay.Owner()->GetAllInChildren<Button>()) {
    const Vector2 middle = RectTransform::Of(*button)->WorldCenter().XY();
    if (PointerInput::ObjectAt(middle) == button->Owner()) return middle;
  }
  return overlay.PointsAt();
}

// A lesson that doesn't find what it shows gives up with an error.
void FailAfterErrors() {
  static std::string wrong;
  [[maybe_unused]] static const int listening = log::Listen([](const LogLine& line) {
    if (line.level == LogLevel::Error && Current()) wrong = line.text;
  });
  if (!wrong.empty()) throw std::runtime_error(std::exchange(wrong, {}));
}

// One that comes again isn't remembered as finished.
bool ComesAgain(const std::string& lesson) {
  const auto all = World::FindAll<InGameTutorialMilestone>();
  return std::ranges::any_of(all, [&](const InGameTutorialMilestone* one) {
    return one->repeatable && one->MilestoneKeyString() == lesson;
  });
}

}  // namespace

std::string FollowLesson(const std::string& lesson, std::optional<int> step, ClumsyPlayer* clumsy) {
  static std::optional<Vector2> finger;
  static std::string followed;
  const TutorialMilestone* current = Current();
  FailAfterErrors();
  if (finger) {
    Hands::Release(MouseButton::Left, *finger);
    finger.reset();
    if (clumsy) clumsy->Act();
    return "the finger is still down";
  }
  if (current && current->MilestoneKeyString() == lesson) {
    followed = lesson;
    if (step && current->currentStep >= *step) return {};
  } else {
    // In the first house the player may only have started the game anew.
    const bool isOver = (followed == lesson && ComesAgain(lesson)) || Preferences::GetInt(lesson) == 1;
    if (!step && isOver) return {};
    // A clumsy one may have logged out, and begins as somebody new.
    if (!current || !clumsy) return lesson + " doesn't run";
  }
  const std::string missing =
      fmt::format("{} stands at step {}", current->MilestoneKeyString(), current->currentStep);
  finger = WhereToTap(current->Overlay());
  if (finger) {
    Hands::Press(MouseButton::Left, *finger);
  } else if (clumsy) {
    clumsy->Act();
  }
  return missing;
}

std::optional<Vector2> WhereLessonPoints() {
  const TutorialMilestone* current = Current();
  return current ? WhereToTap(current->Overlay()) : std::nullopt;
}

std::string CurrentLesson() {
  return Current() ? Current()->MilestoneKeyString() : std::string();
}

}  // namespace casmora
