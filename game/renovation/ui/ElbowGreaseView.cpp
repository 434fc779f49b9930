/*
 * Draws two meters, the elbow grease in store and the amount waiting on the market, with a button
 * to collect it. Refresh reads the live values from Balances and ElbowGreaseMarket and rewrites
 * all texts and bars; it runs on enabling, after a collect tap, and whenever the countdown in
 * untilRefresh_ ends. The two tooltips exclude each other, and each has its own back key, so
 * hiding them also takes those keys off the queue.
 */
#include "renovation/ui/ElbowGreaseView.h"

#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/UISoundType.h"
#include "ui/BackKey.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(ElbowGreaseView) {
  Field("storageAmountText", &ElbowGreaseView::storageAmountText);
  Field("collectionAmountText", &ElbowGreaseView::collectionAmountText);
  Field("timeLeft", &ElbowGreaseView::timeLeft);
  Field("storageProgressBar", &ElbowGreaseView::storageProgressBar);
  Field("collectionProgressBar", &ElbowGreaseView::collectionProgressBar);
  Field("collectButton", &ElbowGreaseView::collectButton);
  Field("storageTooltip", &ElbowGreaseView::storageTooltip);
  Field("collectionTooltip", &ElbowGreaseView::collectionTooltip);
  Action("OnCollectButtonTapped", &ElbowGreaseView::OnCollectButtonTapped);
  Action("ToggleToolTip", &ElbowGreaseView::ToggleToolTip);
}

namespace {

constexpr const char* kNumber = "#,##0";
constexpr std::array kBackKeys = {"TechTreeUIScript_ShowToolTip_0", "TechTreeUIScript_ShowToolTip_1"};

std::string Number(float value) {
  return FormatValue(value).ToText(kNumber);
}

}  // namespace

void ElbowGreaseView::OnCreate() {
  for (int i : {0, 1})
    BackKey::Add(
        kBackKeys[static_cast<size_t>(i)], [this, i] { ToggleToolTip(i); }, this);
}

void ElbowGreaseView::OnEnable() {
  HideToolTips();
  Refresh();
}

// Counts in unscaled time, so a slowed or stopped game clock does not hold the numbers back.
void ElbowGreaseView::OnUpdate() {
  untilRefresh_ -= Clock::UnscaledDelta();
  if (untilRefresh_ <= 0) Refresh();
}

void ElbowGreaseView::Refresh() {
  if (!GameRuns()) return;  // drawn by itself
  // Set on each redraw, whoever asked for it, so a collect tap also starts the second anew.
  untilRefresh_ = 1;
  const auto stored = static_cast<float>(Balances::Sweat()),
             most = static_cast<float>(std::max<int64_t>(Balances::MaxSweat(), 1));
  // While there is room the text names the capacity, not the amount; the amount stands on the bar.
  storageAmountText->SetText(stored < most ? Number(most) : GameText("filled"));
  storageProgressBar->SetText(Number(stored));
  storageProgressBar->SetFillPercentage(std::min(stored / most, 1.0f));

  const auto cap = static_cast<float>(std::max(The<ElbowGreaseMarket>().currencySoftCap, 1));
  // Capped so that the time left below cannot turn negative before its cast to an unsigned number.
  const float waiting = std::min(The<ElbowGreaseMarket>().Rate(), cap),
              hourly = The<ElbowGreaseMarket>().RatePerHour();
  collectionAmountText->SetText(GameText("perHour_label", Number(hourly)));
  collectionProgressBar->SetText(Number(static_cast<float>(The<ElbowGreaseMarket>().Waiting())));
  // An empty market still shows one hundredth of the bar.
  collectionProgressBar->SetFillPercentage(std::max(waiting / cap, 0.01f));
  // A rate of zero counts as full too, which keeps the division below from dividing by zero.
  const bool isFull = waiting >= cap || hourly <= 0;
  // With a cap of 200, 50 waiting and 100 an hour, 150 are missing, which gives 1.5 times HourMS.
  const float left = isFull ? 0 : (cap - waiting) / hourly * static_cast<float>(GameConstants::HourMS);
  timeLeft->SetText(isFull
                        ? GameText("filled")
                        : GameText("unfilled") + " " + GameUtility::FormatTime(static_cast<uint64_t>(left)));
  auto* city = NeighborhoodManagerScript::S();
  collectButton->SetActive(city && city->IsSoftCurrencyCollectable());
}

void ElbowGreaseView::OnCollectButtonTapped() {
  if (auto* city = NeighborhoodManagerScript::S()) city->ForceGetSweat();
  Refresh();
}

void ElbowGreaseView::ToggleToolTip(int index) {
  const Ref<Object>& wanted = index == 0 ? storageTooltip : collectionTooltip;
  // Read before HideToolTips, which switches both off; afterwards a second tap would open the
  // tooltip again instead of closing it.
  const bool show = !wanted->IsActiveSelf();
  PlayUISound(show ? UISoundType::OFFER_DECLINED : UISoundType::SELECT_CITY_BUTTON);
  HideToolTips();
  wanted->SetActive(show);
  if (show) BackKey::Queue(kBackKeys.at(static_cast<size_t>(index)));
}

void ElbowGreaseView::HideToolTips() {
  for (const Ref<Object>& one : {storageTooltip, collectionTooltip}) one->SetActive(false);
  for (const char* key : kBackKeys) BackKey::Remove(key);
}

}  // namespace casmora
