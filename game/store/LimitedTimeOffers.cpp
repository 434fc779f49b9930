/*
 * Turns an offer for real money into the texts, pictures and colours that present it. The contents
 * of a package come from the shop tables, its price from the transaction manager, and the offer
 * itself says how its value is to be advertised. The saving is computed against a base package,
 * either as extra hearts or as a lower price. These functions keep no state of their own between
 * calls apart from a fixed table of colours.
 */
#include "store/LimitedTimeOffers.h"

#include <map>

#include "core/Cities.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/Record.h"
#include "engine/assets/Assets.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/ShopTables.h"
#include "progression/RewardDescription.h"
#include "store/StoreOfferManager.h"
#include "store/TransactionManager.h"

namespace casmora {
namespace {

using Type = LimitedTimeOffer::Type;
using Value = LimitedTimeOffer::Value;

// A package that is no bundle gives an empty list, which callers take as the sign to show a plain
// amount of hearts.
std::vector<RewardTitleData> BundleItems(const std::string& package) {
  const auto& bundles = The<ShopTables>().bundlePackages;
  auto bundle = bundles.find(package);
  return bundle == bundles.end() ? std::vector<RewardTitleData>() : bundle->second;
}

int HeartsIn(const std::string& package) {
  const ShopTables& tables = The<ShopTables>();
  // The table of plain heart packages wins over the bundles. In a bundle only the first reward of
  // hearts counts, and a package without hearts gives 0.
  if (auto found = tables.heartsPackages.find(package); found != tables.heartsPackages.end())
    return found->second;
  for (const RewardTitleData& reward : BundleItems(package)) {
    if (reward.type == GameConstants::CURRENCY && reward.subType == GameConstants::HEARTS)
      return static_cast<int>(reward.amount);
  }
  return 0;
}

// Against its base package: more hearts for the same money, or the same for less.
float SavingOf(const LimitedTimeOffer& offer) {
  if (offer.valueType == Value::Bonus) {
    int base = HeartsIn(offer.basePackage);
    // With 1200 hearts against 1000 in the base package this gives 1200 / 1000 - 1 = 0.2. A base
    // without hearts counts as no saving, which also avoids dividing by zero.
    return base == 0 ? 0 : static_cast<float>(HeartsIn(offer.packageId)) / static_cast<float>(base) - 1;
  }
  if (offer.valueType == Value::None) return 0;
  const auto& prices = The<TransactionManager>().productTablePrice;
  // Prices are looked up by lower-case id, whereas the shop tables above are asked with the id as
  // it comes.
  auto price = prices.find(ToLower(offer.packageId)), base = prices.find(ToLower(offer.basePackage));
  if (price == prices.end() || base == prices.end() || base->second == 0) return 0;
  // A price of 700 against 1000 gives 1 - 0.7 = 0.3. If either price is unknown, or the base price
  // is zero, the line above has already answered 0.
  return 1 - static_cast<float>(price->second) / static_cast<float>(base->second);
}

// Each weekend has an offer of its own, and all of them the texts of "weekend".
std::string TextsOf(const std::string& offerId) {
  // An id such as "weekend_12" becomes "weekend". Without an underscore find() returns npos, and
  // substr() then keeps the whole id.
  return offerId.substr(0, offerId.find('_'));
}

}  // namespace

std::string GetNameText(const LimitedTimeOffer& offer) {
  return GameTexts::GetTextStatic(ToLower(offer.packageId), Replace(offer.packageId, "_", " "));
}

std::string GetSubHeaderText(const LimitedTimeOffer& offer) {
  // Only a city's offer names the city; the others take the text that belongs to the first part of
  // their offer id.
  if (offer.offerType != Type::CityUnlock) return GameText(TextsOf(offer.offerId) + "_subHeader");
  auto level = static_cast<size_t>(PlayerProgress::HouseLvlClamped());
  return GameText("limitedTimeOfferCityUnlock_subHeader", ToUpper(GameText(Cities::cityNameIds[level])));
}

std::vector<RewardTitleData> GetContents(const LimitedTimeOffer& offer) {
  return BundleItems(offer.packageId);
}

std::string GetAmountText(const LimitedTimeOffer& offer) {
  std::vector<std::string> contents;
  for (const RewardTitleData& reward : BundleItems(offer.packageId)) {
    const RewardText text = GetRewardText(reward);
    const bool isTicket = reward.type == GameConstants::TICKET;
    // Tickets get a label of their own here in place of the one that GetRewardText() supplies.
    contents.push_back(text.amountLabel + " " +
                       (isTicket ? GameText("quickFixTickets_label") : text.typeLabel));
  }
  // A bundle is finished here, with one line for each reward. What follows is for packages of
  // hearts alone.
  if (!contents.empty()) return Join(contents, "\n");
  const int hearts = HeartsIn(offer.packageId), base = HeartsIn(offer.basePackage);
  // The sum is split only if there really is a bonus: 1200 hearts on a base of 1000 show as 1000
  // plus 200. In the other cases the full number stands alone after a plus sign.
  if (offer.valueType != Value::Bonus || base == 0 || hearts <= base) return "+" + FormatNumber(hearts, "N0");
  return FormatNumber(base, "N0") + " + " + FormatNumber(hearts - base, "N0");
}

std::string GetSavingText(const LimitedTimeOffer& offer) {
  const float saving = SavingOf(offer);
  // A package that is dearer than its base, or holds fewer hearts, gives a negative value and is
  // shown without any saving.
  if (saving <= 0) return "";
  // The saving is a fraction, so 0.3 is formatted as 30 percent.
  const std::string share = FormatNumber(saving, "P0");
  return offer.valueType == Value::Bonus ? GameText("bonusPercent_detail", share)
                                         : GameText("discountPercent_detail", share);
}

std::string GetPurchasesLeftText(const LimitedTimeOffer& offer) {
  // A limit of one has a fixed text, so the purchases left needn't be asked for.
  if (offer.purchaseLimit == 1) return GameText("oneTimePurchase_detail");
  return GameText("storePurchasesLeft_detail",
                  The<StoreOfferManager>().GetLimitedTimeOfferPurchasesLeft(offer));
}

std::string GetDurationFormatted(const LimitedTimeOffer& offer) {
  const uint64_t now = GameClock::Now();
  // The times are unsigned, so subtracting after the end would wrap round to a huge duration; an
  // offer that is over shows zero instead.
  return GameUtility::FormatTime(offer.endTime > now ? offer.endTime - now : 0);
}

SpritePtr PackageIcon(const std::string& packageId) {
  const std::string name = ToLower(packageId);
  // The large picture is preferred, then the store icon named after the package, and last a
  // general picture of hearts.
  if (SpritePtr large = Pictures::GetLargeImages(name)) return large;
  SpritePtr icon = Assets::FindSprite("UI/Sprites/Store Icons/" + name);
  return icon ? icon : Assets::FindSprite("UI/Sprites/Store Icons/icon_hearts_4");
}

SpritePtr GetBasePackageIcon(const LimitedTimeOffer& offer) {
  if (offer.offerType != Type::CityUnlock || offer.basePackage.empty()) return nullptr;
  return PackageIcon(offer.basePackage);
}

SpritePtr GetBundleItemIcon(const LimitedTimeOffer& offer) {
  if (offer.offerType != Type::CityUnlock) return nullptr;
  const std::vector<RewardTitleData> items = BundleItems(offer.packageId);
  // Currency is skipped so that the picture shows what else the bundle holds. A bundle of currency
  // alone has no such picture and gives null.
  auto item = std::ranges::find_if(
      items, [](const RewardTitleData& one) { return one.type != GameConstants::CURRENCY; });
  return item == items.end() ? nullptr : GetRewardIcon(*item);
}

OfferColors GetColors(const LimitedTimeOffer& offer) {
  // The keys are in lower case because the package id is lowered before the lookup.
  static const std::map<std::string, std::pair<const char*, const char*>> kColors = {
      {"planter_of_hearts", {"#FFC8C1", "#BD5955"}},      {"cauldron_of_hearts", {"#CFAFDB", "#C0DA7A"}},
      {"delivery_box_of_hearts", {"#0DBFF5", "#0077C1"}}, {"kettle_of_hearts", {"#C6AFF5", "#7D4E94"}},
      {"busload_of_hearts", {"#C6AFF5", "#7D4E94"}},      {"stocking_of_hearts", {"#CCDDB9", "#1F604C"}},
  };
  // An offer without a type is coloured like a seasonal one.
  const bool isSeasonal = offer.offerType == Type::None || offer.offerType == Type::Seasonal;
  std::pair<const char*, const char*> colors =
      isSeasonal ? std::pair{"#F18C32", "#814221"} : std::pair{"#C6AFF5", "#7D4E94"};
  // A package with colours of its own keeps them whatever the type of the offer, so this must come
  // after the general choice.
  if (auto own = kColors.find(ToLower(offer.packageId)); own != kColors.end()) colors = own->second;
  return {Color::Parse(colors.first).value(), Color::Parse(colors.second).value()};
}

}  // namespace casmora
