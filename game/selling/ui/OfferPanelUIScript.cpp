/*
 * Shows one offer in a panel: its price and profit, and three bars that tell how well the house
 * suits the family. ShowOffer fills everything in its finished state, then rewinds the bars of an
 * offer that isn't reviewed yet and plays them one after the other. Accepting locks the button
 * until the sale fails or another offer is shown. On each update the panel follows the house of
 * the sale popup, and it asks to be hidden when that house is no longer offered or its war is
 * undecided.
 */
#include "selling/ui/OfferPanelUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "hub/UISoundType.h"
#include "selling/FamilyNames.h"
#include "selling/HouseCondition.h"
#include "selling/OfferManager.h"
#include "selling/ui/OfferUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(OfferPanelUIScript) {
  Field("offerAvatar", &OfferPanelUIScript::offerAvatar);
  Field("newOfferName", &OfferPanelUIScript::newOfferName);
  Field("newOfferPrice", &OfferPanelUIScript::newOfferPrice);
  Field("newOfferProfit", &OfferPanelUIScript::newOfferProfit);
  Field("targetOfferPrice", &OfferPanelUIScript::targetOfferPrice);
  Field("newOfferBonus", &OfferPanelUIScript::newOfferBonus);
  Field("budgetMatch", &OfferPanelUIScript::budgetMatch);
  Field("sizeMatch", &OfferPanelUIScript::sizeMatch);
  Field("styleMatch", &OfferPanelUIScript::styleMatch);
  Field("acceptOfferButton", &OfferPanelUIScript::acceptOfferButton);
  Field("loadingIcon", &OfferPanelUIScript::loadingIcon);
  Action("AcceptOffer", &OfferPanelUIScript::AcceptOffer);
  Action("OnSkipAnimationTapped", &OfferPanelUIScript::OnSkipAnimationTapped);
}

void ShowPenalty(CMTextUIHelper& label, const HouseDataInstance& house) {
  using ColorType = CMTextUIHelper::ColorType;
  // Dividing by 100.0 keeps the fraction: a penalty of 15 becomes -0.15 before it is formatted as
  // a percentage.
  const int percent = HouseCondition::Of(house).PenaltyPercent();
  label.SetTextAndColor(FormatNumber(-percent / 100.0, "P0"),
                        percent > 0 ? ColorType::RedText : ColorType::GreenText);
}

std::string OfferPanelUIScript::FamilyName(const Offer& offer) {
  // An ID outside the pool takes its first or last name, so `at` finds one as long as the pool
  // isn't empty.
  auto place = std::clamp(offer.familyID, 0, static_cast<int>(familyNamePool.size()) - 1);
  return GameText("buyerFamily", familyNamePool.at(static_cast<size_t>(place)));
}

void OfferPanelUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  if (!GameRuns()) return;
  The<OfferManager>().saleFailed.Add([this] { ToggleButtons(true); }, this);
}

void OfferPanelUIScript::OnUpdate() {
  if (!house_ || IsLeaving()) return;
  const bool isShown = Hud::IsShowing<HouseOnSale>();
  if (isShown)
    house_ = Hud::GetPopup<OfferUIScript>(kPopupFor<HouseOnSale>)->House();  // as the partner left it
  const bool isOffered = isShown && house_->isSelling;
  bool isDecided = !BiddingWar::IsUndecided(*house_) || The<OfferManager>().IsSelling();
  if (!isOffered || !isDecided) ShowHide(false);
}

// Who has accepted stays for the answer: his sale is celebrated here.
void OfferPanelUIScript::ShowHide(bool show, Callback animAction) {
  // While a sale runs, a request to hide is dropped together with its callback. OnUpdate asks
  // again on later frames.
  if (show || !The<OfferManager>().IsSelling()) MenuUIScript::ShowHide(show, std::move(animAction));
}

void OfferPanelUIScript::ShowOffer(const HousePtr& house, const OfferPtr& offer) {
  // Ends the bonus count and the bar sequence of the offer shown before, which would go on writing
  // into the same labels.
  StopAllTasks();
  house_ = house;
  offerAvatar->ShowAvatar(offer->iconCode);
  newOfferName->SetText(FamilyName(*offer));
  ShowPrice(offer->offerValue);
  targetOfferPrice->SetText(FormatNumber(The<OfferManager>().GetTargetPrice(*house), "#,###"));
  newOfferBonus->SetText(GameText("offerBonus", FormatNumber(offer->offerBonus, "N0")));
  newOfferBonus->SetActive(offer->offerBonus > 0);
  SetupMatchingCharacteristics(*offer);
  ToggleButtons(true);
  ShowHide(true);
  if (offer->isReviewed) return;
  if (offer->offerBonus > 0) StartTask(ShowBonus(offer));
  // Comes after the bars are set up, because each Setup ends in the finished state that this hides
  // again.
  for (const auto& bar : {budgetMatch, sizeMatch, styleMatch}) bar->PrepareForAnimation();
  animation_ = StartTask(AnimateOfferMatch(0));
}

void OfferPanelUIScript::ShowPrice(int price) {
  using ColorType = CMTextUIHelper::ColorType;
  // At a profit of exactly 0 the price is red, while the profit keeps its standard colour.
  const int profit = price - house_->investment;
  newOfferPrice->SetTextAndColor(FormatNumber(price, "#,###"),
                                 profit > 0 ? ColorType::GreenText : ColorType::RedText);
  newOfferProfit->SetTextAndColor(FormatNumber(profit, "N0"),
                                  profit < 0 ? ColorType::RedText : ColorType::StandardText);
}

// What the booster has added is counted up, once.
Task OfferPanelUIScript::ShowBonus(OfferPtr offer) {
  constexpr float kWait = 1, kLength = 0.5f;
  const int before = offer->offerValue - offer->offerBonus;
  ShowPrice(before);
  co_await Seconds(kWait);
  // Marked only after the wait: if another offer is shown within that first second, this one
  // counts up again next time.
  offer->isReviewed = house_->needSaveOffersRealTime = true;
  for (float time = 0; time < kLength; time += Clock::Delta()) {
    // Halfway, a bonus of 1000 adds 500. The loop ends before the full sum, so the exact price is
    // set after it.
    ShowPrice(before + static_cast<int>(static_cast<float>(offer->offerBonus) * time / kLength));
    co_await NextFrame();
  }
  ShowPrice(offer->offerValue);
}

void OfferPanelUIScript::SetupMatchingCharacteristics(const Offer& offer) {
  for (const auto& bar : {budgetMatch, sizeMatch, styleMatch}) bar->faces->ShowAvatar(offer.iconCode);
  auto taste = The<HouseManager>().DetermineSaveStateCharacteristics(*house_);
  budgetMatch->SetupBudgetMatch(offer.jobCharacteristics, house_->averageBudget);
  sizeMatch->SetupSizeMatch(offer.familySizeCharacteristics, house_->familyStyle, taste.sizeScore);
  styleMatch->SetupStyleMatch(offer.aestheticsCharacteristics, house_->stagingStyle,
                              taste.stagingStyleCounters);
}

Task OfferPanelUIScript::AnimateOfferMatch(size_t startStep) {
  constexpr float kBeforeFirst = 0.5f;
  const std::array bars = {budgetMatch, sizeMatch, styleMatch};
  currentStep_ = startStep;
  for (size_t i = 0; i < startStep; ++i) bars.at(i)->SkipAnimation();
  if (startStep == 0) co_await Seconds(kBeforeFirst);
  for (; currentStep_ < bars.size(); ++currentStep_) {
    OfferMatchUIScript& bar = *bars.at(currentStep_);
    // The motion belongs to the bar, not to the panel, so that the bar's own SkipAnimation can
    // stop it. This task only waits for its end.
    TaskHandle motion = bar.StartTask(bar.AnimateOfferMatch());
    co_await Ended(motion);
  }
}

void OfferPanelUIScript::OnSkipAnimationTapped() {
  if (!animation_.IsRunning()) return;
  PlayUISound(UISoundType::DIALOGUE_NEXT);
  StopTask(animation_);
  // Stopping the panel's task leaves the bar moving; the new run finishes it through
  // SkipAnimation, as it does for all bars before its start. From the last bar the start is 3, so
  // everything is finished and nothing more moves.
  animation_ = StartTask(AnimateOfferMatch(currentStep_ + 1));
}

void OfferPanelUIScript::ToggleButtons(bool enabled) {
  acceptOfferButton->SetInteractable(enabled);
  loadingIcon->SetActive(!enabled);
}

void OfferPanelUIScript::AcceptOffer() {
  PlaySound_Select();
  // Locked before the call: if saleFailed is raised during it, the button is unlocked again and
  // has to stay so.
  ToggleButtons(false);
  The<OfferManager>().AcceptOffer();
}

}  // namespace casmora
