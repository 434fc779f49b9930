/*
 * Shows one section of the checklist as a row of cards under a head with progress and a star, and
 * folds it. Show draws the state as it was before the news, and ShowProgress later moves the bar
 * on and gives the star. Folding changes the preferred height of the layout over several frames;
 * isCollapsed_ holds the goal from the start, so an interrupted fold can be completed.
 */
#include "renovation/ui/ChecklistCategoryUIScript.h"

#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(ChecklistCategoryUIScript) {
  Field("layoutElement", &ChecklistCategoryUIScript::layoutElement);
  Field("scrollRect", &ChecklistCategoryUIScript::scrollRect);
  Field("card", &ChecklistCategoryUIScript::cards);
  Field("progressBar", &ChecklistCategoryUIScript::progressBar);
  Field("collapseImageToggle", &ChecklistCategoryUIScript::collapseImageToggle);
  Field("starFilledImage", &ChecklistCategoryUIScript::starFilledImage);
}

namespace {

constexpr float headerHeight = 64, panelHeight = 348;
constexpr float collapseSpeed = 3;  // of all the way, a second

}  // namespace

void ChecklistCategoryUIScript::Show(const ChecklistCategory& category) {
  std::vector<ChecklistCard> shown;
  std::ranges::copy_if(category.cards, std::back_inserter(shown), &ChecklistCard::isShown);
  cards.Fill(shown, [](ChecklistCardScript& row, const ChecklistCard& card) { row.Setup(card); });
  // Finished but not yet told: with 4 of 6 done and 1 of them new, the bar stands at 3 and the
  // star waits. The bar counts hidden cards too.
  const auto open = static_cast<int>(category.recentlyDone.size());
  progressBar->SetProgress(static_cast<float>(category.numDone - open),
                           static_cast<float>(category.cards.size()), "N0");
  SetComplete(category.IsComplete() && open == 0);
}

void ChecklistCategoryUIScript::SetComplete(bool complete) {
  starFilledImage->SetActive(complete);
  collapseImageToggle->SetCheckMarkOn(complete);
  if (!complete) collapseImageToggle->ToggleImage(isCollapsed_);
}

Task ChecklistCategoryUIScript::ShowProgress(const ChecklistCategory& category, float seconds) {
  // Read before the first wait, as the checklist forgets the finished entries while the bar moves.
  const auto done = static_cast<float>(category.numDone), all = static_cast<float>(category.cards.size());
  const bool isComplete = category.IsComplete();
  co_await progressBar->LerpProgress(done - static_cast<float>(category.recentlyDone.size()), done, all,
                                     seconds, "N0");
  if (!isComplete) co_return;
  PlayUISound(UISoundType::TASK_COMPLETE);
  SetComplete(true);
}

ChecklistCardScript* ChecklistCategoryUIScript::FindCard(size_t renovation) const {
  for (size_t i = 0; i < cards.size(); ++i) {
    if (cards[i] && cards[i]->Card().renovation == renovation) return cards[i];
  }
  // The card may not be among those shown, so the caller has to expect null.
  return nullptr;
}

void ChecklistCategoryUIScript::CollapseUncollapse(bool collapse) {
  isCollapsed_ = collapse;
  collapseImageToggle->ToggleImage(collapse);
  if (!collapse) scrollRect->SetHorizontalPosition(0);
  // Two folds at once would both set the height.
  StopTask(folding_);
  if (IsActiveAndEnabled()) {
    folding_ = StartTask(CollapseAnim(collapse));
  } else {
    // Nothing would be seen of an animation here, so the height is set at once.
    layoutElement->SetPreferredHeight(collapse ? headerHeight : panelHeight);
  }
}

// Brings a fold that was cut short to its end.
void ChecklistCategoryUIScript::OnDisable() {
  layoutElement->SetPreferredHeight(isCollapsed_ ? headerHeight : panelHeight);
}

Task ChecklistCategoryUIScript::CollapseAnim(bool collapse) {
  // Starts from the present height, so a fold turned round midway doesn't jump. From 64 to 348,
  // half the way is 206.
  const float from = layoutElement->PreferredHeight(), to = collapse ? headerHeight : panelHeight;
  for (float way = 0; way < 1 && from != to; way += Clock::UnscaledDelta() * collapseSpeed) {
    layoutElement->SetPreferredHeight(std::lerp(from, to, way));
    co_await NextFrame();
  }
  // The loop ends without having drawn the full way, so the exact height is set here.
  layoutElement->SetPreferredHeight(to);
}

}  // namespace casmora
