#include "tools/TourLessons.h"

#include "engine/app/Hands.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Pointer.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {
namespace {

// Of all buttons of the lesson the one that a tap would reach.
std::optional<Vector2> WhereToTap() {
  for (Button* button : InGameTutorialMainManager::S()->Owner()->GetAllInChildren<Button>()) {
    const Vector2 middle = RectTransform::Of(*button)->WorldCenter().XY();
    if (PointerInput::ObjectAt(middle) == button->Owner()) return middle;
  }
  return std::nullopt;
}

}  // namespace

std::string FollowLesson(const std::string& lesson, std::optional<int> step) {
  static std::optional<Vector2> finger;
  const InGameTutorialMilestone* current = InGameTutorialMainManager::S()->CurrentMilestone();
  if (finger) {
    Hands::Release(MouseButton::Left, *finger);
    finger.reset();
    return "the finger is still down";
  }
  static std::string followed;
  if (!current || current->MilestoneKeyString() != lesson) {
    const bool isOver = followed == lesson || Preferences::GetInt(lesson) == 1;
    return !step && isOver ? "" : lesson + " doesn't run";
  }
  followed = lesson;
  if (step && current->currentStep >= *step) return {};
  finger = WhereToTap();
  if (finger) Hands::Press(MouseButton::Left, *finger);
  return fmt::format("{} stands at step {}", lesson, current->currentStep);
}

}  // namespace casmora
