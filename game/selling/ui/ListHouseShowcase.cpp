/*
 * Lets the player offer a house to the showcase for a wager instead of listing it. Setup decides
 * whether the choice is seen, whether it is blocked and which mode it starts in; each change of
 * mode then goes through ToggleShowcaseMode, which updates the labels and raises toggled for the
 * menu around it. The rules on wagers and rewards are read from title data whenever they are
 * needed. Setup has to come first, since the checks and the wager read house_.
 */
#include "selling/ui/ListHouseShowcase.h"

#include <cmath>

#include "core/Engine.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/storage/Preferences.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleData.h"
#include "selling/OfferManager.h"
#include "showcase/VotingManager.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(ListHouseShowcase) {
  Field("SwitchButton", &ListHouseShowcase::SwitchButton);
  Field("ShowcaseButton", &ListHouseShowcase::ShowcaseButton);
  Field("switchLabel", &ListHouseShowcase::switchLabel);
  Field("CloutText", &ListHouseShowcase::CloutText);
  Field("ShowcaseTooltipText", &ListHouseShowcase::ShowcaseTooltipText);
  Action("Toggle", &ListHouseShowcase::Toggle);
  Action("OnAppraiseButtonClicked", &ListHouseShowcase::OnAppraiseButtonClicked);
}

namespace {

constexpr const char* kSubmission = "UI/SubmitHouse";  // where the player frames his pictures
constexpr const char* kLastChoice = "ShowcaseModeLastActive";

JSONObject Rules() {
  return ReadTitleData("VoteData");
}

}  // namespace

void ListHouseShowcase::Setup(const HousePtr& house) {
  house_ = house;
  bool isOpen = PlayerProgress::IsShowcaseFeatureUnlocked() && Hud::TemplateExists(kSubmission) &&
                HouseScreen::S()->sale->MayList();
  SetActive(isOpen);
  std::string why = WhyNot();
  SwitchButton->SetInteractable(why.empty());
  ShowcaseTooltipText->SetText(why);
  ShowcaseTooltipText->SetActive(!why.empty());
  // The last choice counts only if the house may be shown now. Since this bypasses Toggle, a
  // blocked house doesn't overwrite what the player chose before.
  ToggleShowcaseMode(isOpen && why.empty() && Preferences::GetInt(kLastChoice, 0) > 0);
}

void ListHouseShowcase::Toggle() {
  PlaySound_Select();
  ToggleShowcaseMode(!inShowcaseMode_);
  Preferences::SetInt(kLastChoice, inShowcaseMode_ ? 1 : 0);
}

void ListHouseShowcase::ToggleShowcaseMode(bool set) {
  inShowcaseMode_ = set;
  ShowcaseButton->SetActive(set);
  switchLabel->SetText(set ? GameText("prepareListingSwitchToList_button")
                           : GameText("prepareListingSwitchToShowcase_button"));
  CloutText->SetText(std::to_string(set ? Rules().Get<int>("potentialSubmissionReputationPointsReward") : 0));
  // Raised even if the mode is the same as before, so Setup also makes the listeners run.
  toggled.Raise();
}

int ListHouseShowcase::Wager(bool highest) const {
  const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(Place::CityID()));
  // The city's shares of the target price: the first is the lowest wager, the last the highest. A
  // city without shares costs nothing.
  auto shares = Rules().Object("anteSystem").Get<std::vector<float>>(city);
  if (shares.empty()) return 0;
  auto target = static_cast<float>(The<OfferManager>().GetTargetPrice(*house_));
  // Rounded down: a share of 0.125 of 100,001 is 12,500.
  return static_cast<int>(std::floor((highest ? shares.back() : shares.front()) * target));
}

PriceRange ListHouseShowcase::AddWager(PriceRange profit) const {
  if (!inShowcaseMode_) return profit;
  // The low end gains the lowest wager once, the high end the highest one times the multiplier.
  // Profits of 10,000 to 20,000 with wagers of 1,000 and 5,000 and a multiplier of 2 become 11,000
  // to 30,000.
  return {profit.low + Wager(false),
          profit.high + Wager(true) * Rules().Get<int>("potentialAnteValueMultiplier")};
}

std::string ListHouseShowcase::WhyNot() const {
  const VotingManager& votes = The<VotingManager>();
  if (house_->isSubmitted) return GameText("showcaseSameHouse_tooltip");
  // A shared house waits on the guild event's one entry, another house on an entry from the same
  // city.
  bool isWaiting = house_->isSharedHouse ? votes.submittedGuildEventHouseData.has_value()
                                         : votes.submittedHouseData.contains(Place::CityID());
  if (!isWaiting) return "";
  return GameText("showcaseSameCity_tooltip");
}

void ListHouseShowcase::OnAppraiseButtonClicked() {
  PlaySound_Select();
  // Asked again, as things may have changed since Setup. Then come the capital for the lowest
  // wager and the key, which a shared house doesn't need.
  std::string why = WhyNot();
  if (!why.empty()) return Dialogs::ShowDialog(DialogType::Error, why);
  if (Balances::Capital() < Wager(false))
    return Dialogs::ShowDialogAbout(DialogType::SubmissionCapital, Wager(false));
  if (The<VotingManager>().currentKeyCount <= 0 && !house_->isSharedHouse)
    return Dialogs::ShowDialog(DialogType::SubmissionKey);
  if (!HouseScreen::S()->sale->MayList()) return;
  // Captures nothing, so the dialog may call it even when this component is gone.
  auto submit = [] {
    HouseScreen::S()->sale->Close();
    Hud::ShowPopup(kSubmission);
  };
  if (house_->renovated) return submit();
  Dialogs::CreateGenericDialog(GameText("noJobsCompletedShowcaseWarning_header"),
                               GameText("noJobsCompletedShowcaseWarning_detail"), GameText("yes"), submit);
}

}  // namespace casmora
