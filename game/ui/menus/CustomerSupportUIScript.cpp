/*
 * Leads the player through a message from support and then through its presents. ShowHide(true)
 * opens the message, and the collect button asks the server, books the balances and closes that
 * panel. From there ShowNextGift takes one reward after the other out of the profile, each time
 * the second panel is closed, until the list is empty.
 */
#include "ui/menus/CustomerSupportUIScript.h"

#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "data/Profile.h"
#include "engine/base/Numbers.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "progression/RewardManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(CustomerSupportUIScript) {
  Field("primaryPanel", &CustomerSupportUIScript::primaryPanel);
  Field("secondaryPanel", &CustomerSupportUIScript::secondaryPanel);
  Field("titleText", &CustomerSupportUIScript::titleText);
  Field("descriptionText", &CustomerSupportUIScript::descriptionText);
  Field("giftTitleText", &CustomerSupportUIScript::giftTitleText);
  Field("giftAmountText", &CustomerSupportUIScript::giftAmountText);
  Field("collectButton", &CustomerSupportUIScript::collectButton);
  Field("presentImage", &CustomerSupportUIScript::presentImage);
  Field("giftImage", &CustomerSupportUIScript::giftImage);
  Field("shine", &CustomerSupportUIScript::shine);
  Action("ShowHide", &CustomerSupportUIScript::ShowHide);
  Action("CollectCustomerSupportGift", &CustomerSupportUIScript::CollectCustomerSupportGift);
}

namespace {

CustomerSupportGift& Gift() {
  return PlayerProfile().customerSupportGift;
}

}  // namespace

void CustomerSupportUIScript::OnStart() {
  // Both panels are left by their own buttons, since closing them is what moves the sequence on.
  primaryPanel->BlockBackButton();
  secondaryPanel->BlockBackButton();
}

void CustomerSupportUIScript::ShowHide(bool show) {
  // Hiding means the second panel. The first one is closed by CollectCustomerSupportGift.
  if (!show) return secondaryPanel->ShowHide(false, [this] { ShowNextGift(); });
  SetActive(true);
  descriptionText->SetText(CMTextUIHelper::PlainText(Gift().message));
  // Without rewards the same panel serves as a plain letter: other title, picture and button text,
  // and no shine.
  const bool hasPresents = !Gift().rewards.empty();
  titleText->SetText(GameText(hasPresents ? "supportGift_header" : "supportGift_letter_header"));
  presentImage->SetSprite(
      Assets::FindSprite(hasPresents ? "UI/Sprites/HUD/gift" : "UI/Sprites/Things/letter"));
  shine->SetActive(hasPresents);
  collectButton->GetInChildren<CMTextUIHelper>()->SetText(GameText(hasPresents ? "collect" : "gotItButton"));
  PlayUISound(UISoundType::FANFARE_GENERIC_02);
  primaryPanel->ShowHide(true);
  Hud::PutCurrencyToFront(true, true);
}

void CustomerSupportUIScript::CollectCustomerSupportGift() {
  // Locked until the server answers, so that a second tap can't collect again.
  collectButton->SetInteractable(false);
  CloudStorageDataManager::CM_CollectCustomerSupportGift(WhileAlive(this, [this](const JSONObject& answer) {
    collectButton->SetInteractable(true);
    // All balances are booked here at once; the panels that follow only show what was in the
    // parcel. The position of the button goes along with the new balances.
    Balances::Take(answer.Object("userVirtualCurrency"), collectButton->GetTransform()->Position().XY());
    primaryPanel->ShowHide(false, [this] { ShowNextGift(); });
  }));
}

void CustomerSupportUIScript::ShowNextGift() {
  auto& rewards = Gift().rewards;
  // The end of the chain, reached at once for a letter without presents. The whole component goes
  // off and the currencies leave the front.
  if (rewards.empty()) {
    SetActive(false);
    return Hud::PutCurrencyToFront(false, false);
  }
  Hud::SetDoingAction(true);
  // The panel must be filled before the erase, because it gets a reference to the entry that is
  // then removed.
  SetupGiftPanel(rewards.front());
  rewards.erase(rewards.begin());
  PlayUISound(UISoundType::FANFARE_GENERIC_02);
  secondaryPanel->ShowHide(true);
}

void CustomerSupportUIScript::SetupGiftPanel(const CustomerSupportGiftReward& reward) {
  // A type without a text of its own is shown by its raw name.
  giftTitleText->SetText(GameTexts::GetTextStatic(reward.type, reward.type));
  giftAmountText->SetText("+" + FormatNumber(reward.amount, "N0"));
  // This type has its own store icon; the others ask RewardManager, and a gift box stands in when
  // no icon is found.
  SpritePtr icon = reward.type == "elbowGrease" ? Assets::FindSprite("UI/Sprites/Store Icons/icon_tears02")
                                                : RewardManager::GetRewardIcon(reward.type);
  giftImage->SetSprite(icon ? icon : Assets::FindSprite("UI/Sprites/HUD/gift"));
}

}  // namespace casmora
