/*
 * The panel shown while visiting a house: what it is, what it costs, and the buttons to buy it,
 * pick its money tree or leave. Visit fixes the house and price, and ShowState redraws everything
 * from them and the hub's current state, so it can be called again whenever something has changed.
 * Buying goes through the house manager, whose purchaseEnded event brings the outcome back to
 * OnPurchaseEnded. Between the tap and that event, the buy and back buttons are locked.
 */
#include "world/HouseVisitScript.h"

#include "core/GlobalEventSystem.h"
#include "data/HouseData.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "progression/AchievementManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/UIParticleManager.h"
#include "world/OpenHouseUIScript.h"
#include "world/QuillonTreeCollectScript.h"

namespace casmora {

DESCRIBE(HouseVisitScript) {
  Field("houseIcon", &HouseVisitScript::houseIcon);
  Field("typeText", &HouseVisitScript::typeText);
  Field("detailText", &HouseVisitScript::detailText);
  Field("priceText", &HouseVisitScript::priceText);
  Field("buyButton", &HouseVisitScript::buyButton);
  Field("backButton", &HouseVisitScript::backButton);
  Field("treeButton", &HouseVisitScript::treeButton);
  Action("OnBuyTapped", &HouseVisitScript::OnBuyTapped);
  Action("OnTreeTapped", &HouseVisitScript::OnTreeTapped);
  Action("OnBackTapped", &HouseVisitScript::OnBackTapped);
}

namespace {

using ColorType = CMTextUIHelper::ColorType;

// There must be a hub: apart from OnCreate, nothing here asks first.
ManagerScript& Hub() {
  return *ManagerScript::S();
}

std::string WorkToDo(const HouseDataInstance& house) {
  // Damage and wishes count alike: one problem area and one improvement make 2 jobs.
  size_t jobs = house.problemAreas.size() + house.needsImprovements.size();
  if (jobs == 0) return GameTextManager::GetTextStatic("houseVisit_ready", "Ready to move in");
  if (jobs == 1) return GameTextManager::GetTextStatic("houseVisit_oneJob", "1 job to do");
  return GameTextManager::GetTextStatic("houseVisit_jobs", "{0} jobs to do",
                                        GameTextManager::GameTextType::game, jobs);
}

}  // namespace

void HouseVisitScript::OnCreate() {
  MenuUIScript::OnCreate();
  AddBackButton([this] { OnBackTapped(); }, true);
  // Without a hub there is no market to listen to.
  if (!ManagerScript::S()) return;  // drawn by itself
  Hub().houseManager->purchaseEnded.Add(
      [this](const HouseManager::Purchase& purchase) { OnPurchaseEnded(purchase); }, this);
}

void HouseVisitScript::Visit(const HousePtr& house) {
  house_ = house;
  // His own house shows what he paid; any other shows the price worked out from its seed, as Buy
  // does again when he taps.
  price_ = Hub().houseManager->owned
               ? house->originalPrice
               : Hub().houseManager->GetPrice(Hub().place->NeighborhoodID(), Hub().place->HouseID());
  ShowHide(true);
  ShowState();
}

void HouseVisitScript::ShowState() {
  const ManagerScript& hub = Hub();
  bool isOwn = hub.houseManager->owned;
  HousePtr own = Hub().CurrentCityHouse();
  // The city's entry may be an empty slot, which doesn't stand in the way of buying.
  bool ownsAnother = !isOwn && own && !own->IsEmptySlot();
  bool isAffordable = Hub().balances->Capital() >= price_;

  typeText->SetText(GameTextManager::GetTextStatic(ToLower(house_->style), house_->style));
  ShowIcon(*houseIcon, HouseIcon(house_->style));
  // The first reason that applies is shown: a player who owns another house here reads that, even
  // if he also lacks the capital.
  if (isOwn) {
    detailText->SetText(GameTextManager::GetTextStatic("houseVisit_own", "This house is yours"));
  } else if (ownsAnother) {
    detailText->SetText(
        GameTextManager::GetTextStatic("houseVisit_another", "You already own a house in this city"));
  } else if (!isAffordable) {
    detailText->SetText(GameTextManager::GetTextStatic("houseVisit_noCapital", "You need more capital"));
  } else {
    detailText->SetText(WorkToDo(*house_));
  }
  priceText->SetTextAndColor(FormatNumber(price_, "N0"),
                             isOwn || isAffordable ? ColorType::StandardText : ColorType::RedText);
  buyButton->SetActive(!isOwn);
  buyButton->SetInteractable(!ownsAnother && isAffordable);
  // Unlocks what OnBuyTapped has locked, whether the purchase succeeded or not.
  backButton->SetInteractable(true);
  treeButton->SetActive(!isOwn && MoneyTree::IsReady());
}

void HouseVisitScript::OnBuyTapped() {
  // False means that no request went out and no event will follow, so the panel is redrawn here.
  if (!Hub().houseManager->Buy(Hub().place->HouseID())) return ShowState();
  buyButton->SetInteractable(false);
  backButton->SetInteractable(false);
}

void HouseVisitScript::OnTreeTapped() {
  if (!MoneyTree::Collect()) return;
  treeButton->SetActive(false);
  treePicked.Raise();
  Balances::Fly(Currency::Capital, treeButton->GetTransform()->Position().XY());
  AudioManager::Play(AudioManager::UISoundType::FANFARE_SELL_HOUSE);
}

void HouseVisitScript::OnBackTapped() {
  // The handler is also registered as the screen's back action, so it has to check for itself that
  // no purchase is under way.
  if (!backButton->IsInteractable()) return;
  ShowHide(false);
  left.Raise();
}

void HouseVisitScript::OnPurchaseEnded(const HouseManager::Purchase& purchase) {
  // The answer may come when the panel is hidden or has never shown a house; then there is nothing
  // to redraw or celebrate.
  if (!house_ || !IsActiveAndEnabled()) return;
  // Before the check for success, so that a refused purchase unlocks the buttons, too.
  ShowState();
  if (!purchase.success) return;
  houseChanged.Raise();
  if (auto* hud = ManagerUIScript::S()) {
    hud->ShowFanfare(HouseIcon(house_->style),
                     GameTextManager::GetTextStatic("houseBought_body", "The keys are yours!"),
                     GameTextManager::GetTextStatic("houseBought_header", "House Bought!"), false,
                     AudioManager::UISoundType::FANFARE_BUY_HOUSE);
  }
  if (purchase.gotAchievements) {
    for (const char* achievement : {"ARCH0", "ARCH1"})
      Hub().achievementManager->CheckAchievements(achievement);
  }
  Raise(Events::HouseBought);
}

}  // namespace casmora
