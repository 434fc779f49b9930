/*
 * Keeps a trail of taps and the counts of one day, and prints them as a table row when the day
 * ends. A tap passes from Tap through CountPanel to Learn, so one control path feeds the steps,
 * the greeting and the news. EndDay writes the row, stores the known names and resets the day's
 * counts, while the steps, the known names and the state of the greeting live on.
 */
#include "tools/CareerDiary.h"

#include <cstdio>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "engine/app/Tour.h"
#include "engine/base/Strings.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Preferences.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "tools/TourLessons.h"

namespace casmora {
namespace {

constexpr const char* kKnown = "career_known";
constexpr int64_t kDay = 24 * GameConstants::HourMS;

// In capital, with what his houses have cost him.
int64_t Worth() {
  int64_t worth = Balances::OwnCapital();
  for (const HousePtr& house : PlayerHouses().Houses())
    if (!house->IsEmptySlot()) worth += house->investment;
  return worth;
}

// "HUD/PopupRoot/OfferPanel/Panel/..." lies in the OfferPanel. Empty for what lies in none.
std::string PanelOf(const std::string& path) {
  constexpr std::string_view kRoots[] = {"PopupRoot/", "MenuRoot/", "Dialogs/"};
  for (std::string_view root : kRoots) {
    const size_t at = path.find(root);
    // The roots are tried in the order of the array. In the example above "PopupRoot/" is found at
    // 4, so the name begins at 14 and ends before the slash at 24.
    if (at == std::string::npos) continue;
    const size_t begin = at + root.size();
    return path.substr(begin, path.find('/', begin) - begin);
  }
  return {};
}

}  // namespace

CareerDiary::CareerDiary() {
  for (const std::string& one : engine::Split(Preferences::GetText(kKnown), " ")) known_.insert(one);
}

void CareerDiary::Tap(const std::string& control) {
  constexpr size_t kSteps = 30;
  steps_.push_back(fmt::format("{:9.1f} {}", Clock::UnscaledSeconds(), control));
  if (steps_.size() > kSteps) steps_.pop_front();
  log::Info("He taps {}", steps_.back());
  const std::string lesson = CurrentLesson();
  CountPanel(lesson.empty() ? PanelOf(control) : lesson);
}

void CareerDiary::CountPanel(const std::string& panel) {
  // Coming to town and leaving it both start the greeting afresh.
  const bool wasInTown = std::exchange(isInTown_, SceneLoader::ActiveScene() == "Neighborhood");
  if (isInTown_ != wasInTown) {
    greeting_.clear();
    isGreeted_ = false;
  }
  Learn(panel);
  // A tap outside the panels ends the greeting before the insertion below, so nothing he opens
  // afterwards counts.
  isGreeted_ |= panel.empty();
  if (isInTown_ && !isGreeted_) greeting_.insert(panel);
  longestGreeting_ = std::max(longestGreeting_, greeting_.size());
  isGreeted_ |= !CurrentLesson().empty();  // what follows belongs to it
}

void CareerDiary::Learn(const std::string& what) {
  if (!what.empty() && known_.insert(what).second) news_ += " " + what;
}

void CareerDiary::EndDay() {
  for (const auto& [feature, isOpen] : PlayerProfile().featureUnlocks)
    if (isOpen) Learn(feature);
  // The day of kBegin is number 1, and 25 hours after it gives 2.
  fmt::print("| {} | {} | {} | {} | {} | {} |{} | {:.1f} | {} |{} |\n",
             (static_cast<int64_t>(GameClock::Now()) - engine::Tour::kBegin) / kDay + 1, Place::CityName(),
             PlayerProfile().numHousesFlipped, Worth(), Balances::Hearts(), Balances::Sweat(), profits_,
             static_cast<double>(waited_) / static_cast<double>(GameConstants::HourMS), longestGreeting_,
             news_);
  std::fflush(stdout);
  // The constructor splits this at spaces, so a name must hold none.
  Preferences::SetText(kKnown, fmt::format("{}", fmt::join(known_, " ")));
  news_.clear();
  profits_.clear();
  waited_ = 0;
  longestGreeting_ = 0;
}

std::string CareerDiary::LastSteps() const {
  return fmt::format("{}", fmt::join(steps_, "\n"));
}

}  // namespace casmora
