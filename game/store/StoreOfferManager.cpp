/*
 * Keeps the store's prices, the offers now on and what the player bought, fed from the title's
 * data and from the player's section of the server's answers. Both loads pass through
 * AddLimitedTimeOffers, which filters and merges offers; changes to that list go on to
 * UpdateLimitedTimeOffers, which marks the store's button, plans reminders and raises changed for
 * the screens. MayInterrupt is the gate for offers that come up by themselves, and a yes from it
 * uses up an hour. The package tables must be loaded before offers are added, or these are
 * rejected as unknown.
 */
#include "store/StoreOfferManager.h"

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Record.h"
#include "hub/ShopTables.h"
#include "liveops/NotificationManager.h"
#include "store/StorePrices.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr const char* kSeen = "seenLimitedTimeOffers";

struct Reminder {
  LimitedTimeOffer::Type type;
  NotificationID id;
  uint64_t lead;  // before the offer's end
};
// An offer gets the rows of its type whose lead still fits. A seasonal one with 30 hours left
// skips the 72 hours, and is announced in 6 and in 26 hours.
constexpr Reminder kReminders[] = {
    {LimitedTimeOffer::Type::Seasonal, NotificationID::SeasonalLTOEndingSoon, 72 * GameConstants::HourMS},
    {LimitedTimeOffer::Type::Seasonal, NotificationID::SeasonalLTOEndingVerySoon, 24 * GameConstants::HourMS},
    {LimitedTimeOffer::Type::Seasonal, NotificationID::SeasonalLTOPreEnd, 4 * GameConstants::HourMS},
    {LimitedTimeOffer::Type::CityUnlock, NotificationID::CityLTOPreEnd, 4 * GameConstants::HourMS},
};

void MarkStore() {
  if (!Hud::StoreUIOpen()) Hud::MarkButton(Hud::Button::Store, true);
}

bool ExistsPackage(const std::string& id) {
  return The<ShopTables>().heartsPackages.contains(id) || The<ShopTables>().bundlePackages.contains(id);
}

uint64_t Now() {
  return GameClock::Now();
}

}  // namespace

struct StoreOfferManager::Running {
  std::vector<std::string> seenLimitedTimeOffers;
  uint64_t quietUntil = 0;
};

StoreOfferManager::StoreOfferManager() : running_(std::make_unique<Running>()) {}
StoreOfferManager::~StoreOfferManager() = default;

void StoreOfferManager::OnCreate() {
  std::string seen = LocalPrefsUtil::GetString(LocalPrefsType::STATE_SEEN_LTO);
  // Unreadable text leaves the list empty, so that offers count as new again.
  auto stored = JSONObject::TryParse(seen);
  if (stored) running_->seenLimitedTimeOffers = stored->Get<std::vector<std::string>>(kSeen);
}

void StoreOfferManager::SetupStoreDataFromTitleData(const JSONObject& storeData) {
  JSONObject prices = storeData.Object("storePrices");
  for (const std::string& item : prices.Names()) {
    // Entries are merged into the map; one that isn't a number leaves the earlier price as it was.
    if (auto price = ParseNumber<int>(prices.Text(item))) storePrices[item] = *price;
  }
  JSONObject info = storeData.Object("storeInfo"), needed = info.Object("stagingTimeOfferSkillPrerequisite");
  stagingTimeOfferWorkersThreshold = info.Get<int>("stagingTimeOfferWorkersThreshold");
  for (const std::string& skill : needed.Names()) skillPrerequisites[skill] = needed.Text(skill);
  AddLimitedTimeOffers(storeData.Objects("limitedTimeOffers"));
}

void StoreOfferManager::SetupStoreData(const JSONObject& store) {
  RecordReader(store).Readable("timeOffers", shopOffers, "ShopOffer");
  std::erase_if(shopOffers, [](const ShopOffer& offer) {
    return offer.type == ShopOffer::Type::purchased || offer.currentOffer.empty();
  });
  // Purchases have to be in before the offers, as UpdateLimitedTimeOffers counts them when it
  // decides whether the button is marked and which reminders are due.
  purchasedTimeOffers = store.Get<std::vector<std::string>>("purchasedLimitedTimeOffers");
  AddLimitedTimeOffers(store.Objects("limitedTimeOffers"));
  JSONObject items = store.Object("purchasedItems");
  for (const std::string& item : items.Names()) purchasedItems[item] = items.Object(item).Get<int>("amount");
  // Raised here too, since AddLimitedTimeOffers returns at once on an empty list, and
  // purchasedItems is filled only after it.
  changed.Raise();
}

void StoreOfferManager::UpdateTimeOffersFromServer() {
  CloudStorageDataManager::CM_UpdateTimeOffers(
      WhileAlive(this,
                 [this](const JSONObject& answer) {
                   // The store comes first: ShowFirstTimeOffers looks the new ids up in
                   // shopOffers.
                   SetupStoreData(answer.Object("store"));
                   SetNewAddedTimeOffers(ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers")));
                 }),
      [](const std::string& error) { log::Error("Failed to update time offers : {}", error); });
}

void StoreOfferManager::SetNewAddedTimeOffers(const NewAddedTimeOffers& offers) {
  newAddedTimeOffers = offers;
  if (!offers.newTimeOfferList.empty()) MarkStore();
  if (The<GamePhase>().starting) ShowFirstTimeOffers();
}

void StoreOfferManager::ShowFirstTimeOffers() {
  if (!Hud::Exists()) return;
  for (const std::string& id : newAddedTimeOffers.firstTimeOffers) {
    auto offer = std::ranges::find(shopOffers, id, &ShopOffer::currentOffer);
    // MayInterrupt is asked last, so that an id without an offer doesn't use up the hour. As its
    // yes silences the ones that follow, one call enqueues a single offer at most.
    if (offer == shopOffers.end() || !MayInterrupt()) continue;
    // Takes the id along, as shopOffers may have been refilled by the time the news comes up.
    HudNews::Enqueue([id] { The<StoreOfferManager>().ShowDeal(id); });
  }
}

// It may have had to wait until it was over, or bought.
void StoreOfferManager::ShowDeal(const std::string& id) const {
  auto offer = std::ranges::find(shopOffers, id, &ShopOffer::currentOffer);
  const bool isShown = offer != shopOffers.end() && IsRunning(*offer) && Hud::Present(*offer);
  if (!isShown) Hud::SetDoingAction(false);
}

// Offers that begin together don't come up one after the other: the store's button tells of the rest.
bool StoreOfferManager::MayInterrupt() {
  // A yes changes the state: given at 10:00, it makes the answer no until 11:00. Ask only when
  // something will really be shown.
  if (Now() < running_->quietUntil || InGameTutorialMainManager::IsPlayerNew()) return false;
  running_->quietUntil = Now() + GameConstants::HourMS;
  return true;
}

// ---- For real money

void StoreOfferManager::AddLimitedTimeOffers(const std::vector<JSONObject>& offers) {
  if (offers.empty()) return;
  for (const JSONObject& item : offers) {
    const auto read = TryReadRecord<LimitedTimeOffer>(item, "LimitedTimeOffer");
    if (!read) continue;
    const LimitedTimeOffer& offer = *read;
    if (!ExistsPackage(offer.packageId) || offer.endTime < Now()) {
      log::Error("[LTO] Failed to add {}: its package {} is unknown, or it ended at {}.", offer.offerId,
                 offer.packageId, offer.endTime);
      continue;
    }
    // The next city's offer takes the place of the last one's.
    auto old = std::ranges::find_if(limitedTimeOffers, [&](const LimitedTimeOffer& one) {
      bool isLastCity =
          offer.offerType == LimitedTimeOffer::Type::CityUnlock && one.offerType == offer.offerType;
      return one.offerId == offer.offerId || isLastCity;
    });
    // Has to be settled before the next line overwrites the old entry. The same id again only
    // renews the data; a city's offer with another id counts as new though it takes an old place.
    const bool isNew = old == limitedTimeOffers.end() || old->offerId != offer.offerId;
    old == limitedTimeOffers.end() ? limitedTimeOffers.push_back(offer) : void(*old = offer);
    if (isNew && !IsSeen(offer.offerId) && MayInterrupt())
      Raise(Events::NewLimitedTimeOfferAdded, {.param1 = offer.offerId});
  }
  UpdateLimitedTimeOffers();
}

// Call it after a change to limitedTimeOffers. The button is marked for an offer that is neither
// seen nor bought yet.
void StoreOfferManager::UpdateLimitedTimeOffers() {
  bool isAnyNew = std::ranges::any_of(limitedTimeOffers, [this](const LimitedTimeOffer& offer) {
    return !IsSeen(offer.offerId) && std::ranges::count(purchasedTimeOffers, offer.offerId) == 0;
  });
  if (isAnyNew) MarkStore();
  ScheduleReminders();
  changed.Raise();
}

void StoreOfferManager::CheckLimitedTimeOfferExpiry() {
  // An offer still runs in the very millisecond of its end, as in IsRunning.
  auto isOver = [](const LimitedTimeOffer& offer) { return offer.endTime < Now(); };
  if (std::erase_if(limitedTimeOffers, isOver) > 0) UpdateLimitedTimeOffers();
}

void StoreOfferManager::AddPurchasedLimitedTimeOffer(const std::string& offerId) {
  if (offerId.empty()) return;
  // Added before the count below, which has to include this purchase. With a limit of 2 the first
  // one leaves 1 and the offer stays; the second leaves 0 and removes it.
  purchasedTimeOffers.push_back(offerId);
  std::erase_if(limitedTimeOffers, [&](const LimitedTimeOffer& offer) {
    return offer.offerId == offerId && GetLimitedTimeOfferPurchasesLeft(offer) < 1;
  });
  UpdateLimitedTimeOffers();
}

int StoreOfferManager::GetLimitedTimeOfferPurchasesLeft(const LimitedTimeOffer& offer) const {
  return offer.purchaseLimit - static_cast<int>(std::ranges::count(purchasedTimeOffers, offer.offerId));
}

bool StoreOfferManager::IsRunning(const LimitedTimeOffer& offer) const {
  return Now() <= offer.endTime && GetLimitedTimeOfferPurchasesLeft(offer) > 0;
}

// Points into limitedTimeOffers, so it holds only until that list changes. Use it at once and
// don't keep it.
const LimitedTimeOffer* StoreOfferManager::ExpiringLimitedTimeOffer() const {
  const LimitedTimeOffer* next = nullptr;
  for (const LimitedTimeOffer& offer : limitedTimeOffers) {
    if (IsRunning(offer) && (!next || offer.endTime < next->endTime)) next = &offer;
  }
  return next;
}

bool StoreOfferManager::IsRunning(const ShopOffer& offer) {
  return offer.isPersistent || Now() <= offer.expireTime;
}

bool StoreOfferManager::IsSeen(const std::string& offerId) const {
  return std::ranges::count(running_->seenLimitedTimeOffers, offerId) > 0;
}

void StoreOfferManager::AddSeenLimitedTimeOffer(const std::string& offerId) {
  // Keeps the list free of duplicates, and spares a write when nothing is new.
  if (IsSeen(offerId)) return;
  running_->seenLimitedTimeOffers.push_back(offerId);
  JSONObject stored = {{kSeen, running_->seenLimitedTimeOffers}};
  LocalPrefsUtil::SetString(LocalPrefsType::STATE_SEEN_LTO, stored.ToText());
}

void StoreOfferManager::ScheduleReminders() const {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  for (const LimitedTimeOffer& offer : limitedTimeOffers) {
    if (GetLimitedTimeOfferPurchasesLeft(offer) < 1) continue;
    std::string package = ToLower(offer.packageId),
                name = GameTexts::GetTextStatic(package, Replace(package, "_", " "));
    for (const Reminder& reminder : kReminders) {
      // Adds the lead instead of subtracting it: times are unsigned, and a difference below zero
      // would wrap to a huge delay.
      if (reminder.type != offer.offerType || offer.endTime < Now() + reminder.lead) continue;
      notifications->ScheduleLocalNotification(
          reminder.id, offer.endTime - Now() - reminder.lead, {name},
          {{"OfferId", offer.offerId}, {"OfferType", std::string(EnumName(offer.offerType))}});
    }
  }
}

const std::map<std::string, int>& StorePrices() {
  return The<StoreOfferManager>().storePrices;
}

}  // namespace casmora
