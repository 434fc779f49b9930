/*
 * Makes sure that the clips of the boot and house screens carry the events that let the game go
 * on. CheckClips walks a fixed table, reads each controller below the given folder as JSON and
 * reports a state whose event isn't there.
 */
#include "contentbuilder/Check.h"

namespace content {

namespace {

// The game goes on when the clip reaches this event. Without it the player would wait for ever.
struct AwaitedEvent {
  const char *controller, *state, *event;
};
constexpr AwaitedEvent awaited[] = {
    {"UI/Boot/Splash", "Splash", "OnSplashScreenAnimationMiddle"},
    {"UI/Boot/Splash", "Splash", "OnSplashScreenAnimationEnd"},
    {"UI/Boot/Clouds", "MoveIn", "ScreenHidden"},
    {"UI/Boot/Clouds", "MoveOut", "ScreenClear"},
    {"UI/Boot/Carnival", "CarnivalStart", "ScreenHidden"},
    {"UI/Boot/Carnival", "CarnivalEnd", "ScreenClear"},
    {"UI/Boot/Carnival", "CurtainClose", "ScreenHidden"},
    {"UI/Boot/Carnival", "CurtainOpen", "ScreenClear"},
    {"UI/House/Fanfare", "Show", "Finish"},
};

bool HasEvent(const Json& controller, const AwaitedEvent& wanted) {
  const Json state = controller.value("states", Json::object()).value(wanted.state, Json::object());
  // An event is an array with its name in second place. A missing state or list becomes an empty
  // default, so it counts as an event not found.
  for (const Json& event : state.value("events", Json::array()))
    if (event.size() > 1 && event[1] == wanted.event) return true;
  return false;
}

}  // namespace

void CheckClips(const std::filesystem::path& folder, Mistakes& mistakes) {
  for (const AwaitedEvent& one : awaited) {
    const std::filesystem::path file = folder / (std::string(one.controller) + ".controller");
    // The order matters: ReadJson runs only for a file that exists.
    if (!std::filesystem::exists(file) || !HasEvent(ReadJson(file), one))
      mistakes.Add(one.controller, "its clip \"{}\" has no event {}, for which the game waits", one.state,
                   one.event);
  }
}

}  // namespace content
