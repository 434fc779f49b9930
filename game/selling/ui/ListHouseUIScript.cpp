/*
 * Shows what a house may bring and starts its listing. Setup works out the profit without a wager,
 * and ShowChoice puts it on screen together with whatever the showcase adds. Refresh follows the
 * state of the sale, both at the start and after a listing has failed. A tap on the button leads
 * to List, by way of a question if nothing was renovated.
 */
#include "selling/ui/ListHouseUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "engine/assets/Assets.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "liveops/Analytics.h"
#include "renovation/RenovationChecklist.h"
#include "selling/AppraiseManager.h"
#include "selling/OfferManager.h"
#include "selling/ui/OfferPanelUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(ListHouseUIScript) {
  Field("housePriceText", &ListHouseUIScript::housePriceText);
  Field("profitMessage", &ListHouseUIScript::profitMessage);
  Field("CapitalLowText", &ListHouseUIScript::CapitalLowText);
  Field("CapitalHighText", &ListHouseUIScript::CapitalHighText);
  Field("unfinishedWork", &ListHouseUIScript::unfinishedWork);
  Field("boostPlace", &ListHouseUIScript::boostPlace);
  Field("ListDisabledTooltipText", &ListHouseUIScript::ListDisabledTooltipText);
  Field("adviser", &ListHouseUIScript::adviser);
  Field("face", &ListHouseUIScript::face);
  Field("Stars", &ListHouseUIScript::Stars);
  Field("LoadingIcon", &ListHouseUIScript::LoadingIcon);
  Field("ListButton", &ListHouseUIScript::ListButton);
  Field("showcase", &ListHouseUIScript::showcase);
  Action("OnListButtonTapped", &ListHouseUIScript::OnListButtonTapped);
}

namespace {

// What the host thinks of it, by the house's stars.
struct Advice {
  const char *text, *pose, *mood;
};
constexpr Advice kAdvice[] = {{"zeroStarProfit", "serious", "nervous"},
                              {"oneStarProfit", "serious", "determined"},
                              {"twoStarProfit", "happy", "happy"},
                              {"threeStarProfit", "happy", "excited"}};

SpritePtr HostLooking(const std::string& mood) {
  return Assets::FindSprite("UI/Sprites/Tutorial/Expressions/Corvane/Default/" + mood);
}

}  // namespace

void ListHouseUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  if (!GameRuns()) return;
  // A failed listing can be reported while the menu is closing, and then nothing is refreshed.
  auto refresh = [this] {
    if (!IsLeaving()) Refresh();
  };
  The<HouseManager>().listingFailed.Add(refresh, this);
  // Has to be connected before Setup, whose call to the showcase raises this event and so fills in
  // the profit for the first time.
  showcase->toggled.Add([this] { ShowChoice(); }, this);
}

void ListHouseUIScript::Setup(const HouseToList& content) {
  house_ = content.house;
  Analytics::SendNamedEvent("Core_Gameplay/previewListing", {{"houseUniqueId", house_->houseUniqueId}});
  housePriceText->SetText(FormatNumber(The<OfferManager>().GetTargetPrice(*house_), "#,###"));
  PriceRange range = The<AppraiseManager>().AppraiseListingMinMax(*house_);
  // Less what was invested, so it can be negative: a range of 90,000 to 120,000 on an investment
  // of 100,000 gives -10,000 in red and 20,000 in green.
  profit_ = {range.low - house_->investment, range.high - house_->investment};
  ShowPenalty(*unfinishedWork, *house_);
  // Needs profit_ to be set already, because it raises toggled and ShowChoice reads it at once.
  showcase->Setup(house_);
  ShowStars(Checklist().Stars());
  Refresh();
  BoostActiveAnimationUIScript::ShowAt(*boostPlace, "offerPowerUps");
}

void ListHouseUIScript::ShowChoice() {
  PriceRange profit = showcase->AddWager(profit_);
  ShowProfit(*CapitalLowText, profit.low);
  ShowProfit(*CapitalHighText, profit.high);
  // In showcase mode the showcase's own button stands in for this one.
  ListButton->SetActive(!showcase->IsOn());
}

void ListHouseUIScript::ShowProfit(CMTextUIHelper& label, int profit) {
  label.SetTextAndColor(FormatNumber(profit, "N0"), profit >= 0 ? CMTextUIHelper::ColorType::GreenText
                                                                : CMTextUIHelper::ColorType::RedText);
}

void ListHouseUIScript::ShowStars(int stars) {
  // More stars than there are entries get the last advice.
  const Advice& advice = kAdvice[std::min<size_t>(static_cast<size_t>(stars), std::size(kAdvice) - 1)];
  profitMessage->SetText(GameText(advice.text));
  adviser->SetSprite(HostLooking(advice.pose));
  // Compares the texts, not the pointers. With two stars both are "happy", so the pose needs no
  // other face over it.
  face->SetActive(advice.pose != std::string_view(advice.mood));
  if (face->Owner()->IsActiveSelf()) face->SetSprite(HostLooking(advice.mood));
  // Counted from Star0: two stars fill Star0 and Star1.
  for (int i = 0; i < 3; ++i) Stars->Child(fmt::format("Star{}/Full", i))->SetActive(i < stars);
}

void ListHouseUIScript::Refresh() {
  bool mayList = HouseScreen::S()->sale->MayList();
  ListButton->SetInteractable(mayList);
  // While the house is being sold the button is disabled too, but then the loading icon tells why
  // and the tooltip stays away.
  ListDisabledTooltipText->SetActive(!mayList && !house_->isSelling);
  LoadingIcon->SetActive(house_->isSelling);
}

void ListHouseUIScript::OnListButtonTapped() {
  PlaySound_Select();
  if (house_->renovated) return List();
  Dialogs::CreateGenericDialog(GameText("noJobsCompletedListWarning_header"),
                               GameText("noJobsCompletedListWarning_detail"), GameText("yes"),
                               WhileAlive(this, [this] { List(); }));
}

void ListHouseUIScript::List() {
  // The sale may have changed while the question was open. If it no longer allows listing, the
  // button is brought up to date instead.
  if (!HouseScreen::S()->sale->MayList()) return Refresh();
  HouseScreen::S()->sale->ListHouse();
}

}  // namespace casmora
