#include "houseui/SaleResult.h"

#include "hub/UISoundType.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(SaleResult) {
  Field("buyers", &SaleResult::buyers);
  Field("stars", &SaleResult::stars);
  Field("price", &SaleResult::price);
  Field("profit", &SaleResult::profit);
}

void SaleResult::Show(const SoldHouse& sale) {
  using ColorType = CMTextUIHelper::ColorType;
  constexpr float kSetOut = 0.3f, kBefore = 0.65f, kCounts = 0.6f;  // as long as coins land in the purse
  const bool isGain = sale.profit > 0;
  buyers->ShowAvatar(sale.offer->iconCode);
  for (int star = 0; star < 3; ++star)
    stars->Child(fmt::format("Star{}/Full", star))->SetActive(star < sale.stars);
  profit->SetTextAndColor((isGain ? "+" : "") + FormatNumber(sale.profit, "N0"),
                          isGain ? ColorType::GreenText : ColorType::RedText);
  StartTask(AnimationUtils::LerpNumberText(0, static_cast<float>(sale.price), price, kCounts, kBefore));
  if (isGain) CallLater(kSetOut, [this] { ThrowCoins(); });
}

// They leap out of the purse.
void SaleResult::ThrowCoins() {
  Owner()->Child("Coins")->SetActive(true);
  PlayUISound(UISoundType::SIDEBAR_OFFER_ADDED);
}

}  // namespace casmora
