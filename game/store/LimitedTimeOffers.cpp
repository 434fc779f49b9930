#include "store/LimitedTimeOffers.h"

#include <map>

#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "engine/assets/Assets.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "hub/TitleTables.h"
#include "progression/RewardDescription.h"
#include "store/StoreOfferManager.h"
#include "store/TransactionManager.h"

namespace casmora {
namespace {

using Type = LimitedTimeOffer::Type;
using Value = LimitedTimeOffer::Value;

ManagerScript& Hub() {
  return *ManagerScript::S();
}

template <typename... Args>
std::string Text(std::string_view key, std::string_view fallback, const Args&... args) {
  return GameTextManager::GetTextStatic(key, fallback, GameTextManager::GameTextType::game, args...);
}

int HeartsIn(const std::string& package) {
  const auto& packages = Hub().tables->heartsPackages;
  auto found = packages.find(package);
  return found == packages.end() ? 0 : found->second;
}

// Against its base package: more hearts for the same money, or the same for less.
float SavingOf(const LimitedTimeOffer& offer) {
  if (offer.valueType == Value::Bonus) {
    int base = HeartsIn(offer.basePackage);
    return base == 0 ? 0 : static_cast<float>(HeartsIn(offer.packageId)) / static_cast<float>(base) - 1;
  }
  if (offer.valueType == Value::None) return 0;
  const auto& prices = Hub().transactionManager->productTablePrice;
  auto price = prices.find(ToLower(offer.packageId)), base = prices.find(ToLower(offer.basePackage));
  if (price == prices.end() || base == prices.end() || base->second == 0) return 0;
  return 1 - static_cast<float>(price->second) / static_cast<float>(base->second);
}

// Each weekend has an offer of its own, and all of them the texts of "weekend".
std::string TextsOf(const std::string& offerId) {
  return offerId.substr(0, offerId.find('_'));
}

}  // namespace

std::string GetNameText(const LimitedTimeOffer& offer) {
  return Text(ToLower(offer.packageId), Replace(offer.packageId, "_", " "));
}

std::string GetSubHeaderText(const LimitedTimeOffer& offer) {
  if (offer.offerType != Type::CityUnlock) return Text(TextsOf(offer.offerId) + "_subHeader", "SPECIAL");
  auto level = static_cast<size_t>(Hub().HouseLvlClamped());
  return Text("limitedTimeOfferCityUnlock_subHeader", "{0} UNLOCK SPECIAL",
              Text(ManagerScript::cityNameIds[level], ManagerScript::cityNamesShort[level]));
}

std::string GetAmountText(const LimitedTimeOffer& offer) {
  const auto& bundles = Hub().tables->bundlePackages;
  if (auto bundle = bundles.find(offer.packageId); bundle != bundles.end()) {
    std::vector<std::string> contents;
    for (const RewardTitleData& reward : bundle->second) {
      RewardText text = GetRewardText(reward);
      contents.push_back(text.amountLabel + " " + text.typeLabel);
    }
    return Join(contents, "\n");
  }
  const int hearts = HeartsIn(offer.packageId), base = HeartsIn(offer.basePackage);
  if (offer.valueType != Value::Bonus || base == 0 || hearts <= base) return "+" + FormatNumber(hearts, "N0");
  return FormatNumber(base, "N0") + " + " + FormatNumber(hearts - base, "N0");
}

std::string GetSavingText(const LimitedTimeOffer& offer) {
  const float saving = SavingOf(offer);
  if (saving <= 0) return "";
  const std::string share = FormatNumber(saving, "P0");
  return offer.valueType == Value::Bonus ? Text("bonusPercent_detail", "{0} BONUS", share)
                                         : Text("discountPercent_detail", "{0} DISCOUNT", share);
}

std::string GetPurchasesLeftText(const LimitedTimeOffer& offer) {
  if (offer.purchaseLimit == 1) return Text("oneTimePurchase_detail", "ONE-TIME PURCHASE");
  return Text("storePurchasesLeft_detail", "LIMITED PURCHASES: {0} REMAINING",
              Hub().storeOfferManager->GetLimitedTimeOfferPurchasesLeft(offer));
}

std::string GetDurationFormatted(const LimitedTimeOffer& offer) {
  const uint64_t now = Hub().currentTime;
  return GameUtility::FormatTime(offer.endTime > now ? offer.endTime - now : 0);
}

SpritePtr PackageIcon(const std::string& packageId) {
  const std::string name = ToLower(packageId);
  if (SpritePtr large = Hub().assetManager->GetLargeImages(name)) return large;
  SpritePtr icon = Assets::FindSprite("UI/Sprites/Store Icons/" + name);
  return icon ? icon : Assets::FindSprite("UI/Sprites/Store Icons/icon_hearts_4");
}

OfferColors GetColors(const LimitedTimeOffer& offer) {
  static const std::map<std::string, std::pair<const char*, const char*>> kColors = {
      {"planter_of_hearts", {"#FFC8C1", "#BD5955"}},      {"cauldron_of_hearts", {"#CFAFDB", "#C0DA7A"}},
      {"delivery_box_of_hearts", {"#0DBFF5", "#0077C1"}}, {"kettle_of_hearts", {"#C6AFF5", "#7D4E94"}},
      {"busload_of_hearts", {"#C6AFF5", "#7D4E94"}},      {"stocking_of_hearts", {"#CCDDB9", "#1F604C"}},
  };
  const bool isSeasonal = offer.offerType == Type::None || offer.offerType == Type::Seasonal;
  std::pair<const char*, const char*> colors =
      isSeasonal ? std::pair{"#F18C32", "#814221"} : std::pair{"#C6AFF5", "#7D4E94"};
  if (auto own = kColors.find(ToLower(offer.packageId)); own != kColors.end()) colors = own->second;
  return {Color::Parse(colors.first).value(), Color::Parse(colors.second).value()};
}

}  // namespace casmora
