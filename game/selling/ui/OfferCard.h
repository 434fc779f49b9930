#pragma once
#include "data/Offer.h"
#include "engine/base/Curve.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "selling/ui/BuyerEmotions.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Buyers with their faces and what they give. The card moves from place to place as offers overtake each
// other; it can also be free.
class OfferCard : public Component {
 public:
  void AssignOffer(const OfferPtr& offer, int targetPrice, bool showsPrice);
  void Clear();
  const OfferPtr& GetOffer() const { return offer_; }

  // ---- Its place: 0 for the best offer
  int Rank() const { return rank_; }
  void StandAt(int rank, const RectTransform& place);
  void MoveTo(int rank, const RectTransform& place, float seconds);
  void PopUp(float seconds);
  float Shrink(float seconds);              // and is free; gives the seconds that it takes
  void Win();                               // leaps up after the gavel's blow, and cheers
  static constexpr float kLineWidth = 424;  // of a place before a war
  static constexpr float kBelow = 296;      // how far its lower edge lies below it, in a war
  static constexpr float kBlow = 0.75f, kHolds = 0.65f, kGrows = 0.4f;  // seconds
  void BringToFront() { Owner()->SetAsLastSibling(); }

  // ---- Its price, which is a secret until the offer has found its place
  bool ShowsPrice() const { return shownPrice_ > 0; }
  void UpdateDisplayData();
  void TickUpPrice(float seconds);

  void Crown(bool isBest);
  void Highlight(bool show) { glow->SetActive(show); }  // it is their turn

  Ref<Object> ActiveCard, crown, glow;
  Ref<UIImage> plate, sign;  // in a row, and in a war
  Ref<BuyerEmotions> emotions;
  Ref<CMTextUIHelper> familyName, price;
  Ref<Button> button;

 private:
  void SetRank(int rank, const RectTransform& place);
  void Glide(const Vector3& place, float scale, float seconds, Easing easing);
  Task DoGlide(Vector3 place, float scale, float seconds, Easing easing);
  Task DoShrink(float seconds);
  Task DoWin();
  Task DoTickUpPrice(float seconds);
  void ShowPrice(int value);

  OfferPtr offer_;
  int rank_ = 0, shownPrice_ = 0, targetPrice_ = 0;
  TaskHandle motion_, tick_;
};

}  // namespace casmora
