/*
 * Moves the player's hints between hidden, shown and read. UpdateHintListInManager fills the list,
 * then OnUpdate tests each unread hint's condition about once a second and shows or withdraws it.
 * State changes after that go through SetState, which reports them to the server and raises
 * unreadChanged, so that the button can follow.
 */
#include "liveops/HintManager.h"

#include "backend/operations/UserData.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "liveops/HintConditions.h"

namespace casmora {
namespace {

// These two have to match the type names in the table of conditions.
constexpr const char* kVisitLandmarks = "VisitLandmarks";
constexpr const char* kBoosterActive = "DoThingsWhileBoosterActive";
constexpr Events kBoostedDeeds[] = {Events::RenovationStarted, Events::HouseListed, Events::SweatCollected};

}  // namespace

void HintManager::OnCreate() {
  for (Events deed : kBoostedDeeds)
    GlobalEventSystem::Instance()->EventSystem.StartListening(deed, this, &HintManager::OnBoosterUsed);
}

// The event system may be gone before this component when the game shuts down, hence the test.
void HintManager::OnDestroy() {
  auto* bus = GlobalEventSystem::Instance();
  for (Events deed : kBoostedDeeds) {
    if (bus) bus->EventSystem.StopListening(deed, this, &HintManager::OnBoosterUsed);
  }
}

// Replaces the whole list, so pointers from NextUnread no longer hold afterwards and the held
// times start again at 0. A state that can't be parsed becomes None.
void HintManager::UpdateHintListInManager(const JSONObject& hintsSystem) {
  Hints.clear();
  for (const std::string& category : hintsSystem.Names()) {
    JSONObject hints = hintsSystem.Object(category);
    for (const std::string& type : hints.Names()) {
      auto state = ParseEnum<HintState>(hints.Text(type), true);
      Hints.push_back({category, type, state.value_or(HintState::None)});
    }
  }
  unreadChanged.Raise();
}

// Adds the time that really passed, not a flat second: if 1.2 seconds went by, heldFor grows by
// 1.2.
void HintManager::OnUpdate() {
  timer_ += Clock::UnscaledDelta();
  if (!The<GamePhase>().starting || timer_ < 1) return;
  for (Hint& hint : Hints) {
    const HintCondition* condition = HintCondition::Of(hint.type);
    if (!condition || hint.state == HintState::Read) continue;
    bool holds = condition->holds(hint.category), isShown = hint.state == HintState::Activated;
    // One failed check starts the count again, so the seconds have to be without a break.
    hint.heldFor = holds ? hint.heldFor + timer_ : 0;
    if (isShown && !holds) SetState(hint, HintState::None);  // the player has done it by himself
    // SetState raises unreadChanged inside this loop, so a listener must not add or remove hints.
    if (!isShown && holds && hint.heldFor >= condition->seconds) SetState(hint, HintState::Activated);
  }
  timer_ = 0;
}

// Starts the five minutes of idle booster time anew. A hint that is already shown stays, since its
// held time is no longer looked at.
void HintManager::OnBoosterUsed() {
  for (Hint& hint : Hints) {
    if (hint.type == kBoosterActive) hint.heldFor = 0;
  }
}

int HintManager::GetUnreadHintsCount() const {
  return static_cast<int>(std::ranges::count(Hints, HintState::Activated, &Hint::state));
}

HintManager::Hint* HintManager::NextUnread() {
  auto hint = std::ranges::find(Hints, HintState::Activated, &Hint::state);
  return hint == Hints.end() ? nullptr : &*hint;
}

// The state is set before the event is raised, because listeners count the hints again at once.
void HintManager::SetState(Hint& hint, HintState state) {
  hint.state = state;
  const std::string word = state == HintState::None ? "incomplete" : ToLower(EnumName(state));
  CloudStorageDataManager::HintActivated(hint.category, hint.type, word);
  unreadChanged.Raise();
}

// Landmark hints share one type but have a text for each city: the category "waco" gives the key
// "VisitLandmarkswaco".
std::string HintManager::TextOf(const Hint& hint) {
  std::string key = hint.type == kVisitLandmarks ? hint.type + hint.category : hint.type;
  return GameTexts::GetTextStatic(key, "", GameTexts::GameTextType::hints);
}

}  // namespace casmora
