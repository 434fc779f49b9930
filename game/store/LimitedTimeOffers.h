// How offers for real money present themselves.
#pragma once
#include <string>
#include <vector>

#include "data/ProgressionTables.h"
#include "engine/base/Math.h"
#include "engine/render/Texture.h"
#include "store/Offers.h"

namespace casmora {

std::string GetNameText(const LimitedTimeOffer& offer);
std::string GetSubHeaderText(const LimitedTimeOffer& offer);              // its occasion
std::vector<RewardTitleData> GetContents(const LimitedTimeOffer& offer);  // of a bundle
std::string GetAmountText(const LimitedTimeOffer& offer);                 // what is in it
std::string GetSavingText(const LimitedTimeOffer& offer);                 // "30% DISCOUNT"; empty without any
std::string GetPurchasesLeftText(const LimitedTimeOffer& offer);
std::string GetDurationFormatted(const LimitedTimeOffer& offer);  // until its end

SpritePtr PackageIcon(const std::string& packageId);
// For a city's offer; null for others.
SpritePtr GetBasePackageIcon(const LimitedTimeOffer& offer);
SpritePtr GetBundleItemIcon(const LimitedTimeOffer& offer);  // the first item that is no currency

struct OfferColors {
  Color light, dark;
};
OfferColors GetColors(const LimitedTimeOffer& offer);  // of its card

}  // namespace casmora
