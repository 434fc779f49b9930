/*
 * Fills the checklist menu from the shared checklist and plays what was finished since the last
 * look. Each change of the list leads to Refresh, which stops running tasks, draws the sections,
 * stars and gain anew, and then starts either a scroll to the next work or the animation of the
 * news. The animation goes section by section: cards fade out, are forgotten by the checklist, and
 * a completed section folds. The blocker lies over the menu meanwhile, and a tap on it shortens
 * the waits that follow. The gain last shown is kept, so that counting can start from it.
 */
#include "renovation/ui/ChecklistCardsMenuUIScript.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationChecklist.h"
#include "renovation/RenovationInfo.h"
#include "ui/AnimationUtils.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(ChecklistCardsMenuUIScript) {
  Field("checklistTitle", &ChecklistCardsMenuUIScript::checklistTitle);
  Field("checklistPredictedGainText", &ChecklistCardsMenuUIScript::checklistPredictedGainText);
  Field("checklistPredictedGainRect", &ChecklistCardsMenuUIScript::checklistPredictedGainRect);
  Field("checklistScrollRect", &ChecklistCardsMenuUIScript::checklistScrollRect);
  Field("problemAreasCategory", &ChecklistCardsMenuUIScript::problemAreasCategory);
  Field("needsImprovementCategory", &ChecklistCardsMenuUIScript::needsImprovementCategory);
  Field("stagingCategory", &ChecklistCardsMenuUIScript::stagingCategory);
  Field("extraJobsCategory", &ChecklistCardsMenuUIScript::extraJobsCategory);
  Field("filledStars", &ChecklistCardsMenuUIScript::filledStars);
  Field("nextStars", &ChecklistCardsMenuUIScript::nextStars);
  Field("sellButton", &ChecklistCardsMenuUIScript::sellButton);
  Field("sellText", &ChecklistCardsMenuUIScript::sellText);
  Field("animationBlocker", &ChecklistCardsMenuUIScript::animationBlocker);
  Action("CollapseUncollapse", &ChecklistCardsMenuUIScript::CollapseUncollapse);
  Action("OnAnimationBlockerTapped", &ChecklistCardsMenuUIScript::OnAnimationBlockerTapped);
}

namespace {

using Sound = UISoundType;

constexpr float kPause = 0.3f, kSkipped = 0.2f;

RenovationChecklist& List() {
  return Checklist();
}

}  // namespace

void ChecklistCardsMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  if (!GameRuns()) return;  // drawn by itself
  List().changed.Add([this] { Refresh(); }, this);
}

// Closing may cut the animation short before it hides the blocker. The next Refresh then counts as
// an opening again.
void ChecklistCardsMenuUIScript::OnDisable() {
  animationBlocker->SetActive(false);
  isOpening_ = true;
}

// The order must be that of the checklist's sections, because both are read with the same index.
std::array<Ref<ChecklistCategoryUIScript>, RenovationChecklist::kSections>
ChecklistCardsMenuUIScript::Categories() const {
  return {problemAreasCategory, needsImprovementCategory, stagingCategory, extraJobsCategory};
}

void ChecklistCardsMenuUIScript::Refresh() {
  if (!IsActiveAndEnabled()) return;
  // A running animation belongs to the cards as they were; left alone, it would fade rows that are
  // filled anew below.
  StopAllTasks();
  animationBlocker->SetActive(false);
  ShowTitle();
  RenovationChecklist& list = List();
  bool isNews = false;
  for (size_t i = 0; i < list.sections.size(); ++i) {
    Categories()[i]->Show(list.sections[i]);
    isNews |= !list.sections[i].recentlyDone.empty();
  }
  // With two stars, places 0 and 1 are filled and place 2 glows; when all are earned none glows.
  // Both vectors are read with one index, so nextStars must be at least as long as filledStars.
  for (size_t i = 0; i < filledStars.size(); ++i) {
    filledStars[i]->SetActive(static_cast<int>(i) < list.Stars());
    nextStars[i]->SetActive(static_cast<int>(i) == list.Stars());
  }
  // It invites to sell once there is a star to show.
  const bool invites = list.Stars() > 0;
  sellButton->SetSprite(
      Assets::FindSprite(invites ? "UI/Sprites/UI/button_gold" : "UI/Sprites/UI/button_teal"));
  sellText->SetTextColor(invites ? CMTextUIHelper::ColorType::DarkBrownText
                                 : CMTextUIHelper::ColorType::WhiteText);
  Fold();
  // Comes after Fold, since the scroll asks which sections are collapsed. The flag is cleared even
  // when there is news, so a later change doesn't scroll as if the menu had just opened.
  if (std::exchange(isOpening_, false) && !isNews) StartTask(ScrollToWork());
  if (!isNews) return SetPredictedGain(list.TotalPredictedGain());
  // Holds the old gain until the animation counts up from it. If a count was cut short, this is
  // the value it had reached.
  SetPredictedGain(shownGain_);
  StartTask(AnimateChecklist(list.TotalPredictedGain()));
}

void ChecklistCardsMenuUIScript::ShowTitle() {
  std::string title = GameText("checklist_header");
  auto here = Atlas::Neighborhoods().find(Place::NeighborhoodID());
  if (here != Atlas::Neighborhoods().end()) {
    const Neighborhood& neighborhood = here->second;
    title = GameTexts::GetTextStatic(neighborhood.neighborhoodCityNameId, neighborhood.neighborhoodCityName) +
            " - " + title;
  }
  checklistTitle->SetText(title);
}

void ChecklistCardsMenuUIScript::SetPredictedGain(float gain) {
  shownGain_ = gain;
  GameUtility::SetPredictedGainText(gain, nullptr, checklistPredictedGainText.Get());
  GameUtility::PlacePredictedGain(*checklistPredictedGainRect, gain, List().MaxPredictedGain());
}

// Open is where there is something to do or to see.
void ChecklistCardsMenuUIScript::Fold() {
  // The extra jobs are hidden altogether when there are none, while the other sections keep their
  // heads.
  const auto& sections = List().sections;
  for (size_t i = 0; i < sections.size(); ++i)
    Categories()[i]->CollapseUncollapse(!sections[i].HasActiveJobs());
  extraJobsCategory->SetActive(sections[RenovationChecklist::ExtraJobs].HasActiveJobs());
}

// What is broken comes first, then what could be better; both fold away when they are done.
Task ChecklistCardsMenuUIScript::ScrollToWork() {
  constexpr float kFolding = 0.4f;  // seconds
  for (const Ref<ChecklistCategoryUIScript>& category : Categories())
    category->scrollRect->SetHorizontalPosition(0);
  const bool isMended = problemAreasCategory->IsCollapsed() && needsImprovementCategory->IsCollapsed();
  const Ref<ChecklistCategoryUIScript> next =
      stagingCategory->IsCollapsed() ? extraJobsCategory : stagingCategory;
  // The heights change while sections fold, so the position is set again each frame. A fold takes
  // a third of a second at collapseSpeed 3, which 0.4 covers at normal clock speed.
  for (float time = 0; time < kFolding; time += Clock::Delta()) {
    checklistScrollRect->SetVerticalPosition(1);
    // If staging is folded and the extra jobs are hidden, the list stays at the position set
    // above.
    if (isMended && next->Owner()->IsActiveSelf()) checklistScrollRect->ScrollTo(*RectTransform::Of(*next));
    co_await NextFrame();
  }
}

// A number outside the sections makes at() throw before the unchecked index below is used.
void ChecklistCardsMenuUIScript::CollapseUncollapse(int section) {
  auto category = Categories().at(static_cast<size_t>(section));
  const ChecklistCategory& cards = List().sections[static_cast<size_t>(section)];
  PlayUISound(category->IsCollapsed() ? Sound::SELECT_CITY_BUTTON : Sound::CLICK_EXTRA_02);
  // A section without active jobs stays folded, and an open one with news stays open, so that its
  // cards can finish their animation. Otherwise the tap turns it over.
  category->CollapseUncollapse(!cards.HasActiveJobs() ||
                               (!category->IsCollapsed() && cards.recentlyDone.empty()));
}

// ---- What was finished since the player last looked

float ChecklistCardsMenuUIScript::Duration(float seconds) const {
  // When skipping, 1 and 0.3 both become 0.2, and shorter times stay. It is asked as each wait
  // begins, so a wait already running isn't cut.
  return skippingAnimation_ ? std::min(seconds, kSkipped) : seconds;
}

Task ChecklistCardsMenuUIScript::AnimateChecklist(float gain) {
  skippingAnimation_ = false;
  animationBlocker->SetActive(true);
  co_await UnscaledSeconds(2 * kPause);
  PlayUISound(Sound::FANFARE_SELL_HOUSE);
  // Runs beside the sections and isn't awaited; its 1.5 seconds don't shrink when the player
  // skips.
  StartTask(CountGain(shownGain_, gain));
  for (int section = 0; section < RenovationChecklist::kSections; ++section)
    co_await AnimateChecklistCategory(static_cast<Section>(section));
  // Telling the news may have emptied the extra jobs, so they are hidden now and the list scrolls
  // once more before the blocker goes.
  if (extraJobsCategory->IsActiveAndEnabled() &&
      !List().sections[RenovationChecklist::ExtraJobs].HasActiveJobs()) {
    Fold();
    co_await ScrollToWork();
  }
  animationBlocker->SetActive(false);
}

Task ChecklistCardsMenuUIScript::CountGain(float from, float to) {
  return AnimationUtils::LerpFloatWithAction([this](float gain) { SetPredictedGain(gain); }, from, to, 1.5f);
}

Task ChecklistCardsMenuUIScript::AnimateChecklistCategory(Section section) {
  if (List().sections[section].recentlyDone.empty()) co_return;
  Ref<ChecklistCategoryUIScript> category = Categories()[section];
  checklistScrollRect->ScrollTo(*RectTransform::Of(*category));
  co_await UnscaledSeconds(Duration(kPause));
  StartTask(category->ShowProgress(List().sections[section], Duration(1)));
  // Loops over a copy, because each card's task removes its entry from recentlyDone while this one
  // waits.
  for (size_t renovation : std::vector(List().sections[section].recentlyDone)) {
    // Cards overlap: the next starts after 0.3 seconds, while a fade takes 0.5. Hence the wait
    // below for the last of them, before the section may fold.
    StartTask(AnimateChecklistCard(section, renovation));
    co_await UnscaledSeconds(Duration(kPause));
  }
  co_await Until([&] { return List().sections[section].recentlyDone.empty(); });
  co_await UnscaledSeconds(Duration(1));
  if (List().sections[section].IsComplete()) category->CollapseUncollapse(true);
}

// It counts as seen once its card has gone: before, the list may be closed or drawn anew.
Task ChecklistCardsMenuUIScript::AnimateChecklistCard(Section section, size_t renovation) {
  if (const Ref<ChecklistCardScript> card = Categories()[section]->FindCard(renovation)) {
    if (!skippingAnimation_) PlayUISound(Sound::FANFARE_GENERIC_01);
    if (auto* particles = UIParticleManager::S()) {
      particles->SpawnParticle(ParticleType::CAPITAL, RectTransform::Of(*card)->WorldCenter().XY(), nullptr,
                               0.5f, 1, 2);
    }
    co_await AnimationUtils::LerpAlpha(card->canvasGroup, 1, 0, Duration(0.5f));
    // The row may have gone during the fade, so it is tested again.
    if (card) card->SetActive(false);
  }
  // Also runs when no row was found, or the wait for an empty recentlyDone would never end.
  List().ForgetRecentlyDone(section, renovation);
}

}  // namespace casmora
