/*
 * Shows one offer with its buyers and price, and moves the card between the places that a grid
 * gives it. A card is free while offer_ is null: AssignOffer fills it, and Clear empties it, at
 * the latest when a shrink has run its course. Movement runs as one task in motion_ and the
 * counting price as another in tick_, and a new one stops the one before. The place's width and
 * the rank together pick the card's look.
 */
#include "selling/ui/OfferCard.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "selling/ui/OfferPanelUIScript.h"

namespace casmora {

DESCRIBE(OfferCard) {
  Field("ActiveCard", &OfferCard::ActiveCard);
  Field("plate", &OfferCard::plate);
  Field("sign", &OfferCard::sign);
  Field("crown", &OfferCard::crown);
  Field("glow", &OfferCard::glow);
  Field("emotions", &OfferCard::emotions);
  Field("familyName", &OfferCard::familyName);
  Field("price", &OfferCard::price);
  Field("button", &OfferCard::button);
}

void OfferCard::AssignOffer(const OfferPtr& offer, int targetPrice, bool showsPrice) {
  // A shrink that still runs for the former offer would otherwise end in Clear and empty the card
  // again.
  StopAllTasks();
  offer_ = offer;
  targetPrice_ = targetPrice;
  ActiveCard->SetActive(true);
  Highlight(false);
  emotions->SetEnabled(true);
  emotions->Setup(offer->iconCode);
  familyName->SetText(OfferPanelUIScript::FamilyName(*offer));
  // Comes last because the colour depends on offer_ and targetPrice_. Zero stands for a secret
  // price.
  ShowPrice(showsPrice ? offer->offerValue : 0);
}

void OfferCard::Clear() {
  offer_ = nullptr;
  emotions->SetEnabled(false);
  ActiveCard->SetActive(false);
  Highlight(false);
  crown->SetActive(false);
}

// ---- Its place

void OfferCard::SetRank(int rank, const RectTransform& place) {
  rank_ = rank;
  Owner()->name = fmt::format("Offer{}", rank);
  Crown(rank == 0 && offer_);
  // The width tells a place before a war from one in a war, so the place must be laid out before a
  // card is sent there.
  Get<Animator>()->Play(place.Width() == kLineWidth ? "Line"
                        : rank == 0                 ? "Left"
                        : rank == 1                 ? "Right"
                                                    : "Row");
  emotions->UpdateNextIdleEmotionTime();
}

void OfferCard::Crown(bool isBest) {
  constexpr Color kGold{1, 0.85f, 0.45f, 1};
  crown->SetActive(isBest);
  for (const Ref<UIImage>& board : {plate, sign}) board->SetColor(isBest ? kGold : Color::White());
}

void OfferCard::StandAt(int rank, const RectTransform& place) {
  // A running glide would pull the card away from its new place on the next frame.
  StopTask(motion_);
  SetRank(rank, place);
  GetTransform()->SetEuler({});
  GetTransform()->SetLocalPosition(place.LocalPosition());
  GetTransform()->SetLocalScale(place.LocalScale());
}

void OfferCard::MoveTo(int rank, const RectTransform& place, float seconds) {
  auto isBidder = [this] {  // one of the best two in a war, who are more than a card
    const std::string& look = Get<Animator>()->StateName();
    return look == "Left" || look == "Right" || look == "Rise";
  };
  // Read before SetRank, which plays another state. "Rise" counts as well, so a bidder who is
  // overtaken while rising glides and doesn't rise again.
  const bool wasBidder = isBidder();
  SetRank(rank, place);
  // A card that joins the best two takes its place at once and rises there, and seconds goes
  // unused. "Rise" is played after StandAt, which would replace it.
  if (!wasBidder && isBidder()) {
    StandAt(rank, place);
    Get<Animator>()->Play("Rise");
    return;
  }
  Glide(place.LocalPosition(), place.LocalScale().x, seconds, Easing::InOut);
}

void OfferCard::PopUp(float seconds) {
  // Kept before the scale is set to nothing, as it is what the card grows back to. The place must
  // have been taken by then.
  const float scale = GetTransform()->LocalScale().x;
  GetTransform()->SetLocalScale({});
  Glide(GetTransform()->LocalPosition(), scale, seconds, Easing::OutBack);
}

float OfferCard::Shrink(float seconds) {
  constexpr float kSinks = 0.42f;
  // With 0.2 seconds asked for, a card of rank 1 takes 0.42 and one of rank 3 takes 0.2. The
  // caller gets the real time to wait for.
  if (rank_ < 2) seconds = std::max(seconds, kSinks);  // of the best two one sees how they give up
  StopTask(motion_);
  crown->SetActive(false);
  // The offer stays on the card until the task ends, so it doesn't count as free while it shrinks.
  motion_ = StartTask(DoShrink(seconds));
  return seconds;
}

void OfferCard::Win() {
  BringToFront();
  Get<Animator>()->Play(rank_ == 1 ? "Right" : "Left");
  Get<Animator>()->Play("Away");
  Highlight(false);
  Crown(false);  // the roof says it
  StopTask(motion_);
  motion_ = StartTask(DoWin());
}

// Out of sight while the gavel falls, he leaps up near the player: he can't believe it, and then he stretches
// for joy, less and less.
Task OfferCard::DoWin() {
  constexpr float kScale = 1.36f, kHop = 0.32f, kStretch = 0.06f, kPlace = 410, kFloor = -428;
  constexpr float kHops[] = {1.3f, 1.1f, 0.9f, 0.7f, 0.5f, 0.4f}, kRests = 1.3f, kAmazed = 0.2f;
  auto standing = [&](float scale) {
    // Raises the centre with the scale so that the lower edge stays on the floor: at 1.36 the
    // centre is at -428 + 296 * 1.36, about -25.
    return Vector3(rank_ == 1 ? kPlace : -kPlace, kFloor + kBelow * scale, 0);
  };
  co_await Seconds(kBlow + kHolds);
  GetTransform()->SetLocalPosition(standing(kScale));
  GetTransform()->SetLocalScale(Vector3::One() * kScale);
  Get<Animator>()->Play("Leap");
  Highlight(true);
  emotions->UpdateEmotion(OfferBiddingWarEmotion::Shock);
  co_await Seconds(kGrows + kAmazed);
  emotions->UpdateEmotion(OfferBiddingWarEmotion::Triumph);
  // Goes on until motion_ is stopped. From the sixth hop on, the last and smallest share is used.
  for (size_t hop = 0;; ++hop) {
    const float share = kHops[std::min(hop, std::size(kHops) - 1)];
    for (float time = 0; time < kHop; time += Clock::Delta()) {
      // Half a sine wave: up and back within one hop. The first peaks at 1.36 * (1 + 0.06 * 1.3),
      // about 1.47.
      const float scale = kScale * (1 + kStretch * share * std::sin(Radians(180 * time / kHop)));
      GetTransform()->SetLocalPosition(standing(scale));
      GetTransform()->SetLocalScale(Vector3::One() * scale);
      co_await NextFrame();
    }
    // The first rest comes after hop 8, counted from 0, and from then on after each second hop.
    if (hop > std::size(kHops) && hop % 2 == 0) co_await Seconds(kRests);
  }
}

void OfferCard::Glide(const Vector3& place, float scale, float seconds, Easing easing) {
  StopTask(motion_);
  motion_ = StartTask(DoGlide(place, scale, seconds, easing));
}

// Takes the place by value, since the task outlives the call that started it.
Task OfferCard::DoGlide(Vector3 place, float scale, float seconds, Easing easing) {
  const Vector3 from = GetTransform()->LocalPosition();
  const float fromScale = GetTransform()->LocalScale().x;
  for (float time = 0; time < seconds; time += Clock::Delta()) {
    const float share = Ease(easing, time / seconds);
    GetTransform()->SetLocalPosition(from + (place - from) * share);
    GetTransform()->SetLocalScale(Vector3::One() * (fromScale + (scale - fromScale) * share));
    co_await NextFrame();
  }
  // The last frame falls short of the end, so the goal is set exactly. With zero seconds this is
  // all that happens.
  GetTransform()->SetLocalPosition(place);
  GetTransform()->SetLocalScale(Vector3::One() * scale);
}

Task OfferCard::DoShrink(float seconds) {
  if (rank_ >= 2) {
    co_await DoGlide(GetTransform()->LocalPosition(), 0, seconds, Easing::In);
  } else {
    Get<Animator>()->Play("Lost");
    emotions->SetEnabled(false);  // but the last face stays
    co_await Seconds(seconds);
  }
  // Reached only if the task isn't stopped before; until then the card keeps its offer.
  Clear();
}

// ---- Its price

void OfferCard::ShowPrice(int value) {
  using ColorType = CMTextUIHelper::ColorType;
  shownPrice_ = value;
  if (value == 0) return price->SetTextAndColor("?????", ColorType::BlackText);
  // Coloured by the whole offer and not by the value shown, so a price that counts up past the
  // target doesn't change colour on the way. A value other than zero needs an offer.
  price->SetTextAndColor(FormatNumber(value, "#,###"), offer_->offerValue >= targetPrice_
                                                           ? ColorType::GreenText
                                                           : ColorType::DarkOrangeOfferPrice);
}

void OfferCard::UpdateDisplayData() {
  StopTask(tick_);
  if (offer_) ShowPrice(offer_->offerValue);
}

void OfferCard::TickUpPrice(float seconds) {
  if (shownPrice_ == offer_->offerValue) return;
  constexpr float kBelowCard = -252, kAboveRow = 96;  // never over a face or a price
  Object* more = Instantiate(*Assets::FindTemplate("UI/BidRaise"), Owner());
  more->Get<RectTransform>()->SetAnchoredPosition({0, rank_ < 2 ? kBelowCard : kAboveRow});
  // The raise is taken from the price on screen, before the count changes it: 90,000 shown and
  // 95,000 offered gives "+5,000".
  more->Child("Plate/Amount")
      ->Get<CMTextUIHelper>()
      ->SetText("+" + FormatNumber(offer_->offerValue - shownPrice_, "#,###"));
  StopTask(tick_);
  tick_ = StartTask(DoTickUpPrice(seconds));
}

Task OfferCard::DoTickUpPrice(float seconds) {
  // Both ends are fixed here. From 100,000 to 110,000, a quarter of the time shows 102,500.
  const int from = shownPrice_, to = offer_->offerValue;
  for (float time = 0; time < seconds; time += Clock::Delta()) {
    ShowPrice(from + static_cast<int>(static_cast<float>(to - from) * time / seconds));
    co_await NextFrame();
  }
  ShowPrice(to);
}

}  // namespace casmora
