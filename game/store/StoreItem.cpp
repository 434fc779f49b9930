/*
 * Turns an item's id, or an offer for a limited time, into the StoreItem that describes it: texts,
 * picture, price and whether this player can have it now. FindStoreItem picks a builder by the id.
 * Each builder starts from an item that is priced "~" and not for sale, so one that lacks its data
 * can return early and still be shown. Balances, stock and prices are read afresh on each call, so
 * a result is a snapshot that ages.
 */
#include "store/StoreItem.h"

#include <cmath>

#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/ShopTables.h"
#include "hub/TitleTables.h"
#include "minigames/MiniGamesManager.h"
#include "store/LimitedTimeOffers.h"
#include "store/ShopOffers.h"
#include "store/StoreOfferManager.h"

namespace casmora {
namespace {

SpritePtr StoreIcon(const std::string& name) {
  return Assets::FindSprite("UI/Sprites/Store Icons/" + name);
}

void SetHearts(StoreItem& item, int64_t hearts) {
  item.hearts = hearts;
  item.price = FormatNumber(hearts, "N0");
}

// The id is used as it stands for the hearts table, but in lower case for texts and prices:
// "Bottle_of_Hearts" is priced as "bottle_of_hearts". Without an entry in the price table the item
// stays at "~" and can't be bought.
StoreItem Package(const std::string& id) {
  const ShopTables& tables = The<ShopTables>();
  const std::string product = ToLower(id);
  StoreItem item{
      .id = id, .name = GameTexts::GetTextStatic(product, Replace(id, "_", " ")), .icon = PackageIcon(id)};
  if (auto hearts = tables.heartsPackages.find(id); hearts != tables.heartsPackages.end())
    item.amount = FormatNumber(hearts->second, "N0");
  item.isForMoney = true;
  if (auto price = tables.productPriceTable.find(product); price != tables.productPriceTable.end()) {
    item.price = price->second;
    item.isForSale = true;
  }
  return item;
}

// ---- Elbow grease

struct Part {
  std::string_view id;
  const char* icon;
  double share;  // of the storage; the last one fills it
};
constexpr Part kParts[] = {
    {"Sweat_Tenth", "sweat_tenth", 0.1}, {"Sweat_Half", "sweat_half", 0.5}, {"Sweat_Full", "sweat_full", 1}};

// Expects an id from kParts. Tenth and half are shares of the whole storage, while the full one is
// only the room that is left. With storageMax 1000 and a balance of 600 the room is 400: a tenth
// gives 100, the half would give 500 and isn't for sale, and the full one gives 400.
StoreItem ElbowGrease(const std::string& id) {
  constexpr double kHeartsForAnHour = 1.225;
  const Part& part = *std::ranges::find(kParts, id, &Part::id);
  const ProgressionRow& row = PlayerProgress::CurrentProgressionRow();
  const int64_t room = std::max<int64_t>(0, row.storageMax - Balances::Sweat());
  // With no room left the full one shows the whole storage instead of +0; it isn't for sale then,
  // so this amount is never priced.
  const double bought = part.share * static_cast<double>(part.share < 1 || room == 0 ? row.storageMax : room);
  const int64_t amount = std::llround(bought);
  StoreItem item{.id = id, .name = GameText("elbowGreaseShare_label", std::lround(part.share * 100))};
  item.icon = StoreIcon(part.icon);
  item.isForSale = part.share < 1 ? amount < room : room > 0;
  item.amount = "+" + FormatNumber(amount, "N0");
  item.price = GameText("filled");
  // Rounded up to whole hearts: 100 at a cap of 100 comes to 1.225, thus 2 hearts.
  if (item.isForSale) SetHearts(item, static_cast<int64_t>(std::ceil(bought / row.cap * kHeartsForAnHour)));
  return item;
}

// ---- What comes once, or by the piece

StoreItem Contractor() {
  const std::optional<int> price = PlayerProgress::GetNextWorkerPrice();
  // Counts the one about to be hired: with workerValueChange at 8 the seventh still gets the first
  // pair of texts, the eighth the second.
  const bool doubles = PlayerHouses().NumberOfWorkers() + 1 < The<TitleTables>().workerValueChange;
  StoreItem item{.id = kWorkerItem, .name = GameText("contractorTitle")};
  item.amount = doubles ? GameText("contractorBonus") : GameText("contractorBonus8Plus_detail");
  item.description = doubles ? GameText("contractorDescription") : GameText("contractor8Plus_description");
  item.confirmation = GameText("contractor_confirmation_body1");
  item.icon = StoreIcon("icon_workers_2_360");
  item.isForSale = price.has_value();
  price ? SetHearts(item, *price) : void(item.price = GameText("maxText"));
  return item;
}

StoreItem Crate(const std::string& id) {
  const bool isMystery = id == GameConstants::LOOTBOX_ALL;
  const int left = isMystery ? ThisPlayer().remainingMysterySwatches : ThisPlayer().remainingSwatches;
  const auto& prices = The<StoreOfferManager>().storePrices;
  StoreItem item{.id = id};
  item.name = isMystery ? GameText("mystery_crate_header") : GameText("swatch_crate_header");
  item.description =
      isMystery ? GameText("mystery_crate_confirmation_body1") : GameText("swatch_crate_confirmation_body1");
  item.remaining = GameText("swatches_left_label", left);
  item.icon = Pictures::GetLargeImages(id);
  auto price = prices.find(id);
  if (price == prices.end()) return item;
  SetHearts(item, price->second);
  item.isForSale = left > 0;
  return item;
}

StoreItem Tickets(const std::string& id) {
  constexpr const char* kIcons[] = {"icon_ticket_1", "icon_ticket_5", "icon_ticket_10"};
  // The number after the underscore is the pack's place in the list; text that isn't a number
  // counts as 0. A place past the end yields a card with texts only, which can't be bought.
  const size_t index = ParseNumber<size_t>(id.substr(id.find('_') + 1)).value_or(0);
  const auto packs = The<MiniGamesManager>().GetMiniGameTicketsData(PlayerProgress::HouseLvlClamped());
  StoreItem item{.id = id, .name = GameText("quickFixTickets_label")};
  item.description = GameText("quickFixTickets_description");
  if (index >= packs.size()) return item;
  const MiniGameTicketData& pack = packs[index];
  item.amount =
      pack.bonus > 0 ? fmt::format("{} + {}", pack.amount, pack.bonus) : std::to_string(pack.amount);
  item.icon = StoreIcon(kIcons[pack.amount < 5 ? 0 : pack.amount < 10 ? 1 : 2]);
  item.isForSale = PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts);
  SetHearts(item, pack.heartsCost);
  return item;
}

// A style or skill that is on offer.
std::optional<StoreItem> Skill(const std::string& id) {
  const auto& offers = The<StoreOfferManager>().shopOffers;
  auto offer = std::ranges::find(offers, id, &ShopOffer::currentOffer);
  if (offer == offers.end()) return std::nullopt;
  StoreItem item{.id = id, .name = GetTitleText(*offer), .description = GetDescriptionText(*offer)};
  item.icon = Pictures::GetTechTreeIcons(id);
  if (auto price = GetPrice(*offer)) SetHearts(item, price->hearts);
  item.isForSale = offer->available && StoreOfferManager::IsRunning(*offer);
  return item;
}

}  // namespace

// The fixed ids and prefixes are tested before the offers, and packages come last because Package
// accepts any id; a misspelt one therefore ends as an item without a price rather than an error.
StoreItem FindStoreItem(const std::string& id) {
  if (id == kWorkerItem) return Contractor();
  if (id == GameConstants::LOOTBOX_ALL || id == GameConstants::LOOTBOX_COLOR) return Crate(id);
  if (id.starts_with("Sweat_")) return ElbowGrease(id);
  if (id.starts_with("Tickets_")) return Tickets(id);
  if (std::optional<StoreItem> skill = Skill(id)) return *skill;
  return Package(id);
}

StoreItem ItemOf(const LimitedTimeOffer& offer) {
  StoreItem item = Package(offer.packageId);
  item.amount = GetAmountText(offer);
  item.confirmation = GetSubHeaderText(offer);
  item.remaining = GetPurchasesLeftText(offer);
  item.basePackageIcon = GetBasePackageIcon(offer);
  item.bundleItemIcon = GetBundleItemIcon(offer);
  item.offerId = offer.offerId;
  // Narrows what Package found: the offer needs both a known price and to be running with
  // purchases left.
  item.isForSale &= The<StoreOfferManager>().IsRunning(offer);
  return item;
}

void ShowPicture(UIImage& image, const SpritePtr& picture) {
  image.SetActive(picture != nullptr);
  if (picture) image.SetSprite(picture);
}

// The list has to stay in order of size, since the first pack that is large enough wins. With
// packs of 100 and 500, 300 hearts lead to the second. A pack that the table lacks is passed over.
const char* PackWith(int64_t hearts) {
  using namespace GameConstants;
  const auto& packages = The<ShopTables>().heartsPackages;
  for (const char* pack : {PINCH_OF_HEARTS, HANDFUL_OF_HEARTS, BOTTLE_OF_HEARTS, BASKET_OF_HEARTS,
                           CRATE_OF_HEARTS, TRUCKLOAD_OF_HEARTS}) {
    auto found = packages.find(pack);
    if (found != packages.end() && found->second >= hearts) return pack;
  }
  return PINCH_OF_HEARTS;
}

}  // namespace casmora
