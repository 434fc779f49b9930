#include "selling/ui/ListHouseShowcase.h"

#include <cmath>

#include "core/Engine.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/storage/Preferences.h"
#include "houseui/GameUIScript.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleTables.h"
#include "selling/OfferManager.h"
#include "showcase/VotingManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"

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

using DialogType = DialogUIScript::DialogType;

constexpr const char* kSubmission = "UI/SubmitHouse";  // where the player frames his pictures
constexpr const char* kLastChoice = "ShowcaseModeLastActive";

JSONObject Rules() {
  return The<TitleTables>().ReadTitleData("VoteData");
}

std::string Text(const char* key, const char* otherwise) {
  return GameTextManager::GetTextStatic(key, otherwise);
}

}  // namespace

void ListHouseShowcase::Setup(const HousePtr& house) {
  house_ = house;
  bool isOpen = The<PlayerProgress>().IsShowcaseFeatureUnlocked() && HudMenus::TemplateExists(kSubmission) &&
                GameUIScript::S()->sale->MayList();
  SetActive(isOpen);
  std::string why = WhyNot();
  SwitchButton->SetInteractable(why.empty());
  ShowcaseTooltipText->SetText(why);
  ToggleShowcaseMode(isOpen && why.empty() && Preferences::GetInt(kLastChoice, 0) > 0);
}

void ListHouseShowcase::Toggle() {
  ManagerUIScript::S()->PlaySound_Select();
  ToggleShowcaseMode(!inShowcaseMode_);
  Preferences::SetInt(kLastChoice, inShowcaseMode_ ? 1 : 0);
}

void ListHouseShowcase::ToggleShowcaseMode(bool set) {
  inShowcaseMode_ = set;
  ShowcaseButton->SetActive(set);
  switchLabel->SetText(set ? Text("prepareListingSwitchToList_button", "Switch to List")
                           : Text("prepareListingSwitchToShowcase_button", "Switch to Showcase"));
  CloutText->SetText(std::to_string(set ? Rules().Get<int>("potentialSubmissionReputationPointsReward") : 0));
  toggled.Raise();
}

int ListHouseShowcase::Wager(bool highest) const {
  const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(The<Place>().CityID()));
  auto shares = Rules().Object("anteSystem").Get<std::vector<float>>(city);
  if (shares.empty()) return 0;
  auto target = static_cast<float>(The<OfferManager>().GetTargetPrice(*house_));
  return static_cast<int>(std::floor((highest ? shares.back() : shares.front()) * target));
}

AppraiseManager::Range ListHouseShowcase::AddWager(AppraiseManager::Range profit) const {
  if (!inShowcaseMode_) return profit;
  return {profit.low + Wager(false),
          profit.high + Wager(true) * Rules().Get<int>("potentialAnteValueMultiplier")};
}

std::string ListHouseShowcase::WhyNot() const {
  const VotingManager& votes = The<VotingManager>();
  if (house_->isSubmitted)
    return Text(
        "showcaseSameHouse_tooltip",
        "You already submitted this house once. Please sell this house and buy a new house to be appraised.");
  bool isWaiting = house_->isSharedHouse ? votes.submittedGuildEventHouseData.has_value()
                                         : votes.submittedHouseData.contains(The<Place>().CityID());
  if (!isWaiting) return "";
  return Text(
      "showcaseSameCity_tooltip",
      "You are currently tallying votes in this city. You can list this house without Showcase, or visit "
      "another city with an available one.");
}

void ListHouseShowcase::OnAppraiseButtonClicked() {
  ManagerUIScript::S()->PlaySound_Select();
  std::string why = WhyNot();
  if (!why.empty()) return DialogManager::S()->ShowDialog(DialogType::Error, why);
  if (The<Balances>().Capital() < Wager(false))
    return DialogManager::S()->ShowDialog(DialogType::SubmissionCapital);
  if (The<VotingManager>().currentKeyCount <= 0 && !house_->isSharedHouse)
    return DialogManager::S()->ShowDialog(DialogType::SubmissionKey);
  if (!GameUIScript::S()->sale->MayList()) return;
  auto submit = [] {
    GameUIScript::S()->sale->Close();
    ManagerUIScript::S()->menus->ShowPopup(kSubmission);
  };
  if (house_->renovated) return submit();
  DialogManager::S()->CreateGenericDialog(
      Text("noJobsCompletedShowcaseWarning_header", "WAIT ARE YOU SURE?"),
      Text("noJobsCompletedShowcaseWarning_detail",
           "You haven't completed any jobs on this house! You most likely will lose money on this house."),
      Text("yes", "YES"), submit);
}

}  // namespace casmora
