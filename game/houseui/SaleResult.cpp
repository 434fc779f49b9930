#include "houseui/SaleResult.h"

#include "ui/AnimationUtils.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(SaleResult) {
  Field("buyers", &SaleResult::buyers);
  Field("stars", &SaleResult::stars);
  Field("price", &SaleResult::price);
  Field("profit", &SaleResult::profit);
}

void SaleResult::Show(const SoldHouse& sale) {
  using ColorType = CMTextUIHelper::ColorType;
  constexpr float kBefore = 1.2f, kCounts = 0.8f;  // between the stars and the profit of the clip
  const bool isGain = sale.profit > 0;
  buyers->ShowAvatar(sale.offer->iconCode);
  for (int star = 0; star < 3; ++star)
    stars->Child(fmt::format("Star{}/Full", star))->SetActive(star < sale.stars);
  profit->SetTextAndColor((isGain ? "+" : "") + FormatNumber(sale.profit, "N0"),
                          isGain ? ColorType::GreenText : ColorType::RedText);
  StartTask(AnimationUtils::LerpNumberText(0, static_cast<float>(sale.price), price, kCounts, kBefore));
  for (const float time : {0.7f, 1.0f, 1.3f}) CallLater(time, [this] { ThrowCoins(); });
}

// Out of the house, into the purse that fills.
void SaleResult::ThrowCoins() {
  const auto& house = *RectTransform::Of(Owner()->Child("Frame"));
  const auto& purse = *RectTransform::Of(Owner()->Child("Coin"));
  if (auto* particles = UIParticleManager::S())
    particles->SpawnParticle(ParticleType::CAPITAL, house.WorldCenter().XY(), purse.WorldCenter().XY());
}

}  // namespace casmora
