/*
 * Sends orders paid in hearts to the server, takes balances and counts from its answer, and then
 * celebrates and reports. BuyWithHearts chooses the order by the item's id and wraps the caller's
 * callback, so that a success is reported before the caller hears of it; BuySkill does its own
 * reporting. Nothing is deducted ahead of the answer. Whether the player got something is read
 * from the answer: a count that rose, or a reward that isn't empty.
 */
#include "store/StorePurchases.h"

#include <map>

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/PlayerFacts.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "progression/Rewards.h"
#include "renovation/ProfileManager.h"
#include "squads/Squad.h"
#include "store/ShopOffers.h"
#include "store/StoreOfferManager.h"
#include "ui/hud/CrateContent.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr int kCrateShelf = 6;

void Congratulate(const SpritePtr& icon) {
  Hud::ShowFanfare(icon, GameText("purchaseSuccessful"), GameText("congratulationsExclamation"));
}

// Some of it goes to the player's squad, or could.
void CongratulateOnElbowGrease(const SpritePtr& icon) {
  if (!Hud::Exists(HudMenu::Guild)) return Congratulate(icon);
  const bool isShared = PlayerSquad().isInGuild;
  Hud::ShowFanfare(
      icon, isShared ? GameText("guildElbowGreaseShare_body") : GameText("guildElbowGreaseNoGuild_body"),
      isShared ? GameText("guildElbowGreaseShare_header") : GameText("congratulationsExclamation"), false,
      UISoundType::FANFARE_GENERIC_01, {}, !isShared);
}

void TakeStore(const JSONObject& answer) {
  StoreOfferManager& store = The<StoreOfferManager>();
  // The store's section goes first, because SetNewAddedTimeOffers may look its ids up in the
  // offers that this brings. An answer may lack either.
  if (answer.Has("store")) store.SetupStoreData(answer.Object("store"));
  if (answer.Has("newAddedTimeOffers"))
    store.SetNewAddedTimeOffers(ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers")));
}

// The server answers with all as it was when the player can't have it.
CM_ErrorCallback Failed(const Bought& done) {
  return [done](const std::string&) { done(false); };
}

void HireContractor(const StoreItem& item, const Bought& done) {
  auto take = [item, done](const JSONObject& answer) {
    HouseData& houses = PlayerHouses();
    // Read before SetNumberOfWorkers overwrites it: 3 then 4 is a hire, 3 then 3 a refusal. Either
    // way the server's numbers are taken over.
    const int before = houses.NumberOfWorkers(), now = answer.Get<int>("workerNum");
    houses.SetNumberOfWorkers(now);
    Balances::Set(Currency::Hearts, answer.Get<int64_t>("heartsBalance"));
    TakeStore(answer);
    The<ProfileManager>().SetLevel();
    Hud::UpdateDisplayWorkers();
    if (now > before) Congratulate(item.icon);
    // Last, as ReportPurchase, which runs inside it, counts on the new number of workers.
    done(now > before);
  };
  CloudStorageDataManager::CM_BuyWorker(take, Failed(done));
}

void BuyElbowGrease(const StoreItem& item, const Bought& done) {
  auto take = [item, done](const JSONObject& answer) {
    const int64_t before = Balances::Sweat(), now = answer.Get<int64_t>("sweat");
    Balances::Set(Currency::Sweat, now);
    if (now > before) CongratulateOnElbowGrease(item.icon);
    done(now > before);
  };
  // Only the name of the share is sent, not the amount on the card; what the player got is read
  // from the new balance.
  const std::string amount = ToLower(item.id.substr(item.id.find('_') + 1));  // "tenth"
  CloudStorageDataManager::CM_PurchaseSoftCurrency(amount, take, Failed(done));
}

void BuyTickets(const StoreItem& item, const Bought& done) {
  auto take = [item, done](const JSONObject& answer) {
    const int64_t before = Balances::Tickets(), now = answer.Get<int64_t>("tickets");
    Balances::Set(Currency::Tickets, now);
    Balances::Set(Currency::Hearts, answer.Get<int64_t>("heartsBalance"));
    if (now > before) Congratulate(item.icon);
    done(now > before);
  };
  // Reads the number as the store's Tickets does, 0 when there is none, so that the pack ordered
  // is the pack shown.
  const int index = ParseNumber<int>(item.id.substr(item.id.find('_') + 1)).value_or(0);
  CloudStorageDataManager::CM_BuyMiniGameTickets(index, take, Failed(done));
}

// ---- What comes with a reward

using Grant = std::function<void(const JSONObject& reward)>;

// Orders something whose answer holds a reward. grant runs only when there is one; balances and
// store are taken over in both cases.
void BuyItem(const std::string& id, const Grant& grant, const Bought& done) {
  auto take = [grant, done](const JSONObject& answer) {
    const JSONObject reward = answer.Object("returnReward");
    Balances::Take(answer.Object("virtualCurrency"));
    TakeStore(answer);
    // The caller hears first, so that its screen can give way before grant brings up the reward.
    done(reward.Count() > 0);
    if (reward.Count() > 0) grant(reward);
  };
  CloudStorageDataManager::CM_BuyItemWithHearts(id, take, Failed(done));
}

// It opens when the store has made room for it, and the player returns to the next one.
void BuyCrate(const StoreItem& item, const Bought& done) {
  auto open = [item](const JSONObject& reward) {
    PlayerFacts& player = ThisPlayer();
    const bool isSwatch = reward.Text("rewardType") == GameConstants::COLOR;
    // The same choice as on the crate's card, so that the number of swatches left goes down for
    // the right crate. Other rewards leave it alone.
    int& left =
        item.id == GameConstants::LOOTBOX_ALL ? player.remainingMysterySwatches : player.remainingSwatches;
    if (isSwatch) --left;
    // Without a popup for the crate, the reward is collected on the spot and a fanfare stands in
    // for the opening.
    if (Hud::TemplateExists(kPopupFor<CrateContent>)) {
      Hud::Store()->MakeRoom();
      CollectReward(reward, {}, [] { Hud::ToggleStore(kCrateShelf); });
    } else {
      CollectReward(reward);
      Congratulate(item.icon);
    }
  };
  BuyItem(item.id, open, done);
}

// ---- What the makers hear

void ReportItem(const char* event, const std::string& kind, const std::string& id, int64_t hearts) {
  Analytics::LogProductAnalyticsEvent(event, kind, id);
  Analytics::LogHeartsSpent(hearts, "purchase", id);
  Analytics::LogDesignEvent(fmt::format("itemPurchase:{}:{}", kind, id), hearts);
}

// Runs after the purchase has been taken over. Ids that match none of the cases are reported as
// crates, which suits BuyWithHearts, as it sorts them alike.
void ReportPurchase(const std::string& id, int64_t hearts) {
  static const std::map<std::string_view, std::string> kPercent = {
      {"Sweat_Tenth", "10"}, {"Sweat_Half", "50"}, {"Sweat_Full", "100"}};
  const std::string city = Replace(Place::CityName(), ",", "");
  if (id == kWorkerItem) {
    // The new one is in the count already: going from 3 to 4 reports 3.
    const int hired = PlayerHouses().NumberOfWorkers() - 1;
    Analytics::LogProductAnalyticsEvent("CM_PurchaseContractors", "contractors", std::to_string(hired));
    Analytics::LogHeartsSpent(hearts, "purchase", id);
    Analytics::LogDesignEvent("itemPurchase:worker:" + city, hearts);
  } else if (auto percent = kPercent.find(id); percent != kPercent.end()) {
    Analytics::LogHeartsSpent(hearts, "purchase", id);
    Analytics::LogDesignEvent(fmt::format("itemPurchase:sweat{}:{}", percent->second, city), hearts);
    Analytics::LogProductAnalyticsEvent("CM_PurchaseElbowGrease", "percent", percent->second);
  } else if (id.starts_with("Tickets_")) {
    ReportItem("CM_BuyMiniGameTicket", "miniGameTicket", id, hearts);
  } else {
    ReportItem("CM_BuyLootbox", "lootbox", id, hearts);
  }
}

}  // namespace

void BuyWithHearts(const StoreItem& item, const Bought& answered) {
  const Bought done = [item, answered](bool isBought) {
    if (isBought) ReportPurchase(item.id, item.hearts.value_or(0));
    answered(isBought);
  };
  if (item.id == kWorkerItem) return HireContractor(item, done);
  if (item.id.starts_with("Sweat_")) return BuyElbowGrease(item, done);
  if (item.id.starts_with("Tickets_")) return BuyTickets(item, done);
  // Whatever is left is ordered as a crate, so packages for real money don't belong here.
  BuyCrate(item, done);
}

void BuySkill(const ShopOffer& offer, const Bought& done) {
  SpritePtr icon = Pictures::GetTechTreeIcons(offer.currentOffer);
  if (!icon) icon = GetStoreCardImage(offer);
  // Taken before the order, as is the icon, so that the report names the price at the time of the
  // tap even if the answer changes the offers.
  const int64_t hearts = GetPrice(offer).value_or(OfferPrice()).hearts;
  auto take = [icon, hearts, id = offer.currentOffer](const JSONObject& reward) {
    ReportItem("CM_BuyStaging", "staging", id, hearts);
    CollectReward(reward);
    Congratulate(icon);
  };
  BuyItem(offer.currentOffer, take, done);
}

}  // namespace casmora
