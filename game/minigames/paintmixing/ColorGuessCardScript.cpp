/*
 * Moves a lettered color card in a hand: it rises under the finger, can be carried out, and is
 * chosen by a tap or by dropping it in the drop zone. The pointer methods set the state, target_
 * and lean_, and OnUpdate glides the card there. SelectedCard, shared by the cards, says which one
 * the present press is about.
 */
#include "minigames/paintmixing/ColorGuessCardScript.h"

#include "core/Engine.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(ColorGuessCardScript) {
  Field("card", &ColorGuessCardScript::card);
  Field("ColorImage", &ColorGuessCardScript::ColorImage);
  Field("CardVFX", &ColorGuessCardScript::CardVFX);
  Field("letter", &ColorGuessCardScript::letter);
  Field("ButtonBackground", &ColorGuessCardScript::ButtonBackground);
  Field("ButtonText", &ColorGuessCardScript::ButtonText);
  Field("dropZone", &ColorGuessCardScript::dropZone);
}

namespace {

constexpr float kRise = 0.45f;                    // of its height
constexpr float kCarried = 0.3f, kReturn = 0.2f;  // shares of the way in a 60th of a second
constexpr float kMostLean = 30;
// With the finger 80 aside, a card has to be 40 + 0.25 * 80 = 60 up to be out.
constexpr float kPull = 40, kSlope = 0.25f;  // a card leaves the hand so far up, and further if also aside
// Indexed by the number of the GuessState, so the order has to follow that enum.
constexpr std::array<Color, 4> kLetterColors = {
    {{1, 1, 1, 1}, {1, 0.86f, 0.35f, 1}, {0.42f, 0.85f, 0.45f, 1}, {1, 0.45f, 0.4f, 1}}};

bool Contains(const RectTransform& place, Vector2 pixel) {
  return place.GetRect().Contains(place.ToLocal(pixel).XY());
}

}  // namespace

void ColorGuessCardScript::OnCreate() {
  home_ = card->LocalPosition();
}

void ColorGuessCardScript::Setup(int index, const Color& color, SpritePtr pattern) {
  const std::string name(1, static_cast<char>('A' + index));
  Owner()->name = "card" + name;
  ButtonText->SetText(name);
  ColorImage->SetColor(color);
  ColorImage->SetSprite(std::move(pattern));
  SetGuessState(GuessState::None);
  state_ = CardState::Idle;
  ReturnHome();
  // Puts it there at once, where it would otherwise glide in from wherever it was left.
  card->SetLocalPosition(home_);
}

void ColorGuessCardScript::SetGuessState(GuessState state) {
  CardVFX->SetActive(state == GuessState::Correct);
  ButtonBackground->SetColor(kLetterColors[static_cast<size_t>(state)]);
}

// ---- Under the finger

void ColorGuessCardScript::OnPointerDown(const PointerEvent& event) {
  Highlight(event);
}

void ColorGuessCardScript::OnPointerEnter(const PointerEvent& event) {
  if (!event.IsPressed() || !SelectedCard || SelectedCard == this ||
      SelectedCard->state_ == CardState::PickedUp || SelectedCard->IsPulledOut(event))
    return;
  // The former card is sent back before Highlight replaces SelectedCard, or it would stay raised.
  SelectedCard->state_ = CardState::Idle;
  SelectedCard->target_ = SelectedCard->place_;
  event.SetDragTarget(Owner());
  Highlight(event);
}

// On its way to the tub it passes other cards.
bool ColorGuessCardScript::IsPulledOut(const PointerEvent& event) const {
  // Measured from where the finger was when the card was highlighted, not from the card's middle.
  const Vector2 way = GetTransform()->ToLocal(event.Position()).XY() - takenAt_;
  return way.y > kPull + kSlope * std::abs(way.x);
}

void ColorGuessCardScript::OnDrag(const PointerEvent& event) {
  if (SelectedCard != this) return;
  const RectTransform& hand = *RectTransform::Of(*this)->ParentRect();
  // Carried back into the hand, the card is highlighted anew and can be exchanged for its
  // neighbors again.
  Contains(hand, event.Position()) ? Highlight(event) : PickUp(event);
}

void ColorGuessCardScript::Highlight(const PointerEvent& event) {
  // Drags inside the hand come here repeatedly; without this the sound would repeat and takenAt_
  // would follow the finger, so that no card was ever pulled out.
  if (SelectedCard == this && state_ == CardState::Highlighted) return;
  SelectedCard = this;
  takenAt_ = GetTransform()->ToLocal(event.Position()).XY();
  state_ = CardState::Highlighted;
  Owner()->SetAsLastSibling();
  lean_ = {};
  target_ = place_ + Vector3{0, kRise * card->Height(), 0};
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::CARD_HOVER);
}

void ColorGuessCardScript::PickUp(const PointerEvent& event) {
  state_ = CardState::PickedUp;
  target_ = GetTransform()->ToLocal(event.Position());
  const Vector2 moved = event.Movement();
  // The card tilts with the finger's speed: a movement of 50 right and 10 down gives -10 and -30.
  lean_ = {std::clamp(moved.y, -kMostLean, kMostLean), std::clamp(-moved.x, -kMostLean, kMostLean)};
}

void ColorGuessCardScript::OnPointerUp(const PointerEvent& event) {
  if (SelectedCard != this) return;
  SelectedCard = nullptr;
  lean_ = {};
  target_ = place_;
  // Reads whether it was carried and resets the state in one step, so a cancelled press sends it
  // back too.
  const bool isCarried = std::exchange(state_, CardState::Idle) == CardState::PickedUp;
  if (event.IsCancelled()) return;
  // A drag that ends in the hand or outside the drop zone chooses nothing, and the card just
  // glides back.
  if (!event.IsDragging() || (isCarried && Contains(*dropZone, event.Position()))) chosen.Raise();
}

void ColorGuessCardScript::OnUpdate() {
  // Makes the glide independent of the frame rate: a share of 0.3 becomes 1 - 0.7 * 0.7 = 0.51 in
  // a frame of a 30th of a second.
  auto glide = [](float share) { return 1 - std::pow(1 - share, 60 * Clock::Delta()); };
  const Vector3 here = card->LocalPosition();
  card->SetLocalPosition(here + (target_ - here) * glide(state_ == CardState::Idle ? kReturn : kCarried));
  card->SetLocalRotation(
      Slerp(card->LocalRotation(), Quaternion::FromEuler({lean_.x, lean_.y, 0}), glide(0.1f)));
}

}  // namespace casmora
