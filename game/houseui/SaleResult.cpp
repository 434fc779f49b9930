/*
 * Fills the panel of a finished sale from a SoldHouse: stars, comfort, profit, and a price that a
 * task counts up from 0.
 */
#include "houseui/SaleResult.h"

#include "engine/ui/UIImage.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(SaleResult) {
  Field("stars", &SaleResult::stars);
  Field("comfort", &SaleResult::comfort);
  Field("price", &SaleResult::price);
  Field("profit", &SaleResult::profit);
}

void SaleResult::Show(const SoldHouse& sale) {
  using ColorType = CMTextUIHelper::ColorType;
  constexpr float kBefore = 0.8f, kCounts = 1.4f;  // as long as coins fly
  constexpr float kLoss = 0.75f;                   // is no headline
  // A profit of exactly 0 goes with the losses: comfort appears, and the number is red and
  // smaller.
  const bool isGain = sale.profit > 0;
  comfort->SetActive(!isGain);
  for (int star = 0; star < 3; ++star) {
    Object& place = *stars->Child(fmt::format("Star{}", star));
    // Stars count from 0: with two earned, Star0 and Star1 are full and Star2 shows its empty
    // image.
    const bool isEarned = star < sale.stars;
    place.Child("Full")->SetActive(isEarned);
    place.Get<UIImage>()->SetColor(isEarned ? Color::Clear() : Color::White());  // no grey before the gold
  }
  profit->SetTextAndColor((isGain ? "+" : "") + FormatNumber(sale.profit, "N0"),
                          isGain ? ColorType::GreenText : ColorType::RedText);
  profit->GetTransform()->SetLocalScale(Vector3::One() * (isGain ? 1 : kLoss));
  StartTask(AnimationUtils::LerpNumberText(0, static_cast<float>(sale.price), price, kCounts, kBefore));
}

}  // namespace casmora
