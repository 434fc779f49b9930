/*
 * Keeps two numbers apart: the amount the counter stands for and the one it shows at the moment.
 * SetCurrency changes the first and either shows it at once or starts a task that moves the second
 * towards it frame by frame. Each shown number passes through SetCurrencyDisplayed, which redraws
 * text and fill together.
 */
#include "ui/widgets/CurrencyDisplay.h"

#include "core/GameUtility.h"
#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(CurrencyDisplay) {
  Field("CurrencyAnimator", &CurrencyDisplay::CurrencyAnimator);
  Field("CurrencyButton", &CurrencyDisplay::CurrencyButton);
  Field("CurrencyText", &CurrencyDisplay::CurrencyText);
  Field("CurrencyImage", &CurrencyDisplay::CurrencyImage);
  Field("FillImage", &CurrencyDisplay::FillImage);
  Field("AddMoreImage", &CurrencyDisplay::AddMoreImage);
  Field("BarBackgroundColor", &CurrencyDisplay::BarBackgroundColor).Optional();
  Field("IconBackgroundColor", &CurrencyDisplay::IconBackgroundColor).Optional();
  Field("NotificationIcon", &CurrencyDisplay::NotificationIcon).Optional();
  Field("showMaxText", &CurrencyDisplay::showMaxText);
}

bool CurrencyDisplay::CanAnimate() const {
  return CurrencyAnimator && CurrencyAnimator->IsActiveAndEnabled();
}

void CurrencyDisplay::Setup() {
  if (CanAnimate()) CurrencyAnimator->Play("Idle");
}

void CurrencyDisplay::SetCurrency(int64_t amount, bool animate, const std::string& animationClipName) {
  currencyInternal = amount;
  // An earlier count must end first, or two tasks would write the same number. The new one starts
  // from whatever is shown now.
  StopTask(counting_);
  // The clip is for gains only; ShowPip plays the animation for a loss.
  if (animate && CanAnimate() && currencyDisplayed < amount && !animationClipName.empty()) {
    CurrencyAnimator->Play(animationClipName);
  }
  if (!animate || !IsActiveAndEnabled()) return SetCurrencyDisplayed(amount);
  // The pip comes before the count, while currencyDisplayed still holds the old number that the
  // difference is taken from.
  ShowPip(amount, currencyDisplayed);
  counting_ = StartTask(UpdateCurrencyOverTime(currencyDisplayed, amount, 1));
}

void CurrencyDisplay::SetCurrencyDisplayed(int64_t amount) {
  currencyDisplayed = amount;
  UpdateText();
  UpdateFill();
}

void CurrencyDisplay::OnDisable() {
  // A positive amount that was still being counted to is shown at once, instead of a number in
  // between.
  if (currencyInternal > 0 && currencyInternal != currencyDisplayed) SetCurrencyDisplayed(currencyInternal);
}

// A target runs evenly from start to end, and the shown number follows it by a growing share of
// the gap. From 100 to 200, at half the time, the target is 150; if 120 is shown, the step is half
// of 30, so 135 comes next.
Task CurrencyDisplay::UpdateCurrencyOverTime(int64_t startAmount, int64_t endAmount, float time) {
  if (startAmount == endAmount) co_return;
  auto difference = static_cast<float>(endAmount - startAmount);
  int64_t target = startAmount;
  for (float elapsed = 0; elapsed <= time;) {
    elapsed += Clock::Delta();
    float share = elapsed / time;
    auto way = static_cast<int64_t>(share * difference);
    // Small changes round to no way at all in the first frames, so the target moves by at least
    // one. From 5 to 6 it reaches the end at once and the loop stops.
    if (way == 0) way = endAmount > target ? 1 : -1;
    target = startAmount + way;
    if (target == endAmount) break;
    float step = static_cast<float>(target - currencyDisplayed) * std::clamp(share, 0.0f, 1.0f);
    SetCurrencyDisplayed(currencyDisplayed + static_cast<int64_t>(step));
    co_await NextFrame();
  }
  // Steps are cut to whole numbers and can leave the count short, so the exact amount is set last.
  SetCurrencyDisplayed(endAmount);
}

void CurrencyDisplay::ShowPip(int64_t amount, int64_t currentAmount) {
  if (amount == currentAmount) return;
  bool grows = amount > currentAmount;
  if (!grows && CanAnimate()) CurrencyAnimator->Play("RemoveCurrency");
  Object* source = Assets::FindTemplate(grows ? "UI/AddCurrency" : "UI/RemoveCurrency");
  Object* icon = CurrencyAnimator ? CurrencyAnimator->Owner()->Child("Icon") : nullptr;
  // Without a template or a child "Icon" there is no pip, though the animation for a loss has
  // already started.
  if (!source || !icon) return;
  Object* pip = Instantiate(*source, icon);
  // Created under the icon to start at its place, then moved to the counter without a jump, so
  // that it no longer follows the icon.
  pip->SetParent(Owner(), Keep::WorldPlace);
  auto difference = static_cast<float>(std::abs(amount - currentAmount));
  pip->GetInChildren<CMTextUIHelper>(true)->SetText((grows ? "+" : "-") +
                                                    GameUtility::FormatNumber(difference));
  auto* animator = pip->GetInChildren<Animator>(true);
  if (animator && pip->IsActiveInHierarchy()) animator->Play(grows ? "Add" : "Remove");
}

void CurrencyDisplay::SetMin(int64_t amount) {
  // The text doesn't contain the minimum, so only the fill changes.
  currencyMin = amount;
  UpdateFill();
}

void CurrencyDisplay::SetMax(int64_t amount) {
  currencyMax = amount;
  UpdateText();
  UpdateFill();
}

void CurrencyDisplay::SetShowMaxText(bool show) {
  showMaxText = show;
  UpdateText();
}

void CurrencyDisplay::SetInteractable(bool interactable) {
  if (CurrencyButton) CurrencyButton->SetInteractable(interactable);
  if (AddMoreImage) AddMoreImage->SetActive(interactable);
}

void CurrencyDisplay::ToggleNotificationIcon(bool show) {
  using enum ImageColorHelper::ImageColor;
  for (const auto& background : {BarBackgroundColor, IconBackgroundColor}) {
    if (background) background->SetImageColor(show ? COLOR_GOLD : COLOR_F5F5F5);
  }
  if (NotificationIcon) NotificationIcon->SetActive(show);
}

void CurrencyDisplay::UpdateText() {
  if (!CurrencyText) return;
  std::string text = FormatValue(currencyDisplayed).ToText("N0");
  // The maximum is left out once the number exceeds it: 3 of 5 shows both, 7 of 5 only the 7.
  if (showMaxText && currencyMax >= currencyDisplayed) {
    text += " / " + GameUtility::FormatNumber(static_cast<float>(currencyMax));
  }
  CurrencyText->SetText(text);
}

void CurrencyDisplay::UpdateFill() {
  if (!FillImage) return;
  int64_t range = currencyMax - currencyMin, filled = currencyDisplayed - currencyMin;
  // With 100 to 300 as the range, 150 fills 50 / 200, a quarter. An empty range would divide by
  // zero, so the bar is then full from the minimum on and empty below it.
  FillImage->SetFillAmount(range != 0 ? static_cast<float>(filled) / static_cast<float>(range) : filled >= 0);
}

}  // namespace casmora
