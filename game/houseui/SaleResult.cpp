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
  constexpr float kBefore = 0.8f, kCounts = 0.8f;  // between the stars and the profit of the clip
  const bool isGain = sale.profit > 0;
  buyers->ShowAvatar(sale.offer->iconCode);
  for (int star = 0; star < 3; ++star)
    stars->Child(fmt::format("Star{}/Full", star))->SetActive(star < sale.stars);
  profit->SetTextAndColor((isGain ? "+" : "") + FormatNumber(sale.profit, "N0"),
                          isGain ? ColorType::GreenText : ColorType::RedText);
  StartTask(AnimationUtils::LerpNumberText(0, static_cast<float>(sale.price), price, kCounts, kBefore));
  CallLater(kBefore + kCounts + 0.16f, [this] { ThrowCoins(); });
}

// They leap out of the purse when the price has landed.
void SaleResult::ThrowCoins() {
  Owner()->Child("Coins")->SetActive(true);
  PlayUISound(UISoundType::SIDEBAR_OFFER_ADDED);
}

}  // namespace casmora
